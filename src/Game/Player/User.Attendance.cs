/*
 * Moves the player into a new day. TurnDay compares the dates and starts checkAttendance, whose
 * reply goes to Attended or Refused; routineAttendance is the shared flag that keeps a second
 * request from starting. Attended takes over new seasons and package states, then ages the timed
 * products. A season wipes quests and currencies only when IsNewSeason says so.
 */
namespace Orvantis.Game;

// A new day: first the server counts it, then this device turns its own.
public sealed partial class User
{
    /// <summary>From this season on, a new one starts everything afresh.</summary>
    const int FirstResettingSeason = 20;

    /// <summary>
    /// Each name must be an int field of UserInfo, since Attended looks it up in RecordFields.Ints.
    /// </summary>
    static readonly string[] PackageStates = ["package_skill", "mileage_skill_r", "mileage_skill_u", "mileage_skill_l"];

    /// <summary>Set while the server counts the day, and for a minute after it has refused to.</summary>
    public Routine? routineAttendance;

    /// <summary>Weekly products bought, by day of the week.</summary>
    public Dictionary<int, bool> purchasedWeeklyProducts = [];

    void TurnDay(DateTimeOffset now)
    {
        if (routineAttendance is not null)
            return;

        // There are three cases: the attendance is of another day, so the server is asked; it is
        // of today but the client date differs, so only the local day starts; or both are today
        // and nothing happens. Both stored dates are put on the Korean clock first, or the day
        // would turn at the wrong hour.
        var attended = userInfo.lastAttendanceDate.InServerTime().Date;
        if (now.Date != attended)
            routineAttendance = Run(checkAttendance(DelayAfterMidnight(now)));
        else if (attended != userInfo.lastAttendanceClientDate.InServerTime().Date)
            StartNewDay();
    }

    /// <summary>Spreads the players who are there at midnight.</summary>
    static float DelayAfterMidnight(DateTimeOffset now) => now.TimeOfDay < TimeSpan.FromSeconds(5) ? Chance.Range(1f, 5f) : 0;

    public IEnumerator<Wait> checkAttendance(float delayTime)
    {
        yield return Wait.RealSeconds(delayTime);
        HttpNetworkManager.instance.ReqInfo("/checkAttendance", [])?.Then(reply =>
        {
            if (reply.GetFieldBool("success"))
                Attended(reply);
            else
                Refused(reply);
        }).Catch(error => Log.Error($"{"출석체크 정산 실패.".LC()}{"(연결이 원활하지 않습니다.)".LC()}: {error}"));
    }

    /// <summary>This device was wrong about the day: its clock is set, and it looks again a little later.</summary>
    void Refused(JSONObject reply)
    {
        SetServerTime(reply);
        // The waiting routine takes the place of the finished one, so TurnDay stays held off until
        // the wait ends and clears the field. The clock was set just before, so the next
        // comparison uses the corrected date.
        routineAttendance = Run(LookAgain());

        IEnumerator<Wait> LookAgain()
        {
            yield return Wait.RealSeconds(AfterAnswer);
            routineAttendance = null;
        }
    }

    void Attended(JSONObject reply)
    {
        routineAttendance = null;
        userInfo.attendanceDay++;
        if (reply.GetFieldRecord<ServerEventInfo>("passSeason") is { } passSeason)
            StartPassSeason(passSeason);
        if (reply.GetFieldRecord<ServerEventInfo>("serverEvent") is { } serverEvent)
            StartEventSeason(serverEvent);
        // States missing from the reply keep their old value.
        foreach (var state in PackageStates.Where(reply.HasField))
            RecordFields.Ints[state](userInfo) = reply.GetFieldInt(state);

        // -1 starts the count at 1, and 1 to 7 go up by one; 7 becomes 8, which no longer matches
        // and stays, as does 0.
        userInfo.sevenDayNum = userInfo.sevenDayNum switch { -1 => 1, >= 1 and <= 7 => userInfo.sevenDayNum + 1, var other => other };
        needReqTodaySummonHistory = true;
        needReqYesterdaySummonHistory = true;
        // A new week or month is told by the field being there; its value is not read.
        AgePeriodProducts(newWeek: reply.HasField("isNewWeek"), newMonth: reply.HasField("isNewMonth"));
        purchasedWeeklyProducts.Clear();
        Raise(ref eventAttendance);
    }

    void StartPassSeason(ServerEventInfo season)
    {
        // The season's data is replaced and the event raised even for a season already noted; only
        // the resets depend on IsNewSeason.
        userInfo.passSeason = season;
        if (IsNewSeason(GameConst.BattlePassQuestId, season.season))
        {
            ResetQuests(QuestCsvData.Type.missionPass);
            ResetQuests(QuestCsvData.Type.battlePass);
            SetUserInfoInt("missionCoin", 0);
            SetUserInfoInt("missionCoin2", 0);
        }
        Raise(ref eventChangePassSeason);
    }

    void StartEventSeason(ServerEventInfo season)
    {
        userInfo.serverEvent = season;
        if (IsNewSeason("server_event", season.season))
        {
            RemoveProduct("change_limit1");
            RemoveProduct("change2_limit1");
            ResetQuestInfo("starter");
            ResetQuestInfo("starter2");
            ResetQuests(QuestCsvData.Type.missionEvent);
            foreach (var currency in (string[])["eventCoin", "moonTicket", "rouletteTicket", "dice", "dicePosIdx"])
                SetUserInfoInt(currency, 0);
        }
        Raise(ref eventChangeServerEvent);
    }

    /// <summary>Notes the season under a counter, and tells whether it wipes the last one's progress.</summary>
    bool IsNewSeason(string counter, int season)
    {
        // The season is kept as the count of a quest entry. Asking also notes it, so a second call
        // with the same season returns false and the wipe isn't repeated.
        if (GetQuestInfo(counter) is { } noted && noted.count == season)
            return false;

        userInfo.myQuests.TryAdd(counter, new QuestInfo());
        SetQuestCount(counter, season);
        // Earlier seasons are noted but wipe nothing: 19 gives false, 20 gives true.
        return season >= FirstResettingSeason;
    }

    void ResetQuests(QuestCsvData.Type type)
    {
        foreach (var quest in QuestCsvData.typeListDict.GetValueOrDefault(type) ?? [])
            ResetQuestInfo(quest.uniqueIdStr);
    }

    void AgePeriodProducts(bool newWeek, bool newMonth)
    {
        var products = userInfo.periodProducts;
        // The keys are copied because the loop changes and removes entries of the same dictionary.
        foreach (var id in products.Keys.ToArray())
        {
            var row = ShopCsvData.dict.GetValueOrDefault(id);
            // The countdown comes before the check below, which sees the lowered number: a product
            // at 1 drops to 0 and stays, and the next day it reaches -1 and goes. The membership
            // is counted down too if its row has a period, but never removed here.
            if (row is { period: >= 1 })
                products[id]--;
            if (id != GameConst.ShopMembershipId && !StaysBought(row, products[id], newWeek, newMonth))
                products.Remove(id);
        }
    }

    /// <summary>
    /// The order of the arms matters: a product with both limits follows the month alone. Products
    /// without a row, and those no arm keeps, go at each new day.
    /// </summary>
    static bool StaysBought(ShopCsvData? row, int daysLeft, bool newWeek, bool newMonth) => row switch
    {
        null => false,
        { monthlyLimit: >= 1 } => !newMonth,
        { weeklyLimit: >= 1 } => !newWeek,
        { weeklyIntIdx: < 0, priceType: not ShopCsvData.PriceType.dia, period: >= 1 } => daysLeft >= 0,
        _ => false,
    };
}
