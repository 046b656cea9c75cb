/*
 * Keeps a row of sprites in step with the buffIcons of one Health, and a gauge in step with the ep
 * of the same owner. Build makes the row and its places; Initialization then binds it to a Health,
 * and from there the events of health and stats drive the redraws. OnDestroy takes the handlers
 * off again.
 */
namespace Orvantis.Game;

/// <summary>At a life bar: small pictures of what works on its owner, as many as there are places, and the energy of a hero.</summary>
public sealed class BuffIcons : Component
{
    const float Size = 0.2f, Gap = 0.04f;

    public SpriteView[] buffIcons = [];
    public Health? health;

    /// <summary>Shrinks to its left end.</summary>
    public SceneObject? imageEpGauge;
    AttributeContainer? stats;

    /// <summary>
    /// Subscribes, then calls each handler once by hand, so the row is right before the first event
    /// comes.
    /// </summary>
    public void Initialization(Health health)
    {
        this.health = health;
        health.eventStartBuffIcon += OnChangeBuffIcon;
        health.eventEndBuffIcon += OnChangeBuffIcon;
        OnChangeBuffIcon();
        // Without a gauge nothing is subscribed to ep, which is why OnChangeEp may use
        // imageEpGauge unchecked.
        if (imageEpGauge is null || health.Get<AttributeContainer>() is not { } own)
            return;

        stats = own;
        stats.eventChangeEp += OnChangeEp;
        OnChangeEp(stats.currentEp, stats.maxEp);
    }

    /// <summary>
    /// 30 of 120 gives a width of 0.25; a max of 0 gives an empty bar instead of a division by
    /// zero.
    /// </summary>
    public void OnChangeEp(double current, double max) => imageEpGauge!.LocalScale = new(max > 0 ? (float)Math.Clamp(current / max, 0, 1) : 0, 1, 1);

    public void ShowESPNotEnoughEffectAni() => LevelManager.Instance.ShowEpNotEnough();

    public override void OnDestroy()
    {
        stats?.eventChangeEp -= OnChangeEp;
        if (health is null)
            return;

        health.eventStartBuffIcon -= OnChangeBuffIcon;
        health.eventEndBuffIcon -= OnChangeBuffIcon;
        health = null;
    }

    public void OnChangeBuffIcon()
    {
        var shown = 0;
        foreach (var icon in health!.buffIcons.Values)
            if (shown < buffIcons.Length)
                buffIcons[shown++].Sprite = icon;
        // Places past the last icon are switched off, so an ended buff leaves no old picture;
        // icons beyond the last place are not shown.
        for (var i = 0; i < buffIcons.Length; i++)
            buffIcons[i].SceneObject.Active = i < shown;
    }

    public static SceneObject Build(int places, float left, float height, bool hasEnergy)
    {
        var row = new BuffIcons { buffIcons = new SpriteView[places] };
        var made = new SceneObject("BuffIcons") { LocalPosition = new(left, height, 0), Components = [row] };
        for (var i = 0; i < places; i++)
            made.Children.Add(new("BuffIcon")
            {
                Active = false,
                LocalPosition = new(Size / 2 + i * (Size + Gap), 0, 0),
                LocalScale = new(Size),
                Components = [row.buffIcons[i] = new() { Order = 3 }],
            });
        if (hasEnergy)
            made.Children.Add(row.imageEpGauge = new("Energy")
            {
                LocalPosition = new(0, -height - 0.11f, 0),
                Children =
                [
                    new("Picture")
                    {
                        // Undoes the row's shift, so the gauge's origin lies at the left end and
                        // scaling shrinks towards it. With left at -0.5 a full picture is centred
                        // at 0, and one at half width at -0.25.
                        LocalPosition = new(-left, 0, 0),
                        Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Fx/energy-fill"), Order = 3 }],
                    },
                ],
            });
        return made;
    }
}
