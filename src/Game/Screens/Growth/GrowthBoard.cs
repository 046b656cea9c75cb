namespace Orvantis.Game;

/// <summary>What the boards of liberation and quantum jumps share: the hero in his light, and what awaits him.</summary>
static class GrowthBoard
{
    const float HeroWidth = 352, Left = 84, Gap = 12, Width = 1112, Foot = 675, AimsHeight = 200;

    /// <summary>Two panels under one tab; its badge stands for both of theirs.</summary>
    public static SceneObject Choosing(NoticeChild badge, params (string Name, Func<NoticeChild, SceneObject> Build)[] panels)
    {
        var badges = panels.Select(static _ => new NoticeChild()).ToArray();
        var tabs = panels.Select((panel, i) => new Tab(panel.Name, panel.Build(badges[i]))).ToArray();
        var choices = Choices(out var menu, tabs).OnBoard(Left, 161, 398, 44).With(new NoticeObject { noticeChildThis = badge, noticeChildren = [.. badges] });
        foreach (var (i, each) in badges.Index())
        {
            each.iconNotice = menu.tabItems[i].tabIconNotice!.SceneObject;
            menu.tabItems[i].SceneObject.Add(each);
        }
        return new("Panel") { UiRect = UiRect.Fill(), Children = [choices, .. tabs.Select(static tab => tab.Panel!)] };
    }

    /// <summary>Well at the left, from that height down.</summary>
    public static SceneObject Hero(float top, out Label level, out SceneObject figure, params SceneObject[] parts) => new SceneObject("Hero")
    {
        Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }],
        Children =
        [
            Picture("Fx/glow:7DFFEE", 420).In(new() { Size = new(420, 380), AnchoredPosition = new(0, 20) }),
            Picture("Fx/ring", 230).In(new() { Size = new(230, 115), AnchoredPosition = new(0, -100) }),
            figure = HeroFigure.Build(1.05f).In(new() { Size = new(200, 250), AnchoredPosition = new(0, 22) }),
            Text(out level, 26, align: Align.Center, ink: true).In(UiRect.At(0, 16, HeroWidth - 24, 38, Align.Top)),
            .. parts,
        ],
    }.OnBoardDown(Left, top, HeroWidth, Foot - top);

    /// <summary>Well at the right: the main stats, and below them what leads on.</summary>
    public static SceneObject Next(float top, out MainStatsPreview preview, params SceneObject[] foot) => new SceneObject("Next")
    {
        Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }],
        Children = [MainStatsPreview.Build(out preview, Width - HeroWidth - Gap - 32, Foot - top - AimsHeight).At(16, 14), .. foot],
    }.OnBoardDown(Left + HeroWidth + Gap, top, Width - HeroWidth - Gap, Foot - top);

    /// <summary>Over the hero: the level that he has reached, and what it gives.</summary>
    public static void Celebrate(SceneObject hero, string level, CharacterUpgradeCsvData row) =>
        Triumph.Show(hero, null, level, LocalizeString.Format("주능력치 x<color=#00ff00>{0}</color>".LC(), row.value.ToStringLC("N2")), Palette.Value);

    /// <summary>Light that rises around the hero for as long as it is on.</summary>
    public static SceneObject RisingLight() => new SceneObject("FxIng")
    {
        Components =
        [
            new Particles
            {
                Sprite = Assets.Get<Sprite>("Fx/spark"), Rate = 24, Duration = -1,
                Life = new(0.8f, 1.6f), Speed = new(0.5f, 1.4f), Size = new(0.1f, 0.3f), Gravity = new(0, 1.2f),
                StartColor = Palette.Psi, EndColor = Color.White with { A = 0 }, Real = true,
            },
        ],
    }.In(new() { AnchoredPosition = new(0, -60) }).Hidden();
}
