namespace Orvantis.Game;

/// <summary>
/// As high as its aim needs, or as its title alone while the rest is folded away;
/// where there is nothing to clear, the title has it to itself.
/// </summary>
sealed class MapPlate : Component
{
    const float TitleHeight = 42, Height = 68, LongAimHeight = 84;

    // The village's name stands under an empty line.
    static readonly UiRect overAim = UiRect.At(10, 5, 224, 32), alone = UiRect.At(0, 14, 276, 72, Align.Center);

    public SceneObject title, details, reward;
    public Label aim, done;

    string measured = "";
    float full = Height;

    public override void OnLateFrame()
    {
        if (!ReferenceEquals(measured, aim.Text))
        {
            measured = aim.Text;
            full = aim.PreferredSize.X * aim.MinSize / aim.Size > aim.SceneObject.UiRect!.Size.X ? LongAimHeight : Height;
        }
        var hasAim = aim.SceneObject.Active || done.SceneObject.Active;
        if (reward.Active != hasAim)
            reward.Active = hasAim;
        Put(title, hasAim ? overAim : alone);

        var height = TitleHeight + ((hasAim ? full : Height) - TitleHeight) * (details.Active ? details.LocalScale.Y : 0);
        var rect = SceneObject.UiRect!;
        if (rect.Size.Y != height)
            rect.Size = rect.Size with { Y = height };
    }

    static void Put(SceneObject part, UiRect place)
    {
        var rect = part.UiRect!;
        if (rect.Pivot == place.Pivot)
            return;

        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (place.AnchorMin, place.AnchorMax, place.Pivot);
        (rect.SizeDelta, rect.AnchoredPosition) = (place.SizeDelta, place.AnchoredPosition);
    }
}
