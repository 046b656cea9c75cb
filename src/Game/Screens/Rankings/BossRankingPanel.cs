/*
 * Shows a ranking from the server as a list, with the player's own row at the foot. OnEnable calls
 * RefreshRankings, which picks the request and the record type by BossRankType; the reply then
 * goes through the generic Show, which fills the own row and the list. BossRankingItem draws rows
 * of players and of guilds alike, and its two ids decide whether a row is the player's own and
 * which popup a click opens. For a defense, SetBattleNum must come before the panel is enabled,
 * because the request carries battleNum.
 */
namespace Orvantis.Game;

/// <summary>Who dealt the world boss the most damage, or held a defense in the shortest time; asked anew each time it is shown.</summary>
public sealed class BossRankingPanel : Component
{
    /// <summary>
    /// Boss, GuildMember and Guild are sent to the server by name, so renaming one changes the
    /// request.
    /// </summary>
    public enum BossRankType { Boss, GuildMember, Guild, Defense }
    /// <summary>
    /// Sent as a number: Top3 is 0, Top50 is 1 and My is 2. The order therefore belongs to the
    /// request.
    /// </summary>
    public enum RankType { Top3, Top50, My }

    public BossRankType type;
    public RankType rankType;
    public SceneObject itemParent;
    public BossRankingItem myRankingItem;
    /// <summary>
    /// May be shared with another panel. Null where the panel has no title to rewrite.
    /// </summary>
    public Label? textTitle;

    /// <summary>Level of the defense.</summary>
    public int battleNum;

    readonly List<BossRankingItem> rankingItems = [];

    static User Player => User.instance;

    public static SceneObject Build(out BossRankingPanel panel, BossRankType type, RankType rankType, Label? title)
    {
        // The panel has to exist before the tree is built, since the initialisers below write
        // itemParent and myRankingItem into it.
        panel = new() { type = type, rankType = rankType, textTitle = title };
        return new("BossRankingPanel")
        {
            UiRect = UiRect.Fill(),
            Components = [panel],
            Children =
            [
                ListOf(out panel.itemParent, emptyText: "아직 순위가 없습니다.", emptyIcon: "UI/menu-ranking").Filling(new(0, 0, 0, 76)),
                BossRankingItem.Build(out panel.myRankingItem, ofGuilds: type == BossRankType.Guild).In(UiRect.Foot(64, right: 24)),
            ],
        };
    }

    public override void OnEnable() => RefreshRankings();

    /// <summary>
    /// Only stores the number. The title follows with RefreshTitle, the list with the next
    /// RefreshRankings.
    /// </summary>
    public void SetBattleNum(int num) => battleNum = num;

    public void RefreshTitle()
    {
        // Other types keep the title they were built with.
        if (type == BossRankType.Defense && textTitle != null)
            textTitle.Text = LocalizeString.Format("방어전 {0}단계 최단 시간 클리어 랭킹".LC(), battleNum);
    }

    public void RefreshRankings()
    {
        // If the panel is enabled before the user has started, nothing is asked and the rows stay
        // as they are until the next call.
        if (User.instance is not { started: true })
            return;

        RefreshTitle();
        if (type == BossRankType.Defense)
            RankingLook.Ask("/defenseRanking", new JSONObject { ["rankType"] = (int)rankType, ["defenseNum"] = battleNum }, reply =>
                Show<DefenseRankingInfo>(reply,
                    static row => (row.userNickName, row.userIdx, row.guildName, row.guildMarkIdx, row.guildIdx) = Own,
                    static (item, row) => item.SetDefenseRanking(
                        row.rank, row.userNickName, row.userIdx, row.guildName, row.guildMarkIdx ?? -1, row.guildIdx, row.recordTime, row.power)), itemParent);
        else
            RankingLook.Ask("/bossRanking", new JSONObject { ["type"] = type.ToString(), ["rankType"] = (int)rankType }, reply =>
            {
                // A guild's row puts its level in the place of a player's name and its member
                // count in the place of power, both as strings, which selects the other SetRanking
                // overload. A guild at level 12 reads "Lv.12".
                if (type == BossRankType.Guild)
                    Show<GuildBattleRankingInfo>(reply,
                        static row => (_, _, row.guildName, row.guildMarkIdx, row.guildIdx) = Own,
                        static (item, row) => item.SetRanking(
                            row.rank, $"Lv.{row.level}", row.guildName, row.guildMarkIdx ?? -1, row.guildIdx, row.damage, row.humanNum.ToString()));
                else
                    Show<BossRankingInfo>(reply,
                        static row => (row.userNickName, row.userIdx, row.guildName, row.guildMarkIdx, row.guildIdx) = Own,
                        static (item, row) => item.SetRanking(
                            row.rank, row.userNickName, row.userIdx, row.guildName, row.guildMarkIdx ?? -1, row.guildIdx, row.damage, row.power));
            }, itemParent);
    }

    /// <summary>
    /// The order must match the deconstructions in RefreshRankings. Three of the values are int and
    /// two are string, so a swap within one type would still compile.
    /// </summary>
    static (string Name, int UserIdx, string Guild, int Mark, int GuildIdx) Own =>
        (Player.userInfo.userNickName, Player.userInfo.userIdx, Player.GetGuildName(), Player.GetGuildMarkIdx(), Player.GetGuildIdx());

