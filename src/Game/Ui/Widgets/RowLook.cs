namespace Orvantis.Game;

/// <summary>How a row of a list stands out, or stands back.</summary>
public sealed class RowLook : Component
{
    const float ClosedAlpha = 0.55f;

    public Image frame;
    public CanvasGroup content;

    public void SetChosen(bool chosen) => frame.Sprite = Assets.Get<Sprite>(chosen ? "UI/row-selected" : "UI/row");

    /// <summary>Not owned, finished, or not open yet.</summary>
    public void SetClosed(bool closed)
    {
        content.Alpha = closed ? ClosedAlpha : 1;
        frame.Color = new(1, 1, 1, closed ? 0.7f : 1);
    }
}
