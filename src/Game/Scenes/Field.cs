/*
 * Builds the scene tree of the battlefield and hands its parts to the battle. Field.Build makes
 * the camera, the map shelf and three empty holders for items. FieldParts, which sits on the root,
 * then stores those holders in LevelManager.Instance, along with templates for effects, so that
 * instance has to exist before FieldParts is created.
 */
namespace Orvantis.Game;

/// <summary>The world of the battle: its camera, the maps, and whoever stands on them.</summary>
static class Field
{
    public static SceneObject Build()
    {
        // The mask is every layer except Hide, so an object put on that layer drops out of this
        // camera's view.
        var camera = new Camera { IsMain = true, HalfHeight = 5.4f, Mask = ~Layers.Mask(BattleLayers.Hide), Background = Color.Hex("1E2350") };
        return new("Field")
        {
            Components = [new FieldParts(), new Company()],
            Children =
            [
                new("MainCamera") { LocalPosition = new(0, 2, -11.15f), Components = [camera, new FieldCamera { camera = camera }] },
                new("Backgrounds") { Components = [new MapShelf()] },
                new("LevelItems"),
                new("InfoItems"),
                new("PickableItems"),
                TextMeshValue.BuildCamera(),
            ],
        };
    }
}

/// <summary>Tells the battle where its parts are; the battle itself was made before the field.</summary>
sealed class FieldParts : Component
{
    public override void OnCreate()
    {
        var level = LevelManager.Instance;
        // The holders are found by name, so these three names must stay equal to the ones in
        // Field.Build.
        level.levelItemsParent = SceneObject.Find("LevelItems");
        level.infoItemsParent = SceneObject.Find("InfoItems");
        level.pickableItemsParent = SceneObject.Find("PickableItems");
        level.skillEffectInvincibleForRevivePref = Templates.Get("SkillEffect/InvincibleForRevive");
        level.hittedEpBonusSkillEffect = Templates.Get("SkillEffect/HittedEpBonus");
        level.epLuckySkillEffect = Templates.Get("SkillEffect/EpLucky");
        level.stunPref = Templates.Get("Fx/Stun");
        level.defenseMonsterDeadFxTemplate = Templates.Get("Fx/DefenseMonsterDead");
        (level.defenseMonsterLifeBuffTemplate, level.defenseMonsterSpeedBuffTemplate) = (Templates.Get("Fx/LifeBuff"), Templates.Get("Fx/SpeedBuff"));
    }
}
