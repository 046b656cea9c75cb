/*
 * Builds and fills the card that describes one stage. Build makes the tree and hands its parts to
 * the component's fields, OnCreate collects the reward cells into arrays, and Show then writes a
 * stage into them, so Show needs both to have run. The card keeps no stage of its own: the caller
 * passes the stage and the power each time, and only the cleared state is asked of the user.
 */
namespace Orvantis.Game;

/// <summary>A stage on the chapter map: its monsters, what it asks and what it pays.</summary>
public sealed class StageCard : Component
{
    const float CellSize = 64;

    /// <summary>A skill, and what else the table gives.</summary>
    const int MostRewards = 4, MostDrops = 5;

    public Label textTitle, textMonster, textNeedPower, textRecommendPower;
    public SceneObject imageCleared, itemParent, clearItemParent;
    public StagePicture picture;
    public CanvasGroup group;
    public Item[] dropItems = [], clearRewardItems = [];

    public static SceneObject Build(out StageCard card)
    {
        // Made first, because the out arguments in the tree below write straight into its fields.
        card = new() { group = new() };
        return new("Card")
        {
            UiRect = UiRect.Fill(),
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/row"), TakesPointer = false }, card.group, card],
            Children =
            [
                StagePicture.Build(out card.picture).At(8, 9),
                Text(out card.textTitle, 26, ink: true).At(512, 10, 404, 38),
                Text(out card.textMonster, 15).At(512, 49, 450, 24),
                Text(out card.textNeedPower, 15).At(512, 73, 450, 24),
                Text(out card.textRecommendPower, 15).At(512, 97, 450, 24),
                Picture("UI/check", 34).At(926, 12).As(out card.imageCleared).Hidden(),
                Text("클리어 보상", 14, Palette.Second).At(512, 125, 450, 22),
                Cells(MostRewards).At(512, 149, 450, CellSize).As(out card.clearItemParent),
                Text("획득 가능", 14, Palette.Second).At(512, 218, 450, 22),
                Cells(MostDrops).At(512, 242, 450, CellSize).As(out card.itemParent),
            ],
        };
    }

    /// <summary>
    /// The cells start hidden. Five of them take 5 x 64 + 4 x 14 = 376 of the 450 width that Build
    /// gives the row.
    /// </summary>
    static SceneObject Cells(int count)
    {
        var row = new SceneObject("Items") { UiRect = new(), Components = [new Stack { Spacing = 14 }] };
        for (var i = 0; i < count; i++)
            row.Children.Add(Cell(out _, CellSize).Hidden());
        return row;
    }

    public override void OnCreate() =>
        (dropItems, clearRewardItems) = ([.. itemParent.GetAllBelow<Item>()], [.. clearItemParent.GetAllBelow<Item>()]);

    public void Show(ChapterCsvData stage, double power)
    {
        textTitle.Text = stage.name;
        var (first, second) = (stage.monsterData1, stage.monsterData2);
        textMonster.Text = second is null
            ? LocalizeString.Format("<color=#3fc6f7>출현 몬스터 :</color> {0}".LC(), first?.name)
            : LocalizeString.Format("<color=#3fc6f7>출현 몬스터 :</color> {0}, {1}".LC(), first?.name, second.name);
        // Power equal to the need already counts as enough and is shown in green. LC gets the
        // whole text with its tags and {0}; the number goes in afterwards.
        textNeedPower.Text = LocalizeString.Format((power < stage.needPower
            ? "<color=#3fc6f7>입장 가능 전투력 :</color><color=#ff2a2a> {0}</color>"
            : "<color=#3fc6f7>입장 가능 전투력 :</color><color=#acff2a> {0}</color>").LC(), NumberHelper.GetNumString(stage.needPower));
        textRecommendPower.Text = LocalizeString.Format((power < stage.recommendPower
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

    /// <summary>
    /// The number of cells decides: rewards past the last cell are left out, and cells past the
    /// last reward get the default of ElementAtOrDefault, so each cell is written anew for every
    /// stage.
    /// </summary>
    static void Fill(Item[] items, List<QELReward> rewards)
    {
        for (var i = 0; i < items.Length; i++)
            items[i].SetReward(rewards.ElementAtOrDefault(i));
    }
}
