namespace Orvantis.Game;

/// <summary>A look at a stage: its ground, what stands about, and its monsters.</summary>
public sealed class StagePicture : Component
{
    const float FigureSize = 0.95f, TallestFigure = 1.95f;

    public Image ground, path, air;
    public Image[] props = [], flats = [];
    public SceneObject figures;

    string shownTheme = "", shownMonsters = "";

    public static SceneObject Build(out StagePicture picture)
    {
        picture = new() { props = new Image[3], flats = new Image[2], figures = new("Figures") { UiRect = UiRect.Fill() } };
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
                        Picture(out picture.props[0], "", 190).In(UiRect.At(-14, 74, 190, 210, Align.BottomLeft)),
                        Picture(out picture.props[1], "", 130).In(UiRect.At(120, 128, 130, 110, Align.BottomRight)),
                        Picture(out picture.props[2], "", 150).In(UiRect.At(8, 84, 130, 170, Align.BottomRight)),
                        picture.figures,
                    ],
                },
                Plate("UI/view-frame"),
            ],
        };
    }

    public void Show(ChapterCsvData stage) =>
        Show(stage.chapter, $"{MonsterLook.NameIn(stage.chapter, stage.mobId1)} {MonsterLook.NameIn(stage.chapter, stage.mobId2)}");

    /// <param name="monsters">Up to three, with spaces between; the middle one stands in front.</param>
    public void Show(int chapter, string monsters)
    {
        var look = MapLook.Of(chapter);
        if (shownTheme != look.Ground)
        {
            shownTheme = look.Ground;
            ground.Color = look.Base;
            path.SceneObject.Active = look.Path.Length > 0;
            path.Sprite = Assets.Get<Sprite>("Maps/decal-path:" + string.Join(' ', look.Path));
            air.Sprite = Assets.Get<Sprite>("Maps/decal-haze:" + look.Tint);
            for (var i = 0; i < flats.Length; i++)
                flats[i].Sprite = Assets.Get<Sprite>("Maps/" + look.Flat[i % look.Flat.Length]);
            props[0].Sprite = Prop(look.Tall[0]);
            props[1].Sprite = Prop(look.Low[0]);
            props[2].Sprite = Prop(look.Town[0]);
        }

        if (shownMonsters == monsters)
            return;

        shownMonsters = monsters;
        foreach (var old in figures.Children)
            old.Destroy();
        string[] names = [.. monsters.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
        foreach (var i in names.Length == 3 ? [0, 2, 1] : Enumerable.Range(0, names.Length))
            if (MonsterLook.Build(names[i]) is { } model)
            {
                model.Get<SkeletonView>()?.Play("idle", loop: true);
                if (model.Find("Aura") is { } aura)
                    aura.Active = false; // it shines behind them only in the world
                var size = MathF.Min(FigureSize, TallestFigure / MonsterLook.Of(names[i])!.Height);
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
        var scale = height / fullHeight;
        var made = Build(out picture).At(x, y, width / scale, fullHeight);
        made.LocalScale = new(scale, scale, 1);
        made.UiRect!.Pivot = new(0, 1);
        made.UiRect.AnchoredPosition = new(x, -y);
        return made;
    }

    static Sprite? Prop(MapProp prop) => Assets.Get<Sprite>("Maps/" + prop.Picture);

    static SceneObject Fill(out Image image, UiRect place)
    {
        image = new() { Sprite = Assets.Get<Sprite>("UI/plate"), TakesPointer = false };
        return new("Fill") { UiRect = place, Components = [image] };
    }
}
