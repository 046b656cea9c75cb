using Raylib_cs;

namespace Orvantis.Engine;

/// <summary>One sound on its way to the ear.</summary>
internal abstract class Speaker : IDisposable
{
    (float Volume, float Pitch, float Pan) heard = (-1, -1, -1);
    bool hasStarted, isRunning;

    /// <summary>Loops are read from their file while they play, short sounds lie in memory.</summary>
    public static Speaker For(string file, bool loop) => loop ? new Stream(file) : new Shot(file);

    public abstract void Dispose();

    /// <summary>Once a frame.</summary>
    public virtual void Feed(bool isHeard, float volume, float pitch, (float Loudness, float Side) place)
    {
        // The sound library counts sides from the right.
        var wanted = (volume * place.Loudness, Math.Clamp(pitch, 0.05f, 8), 0.5f - place.Side / 2);
        if (wanted != heard)
            Set(heard = wanted);
        if (isRunning == isHeard)
            return;

        isRunning = isHeard;
        if (hasStarted)
            Run(isHeard);
        else
            Start();
        hasStarted = true;
    }

    protected abstract void Set((float Volume, float Pitch, float Pan) sound);
    protected abstract void Start();
    protected abstract void Run(bool on);

    sealed class Shot : Speaker
    {
        readonly Raylib_cs.Sound sound;

        public Shot(string file) => sound = Raylib.LoadSoundAlias(SoundCard.Load(file));

        protected override void Start() => Raylib.PlaySound(sound);

        public override void Dispose()
        {
            Raylib.StopSound(sound);
            Raylib.UnloadSoundAlias(sound);
        }

        protected override void Set((float Volume, float Pitch, float Pan) wanted)
        {
            Raylib.SetSoundVolume(sound, wanted.Volume);
            Raylib.SetSoundPitch(sound, wanted.Pitch);
            Raylib.SetSoundPan(sound, wanted.Pan);
        }

        protected override void Run(bool on)
        {
            if (on)
                Raylib.ResumeSound(sound);
            else
                Raylib.PauseSound(sound);
        }
    }

    sealed class Stream : Speaker
    {
        readonly Music music;

        public Stream(string file) => music = Raylib.LoadMusicStream(file);

        protected override void Start() => Raylib.PlayMusicStream(music);

        public override void Feed(bool isHeard, float volume, float pitch, (float Loudness, float Side) place)
        {
            base.Feed(isHeard, volume, pitch, place);
            if (isHeard)
                Raylib.UpdateMusicStream(music);
        }

        public override void Dispose()
        {
            Raylib.StopMusicStream(music);
            Raylib.UnloadMusicStream(music);
        }

        protected override void Set((float Volume, float Pitch, float Pan) wanted)
        {
            Raylib.SetMusicVolume(music, wanted.Volume);
            Raylib.SetMusicPitch(music, wanted.Pitch);
            Raylib.SetMusicPan(music, wanted.Pan);
        }

        protected override void Run(bool on)
        {
            if (on)
                Raylib.ResumeMusicStream(music);
            else
                Raylib.PauseMusicStream(music);
        }
    }
}
