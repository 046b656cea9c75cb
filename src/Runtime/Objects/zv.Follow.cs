/*
 * Lets single properties of an object glide towards a number or towards the same property of
 * another object. zv.follow splits the joined names and hands each one to ZvUtilDriver, which
 * keeps one follower per object and property in _followDict. EaseFollowers goes through that
 * dictionary, drops followers whose object or target is gone and lets Ease move the others. A
 * follower that has arrived stays registered and sets off again when its target moves, until it is
 * removed or replaced.
 */
namespace Orvantis.Runtime;

/// <summary>One property of one object, as the key of its follower.</summary>
public sealed record ZvFollowerKey(SceneObject obj, string prop)
{
    public override string ToString() => $"[zvFollowerKey:{obj.Name},{prop}]";
}

/// <summary>Eases a property towards a value, or towards the same property of another object.</summary>
public sealed class ZvFollowerValue
{
    /// <summary>Part of the way left that it covers in a sixtieth of a second.</summary>
    public float sensi;
    /// <summary>
    /// Decides which target counts: targetValue if set, else targetObject, whose end also ends the
    /// follower.
    /// </summary>
    public bool isValueTarget;
    public SceneObject? targetObject;
    public float targetValue;
    public Action? onUpdateFunc;
    public Action? onEndFunc;
    /// <summary>
    /// Read back from the object after each write, so the test for arrival sees what the object
    /// really holds.
    /// </summary>
    public float currentValue;
    /// <summary>
    /// True while at rest on the target. Once the two differ it is cleared, and the next arrival
    /// calls onEndFunc again.
    /// </summary>
    public bool isEnd;

    public override string ToString() => $"[zvFollowerValue:{sensi},{isValueTarget},{targetObject?.Name},{targetValue}]";
}

public static partial class zv
{
    /// <summary>Properties are named as in <see cref="getPropValue"/>, several joined by points: "x.y".</summary>
    public static void follow(
        SceneObject obj, string props, SceneObject target, float sensi, Action? onUpdateFunc = null, Action? onEndFunc = null)
    {
        // Each name gets a follower of its own with the same callbacks: "x.y" calls onEndFunc
        // twice, once as each property arrives.
        foreach (var prop in props.Split('.'))
            zvUtil.addFollower(obj, prop, sensi, target, onUpdateFunc, onEndFunc);
    }

    public static void follow(
        SceneObject obj, string props, float value, float sensi, Action? onUpdateFunc = null, Action? onEndFunc = null)
    {
        foreach (var prop in props.Split('.'))
            zvUtil.addFollower(obj, prop, sensi, value, onUpdateFunc, onEndFunc);
    }

    /// <summary>
    /// Names must be those given to follow: the default stops "x" but not "localX".
    /// </summary>
    public static void stopFollow(SceneObject obj, string props = "x.y.z")
    {
        foreach (var prop in props.Split('.'))
            zvUtil.removeFollower(obj, prop);
    }

    /// <summary>0 for a name that it does not know.</summary>
    public static float getPropValue(SceneObject gameObj, string prop) => prop switch
    {
        "x" or "y" or "z" => gameObj.Position[Axis(prop)],
        "localX" or "localY" or "localZ" => gameObj.LocalPosition[Axis(prop)],
        "rotX" or "rotY" or "rotZ" => gameObj.Angles[Axis(prop)],
        "localRotX" or "localRotY" or "localRotZ" => gameObj.LocalAngles[Axis(prop)],
        "scaleX" or "scaleY" or "scaleZ" => gameObj.WorldScale[Axis(prop)],
        "localScaleX" or "localScaleY" or "localScaleZ" => gameObj.LocalScale[Axis(prop)],
        _ => 0,
    };

