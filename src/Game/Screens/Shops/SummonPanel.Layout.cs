/*
 * Builds the scene tree of a SummonPanel and stores the controls that later code touches in the
 * panel's fields, mostly through out parameters. Build makes the panel for one type and joins
 * three parts: the gate with level, gauges and info buttons on the left, the showcase with its
 * pictures, and the row of pulls at the foot. Gear also gets a tab for each slot. The fields must
 * be filled here before OnCreate and Draw use them.
 */
namespace Orvantis.Game;

public sealed partial class SummonPanel
{
    const float GateWidth = 320, Gap = 16, PullHeight = 112, SlotsHeight = 44;

    /// <summary>
    /// The position of a name becomes the Type of its slot, since OnChangeEquipmentSub casts the
    /// tab's index. Keep the order of the enum and of the table of titles.
    /// </summary>
    static readonly string[] slotNames = ["스마트폰", "옷", "헤드셋", "보호구", "장갑", "장신구", "생체칩"];

    /// <summary>A panel for a tab of the summon frame. Gear gets a row of slots above; its menu is what links to a slot use.</summary>
    public static SceneObject Build(Type type, SummonPopups popups, NoticeChild badge, ref TabMenu? slots)
    {
        var panel = new SummonPanel
        {
            type = type,
            noticeChild = badge,
            popupSummonResult = popups.result,
            popupSummonReward = popups.reward,
            popupSummonRateInfo = popups.rates,
            popupSummonSkillRateInfo = popups.skillRates,
        };
        // 60 for gear, made of 44 for the tabs and 16 of gap, else 0. It also decides below
        // whether tabs are made.
        var top = type == Type.equipmentSub1 ? SlotsHeight + Gap : 0;
        var made = new SceneObject("SummonPanel")
        {
            UiRect = UiRect.Fill(new(84, 84, 160, 44)),
            Components = [panel],
            Children =
            [
                Gate(panel).In(LeftPart(top)),
                Showcase(panel, PictureOf(type)).In(UiRect.Fill(new(GateWidth + Gap, 0, top, PullHeight + Gap))),
                Pulls(panel),
            ],
        };
        if (top > 0)
        {
            made.Children.Add(Choices(out slots, [.. slotNames.Select(name => new Tab(name))]).At(0, 0, 1112, SlotsHeight));
            panel.equipmentSubTabMenu = slots;
            // All seven tabs get a NoticeChild, though RefreshNotice sets only the first
            // MarkedSlots of them.
            panel.equipmentSubTabNoticeChildren = [.. slots.tabItems.Select(tab => new NoticeChild { iconNotice = tab.tabIconNotice!.SceneObject })];
            made.With(panel.equipmentSubTabNoticeChildren);
        }
        return made;
    }

    /// <summary>
    /// The default serves gear, whose pictures Draw replaces for the slot in view; other kinds keep
    /// the picture given here.
    /// </summary>
    static string PictureOf(Type type) => type switch
    {
        Type.skill => "Icons/skill-meteor",
        Type.drone => "Icons/item-drone-mythic",
        Type.amplifier => "Icons/item-amplifier-mythic",
        _ => "Icons/item-phone-mythic",
    };

    /// <summary>
    /// Spans the full height at the left edge, less top. Moving the centre down by half of top
    /// keeps the lower edge in place: for 60, the height shrinks by 60, the centre sinks by 30 and
    /// only the upper edge moves.
    /// </summary>
    static UiRect LeftPart(float top) => new()
    {
        AnchorMin = Vector2.Zero,
        AnchorMax = new(0, 1),
        Pivot = new(0, 0.5f),
        SizeDelta = new(GateWidth, -top),
        AnchoredPosition = new(0, -top / 2),
    };

