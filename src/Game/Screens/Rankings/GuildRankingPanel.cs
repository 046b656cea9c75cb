/*
 * Shows guilds in two tabs, the top fifty and those around the player's guild, each with the own
 * guild's row below. The public Build lays out the tabs and column heads, and the private one
 * makes a panel for each tab. On being enabled a panel asks the server with its rankType, and Show
 * hands the records to GuildRankingItem. A missing own record is a normal case and is drawn as a
 * player without a guild.
 */
namespace Orvantis.Game;

/// <summary>Guilds by level and experience; asked anew each time it is shown.</summary>
public sealed class GuildRankingPanel : Component
{
    /// <summary>
    /// Sent as a number: here Top50 is 0 and My is 1, unlike the enums of the boss and chapter
    /// rankings, where Top3 comes first. The values can't be exchanged between them.
    /// </summary>
    public enum RankType { Top50, My }

    public RankType rankType;
    public SceneObject itemParent;
    public GuildRankingItem myRankingItem;

    readonly List<GuildRankingItem> rankingItems = [];

    /// <summary>The best, and those around the own guild.</summary>
    public static SceneObject Build()
    {
        Tab[] tabs = [new("TOP 50", Build(RankType.Top50)), new("내 순위", Build(RankType.My))];
        return new("GuildRankings")
        {
            UiRect = UiRect.Fill(),
            Children =
            [
                Choices(out TabMenu _, tabs).OnBoard(84, 161, 340, 44),
                Text("경험치", 14, Palette.Second, Align.Right).OnBoard(890, 178, 160, 28),
                Text("길드원", 14, Palette.Second, Align.Right).OnBoard(1054, 178, 108, 28),
                .. tabs.Select(static tab => tab.Panel!),
            ],
        };
    }

    static SceneObject Build(RankType type)
    {
        // Made ahead of the tree, which fills its itemParent; the own row is written into it by
        // the next call.
        var panel = new GuildRankingPanel { rankType = type };
        var own = GuildRankingItem.Build(out panel.myRankingItem);
        return new("GuildRankingPanel")
        {
            UiRect = UiRect.Fill(),
            Components = [panel],
            Children =
            [
                ListOf(out panel.itemParent, emptyText: "아직 순위가 없습니다.", emptyIcon: "UI/menu-guild").OnBoardDown(84, 216, 1112, 380),
                own.OnBoard(84, 608, 1088, 64, Align.BottomLeft),
            ],
        };
    }

    public override void OnCreate()
    {
        // Puts dashes in the own row until a reply comes. The loading text must follow, because
        // SetRanking(null) writes the words for having no guild into the same label.
        myRankingItem.SetRanking(null);
        myRankingItem.textGuildName.Text = "로딩중".LC();
    }

    public override void OnEnable() => RefreshRankings();

    public void RefreshRankings()
    {
        if (User.instance is { started: true })
            RankingLook.Ask("/guildRanking", new() { ["rankType"] = (int)rankType }, Show, itemParent);
    }

    void Show(JSONObject reply)
    {
        // Passed on even when null, so the own row is rewritten by each reply and the loading text
        // gives way to either the guild or the no-guild look.
        myRankingItem.SetRanking(reply.GetFieldRecord<GuildRankingInfo>("myRank"));
        rankingItems.Fill(reply.GetFieldRecords<GuildRankingInfo>("rankings"), static (row, info) => row.SetRanking(info), () =>
        {
            itemParent.Children.Add(GuildRankingItem.Build(out var row));
            return row;
        });
        // Needs the filled rows, as IsOwn depends on the guildIdx that SetRanking stores.
        if (rankType == RankType.My)
            itemParent.ScrollToOwn(rankingItems, static row => row.IsOwn);
    }
}

/// <summary>A guild with its place; dashes for a player without one.</summary>
public sealed class GuildRankingItem : Component
{
    public Image imageRank, imageMe;
    public Label textRank, textGuildName, textMasterName, textLevel, textExp, textHumanNum;
    public int guildIdx;

    /// <summary>
    /// The test for more than 0 keeps a row without a guild from matching a player whose guildIdx
    /// is 0 as well.
    /// </summary>
    public bool IsOwn => guildIdx > 0 && guildIdx == User.instance.userInfo.guildIdx;

    public static SceneObject Build(out GuildRankingItem item)
    {
        item = new();
        var row = Widgets.Row("GuildRankingItem", item, 64, RankingLook.Medal(out item.imageRank, out item.textRank),
            [Text(out item.textGuildName, 18), Text(out item.textMasterName, 14, Palette.Second)],
            Text(out item.textLevel, 17, Palette.Value, Align.Right).Sized(90, 30),
            Text(out item.textExp, 16, align: Align.Right).Sized(160, 30),
            Text(out item.textHumanNum, 16, align: Align.Right).Sized(100, 30));
        item.imageMe = row.Find("ImageFrame")!.Need<Image>();
        return row;
    }

    public override void OnCreate() => imageMe.Need<Button>().Clicked.Add(OnClickRankingItemGuild);

    public void OnClickRankingItemGuild()
    {
        // A row that has not been given a guild keeps 0 and ignores the click.
        if (guildIdx >= 1)
            PopupOtherGuildInfo.Ask(guildIdx);
    }

    public void SetRanking(GuildRankingInfo? info)
    {
        // Without a record, -1 goes to both the medal and the place.
        imageRank.ShowMedal(info?.rank ?? -1);
        textRank.Text = RankingLook.Place(info?.rank ?? -1);
        textGuildName.Text = info is null ? "미가입".LC() : User.GuildNameStr(info.guildName, info.guildMarkIdx ?? -1, "", "");
        textMasterName.Text = info?.masterName ?? "-";
        textLevel.Text = info is null ? "-" : "Lv." + info.level.ToStringLC("N0");
        textExp.Text = info?.exp.ToStringLC("N0") ?? "-";
        // The limit isn't part of the record; it is worked out from the guild's level.
        textHumanNum.Text = info is null ? "-" : $"{info.humanNum}/{User.GetMaxGuildHumanNum(info.level)}";
        if (info is null)
            return;

        guildIdx = info.guildIdx;
        // Comes after guildIdx is stored, because IsOwn compares that field.
        imageMe.Sprite = Assets.Get<Sprite>(IsOwn ? "UI/row-selected" : "UI/row");
    }
}
