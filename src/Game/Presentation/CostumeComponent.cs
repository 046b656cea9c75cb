/*
 * Dresses a hero in the world from costume places, the numbers that rooms carry. For the player's
 * own hero it follows the user's costume event and, in a multiplayer game, sends the set to the
 * room; RefCostume does the dressing on arrival. A hero of the AI is dressed once through
 * SetupForAI and does not follow the player.
 */
namespace Orvantis.Game;

/// <summary>Dresses a hero in the world, and lets the others of a room see it.</summary>
public partial class CostumeComponent : Component, IRoomEntryListener
{
    /// <summary>Upper and lower half, both of the same figure.</summary>
    public SkeletonView[] skeletonGraphics = [];
    public SkeletonUpperLowerSplitter? splitter;

    readonly List<string> willHideSlotList = [];
    Character? character;
    bool isFollowingPlayer;

    /// <summary>
    /// False while character is null, so OnStart must look up the character before asking.
    /// </summary>
    bool IsOwn => character is { isAi: false, IsMine: true };

    public override void OnStart()
    {
        character = SceneObject.GetAbove<Character>();
        if (!IsOwn || User.instance is not { } user)
            return;

        isFollowingPlayer = true;
        user.eventChangeEquippedCostume += OnChangeEquippedCostume;
        OnChangeEquippedCostume();
    }

    public override void OnDestroy() => StopFollowingPlayer();

    /// <summary>
    /// The flag makes this do nothing when no handler was added, so it may be called more than
    /// once.
    /// </summary>
    void StopFollowingPlayer()
    {
        if (isFollowingPlayer && User.instance is { } user)
            user.eventChangeEquippedCostume -= OnChangeEquippedCostume;
        isFollowingPlayer = false;
    }

    static int[] OwnCostumes() => CostumeSkin.ToPlaces(User.instance.userInfo?.myEquippedCostumes);

    public void OnChangeEquippedCostume()
    {
        var costumes = OwnCostumes();
        if (User.IsMulti && character?.View is { } view)
        {
            PhotonNetworkManager.instance.RPCForRoom(view, nameof(RefCostume), RoomTarget.All, costumes);
            // Kept as a property of the player as well, beside the message that dresses the
            // figure.
            PhotonNetworkManager.instance.SetPlayerProperty(RoomService.LocalPlayer, PlayerProp.EquippedCostumes, costumes);
        }
        else
            RefCostume(costumes);
    }

    public void OnPlayerEnteredRoom(RoomPlayer newPlayer)
    {
        // A newcomer was not there for earlier messages, so the owner of this hero sends the
        // present set to him alone.
        if (IsOwn && character?.View is { IsMine: true } view)
            PhotonNetworkManager.instance.RPCForRoom(view, nameof(RefCostume), newPlayer, OwnCostumes());
    }

    public void SetupForAI(BattleUserInfo battleUserInfo)
    {
        // Comes first, or a later change of the player's costumes would dress this hero too.
        StopFollowingPlayer();
        RefCostume(CostumeSkin.ToPlaces(battleUserInfo.myEquippedCostumes));
    }

    /// <summary>Wears a set as rooms carry it; nothing at all leaves the figure as it is drawn.</summary>
    [RoomMessage]
    public virtual void RefCostume(int[] intEquippedCostumes)
    {
        // An empty array counts as nothing worn, just like one full of -1.
        if (skeletonGraphics.Length == 0 || skeletonGraphics[0].Skeleton is not { } upper || Array.TrueForAll(intEquippedCostumes, static place => place < 0))
            return;

        splitter?.Refresh();
        // Composed once from the upper half and worn by both, which works because slot indexes
        // agree within one figure.
        var skin = CostumeSkin.Compose(upper, CostumeSkin.ToIds(intEquippedCostumes), willHideSlotList);
        foreach (var view in skeletonGraphics)
            if (view.Skeleton is { } skeleton)
                CostumeSkin.Wear(skeleton, skin, willHideSlotList);
        // Has to follow Wear, which sends the slots of both halves back to rest.
        splitter?.RefreshHideOnly();
    }
}
