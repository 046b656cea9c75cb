namespace Orvantis.Tables.Simulation;

/// <summary>The 32 grades of one kind of item under average luck: copies in hand, copies ever had, levels.</summary>
public sealed class Ladder
{
    public readonly double[] Copies = new double[Grades.Count], Had = new double[Grades.Count];
    public readonly int[] Level = new int[Grades.Count];

    public IEnumerable<int> Owned => Enumerable.Range(0, Grades.Count).Where(idx => Had[idx] >= 1);
    public int Best => Owned.LastOrDefault(-1);

    public void Add(int idx, double count)
    {
        Copies[idx] += count;
        Had[idx] += count;
    }

    /// <summary>Five make one of the next grade.</summary>
    public void Combine(int idx)
    {
        var fives = (int)(Copies[idx] / 5);
        if (fives == 0 || idx == Grades.Count - 1)
            return;
        Copies[idx] -= 5 * fives;
        Add(idx + 1, fives);
    }

    public void Upgrade(int idx, int limit = 100)
    {
        for (int cost; Level[idx] < limit && Copies[idx] >= (cost = 5 * (Level[idx] + 1)); Level[idx]++)
            Copies[idx] -= cost;
    }
}
