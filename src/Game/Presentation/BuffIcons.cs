namespace Orvantis.Game;

/// <summary>Over a life bar: small pictures of what works on its owner, as many as there are places.</summary>
public sealed class BuffIcons : Component
{
    const float Size = 0.2f, Gap = 0.04f;

    public SpriteView[] buffIcons = [];
    public Health? health;

    public void Initialization(Health health)
    {
        this.health = health;
        health.eventStartBuffIcon += OnChangeBuffIcon;
        health.eventEndBuffIcon += OnChangeBuffIcon;
        OnChangeBuffIcon();
    }

    public override void OnDestroy()
    {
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
        for (var i = 0; i < buffIcons.Length; i++)
            buffIcons[i].SceneObject.Active = i < shown;
    }

    public static SceneObject Build(int places, float left, float height)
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
        return made;
    }
}
