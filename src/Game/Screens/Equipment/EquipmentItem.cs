/*
 * Draws one row of an equipment list from its csvData and the player's stack, and keeps buttons
 * and badges in step with both. SetEquipment must come before any drawing, since the rest reads
 * csvData; it refreshes the row and then its badges. Draw leads to _RefreshInfo, which opens or
 * closes the whole row through SetLocked and then narrows single buttons. EquipmentNanoItem
 * overrides these steps and calls Write again with a value of its own.
 */
namespace Orvantis.Game;

/// <summary>One thing of its kind: what it gives, and wearing, melting and raising it.</summary>
public partial class EquipmentItem : DrawnLate
{
    public Label textTitle, textDesc, textCount, textSubRank;
    public Label? textEquip, textUpgradePrice;
    public SceneObject? iconNoticeEquip, iconNoticeCombine, iconNoticeUpgrade;
    public Image imageFrame, icon;

    /// <summary>Shown while the player has none.</summary>
    public SceneObject locked;
    public Button? buttonEquip, buttonCombine, buttonUpgrade;

    /// <summary>Over the upgrade button while the amplifier of the same place is missing.</summary>
    public SceneObject? objectUpgradeLock;
    public EquipmentCsvData csvData;

    SceneObject? equipOn;

    protected static User Player => User.instance;
    /// <summary>
    /// Null is what counts as not owned; the count is not looked at for that, so a stack with zero
    /// copies still leaves the row open.
    /// </summary>
    protected EquipmentInfo? Stack => Player.GetEquipmentInfo(csvData);
    protected bool IsEquipped => Player.GetEquippedIdx(csvData) == csvData.idx;
    /// <summary>
    /// Matched by index: the thing at index 4 needs the amplifier at index 4.
    /// </summary>
    bool HasAmplifier => Player.GetEquipmentInfo(EquipmentCsvData.Type.amplifier, csvData.idx) != null;

    public override void OnCreate()
    {
        buttonEquip?.Clicked.Add(OnClickEquip);
        buttonCombine?.Clicked.Add(OnClickCombine);
        buttonUpgrade?.Clicked.Add(OnClickUpgrade);
        foreach (var button in new[] { buttonEquip, buttonCombine, buttonUpgrade })
            button?.Refused.Add(TellWayToFirst);
        // RefreshEquipOn relies on this mark wherever there is an equip button, so OnCreate has to
        // run before the row is drawn.
        equipOn = buttonEquip?.SceneObject.Find("EquipOn");
        // The last row loses its melting handler and button. Its place decides this, so all rows
        // must be in the parent by now; one added alone would take itself for the last.
        if (!isLastChild() || buttonCombine == null)
            return;

        buttonCombine.Clicked.Clear();
        buttonCombine.SceneObject.Active = false;
    }

    public virtual void SetEquipment(EquipmentCsvData csvData)
    {
        // Set before the refreshes, which read the field and not the parameter.
        this.csvData = csvData;
        Cell.SetEquipmentCsvData(csvData, 1);
        textTitle.Color = Palette.Ranks[(int)csvData.rank];
        textUpgradeLock?.Text = LocalizeString.Format("{0} 증폭기".LC(), GameConst.SubRankStrs[csvData.idx]);
        RefreshInfo();
        RefreshNoticeCombineAndUpgrade();
    }

    protected void TellWayToFirst()
    {
        // Silent when there is a stack: the refusal then has another cause, such as the thing
        // being worn already.
        if (Stack == null)
            AlertUI.instance?.ShowAlert((csvData.type is EquipmentCsvData.Type.computer or EquipmentCsvData.Type.nanoMachine
                ? "먼저 제작해야 합니다." : "소환이나 합성으로 얻을 수 있습니다.").LC());
    }

    protected override void Draw() => _RefreshInfo();

