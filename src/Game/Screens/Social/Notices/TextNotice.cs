namespace Orvantis.Game;

/// <summary>The ticker: notices cross it one after the other, each again after its own pause.</summary>
public sealed class TextNotice : Component
{
    const float showSpeed = 60, PauseOfRemoved = 5;

    public Label textNotice;

    /// <summary>Its plate, unseen while no notice waits.</summary>
    public CanvasGroup plate;

    /// <summary>Seconds until each notice is due, in the order of the list.</summary>
    readonly List<float> remainShowTimes = [];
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
        remainShowTimes.AddRange(Notices.Select(static _ => 0f));
        EndPass();
        SetNotice(0);
    }

    void SetNotice(int index)
    {
        currentIdx = index < Notices.Count ? index : 0;
        currentNotice = Notices.ElementAtOrDefault(currentIdx);
        plate.Alpha = currentNotice is null ? 0 : 1;
        var korean = LocalizeManager.instance?.IsKorean() ?? true;
        textNotice.Text = (korean ? currentNotice?.message : currentNotice?.message_en)?.Replace('\n', ' ') ?? "";
        Text.AnchoredPosition = new(Width, 0);
    }

    public override void OnLateFrame()
    {
        if (currentNotice is null || PowerSaving.isPowerSaving || User.instance is not { started: true } || HttpNetworkManager.instance is { isFinishedNetwork: true })
            return;

        if (remainShowTimes.Count != Notices.Count) // the ticker of the chat has removed one
            OnNotice(Notices);
        if (User.instance.modServerTime > currentNotice?.untilDate)
        {
            RemoveCurrent();
            return;
        }
        for (var i = 0; i < remainShowTimes.Count; i++)
            remainShowTimes[i] -= Clock.RealDelta;
        if (!isShow && currentNotice is not null && remainShowTimes[currentIdx] <= 0)
            Pass();
    }

    void RemoveCurrent()
    {
        EndPass();
        Notices.Remove(currentNotice!);
        remainShowTimes.RemoveAt(currentIdx);
        SetNotice(currentIdx);
    }

    void Pass()
    {
        isShow = true;
        var length = textNotice.PreferredSize.X;
        Tween.Run(Width, -length, (Width + length) / showSpeed, x => Text.AnchoredPosition = new(x, 0))
            .Ease(Ease.Linear).Real().Target(this).Link(SceneObject).OnComplete(() =>
            {
                isShow = false;
                if (currentIdx < remainShowTimes.Count)
                    remainShowTimes[currentIdx] = currentNotice?.frequency ?? PauseOfRemoved;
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
        var next = (currentIdx + 1) % Math.Max(1, remainShowTimes.Count);
        SetNotice(next < remainShowTimes.Count && remainShowTimes[next] <= 0 ? next : remainShowTimes.IndexOf(remainShowTimes.DefaultIfEmpty().Min()));
    }
}
