namespace Orvantis.Game;

/// <summary>Players by the farthest chapter that they have cleared; asked anew each time it is shown.</summary>
public sealed class ChapterRankingPanel : Component
{
    public enum RankType { Top3, Top50, My }

    public RankType rankType;
    public SceneObject itemParent;
    public ChapterRankingItem? myRankingItem;

    readonly List<ChapterRankingItem> rankingItems = [];

    public static SceneObject Build(RankType type)
    {
        var panel = new ChapterRankingPanel { rankType = type };
        var own = ChapterRankingItem.Build(out panel.myRankingItem);
        return new("ChapterRankingPanel")
        {
            UiRect = UiRect.Fill(),
            Components = [panel],
            Children = [ListOf(out panel.itemParent, emptyText: "아직 순위가 없습니다.", emptyIcon: "UI/menu-ranking").OnBoardDown(84, 160, 1112, 420), own.OnBoard(84, 592, 1088, 80, Align.BottomLeft)],
        };
    }

    public override void OnEnable() => RefreshRankings();

    public void RefreshRankings()
    {
        if (User.instance is { started: true })
            RankingLook.Ask("/chapterRanking", (int)rankType, Show);
    }

    void Show(JSONObject reply)
    {
        if (reply.Record<ChapterRankingInfo>("myRank") is { } mine && myRankingItem is { } own)
        {
            var player = User.instance;
            own.SetRanking(mine.rank, player.userInfo.userNickName, player.userInfo.userIdx, player.GetGuildName(), player.GetGuildMarkIdx(), mine.chapterNum, mine.power, mine.equippedCostumes);
        }

        var rankings = reply.Record<List<ChapterRankingInfo>>("rankings") ?? [];
        while (rankingItems.Count < rankings.Count)
        {
            itemParent.Children.Add(ChapterRankingItem.Build(out var item));
            rankingItems.Add(item);
        }
        foreach (var (i, item) in rankingItems.Index())
        {
            item.SceneObject.Active = i < rankings.Count;
            if (i < rankings.Count && rankings[i] is var row)
                item.SetRanking(row.rank, row.userNickName, row.userIdx, row.guildName, row.guildMarkIdx ?? -1, row.chapterNum, row.power, row.equippedCostumes);
        }
    }
}

/// <summary>A player with his place, in what he wears.</summary>
public sealed class ChapterRankingItem : Component
{
    public Image imageRank, imageMe;
    public Label textRank, textName, textGuldName, textChapter, textPower;
    public SkeletonView skeletonGraphic;
    public int userIdx = -1;

    readonly List<string> hidden = [];

    public static SceneObject Build(out ChapterRankingItem item)
    {
        item = new() { skeletonGraphic = new() { Data = Assets.Get<SkeletonData>("Rig/hero") } };
        var figure = new SceneObject("Face")
        {
            UiRect = new() { Size = new(72) },
            Components = [new Clip()],
            Children = [new("Figure") { UiRect = UiRect.At(0, -52, 0, 0, Align.Bottom), LocalScale = new(0.75f, 0.75f, 1), Components = [item.skeletonGraphic] }],
        };
        var row = Widgets.Row("ChapterRankingItem", item, 80, RankingLook.Medal(out item.imageRank, out item.textRank),
            [Text(out item.textName, 18), Text(out item.textGuldName, 14, Palette.Good)],
            Text(out item.textChapter, 17, align: Align.Right).Sized(260, 30), Text(out item.textPower, 17, Palette.Value, Align.Right).Sized(150, 30));
        row.Find("Content")!.Children.Add(figure);
        figure.SiblingIndex = 1;
        item.imageMe = row.Find("ImageFrame")!.Need<Image>();
        return row;
    }

    public override void OnCreate() => imageMe.Need<Button>().Clicked.Add(OnClickRankingItem);
    public override void OnEnable() => skeletonGraphic.Play("idle", loop: true);

    void OnClickRankingItem()
    {
        if (userIdx >= 0)
            PopupOtherUserInfo.Ask(userIdx);
    }

    public void SetRanking(int rank, string? userNickName, int userIdx, string? guildName, int guildMarkIdx, int chapterNum, double power, string?[]? equippedCostumes)
    {
        var chapter = ChapterCsvData.chapterNumDict.GetValueOrDefault(chapterNum);
        this.userIdx = userIdx;
        textRank.Text = chapter is null ? "-" : RankingLook.Place(rank);
        (textName.Rich, textName.Text) = (false, userNickName ?? "");
        textGuldName.Text = User.GuildNameStr(guildName, guildMarkIdx, "", "");
        textGuldName.SceneObject.Active = textGuldName.Text.Length > 0;
        textChapter.Text = chapter?.name ?? "-";
        textPower.Text = power == -1 ? "-" : NumberHelper.GetNumString(power);
        imageRank.ShowMedal(rank);
        imageMe.Sprite = Assets.Get<Sprite>(userNickName == User.instance.userInfo.userNickName ? "UI/row-selected" : "UI/row");
        if (skeletonGraphic.Skeleton is { } figure && equippedCostumes is not null && equippedCostumes.Any(static worn => worn is not null && CostumeCsvData.dict.ContainsKey(worn)))
            CostumeSkin.Wear(figure, CostumeSkin.Compose(figure, equippedCostumes, hidden), hidden);
    }
}
