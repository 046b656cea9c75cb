/*
 * Checks how scenes are defined, loaded and left, how objects are found by path, how templates are
 * copied, and how long a manager stays known. Builders and components write into one static list,
 * which the constructor empties for each test, so one comparison shows the order of building,
 * events and hooks together. Loading goes on inside the host's frames: after Scene.Load a test has
 * to run the host until the scene has changed.
 */
namespace Orvantis.Engine.Tests;

public sealed class SceneTests : IDisposable
{
    static readonly List<string> heard = [];
    readonly Host host = new(new() { Seed = 1 });

    public SceneTests() => heard.Clear();

    public void Dispose() => host.Dispose();

    sealed class Voice : Component
    {
        public override void OnCreate() => heard.Add($"{Name}.create");
        public override void OnEnable() => heard.Add($"{Name}.enable");
        public override void OnDestroy() => heard.Add($"{Name}.destroy");
    }

    /// <summary>
    /// Returns a builder and builds nothing yet, so "build" is heard when the loader gets to that
    /// root and not at Define.
    /// </summary>
    static Func<SceneObject> Root(string name) => () =>
    {
        heard.Add($"build {name}");
        return new(name) { Components = [new Voice()] };
    };

    [Fact]
    public void A_held_scene_is_built_root_by_root_and_takes_over_when_told()
    {
        Scene.Define("Old", Root("old"));
        Scene.Define("New", Root("a"), Root("b"));
        Scene.Unloaded += scene => heard.Add($"unloaded {scene.Name}");
        Scene.Loaded += scene => heard.Add($"loaded {scene.Name}");
        Scene.Load("Old");
        host.RunUntil(() => Scene.Find("old") != null);
        var survivor = new SceneObject("survivor");
        Scene.Find("old")!.Children.Add(survivor);
        // Takes the survivor out of the old root, with which it would otherwise be destroyed.
        Scene.Persistent.Add(survivor);
        heard.Clear();

        var load = Scene.Load("New", hold: true);
        host.Run(1 / 60f);
        // A frame builds one root here, so b has to wait for the next.
        Assert.Equal(["build a"], heard);
        host.Run(1);
        // A held load stops at 0.9 however long it waits, and the old scene stays current.
        Assert.Equal(0.9f, load.Progress);
        Assert.Equal("Old", Scene.Current.Name);

        heard.Clear();
        load.Activate();
        // Activate just gives leave; the change itself happens in the next frame.
        Assert.Empty(heard);
        host.Run(1 / 60f);

        // The old scene is gone before the new one's hooks begin, and both new roots are created
        // before either is enabled. No "build" is heard, as that was done while the load was held.
        Assert.Equal(["old.destroy", "unloaded Old", "loaded New", "a.create", "b.create", "a.enable", "b.enable"], heard);
        Assert.Equal(1, load.Progress);
        Assert.Same(survivor, Scene.Find("survivor"));
    }

    [Fact]
    public void Things_are_found_by_name_and_path_also_when_hidden()
    {
        var hidden = new SceneObject("Paths") { Active = false, Children = [new("Path3")] };
        Scene.Current.Add(new("Map") { Children = [new("Deep") { Children = [new("Path3") { Tag = "deep" }] }, hidden] });

        // The path may begin at any depth, since Paths is itself a child of Map, and hidden
        // objects count.
        Assert.Same(hidden.Children[0], Scene.Find("Paths/Path3"));
        // The hidden Path3 is passed over, so the one below Deep is found.
        Assert.Equal("deep", Scene.Find("Path3", activeOnly: true)!.Tag);
        Assert.Same(hidden.Children[0], Scene.Find("Map")!.Find("Paths/Path3"));
        // Each step of a path must be a direct child; both Path3 objects lie one level deeper.
        Assert.Null(Scene.Find("Map/Path3"));
    }

    [Fact]
    public void Templates_are_built_once_copied_and_never_placed()
    {
        // The builder gets the name without its folder, and its null for an unknown one becomes
        // the answer of Get.
        Templates.AddFolder("Monsters", id => id == "Slime" ? new(id) : null);

        var slime = Templates.Get("Monsters/Slime")!;

        Assert.Same(slime, Templates.Get("Monsters/Slime"));
        Assert.Null(Templates.Get("Monsters/Ghost"));
        // The template itself is refused, since it must stay as it is for later copies.
        Assert.Throws<InvalidOperationException>(() => Scene.Current.Add(slime));
        Assert.True(Scene.Current.Add(slime.Copy()).InPlay);
    }

    sealed class Chief : Component
    {
        [Manager]
        public static Chief? instance = null;

        public override void OnDestroy() => heard.Add($"{Name}.destroy");
    }

    sealed class Clerk : Component
    {
        public override void OnCreate() => heard.Add($"clerk of {Chief.instance?.Name}");
        public override void OnDestroy() => heard.Add($"clerk leaves {Chief.instance?.Name}");
    }

    [Fact]
    public void A_manager_is_there_for_all_of_its_scene()
    {
        static SceneObject Clerk() => new("clerk") { Components = [new Clerk()] };
        // A clerk stands on each side of the chief, so one is created and destroyed before it and
        // one after.
        Scene.Define("Office", Clerk, static () => new("first") { Components = [new Chief()] }, Clerk);
        Scene.Define("Empty");
        Scene.Load("Office");
        host.RunUntil(() => Scene.Current.Name == "Office");
        var second = Scene.Current.Add(new("second") { Components = [new Chief()] });
        second.Destroy();
        // The second found the field taken, so neither its arrival nor its end changes it.
        Assert.Equal("first", Chief.instance!.Name);

        Scene.Load("Empty");
        host.RunUntil(() => Scene.Current.Name == "Empty");
        // The first clerk already sees the chief that is created after it, and the last still sees
        // it after the chief's own OnDestroy. The field is emptied when the scene has gone.
        Assert.Equal(["clerk of first", "clerk of first", "second.destroy", "clerk leaves first", "first.destroy", "clerk leaves first"], heard);
        Assert.Null(Chief.instance);

        Scene.Current.Add(new("third") { Components = [new Chief()] }).Destroy();
        // Outside a change of scene, destroying the manager empties the field at once.
        Assert.Null(Chief.instance);
    }
}
