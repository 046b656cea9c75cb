/*
 * Runs the chapter map: tabs choose a chapter, the strip a stage, and the card shows it.
 * chapterIdx and teleportDrag.currentIdx hold the choice, both counted from 0, while chapters and
 * stage numbers count from 1. A new choice first goes through SetTeleportCurrentIdx, which moves
 * the highlight and sets the arrows, and then through RefreshInfo, which draws card, strip and
 * marker from the tables and the user's record. OnStart makes the first choice; later showings go
 * through OnEnable.
 */
namespace Orvantis.Game;

/// <summary>The map of all chapters and stages, and the way there.</summary>
public sealed partial class TeleportPanel : Component
{
    /// <summary>
    /// An index into the tabs, so chapter 10 is the first with the hell highlight.
    /// </summary>
    const int FirstHellTab = 9;

    /// <summary>The village opens after it.</summary>
    public const int needChapterNum = 10300;

    [Manager]
    static TeleportPanel? instance = null;

    public int chapterIdx;
    public List<ChapterCsvData> csvDataList = [];
    public TeleportDrag teleportDrag;
    public TabMenu tabMenu;
    public Button buttonPrev, buttonNext, buttonStart, buttonTown;

    /// <summary>Hops over the stage where the hero is.</summary>
    public SceneObject characterWhere;
    public Label textMyPower;
    public ScrollView teleportScrollRect;
    public SwipeDetector? swipeDetector;

    bool isStarted;

    /// <summary>Also when it was never shown: showing it once prepares it.</summary>
    public static TeleportPanel? Instance => instance ?? Scene.First<TeleportPanel>();

    static UserInfo Record => User.instance.userInfo;
    static LevelManager? Level => LevelManager.Instance;

    public override void OnCreate()
    {
        buttonStart.Clicked.Add(OnClickStart);
        buttonPrev.Clicked.Add(OnClickPrev);
        buttonNext.Clicked.Add(OnClickNext);
        teleportDrag.Init();
        for (var i = 0; i < teleportDrag.buttonChapters.Length; i++)
        {
            var idx = i;
            teleportDrag.buttonChapters[i].Clicked.Add(() => OnClickChapter(idx));
        }
        tabMenu.eventActivate.Add(OnActivateTab);
        swipeDetector?.OnSwipe.Add(OnSwipe);
        User.instance.eventClearedChapter += OnClearedChpater;
    }

    public override void OnStart()
    {
        isStarted = true;
        if (ChapterCsvData.dictList.Count == 0)
            return;

        var here = ChapterCsvData.chapterNumDict.GetValueOrDefault(Record.currentChapterNum);
        var next = User.instance.GetTargetChapterDataWithoutPower();
        // A hero in chapter 3 opens tab 2. In the village, chapter 0, or at an unknown stage the
        // next stage's chapter is used, and without a next stage the last tab.
        tabMenu.tabItems[(here is { chapter: > 0 } ? here.chapter : next?.chapter ?? tabMenu.tabItems.Length) - 1].Activate();
        LeadOnFromVillage();
        RefreshInfo(true);
    }

    public override void OnEnable()
    {
        // Until OnStart has run, the first choice is its task.
        if (!isStarted || ChapterCsvData.dictList.Count == 0)
            return;

        LeadOnFromVillage();
        RefreshInfo(true);
    }

    /// <summary>To the next stage, whichever was looked at last.</summary>
    void LeadOnFromVillage()
    {
        if (Level?.currentChapterData is not { chapter: 0 } || User.instance.GetTargetChapterDataWithoutPower() is not { } next)
            return;

        // SetTeleportCurrentIdx takes its list by chapterIdx, which OnActivateTab sets, so the tab
        // goes before the index.
        tabMenu.tabItems[next.chapter - 1].Activate(silent: true);
        SetTeleportCurrentIdx(next.num - 1);
    }

    public void GotoUI(int chapter, int num) => this.DONextFrame(() =>
    {
        // Chapter and num count from 1; a pair out of range is dropped without a message.
        if (chapter < 1 || chapter > tabMenu.tabItems.Length || num < 1 || num > ChapterCsvData.dictList[chapter].Count)
            return;

        tabMenu.tabItems[chapter - 1].Activate();
        var stage = teleportDrag.buttonChapters[num - 1];
        stage.SceneObject.DOSparkleColorAdd(0.5f, 1, ignoreTimeScale: true);
        stage.Clicked.Raise();
        // Activating the tab can queue a scroll of its own through RefreshInfo(true), so this one
        // is queued after it.
        zv.delayCall(0, () => ScrollTo(stage.SceneObject), true); // not to where the hero is
    });

    public void GotoUI(IReadOnlyList<(int Chapter, int Num)> chapterList) => GotoUI(chapterList[0].Chapter, chapterList[0].Num);

