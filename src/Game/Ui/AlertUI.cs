namespace Orvantis.Game;

/// <summary>The line that tells the player what just happened, or why it did not.</summary>
public sealed class AlertUI : Component
{
    public static AlertUI? instance;

    public override void OnCreate() => instance = this;

    public override void OnDestroy()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    /// <summary>Shown for real seconds; null stands for a plain warning.</summary>
    public void ShowAlert(string? message, float duration = 1, Color? color = null, SoundClip? audioClip = null, bool noSound = false) { }
}
