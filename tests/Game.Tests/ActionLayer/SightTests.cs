/*
 * Checks who is noticed and who is chosen as a target. The first test watches an Eyer refresh its
 * list over time, the next two ask a TargetSearcherCircle directly, and the last goes through
 * TargetTypeCreator with a small subclass that exposes the inherited list. The direct searches
 * give their result at once; the Eyer's next look needs the host to run.
 */
namespace Orvantis.Game.Tests;

public sealed class SightTests : IDisposable
{
    readonly SideView view = new();

    public void Dispose() => view.Dispose();

    [Fact]
    public void He_sees_at_once_and_then_twice_a_second_until_he_falls()
    {
        var friend = view.Fighter("Friend", place: new(3, 0, 0));
        var eyer = new Eyer { targetSearcher = new() { radius = 5 } };
        var me = view.Fighter("Me", more: eyer);
        Assert.Equal([friend.SceneObject, me.SceneObject], eyer.seeingEntities);

        var late = view.Fighter("Late", team: 1, place: new(0, 0, 4));
        // Adding Late took 0.05 seconds, less than the half second between two looks, so he is
        // still missing although he stands inside the radius of 5.
        Assert.DoesNotContain(late.SceneObject, eyer.seeingEntities);
        view.Host.Run(0.5f);
        Assert.Contains(late.SceneObject, eyer.seeingEntities);

        // Falling clears the list and rising fills it again at once, with no host run between.
        me.SetLife(0);
        Assert.Empty(eyer.seeingEntities);
        me.Resurrect(me.SceneObject, 5);
        Assert.Equal(3, eyer.seeingEntities.Count);
    }

    [Fact]
    public void A_search_looks_ahead_and_a_second_circle_adds_only_new_ones()
    {
        var (ahead, behind, far) = (view.Fighter("Ahead", place: new(0, 0, 3)), view.Fighter("Behind", place: new(0, 0, -3)),
            view.Fighter("Far", place: new(0, 0, 15)));
        // A second Solid makes the first circle report Ahead twice. The wider circle adds just
        // Far, who stands at 15 and within its radius of 20.
        ahead.SceneObject.Add(new Solid());
        var eyer = new SceneObject("Eyer");
        List<SceneObject> found = [];

        new TargetSearcherCircle { angle = 90, additionalTargets = [new(radius: 20, angle: 90)] }.Search(eyer, default, found);

        Assert.Equal([ahead.SceneObject, ahead.SceneObject, far.SceneObject], found);
        Assert.DoesNotContain(behind.SceneObject, found);
    }

    [Theory]
    [InlineData(AllianceType.Self, "Me")]
    [InlineData(AllianceType.FriendWithoutSelf, "Friend")]
    [InlineData(AllianceType.Friend, "Me Friend")]
    [InlineData(AllianceType.Enemy, "Enemy")]
    [InlineData(AllianceType.Any, "Me Friend Enemy")]
    public void Who_counts_depends_on_his_side_and_on_his_being_alive(AllianceType alliance, string valid)
    {
        Life[] all = [view.Fighter("Me"), view.Fighter("Friend"), view.Fighter("Enemy", team: 1), view.Fighter("Fallen", team: 1)];
        // Fallen is an enemy, yet he is missing from both the Enemy and the Any row because he is
        // dead.
        all[3].SetLife(0);
        var searcher = new TargetSearcherCircle { targetCondition = new() { applyAlliance = alliance } };

        Assert.Equal(valid, string.Join(" ", from one in all where searcher.IsValidTarget(all[0].SceneObject, one.SceneObject) select one.Name));
    }

    [Theory]
    [InlineData(TargetType.Target, "Fallen")]
    [InlineData(TargetType.SelfSplash, "Far Near")]
    [InlineData(TargetType.TargetSplashExceptTarget, "Far Near")]
    [InlineData(TargetType.SenderSplash, "")]
    public void A_creator_finds_its_own_targets(TargetType type, string expected)
    {
        var (me, fallen) = (view.Fighter("Me"), view.Fighter("Fallen", team: 1));
        view.Fighter("Near", team: 1, place: new(1, 0, 0));
        view.Fighter("Middle", team: 1, place: new(2, 0, 0), life: 500);
        view.Fighter("Far", team: 1, place: new(3, 0, 0), life: 2000);
        fallen.SetLife(0);
        // With room for two and the highest maximum life first, Far (2000) and Near (1000) beat
        // Middle (500). Fallen has 1000 too but is dead, so a splash leaves him out, while Target
        // takes him as handed over.
        var creator = me.SceneObject.Add(new Chooser { targetType = type });
        (creator.targetSearcher.targetLimitCount, creator.targetSearcher.sortTypeForTargetLimit, creator.targetSearcher.sortOrderForTargetLimit) = (2,
            SortType.MaxLife, SortOrder.Descending);

        // The sender is null, which leaves SenderSplash with an empty list.
        creator.SetTargetList(me.SceneObject, fallen.SceneObject, null, default);

        Assert.Equal(expected, string.Join(" ", creator.Found));
    }

    sealed class Chooser : TargetTypeCreator
    {
        public IEnumerable<string> Found => targetList.Select(static one => one!.Name);
    }
}
