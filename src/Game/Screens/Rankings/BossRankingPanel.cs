namespace Orvantis.Game;

/// <summary>Who dealt the world boss the most damage, or held a defense in the shortest time; asked anew each time it is shown.</summary>
public sealed class BossRankingPanel : Component
{
    public enum BossRankType { Boss, GuildMember, Guild, Defense }
    public enum RankType { Top3, Top50, My }

    public BossRankType type;
    public RankType rankType;
    public SceneObject itemParent;
    public BossRankingItem myRankingItem;
    public Label? textTitle;

    /// <summary>Level of the defense.</summary>
    public int battleNum;

    readonly List<BossRankingItem> rankingItems = [];

    public static SceneObject Build(out BossRankingPanel panel, BossRankType type, RankType rankType, Label? title)
    {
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

    public void SetBattleNum(int num) => battleNum = num;

    public void RefreshTitle()
    {
        if (type == BossRankType.Defense && textTitle != null)
            textTitle.Text = LocalizeString.Format("방어전 {0}단계 최단 시간 클리어 랭킹".LC(), battleNum);
    }

    public void RefreshRankings()
    {
        if (User.instance is not { started: true })
            return;

        RefreshTitle();
        if (type == BossRankType.Defense)
            RankingLook.Ask("/defenseRanking", new JSONObject { ["rankType"] = (int)rankType, ["defenseNum"] = battleNum }, reply =>
                Show<DefenseRankingInfo>(reply, static row =>
                    (row.rank, row.userNickName, row.userIdx, row.guildName, row.guildMarkIdx, Time(row.recordTime), Power(row.power))), itemParent);
        else
            RankingLook.Ask("/bossRanking", new JSONObject { ["type"] = type.ToString(), ["rankType"] = (int)rankType }, reply =>
            {
                if (type == BossRankType.Guild)
                    Show<GuildBattleRankingInfo>(reply, static row =>
                        (row.rank, $"Lv.{row.level}", -row.guildIdx, row.guildName, row.guildMarkIdx, Damage(row.damage), row.humanNum.ToString()));
                else
                    Show<BossRankingInfo>(reply, static row =>
                        (row.rank, row.userNickName, row.userIdx, row.guildName, row.guildMarkIdx, Damage(row.damage), Power(row.power)));
            }, itemParent);
    }

    void Show<T>(JSONObject reply, Func<T, (int Rank, string? Name, int UserIdx, string? Guild, int? Mark, string Value, string Power)> read)
        where T : class
    {
        if (reply.GetFieldRecord<T>("myRank") is { } mine)
        {
            var (player, row) = (User.instance, read(mine));
            var (name, idx) = type == BossRankType.Guild ? (row.Name, row.UserIdx) : (player.userInfo.userNickName, player.userInfo.userIdx);
            myRankingItem.SetRanking(row.Rank, name, idx, player.GetGuildName(), player.GetGuildMarkIdx(), row.Value, row.Power);
        }

        rankingItems.Fill(reply.GetFieldRecords<T>("rankings"), (item, info) =>
        {
            var row = read(info);
            item.SetRanking(row.Rank, row.Name, row.UserIdx, row.Guild, row.Mark ?? -1, row.Value, row.Power);
        }, () =>
        {
            itemParent.Children.Add(BossRankingItem.Build(out var item, ofGuilds: type == BossRankType.Guild));
            return item;
        });
        if (rankType == RankType.My)
            itemParent.ScrollToOwn(rankingItems, static row => row.IsOwn);
    }

    static string Time(float seconds) => seconds > 0 ? BattlePanel.Seconds(seconds) : "-";
    static string Power(double power) => power == -1 ? "-" : NumberHelper.GetNumString(power);
    static string Damage(double damage) => damage > 0 ? NumberHelper.GetNumString(damage) : "-";
}

/// <summary>A player with his place, and what earned it.</summary>
public sealed class BossRankingItem : Component
{
    public Image imageRank, imageMe;
    public Label textRank, textName, textGuildName, textDamage, textPower;

    /// <summary>A player, or below 0 a guild.</summary>
    public int userIdx;

    public bool IsOwn => userIdx != 0 && userIdx == (userIdx > 0 ? User.instance.userInfo.userIdx : -User.instance.userInfo.guildIdx);

    /// <param name="ofGuilds">Their name leads; what stands for a player's name is then their level.</param>
    public static SceneObject Build(out BossRankingItem item, bool ofGuilds = false)
    {
        item = new();
        SceneObject[] names =
        [
            Text(out item.textName, ofGuilds ? 14 : 18, ofGuilds ? Palette.Value : null),
            Text(out item.textGuildName, ofGuilds ? 18 : 14, Palette.Good),
        ];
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
        if (userIdx == 0)
            SetRanking(-1, "", 0, null, -1, "-", "-");
    }

    public void OnClickRankingItem()
    {
        if (userIdx > 0)
            PopupOtherUserInfo.Ask(userIdx);
        else if (userIdx < 0)
            PopupOtherGuildInfo.Ask(-userIdx);
    }

    public void SetRanking(int rank, string? userNickName, int userIdx, string? guildName, int guildMarkIdx, string value, string power)
    {
        this.userIdx = userIdx;
        imageRank.ShowMedal(rank);
        textRank.Text = RankingLook.Place(rank);
        (textName.Rich, textName.Text) = (false, userNickName ?? "");
        textGuildName.Text = User.GuildNameStr(guildName, guildMarkIdx, "", "");
        textGuildName.SceneObject.Active = textGuildName.Text.Length > 0;
        textDamage.Text = value;
        textPower.Text = power;
        imageMe.Sprite = Assets.Get<Sprite>(IsOwn ? "UI/row-selected" : "UI/row");
    }
}
