/*
 * Builds buttons as scene objects with their components already wired; the caller places them and
 * listens to the Button it gets out. Caption, price and mode buttons start from BareButton and
 * enter in ButtonLook.texts the labels that follow the button's colour. Price buttons also carry a
 * PriceLook, and their amount is empty until one of its Show methods runs. Arrows, tiles and tools
 * have a fixed picture and no ButtonLook.
 */
namespace Orvantis.Game;

public static partial class Widgets
{
    // The lip of a button is no part of its face.
    static readonly Edges Face = new(12, 12, 3, 10);

    // Its shadow lies outside.
    static readonly Edges Shadow = new(0, 0, 0, 4);

    /// <summary>44 high, the aim of a screen 60, answers of a question 80.</summary>
    public static SceneObject Button(
        out Button button, string text, ButtonKind kind = ButtonKind.Other, string icon = "", float width = 132, float height = 44) =>
        Button(out button, out _, text, kind, icon, width, height);

    public static SceneObject Button(
        out Button button, out Label caption, string text, ButtonKind kind = ButtonKind.Other, string icon = "", float width = 132, float height = 44)
    {
        var made = BareButton(out button, kind, width, height);
        // With an icon the left inset is 40 in place of 12, which moves the middle of the text 14
        // to the right.
        made.Children.Add(Text(text, height >= 56 ? 22 : 16, align: Align.Center).In(UiRect.Fill(icon.Length == 0 ? Face : Face with { Left = 40 })));
        // Read back as the first child, so nothing may be added to the button before the text.
        caption = made.Children[0].Need<Label>();
        caption.Wrap = true;
        caption.Spacing = new(0, 0, -0.25f * caption.Size, 0);
        made.Need<ButtonLook>().texts.Add(caption);
        if (icon.Length == 0)
            return made;

        var size = height >= 56 ? 32 : 26;
        // Half the size goes into the offset so that the left edge stays at 15: the middle is at
        // 28 for a picture of 26, at 31 for one of 32.
        made.Children.Add(Picture(icon).In(new()
        {
            AnchorMin = new(0, 0.5f),
            AnchorMax = new(0, 0.5f),
            Size = new(size),
            AnchoredPosition = new(15 + size / 2, 5),
        }));
        return made;
    }

    /// <summary>Caption above the price on its dark bed; <see cref="PriceLook"/> on the button shows what it costs and whether it can be paid.</summary>
    public static SceneObject PriceButton(
        out Button button, out Label price, string caption, string currency = "Icons/coin-gold", float width = 124, float height = 58)
    {
        var made = BareButton(out button, ButtonKind.Aim, width, height);
        // From 80 up all measures change together: coin 40, caption 22, amount 20, against 30, 15
        // and 16 at the usual height of 58.
        var isTall = height >= 80;
        var coin = isTall ? 40 : 30;
        var name = Text(caption, isTall ? 22 : 15, align: Align.Center).Named("TextPriceTitle").In(new()
        {
            AnchorMin = new(0, 0.5f),
            AnchorMax = new(1, 0.5f),
            SizeDelta = new(-16, 24),
            AnchoredPosition = new(0, isTall ? 21 : 16),
        });
        price = NewLabel("", isTall ? 20 : 16, null, Align.Center, ink: true);
        (price.MinSize, price.Squeeze) = (11, 0.12f); // digits are never cut
        var icon = Picture(currency, coin).Named("ImagePriceIcon").In(UiRect.At(-3, 0, coin, coin, Align.Left));
        var bed = new Image { Sprite = Pic("UI/pill"), Color = Palette.BedOnYellow, TakesPointer = false };
        made.Children.Add(name);
        // The amount starts at coin - 2, so 28 for a coin of 30; PriceLook.ShowIcon sets the same
        // inset while the icon is seen and 8 without it, so change both together. On the low form
        // the bed is 30 narrower than the button, 94 of 124, but at most 144.
        made.Children.Add(new("Price")
        {
            UiRect = isTall
                ? new() { Size = new(144, 32), AnchoredPosition = new(0, -12) }
                : new() { Size = new(MathF.Min(width - 30, 144), 22), AnchoredPosition = new(0, -7) },
            Components = [bed],
            Children = [icon, new("Text") { UiRect = UiRect.Fill(new(coin - 2, 8, 0, 0)), Components = [price] }],
        });
        // The amount stays out of this list: PriceLook picks its colour, such as red when it can't
        // be paid, and ButtonLook would paint over that at the next change of state.
        made.Need<ButtonLook>().texts.Add(name.Need<Label>());
        // With bed and caption at hand, ShowDone can hide the bed and lower the caption by 14,
        // from 16 to 2 on the low form.
        made.Add(new PriceLook { price = price, icon = icon, bed = bed, caption = name });
        return made;
    }

    /// <summary>The short form: caption and amount in one line, the currency between them where nothing else tells it.</summary>
    public static SceneObject PriceLine(out Button button, out Label price, string caption, float width = 132, string currency = "")
    {
        const float coin = 22;
        var made = BareButton(out button, ButtonKind.Aim, width, 44);
        var name = Text(caption, 16);
        // At the usual width of 132 the name gets at most 80, or 58 beside a currency picture.
        name.UiRect!.MaxSize = new(width - (currency.Length > 0 ? 52 + coin : 52), 24); // leaves room for the amount
        price = NewLabel("", 16, null, Align.Left, ink: true);
        // The amount is as wide as its digits, so the stack centres name and amount anew as a
        // whole when the price changes.
        var line = new SceneObject("Line")
        {
            UiRect = UiRect.Fill(Face),
            Components = [new Stack { Spacing = 5, Align = Align.Center }],
            Children = [name, new("TextPrice") { UiRect = new() { Size = new(20, 24), FitWidth = true }, Components = [price] }],
        };
        if (currency.Length > 0)
        {
            line.Children.Add(Picture(currency, coin));
            // Added last, it would stand behind the amount; index 1 puts it between name and
            // amount.
            line.Children[^1].SiblingIndex = 1;
        }
        made.Children.Add(line);
        made.Need<ButtonLook>().texts.Add(name.Need<Label>());
        // Without a bed the amount stands on the button itself, so PriceLook gives it the OnYellow
        // colour when the button is yellow.
        made.Add(new PriceLook { price = price });
        return made;
    }

