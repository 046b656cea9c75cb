/*
 * Builds a drone from one of several looks, given by index from 0 to Count - 1; another index
 * throws. The look chooses paint, size and hat.
 */
namespace Orvantis.Game;

/// <summary>Five looks of the drone: the better it is, the larger, and each has found a hat of its own.</summary>
public static class DroneLook
{
    /// <summary>
    /// The order counts, since size grows with the index. Paint is joined to the asset name, so an
    /// empty one loads the plain Rig/drone.
    /// </summary>
    static readonly (string Paint, string? Hat)[] looks =
    [
        ("", null),
        (":FF7A62=7FD86E 6F8BFF=9FE88E 3442A8=2F9A66", "Rig/hats/leaf"),
        (":FF7A62=C583FF 6F8BFF=D8A8FF 3442A8=7338D6", "Rig/hats/helm"),
        (":FF7A62=FFC544 6F8BFF=FFE08A 3442A8=DE6E2A", "Rig/hats/crystal"),
        (":FF7A62=FF6F9C 6F8BFF=FFA8C4 3442A8=BC2A82", "Fx/boss-crown"),
    ];

    public static int Count => looks.Length;

    public static SceneObject Build(int look)
    {
        var (paint, hat) = looks[look];
        var view = new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/drone" + paint) };
        // Look 0 has scale 0.8 and look 4 has 1.12.
        var drone = new SceneObject($"Variant{look}") { LocalScale = new(0.8f + 0.08f * look), Components = [view] };
        if (hat is not null)
        {
            // As a child the hat grows with the drone, while OnBone ties it to the bone "pod".
            drone.Children.Add(new("Hat")
            {
                LocalScale = new(0.42f),
                Components = [new SpriteView { Sprite = Assets.Get<Sprite>(hat), Order = 1 },
                    new OnBone { view = view, bone = "pod", place = new(-0.04f, 0.27f) }],
            });
        }
        return drone;
    }
}
