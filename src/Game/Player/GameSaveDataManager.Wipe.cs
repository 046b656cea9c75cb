namespace Orvantis.Game;

public sealed partial class GameSaveDataManager
{
    const string LoginKey = "__loginKey__";

    /// <summary>Settings and marks of the device.</summary>
    static readonly string[] Kept =
    [
        "__sound__", "__music__", "__damageText__", "__fx__", "__hittedAuto__", "__autoPowerSaving__", "__fpsType__",
        "__serverId__", "__fcm_token__", "__appLaunched__",
    ];

    /// <summary>The cloud sign-in ends by itself; without the last of these there is none.</summary>
    static readonly string[] KeptOfCloud = ["_FBUser_DisplayName", "_FBUser_Email", "_FBUser_ProviderId", "_FBUser_UserId"];

    /// <summary>Forgets the account on this device.</summary>
    public void DeleteAll(bool saveAndNeedRestart)
    {
        if (saveAndNeedRestart && User.instance.started)
            SaveToServerNow();

        var isInCloud = Preferences.GetText(KeptOfCloud[^1]).Length > 0;
        var kept = Kept.Concat(isInCloud ? KeptOfCloud : []).Where(Preferences.Has).Select(static key => (key, Preferences.GetText(key))).ToArray();
        Preferences.RemoveAll();
        Secrets.Remove(LoginKey);
        foreach (var (key, text) in kept)
            Preferences.Set(key, text);
    }
}
