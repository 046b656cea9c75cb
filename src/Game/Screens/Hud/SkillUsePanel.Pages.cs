/*
 * Handles a click on a page button of the skill bar. On the main bar OnClickSlot refuses while a
 * skill cools down; otherwise it marks the page, stores it and then redraws the bar. UsePage
 * switches the hero at once and stores the page for the field or for the running mode, while
 * KeepForMode only writes the choice to the save.
 */
namespace Orvantis.Game;

// Choosing a page.
public sealed partial class SkillUsePanel
{
    public void OnClickSlot(int idx)
    {
        if (type == Type.Main && IsCoolingDown())
        {
            AlertUI.instance?.ShowAlert(CoolingDown.LC());
            return;
        }
        if (idx == GetSkillSlotIdx())
        {
            AudioClips.PlayForUI(AudioClips.Instance?.skillSetChangeSound);
            return;
        }

        SetSelectedSlot(idx);
        if (type == Type.Main)
            UsePage(idx);
        else
            KeepForMode((int)type - 1, idx);
        AudioClips.PlayForUI(AudioClips.Instance?.abilityChangeSound);
        // SkillAt reads the page back through GetSkillSlotIdx, so the choice must be stored before
        // this call.
        RefreshInfo();
        AudioClips.PlayForUI(AudioClips.Instance?.skillSetChangeSound);
        if (Array.TrueForAll(skillButtons, static button => button.csvData is null) && BattleHud.instance?.buttonAuto?.IsManual() == false)
            AlertUI.instance?.ShowAlert("초능력이 없으면 영웅은 싸우지 않습니다.".LC());
    }

    static void UsePage(int page)
    {
        Player.ChangeSkillSlotIdx(page);
        var chapter = LevelManager.Instance?.currentChapterData;
        if (chapter is not { chapter: >= Modes.First })
            Player.SetUserInfoInt(nameof(UserInfo.currentSkillSlotIdx), page);
        else
            KeepForMode(AttributeContainer.BattleModeSlot(chapter), page);
    }

    /// <summary>The hero takes it along when he next enters that mode.</summary>
    static void KeepForMode(int mode, int page)
    {
        // Entries follow Type less one: Arcade is 0, GuildDefense 7. Satellite would be 6 and has
        // no page.
        var pages = Player.userInfo.battleEquippedSkills;
        if (mode is >= 0 and not 6)
            pages[mode] = page;
        GameSaveDataManager.instance?.SetString("battleEquippedSkills", RecordJson.Write(pages));
    }

    static bool IsCoolingDown() => Player.attrList is [{ } hero, ..] && hero.Get<CharacterHandleWeapon>() is { } slots
        && slots.Skills.Any(skill => skill.Alive() is { Cooldown.IsReady: false });
}
