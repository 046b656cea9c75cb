/*
 * Runs the costume list of one slot, from trying a piece on to buying and wearing it. OnStart
 * fills the grid and selects the worn piece. A click goes through Select, which hands the piece to
 * the outfit panel and then refreshes the detail pane, where either the buy button, the go button
 * or neither is shown. Buying asks for confirmation before Buy spends anything, while equipping
 * takes the whole outfit from costumeEquippedPanel. Player events keep locks and worn marks of the
 * cells up to date.
 */
using SaleType = Orvantis.Game.CostumeCsvData.SaleType;
using Type = Orvantis.Game.CostumeCsvData.Type;

namespace Orvantis.Game;

/// <summary>All costumes of one slot: trying on, buying, and the way to where the others come from.</summary>
public sealed partial class CostumePanel : Component
{
    static readonly Color Shadow = Palette.Ink with { A = 0.6f };

    public Type type;
    public SceneObject costumeParent;
    public List<CostumeItem> costumeItems = [];
    /// <summary>
    /// Null until something is selected and again after Unselect. Buying and the detail pane work
    /// on this item's row.
    /// </summary>
    public CostumeItem? currentCostumeItem;
    public CostumeEquippedPanel costumeEquippedPanel;
    public Button buttonBuy, buttonGo, buttonEquip, buttonReset;
    /// <summary>
    /// Set by ShowWay for the selected piece; null means there is no place to go to.
    /// </summary>
    public Action? actionGo;
    public Label textName, textDesc, textPrice, textInfo, textGo;

    /// <summary>The selected piece, large.</summary>
    public Image imagePiece;

    static User Player => User.instance;

    /// <summary>Head and clothes can be changed, but not taken off.</summary>
    bool CanBeBare => type >= Type.acc;

    public static Sprite? PriceIconOf(CostumeCsvData row) => TextReward.IconOf((QELReward.Type)GetRewardIconIdx(row.saleType));

    /// <summary>The kind of reward that pays for it.</summary>
    public static int GetRewardIconIdx(SaleType saleType) => (int)(saleType switch
    {
        SaleType.dia => QELReward.Type.dia,
        SaleType.costumeTicket => QELReward.Type.costumeTicket,
        _ => QELReward.Type.none,
    });

    public override void OnStart()
    {
        // The null row becomes the empty entry and stands first. A slot without rows in the table
        // gives an empty list instead of failing.
        List<CostumeCsvData?> pieces = [.. CanBeBare ? [null] : Array.Empty<CostumeCsvData?>(), .. CostumeCsvData.typeListDict.GetValueOrDefault(type) ?? []];
        // Comes before the cells are made, as each of them is built in the size found here.
        LayOutGrid(pieces.Count, out var size);
        foreach (var row in pieces)
            Add(row, size);
        buttonBuy.Clicked.Add(OnClickBuy);
        buttonGo.Clicked.Add(OnClickGo);
        buttonEquip.Clicked.Add(OnClickEquip);
        buttonReset.Clicked.Add(OnClickReset);
        Player.eventChangeCostume += OnChangeCostume;
        Player.eventChangeEquippedCostume += OnChangeEquippedCostume;
        imagePiece.SceneObject.Active = false;
        // Calls Select and not the click handler, so that opening the panel plays no sound. The
        // empty entry is asked as well, with a null row and the slot type.
        if (costumeItems.Find(item => Player.IsEquippedCostume(item.csvData, (int)type)) is { } worn)
            Select(worn);
    }

    /// <summary>
    /// OnClickReset refreshes the equip button of its own panel only, so the others catch up here
    /// when they are enabled.
    /// </summary>
    public override void OnEnable() => RefreshEquipButton();

    void Add(CostumeCsvData? row, float size)
    {
        costumeParent.Children.Add(CostumeItem.Build(out var item, size, inList: true));
        item.eventOnClick.Add(OnClickCostumeItem);
        item.SetData(row, type);
        costumeItems.Add(item);
    }

    void OnChangeCostume(CostumeCsvData row)
    {
        foreach (var item in costumeItems)
            if (item.csvData == row)
                item.RefreshCostume();
    }

    void OnChangeEquippedCostume()
    {
        foreach (var item in costumeItems)
            item.RefreshEquippedCostume();
        RefreshEquipButton();
    }

