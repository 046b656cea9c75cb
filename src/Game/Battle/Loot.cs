namespace Orvantis.Game;

/// <summary>What fallen monsters leave behind.</summary>
public sealed partial class Loot : Component
{
    /// <summary>Drops of that many kills on a stage; the next call refills the list.</summary>
    public static List<QELReward> GetLoots(ChapterCsvData chapterData, CharacterCsvData? rmobData, int lootCount, bool useDropModRate, string? mobName = null) => [];
}
