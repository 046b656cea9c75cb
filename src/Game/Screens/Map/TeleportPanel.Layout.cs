/*
 * Builds the window of the chapter map. Build makes the panel first, then lets Strip, Card and the
 * button helpers fill its fields as they make the tree. Tabs and stage buttons are made in fixed
 * numbers, and TeleportPanel later fills or hides the stage buttons. The tabs and the power text
 * are handed back apart from the board, so the caller has to place them.
 */
namespace Orvantis.Game;

public sealed partial class TeleportPanel
{
    // The map is built while the table is still read.
    const int Chapters = 18, MostStages = 41;
    /// <summary>
    /// The strip's 1112 less 4 on each side for the view.
    /// </summary>
    const float StripWidth = 1104;

    /// <summary>The tabs and the power stand on the window itself.</summary>
    public static SceneObject Build(out TeleportPanel panel, out SceneObject tabs, out SceneObject power)
    {
        panel = new();
        // Tab i stands for chapter i + 1, which chapterIdx relies on.
        tabs = TabBar(out panel.tabMenu, [.. Enumerable.Range(1, Chapters).Select(chapter => new Tab(chapter.ToString()))]);
        power = Text(out panel.textMyPower, 17, align: Align.Right, ink: true);
        // The click on buttonTown belongs to ButtonVillage, which gets the button here;
        // TeleportPanel.OnCreate adds no handler for it.
        return Board("TeleportPanel", panel,
            Strip(panel).OnBoard(84, 160, 1112, 104),
            Card(panel).OnBoard(150, 276, 980, 318, Align.Center),
            Arrow("ButtonPrev", out panel.buttonPrev).OnBoard(86, 414, Align.Left).Mirrored(),
            Arrow("ButtonNext", out panel.buttonNext).OnBoard(1150, 414, Align.Right),
            Button(out panel.buttonTown, "마을", icon: "UI/menu-village").OnBoard(86, 612, 204, 56, Align.BottomLeft)
                .With(new ButtonVillage { button = panel.buttonTown, needChapterNum = needChapterNum }),
            Button(out panel.buttonMode, out panel.textMode, "멀티로 전환", icon: "UI/tool-players").OnBoard(308, 612, 204, 56, Align.BottomLeft),
            Button(out panel.buttonStart, "이동", ButtonKind.Aim, height: 60).OnBoard(898, 610, 296, 60, Align.BottomRight));
    }

    /// <summary>Asks for a room, or for play alone.</summary>
    public Button buttonMode;
    public Label textMode;

    static SceneObject Strip(TeleportPanel panel)
    {
        panel.teleportDrag = new()
        {
            spriteUnselected = Assets.Get<Sprite>("UI/row"),
            spriteSelected = Assets.Get<Sprite>("UI/segment-on"),
            spriteSelectedHell = Assets.Get<Sprite>("UI/segment-hell"),
        };
        var stages = new SceneObject("Stages")
        {
            UiRect = new()
            {
                AnchorMin = Vector2.Zero,
                AnchorMax = new(0, 1),
                Pivot = new(0, 0.5f),
                SizeDelta = default,
                FitWidth = true,
                MinSize = new(StripWidth, 0),
            },
            Components = [new Stack { Spacing = 10, Align = Align.Center, Padding = new(16, 16, 22, 18) }, panel.teleportDrag],
        };
        // TeleportDrag looks up TextNum and ImageClear by name, so a rename has to be made there
        // too. A button's index in this loop is the stage's index in its chapter.
        for (var i = 0; i < MostStages; i++)
            stages.Children.Add(new SceneObject("Stage")
            {
                UiRect = new() { Size = new(70, 54) },
                Components = [new Image { Sprite = panel.teleportDrag.spriteUnselected }, new Button()],
                Children = [Text(out _, 18, align: Align.Center).Named("TextNum").Filling(new(2, 2, 0, 4))],
            }.Under(Picture("UI/check", 20).Named("ImageClear").At(-6, -8, 20, 20, Align.TopRight).Hidden()));

        panel.characterWhere = Picture("UI/marker", 30).Named("CharacterWhere").In(UiRect.At(0, -22, 26, 32, Align.Top)).Hidden();
        panel.teleportScrollRect = new() { Content = stages, Horizontal = true, Vertical = false };
        // The marker only waits here; ShowWhere moves it to the button of the hero's stage or to
        // buttonTown.
        stages.Under(panel.characterWhere);
        return new("Strip")
        {
            UiRect = new(),
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }, panel.teleportScrollRect],
            Children = [new("View") { UiRect = UiRect.Fill(Edges.Of(4, 0)), Components = [new Clip()], Children = [stages] }],
        };
    }

    /// <summary>
    /// cardPrev comes first, so cardCur is drawn over it, and the clip cuts off what slides out.
    /// The clear image is there to take the pointer for the swipes, as the card's own background
    /// lets it through.
    /// </summary>
    static SceneObject Card(TeleportPanel panel) => new("CardPlace")
    {
        UiRect = new(),
        Components = [new Image { Color = Color.Clear }, new Clip(), panel.swipeDetector = new()],
        Children = [StageCard.Build(out panel.cardPrev).Hidden(), StageCard.Build(out panel.cardCur)],
    };
}
