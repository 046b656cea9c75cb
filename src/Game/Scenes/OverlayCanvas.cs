/*
 * Builds the topmost canvas with its windows, toast line and waiting screens. Build first creates
 * the managers, then passes their fields as out arguments to the helpers, which fill them with the
 * labels, buttons and panels they make. The managers themselves sit on the last child,
 * "Connection", apart from the panels that start inactive. Later children lie over earlier ones,
 * so their order in the list decides what covers what.
 */
namespace Orvantis.Game;

/// <summary>Over everything, title included: shared questions and notices, the toast line, and waiting for the server.</summary>
static class OverlayCanvas
{
    /// <summary>
    /// Shared by the body and its paragraph, so that the text wraps at the edge of its box.
    /// </summary>
    const float TextWidth = 512;

    public static SceneObject Build()
    {
        // The popup must exist already here, because Terminate writes its labels and buttons into
        // it.
        var back = new BackButtonManager { popupTerminate = new() };
        // One instance for DarkPanel, ServerInfo and Waiting, each of which fills other fields of
        // it.
        var network = new HttpNetworkManager();
        var alert = new AlertUI();
        return new("CanvasOverlay")
        {
            Components = [new Canvas { Order = GameCanvas.OverlayOrder }],
            Children =
            [
                new("ClonedObjectParent") { UiRect = UiRect.Fill() },
                DarkPanel(out network.darkPanelForGameClose),
                Wait("PopupWaitPanel"), // below the notices: one may end play before the answer comes
                Terminate(back.popupTerminate),
                Question("PopupConfirm", new PopupConfirm { isSingleton = true }),
                Notice("PopupSimpleConfirm", new PopupSimpleConfirm { isSingleton = true }),
                PopupLounge.Build(),
                PopupCloudSignIn.Build(),
                ServerInfo(network),
                Board("Alert", alert, Toast(out alert.imageAlert, out alert.textAlert).Hidden()),
                Waiting(network),
                new("Connection") { Components = [network, back, new DiskNotice()] },
            ],
        };
    }

    /// <summary>Its confirm button can name a price, and an item can stand above the text.</summary>
    static SceneObject Question(string name, PopupConfirm popup)
    {
        // Made before the window, since two of its parts have to be looked up inside it.
        var confirm = PriceButton(out popup.buttonConfirm!, out popup.textPrice!, "확인", "Icons/gem", height: 80);
        // These names must match what PriceButton builds; after a renaming there, Find would no
        // longer give the part.
        popup.textPriceTitle = confirm.Find("TextPriceTitle")!.Need<Label>();
        popup.imagePriceIcon = confirm.Find("Price/ImagePriceIcon")!.Need<Image>();
        // Title and text stay empty until the popup is used, and the item's cell starts hidden.
        return Popup(name, popup, out popup.textTitle, "", 560,
            Body(out popup.textDesc, "", Cell(out popup.item!, 72).Hidden()),
            Button(out popup.buttonCancel!, "취소", height: 80), confirm);
    }

    static SceneObject Terminate(PopupConfirm popup) => Popup("PopupTerminate", popup, out popup.textTitle, "게임 종료", 560,
        Body(out popup.textDesc, "게임을 종료하시겠습니까?"),
        Button(out popup.buttonCancel!, "취소", height: 60), Button(out popup.buttonConfirm!, "확인", ButtonKind.Aim, height: 60));

    static SceneObject Notice(string name, PopupSimpleConfirm popup) =>
        Popup(name, popup, out popup.textTitle, "", 560, Body(out popup.textDesc, ""), Button(out popup.buttonConfirm!, "확인", ButtonKind.Aim, height: 60));

    /// <summary>In place of play, as during a maintenance: the button tells what it does.</summary>
    static SceneObject ServerInfo(HttpNetworkManager network)
    {
        // Kept by the network manager and filled here as well. Its textTitle is the label of the
        // button, not the heading, which stays "알림"; whoever sets textTitle changes what the
        // button says.
        var popup = network.popupServerInfo = new();
        return Popup("PopupServerInfo", popup, "알림", 560, Body(out network.textServerInfo, ""),
            Button(out popup.buttonConfirm!, out popup.textTitle, "게임 종료", ButtonKind.Aim, height: 60));
    }

    static SceneObject Body(out Label label, string text, params SceneObject[] above)
    {
        var paragraph = Paragraph(out label, 18, align: Align.Center);
        label.Text = text;
        // Only a text fixed at building gets this component, as in Terminate. An empty one is
        // filled in later by its popup.
        if (text.Length > 0)
            paragraph.With(new ZvLocaleTMPQel());
        // At least 80 high, and taller with longer text. Stretch is off when something stands
        // above, as the item's cell does in Question.
        return new("Body")
        {
            UiRect = new() { Size = new(TextWidth, 80), FitHeight = true, MinSize = new(0, 80) },
            Components = [new Stack { Down = true, Spacing = 12, Align = Align.Center, Stretch = above.Length == 0 }],
            Children = [.. above, paragraph.Sized(TextWidth)],
        };
    }

    static SceneObject Wait(string name) => new(name)
    {
        UiRect = UiRect.Fill(),
        Active = false,
        Components = [new Image { Color = Palette.Dark }, new PopupWaitPanel()],
        Children = [Turning()],
    };

    /// <summary>
    /// Both texts have the same place, so they would overprint each other if shown together. The
    /// manager gets each of them and the root, and can switch them from outside while this object
    /// is inactive.
    /// </summary>
    static SceneObject Waiting(HttpNetworkManager network) => new SceneObject("NetworkLoading")
    {
        UiRect = UiRect.Fill(),
        Active = false,
        Components = [new Image { Color = Palette.Dark }],
        Children =
        [
            Turning(),
            Text(HttpNetworkManager.Late, 20, align: Align.Center, ink: true)
                .In(new() { Size = new(800, 60), AnchoredPosition = new(0, -72) }).As(out network.textDelay),
            Text("서버가 업데이트 중입니다.\n잠시후 다시 시도해주세요.", 20, align: Align.Center, ink: true).In(new() { Size = new(800, 60), AnchoredPosition = new(0, -72) })
                .As(out network.textServerUpdate),
        ],
    }.As(out network.networkLoadingUI);

    static SceneObject Turning()
    {
        var ring = Ring(out var fill, 64).With(new Spinner()).In(new() { Size = new(64), AnchoredPosition = new(0, 10) });
        // A part of the ring only, because a full one would not seem to turn.
        fill.Fill = 0.3f;
        return ring;
    }

    /// <summary>
    /// Also inactive at first, and more transparent than the waiting screens, so play stays faintly
    /// visible behind it.
    /// </summary>
    static SceneObject DarkPanel(out SceneObject panel) =>
        new SceneObject("DarkPanelForGameClose")
        {
            UiRect = UiRect.Fill(),
            Active = false,
            Components = [new Image { Color = Palette.Dark with { A = 0.74f } }]
        }.As(out panel);
}
