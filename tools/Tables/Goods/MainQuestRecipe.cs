namespace Orvantis.Tables;

/// <summary>
/// The road through the game: each thing is asked for when the player has just come by what it needs.
/// Records hold the place in this line, so whoever stands there has to find a goal within his reach: one may become easier, or new ones follow at the end.
/// Where the line itself changes, a step of the server's Schema moves the players along, as 003.sql does.
/// </summary>
public sealed class MainQuestRecipe : Recipe
{
    const int FirstLandAfterLessons = 3;
    const int SmallGift = 30, Gift = 50, BigGift = 200, SatelliteKeys = 100;

    /// <summary>Their bosses leave what they cost, each twice as much as the one before. Further ones are a matter of months, and no goal.</summary>
    const int SatellitesAskedFor = 3;

    /// <summary>
    /// Which of every ten stages to clear, from chapter 3 on. Shells and brutes stand behind the fourth, and in later lands each takes a visit or two.
    /// </summary>
    static readonly int[][] stagesOfTen = [[10], [5, 10], [4, 6, 8, 10], [3, 5, 6, 7, 8, 10]];

    /// <summary>Levels to have there.</summary>
    static readonly int[] liberations = [5, 10, 18, 36, 55, 75, 95, 110, 125, 140, 155, 170, 185, 200, 215, 230];
    static readonly int[] jumps = [8, 25, 32, 38, 45, 52, 60, 66, 72, 78, 83, 88, 93, 97, 101, 105];

    readonly Sheet sheet = new();

    public override string Name => "MainQuest";

    /// <summary>For satellites, by the boss of that land.</summary>
    public static int KeysOf(int chapter) => (chapter - FirstLandAfterLessons) switch
    {
        >= 0 and < SatellitesAskedFor and var step => SatelliteKeys << step,
        >= SatellitesAskedFor and var step when step < Skills.OfSatellites.Length => SatelliteKeys,
        _ => 0,
    };

    public override Sheet Make()
    {
        FirstSteps();
        FirstTools();
        Modes();
        for (var chapter = FirstLandAfterLessons; chapter <= Stages.Chapters; chapter++)
            Land(chapter);
        return sheet;
    }

    void FirstSteps()
    {
        Add("killMonster", 1, Prize.Gems(SmallGift));
        Add("attack", 3, Prize.Gems(SmallGift));
        Clear(1, 1, Prize.Item(EquipmentRecipe.GearId(0, 0)));
        Add("equipEquipment", 1, Prize.Gems(SmallGift));
        Add("life", 5, Prize.Gems(SmallGift));
        Add("monster", 1, Prize.Gems(Gift));
        Clear(1, 2, Prize.Gems(SmallGift));
        Add("equipSkill", 1, Prize.Cube(11, "Skill"));
        Clear(1, 4, Prize.Cube(11, "Equipment"));
        Add("summonEquipment", 11, Prize.Gems(Gift));
        Add("getBuff4", 1, Prize.Gems(Gift));
        Add("armor", 10, Prize.Gems(SmallGift));
        Add("upgradeSkill", 1, Prize.Gems(Gift));
    }

    void FirstTools()
    {
        Clear(1, 7, Prize.Cube(11, "Drone"));
        Add("summonDrone", 11, Prize.Gems(SmallGift));
        Add("equipDrone", 1, Prize.Gems(Gift));
        Clear(1, 9, new("arcadeTicket", 2));
        Mode("clearArcade", new("cpu", 200));
        Add("createComputer", 1, new("cpu", 200));
        new Quest("main_upgradeComputer", "main", "useCpu", 2, Prize.Gems(Gift)).AddTo(sheet);
        Clear(1, 11, Prize.Gems(BigGift));
        Add("createNano", 1, Prize.Gems(Gift));
        Add("equipNano", 1, Prize.Gems(Gift));
    }

    void Modes()
    {
        Clear(2, 5, new("vrTicket", 2));
        Mode("clearVr", new("powerCoin", 150));
        Add("startLiberation", 1, Prize.Gems(Gift));
        Add("combineEquipment", 5, Prize.Gems(Gift));
        Clear(2, 10, Prize.Cube(34, "Equipment"));
        Add("setBonus", 1, Prize.Gems(Gift));
        Clear(2, 15, new("dungeonTicket", 2));
        Mode("clearDungeon", new("quantum", 150));
        Add("tryQuantumJump", 1, Prize.Gems(Gift));
        Clear(2, 19, Prize.Cube(11, "Amplifier"));
        Add("summonAmplifier", 11, Prize.Gems(Gift));
        Clear(2, 25, Prize.Cube(34, "Equipment"));
        Clear(2, 33, Prize.Cube(34, "Drone"));
        Clear(2, 41, Prize.Gems(BigGift));
        Add("enterBoss", 1, new("darkMatter", 100));
        Add("special", 1, Prize.Gems(Gift), derived: true);
        Clear(3, 5, new("defenseTicket", 2));
        Mode("clearDefense", new("abilityCoin", 100));
        Add("ability", 1, Prize.Gems(Gift));
    }

    /// <summary>A few stages at a time, something to grow after every ten, and at the end the boss and what he guards.</summary>
    void Land(int chapter)
    {
        var step = chapter - FirstLandAfterLessons;
        for (var num = 1; num < Stages.LastOf(chapter); num++)
            if (stagesOfTen[Math.Min(step, stagesOfTen.Length - 1)].Contains((num - 1) % 10 + 1))
                switch (num)
                {
                    case 10:
                        Clear(chapter, num, Prize.Cube(34, "Equipment"));
                        Grow(chapter, "liberation", liberations[step], Prize.Gems(Gift));
                        break;
                    case 20:
                        Clear(chapter, num, Prize.Cube(34, "Drone"));
                        if (step < Bestiary.Themes)
                            Grow(chapter, "setMonster", 1, Prize.Item("Journal", 100), step + 1);
                        break;
                    case 30:
                        Clear(chapter, num, Prize.Cube(34, "Skill"));
                        Grow(chapter, "quantumJump", jumps[step], Prize.Gems(Gift));
                        break;
                    default:
                        Clear(chapter, num, Prize.Gems(Gift));
                        break;
                }

        Clear(chapter, Stages.LastOf(chapter), KeysOf(chapter) is > 0 and var keys ? Prize.Item("SatelliteKey", keys) : Prize.Gems(BigGift));
        if (step < SatellitesAskedFor)
            Grow(chapter, "attackSatellite", 1, Prize.Cube(34, "Amplifier"), step + 1);
    }

    /// <summary>Lessons bear the name of their mission, by which guides and screens know them.</summary>
    void Add(string mission, int count, Prize prize, bool derived = false)
    {
        var id = "main_" + mission;
        if (sheet.Rows.Any(row => row["uniqueId"] == id))
            id += $"_{count}";
        new Quest(id, "main", mission, count, prize) { IsDerived = derived }.AddTo(sheet);
    }

    /// <summary>Records know under its id that it was claimed: who moves one to a later place has to give it a new id.</summary>
    void Grow(int chapter, string mission, int count, Prize prize, int num = 0) =>
        new Quest($"main_{mission}_land{chapter}", "main", mission, count, prize) { Num = num, IsDerived = true }.AddTo(sheet);

    void Clear(int chapter, int num, Prize prize)
    {
        var stage = chapter * 10000 + num * 100;
        new Quest($"main_clearChapter_{stage}", "main", "clearChapter", 1, prize) { Num = stage }.AddTo(sheet);
    }

    void Mode(string mission, Prize prize) => new Quest($"main_{mission}_1", "main", mission, 1, prize) { Num = 1 }.AddTo(sheet);
}
