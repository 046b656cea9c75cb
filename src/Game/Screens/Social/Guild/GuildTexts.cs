namespace Orvantis.Game;

/// <summary>How guilds and their members read, wherever they are shown.</summary>
static class GuildTexts
{
    const int LongestName = 60;

    /// <summary>Names that players wrote stand among texts of ours, where they must not open a tag or fill the screen.</summary>
    public static string Plain(string? written) => (written is { Length: > LongestName } ? written[..LongestName] : written ?? "").Replace('<', '‹');

    /// <summary>The guild's own flag, large beside its name.</summary>
    public static void ShowMark(this Image picture, GuildInfo? guild) =>
        picture.Sprite = CharacterIconSystem.instance?.guildMarkSprites.ElementAtOrDefault(guild?.guildMarkIdx ?? -1) ?? Assets.Get<Sprite>("UI/menu-guild");

    public static string Name(GuildInfo guild) => User.GuildNameStr(guild.guildName, guild.guildMarkIdx ?? -1, "", "");

    /// <summary>Guilds that were there from the beginning speak every language.</summary>
    public static string Description(GuildInfo guild) => (guild.guildDesc ?? "").LC();
    public static string Level(int level) => "Lv." + level.ToStringLC("N0");
    public static string Master(GuildInfo guild) => LocalizeString.Format("<color=#3fc6f7>마스터 : </color> {0}".LC(), Plain(guild.masterName));
    public static string Members(GuildInfo guild) =>
        LocalizeString.Format("<color=#3fc6f7>인원 : </color>{0}/{1}".LC(), guild.humanNum, User.GetMaxGuildHumanNum(guild.level));
    public static string Power(double power) => LocalizeString.Format("<color=#3fc6f7>전투력 : </color>{0}".LC(), NumberHelper.GetNumString(power));

    /// <summary>Null empties both.</summary>
    public static void ShowExp(GuildInfo? guild, Label text, Image gauge)
    {
        var need = (double)GameConst.GuildNeedExpPerLevel * (guild?.level ?? 0);
        text.Text = guild is null ? "" : FormattableString.Invariant($"{guild.exp}/{need}");
        gauge.Fill = need > 0 ? (float)(guild!.exp / need) : 0;
    }

    public static void ShowRank(int rank, Label text, Image badge)
    {
        text.Text = GameConst.GuildRankStrs[rank];
        badge.SceneObject.Active = rank <= 1;
        badge.Sprite = Assets.Get<Sprite>(rank == 0 ? "UI/crown" : "UI/star");
    }

    public static void ShowConnection(GuildMemberInfo member, Label text, Image sign)
    {
        var isOnline = member.isLogin > 0;
        text.Text = isOnline ? "접속중".LC() : TimeHelper.GetPastTimeLocalString((int)member.GetLastTime());
        text.Color = isOnline ? Palette.Good : Palette.Faded;
        sign.Color = text.Color;
    }

    /// <summary>Good news of a guild.</summary>
    public static void Cheer(string text, float seconds = 3) =>
        AlertUI.instance?.ShowAlert(text, seconds, Palette.Good, AudioClips.Instance?.hotTimeBuffStartSound);
}
