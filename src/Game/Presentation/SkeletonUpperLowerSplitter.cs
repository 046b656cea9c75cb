/*
 * Splits a figure over two skeleton views by emptying, on each view, the slots that belong to the
 * other. OnCreate links the views and calls Refresh, which first restores the slots and then has
 * RefreshHideOnly hide them again according to the lists and the three show flags.
 */
namespace Orvantis.Game;

/// <summary>A hero is two views of one figure, so that legs and arms can differ: each part shows on exactly one of them.</summary>
public sealed partial class SkeletonUpperLowerSplitter : Component
{
    static readonly string[] upperBodyList =
    [
        "Hair", "Hair_Tail", "Hair_T_G", "Head", "Head_G", "Head_BG", "Head_1", "Arm_R", "Arm_R_G", "Hand_R", "Hand_R_G",
        "Arm_L", "Arm_L_G", "Hand_L", "Hand_L_G", "B", "Body", "Body_G", "Shoulder_R",
    ];

    static readonly string[] lowerBodyList = ["Waist", "Waist_G", "Leg_R", "Foot_R", "Foot_R_G", "Leg_L", "Foot_L", "Foot_L_G", "Hair_B"];

    /// <summary>
    /// Worn and carried things on the upper view. They follow showOthers, not showUpper.
    /// </summary>
    static readonly string[] otherUpperList =
    [
        "Acc", "Hat", "Acc_G", "Hat_G", "Weapon", "Balloon", "Balloon_G", "Balloon_line_1", "Balloon_line_2", "Balloon_line_3",
        "Weapon_G", "Weapon_R", "Weapon_L", "Weapon_L_G", "Dress", "HeadAcc", "Acc_Body", "Acc_Body_G",
    ];

    static readonly string[] otherLowerList = ["Cloak", "Tail", "Tail_G", "Wing_R", "Wing_L", "Wing_B_G"];

    public SkeletonView skeletonUpper, skeletonLower;
    public bool showUpper = true, showLower = true, showOthers = true;

    public override void OnCreate()
    {
        skeletonUpper.LowerHalf = skeletonLower;
        Refresh();
    }

    /// <summary>Every part back on its own view.</summary>
    public void Refresh()
    {
        // Must come before the hiding: Hide throws the attachments away, and only this brings them
        // back. A show flag set to true again therefore needs Refresh; RefreshHideOnly is not
        // enough.
        skeletonUpper.Skeleton?.SlotsToRest();
        skeletonLower.Skeleton?.SlotsToRest();
        RefreshHideOnly();
        // Restoring the slots also put the balloon's bone in question, so the next late frame sets
        // it to its rest position.
        triggerResetBalloon |= skeletonUpper.Skeleton?.FindAttachment("Balloon", "skin") is not null;
    }

    /// <summary>Hides what belongs to the other view, and brings nothing back.</summary>
    public void RefreshHideOnly()
    {
        Hide(skeletonLower, upperBodyList);
        Hide(skeletonLower, otherUpperList);
        Hide(skeletonUpper, lowerBodyList);
        Hide(skeletonUpper, otherLowerList);
        if (!showUpper)
            Hide(skeletonUpper, upperBodyList);
        if (!showLower)
            Hide(skeletonLower, lowerBodyList);
        if (showOthers)
            return;

        Hide(skeletonUpper, otherUpperList);
        Hide(skeletonLower, otherLowerList);
    }

    static void Hide(SkeletonView view, string[] slots)
    {
        // Names the skeleton does not have are passed over, so figures without a tail or wings
        // need no lists of their own.
        foreach (var name in slots)
            if (view.Skeleton?.FindSlot(name) is { } slot)
                (slot.Attachment, slot.Color) = (null, slot.Color with { A = 0 });
    }
}
