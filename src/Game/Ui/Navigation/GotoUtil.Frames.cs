/*
 * Opens frames and tabs by methods that GotoByCode can also find, from their name and the types of
 * their arguments. Ways with a tab number use _GotoTabIndex, which closes the other frames and
 * counts the shown tabs from 1. Ways named after a tab, such as Goto_UpgradeFrame_Upgrade, leave
 * other frames open and count places from 0, hidden tabs included. In both cases the frame shows
 * at once and the tab is activated a frame later. Events and some guild tabs add a check of their
 * own; equipment and summons have a second row of tabs.
 */
namespace Orvantis.Game;

// One way for each frame and tab; their names are codes, too.
public sealed partial class GotoUtil
{
    /// <summary>
    /// The number is clamped: with 5 tabs shown, 0 opens the first and 9 the fifth. Hidden tabs are
    /// skipped, so while the second is hidden, 2 opens the third. With no tab shown only the frame
    /// opens.
    /// </summary>
    public void Goto_UpgradeFrame_Tab(int tabNum) => _GotoTabIndex(upgradeFrame, upggradeFrame_TabMenu, tabNum);
    /// <summary>
    /// The last argument is the index in the menu's tabItems, so moving a tab in the scene means
    /// changing its number here. The method names serve as codes: after a renaming the old code
    /// finds no way, yet GotoByCode still closes the frames.
    /// </summary>
    public void Goto_UpgradeFrame_Upgrade() => Open(upgradeFrame, upggradeFrame_TabMenu, 0);
    public void Goto_UpgradeFrame_Liberation() => Open(upgradeFrame, upggradeFrame_TabMenu, 1);
    public void Goto_UpgradeFrame_Quantum() => Open(upgradeFrame, upggradeFrame_TabMenu, 2);
    public void Goto_UpgradeFrame_Monster() => Open(upgradeFrame, upggradeFrame_TabMenu, 3);
    public void Goto_UpgradeFrame_SetBonus() => Open(upgradeFrame, upggradeFrame_TabMenu, 4);
    public void Goto_UpgradeFrame_Ability() => Open(upgradeFrame, upggradeFrame_TabMenu, 5);
    public void Goto_UpgradeFrame_Special() => Open(upgradeFrame, upggradeFrame_TabMenu, 6);

    public void Goto_EquipmentFrame_Tab(int tabNum) => _GotoTabIndex(equipmentFrame, equipmentFrame_TabMenu, tabNum);
    /// <summary>
    /// Place 0 holds the kinds of equipment as a second row of tabs; OpenEquipment builds on this
    /// way.
    /// </summary>
    public void Goto_EquipmentFrame_Equipment() => Open(equipmentFrame, equipmentFrame_TabMenu, 0);
    public void Goto_EquipmentFrame_SetBonus() => Open(equipmentFrame, equipmentFrame_TabMenu, 1);
    public void Goto_EquipmentFrame_NanoMachine() => Open(equipmentFrame, equipmentFrame_TabMenu, 2);
    public void Goto_EquipmentFrame_Drone() => Open(equipmentFrame, equipmentFrame_TabMenu, 3);
    public void Goto_EquipmentFrame_Computer() => Open(equipmentFrame, equipmentFrame_TabMenu, 4);
    public void Goto_EquipmentFrame_Amplifier() => Open(equipmentFrame, equipmentFrame_TabMenu, 5);
    public void Goto_EquipmentFrame_Satellite() => Open(equipmentFrame, equipmentFrame_TabMenu, 6);

    /// <summary>Opens the list of amplifiers at that row.</summary>
    public void Goto_AmplifierRow(int idx)
    {
        // The tab is activated only in the next frame, while the row is looked up and shown at
        // once.
        Goto_EquipmentFrame_Amplifier();
        // The index counts from 0 in the amplifier list, not from 1 as tab numbers do.
        var row = EquipmentCsvData.typeListDict[EquipmentCsvData.Type.amplifier][idx];
        // The panel is found by the row's type, not by the chosen tab. One of that type has to
        // exist below the frame, since the result is used without a check.
        equipmentFrame.SceneObject.GetAllBelow<EquipmentSubPanel>().Find(panel => panel.type == row.type)!.Show(row);
    }

    public void Goto_SummonFrame_Tab(int tabNum) => _GotoTabIndex(summonFrame, summonFrame_TabMenu, tabNum);
    public void Goto_SummonFrame_Equipment() => Open(summonFrame, summonFrame_TabMenu, 0);
    public void Goto_SummonFrame_Drone() => Open(summonFrame, summonFrame_TabMenu, 1);
    public void Goto_SummonFrame_Amplifier() => Open(summonFrame, summonFrame_TabMenu, 2);
    public void Goto_SummonFrame_Skill() => Open(summonFrame, summonFrame_TabMenu, 3);

