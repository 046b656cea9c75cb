namespace Orvantis.Game;

/// <summary>Something closed: a click on it tells what opens it, as does a pointer that rests there.</summary>
public sealed class Reason : Component, IExplained
{
    public Func<string> tell;

    /// <summary>Where the key to it can be had.</summary>
    public Action? leads;

    public string? Explanation => tell();

    public override void OnCreate() => Need<Button>().Clicked.Add(() =>
    {
        if (leads is null)
            TooltipUI.instance?.Show(tell(), SceneObject);
        else
        {
            AlertUI.instance?.ShowAlert(tell());
            leads();
        }
    });
}
