/*
 * Keeps the figure blinking and runs the sitting routine as a chain of delayed calls.
 * StartEyeBlinkMode shuts the eyes, opens them after a moment and schedules itself again, with
 * both pending calls held in the eyeBlinkTween fields so that they can be cancelled. SitDown leads
 * through Sit, SpecialActionSwitch and SpecialAction1, which wait for lengths answered by
 * PlayFirst. SitUp clears isSitDown, and the later links test that flag before they play.
 */
namespace Orvantis.Game;

// Blinking, and what he does while he sits.
public sealed partial class SkeletonAniTrigger
{
    const string Face = "Head_1", OpenEyes = "Normal", ClosedEyes = "Closeeye", SpecialAction = "Sit_Action1_Play";
    const float Shut = 0.1f, BardPause = 0.5f;

    bool isSitDown;

    /// <summary>Calls that open the eyes again, and that start the next blink.</summary>
    int eyeBlinkTween1, eyeBlinkTween2;

    bool CanBlink => Figure?.FindAttachment(Face, ClosedEyes) is not null;
    bool IsBard => ownerAttr?.csvData?.uniqueId.StartsWith("bard", StringComparison.OrdinalIgnoreCase) == true;

    /// <summary>Open eyes are those of the worn head, with whatever face an animation makes.</summary>
    public void SetEmotion(string emotionName)
    {
        // A figure without the head slot is left alone, and so is the face when the figure lacks
        // the named attachment.
        if (Figure?.FindSlot(Face) is not { } face)
            return;

        if (emotionName == OpenEyes)
            face.Rest();
        else if (Figure.FindAttachment(Face, emotionName) is { } emotion)
            face.Attachment = emotion;
    }

    public void StartEyeBlinkMode()
    {
        if (skeletonAnimation.Alive() is { } view)
            view.Blinks = false;

        var nextTime = 2.5f + Chance.Unit;
        // In other animations the eyes are left as they are, but the check is scheduled again, so
        // blinking resumes by itself.
        if (!MayBlink(Playing))
        {
            eyeBlinkTween2 = zv.delayCall(nextTime, StartEyeBlinkMode);
            return;
        }

        SetEmotion(ClosedEyes);
        eyeBlinkTween1 = zv.delayCall(Shut, () =>
        {
            SetEmotion(OpenEyes);
            eyeBlinkTween2 = zv.delayCall(nextTime, StartEyeBlinkMode);
        });
    }

    /// <summary>
    /// Lower-casing lets both "Sit_normal" and "Sit_Normal" pass; null, when nothing plays, does
    /// not.
    /// </summary>
    static bool MayBlink(string? animation) => animation?.ToLowerInvariant() is
        "idle" or "move" or "run" or "sit_normal" or "sitdown_normal" or "situp_normal"
        or "sit_action1_switch" or "sit_actionn_switch" or "sit_action1_play" or "sit_actionn_play";

    public void StopEyeBlinkMode()
    {
        CancelBlink();
        SetEmotion(OpenEyes);
    }

    /// <summary>
    /// Either call may be the pending one, depending on whether the eyes are shut, so both are
    /// cancelled.
    /// </summary>
    void CancelBlink()
    {
        zv.cancelCall(eyeBlinkTween1);
        zv.cancelCall(eyeBlinkTween2);
    }

    public void SitDown(bool immediate)
    {
        isSitDown = true;
        if (immediate)
            Sit(immediate);
        else if (PlayFirst(false, null, "Sitdown_normal", "Sitdown_Normal") is { } seconds)
            this.DODelayCall(seconds, () => Sit(immediate));
    }

    /// <summary>Bards soon begin to play; others sit for a while.</summary>
    void Sit(bool immediate)
    {
        // With a seated animation of 2 seconds, a bard goes on after 0.5 and others after 5 to 7.
        if (PlaySeated(immediate ? 0 : null) is { } seconds)
            this.DODelayCall(IsBard ? BardPause : Chance.Range(seconds + 3, seconds + 5), SpecialActionSwitch);
    }

    float? PlaySeated(float? blend = null) => PlayFirst(true, blend, "Sit_normal", "Sit_Normal");

    public void SpecialActionSwitch()
    {
        // SitUp leaves delayed calls pending, so one may arrive when he already stands.
        if (!isSitDown)
            return;

        if (PlayFirst(false, null, "Sit_Action1_Switch", "Sit_ActionN_Switch") is { } seconds)
            this.DODelayCall(seconds, SpecialAction1);
        else
            SpecialAction1();
    }

    public void SpecialAction1()
    {
        // The order matters: the flag is tested before anything plays, and IsBard after the loop
        // has begun, so a bard stays in it.
        if (!isSitDown || PlayFirst(true, null, SpecialAction) is not { } seconds || IsBard)
            return;

        // A loop of 1.5 seconds runs for 3 to 6 before he sits quietly again.
        this.DODelayCall(Chance.Range(2 * seconds, 4 * seconds), () =>
        {
            if (isSitDown && PlaySeated() is not null)
                this.DODelayCall(Chance.Range(seconds + 3, seconds + 5), SpecialActionSwitch);
        });
    }

    public void SitUp(bool immediate)
    {
        isSitDown = false;
        if (Has("Situp_normal", "Situp_Normal") is not { } animation)
            return;

        if (immediate)
            Stand(immediate);
        else if (PlayFirst(false, null, animation) is { } seconds)
            this.DODelayCall(seconds, () => Stand(immediate));
    }

    void Stand(bool immediate)
    {
        // If he has begun to walk meanwhile, idle must not replace the walk.
        if (!isRunning)
            skeletonAnimation.Alive()?.Play("Idle", loop: true, immediate ? 0 : null);
    }

    string? Has(params ReadOnlySpan<string> animations)
    {
        foreach (var animation in animations)
            if (Figure?.Data.LengthOf(animation) is not null)
                return animation;
        return null;
    }

    /// <summary>Plays the first that the figure has and answers its length; null when it has none.</summary>
    float? PlayFirst(bool loop, float? blend, params ReadOnlySpan<string> animations)
    {
        if (Has(animations) is not { } animation)
            return null;

        // Has answers a name only when there is a figure, so the view and its data exist here.
        skeletonAnimation!.Play(animation, loop, blend);
        return Figure!.Data.LengthOf(animation);
    }
}
