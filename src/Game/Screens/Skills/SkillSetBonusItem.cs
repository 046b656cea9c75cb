namespace Orvantis.Game;

/// <summary>A skill of each kind; each time all four have risen further, the set gives more.</summary>
public sealed class SkillSetBonusItem : RisingSetItem
{
    public readonly SkillSetItem[] skillSetItems = [new(), new(), new(), new()];

    protected override SetMember[] Members => skillSetItems;
    protected override string TooLow => "초능력 레벨을 더 올려야 합니다.".LC();

    public bool IsMaxUpgrade(int level) => level >= GameConst.SkillUpgradeMaxLevel;

    protected override string GetTitle(int level) => $"{csvData.name} <color={(level == 0 ? "#ff0000" : "#00ff00")}>Lv.{level}</color>";

    /// <summary>Before the first level, what that will give.</summary>
    protected override string GetBonus(int level) => (csvData.stat1Value * Math.Max(1, level)).ToStringLC("N0");

    protected override void ReportRise()
    {
        Player.AddQuestCount(QuestCsvData.Mission.setSkill, csvData.idx + 1, 1);
        User.Note("초능력", "세트효과", "활성화", csvData.name, level: Level);
    }
}
