namespace Orvantis.Game;

/// <summary>Stage that was fought on, seconds away, gold, and what was found; null when nothing was.</summary>
public delegate void delOffLifeReward(ChapterCsvData chapterData, float elapsedTime, double gold, List<QELReward>? rewards);

// While the player is away, the hero fights on.
public sealed partial class User
{
    const int MonsterLife = 150;
    const double FoundShare = 0.75;

    /// <summary>Key of the save that names the moment up to which absence is paid.</summary>
    const string PaidUntil = "savedCombatDateTime";

    public event delOffLifeReward? EventOffLineReward;

    bool reqOffLineReward;

    /// <summary>From the sign-in until play knows whether time away is due, and while the server is asked for it.</summary>
    bool isAbsenceOpen = true;

    /// <summary>Counts as much as the save that will tell of it: that may be on its way for a while.</summary>
    DateTimeOffset foughtUntil;

    /// <summary>The stage or village that an absence counts for, wherever he has gone since.</summary>
    int stoppedAt;

    /// <summary>Saves may tell that the hero has fought until now.</summary>
    public bool HasFoughtUntilNow => !isAbsenceOpen && (ServerNow - modServerTime).TotalSeconds <= GameConst.MinOffLineRewardTime;

    void ListenToTeleports()
    {
        if (LevelManager.Instance is { } level)
            level.eventTeleportEnd_FadeEnd += OnTeleportEnd;
    }

    public void OnTeleportEnd()
    {
        if (IsAbsenceDue(modServerTime))
            GetOffLineReward(false);
    }

    bool IsAbsenceDue(DateTimeOffset now) =>
        userInfo.clearedChapterNum >= 1
        && (now - userInfo.savedCombatDateTime).TotalSeconds > GameConst.MinOffLineRewardTime
        && (now - foughtUntil).TotalSeconds > GameConst.MinOffLineRewardTime
        && LevelManager.Instance?.currentChapterData is { chapter: not 0 };

    /// <summary>
    /// The server says how long the absence was; the rest is the same fight as ever.
    /// It ends with the save that brings the reward, so neither is lost alone.
    /// </summary>
    public void GetOffLineReward(bool fromStartGame)
    {
        if (reqOffLineReward)
            return;

        // Paid before a crash, but never saved: it must not be paid twice.
        if (GameSaveDataManager.instance.HasString(PaidUntil))
            SaveNow();
        userInfo.savedCombatDateTime = modServerTime;
        reqOffLineReward = isAbsenceOpen = true;
        HttpNetworkManager.instance.ReqInfo("/getOffLineCombatTime", [], false)?.Then(reply =>
        {
            reqOffLineReward = isAbsenceOpen = false;
            var paid = reply.GetFieldBool("success");
            if (paid)
            {
                userInfo.savedCombatDateTime = reply.GetFieldDate("serverTime") ?? modServerTime;
                Save(PaidUntil, userInfo.savedCombatDateTime);
                PayAbsence(reply.GetFieldFloat("elapsedTime"));
            }
            SetServerTime(reply);
            if (paid && fromStartGame)
                EventCheckStartOffLineReward();
        }).Catch(error => Log.Error($"{"오프라인 보상 받기 실패.".LC()}{"(연결이 원활하지 않습니다.)".LC()}: {error}"));
    }

    void PayAbsence(float elapsed)
    {
        var chapterNum = stoppedAt.IsChapterVillage() ? userInfo.clearedChapterNum : Math.Min(stoppedAt, userInfo.clearedChapterNum);
        if (!ChapterCsvData.chapterNumDict.TryGetValue(chapterNum, out var chapter) || !(elapsed >= 0) || !float.IsFinite(elapsed))
            return;

        var kills = (double)elapsed * KillsPerMinute((float)(Power / chapter.recommendPower)) / 60;
        var gold = GetFieldGold(chapter.mobLevel, MonsterLife) * kills * FoundShare;
        Gain(nameof(UserInfo.gold), gold);
        Note("휴식보상", "골드", "휴식보상", chapterNum.ToString(), "골드", userInfo.gold, gold, time: elapsed);

        // The list of drops is shared and refilled by the next roll.
        var lootCount = (int)(kills * FoundShare);
        var found = lootCount >= 1 ? Loot.GetLoots(chapter, null, lootCount, false).ToList() : null;
        foreach (var reward in found ?? [])
            GetReward(reward, "휴식보상", "아이템", "휴식보상", null, time: elapsed);

        Tell(ref EventOffLineReward, (chapter, elapsed, gold, found), static (listener, news) => listener(news.chapter, news.elapsed, news.gold, news.found));
    }

    /// <summary>10 for a hero far too weak for the stage, 200 for one who fits.</summary>
    static float KillsPerMinute(float powerRatio) =>
        powerRatio < 0.13333f ? 10 : 10 + (Math.Min(powerRatio, 1) - 0.13333f) / 0.86667f * 190;
}
