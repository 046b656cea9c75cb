namespace Orvantis.Runtime.Tests;

public class ServiceTests : Stage
{
    sealed class Found : ComponentSingleton<Found>;

    [Fact]
    public void Other_threads_hand_their_work_to_the_main_one()
    {
        var order = "";
        var other = new Thread(() =>
        {
            ZvDispatcher.RunOnMainThread(() =>
            {
                order += ZvDispatcher.isOnMainThread ? "a" : "?";
                ZvDispatcher.RunOnMainThread(() => order += "c");
            }, directRunIfMainThread: true);
            ZvDispatcher.RunOnMainThread(() => order += "b");
        });
        other.Start();
        other.Join();
        Assert.Equal("", order);
        Turn(2);
        Assert.Equal("abc", order);
        ZvDispatcher.RunOnMainThread(() => order += "d", true);
        Assert.Equal("abcd", order);
    }

    [Fact]
    public void The_first_canvas_and_camera_of_a_scene_are_kept()
    {
        Scene.Define("Field", () => new("MasterCanvas") { Components = [new Canvas()] }, () => new("Camera") { Components = [new Camera { IsMain = true }] });
        var load = Scene.Load("Field");
        host.RunUntil(() => load.Progress == 1);
        Turn(2);
        Assert.Equal("MasterCanvas", zv.mainCanvas.Name);
        Assert.Equal("Camera", zv.mainCamera.Name);
    }

    [Fact]
    public void Singletons_are_found_or_made()
    {
        var placed = actor.Add(new Found());
        Assert.Same(placed, Found.Instance);
        actor.Destroy();
        Assert.True(Found.IsDestroyed);
        Assert.Equal("[Found]", Found.Instance.Name);
        Change();
        Assert.False(Found.IsDestroyed);
        Assert.Equal(1, Found.CreateMultitonInstance().MultitonIdx + 1);
        Assert.Same(Found.Instance, Scene.First<Found>());
    }

    [Fact]
    public void Keys_are_counted_and_heard_once()
    {
        var heard = "";
        ZvKey.Instance.OnKeyDown += e => heard += (char)e.Key;
        host.Press(Key.A);
        Turn(2);
        Assert.Equal("a", heard);
        ZvKey.Instance.KeyVirtualDownUp(Key.B);
        Assert.Equal("ab", heard);
        Assert.False(ZvKey.Instance.IsKeyPressed(Key.B));
        Assert.Equal([Key.A], ZvKey.Instance.KeySeq);
    }

    [Fact]
    public void A_timer_goes_on_counting()
    {
        var counts = new List<int>();
        var timer = new ZvTimer { time = 0.1f, count = 2, firstCall = true };
        timer.timeout.Add((_, count) => counts.Add(count));
        actor.Add(timer);
        timer.Fire();
        host.Run(1);
        timer.firstCall = false;
        timer.Fire();
        host.Run(0.15f);
        Assert.Equal([1, 2, 3, 4], counts);
        timer.Cancel();
        host.Run(1);
        Assert.Equal(4, counts.Count);
        Assert.Throws<InvalidOperationException>(timer.Cancel);
        timer.Fire();
    }

    [Fact]
    public void A_follower_eases_to_its_place()
    {
        var arrivals = 0;
        zv.follow(actor, "x.y", 5, 0.1f, null, () => arrivals++);
        Turn();
        Assert.InRange(actor.Position.X, 0.4f, 1.1f);
        host.Run(5);
        Assert.Equal((5, 5, 2), (actor.Position.X, actor.Position.Y, arrivals));
    }

    [Fact]
    public void A_given_part_of_the_draws_hits()
    {
        var hits = Enumerable.Range(0, 40).Select(i => zv.randDeter(1, 10, 0.3f, i)).ToList();
        Assert.Equal(12, hits.Count(hit => hit));
        Assert.False(hits[0] || hits[9]);
        Assert.Equal(hits, Enumerable.Range(40, 40).Select(i => zv.randDeter(1, 10, 0.3f, i)));
        Assert.Equal("idx < 0", Assert.Throws<ArgumentException>(() => zv.randDeter(1, 0, 0, -1)).Message);
    }

    [Fact]
    public void Paths_end_in_their_object()
    {
        var child = new SceneObject("Button");
        actor.Children.Add(child);
        Assert.Equal("/Actor/Button", zv.GetSceneObjectPath(child));
        Assert.Same(child, zv.FindSceneObject("act/BUT", containsName: true, ignoreCase: true));
        Assert.True(zv.CheckSceneObjectPath(child, "/Actor/Button") && !zv.CheckSceneObjectPath(child, "x/Actor/Button"));
    }

    [Fact]
    public void The_log_tells_level_and_values()
    {
        var lines = new List<string>();
        void Hear(LogLevel level, string text) => lines.Add(level + text);
        Log.Written += Hear;
        zv.trace("unseen");
        zv.traceWarn("a", null, new[] { 1, 2 });
        Log.Written -= Hear;
        Assert.Matches(@"^Warn<color=yellow>\[W\] \d\d-\d\d-\d\d \d\d:\d\d:\d\d\.\d{3}\] a, null, \[1,2\]</color>$", Assert.Single(lines));
    }
}
