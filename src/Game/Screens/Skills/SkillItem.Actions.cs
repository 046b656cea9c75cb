/*
 * Handles the presses on a skill's card and the effects that follow. OnClickEquip takes an
 * equipped skill off its slot or opens PopupEquipSkill to choose one, and OnClickUpgrade pays
 * copies for levels. Both set a short time until the next save once they have changed something.
 * The card itself is redrawn by OnChangeSkill, which also plays ShowUpgradeEffectAni.
 */
namespace Orvantis.Game;

public sealed partial class SkillItem
{
    const float SaveWithin = 1, EffectTime = 0.3f;

    public void OnClickEquip()
    {
        if (Player.GetEquippedSkillIdx(csvData) is >= 0 and var slot)
        {
            // Refuses only if the hero's skill in that slot exists and is not ready. With no hero,
            // no weapon handler or no live skill the pattern fails and the skill is taken off.
            if (Player.attrList is [{ } hero, ..] && hero.Get<CharacterHandleWeapon>()?.Skills[slot].Alive() is { Cooldown.IsReady: false })
            {
                AlertUI.instance?.ShowAlert(SkillUsePanel.CoolingDown.LC());
                return;
            }

            Player.UnequipSkill(slot);
            AudioClips.PlayForUI(AudioClips.Instance?.unequipSound);
            CheckEquipTurnOn();
            GameSaveDataManager.instance?.SetRemainSaveTime(SaveWithin);
        }
        else if (csvData.cantEquip < 1)
        {
            PopupEquipSkill.instance?.SetCsvData(csvData);
            AudioClips.PlayForUI(AudioClips.Instance?.popupUI);
        }
        else
            AlertUI.instance?.ShowAlert("준비중입니다.".LC());
    }

    /// <summary>A press buys one level; a click from code all that the copies pay for.</summary>
    public void OnClickUpgrade()
    {
        // A skill not owned counts as 0 copies; exactly Price copies are enough.
        if ((Owned?.count ?? 0) < Price)
        {
            AlertUI.instance?.ShowAlert("강화 재료가 부족합니다.".LC());
            return;
        }

        Player.UpgradeSkill(csvData, buttonUpgrade.IsButtonRealClick() ? 1 : -1);
        // Counts one upgrade per call, even when -1 buys several levels.
        Player.AddQuestCount(QuestCsvData.Mission.upgradeSkill, 1, csvData.uniqueIdStr);
        GameSaveDataManager.instance?.SetRemainSaveTime(SaveWithin);
    }

    /// <summary>Shows where the skill lies on the bar.</summary>
    public void OnClickFrame()
    {
        ShowImageFrameSprakleEffect(0);
        if (Player.GetEquippedSkillIdx(csvData) is >= 0 and var slot)
        {
            // Clears the flash on every slot first, so that only the one with this skill stands
            // out.
            foreach (var button in skillUsePanel.skillButtons)
                button.imageFrame.SetFlashAmount(0);
            skillUsePanel.skillButtons[slot].ShowButtonUpEffect();
        }
        AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
    }

    public void ShowImageFrameSprakleEffect(float delay) => this.ZvDelayCallIgnoreTimescale(delay, () =>
        imageFrame.SceneObject.DOSparkleColorAdd(0.5f, 1));

    public void ShowUpgradeEffectAni()
    {
        if (SceneObject is not { InPlay: true })
            return;

        icon.SceneObject.DOSparkleColorAddDescendantsAndSelf(EffectTime, 1.1f, targetFlashAmount: 0.9f, ease: Ease.InBack,
            ignoreTimeScale: true, maxScale: 1.1f);
        // Not what lies on the button: a price changes its colour with the level.
        foreach (var part in (ReadOnlySpan<SceneObject>)[imageFrame.SceneObject, textDesc.SceneObject, buttonUpgrade.SceneObject])
            part.DOSparkleColorAdd(EffectTime, 1, ease: Ease.InBack, ignoreTimeScale: true);
        AudioClips.PlayForUI(AudioClips.Instance?.upgradeSound);
    }
}
