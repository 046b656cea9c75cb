/*
 * Looks through both teams in a fixed step and writes into spreadObject of a Life whom it
 * overlaps. It works only while the stage is in its spread state or a battle is going. The lists
 * are filled by team through SetBattleCharacters and AddBattleCharacters and keep their members
 * until they are cleared.
 */
namespace Orvantis.Game;

/// <summary>Finds team mates who stand in each other; their lives push them apart.</summary>
public sealed class SpreadSystem : Component
{
    /// <summary>How much room a body wants, as a part of its size.</summary>
    const float Room = 1.5f;

    [Manager]
    public static SpreadSystem? instance;

    /// <summary>By team.</summary>
    public readonly List<Life>[] battleLifes = [[], []];

    public override void OnDestroy() => RemoveBattleCharacters();

    public void SetBattleCharacters(int idx, List<AttributeContainer> battleCharacters)
    {
        battleLifes[idx].Clear();
        foreach (var fighter in battleCharacters)
            AddBattleCharacters(idx, fighter);
    }

    public void AddBattleCharacters(int idx, AttributeContainer battleCharacters)
    {
        if (battleCharacters.life.Alive() is { } life)
            battleLifes[idx].Add(life);
    }

    public void RemoveBattleCharacters()
    {
        battleLifes[0].Clear();
        RemoveBattleCharacters1();
    }

    public void RemoveBattleCharacters1() => battleLifes[1].Clear();

    public override void OnFixedStep()
    {
        if (StageSystem.instance?.IsSpreadState() != true && BattleSystem.Going is null)
            return;

        foreach (var team in battleLifes)
            Pair(team);
    }

    /// <summary>Each looks only at those after him, so the last one finds nobody.</summary>
    static void Pair(List<Life> team)
    {
        for (var i = 0; i < team.Count; i++)
        {
            // Whoever fails here does not search, but may still be found by one before him, since
            // FindPartner does not ask CanSpread.
            if (team[i].Alive() is not { } one || !one.CanSpread())
                continue;

            one.spreadObject = FindPartner(team, i);
            if (one.spreadObject is { } partner)
                partner.spreadObject = one;
        }
    }

    static Life? FindPartner(List<Life> team, int of)
    {
        var room = RoomOf(team[of]);
        // The first who overlaps in list order is taken, not the nearest.
        for (var i = of + 1; i < team.Count; i++)
            if (team[i].Alive() is { died: false } other && RoomOf(other).Overlaps(room))
                return other;
        return null;
    }

    /// <summary>
    /// Two bodies with extents of 1 meet once their centres are 3 apart along an axis, instead of
    /// 2. Without a collider the box shrinks to a point at the Life's position.
    /// </summary>
    static Box RoomOf(Life life) => life.capsuleCollider is { Bounds: var body } ? body with { Extents = body.Extents * Room } : new(life.Position, default);
}
