namespace Orvantis.Game;

/// <summary>Something that stands on a map: its picture, and how wide its foot is in world units; 0 lets everybody through.</summary>
public sealed record MapProp(string Picture, float Foot, float Size = 0.95f);

/// <summary>Light or shadow that lies over the ground here and there: beams, bands, stars.</summary>
/// <param name="Count">How many of them the map has.</param>
/// <param name="Size">Of the drawing.</param>
/// <param name="Drift">How far they go along with the viewer: 0 lies on the ground, 1 would stay on the screen.</param>
public sealed record MapVeil(string Picture, int Count, float Size = 1, float Alpha = 1, float Drift = 0);

/// <summary>How a place looks: one of the five of a land, that of its boss, or that of a battle mode.</summary>
/// <param name="Ground">Drawing of the ground and its colours: base, lit, dim, blade and bright blade.</param>
/// <param name="Path">Colours of the road from its rim to its middle; none where there is no road.</param>
/// <param name="Tint">The air at the far edge.</param>
/// <param name="Tall">Stands along the far edge and the sides.</param>
/// <param name="Low">Stands about, few and in unlike groups.</param>
/// <param name="Town">What fell through the rift: one group of them in each view.</param>
/// <param name="Flat">Lies on the ground.</param>
public sealed partial record MapLook(string Ground, string[] Path, string Tint, MapProp[] Tall, MapProp[] Low, MapProp[] Town, string[] Flat)
{
    /// <summary>What only this land has: one of them stands wherever one looks.</summary>
    public MapProp[] Marks { get; init; } = [];

    /// <summary>Not one of the battle modes.</summary>
    public bool IsLand { get; private init; }

    /// <summary>Closes the map at its far edge, side by side; the tall ones do where none is named.</summary>
    public MapProp[] Row { get; init; } = [];

    /// <summary>Large pictures on the ground, apart from each other.</summary>
    public string[] Patches { get; init; } = [];
    public MapVeil[] Veils { get; init; } = [];

    /// <summary>Colour of the light that the hero carries along where hardly any other is.</summary>
    public string Torch { get; init; } = "";

    /// <summary>Colour of the daylight: ground and things take it on, whoever walks there does not.</summary>
    public string Sun { get; init; } = "FFFFFF";

    /// <summary>How much lamps and all else that shines light up their surroundings: 0 in full daylight, 1 in the dark.</summary>
    public float Lamps { get; init; }

    /// <summary>Where the head of a thing as high as 1 throws its shadow, if that is long enough to see.</summary>
    public Vector2 Shadow { get; init; }

    /// <summary>Colours of the ring in which a boss is fought: floor and line, or the line alone on a floor like the ground.</summary>
    public string Ring { get; init; } = "";

    internal string RingColors
    {
        get
        {
            const float lighter = 0.1f;
            var floor = Color.Lerp(Base * Color.Hex(Sun), Color.White, lighter);
            return Ring.Contains(' ') ? Ring : $"{(int)(floor.R * 255):X2}{(int)(floor.G * 255):X2}{(int)(floor.B * 255):X2} {Ring}";
        }
    }

    static readonly MapProp Tree = new("prop-tree", 0.55f), Bush = new("prop-bush", 0.5f), Rock = new("prop-rock", 0.8f), Lamp = new("prop-lamp", 0.25f);
    static readonly MapProp Vending = new("prop-vending", 0.7f), Cone = new("prop-cone", 0.3f), Bench = new("prop-bench", 0.9f);
    static readonly MapProp Mailbox = new("prop-mailbox", 0.3f), Sign = new("prop-sign", 0.25f), BusStop = new("prop-busstop", 1.1f);
    static readonly MapProp Arcade = new("prop-arcade", 0.65f), Screen = new("prop-billboard", 0.6f), Pillar = new("prop-pillar", 0.6f);
    static readonly MapProp Pine = new("prop-pine", 0.5f), Mushroom = new("prop-mushroom", 0.5f), Palm = new("prop-palm", 0.4f), Horn = new("prop-horn", 0.7f);
    static readonly MapProp CubeTree = new("prop-cubetree", 0.5f), House = new("prop-house", 1.5f), Stall = new("prop-stall", 1.2f);
    static readonly MapProp Parasol = new("prop-parasol", 0.8f), Castle = new("prop-castle", 0.7f), Snowman = new("prop-snowman", 0.5f);
    static readonly MapProp Stump = new("prop-stump", 0.7f), Vent = new("prop-vent", 0.8f), Door = new("prop-door", 0.7f), Hay = new("prop-hay", 0.75f);

