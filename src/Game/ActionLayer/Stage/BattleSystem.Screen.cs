/*
 * Clears the field's menus and background away for a battle, marks the fallen in the line-ups and
 * handles giving up. OnCreate hooks the button to OnClickGiveUp, which opens the popup; its
 * confirmation reaches EndBattle as a defeat, and that calls CloseGiveUp.
 */
namespace Orvantis.Game;

// What the screen shows of a battle.
public sealed partial class BattleSystem
{
    /// <summary>The field keeps quiet meanwhile.</summary>
    static readonly string[] fieldMenus =
    [
        "CanvasOverlay/UI/SafeArea/StageGoingMenu/SpeedAndRandom/SpeedUpButton", "CanvasOverlay/UI/SafeArea/InventoryMenu",
        "CanvasOverlay/UI/SafeArea/StageMenu", "CanvasOverlay/UI/SafeArea/StageGoingMenu",
    ];

    public Button? buttonPVPGiveUp;
    public PopupConfirm? popupPVPGiveUp;

    /// <summary>Line-ups of the teams.</summary>
    public BattleCharacterItem[] battleCharacterItem0 = [], battleCharacterItem1 = [];

    public void ReadyBattle(string pvpId, int idx)
    {
        if (StageSystem.instance is { } stage)
        {
            stage.currentStageData = null;
            stage.ShowBackground("Tower", true);
            stage.ShowBackground("Town", false);
        }
        foreach (var path in fieldMenus)
            if (Scene.Find(path) is { } menu)
                menu.Active = false;
    }

    public void DisableMyCharacters()
    {
        foreach (var hero in User.instance.myAttrs.Values)
            hero.SceneObject.Active = false;
    }

    /// <summary>His portrait flashes and turns grey.</summary>
    public void OnDie(Life life)
    {
        // A fighter of neither team gets an empty line-up, so nothing is found and the method
        // ends.
        var lineUp = life.attr?.teamIdx switch { 0 => battleCharacterItem0, 1 => battleCharacterItem1, _ => [] };
        if (Array.Find(lineUp, item => item.attr == life.attr)?.imageCharacter is not { } portrait)
            return;

        portrait.SceneObject.DOSparkle(scale: 1, ignoreTimeScale: true);
        portrait.SetGrayAmount(1);
    }

    public void OnClickGiveUp()
    {
        // A continuous battle cannot be given up this way.
        if (battleType == BattleType.Normal)
            popupPVPGiveUp?.SetOn();
    }

    /// <summary>
    /// Asks for 0.1 seconds instead of the 1.5 that follow the fall of a team.
    /// </summary>
    public void OnClickGiveUpConfirm() => EndBattle(null, Defeat, preEndTime: 0.1f);

    void CloseGiveUp()
    {
        // Switched off before the server is asked, so the popup cannot be opened again by this
        // button meanwhile.
        if (buttonPVPGiveUp != null)
            buttonPVPGiveUp.Interactable = false;
        if (popupPVPGiveUp is { SceneObject.Active: true })
            popupPVPGiveUp.SetOff();
    }
}
