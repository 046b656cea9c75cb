/*
 * Checks what the shop takes and gives: gifts, offers, passes, mileage goods and the random shop.
 * The constructor opens the first tab; a test may move on with Open, finds a product with Card and
 * presses through Buy, which runs the game until the given condition holds. Where a purchase asks
 * first, OnClickBuy brings up the popup and Buy then presses its confirm button. Balances are set
 * beforehand, so that the remainder shows the price that was taken.
 */
namespace Orvantis.Game.Tests.Screens;

public sealed class ShopTests : ScreenTests
{
    public ShopTests()
    {
        Open(0);
    }

    /// <summary>
    /// Searches inactive cards too, and passes over those that have no product yet. First throws if
    /// the product has no card.
    /// </summary>
    static ShopItem Card(string productId) => Scene.All<ShopItem>().First(card => card.csvData?.productId == productId);

    void Open(int tab)
    {
        var ways = Scene.First<GotoUtil>()!;
        ways.shopFrame.SetOn();
        // Runs the host between showing the frame and choosing the tab, and again after it, so
        // that each step has taken effect before the next.
        road.Host.Run(0.1f);
        ways.shopFrame_TabMenu.tabItems[tab].Activate();
        road.Host.Run(0.1f);
    }

    void Buy(Button button, Func<bool> isDone)
    {
        // Raises the click directly, so nothing here checks whether a player could reach the
        // button.
        button.Clicked.Raise();
        road.Host.RunUntil(isDone);
    }

    [Fact]
    public void The_gift_of_the_day_is_given_once()
    {
        var (gift, gems) = (Card("hot_gift"), Record.dia);
        Buy(gift.buttonBuy, () => gift.darkCover.Active);
        Assert.Equal((gems + 20, false), (Record.dia, gift.buttonBuy.Interactable));
    }

    [Fact]
    public void Only_a_developer_makes_the_shop_forget_what_he_has_bought()
    {
        // The item is built by hand and put into the scene together with its button, which the
        // test needs in order to press it.
        var reset = new ShopResetCheatItem { button = new() };
        Scene.Current.Add(new("Reset") { UiRect = new(), Components = [reset.button, reset] });
        var gift = Card("hot_gift");
        Buy(gift.buttonBuy, () => gift.darkCover.Active);
        // A refusal changes nothing on the card, so the wait is for the button to become usable
        // again.
        Buy(reset.button, () => reset.button.Interactable);
        Assert.True(gift.darkCover.Active);

        // The grade is changed in the server's data, not in the game. The same press now lifts the
        // cover.
        road.Operate(static data => data.Run($"update account set dev_grade = 1"));
        Buy(reset.button, () => !gift.darkCover.Active);
    }

    [Fact]
    public void A_purchase_costs_the_price_that_is_shown()
    {
        User.instance.SetUserInfoInt("dia", 600);
        Card("hot_newcomer").OnClickBuy();
        Buy(PopupConfirm.instance!.buttonConfirm!, () => Record.dia < 600);
        // The offer costs 500 of the 600 gems and brings two boxes.
        Assert.Equal((100, 2), (Record.dia, Record.summonBox34Equipment));
    }

