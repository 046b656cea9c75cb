namespace Orvantis.VisualFx.Tests;

public class HelperTests
{
    [Fact]
    public void Angles_read_as_on_a_compass_and_signed_ones_clockwise()
    {
        Assert.Equal([0f, 90, 180, 270, 90], ((Vector2[])[new(0, 1), new(1, 0), new(0, -1), new(-1, 0), default])
            .Select(dir => MathF.Round(ZvVectorUtil.Angle(dir), 2)));
        Assert.Equal(-90, ZvVectorUtil.SignedAngle(new(1, 0), new(0, 1)), 0.001f);
    }

    [Fact]
    public void Setters_change_one_component_in_place_and_chain()
    {
        var vector = new Vector3(1, 2, 3);
        vector.setXPlus(1).setXzMul(new Vector2(2, 10));

        Assert.Equal(new(4, 2, 30), vector);
        Assert.Equal(new(9, 2, 30), vector.withX(9));
    }

    [Fact]
    public void Rectangles_are_cut_and_aligned()
    {
        var rect = new Rect(0, 0, 100, 10);
        Assert.Equal(new(30, 20, 30, 20), rect.SplitGrid(30, 20, 4));
        Assert.Equal(new(-50, 0, 150, 10), rect.AlignRight(150));
        Assert.Equal(rect, rect.AlignRight(150, clamp: true));
        Assert.Equal(new(-5, 0, 105, 20), rect.ExpandTo(new(-5, 20)));
        Assert.False(ZvRectExtensions.TryIntersects(rect, new(99.9995f, 0, 10, 10), out var common));
        Assert.Equal(default, common);
    }

    [Fact]
    public void Shapes_cross_at_their_edges_only()
    {
        Assert.Equal(2, ZvGeometryUtil.LineCircleIntersection(new(-2, 0), new(2, 0), default, 1, out var later, out var sooner));
        Assert.Equal((new Vector2(1, 0), new Vector2(-1, 0)), (later, sooner));
        Assert.Equal(0, ZvGeometryUtil.LineCircleIntersection2(new(-0.5f, 0), new(0.5f, 0), default, 1));
        Assert.True(ZvGeometryUtil.LineEllipseIntersection(0, -5, 0, 5, 0, 0, 4, 2));
        Assert.False(ZvGeometryUtil.CircleRectIntersection(new(5, 5), 1, new(0, 0, 10, 10)));
        Assert.True(ZvGeometryUtil.CircleRectRotatedIntersection(new(5, 5), 1, new(0, 0, 10, 10), 0.7f));
    }

    [Theory]
    [InlineData("#FF800080", 1, 0.5f)]
    [InlineData("0xff8000", 1, 1)]
    [InlineData("FF8000A", 1, 1)]
    public void Colours_are_read_behind_any_mark(string text, float red, float alpha)
    {
        var color = ZvColor.FromHex(text);

        Assert.Equal((red, alpha), (color.R, MathF.Round(color.A, 1)));
        Assert.Equal("FF8000", color.ToHex());
    }

    [Fact]
    public void Hue_is_kept_within_its_turn_and_comes_back_opaque()
    {
        Assert.Equal(new Color(1, 0, 0), new Color(0, 0, 1, 0.2f).WithHue(1.5f));
        Assert.Equal(0.5f, new Color(0, 0.5f, 0.5f).Hue(), 0.0001f);
    }
}
