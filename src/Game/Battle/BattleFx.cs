namespace Orvantis.Game;

/// <summary>Sparks and sounds of the fight, for those who want to see them.</summary>
public static class BattleFx
{
    public static bool IsShown => SettingFrame.showFx && !PowerSaving.isPowerSaving;
    public static bool IsTextShown => SettingFrame.showDamageText && !PowerSaving.isPowerSaving;

    public static void Play(FeedbackPlayer? feedbacks, Vector3 position)
    {
        if (feedbacks is not null && IsShown)
            feedbacks.Play(position);
    }

    public static SoundSource? Sound(SoundClip? clip, Vector3 position, bool loop = false) =>
        clip is not null && IsShown ? AudioClips.PlayForGame(clip, position: position, loop: loop).Source : null;
}
