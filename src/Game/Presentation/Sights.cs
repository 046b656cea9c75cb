/*
 * Turns short names into effect templates for the fight. Of finds a name's entry in the table of
 * looks, Sign makes a look from a bare picture, and both hand it to Build, which hangs a pool, a
 * picture, a ring, a storm and sparks under one object as far as the look asks for them. The
 * result is kept in a cache that both share, so each template is built once until StaticInit
 * empties it.
 */
namespace Orvantis.Game;

/// <summary>The sparks of the fight: one builder and a table.</summary>
public static class Sights
{
    /// <param name="Picture">What jumps out, with colours for its slots.</param>
    /// <param name="Sparks">How many fly off, and in which colour.</param>
    sealed record Look(
        string? Picture, float Size, float Seconds, int Sparks = 0, string Colour = "FFFFFF", float Speed = 3, bool ByLuck = false, string? Ring = null)
    {
        /// <summary>
        /// Null leaves the storm out. Its spread comes from Radius, its timing from its own record.
        /// </summary>
        public Pieces? Storm;

        /// <summary>Of a deed that covers the ground; 0 stands on one target.</summary>
        public float Radius;
        /// <summary>
        /// Colour only; the size of the pool is reckoned from Radius, so a pool with Radius 0 would
        /// have no size.
        /// </summary>
        public string? Pool;

        /// <summary>The picture lies on the ground and turns, so many radians a second.</summary>
        public float Turn;
        /// <summary>
        /// Reaches the Pop of the picture alone, so it does nothing for a look without a Picture.
        /// </summary>
        public Vector3 Drift;

        /// <summary>Has its size from the start; lies on the ground though it does not turn.</summary>
        public bool IsWhole, IsFlat;
    }

    /// <summary>
    /// Its Seconds and Every go to the Storm and do not lengthen the effect. The life of the effect
    /// comes from the look's own Seconds and Sparks, so a longer storm needs a longer look.
    /// </summary>
    sealed record Pieces(Storm.Courses Course, string Picture, int Count, float Size, float Seconds, float Every = 0.05f);

    /// <summary>What strikes a target is shown at the height of its chest.</summary>
    const float Chest = 0.4f;

