/*
 * Moves the balloon's bone each late frame and lays its strings. OnLateFrame finds the slots once,
 * resets the balloon when it has vanished or Refresh has asked for it, and calls Swing while it is
 * seen. Swing adds up a spring towards the rest position, some wind and the drag from Trail, and
 * then DrawString spans the pieces from the new position to the anchor. OnChangeFaceDirection
 * carries the state over when the figure is mirrored.
 */
namespace Orvantis.Game;

// The balloon sways, trails behind who walks, and hangs on three pieces of string.
public sealed partial class SkeletonUpperLowerSplitter
{
    const float Springing = 0.5f, Sway = 0.066f, Drag = 0.077f, LongestMove = 0.5f, DegreesOfRadian = 57.295776f;

    /// <summary>
    /// A slot the skeleton lacks stays null, and DrawBoneLine passes over it.
    /// </summary>
    readonly Slot?[] strings = new Slot?[3];
    Slot? balloon, glow;
    CharacterMovement? movement;
    /// <summary>
    /// The anchor is the lower end of the string. The place is the spring's own position, without
    /// wind and drag, which are added only when the bone is moved.
    /// </summary>
    Vector2 anchor, rest, place, speed, drag;
    /// <summary>
    /// The radius is the strength of the wind from 0 to 1; the move times are seconds of walking,
    /// capped at LongestMove.
    /// </summary>
    float radius, moveTime, moveTimeX, faceDir = 1;
    bool isKnown, showBalloon, triggerResetBalloon;

    public override void OnLateFrame()
    {
        if (!isKnown)
            LookUp();
        if (balloon is null)
            return;

        // Hide clears both the attachment and the alpha, so a balloon hidden by the splitter
        // counts as unseen here.
        var isSeen = balloon.Color.A > 0 && balloon.Attachment is not null;
        if (isSeen != showBalloon)
        {
            showBalloon = isSeen;
            // Only vanishing asks for a reset, so the next appearance starts from the rest height
            // with no wind.
            triggerResetBalloon |= !isSeen;
        }
        if (triggerResetBalloon)
        {
            (triggerResetBalloon, radius, place) = (false, 0, new(0, rest.Y));
            MoveBalloon(rest);
        }
        if (showBalloon)
            Swing();
    }

    void LookUp()
    {
        isKnown = true;
        if (skeletonUpper.Skeleton is not { } skeleton)
            return;

        for (var i = 0; i < strings.Length; i++)
            strings[i] = skeleton.FindSlot($"Balloon_line_{i + 1}");
        (balloon, glow) = (skeleton.FindSlot("Balloon"), skeleton.FindSlot("Balloon_G"));
        anchor = strings[0]?.Bone.Position ?? default;
        if (balloon is not null)
            rest = balloon.Bone.Position * new Vector2(0.9f, 1);
        movement = SceneObject.GetAbove<CharacterMovement>();
    }

    void MoveBalloon(Vector2 to)
    {
        balloon!.Bone.Position = to;
        if (glow is not null)
            glow.Bone.Position = to;
    }

    void Swing()
    {
        place = Spring(place, rest, ref speed, Clock.SmoothDelta);
        Trail();
        // The wind takes two seconds to reach full strength after a reset.
        radius = MathF.Min(1, radius + Clock.Delta * 0.5f);
        // The remainder keeps the number small enough for a float to still show the steps between
        // frames.
        var time = (float)(Clock.Now % 10000);
        // At full strength a noise of 0 gives -0.066 and a noise of 1 gives 0.066.
        var wind = new Vector2(zv.noise(time) - 0.5f, zv.noise(0, time) - 0.5f) * 2 * Sway * radius;
        MoveBalloon(place + wind * new Vector2(faceDir, 1) + drag);
        DrawString();
    }

    void Trail()
    {
        if (movement is null)
            return;

        var back = Math.Clamp(Clock.Delta, 0, 1);
        moveTime = movement.IsMoving() ? MathF.Min(LongestMove, moveTime + Clock.Delta) : float.Lerp(moveTime, 0, back * 2);
        if (movement.IsHorizontalMoving())
        {
            moveTimeX = MathF.Min(LongestMove, moveTimeX + Clock.Delta);
            // Grows to 0.077 after half a second of walking sideways.
            drag = new(moveTimeX * 2 * Drag, 0);
        }
        else
        {
            moveTimeX = float.Lerp(moveTimeX, 0, back * 2);
            drag = Vector2.Lerp(drag, default, back * 1.2f);
        }
    }

    /// <summary>Hangs through while he stands, and is taut while he walks.</summary>
    void DrawString()
    {
        var top = balloon!.Bone.Position - new Vector2(0, 0.08f);
        // 1 while he stands, 0 after half a second of walking; at 0 both joints lie on the
        // straight line from top to anchor.
        var slack = 1 - 2 * moveTime;
        // With top (0, 1), anchor (1, 0) and slack 1 the joint moves from (0.33, 0.67) to (0.13,
        // 0.62), so the string sags.
        var first = top + (anchor - top) * 0.33f + new Vector2(0.2f * slack * (top.X - anchor.X), 0.05f * slack * (anchor.Y - top.Y));
        var second = top + (anchor - top) * 0.66f + new Vector2(0.3f * slack * (top.X - anchor.X), 0.05f * slack * (anchor.Y - top.Y));
        DrawBoneLine(strings[0], top + new Vector2(0.004f, 0.01f), first, 9.3f);
        DrawBoneLine(strings[1], first + new Vector2(0.001f), second - new Vector2(0.001f), 9.7f, -2.5f);
        DrawBoneLine(strings[2], second, anchor, 11.5f);
    }

    /// <param name="stretch">Scale of the piece for one world unit.</param>
    static void DrawBoneLine(Slot? piece, Vector2 start, Vector2 end, float stretch, float turn = 0)
    {
        if (piece is null)
            return;

        var way = end - start;
        piece.Bone.Position = start;
        piece.Bone.Rotation = MathF.Atan2(way.Y, way.X) * DegreesOfRadian + turn;
        piece.Bone.Scale = new(way.Length() * stretch, 1);
    }

    /// <summary>Arrives without swinging over.</summary>
    static Vector2 Spring(Vector2 from, Vector2 to, ref Vector2 speed, float seconds)
    {
        if (seconds <= 0)
            return from;

        var omega = 2 / Springing;
        var x = omega * seconds;
        // Close to e to the power of -x: a frame of 1/60 second gives x = 0.067 and decay 0.936.
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var change = from - to;
        var pull = (speed + omega * change) * seconds;
        speed = (speed - omega * pull) * decay;
        return to + (change + pull) * decay;
    }

    /// <summary>1 right, -1 left. The whole figure is mirrored; the balloon stays where it was in the world and swings over.</summary>
    public void OnChangeFaceDirection(float faceDir)
    {
        if (this == null || balloon is null)
            return;

        this.faceDir = faceDir;
        // Undoes the mirroring for the balloon's own picture. Below, X is negated because the same
        // point of the world has the opposite X in the mirrored figure; the drag counts, since it
        // was part of what was seen.
        balloon.Bone.Scale = new(faceDir, 1);
        (place.X, speed.X, moveTimeX) = (-place.X - drag.X, -speed.X, 0);
        // Places the balloon at once instead of leaving it at its old bone position until the next
        // late frame.
        OnLateFrame();
    }
}
