/*
 * Lets the player choose with a slider how many boxes to open, then runs the whole draw.
 * SetItemAndPrice fills the popup and sets count to the most allowed; OnChangeCount turns the
 * slider position into count, and RefreshCountAndPrice shows it. OnClickConfirm hands the opening
 * to ServerGate as one action made of the start, reward and end calls. SetItemAndPrice has to come
 * before a confirm, because the box and the callback are set there.
 */
namespace Orvantis.Game;

/// <summary>Asks how many boxes of one kind to open, and opens them.</summary>
public sealed partial class PopupTreasureBox : BaseFrame
{
    public Label textName, textDesc, textPrice, textPriceSubRank, textPriceTitle;
    public Slider sliderCount;
    public Item item;
    public Image imagePriceIcon;

    /// <summary>Stays for the next boxes.</summary>
    public bool dontClose;
    public EquipmentCsvData csvData;
    public Action? confirmFunc;
    public int count = 1, maxCount = 1, basePrice = 1;

    public static SceneObject Build(out PopupTreasureBox popup)
    {
        popup = new();
        var confirm = PriceButton(out popup.buttonConfirm, out popup.textPrice, "", height: 80);
        popup.textPriceTitle = confirm.Find("TextPriceTitle")!.Need<Label>();
        popup.imagePriceIcon = confirm.Find("Price/ImagePriceIcon")!.Need<Image>();
        return Popup("PopupTreasureBox", popup, out popup.textName, "", 480,
            Column(432,
                Row(new UiRect { Size = new(432, 96) }, Cell(out popup.item, 96)).Centered(),
                Text(out popup.textPriceSubRank, 18, align: Align.Center, ink: true),
                Paragraph(out popup.textDesc, 16, Palette.Second, Align.Top),
                Slider(out popup.sliderCount, 432)),
            Button(out popup.buttonCancel, "취소", height: 80), confirm);
    }

    public override void OnCreate()
    {
        RefreshSetup();
        sliderCount.Changed.Add(OnChangeCount);
    }

    /// <summary>Opens with all of them chosen.</summary>
    public void SetItemAndPrice(EquipmentCsvData box, int most, Sprite? priceIcon, bool useCloseConfirm, Action? confirmFunc = null)
    {
        csvData = box;
        item.SetEquipmentCsvData(box, 0);
        count = maxCount = most;
        sliderCount.Value = 1;
        RefreshCountAndPrice();

        (textName.Text, textName.Color) = (box.name, Palette.Ranks[(int)box.rank]);
        textDesc.Text = TreasureBoxCsvData.list[box.idx].desc;
        // The label is hidden for a box whose index lies beyond SubRankStrs, which also keeps the
        // lookups below in range.
        textPriceSubRank.SceneObject.Active = box.idx < GameConst.SubRankStrs.Length;
        if (textPriceSubRank.SceneObject.Active)
            (textPriceSubRank.Text, textPriceSubRank.Color) = (GameConst.SubRankStrs[box.idx], Palette.Ranks[(int)GameConst.SubRankRanks[box.idx]]);
        imagePriceIcon.Sprite = priceIcon;
        this.confirmFunc = confirmFunc;
        SetOn(useCloseConfirm);
    }

    public void OnChangeCount(float value)
    {
        // Maps 0..1 onto 1..maxCount and cuts off the fraction. With maxCount 5, 0.5 gives 1 + 0.5
        // * 4 = 3, 0.99 gives 4, and 5 needs the slider at its very end.
        count = maxCount == 1 ? 1 : (int)(1 + (double)Math.Clamp(value, 0, 1) * (maxCount - 1));
        RefreshCountAndPrice();
    }

    public void RefreshCountAndPrice()
    {
        item.textCount.SceneObject.Active = true;
        item.textCount.Text = count.ToStringLC("N0");
        textPriceTitle.Text = LocalizeString.Format("사용 {0}개".LC(), count);
        // With the default basePrice of 1 the number shown equals the count.
        buttonConfirm!.Need<PriceLook>().Show((count * basePrice).ToStringLC("N0"), canPay: true);
    }

    public override void OnClickConfirm()
    {
        var (box, chosen) = (csvData, count); // the slider still moves
        // Runs before the gate, so it is called even when the opening is then refused. Clearing it
        // keeps a second confirm from calling it again.
        confirmFunc?.Invoke();
        confirmFunc = null;
        // The last argument is the check: it yields a refusal text when fewer boxes are held than
        // were chosen, and null when there are enough.
        ServerGate.Pass(SetButtonsInteractable, "상자 열기 실패.", () =>
        {
            GetBoxRewardStart();
            GetBoxReward(box, chosen);
            GetBoxRewardEnd(chosen);
            if (!dontClose)
                SetOff(false);
        }, () => TreasureBoxPanel.CountOf(box) < chosen ? TreasureBoxPanel.NoBoxes : null);
    }

    public override void SetOff(bool useCloseConfirm)
    {
        base.SetOff(useCloseConfirm);
        // A callback belongs to one showing; kept past closing, it could fire for the next box.
        confirmFunc = null;
    }
}
