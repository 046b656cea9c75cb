namespace Orvantis.Tables;

/// <summary>A field stage with its numbers; levels rise by one a stage, from chapter 10 on by one every second stage.</summary>
public sealed record Stage(int Chapter, int Num, int Last, int Level, Monster First, Monster? Second, Drawable Skill, int SkillCount)
{
    const double MaterialsOfFirst = 0.3, MaterialGrowth = 1.35;
    static readonly string[] modesInTurn = ["Arcade", "Defense", "Vr", "Dungeon"];

    public bool IsBoss => Num == Last;
    public string Id => IdOf(Chapter, Num);
    public int ChapterNum => Chapter * 10000 + Num * 100;

    /// <summary>Kills that clear it; of shells, which take longest, twenty fewer will do.</summary>
    public int Kills => IsBoss ? 1 : Chapter switch
    {
        1 => 35 + 6 * Num,
        2 => 60 + 4 * Math.Min(Num, 30),
        _ => (First.Place == Bestiary.Shell ? 30 : 50) + 5 * Math.Min(Chapter, 10),
    };
    public int Gems => IsBoss ? 500 : Chapter switch { 1 => 100, 2 => 60, 3 => 100, _ => 20 };

    /// <summary>
    /// Battle mode that it pays keys of. From the defenses on growth hangs on the modes, and who plays on has used up the keys of the day:
    /// so for the rest of that land each stage opens a fight or two. The first key to the world boss comes as he does.
    /// </summary>
    public (string Mode, int Count)? Keys => (Chapter, Num) switch
    {
        _ when ChapterNum == OpensAfter.Boss => ("Boss", 1),
        (3, >= 5 and <= 20) => (modesInTurn[Num % modesInTurn.Length], 1),
        (3, > 20) when !IsBoss => (modesInTurn[Num % modesInTurn.Length], 2),
        _ => null,
    };

    public double Materials => MaterialsOfFirst * Math.Pow(MaterialGrowth, Chapter - 1);

    double Power => Math.Max(First.PowerAt(Level, isFirst: true), Second?.PowerAt(Level, isFirst: false) ?? 0);
    public double NeedPower => Level == 1 ? 0 : ThreeDigits(Math.Floor(0.15 * Power), 0);
    public double RecommendPower => ThreeDigits(Math.Floor(2 * Power), 0.5);

    public static string IdOf(int chapter, int num) => $"Chapter{chapter}_{num}";

    static double ThreeDigits(double number, double add)
    {
        var step = number > 4 ? Math.Pow(10, Math.Floor(Math.Log10(number) + 1) - 3) : 1;
        return Math.Round(step * Math.Floor(number / step + add), 6);
    }
}

public static class Stages
{
    public const int Chapters = 18;

    /// <summary>Levels by which the very first boss is ahead of his land: a newcomer in his rush would hardly notice him else.</summary>
    const int FirstBossAhead = 3;

    /// <summary>Chapter from which stages give copies of a rank's skills.</summary>
    static readonly int[] skillOpens = [1, 2, 3, 5, 9, 13];

    public static int LastOf(int chapter) => chapter == 1 ? 11 : 41;

    public static IReadOnlyList<Stage> All { get; } = [.. Make()];

    static IEnumerable<Stage> Make()
    {
        var (count, level) = (0, 0);
        for (var chapter = 1; chapter <= Chapters; chapter++)
            for (var num = 1; num <= LastOf(chapter); num++, count++)
            {
                level += chapter < 10 || num % 2 == 1 ? 1 : 0;
                var (isBoss, place, theme) = (num == LastOf(chapter), (num - 1) / 2 % 5, (chapter - 1) % Bestiary.Themes * Bestiary.Kinds);
                var first = Bestiary.All[theme + (isBoss ? Bestiary.Kinds - 1 : place)];
                var second = num % 2 == 0 ? Bestiary.All[theme + (place + 1) % 5] : null;

                // From chapter 7 on a boss keeps a trophy of its own.
                var isTrophy = isBoss && chapter > 6;
                var open = Skills.First.Where(skill => skillOpens[skill.Rank] <= chapter).ToList();
                var skill = isTrophy ? Skills.Trophies[chapter - 7] : open[count % open.Count];
                yield return new(chapter, num, LastOf(chapter), level + (isBoss && chapter == 1 ? FirstBossAhead : 0), first, second,
                    skill, isTrophy ? chapter - 6 : Skills.CopiesOfLevel[skill.Rank]);
            }
    }
}
