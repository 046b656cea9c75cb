namespace Orvantis.Game;

/// <summary>On a very wide screen the plates stay where the eye still reaches them.</summary>
sealed class BattleBoard : Component
{
    const float Widest = 1600;

    float room;

    public override void OnEnable() => Fit();
    public override void OnLateFrame() => Fit();

    void Fit()
    {
        var now = SceneObject.Parent?.UiRect?.Size.X ?? 0;
        if (now == room)
            return;

        room = now;
        var border = MathF.Max(0, (now - Widest) / 2);
        (SceneObject.UiRect!.OffsetMin, SceneObject.UiRect.OffsetMax) = (new(border, 0), new(-border, 0));
    }
}
