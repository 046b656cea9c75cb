/*
 * Builds the board of the panel, once for abilities and once for sigils, with GrowthBoard.Choosing
 * between the two. The private Build makes the panel first, and the helpers then write the labels,
 * buttons and images they create into its fields and arrays. Those have to be filled before
 * OnCreate adds the click handlers. Rows and opening hint share one rectangle, of which Draw shows
 * one at a time.
 */
namespace Orvantis.Game;

public sealed partial class CharacterAbilityPanel
{
    /// <summary>
    /// Six rows of 68 with five gaps of 10 take 458, which is exactly Foot - Top. A change to the
    /// row height, the spacing or the number of lines has to keep that sum.
    /// </summary>
    const float Top = 217, Foot = 675, SealWidth = 340, LineHeight = 68;

    /// <summary>Abilities and sigils, and what chooses between them.</summary>
    public static SceneObject Build(NoticeChild badge) => GrowthBoard.Choosing(badge,
        ("어빌리티", abilities => Build(Type.Ability, abilities)), ("문양", patterns => Build(Type.Pattern, patterns)));

    static SceneObject Build(Type type, NoticeChild badge)
    {
        var panel = new CharacterAbilityPanel { type = type, noticeChild = badge };
        // Eight buttons of 80 with seven gaps of 8 take 696 of the 700.
        var slots = Row(new UiRect()).Spaced(8).OnBoard(496, 161, 700, 44);
        for (var i = 0; i < Slots; i++)
            slots.Children.Add(Slot(out panel.characterAbilityButtons[i], i + 1));
        var lines = panel.lines = Column(new UiRect()).Spaced(10).OnBoard(84 + SealWidth + 12, Top, 1112 - SealWidth - 12, Foot - Top);
        for (var i = 0; i < Lines; i++)
            lines.Children.Add(Line(panel, i));

        // Arguments are evaluated before the call, so Seal and Unopened have filled their fields
        // by the time Board receives the panel.
        return Board("AbilityPanel", panel, slots, Seal(panel, type).OnBoardDown(84, Top, SealWidth, Foot - Top), lines,
            Unopened(type).OnBoardDown(84 + SealWidth + 12, Top, 1112 - SealWidth - 12, Foot - Top).As(out panel.openInfo));
    }

