/*
 * Checks what SceneObject.Copy duplicates, redirects, shares or refuses. The Skill component holds
 * references in many shapes, so one copy shows whether each of them leads into the new tree or
 * still to the old one. A second test expects an error for a model with listeners, and a theory
 * runs over the engine's own components by reflection, changing their settings before the copy and
 * comparing them after it.
 */
namespace Orvantis.Engine.Tests;

public sealed class CopyTests
{
    record Cooldown(float Seconds) { public List<SceneObject> Marks = []; }

    /// <summary>
    /// A reference inside a struct inside a list: to redirect it, the copy has to write the changed
    /// struct back into its own list.
    /// </summary>
    record struct Aim(SceneObject Target, int Weight);

    /// <summary>
    /// Has no members, and the copy is expected to hold the very same instance.
    /// </summary>
    sealed class Row;

    sealed class Skill : Component
    {
        public SceneObject? area;
        public SceneObject? stranger;
        /// <summary>
        /// A component that belongs to no object. It is copied all the same, and its own area is
        /// redirected too.
        /// </summary>
        public Skill? loose;
        public Cooldown cooldown = new(1);
        public Row? row;
        public List<Aim> aims = [];
        public Dictionary<string, SceneObject> places = [];
        public SceneObject[] path = [];
        public int Power { get; set; }
        public readonly EngineEvent done = new();
        /// <summary>
        /// Internal, so the copy starts again at 0 while the public Power keeps its 7.
        /// </summary>
        internal int hits;
    }

    [Fact]
    public void A_copy_points_into_itself_and_shares_only_what_is_no_state()
    {
        var area = new SceneObject("area") { Active = false };
        // Stands outside the model's tree, so the copy must go on pointing at this same object.
        var stranger = new SceneObject("stranger");
        var skill = new Skill { area = area, stranger = stranger, row = new(), loose = new() { area = area }, Power = 7, hits = 3 };
        skill.cooldown.Marks.Add(area);
        skill.aims.Add(new(area, 2));
        skill.places["here"] = area;
        skill.path = [area, stranger];
        var model = new SceneObject("Skill") { Tag = "T", Layer = 8, Components = [skill], Children = [area] };

        var copy = model.Copy();
        var twin = copy.Need<Skill>();
        var twinArea = copy.Children[0];

        // Only the root's name gets the suffix; the child keeps its name and its inactive state.
        Assert.Equal(("Skill(Clone)", "area", "T", 8, false), (copy.Name, twinArea.Name, copy.Tag, copy.Layer, twinArea.Active));
        Assert.Equal((7, 0), (twin.Power, twin.hits));
        Assert.Same(twinArea, twin.area);
        Assert.Same(twinArea, twin.cooldown.Marks[0]);
        Assert.Equal(new(twinArea, 2), twin.aims[0]);
        Assert.Same(twinArea, twin.places["here"]);
        Assert.Same(twinArea, twin.path[0]);
        Assert.Same(stranger, twin.path[1]);
        Assert.Same(skill.row, twin.row);
        Assert.NotSame(skill.loose, twin.loose);
        Assert.Same(twinArea, twin.loose!.area);
        Assert.NotSame(skill.done, twin.done);
        // The model's own list must still hold the old area, which would fail if the copy shared
        // the list and redirected it in place.
        Assert.Same(area, skill.cooldown.Marks[0]);
    }

    [Fact]
    public void A_template_with_listeners_refuses_to_be_copied()
    {
        var skill = new Skill();
        skill.done.Add(() => { });

        var error = Assert.Throws<InvalidOperationException>(() => new SceneObject("Skill") { Components = [skill] }.Copy());
        Assert.Contains("OnCreate", error.Message);
    }

    /// <summary>
    /// Finds the types by reflection, so a new public component is tested without being listed
    /// here. It needs a parameterless constructor for Activator.CreateInstance.
    /// </summary>
    public static TheoryData<Type> EngineComponents() =>
        [.. typeof(Component).Assembly.GetExportedTypes().Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract)];

    [Theory]
    [MemberData(nameof(EngineComponents))]
    public void Engine_components_take_over_all_their_settings(Type type)
    {
        using var host = new Host();
        var model = (Component)Activator.CreateInstance(type)!;
        var place = new SceneObject("model") { UiRect = new(), Components = [model] };
        // Takes properties with a public setter, except those Component declares and those marked
        // NotCopied.
        var settings = type.GetProperties()
            .Where(property => property.SetMethod is { IsPublic: true } && property.DeclaringType != typeof(Component))
            .Where(property => !Attribute.IsDefined(property, typeof(NotCopiedAttribute))).ToArray();
        // Moves settings away from their defaults; otherwise a copy that forgot one would still
        // look equal.
        foreach (var setting in settings)
            if (Another(setting.PropertyType, setting.GetValue(model)) is { } value)
                setting.SetValue(model, value);
        model.Enabled = false;

        var copy = place.Copy().Components[0];

        Assert.False(copy.Enabled);
        // Compares with what the model reads back, since a setter may adjust a value. Other
        // references are left out because a copy may rightly hold a different object.
        foreach (var setting in settings.Where(setting => setting.PropertyType.IsValueType || setting.PropertyType == typeof(string)))
            Assert.True(Equals(setting.GetValue(model), setting.GetValue(copy)), $"{setting.Name}: {setting.GetValue(model)}, copied {setting.GetValue(copy)}");
    }

    /// <summary>
    /// Gives a value unlike the old one, for example 0.75 for a float of 1, or null for a kind it
    /// doesn't know, which leaves the setting alone. A null string also ends there, as type
    /// patterns don't match null. An enum needs at least two values.
    /// </summary>
    static object? Another(Type type, object? old) => old switch
    {
        bool on => !on,
        int number => number + 1,
        float number => number * 0.5f + 0.25f,
        string => "other",
        Vector2 size => size + new Vector2(2, 3),
        Color => new Color(0.1f, 0.2f, 0.3f, 0.4f),
        Enum => Enum.GetValues(type).GetValue(1),
        _ => null,
    };
}
