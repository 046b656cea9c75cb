using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>What a place in a ranking pays: the first row whose place is not better.</summary>
public sealed class RankRewards(string content)
{
    readonly List<(string Board, int Place, string Rewards)> rows = [.. Csv.Read(Path.Combine(content, "World", "RankRewards.csv"))
        .Select(row => (row.Text("board"), row.Int("place"), row.Rewards("rewards")))];

    public JsonArray? For(string board, int place) =>
        rows.FirstOrDefault(row => row.Board == board && place <= row.Place).Rewards is { } rewards ? Rewards.Parse(rewards) : null;
}