    public void Goto_ShopFrame_Tab(int tabNum) => _GotoTabIndex(shopFrame, shopFrame_TabMenu, tabNum);
    public void Goto_ShopFrame_HotNew() => Open(shopFrame, shopFrame_TabMenu, 0);
    public void Goto_ShopFrame_Normal() => Open(shopFrame, shopFrame_TabMenu, 1);
    public void Goto_ShopFrame_Dia() => Open(shopFrame, shopFrame_TabMenu, 2);
    public void Goto_ShopFrame_Costume() => Open(shopFrame, shopFrame_TabMenu, 3);
    public void Goto_ShopFrame_Mileage() => Open(shopFrame, shopFrame_TabMenu, 4);
    public void Goto_ShopFrame_Random() => Open(shopFrame, shopFrame_TabMenu, 5);

    public void Goto_RankingFrame_Tab(int tabNum) => _GotoTabIndex(rankingFrame, rankingFrame_TabMenu, tabNum);
    public void Goto_RankingFrame_Top50() => Open(rankingFrame, rankingFrame_TabMenu, 0);
    public void Goto_RankingFrame_My() => Open(rankingFrame, rankingFrame_TabMenu, 1);

    public void Goto_QuestFrame_Tab(int tabNum) => _GotoTabIndex(questFrame, questFrame_TabMenu, tabNum);
    public void Goto_QuestFrame_Main() => Open(questFrame, questFrame_TabMenu, 0);
    public void Goto_QuestFrame_Daily() => Open(questFrame, questFrame_TabMenu, 1);
    public void Goto_QuestFrame_Normal() => Open(questFrame, questFrame_TabMenu, 2);
    public void Goto_QuestFrame_Attendance() => Open(questFrame, questFrame_TabMenu, 3);
    public void Goto_QuestFrame_Title() => Open(questFrame, questFrame_TabMenu, 4);

    /// <summary>
    /// Counts only the tabs that EventTabs left on: while battlePass and missionEvent run but
    /// battlePass2 rests, 2 opens missionEvent. The ways below keep to fixed places instead.
    /// </summary>
    public void Goto_EventFrame_Tab(int tabNum) => _GotoTabIndex(eventFrame, eventFrame_TabMenu, tabNum);
    /// <summary>
    /// These places follow the array in EventTabs, from battlePass at 0 to dice at 10; an entry put
    /// in between there shifts the numbers here.
    /// </summary>
    public void Goto_EventFrame_BattlePass() => OpenEvent(0);
    public void Goto_EventFrame_BattlePass2() => OpenEvent(1);
    public void Goto_EventFrame_MissionEvent() => OpenEvent(2);
    public void Goto_EventFrame_MissionEvent2() => OpenEvent(3);
    public void Goto_EventFrame_ChangeEvent() => OpenEvent(4);
    public void Goto_EventFrame_ChangeEvent2() => OpenEvent(5);
    public void Goto_EventFrame_Roulette() => OpenEvent(6);
    public void Goto_EventFrame_HotTime() => OpenEvent(7);
    public void Goto_EventFrame_Attendance() => OpenEvent(8);
    public void Goto_EventFrame_Attendance2() => OpenEvent(9);
    public void Goto_EventFrame_Dice() => OpenEvent(10);

    /// <summary>While that event rests, one that runs stays open.</summary>
    void OpenEvent(int place)
    {
        OpenOrSetAsLastSibling(eventFrame);
        this.DONextFrame(() =>
        {
            // Checked a frame after opening, so what counts is whether the tab is shown by then. A
            // hidden one isn't activated, and the menu keeps its choice.
            if (eventFrame_TabMenu.tabItems[place] is { SceneObject.Active: true } tab)
                tab.Activate();
        });
    }

    /// <summary>
    /// Names no tab, so the menu's choice is left alone, unlike in the ways below.
    /// </summary>
    public void Goto_CostumeFrame() => OpenOrSetAsLastSibling(costumeFrame);
    public void Goto_CostumeFrame_Tab(int tabNum) => _GotoTabIndex(costumeFrame, costumeFrame_TabMenu, tabNum);
    public void Goto_CostumeFrame_Head() => Open(costumeFrame, costumeFrame_TabMenu, 0);
    public void Goto_CostumeFrame_Cloth() => Open(costumeFrame, costumeFrame_TabMenu, 1);
    public void Goto_CostumeFrame_Hat() => Open(costumeFrame, costumeFrame_TabMenu, 2);
    public void Goto_CostumeFrame_Weapon() => Open(costumeFrame, costumeFrame_TabMenu, 3);
    public void Goto_CostumeFrame_Acc() => Open(costumeFrame, costumeFrame_TabMenu, 4);
    public void Goto_CostumeFrame_Wing() => Open(costumeFrame, costumeFrame_TabMenu, 5);
    public void Goto_CostumeFrame_Tail() => Open(costumeFrame, costumeFrame_TabMenu, 6);
    public void Goto_CostumeFrame_Baloon() => Open(costumeFrame, costumeFrame_TabMenu, 7);

    public void Goto_MailFrame() => OpenOrSetAsLastSibling(mailFrame);
    public void Goto_PackageFrame() => OpenOrSetAsLastSibling(packageFrame);
    public void Goto_PackageFrame_Limit() => Open(packageFrame, packageFrame_TabMenu, 0);
    public void Goto_PackageFrame_Skill() => Open(packageFrame, packageFrame_TabMenu, 1);

