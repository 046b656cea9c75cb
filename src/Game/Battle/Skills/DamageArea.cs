namespace Orvantis.Game;

public enum DamageAreaShapes { Rectangle, Circle }

/// <summary>The place that a skill strikes: a hidden trigger below the skill, with the resolver of its hits.</summary>
public sealed class DamageArea
{
    readonly SceneObject area;
    readonly Collider collider;
    readonly int mask;
    readonly bool isOwnerSafe;

    /// <summary>Refilled by every search.</summary>
    public List<Collider> Found { get; } = [];
    public DamageOnTouch Resolver { get; }

    public DamageArea(Weapon skill, DamageAreaShapes shape, Vector3 size, Vector3 offset, int targetLayerMask, DamageOnTouch resolver, bool canDamageOwner)
    {
        (mask, Resolver, isOwnerSafe) = (targetLayerMask, resolver, !canDamageOwner);
        resolver.TargetLayerMask = targetLayerMask;
        resolver.skillCsvData = skill.skillCsvData;
        collider = new()
        {
            IsTrigger = true,
            Enabled = false,
            Shape = shape == DamageAreaShapes.Circle ? Shape.Circle(size.X / 2) : Shape.Box(size.X, size.Y),
            Offset = offset.XY(),
        };
        area = new(skill.SceneObject.Name + "DamageArea")
        {
            Layer = Layers.Of(BattleLayers.Areas),
            Components = [collider, new Body { Kind = BodyKind.Driven }, resolver],
        };
        skill.SceneObject.Children.Add(area);
    }

    public void SetOwner(SceneObject owner)
    {
        Resolver.Owner = owner;
        if (isOwnerSafe)
            Resolver.IgnoreSceneObject(owner);
    }

    public void Open() => collider.Enabled = true;
    public void Close() => collider.Enabled = false;

    /// <summary>Answers whether it touches anything at all; bodies and walls are left out of the list.</summary>
    public bool Search()
    {
        var count = Physics.Overlap(collider, mask, Found);
        Found.RemoveAll(static other => other.SceneObject.Name is "Collider" or "OutWallCollider" or "Walls");
        return count > 0;
    }

    /// <summary>Nearest first, or last; equals keep their order.</summary>
    public void SortByDistance(Vector3 from, SortOrder order = SortOrder.Ascending)
    {
        var sign = order == SortOrder.Ascending ? 1 : -1;
        for (var i = 1; i < Found.Count; i++)
        {
            var (moving, at) = (Found[i], i);
            var distance = Distance(moving, from) * sign;
            for (; at > 0 && Distance(Found[at - 1], from) * sign > distance; at--)
                Found[at] = Found[at - 1];
            Found[at] = moving;
        }
    }

    static float Distance(Collider target, Vector3 from) => Vector3.DistanceSquared(target.Position, from);

    /// <summary>Heroes and what serves them strike with the hero's own numbers; monsters keep theirs.</summary>
    public void LoadOwner(Character? owner, SkillCsvData? skill)
    {
        if (owner is not { CharacterType: Character.CharacterTypes.Player, attributeContainer: { } stats } || skill is null)
            return;

        Resolver.DamageCaused = stats.GetStatValue(AttributeType.attack);
        Resolver.skillCsvData = skill;
        Resolver.skillUseInfo.Load(stats, skill);
    }

    public void HitAll()
    {
        foreach (var target in Found)
            if (target != null && target.SceneObject.Get<Health>() is { } health)
                Resolver.OnCollideWithDamageable(health, onlySkillEffect: false);
        Resolver.CreateSelfEffects();
    }
}

public static class SkillNumbers
{
    /// <summary>What the skill makes of its owner's attack and energy.</summary>
    public static void Load(this SkillUseInfo use, AttributeContainer stats, SkillCsvData skill)
    {
        use.valueRate = stats.GetSkillValue1(skill, 0.01);
        use.epDamage = stats.GetStatValue(AttributeType.ep);
        use.epValueRate = stats.GetSkillValue2(skill, 0.01) * skill.ep * 0.01;
    }
}