    // A drawing lists its colours; here are others for the same places.
    static readonly MapProp Ember = Rock with { Picture = "prop-rock:C98A92 8A4A5C 4E2440 FFF0A8 FF8A3A C8403A" };
    static readonly MapProp Charred = Tree with { Picture = "prop-tree:FFC48A E8684A 8A2848 8A5A62 4A2440" };
    static readonly MapProp Snowy = Pine with { Picture = "prop-pine:F4FBFF A8CFEC 4F7FB8 A8705A 5E3B4E" };
    static readonly MapProp Ice = Rock with { Picture = "prop-rock:FFFFFF C8DDF4 7F9CCB F4FBFF 8FD0FF 3A78D0" };
    static readonly MapProp Teal = Tree with { Picture = "prop-tree:9FF0D8 38B0A0 1C5F80 A08088 54406A" };
    static readonly MapProp Rose = Tree with { Picture = "prop-tree:FFD6F0 F08CCB 8A3F9E A88098 5E3B6E" };
    static readonly MapProp Violet = Rock with { Picture = "prop-rock:EBDDFF B79AE0 6C4FA6 FFE0FA F070D8 8A2FC0" };
    static readonly MapProp Pebble = Rock with { Picture = "prop-rock:FFF3DC DDBf98 A07A68 D8FFFA 43E6DC 1B86C9", Size = 0.7f };

    static readonly string[] Dirt = ["6DB85A", "B98E62", "E6CB93", "F0DBAA"];

    public static readonly MapLook Village = new("sand:E2CFAE E8D7B8 DAC6A2 C2A67E F4E8D0", ["CDB48C", "BC9C76", "EAD5B0", "F3E3C6"], "F6E6C8",
        [House, Tree, House, Tree], [Bush, Pebble, Bush], [Bench, Sign, Mailbox], ["decal-tuft:C2A67E", "decal-flowers", "decal-tuft:9AC46A"]);

    /// <summary>Under the town: polished floor, machines that still hum, shops that nobody has closed.</summary>
    static readonly MapLook Mall = new("slabs:D9C3DC E2D0E6 CCB3D0 A98DB4 F6E8FA", [], "EBD8F4",
        [Stall, Vending, Arcade, Pillar], [Bench, Mailbox, Cone], [Vending, Arcade, Screen], ["decal-tiles:EAD9EE B79CC0", "decal-tiles:F0E2C8 C9A88E"]);

    /// <summary>Evening at the edge of the town, whose people have left what they could find as a barricade.</summary>
    static readonly MapLook TownEdge = new("grass:BFCB6C C8D478 B4C163 96AC4E E6EE9C", ["98A850", "A9805A", "E8C58E", "F2D7A4"], "FFE0B0",
        [House, Tree with { Picture = "prop-tree:FFE9A0 F0A848 A85A48 A8705A 5E3B4E" }], [new("prop-fence", 1), Hay, Cone],
        [Sign, Lamp, Stall], ["decal-flowers:FFF3DC FF9A78", "decal-tuft:96AC4E"]);

    /// <summary>The guild's own court, with a lane to each of its crystals.</summary>
    static readonly MapLook Court = new("slabs:A6C4D0 B2CFDA 9AB8C6 7A98AC D4ECF2", ["7A98AC", "6C88A0", "C4DCE4", "D6E8EC"], "D6F0F4",
        [Pillar with { Picture = "prop-pillar" }, Teal], [Bush, Lamp], [Lamp, Sign, Bench], ["decal-tuft:7A98AC", "decal-crack:D8FFFA 7A98AC"]);

    /// <summary>A roof high over the town at night, close to the satellites.</summary>
    static readonly MapLook Roof = new("street:8088C4 8A93CE 757DB9 5E66A2 C6CEF6", [], "B8C0F4",
        [Screen, Pillar, Lamp], [Cone, Screen with { Size = 0.6f }], [Screen, Lamp, Vending], ["decal-grid", "decal-tiles:9AA2DA 5E66A2"])
    { Ring = "6A72B0 B8F4FF" };

