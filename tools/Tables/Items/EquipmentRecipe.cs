namespace Orvantis.Tables;

/// <summary>
/// All that lies in stacks. Records know an item by its kind and its number there, so new ones go to the end of their kind.
/// The icon of an item bears its id.
/// </summary>
public sealed class EquipmentRecipe : Recipe
{
    /// <summary>Slots 1 to 6; the chip in the seventh helps critical hits.</summary>
    static readonly (string Id, string Name, string Stat)[] slots =
    [
        ("Phone", "스마트폰", "attack"), ("Cloth", "옷", "life"), ("Headset", "헤드셋", "regenEp"),
        ("Gaiter", "보호구", "armor"), ("Glove", "장갑", "ep"), ("Acc", "장신구", "regenLife"),
    ];

    static readonly double[] lowestRoll = [1.02, 1.04, 1.07, 1.10, 1.15, 1.20];

    readonly Sheet sheet = new();

    public override string Name => "Equipment";

    public static string GearId(int slot, int idx) => $"{slots[slot].Id}_{idx}";

    public override Sheet Make()
    {
        foreach (var (i, (id, name, stat)) in slots.Index())
            for (var idx = 0; idx < Grades.Count; idx++)
                Add($"equipmentSub{i + 1}", idx, $"{id}_{idx}", $"{Grades.Models[idx]} {name}", $"{Grades.NameOf(stat)} +{{0}}%", stat,
                    "MultiplyAFix", GearValue(idx, stat));
        for (var idx = 0; idx < Grades.Count; idx++)
            Add("equipmentSub7", idx, $"Chip_{idx}", $"{Grades.Models[idx]} 생체칩", "치명타 효과 +{0}%", "criticalValue", "Base", 2 + idx);
        for (var idx = 0; idx < Grades.Count; idx++)
            AddDrone(idx);
        Particles.AddMachines(Add);
        for (var idx = 0; idx < Grades.Count; idx++)
            Add("amplifier", idx, $"Amplifier_{idx}", $"{Grades.Models[idx]} 증폭기", "{1} 등급 장비 효과 +{0}%", "none", "Base", 5 + idx,
                new { descParam1 = Grades.Names[idx] });
        for (var idx = 0; idx < Grades.Count; idx++)
        {
            var stat = Grades.MainStats[idx % 6];
            Add("computer", idx, $"Computer_{idx}", $"{Grades.Models[idx]} 컴퓨터", $"{Grades.NameOf(stat)} +{{0}}배", stat, "MultiplyA2Fix",
                Eighths(0.4 * Math.Pow(1.35, idx)), new { price = Math.Floor(250 * Math.Pow(1.35, idx)) });
        }
        Particles.AddMaterials(Add);
        foreach (var (idx, box) in Boxes.All.Index())
            Add("treasureBox", idx, $"treasureBox_{idx}", box.Name, box.Text, "none", "Base", 0, new { rank = Grades.Ranks[box.Rank] });
        return sheet;
    }

    void AddDrone(int idx)
    {
        var (stat, rank) = (Grades.MainStats[idx % 6], Grades.RankOf(idx));
        Add("drone", idx, $"Drone_{idx}", $"{Grades.Models[idx]} 드론", $"{Grades.NameOf(stat)} +{{0}}배", stat, "MultiplyA2Fix",
            Eighths(0.2 * Math.Pow(1.3, idx)), new
            {
                materialId1 = "DroneKit",
                materialCount1 = 1 + idx / 4,
                modifyPrice = 100 + 100 * rank,
                modifyMinValue = lowestRoll[rank],
                modifyMaxValue = Math.Round(lowestRoll[rank] + 0.06 * (rank + 1), 2),
            });
    }

    void Add(string type, int idx, string id, string name, string desc, string stat, string layer, double value, object? more = null) => sheet.Add(
        new { uniqueId = id, type, idx, rank = Grades.Ranks[Math.Min(5, idx < Grades.Count ? Grades.RankOf(idx) : 0)], name, desc },
        new { descParam1 = "", descParam2 = "", descParam3 = "", descParam4 = "", descParam5 = "", descParam6 = "" },
        new { icon = id, stat1 = stat, stat1ValueType = layer, stat1Value = value },
        more ?? new { }, new { stat2 = "none", materialId3 = "", materialId4 = "" });

    /// <summary>Percent. From grade 12 on every grade doubles; the three stats that drone kits miss grow faster.</summary>
    static double GearValue(int idx, string stat) =>
        Math.Round(20 * Math.Pow(1.3, Math.Min(idx, 12)) * Math.Pow(stat is "attack" or "life" or "armor" ? 2 : 2.3, Math.Max(0, idx - 12)));

    /// <summary>Rounded up to eighths, which are exact in binary: texts that multiply the value stay short.</summary>
    static double Eighths(double value) => Math.Ceiling(8 * value) / 8;
}
