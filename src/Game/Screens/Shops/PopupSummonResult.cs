/*
 * Holds the parts of the result window and the panel and index of the last summon, and fills the
 * window with what it gave. SetSummonPanelAndSummonIdx has to come first: it sets title, price and
 * gauges and hides all cells. SetResultEquipment or SetResultSkill then fills one cell per result
 * and notes whether an awaited rank has come. After that, changes of the user's numbers arrive
 * through OnUpdateUserInfoInt and refresh only the texts and gauges they touch.
 */
namespace Orvantis.Game;

/// <summary>What a summon gave, cell by cell; it can summon again, also by itself.</summary>
public sealed partial class PopupSummonResult : BaseFrame
{
    /// <summary>Rank that ends summoning by itself.</summary>
    public enum AutoOption { none, epic, legend, mythic }

    const float GaugeTime = 0.3f;

    /// <summary>
    /// Indexed by the value of AutoOption, so order and length must match the enum.
    /// </summary>
    static readonly string[] stops = ["멈춤 없이 소환", "R등급 소환 시 멈춤", "U등급 소환 시 멈춤", "L등급 소환 시 멈춤"];

    public Button buttonAutoOptionPrev, buttonAutoOptionNext;
    public Label textAutoOption;
    public AutoOption autoOption;

    /// <summary>Only skills are awaited up to the highest rank.</summary>
    public int maxOptionIdx = (int)AutoOption.mythic;
    public Toggle toggleAuto;
    public Button buttonSummon1, buttonSummon11, buttonSummon34;
    public Label textPrice1, textPrice11, textPrice34;
    public Image imageSummonBoxPriceIcon11, imageSummonBoxPriceIcon34;
    public Label textDia, textSummonBox;
    public Image imageSummonBoxIcon;
    public ResourceTooltip boxResourceTooltip;
    public Label textTitle, textLevel, textExp, textCeiling, textSummon34;
    public Image imageGauge, imageGaugeCeiling;
    public SceneObject itemParent, Frame;
    public Item[] resultItems = [];
    public Grid gridLayoutGroup;
    public SummonGate gate;

    /// <summary>On what the player never had before.</summary>
    public readonly SceneObject[] newTags = new SceneObject[MostResults];

    public CanvasGroup risen;
    public Label textRisen, textRisenGain;

    /// <summary>Of the last summon.</summary>
    public SummonPanel summonPanel;
    /// <summary>
    /// 0, 1 or 2 for the pulls of 1, 11 and 34. It indexes the buttons and the prices and also
    /// selects the kind of box.
    /// </summary>
    public int summonIdx;
    public QELReward.Type summonBoxType;

    static UserInfo Record => User.instance.userInfo;

    public override void OnCreate()
    {
        resultItems = [.. itemParent.GetAllBelow<Item>()];
        buttonAutoOptionPrev.Clicked.Add(OnClickAutoOptionPrev);
        buttonAutoOptionNext.Clicked.Add(OnClickAutoOptionNext);
        foreach (var button in Pulls)
            button.Clicked.Add(Again);
        // Added once and not tied to the window being open, so the handler can run before any
        // summon has set summonPanel; hence its null checks.
        User.instance.EventUpdateUserInfoInt += OnUpdateUserInfoInt;
        gate.skip.Clicked.Add(CompleteAni);
        RefreshAutoOption();
    }

    /// <summary>
    /// In the order of summonIdx, which picks a button from it.
    /// </summary>
    Button[] Pulls => [buttonSummon1, buttonSummon11, buttonSummon34];

    public void SetSummonPanelAndSummonIdx(SummonPanel panel, int summonIdx)
    {
        (summonPanel, this.summonIdx, stopByAutoOption) = (panel, summonIdx, false);
        var kind = panel.Kind;
        summonBoxType = kind.BoxOf(summonIdx);
        textTitle.Text = kind.Title;

        var isSkill = panel.type == SummonPanel.Type.skill;
        maxOptionIdx = (int)(isSkill ? AutoOption.mythic : AutoOption.legend);
        // Mythic (3), chosen for skills, lies beyond the limit of 2 for the other kinds; the
        // choice then falls back to none.
        if ((int)autoOption > maxOptionIdx)
        {
            autoOption = AutoOption.none;
            RefreshAutoOption();
        }
        // The parent is switched, so that the bar goes together with its text.
        imageGaugeCeiling.SceneObject.Parent!.Active = isSkill;

        ShowPrice();
        textDia.Text = Record.allDia.ToStringLC("N0");
        foreach (var item in resultItems)
            item.SceneObject.Active = false;
        RefreshExpAndLevel(0);
    }

