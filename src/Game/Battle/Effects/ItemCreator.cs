namespace Orvantis.Game;

/// <summary>Makes the same thing each time, whoever is meant.</summary>
public sealed class ItemCreator : SceneObjectCreator
{
    public CreatedStuff itemPref;

    public override CreatedStuff? Create(SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition, CreateInfo? createInfo) =>
        Scene.Current.Add(itemPref.SceneObject.Copy()).Need<CreatedStuff>();
}
