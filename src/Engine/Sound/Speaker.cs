/*
 * Carries one sound to the device, either as a short sound held in memory or as a stream fed piece
 * by piece. Feed passes on volume, pitch and pan when they change and then starts, pauses or
 * resumes, while the two nested classes make the device calls. Dispose ends the sound, and nothing
 * should be fed after it.
 */
using Orvantis.Engine.Synth;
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
        // Pitch is clamped to at least 0.05, so the initial -1 never matches and the first call
        // sets all three before the sound starts.
        if (wanted != heard)
            Set(heard = wanted);
        // A speaker made while paused returns here until it is first heard, so the device gets
        // Start and not Run as its first call.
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
        /// <summary>
        /// An alias shares the samples of the loaded sound but has its own volume, pitch and pan,
        /// so one file can sound several times at once.
        /// </summary>
        readonly Raylib_cs.Sound sound;

        // Copying a sound that was not loaded would end the program.
        public Shot(string file) => sound = SoundCard.Load(file) is var loaded && Raylib.IsSoundValid(loaded) ? Raylib.LoadSoundAlias(loaded) : default;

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

    sealed class Stream(string file) : Speaker
    {
        /// <summary>
        /// One buffer for all streams, which works because SendNext fills it and hands it over in
        /// one go; feeding from two threads would mix their music.
        /// </summary>
        static readonly byte[] piece = new byte[SoundCard.MusicBuffer * Stereo.MomentSize];

        readonly AudioStream stream = Raylib.LoadAudioStream(Stereo.Rate, 16, 2);
        readonly Samples samples = new(file);

        protected override void Start() => Raylib.PlayAudioStream(stream);

        public override void Feed(bool isHeard, float volume, float pitch, (float Loudness, float Side) place)
        {
            base.Feed(isHeard, volume, pitch, place);
            // Refills each part of the stream's buffer that has been played out, so a slow frame
            // is caught up at once.
            while (isHeard && samples.Size > 0 && Raylib.IsAudioStreamProcessed(stream))
                SendNext();
        }

        unsafe void SendNext()
        {
            samples.Fill(piece);
            fixed (byte* start = piece)
                Raylib.UpdateAudioStream(stream, start, SoundCard.MusicBuffer);
        }

        public override void Dispose()
        {
            samples.Dispose();
            Raylib.StopAudioStream(stream);
            Raylib.UnloadAudioStream(stream);
        }

        protected override void Set((float Volume, float Pitch, float Pan) wanted)
        {
            Raylib.SetAudioStreamVolume(stream, wanted.Volume);
            Raylib.SetAudioStreamPitch(stream, wanted.Pitch);
            Raylib.SetAudioStreamPan(stream, wanted.Pan);
        }

        protected override void Run(bool on)
        {
            if (on)
                Raylib.ResumeAudioStream(stream);
            else
                Raylib.PauseAudioStream(stream);
        }
    }
}