    void ShowPrice()
    {
        boxResourceTooltip.SceneObject.Active = summonIdx > 0;
        boxResourceTooltip.type = summonBoxType;
        textSummonBox.Text = summonPanel.GetSummonBox(summonIdx).ToStringLC("N0");
        imageSummonBoxIcon.Sprite = TextReward.IconOf(summonBoxType);

        foreach (var (i, button) in Pulls.Index())
            button.SceneObject.Active = i == summonIdx;
        ShowCostOfNext();
        // Eleven results in five columns make three rows, 332 by 196; enlarged by FewScale they
        // are 498 by 294 and still fit the well.
        gridLayoutGroup.Columns = summonIdx == 2 ? FullColumns : HalfColumns;
    }

    /// <summary>What the button asks for changes with every pull.</summary>
    void ShowCostOfNext()
    {
        // A box is used before gems: with any box left the button asks for "1" and looks payable,
        // otherwise it shows the gem price and compares it with allDia.
        var (boxes, price) = (summonPanel.GetSummonBox(summonIdx), summonPanel.Kind.Prices[summonIdx]);
        Pulls[summonIdx].Need<PriceLook>().Show(boxes > 0 ? "1" : price.ToStringLC("N0"), boxes > 0 || Record.allDia >= price);
        // The single pull has no icon field of its own, so its icon is left alone.
        if (summonIdx > 0)
            (summonIdx == 1 ? imageSummonBoxPriceIcon11 : imageSummonBoxPriceIcon34).Sprite = TextReward.IconOf(boxes > 0 ? summonBoxType : QELReward.Type.dia);
    }

    /// <summary>
    /// uniqueId must be a key of EquipmentCsvData.dict, and idx must be below MostResults.
    /// </summary>
    public void SetResultEquipment(string uniqueId, int count, int idx, bool isFirst = false)
    {
        resultItems[idx].SetEquipmentCsvData(uniqueId, count);
        newTags[idx].Active = isFirst;
        Shown(idx, EquipmentCsvData.dict[uniqueId].rank);
    }

    public void SetResultSkill(SkillCsvData skill, int count, int idx, bool isFirst = false)
    {
        resultItems[idx].SetSkillCsvData(skill, count, 0);
        newTags[idx].Active = isFirst;
        Shown(idx, skill.rank);
    }

    void Shown(int idx, Rank rank)
    {
        resultItems[idx].SceneObject.Active = true;
        // The options start one rank above rare: epic is 1, so it asks for Rank.rare + 1. Higher
        // ranks stop the loop too. Once the flag is set IsRepeating is false, and later cells
        // change nothing.
        if (IsRepeating && autoOption != AutoOption.none && (int)rank >= (int)autoOption + (int)Rank.rare)
            stopByAutoOption = true;
    }

    public void RefreshExpAndLevel(float aniTime)
    {
        var kind = summonPanel.Kind;
        textLevel.Text = $"Lv.{kind.Step}";
        textExp.Text = $"{kind.Exp}/{kind.ExpNeeded}";
        // The cast keeps the fraction: 30 of 120 fills 0.25, where whole numbers would give 0.
        imageGauge.FillTo((float)kind.Exp / kind.ExpNeeded, aniTime);
        imageGaugeCeiling.FillTo((float)Record.ceilingCount / GameConst.MaxCeilingCount, aniTime);
        textCeiling.Text = $"{Record.ceilingCount}/{GameConst.MaxCeilingCount}";
        textSummon34.Text = kind.CaptionOf34;
    }

    void OnUpdateUserInfoInt(string key, int value)
    {
        // Apart from the chain below, because a change of gems or boxes alters both a balance and
        // what the next pull costs.
        if (summonPanel != null && (key is "dia" or "cashDia" || key == summonBoxType.ToString()))
            ShowCostOfNext();
        if (key is "dia" or "cashDia")
            textDia.Text = Record.allDia.ToStringLC("N0");
        else if (key == summonBoxType.ToString())
            textSummonBox.Text = value.ToStringLC("N0");
        else if (summonPanel != null && (key == "ceilingCount" || key == summonPanel.Kind.LevelField || key == summonPanel.Kind.ExpField))
            RefreshExpAndLevel(GaugeTime);
    }
}
