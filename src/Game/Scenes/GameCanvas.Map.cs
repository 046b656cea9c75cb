/*
 * Builds the top middle and top right of the battle screen: the map plate with its aim and reward,
 * the timers, the place buttons, the running notice and the balances. MapColumn stacks its parts
 * downwards, and parts such as the battle time start hidden until other code shows them. Labels
 * and images that change during play are handed to BattleHud, MapPlate, TextNotice or ResourceUI
 * through out parameters. Pill is the shared shape of the place buttons and widens with its text.
 */
namespace Orvantis.Game;

// Top middle and top right: the map and its aim, and the currencies.
static partial class GameCanvas
{
    /// <summary>What comes and goes pushes the rest down.</summary>
    static SceneObject MapColumn(BattleHud hud, GotoUtil ways) => new("MapColumn")
    {
        UiRect = UiRect.OnBoard(492, 8, 296, 200, Align.Top),
        Components = [new Stack { Down = true, Spacing = 8, Align = Align.Top }],
        Children = [MapPanel(hud, ways), BattleTime(hud), ElapsedTime(hud), Places(hud), Notice()],
    };

    static SceneObject MapPanel(BattleHud hud, GotoUtil ways)
    {
        hud.mapInfo = new() { Sprite = Sprite("UI/panel-hud") };
        var open = new Button();
        open.Clicked.Add(ways.Goto_TeleportPanel);
        // The clear text gets the same rectangle as the aim and starts hidden, so the two can take
        // turns in one place.
        var done = Text("클리어!", 17, Palette.Good, Align.Center, ink: true);
        hud.textClear = done.Need<Label>();
        var plate = new MapPlate();
        // Built before the fold button, which needs it as the part to fold. Building it also sets
        // hud.textTarget, which the plate takes as its aim just below.
        plate.details = new("Details")
        {
            UiRect = new() { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = default },
            Children =
            [
                Text(out hud.textTarget!, 15, Palette.Second, Align.Center, ink: true).In(UiRect.Fill(new(10, 62, 34, 8))),
                done.In(UiRect.Fill(new(10, 62, 34, 8))).Hidden(),
                plate.reward = new("Reward") { UiRect = UiRect.At(8, 0, 48, 48, Align.Right), Children = [Cell(out hud.itemTargetReward!, 48)] },
            ],
        };
        (plate.aim, plate.done) = (hud.textTarget, hud.textClear);
        plate.aim.Wrap = true;
        var fold = new BurgerButton { button = new(), burgerMenu = plate.details, defaultIsOn = true };
        // FoldArrow makes a clear square of 36. Here it shrinks to 28 and its image gets a visible
        // sprite in white, since a clear colour would keep the plate unseen.
        var arrow = FoldArrow("MapInfoBurger", fold).At(-32, 2, 28, 28);
        (arrow.Need<Image>().Sprite, arrow.Need<Image>().Color) = (Sprite("UI/panel-hud"), Color.White);
        // Adds 8 on each side, so the area to press is 44 wide and high although the plate is only
        // 28.
        arrow.Children.Add(new("HitArea") { UiRect = UiRect.Fill(Edges.All(-8)), Components = [new Image { Color = Color.Clear }] });
        // The image exists only after FoldArrow has run. Its arrow is turned over, as the details
        // start unfolded.
        fold.imageSprite!.SceneObject.LocalScale = new(1, -1, 1);
        return new("MapInfo")
        {
            UiRect = new() { Size = new(296, 68) },
            Components = [plate],
            Children =
            [
                new("Image") { UiRect = UiRect.Fill(), Components = [hud.mapInfo, open] },
                Text(out hud.textMapTitle!, 22, align: Align.Center, ink: true).At(10, 5, 224, 32).As(out plate.title),
                plate.details,
                arrow,
            ],
        };
    }

    static SceneObject BattleTime(BattleHud hud) => Plate("BattleTime", new() { Size = new(112, 40) },
        Text(out hud.textRemainBattleTime!, 24, align: Align.Center, ink: true).Filling()).Hidden();

    static SceneObject ElapsedTime(BattleHud hud) =>
        Text(out hud.textDefenseElapsedTime!, 16, align: Align.Center, ink: true).In(new() { Size = new(112, 18) }).Hidden();

