namespace Orvantis.Game;

/// <summary>A row of the quest list.</summary>
public partial class QuestItem : Component
{
    public QuestCsvData? csvData;

    /// <summary>Taken off every target.</summary>
    public int offCountForDailyComplete;

    public int GetTargetCount(int nextLevel) => (csvData?.GetCount(nextLevel) ?? 0) - offCountForDailyComplete;
}
