namespace Orvantis.Game;

/// <summary>Short sounds of the world and of the screens; it outlives the scenes.</summary>
public sealed partial class SoundManager : Component
{
    [Manager]
    public static SoundManager? Instance;

    /// <summary>Known by their names; the game's own need no entry.</summary>
    public List<SoundClip> sounds = [];
    public readonly Dictionary<string, SoundClip> nameToSound = [];

    /// <summary>Game time at which each was last begun.</summary>
    public readonly Dictionary<SoundClip, double> lastPlayedTime = [];
    public SoundObjectPool soundPool;
    public SoundObjectPoolUI soundPoolUI;

    /// <summary>Only important sounds are heard.</summary>
    public bool disableSoundManager;

    public static SceneObject Build() => new("SoundManager")
    {
        Components = [new SoundObjectPool(), new SoundObjectPoolUI(), new SoundManager()],
    };

    public override void OnCreate()
    {
        if (Instance is { } first && first != this)
        {
            first.AddSounds(sounds);
            SceneObject.Destroy();
            return;
        }

        soundPool = Need<SoundObjectPool>();
        soundPoolUI = Need<SoundObjectPoolUI>();
        soundPool.Initialize();
        soundPoolUI.Initialize();
        disableSoundManager = false;
    }

    public override void OnStart()
    {
        Scene.Persistent.Add(SceneObject);
        foreach (var clip in sounds)
            nameToSound.Add(clip.Name, clip);
    }

    public override void OnDestroy()
    {
        sounds.Clear();
        nameToSound.Clear();
        lastPlayedTime.Clear();
    }

    public SoundClip GetAudioClip(string soundName)
    {
        if (!nameToSound.TryGetValue(soundName, out var clip))
            nameToSound[soundName] = clip = Assets.Get<SoundClip>("Sounds/" + soundName)
                ?? throw new KeyNotFoundException($"There is no sound \"{soundName}\".");
        return clip;
    }

    public void AddSounds(List<SoundClip> list)
    {
        foreach (var clip in list)
            nameToSound.TryAdd(clip.Name, clip);
    }

    public void RemoveSounds(List<SoundClip> list)
    {
        foreach (var clip in list)
            nameToSound.Remove(clip.Name);
    }

    /// <summary>While game time stands still, nothing could be repeated otherwise.</summary>
    public void ClearLastPlayedTime() => lastPlayedTime.Clear();
}
