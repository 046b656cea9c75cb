namespace Orvantis.Tables;

/// <summary>What a guild gives its members: a step of the main stats a level, and the buffs that they vote for.</summary>
public sealed class GuildBonusRecipe : Recipe
{
    const int Levels = 50, VotedGroup = 2;

    static readonly (int Level, string Text, string Stat, double Value)[] buffs =
    [
        (1, "골드 획득량 +{0}%", "goldUp", 20),
        (5, "장비 획득량 +{0}%", "equipmentDropUp", 20),
        (10, "재료 획득량 +{0}%", "materialDropUp", 20),
        (15, "치명타 효과 +{0}%", "criticalValue", 30),
        (20, "치명타 확률 +{0}%", "criticalRatePoint", 3),
        (25, "월드 보스 보상 +{0}%", "bossDropUp", 10),
    ];

    public override string Name => "GuildBonus";

    public override Sheet Make()
    {
        var sheet = new Sheet();
        for (var level = 1; level <= Levels; level++)
            sheet.Add(new { level, type = 1, desc = "주능력치 x{0}", stat1 = "mainStats", stat1Value = 1.01, stat1ValueType = "Multiply1Fix" });
        foreach (var (level, desc, stat1, stat1Value) in buffs)
            sheet.Add(new { level, type = VotedGroup, desc, stat1, stat1Value, stat1ValueType = "Base" });
        return sheet;
    }
}
