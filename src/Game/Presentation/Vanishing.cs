namespace Orvantis.Game;

/// <summary>Fallen monsters burst into sparks where their animation says so; a return shows them again.</summary>
public sealed class Vanishing : Component
{
    public Effect? sight;
    public Vector3 offset;

    public override void OnCreate()
    {
        if (SceneObject.GetBelow<SkeletonView>() is { } view)
            view.Happened += OnMoment;
    }

    void OnMoment(string moment)
    {
        if (moment != "gone" || SceneObject.GetAbove<Character>() is not { } character)
            return;

        if (sight is not null && BattleFx.IsShown)
            Effect.Spawn(sight, character.Position + offset, Quaternion.Identity, null);
        FadeObject.Of(character.SceneObject).DOFadeOut(0.15f);
        character.remainFadeOutTime = 0; // to fade again he would show up first
    }
}
