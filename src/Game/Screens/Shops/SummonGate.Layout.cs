/*
 * Builds the tree of scene objects that SummonGate animates, and hands the moving pieces to its
 * fields through out arguments and As. Siblings are listed from back to front: the light in the
 * hole, then the doors, then the gate's frame. Only what lies under scene is zoomed by ShowGate;
 * the find, its rays and the words sit beside it, so they keep to the root's own coordinates, in
 * which Land works.
 */
namespace Orvantis.Game;

public sealed partial class SummonGate
{
    // The gate as it is drawn, and the hole in it.
    const float GateSize = 460, Hole = 0.56f, HoleUp = 0.05f, FindSize = 290;

    /// <summary>Over the whole screen; a click anywhere skips it.</summary>
    public static SceneObject Build(out SummonGate made)
    {
        var gate = made = new SummonGate { whole = new(), skip = new() { ShowsState = false } };
        // The hole's centre lies 460 * 0.05 = 23 above the gate's middle. Beams, glow and inner
        // light share this point so that they stay centred on the hole.
        var hole = new Vector2(0, GateSize * HoleUp);
        gate.scene = new("Scene")
        {
            UiRect = Middle(1280, 720),
            Children =
            [
                Picture(out gate.backdrop, "Maps/backdrop-dusk", 1280).In(Middle(1280, 720)),
                Lit(out gate.beams, "Fx/rays", 1700, hole),
                Lit(out gate.light, "Fx/glow", 1000, hole),
                Picture("Fx/ring", 700).In(Middle(700, 190, new(0, -GateSize * 0.45f))),
                new SceneObject("Gate")
                {
                    UiRect = Middle(GateSize, GateSize),
                    Children =
                    [
                        Picture(out gate.inside, "Fx/gate-light").In(Middle(GateSize * Hole, GateSize * Hole, hole)),
                        Picture("Fx/spark").In(Middle(GateSize * Hole * 0.6f, GateSize * Hole * 0.6f, hole)),
                        Door(-1).As(out gate.doorLeft), Door(1).As(out gate.doorRight),
                        Picture("Fx/gate", GateSize).In(Middle(GateSize, GateSize)),
                    ],
                }.As(out gate.gate),
                gate.hero = HeroFigure.Build(1.5f).In(Middle(200, 250, new(-400, -150))),
            ],
        };
        // Inactive until Open is called. The clear Image spans the root, which gives skip an area
        // as large as the screen.
        return new("SummonGate")
        {
            UiRect = UiRect.Fill(),
            Active = false,
            Components = [new Image { Color = Color.Clear }, gate.skip, gate.whole, gate],
            Children =
            [
                gate.scene,
                Veil(out gate.shade, Palette.Dark),
                Lit(out gate.rays, "Fx/rays", 1000, default),
                Lit(out gate.halo, "Fx/glow", 640, default),
                CharacterUpgradePanel.Sparks(70, 6, 0.5f).In(Middle(0, 0)).As(out gate.sparks),
                Picture(out gate.find, "", FindSize).In(Middle(FindSize, FindSize)),
                new SceneObject("Words")
                {
                    UiRect = Middle(900, 130, new(0, -222)),
                    Components = [gate.words = new()],
                    Children =
                    [
                        Text(out gate.textName, 46, align: Align.Center, ink: true).In(UiRect.At(0, 0, 900, 60, Align.Top)),
                        Text(out gate.textGrade, 20, Palette.Second, Align.Center, ink: true).In(UiRect.At(0, 62, 900, 28, Align.Top)),
                        Text(out gate.textFirst, 22, Palette.Psi, Align.Center, ink: true).In(UiRect.At(0, 94, 900, 30, Align.Top)),
                    ],
                },
                Veil(out gate.flash, Color.White),
                Text("누르면 넘어갑니다", 14, Palette.Second, Align.Center, ink: true).In(UiRect.At(0, 18, 400, 24, Align.Bottom)),
            ],
        };
    }

    /// <summary>A leaf turns on the edge where it is hung.</summary>
    static SceneObject Door(int side)
    {
        // The leaf is half the hole wide, 257.6 / 2 = 128.8, with its pivot on the hinge. Side -1
        // hangs at x = -128.8 and reaches right to the middle; side 1 hangs at 128.8 and is
        // mirrored by a scale of -1, so it reaches left. ShowGate shrinks the x scale towards 0
        // and must keep these signs, or a leaf would swing out over the frame.
        const float size = GateSize * Hole;
        var door = Picture("Fx/gate-door", size).In(new()
        {
            Size = new(size / 2, size),
            Pivot = new(0, 0.5f),
            AnchoredPosition = new(side * size / 2, GateSize * HoleUp),
        });
        door.LocalScale = new(-side, 1, 1);
        return door;
    }

    /// <summary>Light needs no crisp edges: printed for its size, it would take as many pixels as all windows together.</summary>
    static SceneObject Lit(out Image image, string picture, float size, Vector2 place)
    {
        var made = Picture(out image, "", size).In(Middle(size, size, place));
        // Uses the asset's whole texture and lets the rectangle stretch it. The picture must
        // exist, for a missing one fails here.
        image.Sprite = new(Assets.Get<Sprite>(picture)!.Texture);
        return made;
    }

    /// <summary>
    /// Takes no pointer, so clicks pass through to the root. It begins in its full colour; Open
    /// calls Show(0) at once, which sets the alpha of both veils to 0.
    /// </summary>
    static SceneObject Veil(out Image image, Color color)
    {
        image = new() { Color = color, TakesPointer = false };
        return new("Veil") { UiRect = UiRect.Fill(), Components = [image] };
    }

    static UiRect Middle(float width, float height, Vector2 place = default) => new() { Size = new(width, height), AnchoredPosition = place };
}
