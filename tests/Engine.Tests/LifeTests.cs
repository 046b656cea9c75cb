/*
 * Pins down when the engine calls a component's hooks, and how the object tree behaves while hooks
 * or loops change it. Witness components write "name.hook" into the shared static list; a test
 * builds a tree with Make, adds it to the current scene or runs the host, then compares what Take
 * returns. xUnit makes a new instance for each test, so the constructor empties the list and
 * Dispose ends the host. The last two tests need no hooks and look at child lists and positions
 * directly.
 */
namespace Orvantis.Engine.Tests;

public sealed class LifeTests : IDisposable
{
    /// <summary>
    /// Static because the nested Witness has no reference to the test instance; it therefore
    /// outlives a test and has to be emptied in the constructor.
    /// </summary>
    static readonly List<string> heard = [];
    readonly Host host = new(new() { Seed = 1 });

    public LifeTests() => heard.Clear();

    public void Dispose() => host.Dispose();

    /// <summary>Writes down each of its hooks, and does one thing in one of them.</summary>
    sealed class Witness : Component
    {
        /// <summary>
        /// Name of the hook in which Do runs, such as "frame". The empty default matches no hook,
        /// so a plain Witness just records.
        /// </summary>
        public string In = "";
        public Action<Witness>? Do;

        public override void OnCreate() => Hear("create");
        public override void OnEnable() => Hear("enable");
        public override void OnStart() => Hear("start");
        public override void OnFrame() => Hear("frame");
        public override void OnLateFrame() => Hear("late");
        public override void OnDisable() => Hear("disable");
        public override void OnDestroy() => Hear("destroy");

        void Hear(string hook)
        {
            // Written down before Do runs, so a hook that throws or destroys its own object is
            // still on the list, ahead of the hooks it sets off.
            heard.Add($"{Name}.{hook}");
            if (hook == In)
                Do?.Invoke(this);
        }
    }

    static SceneObject Make(string name, params SceneObject[] children) => new(name) { Components = [new Witness()], Children = [.. children] };

    /// <summary>
    /// Joins the lines since the last call and empties the list, so each assertion covers just the
    /// step before it.
    /// </summary>
    static string Take()
    {
        var told = string.Join(" ", heard);
        heard.Clear();
        return told;
    }

    [Fact]
    public void A_tree_is_prepared_as_a_whole_and_then_enabled()
    {
        var hidden = Make("c");
        hidden.Active = false;
        var off = new SceneObject("b") { Components = [new Witness { Enabled = false }] };
        var tree = Make("a", off, hidden);
        Assert.Equal("", Take());

        Scene.Current.Add(tree);
        // A disabled component on an active object is created but not enabled, hence b.create
        // alone. The inactive c gets nothing yet, not even create.
        Assert.Equal("a.create b.create a.enable", Take());

        hidden.Active = true;
        off.Get<Witness>()!.Enabled = true;
        // c catches up on both hooks once its object is active; b was created earlier and lacks
        // just enable.
        Assert.Equal("c.create c.enable b.enable", Take());

        tree.Active = false;
        tree.Active = true;
        Assert.Equal("a.disable b.disable c.disable a.enable b.enable c.enable", Take());

        tree.Destroy();
        // The whole tree is disabled before the first destroy, so in OnDestroy no part of it is
        // still enabled.
        Assert.Equal("a.disable b.disable c.disable a.destroy b.destroy c.destroy", Take());
        // The variable still refers to an object, so the comparison with null holds because
        // SceneObject answers it as true once destroyed.
        Assert.True(off == null && hidden.InPlay is false);
    }

    [Fact]
    public void A_panel_that_hides_itself_while_it_is_created_still_prepares_what_it_holds()
    {
        var panel = Make("panel", Make("row"));
        panel.Get<Witness>()!.In = "create";
        panel.Get<Witness>()!.Do = self => self.SceneObject.Active = false;

        Scene.Current.Add(panel);
        // Creation goes on to the row although the panel went inactive halfway, but neither is
        // enabled.
        Assert.Equal("panel.create row.create", Take());

        panel.Active = true;
        // No second create: that hook was used up while the panel was hiding itself.
        Assert.Equal("panel.enable row.enable", Take());
    }

