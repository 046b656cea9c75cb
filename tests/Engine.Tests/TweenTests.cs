/*
 * Tests tweens, sequences and their callbacks by running a set span of time and comparing the
 * numbers they leave. ValueTo moves the shared field value in a straight line, so its state at any
 * moment can be worked out by hand, and calls collects the callbacks in their order. xUnit makes a
 * new instance for each test, so both begin empty. Dispose also fails a test whose host has logged
 * an error.
 */
namespace Orvantis.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    readonly Host host = new(new() { Seed = 3 });
    readonly List<string> calls = [];
    float value;

    public void Dispose()
    {
        host.Dispose();
        Assert.Empty(host.Errors);
    }

    Tween ValueTo(float end, float seconds) => Tween.To(() => value, now => value = now, end, seconds).Ease(Ease.Linear);

    [Fact]
    public void It_starts_from_what_it_finds_after_its_delay_and_ends_exactly()
    {
        var tween = ValueTo(10, 1).After(0.5f).OnStart(() => calls.Add("start")).OnComplete(() => calls.Add("complete")).OnKill(() => calls.Add("kill"));
        host.Run(0.25f);
        value = 4;

        host.Run(0.75f);
        // One second has passed, half of it delay, so the tween is halfway from 4 to 10. Had it
        // taken its start before the delay, it would be at 5.
        Assert.Equal(7, value, 0.2f);
        Assert.True(tween.IsPlaying);

        host.Run(0.6f);
        Assert.Equal(10, value);
        Assert.Equal(["start", "complete", "kill"], calls);
        Assert.False(tween.IsActive);
    }

    [Fact]
    public void Completing_works_at_once_while_time_stands_still_and_ends_an_endless_one()
    {
        Clock.Scale = 0;
        var blink = ValueTo(5, 0.3f).Loop().OnComplete(() => calls.Add("done"));
        host.Run(0.2f);
        Assert.Equal(0, value);

        // No frame runs after this, so the value and the callback have to come from the call
        // itself.
        blink.Complete();

        Assert.Equal(5, value);
        Assert.Equal(["done"], calls);
        Assert.True(blink.EndedEarly && !blink.IsActive);
    }

    [Fact]
    public void A_sequence_plays_its_parts_with_their_own_delays_and_loops_from_the_start()
    {
        var other = 0f;
        // One round lasts 0.3: the first tween fills 0 to 0.2, a gap follows up to 0.3, and the
        // other tween runs from 0.1 to 0.2 beside them.
        new Sequence()
            .Then(ValueTo(1, 0.2f).OnComplete(() => calls.Add("a")))
            .Then(0.1f)
            .At(0, Tween.Run(0, 1, 0.1f, now => other = now).After(0.1f).OnComplete(() => calls.Add("b")))
            .Loop(2).OnComplete(() => calls.Add("end"));

        host.Run(0.25f);
        Assert.Equal((1f, 1f), (value, other));
        host.Run(0.15f);
        // At 0.4 the second round is 0.1 old, so the value is near 0.5 again.
        Assert.InRange(value, 0.2f, 0.8f);
        host.Run(0.3f);

        Assert.Equal(["a", "b", "a", "b", "end"], calls);
        Assert.Equal(1, value);
    }

    [Fact]
    public void A_linked_tween_ends_inside_the_call_that_hides_its_object()
    {
        var thing = Scene.Current.Add(new("Thing"));
        ValueTo(8, 5).Link(thing);
        var stopped = 0f;
        Tween.Run(0, 1, 5, now => stopped = now).Link(thing, complete: false);
        host.Run(1);

        thing.Active = false;

        // The first link completes its tween, which jumps to 8. The second only stops, so its
        // number stays where one second of five had brought it.
        Assert.Equal(8, value);
        Assert.InRange(stopped, 0.01f, 0.99f);
        Assert.Equal(0, Tween.KillOf(thing));
    }

    [Fact]
    public void Kept_tweens_restart_from_where_they_first_began()
    {
        var tween = ValueTo(3, 0.1f).Keep().Id(7);
        host.Run(0.2f);
        Assert.Equal(3, value);

        tween.Restart();

        // Back at 0, not at 3: a start read anew here would leave nothing to move.
        Assert.Equal(0, value);
        Assert.Equal([tween], Tween.WithId(7));
        host.Run(0.2f);
        Assert.Equal(3, value);
    }

    [Fact]
    public void Typing_never_shows_half_a_tag()
    {
        var label = new Label { Text = "" };
        var seen = new HashSet<string>();
        Tween.Type(label, "a<color=#FF0000>bc</color>d", 1).OnUpdate(() => seen.Add(label.Text));
        host.Run(1.1f);

        Assert.Equal("a<color=#FF0000>bc</color>d", label.Text);
        // A text cut inside a tag would hold a "<" without its ">".
        Assert.All(seen, text => Assert.Equal(text.Count(c => c == '<'), text.Count(c => c == '>')));
        Assert.True(seen.Count >= 4);
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        for (var i = 0; i < 100; i++)
            new Sequence().Then(ValueTo(1, 0.3f)).Then(0.1f).Loop(-1, back: i % 2 == 0);
        // Each round takes 0.4, so this covers two of them and whatever is allocated only at first
        // use.
        host.Run(1);

        var before = GC.GetAllocatedBytesForCurrentThread();
        // Advance is called directly, so that the rest of a frame is not counted.
        for (var i = 0; i < 200; i++)
            TweenLoop.Advance(isFixed: false);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
