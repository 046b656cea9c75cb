using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace Orvantis.Engine;

/// <summary>The one program that draws pictures, letters and their effects.</summary>
internal sealed unsafe class StandardProgram
{
    const string Corners = """
        #version 330
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec2 picture;
        layout(location = 2) in vec4 color;
        layout(location = 3) in vec4 flash;
        layout(location = 4) in vec4 effects;
        uniform vec4 target;
        out vec2 uv;
        out vec4 tint;
        out vec4 flashing;
        out vec4 fx;
        void main()
        {
            uv = picture;
            tint = color;
            flashing = flash;
            fx = effects * 255.0;
            gl_Position = vec4(place * target.xy + target.zw, 0.0, 1.0);
        }
        """;

    // Colours come and go premultiplied with their alpha.
    const string Pixels = """
        #version 330
        in vec2 uv;
        in vec4 tint;
        in vec4 flashing;
        in vec4 fx;
        uniform sampler2D page;
        uniform vec4 bounds;
        uniform vec4 blur;
        uniform vec4 shine;
        uniform vec4 shineColor;
        out vec4 pixel;
        vec4 look(vec2 at) { return texture(page, clamp(at, bounds.xy, bounds.zw)); }
        void main()
        {
            vec4 c = texture(page, uv);
            if (blur.x != 0.0 || blur.y != 0.0)
            {
                c = vec4(0.0);
                for (int x = -2; x <= 2; x++)
                    for (int y = -2; y <= 2; y++)
                        c += look(uv + vec2(float(x), float(y)) * blur.xy);
                c /= 25.0;
            }
            int mode = int(fx.y + 0.5);
            if (mode == 1)
                c = vec4(min(c.rgb + tint.rgb * c.a, vec3(c.a)) * tint.a, c.a * tint.a);
            else
                c *= vec4(tint.rgb * tint.a, tint.a);
            c.rgb = min(c.rgb * (fx.z / 127.5), vec3(c.a));
            float gray = dot(c.rgb, vec3(0.299, 0.587, 0.114));
            c.rgb = mix(c.rgb, vec3(gray), fx.x / 255.0);
            c.rgb = mix(c.rgb, flashing.rgb * c.a, flashing.a);
            if (shine.x > 0.0)
            {
                vec2 at = (uv - bounds.xy) / (bounds.zw - bounds.xy) - 0.5;
                float along = at.x * cos(shine.y) + at.y * sin(shine.y) + 0.5;
                float band = 1.0 - smoothstep(0.0, shine.z, abs(along - (shine.x * (1.0 + 2.0 * shine.z) - shine.z)));
                c.rgb += shineColor.rgb * c.a * band * shine.w * 0.5;
            }
            if (mode == 2)
                c.a = 0.0;
            pixel = c;
        }
        """;

    readonly uint id;
    readonly int target, bounds, blur, shine, shineColor;

    public StandardProgram()
    {
        fixed (byte* corners = Encoding.ASCII.GetBytes(Corners + '\0'), pixels = Encoding.ASCII.GetBytes(Pixels + '\0'))
            id = Rlgl.LoadShaderCode((sbyte*)corners, (sbyte*)pixels);
        (target, bounds, blur, shine, shineColor) = (Find("target"), Find("bounds"), Find("blur"), Find("shine"), Find("shineColor"));
    }

    public void Use(System.Numerics.Vector4 toClip)
    {
        Rlgl.EnableShader(id);
        Set(target, toClip);
    }

    /// <summary>Null takes all rare effects off.</summary>
    public void SetRare(ShaderValues? values, Rect picture, float pixelsWide, float pixelsHigh)
    {
        if (values is null)
        {
            Set(blur, default);
            Set(shine, default);
            return;
        }

        const float spread = 1.5f;
        var (left, top) = (MathF.Min(picture.X, picture.Max.X), MathF.Min(picture.Y, picture.Max.Y));
        Set(bounds, new(left, top, left + MathF.Abs(picture.Width), top + MathF.Abs(picture.Height)));
        Set(blur, new(values.GetFloat("_BlurX") * spread / pixelsWide, values.GetFloat("_BlurY") * spread / pixelsHigh, 0, 0));
        Set(shine, new(values.GetFloat("_ShineLocation"), values.GetFloat("_ShineRotate"), MathF.Max(0.01f, values.GetFloat("_ShineWidth")), values.GetFloat("_ShineGlow")));
        Set(shineColor, values.GetVector("_ShineColor"));
    }

    void Set(int place, System.Numerics.Vector4 value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec4, 1);

    int Find(string name)
    {
        var text = (sbyte*)Marshal.StringToHGlobalAnsi(name);
        var found = Rlgl.GetLocationUniform(id, text);
        Marshal.FreeHGlobal((nint)text);
        return found;
    }
}
