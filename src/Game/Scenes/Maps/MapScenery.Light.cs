namespace Orvantis.Game;

// The hour of the day. All of it is colour that things have from the start, or lies still: it costs next to nothing while the map is played on.
public sealed partial class MapScenery
{
    /// <summary>Of the far edge, where lamps light up nothing that anybody sees.</summary>
    const float Far = 0.4f;
    const float TorchReach = 4;

    /// <summary>Beyond the ground the eye gets that far to the sides, and so far down that it sees the light around a foot.</summary>
    static readonly Vector2 beyond = new(7, 2.6f);

    readonly Color sun;
    readonly List<(MapProp Prop, SceneObject Object, SpriteView View, float Air)> things = [];

    void Light()
    {
        var shade = look.LightOnThings;
        var lights = new List<(Color Color, Vector2 Foot, float Reach)>();
        foreach (var (prop, thing, view, air) in things)
        {
            view.Color = shade;
            var place = thing.LocalPosition.XY();
            if (MathF.Abs(place.X) > half.X + beyond.X || place.Y < -half.Y - beyond.Y)
                continue;

            if (look.Shadow != default && air < Far)
                Shadow(thing, view);
            if (look.Lamps == 0 || MapLamp.Of(prop.Picture) is not { } lamp)
                continue;

            if (lamp.Whole)
                view.Color = Color.White;
            else
                Shine(thing, view, prop.Picture, air);
            if (lamp.Reach == 0 || air >= Far)
                continue;

            var size = thing.LocalScale.X;
            var foot = place + new Vector2(view.FlipX ? -lamp.Aside : lamp.Aside, 0) * size;
            var reach = lamp.Reach * size;

            // Of lamps that stand together one lights the ground: each pool costs as much as it covers.
            if (!lights.Exists(other => Vector2.Distance(other.Foot, foot) < other.Reach + reach))
                Pool(lamp.Color, foot, reach);
            lights.Add((Color.Hex(lamp.Color), foot, reach));
        }
        if (look.Torch != "")
            Pool(look.Torch, default, TorchReach).Components.Add(new MapTorch());
        foreach (var (_, thing, view, _) in things.Where(static thing => thing.View.Color != Color.White))
            foreach (var (color, foot, reach) in lights)
                LightUp(view, Vector2.Distance(foot, thing.LocalPosition.XY()) / (reach * 1.4f), color);
    }

    /// <summary>The side of a thing that is near to a lamp has its colour.</summary>
    void LightUp(SpriteView view, float distance, Color light)
    {
        var share = MathF.Max(0, 1 - distance) * look.Lamps * 0.6f;
        var color = view.Color;
        view.Color = new(MathF.Min(1, color.R + light.R * share), MathF.Min(1, color.G + light.G * share), MathF.Min(1, color.B + light.B * share));
    }

    static void Shine(SceneObject thing, SpriteView view, string picture, float air)
    {
        var lit = new SpriteView { Sprite = Assets.Get<Sprite>("Maps/" + MapLamp.LitOf(picture)), SortLayer = view.SortLayer, FlipX = view.FlipX };
        if (air > 0)
        {
            lit.Values.Set("_FlashColor", view.Values.GetColor("_FlashColor"));
            lit.Values.Set("_FlashAmount", air / 2);
        }
        thing.Components.Add(lit);
    }

    SceneObject Pool(string color, Vector2 foot, float reach)
    {
        const float ofDrawing = 1.28f, flat = 0.58f;
        var light = Color.Hex(color) with { A = MathF.Min(1, look.Lamps * 1.2f) };
        var pool = new SceneObject("Pool")
        {
            LocalPosition = foot.AtZ(),
            LocalScale = new(reach / ofDrawing, reach * flat / ofDrawing, 1),
            Components = [OnGround(Assets.Get<Sprite>("Fx/glow"), light, 26)],
        };
        root.Children.Add(pool);
        return pool;
    }

    /// <summary>The thing's own shape, laid on the ground: turned, stretched and turned back, which slants it.</summary>
    void Shadow(SceneObject thing, SpriteView view)
    {
        var (way, flat) = (look.Shadow.X, look.Shadow.Y);
        var (wide, high) = (MathF.Sqrt((1 + flat) * (1 + flat) + way * way) / 2, MathF.Sqrt((1 - flat) * (1 - flat) + way * way) / 2);
        var (sum, difference) = (MathF.Atan2(-way, 1 + flat), MathF.Atan2(way, 1 - flat));
        root.Children.Add(new("Shadow")
        {
            LocalPosition = thing.LocalPosition,
            LocalScale = new((wide + high) * thing.LocalScale.X, (wide - high) * thing.LocalScale.X, 1),
            LocalAngles = new(0, 0, float.RadiansToDegrees((sum + difference) / 2)),
            Children =
            [
                new("Shape")
                {
                    LocalAngles = new(0, 0, float.RadiansToDegrees((sum - difference) / 2)),
                    Components = [OnGround(view.Sprite, Color.Hex("1B1440") with { A = 0.3f }, 24, view.FlipX)],
                },
            ],
        });
    }

    static SpriteView OnGround(Sprite? picture, Color color, int order, bool turned = false) =>
        new() { Sprite = picture, Color = color, SortLayer = WorldLayers.Ground, Order = order, FlipX = turned };

    void Veils()
    {
        foreach (var veil in look.Veils)
        {
            var all = new SceneObject("Veils");
            if (veil.Drift != 0)
                all.Components.Add(new MapDrift { share = veil.Drift });
            for (var i = 0; i < veil.Count; i++)
                all.Children.Add(new("Veil")
                {
                    // One in each part of the map, from left to right.
                    LocalPosition = new((i + Roll(0.2f, 0.8f)) / veil.Count * (half.X + 4) * 2 - half.X - 4, Roll(-half.Y, half.Y), 0),
                    LocalScale = new(veil.Size * Roll(0.85f, 1.15f)),
                    Components = [OnGround(Assets.Get<Sprite>("Maps/" + veil.Picture), Color.White with { A = veil.Alpha }, 28)],
                });
            root.Children.Add(all);
        }
    }
}

/// <summary>Goes with the hero.</summary>
public sealed class MapTorch : Component
{
    public override void OnLateFrame()
    {
        if (LevelManager.Instance?.curPlayer is { } hero)
            SceneObject.Position = hero.Position;
    }
}

/// <summary>Lies deeper than the ground or high above it, so that it moves as the viewer does, and only then.</summary>
public sealed class MapDrift : Component
{
    public float share;

    public override void OnLateFrame()
    {
        if (FieldCamera.Instance is { } viewer)
            SceneObject.LocalPosition = (viewer.Position.XY() * share).AtZ();
    }
}
