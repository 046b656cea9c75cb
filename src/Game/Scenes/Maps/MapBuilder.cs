/*
 * Turns the data of a chapter into a tree of scene objects. Build takes the geometry from
 * MapTemplate and the appearance from MapLook, has PlacesToKeepFree list the points that scenery
 * must leave open, and hands all this to MapScenery. The small helpers make the named points,
 * spawns and routes that go in beside it. MapEdges only carries two values on the root of the map.
 */
namespace Orvantis.Game;

/// <summary>Puts a map together: scenery, and in it the points under the names that the rules look up.</summary>
static class MapBuilder
{
    /// <summary>
    /// Distance between the points kept free along a route. It must stay above zero, or the loop
    /// that adds it would not end.
    /// </summary>
    const float KeepFreeStep = 1.6f;

    public static SceneObject Build(ChapterCsvData chapter)
    {
        var template = MapTemplate.Of(chapter);
        var look = MapLook.Of(chapter.chapter);
        // A single goal has full size and several get 0.72 each; the beds under them follow the
        // same test with 0.4 and 0.24.
        var sizeOfGoal = template.Goals.Length == 1 ? 1 : 0.72f;
        // The same template name gives the same seed on every run, which string.GetHashCode does
        // not promise. For "ab" it goes 7, then 7 * 31 + 97 = 314, then 314 * 31 + 98 = 9832.
        var seed = chapter.template.Aggregate(7, static (hash, letter) => hash * 31 + letter);
        // The map comes back inactive, so it has to be switched on after Build. A template with
        // goals needs a look whose Path has at least one colour: the bed takes Path[1..], which
        // throws on an empty array but is not evaluated without goals.
        return new(chapter.template)
        {
            Active = false,
            Components = [new MapEdges { Size = template.Watched ?? template.Size, Width = template.View }],
            Children =
            [
                MapScenery.Build(look, template.Size, PlacesToKeepFree(template), seed, template.EnemyPaths),
                new("Enemies")
                {
                    Children = [.. template.Spawns.Select(Spawn), .. template.Boss is { } boss ? [At("BossSpawn", boss)] : Array.Empty<SceneObject>()],
                },
                new("Checkpoints") { Children = [.. Checkpoints(template)] },
                Route("Paths", template.Path),
                .. template.EnemyPaths.Select((path, i) => Route(template.EnemyPaths.Length == 1 ? "EnemyPaths" : $"EnemyPaths{i}", path)),
                .. template.Square is { } square ? [MapThings.Flat("Square", "decal-plaza", square)] : Array.Empty<SceneObject>(),
                .. look.Ring != "" && template.Boss is not null
                    ? [MapThings.Flat("Ring", "decal-rune:" + look.Ring, new(1.5f, 0))]
                    : Array.Empty<SceneObject>(),
                .. template.Well is { } well ? [MapThings.Well(well)] : Array.Empty<SceneObject>(),
                .. template.Furniture.Select(static piece => MapThings.Furniture(piece.Picture, piece.Foot, piece.Place)),
                .. template.Stands is { Length: > 0 } stands ? [VillageRankingManager.Build(stands)] : Array.Empty<SceneObject>(),
                new("Goals") { Children = [.. template.Goals.Select((place, i) => MapThings.Goal($"Goal{i + 1}", place, sizeOfGoal))] },
                .. template.Goals.Select(place =>
                    MapThings.Flat("Bed", "decal-plaza:" + string.Join(' ', look.Path[1..]), place, template.Goals.Length == 1 ? 0.4f : 0.24f)),
            ],
        };
    }

    static SceneObject At(string name, Vector2 place) => new(name) { LocalPosition = place.AtZ() };

    static SceneObject Spawn((Vector2 Place, int Weight) point, int i) =>
        new($"Spawn{i + 1}") { LocalPosition = point.Place.AtZ(), Components = [new MonsterSpawn { spawnCount = point.Weight }] };

    /// <summary>
    /// Points count from Path1, but several enemy routes count from zero: two become EnemyPaths0
    /// and EnemyPaths1, and a single one is plain EnemyPaths.
    /// </summary>
    static SceneObject Route(string name, Vector2[] points) => new(name) { Children = [.. points.Select(static (place, i) => At($"Path{i + 1}", place))] };

    static IEnumerable<SceneObject> Checkpoints(MapTemplate template)
    {
        for (var i = 0; i < template.Portals.Length; i++)
            yield return MapThings.Portal($"PointOfEntry{i + 1}", template.Portals[i]);
        // An optional point that is null adds no child at all, so its name is then missing from
        // the map.
        if (template.InitialSpawn is { } arrival)
            yield return At("InitialSpawn", arrival);
        if (template.Ball is { } ball)
            yield return At("BallPos", ball);
        for (var i = 0; i < template.PartnerSpawns.Length; i++)
            yield return At($"InitialSpawn ({i + 1})", template.PartnerSpawns[i]);
    }

    /// <summary>Nothing stands on the points, nor on the ways between them.</summary>
    static List<Vector2> PlacesToKeepFree(MapTemplate template)
    {
        List<Vector2> places =
        [
            .. template.Portals,
            .. template.Spawns.Select(static point => point.Place),
            .. template.Goals,
            .. template.PartnerSpawns,
            .. template.Stands,
            .. template.Furniture.Select(static piece => piece.Place),
        ];
        // These four are nullable and cannot be spread into the list above as they are; those not
        // set are skipped.
        foreach (var extra in new[] { template.Boss, template.InitialSpawn, template.Ball, template.Well })
            if (extra is { } place)
                places.Add(place);
        // Covers the square with a grid of 5 by 3 points, reaching 4.4 to each side and 1.8 up and
        // down from its centre.
        if (template.Square is { } square)
            for (var x = -2; x <= 2; x++)
                for (var y = -1; y <= 1; y++)
                    places.Add(square + new Vector2(x * 2.2f, y * 1.8f));
        foreach (var path in template.EnemyPaths.Append(template.Path))
            for (var i = 0; i < path.Length; i++)
            {
                // The remainder joins the last point to the first, so every route is treated as a
                // closed loop.
                var (from, to) = (path[i], path[(i + 1) % path.Length]);
                // A stretch of 4 units gives points at 0, 1.6 and 3.2; its end is added as the
                // start of the next one. Where both ends coincide the distance is 0 and the loop
                // does not run, so nothing is divided by zero.
                for (float at = 0; at < Vector2.Distance(from, to); at += KeepFreeStep)
                    places.Add(Vector2.Lerp(from, to, at / Vector2.Distance(from, to)));
            }
        return places;
    }
}

/// <summary>What of a map is shown: nothing outside of it, and at once so many times as much as usual.</summary>
public sealed class MapEdges : Component
{
    /// <summary>
    /// Build uses Watched where the template has it and the full Size otherwise, so this can differ
    /// from the area that the scenery fills.
    /// </summary>
    public Vector2 Size;
    /// <summary>
    /// Build replaces this with the View of the template; 1 holds only where nobody sets it.
    /// </summary>
    public float Width = 1;
}
