namespace Orvantis.Game;

/// <summary>What a map is made of apart from its rules: ground to walk on, a road, things that stand in the way, air.</summary>
public sealed partial class MapScenery
{
    const float Tile = 5.12f * 1.4f;

    /// <summary>From the feet of the far row to the end of the walkable ground.</summary>
    const float Rim = 0.6f;

    /// <summary>Between a thing and the end of the ground, too, or somebody would be caught there.</summary>
    const float WayRound = 1.3f;

    /// <summary>Between things of one group.</summary>
    const float Room = 0.35f;

    /// <summary>What is taller can hide a hero.</summary>
    const float TallAsHero = 1.9f;

    static readonly (float Width, int Order)[] roadLayers = [(3.3f, 10), (3.05f, 11), (2.8f, 12), (1.7f, 13)];

    /// <summary>How far the lowest lies below the others, and how much of each is drawn beneath the next one.</summary>
    const float RoadDrop = 0.12f, RoadOverlap = 0.4f;

    // Its last parts, so that its end does not show on the other side.
    const int UnderTheGoal = 2;

    readonly MapLook look;
    readonly Vector2 half;
    readonly Random dice;
    readonly List<(Vector2 Place, float Room)> taken = [];
    readonly List<Vector2> marks = [];
    readonly SceneObject root = new("Scenery");

    /// <summary>Where the middle of the road runs; null without one.</summary>
    Func<float, float>? roadAt;

    /// <summary>Ways that somebody walks: the roads lead along them.</summary>
    readonly Vector2[][] lanes;

    MapScenery(MapLook look, Vector2 size, IEnumerable<Vector2> keepFree, Vector2[][] lanes, int seed)
    {
        (this.look, half, this.lanes, dice, sun) = (look, size / 2, lanes, new(seed), Color.Hex(look.Sun));
        foreach (var place in keepFree)
            taken.Add((place, 1.2f));
    }

    /// <summary>Scenery around 0, 0, the same for the same seed; nothing stands on the places to keep free.</summary>
    public static SceneObject Build(MapLook look, Vector2 size, IEnumerable<Vector2> keepFree, int seed, Vector2[][]? lanes = null)
    {
        var scenery = new MapScenery(look, size, keepFree, lanes ?? [], seed);
        scenery.Ground();
        scenery.Road();
        scenery.Decals();
        scenery.Walls();
        scenery.Edges();
        scenery.Marks();
        scenery.Groups();
        scenery.Light();
        scenery.Veils();
        scenery.Air();
        return scenery.root;
    }

    float Roll(float from, float to) => from + (to - from) * dice.NextSingle();
    T Pick<T>(T[] choice) => choice[dice.Next(choice.Length)];

    void Ground()
    {
        var sprite = Assets.Get<Sprite>("Maps/ground-" + look.Ground);
        var solid = Assets.Get<Material>("Solid")!;
        var (columns, rows) = ((int)MathF.Ceiling((half.X + 12) / Tile), (int)MathF.Ceiling((half.Y + 8) / Tile));
        for (var x = -columns; x <= columns; x++)
        {
            for (var y = -rows; y <= rows; y++)
            {
                // A hair larger than its place, so that no seam shows.
                root.Children.Add(new("Tile")
                {
                    LocalPosition = new(x * Tile, y * Tile, 0),
                    LocalScale = new(Tile / 5.12f * 1.004f),
                    Components = [new SpriteView { Sprite = sprite, Material = solid, Color = sun, SortLayer = WorldLayers.Ground }],
                });
            }
        }
        root.Children.Add(new("Ground")
        {
            Layer = Layers.Of(WorldLayers.Ground),
            Components = [new Collider { Shape = Shape.Box(half.X * 2, half.Y * 2), IsTrigger = true }],
        });
    }

    /// <summary>One curve drawn four times, each time narrower.</summary>
    void Road()
    {
        if (look.Path.Length == 0)
            return;

        if (lanes.Length > 0)
        {
            foreach (var lane in lanes)
                Pave([.. Bend([new(-half.X - 12, lane[0].Y), .. lane]).SkipLast(UnderTheGoal)], lanes.Length == 1 ? 0.7f : 0.5f);
            return;
        }

        var (height, wave, start) = (Roll(-0.5f, 0.5f), Roll(0.14f, 0.2f), Roll(0, 6));
        roadAt = x => height + 1.5f * MathF.Sin(x * wave + start) + 0.5f * MathF.Sin(x * wave * 2.3f);
        var middle = new List<Vector2>();
        for (var x = -half.X - 12; x <= half.X + 12; x += 0.5f)
            middle.Add(new(x, roadAt(x)));
        Pave(middle, 1, bendsSoftly: true);
    }

