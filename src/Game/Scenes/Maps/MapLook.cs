namespace Orvantis.Game;

/// <summary>Something that stands on a map: its picture, and how wide its foot is in world units; 0 lets everybody through.</summary>
public sealed record MapProp(string Picture, float Foot, float Size = 0.95f);

/// <summary>How the maps of one theme look.</summary>
/// <param name="Ground">Drawing of the ground and its colours: base, lit, dim, blade and bright blade.</param>
/// <param name="Path">Colours of the road from its rim to its middle; none where there is no road.</param>
/// <param name="Tint">The air at the far edge.</param>
/// <param name="Tall">Stands along the far edge and the sides.</param>
/// <param name="Low">Stands about, few and in unlike groups.</param>
/// <param name="Town">What fell through the rift: one group of them in each view.</param>
/// <param name="Flat">Lies on the ground.</param>
public sealed record MapLook(string Ground, string[] Path, string Tint, MapProp[] Tall, MapProp[] Low, MapProp[] Town, string[] Flat)
{
    /// <summary>Colours of the ring in which a boss is fought: floor and line.</summary>
    public string Ring { get; init; } = "";

    static readonly MapProp Tree = new("prop-tree", 0.55f), Bush = new("prop-bush", 0.5f), Rock = new("prop-rock", 0.8f), Lamp = new("prop-lamp", 0.25f);
    static readonly MapProp Vending = new("prop-vending", 0.7f), Cone = new("prop-cone", 0.3f), Bench = new("prop-bench", 0.9f), Mailbox = new("prop-mailbox", 0.3f);
    static readonly MapProp Sign = new("prop-sign", 0.25f), BusStop = new("prop-busstop", 1.1f), Arcade = new("prop-arcade", 0.65f), Screen = new("prop-billboard", 0.6f);
    static readonly MapProp Pillar = new("prop-pillar", 0.6f), Pine = new("prop-pine", 0.5f), Mushroom = new("prop-mushroom", 0.5f), Palm = new("prop-palm", 0.4f);
    static readonly MapProp Horn = new("prop-horn", 0.7f), CubeTree = new("prop-cubetree", 0.5f), House = new("prop-house", 1.5f), Stall = new("prop-stall", 1.2f);
    static readonly MapProp Parasol = new("prop-parasol", 0.8f), Castle = new("prop-castle", 0.7f), Snowman = new("prop-snowman", 0.5f), Stump = new("prop-stump", 0.7f);
    static readonly MapProp Vent = new("prop-vent", 0.8f), Door = new("prop-door", 0.7f), Hay = new("prop-hay", 0.75f);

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
        [House, Tree with { Picture = "prop-tree:FFE9A0 F0A848 A85A48 A8705A 5E3B4E" }], [new("prop-fence", 1), Hay, Cone], [Sign, Lamp, Stall], ["decal-flowers:FFF3DC FF9A78", "decal-tuft:96AC4E"]);

    /// <summary>The guild's own court, with a lane to each of its crystals.</summary>
    static readonly MapLook Court = new("slabs:A6C4D0 B2CFDA 9AB8C6 7A98AC D4ECF2", ["7A98AC", "6C88A0", "C4DCE4", "D6E8EC"], "D6F0F4",
        [Pillar with { Picture = "prop-pillar" }, Teal], [Bush, Lamp], [Lamp, Sign, Bench], ["decal-tuft:7A98AC", "decal-crack:D8FFFA 7A98AC"]);

    /// <summary>A roof high over the town at night, close to the satellites.</summary>
    static readonly MapLook Roof = new("street:8088C4 8A93CE 757DB9 5E66A2 C6CEF6", [], "B8C0F4",
        [Screen, Pillar, Lamp], [Cone, Screen with { Size = 0.6f }], [Screen, Lamp, Vending], ["decal-grid", "decal-tiles:9AA2DA 5E66A2"])
    { Ring = "6A72B0 B8F4FF" };

    /// <summary>By theme, the meadow first.</summary>
    static readonly MapLook[] themes =
    [
        new("grass:86CE62 90D669 7CC55C 62B456 B0E67C", Dirt, "C4F0E8", [Tree], [Bush, Rock, Hay], [Vending, Lamp, Cone], ["decal-flowers", "decal-tuft", "decal-flowers"]),
        new("street:AAB4C8 B5BFD1 9DA8BE 8793AD CBD4E2", ["8E9AB4", "7F8AA6", "B9C0CF", "C6CCD9"], "CFDDF2", [Teal, BusStop, Lamp, Teal], [Bush, Cone, Mailbox], [Vending, Bench, Lamp], ["decal-tiles:C4CCDC 8793AD", "decal-tuft:7FA890"]),
        new("rock:B2616E BC6D79 A25563 87414F FFB27C", ["8E4152", "6E2F46", "C98078", "D8937F"], "F0A08A", [Charred, Ember], [Horn, Vent, Ember], [Cone, Vending, Sign], ["decal-crack:FFC46A 4E1A38", "decal-crack:FF8A3A 4E1A38"]),
        new("wood:6FC09A 7BCAA4 66B491 4C9A80 A6F0C8", ["4C9A80", "6F7A72", "B8B48E", "C8C4A0"], "BFE8F0", [Pine, Teal, Pine], [Mushroom, Bush, Stump], [Lamp, Sign, Mailbox], ["decal-tuft:4C9A80", "decal-flowers:FFD0F0 FFF6B0"]),
        new("sand:F0DBA6 F5E4B8 E8CF98 D2B27C FFF3D0", [], "D6F4F8", [Palm], [Pebble, Castle, Bush], [Parasol, Stall, Bench], ["decal-tuft:D2B27C", "decal-flowers:FFF3DC FF9AC4"]),
        new("snow:DCE9F6 E8F2FB CFDFF0 AFC6E0 FFFFFF", ["AFC6E0", "8FA8CC", "C3D4E8", "D3E0F0"], "EAF6FF", [Snowy], [Ice, Snowman, Ice], [Lamp, Vending, Mailbox], ["decal-tuft:AFC6E0", "decal-crack:B8F0FF 8FA8CC"]),
        new("slabs:8E86C6 9990D0 8077BA 6C62A8 B4ADE4", [], "C9C0F0", [Pillar], [Pillar with { Size = 0.7f }, Violet], [Door, Lamp, Arcade], ["decal-crack:7DFFEE 5F569C"]),
        new("pixels:74ACE2 82B7E9 679ED4 4E82BE DCFFFA", [], "C4E4FF", [CubeTree, Screen], [CubeTree with { Size = 0.7f }], [Arcade, Screen, Cone], ["decal-grid", "decal-grid"]),
        new("crystal:D690C8 DE9DD1 CB83BD B066A8 FFD8F4", ["B066A8", "8A4A94", "E6B4DC", "EFC6E6"], "F0D8FF", [Rose, Violet], [Violet, Mushroom], [Door, Lamp, Vending], ["decal-crack:7DFFEE 8A4A94", "decal-flowers:FFE0FA 7DFFEE"]),
    ];

    /// <summary>What colour most of the ground has.</summary>
    public Color Base => Color.Hex(Ground.Split(':')[1].Split(' ')[0]);

    /// <summary>Steps sound hard there.</summary>
    public bool IsPaved => Ground.Split(':')[0] is "slabs" or "street" or "pixels";

    /// <summary>The look of chapter 1 to 18; the modes are played in the mall, in rooms of the virtual space and in the tower.</summary>
    public static MapLook Of(int chapter) => chapter switch
    {
        0 => Village,
        Modes.Arcade => Mall,
        Modes.Vr => themes[7],
        Modes.Dungeon => themes[6],
        Modes.Satellite => Roof,
        Modes.Defense => TownEdge,
        Modes.GuildDefense => Court,
        Modes.Boss => themes[2] with { Path = [], Ring = "9C4E5E FFC07A" },
        Modes.Guild => themes[8] with { Path = [], Ring = "C077B4 FFE0FA" },
        _ => themes[(chapter - 1) % themes.Length],
    };
}
