namespace Orvantis.Game;

/// <summary>Does to a whole list what a button does to one row, up to a grade that the player chooses.</summary>
public abstract class PopupEquipmentAll : PopupConfirm
{
    public Toggle toggleURank, toggleLRank;
    public EquipmentCsvData.Type type;
    public List<EquipmentCsvData> csvDataList = [];
    public EquipmentItem[] equipmentItems = [];
    public Action? ShowClickAllEffectAni;

    SceneObject lowerToggle;

    /// <summary>With the grade, the kind and its particle.</summary>
    protected abstract string Question { get; }
    protected abstract string NothingLeft { get; }

    Rank Limit => !toggleURank.On ? Rank.epic : !toggleLRank.On ? Rank.legend : Rank.mythic;

    public SceneObject Build(string name, string title) => Popup(name, this, out textTitle, title, 560,
        Column(512,
            Text(out textDesc, 18, align: Align.Center).Sized(512, 64),
            Choice("U등급", out toggleURank),
            Choice("L등급", out toggleLRank).As(out lowerToggle)),
        Button(out buttonCancel!, "취소", height: 60), Button(out buttonConfirm!, "확인", ButtonKind.Aim, height: 60));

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
        if (!toggleURank.On)
            toggleLRank.SetSilently(false);
        RefreshDesc();
    }

    public void RefreshDesc()
    {
        lowerToggle.Active = toggleURank.On;
        var (grade, color) = Limit switch { Rank.epic => ("R등급", "#B53EFF"), Rank.legend => ("U등급", "#E09225"), _ => ("L등급", "#FA5959") };
        var kind = User.GetTypeKoStr(type)!.LC();
        textDesc.Text = LocalizeString.Format(Question.LC(), $"<color={color}>{grade.LC()}</color>", kind, KoreanUtil.GetComleteWordByJongsung(kind, "을", "를"));
    }

    /// <summary>What one row gains counts at once for the next.</summary>
    public override void OnClickConfirm()
    {
        var done = 0;
        foreach (var item in equipmentItems)
            if (item.csvData.rank <= Limit && Act(item))
                done++;
        if (done == 0)
        {
            AlertUI.instance?.ShowAlert(NothingLeft.LC());
            return;
        }

        ShowClickAllEffectAni?.Invoke();
        buttonConfirm!.SceneObject.DOSparkle(0.3f, 1, SquashOption.None, Color.White, 0.5f, Ease.InBack, ignoreTimeScale: true, maxScale: 1); // the popup stays and hides the rest
        GameSaveDataManager.instance?.SaveToServerNow(false);
    }

    protected abstract bool Act(EquipmentItem item);
}

public sealed class PopupCombineEquipmentAll : PopupEquipmentAll
{
    protected override string Question => "D등급 ~ {0}\n{1}{2} 일괄 합성하시겠습니까?";
    protected override string NothingLeft => "더 이상 합성할 수 없습니다.";

    protected override bool Act(EquipmentItem item)
    {
        if (item.iconNoticeCombine is not { Active: true })
            return false;

        item.CombineByAll();
        return true;
    }
}

public sealed class PopupUpgradeEquipmentAll : PopupEquipmentAll
{
    protected override string Question => "D등급 ~ {0}\n{1}{2} 일괄 강화하시겠습니까?";
    protected override string NothingLeft => "더 이상 강화할 수 없습니다.";

    protected override bool Act(EquipmentItem item)
    {
        if (type > EquipmentCsvData.Type.drone && type != EquipmentCsvData.Type.amplifier || item.iconNoticeUpgrade is not { Active: true })
            return false;

        item.buttonUpgrade!.Clicked.Raise();
        return true;
    }
}
