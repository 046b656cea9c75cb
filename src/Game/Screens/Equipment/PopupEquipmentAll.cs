/*
 * Runs a combine or an upgrade over a whole array of equipment items after asking once.
 * SetTypeAndDataList has to come first, since it hands over the kind and the items that the
 * wording, the preview and the action read, and it opens the popup. RefreshDesc previews the rows
 * that would take part and runs again on each toggle change. OnClickConfirm puts the rows through
 * the same rank and readiness test, acts on them and fills the same cells with what grew. The two
 * sealed classes supply the test, the action, the value that is compared and the wording.
 */
namespace Orvantis.Game;

/// <summary>Does to a whole list what a button does to one row, up to a grade that the player chooses.</summary>
public abstract class PopupEquipmentAll : PopupConfirm
{
    public Toggle toggleURank, toggleLRank;
    public EquipmentCsvData.Type type;
    public List<EquipmentCsvData> csvDataList = [];
    public EquipmentItem[] equipmentItems = [];
    public Action? ShowClickAllEffectAni;

    // All of a kind fit without scrolling.
    const int Columns = 11, MostCells = 33;
    /// <summary>
    /// A full line is 11 * 42 + 10 * 4 = 502 wide, which still fits the 512 of the panel.
    /// </summary>
    const float CellSize = 42, CellGap = 4;

    // Few are shown larger.
    const int Few = 6;
    /// <summary>
    /// Six cells at this scale take (6 * 42 + 5 * 4) * 1.7 = 462 of the 512; a seventh would make
    /// it 541, so Few and FewScale have to change together.
    /// </summary>
    const float FewScale = 1.7f;

    readonly Item[] cells = new Item[MostCells];
    SceneObject lowerToggle;
    Label textOutcome;

    /// <summary>With the grade, the kind and its particle.</summary>
    protected abstract string Question { get; }
    protected abstract string NothingLeft { get; }

    /// <summary>Why no row takes part.</summary>
    protected abstract string Missing { get; }

    /// <summary>
    /// The upper toggle is asked first, so a ticked lower one counts for nothing while the upper is
    /// off. Off gives epic, upper alone legend, both mythic.
    /// </summary>
    Rank Limit => !toggleURank.On ? Rank.epic : !toggleLRank.On ? Rank.legend : Rank.mythic;

    public SceneObject Build(string name, string title) => Popup(name, this, out textTitle, title, 560,
        Column(512,
            Text(out textDesc, 18, align: Align.Center).Sized(512, 64),
            Choice("U등급 포함", out toggleURank),
            new("Lower") { UiRect = new() { Size = new(512, 44) }, Children = [Choice("L등급 포함", out toggleLRank).As(out lowerToggle)] }, // its place stays
            Outcome()),
        Button(out buttonCancel!, "취소", height: 60), Button(out buttonConfirm!, "확인", ButtonKind.Aim, height: 60));

