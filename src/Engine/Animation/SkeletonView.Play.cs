/*
 * Turns playing animations into bone poses. Play puts a playback on one of two tracks, Advance
 * moves them on in time, and Pose writes them in order into the pose array, copies that to the
 * bones and then dresses the slots. The array keeps its content between calls, because Play hands
 * it to a track that may have to freeze it as the start of a new fade.
 */
namespace Orvantis.Engine;

public sealed partial class SkeletonView
{
    const float Fade = 0.12f;

    readonly Track[] tracks = [new(), new()];
    BonePose[] pose = [];
    float speedFromAnimator = 1;
    bool isReal;

    /// <summary>Blends over the given seconds, or over those of the animation; track 1 lies over track 0.</summary>
    public void Play(string animation, bool loop = false, float? blend = null, int track = 0)
    {
        if (data?.Find(animation) is not { } motion)
            return;

        // A crowd that comes at once would breathe in step.
        var isFirstIdle = loop && motion.Name == "idle" && tracks[track].Now == null;
        var playback = new Playback(animation, motion, loop) { Time = isFirstIdle ? Chance.Range(0, motion.Length) : 0 };
        tracks[track].Play(playback, blend ?? motion.Blend, pose);
    }

    /// <summary>Name of what plays, or null.</summary>
    public string? Playing(int track = 0) => tracks[track].Now?.Name;

    public void ClearTracks()
    {
        foreach (var track in tracks)
            track.Clear();
    }

    internal void JumpTo(float time)
    {
        if (tracks[0].Now is { } playback)
            playback.Time = time;
    }

    internal void Follow(Animator animator) => (speedFromAnimator, isReal) = (animator.Speed, animator.Real);

    internal void Advance()
    {
        var delta = (isReal ? Clock.RealDelta : Clock.Delta) * Speed * speedFromAnimator;
        // Pace changes the motion but not its fade: at pace 2 and a delta of 0.1 the playback gets
        // 0.2, the fade 0.1.
        foreach (var track in tracks)
            track.Advance(delta * PaceOf(track.Now?.Motion), delta, tell);
        // A motion that ends on track 1 fades out to uncover track 0; one that ends on track 0
        // stays.
        if (tracks[1].Now is { IsOver: true })
            tracks[1].Play(null, Fade, pose);
        Blink(delta);
    }

    float PaceOf(FigureMotion? motion)
    {
        if (motion is not { Walks: true })
            return Tempo;

        var pace = motion.Pace * Swing * MathF.Abs(SceneObject.WorldScale.X);
        // An owner walking at 3 with a pace of 2 plays the steps 1.5 times as fast; the checks
        // also keep zero out of the division.
        return GroundSpeed > 0 && pace > 0 ? GroundSpeed / pace : 1;
    }

    /// <summary>Puts the pose on now, not at the animation point of the frame.</summary>
    public void Refresh() => Pose();

    /// <summary>From keys to bones; two halves of a body take over each other's bones.</summary>
    internal void Pose()
    {
        if (Skeleton is not { } skeleton)
            return;

        WritePose();
        var other = lowerHalf.Alive() ?? upperHalf.Alive();
        // Poses are matched by bone index, which holds only when both halves share the same data.
        if (other is not null && !ReferenceEquals(other.data, data))
            other = null;
        // Written anew here, so the result does not depend on which half is posed first.
        other?.WritePose();

        for (var i = 0; i < pose.Length; i++)
        {
            var bone = skeleton.BoneAt(i);
            // A view that has an upper half is itself the legs and keeps the lower bones;
            // otherwise it keeps the rest.
            var isMine = other is null || bone.Info.IsLower == upperHalf is not null;
            bone.Put(isMine ? pose[i] : other!.pose[i]);
        }
        skeleton.IsMoved = true;
        ShowSlots(skeleton);
    }

    void WritePose()
    {
        Array.Fill(pose, BonePose.Rest);
        foreach (var track in tracks)
            track.Write(pose, Swing);
    }

    void ShowSlots(Skeleton skeleton)
    {
        for (var i = 0; i < skeleton.Slots.Count; i++)
            (skeleton.SlotAt(i).Shown, skeleton.SlotAt(i).Tint) = (null, Color.White);

        if (isBlinking)
            skeleton.SlotAt(data!.FaceSlot).Shown = ClosedEyes;
        foreach (var track in tracks)
            track.Now?.Dress(skeleton);
    }
}
