namespace Orvantis.Game;

// What he asks of his stats.
public partial class Character
{
    Rank RowRank => Rank.common;

    void EmptyEnergy() { }
    void FillEnergy() { }
}
