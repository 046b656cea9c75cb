/*
 * Maps monster names to a drawn creature, its colours, size and hat, and builds the scene object
 * from that. Build looks the name up through Of, loads the figure, and adds an aura for bosses and
 * a hat where there is one. Names ending in the suffix Later take the same look with the colours
 * of laterColors. Height uses the same tables, so that it agrees with what is built.
 */
namespace Orvantis.Game;

/// <summary>How a monster looks: one of the drawn creatures in its own colours, size and hat.</summary>
/// <param name="Figure">File of the creature, with colours for its slots.</param>
public sealed partial record MonsterLook(string Figure, float Size, string? Hat = null)
{
    /// <summary>
    /// These are sizes in the table and also the limits by which Build picks tempo and swing, so
    /// changing one alters both.
    /// </summary>
    const float Boss = 1.6f, Brute = 1.2f, Small = 0.8f;

    /// <summary>
    /// The order matters: NameOfLastMet counts the names before a monster and divides by six to
    /// find its land. RubberSlime has six before it, which gives 9 + 1 + 1 = 11. An entry put in
    /// between would shift all that follow, so names outside the lands stand at the end. The part
    /// of Figure before the colon must be a key of heads, or Height throws.
    /// </summary>
    static readonly Dictionary<string, MonsterLook> looks = new()
    {
        ["Slime"] = new("slime", Small),
        ["Poltergeist"] = new("poltergeist", 0.9f),
        ["Outlaw"] = new("outlaw", 1),
        ["Cube"] = new("cube", 0.9f),
        ["CubeGolem"] = new("cube-golem", Brute),
        ["SlimeKing"] = new("slime:F2FFD0 7FD86E 2F9A66 FFF08A", Boss, "crown"),

        ["RubberSlime"] = new("slime:FFE0B0 FF9A4A B5561F FFF6B0", Small, "cone"),
        ["LampGhost"] = new("poltergeist:FFFFFF C4DCFF 5F7FC8 FFC93A", 0.9f),
        ["StreetOutlaw"] = new("outlaw:35A8C8 1F5F90 FF7A9C C73A5A FFD23F E08A2A", 1),
        ["CubeMachine"] = new("cube:FFB0A0 E8485A A83050 6A1A48 FFF3B0", 0.9f),
        ["ConcreteGolem"] = new("cube-golem:F4F6FC B4BCCC 7A849C 525C78 FFC93A FF9A4A", Brute, "cone"),
        ["OutlawBoss"] = new("outlaw:2F3350 1E2038 FFC93A E08A2A 7DFFEE 22A6C8", Boss, "crown"),

        ["LavaSlime"] = new("slime:FFE9A0 FF8A3A B52A4A FFF08A", Small),
        ["FireSpirit"] = new("fire-spirit", 0.9f),
        ["HellOutlaw"] = new("outlaw:C8403A 7A1F3A 4E2440 2A1430 FF9A4A C8403A", 1, "horns"),
        ["CoalCube"] = new("cube:8A7A94 5A4A68 3E3050 241A34 FF8A3A", 0.9f),
        ["MagmaGolem"] = new("cube-golem:B08A94 7A5060 52304A 341C34 FFB040 FF6A3A", Brute),
        ["Dragon"] = new("dragon", 1.45f, "crown"),

        ["MossSlime"] = new("slime:E4FFC0 7CCB5A 2F7F5A FFF6B0", Small, "leaf"),
        ["LifeSpirit"] = new("fire-spirit:FBFFD0 C6F070 4CC070 1B7A72", 0.9f),
        ["PoacherOutlaw"] = new("outlaw:5F9A5A 2F6248 E39A55 9A4F38 A86848 5E3B4E", 1, "straw"),
        ["Mimic"] = new("mimic", 0.95f),
        ["RootGolem"] = new("cube-golem:E8C8A0 B08058 7A5040 4E3038 B0FF8A 5CCB6A", Brute, "leaf"),
        ["MimicKing"] = new("mimic:5FBF8A 2A6A5E FFF0A0 E8A83A FF6F9C", 1.55f, "crown"),

        ["JellySlime"] = new("slime:FFE6F2 FF8FBE C23A92 FFF08A", Small),
        ["WaterSpirit"] = new("fire-spirit:F2FFFF 8FE9FF 2FA0F5 2A4FC8", 0.9f),
        ["SurfOutlaw"] = new("outlaw:FFB04A E0702A 7DFFEE 22A6C8 FFE08A D89A3A", 1),
        ["SandCube"] = new("cube:FFF6D8 EBC884 C0925A 8A5E4A 7DFFEE", 0.9f, "straw"),
        ["CoralGolem"] = new("cube-golem:FFE0D8 FF9A8A D0586A 8A3058 D8FFFA 35E0DC", Brute),
        ["SeaDragon"] = new("dragon:B8F4FF 38A8E0 2058A8 F2FFF6 A8E4D0 FFF2D8 1F8A86", 1.45f, "crown"),

        ["IceSlime"] = new("slime:FFFFFF A8DCFF 4A84D0 D8FFFA", Small, "beanie"),
        ["SnowGhost"] = new("poltergeist:FFFFFF E4F2FF 8FB0DC 5FB8FF", 0.9f),
        ["SkiOutlaw"] = new("outlaw:E84A6A A02850 FFFFFF B9C4F5 5FB8FF 2C5AD0", 1, "beanie"),
        ["IceCube"] = new("cube:FFFFFF BDE4FF 7AB4E8 4A78C0 FFFFFF", 0.9f),
        ["IceGolem"] = new("cube-golem:FFFFFF C4DCF4 84A8D8 5070B0 7DFFEE E8F8FF", Brute),
        ["FrostDragon"] = new("dragon:FFFFFF A0CCF4 5070C0 F8FCFF C4DCF4 D8FFFA 4A50B0", 1.45f, "crown"),

        ["NightSlime"] = new("slime:D8C8FF 7A62D8 33276E 7DFFEE", Small),
        ["DarkSpirit"] = new("fire-spirit:F0D8FF B98AF5 6A45C8 34206E", 0.9f),
        ["KnightOutlaw"] = new("outlaw:A9B6D6 5F6C96 F4564F A83050 8A5BC8 5A3594", 1, "helm"),
        ["VaultMimic"] = new("mimic:9AA4D0 4A508A FFE08A D8963A C583FF", 0.95f),
        ["PillarGolem"] = new("cube-golem:E8E4FF A9A2DC 736AB0 4A4086 FFC93A 7DFFEE", Brute),
        ["GolemKing"] = new("cube-golem:FFF0C0 E8B04A B0702A 6E3E30 F070D8 FF6F9C", 1.7f, "crown"),

        ["PixelSlime"] = new("slime:D8FFFA 43D8C8 1B78B8 FFFFFF", Small, "antenna"),
        ["GlitchGhost"] = new("poltergeist:FFFFFF 9FF8F0 2A8FD0 F070D8", 0.9f),
        ["HackerOutlaw"] = new("outlaw:2A8FD0 1E4A90 2A2F5A 1A1F4A 7DFFEE 22A6C8", 1, "antenna"),
        ["DataCube"] = new("cube:D8FFFA 5FD0E8 3A88D0 2A4F98 F070D8", 0.9f),
        ["ServerGolem"] = new("cube-golem:8FA8E8 4A5CB0 303A80 1E2358 7DFFEE 35C98A", Brute, "antenna"),
        ["CubeKing"] = new("cube:FFE3EC FF6F9C BC2A82 701A60 7DFFEE", 1.75f, "crown"),

        ["RiftSlime"] = new("slime:FFE0FA F070D8 8A2FC0 D8FFFA", Small, "crystal"),
        ["LightSpirit"] = new("fire-spirit:FFFFFF FFF7B8 FFD23F F08A2A", 0.9f),
        ["RiftOutlaw"] = new("outlaw:F070D8 8A2FC0 7DFFEE 22A6C8 FFFFFF C4B0E8", 1, "crystal"),
        ["RiftMimic"] = new("mimic:D06AC8 6A2A80 D8FFFA 35B8D0 FFC93A", 0.95f),
        ["CrystalGolem"] = new("cube-golem:FFE0FA E890DC A048B0 602878 7DFFEE D8FFFA", Brute, "crystal"),
        ["RiftDragon"] = new("dragon:FFD0F8 B040D0 502090 E8FFFC 8FE0E8 FFF6B0 22A6C8", 1.5f, "crown"),

        ["WorldBoss"] = new("dragon:FFC08A C8403A 6A1A48 FFE9A0 FF9A4A FFF6B0 8A2FC0", 1.9f, "crown"),
        ["GuildBoss"] = new("dragon:E8FFFC 35C9A8 1B5F90 FFF6B0 FFC93A FFFFFF E08A2A", 1.9f, "crown"),
        ["SatelliteBoss"] = new("cube-golem:FFFFFF B4BCCC 5F6C96 303A80 FF5468 7DFFEE", 1.9f, "crown"),
    };

