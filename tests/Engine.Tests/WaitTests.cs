/*
 * Tests how routines and tasks wait for frames, for game time, for real time and for work outside
 * the game. Most routines are built by Each, which writes down the frame in which it starts and
 * the frame in which each of its waits ends, so a test compares frames with the numbers it
 * expects. The constructor puts the runner into the scene first, since a routine belongs to its
 * object and ends with it. Time moves only through host.Run, at 60 frames a second.
 */
namespace Orvantis.Engine.Tests;

public sealed class WaitTests : IDisposable
{
    sealed class Runner : Component;

    readonly Host host = new(new() { Seed = 1 });
    readonly Runner runner = new();
    readonly List<int> frames = [];

    public WaitTests() => Scene.Current.Add(new("runner") { Components = [runner] });

    public void Dispose() => host.Dispose();

    IEnumerator<Wait> Each(params Wait[] waits)
    {
        frames.Add(Clock.Frame);
        foreach (var wait in waits)
        {
            yield return wait;
            frames.Add(Clock.Frame);
        }
    }

    [Fact]
    public void Waits_end_in_the_frame_that_their_span_reaches()
    {
        runner.Run(Each(Wait.Frame, Wait.Seconds(0), Wait.Seconds(0.05f), Wait.Until(RunTiming.LastPostLateUpdate), Wait.EndOfFrame, Wait.RealSeconds(-1)));
        Assert.Equal([0], frames);

        host.Run(1);

        // The start is noted at once in frame 0. A wait of zero seconds still costs a frame, 0.05
        // seconds are three frames, and the two waits for a later point of the frame end within
        // frame 5. A negative span ends in the next frame.
        Assert.Equal([0, 1, 2, 5, 5, 5, 6], frames);
    }

    [Fact]
    public void A_wait_of_an_hour_ends_at_its_second()
    {
        runner.Run(Each(Wait.RealSeconds(3600)));
        host.Run(3610);
        // The hour is 216000 frames long, and the tolerance lets it be off by six of them, so
        // rounding must not add up.
        Assert.Equal(3600, frames[1] / 60f, 0.1f);
    }

    [Fact]
    public void Game_time_that_stands_still_holds_scaled_waits_only()
    {
        Clock.Scale = 0;
        runner.Run(Each(Wait.Seconds(0.01f)));
        runner.Run(Each(Wait.RealSeconds(0.01f)));

        host.Run(0.5f);

        // Both routines start in frame 0, and only the one in real time ends, in frame 1, because
        // 0.01 is less than a frame.
        Assert.Equal([0, 0, 1], frames);
    }

    [Fact]
    public void A_routine_waits_for_another_and_ends_with_its_object()
    {
        var cleaned = false;
        IEnumerator<Wait> Inner()
        {
            yield return Wait.Frame;
            yield return Wait.Frame;
        }
        IEnumerator<Wait> Outer()
        {
            try
            {
                yield return Wait.For(Inner());
                frames.Add(Clock.Frame);
                yield return Wait.Seconds(100);
            }
            finally
            {
                cleaned = true;
            }
        }

        var routine = runner.Run(Outer());
        host.Run(0.2f);
        Assert.Equal([2], frames);

        // Hiding the object disposes the routine within this assignment, which runs its finally
        // block, though 100 seconds were still to wait.
        runner.SceneObject.Active = false;
        Assert.True(cleaned && !routine.IsRunning);
        // On a hidden object the routine does not even begin, or Each would have added a frame to
        // the list.
        Assert.False(runner.Run(Each()).IsRunning);
        Assert.Equal([2], frames);
    }

    [Fact]
    public void A_task_resumes_on_the_main_thread_and_a_cancelled_wait_throws()
    {
        var main = Environment.CurrentManagedThreadId;
        var told = "";
        using var cancel = new CancellationTokenSource();

        async Task Play()
        {
            await Task.Run(() => Thread.Sleep(5));
            told += Environment.CurrentManagedThreadId == main ? "main " : "other ";
            try
            {
                await Wait.Seconds(50).With(cancel.Token);
            }
            catch (OperationCanceledException)
            {
                told += "cancelled";
            }
        }

        Play().Detach();
        // The sleep outside takes real time, so many frames may pass before it ends; hence the
        // high limit.
        host.RunUntil(() => told != "", atMost: 100000);
        // Once told is set on the main thread, Play runs on into its wait of 50 seconds without a
        // break, so the cancelling meets that wait.
        cancel.Cancel();
        host.Run(0.1f);

        Assert.Equal("main cancelled", told);
    }

    sealed class Sleeper : Component
    {
        public bool isAwake;

        public override async void OnCreate()
        {
            await Wait.Seconds(1);
            isAwake = true;
            throw new InvalidOperationException("woken too early");
        }
    }

    [Fact]
    public void A_hook_may_sleep_and_its_error_is_logged()
    {
        var sleeper = new Sleeper();
        Scene.Current.Add(new("bed") { Components = [sleeper] });
        Scene.Current.Add(new("other bed") { Components = [new Sleeper()] });

        host.Run(0.9f);
        Assert.False(sleeper.isAwake);
        host.Run(0.2f);

        Assert.True(sleeper.isAwake);
        // An exception from an async void method reaches no caller, so it can only be seen in the
        // log, once for each of the two sleepers.
        Assert.Equal(2, host.Errors.Count);
        // This one still sleeps when the host is disposed at the end of the test.
        Scene.Current.Add(new("never woken") { Components = [new Sleeper()] });
    }

    [Fact]
    public void The_first_frame_comes_at_once_however_long_the_machine_has_run()
    {
        // A background thread does not keep the process alive if the call hangs, and Join then
        // reports the failure.
        var thread = new Thread(static () => Rest.Until(-9_300_000_000_000)) { IsBackground = true };
        thread.Start();
        Assert.True(thread.Join(TimeSpan.FromSeconds(30)));
    }

    [Fact]
    public void Work_outside_costs_no_game_time()
    {
        runner.Run(Each(Wait.For(Task.Delay(50))));

        host.Run(2 / 60f);

        // 50 milliseconds would be three frames of game time, yet the wait ends in frame 1.
        Assert.Equal([0, 1], frames);
    }

    [Fact]
    public void A_task_that_sleeps_in_game_time_is_waited_for_beside_the_clock()
    {
        async Task Work()
        {
            await Wait.For(Task.Delay(20));
            await Wait.Seconds(0.5f);
        }
        // Work needs the clock to go on for its own half second, so it is waited for beside the
        // clock and not held against it.
        runner.Run(Each(Wait.Beside(Work())));

        host.Run(1);

        Assert.Equal(2, frames.Count);
        // Half a second is 30 frames, with a few more allowed for the hand-over.
        Assert.InRange(frames[1], 30, 33);
    }

    [Fact]
    public void A_promise_hands_errors_to_the_next_catch()
    {
        var told = new List<string>();
        var promise = new Promise<int>();
        // 4 becomes 8, the second step throws, the third is skipped, and Catch and Finally still
        // run. A promise settles once, so the later Reject changes nothing.
        promise.Then(value => value * 2).Then(value => { told.Add($"{value}"); throw new InvalidOperationException("oops"); })
            .Then(_ => told.Add("never")).Catch(error => told.Add(error.Message)).Finally(() => told.Add("end")).Done();

        promise.Resolve(4);
        promise.Reject(new InvalidOperationException("too late"));

        Assert.Equal(["8", "oops", "end"], told);
        Assert.Empty(host.Errors);
    }
}
