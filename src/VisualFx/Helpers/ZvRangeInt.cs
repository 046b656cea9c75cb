namespace Orvantis.VisualFx;

/// <summary>Whole numbers from start to end, both included.</summary>
public record struct ZvRangeInt(int start, int end)
{
    public readonly int Length => end - start + 1;
}
