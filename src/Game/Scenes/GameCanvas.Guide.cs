/*
 * Builds the guide's dark layer with its holes, highlights and lesson text, and the small hint
 * that sits on the battle screen. The builders store nearly everything in the GuideManager, which
 * later moves, shows and fills these parts. Holes, highlights and the hint start inactive, as does
 * the whole dark panel, so nothing shows until they are switched on.
 */
namespace Orvantis.Game;

// The dark layer of the guide, above frames and popups.
static partial class GameCanvas
{
    const float HoleCorner = 16;

    static SceneObject GuideLayer(GuideManager guide)
    {
        // The veil is stored in the guide and also passed to Hole, which adds the cut-outs to its
        // list. It must exist before the masks are built.
        var veil = guide.shade = new() { Color = new(0.03f, 0.02f, 0.1f) };
        // The two plain masks have corners of 16, while the third gets the largest float as its
        // corner, which makes it round whatever its size.
        var shade = new SceneObject("Shade")
        {
            UiRect = UiRect.Fill(),
            Components = [veil, new GuideVeil()],
            Children = [guide.mask = Hole(veil, "Mask", HoleCorner), guide.mask2 = Hole(veil, "Mask2", HoleCorner),
                guide.maskCircle = Hole(veil, "MaskCircle", float.MaxValue)],
        };
        // One above the order of the interface canvas, so the layer covers windows and popups.
        return new("CanvasGuide")
        {
            Components = [new Canvas { Order = UiOrder + 1 }],
            Children =
            [
                guide.darkPanel = new("DarkPanel")
                {
                    UiRect = UiRect.Fill(),
                    Active = false,
                    Children =
                    [
                        shade,
                        guide.imageHighlightCircle = Highlight("HighlightCircle", "UI/outline-round", 4, out guide.imageHighlightAniCircle),
                        guide.imageHighlight = Highlight("Highlight", "UI/outline", 2, out guide.imageHighlightAni),
                        new("Board") { UiRect = UiRect.Fill(), Components = [new BattleBoard()], Children = [LessonText(guide)] },
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// The hole is an empty object whose rectangle marks the place to leave open. The veil keeps
    /// the object itself and not a copy of its bounds, so moving it is enough to move the opening.
    /// </summary>
    static SceneObject Hole(Veil veil, string name, float corner)
    {
        var hole = new SceneObject(name) { UiRect = new(), Active = false };
        veil.Holes.Add((hole, corner));
        return hole;
    }

    /// <summary>
    /// The outline reaches beyond the target by the given amount on each side: with 4, a target of
    /// 60 gets a frame of 68. It does not take the pointer, which leaves presses to the clear image
    /// and its button.
    /// </summary>
    static SceneObject Highlight(string name, string picture, float beyond, out SceneObject beating) => new(name)
    {
        UiRect = new(),
        Active = false,
        Components = [new Image { Color = Color.Clear }, new Button(), new GuideTouch()],
        Children =
        [
            beating = new("Frame") { UiRect = UiRect.Fill(Edges.All(-beyond)), Components = [new Image { Sprite = Sprite(picture), TakesPointer = false }] },
        ],
    };

    /// <summary>Stands over the first skill, or over the pad.</summary>
    static SceneObject LessonText(GuideManager guide)
    {
        var text = Text(out guide.textGuideForCircle, 22, align: Align.Center, ink: true).In(new() { Size = new(440, 64) });
        guide.textGuideForCircle.Wrap = true;
        return new("Lesson") { UiRect = UiRect.Fill(new(0, 332, 0, 0)), Children = [text] };
    }

    /// <summary>Belongs to the battle screen, since it must not lie over windows.</summary>
    static SceneObject Hint(GuideManager guide) => new("GuideHint")
    {
        UiRect = new()
        {
            AnchorMin = new(0.5f, 0),
            AnchorMax = new(0.5f, 0),
            Pivot = new(0.5f, 0),
            AnchoredPosition = new(0, 146),
            FitWidth = true,
            Size = new(0, 44)
        },
        Active = false,
        Components = [new Image { Sprite = Sprite("UI/toast"), TakesPointer = false },
            new Stack { Spacing = 8, Align = Align.Center, Padding = Edges.Of(28, 2) }],
        Children =
        [
            new("Icon")
            {
                // Both pictures fill the same square of 36, so the monster and the material share
                // one place in the hint.
                UiRect = new() { Size = new(36) },
                Children = [new("Pictures") { UiRect = UiRect.Fill(),
                    Children = [Picture(out guide.imageMonster, "", 36).Filling(), Picture(out guide.imageMaterial, "", 36).Filling()] }],
            },
            Text(out guide.textGuide, 18, ink: true),
        ],
    };
}
