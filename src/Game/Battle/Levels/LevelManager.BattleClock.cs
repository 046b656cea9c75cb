/*
 * Counts remainBattleTime down and ends the battle when it runs out. RunBattleClock takes off the
 * frame's time, calls ShowSeconds when the rounded second changes, and at zero asks TryEndBattle
 * before EndBattleNow. ShowBattleClock switches the sign, whose label carries the wave instead of
 * the time in a defence.
 */
namespace Orvantis.Game;

// Seconds of a timed battle mode.
public partial class LevelManager
{
    const int LastSeconds = 10;

    public float remainBattleTime;

    /// <summary>As it is shown.</summary>
    public int remainBattleTimeInt;

    void ShowBattleClock(bool on)
    {
        if (hud.textRemainBattleTime is not { SceneObject.Parent: { } sign } label)
            return;

        sign.Active = on;
        if (hud.textDefenseElapsedTime.Alive() is { } elapsed)
            (elapsed.SceneObject.Active, elapsed.Text) = (on && IsDefense, 0.ToStringLC("F1"));
        if (on)
            label.Text = IsDefense ? WaveSign : TimeHelper.GetTimeString(remainBattleTimeInt);
    }

    void RunBattleClock()
    {
        if (remainBattleTime <= 0)
            return;

        remainBattleTime -= Clock.Delta;
        // Rounded to the nearest second: 9.6 shows 10 and 9.4 shows 9. Zero is therefore shown up
        // to half a second before the battle ends.
        var seconds = (int)(remainBattleTime + 0.5f);
        if (seconds != remainBattleTimeInt)
            ShowSeconds(remainBattleTimeInt = seconds);
        if (remainBattleTime > 0)
            return;

        // Set to exactly zero, so the guard at the top stops later calls and the end is tried
        // once.
        remainBattleTime = 0;
        if (TryEndBattle())
            EndBattleNow();
    }

    void ShowSeconds(int seconds)
    {
        var text = TimeHelper.GetTimeString(seconds);
        if (hud.textRemainBattleTime.Alive() is { } label)
        {
            // At exactly 10 the label blinks and the sound plays, but red begins at 9.
            label.Text = seconds < LastSeconds ? $"<color=#ff0000>{text}</color>" : text;
            if (seconds <= LastSeconds)
            {
                Tween.KillOf(label, complete: true);
                Tween.Run(1, 0, 0.25f, alpha => label.Color = label.Color with { A = alpha }).Ease(Ease.InOutSine).Loop(2, back: true).Target(label)
                    .OnComplete(() => label.Color = label.Color with { A = 1 }).Link(label.SceneObject);
            }
        }
        if (seconds <= LastSeconds)
            AudioClips.PlayForUI(seconds == 0 ? AudioClips.Instance?.countDownComplete : AudioClips.Instance?.countDownNormal);
    }
}
