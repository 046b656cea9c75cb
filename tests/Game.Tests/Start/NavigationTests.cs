namespace Orvantis.Game.Tests.Start;

public sealed class NavigationTests() : ScreenTests(rests: false)
{
    Host Host => road.Host;
    static string Open => string.Join(' ', Ways.allFrames.Where(static frame => frame.InPlay).Select(static frame => frame.Name));

    [Fact]
    public void A_link_that_does_not_fit_opens_the_nearest_tab_or_says_why_not()
    {
        Go(static () => Ways.Goto_QuestFrame_Main());
        Go(static () => Ways.Goto_ShopFrame_Tab(99));
        Assert.Equal(("ShopFrame", Ways.shopFrame_TabMenu.tabItems[^1]), (Open, Ways.shopFrame_TabMenu.currentItem));

        Go(static () => Ways.Goto_GuildFrame_Info());
        Assert.Equal("ShopFrame", Open);
        Assert.Equal("먼저 길드에 가입해야 합니다.".LC(), AlertUI.instance!.textAlert!.Text);

        Go(static () => Ways.GotoByCode("Goto_QuestFrame_Tab,second"));
        Assert.Equal("", Open);
        Assert.Equal((0, 1f), (BaseFrame.showCount, LevelManager.Instance.ingameUI!.Alpha));

        void Go(Action way)
        {
            way();
            Host.Run(0.2f);
        }
    }

    [Fact]
    public void The_battle_screen_stays_hidden_until_the_last_window_closes()
    {
        Ways.Goto_UpgradeFrame_Monster();
        Host.Run(0.2f);
        Ways.Goto_TeleportPanel(1, 1);
        Host.Run(0.2f);
        Assert.Equal(2, BaseFrame.showCount);

        Host.Press(Key.Escape);
        Assert.Equal((1, 0f), (BaseFrame.showCount, LevelManager.Instance.ingameUI!.Alpha));
        Host.Press(Key.Escape);
        Assert.Equal((0, 1f), (BaseFrame.showCount, LevelManager.Instance.ingameUI.Alpha));
    }
}
