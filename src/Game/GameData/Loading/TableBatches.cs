namespace Orvantis.Game;

/// <summary>All tables of the game in the two steps that their links ask for. Starting a batch starts all its loads side by side.</summary>
public static class TableBatches
{
    /// <summary>What the rows of the second batch point to.</summary>
    public static IReadOnlyList<Task<bool>> StartFirst() => Start(
        CharacterCsvData.Load, CharacterUpgradeCsvData.Load, ShopCsvData.Load, EquipmentCsvData.Load, EquipmentRateCsvData.Load,
        CostumeCsvData.Load, QuestCsvData.Load, ChangeEventCsvData.Load, SkillCsvData.Load);

    /// <summary>Monsters begin first: stages wait for them.</summary>
    public static IReadOnlyList<Task<bool>> StartSecond() => Start(
        CharacterCsvData.LoadMonsters, ChapterCsvData.Load, SetBonusCsvData.Load, MissionPassCsvData.Load, TreasureBoxCsvData.Load,
        GuildBonusCsvData.Load, SatelliteCsvData.Load);

    static IReadOnlyList<Task<bool>> Start(params Func<Task<bool>>[] loads) => [.. loads.Select(StartInTurn)];

    static async Task<bool> StartInTurn(Func<Task<bool>> load)
    {
        await FramePace.Turn();
        return await load();
    }

    public static async Task LoadAll()
    {
        await Task.WhenAll(StartFirst());
        await Task.WhenAll(StartSecond());
    }

    /// <summary>Before all tables load anew, as after a change of language.</summary>
    public static void Clear()
    {
        CharacterCsvData.StaticInit();
        CharacterUpgradeCsvData.StaticInit();
        ShopCsvData.StaticInit();
        EquipmentCsvData.StaticInit();
        EquipmentRateCsvData.StaticInit();
        CostumeCsvData.StaticInit();
        QuestCsvData.StaticInit();
        ChangeEventCsvData.StaticInit();
        SkillCsvData.StaticInit();
        ChapterCsvData.StaticInit();
        SetBonusCsvData.StaticInit();
        MissionPassCsvData.StaticInit();
        TreasureBoxCsvData.StaticInit();
        GuildBonusCsvData.StaticInit();
        SatelliteCsvData.StaticInit();
    }
}