    public virtual void _RefreshInfo()
    {
        var stack = Stack;
        // Goes first, as it sets the buttons by ownership alone. RefreshEquipOn and the amplifier
        // check below then switch off what must stay off; in the other order a worn thing would
        // get its equip button back.
        SetLocked(stack == null);
        Write(stack, EquipmentWorth.Short(EquipmentWorth.ValueOf(csvData, stack?.level ?? 0)));
        RefreshEquipOn();
        if (textUpgradePrice != null)
            ShowUpgradePrice(Player.GetUpgradeEquipmentPrice(csvData), stack?.count ?? 0);
        if (objectUpgradeLock == null)
            return;

        // The lock marks an owned thing without its amplifier. One that is not owned shows no
        // lock, yet its upgrade button is off as well.
        objectUpgradeLock.Active = stack != null && !HasAmplifier;
        buttonUpgrade!.Interactable = stack != null && HasAmplifier;
    }

    protected void Write(EquipmentInfo? stack, object value)
    {
        // Without a stack the red text is used and BesideWorn adds nothing, as there is no level
        // to compare.
        textDesc.Text = LocalizeString.Format(stack != null ? csvData.descGreenColored : csvData.descRedColored, value) + EquipmentWorth.BesideWorn(csvData);
        textTitle.Text = stack is { level: > 0 } ? $"{csvData.name}<color=#00bbff>+{stack.level}</color>" : csvData.name;
        textCount.Text = (stack?.count ?? 0).ToString();
    }

    protected void RefreshEquipOn()
    {
        var equipped = Stack != null && IsEquipped;
        // A row without an equip button is not marked as chosen, even when its index is the worn
        // one.
        Need<RowLook>().SetChosen(equipped && buttonEquip != null);
        if (buttonEquip == null)
            return;

        textEquip!.Text = (equipped ? "장착중" : "장착").LC();
        buttonEquip.Interactable = Stack != null && !equipped;
        equipOn!.Active = equipped;
        // The caption starts at BesideCheck while the mark is shown, else at Face; the other part
        // of the offset is kept.
        textEquip.SceneObject.UiRect!.OffsetMin = textEquip.SceneObject.UiRect.OffsetMin with { X = equipped ? BesideCheck : Face };
    }

    protected void ShowUpgradePrice(int price, int owned) =>
        buttonUpgrade!.Need<PriceLook>().Show(price.ToString("N0", LocalizeString.Culture), owned >= price);

    /// <summary>Melting turns red where copies are missing.</summary>
    void ShowCombinePrice()
    {
        if (textCombinePrice == null)
            return;

        textCombinePrice.Color = CanCombine() ? Palette.Main : Palette.Bad;
    }

    public virtual void SetLocked(bool isLocked)
    {
        locked.Active = isLocked;
        // EquipmentNanoItem may undo this look afterwards for a row that can be made now.
        Need<RowLook>().SetClosed(isLocked);
        SetButtonInteractables(!isLocked);
        ShowCombinePrice();
    }

    public virtual void SetButtonInteractables(bool on)
    {
        foreach (var button in (ReadOnlySpan<Button?>)[buttonEquip, buttonCombine, buttonUpgrade])
            if (button != null)
                button.Interactable = on;
    }

    public virtual void RefreshNoticeCombineAndUpgrade()
    {
        // The last row gets no melting badge, however many copies there are.
        if (iconNoticeCombine != null)
            iconNoticeCombine.Active = !isLastChild() && CanCombine();
        if (iconNoticeUpgrade != null)
            iconNoticeUpgrade.Active = CanUpgrade();
    }

    protected virtual bool CanUpgrade() => HasAmplifier && HasCopiesForUpgrade;
    /// <summary>
    /// The price is paid in copies of the thing itself: at a price of 5, a stack of 5 passes and
    /// one of 4 does not.
    /// </summary>
    protected bool HasCopiesForUpgrade => Stack is { } stack && stack.count >= Player.GetUpgradeEquipmentPrice(csvData);

    /// <summary>
    /// Without a stack the comparison with null gives false.
    /// </summary>
    public bool CanCombine() => Stack?.count >= GameConst.EquipmentCombineCount;
    /// <summary>
    /// Goes by the current place among the siblings, and is false without a parent.
    /// </summary>
    public bool isLastChild() => SceneObject.Parent?.Children[^1] == SceneObject;
}
