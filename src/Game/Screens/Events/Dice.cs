namespace Orvantis.Game;

/// <summary>A die that tumbles in space and is shown by pictures of it from all sides. A fast roll names its face at once and only shows it.</summary>
public sealed partial class Dice : Component
{
    const int Columns = 16;
    const float Degrees = 180 / MathF.PI, Step = 22.5f;

    [Manager]
    public static Dice? Instance;

    public Image img, diceShadow;

    /// <summary>A folder of "Etc" with its pictures.</summary>
    public string diceImgResourcesPath = "dice";

    /// <summary>The picture: its roll about its own axis, and how far that axis leans; 4 is level.</summary>
    public int xIdx, yIdx = 4;

    /// <summary>Its own axes in the world.</summary>
    public Vec vecX = new(1, 0, 0), vecY = new(0, 1, 0);
    public float rotX, rotY, rotZ;

    /// <summary>It lies still.</summary>
    public bool diced = true;
    public bool noEventDiceRollEnd;
    public readonly EngineEvent eventDiceRollStart = new(), eventDiceColiisionGround = new();
    public readonly EngineEvent<int> eventDiceRollEnd = new();
    public DiceObj diceObj;
    public IReadOnlyList<Sprite> sprites = [];

    /// <summary>A die in the air can be thrown again by a tap, so often.</summary>
    public float touchThresholdZ = 1;
    public int touchLimitCount = 3, touchCount, collisionGroundCount;

    /// <summary>There are no pictures: it never moves.</summary>
    public bool errored;

    public override void OnCreate()
    {
        diceObj = new();
        diceObj.init(this);
        sprites = Assets.All<Sprite>("Etc/" + diceImgResourcesPath);
        if (errored = sprites.Count == 0)
            throw new InvalidOperationException("주사위 이미지 리소스 패스를 입력하세요");

        img.Sprite = sprites[0];
        Get<Button>()?.Clicked.Add(OnTap);
    }

    public override void OnFrame()
    {
        if (errored || diced)
            return;

        diceObj.update();
        drawDice();
        if (diceObj.IsStill)
            End();
    }

    /// <summary>Turns its axes right-handed about that pivot, in radians.</summary>
    public void rotateDice(Vec pivot, float angle)
    {
        if (angle == 0)
            return;

        var n = pivot.normalize();
        var (sin, cos) = MathF.SinCos(angle);
        (vecX, vecY) = (Turn(vecX), Turn(vecY));

        Vec Turn(Vec v) => v.mul(cos).add(n.cross(v).mul(sin)).add(n.mul(n.dot(v) * (1 - cos))).normalize();
    }

    public void drawDice()
    {
        vecY.z = Math.Clamp(vecY.z, -1, 1);
        var tilt = MathF.Asin(vecY.z);
        var flat = new Vec(vecY.x, vecY.y, 0).normalize();
        var yaw = Acos(flat.y) * (flat.x > 0 ? -1 : 1);
        var side = vecX.rotateZ(-yaw).rotateX(-tilt); // as if its axis pointed up the screen
        var roll = Acos(side.x) * (side.z > 0 ? -1 : 1);
        (rotX, rotY, rotZ) = (tilt * Degrees, roll * Degrees, yaw * Degrees);

        yIdx = Nearest(rotX / Step) + 4;
        xIdx = (Nearest((rotY - 180) / -Step) + 8) % Columns;
        // With its axis towards the player or away, the roll is a turn of the picture.
        var turn = yIdx switch { 8 => -rotY, 0 => rotY, _ => 0 };
        if (yIdx is 0 or 8)
            xIdx = 0;

        img.Sprite = sprites[xIdx + Columns * yIdx];
        SceneObject.LocalAngles = SceneObject.LocalAngles with { Z = Nearest((turn - rotZ) / Step) * Step };
        var size = 1 + diceObj.z / 10;
        SceneObject.LocalScale = new(size);
        diceShadow.SceneObject.UiRect!.AnchoredPosition = new(diceObj.x + 5 + 2.5f * diceObj.z, -5 - diceObj.y - 2.5f * diceObj.z);
        diceShadow.SceneObject.LocalScale = new(1 / ((size - 1) * 0.25f + 1));

        static float Acos(float value) => MathF.Acos(Math.Clamp(value, -1, 1));
        static int Nearest(float value) => (int)MathF.Round(value);
    }

    internal void HitGround()
    {
        if (collisionGroundCount++ == 0 && !diced && !noEventDiceRollEnd)
            eventDiceColiisionGround.Raise();
    }

    /// <summary>The face on top; none between two faces.</summary>
    public int? Face => (xIdx, yIdx) switch { (0, 4) => 1, (4, 4) => 2, (0, 8) => 3, (0, 0) => 4, (12, 4) => 5, (8, 4) => 6, _ => null };

    void End()
    {
        diced = true;
        if (Face is not { } face)
            _InternalRoll();
        else if (!noEventDiceRollEnd)
            eventDiceRollEnd.Raise(face);
    }
}
