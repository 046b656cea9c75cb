/*
 * Carries the hero into the photon room of the next map. ArriveInRoom saves what works on him,
 * changes rooms and, if he did not come along, has EnterRoom make him anew and set up the mode.
 * Saved effects and cooldowns wait in applyedDurationEffectInfos and skillCoolTimes: TakeAlong
 * empties them before saving, BringHeroIntoRoom reads the effects, and ForgetTaken empties both
 * again. The Announce methods tell the chat shortly after.
 */
namespace Orvantis.Game;

// The same journey in a room: the hero is made anew in the room of the next map.
public partial class LevelManager
{
    internal const float AnnounceDelay = 0.1f;

    void ArriveInRoom(Vector2? spawnPlace)
    {
        TakeAlong();
        GoToRoom(() =>
        {
            BattleBossPanel.roomStarted = false;
            var isNewcomer = curPlayer is null;
            // When EnterRoom refuses, the rest is skipped: the way back is already planned and
            // will do its own placing and waking.
            if (isNewcomer && User.IsMulti && !EnterRoom())
                return;

            ForgetTaken();
            ShowCurrentMap();
            SetBackgoundAndInitMap();
            PlaceHero(spawnPlace);
            RaiseBuildNavMesh();
            TeleportSequenceEnd(false, MapFade);
            if (isNewcomer && User.IsMulti)
                FollowHero();
            else
                WakeHero(revive: true);
        });
    }

    void GoToRoom(Action arrive)
    {
        // Wrapped before the room is left, so the callback belongs to this journey and not to one
        // begun while joining.
        var ifNewest = OnThisJourney(arrive);
        PhotonNetworkManager.instance.LeaveAndJoinRoom(GetPhotonJoinChapterKey(), _ => ifNewest());
    }

    /// <summary>The hero stays behind with his room: the next one goes on with what works on him and what still cools down.</summary>
    void TakeAlong()
    {
        // Emptied even when the hero begins afresh, so nothing of an earlier trip reaches the next
        // one.
        ForgetTaken();
        if (!BeginsAfresh)
            curPlayer?.attributeContainer?.SaveApplyedDurationEffectInfosAndSkillCoolsHPEP();
    }

    void ForgetTaken()
    {
        applyedDurationEffectInfos.Clear();
        Array.Clear(skillCoolTimes);
    }

    /// <summary>False when this defence runs already: the hero is on his way back.</summary>
    bool EnterRoom()
    {
        BringHeroIntoRoom();
        switch (currentChapterData?.chapter)
        {
            case Modes.Defense:
                // Set before the announcement is planned, because AnnounceDefense checks it when
                // the delay is over.
                startedDefense = true;
                defenseGoal.Alive()?.SetRemainLifeText("");
                // Alone in the room, he starts the defence at wave 0. With others there he joins
                // if the wave is still 0; above that the defence is running and he is turned away.
                if (RoomService.PlayerList.Count <= 1)
                {
                    PhotonNetworkManager.instance.SetMyRoomProperty(RoomProp.WaveIdx, 0);
                    RefreshAndCheckDefenseInfo();
                }
                else if (PhotonNetworkManager.instance.GetMyRoomProperty<int>(RoomProp.WaveIdx) > 0)
                {
                    // Waits a frame so that this arrival can return first. Clearing startedDefense
                    // keeps late announcements silent.
                    this.DONextFrame(OnThisJourney(() =>
                    {
                        startedDefense = false;
                        TeleportByUI(prevChapterData, startFade: false);
                    }));
                    return false;
                }
                zv.delayCallIgnoreTimeScale(AnnounceDelay, AnnounceDefense);
                break;
            case Modes.Dungeon:
                zv.delayCallIgnoreTimeScale(AnnounceDelay, () => AnnounceRank(Modes.Dungeon, "<color=#3EA8FF>{0}</color>님이 던전 {1}에 참가하였습니다."));
                break;
            case Modes.Boss:
                zv.delayCallIgnoreTimeScale(AnnounceDelay, () => AnnounceRank(Modes.Boss, "<color=#3EA8FF>{0}</color>님이 월드 보스에 참가하였습니다."));
                break;
            case Modes.Guild:
                zv.delayCallIgnoreTimeScale(AnnounceDelay, AnnounceGuildBattle);
                break;
            case Modes.GuildDefense:
                defense.BeginGuildDefense();
                break;
        }
        // Skipped for a hero who was turned away above.
        CheckAndGenerateBall();
        return true;
    }

