using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>Rankings that pay when their day or week is over; records use these names.</summary>
public enum PaidRanking { boss, chapter, guild, defense }

/// <summary>What a place in a ranking pays: the first row whose place is not better.</summary>
public sealed class RankRewards(Settings settings, GameTables tables)
{
    readonly List<(PaidRanking Board, double Place, JsonArray Rewards)> rows = Csv.ReadWorld(settings, "RankRewards", row =>
        (row.OneOf<PaidRanking>("board"), row.Positive("place"), Rewards.Read(row, "rewards", tables)));

    public JsonArray? For(PaidRanking board, int place) =>
        (JsonArray?)rows.FirstOrDefault(row => row.Board == board && place <= row.Place).Rewards?.DeepClone();
}
