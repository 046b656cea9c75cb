/*
 * Estimates the chapter stage, power and upgrade an ordinary player has by a given day,
 * interpolating between rows of the Progress table. Rows keep the stage as a running count and
 * power as a logarithm, so that At can blend both linearly before From converts them back. The
 * search in At needs the rows in ascending order of day.
 */
namespace Orvantis.Server;

/// <summary>How far a player has come after so many days of ordinary play.</summary>
public readonly record struct Standing(int ChapterNum, double Power, int Upgrade);

/// <summary>The road of the ordinary player, from our own table.</summary>
public sealed class Progress(Settings settings)
{
    const int StagesOfFirstChapter = 11, StagesOfChapter = 41;

    readonly (double Day, double Stage, double LogPower, double Upgrade)[] steps = [.. Csv.ReadWorld(settings, "Progress", static row =>
        (row.Number("day"), (double)Place((int)row.Positive("chapter"), (int)row.Positive("stage")), Math.Log(row.Positive("power")), row.Number("upgrade")))];

    public Standing At(double day)
    {
        if (steps.Length == 0)
            return new(10100, 1, 1);
        // -1 means no row is later, so the last one holds; 0 means the day lies before the table,
        // so the first one does.
        var next = Math.Clamp(Array.FindIndex(steps, step => step.Day > day), -1, steps.Length - 1);
        if (next <= 0)
            return From(next < 0 ? steps[^1] : steps[0]);

        var (a, b) = (steps[next - 1], steps[next]);
        var part = (day - a.Day) / (b.Day - a.Day);
        return From((day, a.Stage + (b.Stage - a.Stage) * part, a.LogPower + (b.LogPower - a.LogPower) * part, a.Upgrade + (b.Upgrade - a.Upgrade) * part));
    }

    static Standing From((double Day, double Stage, double LogPower, double Upgrade) step) =>
        new(Number((int)step.Stage), Math.Exp(step.LogPower), (int)step.Upgrade);

    /// <summary>Stages counted through all chapters, from 0.</summary>
    public static int Place(int chapter, int stage) => (chapter == 1 ? 0 : StagesOfFirstChapter + (chapter - 2) * StagesOfChapter) + stage - 1;

    /// <summary>
    /// Undoes Place: place 10 gives 11100, the last stage of chapter 1, and place 11 gives 20100.
    /// </summary>
    static int Number(int place) => place < StagesOfFirstChapter
        ? 10000 + (place + 1) * 100
        : (2 + (place - StagesOfFirstChapter) / StagesOfChapter) * 10000 + ((place - StagesOfFirstChapter) % StagesOfChapter + 1) * 100;
}