    /// <param name="bendsSoftly">So that each layer covers the middle of the one below.</param>
    void Pave(IReadOnlyList<Vector2> middle, float width, bool bendsSoftly = false)
    {
        for (var layer = 0; layer < roadLayers.Length; layer++)
        {
            var line = new Line
            {
                Color = Color.Hex(look.Path[layer]) * sun,
                Width = roadLayers[layer].Width * width,
                Hollow = bendsSoftly && layer + 1 < roadLayers.Length ? roadLayers[layer + 1].Width - RoadOverlap : 0,
                SortLayer = WorldLayers.Ground,
                Order = roadLayers[layer].Order,
            };
            foreach (var place in middle)
                line.Points.Add(new(place.X, place.Y - (layer == 0 ? RoadDrop : 0), 0));
            root.Children.Add(new("Road") { Components = [line] });
        }
    }

    /// <summary>Through all of them, without corners.</summary>
    static IEnumerable<Vector2> Bend(Vector2[] corners)
    {
        const int parts = 10;
        for (var i = 0; i < corners.Length - 1; i++)
        {
            var (before, from, to, after) = (corners[Math.Max(0, i - 1)], corners[i], corners[i + 1], corners[Math.Min(corners.Length - 1, i + 2)]);
            for (var part = 0; part <= parts; part++)
            {
                var t = (float)part / parts;
                yield return 0.5f * (2 * from + (to - before) * t
                    + (2 * before - 5 * from + 4 * to - after) * t * t
                    + (3 * from - before - 3 * to + after) * t * t * t);
            }
        }
    }

    void Decals()
    {
        for (var i = 0; i < half.X * half.Y / 3; i++)
            Lay(new(Roll(-half.X, half.X), Roll(-half.Y, half.Y)), look.Flat);

        // Two rows like bricks, so that none touches another.
        const float wide = 6.4f;
        for (var (x, i) = (-half.X - 2, 0); look.Patches.Length > 0 && x < half.X + 2; x += wide / 2, i++)
            if (dice.Next(4) > 0)
                Lay(new(x + Roll(-1, 1), (i % 2 * 2 - 1) * half.Y * Roll(0.05f, 0.85f)), look.Patches);
    }

    void Lay(Vector2 place, string[] choice)
    {
        var (size, picture) = (Roll(0.7f, 1), Pick(choice));
        root.Children.Add(new("Decal")
        {
            LocalPosition = place.AtZ(),
            LocalScale = new(size),
            Components =
            [
                new SpriteView
                {
                    Sprite = Assets.Get<Sprite>("Maps/" + picture),
                    Color = look.LightOn(picture),
                    SortLayer = WorldLayers.Ground,
                    Order = 20,
                    FlipX = dice.Next(2) == 0,
                },
            ],
        });
    }

    void Walls()
    {
        const float thick = 4;
        var (width, height) = (half.X * 2 + thick * 2, half.Y * 2 + thick * 2);
        var walls = new SceneObject("Walls") { Layer = Layers.Of(WorldLayers.Obstacles) };
        foreach (var (x, y, w, h) in ((float, float, float, float)[])
            [
                (0, half.Y + thick / 2, width, thick), (0, -half.Y - thick / 2, width, thick),
                (half.X + thick / 2, 0, thick, height), (-half.X - thick / 2, 0, thick, height),
            ])
            walls.Components.Add(new Collider { Shape = Shape.Box(w, h), Offset = new(x, y) });
        root.Children.Add(walls);
    }

    /// <summary>Tall things close the map; the farther, the more air lies before them.</summary>
    void Edges()
    {
        for (var x = -half.X - 9; x < half.X + 9; x += Roll(2.2f, 3.4f))
        {
            Stand(Pick(look.Tall), new(x + Roll(-0.4f, 0.4f), half.Y + Rim + 2 + Roll(0, 0.8f)), 0.4f);
            if (look.Row.Length == 0)
                Stand(Pick(look.Tall), new(x + 1.3f, half.Y + Rim + Roll(0, 0.6f)), 0.18f);
            Stand(Pick(look.Low), new(x + Roll(0, 2), -half.Y - 1.4f - Roll(0, 0.6f)), 0);
            Stand(Pick(look.Tall), new(x, -half.Y - 4.4f - Roll(0, 1)), 0);
        }
        for (var x = -half.X - 9; look.Row.Length > 0 && x < half.X + 9;)
        {
            var prop = Pick(look.Row);
            var width = Assets.Get<Sprite>("Maps/" + prop.Picture)!.Size.X / SpriteView.UnitsPerWorldUnit * prop.Size;
            Stand(prop, new(x + width / 2, half.Y + Rim + Roll(0, 0.2f)), 0.1f);
            x += width * Roll(0.86f, 1);
        }
        foreach (var side in (int[])[-1, 1])
        {
            for (var away = 1.2f; away < 9; away += 2.7f)
            {
                for (var y = -half.Y - 1 + Roll(0, 2); y < half.Y; y += Roll(1.7f, 3.2f))
                    Stand(dice.Next(4) == 0 ? Pick(look.Low) : Pick(look.Tall), new(side * (half.X + away + Roll(0, 1.8f)), y), 0);
            }
        }
    }

    /// <summary>Four from the left to the right, so that one is always in view.</summary>
    void Marks()
    {
        const float apart = 9;
        if (look.Marks.Length == 0)
            return;

        var first = dice.Next(look.Marks.Length);
        for (var i = 0; i < 4; i++)
            StandAt(look.Marks[(first + i) % look.Marks.Length], (i - 1.5f) * apart);
    }

