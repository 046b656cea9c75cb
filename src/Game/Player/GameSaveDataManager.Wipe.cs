namespace Orvantis.Game;

public sealed partial class GameSaveDataManager
{
    const string LoginKey = "__loginKey__";
    static readonly string[] CloudUser = ["_FBUser_DisplayName", "_FBUser_Email", "_FBUser_ProviderId", "_FBUser_UserId"];

    /// <summary>Forgets the account on this device; sound, server and the cloud sign-in stay.</summary>
    public void DeleteAll(bool saveAndNeedRestart)
    {
        if (saveAndNeedRestart && User.instance.started)
            SaveToServerNow();

        var sound = Preferences.GetFloat("__sound__", 1);
        var music = Preferences.GetFloat("__music__", 1);
        var launched = Preferences.Has("__appLaunched__") ? Preferences.GetInt("__appLaunched__") : (int?)null;
        string[] kept = ["__serverId__", "__fcm_token__", .. Preferences.GetText("_FBUser_UserId").Length > 0 ? CloudUser : []];
        var texts = kept.Select(key => (key, Text: Preferences.GetText(key))).ToArray();

        Preferences.RemoveAll();
        Secrets.Remove(LoginKey);

        Preferences.Set("__sound__", sound);
        Preferences.Set("__music__", music);
        foreach (var (key, text) in texts)
        {
            if (text.Length > 0)
                Preferences.Set(key, text);
        }
        if (launched is { } marker)
            Preferences.Set("__appLaunched__", marker);
    }
}
