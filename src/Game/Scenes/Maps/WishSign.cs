/*
 * Shows a badge while the well can be used: the sign and its badge share one object, and only the
 * badge is switched, so OnFrame keeps running and can show it again.
 */
namespace Orvantis.Game;

/// <summary>Says from afar that the well has a free turn.</summary>
public sealed class WishSign : Component
{
    readonly SpriteView badge = new() { Sprite = Assets.Get<Sprite>("UI/badge"), SortLayer = BattleLayers.Labels };

    public static SceneObject Build()
    {
        var sign = new WishSign();
        return new("WishSign") { LocalPosition = new(0.34f, 0.34f, 0), LocalScale = new(1.3f), Components = [sign, sign.badge] };
    }

    /// <summary>
    /// A missing HUD, window or started user counts as no.
    /// </summary>
    public override void OnFrame() =>
        badge.Enabled = BattleHud.instance?.popupVillageReward is PopupVillageReward well && User.instance is { started: true } && well.IsCanStart();
}
