/*
 * Gives a rising set its monster side: six members, the wording, the bonus figure and the report
 * to quests and log. RisingSetItem calls the overrides when it draws the row, refuses a click or
 * has added a level.
 */
namespace Orvantis.Game;

/// <summary>Six monsters; each time all of them are researched further, the set gives more.</summary>
public sealed class MonsterSetBonusItem : RisingSetItem
{
    public readonly MonsterItem[] monsterItems = [new(), new(), new(), new(), new(), new()];

    protected override SetMember[] Members => monsterItems;
    protected override string TooLow => "몬스터 연구를 더 해야 합니다.".LC();

    public bool IsMaxUpgrade(int level) => level >= GameConst.MonsterUpgradeMaxLevel;

    protected override string GetTitle(int level) =>
        LocalizeString.Format((level == 0 ? "챕터{0}, {1} 몬스터 <color=#ff0000>Lv.{2}</color>" : "챕터{0}, {1} 몬스터 <color=#00ff00>Lv.{2}</color>").LC(),
            csvData.idx + 1, csvData.idx + 10, level);

    /// <summary>
    /// The bonus multiplies with each level: a stat1Value of 1.1 gives 1.1 at level 1 and 1.21 at
    /// level 2, while level 0 gives 1.
    /// </summary>
    protected override string GetBonus(int level) => Math.Pow(csvData.stat1Value, level).ToStringLC(level == 1 ? "0.00#" : "N2");

    protected override void ReportRise()
    {
        Player.AddQuestCount(QuestCsvData.Mission.setMonster, csvData.idx + 1, 1);
        User.Note("성장", "심화 연구", "연구", $"챕터{csvData.idx + 1} 몬스터", level: Level);
    }
}
