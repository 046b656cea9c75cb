/*
 * Walks a monster from point to point along a named route in the two defence modes. OnEnable
 * chooses the route's name and starts again at point 0, and PerformAction calls Patrol, which
 * steers and moves the character's _defensePathIndex on.
 */
namespace Orvantis.Game;

/// <summary>Where goals are defended, monsters walk their route of the map.</summary>
public sealed class AIActionMoveAIPatrol : AIActionMove
{
    /// <summary>The route below the map; each spawn point of the guild's defence has its own.</summary>
    public string pathParentName = "";

    readonly AiRoute route = new();
    ChapterCsvData? lastChapterData;

    public Vector3 LastReachedPatrolPoint { get; private set; }

    public override void OnEnable()
    {
        var chapter = LevelManager.Instance?.currentChapterData;
        // In guild defence the name is left empty, and Patrol completes it from the spawn: index 2
        // gives "EnemyPaths2".
        if (!ReferenceEquals(chapter, lastChapterData) || pathParentName == "")
            (lastChapterData, pathParentName) = (chapter, AiGround.Chapter == Modes.GuildDefense ? "" : "EnemyPaths");
        // Enabling may come before Initialization has set the character.
        if (_character is not null)
            _character._defensePathIndex = 0;
    }

    public override void OnExitState() => Steer(default);

    public override void PerformAction()
    {
        if (!AiGround.IsTeleporting && AiGround.Chapter is Modes.Defense or Modes.GuildDefense && !IsDeadOrFrozen)
            Patrol();
    }

    public void Patrol()
    {
        if (pathParentName == "" && _character.monsterSpawn is { } spawn)
            pathParentName = $"EnemyPaths{spawn.MonsterSpawnIdx}";

        if (!route.Look(pathParentName))
            return;

        var last = route.Points.Count - 1;
        // The index is kept on the character, so it is clamped to the route at hand.
        var index = Math.Clamp(_character._defensePathIndex, 0, last);
        LastReachedPatrolPoint = route.Points[index].Position;
        SteerTo(LastReachedPatrolPoint);
        // After the last point comes the first again: with four points, 3 leads to 0.
        if (Vector2.DistanceSquared(Position.XY(), LastReachedPatrolPoint.XY()) < 1)
            _character.SetDefensePathIndex(index < last ? index + 1 : 0);
    }
}
