/*
 * Builds one board that shows the widgets side by side in their different states, for looking at
 * rather than for use. Build joins the sections, each an iterator that yields headings made by
 * Heading and then samples placed by board coordinates. Many samples are filled after their yield
 * through out variables, and states that need a running scene are put off to OnStart by a Later. A
 * new section has to be spread in Build and needs free room on the board, since nothing here
 * arranges the sections automatically.
 */
namespace Orvantis.Gallery;

/// <summary>The whole widget set on one board.</summary>
public sealed partial class WidgetSheet : Exhibit
{
    /// <summary>
    /// The spreads run each iterator to its end, so the assignments behind the yields are done when
    /// Build returns. The UiRect makes Hall put the sheet on its stage and not into the world.
    /// </summary>
    public override SceneObject Build() => new("Sheet")
    {
        UiRect = UiRect.Fill(),
        Children =
        [
            .. Buttons(), .. PriceButtons(), .. Tabs(), .. Fields(), .. Rows(), .. Lists(), .. Cells(), .. Signs(), .. Tiles(), .. LongTexts(),
        ],
    };

    /// <summary>
    /// Yields two texts, even when about is empty. The second starts after an estimated 7.4 per
    /// letter of the name plus 6: "Button" has 6 letters, so its description begins 50.4 to the
    /// right of x.
    /// </summary>
    static IEnumerable<SceneObject> Heading(string name, string about, float x, float y)
    {
        yield return Text(name, 13, Palette.Value).OnBoard(x, y, 200, 20);
        yield return Text(about, 13, Palette.Second).OnBoard(x + 7.4f * name.Length + 6, y, 360, 20);
    }

    static IEnumerable<SceneObject> Buttons()
    {
        string[] names = ["받기", "바로가기", "광고 보기"];
        ButtonKind[] kinds = [ButtonKind.Aim, ButtonKind.Other, ButtonKind.Ad];
        foreach (var part in Heading("Button", "normal, hover, pressed, off", 16, 4))
            yield return part;
        // The column comes from the number behind the state, so the states must follow one another
        // without gaps. Buttons 96 wide on a step of 102 stay 6 apart, and the row index picks the
        // name and the kind together.
        for (var row = 0; row < 3; row++)
            for (var state = ControlState.Normal; state <= ControlState.Disabled; state++)
                yield return Widgets.Button(out _, names[row], kinds[row], width: 96).Posed(state).OnBoard(16 + 102 * (int)state, 29 + 50 * row);
    }

    static IEnumerable<SceneObject> PriceButtons()
    {
        foreach (var part in Heading("PriceButton", "can pay, cannot (toast), free; short form", 434, 4))
            yield return part;

        yield return PriceButton(out _, out _, "강화+Lv.10", width: 118).Priced(look => look.Show("142만", true)).OnBoard(436, 29);
        // The flag says whether the price can be paid; the price itself is finished text, so
        // nothing is calculated or shortened here.
        yield return PriceButton(out _, out _, "강화+Lv.10", width: 118).Priced(look => look.Show("960만", false)).OnBoard(564, 29);
        yield return PriceButton(out _, out _, "구입", width: 118).Priced(look => look.ShowFree()).Under(Badge()).OnBoard(692, 29);
        yield return PriceLine(out _, out _, "강화", 120).Priced(look => look.Show("5", true)).OnBoard(819, 24);
        yield return PriceLine(out _, out _, "강화", 120).Priced(look => look.Show("195", false)).OnBoard(819, 60);
        foreach (var part in Heading("Choices", "", 434, 90).Concat(Heading("Stepper", "", 700, 90)))
            yield return part;

        // The choice is made in OnStart, when the menu runs, and not while the board is being
        // built.
        yield return Choices(out RadioMenu steps, "+1", "+10", "+100").OnBoard(435, 113, 248, 42).With(new Later { call = () => steps.SetSelectItemByIdx(1) });
        yield return Stepper(out var stepper, 0, 12, "{0}단계").OnBoard(701, 111);
        // Set after the yield to 12, the same number the stepper received as the end of its range.
        stepper.Value = 12;
    }

    static IEnumerable<SceneObject> Tabs()
    {
        foreach (var part in Heading("TabBar", "on, off + badge, closed", 960, 4).Concat(Heading("Balance", "", 960, 90)))
            yield return part;

        yield return TabBar(out var menu, "능력치", "몬스터", new Tab("특수", NeedChapter: 20100)).OnBoard(961, 29, 306, 52);
        // The second tab gets the notice, which gives the three tabs the order of the heading: on,
        // off with a badge, closed.
        menu.tabItems[1].tabIconNotice!.SceneObject.Active = true;
        yield return Plate("", Color.Hex("6C86F5")).OnBoard(954, 70, 314, 9);
        yield return Balance(out var gold, "Icons/coin-gold", width: 150).OnBoard(960, 112);
        yield return Balance(out var gems, "Icons/gem", width: 146).OnBoard(1118, 112);
        (gold.Text, gems.Text) = ("3억8420만", "12,650");
    }

    static IEnumerable<SceneObject> Fields()
    {
        foreach (var part in Heading("TextField", "hint, typing, refused", 16, 178)
            .Concat(Heading("Dropdown", "", 434, 178)).Concat(Heading("Toggle", "on, off, closed", 610, 178))
            .Concat(Heading("Slider", "", 866, 178)).Concat(Heading("Gauge", "", 1072, 178)))
            yield return part;

        yield return Widgets.TextField(out _, "길드 이름", width: 126).OnBoard(17, 202);
        // The focus waits for OnStart, while the text of both fields is assigned during the build,
        // so the text is there first.
        yield return Widgets.TextField(out var typing, "", width: 126).OnBoard(151, 202).With(new Later { call = () => typing.IsFocused = true });
        yield return Widgets.TextField(out var refused, "", width: 132).OnBoard(285, 202)
            .With(new Later { call = () => refused.Need<FieldLook>().Refused = true });
        (typing.Text, refused.Text) = ("새벽", "새벽 전파");
        yield return Dropdown(out _, out var language).OnBoard(436, 202);
        language.Text = "한국어";
        yield return Widgets.Toggle(out _, on: true).OnBoard(612, 204);
        yield return Widgets.Toggle(out _).OnBoard(692, 204);
        yield return Widgets.Toggle(out _).Posed(ControlState.Disabled).OnBoard(774, 204);
        yield return Widgets.Slider(out var slider, 188).OnBoard(867, 202);
        slider.Value = 0.55f;
        // Fill and text are independent and must be kept in step by hand: 2 / 3f gives about
        // 0.667, where 2 / 3 in whole numbers would give 0. The gauge after it gets a text alone
        // and keeps the fill it was built with.
        yield return Gauge(out var part2, out var count, 190, 18).OnBoard(1073, 203);
        yield return Gauge(out _, out var full, 190, 18, GaugeColor.Sun).OnBoard(1073, 227);
        (part2.Fill, count.Text, full.Text) = (2 / 3f, "2/3", "500/500");
    }
}
