/*
 * Replays a recorded walk by steering toward the entry that is due next. In each entry X is the
 * chapter time and Y and Z are the place.
 */
namespace Orvantis.Game;

// A stranger's hero shows how he once walked here.
public sealed partial class AIActionMovePatrol2D
{
    /// <summary>He glides that far before he stands.</summary>
    const float Arrived = 0.12f;

    int _currentMoveIdx = -1;

    void Replay()
    {
        if (_character.moveInfos is { Count: > 0 } track)
            MoveToMoveInfos(track);
        else
            Steer(default);
    }

    void MoveToMoveInfos(List<Vector3> track)
    {
        var now = LevelManager.Instance.elapsedChapterTime;
        var next = Math.Max(0, _currentMoveIdx);
        // With times 0, 2 and 5 and the clock at 3, this stops at the entry for 5. Past the end,
        // the index keeps its last value.
        while (next < track.Count && track[next].X <= now)
            next++;
        if (next < track.Count)
            _currentMoveIdx = next;
        else if (_currentMoveIdx < 0)
        {
            Steer(default);
            return;
        }

        var goal = new Vector3(track[_currentMoveIdx].Y, track[_currentMoveIdx].Z, 0);
        Steer(HasReached(goal, Arrived) ? default : (goal - Position).XY());
    }
}