    /// <summary>It leads only where it would change something.</summary>
    void RefreshEquipButton() => buttonEquip.Need<ButtonLook>().Kind = costumeEquippedPanel.CanEquip ? ButtonKind.Aim : ButtonKind.Other;

    public void OnClickCostumeItem(CostumeItem item)
    {
        Select(item);
        AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
    }

    void Select(CostumeItem item)
    {
        // The old mark goes before the new one is set, so choosing the same item twice leaves it
        // marked.
        currentCostumeItem?.SetSelected(false);
        currentCostumeItem = item;
        item.SetSelected(true);
        // Comes before the refresh below, which reads CanEquip from the outfit panel.
        costumeEquippedPanel.Show(item.csvData, type);
        RefreshDescAndBuyButton();
    }

    public void RefreshDescAndBuyButton()
    {
        var row = currentCostumeItem?.csvData;
        // The empty entry counts as owned, so neither button shows for it. This is also why row
        // can't be null wherever isOwned is false.
        var isOwned = row == null || Player.GetMyCostume(row) >= 1;
        imagePiece.SceneObject.Active = true;
        ShowPiece(row);
        textName.Text = row?.name ?? "";
        // Formatted twice: the stat values go into the row's own text, and the result goes into
        // the coloured frame, green when owned and grey when not. Without a positive stat1Value
        // the label stays empty.
        textDesc.Text = row is { stat1Value: > 0 }
            ? LocalizeString.Format((isOwned ? "보유 효과 : <color=#00ff00>{0}</color>" : "보유 효과 : <color=#555555>{0}</color>").LC(),
                LocalizeString.Format(row.GetDesc(), row.stat1Value, row.stat2Value.ToStringLC("F2")))
            : "";
        textInfo.Text = row == null ? "미장착".LC() : "";
        // The price alone decides for a piece not owned: at 300 the buy button shows, at 0 the go
        // button. The two share one place in the layout and exclude each other.
        buttonBuy.SceneObject.Active = !isOwned && row!.price >= 1;
        buttonGo.SceneObject.Active = !isOwned && row!.price < 1;
        RefreshEquipButton();
        if (buttonBuy.SceneObject.Active)
            ShowPrice(row!);
        if (buttonGo.SceneObject.Active)
            ShowWay(row!);
        // Runs last because ShowWay may still have filled textInfo. Labels without text are
        // switched off.
        foreach (var label in new[] { textName, textDesc, textInfo })
            label.SceneObject.Active = label.Text.Length > 0;
    }

    /// <summary>An empty place shows the shadow of what could be there.</summary>
    void ShowPiece(CostumeCsvData? row)
    {
        // The empty entry borrows the picture of the first row of its slot, so the table must hold
        // at least one row for this type.
        imagePiece.Sprite = CharacterIconSystem.GetCostumeIcon((row ?? CostumeCsvData.typeListDict[type][0]).uniqueId);
        imagePiece.Color = row != null ? Color.White : Shadow;
    }

    void ShowPrice(CostumeCsvData row)
    {
        var look = buttonBuy.Need<PriceLook>();
        // Asks the same Refusal as the click does, so the look of the price and the answer to a
        // press agree.
        look.Show(row.price.ToStringLC("N0"), Refusal(row) == null);
        look.icon!.Need<Image>().Sprite = PriceIconOf(row);
    }

    void ShowWay(CostumeCsvData row)
    {
        // A mileage piece leads to the shop only while its product is on sale. Each other case
        // leaves no action, and the button then shows "-" and can't be pressed.
        actionGo = row.saleType switch
        {
            SaleType.shop => GotoUtil.Instance.Goto_ShopFrame_Costume,
            SaleType.mileage when IsOnSale(row) => GotoUtil.Instance.Goto_ShopFrame_Mileage,
            _ => null,
        };
        textInfo.Text = (actionGo != null ? "상점에서 구입 가능" : "특정 이벤트로만 지급").LC();
        textGo.Text = actionGo != null ? "상점으로".LC() : "-";
        buttonGo.Interactable = actionGo != null;
    }

