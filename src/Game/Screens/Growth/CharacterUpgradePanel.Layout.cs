namespace Orvantis.Game;

public sealed partial class CharacterUpgradePanel
{
    const int Rows = 12;
    const float RowHeight = 83;

    static readonly AttributeType[] sheet =
    [
        AttributeType.life, AttributeType.attack, AttributeType.armor, AttributeType.criticalRatePoint, AttributeType.criticalValue,
        AttributeType.haste, AttributeType.regenLife, AttributeType.moveSpeedRate, AttributeType.goldUp, AttributeType.equipmentDropUp,
    ];

    static readonly Dictionary<AttributeType, string> names = new()
    {
        [AttributeType.life] = "생명력",
        [AttributeType.attack] = "공격력",
        [AttributeType.armor] = "방어력",
        [AttributeType.criticalRatePoint] = "치명타 확률",
        [AttributeType.criticalValue] = "치명타 효과",
        [AttributeType.haste] = "가속",
        [AttributeType.regenLife] = "생명력 회복",
        [AttributeType.moveSpeedRate] = "이동 속도",
        [AttributeType.goldUp] = "골드 획득",
        [AttributeType.equipmentDropUp] = "장비 획득",
    };

    public static SceneObject Build(NoticeChild badge)
    {
        var panel = new CharacterUpgradePanel { noticeChild = badge };
        var rows = ListOf(out panel.characterUpgradeParent, columns: 2, rowHeight: RowHeight).OnBoardDown(384, 213, 828, 466);
        for (var i = 0; i < Rows; i++)
            panel.characterUpgradeParent.Children.Add(Row());
        return Board("UpgradePanel", panel,
            Sheet(out panel.fxUpgrade!).OnBoardDown(84, 161, 288, 514),
            Choices(out panel.upgradeLevelTabMenu, "+1", "+10", "+100").OnBoard(385, 161, 398, 41),
            rows);
    }

    /// <summary>Plays whenever it is switched on.</summary>
    internal static SceneObject Sparks(int count, float speed, float size) => new("FxUpgrade")
    {
        UiRect = new(),
        Active = false,
        Components =
        [
            new Particles
            {
                Sprite = Assets.Get<Sprite>("Fx/spark"), Burst = count, Life = new(0.35f, 0.8f), Speed = new(speed * 0.4f, speed), Size = new(size * 0.5f, size),
                StartColor = Palette.Psi, EndColor = Color.White with { A = 0 }, Real = true,
            },
        ],
    };

    static SceneObject Row()
    {
        var item = new CharacterUpgradeItem();
        var cell = Cell(out var picture, 58);
        var button = PriceButton(out item.buttonUpgrade, out item.textPrice, "강화");
        button.Children.Add(item.buttonNotice = new("IconNotice") { Active = false });
        item.textPriceTitle = button.Find("TextPriceTitle")!.Need<Label>();
        cell.Under(Badge().As(out item.iconNotice!).Hidden()).Under(Picture("UI/check", 26).At(-9, -9, Align.TopRight).As(out item.imageDone!).Hidden());
        var row = Widgets.Row("CharacterUpgradeItem", item, RowHeight, cell.Under(Sparks(12, 1.5f, 0.2f).As(out item.fxUpgrade!)),
            [
                Text(out item.textTitle, 16),
                Text(out item.textDesc, 13, Palette.Second),
                Text(out item.textLevel, 14, Palette.Value),
            ],
            button.With(new LongPressButton()));
        (item.icon, item.itemFrame) = (picture.imageIcon, row.Need<RowLook>().frame);
        return row;
    }

    /// <summary>The hero on his spark, and what he can do.</summary>
    static SceneObject Sheet(out SceneObject fx)
    {
        var hero = new CharacterPanel();
        var stats = new SceneObject("Stats")
        {
            UiRect = UiRect.Fill(new(11, 11, 240, 8)),
            Components = [new Stack { Down = true, Stretch = true }],
        };
        hero.statParent = stats;
        foreach (var stat in sheet)
            stats.Children.Add(StatRow(stat, stats.Children.Count % 2 == 0));

        return new("CharacterPanel")
        {
            UiRect = new() { Size = new(288, 514) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }, hero],
            Children =
            [
                Picture(out var light, "Fx/glow:7DFFEE", 250).In(UiRect.At(0, -30, 250, 220, Align.Top)),
                Picture("Fx/ring", 130).At(0, 108, 130, 65, Align.Top),
                HeroFigure.Build(0.58f).At(0, 14, 200, 138, Align.Top),
                fx = Sparks(22, 2.2f, 0.28f).In(UiRect.At(0, 90, 0, 0, Align.Top)),
                Text(out hero.textName!, 17, align: Align.Center, ink: true).In(UiRect.At(0, 156, 268, 24, Align.Top)),
                Text(out hero.textCalledTitle!, 13, Palette.Good, Align.Center).In(UiRect.At(10, 182, 130, 20)),
                Text(out hero.textGuild!, 13, Palette.Good, Align.Center).In(UiRect.At(10, 182, 130, 20, Align.TopRight)),
                new("Power")
                {
                    UiRect = UiRect.At(0, 204, 268, 32, Align.Top),
                    Components = [new Stack { Spacing = 6, Align = Align.Center }],
                    Children = [Text("전투력", 20, Palette.Value, ink: true), Text(out hero.textPower, 20, ink: true)],
                },
                stats,
            ],
        };
    }

    static SceneObject StatRow(AttributeType stat, bool isLit) => new(stat.ToString())
    {
        UiRect = new() { Size = new(100, 26.5f) },
        Components = [new Image { Sprite = Assets.Get<Sprite>("UI/plate"), Color = isLit ? new(1, 1, 1, 0.06f) : Color.Clear, TakesPointer = false }],
        Children =
        [
            Text(out _, 15, align: Align.Right).In(UiRect.Fill(new(120, 8, 0, 0))),
            Text(names[stat], 14, Palette.Second).In(UiRect.Fill(new(10, 110, 0, 0))),
        ],
    };
}
