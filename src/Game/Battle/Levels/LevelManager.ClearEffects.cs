/*
 * Plays the light, sound and titles for a cleared map and for a finished main quest. Most of it
 * runs on unscaled time, so it also moves while the game is paused. A finished quest waits for
 * open windows: OnMainQuestAchieved listens for their closing, and OnZvGlobalEvent starts the
 * effect on the next frame after the last one is gone.
 */
namespace Orvantis.Game;

// What the player sees when something is done: a stage, a battle, the main quest.
public partial class LevelManager
{
    const float BannerTime = 3, ShineAlpha = 0.75f;

    /// <summary>
    /// The plate's own alpha from before the first shine; null until then.
    /// </summary>
    float? plateAlpha;

    void ShowChapterClearEffectAni(ChapterCsvData chapter)
    {
        AlertReward.instance?.ShowAlertSkillAndRewards(string.Format("{0} 클리어!".LC(), chapter.name), chapter.name, "클리어!".LC(),
            "", chapter.rewardSkillCount, chapter.rewards, BannerTime);
        ShowClearEffectAni(true);
    }

    public void ShowClearEffectAni(bool scale)
    {
        // The parent of the map info sparkles, not the label itself. With scale it grows to 1.2,
        // otherwise it keeps its size.
        if (hud.mapInfo.Alive()?.SceneObject.Parent is { } plate)
            plate.DOSparkleColorAdd(1, scale ? 1.2f : 1, ignoreTimeScale: true)?.Ease(Ease.InCubic);
        if (BaseFrame.showCount > 0)
            return; // it would sparkle over the open window

        this.ZvDelayCallIgnoreTimescale(0.2f, static () =>
            FxUiEnchant2.Instance?.UIEnchantEffect(0.5f, 0.5f, 100, new(Screen.Width / 2f, Screen.Height / 2f, 0), 0));
        travelScreen?.Flash(0.15f);
    }

    /// <summary>A light runs over the plate of a map that is cleared.</summary>
    public void StartShineMapInfo()
    {
        if (hud.mapInfo.Alive() is not { } plate)
            return;

        // Remembered once. If a second start read the colour again while the plate shines, it
        // would keep 0.75 as the plate's own alpha, and stopping would not restore it.
        plateAlpha ??= plate.Color.A;
        plate.DOShineStart();
        plate.Color = plate.Color with { A = ShineAlpha };
    }

    public void StopShineMapInfo()
    {
        if (hud.mapInfo.Alive() is not { } plate)
            return;

        plate.DOShineStop();
        if (plateAlpha is { } alpha)
            plate.Color = plate.Color with { A = alpha };
    }

    /// <summary>Shown once no screen covers the battle.</summary>
    public void OnMainQuestAchieved(bool notice)
    {
        if (!notice)
            return;

        if (BaseFrame.showCount >= 1)
        {
            // Taken off before it is put on, so repeated calls leave a single registration and the
            // effect does not play twice.
            ZvGlobalEvent.Unregister(OnZvGlobalEvent);
            ZvGlobalEvent.Register(OnZvGlobalEvent);
            if (IsMainQuestDone)
                AudioClips.PlayForUI(AudioClips.Instance?.mainQuestCompleteSound);
        }
        else if (IsMainQuestDone)
            this.DONextFrame(ShowMainQuestCompleteEffectAni);
    }

    public void OnZvGlobalEvent(int id, string name)
    {
        // While another window is open, or the quest is not done, the handler stays registered and
        // waits for the next closing.
        if (id != 0 || name != "BaseFrameOff" || BaseFrame.showCount > 0 || !IsMainQuestDone)
            return;

        ZvGlobalEvent.Unregister(OnZvGlobalEvent);
        this.DONextFrame(ShowMainQuestCompleteEffectAni);
    }

    /// <summary>
    /// Read from the quest item on the screen: its reward button can be pressed. Without that item
    /// the answer is false.
    /// </summary>
    bool IsMainQuestDone => hud._mainQuestItemInGame.Alive() is { _buttonGet_Interactable: true };

    public void ShowMainQuestCompleteEffectAni()
    {
        if (hud._mainQuestPanelInGame.Alive() is { } panel)
        {
            // The reward item is left out of the panel's sparkle, because it gets a stronger one
            // of its own just below.
            var item = hud._mainQuestItemInGame.Alive()?.rewardItem.SceneObject;
            panel.DOSparkleColorAddDescendantsAndSelf(0.5f, 1.05f, color: Color.White, ease: Ease.InBack,
                ignoreTimeScale: true, maxScale: 1, excepts: item is null ? null : [item]);
            item?.DOSparkleColorAdd(1, 1.1f, color: Color.White, targetFlashAmount: 0.9f, ease: Ease.InBack, ignoreTimeScale: true, maxScale: 1.1f);
        }
        AudioClips.PlayForUI(AudioClips.Instance?.mainQuestCompleteSound);
    }
}
