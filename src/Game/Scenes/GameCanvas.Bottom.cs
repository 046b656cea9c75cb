/*
 * Builds the lower part of the battle's canvas: skill slots with their pages, the auto buttons,
 * the loot panel, the tool row and the damage meter. Each method returns a tree of scene objects
 * and, through out arguments, stores the controls it makes in the components that drive them.
 * Order matters for Tools: it takes the meter's frame and reads the loot panel from the
 * ChatButton, so both must be built and chat.loot set before it is called.
 */
namespace Orvantis.Game;

// Bottom: skills and modes at the right, loot and tools at the left.
static partial class GameCanvas
{
    const int Pages = 3, Skills = 7;

    static SceneObject SkillBar(BattleHud hud)
    {
        var bar = hud.inGameSkillUsePanel = new() { slotButtons = new CharacterAbilityButton[Pages], skillButtons = new SkillButton[Skills] };
        // 552 is room for seven slots of 72 and six gaps of 8, so a change of Skills needs a new
        // width too.
        var slots = Row(UiRect.OnBoard(716, 632, 552, 72, Align.BottomRight)).Spaced(8);
        for (var i = 0; i < Skills; i++)
            slots.Children.Add(SkillSlot(out bar.skillButtons[i], (i + 1).ToString()).With(new SkillTouch { number = i + 1 }));

        // 180 is three page buttons of 44, the arrow of 36 and three gaps of 4.
        var pages = Row(UiRect.OnBoard(716, 588, 180, 34, Align.BottomRight)).Spaced(4);
        for (var i = 0; i < Pages; i++)
            pages.Children.Add(CharacterAbilityButton.Build(out bar.slotButtons[i], i + 1, 44, 34, bed: "UI/panel-hud"));
        // Folds only the slots. The arrow itself goes into the row of pages, so it stays in reach
        // when the slots are folded away.
        var fold = new BurgerButton { button = new(), burgerMenu = slots, defaultIsOn = true };
        var arrow = FoldArrow("SkillUseBurger", fold).Sized(36, 34);
        arrow.Need<Image>().Sprite = Sprite("UI/panel-hud");
        arrow.Need<Image>().Color = Color.White;
        pages.Children.Add(arrow);
        return new("SkillUsePanel") { UiRect = UiRect.Fill(), Components = [bar], Children = [slots, pages] };
    }

    static SceneObject AutoButtons(BattleHud hud)
    {
        // Assigning inside the tuple makes each local and its field on the hud the same object.
        var (next, auto) = (hud.buttonAutoNext = new(), hud.buttonAuto = new());
        var sign = ModeButton(out auto.buttonAuto, out var star, out auto.textAuto).Named("ButtonAuto").With(auto);
        star.Sprite = Sprite("UI/tool-auto");
        // Both twinkles start hidden; the component keeps a reference to each, and they differ
        // only in colour.
        sign.Children.Add(auto.particleAuto = Twinkle("FFF1A8"));
        sign.Children.Add(auto.particleSemiAuto = Twinkle("B9FFF0"));
        return Row(UiRect.OnBoard(532, 640, 172, 58, Align.BottomRight),
            ModeButton(out next.buttonAutoNext, out next.icon, out next.textState).Named("ButtonAutoNext").With(next), sign).Spaced(4);
    }

    /// <summary>Sparks fly from the star while the hero is at it by himself.</summary>
    static SceneObject Twinkle(string colour) => new SceneObject("Twinkle")
    {
        UiRect = UiRect.At(0, 4, 22, 22, Align.Top),
        Components =
        [
            new Particles
            {
                Sprite = Sprite("Fx/spark"), Rate = 4, Duration = -1, Life = new(0.7f, 1.2f), Speed = new(0.14f, 0.34f), Size = new(0.07f, 0.14f), Spread = 200,
                StartColor = Color.Hex(colour), EndColor = Color.White with { A = 0 }, Real = true,
            },
        ],
    }.Hidden();