    void BringHeroIntoRoom()
    {
        InstantiatePlayableCharacters();
        if (curPlayer is not { } hero)
            return;

        // Clears what the new hero may carry; TakeAlong saved nothing in this case, so the loop
        // below has nothing to put on him.
        if (BeginsAfresh)
            hero.attributeContainer?.ResetApplyedDurationEffectInfosAndSkillCoolsHPEP();
        PhotonNetworkManager.instance.SetupFromAllCustomProps_Me();
        // Sent to all in the room, so that the others see the effects too, each with the time it
        // had left.
        if (hero.Get<RoomView>() is { } view)
            foreach (var effect in applyedDurationEffectInfos)
                PhotonNetworkManager.instance.RPCForRoom(view, nameof(AttributeContainer.CreateEff), RoomTarget.All,
                    effect.templateName, effect.rank, effect.remainTime);
    }

    void AnnounceDefense()
    {
        if (startedDefense)
            AnnounceRank(Modes.Defense, "<color=#3EA8FF>{0}</color>님이 방어전 {1}에 참가하였습니다.", CheckAIUserForDefense);
    }

    /// <summary>The chat hears of the best players only.</summary>
    void AnnounceRank(int chapter, string text, Action? then = null)
    {
        // These exits also skip the follow-up action, so CheckAIUserForDefense runs only in a room
        // with rank messages switched on.
        if (!useSystemMessageDefenseRank || !User.IsMulti)
            return;

        HttpNetworkManager.instance.ReqInfo("/getMyChapterRank", [])?.Then(reply =>
        {
            // The reply may come after the hero has moved on; then it is dropped, follow-up
            // included.
            if (currentChapterData?.chapter != chapter || !User.IsMulti || chapter == Modes.Defense && !startedDefense)
                return;
            if (!reply.GetFieldBool("success"))
            {
                AlertUI.instance?.ShowAlert(reply.GetFieldString("failReason"));
                return;
            }

            var player = User.instance.userInfo;
            // A missing rank becomes 0, which the lower bound below keeps out of the chat.
            var rank = reply["myRank"] is { } mine ? FJson.Deserialize<ChapterRankingInfo>(mine.ToJsonString())?.rank ?? 0 : 0;
            if (rank >= 1 && rank <= systemMessageDefenseRank)
                FirebaseManager.instance?.SendSystemMessage(
                    $"{ChatFrame.GetRankPrefixStr(rank)} {string.Format(text.LC(), player.userNickName, currentBattleNum)}", player.userIdx);
            // Runs whatever the rank was, once the server has answered with success.
            then?.Invoke();
        }).Catch(error =>
        {
            zv.traceError("내 등수 가져오기 실패.(연결이 원활하지 않습니다.): " + error);
            AlertUI.instance?.ShowAlert($"{"등수 가져오기 실패.".LC()}{"(연결이 원활하지 않습니다.)".LC()}: {error.Message}");
        });
    }

    /// <summary>
    /// Needs no rank request: each entry is told to the guild. The text is built for every language
    /// at once, not translated for this player alone.
    /// </summary>
    void AnnounceGuildBattle()
    {
        var player = User.instance.userInfo;
        FirebaseManager.instance?.SendGuildSystemMessage(User.instance.GetGuildName(), User.instance.GetGuildMarkIdx(),
            ChatFrame.ForEveryLanguage("<color=#3EA8FF>{0}</color>님이 길드 전투에 참가하였습니다.", player.userNickName ?? ""), player.userIdx, player.guildIdx);
    }
}
