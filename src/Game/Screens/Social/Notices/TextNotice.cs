namespace Orvantis.Game;

/// <summary>The ticker: notices cross it one after the other, each again after its own pause.</summary>
public sealed class TextNotice : Component
{
    const float showSpeed = 60;

    public Label textNotice;

    /// <summary>Its plate, seen only while a notice passes.</summary>
    public CanvasGroup plate;

    /// <summary>Seconds until each notice is due; a new one is due at once.</summary>
    readonly Dictionary<QELNotice, float> remainShowTimes = [];
    QELNotice? currentNotice;
    int currentIdx;
    bool isShow;

    static List<QELNotice> Notices => User.instance.userInfo.notices ?? [];
    float Width => SceneObject.UiRect!.Size.X;
    UiRect Text => textNotice.SceneObject.UiRect!;

    public override void OnCreate()
    {
        User.instance.eventNotice += OnNotice;
        OnNotice(Notices);
    }

    /// <summary>A new list starts at its first notice, with all of them due.</summary>
    void OnNotice(List<QELNotice>? _)
    {
        remainShowTimes.Clear();
        EndPass();
        SetNotice(0);
    }

    void SetNotice(int index)
    {
        currentIdx = index < Notices.Count ? index : 0;
        currentNotice = Notices.ElementAtOrDefault(currentIdx);
        var korean = LocalizeManager.instance?.IsKorean() ?? true;
        textNotice.Text = (korean ? currentNotice?.message : currentNotice?.message_en)?.Replace('\n', ' ') ?? "";
        Text.AnchoredPosition = new(Width, 0);
    }

    public override void OnLateFrame()
    {
        if (currentNotice is not null && !PowerSaving.isPowerSaving
            && User.instance is { started: true } && HttpNetworkManager.instance is not { isFinishedNetwork: true })
            CountDown(currentNotice);
        plate.Alpha = isShow ? 1 : 0;
    }

    void CountDown(QELNotice current)
    {
        if (User.instance.modServerTime > current.untilDate)
            Notices.Remove(current);
        if (Notices.IndexOf(current) is >= 0 and var place) // the ticker of the chat removes them as well
            currentIdx = place;
        else
        {
            EndPass();
            SetNotice(currentIdx);
            return;
        }

        foreach (var notice in Notices)
            remainShowTimes[notice] = remainShowTimes.GetValueOrDefault(notice) - Clock.RealDelta;

        // Whichever is due, the current one goes first: so none has to wait for its pause.
        if (!isShow && Notices.Exists(notice => remainShowTimes[notice] <= 0))
            Pass(current);
    }

    void Pass(QELNotice notice)
    {
        isShow = true;
        var length = textNotice.PreferredSize.X;
        Tween.Run(Width, -length, (Width + length) / showSpeed, x => Text.AnchoredPosition = new(x, 0))
            .Ease(Ease.Linear).Real().Target(this).Link(SceneObject).OnComplete(() =>
            {
                isShow = false;
                remainShowTimes[notice] = notice.frequency;
                ShowOrReserveNextNotice();
            });
    }

    void EndPass()
    {
        Tween.KillOf(this);
        isShow = false;
    }

    /// <summary>The next one in the list if it is due, else the one that is due first.</summary>
    void ShowOrReserveNextNotice()
    {
        var next = Notices.ElementAtOrDefault(currentIdx + 1) ?? Notices.FirstOrDefault();
        if (next is not null && remainShowTimes[next] > 0)
            next = Notices.MinBy(notice => remainShowTimes[notice]);
        SetNotice(next is null ? 0 : Notices.IndexOf(next));
    }
}
