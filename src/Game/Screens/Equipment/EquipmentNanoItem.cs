/*
 * Shows what the next copy costs and what the copies give, and makes one on a press. GetNeed is
 * the one source of the price for the check, the cells and the spending, so they agree as long as
 * the copy count is the same. The overrides run the base first and then replace parts of its
 * result. EquipmentSubPanel redraws these rows when particles change, as they draw on the same
 * ones, and when another one is worn, since wearing counts toward the stat.
 */
namespace Orvantis.Game;

/// <summary>Nano machines are made copy by copy; each copy makes them stronger, and the next one dearer.</summary>
public sealed class EquipmentNanoItem : EquipmentItem
{
    /// <summary>Worn, it works like so many more.</summary>
    public const int EquippedCopies = 5;

    /// <summary>
    /// Materials is the number of cells in a row, while CheckMaterials and OnClickCreate go through
    /// the whole list in the data, so a longer list needs more cells here.
    /// </summary>
    const int Materials = 2, CopiesPerStep = 5;
    /// <summary>
    /// GetNeed divides whole numbers, so 0 to 4 copies share the power 0. For a material count of
    /// 10, no copies need 10, 4 need 10 + 40 = 50, and 5 need 10 + floor(1.039 * 50) = 61. The cap
    /// is applied before the cast, as an int could not hold a larger result.
    /// </summary>
    const double Step = 1.039;

    public Button buttonCreate;
    public readonly Item[] materialItems = new Item[Materials];
    public SceneObject iconNoticeCreate;
    public Label textDescCreate;

    int Copies => Stack?.count ?? 0;

    public static SceneObject Build()
    {
        var item = new EquipmentNanoItem();
        var materials = Row().Spaced(8);
        for (var i = 0; i < Materials; i++)
            materials.Children.Add(Widgets.Cell(out item.materialItems[i], 64));
        return Build(item, [Text(out item.textDescCreate, 13, Palette.Second)],
            [EquipButton(item), Button(out item.buttonCreate, "제작", width: ButtonWidth).WithBadge(out item.iconNoticeCreate)], materials);
    }

    /// <summary>Particles of one kind for the next copy; after some 1,500 copies more than a number holds.</summary>
    public static int GetNeed(MaterialData material, int copies) =>
        (int)Math.Min(int.MaxValue, material.count + Math.Floor(Math.Pow(Step, copies / CopiesPerStep) * material.count * copies));

    public override void OnCreate()
    {
        base.OnCreate();
        buttonCreate.Clicked.Add(OnClickCreate);
    }

    public override void SetEquipment(EquipmentCsvData csvData)
    {
        base.SetEquipment(csvData);
        // What one more copy adds is a share of the bare value: 20 with an increase of 0.05 gives
        // 1.
        var more = LocalizeString.Format(csvData.desc, EquipmentWorth.Short(csvData.stat1Value * csvData.stat1IncreaseNano));
        textDescCreate.Text = LocalizeString.Format("제작1당 추가 {0}".LC(), more);
    }

    /// <summary>
    /// Asks for the next copy at the present count; a kind of particle without a stack fails the
    /// check.
    /// </summary>
    public bool CheckMaterials() => csvData.materialDataList!.TrueForAll(HasEnough);

    bool HasEnough(MaterialData material) => Player.GetEquipmentInfo(material.csvData) is { } owned && owned.count >= GetNeed(material, Copies);

    public override void RefreshNoticeCombineAndUpgrade()
    {
        base.RefreshNoticeCombineAndUpgrade();
        iconNoticeCreate.Active = CheckMaterials();
    }

    public override void _RefreshInfo()
    {
        base._RefreshInfo();
        var canMake = CheckMaterials();
        // The base has closed the row if there is no stack. One that can be made now looks open
        // again, though its equip button stays off.
        Need<RowLook>().SetClosed(Stack == null && !canMake);
        buttonCreate.Need<ButtonLook>().Kind = canMake ? ButtonKind.Aim : ButtonKind.Other;
        // Replaces the value the base has just written, which goes by level and not by copies.
        if (csvData.stat1ValueType == ValueType.Base)
            WriteStat();
        for (var i = 0; i < Materials; i++)
            ShowMaterial(materialItems[i], csvData.materialDataList!.ElementAtOrDefault(i));
    }

    void WriteStat()
    {
        // The first copy gives the bare value, hence the one taken off. 3 copies while worn count
        // as 3 + 5 - 1 = 7, so a value of 2 with an increase of 0.5 becomes 2 * 4.5 = 9. With no
        // copies the bare value is shown.
        var counted = Math.Max(0, Copies + (IsEquipped ? EquippedCopies : 0) - 1);
        var value = csvData.stat1Value * (1 + csvData.stat1IncreaseNano * counted);
        // Fewer decimals as numbers grow: with a bare value of 2, a result of 9 is written with
        // two decimals and 12.5 with one; a bare value from 10 up gets none.
        Write(Stack, value >= EquipmentWorth.LongNumber
            ? EquipmentWorth.Short(value)
            : value.ToStringLC(csvData.stat1Value >= 10 ? "F0" : value >= 10 ? "F1" : "F2"));
    }

    void ShowMaterial(Item cell, MaterialData? material)
    {
        // A thing made of a single material hides its second cell.
        cell.SceneObject.Active = material != null;
        if (material == null)
            return;

        var need = GetNeed(material, Copies);
        cell.SetEquipmentCsvData(material.csvData, need);
        cell.textCount.Text = LocalizeString.Format(HasEnough(material) ? "<color=#00ff00>{0}</color>" : "<color=#ff0000>{0}</color>", need);
    }

    public void OnClickCreate()
    {
        var canMake = CheckMaterials();
        // Lack of particles does not switch this button off, so such a press arrives here, without
        // the sound, and is told why.
        ShowPress(buttonCreate, canMake ? AudioClips.Instance?.upgradeSound : null);
        if (!canMake)
        {
            AlertUI.instance?.ShowAlert("재료가 부족합니다.".LC());
            return;
        }

        // The copy count is read once, so each material is priced for the same copy; PickEquipment
        // comes after all are paid.
        var (copies, need, spent) = (Copies, 0, new List<string>());
        foreach (var material in csvData.materialDataList!)
        {
            var owned = Player.GetEquipmentInfo(material.csvData)!;
            need = GetNeed(material, copies);
            owned.count -= need;
            Player.EventChangeEquipment(material.csvData);
            // Notes what is left, not what was paid: 500 less 61 is noted as 439.
            spent.Add($"{material.csvData.name}:{owned.count}");
        }
        Player.PickEquipment(csvData, 1, "제작", "나노 입자들", 0, -need, string.Join(", ", spent));
        Player.AddQuestCount(QuestCsvData.Mission.createNano, 1, null);
        GameSaveDataManager.instance?.SetRemainSaveTime(SaveWithin);
        ShowResult();
    }
}
