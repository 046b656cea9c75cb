namespace Orvantis.Game;

/// <summary>Fallen monsters burst into sparks where their animation says so; a return shows them again.</summary>
public sealed class Vanishing : Component
{
    public Effect? sight;
    public Vector3 offset;

    SkeletonView? view;

    public override void OnCreate()
    {
        view = SceneObject.GetBelow<SkeletonView>();
        if (view is not null)
            view.Happened += OnMoment;
    }

    public override void OnDestroy()
    {
        if (view is not null)
            view.Happened -= OnMoment;
    }

    void OnMoment(string moment)
    {
        if (moment != "gone" || SceneObject.GetAbove<Character>() is not { } character)
            return;

        if (sight is not null && BattleFx.IsShown)
            Effect.Spawn(sight, character.Position + offset, Quaternion.Identity, null);
        FadeObject.Of(character.SceneObject).DOFadeOut(0.15f);
    }
}
