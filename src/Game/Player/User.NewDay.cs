namespace Orvantis.Game;

public sealed partial class User
{
    const int HundredDayLimit = 8;

    /// <summary>Counters without a quest that start anew with the day.</summary>
    static readonly HashSet<string> DayCounters = ["treasureBox_57", "patternCoin", "arcadeDay", "vrDay", "dungeonDay", "defenseDay", "bossDay"];

    void StartNewDay()
    {
        // A crash may have swallowed the answer that told of a new season.
        StartPassSeason(userInfo.passSeason);
        StartEventSeason(userInfo.serverEvent);

        if (GetQuestCount("hundredDay") < HundredDayLimit)
            AddQuestCount("hundredDay", 1);

        // Before the daily quests go back to zero, and the attendance itself after it: it is the new day's first progress.
        AddQuestCount(QuestCsvData.Mission.attendanceDay, 1, null);
        ResetDailyQuests();
        AddQuestCount(QuestCsvData.Mission.attendance, 1, null);

        SetUserInfoInt("guildBattleTicket", Math.Max(userInfo.guildBattleTicket, GameConst.GuildBattleMaxTicket));
        SetUserInfoInt("guildDefenseTicket", Math.Max(userInfo.guildDefenseTicket, GameConst.GuildDefenseMaxTicket));

        userInfo.lastAttendanceClientDate = userInfo.lastAttendanceDate;
        GameSaveDataManager.instance.SetInt("lastAttendanceClientDate", 1);
        SaveNow();
    }

    void ResetDailyQuests()
    {
        foreach (var (id, progress) in userInfo.myQuests.ToArray())
        {
            var quest = QuestCsvData.dict.GetValueOrDefault(id);
            if (quest?.dayReset ?? DayCounters.Contains(id))
            {
                progress.level = 0;
                progress.count = 0;
                QuestChanged(id, progress);
            }
        }
    }
}
