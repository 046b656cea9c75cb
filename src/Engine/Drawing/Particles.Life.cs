/*
 * Runs the particles from birth to death. Join starts play, AdvanceAll then moves each playing
 * system by game or real time, and Paint only reads what Advance left. Places and speeds are kept
 * in the object's own space, so living particles follow it when it moves.
 */
using System.Numerics;

namespace Orvantis.Engine;

public sealed partial class Particles
{
    static readonly List<Particles> all = [];

    readonly List<Particle> living = [];
    /// <summary>
    /// birthLeft counts down to 0, and below 0 it stays as it is, for birth without end. owed
    /// carries fractions of a particle between steps: at Rate 10 and steps of 0.016 s the seventh
    /// reaches 1.12, bears one and keeps 0.12.
    /// </summary>
    float birthLeft, owed;

    struct Particle
    {
        public Vector2 Place, Speed;
        public float Age, Life, Size;
    }

    public bool IsPlaying => birthLeft != 0 || living.Count > 0;

    /// <summary>Seconds since it began to play.</summary>
    public float Played { get; private set; }

    public void Play()
    {
        Played = 0;
        birthLeft = Duration;
        owed = 0;
        // Adds to those still living, which Play does not clear.
        for (var i = 0; i < Burst; i++)
            Bear();
    }

    /// <summary>Ends birth; what lives, lives on.</summary>
    public void Stop() => birthLeft = 0;

    public void Clear()
    {
        Stop();
        living.Clear();
    }

    public override Box LocalBounds => new(default, new(Speed.Y * Life.Y + Size.Y / 2));

    internal static void Reset() => all.Clear();

    internal static void AdvanceAll()
    {
        foreach (var particles in all)
            if (particles.IsPlaying)
                particles.Advance(particles.Real ? Clock.RealDelta : Clock.Delta);
    }

    internal override void Join()
    {
        base.Join();
        all.Add(this);
        living.Clear();
        Play();
    }

    internal override void Leave()
    {
        base.Leave();
        all.Remove(this);
        Clear();
    }

    internal override void Paint(in Painter painter)
    {
        var own = painter;
        // Cancels the world scale and puts the local one back: 0.5 under a parent of 2 has world
        // scale 1, so the factor is 0.5. The floor avoids division by zero.
        var scale = LocalScaling ? SceneObject.LocalScale.X / MathF.Max(1e-4f, MathF.Abs(SceneObject.WorldScale.X)) : 1;
        var plain = painter.Look.Color;
        foreach (var particle in living)
        {
            var part = particle.Age / particle.Life;
            var size = particle.Size * scale * (SizeOverLife?.At(part) ?? 1);
            own.Look.Color = Look.Multiply(plain, Look.Pack(StartColor * Color.Lerp(Color.White, EndColor, part)));
            var region = Sprite.Alive() is { } sprite ? sprite.RegionFor(painter.Scale * size / MathF.Max(sprite.Size.X, 1)) : Blank.Region;
            var high = Sprite is { } shown ? size * shown.Size.Y / shown.Size.X : size;
            // A flip of 1 gives a part that starts at 1 with width -1, so the picture is read
            // backwards.
            own.Picture(region, new(particle.Place.X * scale - size / 2, particle.Place.Y * scale - high / 2, size, high),
                new(Flip.X, Flip.Y, 1 - 2 * Flip.X, 1 - 2 * Flip.Y));
        }
    }

    void Advance(float delta)
    {
        Played += delta;
        if (birthLeft != 0)
        {
            owed += Rate * delta;
            for (; owed >= 1; owed--)
                Bear();
            if (birthLeft > 0)
                birthLeft = MathF.Max(0, birthLeft - delta);
        }
        for (var i = living.Count - 1; i >= 0; i--)
        {
            var particle = living[i];
            particle.Age += delta;
            if (particle.Age >= particle.Life)
            {
                // The last one fills the gap. Going backwards, it has already been advanced in
                // this step, so none is skipped or moved twice.
                living[i] = living[^1];
                living.RemoveAt(living.Count - 1);
                continue;
            }
            particle.Speed += Gravity * delta;
            particle.Place += particle.Speed * delta;
            // Particle is a struct, so the changed copy must be written back.
            living[i] = particle;
        }
    }

    void Bear()
    {
        // Spread 360 gives -180 to 180 degrees, and angle 0 points up.
        var angle = (Random.Shared.NextSingle() - 0.5f) * Spread * MathF.PI / 180;
        // The least life of 0.01 keeps Age / Life finite in Paint.
        living.Add(new()
        {
            Speed = new Vector2(MathF.Sin(angle), MathF.Cos(angle)) * Between(Speed),
            Life = MathF.Max(0.01f, Between(Life)),
            Size = Between(Size),
        });
    }

    // Not the engine's dice: drawing must not change what play draws from them.
    static float Between(Vector2 range) => range.X + (range.Y - range.X) * Random.Shared.NextSingle();
}
