/*
 * Checks the engine's conventions for angles, directions, colours and curves by worked values. The
 * tests are independent and need no host, since they call only pure calculations. Floating point
 * results are compared within small tolerances.
 */
namespace Orvantis.Engine.Tests;

public class GeometryTests
{
    /// <summary>
    /// At x = 90 or 270 the turns about y and z share one axis and can't be told apart, so those
    /// rows keep z at 0, where the answer is unique.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0, 0, 270)]
    [InlineData(20, 200, 340)]
    [InlineData(300, 45, 10)]
    [InlineData(90, 30, 0)]
    [InlineData(270, 30, 0)]
    public void Angles_survive_the_way_through_a_rotation(float x, float y, float z)
    {
        var read = new Vector3(x, y, z).ToRotation().ToAngles();

        Assert.Equal(x, read.X, 0.05f);
        Assert.Equal(y, read.Y, 0.05f);
        Assert.Equal(z, read.Z, 0.05f);
    }

    [Fact]
    public void A_turn_goes_about_z_then_x_then_y()
    {
        // With three quarter turns any other order ends elsewhere: turning about x first, for
        // example, would leave the vector where it is.
        var turned = Vector3.Transform(Vector3.UnitX, new Vector3(90, 90, 90).ToRotation());

        Assert.True(turned.IsNear(Vector3.UnitX)); // x to y, y to z, z to x
    }

    [Fact]
    public void Looking_along_a_direction_turns_z_there_and_keeps_up_above()
    {
        Assert.Equal(90, Geometry.LookAlong(Vector3.UnitX).ToAngles().Y, 0.01f);
        // Straight up and straight down are the hard cases: the direction is parallel to up, so
        // the turned y axis lies level and its height may fall a hair below 0.
        foreach (var direction in new Vector3[] { new(1, 2, 3), new(0, 5, 0), new(0, -1, 0), new(-1, 0, 0) })
        {
            var rotation = Geometry.LookAlong(direction);
            Assert.True(Vector3.Distance(Vector3.Normalize(direction), Vector3.Transform(Vector3.UnitZ, rotation)) < 0.0001f);
            Assert.True(Vector3.Transform(Vector3.UnitY, rotation).Y > -0.0001f);
        }
    }

    [Fact]
    public void Colours_read_both_lengths_and_refuse_the_rest()
    {
        Assert.Equal(new Color(1, 0, 0.2f, 1), Color.Hex("#FF0033"));
        // The last pair is the opacity: 0x66 is 102, and 102 / 255 = 0.4. Without it, as above,
        // opacity is 1.
        Assert.Equal(new Color(0, 1, 0, 0.4f), Color.Hex("00ff0066"));
        Assert.Throws<FormatException>(() => Color.Hex("#12345"));
    }

    [Fact]
    public void A_curve_follows_slopes_holds_its_ends_and_may_run_back_and_forth()
    {
        var swing = Curve.Linear with { PingPong = true };

        Assert.Equal(0.3f, Curve.Linear.At(0.3f), 0.0001f);
        Assert.Equal(1, Curve.Linear.At(7));
        Assert.Equal(0.5f, new Curve(new CurveKey(0, 0), new CurveKey(2, 1)).At(1), 0.0001f);
        // Back and forth has a period of 2, so 1.75 reads like 2 - 1.75 = 0.25; times below 0 are
        // mirrored.
        Assert.Equal(0.25f, swing.At(1.75f), 0.0001f);
        Assert.Equal(0.25f, swing.At(-0.25f), 0.0001f);
    }
}
