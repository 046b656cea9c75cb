namespace Orvantis.VisualFx;

/// <summary>One axis of a throw: positions in world units, v and a for each step of a sixtieth.</summary>
public sealed class Physics2DProp(float start, float velocity, float acceleration, int stepsPerTimeUnit)
{
    public float start = start, velocity = velocity, acceleration = acceleration, value = start;
    public float v = velocity / stepsPerTimeUnit, a = acceleration / (stepsPerTimeUnit * stepsPerTimeUnit);

    internal float At(float time) => start + (0.5f * time * time * acceleration + velocity * time);

    internal void Step(float friction)
    {
        v = friction * (v + a);
        value += v;
    }

    internal void StepBack(float friction)
    {
        value -= v;
        v = v / friction - a;
    }

    internal void Move(float way)
    {
        start += way;
        value += way;
    }
}

/// <summary>Throws an object through the plane; with friction it bounces lower and lower on its ground line.</summary>
public sealed class Physics2DTween
{
    const int _stepsPerTimeUnit = 60;
    static readonly List<Physics2DTween> allTweens = [];

    /// <summary>Callers link it to objects and add calls of their own.</summary>
    public Tween? tween;
    public readonly Physics2DProp xProp, yProp;
    public readonly float groundY;
    readonly SceneObject _target;
    readonly float _friction;
    int _step;

    /// <summary>Degrees from the right, counter-clockwise; friction is the part of speed lost each step; no ground line is the height of the start.</summary>
    public Physics2DTween(SceneObject target, float duration, float angle, float velocity, float friction = 0, float acceleration = 20, float aAngle = -90,
        float groundY = float.NaN)
    {
        _target = target;
        _friction = 1 - friction;
        var place = target.Position;
        this.groundY = float.IsNaN(groundY) ? place.Y : groundY;
        var (sin, cos) = MathF.SinCos(angle * 0.017453292f);
        var (sinA, cosA) = MathF.SinCos(aAngle * 0.017453292f);
        xProp = new(place.X, cos * velocity, cosA * acceleration, _stepsPerTimeUnit);
        yProp = new(place.Y, sin * velocity, sinA * acceleration, _stepsPerTimeUnit);
        tween = Tween.Run(0, duration, duration, onUpdate).Ease(Ease.Linear).Target(target).OnComplete(onCompleteTween);
        allTweens.Add(this);
    }

    [AtLoad]
    static void StaticInit() => allTweens.Clear();

    public void onUpdate(float time)
    {
        var moment = _stepsPerTimeUnit * time;
        var steps = (int)moment - _step;
        _step += steps;
        var (x, y) = _friction == 1 ? (xProp.At(time), yProp.At(time)) : Step(steps, moment % 1);

        // Between two steps it may be shown below the ground twice, but it bounces once.
        if (y < groundY)
        {
            if (steps != 0)
                (yProp.velocity, yProp.v) = (-yProp.velocity, -yProp.v);
            y = groundY;
        }
        _target.Position = new(x, y, _target.Position.Z);
    }

    (float X, float Y) Step(int steps, float rest)
    {
        for (; steps > 0; steps--)
        {
            xProp.Step(_friction);
            yProp.Step(_friction);
        }
        for (; steps < 0 && _friction != 0; steps++)
        {
            xProp.StepBack(_friction);
            yProp.StepBack(_friction);
        }
        return (xProp.value + rest * xProp.v, yProp.value + rest * yProp.v);
    }

    public void onCompleteTween() => allTweens.Remove(this);

    public void Kill()
    {
        if (tween is not { IsActive: true })
            return;

        tween.Kill();
        tween = null;
        allTweens.Remove(this);
    }

    public void AddStartX(float value) => xProp.Move(value);
    public void SetStartX(float value) => xProp.start = xProp.value = value;

    /// <summary>The oldest throw of that object, or null.</summary>
    public static Physics2DTween? FindTweenByTarget(SceneObject target) => allTweens.Find(thrown => thrown._target == target);

    /// <summary>Forgets throws whose object is gone or switched off.</summary>
    public static void ValidateTweens() => allTweens.RemoveAll(thrown => thrown._target == null || !thrown._target.InPlay);
}

public static class Physics2DTweenExtension
{
    public static Physics2DTween DOPhysics2DTween(this SceneObject target, float duration, float angle, float velocity, float friction = 0,
        float acceleration = 20, float aAngle = -90, float groundY = float.NaN) =>
        new(target, duration, angle, velocity, friction, acceleration, aAngle, groundY);
}
