namespace Orvantis.Game;

// Named moments: buffs, advertisements, guild votes, liberation.
public sealed partial class User
{
    const string RouletteAd = "roulette_ad";

    public DateTimeOffset nextRewardAdResetTime;
    public DateTimeOffset nextGoldAdResetTime;

    public void SetMyDateTime(string key, DateTimeOffset dateTimeOffset)
    {
        userInfo.myDateTimes[key] = dateTimeOffset;
        Raise(ref eventChangeMyDateTimes, key);
    }

    /// <summary>Replaces them all.</summary>
    public void SetMyDateTimes(Dictionary<string, DateTimeOffset> dateTimes)
    {
        foreach (var (key, moment) in dateTimes)
            SetMyDateTime(key, moment);
        foreach (var key in userInfo.myDateTimes.Keys.Except(dateTimes.Keys).ToArray())
        {
            userInfo.myDateTimes.Remove(key);
            Raise(ref eventChangeMyDateTimes, key);
        }
    }

    /// <summary>Seconds until a deadline, below 0 once it has passed; a length is added where the key holds a start.</summary>
    public double GetRemainSeconds(string? key, float addCheckSeconds)
    {
        if (string.IsNullOrEmpty(key) || userInfo.myDateTimes is null || !userInfo.myDateTimes.TryGetValue(key, out var moment))
            return 0;
        return key == RouletteAd ? SecondsUntil(NextQuarterOfDay(moment)) : (moment - modServerTime).TotalSeconds + addCheckSeconds;
    }

    public void SetLastRewardAdTime(DateTimeOffset time) => nextRewardAdResetTime = NextQuarterOfDay(userInfo.lastRewardAdTime = time);
    public void SetLastGoldAdTime(DateTimeOffset time) => nextGoldAdResetTime = NextQuarterOfDay(userInfo.lastGoldAdTime = time);
    public int GetRemainRewardAdTime() => SecondsUntil(nextRewardAdResetTime);
    public int GetRemainGoldAdTime() => SecondsUntil(nextGoldAdResetTime);

    /// <summary>The next advertisement comes with the next quarter of the day.</summary>
    public bool IsAdReady => GetRemainRewardAdTime() < 1;

    public void SetSavedTimes()
    {
        userInfo.savedDateTime = userInfo.savedDateTime.InServerTime();
        userInfo.savedCombatDateTime = userInfo.savedCombatDateTime.InServerTime();
    }

    int SecondsUntil(DateTimeOffset moment) => (int)Math.Max(0, (moment - modServerTime).TotalSeconds);

    /// <summary>0, 6, 12 or 18 o'clock, whichever comes next.</summary>
    static DateTimeOffset NextQuarterOfDay(DateTimeOffset moment)
    {
        if (moment == default)
            return default; // never, and its day in Korea lies before all dates
        var korean = moment.InServerTime();
        return new DateTimeOffset(korean.Date, ServerTime.Offset).AddHours(korean.Hour / 6 * 6 + 6);
    }
}
