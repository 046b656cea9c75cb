/*
 * Tests the marks that draw the player to the shop and to finished quests, in a running game that
 * ScreenTests has started. The tests change the player's record or a table, let the shop or the
 * passing time take it up, and read the marks.
 */
namespace Orvantis.Game.Tests;

public sealed class NoticeTests : ScreenTests
{
    [Fact]
    public void A_days_own_product_lights_its_shelf_until_it_is_bought()
    {
        var (shop, today) = (Scene.First<ShopNotice>()!, (int)User.instance.modServerTime.DayOfWeek);
        Assert.False(shop.noticeWeekly.IsNotice());
        // The product is moved to today's weekday, so the test does not depend on the day it runs.
        ShopCsvData.dict["hot_sunday"].weeklyIntIdx = today;
        shop.OnAttendance();
        Assert.True(shop.noticeWeekly.IsNotice());
        Assert.True(Scene.First<GotoUtil>()!.shopFrame_TabMenu.tabItems[0].tabIconNotice!.SceneObject.Active);

        User.instance.PurchaseProduct("hot_sunday", 0, 1);
        Assert.False(shop.noticeWeekly.IsNotice());
        User.instance.purchasedWeeklyProducts.Clear(); // as at the next start
        shop.RefreshNotice();
        // The list of purchases is empty now, yet the shelf stays dark: the purchase has to be
        // known from another place too.
        Assert.False(shop.noticeWeekly.IsNotice());
    }

    [Fact]
    public void A_watched_advertisement_lights_nothing_until_the_next_one_is_ready()
    {
        var shop = Scene.First<ShopNotice>()!;
        Assert.True(IsLit());
        User.instance.SetLastRewardAdTime(User.instance.modServerTime);
        // Nobody calls for a refresh here; the mark has to follow by itself as time passes.
        road.Host.Run(1.5f);
        Assert.False(IsLit());
        User.instance.SetLastRewardAdTime(User.instance.modServerTime.AddHours(-6));
        road.Host.Run(1.5f);
        Assert.True(IsLit());

        bool IsLit() => shop.noticeAd.IsNotice()
            && Scene.All<ShopItem>().Exists(static item => item.csvData?.productId == "dia_ad" && item.iconNotice.IsNotice());
    }

    [Fact]
    public void A_finished_quest_shows_on_the_arrow_that_unfolds_it()
    {
        var badge = Scene.First<QuestNotice>()!.objectNotice;
        var arrow = Scene.Find("MainQuestBurger")!;
        // Folds the quests away, since the badge belongs to the arrow that unfolds them.
        arrow.Need<Button>().Clicked.Raise();
        road.Host.Run(1);
        Assert.False(badge.Active);

        // The quest is taken from the HUD and not named, so the test holds for whichever one comes
        // first.
        var quest = BattleHud.instance!._mainQuestItemInGame!.csvData!;
        User.instance.AddQuestCount(quest.uniqueIdStr, 99);
        road.Host.Run(0.1f);
        Assert.True(badge.InPlay);
        Assert.Same(arrow, badge.Parent!.Parent);
    }
}
