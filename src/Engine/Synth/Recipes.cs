/*
 * Holds the shapes that the JSON recipes for effects, instruments and pieces are read into, with
 * defaults for what a recipe leaves out. Recipes.Read fills them by camel-case names, and Effects
 * and Music then only read them. Gains are in decibels, shifts in semitones.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvantis.Engine.Synth;

internal enum Wave { Sine, Tri, Saw, Pulse, Noise, Pluck }

/// <summary>One source of sound: its wave, pitch, colour and loudness over time.</summary>
internal record Tone
{
    public Wave Wave { get; init; } = Wave.Sine;
    public double Width { get; init; } = 0.5;
    public double[] Pluck { get; init; } = [0.5, 1.5];
    public double[][]? Partials { get; init; }
    public double? Hz { get; init; }
    public double Tune { get; init; }
    public Curve Bend { get; init; } = Curve.Zero;
    public double[]? Vibrato { get; init; }
    public double FmRatio { get; init; } = 1;
    public Curve Fm { get; init; } = Curve.Zero;
    /// <summary>
    /// Two numbers are attack and decay in seconds; four add the level held and the seconds of
    /// release.
    /// </summary>
    public double[] Env { get; init; } = [0.002, 0.3];
    public double[]? Tremolo { get; init; }
    public Curve? High { get; init; }
    public Curve? Band { get; init; }
    public Curve? Low { get; init; }
    public double Q { get; init; } = 0.7;
    public double Follow { get; init; }
    public double[]? Unison { get; init; }
    public double Gain { get; init; }
    public double Pan { get; init; }
}

/// <summary>A tone, or an instrument of the band, at its place in an effect.</summary>
internal sealed record Layer : Tone
{
    /// <summary>
    /// Names an instrument whose tones are played instead; of this layer's own tone only Gain and
    /// Pan then count, added to theirs.
    /// </summary>
    public string? Use { get; init; }
    /// <summary>
    /// A space parts notes in time, a plus joins those that sound together and a minus is a rest:
    /// C4+E4 - G4 takes three steps.
    /// </summary>
    public string Notes { get; init; } = "A4";
    public double At { get; init; }
    public double Len { get; init; } = 8;
    public int Times { get; init; } = 1;
    public double Step { get; init; } = 0.08;
    public double Grow { get; init; } = 1;
    public double Fade { get; init; }
    /// <summary>
    /// Widest random deviation either way of start in seconds, pitch in semitones and level in
    /// decibels.
    /// </summary>
    public double[] Scatter { get; init; } = [0, 0, 0];
}

internal sealed record Effect
{
    public string Say { get; init; } = "";
    public double Loud { get; init; } = -26;
    public double Room { get; init; } = 0.1;
    public int Takes { get; init; } = 1;
    /// <summary>
    /// Widest random change of pitch, drawn once for the take, and of level, drawn again for each
    /// layer.
    /// </summary>
    public double[] Vary { get; init; } = [0, 0];
    public string? Like { get; init; }
    public double Shift { get; init; }
    public double Stretch { get; init; } = 1;
    public Layer[] Layers { get; init; } = [];
}

internal sealed record Instrument
{
    public Tone[] Tones { get; init; } = [];
    public string[] Range { get; init; } = ["C3", "C6"];
    public int Voices { get; init; } = 3;
    public double Gain { get; init; }
    public double Pan { get; init; }
    public double Room { get; init; } = 0.15;
    /// <summary>
    /// Delay in beats, the part of an echo that is repeated, and the level in decibels.
    /// </summary>
    public double[]? Echo { get; init; }
    public double Strum { get; init; }
    public double Glide { get; init; }
    public double Short { get; init; } = 1;
}

internal sealed record Section
{
    public string? Like { get; init; }
    public int Bars { get; init; }
    public string Chords { get; init; } = "";
    public Dictionary<string, string> Lines { get; init; } = [];
}

internal sealed record Piece
{
    public string Say { get; init; } = "";
    public string Key { get; init; } = "C major";
    public double Tempo { get; init; } = 100;
    public int Beats { get; init; } = 4;
    public int Steps { get; init; } = 4;
    public double[] Swing { get; init; } = [0, 1];
    public double Loud { get; init; } = -24;
    /// <summary>
    /// Size, seconds and brightness in Hz, in the order Room takes them.
    /// </summary>
    public double[] Room { get; init; } = [1.2, 1.5, 4500];
    /// <summary>
    /// Decibels by instrument, on top of its own Gain; one that is not named gets 0.
    /// </summary>
    public Dictionary<string, double> Mix { get; init; } = [];
    public Dictionary<string, Section> Sections { get; init; } = [];
    public string[] Form { get; init; } = [];
}

internal static class Recipes
{
    /// <summary>
    /// A name that no record knows throws, so a misspelt setting fails on reading and does not
    /// quietly leave the default in force.
    /// </summary>
    static readonly JsonSerializerOptions options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new JsonStringEnumConverter(JsonNamingPolicy.CamelCase), new CurveReader() },
    };

    public static T Read<T>(byte[] json) => JsonSerializer.Deserialize<T>(json, options)!;
}
