/*
 * Shows the time away, the gold and the rewards when User raises EventOffLineReward. If the player
 * is in a battle mode by then, the showing is put off until a teleport has ended. OnOffLineReward
 * then writes the texts and gives the list to SetRewards of the base class. It sets isFew before
 * that, since Spread reads it to choose between a loose and a tight grid.
 */
namespace Orvantis.Game;

/// <summary>What the hero earned while the player was away.</summary>
public sealed class PopupOffLineReward : PopupReward
{
    /// <summary>
    /// 65 cells make five full rows of the tight grid with its 13 columns, and 30 make three rows
    /// of the loose one with 10.
    /// </summary>
    const int FewRewards = 30, MostCells = 65;
    const float CellSize = 64;

    /// <summary>
    /// Hides the field of the base class, so that this popup and PopupReward each have an instance
    /// of their own.
    /// </summary>
    [Manager]
    public new static PopupOffLineReward? instance;

    public Label textTime, textGold, textChapter;
    public Button buttonDetail;

    bool isFew;

    public new static SceneObject Build()
    {
        var popup = new PopupOffLineReward();
        var board = Board(popup, 10, MostCells, CellSize, 10);
        var head = new SceneObject("Head")
        {
            UiRect = new() { Size = new(812, 96) },
            Children =
            [
                Text("휴식보상", 17, Palette.Value, ink: true).In(UiRect.At(4, 0, 240, 26)),
                Text(out popup.textChapter, 16, Palette.Second, Align.Center).In(UiRect.At(0, 0, 700, 22, Align.Top)),
                Row(UiRect.At(0, 22, 700, 22, Align.Top), Text("자리를 비운 시간", 15, Palette.Second), Text(out popup.textTime, 15)).Centered(),
                Row(UiRect.At(0, 2, 600, 46, Align.Bottom), Picture("Icons/coin-gold", 44), Text(out popup.textGold, 32, Palette.Value, ink: true)).Centered(),
                Button(out popup.buttonDetail, "?", width: 48).In(UiRect.At(0, 0, 48, 44, Align.TopRight)),
            ],
        };
        var made = Popup("PopupOffLineReward", popup, out popup.textTitle!, "보상 획득", 860, Column(812, head, board),
            Button(out popup.buttonConfirm!, "확인", ButtonKind.Aim, width: 216, height: 60));
        made.Find("Frame")!.Under(PartySparks.Build());
        return made;
    }

    public override void OnCreate()
    {
        FindCells();
        buttonDetail.Clicked.Add(OnClickDetail);
        User.instance.EventOffLineReward += OnOffLineReward;
    }

    public void OnOffLineReward(ChapterCsvData chapterCsvData, float elapsedTime, double addGold, List<QELReward>? list)
    {
        // Who comes from the village into a battle mode has no time to read now.
        if (LevelManager.Instance is { currentChapterData.chapter: >= Modes.First } level)
        {
            // The local function captures the arguments, so the reward is kept until the player is
            // back.
            level.eventTeleportEnd_FadeEnd += ShowAfterBattle;
            return;

            void ShowAfterBattle()
            {
                // Taken off first, so that one reward is shown once and not after each later
                // teleport. The call below checks the chapter again and waits anew if it is still
                // a battle mode.
                level.eventTeleportEnd_FadeEnd -= ShowAfterBattle;
                OnOffLineReward(chapterCsvData, elapsedTime, addGold, list);
            }
        }

        SetOn();
        textChapter.Text = chapterCsvData.name;
        // The cast drops fractions of a second, so 59.9 counts as 59.
        textTime.Text = TimeHelper.GetTimeString((int)elapsedTime);
        textGold.Text = "+" + NumberHelper.GetNumString(addGold);

        // 30 rewards still count as few, 31 do not, and neither does a null list.
        isFew = list is { Count: <= FewRewards };
        // The parent is the well with its panel; switching off only the cells would leave an empty
        // box.
        rewardItemParent.Parent!.Active = list is { Count: > 0 };
        SetRewards(list, "");
    }

    /// <summary>Many kinds stand closer together.</summary>
    protected override void Spread()
    {
        // The well is 812 wide with 24 of padding on each side, which leaves 764. Ten cells of 64
        // with gaps of 10 take 730, and thirteen with gaps of -6 take 760.
        var grid = rewardItemParent.Need<Grid>();
        (grid.Columns, grid.Spacing) = isFew ? (10, new Vector2(10)) : (13, new Vector2(-6));
        // At 0.85 a cell is drawn 54.4 wide on a step of 58, so tight cells do not overlap despite
        // the negative gap.
        foreach (var item in rewardItems)
            item.SceneObject.LocalScale = isFew ? Vector3.One : new(0.85f, 0.85f, 1);
    }

    public void OnClickDetail() => PopupSimpleConfirm.instance?.SetTitleAndDesc("휴식 보상 정보".LC(),
        "휴식 보상은 최대 12시간까지만 적용됩니다.\n접속 종료한 챕터의 보상을 지급합니다. (단, 클리어 조건 필요)\n접속 종료한 곳이 마을이거나 클리어하지 못한 경우\n최고 클리어 챕터로 지급합니다.\n또한 내 전투력에 따라 보상이 달라집니다.(상한값 존재)".LC(),
        false, null, new(660, 440), Align.Left);

    /// <summary>
    /// Confirming only closes the window here.
    /// </summary>
    public override void OnClickConfirm() => OnClickClose();
}
