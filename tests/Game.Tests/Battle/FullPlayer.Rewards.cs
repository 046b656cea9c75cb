/*
 * Collects what the game holds ready and buys two shop products by driving the panels that a
 * player clicks. TakeRewards runs first in each Tend and goes from calendars, shop and quests to
 * treasure boxes and buffs, then closes leftover popups. Claim and Buy compare the user's record
 * before and after the click, and their result ends the loops around them. Clicks go through Press
 * or are followed by Run or Wait where an answer has to arrive.
 */
using Orvantis.Engine;

namespace Orvantis.Game.Tests.Battle;

// What waits to be taken.
sealed partial class FullPlayer
{
    const string Gift = "hot_gift", Cube = "mileage_cubeEquipment";

    void TakeRewards()
    {
        // A claim that leaves the level unchanged returns false and ends the loop, even while the
        // notice still shows.
        foreach (var calendar in Scene.All<QuestAttendancePanel>())
            while (QuestAttendancePanel.IsRunning(calendar.type) && calendar.noticeObjectChild.IsNotice() && Claim(calendar))
                continue;
        if (User.GetPeriodProduct(Gift) < 1)
            Buy(Gift);
        while (Record.mileage >= ShopItem.PriceOf(ShopCsvData.dict[Cube]) && Buy(Cube))
            continue;

        TakeMainQuests();
        foreach (var panel in Scene.All<QuestPanel>())
            if (panel.type != QuestCsvData.Type.main && Array.Exists(panel.questItems, static item => item._isNotice))
                panel.OnClickGetAll();

        var boxes = Panel<TreasureBoxPanel>();
        while (boxes.noticeChild.IsNotice())
            Press(boxes.buttonUseAll);
        SwitchBuffsOn();
        ClosePopups();
    }

    /// <summary>One leads to the next.</summary>
    void TakeMainQuests()
    {
        // Starting at -1 lets the first pass run; after that an index that stayed put ends the
        // loop, so a refused reward is not asked for forever.
        for (var before = -1; MainQuest._buttonGet_Interactable && before != Record.mainQuestIdx;)
        {
            before = Record.mainQuestIdx;
            MainQuest.OnClickGet();
            game.Host.Run(Look);
        }
    }

    bool Claim(QuestAttendancePanel calendar)
    {
        // The level is null while there is no quest info, so an entry that first appears counts as
        // a change too.
        var before = User.GetQuestInfo(calendar.type.ToString())?.level;
        Press(Open(calendar).buttonGet);
        return User.GetQuestInfo(calendar.type.ToString())?.level != before;
    }

    bool Buy(string product)
    {
        // The sum moves whichever of the two counts grows.
        var before = User.GetPurchasedProductCount(product) + User.GetPeriodProduct(product);
        Open<ShopPanel>(panel => panel.categories.Contains(ShopCsvData.dict[product].category));
        Scene.All<ShopItem>(activeOnly: true).First(item => item.csvData?.productId == product).buttonBuy.Clicked.Raise();
        game.Host.Run(Look);
        // Without a confirm popup the click alone has to complete the purchase.
        if (PopupShopConfirm.instance is { InPlay: true } question)
        {
            question.OnChangeCount(1);
            question.OnClickConfirm();
        }
        Wait(static () => PopupWaitPanel.instance is not { InPlay: true } && PopupShopConfirm.instance is not { InPlay: true }, Answer);
        return User.GetPurchasedProductCount(product) + User.GetPeriodProduct(product) != before;
    }

    /// <summary>The first time costs no advertisement, and the main line asks for it.</summary>
    void SwitchBuffsOn()
    {
        if (Mission != QuestCsvData.Mission.getBuff4 || Panel<PopupBuffs>() is not { } buffs)
            return;

        foreach (var button in new[] { buffs.buttonAttack, buffs.buttonEpRegen, buffs.buttonLifeArmor, buffs.buttonReward })
            Press(button);
    }

    /// <summary>What the main line asks for now.</summary>
    static QuestCsvData.Mission Mission =>
        QuestCsvData.typeListDict[QuestCsvData.Type.main].ElementAtOrDefault(User.GetMainQuestCurrentIdx())?.mission ?? default;

    static void ClosePopups()
    {
        foreach (var frame in Scene.All<BaseFrame>(activeOnly: true))
            if (frame is PopupReward or PopupBattleResult or PopupBattleSweep or PopupOffLineReward or PopupTreasureBox or PopupBuffs or PopupMonsterResult)
                frame.OnClickClose();
    }
}
