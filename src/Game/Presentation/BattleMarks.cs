namespace Orvantis.Game;

/// <summary>Signs over a head: dizzy, tough, fast.</summary>
static class BattleMarks
{
    [AtLoad]
    static void Register()
    {
        Templates.Add("Fx/Stun", static () => new("FxStun") { Components = [new DizzyStars()], Children = [Star(), Star(), Star()] });
        Templates.Add("Fx/LifeBuff", static () => Mark("LifeBuff", "Icons/skill-motif-heart"));
        Templates.Add("Fx/SpeedBuff", static () => Mark("SpeedBuff", "Icons/skill-motif-dash"));
    }

    static SceneObject Star() => new("Star")
    {
        LocalScale = new(0.5f),
        Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Fx/star"), SortLayer = BattleLayers.Effects }],
    };

    static SceneObject Mark(string name, string picture) => new(name)
    {
        LocalScale = new(0.28f),
        Components = [new SpriteView { Sprite = Assets.Get<Sprite>(picture), SortLayer = BattleLayers.Labels }],
    };
}

/// <summary>Leads its children around a head.</summary>
sealed class DizzyStars : Component
{
    const float Turns = 0.9f, Width = 0.42f, Height = 0.13f, OverEyes = 0.3f;

    public override void OnFrame()
    {
        var stars = SceneObject.Children;
        for (var i = 0; i < stars.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(((float)Clock.Now * Turns + (float)i / stars.Count) * 2 * MathF.PI);
            stars[i].LocalPosition = new(cos * Width, OverEyes + sin * Height, 0);
        }
    }
}