    /// <param name="sign">Puts the player's names into his own row, which comes with his rank alone.</param>
    void Show<T>(JSONObject reply, Action<T> sign, Action<BossRankingItem, T> fill) where T : class
    {
        // Without "myRank" in the reply, the own row keeps what it showed before.
        if (reply.GetFieldRecord<T>("myRank") is { } mine)
        {
            // Signing comes first, because fill copies the ids into the item and IsOwn is judged
            // from them.
            sign(mine);
            fill(myRankingItem, mine);
        }

        // The last argument makes a row: it puts the row's object into the list on screen and
        // hands back the component.
        rankingItems.Fill(reply.GetFieldRecords<T>("rankings"), fill, () =>
        {
            itemParent.Children.Add(BossRankingItem.Build(out var item, ofGuilds: type == BossRankType.Guild));
            return item;
        });
        // Has to follow the filling, as IsOwn reads the ids that SetRanking has just stored.
        if (rankType == RankType.My)
            itemParent.ScrollToOwn(rankingItems, static row => row.IsOwn);
    }
}

/// <summary>A player with his place, and what earned it.</summary>
public sealed class BossRankingItem : Component
{
    public Image imageRank, imageMe;
    public Label textRank, textName, textGuildName, textDamage, textPower;

    /// <summary>-1 in a row of a guild.</summary>
    public int userIdx = -1;
    /// <summary>
    /// 0 stands for no guild.
    /// </summary>
    public int guildIdx;

    /// <summary>
    /// A player's row is compared by user alone, so a fellow member of the same guild doesn't count
    /// as own. Only a row with userIdx -1 is compared by guild, and the test for more than 0 keeps
    /// an empty row from matching a player whose guildIdx is 0 too.
    /// </summary>
    public bool IsOwn => userIdx >= 0 ? userIdx == User.instance.userInfo.userIdx : guildIdx > 0 && guildIdx == User.instance.userInfo.guildIdx;

    /// <param name="ofGuilds">Their name leads; what stands for a player's name is then their level.</param>
    public static SceneObject Build(out BossRankingItem item, bool ofGuilds = false)
    {
        item = new();
        SceneObject[] names =
        [
            Text(out item.textName, ofGuilds ? 14 : 18, ofGuilds ? Palette.Value : null),
            Text(out item.textGuildName, ofGuilds ? 18 : 14, Palette.Good),
        ];
        // Turns only the order on screen. Each label stays in its own field, so the setters
        // needn't know which name leads.
        if (ofGuilds)
            Array.Reverse(names);
        var row = Widgets.Row("BossRankingItem", item, 64, RankingLook.Medal(out item.imageRank, out item.textRank),
            names,
            Text(out item.textDamage, 18, align: Align.Right).Sized(170, 30), Text(out item.textPower, 16, Palette.Value, Align.Right).Sized(150, 30));
        item.imageMe = row.Find("ImageFrame")!.Need<Image>();
        return row;
    }

    public override void OnCreate()
    {
        SceneObject.Find("ImageFrame")!.Need<Button>().Clicked.Add(OnClickRankingItem);
        // Dashes go only into a row that has no ids yet; one that was filled before its creation
        // step keeps its values.
        if (userIdx < 0 && guildIdx == 0)
            Show(-1, "", null, -1, "-", "-");
    }

    public void OnClickRankingItem()
    {
        // Asks for the player first, as IsOwn does, so a guild member's row opens the player and
        // not the guild. A row without ids ignores the click.
        if (userIdx >= 0)
            PopupOtherUserInfo.Ask(userIdx);
        else if (guildIdx > 0)
            PopupOtherGuildInfo.Ask(guildIdx);
    }

    public void SetRanking(int rank, string? userNickName, int userIdx, string? guildName, int guildMarkIdx, int guildIdx, double damage, double power)
    {
        (this.userIdx, this.guildIdx) = (userIdx, guildIdx);
        // The ids are stored before this call, since Show picks the background by IsOwn.
        Show(rank, userNickName, guildName, guildMarkIdx, Damage(damage), Power(power));
    }

    public void SetDefenseRanking(
        int rank, string? userNickName, int userIdx, string? guildName, int guildMarkIdx, int guildIdx, float recordTime, double power)
    {
        (this.userIdx, this.guildIdx) = (userIdx, guildIdx);
        // A time of 0 or less counts as no record and shows a dash.
        Show(rank, userNickName, guildName, guildMarkIdx, recordTime > 0 ? BattlePanel.Seconds(recordTime) : "-", Power(power));
    }

    /// <summary>A guild, by its level and the number of its members.</summary>
    public void SetRanking(int rank, string levelStr, string? guildName, int guildMarkIdx, int guildIdx, double damage, string humanNum)
    {
        (userIdx, this.guildIdx) = (-1, guildIdx);
        // With userIdx at -1, both IsOwn and the click go by the guild. A member count of "-1"
        // becomes a dash.
        Show(rank, levelStr == "-1" ? "-" : levelStr, guildName, guildMarkIdx, Damage(damage), humanNum == "-1" ? "-" : humanNum);
    }

    /// <summary>
    /// Only -1 means unknown here, so a power of 0 is still written as a number, while a damage of
    /// 0 becomes a dash.
    /// </summary>
    static string Power(double power) => power == -1 ? "-" : NumberHelper.GetNumString(power);
    static string Damage(double damage) => damage > 0 ? NumberHelper.GetNumString(damage) : "-";

    void Show(int rank, string? name, string? guildName, int guildMarkIdx, string value, string power)
    {
        imageRank.ShowMedal(rank);
        textRank.Text = RankingLook.Place(rank);
        (textName.Rich, textName.Text) = (false, name ?? "");
        textGuildName.Text = User.GuildNameStr(guildName, guildMarkIdx, "", "");
        // The label is switched off when there is no guild name, not just left blank.
        textGuildName.SceneObject.Active = textGuildName.Text.Length > 0;
        textDamage.Text = value;
        textPower.Text = power;
        imageMe.Sprite = Assets.Get<Sprite>(IsOwn ? "UI/row-selected" : "UI/row");
    }
}
