namespace Orvantis.Game;

// How many advertisements are seen, in a run and on a device.
public sealed partial class AdRewardManager
{
    const string TotalKey = "__totalAdShowCount__";

    void CountShown()
    {
        adShowCount++;
        var total = Preferences.GetInt(TotalKey) + 1;
        Preferences.Set(TotalKey, total);
        Preferences.Save();

        if (adShowCount is 5 or 10 or 20)
            Analytics.Log($"AD_{adShowCount}", "count", adShowCount);
        if (total is 7 or 10 or 30 or 50 or 70 or 100)
            Analytics.Log($"TotalAD_{total}", "count", total);
    }
}
