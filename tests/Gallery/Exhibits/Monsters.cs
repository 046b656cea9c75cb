using Orvantis.Game;

namespace Orvantis.Gallery;

/// <summary>All monsters, one theme a row, and the drones.</summary>
public sealed class Monsters : Exhibit
{
    public override IReadOnlyList<string> Sheets => ["1", "4", "7", "10"];

    public override SceneObject Build()
    {
        var first = int.TryParse(Sheet, out var asked) ? asked - 1 : 0;
        var all = new SceneObject("Monsters");
        var names = MonsterLook.Names.ToList();
        for (var i = first * 6; i < Math.Min(names.Count, first * 6 + 18); i++)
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
        for (var i = 0; first == 9 && i < DroneLook.Count; i++)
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