    /// <summary>
    /// A row without a product is not on sale, and one without a readable end date has no end. The
    /// last day counts in full: if ReadDay gives the 10th at midnight, the sale runs until midnight
    /// of the 11th.
    /// </summary>
    static bool IsOnSale(CostumeCsvData row) => ShopCsvData.dict.GetValueOrDefault(row.uniqueId) is { } product
        && (ServerTime.ReadDay(product.untilDate) is not { } until || until.AddDays(1) > Player.modServerTime);

    public void OnClickGo() => actionGo?.Invoke();

    /// <summary>Why it can't be bought now.</summary>
    static string? Refusal(CostumeCsvData row) => row switch
    {
        { price: < 1 } => "구입할 수 없습니다.",
        { saleType: SaleType.costumeTicket } => Player.userInfo.costumeTicket < row.price ? "꾸미기 교환권이 부족합니다." : null,
        { saleType: SaleType.dia } => Player.userInfo.allDia < row.price ? "보석이 부족합니다." : null,
        _ => "구입할 수 없습니다.",
    };

    /// <summary>
    /// Spends nothing itself. The row is captured for the confirmation, so the purchase concerns
    /// the piece that was asked about even if the selection changes meanwhile.
    /// </summary>
    public void OnClickBuy()
    {
        if (currentCostumeItem?.csvData is not { } row)
            return;
        if (Refusal(row) is { } refusal)
        {
            AlertUI.instance?.ShowAlert(refusal.LC());
            return;
        }

        PopupConfirm.instance?.SetTitleItemAndDescAndPrice("상품 구입".LC(), LocalizeString.Format("{0}\n구입 하시겠습니까?".LC(), row.name), row.reward,
            row.price.ToStringLC("N0"), PriceIconOf(row), false, () => Buy(row));
    }

    void Buy(CostumeCsvData row)
    {
        // Checked again because the balance may have changed while the confirmation was open.
        if (Refusal(row) != null)
            return;

        // Only tickets and dia get this far, since Refusal turns down every other sale type. The
        // note is written after spending and so records the balance that is left.
        if (row.saleType == SaleType.costumeTicket)
        {
            Player.Spend(nameof(UserInfo.costumeTicket), row.price);
            User.Note("꾸미기", "구입", null, row.name, "꾸미기 교환권", Player.userInfo.costumeTicket, -row.price);
        }
        else
            Player.userInfo.SubtractDia(row.price, "꾸미기", "구입", null, row.name);

        // Ownership must be recorded before the refresh at the end, which reads it to hide the buy
        // button.
        Player.AddMyCostume(row);
        PopupReward.instance?.SetRewards([new(QELReward.Type.costume, 1, row.uniqueId)], "", "꾸미기 구입".LC());
        GameSaveDataManager.instance?.SaveToServerNow(false);
        RefreshDescAndBuyButton();
    }

    public void OnClickEquip()
    {
        // Holds the ids of the whole outfit, not just this slot. Empty ids pass as bare places,
        // but a single piece that is tried on and not owned stops the change for all slots.
        var wanted = costumeEquippedPanel.tempEquippedCostumes;
        if (Array.Exists(wanted, static id => !string.IsNullOrEmpty(id) && Player.GetMyCostume(id) < 1))
        {
            AlertUI.instance?.ShowAlert("보유한 꾸미기만 장착이 가능합니다.".LC());
            return;
        }

        Player.EquipCostumes(wanted);
        costumeEquippedPanel.ShowPutOn();
        AudioClips.PlayForUI(AudioClips.Instance?.costumeChangeSound);
        GameSaveDataManager.instance?.SaveToServerNow(false);
    }

    public void OnClickReset()
    {
        costumeEquippedPanel.Reset();
        costumeEquippedPanel.characterSkeleton.RefreshSkeleton();
        // The reset touches the whole outfit, so each costume panel below the same parent drops
        // its selection, not only this one.
        foreach (var panel in SceneObject.Parent!.GetAllBelow<CostumePanel>())
            panel.Unselect();
        RefreshEquipButton();
        AudioClips.PlayForUI(AudioClips.Instance?.costumeResetSound);
    }

    /// <summary>
    /// Picture and texts keep what they last showed. The two buttons go, as no piece is selected
    /// for them to act on.
    /// </summary>
    void Unselect()
    {
        currentCostumeItem?.SetSelected(false);
        currentCostumeItem = null;
        buttonBuy.SceneObject.Active = buttonGo.SceneObject.Active = false;
    }
}
