/*
 * Shows a computer's row, whose upgrade is paid with the player's cpu count instead of copies.
 * GetComputer gives the price that both the button's look and CanUpgrade compare with that count.
 * A successful upgrade plays its effect, counts for quests and asks for a save.
 */
using Mission = Orvantis.Game.QuestCsvData.Mission;

namespace Orvantis.Game;

/// <summary>A computer grows by parts, not by copies.</summary>
public sealed class EquipmentComputerItem : EquipmentItem
{
    /// <summary>
    /// Share of the base price added per level. At a price of 100, level 0 costs 100, level 1 costs
    /// 136 and level 5 costs 280. A computer not yet owned counts as level 0.
    /// </summary>
    const double PriceStep = 0.36;
    /// <summary>
    /// A level adds a tenth of stat1Value: 50 is shown as 5.
    /// </summary>
    internal const double StatStep = 0.1;

    public Label textPrice, textDescUpgrade;

    public static SceneObject Build()
    {
        var item = new EquipmentComputerItem();
        return Build(item, [Text(out item.textDescUpgrade, 13, Palette.Second)], [],
            PriceButton(out item.buttonUpgrade!, out item.textPrice, "강화", "UI/part-cpu", 144).WithBadge(out item.iconNoticeUpgrade!));
    }

    /// <summary>Parts that its next level costs.</summary>
    public static double GetComputer(EquipmentCsvData row) => row.price + row.price * (User.instance.GetEquipmentInfo(row)?.level ?? 0) * PriceStep;

    public static void CountForQuests(Mission mission, EquipmentCsvData row)
    {
        Player.AddQuestCount(mission, 1, null);
        if (row.rank == Rank.uncommon)
            Player.AddQuestCount(Mission.makeUncommonCom, 1, null);
    }

    public override void SetEquipment(EquipmentCsvData csvData)
    {
        base.SetEquipment(csvData);
        var more = LocalizeString.Format(csvData.desc, EquipmentWorth.Short(csvData.stat1Value * StatStep));
        textDescUpgrade.Text = LocalizeString.Format("강화1당 추가 {0}".LC(), more);
    }

    public override void _RefreshInfo()
    {
        base._RefreshInfo();
        var price = GetComputer(csvData);
        buttonUpgrade!.Need<PriceLook>().Show(price.ToStringLC("N0"), Player.userInfo.cpu >= price);
    }

    /// <summary>
    /// Replaces the base method without calling it, because that one asks for copies.
    /// </summary>
    public override void OnClickUpgrade()
    {
        if (!Player.UpgradeEquipmentComputer(csvData))
            return;

        ShowUpgraded();
        CountForQuests(Mission.upgradeComputer, csvData);
        GameSaveDataManager.instance?.SetRemainSaveTime(SaveWithin);
    }

    protected override bool CanUpgrade() => Stack != null && Player.userInfo.cpu >= GetComputer(csvData);
}
