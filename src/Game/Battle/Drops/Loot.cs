/*
 * Turns the death of a monster into pickups on the ground. While enabled it listens to the Health
 * beside it; a death asks GetLoots for the finds of the current chapter, and Spawn gives each find
 * one or more pickups from the client pool. SpawnOneLoot only places an empty pickup, and Spawn
 * then fills it through a setter of QelItemPicker. OnStart chooses the template before it fills
 * the pool, so that the prepared copies are of the kind dropped later.
 */
namespace Orvantis.Game;

/// <summary>What a fallen monster leaves behind: each find lies about as a pickup.</summary>
public sealed partial class Loot : Component
{
    const float AvoidRadius = 0.25f, Nearest = 0.3f, Farthest = 1.1f;
    const int MaxAvoidAttempts = 5, PreparedPickups = 10;

    public SceneObject? SceneObjectToLoot;
    public bool SpawnLootOnDeath = true;
    public FeedbackPlayer? LootFeedback;

    Health? health;

    public override void OnStart()
    {
        SceneObjectToLoot ??= Templates.Get(Pickup.Template);
        PrePool();
    }

    /// <summary>What a pickup is copied from.</summary>
    public SceneObject? GetObject() => SceneObjectToLoot;

    public void PrePool()
    {
        if (GetObject() is { } template && LevelManager.Instance is not null)
            ZvPunPool.PrepareTemplatePoolForClient(template, PreparedPickups);
    }

    public override void OnEnable()
    {
        health ??= Get<Health>();
        if (health is not null)
            health.OnDeath += OnDeath;
    }

    public override void OnDisable()
    {
        if (health is not null)
            health.OnDeath -= OnDeath;
    }

    void OnDeath()
    {
        // A Health marked FellBefore drops nothing. Without an AttributeContainer the drop still
        // goes ahead, with null as the monster's data.
        if (SpawnLootOnDeath && health is not { FellBefore: true })
            SpawnLoot(Get<AttributeContainer>()?.csvData);
    }

    public void SpawnLoot(CharacterCsvData? mobData)
    {
        if (LevelManager.Instance?.currentChapterData is not { } chapter)
            return;

        var finds = GetLoots(chapter, mobData, 1, true);
        foreach (var find in finds)
            Spawn(find);
        if (finds.Count > 0)
            BattleFx.Play(LootFeedback, Position);
    }

    /// <summary>Pieces and boxes lie one by one, materials in heaps.</summary>
    void Spawn(QELReward find)
    {
        // Three swords become three pickups of one each, while three of a material become one
        // pickup that counts 3.
        if (find.type == QELReward.Type.equipment)
        {
            var row = EquipmentCsvData.dict[find.id!];
            if (row.type == EquipmentCsvData.Type.material)
                SpawnOneLoot()?.SetMaterial(row, find.amount);
            else
                for (var i = 0; i < find.amount; i++)
                    SpawnOneLoot()?.SetEquipmentCsvData(row);
        }
        else if (find.type == QELReward.Type.skill)
            SpawnOneLoot()?.SetSkill(SkillCsvData.dict[find.id!], find.amount);
        else
            SpawnOneLoot()?.SetReward(find);
    }

    /// <summary>Lies about and waits for its contents.</summary>
    public QelItemPicker? SpawnOneLoot()
    {
        if (GetObject() is not { } template || ZvPunPool.InstantiateObjectByTemplateForClient(template, Position, Quaternion.Identity) is not { } drop)
            return null;

        // Takes the first of up to five random spots whose sweep is free; if all are blocked, the
        // last one stays.
        for (var i = 0; i < MaxAvoidAttempts; i++)
        {
            drop.Position = Position + Away();
            // The box starts 0.25 to the right and moves 0.25 to the left, so it ends over the
            // drop itself.
            var start = drop.Position.XY() + new Vector2(AvoidRadius, 0);
            if (!Physics.MoveBox(start, new(AvoidRadius), -Vector2.UnitX, AvoidRadius, BattleLayers.ObstaclesMask, out _))
                break;
        }
        if (LevelManager.Instance?.pickableItemsParent is { } parent)
            drop.AttachTo(parent);
        return drop.Get<QelItemPicker>();
    }

    static Vector3 Away()
    {
        // Any direction, with the height flattened to 0.7: a throw of 1 lands 1 away sideways but
        // only 0.7 away straight up.
        var (sin, cos) = MathF.SinCos(Chance.Range(0f, 2 * MathF.PI));
        return new Vector3(cos, sin * 0.7f, 0) * Chance.Range(Nearest, Farthest);
    }
}