    /// <summary>The scale in the world can be read only.</summary>
    public static void setPropValue(SceneObject gameObj, string prop, float value)
    {
        // Names without a case here, "scaleX" among them, are passed over without a write.
        switch (prop)
        {
            case "x" or "y" or "z": gameObj.Position = With(gameObj.Position); break;
            case "localX" or "localY" or "localZ": gameObj.LocalPosition = With(gameObj.LocalPosition); break;
            case "rotX" or "rotY" or "rotZ": gameObj.Angles = With(gameObj.Angles); break;
            case "localRotX" or "localRotY" or "localRotZ": gameObj.LocalAngles = With(gameObj.LocalAngles); break;
            case "localScaleX" or "localScaleY" or "localScaleZ": gameObj.LocalScale = With(gameObj.LocalScale); break;
        }

        // Vector3 is a value, so v is a copy; the cases above must assign the result back to take
        // effect.
        Vector3 With(Vector3 v)
        {
            v[Axis(prop)] = value;
            return v;
        }
    }

    /// <summary>
    /// Only the last letter counts: "localScaleY" gives 'y' - 'x' = 1. Callers match the name
    /// first, so the result stays within 0 to 2.
    /// </summary>
    static int Axis(string prop) => char.ToLowerInvariant(prop[^1]) - 'x';
}

public sealed partial class ZvUtilDriver
{
    /// <summary>
    /// The key is a record and compares by content, so a newly made key for the same object and
    /// property finds the entry.
    /// </summary>
    readonly Dictionary<ZvFollowerKey, ZvFollowerValue> _followDict = [];

    public void addFollower(
        SceneObject obj, string prop, float sensi, SceneObject targetObject, Action? onUpdateFunc = null, Action? onEndFunc = null) =>
        addFollower(obj, prop, sensi, false, targetObject, 0, onUpdateFunc, onEndFunc);

    public void addFollower(
        SceneObject obj, string prop, float sensi, float targetValue, Action? onUpdateFunc = null, Action? onEndFunc = null) =>
        addFollower(obj, prop, sensi, true, null, targetValue, onUpdateFunc, onEndFunc);

    /// <summary>
    /// An earlier follower for the same key is replaced without a call of its onEndFunc.
    /// </summary>
    public void addFollower(
        SceneObject obj, string prop, float sensi, bool isValueTarget, SceneObject? targetObject, float targetValue,
        Action? onUpdateFunc, Action? onEndFunc) => _followDict[new(obj, prop)] = new()
        {
            sensi = sensi,
            isValueTarget = isValueTarget,
            targetObject = targetObject,
            targetValue = targetValue,
            onUpdateFunc = onUpdateFunc,
            onEndFunc = onEndFunc,
            currentValue = zv.getPropValue(obj, prop),
        };

    public void removeFollower(SceneObject obj, string prop) => _followDict.Remove(new(obj, prop));

    public void Dispose() => _followDict.Clear();

    void EaseFollowers()
    {
        // Dictionary allows Remove during enumeration, so dead entries can go inside the loop.
        foreach (var (key, follower) in _followDict)
            if (key.obj == null || !follower.isValueTarget && follower.targetObject == null)
                _followDict.Remove(key);
            else
                Ease(key.obj, key.prop, follower);
    }

    static void Ease(SceneObject obj, string prop, ZvFollowerValue follower)
    {
        var current = zv.getPropValue(obj, prop);
        var target = follower.isValueTarget ? follower.targetValue : zv.getPropValue(follower.targetObject!, prop);
        if (!follower.isEnd)
        {
            // With sensi 0.1 and a frame of 1/60 s, a value of 0 on its way to 10 goes to 1, then
            // 1.9. A frame of 1/30 s covers 0.2 of the way, and the clamp keeps a long frame from
            // overshooting.
            Move(current + (target - current) * zv.saturate(follower.sensi * Clock.Delta * 60));
            if (zv.almostEqual(follower.currentValue, target))
            {
                // Easing covers only a part of the rest each time, so the last bit is closed by
                // setting the target itself.
                Move(target);
                follower.isEnd = true;
                follower.onEndFunc?.Invoke();
            }
        }
        // A target that went on pulls it along again.
        else if (current != target)
            follower.isEnd = false;
        // Runs on every pass, at rest too, and after onEndFunc on the pass of arrival.
        follower.onUpdateFunc?.Invoke();

        void Move(float value)
        {
            zv.setPropValue(obj, prop, value);
            follower.currentValue = zv.getPropValue(obj, prop);
        }
    }
}