    /// <summary>
    /// As near to the middle as road and ways allow. Nothing stands so close to it that nobody gets through, and whoever fights there may
    /// brush against it: wide feet in the middle would cost kills.
    /// </summary>
    void StandAt(MapProp mark, float x)
    {
        const float step = 0.4f, slim = 0.55f;
        mark = mark with { Foot = mark.Foot * slim };
        for (var aside = 0f; aside < half.Y; aside += step)
        {
            var at = x + Roll(-1.5f, 1.5f);
            if (!TryStand(mark, new(at, aside), 1, WayRound) && !TryStand(mark, new(at, -aside), 1, WayRound))
                continue;

            marks.Add(things[^1].Object.LocalPosition.XY());
            return;
        }
    }

    /// <summary>Groups of something large and its smaller neighbours, with open ground between them; some from the town in each view.</summary>
    void Groups()
    {
        const float room = 3.4f;
        var number = 0;
        for (var x = -half.X + 3; x < half.X - 2; x += 6.5f)
        {
            for (var y = -half.Y + 1.5f; y < half.Y - 1; y += 5)
            {
                var place = new Vector2(x + Roll(-2, 2), y + Roll(-1.4f, 1.4f));
                var luck = dice.Next(10);
                if (marks.Exists(mark => Vector2.Distance(mark, place) < room))
                    continue; // it is seen alone, and no more stands in the way than elsewhere
                var others = taken.Count;
                if (number++ % 5 == 0)
                    Group(place, look.Town, 1, 1);
                else if (luck < 3)
                    TryStand(Pick(look.Low), place, 0.7f);
                else
                {
                    if (luck < 6)
                        TryStand(Pick(look.Tall), place + new Vector2(Roll(-0.8f, 0.8f), 1), 0.9f, look.IsLand ? WayRound : Room);
                    Group(place, look.Low, 1.1f, 0.8f);
                }
                for (; look.IsLand && others < taken.Count; others++)
                    taken[others] = taken[others] with { Room = taken[others].Room + WayRound - Room };
            }
        }
    }

    /// <summary>Each has a share of the size of the one before.</summary>
    void Group(Vector2 place, MapProp[] choice, float size, float share)
    {
        var (first, side) = (dice.Next(choice.Length), dice.Next(2) * 2 - 1);
        for (var i = 0; i < 3; i++, size *= share)
        {
            TryStand(choice[(first + i) % choice.Length], place, size);
            place += new Vector2(side * Roll(1.3f, 1.7f), Roll(-0.8f, 0.2f));
        }
    }

    bool TryStand(MapProp prop, Vector2 place, float size, float room = Room)
    {
        var isOnRoad = roadAt is not null && MathF.Abs(place.Y - roadAt(place.X)) < roadLayers[^1].Width / 2 + prop.Foot * size;
        var rim = look.IsLand ? new Vector2(prop.Foot * size + WayRound) : new(0.8f, 0.6f);
        if (MathF.Abs(place.X) > half.X - rim.X || MathF.Abs(place.Y) > half.Y - rim.Y || isOnRoad)
            return false;
        foreach (var (other, kept) in taken)
        {
            if (Vector2.Distance(other, place) < kept + prop.Foot * size)
                return false;
        }
        taken.Add((place, prop.Foot * size + room));
        var standing = Stand(prop with { Size = prop.Size * size }, place, 0);
        standing.Layer = Layers.Of(WorldLayers.Obstacles);
        standing.Components.Add(new Collider { Shape = Shape.Circle(prop.Foot / prop.Size) });
        var seen = standing.Get<SpriteView>()!.LocalBounds.Extents * 2 * standing.LocalScale.X;
        if (seen.Y > TallAsHero)
            standing.Components.Add(new SeeThrough { width = seen.X, height = seen.Y, depth = CharacterTemplates.Nearer });
        return true;
    }

    SceneObject Stand(MapProp prop, Vector2 place, float air)
    {
        var view = new SpriteView
        {
            Sprite = Assets.Get<Sprite>("Maps/" + prop.Picture),
            SortLayer = WorldLayers.Characters,
            FlipX = dice.Next(2) == 0 && prop.Picture != "prop-sign",
        };
        if (air > 0)
        {
            view.Values.Set("_FlashColor", Color.Hex(look.Tint));
            view.Values.Set("_FlashAmount", air);
        }
        var standing = new SceneObject("Prop") { LocalPosition = place.AtZ(), LocalScale = new(prop.Size * Roll(0.92f, 1.08f)), Components = [view] };
        root.Children.Add(standing);
        things.Add((prop, standing, view, air));
        return standing;
    }

    void Air()
    {
        const float height = 2.56f;
        root.Children.Add(new("Air")
        {
            LocalPosition = new(0, half.Y + 3.4f, 0),
            LocalScale = new((half.X + 12) * 2 / 0.64f, 8 / height, 1),
            Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Maps/decal-haze:" + look.Tint), SortLayer = WorldLayers.Ground, Order = 30 }],
        });
    }
}
