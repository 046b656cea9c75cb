/*
 * Tests what a resting, pressing or touching pointer does to tooltips, buttons, the steering pad
 * and the touch mark. The tests build their parts under one canvas and then point and click
 * through the host, or call the pad's handlers directly. Since tooltips, repeated clicks and
 * fading marks depend on time, the seconds that the host runs are part of what is checked.
 */
namespace Orvantis.Game.Tests;

public sealed class PointerTests : IDisposable
{
    readonly Host host = new();
    /// <summary>
    /// Initializers run in the order of the text, so the host has to stay above this field, which
    /// already uses the current scene.
    /// </summary>
    readonly SceneObject canvas = Scene.Current.Add(new SceneObject("Canvas") { Components = [new Canvas()] });

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_pointer_that_rests_is_told_what_a_click_would_tell_and_the_whole_of_a_cut_text()
    {
        const string name = "A very long name that has no room on its button at all";
        var gold = Balance(out _, "Icons/coin-gold").OnBoard(100, 300).With(new ResourceTooltip { type = QELReward.Type.gold });
        canvas.Children.Add(gold);
        canvas.Children.Add(Button(out var narrow, name, width: 60).OnBoard(600, 300));
        canvas.Children.Add(TooltipUI.Build());
        // Without wrapping the name cannot break into lines and is cut at a width of 60, which is
        // what makes the tooltip show it whole.
        narrow.SceneObject.GetBelow<Label>()!.Wrap = false;
        var tooltip = TooltipUI.instance!;

        host.Run(seconds: 0.1f);
        host.Point(MiddleOf(gold));
        host.Run(seconds: 0.2f);
        // After 0.2 seconds it is too early for a bubble; one that has come must still be there
        // three seconds later.
        Assert.False(tooltip.bubble.Active);
        host.Run(seconds: 3);
        Assert.Equal((true, QELReward.GetShopRewardTextFromType(QELReward.Type.gold, -1)), (tooltip.bubble.Active, tooltip.text.Text));

        host.Point(MiddleOf(narrow.SceneObject));
        // Leaving the first thing hides its bubble at once, before any time runs. The next one
        // then has to wait anew, but no more than half a second.
        Assert.False(tooltip.bubble.Active);
        host.Run(seconds: 0.5f);
        Assert.Equal((true, name), (tooltip.bubble.Active, tooltip.text.Text));
        Assert.Empty(host.Errors);
    }

    /// <summary>
    /// Corners 0 and 2 lie opposite each other, so their mean is the middle: (10, 20) and (50, 40)
    /// give (30, 30).
    /// </summary>
    static Vector2 MiddleOf(SceneObject thing)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        thing.UiRect!.GetCorners(corners);
        return new((corners[0].X + corners[2].X) / 2, (corners[0].Y + corners[2].Y) / 2);
    }

    [Fact]
    public void Only_the_left_button_of_the_mouse_holds()
    {
        var clicks = 0;
        canvas.Children.Add(Button(out var button, "강화").OnBoard(600, 300).With(new LongPressButton()));
        button.Clicked.Add(() => clicks++);
        // Button 1 is not the left one, so two seconds of holding count for nothing. The same hold
        // with the left repeats the click more than nine times.
        host.Click(button.SceneObject, held: 2, button: 1);
        Assert.Equal(0, clicks);
        host.Click(button.SceneObject, held: 2);
        Assert.True(clicks > 9);
    }

    [Fact]
    public void What_goes_out_of_sight_is_let_go()
    {
        canvas.Children.Add(PadComponent.Build());
        host.Run(seconds: 0.1f);
        var pad = PadComponent.instance!;
        pad.OnPointerDown(new() { Id = -1, Position = new(300, 300) });
        Assert.True(pad.isPointerDown);
        // No pointer-up follows here, so hiding the canvas must itself end the hold, or the pad
        // would go on steering.
        canvas.Active = false;
        Assert.False(pad.isPointerDown);
    }

    [Fact]
    public void The_ring_stays_under_the_hand_that_steers_on_into_the_next_map()
    {
        canvas.Children.Add(PadComponent.Build());
        host.Run(seconds: 0.1f);
        var pad = PadComponent.instance!;
        var place = new Vector3(300, 300, 0);
        pad.OnPointerDown(new() { Id = -1, Position = new(place.X, place.Y) });
        // The finger is still down when the fade ends. The ring has to keep its place and stay
        // fully visible, even two seconds later.
        pad.OnTeleportEnd_FadeEnd();
        host.Run(seconds: 2);
        Assert.Equal((place, 1), (pad.padOut.Position, pad.padOutCanvasGroup.Alpha));
    }

    [Fact]
    public void Every_touch_counts_as_presence_and_leaves_a_mark()
    {
        var touches = new InputSystem();
        canvas.Children.Add(Button(out var button, "확인").OnBoard(600, 300));
        Scene.Current.Add(new("Touches") { Components = [touches], Children = [TouchMark.Build(out touches.touchObject)] });
        host.Run(seconds: 10);
        // Without a touch the time runs on; the click below sets it back to under a second.
        Assert.True(touches.elaspsedTimeFromTouch > 9);

        host.Click(button.SceneObject);
        Assert.True(touches.elaspsedTimeFromTouch < 1);
        Assert.True(touches.touchObject!.Active);
        // The mark shows right after the click and must be gone a second later.
        host.Run(seconds: 1);
        Assert.False(touches.touchObject.Active);
    }
}
