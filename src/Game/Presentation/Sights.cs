namespace Orvantis.Game;

/// <summary>The sparks of the fight: one builder and a table.</summary>
public static class Sights
{
    /// <param name="Picture">What jumps out, with colours for its slots.</param>
    /// <param name="Sparks">How many fly off, and in which colour.</param>
    sealed record Look(string? Picture, float Size, float Seconds, int Sparks = 0, string Colour = "FFFFFF", float Speed = 3, bool ByLuck = false, string? Ring = null, float Lift = 0);

    static readonly Dictionary<string, Look> looks = new()
    {
        ["Hit"] = new("Fx/hit", 0.55f, 0.14f, 4, "FFE9A0", ByLuck: true),
        ["HitHero"] = new("Fx/hit:FF6A6A", 0.45f, 0.14f, 3, "FFB0A0", ByLuck: true),
        ["Die"] = new("Fx/hit:FFFFFF", 0.8f, 0.18f, 14, "FFFFFF", 4),
        ["Gone"] = new(null, 1, 0.4f, 12, "D8FFFA", 2.6f),
        ["Slash"] = new("Fx/slash", 0.9f, 0.18f),
        ["Cast"] = new(null, 1, 0.5f, 10, "7DFFEE", 2.5f, Ring: "Fx/ring"),
        ["Heal"] = new(null, 1, 0.8f, 14, "B8FF9A", 1.6f, Ring: "Fx/ring"),
        ["Dash"] = new(null, 1, 0.35f, 8, "D8FFFA", 1.5f),
        ["Fire"] = new("Fx/hit:FF6F3A", 1.1f, 0.24f, 10, "FFB040", 4.5f, ByLuck: true),
        ["Ice"] = new("Fx/hit:5FB8FF", 1.1f, 0.24f, 10, "D8F4FF", 4, ByLuck: true),
        ["Thunder"] = new("Fx/bolt", 0.8f, 0.26f, 8, "FFF6B0", 4, Lift: 1.35f),
        ["Dark"] = new("Fx/hit:7A4FD0", 1.1f, 0.26f, 10, "C9A0FF", 3.5f, ByLuck: true),
        ["Light"] = new("Fx/hit:FFD23F", 1.1f, 0.24f, 12, "FFFBD8", 4, ByLuck: true),
        ["Quake"] = new(null, 1.7f, 0.35f, 14, "E8C8A0", 3.5f, Ring: "Fx/ring:FF9A4A"),
        ["Danger"] = new(null, 3.2f, 1.2f, Ring: "Fx/ring:FF4A5A"),
        ["Roar"] = new(null, 3.6f, 0.4f, 24, "FFB0A0", 6, Ring: "Fx/ring:FF4A5A"),
        ["Psi"] = new("Fx/hit:35E0DC", 1.1f, 0.24f, 10, "D8FFFA", 4, ByLuck: true),
    };

    static readonly Dictionary<string, Effect> templates = [];

    [AtLoad]
    static void StaticInit() => templates.Clear();

    public static Effect Of(string name) =>
        templates.TryGetValue(name, out var known) ? known : templates[name] = Build(name, looks.GetValueOrDefault(name) ?? looks["Hit"]);

    static Effect Build(string name, Look look)
    {
        var effect = new Effect { lifeTime = MathF.Max(look.Seconds, look.Sparks > 0 ? 0.5f : 0) };
        var whole = new SceneObject("Fx" + name) { Components = [effect] };
        if (look.Picture is not null)
            whole.Children.Add(Picture(look.Picture, look, look.ByLuck, 2));
        if (look.Ring is not null)
            whole.Children.Add(Picture(look.Ring, look, false, 2, BattleLayers.Shadows));
        if (look.Sparks > 0)
            whole.Children.Add(Sparks(look));
        return effect;
    }

    static SceneObject Picture(string path, Look look, bool byLuck, int order, string layer = BattleLayers.Effects)
    {
        var view = new SpriteView { Sprite = Assets.Get<Sprite>(path), SortLayer = layer, Order = order };
        return new("Picture")
        {
            LocalPosition = new(0, look.Lift, 0),
            Components = [view, new Pop { picture = view, Seconds = look.Seconds, From = look.Size * (look.Lift > 0 ? 0.96f : 0.5f), To = look.Size * (look.Lift > 0 ? 1 : 1.15f), IsTurnedByLuck = byLuck }],
        };
    }

    static SceneObject Sparks(Look look) => new("Sparks")
    {
        Components =
        [
            new Particles
            {
                Sprite = Assets.Get<Sprite>("Fx/spark"), SortLayer = BattleLayers.Effects, Order = 3, Burst = look.Sparks, Life = new(0.25f, 0.5f),
                Speed = new(look.Speed * 0.5f, look.Speed), Size = new(0.12f, 0.34f), Gravity = new(0, -3),
                StartColor = Color.Hex(look.Colour), EndColor = Color.White with { A = 0 },
            },
        ],
    };
}
