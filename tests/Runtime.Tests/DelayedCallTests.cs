/*
 * Checks calls and awaits that are put off by time or by frames, and what ends them early. Tests
 * schedule Count through zv, the dummy component or the actor, move the host on and compare the
 * shared counter. The Stage base class supplies the host, the actor and the empty scene.
 */
namespace Orvantis.Runtime.Tests;

public class DelayedCallTests : Stage
{
    int calls;

    void Count() => calls++;

    [Fact]
    public void A_call_comes_later_and_once()
    {
        // Even a delay of 0 waits for a later frame, so the counter is still 0 right after
        // scheduling. The second call adds 10 plus the length of "x", which makes 1 + 11 = 12.
        zv.delayCall(0, Count);
        zv.delayCall(0.5f, (int a, string b) => calls += a + b.Length, 10, "x");
        Assert.Equal(0, calls);
        Turn(2);
        Assert.Equal(1, calls);
        host.Run(0.6f);
        Assert.Equal(12, calls);
    }

    [Fact]
    public void Only_real_time_passes_in_a_pause()
    {
        Clock.Scale = 0;
        zv.delayCall(0.1f, Count);
        dummy.DelayCall(0.1f, Count);
        actor.ZvDelayCall(0.1f, Count);
        host.Run(1);
        Assert.Equal(0, calls);

        // These three ignore the stopped clock. A total of 3 also shows that the earlier three are
        // still waiting.
        zv.delayCallIgnoreTimeScale(0.1f, Count);
        dummy.DONextFrame(Count);
        actor.ZvDelayCallIgnoreTimescale(0.1f, Count);
        host.Run(1);
        Assert.Equal(3, calls);
    }

    [Fact]
    public void Numbers_cancel_calls()
    {
        var once = zv.delayCall(0, Count);
        // With firstCall the interval counts once at the start and again at 0.1, 0.2 and 0.3
        // seconds, which makes 4 by 0.35.
        var again = zv.intervalCall(0.1f, Count, firstCall: true);
        zv.cancelCall(once);
        host.Run(0.35f);
        Assert.Equal(4, calls);
        zv.cancelCall(again);
        // A number that belongs to no call is accepted without an exception.
        zv.cancelCall(-1);
        host.Run(0.5f);
        Assert.Equal(4, calls);
    }

    [Fact]
    public void A_new_scene_forgets_calls_though_numbers_start_again()
    {
        Change();
        Turn(2);
        var old = zv.delayCall(0.2f, Count);
        Change();
        // Takes as many numbers as the old one counts, so that the new scene hands out the low
        // ones again. A leftover timer that went by number alone could then run Count. The new
        // calls wait 100 seconds, far beyond the run.
        for (var i = 0; i < old; i++)
            zv.delayCall(100, Count);
        host.Run(1);
        Assert.Equal(0, calls);
    }

    [Fact]
    public void A_call_ends_with_what_it_belongs_to()
    {
        dummy.DelayCall(0.1f, Count);
        actor.ZvDelayCall(0.1f, Count);
        actor.ZvDelayCall(0.1f, Count, lifeCycleThis: false);
        // Going off ends the calls bound to the object even though it comes back before any frame
        // passes. The one with lifeCycleThis false survives.
        actor.Active = false;
        actor.Active = true;
        host.Run(0.2f);
        Assert.Equal(1, calls);

        actor.ZvDelayCall(0.1f, Count);
        dummy.ZvDelayCall(0.1f, Count, lifeCycleThis: false);
        actor.Destroy();
        // On a destroyed object DONextFrame returns null, and the awaitable forms return faulted
        // tasks instead of throwing here.
        Assert.Null(dummy.DONextFrame(Count));
        Assert.True(actor.DOWait(0).IsFaulted && dummy.DOYield().IsFaulted);
        host.Run(0.2f);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void Awaits_end_with_their_object()
    {
        var ended = "";
        async Task Wait()
        {
            await dummy.DOWait(0);
            ended += "a";
            await dummy.DOYield();
            ended += "b";
            try
            {
                await dummy.DOWait(10);
            }
            catch (OperationCanceledException)
            {
                ended += "c";
            }
        }
        Wait().Detach();
        Assert.Equal("", ended);
        Turn(3);
        Assert.Equal("ab", ended);
        // The 10-second wait is pending now, and destroying the object cancels it instead of
        // leaving the method hanging.
        actor.Destroy();
        Turn(2);
        Assert.Equal("abc", ended);
        Assert.True(dummy.DOWait(-1).IsFaulted);
    }

    [Fact]
    public void A_token_of_an_object_that_never_was_in_play_is_cancelled_too()
    {
        var hidden = new SceneObject { Active = false };
        Scene.Current.Add(hidden);
        var life = hidden.GetCancellationTokenOnDestroyOrOnDisable();
        Turn(2);
        Assert.False(life.IsCancellationRequested);
        hidden.Destroy();
        Turn(2);
        Assert.True(life.IsCancellationRequested);
    }

    [Fact]
    public void An_hour_of_calls_leaves_nothing_behind()
    {
        void Minute()
        {
            for (var i = 0; i < 600; i++)
            {
                zv.delayCall(0.01f, Count);
                dummy.DONextFrame(Count);
                actor.ZvDelayCall(0.01f, Count);
                Turn(6);
            }
        }

        // The first minute lets buffers grow to their lasting size before memory is measured. Each
        // pass runs 6 frames, or 0.1 seconds, so its calls are done before the next pass. Five
        // more minutes make 9000 calls, and 150,000 bytes allow less than 17 for each.
        Minute();
        var before = GC.GetTotalMemory(true);
        for (var i = 0; i < 5; i++)
            Minute();
        Assert.InRange(GC.GetTotalMemory(true) - before, long.MinValue, 150_000);
    }
}
