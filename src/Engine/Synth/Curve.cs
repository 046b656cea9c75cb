using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvantis.Engine.Synth;

/// <summary>A value that stands still (a number) or moves in straight lines ([[seconds, value], ...]).</summary>
internal sealed class Curve(double[][] points)
{
    public static Curve Zero { get; } = new([[0, 0]]);

    public double At(double time)
    {
        if (points.Length == 1 || time <= points[0][0])
            return points[0][1];

        for (var next = 1; next < points.Length; next++)
            if (points[next][0] > time)
            {
                double[] a = points[next - 1], b = points[next];
                return a[1] + (b[1] - a[1]) * (time - a[0]) / (b[0] - a[0]);
            }
        return points[^1][1];
    }

    /// <summary>For frequencies: the way between two points is even in octaves.</summary>
    public Curve InOctaves() => new([.. points.Select(static point => new[] { point[0], Math.Log2(point[1]) })]);
}

internal sealed class CurveReader : JsonConverter<Curve>
{
    public override Curve Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        new(reader.TokenType == JsonTokenType.Number ? [[0, reader.GetDouble()]] : JsonSerializer.Deserialize<double[][]>(ref reader)!);

    public override void Write(Utf8JsonWriter writer, Curve value, JsonSerializerOptions options) => throw new NotSupportedException();
}
