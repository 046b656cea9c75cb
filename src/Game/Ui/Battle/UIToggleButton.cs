namespace Orvantis.Game;

/// <summary>Shows and hides the names and life bars of everybody on the map.</summary>
public sealed class UIToggleButton : Component
{
    [Manager]
    static UIToggleButton? instance = null;

    public Button button;

    /// <summary>Draws the names, if they have a camera of their own.</summary>
    public SceneObject? objectMeshCamera;

    /// <summary>Its alpha is the state.</summary>
    public CanvasGroup canvasGroup;

    /// <summary>Whoever comes onto the map later keeps to it.</summary>
    public static bool AreSignsShown => instance is not { canvasGroup.Alpha: < 1 };

    public override void OnCreate() => button.Clicked.Add(OnClickButton);

    public void OnClickButton()
    {
        const float off = 0.45f;
        var on = canvasGroup.Alpha < 1;
        canvasGroup.Alpha = on ? 1 : off;
        if (objectMeshCamera != null)
            objectMeshCamera.Active = on;
        foreach (var fighter in LevelManager.Instance?.levelItemsParent?.Children.ToArray() ?? [])
            if (!fighter.Name.Contains("[SimpleObjectPooler]") && fighter.Get<Character>() is { } character)
                ShowSigns(character, on);
        AudioClips.PlayForUI(AudioClips.Instance?.toggleSound);
    }

    public static void ShowSigns(Character character, bool on)
    {
        if (character._health.Alive()?.GetHealthBar().Alive() is { } bar)
            bar.SceneObject.Active = on;
        foreach (var sign in (ReadOnlySpan<string>)["NickName", "GuildName"])
            character.CharacterModel?.Find(sign)?.Active = on;
    }
}