    /// <summary>
    /// Unit turns drawing units into world units. A Slime is 0.8 * 193 * 0.0075 = 1.158 high; the
    /// SlimeKing is 1.6 * 193 * 0.0075 = 2.316, plus 0.5 for the crown, which isn't scaled by Size.
    /// </summary>
    const float Unit = 0.0075f, Crown = 0.5f;

    // How tall each creature is, and where a hat sits on it: its bone, the place above it, and the hat's size. In drawing units.
    static readonly Dictionary<string, (float Tall, string Bone, Vector2 Place, float Size)> heads = new()
    {
        ["slime"] = (193, "body", new(4, 150), 0.55f),
        ["cube"] = (246, "body", new(-4, 104), 0.6f),
        ["cube-golem"] = (298, "head", new(6, 56), 0.6f),
        ["outlaw"] = (290, "head", new(6, 96), 0.7f),
        ["fire-spirit"] = (283, "flame-body", new(0, 150), 0.5f),
        ["poltergeist"] = (274, "hat", new(0, 80), 0.5f),
        ["mimic"] = (269, "lid", new(58, 66), 0.7f),
        ["dragon"] = (289, "head", new(0, 90), 0.6f),
    };

    /// <summary>
    /// Holds the plain names only; those with the suffix are not listed, though Of understands
    /// them.
    /// </summary>
    public static IReadOnlyCollection<string> Names => looks.Keys;

