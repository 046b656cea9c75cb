/*
 * Holds the widgets of one row in the list of special abilities and fills them from its data row
 * and the player's level. SetCharacterUpgrade must come first, since RefreshInfo reads the csvData
 * it stores; the lock and the selection are set from outside. The static helpers for level, limit
 * and description also serve the panel.
 */
namespace Orvantis.Game;

/// <summary>A special ability in the list; the panel raises the chosen one.</summary>
public sealed class CharacterSpecialItem : Component
{
    public Label textTitle, textDesc, textLevel, textLockedInfo;
    public Image imageFrame, icon;
    public SceneObject locked, fxUpgrade;
    public Button button;
    public CharacterUpgradeCsvData csvData;

    public void SetCharacterUpgrade(CharacterUpgradeCsvData csvData)
    {
        this.csvData = csvData;
        textTitle.Text = LocalizeString.Format(csvData.name, csvData.value);
        icon.Sprite = CharacterIconSystem.GetUIIcon(csvData.uniqueId);
        textLockedInfo.Text = LocalizeString.Format("특수능력 Lv.{0}에 열림".LC(), csvData.unlockLevel);
    }

    public void RefreshInfo()
    {
        var level = LevelOf(csvData);
        textDesc.Text = GetDesc(csvData);
        textLevel.Text = IsMaxUpgrade(csvData, level) ? "Lv.Max" : LocalizeString.Format("Lv.{0}", level);
    }

    /// <summary>
    /// The lock note and the level take turns: one shows while the other is hidden.
    /// </summary>
    public void SetLocked(bool value)
    {
        (locked.Active, textLevel.SceneObject.Active) = (value, !value);
        Need<RowLook>().SetClosed(value);
    }

    public void SetSelected(bool value) => Need<RowLook>().SetChosen(value);

    /// <summary>
    /// A maxUpgrade below 1 means no limit.
    /// </summary>
    public static bool IsMaxUpgrade(CharacterUpgradeCsvData csvData, int level) => csvData.maxUpgrade >= 1 && level >= csvData.maxUpgrade;

    /// <summary>What it gives so far; red until it gives anything.</summary>
    public static string GetDesc(CharacterUpgradeCsvData csvData)
    {
        var level = LevelOf(csvData);
        // The colour tags go around the placeholder before it is filled in. The seconds pattern is
        // translated first, so that it matches a description in the player's language.
        var desc = csvData.desc
            .Replace("{0}%", level != 0 ? "<color=#00ff00>{0}%</color>" : "<color=#ff0000>{0}%</color>")
            .Replace("{0}초".LC(), (level != 0 ? "<color=#00ff00>{0}초</color>" : "<color=#ff0000>{0}초</color>").LC());
        // The effect grows evenly with the level: a value of 0.5 at level 4 shows 2 in green, and
        // level 0 shows 0 in red.
        return LocalizeString.Format(desc, csvData.value * level);
    }

    internal static int LevelOf(CharacterUpgradeCsvData csvData) => User.instance.userInfo.GetUpgrade(csvData.uniqueId);
}