    static SceneObject Places(BattleHud hud)
    {
        // The hot time pill starts hidden, and its button is dropped because nothing is wired to
        // it here.
        var hotTime = Pill("HotTime", "UI/tool-clock", out _, out hud.textBattleHotTimeEvent!, 112);
        hud.textBattleHotTimeEvent.Color = Palette.Value;
        var village = Pill("ButtonVillage", "UI/menu-village", out var goHome, out var home, 84);
        home.Text = "마을";
        home.SceneObject.Add(new ZvLocaleTMPQel());
        // The needed chapter is read from TeleportPanel, so the village button and the teleport
        // panel share one limit.
        village.Add(new ButtonVillage { button = goHome, needChapterNum = TeleportPanel.needChapterNum });
        var mode = Pill("ModeIndicator", "UI/tool-players", out _, out hud.modeIndicator!, 84);
        // At their smallest, the three pills just fill the row: 84 + 112 + 84 plus two gaps of 8
        // is 296. The row is also kept in the hud.
        return hud.places = Row(new UiRect { Size = new(296, 32) }, village, hotTime.Hidden(), mode).Spaced(8).Centered();
    }

    /// <summary>
    /// The pill fits its width to the text, between the given width and 204. Of that, 40 goes to
    /// the two paddings of 6, the icon of 24 and the gap of 4, so a pill of 112 leaves the label at
    /// least 72 and one of 204 leaves it 164.
    /// </summary>
    static SceneObject Pill(string name, string icon, out Button button, out Label label, float width)
    {
        button = new();
        label = null!;
        var pill = Plate(name, new() { Size = new(width, 32), FitWidth = true, MinSize = new(width, 32), MaxSize = new(204, 32) },
            Picture(icon, 24), Text(out label, 15, align: Align.Center, ink: true));
        (label.MinSize, label.SceneObject.UiRect!.MinSize, label.SceneObject.UiRect.MaxSize) = (11, new(width - 40, 0), new(164, 24));
        // Plate turns the pointer off, so it is turned on again for the button attached next.
        pill.Need<Image>().TakesPointer = true;
        return pill.With(button, new Stack { Spacing = 4, Align = Align.Left, Padding = new(6, 6, 0, 0) });
    }

    static SceneObject Notice()
    {
        // The line is 1600 wide but clipped to the 276 left inside the plate, so a long text can
        // run through it. The plate is kept from blocking the pointer, which leaves the map below
        // usable.
        var notice = new TextNotice { plate = new() { BlocksPointer = false } };
        return Plate("TextNotice", new() { Size = new(296, 28) },
            new SceneObject("Line")
            {
                UiRect = UiRect.Fill(Edges.Of(10, 0)),
                Components = [new Clip()],
                Children =
                [
                    Text(out notice.textNotice, 14).In(new()
                    {
                        AnchorMin = new(0, 0.5f),
                        AnchorMax = new(0, 0.5f),
                        Pivot = new(0, 0.5f),
                        Size = new(1600, 24),
                    }),
                ],
            }).With(notice.plate, notice);
    }

    static SceneObject Currencies()
    {
        // Both rows end at the right edge of 468: the upper at 318 + 150, the lower at 354 + 114.
        // Changing a width means moving its neighbours.
        var bar = new ResourceUI();
        return new("ResourceUI")
        {
            UiRect = UiRect.OnBoard(800, 12, 468, 62, Align.TopRight),
            Components = [bar],
            Children =
            [
                Balance(out bar.textGold, "Icons/coin-gold", width: 150).At(0, 0),
                Balance(out bar.textDia, "Icons/gem", width: 150).At(159, 0),
                Balance(out bar.textQuantum, "UI/coin-quantum", width: 150).At(318, 0),
                Balance(out bar.textPowerCoin, "UI/stone-power", true, 114).At(0, 38),
                Balance(out bar.textAbilityCoin, "UI/ticket-ability", true, 114).At(118, 38),
                Balance(out bar.textDarkMatter, "UI/orb-dark", true, 114).At(236, 38),
                Balance(out bar.textCpu, "UI/part-cpu", true, 114).At(354, 38),
            ],
        };
    }

    /// <summary>
    /// Starts hidden. The hud receives both the gauge image and the text, so it can fill the one
    /// and count down in the other.
    /// </summary>
    static SceneObject ReviveGauge(BattleHud hud) =>
        Gauge(out hud.imageReviveGauge!, out hud.textRemainReviveTime!, 240, 24, GaugeColor.Life).OnBoard(520, 300, Align.Center).Hidden();
}
