/*
 * Handles the equip, upgrade and combine buttons of an equipment row and the effects that answer
 * them. Each action first changes the player's data, and upgrade and combine stop there if that
 * fails. Then come sounds and sparkles, and a save is requested through SetRemainSaveTime.
 * Combining also runs from code, through OnClickCombine or CombineByAll, without the press
 * effects.
 */
using Mission = Orvantis.Game.QuestCsvData.Mission;

namespace Orvantis.Game;

public partial class EquipmentItem
{
    internal const float SaveWithin = 1;
    const float EffectTime = 0.3f;

    /// <summary>
    /// True while the effect of the last combine is running, so that quick repeats don't start it
    /// again.
    /// </summary>
    bool _showCombineEffectAni;

    public void OnClickEquip()
    {
        Player.EquipEquipment(csvData);
        ShowPress(buttonEquip!, AudioClips.Instance?.equipSound);
        GameSaveDataManager.instance?.SetRemainSaveTime(SaveWithin);
    }

    public virtual void OnClickUpgrade()
    {
        if (!HasCopiesForUpgrade)
        {
            AlertUI.instance?.ShowAlert("강화 재료가 부족합니다.".LC());
            return;
        }
        if (!Player.UpgradeEquipment(csvData))
            return;

        ShowUpgraded();
        // The range arm relies on the enum's order, with the plain equipment types up to
        // equipmentSub7. A type that no arm names gives null and counts for no quest.
        Mission? mission = csvData.type switch
        {
            EquipmentCsvData.Type.drone => Mission.upgradeDrone,
            EquipmentCsvData.Type.amplifier => Mission.upgradeAmplifier,
            <= EquipmentCsvData.Type.equipmentSub7 => Mission.upgradeEquipment,
            _ => null,
        };
        if (mission is { } counted)
            Player.AddQuestCount(counted, 1, null);
        GameSaveDataManager.instance?.SetRemainSaveTime(SaveWithin);
    }

    /// <summary>A press melts once; a click from code as often as there are copies.</summary>
    public void OnClickCombine()
    {
        var isPressed = buttonCombine!.IsButtonRealClick();
        // A press passes 1, a click from code -1. Only a press that did combine goes on to the
        // sound and to celebrating the result.
        if (!Combine(isPressed ? 1 : -1) || !isPressed)
            return;

        ShowPress(buttonCombine!, AudioClips.Instance?.upgradeSound);
        // The row that follows in the list is taken as the better one that was made.
        if (SceneObject.Parent?.Children[SceneObject.SiblingIndex + 1].Get<EquipmentItem>() is { } better)
            better.Celebrate(better.Cell.SceneObject);
    }

    /// <summary>Shows what has just been made, by picture and name.</summary>
    internal void Celebrate(SceneObject place) =>
        Triumph.Show(place, icon.Sprite, csvData.name,
            LocalizeString.Format("{0}등급".LC(), GameConst.SubRankStrs[csvData.idx]), Palette.Ranks[(int)csvData.rank]);

    /// <summary>
    /// An equipment and its amplifier share the same idx.
    /// </summary>
    void GoToAmplifier() => GotoUtil.Instance?.Goto_AmplifierRow(csvData.idx);

    public void CombineByAll() => Combine(-1);

    /// <summary>
    /// Returns true whenever the player's data changed, even if the effect is skipped. The save
    /// request comes before that check, so each combine in a quick series asks for one.
    /// </summary>
    bool Combine(int times)
    {
        if (!Player.CombineEquipment(csvData, times))
            return false;

        GameSaveDataManager.instance?.SetRemainSaveTime(SaveWithin);
        if (_showCombineEffectAni)
            return true;

        _showCombineEffectAni = true;
        this.ZvDelayCallIgnoreTimescale(EffectTime, () => _showCombineEffectAni = false, lifeCycleThis: false);
        ShowResult();
        return true;
    }

    protected void ShowUpgraded()
    {
        ShowPress(buttonUpgrade!, AudioClips.Instance?.upgradeSound);
        ShowResult();
    }

    internal void ShowResult()
    {
        // The icon alone swells, up to 1.1 times its size; frame, cell frame and description only
        // flash at their own size.
        icon.SceneObject.DOSparkle(EffectTime, 1.1f, SquashOption.None, Color.White, 0.9f, Ease.InBack, ignoreTimeScale: true, maxScale: 1.1f);
        foreach (var part in (ReadOnlySpan<SceneObject>)[Need<RowLook>().frame.SceneObject, imageFrame.SceneObject, textDesc.SceneObject])
            Flash(part);
        CharacterUpgradePanel.Restart(fxUpgrade);
    }

    internal static void ShowPress(Button button, SoundClip? sound)
    {
        Flash(button.SceneObject);
        AudioClips.PlayForUI(sound);
    }

    static void Flash(SceneObject part) => part.DOSparkle(EffectTime, 1, SquashOption.None, Color.White, 0.5f, Ease.InBack, ignoreTimeScale: true, maxScale: 1);
}
