namespace Orvantis.Game;

/// <summary>As high as its aim needs, or as its title alone while the rest is folded away.</summary>
sealed class MapPlate : Component
{
    const float TitleHeight = 42, Height = 68, LongAimHeight = 84;

    public SceneObject details;
    public Label aim;

    string measured = "";
    float full = Height;

    public override void OnLateFrame()
    {
        if (!ReferenceEquals(measured, aim.Text))
        {
            measured = aim.Text;
            full = aim.PreferredSize.X * aim.MinSize / aim.Size > aim.SceneObject.UiRect!.Size.X ? LongAimHeight : Height;
        }
        var height = TitleHeight + (full - TitleHeight) * (details.Active ? details.LocalScale.Y : 0);
        var rect = SceneObject.UiRect!;
        if (rect.Size.Y != height)
            rect.Size = rect.Size with { Y = height };
    }
}