    /// <summary>
    /// The entry "Hit" must stay, because Of falls back to it for names that are not here. Size
    /// scales only the picture and the ring; sparks, pool and storm take no notice of it.
    /// </summary>
    static readonly Dictionary<string, Look> looks = new()
    {
        ["Hit"] = new("Fx/hit", 0.55f, 0.14f, 4, "FFE9A0", ByLuck: true),
        ["HitHero"] = new("Fx/hit:FF6A6A", 0.45f, 0.14f, 3, "FFB0A0", ByLuck: true),
        ["Die"] = new("Fx/hit:FFFFFF", 0.8f, 0.18f, 14, "FFFFFF", 4),
        ["Gone"] = new(null, 1, 0.4f, 12, "D8FFFA", 2.6f),
        ["Slash"] = new("Fx/slash", 0.9f, 0.18f),
        ["Fist"] = new("Icons/skill-motif-fist:FFD0DC E8508A 8A1F6A", 1.7f, 0.3f) { Drift = new(0.7f, 0, 0) },
        ["Beam"] = new("Fx/ray", 1, 0.22f) { IsWhole = true },
        ["Grip"] = new("Fx/bubble:35D0D0", 0.62f, 0.4f, 10, "D8FFFA", 4) { Drift = new(0, 0.35f, 0) },
        ["Boom"] = new("Fx/hit:FF8A3A", 1.7f, 0.28f, 18, "FFB040", 6, ByLuck: true, Ring: "Fx/ring:FF8A3A"),
        ["Cast"] = new(null, 1, 0.5f, 10, "7DFFEE", 2.5f, Ring: "Fx/ring"),
        ["Heal"] = new(null, 1, 0.8f, 14, "B8FF9A", 1.6f, Ring: "Fx/ring:5CCB6A"),
        ["Step"] = new("Fx/dust", 0.6f, 0.4f) { Turn = 0.6f },
        ["Dash"] = new(null, 1, 0.35f, 8, "D8FFFA", 1.5f),
        ["Fire"] = new("Fx/hit:FF6F3A", 1.1f, 0.24f, 10, "FFB040", 4.5f, ByLuck: true),
        ["Ice"] = new("Fx/hit:5FB8FF", 1.1f, 0.24f, 10, "D8F4FF", 4, ByLuck: true),
        ["Thunder"] = new(null, 1, 0.3f, 8, "FFF6B0", 4) { Storm = new(Storm.Courses.Strike, "Fx/bolt", 1, 0.85f, 0.3f) },
        ["Dark"] = new("Fx/hit:7A4FD0", 1.1f, 0.26f, 10, "C9A0FF", 3.5f, ByLuck: true),
        ["Light"] = new("Fx/hit:FFD23F", 1.1f, 0.24f, 12, "FFFBD8", 4, ByLuck: true),
        ["Quake"] = new(null, 1.7f, 0.35f, 14, "E8C8A0", 3.5f, Ring: "Fx/ring:FF9A4A"),
        ["Danger"] = new(null, 3.2f, 1.2f, Ring: "Fx/ring:FF4A5A"),
        ["Roar"] = new(null, 3.6f, 0.4f, 24, "FFB0A0", 6, Ring: "Fx/ring:FF4A5A"),
        ["Psi"] = new("Fx/hit:35E0DC", 1.1f, 0.24f, 10, "D8FFFA", 4, ByLuck: true),

        // From orbit, on one target.
        ["Ray"] = new(null, 1, 0.45f, 10, "FFFBD8", 4) { Storm = new(Storm.Courses.Strike, "Fx/beam", 1, 0.9f, 0.45f) },
        ["Rain"] = new(null, 1, 0.5f, 8, "D8F4FF", 3) { Radius = 0.5f, Storm = new(Storm.Courses.Strike, "Fx/beam:2FA8F0 D6F8FF", 4, 0.5f, 0.3f) },
        ["Flare"] = new(null, 1, 0.5f, 12, "FFB040", 4.5f) { Storm = new(Storm.Courses.Strike, "Fx/beam:FF6F3A FFE0A8", 1, 1.1f, 0.45f) },
        ["Frost"] = new(null, 1, 0.6f, 8, "D8F4FF", 3) { Radius = 0.5f, Storm = new(Storm.Courses.Fall, "Fx/shard", 5, 0.5f, 0.36f, 0.04f) },
        ["Comet"] = new("Fx/hit:FF8A3A", 1, 0.4f, 14, "FFB040", 5) { Storm = new(Storm.Courses.Fall, "Fx/rock", 1, 0.6f, 0.3f) },
        ["Moon"] = new("Fx/hit:7DFFEE", 1, 0.4f, 14, "FFFFFF", 5) { Storm = new(Storm.Courses.Fall, "Fx/rock:7DFFEE E6DAEA 8A90C8", 1, 0.75f, 0.3f) },

        ["Junk"] = new("Fx/hit:FFE9A0", 1, 0.4f, 14, "E6DAEA", 5) { Storm = new(Storm.Courses.Fall, "Maps/prop-vending", 1, 0.55f, 0.36f) },
        ["Lens"] = new("Fx/hole", 0.65f, 0.6f, 8, "C9A0FF", 3) { Turn = -9 },
        ["Mirror"] = new("Fx/hit:FFD23F", 0.8f, 0.4f, 12, "FFFBD8", 5, ByLuck: true) { Storm = new(Storm.Courses.Strike, "Fx/beam:FFFFFF FFF6B0", 1, 1.3f, 0.4f) },
        ["Grid"] = new(null, 1, 0.5f, 6, "D8FFFA", 3) { Radius = 0.7f, Pool = "7DFFEE", Storm = new(Storm.Courses.Strike, "Fx/beam:35E0DC D8FFFA", 5, 0.4f, 0.24f, 0.03f) },
        ["Nova"] = new("Fx/hit:F070D8", 1.25f, 0.45f, 26, "FFE0FA", 7, ByLuck: true, Ring: "Fx/ring:F070D8"),

        // Around who does them.
        ["Hail"] = new(null, 1, 1.1f) { Radius = 3.2f, Pool = "5FB8FF", Storm = new(Storm.Courses.Fall, "Fx/shard", 18, 0.55f, 0.42f, 0.035f) },
        ["Flames"] = new(null, 1, 1.1f, 16, "FFB040", 5) { Radius = 3, Pool = "FF8A3A", Storm = new(Storm.Courses.Rise, "Fx/flame", 14, 0.75f, 0.6f, 0.03f) },
        ["Bolts"] = new(null, 1, 0.9f) { Radius = 3.2f, Pool = "A070FF", Storm = new(Storm.Courses.Strike, "Fx/bolt", 9, 0.7f, 0.26f, 0.07f) },
        ["Hole"] = new("Fx/hole", 1.1f, 0.9f) { Turn = -7, Radius = 3.5f, Pool = "7A4FD0", Storm = new(Storm.Courses.Inward, "Fx/spark", 16, 0.5f, 0.5f, 0.025f) },
        ["Meteor"] = new(null, 1, 0.6f) { Radius = 0.01f, Pool = "FF8A3A", Storm = new(Storm.Courses.Fall, "Fx/rock", 1, 1.5f, 0.5f) },
        ["Blast"] = new("Fx/hit:FF8A3A", 2.6f, 0.4f, 30, "FFB040", 9) { Radius = 4, Pool = "FF6F3A", Storm = new(Storm.Courses.Rise, "Fx/flame", 8, 0.9f, 0.5f, 0.02f) },
        ["Wave"] = new(null, 1, 0.45f, 20, "FFD0DC", 7) { Radius = 3, Pool = "E8508A" },
        ["Whirl"] = new(null, 1, 0.7f) { Radius = 3.5f, Pool = "F070D8", Storm = new(Storm.Courses.Inward, "Fx/spark", 18, 0.5f, 0.45f, 0.012f) },
        ["Slowing"] = new("Fx/dial", 1.7f, 1.4f, 10, "FFF3C8", 2) { Turn = -0.7f },
        ["Standstill"] = new("Fx/dial:A98CFF", 2.1f, 1.4f, 24, "FFF3C8", 6) { IsFlat = true },
        ["Rewind"] = new("Fx/dial:5CCB6A", 0.8f, 1, 14, "B8FF9A", 1.6f) { Turn = 9 },
        ["Distortion"] = new("Fx/dial:F070D8", 0.95f, 1.1f, 16, "FFE0FA", 2) { Turn = 13 },
    };