    static SceneObject Loot(out SceneObject panel)
    {
        // The starting size fits one cell: 44 plus 8 at each side is 60, and 44 plus 6 above and
        // below is 56. A full row of eight comes to 424, against the chat's 432.
        var loot = new CombatRewardPanel();
        loot.rewardItemParent = new("Items")
        {
            UiRect = new() { FitWidth = true, FitHeight = true, Size = new(60, 56) },
            Components = [new Grid { Columns = 8, CellSize = new(44), Spacing = new(8), Padding = Edges.Of(8, 6) }], // no wider than the chat
            Children = [Cell(out _, 44)],
        };
        return panel = new("CombatRewardPanel")
        {
            UiRect = UiRect.OnBoard(12, 572, 60, 56, Align.BottomLeft).Fitting(),
            Components = [new Image { Sprite = Sprite("UI/panel-hud"), TakesPointer = false }, new Stack(), loot],
            Children = [loot.rewardItemParent],
        };
    }

    static SceneObject Tools(SceneObject meter, ChatButton chat)
    {
        var loot = chat.loot;
        var (labels, dps) = (new UIToggleButton(), new DamageMeterButton { frames = [meter] });
        // The number belongs to the loot panel's component, but its badge hangs on the button, so
        // it does not vanish when the click below switches the panel off.
        var count = Badge(out loot.Need<CombatRewardPanel>().textCount!, BadgeKind.Info);
        var lootButton = ToolButton(out var showLoot, "UI/tool-loot").Named("ButtonLoot").Under(count.At(-8, -14, Align.TopRight));
        loot.Need<CombatRewardPanel>().button = lootButton;
        showLoot.Clicked.Add(() => loot.Active = !loot.Active);
        var saving = ToolButton(out var save, "UI/tool-saving").Named("ButtonPowerSaving");
        // Instance is read at each click, so PowerSaving may appear after the canvas is built;
        // while there is none, the click does nothing.
        save.Clicked.Add(() => PowerSaving.Instance?.StartPowerSaving());
        var speed = new SpeedButton { face = new() };
        // 284 is room for six buttons of 44 and five gaps of 4, so a seventh button needs a wider
        // row.
        return Row(UiRect.OnBoard(12, 676, 284, 36, Align.BottomLeft),
            ToolButton(out chat.buttonChat, "UI/tool-chat").Named("ButtonChat").With(chat),
            lootButton,
            ToolButton(out labels.button, "UI/tool-labels").Named("ButtonLabels").With(labels, labels.canvasGroup = new()),
            ToolButton(out dps.button, "UI/tool-meter").Named("ButtonMeter").With(dps),
            saving,
            ToolButton(out speed.button, "UI/tool-advance").Named("ButtonSpeed").With(speed.face)).Spaced(4).With(speed);
    }

    static SceneObject Meter(out SceneObject frame)
    {
        var meter = new DamageMeter { items = new DPSItem[3] };
        frame = Plate("DamageMeter", UiRect.OnBoard(956, 300, 236, 220, Align.Right),
            Text("데미지 미터기", 15, Palette.Second, Align.Center).At(0, 8, 216, 22, Align.Top));
        frame.Add(meter);
        // Rows are 50 high and start at 40, 98 and 156, so the last ends at 206 within the plate's
        // 220. A fourth would start at 214 and run over the edge.
        for (var i = 0; i < meter.items.Length; i++)
            frame.Children.Add(MeterRow(out meter.items[i]).At(10, 40 + i * 58));
        return frame.Hidden();
    }

    static SceneObject MeterRow(out DPSItem item)
    {
        // Has to come first, because the out arguments below write into its fields.
        item = new();
        return new("DPSItem")
        {
            UiRect = new() { Size = new(216, 50) },
            Components = [item],
            Children =
            [
                Picture(out item.imageCharacter, "", 44).At(0, 0, Align.Left),
                Gauge(out item.imageGauge, out item.textDPS, 164, 24, GaugeColor.Sun).At(0, 0, Align.Right),
            ],
        };
    }
}
