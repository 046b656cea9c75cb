namespace Orvantis.Game;

/// <summary>Holds the maps that the hero has seen lately; each is built when he first goes there.</summary>
public sealed class MapShelf : Component
{
    const int MostMaps = 4;

    [Manager]
    public static MapShelf? Instance;

    public SceneObject? Get(ChapterCsvData chapter)
    {
        if (string.IsNullOrEmpty(chapter.template))
            return null;

        var maps = SceneObject.Children;
        var map = SceneObject.Find(MapBuilder.NameOf(chapter));
        if (map is null)
        {
            if (maps.Count >= MostMaps)
                Forget();
            maps.Add(map = MapBuilder.Build(chapter));
        }
        else
            map.SiblingIndex = int.MaxValue;
        return map;
    }

    /// <summary>The one that was visited longest ago and is not shown.</summary>
    void Forget()
    {
        foreach (var map in SceneObject.Children)
            if (!map.Active && map != LevelManager.Instance?.currentBackground)
            {
                map.Destroy();
                return;
            }
    }
}