    /// <summary>
    /// Of files its templates by name, Sign by the path of the picture. Both kinds of key live in
    /// this one dictionary and must not coincide, or one would be answered with the other's effect.
    /// </summary>
    static readonly Dictionary<string, Effect> templates = [];

    /// <summary>
    /// Only the cache is emptied; the table of looks does not change, and the next call of Of or
    /// Sign builds anew from it.
    /// </summary>
    [AtLoad]
    static void StaticInit() => templates.Clear();

    /// <summary>
    /// An unknown name gets the look of "Hit", but is cached under its own name, so the fallback is
    /// worked out once. Callers share the returned template: whoever changes it changes it for the
    /// next caller too.
    /// </summary>
    public static Effect Of(string name) =>
        templates.TryGetValue(name, out var known) ? known : templates[name] = Build(name, looks.GetValueOrDefault(name) ?? looks["Hit"]);

    /// <summary>A picture that rises over who does something, and says what.</summary>
    public static Effect Sign(string picture)
    {
        if (templates.TryGetValue(picture, out var known))
            return known;

        // No sparks, so the effect lives exactly the 1.2 seconds of the picture, which grows from
        // 0.5 to 1.15 while it drifts upwards.
        var look = new Look(picture, 1, 1.2f) { Drift = new(0, 0.35f, 0) };
        return templates[picture] = Build("Sign", look);
    }

    /// <summary>
    /// Returns the effect component, not the object; the children hang on the object that carries
    /// it. Parts whose setting is null or 0 are not made at all.
    /// </summary>
    static Effect Build(string name, Look look)
    {
        // Sparks live up to half a second, so an effect with sparks must last at least that long
        // or they would be cut off. "Hit" has 0.14 seconds but lives 0.5; "Slash" has no sparks
        // and lives its 0.18.
        var effect = new Effect { lifeTime = MathF.Max(look.Seconds, look.Sparks > 0 ? 0.5f : 0) };
        var whole = new SceneObject("Fx" + name) { Components = [effect] };
        // Grows with the radius of the deed: for Radius 3 from 0.6 to 1.65. Order 1 puts it under
        // a flat picture (2) and the ring (3), which share its layer.
        if (look.Pool is not null)
            whole.Children.Add(Jumping("Pool", "Fx/pool:" + look.Pool, 0.2f * look.Radius, 0.55f * look.Radius, look, BattleLayers.Shadows, 1));
        if (look.Picture is not null)
            whole.Children.Add(Picture(look));
        // Scales with Size, not with Radius: "Boom" with 1.7 runs from 0.85 to 1.955.
        if (look.Ring is not null)
            whole.Children.Add(Jumping("Ring", look.Ring, 0.5f * look.Size, 1.15f * look.Size, look, BattleLayers.Shadows, 3));
        if (look.Storm is { } pieces)
            whole.Children.Add(Falling(pieces, look.Radius));
        if (look.Sparks > 0)
            whole.Children.Add(Sparks(look));
        return effect;
    }

