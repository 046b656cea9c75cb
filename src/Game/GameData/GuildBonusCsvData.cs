namespace Orvantis.Game;

public sealed class GuildBonusCsvData
{
    public int idx;
}
