/*
 * Shows rewards on the board taken from PopupReward and adds a line about the wait for the next
 * ones.
 */
namespace Orvantis.Game;

/// <summary>Rewards for time spent in the game.</summary>
public sealed class PopupConnectingReward : PopupReward
{
    /// <summary>
    /// Used for the text alone; it sets no timer here.
    /// </summary>
    const int MinutesToNext = 60;

    /// <summary>
    /// Hides the base's field, so both popups keep an instance of their own.
    /// </summary>
    [Manager]
    public new static PopupConnectingReward? instance;

    public Label textRewardTime;

    public new static SceneObject Build()
    {
        var popup = new PopupConnectingReward();
        return Popup("PopupConnectingReward", popup, out popup.textTitle!, "보상 획득", 560,
            Column(512, Board(popup, 5, 10, 80, 12), Text(out popup.textRewardTime, 16, Palette.Second, Align.Center)),
            Button(out popup.buttonCancel, "확인", ButtonKind.Aim, width: 216, height: 60));
    }

    public void SetRewards(List<QELReward> rewards, string prefix)
    {
        textRewardTime.Text = LocalizeString.Format("{0}분 접속 유지시 다음 보상 획득 가능".LC(), MinutesToNext);
        // Without "base." this would call itself without end.
        base.SetRewards(rewards, prefix);
    }
}
