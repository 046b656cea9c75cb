/*
 * Draws the die as 144 SVG files, one for each pair of roll and tilt. Save walks the grid, and
 * Draw turns the two angles into the axes of the cube and hands the sides that look at the viewer
 * to Face. Face writes a dark rim, a lighter flat and the pips, with Shade for the colours and At
 * to bring a point onto the page without perspective.
 */
using System.Globalization;
using System.Numerics;
using System.Text;

namespace Orvantis.Tables;

/// <summary>The die from all sides: 16 steps of its roll by 9 of its tilt.</summary>
public static class DiceSheet
{
    const int Columns = 16, Rows = 9;
    /// <summary>
    /// The cube reaches from -1 to 1, so a corner lies at most 1.73 * 34 = 58.9 from the middle;
    /// with half the rim's stroke, 3.5, it stays within the 64 there are.
    /// </summary>
    const float Step = MathF.PI / 8, Middle = 64, Scale = 34, Pip = 0.19f, Large = 0.3f, Flat = 0.76f;

    static readonly Vector3 light = Vector3.Normalize(new(-0.45f, 0.6f, 0.85f));
    static readonly Vector3 deep = new(0x86, 0x90, 0xC6), bright = new(0xFF, 0xFF, 0xFF);

    // Places of the pips on a face, in halves of its width.
    static readonly Vector2[][] pips =
    [
        [new(0, 0)],
        [new(-0.45f, 0.45f), new(0.45f, -0.45f)],
        [new(-0.5f, 0.5f), new(0, 0), new(0.5f, -0.5f)],
        [new(-0.45f, 0.45f), new(0.45f, 0.45f), new(-0.45f, -0.45f), new(0.45f, -0.45f)],
        [new(-0.5f, 0.5f), new(0.5f, 0.5f), new(0, 0), new(-0.5f, -0.5f), new(0.5f, -0.5f)],
        [new(-0.45f, 0.55f), new(-0.45f, 0), new(-0.45f, -0.55f), new(0.45f, 0.55f), new(0.45f, 0), new(0.45f, -0.55f)],
    ];

    public static void Save()
    {
        var folder = Directory.CreateDirectory(Path.Combine(Repository.Root, "content", "Etc", "dice")).FullName;
        // The roll goes once round and the tilt from -90 to 90 degrees. Number 37 is column 5, row
        // 2: a roll of 112.5 and a tilt of -45 degrees.
        for (var i = 0; i < Columns * Rows; i++)
            File.WriteAllText(Path.Combine(folder, $"{i:000}.svg"), Draw(i % Columns * Step, (i / Columns - 4) * Step));
    }

    static string Draw(float roll, float tilt)
    {
        var (rise, level) = MathF.SinCos(tilt);
        var (far, near) = MathF.SinCos(roll);
        // Three unit axes at right angles, Z towards the viewer. Number 64 has both angles 0, so
        // only face 1 passes the test below.
        var y = new Vector3(0, level, rise);
        var x = new Vector3(near, -rise * far, level * far);
        var z = Vector3.Cross(x, y);

        var text = new StringBuilder("<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 128 128\">\n");
        // 1 lies opposite 6, 2 opposite 5, 3 opposite 4.
        foreach (var (face, normal, right, up) in new[] { (1, z, x, y), (2, x, -z, y), (3, y, x, -z), (4, -y, x, z), (5, -x, z, y), (6, -z, -x, y) })
            if (normal.Z > 0.01f)
                Face(text, face, normal, right, up);
        return text.Append("</svg>\n").ToString();
    }

    static void Face(StringBuilder text, int face, Vector3 normal, Vector3 right, Vector3 up)
    {
        // Both are unit vectors, so this is the cosine of the angle between them; sides turned
        // from the light get 0.
        var lit = Math.Clamp(Vector3.Dot(normal, light), 0, 1);
        text.Append(CultureInfo.InvariantCulture,
            $"  <path d=\"{Square(1)}\" fill=\"{Shade(lit - 0.35f)}\" stroke=\"#2A1A40\" stroke-width=\"7\" stroke-linejoin=\"round\"/>\n");
        text.Append(CultureInfo.InvariantCulture,
            $"  <path d=\"{Square(Flat)}\" fill=\"{Shade(lit)}\" stroke=\"{Shade(lit)}\" stroke-width=\"5\" stroke-linejoin=\"round\"/>\n");
        foreach (var place in pips[face - 1])
        {
            var size = (face == 1 ? Large : Pip) * Scale;
            var middle = At(normal + place.X * right + place.Y * up);
            var (x, y) = (right * size, up * size);
            // The unit circle is stretched along the face's own axes, so a pip narrows as the face
            // turns away. Y is negated because it grows downwards in SVG.
            text.Append(CultureInfo.InvariantCulture, $"  <circle r=\"1\" transform=\"matrix({x.X:0.##} {-x.Y:0.##} {y.X:0.##} {-y.Y:0.##} {middle})\"")
                .Append($" fill=\"{(face == 1 ? "#F4564F" : "#3D4DBE")}\"/>\n");
        }

        // The edges are bevelled, so its rim is darker.
        string Square(float size)
        {
            var (x, y) = (right * size, up * size);
            Vector3[] corners = [normal - x - y, normal + x - y, normal + x + y, normal - x + y];
            return $"M{string.Join('L', corners.Select(At))}Z";
        }
    }

    static string Shade(float lit)
    {
        // A light of 0.5 gives #C2C7E2. The clamp is needed because the rim asks for lit - 0.35,
        // which can be below 0.
        var color = Vector3.Lerp(deep, bright, Math.Clamp(lit, 0, 1));
        return $"#{(int)color.X:X2}{(int)color.Y:X2}{(int)color.Z:X2}";
    }

    static string At(Vector3 point) => FormattableString.Invariant($"{Middle + point.X * Scale:0.#} {Middle - point.Y * Scale:0.#}");
}
