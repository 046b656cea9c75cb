/*
 * Lets the player cycle through the steering modes and keeps button, hero and stored choice in
 * step. The preference holds the choice: Store writes it, RefreshInfo reads it back into autoIdx,
 * and Apply passes it to Show and to the hero. Chapter starts and changes of the frame stack end
 * in the same RefreshInfo. SetOnByHitted goes past the preference, so its effect lasts only until
 * the next refresh.
 */
namespace Orvantis.Game;

/// <summary>Who steers: the player, the game, or the game only the skills.</summary>
public sealed class ButtonAuto : Component
{
    const string Preference = "_auto_";
    const int Manual = 0, Auto = 1, SemiAuto = 2;

    public Button buttonAuto;
    /// <summary>Shown outside the village.</summary>
    public SceneObject? particleAuto, particleSemiAuto;
    public Label textAuto;

    /// <summary>0 manual, 1 auto, 2 semi-auto.</summary>
    public int autoIdx;

    static int Chapter => LevelManager.Instance?.currentChapterData?.chapter ?? 0;

    /// <summary>There the player always walks himself.</summary>
    static bool IsForcedSemiAuto => LevelManager.Instance?.currentChapterData?.IsChapterSemiAuto() == true;

    /// <summary>
    /// Asks the preference itself, while the two below go by autoIdx, which is loaded from it in
    /// OnStartGame and RefreshInfo.
    /// </summary>
    public bool IsManual() => Preferences.GetInt(Preference) == Manual;
    public bool IsFullAutoOn() => autoIdx == Auto;
    public bool IsSemiAutoOn() => autoIdx == SemiAuto || autoIdx == Auto && IsForcedSemiAuto;

    public override void OnCreate()
    {
        buttonAuto.Clicked.Add(ToggleAuto);
        buttonAuto.Interactable = false;
        User.instance.eventStartGame += OnStartGame;
        if (LevelManager.Instance is { } level)
            level.eventStartChapterOrBattle += OnStartChapterOrBattle;
    }

    // The frames' stack belongs to a canvas that comes later.
    public override void OnStart() => BackButtonManager.instance?.eventChangeStack.Add(OnChangeStack);

    public override void OnDestroy() => BackButtonManager.instance?.eventChangeStack.Remove(OnChangeStack);

    public void ToggleAuto()
    {
        var next = autoIdx + 1;
        // The modes run 0, 1, 2 and back to 0. In a forced chapter auto already counts as
        // semi-auto, so a step from 1 to 2 would change nothing to see; it goes from 1 straight to
        // 0.
        if (next > SemiAuto || next == SemiAuto && IsForcedSemiAuto)
            next = Manual;
        Store(next);
    }

    public void SetFullAuto() => Store(Auto);

    public void RefreshInfo()
    {
        autoIdx = Preferences.GetInt(Preference);
        // Without a hero only autoIdx is brought up to date; the button keeps its look until a
        // later refresh finds him.
        if (Hero is not null)
            Apply(autoIdx);
    }

    /// <summary>The hero defends himself while a screen covers him; the player's choice stays.</summary>
    public void SetOnByHitted()
    {
        // Neither autoIdx nor the preference is written here, and that is what lets RefreshInfo
        // restore the player's choice. Semi-auto goes its own way so that the button keeps showing
        // it.
        if (autoIdx is Manual or Auto)
            Apply(Auto);
        else if (autoIdx == SemiAuto)
        {
            Show(SemiAuto);
            Hero?.SetAuto(2);
        }
    }

    public void OnStartGame()
    {
        buttonAuto.Interactable = true;

        // A device that he has just signed in on does not know yet that his hero fights by himself.
        if (!Preferences.Has(Preference) && User.instance.GetQuestLevel("main_killMonster") > 0)
            Preferences.Set(Preference, Auto);
        autoIdx = Preferences.GetInt(Preference);
        Show(autoIdx);
    }

    public void OnStartChapterOrBattle() => zv.delayCall(0, RefreshInfo, true);

    public void OnChangeStack()
    {
        // An uncovered field is the moment to go back to the stored choice, so this waits until
        // the game has started and no frame is left on the stack.
        if (User.instance is { started: true } && BackButtonManager.instance is { } frames && frames.IsClear() && SceneObject.InPlay)
            zv.delayCallIgnoreTimeScale(0, RefreshInfo);
    }

    static Character? Hero => LevelManager.Instance?.curPlayer;

    void Store(int mode)
    {
        Preferences.Set(Preference, mode);
        RefreshInfo();
    }

    void Apply(int mode)
    {
        // A stored number outside 0 to 2 leaves label, particles and hero as they were.
        if (mode is < Manual or > SemiAuto)
            return;

        Show(mode);
        Hero?.SetAuto(mode == Manual ? 0 : mode == Auto && IsForcedSemiAuto ? 2 : 1);
    }

    void Show(int mode)
    {
        if (mode is < Manual or > SemiAuto)
            return;

        // Auto in a forced chapter is shown as semi-auto: label, particle and button kind all
        // follow isSemi, though the stored mode stays 1. Chapter is 0 when no chapter is loaded
        // too, which keeps both particles off.
        var isSemi = mode == SemiAuto || mode == Auto && IsForcedSemiAuto;
        var isOutside = Chapter != 0;
        textAuto.Text = (mode == Manual ? "수동" : isSemi ? "반자동" : "자동").LC();
        if (particleAuto != null)
            particleAuto.Active = mode == Auto && !isSemi && isOutside;
        if (particleSemiAuto != null)
            particleSemiAuto.Active = isSemi && isOutside;
        Need<ButtonLook>().Kind = mode == Manual ? ButtonKind.Other : isSemi ? ButtonKind.Ad : ButtonKind.Aim;
    }
}
