/*
 * Counts down WatchPeriod and then looks through the level's items for monsters that are dead with
 * no revival time left. Enough of them restart the map through ReTeleportCurrentChapter, provided
 * that nobody has touched the screen lately and teleporting is allowed.
 */
namespace Orvantis.Game;

// Monsters that died but neither left nor returned would keep a stage from ever being cleared.
public partial class LevelManager
{
    const float WatchPeriod = 60, IdleBeforeReload = 60;

    public float remainCheckBugMonsterTime = WatchPeriod;

    void WatchForStuckMonsters()
    {
        if ((remainCheckBugMonsterTime -= Clock.Delta) > 0)
            return;

        // Wound up before the look, so that a failing check is tried again after a whole period
        // and not on the next frame.
        remainCheckBugMonsterTime = WatchPeriod;
        try
        {
            LookForStuckMonsters();
        }
        catch (Exception error)
        {
            zv.traceError(error);
            Report("버그몹체크에러", 0, 0);
        }
    }

    void LookForStuckMonsters()
    {
        var (monsters, stuck) = (0, 0);
        foreach (var child in levelItemsParent.Alive()?.Children ?? [])
        {
            if (!IsMonster(child) || child.Get<Character>() is not { attributeContainer.isMonster: true } monster)
                continue;

            monsters++;
            if (monster.ConditionState.CurrentState == ConditionStates.Dead && monster.remainReviveTime == 0)
                stuck++;
        }

        // On a chapter boss field a single stuck monster is enough; elsewhere it takes
        // bugMonsterRestartCount, 3 by default.
        if (stuck >= bugMonsterRestartCount || stuck > 0 && currentChapterData!.IsChapterBossField())
        {
            Report("버그몹발생", stuck, monsters);
            // When a recent touch or a teleport ban prevents the restart, the finding is only
            // reported, and the next check decides anew.
            if (!banTeleport && InputSystem.instance is not { elaspsedTimeFromTouch: <= IdleBeforeReload })
                ReTeleportCurrentChapter();
        }
        if (User.IsMulti)
            Report("User.IsMulti", stuck, monsters);
    }

    void Report(string cause, int stuck, int monsters) => User.Note(
        "게임오류", "필드", cause, currentChapterData?.chapterNum.ToString(), level: stuck, count: monsters, time: elapsedChapterTime);
}
