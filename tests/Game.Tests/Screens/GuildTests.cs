/*
 * Checks the life of a guild, from founding and changing it to ranks, votes, expulsion and its
 * end. The constructor opens the guild frame before each test, and the player under test acts
 * through buttons while a Neighbour plays someone else by sending requests straight to the same
 * server. The game learns of such changes only while road.Host runs, so the tests wait with
 * RunUntil for a visible effect before asserting. Turn, Shown and Found find or open the panel
 * that belongs to the present state; Player.guildInfo is null whenever the player has no guild.
 */
using Orvantis.Game.Tests.Net;

namespace Orvantis.Game.Tests.Screens;

public sealed class GuildTests : ScreenTests
{
    /// <summary>
    /// These numbers serve both as the index of the radio button and as the joinType held by the
    /// guild, so the two orders have to agree.
    /// </summary>
    const int Now = 0, Approved = 1, Hidden = 2;

    public GuildTests()
    {
        GotoUtil.Instance!.Goto_GuildFrame();
        road.Host.Run(0.5f);
    }

    static int Tab => Array.IndexOf(GotoUtil.Instance!.guildFrame_TabMenu.tabItems, GotoUtil.Instance.guildFrame_TabMenu.currentItem);
    static T Shown<T>() where T : Component => Scene.First<T>(activeOnly: true)!;

    /// <summary>
    /// Hands the neighbour a way to run the game while it waits, so that both sides move on
    /// together. The caller owns the result and disposes of it.
    /// </summary>
    Neighbour Meet() => new(HttpNetworkManager.krHttpServerUrl, holds => road.Host.RunUntil(holds));

    /// <summary>Presses a button whose question is answered with yes.</summary>
    void PressAndAgree(Button button, Func<bool> isDone)
    {
        Press(button);
        Press(PopupConfirm.instance!.buttonConfirm!);
        // Waits for the effect of the answer itself, then runs a little longer so that the panels
        // can follow.
        road.Host.RunUntil(isDone);
        road.Host.Run(0.3f);
    }

    /// <summary>Opens the sub-tab of that panel.</summary>
    T Turn<T>() where T : Component
    {
        // Finds the tab by the component its linked object holds and not by its place. First
        // throws if no active tab leads to that panel.
        Press(Scene.All<TabItem>(activeOnly: true).First(tab => tab.linkedObject?.Get<T>() is not null).button);
        return Shown<T>();
    }

    void Found(string name, int joinType)
    {
        var form = Turn<GuildSetUpPanel>();
        (form.inputGuildName.Text, form.inputDesc.Text) = (name, "All are welcome");
        Press(form.joinTypeRadioMenu.radioItems[joinType].button);
        // The guild exists for the game only when the server's answer has filled guildInfo, so
        // callers may use it right afterwards.
        PressAndAgree(form.buttonSetUp, () => Player.guildInfo is not null);
    }

    [Fact]
    public void A_guild_is_founded_for_gems_changed_and_dissolved()
    {
        var form = Turn<GuildSetUpPanel>();
        // One gem short of the price of 5000. The next press has gems enough but a name of 17
        // characters where 16 are allowed, so neither may bring up the question.
        Player.SetUserInfoInt("dia", 4999);
        Press(form.buttonSetUp);
        Player.SetUserInfoInt("dia", 9000);
        form.inputGuildName.Text = "Seventeen letters";
        Press(form.buttonSetUp);
        Assert.False(PopupConfirm.instance!.InPlay);
        Assert.Equal("(<color=#ff0000>17</color>/16)", form.inputGuildName.textLength.Text);

        // Going back from the first mark wraps round to the last, which is why the check below
        // expects Length - 1.
        Press(form.guildMark.buttonPrevGuildMark);
        Found("<b>Dawn😀", Now);
        // The tag and the emoji are dropped from the name, and 9000 - 5000 leaves 4000 gems. Rank
        // 0 is the master.
        Assert.Equal(("Dawn", 4000, 1, 0), (Player.guildInfo!.guildName, Record.allDia, Tab, Player.GetMyGuildRank()));
        Assert.Equal(CharacterIconSystem.instance!.guildMarkSprites.Length - 1, Player.GetGuildMarkIdx());

        GotoUtil.Instance!.Goto_GuildFrame_Join();
        road.Host.Run(0.3f);
        Press(Shown<GuildInfoPanel>().buttonManageGuild);
        var popup = PopupGuildManageGuild.instance!;
        popup.inputGuildName.Text = "Dusk";
        Press(popup.buttonSave); // a new name costs more than he has
        // With the old name put back below, the notice and the way of joining change for free: the
        // gems stay at 4000.
        Assert.False(PopupConfirm.instance.InPlay);
        (popup.inputGuildName.Text, popup.inputNotice.Text) = ("Dawn", "Tea at nine");
        Press(popup.joinTypeRadioMenu.radioItems[Hidden].button);
        Press(popup.buttonSave);
        road.Host.RunUntil(() => PopupSimpleConfirm.instance!.InPlay);
        Assert.Equal(("Tea at nine", Hidden, 4000), (Player.guildInfo.notice, Player.guildInfo.joinType, Record.allDia));
        Assert.Equal("Tea at nine", Shown<GuildInfoPanel>().textNotice.Text);

        road.Host.Run(0.3f);
        Press(PopupSimpleConfirm.instance!.buttonConfirm!);
        PressAndAgree(popup.buttonDestroy, () => Player.guildInfo is null);
        Assert.Equal((0, 0), (Tab, Record.guildIdx));
    }

