/*
 * Writes name, title and guild over a hero. ShowLabels finds the labels and fills them, from the
 * user record for the player's own hero and from room properties for another member's. The own
 * hero then listens to the user's events, and each change is passed on to the methods that write
 * it, through the room if there is one. HideLabels ends that listening, and FlipLabels works each
 * frame against the turning of the model.
 */
namespace Orvantis.Game;

// Name and guild over a hero's head.
public partial class Character
{
    Label? nickNameText, guildNameText;
    /// <summary>
    /// Name and title share one label but change apart, so the last of each is kept: when a new
    /// title comes, WriteName still has the name to go with it.
    /// </summary>
    string cachedNickNameStr = "", cachedCalledTitleKey = "", tempGuildName = "";
    int tempGuildMarkIdx = -1;
    bool isFollowingPlayer;

    void ShowLabels()
    {
        nickNameText = ShowLabel("NickName");
        guildNameText = ShowLabel("GuildName");
        // One label is enough to go on, as each writer checks its own for null.
        if (nickNameText is null && guildNameText is null || User.instance is not { userInfo: { } record } user)
            return;

        if (IsMine)
        {
            // Called directly and not sent: each side fills the labels of its own copy from the
            // source it has.
            ChangeName_(record.userNickName ?? "");
            ChangeCalledTitleKey_(record.calledTitleKey ?? "");
            ChangeGuildName_(user.GetGuildName(), user.GetGuildMarkIdx());
            // Remembered so that HideLabels removes the handlers once, and only where they were
            // added.
            isFollowingPlayer = true;
            user.EventChangeNickName += OnChangeNickName;
            user.eventChangeCalledTitleKey += OnChangeCalledTitleKey;
            user.eventChangeGuildInfo += OnChangeGuildInfo;
        }
        else if (View?.Owner is { } owner)
        {
            ChangeName_(owner.NickName);
            ChangeCalledTitleKey_(PhotonNetworkManager.instance.GetPlayerProperty<string>(owner, PlayerProp.CalledTitleKey) ?? "");
            ChangeGuildName_(
                PhotonNetworkManager.instance.GetPlayerProperty<string>(owner, PlayerProp.GuildName) ?? "",
                PhotonNetworkManager.instance.GetPlayerProperty<int>(owner, PlayerProp.GuildMarkIdx));
        }
    }

    Label? ShowLabel(string name)
    {
        if (CharacterModel?.Find(name) is not { } place)
            return null;

        place.Active = UIToggleButton.AreSignsShown;
        return place.Get<Label>();
    }

    /// <summary>Stops following the player's own names.</summary>
    void HideLabels()
    {
        if (!isFollowingPlayer || User.instance is not { } user)
            return;

        isFollowingPlayer = false;
        user.EventChangeNickName -= OnChangeNickName;
        user.eventChangeCalledTitleKey -= OnChangeCalledTitleKey;
        user.eventChangeGuildInfo -= OnChangeGuildInfo;
    }

    public void OnChangeNickName(string nickname)
    {
        // The room's nickname has to change too: SetBusy writes it, and ShowSpeechBubble_ drops
        // chat whose name differs from it.
        if (User.IsMulti)
            RoomService.SetNickName(nickname);
        SendOrCall(nameof(ChangeName_), nickname, static (me, name) => me.ChangeName_(name));
    }

    public void OnChangeCalledTitleKey(string? calledTitleKey) =>
        SendOrCall(nameof(ChangeCalledTitleKey_), calledTitleKey ?? "", static (me, key) => me.ChangeCalledTitleKey_(key));

    public void OnChangeGuildInfo(GuildInfo? guildInfo)
    {
        // Read from the user and not from the argument, so a null guildInfo needs no case of its
        // own here.
        var (name, mark) = (User.instance.GetGuildName(), User.instance.GetGuildMarkIdx());
        if (User.IsMulti)
            SendToAll(nameof(ChangeGuildName_), name, mark);
        else
            ChangeGuildName_(name, mark);
    }

    [RoomMessage]
    public void ChangeName_(string nickname)
    {
        cachedNickNameStr = nickname;
        WriteName(cachedNickNameStr, cachedCalledTitleKey, "");
    }

    [RoomMessage]
    public void ChangeCalledTitleKey_(string calledTitleKey)
    {
        cachedCalledTitleKey = calledTitleKey;
        WriteName(cachedNickNameStr, cachedCalledTitleKey, "");
    }

    void WriteName(string nickname, string? titleKey, string sign)
    {
        if (nickNameText is not null)
            nickNameText.Text = User.NickNameWithCalledTitleToStr(GuildTexts.Plain(nickname), titleKey) + sign;
    }

    [RoomMessage]
    public void ChangeGuildName_(string guildName, int guildMarkIdx)
    {
        if (guildNameText is not null)
            guildNameText.Text = User.GuildNameStr(guildName, guildMarkIdx, "", "");
    }

    /// <summary>
    /// Name and mark arrive one at a time, so each call stores its half and writes it together with
    /// the half kept from before.
    /// </summary>
    public void ChangeGuildNameFromPlayerPorp(string guildName) => ChangeGuildName_(tempGuildName = guildName, tempGuildMarkIdx);
    public void ChangeGuildMarkFromPlayerPorp(int guildMarkIdx) => ChangeGuildName_(tempGuildName, tempGuildMarkIdx = guildMarkIdx);

    /// <summary>Marks the name of one who is away.</summary>
    public void SetBusy(bool busy)
    {
        if (nickNameText is null || View?.Owner is not { } owner)
            return;

        var titleKey = PhotonNetworkManager.instance.GetPlayerProperty<string>(owner, PlayerProp.CalledTitleKey);
        // With busy false the same line is written without the sign, which is how the sign goes
        // away.
        WriteName(owner.NickName, titleKey, busy ? " " + "<size=4><color=#FFFEC3>(자리비움)</color></size>".LC() : "");
    }

    /// <summary>The model turns, its letters don't.</summary>
    void FlipLabels()
    {
        if (Orientation2D is not { } facing || nickNameText is null && guildNameText is null)
            return;

        var side = facing.IsFacingRight ? 1 : -1;
        Flip(nickNameText, side);
        Flip(guildNameText, side);
    }

    static void Flip(Label? label, int side)
    {
        // Acts only when the sign of X is wrong, so it can run each frame: facing left turns 1
        // into -1 once, and after that the two agree. Multiplying keeps the label's size.
        if (label is not null && MathF.Sign(label.SceneObject.LocalScale.X) != side)
            label.SceneObject.LocalScale *= new Vector3(-1, 1, 1);
    }
}
