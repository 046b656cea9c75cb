/*
 * Takes the player from the title into play and runs the checks that belong to that moment.
 * StartGame either moves a running multiplayer game to its forced target or does a full start: it
 * asks the server for news, starts the level, raises eventStartGame and then handles the reward
 * for absence. Without such a reward it goes on to EventCheckStartOffLineReward, which ends in
 * MigrateUserInfo. The request for news is not waited for, so its failure may arrive when play is
 * already under way.
 */
namespace Orvantis.Game;

public sealed partial class User
{
    const string CoolBonus = "ability_coolBonusRate";

    /// <summary>At the title, once the tables are there.</summary>
    public void Init() => ZvDeviceUtil.ResetUiDragThreshold(0.5f);

    public void StartGame()
    {
        // A forced move during multiplayer play skips the whole start below, so no start event is
        // raised and absence is not looked at again.
        if (started && IsMulti && forceChangeToMulti)
        {
            MoveToForcedTarget();
            return;
        }

        try
        {
            GameManager.Instance?.RefreshGameTimeScale();
            CheckEventAndNotice("Start");
            // Set before the level starts, so code that runs from LevelManager.StartGame or
            // eventStartGame already finds it true. It also stays true if a later step throws.
            started = true;
            stoppedAt = userInfo.currentChapterNum; // without rooms he may begin elsewhere
            LevelManager.Instance?.StartGame();
            Raise(ref eventStartGame);

            if (IsAbsenceDue(modServerTime) && GuideManager.instance is not { ingTeleport: true })
                GetOffLineReward(true);
            else
            {
                isAbsenceOpen = false;
                EventCheckStartOffLineReward();
            }

            // The forced change is forgotten only after everything above went through; an
            // exception leaves these values as they were.
            forceChangeToSingle = false;
            SetForcedTarget(null, -1, PopupBattleStart.Type.Challenge);
            SetCalledTitleKey(userInfo.calledTitleKey);
        }
        catch (Exception error)
        {
            // The steps after the one that threw are skipped, and the caller is not told.
            Log.Error("Exception : " + error);
        }
    }

    /// <summary>Asks for what is new; the reply's shared fields bring it.</summary>
    public void CheckEventAndNotice(string where)
    {
        HttpNetworkManager.instance?.ReqInfo("/checkEventAndNotice", [])?.Then(reply =>
        {
            if (reply.GetFieldBool("success"))
                return;
            var reason = reply.GetFieldString("failReason");
            AlertUI.instance?.ShowAlert(reason, 3);
            HttpNetworkManager.instance.SetNeedRestart("공지체크".LC(), where, reason);
        }).Catch(error =>
        {
            Log.Error(error);
            HttpNetworkManager.instance.SetNeedRestart("공지체크".LC(), where, error.ToString());
        });
    }

    public void EventCheckStartOffLineReward()
    {
        Raise(ref eventCheckStartOffLineReward);
        if (showNaverLounge && LocalizeManager.instance is { } language && language.IsKorean())
            LevelManager.Instance?.OnClickNaverLounge();
        MigrateUserInfo();
    }

    /// <summary>Lifts cool-down abilities that were rolled below today's minimum.</summary>
    public void MigrateUserInfo()
    {
        // Without a table row there is no minimum to compare with, so the pages stay as they are.
        if (!CharacterUpgradeCsvData.dict.TryGetValue(CoolBonus, out var row))
            return;

        var changed = false;
        for (var i = 0; i < userInfo.myAbilities.Count; i++)
        {
            var page = userInfo.myAbilities[i];
            if (!page.TryGetValue(CoolBonus, out var old))
                continue;
            // The ability that stands first on its page has a higher floor: a minimum of 2 becomes
            // 2 * 1.5 - 0.5 = 2.5, while further down the page it stays 2. This relies on the page
            // keeping its keys in order.
            var floor = page.Keys.First() == CoolBonus ? row.minValue * 1.5 - 0.5 : row.minValue;
            // The small margin keeps a value that is only a rounding error below the floor from
            // being rewritten and logged.
            if (old >= floor - 0.0001)
                continue;

            // Writing to a key that exists does not move it, so the next run works out the same
            // floor and finds nothing to do.
            page[CoolBonus] = floor;
            changed = true;
            Note("성장", "어빌리티", "쿨타임mig", (i + 1).ToString(), old.ToString("F4"), floor, 0);
        }

        if (!changed)
            return;
        // Saved once for all pages, then sent at once, and only if a value was lifted.
        Save("myAbilities", userInfo.myAbilities);
        GameSaveDataManager.instance.SaveToServerNow();
    }
}
