/*
 * Starts sparkles on scene objects, skeleton views and whole trees of objects, and holds the
 * arithmetic for squashing a size. The public methods check power saving and null, pack their
 * settings into a SparkleLook and call Play, which finds or creates the Sparkle kept for that key
 * in the shared dictionary. The entry is removed by a callback when the sparkle has run, and
 * ForgetDestroyed sweeps out those whose object is gone. The tree variants go through SparkleAll,
 * which calls DOSparkle for one object after another.
 */
namespace Orvantis.VisualFx;

/// <summary>The sparkle: an object jumps in size and colour and springs back to its rest.</summary>
public static partial class TweenZvExtension
{
    /// <summary>By scene object, or by view for skeletons; an entry goes when its sparkle has run to its end.</summary>
    static readonly Dictionary<EngineObject, Sparkle> sparkles = [];
    /// <summary>
    /// How many entries the last sweep left; ForgetDestroyed derives from it when the next sweep is
    /// due.
    /// </summary>
    static int sparklesAfterSweep;

    /// <summary>Null in power saving; maxScale caps the growth over the rest size, -1 does not.</summary>
    public static Sequence? DOSparkle(this SceneObject? _this, float duration = 0.3f, float scale = 1.15f,
        SquashOption squashOption = SquashOption.None, Color? color = null, float targetFlashAmount = 1, Ease ease = Ease.OutQuad,
        float delay = 0, SparkleMode mode = SparkleMode.FlashShader, bool ignoreTimeScale = false, float maxScale = -1,
        bool linkSceneObject = true, bool noPowerSaving = false)
    {
        // Checked before the null test, so in power saving a null object gives no warning either.
        if (isPowerSaving && !noPowerSaving)
            return null;

        if (_this == null)
        {
            Log.Warn("DOSparkle _this is null");
            return null;
        }
        // A Graphic wins over a SpriteView. With neither, drawable stays null and the sparkle is
        // played all the same.
        Drawable? drawable = _this.Get<Graphic>();
        drawable ??= _this.Get<SpriteView>();
        var look = new SparkleLook(duration, scale, maxScale, squashOption, color ?? Color.White, targetFlashAmount, ease, delay, mode, ignoreTimeScale);
        return Play(_this, _this, drawable, null, look, linkSceneObject);
    }

    public static Sequence? DOSparkleSkeleton(this SkeletonView? _this, float duration = 0.3f, float scale = 1.15f,
        SquashOption squashOption = SquashOption.None, Color? color = null, float targetFlashAmount = 1, Ease ease = Ease.OutQuad,
        float delay = 0, SparkleMode mode = SparkleMode.FlashShader, bool ignoreTimeScale = false, float maxScale = -1,
        bool linkSceneObject = true, bool noPowerSaving = false)
    {
        if (isPowerSaving && !noPowerSaving)
            return null;

        if (_this == null)
        {
            Log.Warn("DOSparkleSkeleton _this is null");
            return null;
        }
        var look = new SparkleLook(duration, scale, maxScale, squashOption, color ?? Color.White, targetFlashAmount, ease, delay, mode, ignoreTimeScale);
        // A view that has no skeleton yet answers null without a warning, unlike a null view.
        return _this.Skeleton is { } skeleton ? Play(_this, _this.SceneObject, _this, skeleton, look, linkSceneObject) : null;
    }

    /// <summary>
    /// Reuses the Sparkle already stored under the key, so a second call during a running sparkle
    /// reaches the same object. In that case owner, drawable and skeleton are not used again,
    /// except owner for the link.
    /// </summary>
    static Sequence Play(EngineObject key, SceneObject owner, Drawable? drawable, Skeleton? skeleton, in SparkleLook look, bool link)
    {
        if (!sparkles.TryGetValue(key, out var sparkle))
        {
            // Sweeping just before an insert keeps the dictionary from growing without end through
            // entries whose callback never ran.
            ForgetDestroyed();
            sparkles[key] = sparkle = new(owner, drawable, skeleton);
        }
        var sequence = sparkle.Play(look, () => sparkles.Remove(key));
        return link ? sequence.SetLinkDefault(owner) : sequence;
    }

    /// <summary>
    /// Skips the sweep until the count reaches twice what the last one left, plus 100. Starting
    /// from 0 the first sweep comes at 100 entries; if 40 survive it, the next comes at 180. This
    /// keeps the cost of a full pass small per added entry.
    /// </summary>
    static void ForgetDestroyed()
    {
        if (sparkles.Count < 2 * sparklesAfterSweep + 100)
            return;

        // Removing entries inside the loop is allowed here: Dictionary.Remove does not invalidate
        // a running enumerator in current .NET, whereas adding one would.
        foreach (var (key, sparkle) in sparkles)
            if (sparkle.IsGone)
                sparkles.Remove(key);
        sparklesAfterSweep = sparkles.Count;
    }

    public static Sequence? DOSparkleColorAdd(this SceneObject? _this, float duration = 0.3f, float scale = 1.15f,
        SquashOption squashOption = SquashOption.None, Color? color = null, float targetFlashAmount = 1, Ease ease = Ease.OutQuad,
        float delay = 0, SparkleMode mode = SparkleMode.ColorAddShader, bool ignoreTimeScale = false, float maxScale = -1,
        bool linkSceneObject = true, bool noPowerSaving = false) =>
        DOSparkle(_this, duration, scale, squashOption, color, targetFlashAmount, ease, delay, mode, ignoreTimeScale, maxScale, linkSceneObject, noPowerSaving);

