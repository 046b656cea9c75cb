namespace Orvantis.Game;

// Which quest is guided, and which of its steps comes next.
public sealed partial class GuideManager
{
    const int NoStep = -1, ProgressStep = -98, CompleteStep = -99;
    const float Grace = 0.03f;

    /// <summary>Points at the reward of the main quest.</summary>
    public GuideItem completeGuide;
    public int currentShowGuideItemIdx = NoStep;

    float _reservedPostDelay;
    double refreshedAt = -1;

    /// <summary>At the last look.</summary>
    bool couldStep;

    /// <summary>Level and count of the guided quest, and the count that it asks for.</summary>
    (int Level, int Next, int Count, int Need) Progress
    {
        get
        {
            var quest = currentCsvData!;
            var info = User.instance.GetQuestInfo(quest.uniqueIdStr);
            var next = (info?.level ?? 0) + 1;
            if (quest.maxLevel > 0)
                next = Math.Min(next, quest.maxLevel);
            return (info?.level ?? 0, next, info?.count ?? 0, quest.GetCount(next));
        }
    }

    /// <summary>Follows the main quest; past the last one everything stays as it was.</summary>
    void Choose()
    {
        var idx = User.instance.GetMainQuestCurrentIdx();
        if (idx == mainQuestIdx)
        {
            RefreshIfGuided();
            return;
        }

        mainQuestIdx = idx;
        if (idx >= csvDataList!.Count || csvDataList[idx] is not { } quest)
            return;

        if (Array.Find(guideComponents, guide => guide.uniqueId == quest.uniqueIdStr) is { } guide)
            (currentGuide, currentCsvData) = (guide, quest);
        else if (currentCsvData == null)
            return;
        else
        {
            (currentGuide, currentCsvData) = (null, null);
            currentShowGuideItemIdx = NoStep;
            _reservedPostDelay = 0;
            Watch(null);
        }
        RefreshGuide();
    }

    /// <summary>Looks at the steps anew, once a frame at most.</summary>
    public void RefreshGuide()
    {
        if (refreshedAt == Clock.RealNow)
            return;

        refreshedAt = Clock.RealNow;
        var delay = 0f;
        if (_reservedPostDelay > 0)
        {
            delay = _reservedPostDelay + Grace;
            _reservedPostDelay = 0;
            HideDark();
        }
        this.ZvDelayCallIgnoreTimescale(delay, Evaluate);
    }

    void Evaluate()
    {
        currentGuide?.clearWay?.Invoke();
        if (currentCsvData == null || IsInBattle || ingTeleport || IsElsewhere())
        {
            HideDark();
            HintPanel.Active = false;
            return;
        }

        couldStep = CanStep();
        var (level, next, count, need) = Progress;
        if (level < next && count >= need)
        {
            if (currentGuide!.showCompleteGuide)
            {
                HintPanel.Active = false;
                if (BackButtonManager.instance.IsClear())
                {
                    ShowGuideItem(completeGuide, CompleteStep);
                    return;
                }
            }
        }
        else if (couldStep && Array.FindIndex(currentGuide!.guideItems, static step => !IsDone(step)) is >= 0 and var idx)
        {
            ShowGuideItem(currentGuide.guideItems[idx], idx);
            return;
        }
        else if (currentGuide!.progressItem.Length > 0)
            ShowGuideItem(currentGuide.progressItem[0], ProgressStep);

        if (IsWaiting)
            mask.Active = mask2.Active = false;
        else
            HideDark();
    }

    /// <summary>Also under an open frame, which hides the battle screen.</summary>
    bool IsInBattle => objectForBattleCheck is { Active: true };

    /// <summary>A frame is open to which no step leads.</summary>
    bool IsElsewhere() => currentGuide!.guideItems.Length > 0
        && BackButtonManager.instance.backButtonDict.Values.Any(open => !currentGuide.guideItems.Any(step => step.checkOpenedObject == open.frame));

    /// <summary>The last step leads to the best that there is to wear.</summary>
    bool IsWearing => currentCsvData!.uniqueIdStr is "main_equipEquipment" or "main_equipDrone";

    /// <summary>The last control says by its badge whether it is of use yet.</summary>
    bool CanStep() => currentGuide!.guideItems is [.., { } last]
        && (IsWearing || last.buttonTarget?.Find("IconNotice") is not { Active: false });

    static bool IsDone(GuideItem step) =>
        step.checkOpenedObject is { InPlay: true, WorldScale.Y: > 0 }
        || step.checkButtonImageSprite is { } sprite && step.buttonTarget?.Get<Image>()?.Sprite == sprite
        || step.checkPreference != "" && (Preferences.Has(step.checkPreference) || !BackButtonManager.instance.IsClear())
        || step.checkBuff != "" && User.instance.GetRemainSeconds(step.checkBuff, 0) > 0;
}
