/*
 * Builds and runs the village ball. Register adds Build to the templates at load, and OnStart
 * remembers where the ball lies. From then on OnFrame compares its place with that of the frame
 * before: movement turns and changes the picture, while stillness adds up in Rest until PutBack
 * returns the ball. Contacts matter only in a room, where they either hand the master role to the
 * kicker or let the master put the ball back.
 */
namespace Orvantis.Game;

/// <summary>The ball of the village: whoever kicks it moves it for all.</summary>
public sealed class Ball : Component
{
    const float FramesOfSpeed = 0.2f, Still = 1e-10f;
    const int Frames = 8;

    /// <summary>Seconds until a lost ball is put back.</summary>
    public static float resetBallPositionTime = 180;

    public SpriteView sprRend;

    readonly Sprite?[] sprites = new Sprite?[Frames];
    Body rb = null!;
    Vector2 preRbPos, ballStartPos;
    float samePosTime, curFrameFloat;

    [AtLoad]
    static void Register()
    {
        resetBallPositionTime = 180;
        Templates.Add("Etc/Ball", Build);
    }

    static SceneObject Build()
    {
        // One view object goes both into the Picture child and into the Ball's sprRend, so what
        // Ball changes is what the child draws.
        var picture = new SpriteView { SortLayer = BattleLayers.Characters };
        return new("Ball")
        {
            Layer = Layers.Of(BattleLayers.Bodies),
            Components = [new Body { Mass = 0.3f, Drag = 1.4f }, new Collider { Shape = Shape.Circle(0.28f) }, new RoomView(), new Ball { sprRend = picture }],
            Children =
            [
                new("Shadow")
                {
                    LocalPosition = new(0, -0.22f, 0),
                    LocalScale = new(0.5f, 0.22f, 1),
                    Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Fx/shadow"), SortLayer = BattleLayers.Shadows }],
                },
                new("Picture") { LocalScale = new(0.6f), Components = [picture] },
            ],
        };
    }

    public override void OnCreate()
    {
        rb = Need<Body>();
        for (var i = 0; i < Frames; i++)
            sprites[i] = Assets.Get<Sprite>($"Etc/ball-soccer-{i}");
        sprRend.Sprite = sprites[0];
    }

    public override void OnStart()
    {
        if (LevelManager.Instance?.levelItemsParent is { } level)
            SceneObject.AttachTo(level);
        // Both start equal, so the first frame sees no movement that nobody made.
        ballStartPos = preRbPos = Position.XY();
    }

    public override void OnFrame()
    {
        var place = Position.XY();
        var way = place - preRbPos;
        if (way.LengthSquared() < Still)
            Rest(place);
        else
        {
            samePosTime = 0;
            sprRend.SceneObject.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
            // Adds speed times 0.2 pictures per frame: at 5 units a second that is one whole
            // picture. The remainder by 8 keeps the index within 0 to 7, and a clock that stands
            // still must not be divided by.
            if (Clock.Delta > 0)
                curFrameFloat = (curFrameFloat + way.Length() / Clock.Delta * FramesOfSpeed) % Frames;
            sprRend.Sprite = sprites[(int)curFrameFloat];
        }
        preRbPos = place;
    }

    void Rest(Vector2 place)
    {
        samePosTime += Clock.Delta;
        // A ball that already lies at its start is left alone, or it would be put back and sparkle
        // again and again.
        if (samePosTime > resetBallPositionTime && Vector2.DistanceSquared(place, ballStartPos) > Still)
            PutBack();
    }

    void PutBack()
    {
        MovePosition(ballStartPos.X, ballStartPos.Y);
        ShowAni();
    }

    public void MovePosition(float x, float y)
    {
        // Without this the ball would roll on from its new place with the old speed.
        rb.Velocity = default;
        Position = new(x, y, 0);
    }

    public void ShowAni() => SceneObject.DOSparkleDescendantsAndSelf(0.5f, 1, ease: Ease.InCubic);

    public override void OnContactStart(Collider other)
    {
        if (!User.IsMulti)
            return;

        // A kicker who is already master falls through to the second branch, which asks about the
        // touched zone instead.
        if (other.SceneObject.GetAbove<RoomView>() is { Owner: { IsMasterClient: false } kicker })
            PhotonNetworkManager.instance.ForceSwitchMasterToPlayer(kicker);
        else if (RoomService.IsMasterClient && other.IsTrigger && (other.Name.StartsWith("PointOfEntry") || other.Name.StartsWith("OutterTriggers")))
            PutBack();
    }
}
