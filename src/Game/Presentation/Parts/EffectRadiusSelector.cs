namespace Orvantis.Game;

/// <summary>For bodies up to that radius.</summary>
public sealed record RadiusElement
{
    public SceneObject sceneObject;
    public float minRadius;
}

/// <summary>Shows the form of an effect that fits the body which bears it.</summary>
public sealed class EffectRadiusSelector : Component
{
    public List<RadiusElement> radiusElements = [];

    public override void OnEnable()
    {
        var body = SceneObject.Parent?.Parent?.Parent?.Get<Collider>();
        var fitting = body is null ? null : radiusElements.Find(element => element.minRadius >= body.Bounds.Width / 2);
        foreach (var element in radiusElements)
            element.sceneObject.Active = ReferenceEquals(element, fitting);
    }
}