    public void OnActivateTab(TabItem tab)
    {
        chapterIdx = Array.IndexOf(tabMenu.tabItems, tab);
        var here = ChapterCsvData.chapterNumDict.GetValueOrDefault(Record.currentChapterNum);
        // With the hero at stage 5 of chapter 3, tab 2 opens at index 4 and other tabs at 0.
        SetTeleportCurrentIdx(here?.chapter == chapterIdx + 1 ? here.num - 1 : 0);
        RefreshInfo(true);
    }

    public void SetTeleportCurrentIdx(int idx)
    {
        csvDataList = ChapterCsvData.dictList.GetValueOrDefault(chapterIdx + 1) ?? [];
        teleportDrag.Select(idx, chapterIdx >= FirstHellTab);
        buttonPrev.Interactable = idx >= 1;
        buttonNext.Interactable = idx < csvDataList.Count - 1;
    }

    public void RefreshInfo(bool scrollToTarget)
    {
        csvDataList = ChapterCsvData.dictList.GetValueOrDefault(chapterIdx + 1) ?? [];
        if (csvDataList.Count == 0)
            return;

        textMyPower.Text = LocalizeString.Format("<color=#3fc6f7>내 전투력 :</color> {0}".LC(), NumberHelper.GetNumString(User.instance.Power));
        // An index past the end of the list shows the last stage's card.
        cardCur.Show(csvDataList[Math.Min(teleportDrag.currentIdx, csvDataList.Count - 1)], User.instance.Power);

        var next = User.instance.GetTargetChapterDataWithoutPower();
        SceneObject? here = null;
        for (var i = 0; i < teleportDrag.buttonChapters.Length; i++)
        {
            var stage = csvDataList.ElementAtOrDefault(i);
            // Open means cleared, or exactly the next stage; those after it stay shut.
            var isOpen = stage is not null && (Record.clearedChapterNum >= stage.chapterNum || ReferenceEquals(stage, next));
            teleportDrag.Show(i, stage, isOpen, stage is not null && Record.clearedChapterNum >= stage.chapterNum);
            if (stage is not null && ReferenceEquals(stage, Level?.currentChapterData))
                here = teleportDrag.buttonChapters[i].SceneObject;
            if (i == teleportDrag.currentIdx)
                buttonStart.Need<ButtonLook>().Kind = isOpen ? ButtonKind.Aim : ButtonKind.Other;
        }
        // This ends a running slide, so Turn has to start its own after RefreshInfo.
        ResetCardAni();
        // The marker goes to the hero's stage if it is in this chapter, to buttonTown if he is in
        // the village, and is hidden otherwise.
        ShowWhere(here ?? (Level?.currentChapterData is { chapter: 0 } ? buttonTown.SceneObject : null));
        if (scrollToTarget)
            zv.delayCall(0, () => ScrollTo(here ?? teleportDrag.buttonChapters[teleportDrag.currentIdx].SceneObject), true);
    }

    public void OnClickChapter(int idx)
    {
        if (idx == teleportDrag.currentIdx)
            return;

        SetTeleportCurrentIdx(idx);
        RefreshInfo(false);
        AudioClips.PlayForUI(AudioClips.Instance?.tabButtonSound);
    }

    public void OnClickNext() => Turn(1);
    public void OnClickPrev() => Turn(-1);

    public void OnSwipe(DraggedDirection direction)
    {
        if (direction == DraggedDirection.Right)
            OnClickPrev();
        else if (direction == DraggedDirection.Left)
            OnClickNext();
    }

    public void OnClearedChpater()
    {
        // Passing false keeps the strip where the player has scrolled it.
        if (InPlay)
            RefreshInfo(false);
    }

    void Turn(int step)
    {
        var next = Math.Clamp(teleportDrag.currentIdx + step, 0, csvDataList.Count - 1);
        // At either end the clamp gives the same index and nothing moves.
        if (next == teleportDrag.currentIdx)
            return;

        // The old stage goes onto cardPrev before the index changes, as RefreshInfo then
        // overwrites cardCur.
        cardPrev.Show(csvDataList[teleportDrag.currentIdx], User.instance.Power);
        SetTeleportCurrentIdx(next);
        RefreshInfo(false);
        ScrollTo(teleportDrag.buttonChapters[next].SceneObject);
        DragCardAni(step > 0 ? DraggedDirection.Left : DraggedDirection.Right, SlideTime);
    }

    void ScrollTo(SceneObject stage)
    {
        // buttonTown is outside the strip, so there is nothing to scroll to for it.
        if (InPlay && stage != buttonTown.SceneObject)
            teleportScrollRect.ScrollToRow(stage, true, 0.15f);
    }

    void ShowWhere(SceneObject? place)
    {
        characterWhere.Active = place is not null;
        // A marker that already hangs there is not added a second time.
        if (place is null || characterWhere.Parent == place)
            return;

        place.Children.Add(characterWhere);
        characterWhere.UiRect!.AnchoredPosition = new(0, 22);
    }
}
