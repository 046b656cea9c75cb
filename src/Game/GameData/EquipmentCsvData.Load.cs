/*
 * Loads the equipment table, indexes its rows by id, by kind and by place in the kind, and
 * prepares their texts. Load keeps the table's texts in nameOri and descOri; Describe builds the
 * shown texts from these, so it can run again after a change of language. NameWhereItIsFound fills
 * the place that Describe leaves open in desc, so it has to come after; ReloadDesc keeps that
 * order.
 */
namespace Orvantis.Game;

public sealed partial class EquipmentCsvData
{
    [AtLoad]
    public static void StaticInit() => (dict, typeListDict, typeDictDict) = ([], [], []);

    public static async Task<bool> Load()
    {
        typeListDict.Clear();
        typeDictDict.Clear();
        (var success, dict) = await CsvReader.ReadObjectAsync<EquipmentCsvData>("uniqueId", "Tables/Orvantis - Equipment");
        if (!success)
            return false;

        foreach (var item in dict.Values)
        {
            (item.nameOri, item.descOri) = (item.name, item.desc);
            item.Describe();
            item.materialDataList = [.. from material in item.Materials() where !string.IsNullOrEmpty(material.id) select new MaterialData(material.id,
                material.count)];
            typeListDict.GetOrAddDefault(item.type, static () => []).Add(item);
            // Add throws when two rows of a kind share an idx, whereas the list above takes both.
            typeDictDict.GetOrAddDefault(item.type, static () => []).Add(item.idx, item);
        }
        return true;
    }

    (string id, int count)[] Materials() =>
        [(materialId1, materialCount1), (materialId2, materialCount2), (materialId3, materialCount3), (materialId4, materialCount4)];

    /// <summary>
    /// An amplifier's "{1} +{0}" with descParam1 "HP" becomes "HP +{0}": the format puts {0} back
    /// as text.
    /// </summary>
    void Describe()
    {
        name = nameOri.LC();
        desc = descOri.LC();

        // The value's own place stays for later.
        if (type == Type.amplifier)
            desc = string.Format(desc, "{0}", descParam1);
        SetTooltip();
        descGreenColored = DescText.Mark(desc, "{0}", DescText.Green);
        descRedColored = DescText.Mark(desc, "{0}", DescText.Red);
    }

    /// <summary>
    /// An item without a name shows its icon text instead. The value goes into {0} of the tooltip
    /// alone; desc keeps its open place.
    /// </summary>
    void SetTooltip() => _tooltip = name.Length == 0 ? icon : $"{name}\n{string.Format(desc, stat1Value)}";

    /// <summary>Materials tell the stage where they fall, boxes what their text leaves open.</summary>
    internal void NameWhereItIsFound()
    {
        if (string.IsNullOrEmpty(descParam1) || type is not (Type.material or Type.treasureBox))
            return;

        // A material with the parameters 3 and 5 gets "챕터 3, 5", before translation, in place of
        // {0}; without the second it gets nothing there.
        desc = string.Format(desc, type == Type.treasureBox ? descParam1.LC() : string.IsNullOrEmpty(descParam2)
            ? "" : string.Format("챕터 {0}, {1}".LC(), descParam1, descParam2));
        SetTooltip();
    }

    /// <summary>Takes all texts anew from the language in use.</summary>
    public static void ReloadDesc()
    {
        foreach (var item in dict.Values)
        {
            item.Describe();
            item.NameWhereItIsFound();
        }
    }
}
