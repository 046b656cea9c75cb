namespace Orvantis.Game;

public sealed partial class User
{
    public void ClearChapter(ChapterCsvData csvData)
    {
        SetUserInfoInt(nameof(UserInfo.clearedChapterNum), csvData.chapterNum);
        AddQuestCount(QuestCsvData.Mission.clearChapter, csvData.chapterNum, 1);
        Raise(ref eventClearedChapter);
        Analytics.Log($"Chapter{csvData.chapter}", $"Chapter{csvData.chapter}-{csvData.num}");
    }

    public void EventClearedChapter() => Raise(ref eventClearedChapter);

    public bool IsClearedChapter(ChapterCsvData csvData) => userInfo.clearedChapterNum >= csvData.chapterNum;

    /// <summary>The next stage to clear; null once all are.</summary>
    public ChapterCsvData? GetTargetChapterDataWithoutPower() => userInfo.clearedChapterNum == 0
        ? ChapterCsvData.dictList[1][0]
        : ChapterCsvData.chapterNumDict.GetValueOrDefault(userInfo.clearedChapterNum)?.nextData;

    /// <summary>The furthest stage that the hero is strong enough for; who has cleared everything fights the last boss again.</summary>
    /// <param name="recommendPower">Goes by the power that is recommended, not the one that is needed.</param>
    public ChapterCsvData GetTargetChapterDataWithPower(bool recommendPower = false)
    {
        if (GetTargetChapterDataWithoutPower() is not { } chapter)
            return ChapterCsvData.dictList[ChapterCsvData.FieldChapters][^1];

        // Before the first stage there is only the village.
        while ((recommendPower ? chapter.recommendPower : chapter.needPower) > userInfo.power1 && chapter.prevData is { chapter: > 0 } before)
            chapter = before;
        return chapter;
    }

    /// <summary>No stage of the side view is recorded.</summary>
    public StageInfo? GetStageInfo(string uniqueId) => null;
}
