namespace Orvantis.Game;

/// <summary>What the screens of every scene need: language, sounds and music.</summary>
public static class ScreenServices
{
    public static SceneObject Build() => new("ScreenServices")
    {
        Children =
        [
            new("LocalizeManager") { Components = [new LocalizeManager()] },
            new("AudioClips") { Components = [AudioClips.Load()] },
            SoundManager.Build(),
            AudioManager.Build(),
        ],
    };
}