    public static Sequence? DOSparkleSkeletonColorAdd(this SkeletonView? _this, float duration = 0.3f, float scale = 1.15f,
        SquashOption squashOption = SquashOption.None, Color? color = null, float targetFlashAmount = 1, Ease ease = Ease.OutQuad,
        float delay = 0, SparkleMode mode = SparkleMode.ColorAddShader, bool ignoreTimeScale = false, float maxScale = -1,
        bool linkSceneObject = true, bool noPowerSaving = false) =>
        DOSparkleSkeleton(_this, duration, scale, squashOption, color, targetFlashAmount, ease, delay, mode, ignoreTimeScale, maxScale,
            linkSceneObject, noPowerSaving);

    /// <summary>The root changes size and colour, all below it only their colour.</summary>
    public static List<Sequence>? DOSparkleDescendantsAndSelf(this SceneObject _this, float duration = 0.3f, float scale = 1.25f,
        SquashOption sqOption = SquashOption.None, Color? color = null, float targetFlashAmount = 1, Ease ease = Ease.OutQuad,
        float delay = 0, bool ignoreTimeScale = false, float maxScale = -1, SceneObject[]? excepts = null,
        bool linkSceneObject = true, bool noPowerSaving = false) =>
        SparkleAll(_this, scale, excepts, noPowerSaving, (target, size) => DOSparkle(target, duration, size, sqOption, color,
            targetFlashAmount, ease, delay, SparkleMode.FlashShader, ignoreTimeScale, maxScale, linkSceneObject, noPowerSaving));

    public static List<Sequence>? DOSparkleColorAddDescendantsAndSelf(this SceneObject _this, float duration = 0.3f, float scale = 1.25f,
        SquashOption sqOption = SquashOption.None, Color? color = null, float targetFlashAmount = 1, Ease ease = Ease.OutQuad,
        float delay = 0, bool ignoreTimeScale = false, float maxScale = -1, SceneObject[]? excepts = null,
        bool linkSceneObject = true, bool noPowerSaving = false) =>
        SparkleAll(_this, scale, excepts, noPowerSaving, (target, size) => DOSparkle(target, duration, size, sqOption, color,
            targetFlashAmount, ease, delay, SparkleMode.ColorAddShader, ignoreTimeScale, maxScale, linkSceneObject, noPowerSaving));

    /// <summary>
    /// Answers null in power saving, but an empty list when nothing could be played. Objects for
    /// which play answers null are left out of the list.
    /// </summary>
    static List<Sequence>? SparkleAll(SceneObject root, float scale, SceneObject[]? excepts, bool noPowerSaving, Func<SceneObject, float, Sequence?> play)
    {
        if (isPowerSaving && !noPowerSaving)
            return null;

        var sequences = new List<Sequence>();
        // With excepts null nothing is excluded. An excluded object drops out alone; those below
        // it are still visited. Only the root gets the real scale, the others a factor of 1,
        // because they already grow along with their parent.
        foreach (var target in root.GetAllBelow<SceneObject>())
            if (excepts?.Contains(target) != true && play(target, ReferenceEquals(target, root) ? scale : 1) is { } sequence)
                sequences.Add(sequence);
        return sequences;
    }

    /// <summary>Sets the size at once; oriScale is the rest size that maxScale caps.</summary>
    public static void Squash(this SceneObject transform, SquashOption squashOption, float scale, float maxScale = -1, Vector3 oriScale = default) =>
        transform.LocalScale = Squashed(transform.LocalScale, oriScale, squashOption, scale, maxScale);

    /// <summary>
    /// Pads both sizes with a Z of 1 to share the 3D arithmetic, then drops Z again. Whoever passes
    /// a maxScale must pass oriScale too, since a rest size of 0 would cap the growth at 0.
    /// </summary>
    public static void Squash(this Skeleton skeleton, SquashOption squashOption, float scale, float maxScale = -1, Vector2 oriScale = default) =>
        skeleton.Scale = Squashed(new(skeleton.Scale, 1), new(oriScale, 1), squashOption, scale, maxScale).XY();

    /// <summary>
    /// Multiplies the present size, not the rest size, so repeated calls build up unless capped. H
    /// widens X and narrows Y, V does the reverse, and other options grow both.
    /// </summary>
    internal static Vector3 Squashed(Vector3 now, Vector3 rest, SquashOption option, float scale, float maxScale)
    {
        var isCapped = maxScale != -1;
        return option switch
        {
            SquashOption.H => new(Grown(now.X, rest.X), Shrunk(now.Y, rest.Y), now.Z),
            SquashOption.V => new(Shrunk(now.X, rest.X), Grown(now.Y, rest.Y), now.Z),
            _ => new(Grown(now.X, rest.X), Grown(now.Y, rest.Y), now.Z * scale),
        };

        // The cap is measured from the rest size. With size and rest 1, scale 1.25 and maxScale
        // 1.2, Grown gives min(1.25, 1.2) = 1.2 and Shrunk gives max(0.8, 1 / 1.2) = about 0.83.
        float Grown(float size, float atRest) => isCapped ? MathF.Min(size * scale, atRest * maxScale) : size * scale;
        float Shrunk(float size, float atRest) => isCapped ? MathF.Max(size * (1 / scale), atRest / maxScale) : size * (1 / scale);
    }
}
