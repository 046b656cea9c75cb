namespace Orvantis.Game;

// A stranger's hero shows how he once walked here.
public sealed partial class AIActionMovePatrol2D
{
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
        while (next < track.Count && track[next].X <= now)
            next++;
        if (next < track.Count)
            _currentMoveIdx = next;
        else if (_currentMoveIdx < 0)
        {
            Steer(default);
            return;
        }

        var way = new Vector2(track[_currentMoveIdx].Y, track[_currentMoveIdx].Z) - Position.XY();
        Steer(way.LengthSquared() < 0.01f ? default : way);
    }
}
