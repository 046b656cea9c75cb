namespace Orvantis.Game;

/// <summary>Plays an event's game so many times.</summary>
static class TurnButton
{
    /// <param name="text">Names the number: "{0}회".</param>
    public static SceneObject Build(out Button button, out NoticeChild notice, string text, int count, ButtonKind kind, string icon,
        float width, float height = 60)
    {
        notice = new();
        var made = Button(out button, out var caption, text, kind, icon, width, height).WithBadge(out notice.iconNotice);
        caption.Need<ZvLocaleTMPQel>().textFromCode = true;
        caption.SceneObject.Add(new NumberedText { number = count });
        return made.With(notice);
    }

    /// <summary>The most turns that the player can pay lead.</summary>
    /// <param name="batches">The largest first.</param>
    public static void Lead(int tickets, params (Button Button, int Turns)[] batches)
    {
        var leading = batches.FirstOrDefault(batch => batch.Turns <= tickets).Button;
        foreach (var (button, _) in batches)
            button.Need<ButtonLook>().Kind = button == leading ? ButtonKind.Aim : ButtonKind.Other;
    }

    /// <summary>The one that an advertisement pays; a cover tells how long it has to wait.</summary>
    public static SceneObject ByAd(out Button button, out NoticeChild notice, out SceneObject cover, out Label remainTime, string text,
        int count, float width) =>
        Build(out button, out notice, text, count, ButtonKind.Ad, "UI/tool-ad", width).Under(new SceneObject("Cover")
        {
            UiRect = UiRect.Fill(),
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/button-disabled") }],
            Children = [Text(out remainTime, 18, Palette.OnGrey, Align.Center).In(UiRect.Fill(new(10, 10, 0, 8)))],
        }.As(out cover).Hidden());
}
