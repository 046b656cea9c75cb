namespace Orvantis.Game;

// What stays behind when the hero moves on.
public partial class LevelManager
{
    const string PoolMark = "[SimpleObjectPooler]";

    /// <summary>Real seconds: he has to be gone before the next map makes him anew, also when the game stands still for a late answer.</summary>
    const float HeroLeavesAfter = 0.35f;

    /// <summary>Of what stands on the level; pools lie there, too.</summary>
    static bool IsMonster(SceneObject thing) => thing.Tag != "Player" && !thing.Name.Contains(PoolMark);

    /// <summary>As they stand now, so that any of them may go meanwhile.</summary>
    internal List<SceneObject> Monsters() => levelItemsParent.Alive()?.Children.Where(IsMonster).ToList() ?? [];

    public void RemoveAllObject(bool includePlayer)
    {
        ClearLevel(static thing =>
        {
            // What belongs to a room goes with it.
            if (thing.Get<RoomView>() is not { ViewID: > 0 })
                thing.Destroy();
        });
        DestroyAIPlayerAll(true);
        if (!includePlayer)
            return;

        foreach (var own in new[] { curPlayer, curDrone.Alive() })
            if (own is not null)
                ZvPunPool.DestroyObject(own.SceneObject);
        Players.Clear();
    }

    /// <summary>Before play goes on in a room.</summary>
    public void DestroyObjectsInSingleGame(bool delayDestroyPlayer)
    {
        if (curPlayer is { } hero)
            lastCurPlayerPosition = hero.Position.XY();
        foreach (var child in levelItemsParent.Alive()?.Children.ToArray() ?? [])
            if (child.Tag == "Player" && delayDestroyPlayer)
                child.ZvDelayCallIgnoreTimescale(HeroLeavesAfter, () => child.Destroy());
            else if (child.Tag == "Player")
                child.Destroy();
        ClearLevel(static thing => thing.Destroy());
        DestroyAIPlayerAll(false);
    }

    void ClearLevel(Action<SceneObject> remove)
    {
        foreach (var child in levelItemsParent.Alive()?.Children.ToArray() ?? [])
        {
            if (child.Tag == "Player")
                continue;
            if (child.Name.Contains(PoolMark))
                child.Children.ToList().ForEach(static pooled => pooled.Active = false);
            else
                remove(child);
        }
        foreach (var drop in pickableItemsParent.Alive()?.Children.ToArray() ?? [])
            ZvPunPool.DestroyObjectByTemplateForClient(drop);
        PoolObject<Effect>.DisableAll();
    }
}
