namespace Orvantis.Game;

/// <summary>A look at a stage: its ground, what stands about, and its monsters.</summary>
public sealed class StagePicture : Component
{
    const float FigureSize = 0.95f;

    public Image ground, path;
    public Image[] props = [];
    public SceneObject figures;

    string shownTheme = "", shownMonsters = "";

    public static SceneObject Build(out StagePicture picture)
    {
        picture = new() { props = new Image[3], figures = new("Figures") { UiRect = UiRect.Fill() } };
        return new("StagePicture")
        {
            UiRect = new() { Size = new(480, 300) },
            Components = [picture],
            Children =
            [
                Fill(out picture.ground, UiRect.Fill()),
                new("View")
                {
                    UiRect = UiRect.Fill(Edges.All(3)),
                    Components = [new Clip()],
                    Children =
                    [
                        Fill(out picture.path, UiRect.At(0, 12, 640, 170, Align.Bottom)),
                        Picture(out picture.props[0], "", 190).In(UiRect.At(-14, 74, 190, 210, Align.BottomLeft)),
                        Picture(out picture.props[1], "", 130).In(UiRect.At(120, 128, 130, 110, Align.BottomRight)),
                        Picture(out picture.props[2], "", 150).In(UiRect.At(8, 84, 130, 170, Align.BottomRight)),
                        picture.figures,
                    ],
                },
            ],
        };
    }

    public void Show(ChapterCsvData stage)
    {
        var look = MapLook.Of(stage.chapter);
        if (shownTheme != look.Ground)
        {
            shownTheme = look.Ground;
            ground.Color = look.Base;
            path.SceneObject.Active = look.Path.Length > 0;
            path.Sprite = Assets.Get<Sprite>("Maps/decal-path:" + string.Join(' ', look.Path));
            props[0].Sprite = Prop(look.Tall[0]);
            props[1].Sprite = Prop(look.Low[0]);
            props[2].Sprite = Prop(look.Town[0]);
        }

        var monsters = $"{stage.mobId1} {stage.mobId2}";
        if (shownMonsters == monsters)
            return;

        shownMonsters = monsters;
        foreach (var old in figures.Children)
            old.Destroy();
        string[] names = [.. monsters.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
        for (var i = 0; i < names.Length; i++)
            if (MonsterLook.Build(names[i]) is { } model)
            {
                model.Get<SkeletonView>()?.Play("idle", loop: true);
                figures.Children.Add(new("Monster")
                {
                    UiRect = new() { Size = default, AnchorMin = new(0.5f, 0), AnchorMax = new(0.5f, 0), AnchoredPosition = new(names.Length == 1 ? 0 : i == 0 ? -85 : 85, 40 + 10 * i) },
                    LocalScale = new(FigureSize, FigureSize, 1),
                    Children = [model],
                });
            }
    }

    static Sprite? Prop(MapProp prop) => Assets.Get<Sprite>("Maps/" + prop.Picture);

    static SceneObject Fill(out Image image, UiRect place)
    {
        image = new() { Sprite = Assets.Get<Sprite>("UI/plate"), TakesPointer = false };
        return new("Fill") { UiRect = place, Components = [image] };
    }
}
