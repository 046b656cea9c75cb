namespace Orvantis.Game;

// What he asks of his stats.
public partial class Character
{
    Rank RowRank => attributeContainer?.csvData?.rank ?? Rank.common;

    void EmptyEnergy() => attributeContainer?.SetCurrentEp(0);
    void FillEnergy() => attributeContainer?.SetCurrentEp(attributeContainer.maxEp);
}
