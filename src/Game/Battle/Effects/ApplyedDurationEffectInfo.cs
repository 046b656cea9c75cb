namespace Orvantis.Game;

/// <summary>A running effect that a hero takes along to the next map.</summary>
public sealed record ApplyedDurationEffectInfo(string templateName, int rank, float remainTime);