    /// <summary>The gate with the hero before it; below, the level that the summons have reached.</summary>
    static SceneObject Gate(SummonPanel panel)
    {
        var rates = Button(out panel.buttonSummonRate, "확률 보기").Growing();
        // Starts hidden, as OnEnable decides by language and HasPage whether it can be shown.
        var page = Button(out _, "", icon: "UI/tool-web", width: 56).With(panel.pageOfRates = new()).Hidden();
        var reward = Button(out panel.buttonRewardInfo, "레벨 보상").Growing().WithBadge(out panel.iconNoticeForRewardButton);
        // The ceiling gauge is built for every kind; ShowExp shows its parent for skills alone.
        return new("Gate")
        {
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }],
            Children =
            [
                View().Filling(Edges.All(4)),
                Plate("UI/view-frame"),
                Text(out panel.textLevel, 26, align: Align.Center, ink: true).In(UiRect.At(0, 126, 280, 36, Align.Bottom)),
                Gauge(out panel.imageGauge, out panel.textExp, 280, 24, GaugeColor.Sun).At(0, 100, Align.Bottom),
                Gauge(out panel.imageGaugeCeiling, out panel.textCeiling, 280, 24).At(0, 74, Align.Bottom).Named("Ceiling"),
                Row(UiRect.At(0, 14, 284, 48, Align.Bottom), rates, page, reward),
            ],
        };
    }

    /// <summary>The gate stands where the rift has opened over the town.</summary>
    static SceneObject View() => new("View")
    {
        Components = [new Clip()],
        Children =
        [
            Plate("Maps/backdrop-dusk").At(-512, -27, 960, 540), // large enough to stand in for that behind the open gate
            Plate("UI/view-foot").Filling(),
            Plate("Fx/glow:7DFFEE").At(28, 0, 300, 300, Align.Top),
            Picture("Icons/menu-summon", 216).At(28, 38, Align.Top),
            Plate("Fx/ring").At(-56, 236, 190, 76, Align.Top),
            HeroFigure.Build(0.85f).At(-56, 118, 200, 160, Align.Top),
        ],
    };

    /// <summary>What comes out of the gate.</summary>
    static SceneObject Showcase(SummonPanel panel, string picture) => new("Showcase")
    {
        Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }],
        Children =
        [
            Plate("Fx/glow:7DFFEE").In(new() { Size = new(620, 380), AnchoredPosition = new(0, -16) }),
            Plate("Fx/ring").In(new() { Size = new(300, 104), AnchoredPosition = new(0, -104) }),
            Text(out panel.textTitle, 24, align: Align.Center, ink: true).In(UiRect.At(0, 20, 640, 36, Align.Top)),
            Echo(out panel.imageIconSimple, picture, -190), Echo(out panel.imageEcho, picture, 190),
            Picture(out panel.imageIconCenter, picture, 190).In(new() { Size = new(190), AnchoredPosition = new(0, -16) }),
        ],
    };

    /// <summary>The picture in the middle once more, fading away.</summary>
    static SceneObject Echo(out Image image, string picture, float x)
    {
        // Used twice, 190 to the left as imageIconSimple and 190 to the right as imageEcho. Draw
        // gives the left one a picture of its own for gear.
        var made = Picture(out image, picture, 120).In(new() { Size = new(120), AnchoredPosition = new(x, -16) });
        image.Color = new(1, 1, 1, 0.3f);
        return made;
    }

    /// <summary>Three pulls; a cube pays in place of gems.</summary>
    static SceneObject Pulls(SummonPanel panel)
    {
        var row = new SceneObject("Pulls")
        {
            UiRect = UiRect.Foot(PullHeight, left: GateWidth + Gap),
            Components = [new Stack { Spacing = Gap, Stretch = true }],
            Children =
            [
                Pull(out panel.buttonSummon1, out panel.textPrice1, out _, out _, "1회 소환"),
                Pull(out panel.buttonSummon11, out panel.textPrice11, out panel.textMileage11, out panel.textMyBox11, "11회 소환"),
                Pull(out panel.buttonSummon34, out panel.textPrice34, out panel.textMileage34, out panel.textMyBox34, "34회 소환"),
            ],
        };
        // PriceButton gives out only the button and the price label, so the icon and the title are
        // looked up by name. Renaming those nodes would break these lookups.
        panel.imagePriceIcon11 = PriceIcon(panel.buttonSummon11);
        panel.imagePriceIcon34 = PriceIcon(panel.buttonSummon34);
        // Kept because the number of pulls grows with the kind's Step; Draw replaces the caption
        // built above with CaptionOf34.
        panel.textSummon34 = panel.buttonSummon34.SceneObject.Find("TextPriceTitle")!.Need<Label>();
        return row;
    }

    /// <summary>
    /// The button takes the lower 80 of 112, leaving 32 for the two labels above it, which are 24
    /// high. The single pull discards both labels, so no later code writes to them.
    /// </summary>
    static SceneObject Pull(out Button button, out Label price, out Label mileage, out Label boxes, string caption) => new("Pull")
    {
        UiRect = new() { Size = new(200, PullHeight), Grow = 1 },
        Children =
        [
            Text(out mileage, 13, align: Align.Left).In(UiRect.At(8, 0, 150, 24)),
            Text(out boxes, 13, Palette.Value, Align.Right).In(UiRect.At(8, 0, 60, 24, Align.TopRight)),
            PriceButton(out button, out price, caption, "Icons/gem", height: 80).In(UiRect.Foot(80)),
        ],
    };

    static Image PriceIcon(Button button) => button.SceneObject.Find("Price/ImagePriceIcon")!.Need<Image>();
}
