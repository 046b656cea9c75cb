namespace Orvantis.Game.Tests.Start;

public sealed class NavigationTests : IDisposable
{
    readonly Road road = new();

    Host Host => road.Host;
    static GotoUtil Ways => GotoUtil.Instance!;
    static string Open => string.Join(' ', Ways.allFrames.Where(static frame => frame.InPlay).Select(static frame => frame.Name));

    public void Dispose() => road.Dispose();

    [Fact]
    public void Codes_and_links_lead_to_their_tab_and_the_back_key_leads_home()
    {
        road.StartGame();
        road.Play();

        Go(static () => Ways.GotoByCode("Goto_QuestFrame_Tab, 2 "));
        Assert.Equal(("QuestFrame", Ways.questFrame_TabMenu.tabItems[1]), (Open, Ways.questFrame_TabMenu.currentItem));
        Go(static () => Ways.GotoByCode("Goto_QuestFrame_Tab,second"));
        Assert.Equal("", Open);

        // A number beyond the last tab means the last; other frames make way.
        Go(static () => Ways.Goto_QuestFrame_Main());
        Go(static () => Ways.Goto_ShopFrame_Tab(99));
        Assert.Equal(("ShopFrame", Ways.shopFrame_TabMenu.tabItems[^1]), (Open, Ways.shopFrame_TabMenu.currentItem));

        Go(static () => Ways.Goto_GuildFrame_Info());
        Assert.Equal("ShopFrame", Open);
        Assert.Equal("먼저 길드에 가입해야 합니다.".LC(), AlertUI.instance!.textAlert!.Text);

        // A link puts its frame on top, and the one below stays.
        Go(static () => Ways.Goto_UpgradeFrame_Monster());
        Assert.Equal("UpgradeFrame ShopFrame", Open);
        Host.Press(Key.Escape);
        Host.Run(0.2f);
        Assert.Equal("ShopFrame", Open);
        Host.Press(Key.Escape);
        Host.Run(0.2f);
        Assert.Equal((0, 1f), (BaseFrame.showCount, LevelManager.Instance.ingameUI!.Alpha));
        Assert.Empty(Host.Errors);

        void Go(Action way)
        {
            way();
            Host.Run(0.2f);
        }
    }
}