    static readonly MapLook Rooms = new("pixels:74ACE2 82B7E9 679ED4 4E82BE DCFFFA", [], "C4E4FF",
        [CubeTree, Screen], [CubeTree with { Size = 0.7f }], [Arcade, Screen, Cone], ["decal-grid", "decal-grid"]);

    static readonly MapLook Dungeon = new("slabs:8E86C6 9990D0 8077BA 6C62A8 B4ADE4", [], "C9C0F0",
        [Pillar], [Pillar with { Size = 0.7f }, Violet], [Door, Lamp, Arcade], ["decal-crack:7DFFEE 5F569C"]);

    /// <summary>Where the world boss waits, and that of the guilds.</summary>
    static readonly MapLook Crater = new("rock:B2616E BC6D79 A25563 87414F FFB27C", [], "F0A08A",
        [Charred, Ember], [Horn, Vent, Ember], [Cone, Vending, Sign], ["decal-crack:FFC46A 4E1A38", "decal-crack:FF8A3A 4E1A38"])
    { Ring = "9C4E5E FFC07A" };

    static readonly MapLook Clearing = new("crystal:D690C8 DE9DD1 CB83BD B066A8 FFD8F4", [], "F0D8FF",
        [Rose, Violet], [Violet, Mushroom], [Door, Lamp, Vending], ["decal-crack:7DFFEE 8A4A94", "decal-flowers:FFE0FA 7DFFEE"])
    { Ring = "C077B4 FFE0FA" };

    /// <summary>By chapter; each has a file of its own, which tells its places on the way to the boss and the last one, his.</summary>
    static readonly Func<MapLook[]>[] lands =
    [
        FirstStepMeadow, CrashLandedStreet, ToastyHell, GlowingForest, DryBeach, OpenFreezer, StairlessTower, LoadingCity, MiddleOfRift,
        SunsetMeadow, LateNightStreet, OvertimeHell, MoonlitForest, StarfallBeach, AuroraFreezer, DarkTower, RebootedCity, BeyondRift,
    ];

    static readonly MapLook[]?[] known = new MapLook[lands.Length][];

    /// <summary>What colour most of the ground has.</summary>
    public Color Base => Color.Hex(Ground.Split(':')[1].Split(' ')[0]);

    /// <summary>Things are brighter than the ground, so that they stand out from it.</summary>
    public Color LightOnThings => Color.Lerp(Color.Hex(Sun), Color.White, 0.22f);

    /// <summary>On what lies on the ground: some of it shines by itself.</summary>
    public Color LightOn(string flat) => Color.Lerp(Color.Hex(Sun), Color.White, MapLamp.Of(flat) is null ? 0 : Lamps);

    /// <summary>Steps sound hard there.</summary>
    public bool IsPaved => Ground.Split(':')[0] is "slabs" or "street" or "pixels" or "fans" or "checker" or "circuit";

    /// <summary>Of a land's first place; the modes are played in the mall, in rooms of the virtual space and in the tower.</summary>
    public static MapLook Of(int chapter) => chapter switch
    {
        0 => Village,
        Modes.Arcade => Mall,
        Modes.Vr => Rooms,
        Modes.Dungeon => Dungeon,
        Modes.Satellite => Roof,
        Modes.Defense => TownEdge,
        Modes.GuildDefense => Court,
        Modes.Boss => Crater,
        Modes.Guild => Clearing,
        _ => PlacesOf(chapter)[0],
    };

    public static MapLook Of(ChapterCsvData stage) => stage.IsChapterField() ? PlacesOf(stage.chapter)[PlaceOf(stage)] : Of(stage.chapter);

    /// <summary>The stages before the boss share the land's places equally, in their order; he has the last one for himself.</summary>
    public static int PlaceOf(ChapterCsvData stage)
    {
        if (!stage.IsChapterField())
            return 0;

        var last = PlacesOf(stage.chapter).Length - 1;
        return stage.IsChapterBossField() ? last : (stage.num - 1) * last / (ChapterCsvData.dictList[stage.chapter].Count - 1);
    }

    /// <summary>A land beyond the last looks like the first ones again.</summary>
    static MapLook[] PlacesOf(int chapter)
    {
        var land = (chapter - 1) % lands.Length;
        return known[land] ??= [.. lands[land]().Select(static place => place with { IsLand = true })];
    }
}
