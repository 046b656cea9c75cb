/*
 * Builds the widgets of the upgrade panel: the hero's sheet on the left, the choice of step above,
 * and a list of rows for the stats that gold raises. Build creates the panel component and fills
 * its fields through the helpers' out parameters. Rows are made without data, so an item needs
 * SetCharacterUpgrade before its level or price can be read. Sheet makes a CharacterPanel of its
 * own and adds a line for each entry of the table, in the table's order. Sparks also serves the
 * special abilities' rows.
 */
namespace Orvantis.Game;

public sealed partial class CharacterUpgradePanel
{
    /// <summary>
    /// Twelve rows in two columns make six lines; at 83 each they need at least 498, more than the
    /// 466 the list is high, so the last line does not fit in sight.
    /// </summary>
    const int Rows = 12;
    const float RowHeight = 83;

    /// <summary>The first ten are in sight, the others below them.</summary>
    static readonly (AttributeType Stat, string Name)[] sheet =
    [
        (AttributeType.life, "생명력"), (AttributeType.attack, "공격력"), (AttributeType.armor, "방어력"),
        (AttributeType.criticalRatePoint, "치명타 확률"), (AttributeType.criticalValue, "치명타 효과"), (AttributeType.haste, "가속"),
        (AttributeType.regenLife, "생명력 회복"), (AttributeType.moveSpeedRate, "이동 속도"),
        (AttributeType.goldUp, "골드 획득"), (AttributeType.equipmentDropUp, "장비 획득"),
        (AttributeType.ep, "EP"), (AttributeType.regenEp, "EP 회복"), (AttributeType.criticalResist, "치명타 저항"),
        (AttributeType.damage, "주는 피해"), (AttributeType.receivedDamage, "받는 피해"), (AttributeType.healBonus, "회복 효과"), (AttributeType.coolBonusRate, "쿨타임"),
        (AttributeType.basicLevelUp, "기본 초능력 레벨"), (AttributeType.surviveLevelUp, "생존 초능력 레벨"),
        (AttributeType.aoeLevelUp, "광역 초능력 레벨"), (AttributeType.buffLevelUp, "버프 초능력 레벨"),
        (AttributeType.materialDropUp, "재료 획득량"),
        (AttributeType.arcadeStatBonus, "지하 상가 능력치"), (AttributeType.arcadeDropUp, "지하 상가 획득"),
        (AttributeType.vrStatBonus, "가상 공간 능력치"), (AttributeType.vrDropUp, "가상 공간 획득"),
        (AttributeType.dungeonStatBonus, "던전 능력치"), (AttributeType.dungeonDropUp, "던전 획득"),
        (AttributeType.defenseStatBonus, "방어전 능력치"), (AttributeType.defenseDropUp, "방어전 획득"),
        (AttributeType.bossStatBonus, "월드 보스 능력치"), (AttributeType.bossDropUp, "월드 보스 획득"),
    ];

    public static SceneObject Build(NoticeChild badge)
    {
        // The badge comes from the caller, so it exists apart from the widgets made here.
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
                // Speed and size are upper ends: a speed of 1.5 gives 0.6 to 1.5, and a size of
                // 0.2 gives 0.1 to 0.2. Burst is the number of sparks, and the end colour has no
                // alpha, so they fade away.
                Sprite = Assets.Get<Sprite>("Fx/spark"), Burst = count,
                Life = new(0.35f, 0.8f), Speed = new(speed * 0.4f, speed), Size = new(size * 0.5f, size),
                SizeOverLife = new(new(0, 0), new(0.3f, 1)), // they open on their way: at full size their start would be one blot
                StartColor = Palette.Psi, EndColor = Color.White with { A = 0 }, Real = true,
            },
        ],
    };

    static SceneObject Row()
    {
        // Created before its widgets, because the helpers below write straight into its fields.
        var item = new CharacterUpgradeItem();
        var cell = Cell(out var picture, 58);
        var button = PriceButton(out item.buttonUpgrade, out item.textPrice, "강화", width: 134);
        // Off until RefreshNotice finds that the step can be paid.
        button.Children.Add(item.buttonNotice = new("IconNotice") { Active = false });
        // Found by name inside what PriceButton built; if that name changes, this fails on null as
        // the row is built.
        item.textPriceTitle = button.Find("TextPriceTitle")!.Need<Label>();
        // The check mark starts hidden, and Draw shows it at the limit. It hangs on the picture's
        // corner, so it moves with the cell.
        cell.WithBadge(out item.iconNotice!).Under(Picture("UI/check", 26).At(-9, -9, Align.TopRight).As(out item.imageDone!).Hidden());
        // The row takes the finished cell, with badge, check mark and sparks already in it. Its
        // frame exists only afterwards, so itemFrame is set last.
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
        // The inset of 240 at the top clears the power line, which ends at 204 + 32 = 236. Of the
        // height of 514 that leaves 266 after 8 at the bottom: room for ten lines of 26.5.
        var stats = ListOf(out hero.statParent, gap: 0).In(UiRect.Fill(new(8, 6, 240, 8)));
        foreach (var (stat, name) in sheet)
            hero.statParent.Children.Add(StatRow(stat, name, hero.statParent.Children.Count % 2 == 0));

        // The component is attached here, after the list above has filled statParent; the labels
        // inside the tree fill its other fields as they are built.
        return new("CharacterPanel")
        {
            UiRect = new() { Size = new(288, 514) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }, hero],
            Children =
            [
                Picture(out var light, "Fx/glow:7DFFEE", 250).In(UiRect.At(0, 2, 250, 180, Align.Top)),
                Picture("Fx/ring", 130).At(0, 106, 130, 52, Align.Top),
                HeroFigure.Build(0.58f).At(0, 14, 200, 138, Align.Top),
                fx = Sparks(22, 2.2f, 0.28f).In(UiRect.At(0, 90, 0, 0, Align.Top)),
                Text(out hero.textName!, 17, align: Align.Center, ink: true).In(UiRect.At(0, 156, 268, 24, Align.Top)),
                Widgets.Row(UiRect.At(0, 182, 268, 20, Align.Top), Picture("UI/crown", 18), Honour(out hero.textCalledTitle!), Space(8),
                    Picture("UI/menu-guild", 18), Honour(out hero.textGuild!)).Spaced(4).Centered(),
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

    static SceneObject Honour(out Label label)
    {
        var text = Text(out label, 13, Palette.Good);
        // Keeps a long title or guild name from pushing the other out: 18 + 102 + 8 + 18 + 102 and
        // four gaps of 4 make 264, within the row's 268.
        text.UiRect!.MaxSize = new(102, 20);
        return text;
    }

    /// <summary>
    /// The value label is not kept in a field; what identifies it is the object's name, taken from
    /// the stat, and its place as first child. Keep both when changing the line. The plate takes no
    /// pointer, and an unlit line has it fully transparent.
    /// </summary>
    static SceneObject StatRow(AttributeType stat, string name, bool isLit) => new(stat.ToString())
    {
        UiRect = new() { Size = new(100, 26.5f) },
        Components = [new Image { Sprite = Assets.Get<Sprite>("UI/plate"), Color = isLit ? new(1, 1, 1, 0.06f) : Color.Clear, TakesPointer = false }],
        Children =
        [
            Text(out _, 15, align: Align.Right).In(UiRect.Fill(new(130, 6, 0, 0))),
            Text(name, 14, Palette.Second).In(UiRect.Fill(new(10, 70, 0, 0))),
        ],
    };
}
