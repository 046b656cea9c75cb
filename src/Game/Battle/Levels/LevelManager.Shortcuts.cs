using System.Text.Json.Nodes;

namespace Orvantis.Game;

// For developers, called by nothing in play: what a fight would take long to bring.
public partial class LevelManager
{
    const int KillsOfShortcut = 20;

    /// <summary>A kill without a monster: it pays no gold and brings no stage nearer.</summary>
    public virtual void MonsterDeadTest()
    {
        CountKill();
        if (IsBattleMode)
        {
            killedBattleMonsterCount++;
            defenseInfo.killedOrGoalMonsterCount++;
            if (IsDefense)
                CheckMonsterAndNextWaveForDefense();
            else if (currentChapterData is not { chapter: Modes.Boss or Modes.Guild })
                ClearAtLastNeededKill();
        }
        RefreshClearState();
    }

    /// <summary>The last wave of that level has just been beaten.</summary>
    public void VictoryDefenseForCheat(int num, float time)
    {
        currentBattleNum = num;
        defenseInfo.waveIdx = GameConst.BattleDefenseMaxWave;
        elapsedChapterTime = time;
        killedBattleMonsterCount = KillsOfShortcut;
        EndBattleSoon();
    }

    /// <summary>Shows the result of an arcade that ended now, and pays nothing.</summary>
    public void ShowPopupBattleResult_Temp() => PopupBattleResult.instance?.SetResult("Arcade", 1, (int)elapsedChapterTime, killedBattleMonsterCount,
        0, 0, [new(QELReward.Type.cpu, GetBattleRewardAmount(currentBattleNum))], null, "", bossTotalDamage);

    /// <summary>Somebody about as strong comes to the hero's side, wherever he is.</summary>
    public virtual void InstantiateTempAIPlayer(Vector3 spawnPos)
    {
        var body = new JSONObject { ["battleStartType"] = nameof(PopupBattleStart.Type.Normal) };
        if (User.IsMulti)
            body["exceptTargetUserNickNames"] = new JsonArray([.. RoomService.PlayerList.Select(static player => (JsonNode?)player.NickName)]);
        HttpNetworkManager.instance.ReqInfo("/getBattleUserInfo", body)?.Then(reply =>
        {
            if (!reply.GetFieldBool("success"))
                AlertUI.instance?.ShowAlert(reply.GetFieldString("failReason"));
            else if (FJson.Deserialize<BattleUserInfo>(reply["battleUserInfo"]!.ToJsonString()) is { } ally)
                InstantiateAIPlayer(ally, 1, HeroPlace, 2, null);
        }).Catch(error => zv.traceError(error));
    }

    /// <summary>The player whom the game has played until now has come himself.</summary>
    public void DestroyAIPlayerForSamePlayer(RoomPlayer newPlayer) =>
        DestroyAIPlayer(AIPlayers.FirstOrDefault(ally => ally.attributeContainer?.curBattleUserInfo?.userNickName == newPlayer.NickName), 0);
}
