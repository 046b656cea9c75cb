namespace Orvantis.Game;

public sealed class SkillCsvData
{
    public enum Type { basic, survive, aoe, buff, satellite }

    public static Dictionary<string, SkillCsvData> dict = [];
    public string uniqueIdStr, name;
    public Type type;
    public Rank rank;
    public double GetSkillGradePoint(int level) => level;
}
