namespace Orvantis.Game;

/// <summary>One sight that comes with a creation.</summary>
public sealed record EffectCreator
{
    public enum PositionType { Creator, CurTarget, AllSplashed, Sender, TargetPosition, CurTargetGlow }
    public enum BodyType { Bottom, Center, Top }

    public Effect? effectTemplate;
    public PositionType positionType;
    public Vector3 offSet;
    public BodyType bodyType;

    /// <summary>Ends together with what was created.</summary>
    public bool isLink;
}

/// <summary>One sight that stays on a target while an effect lasts.</summary>
public sealed record DurationEffetCreator
{
    public SceneObject? duraitonEffectTemplate;
    public Vector3 effectOffSet;
    public EffectCreator.BodyType bodyType;
}
