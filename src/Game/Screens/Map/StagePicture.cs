/*
 * Draws a small view of a stage out of layered images, with monster models in front. Build makes
 * the layers once, and the public Show overloads turn a stage or a chapter into a look and a
 * string of names for the private one. That one redraws the ground and props only when the look
 * changes and the models only when the names change, by comparing with shownLook and
 * shownMonsters. ShowThing dresses one of three prop places and lights its lamp.
 */
namespace Orvantis.Game;

/// <summary>A look at a stage: its ground, what stands about, and its monsters.</summary>
public sealed class StagePicture : Component
{
    const float FigureSize = 0.95f, TallestFigure = 1.95f;

    public Image ground, path, air;
    public Image[] props = [], flats = [];

    /// <summary>What of the things shines by itself.</summary>
    public Image[] lights = [];
    public SceneObject figures;

    MapLook? shownLook;
    string shownMonsters = "";

    public static SceneObject Build(out StagePicture picture)
    {
        picture = new() { props = new Image[3], lights = new Image[3], flats = new Image[2], figures = new("Figures") { UiRect = UiRect.Fill() } };
        return new("StagePicture")
        {
            UiRect = new() { Size = new(480, 300) },
            Components = [picture],
            Children =
            [
                Fill(out picture.ground, UiRect.Fill(Edges.All(2))),
                new("View")
                {
                    UiRect = UiRect.Fill(Edges.All(3)),
                    Components = [new Clip()],
                    Children =
                    [
                        Fill(out picture.path, UiRect.Foot(170, -80, -80, 12)),
                        Picture(out picture.flats[0], "", 70).In(UiRect.At(176, 22, 70, 50, Align.BottomLeft)),
                        Picture(out picture.flats[1], "", 60).In(UiRect.At(70, 70, 60, 44, Align.TopRight)),
                        Fill(out picture.air, new() { AnchorMin = new(0, 0.45f), AnchorMax = Vector2.One }),
                        .. Thing(picture, 0, -14, 74, 190, 210, Align.BottomLeft),
                        .. Thing(picture, 1, 120, 128, 130, 110, Align.BottomRight),
                        .. Thing(picture, 2, 8, 84, 130, 170, Align.BottomRight),
                        picture.figures,
                    ],
                },
                Plate("UI/view-frame"),
            ],
        };
    }

    public void Show(ChapterCsvData stage) =>
        Show(MapLook.Of(stage), $"{MonsterLook.NameIn(stage.chapter, stage.mobId1)} {MonsterLook.NameIn(stage.chapter, stage.mobId2)}");

    public void Show(int chapter, string monsters) => Show(MapLook.Of(chapter), monsters);

    /// <param name="monsters">Up to three, with spaces between; the middle one stands in front.</param>
    void Show(MapLook look, string monsters)
    {
        // Compared by reference, so a look built anew is drawn again even if its values are equal.
        if (!ReferenceEquals(shownLook, look))
        {
            // Set before the ShowThing calls, which read the light and the lamps from this field.
            shownLook = look;
            var sun = Color.Hex(look.Sun);
            (ground.Color, path.Color) = (look.Base * sun, sun);
            path.SceneObject.Active = look.Path.Length > 0;
            path.Sprite = Assets.Get<Sprite>("Maps/decal-path:" + string.Join(' ', look.Path));
            air.Sprite = Assets.Get<Sprite>("Maps/decal-haze:" + look.Tint);
            for (var i = 0; i < flats.Length; i++)
            {
                // A look with one flat puts it in both places, since 1 % 1 is 0; the list must not
                // be empty.
                var flat = look.Flat[i % look.Flat.Length];
                (flats[i].Sprite, flats[i].Color) = (Assets.Get<Sprite>("Maps/" + flat), look.LightOn(flat));
            }
            ShowThing(0, look.Tall[0]);
            ShowThing(1, look.Low[0]);
            ShowThing(2, look.Marks.Length > 0 ? look.Marks[0] : look.Town[0]);
        }

        if (shownMonsters == monsters)
            return;

        shownMonsters = monsters;
        foreach (var old in figures.Children)
            old.Destroy();
        string[] names = [.. monsters.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
        // Three are added in the order 0, 2, 1, as later children are drawn over earlier ones. The
        // index i still picks the place, so a name without a model leaves a gap and the others
        // don't move.
        foreach (var i in names.Length == 3 ? [0, 2, 1] : Enumerable.Range(0, names.Length))
            if (MonsterLook.Build(names[i]) is { } model)
            {
                model.Get<SkeletonView>()?.Play("idle", loop: true);
                if (model.Find("Aura") is { } aura)
                    aura.Active = false; // it shines behind them only in the world
                // Tall models shrink to fit the frame: a height of 3 gives 1.95 / 3 = 0.65, while
                // a height of 2 would give 0.975 and is held at 0.95.
                var size = MathF.Min(FigureSize, TallestFigure / MonsterLook.Of(names[i])!.Height);
                // Two stand at x -85 and 85, the second 10 higher; three at -165, 0 and 165, the
                // middle one 26 lower.
                var place = names.Length switch { 1 => new Vector2(0, 40), 2 => new(170 * i - 85, 40 + 10 * i), _ => new(165 * i - 165, i == 1 ? 30 : 56) };
                figures.Children.Add(new("Monster")
                {
                    UiRect = new() { Size = default, AnchorMin = new(0.5f, 0), AnchorMax = new(0.5f, 0), AnchoredPosition = place },
                    LocalScale = new(size, size, 1),
                    Children = [model],
                });
            }
    }

    /// <summary>The whole picture in a smaller place.</summary>
    public static SceneObject Build(out StagePicture picture, float x, float y, float width, float height)
    {
        const float fullHeight = 300;
        // For a place of 240 by 150 the scale is 0.5 and the tree is laid out at 480 by 300, so
        // its parts keep their offsets.
        var scale = height / fullHeight;
        var made = Build(out picture).At(x, y, width / scale, fullHeight);
        made.LocalScale = new(scale, scale, 1);
        // Scaling happens about the pivot, so it moves to the top left corner and the position is
        // set again to match.
        made.UiRect!.Pivot = new(0, 1);
        made.UiRect.AnchoredPosition = new(x, -y);
        return made;
    }

    void ShowThing(int place, MapProp thing)
    {
        (props[place].Sprite, props[place].Color) = (Assets.Get<Sprite>("Maps/" + thing.Picture), shownLook!.LightOnThings);
        lights[place].SceneObject.Active = shownLook.Lamps > 0 && MapLamp.Of(thing.Picture) is not null;
        if (lights[place].SceneObject.Active)
            lights[place].Sprite = Assets.Get<Sprite>("Maps/" + MapLamp.LitOf(thing.Picture));
    }

    /// <summary>
    /// The light has the same place as its prop and comes second, so it lies exactly over it.
    /// </summary>
    static SceneObject[] Thing(StagePicture picture, int number, float x, float y, float width, float height, Align corner) =>
    [
        Picture(out picture.props[number]).In(UiRect.At(x, y, width, height, corner)),
        Picture(out picture.lights[number]).In(UiRect.At(x, y, width, height, corner)),
    ];

    static SceneObject Fill(out Image image, UiRect place)
    {
        image = new() { Sprite = Assets.Get<Sprite>("UI/plate"), TakesPointer = false };
        return new("Fill") { UiRect = place, Components = [image] };
    }
}
