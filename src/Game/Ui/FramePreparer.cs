namespace Orvantis.Game;

/// <summary>
/// Switches every frame on and off once, one a frame: they open at once later, and badges light though nobody has looked yet.
/// </summary>
sealed class FramePreparer : Component
{
    public override void OnStart() => Run(PrepareAll());

    IEnumerator<Wait> PrepareAll()
    {
        foreach (var frame in SceneObject.Children.ToArray())
        {
            yield return Wait.Frame;
            if (frame.Active)
                continue;

            frame.Active = true;
            frame.Active = false;
        }
    }
}
