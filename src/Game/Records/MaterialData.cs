using System.Text.Json.Serialization;

namespace Orvantis.Game;

/// <summary>A material that a recipe or an item asks for.</summary>
public sealed class MaterialData(string uniqueId, int count, EquipmentCsvData? csvData)
{
    public MaterialData(string uniqueId, int count) : this(uniqueId, count, EquipmentCsvData.dict[uniqueId]) { }

    public string uniqueId = uniqueId;
    public int count = count;

    [JsonIgnore]
    public EquipmentCsvData csvData = csvData!;
}
