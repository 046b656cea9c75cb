/*
 * Shakes an object by a chain of short random tweens, each starting the next when its position
 * tween completes. DOWiggle records the rest pose, takes the first step at once and sets a timer
 * if a duration is given. The chain ends through DOWiggleStop, called by the timer, by a caller or
 * by a step grown too weak, and EndWiggle then drops the entry and reports. The dictionary holds
 * the one current wiggle of an object.
 */
namespace Orvantis.VisualFx;

/// <summary>The wiggle: small random steps around a rest pose, for a while, until stopped, or dying away.</summary>
public static partial class TweenZvExtension
{
    static readonly Dictionary<SceneObject, WiggleUserData> _wiggleObjUserDatas = [];

    /// <summary>The promise resolves with the callback's argument when the wiggle ends; dur -1 has no end.</summary>
    public static Promise<object?>? DOWiggle(this SceneObject element, float dur = -1, Action<object?>? callback = null, object? callbackParams = null,
        float amp = 1, float falloff = 1, float termmin = 0.03f, float termmax = 0.1f, bool ignoreTimeScale = false)
    {
        // The old wiggle must be put back to rest before wigglePrepare reads the pose, or its
        // momentary offset would become the new rest pose. Its callback is skipped, but its
        // promise still resolves.
        if (_wiggleObjUserDatas.TryGetValue(element, out var old) && old.wiggleing)
            DOWiggleStop(element, 0, dontUseWiggleCallback: true);

        wigglePrepare(element);
        var data = _wiggleObjUserDatas[element];
        (data.wiggleing, data.wiggleCallback, data.wiggleCallbackParams) = (true, callback, callbackParams);
        __wiggleInternal(element, termmin, termmax, amp, falloff, falloff, ignoreTimeScale);
        // The first step may already have ended the wiggle, when falloff lies within 0.1 of zero;
        // the callback has then run and there is no promise to hand out.
        if (!data.wiggleing)
            return null;

        if (dur > 0)
            data.wiggleTimer = new Sequence().Then(dur).Real(ignoreTimeScale).OnComplete(() =>
            {
                // Cleared first, so that DOWiggleStop doesn't try to kill the timer that is just
                // completing.
                data.wiggleTimer = null;
                if (element != null)
                    DOWiggleStop(element, 0.2f, ignoreTimeScale);
            });
        return data.wigglePromise;
    }

    /// <summary>
    /// With the default 0.7 the steps have strengths 0.7, 0.49, 0.34, 0.24, 0.17 and 0.12; the
    /// seventh, 0.08, falls below the limit and ends it.
    /// </summary>
    public static Promise<object?>? DOWiggleFalloff(this SceneObject element, float amp = 1, float falloff = 0.7f, Action<object?>? callback = null,
        object? callbackParams = null, bool ignoreTimeScale = false) =>
        DOWiggle(element, -1, callback, callbackParams, amp, falloff, ignoreTimeScale: ignoreTimeScale);

    /// <summary>Remembers the pose as it is now.</summary>
    public static void wigglePrepare(SceneObject element)
    {
        var place = element.LocalPosition;
        _wiggleObjUserDatas[element] = new()
        {
            wiggle_ori_x = place.X,
            wiggle_ori_y = place.Y,
            wiggle_ori_scale = element.LocalScale.X,
            wiggle_ori_rotation = element.LocalAngles.Z,
        };
    }

    /// <summary>One step; it starts the next, weaker by constFalloff.</summary>
    public static void __wiggleInternal(SceneObject e, float termmin, float termmax, float amp, float falloff, float constFalloff, bool ignoreTimeScale)
    {
        var seconds = Chance.Range(termmin, termmax);
        if (MathF.Abs(falloff) <= 0.1f)
        {
            DOWiggleStop(e, 0, ignoreTimeScale);
            return;
        }
        if (!_wiggleObjUserDatas.TryGetValue(e, out var data))
            return;

        // The reach is 3 units for a Graphic and 0.03 for other objects, times falloff; amp is
        // applied in the MoveTo call.
        var unit = (e.Get<Graphic>() != null ? 3 : 0.03f) * falloff;
        var offset = new Vector2(Chance.Range(-unit, unit), Chance.Range(-unit, unit));
        var scale = Chance.Range(1 - 0.07f * amp * falloff, 1 + 0.001f * amp * falloff);
        var turn = Chance.Range(-3 * falloff, 3 * falloff);
        data.MoveTo(e, amp * offset, scale, amp * turn, seconds, ignoreTimeScale).OnComplete(() =>
        {
            // Goes on only if this very data is still current; after a stop or restart the old
            // chain dies here.
            if (_wiggleObjUserDatas.GetValueOrDefault(e) == data)
                __wiggleInternal(e, termmin, termmax, amp, falloff * constFalloff, constFalloff, ignoreTimeScale);
        });
    }

    /// <summary>Back to the rest pose over stopDur; also kills every other tween of the object.</summary>
    public static void DOWiggleStop(this SceneObject element, float stopDur = 0.2f, bool ignoreTimeScale = false, bool dontUseWiggleCallback = false)
    {
        if (!_wiggleObjUserDatas.TryGetValue(element, out var data))
            return;

        data.wiggleTimer.SafeKill();
        Tween.KillOf(element);
        if (stopDur > 0)
        {
            data.MoveTo(element, default, 1, 0, stopDur, ignoreTimeScale).OnComplete(() => EndWiggle(element, data, dontUseWiggleCallback));
            return;
        }
        data.Rest(element);
        EndWiggle(element, data, dontUseWiggleCallback);
    }

    /// <summary>
    /// Clears the flag and the entry before the callback, so the callback may start a new wiggle on
    /// the same object. The position tween signals the end, so the other two are forced to their
    /// end values here.
    /// </summary>
    static void EndWiggle(SceneObject element, WiggleUserData data, bool dontUseWiggleCallback)
    {
        data.wiggleing = false;
        data.tweenScale.SafeKill(complete: true);
        data.tweenRot.SafeKill(complete: true);
        _wiggleObjUserDatas.Remove(element);
        if (!dontUseWiggleCallback)
            data.wiggleCallback?.Invoke(data.wiggleCallbackParams);
        data.wigglePromise.Resolve(data.wiggleCallbackParams);
    }
}
