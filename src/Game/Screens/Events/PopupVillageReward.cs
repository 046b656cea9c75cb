/*
 * Counts the days since the last wish, asks the server to accept a wish and spins the wheel for
 * that many rewards. OnClickStart locks the buttons and sends the request; on success the new date
 * is stored, the rewards are drawn for the whole count and the wheel starts. Ready brings buttons
 * and labels back in line after a failure, and when the wheel reports that it has finished.
 * Meanwhile OnFrame keeps the countdown to the next day running and refreshes the turns when the
 * day changes.
 */
using Type = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

/// <summary>The wishing well: one free turn of its wheel for each day since the last wish.</summary>
public sealed class PopupVillageReward : BaseFrame
{
    const int MostTurns = 30;

    /// <summary>
    /// The weights add up to 1: 0.10 + 0.20 + 4 * 0.15 + 2 * 0.05.
    /// </summary>
    static readonly (QELReward, float)[] slots =
    [
        (new(Type.summonBox11Equipment, 1), 0.10f),
        (new(Type.dia, 100), 0.20f),
        (new(Type.summonBox34Equipment, 1), 0.15f),
        (new(Type.summonBox34Drone, 1), 0.15f),
        (new(Type.summonBox34Amplifier, 1), 0.15f),
        (new(Type.summonBox34Skill, 1), 0.15f),
        (new(Type.equipment, 1, "treasureBox_36"), 0.05f),
        (new(Type.equipment, 1, "treasureBox_41"), 0.05f),
    ];

    public RewardWheel wheel;
    public Label textRemainTime, textStartButton_WithRemainCount;
    public Button buttonStart;
    public NoticeChild noticeStart;

    /// <summary>As seen a frame ago: it grows when a new day begins.</summary>
    public double _prevTotalMilliseconds = 86400;

    /// <summary>
    /// No countdown shows -1, so the first frame writes the text.
    /// </summary>
    int shownSeconds = -1;

    static User Player => User.instance;
    static DateTime Today => Player.modServerTime.InServerTime().Date;

    public static SceneObject Build(out PopupVillageReward popup)
    {
        popup = new() { noticeStart = new() };
        var start = Button(out popup.buttonStart, out popup.textStartButton_WithRemainCount, "", ButtonKind.Aim, width: 300, height: 60)
            .WithBadge(out popup.noticeStart.iconNotice);
        popup.textStartButton_WithRemainCount.Need<ZvLocaleTMPQel>().textFromCode = true;
        return Popup("PopupVillageReward", popup, "소원 우물", 560,
            Column(512,
                Row(new UiRect { Size = new(512, 420) }, RewardWheel.Build(out popup.wheel, 420, slots)).Centered(),
                Text(out popup.textRemainTime, 16, Palette.Second, Align.Center)),
            start.With(popup.noticeStart));
    }

    public override void OnCreate()
    {
        wheel.finished = () => Ready(true);
        buttonStart.Clicked.Add(OnClickStart);
    }

    public override void OnEnable()
    {
        base.OnEnable();
        RefreshUI();
    }

    public override void OnFrame() => RefreshCompleteDateText();

    /// <summary>
    /// Compares calendar days, not hours: a wish late on the 3rd gives 1 turn from midnight on and
    /// 2 on the 5th. The same day gives 0, a date ahead of today also 0, and 40 days give 30.
    /// </summary>
    public int GetRemainCount() => (int)Math.Clamp((Today - Player.userInfo.lastVillageRewardDate.InServerTime().Date).TotalDays, 0, MostTurns);
    public bool IsCanStart() => GetRemainCount() > 0;

    public void RefreshUI()
    {
        var count = GetRemainCount();
        textStartButton_WithRemainCount.Text = $"{"이용하기".LC()} ({count.ToStringLC("N0")})";
        noticeStart.SetNotice(count > 0);
        buttonStart.SetInteractableExt(count > 0 && wheel.remainRotateTime <= 0);
    }

    public override void SetButtonsInteractable(bool value)
    {
        base.SetButtonsInteractable(value);
        // Enabling all buttons must not enable a start without turns.
        buttonStart.SetInteractableExt(value && IsCanStart());
    }

    public void OnClickStart()
    {
        // Taken before the request, because storing the new date below brings GetRemainCount down.
        var count = GetRemainCount();
        SetButtonsInteractable(false);
        HttpNetworkManager.instance.ReqInfo("/processVillageReward")?.Then(reply =>
        {
            if (!reply.GetFieldBool("success"))
            {
                Ready(true);
                return;
            }
            Player.userInfo.lastVillageRewardDate = reply.GetFieldDate("lastVillageRewardDate")!.Value;
            // The rewards are settled before the wheel starts, so the spin plays out a result that
            // already exists.
            wheel.GetRewards(count, "마을 보상");
            Ready(false);
            wheel.StartRouletteWithResult();
        }).Catch(error =>
        {
            // The date was not touched, so the turns are still there for another try.
            Ready(true);
            Log.Error($"{"마을 보상 인터넷 연결 실패.".LC()}{"(연결이 원활하지 않습니다.)".LC()}: {error}");
        });
    }

    public void RefreshCompleteDateText()
    {
        var left = Today.AddDays(1) - Player.modServerTime.InServerTime().DateTime;
        // Called per frame, but the text is rebuilt just when the whole second changes.
        if ((int)left.TotalSeconds != shownSeconds)
        {
            shownSeconds = (int)left.TotalSeconds;
            textRemainTime.Text = LocalizeString.Format("남은 시간 {0}".LC(), TimeHelper.GetTimeString(shownSeconds));
        }
        // Within a day the time left shrinks. At midnight it jumps from a few milliseconds to
        // nearly 24 hours, and that rise marks the new day.
        if (left.TotalMilliseconds > _prevTotalMilliseconds)
            RefreshUI();
        _prevTotalMilliseconds = left.TotalMilliseconds;
    }

    void Ready(bool on)
    {
        // RefreshUI comes second and so has the last word on the start button, which also needs
        // the wheel at rest.
        SetButtonsInteractable(on);
        RefreshUI();
    }
}
