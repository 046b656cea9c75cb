namespace Orvantis.Game;

// The first quest: the game stands still while the player learns to fight and to steer.
public sealed partial class GuideManager
{
    const int Fight = 1, Steer = 2, Resume = 3, Over = 4;
    const int PadPlace = 2;

    /// <summary>0 before the lesson, 4 after it; it runs once.</summary>
    public int killMonsterStep;
    public GuideItem? killMonsterGuideItem;

    /// <summary>Where the pad lay before it was lifted over the dark.</summary>
    public SceneObject? padParent;
    public int padSiblingIdx;

    bool IsLesson => currentCsvData?.mission == QuestCsvData.Mission.killMonster;

    /// <summary>The game stands still until the player has done as he was told.</summary>
    public bool IsWaiting => IsLesson && killMonsterStep is Fight or Steer;

    public void ProcessKillMonsterStep()
    {
        if (!IsLesson)
            return;

        if (Progress.Count > 0)
            killMonsterStep = Math.Max(killMonsterStep, Resume);
        if (killMonsterStep == 0 && BackButtonManager.instance.IsClear())
            killMonsterStep = BattleHud.instance?.buttonAuto?.IsManual() == false ? Steer : Fight; // after a new start he may know the first half

        switch (killMonsterStep)
        {
            case Fight:
                SetCircleGuide(Fight, new(1, 0), new(24, 184));
                break;
            case Steer:
                SetCircleGuide(Steer, Vector2.Zero, new(31, 273));
                LiftPad();
                break;
            case Resume:
                SetGameTime(1);
                HideDark();
                LowerPad();
                textGuideForCircle.SceneObject.Active = maskCircle.Active = imageHighlightCircle.Active = false;
                imageHighlight.Active = true;
                killMonsterStep = Over;
                killMonsterGuideItem = currentGuildItem = null;
                break;
        }
    }

    public void SetCircleGuide(int idx, Vector2 targetPivot, Vector2 targetPos)
    {
        var step = killMonsterGuideItem = currentGuide!.progressItem[idx];
        maskCircle.Active = true;

        textGuideForCircle.SceneObject.Active = true;
        textGuideForCircle.Text = step.targetText.LC();
        var place = textGuideForCircle.SceneObject.UiRect!;
        place.AnchorMin = place.AnchorMax = place.Pivot = targetPivot;
        place.AnchoredPosition = targetPos;

        darkPanel.Active = true;
        imageHighlight.Active = false;
        imageHighlightCircle.Active = true;
        PlaceCircle();
        Pulse(imageHighlightAniCircle, imageHighlightCircle, isReal: true);

        SetGameTime(0);
        AudioClips.PlayForUI(AudioClips.Instance?.popupUI);
        SoundManager.Instance?.ClearLastPlayedTime();
    }

    void PlaceCircle()
    {
        var step = killMonsterGuideItem!;
        Fit(maskCircle, step.maskTarget!, step.maskPading);
        Fit(imageHighlightCircle, step.buttonTarget!, step.buttonPading);
    }

    public void OnClickButtonHighlightCircle()
    {
        if (currentCsvData == null || killMonsterGuideItem?.buttonTarget?.Get<Button>() is not { } button)
            return;

        button.Clicked.Raise();
        textGuideForCircle.SceneObject.Active = false;
        killMonsterStep++;
        ProcessKillMonsterStep();
    }

    /// <summary>The lesson in steering goes on once the player steers, by pad or by keys.</summary>
    public void OnPadTouched()
    {
        if (!darkPanel.Active || !IsLesson || killMonsterStep != Steer)
            return;

        LowerPad();
        killMonsterStep++;
        ProcessKillMonsterStep();
    }

    void LiftPad()
    {
        if (PadComponent.instance is not { } pad || padParent != null)
            return;

        Tween.KillOf(pad.padOutCanvasGroup);
        pad.padOutCanvasGroup.Alpha = 1;
        (padParent, padSiblingIdx) = (pad.SceneObject.Parent, pad.SceneObject.SiblingIndex);
        pad.SceneObject.AttachTo(darkPanel);
        pad.SceneObject.SiblingIndex = PadPlace;
    }

    /// <summary>A kill that ends the lesson early brings the pad back, too.</summary>
    void LowerPad()
    {
        if (padParent == null || PadComponent.instance is not { } pad)
            return;

        pad.SceneObject.AttachTo(padParent);
        pad.SceneObject.SiblingIndex = padSiblingIdx;
        pad.Fade(0.2f); // unless a pointer holds it
        padParent = null;
    }

    static void SetGameTime(float scale)
    {
        if (GameManager.Instance is not { } game)
            return;

        game.gameTimeScale = scale;
        game.RefreshGameTimeScale();
    }
}
