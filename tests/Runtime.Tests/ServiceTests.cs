/*
 * Exercises the engine-wide helpers: the main-thread dispatcher, singletons, keys, timers,
 * followers, paths, logging, events and ticked objects. Most tests act on the actor and dummy from
 * Stage, advance frames with Turn or host.Run and compare a local record of what happened. Many of
 * these services are static, so a test that changes them must undo that or end with a new host or
 * scene.
 */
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
            // The flag for a direct run has no effect here, because the caller is not the main
            // thread. The inner call leaves the flag out and is queued even on the main thread, so
            // c lands behind b.
            ZvDispatcher.RunOnMainThread(() =>
            {
                order += ZvDispatcher.isOnMainThread ? "a" : "?";
                ZvDispatcher.RunOnMainThread(() => order += "c");
            }, directRunIfMainThread: true);
            ZvDispatcher.RunOnMainThread(() => order += "b");
        });
        other.Start();
        other.Join();
        // The other thread has finished, yet nothing has run: queued work waits for a frame.
        Assert.Equal("", order);
        Turn(2);
        Assert.Equal("abc", order);
        ZvDispatcher.RunOnMainThread(() => order += "d", true);
        Assert.Equal("abcd", order);
        ZvDispatcher.StaticInit();
        Assert.True(ZvDispatcher.Available && ZvDispatcher.isOnMainThread);
    }

    [Fact]
    public void The_first_canvas_and_camera_of_a_scene_are_kept()
    {
        Scene.Define("Field", () => new("MasterCanvas") { Components = [new Canvas()] }, () => new("Camera") { Components = [new Camera { IsMain = true }] });

        // Also in the very first scene, which takes more frames to load than a new start waits.
        host.Dispose();
        // Stage.Dispose will dispose the first host once more at the end, so disposing it twice
        // has to stay possible.
        using var fresh = new Host();
        // The first round covers a newly started engine, the second a change from one scene to the
        // next.
        for (var scene = 0; scene < 2; scene++)
        {
            var load = Scene.Load("Field");
            fresh.RunUntil(() => load.Progress == 1);
            fresh.Run(0.05f);
            Assert.Equal(("MasterCanvas", "Camera"), (zv.mainCanvas.Name, zv.mainCamera.Name));
        }
    }

    [Fact]
    public void Singletons_are_found_or_made()
    {
        var placed = actor.Add(new Found());
        Assert.Same(placed, Found.Instance);
        actor.Destroy();
        Assert.True(Found.IsDestroyed);
        // Asking for the instance after the placed one is destroyed makes a new object, named
        // after the type in brackets.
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
        // A virtual press raises its event at once, without a frame. It leaves the key released
        // and adds nothing to KeySeq.
        ZvKey.Instance.KeyVirtualDownUp(Key.B);
        Assert.Equal("ab", heard);
        Assert.False(ZvKey.Instance.IsKeyPressed(Key.B));
        Assert.Equal([Key.A], ZvKey.Instance.KeySeq);
    }

    [Fact]
    public void A_timer_goes_on_counting()
    {
        var counts = new List<int>();
        // The first call comes on top of count: the first Fire reports 1, 2 and 3. The second Fire
        // has no first call and reaches one interval in 0.15 seconds, which reports 4, so the
        // number runs on across both.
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
        // Cancelling a timer that is not running throws, but it can be fired again.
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
        // The callback runs once for each of the two axes in "x.y", hence 2. Exact equality
        // demands that the easing ends on the target itself and not just close to it.
        Assert.Equal((5, 5, 2), (actor.Position.X, actor.Position.Y, arrivals));
    }

    [Fact]
    public void A_given_part_of_the_draws_hits()
    {
        var hits = Enumerable.Range(0, 40).Select(i => zv.randDeter(1, 10, 0.3f, i)).ToList();
        // 0.3 of 40 draws is 12 exactly, not on average, and the next 40 indexes repeat the
        // pattern.
        Assert.Equal(12, hits.Count(hit => hit));
        Assert.False(hits[0] || hits[9]);
        Assert.Equal(hits, Enumerable.Range(40, 40).Select(i => zv.randDeter(1, 10, 0.3f, i)));
        Assert.Equal("idx < 0", Assert.Throws<Exception>(() => zv.randDeter(1, 0, 0, -1)).Message);
    }

    [Fact]
    public void Paths_end_in_their_object()
    {
        var child = new SceneObject("Button");
        actor.Children.Add(child);
        Assert.Equal("/Actor/Button", zv.GetSceneObjectPath(child));
        // Each part of the path needs to occur only within a name, so "act" finds Actor.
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
        // Log.Written is static, so the handler goes before the assertion; a failure would
        // otherwise leave it attached for later tests. The single line also shows that the plain
        // trace did not arrive.
        Log.Written -= Hear;
        Assert.Matches(@"^Warn<color=yellow>\[W\] \d\d-\d\d-\d\d \d\d:\d\d:\d\d\.\d{3}\] a, null, \[1,2\]</color>$", Assert.Single(lines));
    }

    [Fact]
    public void A_call_site_knows_its_name()
    {
        // These literals hold the names of this method, class and file, so renaming any of them
        // breaks the test.
        Assert.Equal("Orvantis.Runtime.Tests.ServiceTests.A_call_site_knows_its_name", zv.currentMethodName);
        Assert.Equal("A_call_site_knows_its_name", zv.methodName());
        Assert.Matches(@"^        \( ServiceTests.cs: \d+ \)$", zv.getLastCallStackInfoString(1));
    }

    [Fact]
    public void Events_and_promises_can_be_waited_for()
    {
        var (happening, promise, seen) = (new EngineEvent<int>(), new Promise<int>(), 0);
        async Task Watch()
        {
            seen = await ZvAsync.WaitEngineEvent(actor, happening);
            seen += await promise;
        }
        IEnumerator<Wait> Steps()
        {
            yield return Wait.For(promise.ToEnumerator());
            seen += 100;
        }
        // Watch runs up to its first await before the event is raised, so it hears the 3. Its wait
        // is over by then, and the 4 is ignored.
        Watch().Detach();
        dummy.Run(Steps());
        happening.Raise(3);
        happening.Raise(4);
        Turn(2);
        Assert.Equal(3, seen);
        promise.Resolve(10);
        Turn(2);
        // 3 + 10 + 100. The compound assignment in Watch reads seen before it awaits, so it writes
        // 13 whatever happened meanwhile. Watch must therefore resume before Steps adds its 100.
        Assert.Equal(113, seen);
    }

    [Fact]
    public void A_ticked_object_makes_up_for_its_pause()
    {
        var ticks = 0;
        var ticked = new CObject { tickIntervalTime = 0.1f, onTickInterval = _ => ticks++ };
        actor.Add(ticked);
        host.Run(0.95f);
        Assert.InRange(ticks, 8, 9);
        ticked.pause = true;
        host.Run(1);
        ticked.pause = false;
        host.Run(0.5f);
        // 0.95 + 1 + 0.5 seconds hold 24 intervals of 0.1. Without making up for the paused second
        // there would be about 14.
        Assert.InRange(ticks, 22, 24);

        ticked.slideTo(new(3, 4, 0), 0.2f);
        host.Run(0.3f);
        Assert.Equal(new Vector3(3, 4, 0), actor.Position);
        Assert.Null(ticked.slideTween);
    }
}
