/*
 * Animates a fixed set of paper pieces in an endless fall. Build makes the pieces inactive under a
 * canvas group that lets the pointer through, OnCreate gives each a speed and a phase, and
 * OnEnable restarts the clock. OnFrame computes every position from the elapsed time alone, so
 * nothing accumulates between frames.
 */
namespace Orvantis.Game;

/// <summary>Coloured paper that rains over a victory.</summary>
public sealed class Confetti : Component
{
    const int Count = 44;
    const float Width = 1180, Height = 760;

    static readonly Color[] colours = [Palette.Value, Palette.Psi, Color.Hex("FF8EC7"), Color.Hex("B79AFF"), Color.White];

    readonly List<(UiRect Place, SceneObject Piece, float Speed, float Sway)> pieces = [];
    double start;

    public static SceneObject Build(out CanvasGroup group)
    {
        group = new() { BlocksPointer = false, Interactable = false };
        var rain = new SceneObject("Confetti") { UiRect = UiRect.Fill(), Active = false, Components = [group, new Confetti()] };
        for (var i = 0; i < Count; i++)
            rain.Children.Add(new("Piece")
            {
                UiRect = new() { Size = i % 4 == 0 ? new(18) : new(9, 14) },
                Components = [new Image { Sprite = Assets.Get<Sprite>(i % 4 == 0 ? "Fx/star" : "UI/plate"),
                    Color = colours[i % colours.Length], TakesPointer = false }],
            });
        return rain;
    }

    public override void OnCreate()
    {
        // As 7 and 11 share no factor, eleven neighbours get eleven different speeds between 90
        // and 260; piece 3 gets 21 % 11 = 10, so 260.
        foreach (var (i, piece) in SceneObject.Children.Index())
            pieces.Add((piece.UiRect!, piece, 90 + 17 * (i * 7 % 11), i * 2.4f));
    }

    public override void OnEnable() => start = Clock.RealNow;

    public override void OnFrame()
    {
        var time = (float)(Clock.RealNow - start);
        foreach (var (i, (place, piece, speed, sway)) in pieces.Index())
        {
            // Steps by the golden ratio spread the columns evenly without a visible pattern. Piece
            // 1 stands at 0.118 of the width, about 139 right of the middle.
            var column = (i * 0.618034f % 1 - 0.5f) * Width;
            // The offset of 53 per piece staggers the heights, and the remainder brings a piece
            // back to the top after 760.
            var fallen = (time * speed + i * 53) % Height;
            place.AnchoredPosition = new(column + 18 * MathF.Sin(time * 2 + sway), Height / 2 - fallen);
            piece.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, time * 2.2f + sway);
        }
    }
}
