namespace Orvantis.Game;

// The card of the chosen stage.
public sealed partial class TeleportPanel
{
    const float SlideTime = 0.25f, SlideWay = 120;

    public Label textTitle, textMonster, textNeedPower, textRecommendPower;
    public SceneObject imageCleared, itemParent, clearItemParent;
    public StagePicture picture;
    public Item[] dropItems = [], clearRewardItems = [];
    public SceneObject card;
    public CanvasGroup cardGroup;

    void SetChapterData(ChapterCsvData stage)
    {
        if (dropItems.Length == 0)
            (dropItems, clearRewardItems) = ([.. itemParent.GetAllBelow<Item>()], [.. clearItemParent.GetAllBelow<Item>()]);

        textTitle.Text = stage.name;
        var (first, second) = (stage.monsterData1, stage.monsterData2);
        textMonster.Text = second is null
            ? LocalizeString.Format("<color=#3fc6f7>출현 몬스터 :</color> {0}".LC(), first?.name)
            : LocalizeString.Format("<color=#3fc6f7>출현 몬스터 :</color> {0}, {1}".LC(), first?.name, second.name);
        textNeedPower.Text = LocalizeString.Format((Power < stage.needPower
            ? "<color=#3fc6f7>입장 가능 전투력 :</color><color=#ff2a2a> {0}</color>"
            : "<color=#3fc6f7>입장 가능 전투력 :</color><color=#acff2a> {0}</color>").LC(), NumberHelper.GetNumString(stage.needPower));
        textRecommendPower.Text = LocalizeString.Format((Power < stage.recommendPower
            ? "<color=#3fc6f7>적정 전투력 :</color><color=#ff2a2a> {0}</color>"
            : "<color=#3fc6f7>적정 전투력 :</color><color=#acff2a> {0}</color>").LC(), NumberHelper.GetNumString(stage.recommendPower));
        picture.Show(stage);

        var isCleared = User.instance.IsClearedChapter(stage);
        imageCleared.Active = isCleared;
        Fill(dropItems, stage.dropDataLists);
        Fill(clearRewardItems, stage.rewards);
        foreach (var item in clearRewardItems)
            item.ShowTaken(isCleared);
    }

    static void Fill(Item[] items, List<QELReward> rewards)
    {
        for (var i = 0; i < items.Length; i++)
            items[i].SetReward(rewards.ElementAtOrDefault(i));
    }

    /// <summary>The new card comes from the side that it was called from.</summary>
    void SlideIn(int step)
    {
        Tween.KillOf(cardGroup);
        var rest = card.UiRect!;
        Tween.Run(1, 0, SlideTime, away =>
        {
            rest.AnchoredPosition = rest.AnchoredPosition with { X = step * SlideWay * away };
            cardGroup.Alpha = 1 - away;
        }).Ease(Ease.OutCubic).Real().Target(cardGroup).Link(SceneObject);
    }
}
