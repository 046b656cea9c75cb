/*
 * Keeps the guild and its member list and passes changes on to listeners, to the room and to the
 * hero's stats. SetGuildInfo replaces the guild as a whole, while SetGuildMemberInfo and the
 * Change methods alter one part and do nothing when that part is absent. RecalcHero runs when the
 * level changes or a buff crosses its vote limit. The getters can be asked without a guild too and
 * then give a default, such as an empty name.
 */
namespace Orvantis.Game;

// The player's guild as the server last described it.
public sealed partial class User
{
    /// <summary>Null without a guild.</summary>
    public GuildInfo? guildInfo;

    /// <summary>In the order in which they joined.</summary>
    public List<GuildMemberInfo>? guildMemberInfos;

    public void SetGuildInfo(GuildInfo? guildInfo)
    {
        // Read before the field is overwritten, for the comparison at the end; no guild counts as
        // level 0.
        var oldLevel = this.guildInfo?.level ?? 0;
        this.guildInfo = guildInfo;
        if (guildInfo is null)
            userInfo.guildIdx = 0;

        // Both getters read the field, so this has to follow the assignment.
        Publish(PlayerProp.GuildName, GetGuildName());
        Publish(PlayerProp.GuildMarkIdx, GetGuildMarkIdx());
        Raise(ref eventChangeGuildInfo, guildInfo);
        if (guildInfo is null)
            SetGuildMemberInfos(null);
        // Joining a guild of level 5 goes from 0 to 5 and recalculates; fresh data at the same
        // level does not.
        if ((guildInfo?.level ?? 0) != oldLevel)
            RecalcHero();
    }

    public void SetGuildMemberInfos(List<GuildMemberInfo>? guildMemberInfos)
    {
        this.guildMemberInfos = guildMemberInfos;
        Raise(ref eventChangeGuildMemberInfos, guildMemberInfos);
    }

    public void SetGuildMemberInfo(GuildMemberInfo guildMemberInfo)
    {
        // With a null list the comparison is false and the loop is skipped. A member who is not in
        // the list is neither added nor announced.
        for (var i = 0; i < guildMemberInfos?.Count; i++)
        {
            if (guildMemberInfos[i].userIdx != guildMemberInfo.userIdx)
                continue;
            guildMemberInfos[i] = guildMemberInfo;
            Raise(ref eventChangeGuildMemberInfo, guildMemberInfo);
        }
    }

    /// <summary>Votes that keep a buff running for good.</summary>
    public int GetGuildBuffMaxCount(int idx) => (int)((1 + idx * 0.2f) * GameConst.BaseGuildBuffActiveCount);

    public bool IsActiveGuildBuff(GuildBonusCsvData csvData)
    {
        if (VotesOf(csvData.idx) >= GetGuildBuffMaxCount(csvData.idx))
            return true;
        // Short of the votes, a buff runs until its own date under gbuff_ and its index; without
        // such a date the last attendance date is the limit.
        return modServerTime < userInfo.myDateTimes.GetValueOrDefault($"gbuff_{csvData.idx}", userInfo.lastAttendanceDate);
    }

    int VotesOf(int idx) => guildInfo?.buffs?.ElementAtOrDefault(idx) ?? 0;

    public void ChangeGuildBuff(int idx, int count)
    {
        if (guildInfo?.buffs is not { } votes || idx < 0 || idx >= votes.Length)
            return;

        var max = GetGuildBuffMaxCount(idx);
        // True only when the buff switches on or off by votes: with a limit of 10, going from 9 to
        // 10 crosses it, from 10 to 12 does not. Needs the old count, so it comes before the
        // assignment.
        var crossed = votes[idx] >= max != count >= max;
        votes[idx] = count;
        if (crossed)
            RecalcHero();
        Raise(ref eventChangeGuildBuff, idx, count);
    }

    public void ChangeGuildLevel(int level)
    {
        if (guildInfo is null)
            return;
        guildInfo.level = level;
        RecalcHero();
    }

    /// <summary>Seats of a guild of that level.</summary>
    public static int GetMaxGuildHumanNum(int level) => GameConst.GuildBaseHumanNum + level / 10 * 3;

    /// <summary>
    /// Without a guild, the seats of level 0. Level 25 gives 6 above the base, because 25 / 10 is
    /// cut to 2 before the multiplication by 3.
    /// </summary>
    public int GetMaxGuildNum() => GetMaxGuildHumanNum(guildInfo?.level ?? 0);
    public string GetGuildName() => guildInfo?.guildName ?? "";
    public int GetGuildMarkIdx() => guildInfo?.guildMarkIdx ?? -1;
    public int GetGuildIdx() => userInfo.guildIdx;

    /// <summary>0 master, 1 sub-master, 2 member, -1 without a guild.</summary>
    public int GetMyGuildRank() =>
        userInfo.guildIdx > 0 ? guildMemberInfos?.Find(member => member.userIdx == userInfo.userIdx)?.rank ?? -1 : -1;

    /// <summary>
    /// The first arm catches a missing list before the others use it. Sorting by join date hands
    /// out the live list itself, so a caller must not reorder it; the other arms build new lists,
    /// in which equal members stay in joining order.
    /// </summary>
    public List<GuildMemberInfo>? GetGuildMemberInfosSorted(GuildMemeberSortType sortType) => sortType switch
    {
        _ when guildMemberInfos is null => null,
        GuildMemeberSortType.SortByJoinDate => guildMemberInfos,
        GuildMemeberSortType.SortByPoint => [.. guildMemberInfos.OrderByDescending(member => member.point)],
        GuildMemeberSortType.SortByRank => [.. guildMemberInfos.OrderBy(member => member.rank)],
        GuildMemeberSortType.SortByPower => [.. guildMemberInfos.OrderByDescending(member => member.power)],
        GuildMemeberSortType.SortByLastTime => [.. guildMemberInfos.OrderBy(member => member.GetLastTimeOrIsLogin())],
        _ => [.. guildMemberInfos],
    };

    /// <summary>A guild's name with its mark, for labels.</summary>
    public static string GuildNameStr(string? guildName, int guildMarkIdx, string bracketLeft, string bracketRight)
    {
        if (string.IsNullOrEmpty(guildName))
            return "";

        var marks = CharacterIconSystem.instance?.guildMarkSprites.Length ?? 0;
        // Only -1 means no mark. Other numbers are pulled to the nearest sprite: with 10 sprites,
        // 12 becomes 9.
        var mark = guildMarkIdx == -1 ? "" : $"<sprite name=\"GuildMarks_{Math.Clamp(guildMarkIdx, 0, Math.Max(0, marks - 1))}\">";
        return mark + bracketLeft + GuildTexts.Plain(guildName) + bracketRight;
    }

    /// <summary>Shows one property to everyone in the room.</summary>
    static void Publish<T>(PlayerProp property, T value)
    {
        if (IsConnectedToRooms)
            PhotonNetworkManager.instance.SetPlayerProperty(RoomService.LocalPlayer, property, value);
    }
}
