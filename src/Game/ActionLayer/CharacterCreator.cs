/*
 * Builds a fighter from the template named in the creator's own data row, gives it his team, info
 * and life, and stands it beside him. Create enters each copy in the static createdCharacters,
 * which the static methods then walk to stop, move, deactivate or destroy copies of all creators
 * together. A copy remembers its summoner and its offset from him, and FollowSummoner later turns
 * these into a walking destination. Copies whose life is over stay listed until the next Create or
 * RemoveAll.
 */
namespace Orvantis.Game;

/// <summary>Summons a copy of its creator beside him.</summary>
public sealed class CharacterCreator : SceneObjectCreator
{
    const string Folder = "Character/";
    const double ShareOfLife = 0.01;

    /// <summary>Where the copy stands: degrees from where he looks, and how far from him.</summary>
    public float angle, distance = 1.5f;

    /// <summary>Seconds that the copy lives; 0 has no end.</summary>
    public float lifeTime;
    public SkillEffectUpgradeCharacterCreator? upgradeEffect;

    /// <summary>All copies of all creators, in their order.</summary>
    public static readonly List<SceneObject> createdCharacters = [];

    /// <summary>
    /// Evaluated anew at each use and read straight from the list, so the list must not gain or
    /// lose entries while a loop runs over it. Destroyed copies and those without attributes are
    /// skipped.
    /// </summary>
    static IEnumerable<AttributeContainer> Copies =>
        createdCharacters.Select(static copy => copy.Alive()?.Get<AttributeContainer>()).OfType<AttributeContainer>();
    static IEnumerable<AttributeContainer> ActiveCopies => Copies.Where(static copy => copy.SceneObject.Active);

    [AtLoad]
    static void StaticInit() => createdCharacters.Clear();

    public override CreatedStuff? Create(SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition, CreateInfo? createInfo)
    {
        if (creator.Get<AttributeContainer>() is not { csvData: { } row } his)
            return null;
        if (Templates.Get(Folder + row.template) is not { } template)
        {
            Log.Error($"Nobody can be summoned: there is no \"{Folder}{row.template}\".", this);
            return null;
        }

        // Clears away finished copies first, so the list does not grow with each summoning.
        DestroyGone();
        var copy = template.Copy();
        // Turns his forward direction about the vertical axis: an angle of 90 with distance 1.5
        // gives a place 1.5 directly to one side. Height is dropped for the position only; the
        // offset kept for following is the full one.
        var offset = Vector3.Transform(creator.Forward, new Vector3(0, angle, 0).ToRotation()) * distance;
        (copy.LocalPosition, copy.LocalRotation) = (creator.Position + offset with { Y = 0 }, creator.Rotation);
        var stats = copy.Need<AttributeContainer>();
        (stats.teamIdx, stats.myCharacterIdx, stats.characterInfo) = (his.teamIdx, his.myCharacterIdx, new(his.characterInfo));
        (stats.summoner, stats.offsetBySummoner) = (creator, offset);
        stats.CopyUserInfo(his);
        Scene.Current.Add(copy);

        stats.SetCsvData(row, applyMonster: false);
        stats.MultiplyStatValue(ValueType.Multiply1Buff, AttributeType.life, ShareOfLife);
        // Attack grows with the skill's level, but only if an upgrade is set and the summoning
        // came from a skill use.
        if (upgradeEffect is { } upgrade && createInfo is SkillUseInfo use)
            stats.MultiplyStatValue(ValueType.Multiply1Buff, AttributeType.attack, upgrade.GetUpgradeAttack(use.level));
        if (stats.life is { } life)
        {
            // Set after the multiplier above, so the life component holds the full life of the
            // row, not the hundredth.
            life.maxLife = row.life;
            life.SetLife(row.life);
            life.SetLifeTime(lifeTime);
        }
        if (stats.skillUser is { } user)
        {
            user.isClone = true;
            user.SetEquipState();
        }
        stats.Reset(true);
        createdCharacters.Add(copy);
        // Null here only means that the template carries no CreatedStuff; the copy is in the scene
        // and listed all the same.
        return copy.Get<CreatedStuff>();
    }

    /// <summary>Whose time is over never comes back.</summary>
    static void DestroyGone()
    {
        foreach (var copy in createdCharacters)
            if (copy is { Layer: Life.GoneLayer })
                copy.Destroy();
        // Destroyed objects compare equal to null, so this also drops copies that were destroyed
        // elsewhere.
        createdCharacters.RemoveAll(static copy => copy == null);
    }

    public static void RemoveAll()
    {
        foreach (var copy in createdCharacters)
            copy.Alive()?.Destroy();
        createdCharacters.Clear();
    }

    public static void SetOffTeam1()
    {
        // Once inactive, these copies are passed over by FollowSummoner and EnableSkillUser.
        foreach (var copy in Copies)
            if (copy.teamIdx == 1)
                copy.SceneObject.Active = false;
    }

    /// <summary>They stop fighting and walk along, each at his place beside his summoner.</summary>
    public static void FollowSummoner()
    {
        foreach (var copy in ActiveCopies)
        {
            if (copy.skillUser is { } user)
            {
                user.Reset(false);
                user.Enabled = false;
            }
            copy.eyer?.Reset();
            // Without a mover, or with a summoner who is dead, gone or cannot move, the copy has
            // stopped fighting but gets no destination.
            if (copy.mover is not { } mover || copy.summoner.Alive()?.Get<AttributeContainer>() is not { life: { died: false }, mover: { } his })
                continue;

            // Aims at where the summoner is heading, not where he is now, so both arrive in
            // formation.
            mover.SetDestination(his.targetPosition + copy.offsetBySummoner);
            mover.Enabled = true;
        }
    }

    public static void EnableSkillUser()
    {
        foreach (var copy in ActiveCopies)
            if (copy.skillUser is { } user)
                user.Enabled = true;
    }
}
