namespace Orvantis.Gallery;

/// <summary>All monsters, one land a row, and the drones.</summary>
public sealed class Monsters : Exhibit
{
    public override IReadOnlyList<string> Sheets => ["1", "4", "7", "10", "13", "16", "19"];

    public override SceneObject Build()
    {
        var first = int.TryParse(Sheet, out var asked) ? asked - 1 : 0;
        var all = new SceneObject("Monsters");
        var (found, lords) = (MonsterLook.Names.SkipLast(3), MonsterLook.Names.TakeLast(3));
        string[] names = [.. found, .. found.Select(static name => MonsterLook.NameIn(10, name)), .. lords];
        for (var i = first * 6; i < Math.Min(names.Length, first * 6 + 18); i++)
        {
            var place = i - first * 6;
            var model = MonsterLook.Build(names[i])!;
            model.Get<SkeletonView>()!.Play("idle", loop: true);
            all.Children.Add(new(names[i])
            {
                LocalPosition = new(-7.6f + place % 6 * 2.8f, 1.9f - place / 6 * 3.5f, 0),
                Components = [new SortGroup()],
                Children = [model],
            });
        }
        for (var i = 0; first == 18 && i < DroneLook.Count; i++)
            all.Children.Add(new("Drone")
            {
                LocalPosition = new(-6.5f + i * 3.2f, -3, 0),
                LocalScale = new(2),
                Components = [new SortGroup()],
                Children = [DroneLook.Build(i)],
            });
        return all;
    }
}