    public void Goto_InventoryFrame() => OpenOrSetAsLastSibling(inventoryFrame);
    /// <summary>
    /// A second code for the same tab as Goto_InventoryFrame_Resource.
    /// </summary>
    public void Goto_ResourceFrame() => Goto_InventoryFrame_Resource();
    public void Goto_InventoryFrame_Box() => Open(inventoryFrame, inventoryFrame_TabMenu, 0);
    public void Goto_InventoryFrame_Resource() => Open(inventoryFrame, inventoryFrame_TabMenu, 1);

    public void Goto_GuildFrame() => OpenOrSetAsLastSibling(guildFrame);
    public void Goto_GuildFrame_Tab(int tabNum) => _GotoTabIndex(guildFrame, guildFrame_TabMenu, tabNum);

    /// <summary>Who has a guild gets to see it instead.</summary>
    public void Goto_GuildFrame_Join() => Open(guildFrame, guildFrame_TabMenu, User.instance.guildInfo is null ? 0 : 1);

    /// <summary>
    /// Places 1, 4 and 5 ask for membership first; the shop and the ranking open for players
    /// without a guild, too.
    /// </summary>
    public void Goto_GuildFrame_Info() => OpenForMembers(1);
    public void Goto_GuildFrame_Shop() => Open(guildFrame, guildFrame_TabMenu, 2);
    public void Goto_GuildFrame_Ranking() => Open(guildFrame, guildFrame_TabMenu, 3);
    public void Goto_GuildFrame_Battle() => OpenForMembers(4);
    public void Goto_GuildFrame_GuildDefense() => OpenForMembers(5);

    void OpenForMembers(int place)
    {
        // Without a guild the frame isn't opened and only the alert shows. When the call comes
        // from GotoByCode, the other frames are closed by then.
        if (User.instance.guildInfo is null)
            AlertUI.instance?.ShowAlert("먼저 길드에 가입해야 합니다.".LC());
        else
            Open(guildFrame, guildFrame_TabMenu, place);
    }

    // Kinds of equipment are tabs inside the first tab.
    public void Goto_EquipmentFrame_Equipment_SubTab(int tabNum)
    {
        // Tab 1 is the first shown one here, where Open would take place 0. This call also closes
        // the other frames.
        _GotoTabIndex(equipmentFrame, equipmentFrame_TabMenu, 1);
        // Null leaves the frame alone, as the call above has just opened it; passing it again
        // would close and reopen it. The number counts the shown kinds from 1.
        _GotoTabIndex(null, equipmentFrame_EquipmentTabMenu, tabNum);
    }

    public void Goto_SummonFrame_Equipment_Tab(int tabNum)
    {
        // Works as for equipment: the outer tab is queued first and the kind second, both for the
        // next frame.
        _GotoTabIndex(summonFrame, summonFrame_TabMenu, 1);
        _GotoTabIndex(null, summonFrame_EquipmentTabMenu, tabNum);
    }

    /// <summary>
    /// Kinds count from 0 with hidden ones included, so the glove is 4 here but 5 in
    /// Goto_EquipmentFrame_Equipment_SubTab while all are shown.
    /// </summary>
    public void Goto_EquipmentFrame_Equipment_Phone() => OpenEquipment(0);
    public void Goto_EquipmentFrame_Equipment_Cloth() => OpenEquipment(1);
    public void Goto_EquipmentFrame_Equipment_Headset() => OpenEquipment(2);
    public void Goto_EquipmentFrame_Equipment_Gaiter() => OpenEquipment(3);
    public void Goto_EquipmentFrame_Equipment_Glove() => OpenEquipment(4);
    public void Goto_EquipmentFrame_Equipment_Acc() => OpenEquipment(5);

    /// <summary>
    /// The same six kinds in the same order as for equipment, but as places in the summon frame's
    /// own inner menu.
    /// </summary>
    public void Goto_SummonFrame_Equipment_Phone() => OpenSummon(0);
    public void Goto_SummonFrame_Equipment_Cloth() => OpenSummon(1);
    public void Goto_SummonFrame_Equipment_Headset() => OpenSummon(2);
    public void Goto_SummonFrame_Equipment_Gaiter() => OpenSummon(3);
    public void Goto_SummonFrame_Equipment_Glove() => OpenSummon(4);
    public void Goto_SummonFrame_Equipment_Acc() => OpenSummon(5);

    void OpenEquipment(int kind)
    {
        // Queues the outer tab before the kind, so the inner choice comes last.
        Goto_EquipmentFrame_Equipment();
        Choose(equipmentFrame_EquipmentTabMenu, kind);
    }

    void OpenSummon(int kind)
    {
        // Leaves other frames open, in contrast to Goto_SummonFrame_Equipment_Tab, which closes
        // them.
        Goto_SummonFrame_Equipment();
        Choose(summonFrame_EquipmentTabMenu, kind);
    }
}
