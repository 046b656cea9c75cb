/*
 * Holds the GLSL sources for drawing and wraps one linked program with the places of its uniforms.
 * The factories join the sources into variants, from texture times tint up to blur, lights and
 * stripes, besides a pass over the finished screen and one for glow. Use comes first, because the
 * other setters write to whichever program is enabled. A uniform that a variant lacks gets the
 * place -1, which OpenGL ignores on writing, so one constructor serves every variant.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace Orvantis.Engine;

/// <summary>Draws pictures and letters, with as many of the effects as a batch needs.</summary>
internal sealed unsafe class StandardProgram
{
    /// <summary>
    /// The effects arrive as shares from 0 to 1, and times 255 they are byte values again: x is the
    /// share of grey, y the mode and z the brightness. The place is also passed on unchanged as
    /// spot, so that lights are measured in the same units as the corners.
    /// </summary>
    const string Corners = """
        #version 330
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec2 picture;
        layout(location = 2) in vec4 color;
        layout(location = 3) in vec4 flash;
        layout(location = 4) in vec4 effects;
        uniform vec4 target;
        noperspective out vec2 uv;
        noperspective out vec4 tint;
        noperspective out vec4 flashing;
        noperspective out vec4 fx;
        noperspective out vec2 spot;
        void main()
        {
            spot = place;
            uv = picture;
            tint = color;
            flashing = flash;
            fx = effects * 255.0;
            gl_Position = vec4(place * target.xy + target.zw, 0.0, 1.0);
        }
        """;

    /// <summary>
    /// The tint is multiplied by its alpha here, per corner, which leaves the pixel stage a single
    /// product: white at alpha 0.5 becomes 0.5 in all four parts. Corners passes it on
    /// unmultiplied, because lay needs colour and alpha apart.
    /// </summary>
    const string PlainCorners = """
        #version 330
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec2 picture;
        layout(location = 2) in vec4 color;
        uniform vec4 target;
        noperspective out vec2 uv;
        noperspective out vec4 tint;
        void main()
        {
            uv = picture;
            tint = vec4(color.rgb * color.a, color.a);
            gl_Position = vec4(place * target.xy + target.zw, 0.0, 1.0);
        }
        """;

    // Colours come and go premultiplied with their alpha. Software renderers run every branch, so each program has only what it needs.
    const string Start = """
        #version 330
        noperspective in vec2 uv;
        noperspective in vec4 tint;
        noperspective in vec4 flashing;
        noperspective in vec4 fx;
        uniform sampler2D page;
        out vec4 pixel;

        """;

    /// <summary>
    /// Both factors are premultiplied, so their product is too.
    /// </summary>
    const string Plain = """
        #version 330
        noperspective in vec2 uv;
        noperspective in vec4 tint;
        uniform sampler2D page;
        out vec4 pixel;
        void main() { pixel = texture(page, uv) * tint; }
        """;

    // Looking up a white spot costs a software renderer as much as the rest.
    const string Flat = """
        #version 330
        noperspective in vec4 tint;
        out vec4 pixel;
        void main() { pixel = tint; }
        """;

    /// <summary>
    /// Mode 1 adds the tint to the picture where the others multiply by it, and mode 2 clears the
    /// alpha at the end, which under premultiplied blending adds the colour to what lies behind. A
    /// brightness of 128 changes nothing and 64 halves it. Colours are capped at the alpha in lay,
    /// since a premultiplied colour may not exceed it.
    /// </summary>
    const string Laying = """
        vec4 lay(vec4 c, vec3 light)
        {
            if (int(fx.y + 0.5) == 1)
                c = vec4(min(c.rgb + tint.rgb * c.a, vec3(c.a)) * tint.a, c.a * tint.a);
            else
                c *= vec4((tint.rgb + light) * tint.a, tint.a);
            c.rgb = min(c.rgb * (fx.z / 128.0), vec3(c.a));
            return c;
        }
        vec4 change(vec4 c)
        {
            c.rgb = mix(c.rgb, vec3(dot(c.rgb, vec3(0.299, 0.587, 0.114))), fx.x / 255.0);
            c.rgb = mix(c.rgb, flashing.rgb * c.a, flashing.a);
            if (int(fx.y + 0.5) == 2)
                c.a = 0.0;
            return c;
        }

        """;

    /// <summary>
    /// Grey and flash come after the tint, so a full flash hides the tint's colour but keeps its
    /// alpha.
    /// </summary>
    const string Effects = Start + Laying + """
        void main() { pixel = change(lay(texture(page, uv), vec3(0.0))); }
        """;

    /// <summary>
    /// The arrays hold four lights, so the count in more.z may not go beyond 4.
    /// </summary>
    const string RareStart = Start + Laying + """
        noperspective in vec2 spot;
        uniform vec4 bounds;
        uniform vec4 blur;
        uniform vec4 shine;
        uniform vec4 shineColor;
        uniform vec4 stripes;
        uniform vec4 more;
        uniform vec4 lights[4];
        uniform vec4 lightColors[4];

        """;

    /// <summary>
    /// Sharp and Blurred define the same function look; exactly one of them must stand between
    /// RareStart and RareEnd, whose main calls it.
    /// </summary>
    const string Sharp = """
        vec4 look() { return texture(page, uv); }

        """;

    /// <summary>
    /// The mean of 5 by 5 samples, hence the division by 25. Clamping to the picture's bounds keeps
    /// its neighbours on the page from bleeding in.
    /// </summary>
    const string Blurred = """
        vec4 look()
        {
            vec4 c = vec4(0.0);
            for (int x = -2; x <= 2; x++)
                for (int y = -2; y <= 2; y++)
                    c += texture(page, clamp(uv + vec2(float(x), float(y)) * blur.xy, bounds.xy, bounds.zw));
            return c / 25.0;
        }

        """;

    // more: ghost, effects after light, lights, time
    const string RareEnd = """
        void main()
        {
            vec3 light = vec3(0.0);
            for (int i = 0; i < int(more.z); i++)
            {
                float near = max(0.0, 1.0 - distance(spot, lights[i].xy) / lights[i].z);
                light += lightColors[i].rgb * near * near;
            }
            vec4 c = look();
            c = more.y > 0.5 ? change(lay(c, light)) : lay(change(c), light);

            vec2 at = (uv - bounds.xy) / (bounds.zw - bounds.xy) - 0.5;
            float along = (at.x * cos(shine.y) + at.y * sin(shine.y) + 0.4 * at.y) / 1.4 + 0.5; // it leans
            float band = 1.0 - smoothstep(0.0, shine.z * 0.7, abs(along - (shine.x * (1.0 + 2.0 * shine.z) - shine.z)));
            if (shine.x > 0.0)
                c.rgb += shineColor.rgb * c.a * band * shine.w * 0.25;

            float bright = dot(c.rgb, vec3(0.299, 0.587, 0.114));
            if (stripes.a > 0.0)
            {
                float line = 0.5 + 0.5 * sin(spot.y * 1.5 - more.w * 6.0);
                vec3 beam = mix(stripes.rgb * c.a + bright * vec3(0.35, 0.85, 1.0), vec3(0.55, 0.95, 1.0) * bright, line);
                c = mix(c, vec4(beam, c.a) * (0.7 + 0.3 * line), stripes.a);
            }
            pixel = mix(c, vec4(bright * vec3(0.75, 0.9, 1.0) + c.a * vec3(0.05, 0.1, 0.2), c.a) * 0.6, more.x);
        }
        """;

    /// <summary>
    /// Here shine carries vignette, fringe, saturation and contrast, and 0 in each leaves the
    /// picture as it is; a saturation of -1 makes it grey. Fringe moves red and blue opposite ways
    /// by the cube of the distance from the middle: in a corner by 0.5 * 0.5 * 0.05 = 0.0125 of the
    /// picture on each axis, for a fringe of 1.
    /// </summary>
    const string Screen = """
        #version 330
        noperspective in vec2 uv;
        uniform sampler2D page;
        uniform vec4 shine;
        out vec4 pixel;
        void main()
        {
            vec2 away = uv - 0.5;
            vec2 part = away * dot(away, away) * shine.y * 0.05;
            vec3 c = shine.y == 0.0 ? texture(page, uv).rgb : vec3(texture(page, uv + part).r, texture(page, uv).g, texture(page, uv - part).b);
            c = mix(vec3(dot(c, vec3(0.299, 0.587, 0.114))), c, 1.0 + shine.z);
            c = (c - 0.5) * (1.0 + shine.w) + 0.5;
            c *= 1.0 - shine.x * smoothstep(0.15, 0.75, length(away));
            pixel = vec4(c, 1.0);
        }
        """;

    // blur: one step of the way, what stays dark, how much of the rest shows
    const string Glow = """
        #version 330
        noperspective in vec2 uv;
        uniform sampler2D page;
        uniform vec4 blur;
        out vec4 pixel;
        void main()
        {
            vec3 c = vec3(0.0);
            for (int i = -6; i <= 6; i++)
                c += max(texture(page, uv + blur.xy * float(i)).rgb - blur.z, 0.0) * (7.0 - abs(float(i)));
            pixel = vec4(c / 49.0 * blur.w, 0.0);
        }
        """;

    readonly uint id;
    readonly int target, bounds, blur, shine, shineColor, stripes, more, lights, lightColors;

    public static StandardProgram ForPlain() => new(PlainCorners, Plain);
    public static StandardProgram ForFlat() => new(PlainCorners, Flat);
    public static StandardProgram ForEffects() => new(Corners, Effects);
    public static StandardProgram ForRare(bool blurs) => new(Corners, RareStart + (blurs ? Blurred : Sharp) + RareEnd);
    public static StandardProgram ForScreen() => new(PlainCorners, Screen);
    public static StandardProgram ForGlow() => new(PlainCorners, Glow);

    /// <summary>
    /// The order must match how the Screen source reads the parts of shine.
    /// </summary>
    public void Set(ScreenEffect effect) => Set(shine, new(effect.Vignette, effect.Fringe, effect.Saturation, effect.Contrast));

    /// <summary>
    /// X and y are the step between samples, z is taken off each colour and w scales the sum. Glow
    /// weighs its 13 samples 1 to 7 and back to 1, together 49, by which it divides.
    /// </summary>
    public void SetGlow(Vector4 values) => Set(blur, values);

    /// <summary>
    /// OpenGL reads the sources up to a zero byte, so one is appended. The encoding is ASCII, so
    /// any other character in a source would turn into a question mark. The id must be there before
    /// Find asks for places.
    /// </summary>
    StandardProgram(string cornerCode, string code)
    {
        fixed (byte* corners = Encoding.ASCII.GetBytes(cornerCode + '\0'), pixels = Encoding.ASCII.GetBytes(code + '\0'))
            id = Rlgl.LoadShaderCode((sbyte*)corners, (sbyte*)pixels);
        (target, bounds, blur, shine, shineColor) = (Find("target"), Find("bounds"), Find("blur"), Find("shine"), Find("shineColor"));
        (stripes, more, lights, lightColors) = (Find("stripes"), Find("more"), Find("lights"), Find("lightColors"));
    }

    public void Use(Vector4 toClip)
    {
        Rlgl.EnableShader(id);
        Set(target, toClip);
    }

    /// <summary>
    /// Call it after Use and before drawing; names that were not set read as 0, which switches
    /// blur, shine, stripes and ghost off.
    /// </summary>
    public void SetRare(ShaderValues values, bool isLit, Rect picture, float pixelsWide, float pixelsHigh)
    {
        const float spread = 1.5f;
        // A flipped picture has a negative width or height, but the shader's clamp needs the
        // smaller corner first: Y 1 with height -1 gives bounds from 0 to 1.
        var (left, top) = (MathF.Min(picture.X, picture.Max.X), MathF.Min(picture.Y, picture.Max.Y));
        Set(bounds, new(left, top, left + MathF.Abs(picture.Width), top + MathF.Abs(picture.Height)));
        // One step in shares of the page: a blur of 1 steps 1.5 pixels, so the two steps to each
        // side reach 3 pixels.
        Set(blur, new(values.GetFloat("_BlurX") * spread / pixelsWide, values.GetFloat("_BlurY") * spread / pixelsHigh, 0, 0));
        // The width stays above 0 because smoothstep is undefined when its two edges meet.
        Set(shine, new(values.GetFloat("_ShineLocation"), values.GetFloat("_ShineRotate"),
            MathF.Max(0.01f, values.GetFloat("_ShineWidth")), values.GetFloat("_ShineGlow")));
        Set(shineColor, values.GetVector("_ShineColor"));
        // The blend replaces the colour's own alpha, which therefore has no effect.
        Set(stripes, values.GetVector("_HologramStripeColor") with { W = Math.Clamp(values.GetFloat("_HologramBlend"), 0, 1) });

        var count = isLit ? Light.Seen : 0;
        // Gives 0 only for a lit picture without _EffectAfterLit: grey and flash then come before
        // tint and light. Otherwise they come last.
        var shines = isLit && values.GetFloat("_EffectAfterLit") == 0 ? 0 : 1;
        // The remainder is taken while the time is still a double, since a large float would be
        // too coarse for smooth stripes.
        Set(more, new(Math.Clamp(values.GetFloat("_UseGhost"), 0, 1), shines, count, (float)(Clock.RealNow % 1000)));
        // With a count of 0 the shader's loop never reads the lights, so older values may stay
        // there.
        if (count == 0)
            return;

        // Pinned, so that the garbage collector cannot move the arrays while the card's driver
        // reads them.
        fixed (Vector4* places = Light.Places, colors = Light.Colors)
        {
            Rlgl.SetUniform(lights, places, (int)ShaderUniformDataType.Vec4, count);
            Rlgl.SetUniform(lightColors, colors, (int)ShaderUniformDataType.Vec4, count);
        }
    }

    void Set(int place, Vector4 value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec4, 1);

    /// <summary>
    /// The name is copied to unmanaged memory with a closing zero, and must be freed here because
    /// the collector does not see it.
    /// </summary>
    int Find(string name)
    {
        var text = (sbyte*)Marshal.StringToHGlobalAnsi(name);
        var found = Rlgl.GetLocationUniform(id, text);
        Marshal.FreeHGlobal((nint)text);
        return found;
    }
}
