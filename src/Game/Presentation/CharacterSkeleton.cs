/*
 * Puts costumes on figures shown on a screen. CharacterSkeletonSkin keeps a skeleton and a list of
 * costumes, and RefreshSkeleton has CostumeSkin compose and wear them. CharacterSkeleton owns one
 * for the player's figure and refreshes it on the user's events. Setting costumes changes nothing
 * visible until RefreshSkeleton is called.
 */
namespace Orvantis.Game;

/// <summary>Dresses one figure of a screen in anybody's costumes.</summary>
public sealed class CharacterSkeletonSkin
{
    /// <summary>
    /// Reused at each refresh: Compose clears and fills it, and Wear reads it right after.
    /// </summary>
    readonly List<string> willHideSlotList = [];

    public Skeleton? skeleton;
    public string?[]? equippedCostumes;

    public void Init(Skeleton? skeleton, string?[]? equippedCostumes) => (this.skeleton, this.equippedCostumes) = (skeleton, equippedCostumes);
    public void SetEquippedCostumes(string?[]? equippedCostumes) => this.equippedCostumes = equippedCostumes;

    public void RefreshSkeleton()
    {
        if (skeleton is not null && equippedCostumes is not null && equippedCostumes.Any(static id => !string.IsNullOrEmpty(id)))
            CostumeSkin.Wear(skeleton, CostumeSkin.Compose(skeleton, equippedCostumes, willHideSlotList), willHideSlotList);
    }
}

/// <summary>The player's own figure on a screen, or a preview of what he might wear.</summary>
public sealed class CharacterSkeleton : Component
{
    readonly CharacterSkeletonSkin skeletonSkin = new();

    public SkeletonView skeletonGraphic;
    public string pose = "idle";

    public override void OnCreate()
    {
        // Without a user there is nothing to follow or wear; the figure then only plays its pose.
        if (User.instance is not { } user)
            return;

        user.eventChangeEquippedCostume += OnChangeEquippedCostume;
        user.eventStartGame += OnStartGame;
        // The skin keeps the array it is given here, and OnChangeEquippedCostume reads that one
        // again; only OnStartGame fetches it anew from the user.
        skeletonSkin.Init(skeletonGraphic.Skeleton, user.userInfo?.myEquippedCostumes);
        RefreshSkeleton();
    }

    public override void OnEnable() => skeletonGraphic.Play(pose, loop: true);

    /// <summary>Another record may have come with the sign-in.</summary>
    void OnStartGame()
    {
        SetEquippedCostumes(User.instance.userInfo.myEquippedCostumes);
        RefreshSkeleton();
    }

    public void OnChangeEquippedCostume() => RefreshSkeleton();
    public void SetEquippedCostumes(string?[] equippedCostumes) => skeletonSkin.SetEquippedCostumes(equippedCostumes);
    public void RefreshSkeleton() => skeletonSkin.RefreshSkeleton();
}