    [Fact]
    public void A_window_opened_in_a_frame_starts_and_is_filled_in_that_frame()
    {
        var opener = Make("opener");
        var window = Make("window");
        opener.Get<Witness>()!.In = "frame";
        opener.Get<Witness>()!.Do = _ => Scene.Current.Add(window);
        Scene.Current.Add(opener);
        Take();

        host.Run(1 / 60f);

        // The window joins after the frame hooks have begun: it gets start and late in this same
        // frame, but no window.frame.
        Assert.Equal("opener.start opener.frame window.create window.enable window.start opener.late window.late", Take());
    }

    [Fact]
    public void Destroying_in_any_hook_ends_the_thing_inside_the_call()
    {
        foreach (var hook in new[] { "create", "enable", "start", "frame", "late", "disable", "destroy" })
        {
            var doomed = Make("doomed", Make("child"));
            doomed.Get<Witness>()!.In = hook;
            doomed.Get<Witness>()!.Do = self => self.SceneObject.Destroy();
            Scene.Current.Add(doomed);
            host.Run(2 / 60f);
            // Needed for "disable" and "destroy", which do not occur during the two frames: here
            // Destroy is called again from inside itself. For the earlier hooks it is a second
            // call on a dead object, which must do nothing.
            doomed.Destroy();

            Assert.True(doomed == null);
            Assert.Null(Scene.Find("doomed"));
            // Exactly one match is demanded, so a nested or repeated Destroy must not run the hook
            // twice.
            Assert.Single(heard, "doomed.destroy");
            Take();
        }
        Assert.Empty(host.Errors);
    }

    [Fact]
    public void One_that_throws_is_logged_and_stops_nobody()
    {
        var bad = Make("bad");
        bad.Get<Witness>()!.In = "frame";
        bad.Get<Witness>()!.Do = _ => throw new InvalidOperationException("on purpose");
        Scene.Current.Add(bad);
        Scene.Current.Add(Make("good"));

        host.Run(2 / 60f);

        // Two frames give two calls on "good", though "bad" was added before it and throws in
        // both; the two errors also show that "bad" is still called after its first failure.
        Assert.Equal(2, heard.Count(line => line == "good.frame"));
        Assert.Equal(2, host.Errors.Count);
        Assert.Contains("on purpose", host.Errors[0]);
    }

    [Fact]
    public void A_walk_sees_the_list_as_it_stood_at_its_start()
    {
        var parent = Make("p", new("1"), new("2"), new("3"));
        var seen = "";
        foreach (var child in parent.Children)
        {
            seen += child.Name;
            child.Destroy();
            // Added during the walk, so it must not be visited; otherwise the loop would keep
            // meeting new children and not end.
            parent.Children.Add(new("new"));
        }

        Assert.Equal("123", seen);
        Assert.Equal(["new", "new", "new"], parent.Children.Select(child => child.Name));
    }

    [Fact]
    public void Moving_to_another_parent_keeps_the_place_that_was_asked_for()
    {
        var turned = new SceneObject("turned") { LocalPosition = new(3, 0, 0), LocalAngles = new(0, 0, 90), LocalScale = new(2, 2, 1) };
        var thing = new SceneObject("thing") { LocalPosition = new(1, 1, 0) };

        turned.Children.Add(thing);
        // (1, 1) scaled by 2 is (2, 2), turned by 90 degrees is (-2, 2), and moved by 3 along x is
        // (1, 2). Children.Add keeps the local values, so the place in the world changes.
        Assert.True(Vector3.Distance(new(1, 2, 0), thing.Position) < 0.0001f);

        thing.AttachTo(null);
        Assert.True(Vector3.Distance(new(1, 2, 0), thing.Position) < 0.0001f);
        // AttachTo keeps the place in the world instead, so the parent's scale of 2 passes into
        // the thing's own scale.
        Assert.True(Vector3.Distance(new(2, 2, 1), thing.LocalScale) < 0.0001f);

        thing.AttachTo(turned);
        // Going back under the same parent undoes the sum and gives the first local position
        // again.
        Assert.True(Vector3.Distance(new(1, 1, 0), thing.LocalPosition) < 0.0001f);
        turned.LocalPosition += Vector3.UnitX;
        Assert.True(Vector3.Distance(new(2, 2, 0), thing.Position) < 0.0001f);
        // The thing is a child of turned by now, so this would close a ring in the tree.
        Assert.Throws<InvalidOperationException>(() => thing.Children.Add(turned));
    }
}
