/*
 * Lists the exhibits as buttons and swaps the chosen one in and out of the scene. Open defines and
 * loads the scene; BuildCanvas creates the Hall and fills its fields, which OnCreate then uses to
 * make the buttons and to show a first exhibit if one was named. Show replaces the exhibit on view
 * and calls ShowNames, which decides between the list and the exhibit. The field shown holds what
 * has to be destroyed before the next one.
 */
namespace Orvantis.Gallery;

/// <summary>The list of exhibits at the left, and the one that is on show.</summary>
public sealed class Hall : Component
{
    public SceneObject list, names, stage, pause;
    public Button back;
    public Exhibit? first;

    SceneObject? shown;

    /// <summary>
    /// A name that is null or matches no exhibit finds nothing, and the hall then opens with the
    /// list.
    /// </summary>
    public static void Open(string? first = null)
    {
        Scene.Define("Gallery", () => BuildCamera(), () => BuildCanvas(Exhibit.All.FirstOrDefault(exhibit => exhibit.Name == first)));
        Scene.Load("Gallery");
    }

    public override void OnCreate()
    {
        foreach (var exhibit in Exhibit.All)
        {
            var button = Widgets.Button(out var open, exhibit.Name, width: 180, height: 44);
            open.Clicked.Add(() => Show(exhibit));
            list.Children.Add(button.Named(exhibit.Name));
        }
        back.Clicked.Add(() => ShowNames(true));
        if (first is not null)
            Show(first);
    }

    /// <summary>The list makes room for the exhibit.</summary>
    void ShowNames(bool on)
    {
        names.Active = on;
        // With a first exhibit given, both buttons stay hidden, so it is alone on the screen with
        // no way back to the list.
        back.SceneObject.Active = pause.Active = !on && first is null;
        if (on)
            shown.Alive()?.Destroy();
    }

    public void Show(Exhibit exhibit)
    {
        // The old exhibit goes before the new one is built. Alive covers the first call, when
        // nothing was shown, and an exhibit already destroyed by the way back to the list.
        shown.Alive()?.Destroy();
        shown = exhibit.Build();
        if (shown.UiRect is null)
            Scene.Current.Add(shown);
        else
            stage.Children.Add(shown);
        ShowNames(false);
    }

    static SceneObject BuildCamera() => new("Camera")
    {
        LocalPosition = new(0, 0, -10),
        Components = [new Camera { IsMain = true, Background = Color.Hex("1E2350") }, new FollowCamera()],
    };

    static SceneObject BuildCanvas(Exhibit? first)
    {
        // The hall is created ahead of its widgets, since they write straight into its fields
        // through out; the fields are then filled before OnCreate reads them.
        var hall = new Hall { first = first };
        var names = ListOf(out hall.list, gap: 4).In(UiRect.OnBoard(0, 0, 216, 720)).Named("Exhibits");
        hall.names = names;
        var back = ToolButton(out hall.back, "UI/tool-fold").OnBoard(4, 680, Align.BottomLeft).Hidden();
        hall.pause = ToolButton(out var hold, "UI/tool-clock").OnBoard(56, 680, Align.BottomLeft).With(new TestComponent { toggleButton = hold }).Hidden();
        return new("Canvas")
        {
            Components = [new Canvas(), hall],
            Children = [new SceneObject("Stage") { UiRect = UiRect.Fill() }.As(out hall.stage), names, back, hall.pause],
        };
    }
}
