namespace Orvantis.Game;

public sealed class ChapterCsvData
{
    public static Dictionary<string, ChapterCsvData> dict = [];
    public static Dictionary<int, ChapterCsvData> chapterNumDict = [];
    public static Dictionary<int, List<ChapterCsvData>> dictList = [];
    public string name = "";
    public string uniqueId;
    public int chapter, num, chapterNum, mobLevel;
    public double needPower, recommendPower;
    public ChapterCsvData? prevData, nextData;
}
