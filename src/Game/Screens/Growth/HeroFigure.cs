/*
 * Builds a scaled hero skeleton and keeps it dressed in the costumes that the user has equipped.
 * The view sits in a child object, so the scale applies to the figure and not to the outer object
 * with its size. OnCreate dresses it at once and subscribes Dress to costume changes and game
 * starts, while OnEnable starts the idle loop.
 */
namespace Orvantis.Game;

/// <summary>The player's hero on a screen, in what he wears.</summary>
public sealed class HeroFigure : Component
{
    public SkeletonView view;

    readonly List<string> hidden = [];

    public static SceneObject Build(float scale = 0.5f)
    {
        var hero = new HeroFigure { view = new() { Data = Assets.Get<SkeletonData>("Rig/hero") } };
        return new("HeroFigure")
        {
            UiRect = new() { Size = new(200, 160) },
            Children =
            [
                new("Figure")
                {
                    UiRect = new() { Size = default, AnchorMin = new(0.5f, 0), AnchorMax = new(0.5f, 0) },
                    LocalScale = new(scale, scale, 1),
                    Components = [hero.view],
                },
            ],
            Components = [hero],
        };
    }

    public override void OnCreate()
    {
        Dress();
        User.instance.eventChangeEquippedCostume += Dress;
        User.instance.eventStartGame += Dress;
    }

    public override void OnEnable() => view.Play("idle", loop: true);

    /// <summary>
    /// Needs a skeleton, a costume list and at least one worn id that CostumeCsvData knows;
    /// otherwise the figure keeps the look it has.
    /// </summary>
    void Dress()
    {
        if (view.Skeleton is { } figure && User.instance?.userInfo.myEquippedCostumes is { } costumes
            && Array.Exists(costumes, static worn => worn is not null && CostumeCsvData.dict.ContainsKey(worn)))
            CostumeSkin.Wear(figure, CostumeSkin.Compose(figure, costumes, hidden), hidden);
    }
}
