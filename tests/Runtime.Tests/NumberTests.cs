/*
 * Pins down the results of the numeric, angle, path and array helpers, above all at the ends of
 * their ranges. Each test calls static zv methods and compares them with worked values, without an
 * engine. Several expected values look odd but are the behaviour that callers get, so a tidier
 * formula can break them.
 */
namespace Orvantis.Runtime.Tests;

public class NumberTests
{
    [Fact]
    public void Mapping_and_easing_keep_their_order_of_clamping()
    {
        Assert.Equal(150, zv.lmap(5f, 0, 10, 100, 200));
        Assert.Equal(200, zv.lmap(15f, 0, 10, 100, 200, true));
        Assert.Equal(0.125f, zv.lmap(0.25f, 0, 1, 0, 1, false, ZvEasingType.QUAD_IN_OUT));
        Assert.Equal("lmap float must be from1 != to1  : 2, 2", Assert.Throws<ArithmeticException>(() => zv.lmap(1f, 2, 2, 0, 1)).Message);
        // smoothLerp fits the curve 3t² - 2t³ worked out before clamping: t = 2 gives -4, held at
        // 0, and t = -1 gives 5, held at 1 and so 10. smoothStep clamps its input first, so 2 ends
        // at 1.
        Assert.Equal([0, 10, 1], [zv.smoothLerp(0f, 10, 2), zv.smoothLerp(0f, 10, -1), zv.smoothStep(2f, 0, 1)]);
        Assert.Equal(new Vector2(0, -5), zv.clampInRect(new(-5, -5), new(0, 0, 10, 10)));
        // With the ends reversed the lower bound wins: 5 is below 10 and becomes 10.
        Assert.Equal(10, zv.clamp(5, 10, 0));
    }

    /// <summary>
    /// With fromInclusive the start belongs to the range and the end does not, so 180 turns into
    /// -180; without it, -180 turns into 180. An empty range gives its start, and reversed ends
    /// still wrap 370 to 10.
    /// </summary>
    [Theory]
    [InlineData(180, -180, 180, true, -180)]
    [InlineData(180, -180, 180, false, 180)]
    [InlineData(-180, -180, 180, false, 180)]
    [InlineData(5, 3, 3, true, 3)]
    [InlineData(370, 360, 0, true, 10)]
    public void Wrapping_leaves_out_one_end(float value, float from, float to, bool fromInclusive, float wrapped) =>
        Assert.Equal(wrapped, zv.wrap(value, from, to, fromInclusive));

    [Fact]
    public void Angles_take_the_short_way()
    {
        // From 170 to -170 the short way is 20 degrees across the seam, so halfway lies 180 and
        // not 0.
        Assert.Equal([180, 20], [zv.lerpDeg(170, -170, 0.5f), zv.lerpDeg(10, 30, 0.5f)]);
        Assert.Equal([20, 340, 0], [zv.angleDiffDegrees(350, 10), zv.angleDiffDegrees(10, 350, 2), zv.angleDiffDegrees(1, 2, 7)]);
        Assert.Equal(90, zv.headingDeg(new(0, 1)), 0.001f);
        Assert.Equal(180, zv.headingDeg(new(-1, 0)), 0.001f);
    }

    [Fact]
    public void Values_come_round_again()
    {
        Assert.Equal([2, 0.5f, 1, 1], [zv.repeat(-1, 3), zv.repeat(-1.5f, 1f), zv.pingPong(3, 2), zv.pingPong(-1, 2)]);
        Assert.Equal([1, -1, -1, 1, 0], [zv.squareWave(0.25f), zv.squareWave(-0.25f), zv.triangleWave(0.5f), zv.sawWave(0), zv.sawWaveAlter(0)]);
        // round takes halves to the even neighbour, so 2.5 gives 2, while roundInterval takes 2.5
        // up to 3.
        Assert.Equal([2, 4, -2, 3, 10], [zv.round(2.5f), zv.round(3.5f), zv.round(-2.5f), zv.roundInterval(2.5f), zv.roundInterval(7.5f, 5)]);
        Dictionary<float, float> table = new() { [0] = 1, [9.7f] = 2, [20] = 3 };
        // Numbers below the first key take its value. 5 still belongs to key 0, although 9.7 is
        // nearer, and 9 already takes the value of 9.7.
        Assert.Equal([1, 1, 2, 3], new[] { -3f, 5, 9, 25 }.Select(number => zv.getValueFromTable(number, table)));
    }

    [Fact]
    public void A_path_goes_through_its_points()
    {
        List<Vector3> points = [new(0, 0, 0), new(1, 0, 0), new(2, 0, 0)];
        // The starting point is left out of the path.
        Assert.Equal(points[1..], zv.makeQuadBezierPath(points, 2));
        Assert.Empty(zv.makeQuadBezierPath(points, 0));
        Assert.Throws<IndexOutOfRangeException>(() => zv.makeQuadBezierPath(points[..1], 0));
        Assert.Equal([10, 8, 6], zv.intRangeCount(10, 3, -2));
        Assert.Equal([0, 0.5f, 1, 1.5f, 2], zv.floatRange(0, 2, 0.5f, true));
    }

    [Fact]
    public void Arrays_change_in_the_callers_variable()
    {
        string[] letters = ["a", "b", "c", "d"];
        // The array goes from a, d to x, a, d. Index 9 lies past the end and takes off the last
        // element, and the resize fills up with y.
        Assert.Equal(["b", "c"], zv.arraySplice(ref letters, 1, 2));
        zv.arrayPrepend(ref letters, "x");
        zv.arrayRemoveAt(ref letters, 9);
        zv.arrayResize(ref letters, 4, "y");
        Assert.Equal(["x", "a", "y", "y"], letters);
        zv.arrayRemoveRange(ref letters, -1, 1);
        zv.arrayRemoveRange(ref letters, 1);
        Assert.Equal(["x"], letters);
    }
}
