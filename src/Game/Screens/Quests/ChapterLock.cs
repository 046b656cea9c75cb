namespace Orvantis.Game;

/// <summary>What opens only after a stage is cleared; 0 or less is open to all.</summary>
public static class ChapterLock
{
    public static bool IsClosed(int needChapterNum) =>
        needChapterNum > 0 && (User.instance?.userInfo.clearedChapterNum ?? 0) < needChapterNum;

    /// <summary>The stage by its numbers.</summary>
    public static string TextOf(int needChapterNum)
    {
        var row = ChapterCsvData.chapterNumDict.GetValueOrDefault(needChapterNum);
        return string.Format("챕터{0}-{1}".LC(), row?.chapter ?? needChapterNum / 10000, row?.num ?? needChapterNum / 100 % 100);
    }

    /// <summary>The stage by its name.</summary>
    public static string NameOf(int needChapterNum) =>
        ChapterCsvData.chapterNumDict.GetValueOrDefault(needChapterNum)?.name.LC() ?? TextOf(needChapterNum);
}
