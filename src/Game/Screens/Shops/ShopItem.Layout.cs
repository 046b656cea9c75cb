/*
 * Builds the empty product card that SetData later fills. The outer "ShopItem" object carries the
 * component and its notice, while the inner "Card", kept as body, holds the visible parts. Build
 * creates the component first, because the helpers hand labels, images and objects straight into
 * its fields. Sale, cover and selection mark start hidden and are switched by other code.
 * BuyButton is shared with the slots of the random shop.
 */
namespace Orvantis.Game;

public sealed partial class ShopItem
{
    public const float Height = 250;
    const float Width = 263, CellSize = 40;
    /// <summary>
    /// Upper bound of reward pictures on a card: RefreshItemIcons walks these cells, so a ninth
    /// reward would have no picture.
    /// </summary>
    const int MostRewards = 8;

    public static SceneObject Build()
    {
        // The notice is made here because WithBadge writes into its field below, and the outer
        // object takes it as a component at the end.
        var card = new ShopItem { iconNotice = new() };
        card.itemParent = Row(UiRect.At(0, 120, CellsWidth, CellSize, Align.Top)).Centered();
        card.items = new Item[MostRewards];
        // The cells are made once and reused for whatever product the card shows.
        for (var i = 0; i < MostRewards; i++)
            card.itemParent.Children.Add(Cell(out card.items[i], CellSize).Hidden());

        var buy = BuyButton(out card.buttonBuy, out card.textPrice, out card.imagePriceIcon).In(UiRect.At(0, 9, Width - 22, 44, Align.Bottom));
        buy.WithBadge(out card.iconNotice.iconNotice);

        var texts = Column(UiRect.Foot(30, 10, 10, 58),
            Line(out card.textInfo, Palette.Value), Line(out card.textDesc, Palette.Second)).Spaced(0).Centered();

        // Label and image belong to the same badge, so SetData can change text, sprite and
        // visibility together.
        var flag = Badge(out card.textHotNewBonus!, BadgeKind.Hot).In(UiRect.At(-4, 12, 56, 24));
        card.imageHotNewBonus = flag.Need<Image>();
        card.body = new("Card")
        {
            UiRect = new() { Size = new(Width, Height) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/row") }],
            Children =
            [
                Well(UiRect.At(0, 6, Width - 14, 88, Align.Top), Light(190, 84), Picture(out card.imageIcon, "", 80).In(new() { Size = new(80) })),
                Text(out card.textName, 17, align: Align.Center, ink: true).In(UiRect.At(0, 95, Width - 20, 24, Align.Top)),
                card.itemParent,
                texts,
                Sale(card),
                Cover(card),
                buy,
                flag,
                Chosen().As(out card.imageSelected).Hidden(),
            ],
        };
        return new("ShopItem") { UiRect = new() { Size = new(Width, Height) }, Components = [card, card.iconNotice], Children = [card.body] };
    }

    /// <summary>Currency and price, side by side in the middle.</summary>
    public static SceneObject BuyButton(out Button button, out Label price, out Image icon)
    {
        // PriceLine's first child is the line with the price. Its own first picture is hidden and
        // a new one takes its place, because callers need a reference to the icon to change or
        // hide it.
        var made = PriceLine(out button, out price, "");
        var line = made.Children[0];
        line.Children[0].Hidden();
        line.Children.Add(Picture(out icon, "Icons/gem", 26));
        // The new picture was added at the end; index 0 moves it in front of the price.
        // Children[0] is therefore no longer the hidden picture after this step.
        line.Children[^1].SiblingIndex = 0;
        return made;
    }

    static SceneObject Line(out Label label, Color color)
    {
        var line = Text(out label, 12, color, Align.Center).Sized(Width - 20, 15);
        // Descriptions vary in length; 9 is the floor below the normal size of 12.
        label.MinSize = 9;
        return line;
    }

    /// <summary>
    /// RefreshSaleTime reaches this object as the parent of textSaleRemainTime and switches both,
    /// so the label must stay its direct child.
    /// </summary>
    static SceneObject Sale(ShopItem card) => new("Sale")
    {
        UiRect = UiRect.At(12, 74, 110, 20, Align.TopRight),
        Active = false,
        Children = [Text(out card.textSaleRemainTime, 12, Palette.Value, Align.Right).In(UiRect.Fill())],
    };

    static SceneObject Cover(ShopItem card) => new SceneObject("DarkCover")
    {
        UiRect = UiRect.Fill(new(5, 5, 5, 54)),
        Active = false,
        Components = [new Image { Sprite = Assets.Get<Sprite>("UI/plate"), Color = Palette.Bed }],
        Children =
        [
            new("Ribbon")
            {
                // Both anchors have y = 1 and run from x = 0 to 1, so the ribbon spans the cover's
                // width and the 34 is its whole height.
                UiRect = new() { AnchorMin = new(0, 1), AnchorMax = Vector2.One, SizeDelta = new(0, 34), AnchoredPosition = new(0, -46) },
                Components = [new Image { Sprite = Assets.Get<Sprite>("UI/plate"), Color = Palette.Ink, TakesPointer = false }],
                Children = [Text(out card.textRemainDay, 17, align: Align.Center).In(UiRect.Fill(Edges.Of(10, 0)))],
            },
        ],
    }.As(out card.darkCover);
}
