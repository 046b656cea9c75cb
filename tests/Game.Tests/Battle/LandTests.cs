/*
 * Builds each place of the field lands, lays a walk map over it and lets a Walker look for ways
 * through it. From the first checkpoint he must reach the checkpoints, enemies and path points,
 * and from walkable spots along the border he must get back to it.
 */
namespace Orvantis.Game.Tests.Battle;

public class LandTests
{
    /// <summary>Nobody is walled in, wherever trees and shops came to stand; and no picture is missing.</summary>
    [Fact]
    public void Every_place_of_every_land_leads_from_its_entrance_to_all_its_points()
    {
        using var host = new Host(new() { Seed = 1 });
        var loading = TableBatches.LoadAll();
        host.RunUntil(() => loading.IsCompleted, 10);
        var (walker, corners) = (new Walker(), new List<Vector3>());
        Scene.Current.Add(new("Hero") { Components = [walker] });

        for (var land = 1; land <= ChapterCsvData.FieldChapters; land++)
        {
            var places = ChapterCsvData.dictList[land].GroupBy(MapBuilder.NameOf).ToList();
            // Stages that share a map name are one place. Each land must have six, the last of
            // them used by a single stage, its boss field.
            Assert.Equal(6, places.Count);
            Assert.True(Assert.Single(places[^1]).IsChapterBossField());
            foreach (var place in places)
            {
                var map = MapBuilder.Build(place.First());
                map.Active = true;
                Scene.Current.Add(map);
                WalkMap.Build(map, Layers.Mask(BattleLayers.Floor), BattleLayers.ObstaclesMask, CharacterTemplates.Feet);
                SceneObject[] points = [.. map.Find("Checkpoints")!.Children, .. map.Find("Enemies")!.Children, .. map.Find("Paths")!.Children];
                walker.SceneObject.Position = points[0].Position;
                foreach (var point in points)
                {
                    Assert.True(walker.FindWay(point.Position, corners));
                    // A way found is not enough: its last corner must also lie within half a unit
                    // of the goal.
                    Assert.True(Vector3.Distance(corners[^1], point.Position) < 0.5f, $"{place.Key}: nobody gets to {point.Name}");
                }

                // Nor does a thing close off a corner or a stretch of the border.
                for (var x = -16.4f; x < 17; x += 0.8f)
                    for (var y = -7f; y <= 7; y += 0.7f)
                        if ((MathF.Abs(x) > 16 || MathF.Abs(y) > 6) && WalkMap.Nearest(new(x, y, 0), 0.1f, out var spot))
                        {
                            // Only the outer ring is tried, and only where walkable ground lies
                            // within 0.1. The spot (-16.4, 0) belongs to it, (0, 0) does not.
                            walker.SceneObject.Position = spot;
                            walker.FindWay(points[0].Position, corners);
                            Assert.True(Vector3.Distance(corners[^1], points[0].Position) < 0.5f, $"{place.Key}: nobody gets away from {spot}");
                        }
                // The map is removed before the next one is built, so that places do not overlap
                // in the scene.
                map.Destroy();
            }
        }
        Assert.Empty(host.Errors);
    }
}
