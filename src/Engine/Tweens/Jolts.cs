using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Leaps away from a start that fade until it rests there again.</summary>
sealed class Jolts(int count, Func<int, float, Vector3> leap)
{
    /// <summary>The last one ends at the start, so there are at least two.</summary>
    public static int Count(int swings, float seconds) => Math.Max(2, (int)(swings * seconds));

    readonly Vector3[] stops = new Vector3[count + 1];

    public void Begin(Vector3 start)
    {
        stops[0] = stops[count] = start;
        for (var i = 1; i < count; i++)
            stops[i] = start + leap(i - 1, 1 - (i - 1f) / count);
    }

    /// <summary>The first leap is quick, the way home the longest.</summary>
    public Vector3 At(float place)
    {
        var along = MathF.Pow(Math.Clamp(place, 0, 1), 0.7f) * count;
        var i = Math.Min(count - 1, (int)along);
        return Vector3.Lerp(stops[i], stops[i + 1], Easing.At(i == 0 ? Ease.OutQuad : Ease.InOutSine, along - i));
    }
}
