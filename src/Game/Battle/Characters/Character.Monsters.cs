/*
 * Gives a monster its level, its stats and, in the two defense modes, one of three tempers.
 * InitMonsterAttr settles level and temper on one side, and InitMob_ applies them, in a room
 * through a message, so that all members work with the same numbers. InitMob_ can come again for
 * the same object, and isDefender then keeps the changes of BecomeDefender from being made twice.
 * WalkRoute and StopWaiting rework the brain and the chase for a monster that does not wait.
 */
namespace Orvantis.Game;

// Monsters get their level from the map, and in defended places a temper of their own.
public partial class Character
{
    /// <summary>
    /// Stands for a monster without a spawn point when he is shown to a newcomer; InitMob_ turns
    /// any index outside the array into null.
    /// </summary>
    const int NoSpawnPoint = -99;

    /// <summary>0 has more life, 1 is faster, 2 plain; counts where goals are defended.</summary>
    public int _defenseMobType;
    public int _defensePathIndex;

    bool isDefender;

    public void InitMonsterAttr(int monsterSpawnIdx)
    {
        var level = LevelManager.Instance;
        var mobLevel = level.currentChapterData is { } chapter ? level.GetBattleMonsterLevel(chapter, level.currentBattleNum) : 1;
        // Out of 100 rolls about 25 give 0, 20 give 1 and 55 give 2; a roll of 30 gives 1. The
        // roll happens before sending, because a roll in InitMob_ would differ from member to
        // member.
        var defenseMobType = Chance.Range(0f, 100f) switch { < 25 => 0, < 45 => 1, _ => 2 };
        var untilLevelUp = attributeContainer is { levelUpTime: > 0 } ? GameConst.BossLevelUpStartTime : 0;
        if (User.IsMulti)
            SendToAll(nameof(InitMob_), monsterSpawnIdx, mobLevel, untilLevelUp, defenseMobType);
        else
            InitMob_(monsterSpawnIdx, mobLevel, untilLevelUp, defenseMobType);
    }

    [RoomMessage]
    public void InitMob_(int monsterSpawnIdx, int mobLevel, float remainLevelUpTime, int defenseMobType)
    {
        var level = LevelManager.Instance;
        // Comes before the stats are filled, so the life factor is already in place when
        // SetCsvData and SetLevel run.
        if (Chapter is Modes.Defense or Modes.GuildDefense && !isDefender)
            BecomeDefender(level, defenseMobType);

        // The name must be set before the row is looked up, since it is the key; with "(Clone)" in
        // it the key would not match.
        JoinLevel(SceneObject.Name.Replace("(Clone)", ""));
        monsterSpawn = monsterSpawnIdx >= 0 && monsterSpawnIdx < level.MonsterSpawns.Length ? level.MonsterSpawns[monsterSpawnIdx] : null;
        var row = CharacterCsvData.dict[SceneObject.Name];
        var stats = attributeContainer!;
        (stats.csvData, stats.teamIdx, stats.characterInfo) = (row, 1, new(row, mobLevel));
        stats.SetCsvData(row, applyMonster: false);
        stats.SetLevel(mobLevel);
        // A newcomer is sent the time still remaining, so this need not be the full time.
        stats.remainLevelUpTime = remainLevelUpTime;
        if (Chapter == Modes.Satellite && row.rank == Rank.epic)
            StopWaiting();
    }

    /// <summary>Walks its route instead of waiting for the hero. Once an object: a pooled one keeps it.</summary>
    void BecomeDefender(LevelManager level, int defenseMobType)
    {
        isDefender = true;
        WalkRoute();
        StopWaiting();
        FadeObject.Of(SceneObject).DOFadeIn(1);
        _health?.GetHealthBar()?.FadeIn(1);
        // Kept so that ShowMonsterTo can send a newcomer the same temper.
        _defenseMobType = defenseMobType;
        if (defenseMobType == 0)
            attributeContainer!.monsterMultiplyLife = 3;
        else if (defenseMobType == 1 && _controller is not null)
            _controller.maxModifySpeed = 4;
        // For type 1 maxModifySpeed is already 4 when the factor 4 is applied; the other types get
        // 2 and leave that field alone.
        _controller?.MultiplySpeed(defenseMobType == 1 ? 4 : 2);
        // Type 2 has no marker. The template is copied, so it can serve the next monster as well.
        if ((defenseMobType switch { 0 => level.defenseMonsterLifeBuffTemplate, 1 => level.defenseMonsterSpeedBuffTemplate, _ => null }) is { } marker)
        {
            var copy = marker.Copy();
            copy.LocalPosition = (_health?.HealthBarOffset ?? default) + new Vector3(0, 0.5f, 0);
            SceneObject.Children.Add(copy);
        }
        if (SceneObject.Find("Collider") is { } solid)
            solid.LocalScale = new(0.05f);
    }

    void WalkRoute()
    {
        if (CharacterBrain is not { States: { Count: > 0 } states })
            return;

        // Drops the last state but never the sole one: three states become two, one stays one.
        if (states.Count > 1)
            states.RemoveAt(states.Count - 1);
        // Min keeps the range valid when the state has fewer than two ways; with one way, that one
        // goes.
        states[0].Ways.RemoveRange(0, Math.Min(2, states[0].Ways.Count));
        var route = SceneObject.Add(new AIActionMoveAIPatrol());
        // The route takes the place of the first action, and further actions stay.
        if (states[0].Actions.Count > 0)
            states[0].Actions[0] = route;
        else
            states[0].Actions.Add(route);
    }

    void StopWaiting()
    {
        if (Get<AIActionMoveTowardsTarget2D>() is { } chase)
            chase.useWait = false;
    }

    public void SetDefensePathIndex(int idx)
    {
        // In a room the master client's call reaches all members, his own side included. Another
        // member's call changes his own copy alone.
        if (User.IsMulti && RoomService.IsMasterClient)
            SendToAll(nameof(SetDefensePathIndex_), idx);
        else
            SetDefensePathIndex_(idx);
    }

    [RoomMessage]
    public void SetDefensePathIndex_(int idx) => _defensePathIndex = idx;
}
