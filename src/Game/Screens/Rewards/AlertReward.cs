/*
 * Shows a banner with texts and reward cells, fades it in, and fades it out again after a given
 * time. ShowAlertSkillAndRewards does the whole showing, and CloseAlert ends it, called by the
 * timer or from outside. Fades are tied to the canvas group and the gleam to the scene object, so
 * that either can be stopped without the other. delayCallId keeps the waiting close, which must be
 * cancelled before another one is set.
 */
namespace Orvantis.Game;

/// <summary>The banner over a cleared stage, with what it paid.</summary>
public sealed partial class AlertReward : Component
{
    const int MostLetters = 1024;
    const float FadeTime = 0.5f, BetweenCells = 0.05f, SweepTime = 0.5f, SweepPause = 1;

    [Manager]
    public static AlertReward? instance;

    public SceneObject imageAlert;
    public CanvasGroup canvasGroup;
    public Label textAlert;
    public SceneObject rewardItemParent;
    public Item[] rewardItems = [];

    /// <summary>The title that jumps in; with it the plain message stays hidden.</summary>
    public SceneObject? clearAnimator;
    public Label? chapterText, clearText;
    public SceneObject? male, female;
    public int delayCallId = -1;

    public override void OnCreate()
    {
        canvasGroup = Need<CanvasGroup>();
        // Cells that were set beforehand are kept; otherwise all below the parent are taken.
        if (rewardItems.Length == 0)
            rewardItems = [.. rewardItemParent.GetAllBelow<Item>()];
    }

    public override void OnDisable() => Tween.KillOf(SceneObject);

    public override void OnDestroy() => zv.cancelCall(delayCallId);

    public void ShowAlertSkillAndRewards(
        string message, string chapterName, string clearStr, string? skillId, int count, List<QELReward> rewards, float duration)
    {
        imageAlert.Active = true;
        canvasGroup.Alpha = 0;
        Fade(1);
        textAlert.Text = message.Length > MostLetters ? message[..MostLetters] : message;

        // The loop below touches only as many cells as there are rewards, so leftovers of a longer
        // list must go first.
        SetOffItems();
        for (var i = 0; i < Math.Min(rewards.Count, rewardItems.Length); i++)
        {
            // The cell is filled before it is animated, because the colour of the flash depends on
            // what it holds. The cells follow each other by 0.05 s, so the fourth starts after
            // 0.15 s.
            rewardItems[i].SetReward(rewards[i]);
            rewardItems[i].ShowAppearAni(i * BetweenCells, true);
        }
        AudioClips.PlayForUI(AudioClips.Instance?.stageClearSound);
        StartShinePanel();

        // A close still waiting from the banner before would shut this one too early. With a
        // duration of 0 or less no new one is set, and the banner stays until CloseAlert is
        // called.
        zv.cancelCall(delayCallId);
        if (duration > 0)
            delayCallId = zv.delayCallIgnoreTimeScale(duration, CloseAlert);
        if (clearAnimator != null)
        {
            textAlert.SceneObject.Active = false;
            // Off and on again, so that the jump also restarts when the title was still in play.
            clearAnimator.Active = false;
            clearAnimator.Active = true;
        }
        if (chapterText != null)
            chapterText.Text = chapterName;
        if (clearText != null)
            clearText.Text = clearStr;
        ShowFigure(Random.Shared.NextDouble() < 0.5);
    }

    public void SetOffItems()
    {
        foreach (var item in rewardItems)
        {
            item.SetNormalColor();
            item.SceneObject.Active = false;
        }
    }

    /// <summary>A gleam runs over the banner again and again.</summary>
    public void StartShinePanel()
    {
        if (SceneObject.Find("Frame/Cover")?.Get<Image>() is not { } cover)
            return;

        // Ends the gleam of an earlier showing, or two loops would write the same shader value.
        Tween.KillOf(SceneObject);
        cover.Values.Set("_MaxXUV", 1);
        cover.Values.Set("_MaxYUV", 1);
        cover.Values.Set("_ShineLocation", 0);
        // One round takes 1.5 s: half a second of sweep from 0 to 1, then a second of rest.
        new Sequence().Then(Tween.Run(0, 1, SweepTime, place => cover.Values.Set("_ShineLocation", place)).Ease(Ease.InOutSine)).Then(SweepPause)
            .Loop().Real().Target(SceneObject).Link(SceneObject);
    }

    public void CloseAlert()
    {
        zv.cancelCall(delayCallId);
        // The frame goes off only when the fade has ended, otherwise the banner would vanish at
        // once.
        Fade(0).OnComplete(() => imageAlert.Active = false);
    }

    Tween Fade(float alpha)
    {
        // Ends a fade-out that is still running, whose completion would switch the frame off under
        // a new message.
        Tween.KillOf(canvasGroup);
        return canvasGroup.DOFade(alpha, FadeTime).Real().Target(canvasGroup);
    }

    void ShowFigure(bool isMale)
    {
        if (male != null)
            male.Active = isMale;
        if (female != null)
            female.Active = !isMale;
    }
}
