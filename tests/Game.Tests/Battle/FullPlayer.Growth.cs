/*
 * Spends what the player owns on the hero's own strength by pressing the buttons of the game's
 * panels. Grow runs all steps in turn, while the quest line also calls single steps, so each finds
 * its own panel and checks for itself whether there is anything to buy. Most loops go on until the
 * panel's notice or the means run out; jumps and rolls are also capped by MostTries. The steps
 * share the player's Record, so what one spends the next no longer has.
 */
using Orvantis.Engine;
using Ability = Orvantis.Game.CharacterAbilityPanel;

namespace Orvantis.Game.Tests.Battle;

// What makes the hero himself stronger.
sealed partial class FullPlayer
{
    /// <summary>Stones for the next liberations are kept; what is more betters the odds of jumps.</summary>
    const int LiberationsAhead = 2;
    /// <summary>
    /// Caps the jumps of one call and the rolls of one type, so Grow may roll up to 40 times in
    /// all.
    /// </summary>
    const int MostTries = 20;

    void Grow()
    {
        BuyLevels();
        Research();
        RaiseSets();
        // Comes before Jump, so the coins Jump holds back are meant for liberations that are still
        // ahead after this one.
        Liberate();
        Jump();
        Roll(Ability.Type.Ability);
        Roll(Ability.Type.Pattern);
        BuySpecials();
    }

    /// <summary>Always the cheapest line, in large steps first.</summary>
    void BuyLevels()
    {
        var panel = Panel<CharacterUpgradePanel>();
        for (var step = 2; step >= 0; step--)
        {
            panel.OnActiveUpgradeTab(step);
            // The rows are read afresh after every purchase, so the choice moves on as soon as
            // another row is cheaper. When none is left, MinBy gives null and the loop ends.
            while (panel.characterUpgradeItems.Where(static item => item.SceneObject.Active && item.IsNotice())
                .MinBy(static item => item.GetUpgradePrice().Price) is { } cheapest)
                cheapest.buttonUpgrade.Clicked.Raise();
        }
    }

    /// <summary>Journals help where the least is known.</summary>
    void Research()
    {
        var panel = Open<CharacterMonsterPanel>();
        if (panel.iconNoticeUpgradeAll.Active)
            Press(panel.buttonUpgradeAll);
        while (panel.monsterItems.Where(static item => item.iconNoticeJournal.Active)
            .MinBy(static item => CharacterMonsterItem.GetPrice(item.upgradeData.uniqueId, Record.GetUpgrade(item.upgradeData.uniqueId))) is { } least)
        {
            var before = Record.GetUpgrade(least.upgradeData.uniqueId);
            least.buttonUpgradeJournal.Clicked.Raise();
            game.Host.Run(Look);
            // Without this a press that changes nothing would pick the same journal forever.
            if (Record.GetUpgrade(least.upgradeData.uniqueId) == before)
                break;
        }
    }

    void RaiseSets()
    {
        foreach (var item in Ready<MonsterSetBonusPanel, MonsterSetBonusItem>(static panel => panel.setBonusItems))
            Raise(item, item.buttonUpgrade);
        foreach (var item in Ready<SkillSetBonusPanel, SkillSetBonusItem>(static panel => panel.setBonusItems))
            Raise(item, item.buttonUpgrade);
        foreach (var item in Ready<EquipmentSetBonusPanel, EquipmentSetBonusItem>(static panel => panel.setBonusItems))
            Raise(item, item.buttonGet);

        // Relies on each click changing what CanRaiseSet reads; a set may rise several steps in
        // one go.
        static void Raise(SetBonusItem item, Button button)
        {
            while (User.CanRaiseSet(item.csvData))
                button.Clicked.Raise();
        }
    }

    /// <summary>
    /// Opens the panel only if it shows a notice, and otherwise yields nothing. The filter is lazy:
    /// a row is tested when the loop reaches it, after the rows before it have been raised.
    /// </summary>
    IEnumerable<TItem> Ready<TPanel, TItem>(Func<TPanel, TItem[]> rows) where TPanel : SetBonusPanel<TItem> where TItem : SetBonusItem, new() =>
        Panel<TPanel>().noticeChild.IsNotice() ? rows(Open<TPanel>()).Where(static item => User.CanRaiseSet(item.csvData)) : [];

    void Liberate()
    {
        var panel = Panel<CharacterLiberationPanel>();
        if (panel.iconNoticeButtons[0].Active)
            Press(panel.buttonLiberations[0]);
    }

    void Jump()
    {
        var panel = Panel<CharacterQuantumJumpPanel>(static panel => panel.jumpType == CharacterQuantumJumpPanel.JumpType.quantumJump);
        for (var i = 0; i < MostTries && panel.iconNoticeButton.Active; i++)
        {
            // With 1000 coins and a liberation price of 300, 400 are spare; it may also be
            // negative, and then he jumps without bettering the odds.
            var spare = Record.powerCoin - LiberationsAhead * Panel<CharacterLiberationPanel>().csvData.GetPrice(0);
            // At a rate of 1 there is nothing left to better. A press on either button uses up one
            // of the tries.
            var canRaise = panel.GetQuantumJumpRate() < 1 && Record.GetUpgrade("quantumJump") > Record.quantumCount;
            Press(canRaise && spare >= 2 * panel.csvData.GetPrice(0) ? panel.buttonRateUp : panel.buttonQuantumJump);
        }
    }

    /// <summary>Until there are six lines in a slot; then in the next one.</summary>
    void Roll(Ability.Type type)
    {
        // The type picks both the panel and the coin that pays. The price is asked again before
        // each roll, as it may have changed.
        var panel = Panel<Ability>(panel => panel.type == type);
        for (var i = 0; i < MostTries && (type == Ability.Type.Ability ? Record.abilityCoin : Record.patternCoin) >= panel.GetPrice(); i++)
            Press(panel.buttonModify);
    }

    void BuySpecials()
    {
        var panel = Panel<CharacterSpecialPanel>();
        if (!panel.noticeChild.IsNotice())
            return;

        Open(panel);
        for (var i = 0; i < panel.characterSpecialItems.Length && panel.noticeChild.IsNotice(); i++)
        {
            // The click selects the row that the panel's one upgrade button then acts on, so it
            // must come first.
            panel.characterSpecialItems[i].button.Clicked.Raise();
            while (panel.iconNoticeButton.Active)
                panel.buttonUpgrade.Clicked.Raise();
        }
    }
}
