namespace Orvantis.Game;

public static partial class Widgets
{
    /// <summary>
    /// A main frame: icon and title in its header, the parts over it as drawn on the board.
    /// Give it its <see cref="TabBar(out TabMenu, Tab[])"/>, <see cref="HeadButtons"/> and <see cref="Balances"/> as parts.
    /// </summary>
    public static SceneObject Window(string name, BaseFrame rules, string icon, string title, params SceneObject[] parts)
    {
        var board = new SceneObject("Frame")
        {
            UiRect = new() { Size = new(1280, 720) },
            Components = [new CanvasGroup(), new FrameBoard(), new ClickShield(), new Animator { States = WindowMotion.Opens, Real = true }],
            Children =
            [
                // The feet of the tabs stand behind the window.
                .. parts.Where(IsTabBar),
                Plate("UI/window").In(UiRect.Fill(new(60, 60, 92, 24))),
                Picture(icon, 50).OnBoard(78, 96, 50, 50),
                Text(title, 28, align: Align.Left, ink: true).Named("TextTitle").OnBoard(136, 98, 420, 46),
                .. parts.Where(part => !IsTabBar(part)),
            ],
        };
        if (parts.FirstOrDefault(IsTabBar)?.Get<TabMenu>() is { } menu && menu.tabItems.Any(tab => tab.needChapterNum > 0))
            board.Children.Add(LockCover(out menu.chapterLockPanel).In(UiRect.Fill(new(84, 84, 160, 44))));

        board.Children.Add(CloseButton(out rules.buttonClose).OnBoard(1183, 82, 48, 48, Align.TopRight));
        return Ground(name, rules, board);
    }

    /// <summary>A smaller window in the middle, as high as its body; buttons stand at its foot.</summary>
    public static SceneObject Popup(string name, BaseFrame rules, string title, float width, SceneObject body, params SceneObject[] buttons) =>
        Popup(name, rules, out _, title, width, body, buttons);

    public static SceneObject Popup(
        string name, BaseFrame rules, out Label textTitle, string title, float width, SceneObject body, params SceneObject[] buttons)
    {
        const float border = 24;
        var window = new SceneObject("Frame")
        {
            UiRect = new() { Size = new(width, 240), FitHeight = true },
            Components =
            [
                new Image { Sprite = Pic("UI/window") },
                new ClickShield(),
                new Stack { Down = true, Stretch = true, Spacing = 20, Padding = new(border, border, 0, 36) },
            ],
            Children =
            [
                Text(out textTitle, 28, align: Align.Center, ink: true).Named("TextTitle").Sized(width - 2 * border, 56),
                body,
            ],
        };
        textTitle.Text = title;
        textTitle.SceneObject.Add(new ZvLocaleTMPQel());
        if (buttons.Length > 0)
        {
            var foot = Row(new UiRect { Size = new(width - 2 * border, 60), FitHeight = true }, buttons).Named("Buttons").Centered();
            if (buttons.Length == 1)
                buttons[0].Sized(MathF.Max(216, buttons[0].UiRect!.Size.X));
            else
                foreach (var button in buttons)
                    button.Growing();
            window.Children.Add(foot);
        }
        CloseButton(out rules.buttonClose).At(-14, -10, Align.TopRight).As(out var close);
        return Ground(name, rules, window.Under(close)).With(new Animator { States = WindowMotion.OpensAndCloses, Real = true });
    }

    /// <summary>Over the whole screen; a click on it closes the window.</summary>
    static SceneObject Ground(string name, BaseFrame rules, SceneObject window) => new(name)
    {
        UiRect = UiRect.Fill(),
        Active = false,
        Components = [new Image { Color = Palette.Dark }, new Button { ShowsState = false }, rules],
        Children = [window],
    };

    public static SceneObject CloseButton(out Button? button)
    {
        button = new();
        return new("ButtonClose") { UiRect = new() { Size = new(48) }, Components = [new Image { Sprite = Pic("UI/close") }, button] };
    }

    /// <summary>At the right end of the header: what acts on the whole list.</summary>
    public static SceneObject HeadButtons(params SceneObject[] buttons) => new("HeadButtons")
    {
        UiRect = UiRect.OnBoard(560, 98, 592, 44, Align.TopRight),
        Components = [new Stack { Spacing = 12, Align = Align.Right }],
        Children = [.. buttons],
    };

    /// <summary>Above the right end of the window.</summary>
    public static SceneObject Balances(params SceneObject[] balances) => new("Balances")
    {
        UiRect = UiRect.OnBoard(620, 10, 600, 32, Align.TopRight),
        Components = [new Stack { Spacing = 8, Align = Align.Right }],
        Children = [.. balances],
    };

    static bool IsTabBar(SceneObject part) => part.Get<TabMenu>() is not null && part.Get<TabRow>() is not null;
}
