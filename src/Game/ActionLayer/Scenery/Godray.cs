/*
 * Shows light rays at the middle of the screen, fixed to the current background, and sends birds
 * across if asked. Show notes where camera and rays stand, and OnFrame measures from there when to
 * hide them. A rest or a rewind of the stage hides them too, through events that are held only
 * while enabled. Hiding switches the object off and then destroys it or hands it back to its pool.
 */
namespace Orvantis.Game;

/// <summary>Rays of light in the middle of the background, with birds that cross the screen; gone once the camera has moved on.</summary>
public sealed class Godray : Component
{
    const float BirdSize = 2;
    const int BirdKinds = 3;

    public Particles? godrayParticle;

    /// <summary>Birds with the skins "type1" to "type3".</summary>
    public ZvObjectPool? birdPool;
    public int birdCount = 10;

    /// <summary>1 or -1: to which side the birds look.</summary>
    public int direction = 1;

    /// <summary>As it was when it was last shown.</summary>
    public float mainCamStartWorldX, godrayStartWorldX, screenFullWidth;

    readonly List<Tween> flyTweens = [];
    Camera? mainCam;

    public override void OnEnable()
    {
        flyTweens.Clear();
        mainCam = BackgroundScroll.ViewCamera;
        if (StageSystem.instance is not { } stage)
            return;

        stage.eventOnStartRest.Add(Hide);
        stage.eventOnBackgroundRewindInternal.Add(Hide);
    }

    public override void OnDisable()
    {
        if (StageSystem.instance is { } stage)
        {
            stage.eventOnStartRest.Remove(Hide);
            stage.eventOnBackgroundRewindInternal.Remove(Hide);
        }
        // Completing a flight runs its callback, so birds still in the air are put away too.
        foreach (var flight in flyTweens)
            flight.Kill(complete: true);
        flyTweens.Clear();
    }

    public override void OnFrame()
    {
        // With a start at 10 and a width of 18 the camera hides the rays beyond 28. Without a
        // camera the first test is false, and only the rays' own drift to the left counts.
        if (mainCam.Alive()?.Position.X > mainCamStartWorldX + screenFullWidth || Position.X < godrayStartWorldX - screenFullWidth)
            Hide();
    }

    void Hide() => Show(false, false);

    public void Show(bool show, bool showBirds)
    {
        if (!show)
        {
            PutAway();
            return;
        }

        // Comes first because OnEnable looks up mainCam, which the start position below is read
        // from.
        SceneObject.Active = true;
        if (BackgroundScrollManager.Instance?.currentBackground.Alive() is { } background)
            SceneObject.AttachTo(background.SceneObject);
        var boundary = BackgroundScroll.GetWorldBoundary(0);
        Position = Position with { X = boundary.center.X };
        screenFullWidth = boundary.right.X - boundary.left.X;
        mainCamStartWorldX = mainCam.Alive()?.Position.X ?? 0;
        godrayStartWorldX = Position.X;
        // Half the span between the far points, which are taken 100 beyond either edge of the
        // screen, so that birds start and end outside the picture.
        if (showBirds)
            LetFly((boundary.rightFar.X - boundary.leftFar.X) / 2);
    }

    /// <summary>Leaving play gives a copy of a pool back by itself.</summary>
    void PutAway()
    {
        SceneObject.Active = false;
        // A copy without a pool is destroyed. A pooled one goes back below its pool, since Show
        // had hung it on a background.
        if (Get<ZvPooledObject>() is not { } pooled)
            SceneObject.Destroy();
        else if (pooled.ParentPool.Alive() is { } pool)
            SceneObject.AttachTo(pool.SceneObject);
    }

    void LetFly(float halfWay)
    {
        if (godrayParticle.Alive() is not { } rays || birdPool.Alive() is not { } pool)
            return;

        var middle = rays.Position;
        var start = middle + new Vector3(-halfWay, 2, -1);
        for (var i = 0; i < birdCount; i++)
        {
            var (height, kind, slowness) = (Chance.Unit, Chance.Unit, Chance.Unit);
            var end = middle + new Vector3(halfWay, 1 + 2 * height, -1);
            // The points at one and two thirds of the line are pushed aside at random, which bends
            // each flight differently; the end stays exact.
            Vector3[] way = [Vector3.Lerp(start, end, 1 / 3f) + Aside(), Vector3.Lerp(start, end, 2 / 3f) + Aside(), end];
            // An exhausted pool ends the loop; birds already sent fly on.
            if (!pool.TryGetNextObject(start, Quaternion.Identity, out var bird))
                return;

            bird.LocalScale = new(-BirdSize * direction, BirdSize, BirdSize);
            // A kind of 0.5 gives "type2"; the limit keeps a kind of exactly 1 from asking for a
            // fourth. An unknown skin leaves the present one on.
            if (bird.GetBelow<SkeletonView>()?.Skeleton is { } skeleton)
                skeleton.Skin = skeleton.Data.FindSkin($"type{Math.Min(BirdKinds, 1 + (int)(BirdKinds * kind))}") ?? skeleton.Skin;
            flyTweens.Add(Tween.Path(bird, way, 3 + slowness).Ease(Ease.Linear).OnComplete(() => bird.Active = false));
        }
    }

    /// <summary>
    /// A random direction in the XY plane with a random length up to 1; depth is left alone.
    /// </summary>
    static Vector3 Aside()
    {
        var length = Chance.Unit;
        var (sin, cos) = MathF.SinCos(MathF.Tau * Chance.Unit);
        return length * new Vector3(cos, sin, 0);
    }
}
