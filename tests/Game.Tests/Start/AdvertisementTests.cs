/*
 * Shows reward advertisements on a bare host, with a user, the card and the manager put into the
 * scene by hand. ShowRewardAd takes a callback, here the Add of a list, so the list tells both how
 * often an answer came and whether it was a paid one. The answer usually comes in a later frame,
 * which is why the host runs before the list is read.
 */
namespace Orvantis.Game.Tests.Start;

public sealed class AdvertisementTests : IDisposable
{
    readonly Host host = new();
    readonly List<bool> answers = [];

    public AdvertisementTests()
    {
        Scene.Current.Add(new("User") { Components = [new User()] });
        User.instance.userInfo.FillGaps();
        Scene.Current.Add(AdCard.Build());
        Scene.Current.Add(AdRewardManager.Build());
        // The added objects need a few frames to start before a test uses them.
        host.Run(seconds: 0.1f);
    }

    public void Dispose() => host.Dispose();

    static AdRewardManager Ads => AdRewardManager.instance!;

    [Fact]
    public void Who_stays_to_the_end_is_paid_and_who_skips_is_not()
    {
        Ads.ShowRewardAd(answers.Add);
        host.Run(seconds: 5.5f);
        // After 5.5 seconds the reward is earned, but the card is still open and nothing is
        // answered until it closes.
        Assert.Empty(answers);
        host.Press(Key.Escape);
        host.Run(seconds: 0.1f);
        Assert.Equal([true], answers);

        Ads.ShowRewardAd(answers.Add);
        host.Run(seconds: 1);
        host.Click(AdCard.instance!.buttonSkip.SceneObject);
        host.Run(seconds: 0.1f);
        Assert.Equal([true, false], answers);
        // The skipped one counts as shown too.
        Assert.Equal((2, 2), (Ads.adShowCount, Preferences.GetInt("__totalAdShowCount__")));
        Assert.Empty(host.Errors);
    }

    [Fact]
    public void It_closes_by_itself_and_a_click_or_back_key_that_comes_too_late_hits_nothing()
    {
        var clicks = 0;
        // The button fills the whole screen, so a click that slips past the card would hit it
        // wherever it falls.
        Scene.Current.Add(new("Canvas") { Components = [new Canvas()], Children = [Button(out var below, "", width: 1280, height: 720).In(UiRect.Fill())] });
        below.Clicked.Add(() => clicks++);
        Scene.Current.Add(new("Back") { Components = [new BackButtonManager()] });
        BackButtonManager.instance.AddBackButtonStack(below.SceneObject, null, () => clicks++);
        Ads.ShowRewardAd(answers.Add);
        host.RunUntil(() => answers.Count > 0);
        Assert.Equal([true], answers);

        // Just after the card has closed something still covers the button, and Host.Click throws
        // when it can't reach its target. Half a second later both click and key get through.
        Assert.Throws<InvalidOperationException>(() => host.Click(below.SceneObject));
        host.Press(Key.Escape);
        host.Run(seconds: 0.5f);
        Assert.Equal(0, clicks);
        host.Click(below.SceneObject);
        host.Press(Key.Escape);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void One_that_cannot_be_shown_counts_as_the_server_wishes()
    {
        // Without a card there is nothing to show; the answer is then whatever the flag says,
        // first false, then true.
        AdCard.instance!.SceneObject.Destroy();
        Ads.ShowRewardAd(answers.Add);
        host.Run(seconds: 0.1f);
        AdRewardManager.showRewardAdFailedToShow = true;
        Ads.ShowRewardAd(answers.Add);
        host.Run(seconds: 0.1f);
        Assert.Equal([false, true], answers);
    }

    [Fact]
    public void Who_has_bought_them_off_is_paid_at_once()
    {
        User.instance.userInfo.myQuests["adRemove"] = new() { count = 1 };
        Ads.ShowRewardAd(answers.Add);
        // No frame has run, so the answer came within the call, and no advertisement was counted.
        Assert.Equal([true], answers);
        Assert.Equal(0, Ads.adShowCount);
    }
}