    /// <summary>What takes part; then what came of it.</summary>
    SceneObject Outcome()
    {
        var grid = new SceneObject("Items")
        {
            UiRect = new() { FitWidth = true, FitHeight = true },
            Components = [new Grid { Columns = Columns, CellSize = new(CellSize), Spacing = new(CellGap), Align = Align.Center }],
        };
        for (var i = 0; i < MostCells; i++)
            grid.Children.Add(Cell(out cells[i], CellSize).Hidden());
        return new("Outcome")
        {
            UiRect = new() { Size = new(512, 180) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }],
            Children =
            [
                Text(out textOutcome, 14, Palette.Second, Align.Center).In(UiRect.At(0, 8, 488, 20, Align.Top)),
                new("Well") { UiRect = UiRect.Fill(new(0, 0, 30, 4)), Components = [new Stack { Align = Align.Center }], Children = [grid] },
            ],
        };
    }

    /// <summary>
    /// Reuses the fixed cells instead of building new ones: those past the end of the list are
    /// hidden, and entries past MostCells are not shown.
    /// </summary>
    void Show(string title, List<(EquipmentCsvData Row, string Text)> things, bool isNew)
    {
        textOutcome.Text = title;
        var size = things.Count <= Few ? FewScale : 1;
        // The parent of any cell is the grid, so this scales all cells at once and leaves the
        // panel and its title alone.
        cells[0].SceneObject.Parent!.LocalScale = new(size, size, 1);
        for (var i = 0; i < MostCells; i++)
        {
            cells[i].SceneObject.Active = i < things.Count;
            if (i >= things.Count)
                continue;

            cells[i].SetEquipmentCsvData(things[i].Row, 1);
            cells[i].textCount.Text = things[i].Text;
            if (isNew)
                cells[i].ShowAppearAni(0, true);
        }
    }

    static SceneObject Choice(string grade, out Toggle toggle) =>
        Row(new UiRect { Size = new(512, 44) }, Text(grade, 17, align: Align.Right).Sized(220), Toggle(out toggle));

    public override void OnCreate()
    {
        base.OnCreate();
        toggleURank.Changed.Add(OnToggleChanged);
        toggleLRank.Changed.Add(OnToggleChanged);
    }

    public void SetTypeAndDataList(EquipmentCsvData.Type type, List<EquipmentCsvData> csvDataList, EquipmentItem[] equipmentItems, Action effect)
    {
        (this.type, this.csvDataList, this.equipmentItems, ShowClickAllEffectAni) = (type, csvDataList, equipmentItems, effect);
        RefreshDesc();
        SetOn();
    }

    public void OnToggleChanged(bool on)
    {
        // Without this the lower choice would come back ticked, though hidden meanwhile, when the
        // player turns the upper one on again. It is set silently because the refresh below
        // already covers both changes.
        if (!toggleURank.On)
            toggleLRank.SetSilently(false);
        RefreshDesc();
    }

    public void RefreshDesc()
    {
        lowerToggle.Active = toggleURank.On;
        var (grade, color) = Limit switch { Rank.epic => ("R등급", "#B53EFF"), Rank.legend => ("U등급", "#E09225"), _ => ("L등급", "#FA5959") };
        var kind = User.GetTypeKoStr(type)!.LC();
        // The number on each previewed cell is the owned count in both popups, even where the
        // result later shows gained levels.
        var ready = equipmentItems.Where(item => item.csvData.rank <= Limit && IsReady(item))
            .Select(static item => (item.csvData, CountOf(item.csvData))).ToList();
        Show((ready.Count > 0 ? "대상" : Missing).LC(), ready, isNew: false);
        // The noun and its object particle are separate arguments because Korean takes 을 after a
        // final consonant and 를 after a vowel.
        textDesc.Text = LocalizeString.Format(Question.LC(), $"<color={color}>{grade.LC()}</color>", kind, KoreanUtil.GetComleteWordByJongsung(kind, "을", "를"));
    }

    /// <summary>What one row gains counts at once for the next.</summary>
    public override void OnClickConfirm()
    {
        // The values are read into an array before anything is acted on; a lazy query would read
        // them afterwards and every gain would be 0. Rows above the limit are included, since
        // acting on a lower row may raise them.
        var before = equipmentItems.Select(item => ValueOf(item.csvData)).ToArray();
        var done = 0;
        foreach (var item in equipmentItems)
            if (item.csvData.rank <= Limit && IsReady(item))
            {
                Act(item);
                done++;
            }
        if (done == 0)
        {
            AlertUI.instance?.ShowAlert(NothingLeft.LC());
            return;
        }

        // Matches each item with its earlier value by position, so the array must keep its order
        // during the loop. A value going from 3 to 5 shows as "+2"; one going from 12 to 2 was
        // used up and is left out.
        Show("결과".LC(), [.. equipmentItems.Select((item, i) => (Row: item.csvData, More: ValueOf(item.csvData) - before[i])).Where(static gain => gain.More > 0)
            .Select(static gain => (gain.Row, $"+{gain.More}"))], isNew: true);
        ShowClickAllEffectAni?.Invoke();
        // The popup stays and hides the rest.
        buttonConfirm!.SceneObject.DOSparkle(0.3f, 1, SquashOption.None, Color.White, 0.5f, Ease.InBack, ignoreTimeScale: true, maxScale: 1);
        // One save covers the whole batch; a confirm that found nothing ready has returned before
        // this.
        GameSaveDataManager.instance?.SaveToServerNow(false);
    }

    /// <summary>Its badge says that it can.</summary>
    protected abstract bool IsReady(EquipmentItem item);
    protected abstract void Act(EquipmentItem item);

    /// <summary>What grows.</summary>
    protected abstract int ValueOf(EquipmentCsvData row);

    static string CountOf(EquipmentCsvData row) => (User.instance.GetEquipmentInfo(row)?.count ?? 0).ToString();
}

public sealed class PopupCombineEquipmentAll : PopupEquipmentAll
{
    protected override string Question => "D등급 ~ {0}\n{1}{2} 일괄 합성하시겠습니까?";
    protected override string NothingLeft => "더 이상 합성할 수 없습니다.";

    protected override string Missing => "같은 장비 5개가 모여야 합성할 수 있습니다.";

    protected override bool IsReady(EquipmentItem item) => item.iconNoticeCombine is { Active: true };
    protected override void Act(EquipmentItem item) => item.CombineByAll();
    /// <summary>
    /// Combining uses up copies of one row and adds to another, so the count can fall as well as
    /// rise.
    /// </summary>
    protected override int ValueOf(EquipmentCsvData row) => User.instance.GetEquipmentInfo(row)?.count ?? 0;
}

public sealed class PopupUpgradeEquipmentAll : PopupEquipmentAll
{
    protected override string Question => "D등급 ~ {0}\n{1}{2} 일괄 강화하시겠습니까?";
    protected override string NothingLeft => "더 이상 강화할 수 없습니다.";

    protected override string Missing => type == EquipmentCsvData.Type.drone ? "강화 재료가 부족합니다." : "강화에는 재료와 같은 등급의 증폭기가 필요합니다.";

    /// <summary>
    /// The pattern ends before the &amp;&amp;, so the badge is required for every kind: up to
    /// drone, or amplifier, and in either case with an active badge.
    /// </summary>
    protected override bool IsReady(EquipmentItem item) =>
        type is <= EquipmentCsvData.Type.drone or EquipmentCsvData.Type.amplifier && item.iconNoticeUpgrade is { Active: true };

    /// <summary>
    /// Raises the click of the row's own button once, so the batch runs the same handlers as a
    /// press by the player.
    /// </summary>
    protected override void Act(EquipmentItem item) => item.buttonUpgrade!.Clicked.Raise();
    protected override int ValueOf(EquipmentCsvData row) => User.instance.GetEquipmentInfo(row)?.level ?? 0;
}
