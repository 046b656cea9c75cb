/*
 * Writes the Skill sheet in two runs: the hero's skills, drawable ones before trophies, then the
 * satellites' skills. Each row is put together from partial objects; its numbers come from Values,
 * which chooses by type and sends whatever deals damage through Hits.
 */
namespace Orvantis.Tables;

public sealed class SkillRecipe : Recipe
{
    /// <summary>Share of a rank's power by which a skill hits harder; so the number on the screen tells the truth.</summary>
    const double Honest = 0.11;

    /// <summary>
    /// Indexed by the same rank number as Skills.Grade, so the two lists must keep the same order
    /// and length.
    /// </summary>
    static readonly string[] ranks = ["common", "uncommon", "rare", "epic", "legend", "mythic"];

    public override string Name => "Skill";

    public override Sheet Make()
    {
        var sheet = new Sheet();
        foreach (var skill in Skills.Drawable.Concat(Skills.Trophies))
            sheet.Add(
                new { uniqueId = skill.Id, type = skill.Type, name = skill.Name, rank = ranks[skill.Rank], subRank = skill.SubRank },
                new { cantEquip = 0, desc = skill.Text },
                Values(skill.Type, skill.Rank), new { mulCoolTime = 0.99, for3Param = 0 });
        // Rank follows from position, two satellites to a rank: 0 and 1 are common, 10 and 11
        // mythic, and for3Param runs from 3 to 8. A thirteenth entry would run past the end of
        // ranks.
        foreach (var (i, (id, name)) in Skills.OfSatellites.Index())
            sheet.Add(
                new { uniqueId = id, type = "satellite", name, rank = ranks[i / 2], subRank = "" },
                new { cantEquip = 1, desc = "하늘에서 {3}번 내리꽂습니다.\n범위 안의 적에게 공격력의 {0}% 피해" },
                Values("satellite", i / 2), new { mulCoolTime = 0.99, for3Param = 3 + i / 2 });
        return sheet;
    }

    /// <summary>
    /// Buffs have no arm of their own: they, and any type not named here, get the last one.
    /// </summary>
    static object Values(string type, int rank) => type switch
    {
        "basic" => Hits(rank, 100, 0, coolTime: 0, ep: 0),
        "aoe" => Hits(rank, 200, 1250, coolTime: 8, ep: 8),
        "satellite" => Hits(rank, 400, 0, coolTime: 20, ep: 0),
        "survive" => new { value = 20.0 + 4 * rank, value2 = 0, coolTime = 15, ep = 6, durationTime = 0, addValue = 0.25, addValue2 = 0, addDurationTime = 0 },
        _ => new { value = 20.0 + 8 * rank, value2 = 0, coolTime = 30, ep = 10, durationTime = 12, addValue = 0.5, addValue2 = 0, addDurationTime = 0.0625 },
    };

    static object Hits(int rank, double attack, double energy, int coolTime, int ep)
    {
        // For rank 2 the grade is 2.32, so start is 1.1452 and step 0.2552: a basic attack of 100
        // gives value 115 and addValue 26. Grade 1 leaves start at exactly 1.
        double grade = Skills.Grade[rank], start = 1 + Honest * (grade - 1), step = Honest * grade;
        return new
        {
            value = Math.Round(attack * start),
            value2 = Math.Round(energy * start),
            coolTime,
            ep,
            durationTime = 0,
            addValue = Math.Round(attack * step),
            addValue2 = Math.Round(energy * step),
            addDurationTime = 0,
        };
    }
}
