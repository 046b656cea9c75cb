/*
 * Spreads the server's tuning values over the game: SetRemoteConfig writes them into static
 * members of other classes and into the player's own fields, then does what a plain assignment
 * can't. The stored frame rate choice is applied again, and ReplaceTexts loads a new table of
 * texts if one came. The change event goes out last, so its listeners find the new values in
 * place.
 */
namespace Orvantis.Game;

// Values that the server may turn while the game runs; a missing one goes back to its default.
public sealed partial class User
{
    /// <summary>Levels that a monster gains each time its timer runs out.</summary>
    public static int guildBattleIncreaseLevel = 8;

    /// <summary>Minutes by which the guild's day is moved.</summary>
    public double guildBattleDayAddMinute = -25;

    /// <summary>Day of the guild defense, from Sunday on.</summary>
    public int defenseDayWeekDay;

    /// <summary>Offers the liberations of 12 and 24 hours.</summary>
    public bool liberationExtend;

    public void SetRemoteConfig(JSONObject remoteConfig)
    {
        PhotonNetworkManager.photonVillageMaxPlayers = remoteConfig.GetFieldInt("photonVillageMaxPlayers", 20);
        PhotonNetworkManager.photonBattleMaxPlayers = remoteConfig.GetFieldInt("photonBattleMaxPlayers", 5);
        HttpNetworkManager.remainReqCheckTimeNormal = remoteConfig.GetFieldFloat("remainReqCheckTimeNormal", 4);
        LevelManager.villageBallCount = remoteConfig.GetFieldInt("villageBallCount", 1);
        LevelManager.useSystemMessageDefenseRank = remoteConfig.GetFieldBool("useSystemMessageDefenseRank", true);
        LevelManager.systemMessageDefenseRank = remoteConfig.GetFieldInt("systemMessageDefenseRank", 100);
        PowerSaving.powerSavingFrameRate = remoteConfig.GetFieldInt("powerSavingFrameRate", 15);
        LevelManager.bugMonsterRestartCount = remoteConfig.GetFieldInt("bugMonsterRestartCount", 3);
        Ball.resetBallPositionTime = remoteConfig.GetFieldFloat("resetBallPositionTime", 180);
        guildBattleIncreaseLevel = remoteConfig.GetFieldInt("guildBattleIncreaseLevel", 8);
        guildBattleDayAddMinute = remoteConfig.GetFieldDouble("guildBattleDayAddMinute", -25);
        GuildTabManager.showGuildBattle = remoteConfig.GetFieldBool("showGuildBattle", true);
        AdRewardManager.showRewardAdFailedToLoaded = remoteConfig.GetFieldBool("showRewardAdFailedToLoaded");
        AdRewardManager.showRewardAdFailedToShow = remoteConfig.GetFieldBool("showRewardAdFailedToShow");
        PhotonNetworkManager.checkPingTimeout = remoteConfig.GetFieldFloat("checkPingTimeout", 30);
        // Until the first config the field holds 0, Sunday; a config without the key makes it 4,
        // Thursday, in the numbering of DayOfWeek, with which CalcGuildBattleAndDefense compares
        // it.
        defenseDayWeekDay = remoteConfig.GetFieldInt("defenseDayWeekDay", 4);
        // False until a config arrives, then true unless the server turns it off.
        liberationExtend = remoteConfig.GetFieldBool("liberationExtend", true);
        VfxUtil.FPSLow = remoteConfig.GetFieldInt("fpsLow", 30);
        VfxUtil.FPSMedium = remoteConfig.GetFieldInt("fpsMedium", 60);
        VfxUtil.FPSHigh = remoteConfig.GetFieldInt("fpsHigh", 120);
        QELConst.Read(remoteConfig);

        // Has to follow the three FPS values, so that the player's stored choice, or 1 if none is
        // stored, is applied with the new ones in place.
        VfxUtil.ChangeFPS(Preferences.GetInt("__fpsType__", 1));
        ReplaceTexts(remoteConfig.GetFieldString("replaceLocalizeCSVCompressedB64"));
        Raise(ref eventChangeRemoteConfig);
    }

    /// <summary>A damaged table leaves the old texts in place.</summary>
    static void ReplaceTexts(string packedTable)
    {
        if (packedTable.Length == 0)
            return;

        try
        {
            // The order counts: the text table comes first, the descriptions of costumes and
            // quests are reloaded after it, and only then do listeners hear of a language change.
            LocalizeCsvData.ReloadSync(CompressionUtil.DecompressBase64ToBytes(packedTable));
            CostumeCsvData.ReloadDesc();
            QuestCsvData.ReloadDesc();
            LocalizeManager.instance?.RaiseChangeLanguage();
        }
        catch (Exception error)
        {
            // The error ends here, so SetRemoteConfig still raises its event after a bad table.
            Log.Error(error);
        }
    }
}
