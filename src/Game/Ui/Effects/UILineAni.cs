/*
 * UILineAni sends both ends of a line along the same path, the second one later, so that a streak
 * seems to fly. It then switches its object off, and OnDisable kills the tweens and collapses the
 * line. SimpleGraphic is separate and draws one coloured quad.
 */
namespace Orvantis.Game;

/// <summary>A line that shoots from one point to another and is gone.</summary>
public sealed class UILineAni : Component
{
    const float FlightPart = 0.2f, TailPart = 0.6f;

    public Line line;
    public Tween? tween0, tween1;

    public override void OnCreate() => line ??= Need<Line>();
    public override void OnEnable() => Rest();

    public override void OnDisable()
    {
        tween0.SafeKill();
        tween1.SafeKill();
        Rest();
    }

    /// <summary>
    /// With dur at 1 the first end arrives at 0.2 s, the second leaves at 0.6 s and arrives at 0.8
    /// s, and the object goes off at 1 s.
    /// </summary>
    public void ShowAni(Vector2 from, Vector3 to, float dur = 1)
    {
        var start = new Vector3(from, 0);
        (line.Points[0], line.Points[1]) = (start, start);
        tween0 = Fly(0, start, to, dur, 0);
        tween1 = Fly(1, start, to, dur, TailPart * dur);
        this.ZvDelayCallIgnoreTimescale(dur, () => SceneObject.Active = false);
    }

    Tween Fly(int end, Vector3 from, Vector3 to, float dur, float delay) =>
        Tween.Run(0, 1, FlightPart * dur, way => line.Points[end] = Vector3.Lerp(from, to, way)).Ease(Ease.OutExpo).After(delay).Real();

    void Rest()
    {
        // ShowAni and Fly write points by index, so two of them must exist before any flight.
        while (line.Points.Count < 2)
            line.Points.Add(default);
        (line.Points[0], line.Points[1]) = (default, default);
    }
}

/// <summary>One texture over its rectangle.</summary>
public sealed class SimpleGraphic : MeshGraphic
{
    protected override void Build(MeshBuilder mesh)
    {
        var rect = SceneObject.UiRect!.Rect;
        mesh.Corner(rect.Min, new(0, 0), Color);
        mesh.Corner(new(rect.Min.X, rect.Max.Y), new(0, 1), Color);
        mesh.Corner(rect.Max, new(1, 1), Color);
        mesh.Corner(new(rect.Max.X, rect.Min.Y), new(1, 0), Color);
        // The corners go round the rectangle in order, so both triangles share the diagonal from 0
        // to 2 and wind the same way.
        mesh.Triangle(0, 1, 2);
        mesh.Triangle(2, 3, 0);
    }
}
