namespace Orvantis.Game;

// Lands ten to eighteen are the first nine at another hour, and their monsters wear colours that stand out there.
public sealed partial record MonsterLook
{
    const string Later = "_Later";
    const int Lands = 9, KindsOfLand = 6;

    /// <summary>Of that chapter's own look, if the monster has one there.</summary>
    public static string NameIn(int chapter, string monster) =>
        chapter is > Lands and < Modes.First && laterColors.ContainsKey(monster) ? monster + Later : monster;

    /// <summary>As the player knows it best: its pictures change with his first step into the later land.</summary>
    public static string? NameOfLastMet(string? monster)
    {
        if (monster is null || !laterColors.ContainsKey(monster) || User.instance is not { userInfo: { } record })
            return monster;

        var land = Lands + 1 + looks.Keys.TakeWhile(name => name != monster).Count() / KindsOfLand;
        var wasThere = Math.Max(record.clearedChapterNum, record.currentChapterNum) >= ChapterCsvData.dictList[land][0].chapterNum;
        return wasThere ? monster + Later : monster;
    }

    /// <summary>For the slots of its drawing, land by land.</summary>
    static readonly Dictionary<string, string> laterColors = new()
    {
        // Rose and plum of the sky before a green meadow.
        ["Slime"] = "FFE0EC F0609C 8A2A7E FFE9A0",
        ["Poltergeist"] = "F4F4FF B0B4F8 5648B0 FF7A9C",
        ["Outlaw"] = "D8486A 822A5C 7DFFEE 22A6C8 FFD23F E08A2A",
        ["Cube"] = "FFDCF4 D070C0 843A9C 4E2878 FFE08A",
        ["CubeGolem"] = "FFECE4 D89AB0 96588E 5E3874 FFF08A FF9A78",
        ["SlimeKing"] = "F0DCFF B070F0 5430A0 FFE08A",

        // Signs and lamps at midnight.
        ["RubberSlime"] = "F8FFC8 C8F040 3A9A78 FFFFFF",
        ["LampGhost"] = "FFFFF0 FFE87A E08A5A 35D0D0",
        ["StreetOutlaw"] = "FF7AB8 B03488 7DFFEE 22A6C8 FFF08A F0A030",
        ["CubeMachine"] = "E0FFFC 5CECE4 2E9CCC 2E5C9C FF6F9C",
        ["ConcreteGolem"] = "FFFCDC F8E08C C8946C 80526C FF6FB0 7DFFEE",
        ["OutlawBoss"] = "F4F0FF B8ACE4 FF5F8C B02A60 7DFFEE 22A6C8",

        // Too hot to be red, and white collars in a black office.
        ["LavaSlime"] = "F0FFFF 7FD8FF 4A5AD0 FFFFFF",
        ["FireSpirit"] = "FFFFFF C8F4FF 58B8FF 4A48C8",
        ["HellOutlaw"] = "ECF0FC A4ACD0 FF5468 B02A50 5FC8FF 3A58C0",
        ["CoalCube"] = "FFF0C8 FFB850 D0603A 8A2E40 7DFFEE",
        ["MagmaGolem"] = "F0F4FF B4C0E0 747CB0 464878 7DFFEE FFC93A",
        ["Dragon"] = "FFF6D0 FFC84A D0603A FFFFFF FFE0B0 D8F4FF 3A7AE0",

        // Silver, and the yellow of the moon.
        ["MossSlime"] = "FFFFFF DCDCFA 8E7ED0 FFF6B0",
        ["LifeSpirit"] = "FFFFFF FFF8C8 FFDC74 D08A5A",
        ["PoacherOutlaw"] = "CC92EC 7E4EB4 FFF08A E0A84A F4F6FF B0B8E0",
        ["Mimic"] = "DCE0F6 8E90C4 FFF6B0 E0B86A FF8FBE",
        ["RootGolem"] = "FFE8EE E8ACC0 A06498 643E78 FFF6B0 FFB8DC",
        ["MimicKing"] = "B88AF4 6040B0 FFFFFF C8C8F0 7DFFEE",

        // What fell from the sky still glows.
        ["JellySlime"] = "FFFFDC FFE050 F08A3A FFFFFF",
        ["WaterSpirit"] = "FFFFFF FFDCF8 F490E4 9050C4",
        ["SurfOutlaw"] = "7DFFEE 22A6C8 FFE050 F08A3A FF8FBE C23A92",
        ["SandCube"] = "ECFFFF 8CE8F4 489CD8 3058A0 FFF6B0",
        ["CoralGolem"] = "FFF8E0 FFD88C E09468 94506A 7DFFEE FF8FBE",
        ["SeaDragon"] = "FFE4F8 F884D0 A2389E FFFFF0 FFE0A0 FFF6B0 4A6AE8",

        // The green and violet that drift over the snow.
        ["IceSlime"] = "F8FFE0 A4F48A 1F9A80 FFFFFF",
        ["SnowGhost"] = "FFFFFF F0DCFF A878E4 7DFFAA",
        ["SkiOutlaw"] = "64E890 1F9A78 FFE08A F09A3A FF8FD0 B03AA0",
        ["IceCube"] = "FFECFF F8B4F4 B868D4 703EA0 D8FFFA",
        ["IceGolem"] = "F8FFF4 C8F8D8 62C4A8 2E808E FF8FD0 FFE08A",
        ["FrostDragon"] = "FFF0FF E09AF8 7440B8 F8FFF4 C0F4D8 FFFFFF 2AC090",

        // Somebody has to bring the light along.
        ["NightSlime"] = "FFF8D8 FFC860 D0603A FFFFFF",
        ["DarkSpirit"] = "FFFFFF ECF8FF 9CD0FF 5A74DC",
        ["KnightOutlaw"] = "FFE9A0 D8963A F4564F A83050 FFFFFF C4CCF0",
        ["VaultMimic"] = "F8D898 B47C50 D8FFFA 35D0D0 FF6F9C",
        ["PillarGolem"] = "FFFFFF E8ECF8 A8ACD6 7074B0 FFC93A FF9A4A",
        ["GolemKing"] = "FFE3EC FF7A9C B83A78 6A2060 FFF08A 7DFFEE",

        // Warm colours of a first start, on a screen of deep blue.
        ["PixelSlime"] = "FFF0C8 FFB040 E0503A FFFFFF",
        ["GlitchGhost"] = "FFFFFF FFB4DC D8489C 7DFF8A",
        ["HackerOutlaw"] = "64F090 1F9A68 FFF08A E0A030 FF6F9C B02A78",
        ["DataCube"] = "F8FFD8 C0F45C 50B058 2E705C FF6F9C",
        ["ServerGolem"] = "FFF0DC FFB888 C4705E 743E60 7DFF8A FFE050",
        ["CubeKing"] = "FFFBD0 FFD83A E8782A 98384A 7DFFEE",

        // Behind the rift even white shines.
        ["RiftSlime"] = "F0FFFF 7DF8F0 2A80D8 FFE0FA",
        ["LightSpirit"] = "FFFFFF FFE4F8 FF8CCC B436A4",
        ["RiftOutlaw"] = "ECF0FF A4ACE4 FFD23F E08A2A 7DFFEE 22A6C8",
        ["RiftMimic"] = "6CE0EC 2E78C0 FFFFFF D0B8F8 FF6F9C",
        ["CrystalGolem"] = "FFFFFF D0F8FA 78C0E4 4670B4 FFB0F0 FFF6B0",
        ["RiftDragon"] = "FFFFFF E4ECFF 9090E4 FFE0FA FFA8E8 FFF6B0 F060C8",
    };
}