    [Fact]
    public void An_offer_is_bought_with_all_that_belongs_to_it_or_not_at_all_whenever_the_game_dies()
    {
        const string offer = "hot_newcomer";
        User.instance.SetUserInfoInt("dia", 600);
        // Lets the 600 gems be stored, since they are expected again after the restart.
        road.Host.Run(1);

        // It dies before it hears the answer.
        Assert.True(Answer("/buyProduct", new() { ["productId"] = offer, ["count"] = 1 }));
        // Both requests succeed, but their answers go only to the local function and never into
        // the game's record. After the restart the gems are whole and nothing counts as bought.
        Assert.True(Answer("/processVillageReward", []));
        StartAgain();
        Assert.Equal((600, 0, 0, 1), Bought());

        // It dies before the purchase is saved.
        ShopItem.PurchaseProduct(offer, 1);
        road.Host.RunUntil(() => Record.dia < 600);
        // Cuts in as soon as the gems have gone down. After the restart the price, the boxes and
        // the purchase count must be there together, so a second try is turned down.
        HttpNetworkManager.instance.isFinishedNetwork = true;
        StartAgain();
        Assert.Equal((100, 2, 1, 1), Bought());
        Assert.False(Answer("/buyProduct", new() { ["productId"] = offer, ["count"] = 1 }));

        bool Answer(string path, JSONObject body)
        {
            // Stays false if no reply is handed over, so silence counts as a refusal.
            var success = false;
            HttpNetworkManager.instance.ReqInfoSync(path, body)!.Then(reply => success = reply.GetFieldBool("success")).Done();
            return success;
        }

        void StartAgain()
        {
            road.StartGame();
            road.Play();
            road.Host.Run(1);
        }

        static (int, int, int, int) Bought() =>
            (Record.dia, Record.summonBox34Equipment, User.instance.GetPurchasedProductCount(offer), Scene.First<PopupVillageReward>()!.GetRemainCount());
    }

    [Theory, InlineData("membership"), InlineData("mission_pass")]
    public void What_still_lasts_is_not_sold_to_its_owner_again(string productId)
    {
        User.instance.SetUserInfoInt("dia", 20000);
        Open(1);
        var card = Card(productId);
        card.OnClickBuy();
        Buy(PopupConfirm.instance!.buttonConfirm!, () => card.darkCover.Active);
        Assert.Equal((false, "Bought"), (card.buttonBuy.Interactable, card.textRemainDay.Text));

        // Taken after the first purchase, so any further charge would show.
        var (left, answered) = (Record.allDia, false);
        User.instance.userInfo.periodProducts.Remove("mission_pass"); // as on the next Monday
        // Goes past the closed button to ask the server itself. The callback also comes after a
        // refusal, which makes it the thing to wait for.
        ShopItem.PurchaseProduct(productId, 1, finalCallback: () => answered = true);
        road.Host.RunUntil(() => answered);
        Assert.Equal((left, 1), (Record.allDia, User.instance.GetPurchasedProductCount(productId)));
    }

    [Fact]
    public void Mileage_buys_several_at_once()
    {
        User.instance.SetUserInfoInt("mileage", 1500);
        Open(4);
        Card("mileage_cubeEquipment").OnClickBuy();
        var popup = PopupShopConfirm.instance!;
        // The count follows 1 + place × 4, rounded down: 0.99 gives 4.96 and so 4, and only the
        // very end gives 5. The last pair leaves the slider at 3, which is the count bought below.
        foreach (var (place, count) in new[] { (1f, 5), (0, 1), (0.99f, 4), (0.5f, 3) })
        {
            popup.sliderCount.Value = place;
            Assert.Equal(count, popup.count);
        }
        Buy(popup.buttonConfirm!, () => Record.mileage < 1500);
        // Three pieces at 300 each take 900 of the 1500.
        Assert.Equal((600, 3), (Record.mileage, Record.summonBox34Equipment));
    }

    [Fact]
    public void An_advertisement_fills_the_random_shop_anew()
    {
        Open(5);
        var shop = Scene.First<RandomShopPanel>()!;
        var free = shop.randomShopItems[0];
        // Takes the free item first, so that its becoming available again proves the shop was
        // refilled.
        Buy(free.buttonBuy, () => free.objectBuyed.Active);
        User.instance.AddQuestCount(QuestCsvData.Mission.adRemove, 1, null); // pays at once
        Buy(shop.buttonReset, () => !free.objectBuyed.Active);
        // The refill is counted under "random_shop" as one use in the period.
        Assert.Equal(1, User.instance.GetPeriodProduct("random_shop"));
    }
}
