/*
 * Presents one player's chapter progress together with an animated figure in his costumes. Build
 * makes the list row, but the labels and images may be null, so the component also works on an
 * object that has only some of them. OnCreate ties skeletonSkin to the figure's skeleton, OnEnable
 * starts the idle loop, and SetRanking writes whatever labels exist and then dresses the figure.
 */
namespace Orvantis.Game;

/// <summary>A player with his place, in what he wears: a row of the ranking, or a stand in the village.</summary>
public sealed class ChapterRankingItem : Component
{
    const float FaceWidth = 76;

    public Image? imageRank, imageMe;
    public Label? textRank, textName, textGuldName, textChapter, textPower;

    /// <summary>Over the head of one who stands in the village.</summary>
    public Label? textNamePro, textGuildNamePro;
    public SkeletonView skeletonGraphic = new() { Data = Assets.Get<SkeletonData>("Rig/hero") };
    public int userIdx = -1, guildIdx;

    readonly CharacterSkeletonSkin skeletonSkin = new();

    public static SceneObject Build(out ChapterRankingItem item, float height)
    {
        item = new();
        // The figure is 8 lower than its row: a row of 80 gets one of 76 by 72.
        var figure = FaceView.Build(item.skeletonGraphic, new(FaceWidth, height - 8));
        var row = Widgets.Row("ChapterRankingItem", item, height, RankingLook.Medal(out item.imageRank, out item.textRank),
            [Text(out item.textName, 18), Text(out item.textGuldName, 14, Palette.Good)],
            Text(out item.textChapter, 17, align: Align.Right).Sized(260, 30), Text(out item.textPower, 17, Palette.Value, Align.Right).Sized(150, 30));
        row.Find("Content")!.Children.Add(figure);
        // Added last, then moved to the second place among the children of Content.
        figure.SiblingIndex = 1;
        item.imageMe = row.Find("ImageFrame")!.Need<Image>();
        return row;
    }

    public override void OnCreate()
    {
        skeletonSkin.Init(skeletonGraphic.Skeleton, null);
        // Only an object with imageMe can be clicked; without it there is no handler.
        imageMe?.Need<Button>().Clicked.Add(OnClickRankingItem);
    }

    public override void OnEnable() => skeletonGraphic.Play("idle", loop: true);

    public void OnClickRankingItem()
    {
        if (userIdx >= 0)
            PopupOtherUserInfo.Ask(userIdx);
    }

    /// <summary>
    /// Packs loose values into a record, so that both overloads share one way of drawing.
    /// </summary>
    public void SetRanking(
        int rank, string? userNickName, int userIdx, string? calledTitleKey, string? guildName, int guildMarkIdx, int guildIdx,
        int chapterNum, double power, string?[]? equippedCostumes) => SetRanking(new()
        {
            rank = rank,
            userNickName = userNickName,
            userIdx = userIdx,
            calledTitleKey = calledTitleKey,
            guildName = guildName,
            guildMarkIdx = guildMarkIdx,
            guildIdx = guildIdx,
            chapterNum = chapterNum,
            power = power,
            equippedCostumes = equippedCostumes,
        });

    public void SetRanking(ChapterRankingInfo row)
    {
        // A chapter number without a row gives null, and then both the place and the chapter show
        // a dash, whatever the rank says.
        var chapter = ChapterCsvData.chapterNumDict.GetValueOrDefault(row.chapterNum);
        (userIdx, guildIdx) = (row.userIdx, row.guildIdx);
        textRank?.Text = chapter is null ? "-" : RankingLook.Place(row.rank);
        textName?.Rich = false;
        textName?.Text = row.userNickName ?? "";
        // Only this label carries the called title; textName has the bare nickname.
        textNamePro?.Text = User.NickNameWithCalledTitleToStr(row.userNickName ?? "", row.calledTitleKey);
        var guild = User.GuildNameStr(row.guildName, row.guildMarkIdx ?? -1, "", "");
        textGuldName?.Text = guild;
        textGuldName?.SceneObject.Active = guild.Length > 0;
        textGuildNamePro?.Text = guild;
        textChapter?.Text = chapter?.name ?? "-";
        textPower?.Text = row.power == -1 ? "-" : NumberHelper.GetNumString(row.power);
        imageRank?.ShowMedal(row.rank);
        // Own is judged by nickname here, so a record for the player must have its name set before
        // it is passed in.
        imageMe?.Sprite = Assets.Get<Sprite>(row.userNickName == User.instance.userInfo.userNickName ? "UI/row-selected" : "UI/row");
        // The costumes are handed over before the skeleton is refreshed, so the refresh works with
        // the new set.
        skeletonSkin.SetEquippedCostumes(row.equippedCostumes);
        skeletonSkin.RefreshSkeleton();
    }
}
