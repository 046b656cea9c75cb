/*
 * Shows tooltips, a speech bubble, toasts, menu tiles, tool buttons, further badges and long
 * German texts on the lower part of the widget board. Like the other sections of the class, these
 * iterators yield headings first, then samples, and Build enumerates them to the end. Texts of the
 * tooltips and toasts are set through out parts after the yields, so they arrive while the caller
 * goes on asking for elements.
 */
namespace Orvantis.Gallery;

public sealed partial class WidgetSheet
{
    static IEnumerable<SceneObject> Signs()
    {
        foreach (var part in Heading("Tooltip", "", 440, 530).Concat(Heading("Tooltip", "as speech", 712, 530))
            .Concat(Heading("Toast", "refusal, good news", 900, 530)))
            yield return part;

        // Fitted takes a corner and no size, because the width and height follow the content,
        // which is set just after the yield.
        yield return Tooltip(out var about).Fitted(442, 566);
        about.Text = "<color=#FFD65A>해탈석</color>\n가상 공간에서 얻습니다. 해탈에 씁니다.";
        yield return Speech(out var speech).Fitted(736, 572);
        speech.Text = "공 차러 오세요!";
        yield return Toast(out _, out var refusal).OnBoard(900, 552, 364, 36);
        // The plate is taken out here because good news swaps its sprite; the refusal above keeps
        // the plate it was built with.
        yield return Toast(out var plate, out var news).OnBoard(900, 594, 364, 36);
        plate.Sprite = Assets.Get<Sprite>("UI/toast-good");
        (refusal.Text, news.Text, news.Color) = ("골드가 부족합니다.", "골드 드랍 2배 시작!", Palette.Good);
    }

    static IEnumerable<SceneObject> Tiles()
    {
        foreach (var part in Heading("MenuTile", "normal, badge, open", 16, 530).Concat(Heading("ToolButton", "count, hover, off", 224, 530)))
            yield return part;

        yield return MenuTile(out _, "UI/menu-growth", "성장").OnBoard(16, 554, 62, 60);
        yield return MenuTile(out _, "Icons/menu-summon", "소환").Under(Badge()).OnBoard(82, 554, 62, 60);
        var menu = MenuTile(out _, "UI/menu-more", "메뉴").OnBoard(148, 554, 62, 60);
        // Find goes by the name of the child, so renaming it in the tile breaks this line. It is
        // set before the yield, on the tile kept in a local.
        menu.Find("ImageSelected")!.Active = true;
        yield return menu;
        yield return ToolButton(out _, "UI/tool-chat").OnBoard(224, 554);
        yield return ToolButton(out _, "UI/tool-loot").Under(Badge(BadgeKind.Info, "5")).OnBoard(274, 554);
        yield return ToolButton(out _, "UI/tool-labels").Posed(ControlState.Hovered).OnBoard(324, 554);
        // Disabled takes effect while the board is built, whereas the hover of the button before
        // it waits for OnStart.
        yield return ToolButton(out _, "UI/tool-meter").Posed(ControlState.Disabled).OnBoard(374, 554);
        yield return Text("Badge", 14, Palette.Value).OnBoard(224, 598, 60, 20);
        yield return Badge(BadgeKind.Hot, "HOT").OnBoard(276, 596);
        yield return Badge(BadgeKind.New, "NEW").OnBoard(344, 596);
    }

    static IEnumerable<SceneObject> LongTexts()
    {
        foreach (var part in Heading("Long texts", "shrink to 13, then two lines", 560, 634))
            yield return part;

        yield return Widgets.Button(out _, "Beschwören", ButtonKind.Aim, width: 148, height: 48).OnBoard(561, 658);
        // The break inside the word is written by hand, so this sample has two lines from the
        // start, while the one before it is a single unbroken word.
        yield return Widgets.Button(out _, "Datenschutz-\nerklärung", width: 148, height: 48).OnBoard(719, 658);
        // The two halves of the sentence are separate texts in the list of the row. Priced fills
        // the button before the row receives it.
        yield return Widgets.Row("Row", new Later(), 64, Picture("UI/stat-crit", 36),
            [Text("Widerstand gegen", 16), Text("kritische Treffer +0,1 %", 16)],
            PriceButton(out _, out _, "Stufe +10").Priced(look => look.Show("9,600b", true))).OnBoard(877, 648, 388, 66);
    }
}
