namespace Orvantis.Game;

/// <summary>A psychic power, of the hero or of a satellite.</summary>
public sealed class SkillCsvData
{
    public enum Type { basic, survive, aoe, buff, satellite }

    public static Dictionary<string, SkillCsvData> dict = [];
    public static Dictionary<Type, List<SkillCsvData>> typeListDict = [];

    /// <summary>What can be drawn, by grade: the order of screens and summon rates.</summary>
    public static List<SkillCsvData> list = [];

    public string uniqueId = "", uniqueIdStr = "";
    public Type type;
    public string name = "";
    public Rank rank;

    /// <summary>Grade within the rank, such as "LL".</summary>
    public string subRank = "";
    public int cantEquip;

    /// <summary>{0} and {1} are the values, {2} the duration.</summary>
    public string desc = "";
    public double value, value2, coolTime;
    public float ep, durationTime;

    /// <summary>Growth a level above the first; the cool-down is multiplied.</summary>
    public double addValue, addValue2;
    public float mulCoolTime, addDurationTime;

    /// <summary>Fourth value in the texts of satellites.</summary>
    public int for3Param;

    [AtLoad]
    public static void StaticInit() => (list, dict, typeListDict) = ([], [], []);

    public static async Task<bool> Load()
    {
        list.Clear();
        typeListDict.Clear();
        (var success, dict) = await CsvReader.ReadObjectAsync<SkillCsvData>("uniqueId", "Tables/Orvantis - Skill");
        if (!success)
            return false;

        foreach (var skill in dict.Values)
        {
            skill.uniqueIdStr = skill.uniqueId;
            skill.name = skill.name.LC();
            skill.desc = skill.MarkValues(skill.desc.LC());
            typeListDict.GetOrAddDefault(skill.type, static () => []).Add(skill);
        }

        var drawable = dict.Values.Where(skill => skill.type != Type.satellite).ToList();
        for (var rank = Rank.common; rank < Rank.mythic; rank++)
            list.AddRange(drawable.Where(skill => skill.rank == rank));
        foreach (var grade in new[] { "L", "LL" })
            list.AddRange(drawable.Where(skill => skill.rank == Rank.mythic && skill.subRank == grade));
        return true;
    }

    string MarkValues(string text)
    {
        string[] places = addDurationTime > 0 ? ["{0}%", "{1}%", "{2}", "x{0}", "x{1}"] : ["{0}%", "{1}%", "x{0}", "x{1}"];
        foreach (var place in places)
            text = place[0] == 'x' ? text.Replace(place, "x" + DescText.Tag(place[1..], DescText.Fresh))
                : text.Replace(place, DescText.Tag(place, DescText.Fresh));
        return text;
    }

    public string GetTooltipString(int level)
    {
        if (name.Length == 0)
            return uniqueIdStr;

        var steps = Math.Max(0, level - 1);
        return $"{name}\n{string.Format(desc, value + addValue * steps, value2 + addValue2 * steps, durationTime + addDurationTime * steps, for3Param)}";
    }

    /// <summary>What the skill adds to combat power.</summary>
    public double GetSkillGradePoint(int level) =>
        GameConst.SkillGradeBasePoints[(int)rank] * (1 + GameConst.SkillGradeUpgradePoints[(int)rank] * (level - 1));

    /// <summary>The strongest skill of a page, the first of equals; none on an empty page.</summary>
    public static (double GradePoint, SkillCsvData? Skill) Best(IEnumerable<string?> page, Func<string, int> levelOf)
    {
        (double GradePoint, SkillCsvData? Skill) best = (0, null);
        foreach (var id in page)
        {
            if (string.IsNullOrEmpty(id) || !dict.TryGetValue(id, out var row))
                continue;

            var point = row.GetSkillGradePoint(levelOf(id));
            if (point > best.GradePoint)
                best = (point, row);
        }
        return best;
    }
}