    [Fact]
    public void Officers_let_players_in_give_them_ranks_and_may_then_leave()
    {
        Player.SetUserInfoInt("dia", 5000);
        // With this type a request waits for approval, which gives the test two applicants to
        // decide on.
        Found("Dawn", Approved);
        using Neighbour friend = Meet(), stranger = Meet();
        foreach (var player in new[] { friend, stranger })
            Assert.True(player.Ask("/requestGuild", new() { ["guildIdx"] = Record.guildIdx }).GetFieldBool("success"));

        var applicants = Turn<GuildMemberApprovePanel>();
        road.Host.RunUntil(() => applicants.requestMembers is { Count: 2 });
        PressAndAgree(Row(friend).buttonApproveJoin, () => Player.guildMemberInfos is { Count: 2 });
        // The stranger is still waiting, so the notice stays on until the second decision.
        Assert.True(applicants.noticeChild.IsNotice());
        PressAndAgree(Row(stranger).buttonRejectJoin, () => applicants.requestMembers is { Count: 0 });
        Assert.False(applicants.noticeChild.IsNotice());

        Turn<GuildMemberPanel>();
        Press(Row(friend).buttonManage);
        var popup = PopupGuildManageMember.instance!;
        // The profile comes from the server; the rank is changed only once it has been filled in.
        road.Host.RunUntil(() => popup.profile.textChapter.Text.Length > 0);
        Press(popup.modifyRankRadioMenu.radioItems[1].button);
        Press(popup.buttonSave);
        road.Host.RunUntil(() => popup.textRank.Text == GameConst.GuildRankStrs[1]);
        Press(popup.modifyRankRadioMenu.radioItems[0].button);
        // Giving away rank 0 makes the former master an officer with rank 1, and only after that
        // may he leave.
        PressAndAgree(popup.buttonSave, () => Player.GetMyGuildRank() == 1);
        Assert.False(popup.buttonOut.InPlay); // nobody expels his master
        Press(popup.buttonClose!);

        Press(Shown<GuildInfoPanel>().buttonManageGuild);
        PressAndAgree(PopupGuildManageGuild.instance!.buttonOut, () => Player.guildInfo is null);
        // Asked through the friend, because the player who has left holds no guild any more. One
        // member with rank 0 must remain.
        var left = friend.Ask("/getGuildInfo", [])["guildMemberInfos"]!.AsArray();
        Assert.Equal((friend.Idx, 0), ((int)left.Single()!["userIdx"]!, (int)left[0]!["rank"]!));

        // Looks the row up again at each use, by the player's index, so no old row is kept when
        // the list changes.
        static GuildMemberItem Row(Neighbour player) => Scene.All<GuildMemberItem>(activeOnly: true).First(row => row.guildMemberInfo.userIdx == player.Idx);
    }

    [Fact]
    public void A_member_votes_for_minutes_of_a_buff_until_he_is_expelled()
    {
        using var master = Meet();
        // Founding takes 5000 gems, so they are saved for the master first. The guild lets players
        // in at once, without approval.
        master.Ask("/saveGameData", new() { ["dia"] = 5000 });
        master.Ask("/setUpGuild", new() { ["guildName"] = "Dusk", ["joinType"] = Now });
        Player.SetUserInfoInt("guildCoin", 3);
        road.Host.RunUntil(() => Player.modServerTime > Record.lastAttendanceDate, 60); // until then buffs work without votes

        var list = Shown<GuildJoinPanel>();
        // Part of a name is enough: "us" finds "Dusk".
        list.inputFieldSearch.Text = "us";
        Press(list.buttonSearch);
        road.Host.RunUntil(() => list.guildInfos is { Count: 1 });
        PressAndAgree(Shown<GuildItem>().buttonAction, () => Player.guildInfo is not null);

        var buff = Scene.All<GuildBonusItem>(activeOnly: true).First(item => item.buttonVote is not null);
        Assert.False(buff.objectApplyed.Active);
        Press(buff.buttonVote!);
        // The far end of the slider spends all three coins.
        PopupShopConfirm.instance!.sliderCount.Value = 1;
        Press(PopupShopConfirm.instance.buttonConfirm!);
        road.Host.RunUntil(() => Record.guildCoin == 0);
        Assert.Equal(("3/60000", true), (buff.textVoteCount!.Text, buff.objectApplyed.Active));
        // Three votes are worth three minutes. The tolerance of 0.2 minutes allows for the time
        // that has passed since the vote.
        Assert.Equal(3, (Record.myDateTimes["gbuff_0"] - Player.modServerTime).TotalMinutes, 0.2);

        Press(Shown<GuildInfoPanel>().buttonManageGuild);
        // A plain member may open the popup but does not get the button that saves changes.
        Assert.False(PopupGuildManageGuild.instance!.buttonSave.InPlay);
        master.Ask("/kickOutGuildMember", new() { ["otherUserIdx"] = Record.userIdx });
        // The popup is still open when the expulsion arrives; it must close by itself and the
        // frame must go back to the first tab.
        road.Host.RunUntil(() => Player.guildInfo is null);
        road.Host.Run(0.3f);
        Assert.Equal((0, false), (Tab, PopupGuildManageGuild.instance.InPlay));
    }
}
