/*
 * Builds the two objects that collecting by touch depends on: the pickup template and the magnet
 * that draws pickups in. Build is registered under a name at load, and Loot falls back to that
 * name when it has no template of its own. The magnet is a trigger circle with a
 * MagneticLootEnabler whose overrides are both on, so loot takes over the enabler's speed and
 * acceleration.
 */
namespace Orvantis.Game;

/// <summary>How a find looks, and what the hero's pull is made of.</summary>
static class Pickup
{
    public const string Template = "Loot/Pickup";

    [AtLoad]
    static void StaticInit() => Templates.Add(Template, Build);

    static SceneObject Build()
    {
        // The picker comes first because its views are also hung into the child objects below:
        // what it changes must be the very instances that are drawn.
        var picker = new QelItemPicker
        {
            plate = new(),
            picture = new() { Order = 1 },
            boxGlow = new() { Sprite = Assets.Get<Sprite>("Fx/ring"), SortLayer = BattleLayers.Shadows },
            textCount = new() { Size = 0.26f, Order = 2, Outline = 0.05f, OutlineColor = Color.Hex("2A1E4A") },
        };
        picker.floating = new("Picture")
        {
            Components = [new SortGroup { SortLayer = BattleLayers.Characters }],
            Children =
            [
                new("Plate") { LocalPosition = new(0, 0.28f, 0), LocalScale = new(0.72f), Components = [picker.plate] },
                new("Image") { LocalPosition = new(0, 0.28f, 0), Components = [picker.picture] },
                new("Count") { LocalPosition = new(0.2f, 0.12f, 0), Components = [picker.textCount] },
            ],
        };
        // The glow hangs on the root and not on the floating part, so it stays on the ground while
        // the picture bobs.
        return new("Pickup")
        {
            Layer = Layers.Of(BattleLayers.Loot),
            Components =
            [
                new Collider { Shape = Shape.Circle(0.3f), IsTrigger = true }, picker,
                new PickableItem { PickFeedback = SightFeedback.Player("Dash", "gold", new(0, 0.3f, 0), 0.5f) },
                new MagneticLoot(),
            ],
            Children = [new("Glow") { LocalScale = new(0.7f, 0.4f, 1), Components = [picker.boxGlow] }, picker.floating],
        };
    }

    /// <summary>A child of whoever collects.</summary>
    public static SceneObject Magnet(float radius, bool on = true) => new("MagneticLootEnabler")
    {
        Layer = Layers.Of(BattleLayers.Magnets),
        Components =
        [
            new Collider { Shape = Shape.Circle(radius), IsTrigger = true, Enabled = on },
            new MagneticLootEnabler { OverrideFollowAcceleration = true, OverrideFollowPositionSpeed = true },
        ],
    };
}
