/*
 * Builds the random shop's panel: a head with the reset text and button, and a grid of six slots.
 * Build makes the slots first, gathers their components into randomShopItems, and joins their
 * notices with that of the reset button under one NoticeObject. The position of a slot in that
 * array is its index in the offers and in the saved draw.
 */
namespace Orvantis.Game;

public sealed partial class RandomShopPanel
{
    /// <summary>
    /// RefreshItems asks for an offer per slot, so Slots may not exceed the lists in
    /// randomRewardsList: five from offers and one of skills.
    /// </summary>
    const int Slots = 6, Columns = 3;
    const float Width = 360, Height = 250, Gap = 16;

    public static SceneObject Build(NoticeChild badge)
    {
        var panel = new RandomShopPanel { noticeObject = new() { noticeChildThis = badge }, noticeAdReset = new() };
        // ToArray matters because made is read twice, for the components and for the children; a
        // lazy query would build a second set of slots that the panel does not know.
        var made = Enumerable.Range(0, Slots).Select(_ => Slot()).ToArray();
        panel.randomShopItems = [.. made.Select(slot => slot.Need<RandomShopItem>())];
        var reset = Button(out panel.buttonReset, "다시 뽑기", ButtonKind.Ad, "UI/tool-ad", 176)
            .WithBadge(out panel.noticeAdReset.iconNotice).With(panel.noticeAdReset);
        panel.noticeObject.noticeChildren = [.. panel.randomShopItems.Select(slot => slot.iconNotice), panel.noticeAdReset];
        return new("RandomShopPanel")
        {
            UiRect = UiRect.Fill(),
            Components = [panel, panel.noticeObject],
            Children =
            [
                HeadButtons(Text(out panel.textResetTime, 15, Palette.Second, Align.Right), reset),
                new("Slots")
                {
                    UiRect = UiRect.Fill(new(84, 84, 160, 44)),
                    Components = [new Grid { Columns = Columns, CellSize = new(Width, Height), Spacing = new(Gap), Align = Align.Center }],
                    Children = [.. made],
                },
            ],
        };
    }

    static SceneObject Slot()
    {
        // The notice must exist before WithBadge below writes the badge into its field.
        var slot = new RandomShopItem { iconNotice = new() };
        var buy = ShopItem.BuyButton(out slot.buttonBuy, out slot.textPrice, out slot.imagePriceIcon).In(UiRect.At(0, 12, 220, 44, Align.Bottom));
        // The "Bought" plate starts hidden, and RandomShopItem.Show switches it through
        // objectBuyed.
        return new("RandomShopItem")
        {
            UiRect = new() { Size = new(Width, Height) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/row") }, slot, slot.iconNotice],
            Children =
            [
                Cell(out slot.item, 112).At(0, 20, Align.Top),
                Text(out slot.textName, 18, align: Align.Center, ink: true).In(UiRect.At(0, 150, Width - 24, 26, Align.Top)),
                buy.WithBadge(out slot.iconNotice.iconNotice),
                new SceneObject("Bought")
                {
                    UiRect = UiRect.Fill(Edges.All(5)),
                    Components = [new Image { Sprite = Assets.Get<Sprite>("UI/plate"), Color = Palette.Bed }],
                    Children = [Text("구입 완료", 22, align: Align.Center, ink: true).In(UiRect.Fill())],
                }.As(out slot.objectBuyed).Hidden(),
            ],
        };
    }
}