    static SceneObject Picture(Look look)
    {
        // Whatever turns lies flat, in either direction, so a negative Turn such as -9 counts as
        // well.
        var isFlat = look.IsFlat || look.Turn != 0;
        // IsWhole goes first and keeps one size throughout. Flat pictures open from 0.3 to their
        // full size; upright ones overshoot, so "Hit" with 0.55 goes from 0.275 to about 0.63.
        var (from, to) = look.IsWhole ? (1, 1) : isFlat ? (0.3f, 1) : (0.5f, 1.15f);
        var picture = Jumping("Picture", look.Picture!, from * look.Size, to * look.Size, look, isFlat ? BattleLayers.Shadows : BattleLayers.Effects, 2);
        // Jumping has just put the Pop on this object, so it is there to be found. Pool and ring
        // keep its defaults for luck, turn and drift.
        var pop = picture.Need<Pop>();
        (pop.IsTurnedByLuck, pop.Turn, pop.Drift) = (look.ByLuck, look.Turn, look.Drift);
        // The squeeze to 0.6 sits on a parent, so the picture turns first and is flattened
        // afterwards, like a disc on the ground. On the picture itself the squeezed shape would
        // turn along with it.
        return isFlat ? new("Flat") { LocalScale = new(1, 0.6f, 1), Children = [picture] } : picture;
    }

    /// <summary>
    /// Common base of pool, picture and ring. The Pop gets the very view that hangs beside it, and
    /// runs for the Seconds of the look with From and To as finished scales.
    /// </summary>
    static SceneObject Jumping(string name, string path, float from, float to, Look look, string layer, int order)
    {
        var view = new SpriteView { Sprite = Assets.Get<Sprite>(path), SortLayer = layer, Order = order };
        return new(name) { Components = [view, new Pop { picture = view, Seconds = look.Seconds, From = from, To = to }] };
    }

    static SceneObject Falling(Pieces pieces, float radius)
    {
        // Flames stand among the living.
        var layer = pieces.Course == Storm.Courses.Rise ? BattleLayers.Characters : BattleLayers.Effects;
        // The array matters: the Storm and the children below must hold the same views. A lazy
        // sequence would run twice and give the Storm views that hang nowhere.
        var views = Enumerable.Range(0, pieces.Count).Select(_ => new SpriteView { Sprite = Assets.Get<Sprite>(pieces.Picture), SortLayer = layer }).ToArray();
        // Below a radius of 1 the storm belongs to a target, whose effects are shown at chest
        // height, so it is lowered by 0.4 to reach the ground. "Rain" with 0.5 is lowered; "Hail"
        // with 3.2 stays at 0.
        return new("Storm")
        {
            LocalPosition = new(0, radius >= 1 ? 0 : -Chest, 0),
            Components =
            [
                new Storm
                {
                    Course = pieces.Course,
                    Seconds = pieces.Seconds,
                    Every = pieces.Every,
                    Size = pieces.Size,
                    Radius = radius,
                    pieces = views,
                },
            ],
            Children = [.. views.Select(view => new SceneObject("Piece") { Components = [view] })],
        };
    }

    /// <summary>
    /// One burst of Sparks particles, made only when the look asks for more than 0.
    /// </summary>
    static SceneObject Sparks(Look look) => new("Sparks")
    {
        Components =
        [
            new Particles
            {
                // Speeds spread from half the look's Speed up to all of it: 3 gives 1.5 to 3. The
                // longest Life, 0.5, is what the least lifetime in Build rests on; change both
                // together. Each spark fades from its colour to clear white.
                Sprite = Assets.Get<Sprite>("Fx/spark"), SortLayer = BattleLayers.Effects, Order = 3, Burst = look.Sparks, Life = new(0.25f, 0.5f),
                Speed = new(look.Speed * 0.5f, look.Speed), Size = new(0.12f, 0.34f), Gravity = new(0, -3),
                StartColor = Color.Hex(look.Colour), EndColor = Color.White with { A = 0 },
            },
        ],
    };
}
