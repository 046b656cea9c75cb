/*
 * Shows the player's guild with the controls that his rank allows, and lets him leave or dissolve
 * it. SetGuildInfo is the way in: it switches the controls by rank, fills them and opens the
 * popup. Saving compares the fields and joinType with the guild as it stands, so they must have
 * been filled from it first. Leaving and dissolving both end in Leave, which clears the guild in
 * User after the answer.
 */
using JoinType = Orvantis.Game.GuildSetUpPanel.JoinType;

namespace Orvantis.Game;

/// <summary>What the player may change of his guild, and his way out of it.</summary>
public sealed partial class PopupGuildManageGuild : BaseFrame
{
    const int Master = 0, SubMaster = 1;

    [Manager]
    public static PopupGuildManageGuild? instance;

    public GuildTextField inputGuildName, inputDesc, inputNotice;
    public RadioMenu joinTypeRadioMenu;
    public JoinType joinType;
    public Label textGuildName, textLevel, textMasterName, textHumanNum;
    public Button buttonOut, buttonDestroy, buttonSave;
    public GuildMarkPicker guildMark;

    /// <summary>In place of the mark, for members who can't choose it.</summary>
    public Image imageGuild;

    static User Player => User.instance;

    public override void OnCreate()
    {
        RefreshSetup();
        buttonOut.Clicked.Add(OnClickOut);
        buttonDestroy.Clicked.Add(OnClickDestroy);
        buttonSave.Clicked.Add(OnClickSave);
        joinTypeRadioMenu.eventSelectItem.Add(OnSelectItem);
    }

    /// <summary>Always the player's own guild, as his rank lets him see it.</summary>
    public void SetGuildInfo(GuildInfo guildInfo)
    {
        // The argument counts only while the player has no guildInfo of his own.
        var (guild, rank) = (Player.guildInfo ?? guildInfo, Player.GetMyGuildRank());
        var isOfficer = rank is Master or SubMaster;
        inputGuildName.SceneObject.Active = buttonDestroy.SceneObject.Active = rank == Master;
        buttonOut.SceneObject.Active = rank != Master;
        // The radio menu's parent is the row that also holds its caption, so both vanish together.
        inputDesc.SceneObject.Active = inputNotice.SceneObject.Active = joinTypeRadioMenu.SceneObject.Parent!.Active = isOfficer;
        guildMark.SceneObject.Active = buttonSave.SceneObject.Active = isOfficer;
        imageGuild.SceneObject.Active = !isOfficer;
        imageGuild.ShowMark(guild);
        // The name is filled for a sub-master too, though he can't see the field: saving checks it
        // for him as well, and would refuse an empty name or take a stale one for a change.
        if (isOfficer)
        {
            (inputGuildName.Text, inputDesc.Text, inputNotice.Text) = (guild.guildName ?? "", guild.guildDesc ?? "", guild.notice ?? "");
            // Set directly as well as through the menu, so that saving without a choice compares
            // equal and sends no joinType.
            joinType = (JoinType)guild.joinType;
            joinTypeRadioMenu.SetSelectItemByIdx(guild.joinType);
            guildMark.Show(Player.GetGuildMarkIdx());
        }
        textGuildName.Text = GuildTexts.Name(guild);
        textLevel.Text = GuildTexts.Level(guild.level);
        textMasterName.Text = GuildTexts.Master(guild);
        textHumanNum.Text = GuildTexts.Members(guild);
        // Comes last, so the popup opens with everything already filled.
        SetOn();
    }

    void OnSelectItem(int idx)
    {
        joinType = (JoinType)idx;
        AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
    }

    public void OnClickOut() => PopupConfirm.instance?.SetTitleAndDesc("길드 탈퇴".LC(), "정말로 길드에서 탈퇴하시겠습니까?".LC(), false,
        () => Leave("/outGuild", "길드에서 탈퇴하였습니다.", "탈퇴"));

    public void OnClickDestroy()
    {
        // The count includes the master himself: with 1 he may dissolve the guild, with 2 somebody
        // is still to be expelled.
        if (Player.guildInfo?.humanNum > 1)
            AlertUI.instance?.ShowAlert("먼저 자신을 제외한 모든 길드원들을 추방해야 합니다.".LC());
        else
            PopupConfirm.instance?.SetTitleAndDesc("길드 해체".LC(), "정말로 길드를 해체하시겠습니까?".LC(), false,
                () => Leave("/destroyGuild", "길드를 해체하였습니다.", "해체"));
    }

    /// <summary>
    /// Takes texts without translation: done is translated here, while cause goes to the log as it
    /// is.
    /// </summary>
    void Leave(string path, string done, string cause)
    {
        // Read before the request, because the guild is already cleared when the log needs its
        // name.
        var name = Player.GetGuildName();
        SocialRequest.Send(path, new() { ["guildIdx"] = User.instance.GetGuildIdx() }, _ =>
        {
            AlertUI.instance?.ShowAlert(done.LC(), 5);
            Player.SetGuildInfo(null); // the window closes with it
            SocialRequest.LogGuild("길드 정보", cause, name);
        });
    }
}