    /// <summary>A value between two arrows, which are off at its ends.</summary>
    public static SceneObject Stepper(out Stepper stepper, int min, int max, string format = "{0}", float width = 240)
    {
        // Must exist before the children are built, since the calls below write arrows and label
        // straight into its fields. The limits are set here because OnCreate clamps the starting 0
        // to them: a min of 1 starts at 1.
        stepper = new() { min = min, max = max, format = format };
        return new("Stepper")
        {
            UiRect = new() { Size = new(width, 44) },
            Components = [stepper],
            Children =
            [
                Arrow("ButtonPrev", out stepper.buttonPrev).At(0, 0, Align.Left).Mirrored(),
                Text(out stepper.textValue, 20, align: Align.Center, ink: true).In(UiRect.Fill(new(50, 50, 0, 0))),
                Arrow("ButtonNext", out stepper.buttonNext).At(0, 0, Align.Right),
            ],
        };
    }

    /// <summary>Turns pages and strips.</summary>
    public static SceneObject Arrow(string name, out Button button)
    {
        button = new();
        return new(name) { UiRect = new() { Size = new(44) }, Components = [new Image { Sprite = Pic("UI/arrow") }, button] };
    }

    /// <summary>The same picture facing the other way.</summary>
    public static SceneObject Mirrored(this SceneObject part)
    {
        part.LocalScale = new(-1, 1, 1);
        // A negative scale flips the part about its pivot. With the pivot at the left edge, an
        // arrow 44 wide would land 44 too far left; moving the pivot to the right edge keeps it in
        // its place. Call this after At or In, which put in a new UiRect and would lose the pivot.
        part.UiRect!.Pivot = new(1 - part.UiRect.Pivot.X, part.UiRect.Pivot.Y);
        return part;
    }

    /// <summary>A mode that the player switches: its sign over its name.</summary>
    public static SceneObject ModeButton(out Button button, out Image sign, out Label caption, float width = 84, float height = 58)
    {
        var made = BareButton(out button, ButtonKind.Other, width, height);
        // Sign and caption get no content here; the caller fills both through the out values.
        made.Children.Add(Picture(out sign, "", 22).In(UiRect.At(0, 4, 22, 22, Align.Top)));
        made.Children.Add(Text(out caption, 17, align: Align.Center, ink: true).In(UiRect.At(0, 9, width - 10, 24, Align.Bottom)));
        made.Need<ButtonLook>().texts.Add(caption);
        return made;
    }

    /// <summary>Opens a screen: picture over its name.</summary>
    public static SceneObject MenuTile(out Button button, string icon, string name)
    {
        button = new();
        var caption = Text(name, 13, align: Align.Center, ink: true).In(UiRect.At(0, 2, 64, 20, Align.Bottom));
        (caption.Need<Label>().MinSize, caption.Need<Label>().Squeeze) = (10.5f, 0.12f);
        // The outline is built along but inactive, as the child named ImageSelected; setting it
        // active marks the tile as chosen.
        return new("MenuTile")
        {
            UiRect = new() { Size = new(68, 60) },
            Components = [new Image { Sprite = Pic("UI/panel-hud") }, button],
            Children =
            [
                Picture(icon, 34).In(UiRect.At(0, 4, 34, 34, Align.Top)),
                caption,
                Chosen().Hidden(),
            ],
        };
    }

    /// <summary>A small switch of the battle screen; its hit area is larger than it looks.</summary>
    public static SceneObject ToolButton(out Button button, string icon)
    {
        var face = new Image { Sprite = Pic("UI/panel-hud") };
        // Named outright, so that the state of the button shows on the face and not on the clear
        // image of the hit area.
        button = new() { TargetGraphic = face };
        // Negative insets widen the hit area to 48 x 44 around a face of 44 x 36.
        return new("ToolButton")
        {
            UiRect = new() { Size = new(44, 36) },
            Components = [face, button],
            Children =
            [
                new("HitArea") { UiRect = UiRect.Fill(new(-2, -2, -4, -4)), Components = [new Image { Color = Color.Clear }] },
                Picture(icon, 24).In(new() { Size = new(24) }),
            ],
        };
    }

    /// <summary>The yellow line around the one that is chosen or open.</summary>
    public static SceneObject Chosen() => new("ImageSelected")
    {
        UiRect = UiRect.Fill(Edges.All(-1)),
        Components = [new Image { Sprite = Pic("UI/outline"), TakesPointer = false }],
    };

    /// <summary>
    /// ButtonLook needs the Image and the Button beside it on the same object. It also lowers each
    /// direct child that has a UiRect by 4 during a press, so whatever callers add here sinks with
    /// the face.
    /// </summary>
    static SceneObject BareButton(out Button button, ButtonKind kind, float width, float height)
    {
        button = new();
        // The field kind is set, not the property Kind, whose setter would dress the button at
        // once, before the look belongs to an object; OnCreate dresses it later.
        return new("Button")
        {
            UiRect = new() { Size = new(width, height) },
            Components = [new Image { Beyond = Shadow }, button, new ButtonLook { kind = kind }],
        };
    }
}