    /// <summary>
    /// Has the same position and size as the column of rows, since it stands in for them until the
    /// first roll.
    /// </summary>
    static SceneObject Unopened(Type type)
    {
        var (icon, text) = type == Type.Ability ? ("UI/ticket-ability", "재설정하면 어빌리티가 깨어납니다") : ("Icons/stone-rune", "재설정하면 문양이 깨어납니다");
        return new("OpenInfo")
        {
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }],
            Children =
            [
                Picture(icon, 96).In(new() { Size = new(96), AnchoredPosition = new(0, 36) }),
                Text(text, 20, Palette.Second, Align.Center).In(new() { Size = new(700, 32), AnchoredPosition = new(0, -44) }),
            ],
        };
    }

    static SceneObject Slot(out CharacterAbilityButton slot, int number)
    {
        // The lock is added after the button's own children and fills the whole slot, so it lies
        // over them.
        var made = CharacterAbilityButton.Build(out slot, number, 80, 44);
        made.Children.Add(Closed().As(out slot.objectLock!));
        return made.WithBadge(out slot.iconNotice!);
    }

    /// <summary>
    /// The text comes from a function, so it is put together when it is asked for, in the language
    /// of that moment, and its number follows LinesForNext.
    /// </summary>
    static SceneObject Closed() => new("Lock")
    {
        UiRect = UiRect.Fill(),
        Components =
        [
            new Image { Color = Color.Clear }, new Button(),
            new Reason { tell = static () => LocalizeString.Format("앞 슬롯의 능력이 {0}줄이 되면 열립니다.".LC(), LinesForNext) },
        ],
        Children = [Picture("UI/lock", 24).In(new() { Size = new(24) })],
    };

    /// <summary>The best line on its turning rings, the grade, and the rolls.</summary>
    static SceneObject Seal(CharacterAbilityPanel panel, Type type)
    {
        // Made into an array before the children are listed, so the rings on show are the very
        // objects that ShowModifyEffectAni turns. The larger one comes first and lies behind.
        panel.decoImgs = [.. new float[] { 214, 172 }.Select(static size => Picture("UI/skill-frame", size).In(Middle(size)))];
        var seal = new SceneObject("Seal")
        {
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }],
            Children =
            [
                Picture("Fx/glow:7DFFEE", 330).In(Middle(330)),
                .. panel.decoImgs,
                Picture(out panel.iconMain, "", 96).In(Middle(96)).As(out panel.decoImgMain),
                CharacterUpgradePanel.Sparks(30, 2.4f, 0.3f).In(Middle(0)).As(out panel.fxTry),
                Text(out panel.textRank, 24, align: Align.Center, ink: true).In(UiRect.At(0, 244, SealWidth - 24, 34, Align.Top)),
                Text(out panel.textApplyed, 15, Palette.Second, Align.Center).In(UiRect.At(0, 280, SealWidth - 24, 24, Align.Top)),
            ],
        };
        // Abilities get one wide button. Sigils get two of 152, which with a margin of 12 on
        // either side leave 12 between them in the width of 340. The gem fields are set only in
        // the second case and stay null for abilities, which is why their users test for null.
        if (type == Type.Ability)
        {
            seal.Children.Add(Text(out panel.textRankUpRate, 15, align: Align.Center).In(UiRect.At(0, 112, SealWidth - 24, 24, Align.Bottom)));
            seal.Children.Add(PriceButton(out panel.buttonModify, out panel.textPrice, "재설정", "UI/ticket-ability", 260, 80).At(0, 18, Align.Bottom));
        }
        else
        {
            seal.Children.Add(Rate(out panel.textRankUpRate).At(12, 96, 152, 40, Align.BottomLeft));
            seal.Children.Add(Rate(out panel.textRankUpRateDia).At(12, 96, 152, 40, Align.BottomRight));
            seal.Children.Add(PriceButton(out panel.buttonModify, out panel.textPrice, "재설정", "Icons/stone-rune", 152).At(12, 26, Align.BottomLeft));
            seal.Children.Add(PriceButton(out panel.buttonModifyDia, out panel.textPriceDia, "재설정", "Icons/gem", 152).At(12, 26, Align.BottomRight));
        }
        panel.buttonModify.SceneObject.WithBadge(out panel.iconNoticeButton);
        return seal;
    }

    /// <summary>
    /// One anchor and offset for every size, so that glow, rings, icon and sparks share a centre.
    /// </summary>
    static UiRect Middle(float size) => new() { AnchorMin = new(0.5f, 1), AnchorMax = new(0.5f, 1), Size = new(size), AnchoredPosition = new(0, -128) };

    static SceneObject Rate(out Label label)
    {
        // Wraps, because two of these stand side by side in 152 each and the sentence with the
        // rate is too long for one line.
        var text = Text(out var made, 13, align: Align.Center);
        (label, made.Wrap) = (made, true);
        return text;
    }

    static SceneObject Line(CharacterAbilityPanel panel, int place)
    {
        // Made ahead of the tree because the same button goes into the array and onto the object.
        // Draw finds the lock picture through it, so the Image must stay on that object too.
        panel.lockButtons[place] = new();
        // The CanvasGroup on the value text is needed by Appear, which fades the text in through
        // it.
        return new("Line")
        {
            UiRect = new() { Size = new(100, LineHeight) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/row") }],
            Children =
            [
                Picture(out panel.iconLines[place], "", 48).At(14, 0, Align.Left),
                Text(out panel.textStats[place], 19).At(78, 0, 380, 32, Align.Left).With(new CanvasGroup()),
                Text(out panel.textMaxStats[place], 15, Palette.Second, Align.Right).At(76, 0, 200, 26, Align.Right),
                new("ButtonLock") { UiRect = UiRect.At(16, 0, 40, 40, Align.Right), Components = [new Image { KeepAspect = true }, panel.lockButtons[place]] },
            ],
        };
    }
}
