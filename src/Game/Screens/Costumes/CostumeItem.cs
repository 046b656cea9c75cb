/*
 * Shows one costume as a cell, for a list that can be chosen from or as a plain picture elsewhere.
 * Build makes the parts, and SetData then binds a row and its slot type and brings lock, price
 * sign and worn mark up to date. Later changes of ownership or outfit go through the two refresh
 * methods alone. Clicks of the inner cell are passed on through eventOnClick with this item as the
 * argument.
 */
namespace Orvantis.Game;

/// <summary>One costume in its cell, or the empty entry that takes a slot's costume off.</summary>
public sealed class CostumeItem : Component
{
    public Item cell;
    public Image imagePriceIcon;
    public SceneObject objectLocked;
    /// <summary>
    /// Null together with textEquip when built with inList false; RefreshEquippedCostume then
    /// returns early.
    /// </summary>
    public SceneObject? objectEquipped;
    public Label? textEquip;
    public readonly EngineEvent<CostumeItem> eventOnClick = new();
    public CostumeCsvData? csvData;
    public CostumeCsvData.Type type;

    /// <summary>Only cells of a list can be chosen, and tell what is worn.</summary>
    public static SceneObject Build(out CostumeItem item, float size, bool inList)
    {
        item = new();
        var sign = size * 0.32f;
        var made = Cell(out item.cell, size, choosable: inList).With(item);
        item.objectLocked = Picture("UI/lock", sign).At(2, 2, Align.TopRight).Hidden();
        var price = Picture(out item.imagePriceIcon, "", sign).At(0, 0, Align.BottomRight).Hidden();
        made.Children.Add(item.objectLocked);
        made.Children.Add(price);
        if (!inList)
            return made;

        made.Children.Add(item.objectEquipped = new SceneObject("Equipped")
        {
            UiRect = UiRect.At(0, -3, size - 4, 20, Align.Bottom),
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/plate"), Color = Palette.Ink, TakesPointer = false }],
            Children = [Text(out item.textEquip, 12, Palette.Value, Align.Center).Filling(Edges.Of(3, 0))],
        }.Hidden());
        return made;
    }

    public override void OnCreate() => cell.eventSelectItem.Add(OnClick);

    public void OnClick(Item clicked) => eventOnClick.Raise(this);

    /// <summary>
    /// The type comes separately because a null row, the empty entry, can't tell which slot it
    /// stands for.
    /// </summary>
    public void SetData(CostumeCsvData? row, CostumeCsvData.Type type)
    {
        (csvData, this.type) = (row, type);
        imagePriceIcon.SceneObject.Active = row is { price: > 0 } && row.saleType != CostumeCsvData.SaleType.costumeTicket;
        if (row != null)
        {
            imagePriceIcon.Sprite = CostumePanel.PriceIconOf(row);
            cell.SetCostumeCsvData(row);
        }
        else
        {
            cell.SetNull();
            cell.imageIcon.Sprite = CharacterIconSystem.GetCostumeIcon("none");
            cell.imageIcon.SceneObject.Active = true;
        }
        // Has to follow the price icon's setting above: RefreshCostume can only switch that icon
        // off, never on.
        RefreshCostume();
        RefreshEquippedCostume();
        SetSelected(false);
    }

    public void SetSelected(bool on)
    {
        if (cell.imageSelected != null)
            cell.imageSelected.Active = on;
    }

    public void RefreshCostume()
    {
        // The empty entry is never locked. A costume is locked at a count of 0 and opens at 1,
        // which also removes its price sign.
        objectLocked.Active = csvData != null && User.instance.GetMyCostume(csvData) < 1;
        if (!objectLocked.Active)
            imagePriceIcon.SceneObject.Active = false;
    }

    public void RefreshEquippedCostume()
    {
        if (objectEquipped == null)
            return;

        objectEquipped.Active = User.instance.IsEquippedCostume(csvData, (int)type);
        textEquip!.Text = (csvData != null ? "장착중" : "미장착").LC();
    }
}
