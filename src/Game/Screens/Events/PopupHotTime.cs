namespace Orvantis.Game;

/// <summary>The hours in which the game gives more. It shows itself when a day begins.</summary>
public sealed class PopupHotTime : BaseFrame
{
    const int Entries = 4;

    /// <summary>The first minutes belong to the guide.</summary>
    static bool HasBegun => Player.userInfo.attendanceDay > 1 || Player.GetMainQuestCurrentIdx() > 0;

    public HotTimeItem[] hotTimeItems = [];

    /// <summary>A tab of the event screen in place of a window of its own.</summary>
    public bool usedByPanel;

    static User Player => User.instance;

    public static SceneObject Build()
    {
        var popup = new PopupHotTime();
        return Popup("PopupHotTime", popup, "핫타임", 860, Column(812, Rows(popup)), Button(out popup.buttonCancel, "확인", ButtonKind.Aim, width: 216, height: 60));
    }

    public static SceneObject BuildPanel()
    {
        var panel = new PopupHotTime { usedByPanel = true };
        var list = ListOf(out var content).Filling(new(84, 84, 160, 44)).FillingWithFew();
        foreach (var row in Rows(panel))
            content.Children.Add(row);
        return Board("HotTimePanel", panel, list);
    }

    static SceneObject[] Rows(PopupHotTime popup)
    {
        popup.hotTimeItems = new HotTimeItem[Entries];
        return [.. Enumerable.Range(0, Entries).Select(i => HotTimeItem.Build(out popup.hotTimeItems[i]))];
    }

    public override void OnCreate()
    {
        Player.eventCheckStartOffLineReward += OnCheckStartOffLineReward;
        Player.eventAttendance += OnAttendance;
        Player.eventHotTimes += OnHotTimes;
        if (Player.started)
            SetHotTimeInfos();
    }

    public void SetHotTimeInfos()
    {
        foreach (var (i, item) in hotTimeItems.Index())
            item.SetHotTimeInfo(Player.userInfo.hotTimes?.ElementAtOrDefault(i));
    }

    public void OnCheckStartOffLineReward() => Show();
    public void OnAttendance() => Show();
    public void OnHotTimes() => Show();

    void Show()
    {
        SetHotTimeInfos();
        if (usedByPanel || Player is not { started: true, userInfo.hotTimes.Length: > 0 } || !HasBegun || InPlay)
            return;

        BackButtonManager.instance.eventClear.Remove(OpenNext);
        if (BackButtonManager.instance.IsClear())
            SetOn();
        else
            BackButtonManager.instance.eventClear.Add(OpenNext);
    }

    /// <summary>What the hero has earned meanwhile is looked at first.</summary>
    void OpenNext()
    {
        BackButtonManager.instance.eventClear.Remove(OpenNext);
        zv.delayCallIgnoreTimeScale(0, Show);
    }

    // A tab is no window that the back key could close, and does not hide the battle.
    public override void OnEnable()
    {
        if (!usedByPanel)
            base.OnEnable();
    }

    public override void OnDisable()
    {
        if (!usedByPanel)
            base.OnDisable();
    }
}