    /// <summary>
    /// "SlimeKing_Later" finds SlimeKing, keeps its size and crown, and swaps the colours after
    /// "slime:" for those of laterColors. An unknown stem gives null before the colours are read. A
    /// known one must have an entry there, which NameIn and NameOfLastMet check before they add the
    /// suffix.
    /// </summary>
    public static MonsterLook? Of(string name) => name.EndsWith(Later)
        ? Of(name[..^Later.Length]) is { } look ? look with { Figure = $"{look.Creature}:{laterColors[name[..^Later.Length]]}" } : null
        : looks.GetValueOrDefault(name);

    /// <summary>The drawn one, whatever its colours.</summary>
    public string Creature => Figure.Split(':')[0];

    /// <summary>
    /// The crown alone decides, not the size: the Dragon counts as a boss at 1.45, below the Boss
    /// constant. It brings the aura, the slower tempo, the smaller swing and the extra height.
    /// </summary>
    bool IsBoss => Hat == "crown";

    /// <summary>From the feet to the top of the head, in the world.</summary>
    public float Height => Size * heads[Creature].Tall * Unit + (IsBoss ? Crown : 0);

    /// <summary>The figure "Model", standing on its own place; null for an unknown name.</summary>
    public static SceneObject? Build(string name) => Of(name)?.Build();

    SceneObject Build()
    {
        // The crown is asked first because bosses are also larger than Brute. After that the big
        // ones move slower and the small ones faster: a golem of 1.2 gets 0.85, a slime of 0.8
        // gets 1.15, and a cube of 0.9 stays at 1.
        var view = new SkeletonView
        {
            Data = Assets.Get<SkeletonData>("Rig/" + Figure),
            Tempo = IsBoss ? 0.7f : Size >= Brute ? 0.85f : Size <= Small ? 1.15f : 1,
            Swing = IsBoss ? 0.9f : Size <= Small ? 1.1f : 1,
        };
        // The size sits on the model, so aura and hat, being its children, grow with it.
        var model = new SceneObject("Model") { LocalScale = new(Size), Components = [view] };
        if (IsBoss)
        {
            // Its order of -1 puts the aura beneath the hat, which has 1.
            model.Children.Add(new("Aura")
            {
                Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Fx/boss-aura"), Order = -1 }, new BossAura { size = 0.94f }],
            });
        }
        // The place is looked up by creature, so all recoloured variants share one. A creature
        // missing from heads is built without its hat.
        if (Hat is not null && heads.TryGetValue(Creature, out var head))
        {
            // For the RubberSlime the cone gets scale 0.55, which the model's 0.8 turns into 0.44,
            // and a place of (4, 150) * 0.0075 = (0.03, 1.125) on the bone "body". A crown comes
            // from the effects, every other hat from the file named by Hat.
            model.Children.Add(new("Hat")
            {
                LocalScale = new(head.Size),
                Components =
                [
                    new SpriteView { Sprite = Assets.Get<Sprite>(IsBoss ? "Fx/boss-crown" : "Rig/hats/" + Hat), Order = 1 },
                    new OnBone { view = view, bone = head.Bone, place = head.Place * Unit },
                ],
            });
        }
        return model;
    }
}
