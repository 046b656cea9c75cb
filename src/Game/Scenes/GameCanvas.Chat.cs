/*
 * Builds the chat in two forms, a ticker of one line and a full window, and starts with the window
 * hidden. Chat makes both and links them: the window's component knows the ticker, and the
 * ChatButton holds both scene objects. ChatWindow lays out the text, scroll bar and input, and
 * ChatTabs the row of tabs on top. Controls are stored in ChatFrame as they are built.
 */
namespace Orvantis.Game;

// Bottom left: the newest line of chat, or the whole window in its place.
static partial class GameCanvas
{
    static SceneObject Chat(BattleHud hud, ChatButton chat)
    {
        var (ticker, window) = (new ChatSimpleFrame(), hud.chatFrame = new ChatFrame());
        window.chatSimpleFrame = ticker;
        // The ticker spans 632 to 672 and the window 338 to 672, so both end on the same line, 4
        // above the tool row at 676. Move them together.
        chat.chatSimpleFrame = Plate("ChatSimpleFrame", UiRect.OnBoard(12, 632, 432, 40, Align.BottomLeft),
            new("Type")
            {
                UiRect = UiRect.At(8, 0, 48, 22, Align.Left),
                Components = [new Image { Sprite = Sprite("UI/plate"), Color = Color.Hex("3C4BB4"), TakesPointer = false }],
                Children = [Text(out ticker.textChatType, 14, align: Align.Center).Filling(Edges.Of(4, 0))],
            },
            new("Line")
            {
                UiRect = UiRect.Fill(new(64, 10, 2, 2)),
                Components = [new Clip()],
                Children = [Text(out ticker.simpleText, 14, ink: true).Filling()],
            }).With(ticker);
        // Must follow the Plate call, which creates simpleText. The minimum equals the size the
        // text was made with, and the Clip around it cuts a line that is too long.
        ticker.simpleText.MinSize = 14;
        chat.chatFrame = ChatWindow(window).Hidden();
        return new("Chat") { UiRect = UiRect.Fill(), Children = [chat.chatSimpleFrame, chat.chatFrame] };
    }

    static SceneObject ChatWindow(ChatFrame window)
    {
        // Anchored to the top edge at full width and fitted in height, so the text grows downwards
        // as lines are added.
        var area = new SceneObject("Text")
        {
            UiRect = new() { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0, 1), SizeDelta = new(0, 20), FitHeight = true },
            Components = [window.textArea = new() { Size = 14, Align = Align.TopLeft, Wrap = true, TakesPointer = false, Spacing = new(0, 0, 5, 0) }],
        };
        var thumb = new SceneObject("Thumb") { UiRect = new() { Size = new(12, 40) }, Components = [new Image { Sprite = Sprite("UI/scroll-thumb") }] };
        // Content and thumb are made ahead of the tree because the scroll component needs them,
        // and the same two objects are placed in it below.
        window.scrollRect = new() { Content = area, Thumb = thumb };
        // The panel starts at 34 and the tabs are 42 high, so they overlap by 8. The lines stop 60
        // above the bottom, which clears the input field that ends at 52. The field ends at 284
        // from the left and the send button starts at 292.
        return new SceneObject("ChatFrame")
        {
            UiRect = UiRect.OnBoard(12, 338, 432, 334, Align.BottomLeft),
            Components = [window],
            Children =
            [
                ChatTabs(window),
                new("Image")
                {
                    UiRect = UiRect.Fill(new(0, 0, 34, 0)),
                    Components = [new Image { Sprite = Sprite("UI/panel"), Color = new(1, 1, 1, 0.92f) }, new ClickShield()],
                },
                Text("아직 아무도 말하지 않았습니다.", 14, Palette.Faded, Align.Center).In(UiRect.Fill(new(16, 16, 76, 60))).As(out window.nothingSaid),
                new("Lines")
                {
                    UiRect = UiRect.Fill(new(16, 8, 46, 60)),
                    Components = [new Image { Color = Color.Clear }, window.scrollRect],
                    Children =
                    [
                        new("View") { UiRect = UiRect.Fill(new(0, 20, 0, 0)), Components = [new Clip()], Children = [area] },
                        new("Bar")
                        {
                            UiRect = new() { AnchorMin = new(1, 0), AnchorMax = Vector2.One, Pivot = new(1, 0.5f), SizeDelta = new(12, 0) },
                            Components = [new Image { Sprite = Sprite("UI/scroll-track") }],
                            Children = [thumb],
                        },
                    ],
                },
                Notice().Named("RollingNotice").In(UiRect.At(12, 42, 408, 26)).As(out window.rollingNotice).Hidden(),
                TextField(out window.inputField, "메시지 입력", 70).In(UiRect.At(12, 10, 272, 42, Align.BottomLeft)),
                Button(out window.buttonSend, "보내기", ButtonKind.Aim, width: 84, height: 42).At(56, 10, Align.BottomRight),
                ToolButton(out window.buttonBlocks, "UI/tool-players").At(8, 13, Align.BottomRight),
            ],
        };
    }

    static SceneObject ChatTabs(ChatFrame window)
    {
        (window.spriteSelected, window.spriteUnselected) = (Sprite("UI/tab-on"), Sprite("UI/tab-off"));
        // The length must match the list of names below: a fifth name would run past the end, and
        // with three the last entry would stay null. A tab's index is its place in that list, so
        // reordering the names changes which button each index means.
        window.buttonTabs = new Button[4];
        // 410 is four tabs of 101 and three gaps of 2.
        var tabs = Row(UiRect.At(6, 0, 410, 42)).Spaced(2);
        foreach (var (name, i) in new[] { "전체", "일반", "시스템", "길드" }.Select((name, i) => (name, i)))
            tabs.Children.Add(new(name)
            {
                UiRect = new() { Size = new(101, 42) },
                Components = [new Image { Sprite = window.spriteUnselected }, window.buttonTabs[i] = new()],
                Children = [Text(name, 15, align: Align.Center, ink: true).Filling(new(8, 12, 7, 9))],
            });
        return tabs;
    }
}
