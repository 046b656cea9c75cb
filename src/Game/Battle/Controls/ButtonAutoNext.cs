/*
 * Switches between repeating a stage and advancing, and keeps that choice in a preference. A
 * toggle stores the new value, RefreshInfo reads it back into autoIdx and redraws, and switching
 * on also tries to travel at once through GoOn. The start of the game and of each chapter or
 * battle reloads the value in the same way.
 */
namespace Orvantis.Game;

/// <summary>Whether a cleared stage leads on to the next one, or is fought again.</summary>
public sealed class ButtonAutoNext : Component
{
    internal const string Preference = "_autoNext_";

    public Button buttonAutoNext;
    public Label textState;
    public Image icon;

    /// <summary>To be cleared before it can be switched on; 0 or less for none.</summary>
    public int needChapterNum;

    /// <summary>0 repeats, 1 goes on.</summary>
    public int autoIdx;

    public bool IsAutoNextOn() => Preferences.GetInt(Preference) > 0;

    public override void OnCreate()
    {
        buttonAutoNext.Clicked.Add(ToggleAutoNext);
        User.instance.eventStartGame += OnStartGame;
        if (LevelManager.Instance is { } level)
            level.eventStartChapterOrBattle += OnStartChapterOrBattle;
    }

    public void ToggleAutoNext()
    {
        // Only switching on is barred by the lock; switching off works whatever has been cleared.
        // The return comes before anything is stored.
        if (autoIdx == 0 && ChapterLock.IsClosed(needChapterNum))
        {
            AlertUI.instance?.ShowAlert(string.Format("먼저 {0}을 클리어해야 합니다.".LC(), ChapterLock.NameOf(needChapterNum)));
            return;
        }

        Preferences.Set(Preference, autoIdx == 0 ? 1 : 0);
        RefreshInfo();
        if (autoIdx == 1)
            GoOn();
    }

    public void OnStartGame()
    {
        // A device without a stored choice starts with advancing on if the quest shows progress; a
        // stored 0 counts as a choice and is kept.
        if (!Preferences.Has(Preference) && User.instance.GetQuestLevel("main_clearChapter_10200") > 0)
            Preferences.Set(Preference, 1);
        autoIdx = Preferences.GetInt(Preference);
        Show();
    }

    public void OnStartChapterOrBattle() => zv.delayCall(0, RefreshInfo, true);

    public void RefreshInfo()
    {
        autoIdx = Preferences.GetInt(Preference);
        // The value is taken over in any case; only the redraw needs a hero.
        if (LevelManager.Instance?.curPlayer is not null)
            Show();
    }

    static void GoOn()
    {
        var level = LevelManager.Instance;
        var target = User.instance.GetTargetChapterDataWithoutPower();
        // Nothing happens, and no alert is shown, while teleports are banned, in a chapter from
        // Modes.First up, or without a target. The target is compared by reference, so being on
        // that very row counts as having arrived.
        if (level is null or { banTeleport: true } or { currentChapterData.chapter: >= Modes.First }
            || target is null || ReferenceEquals(target, level.currentChapterData))
            return;

        // The target was picked without regard to power, so it is checked here; exactly needPower
        // is enough.
        if (User.instance.Power >= target.needPower)
            level.TeleportByUI(target);
        else
            AlertUI.instance?.ShowAlert("전투력이 부족합니다.".LC());
    }

    void Show()
    {
        var goesOn = autoIdx > 0;
        textState.Text = (goesOn ? "돌파" : "스테이지 반복").LC();
        icon.Sprite = Assets.Get<Sprite>(goesOn ? "UI/tool-advance" : "UI/tool-loop");
    }
}
