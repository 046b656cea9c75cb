/*
 * Spends a monster's material or journals on its research levels. Both click handlers first ask
 * IsRefused, then test the price against the stock, and pass the result to Raise, which writes the
 * stock and the level. The equipment change is announced after that, and Finish adds quest
 * progress, effects and the upgrade event.
 */
namespace Orvantis.Game;

public sealed partial class CharacterMonsterItem
{
    /// <summary>A press buys one level; a click from code all that the material pays for.</summary>
    public void OnClickUpgrade()
    {
        var single = buttonUpgrade.IsButtonRealClick();
        if (IsRefused())
            return;

        var (level, left, bought) = (Level, Owned, 0);
        // Works on local copies, so nothing is spent until Raise. With 12 owned and prices of 5, 6
        // and 8, it buys two levels and leaves 1. The maximum is tested before a price is asked
        // for.
        while (!IsMaxUpgrade(level + bought) && GetPrice(upgradeData.uniqueId, level + bought) is var price && left >= price)
        {
            left -= price;
            bought++;
            if (single)
                break;
        }
        if (bought == 0)
        {
            AlertUI.instance?.ShowAlert("재료가 부족합니다.".LC());
            return;
        }

        Raise(Player.GetEquipmentInfo(materialData)!, left, bought, materialData.name);
        // Raise writes the count straight into the stack, so listeners must be told separately,
        // once the new count stands.
        Player.EventChangeEquipment(materialData);
        Finish(buttonUpgrade, bought, isHeard: single);
    }

    /// <summary>
    /// Buys one level per click. Upgrade-all raises only the material button, so it does not touch
    /// the journals.
    /// </summary>
    public void OnClickUpgradeJournal()
    {
        if (IsRefused())
            return;

        var price = GetPrice(upgradeData.uniqueId, Level);
        if (Journals < price)
        {
            AlertUI.instance?.ShowAlert("재료가 부족합니다.".LC());
            return;
        }

        Raise(Player.GetEquipmentInfo(EquipmentCsvData.Type.material, GameConst.JournalIdx)!, Journals - price, 1, "몬스터 연구 일지");
        Player.EventChangeEquipment(EquipmentCsvData.Type.material, GameConst.JournalIdx);
        Finish(buttonUpgradeJournal, 1, isHeard: true);
    }

    /// <summary>
    /// Shows the reason as well as returning it, so callers just leave. The maximum is checked
    /// before the chapter gate.
    /// </summary>
    bool IsRefused()
    {
        var reason = IsMaxUpgrade(Level) ? "더 이상 강화할 수 없습니다.".LC()
            : IsGated(upgradeData) ? LocalizeString.Format("먼저 {0}을 클리어해야 합니다.".LC(), ChapterCsvData.chapterNumDict[upgradeData.needChapter].name)
            : null;
        if (reason != null)
            AlertUI.instance?.ShowAlert(reason);
        return reason != null;
    }

    void Raise(EquipmentInfo stack, int left, int levels, string resource)
    {
        // Must be taken before the count is overwritten.
        var spent = stack.count - left;
        stack.count = left;
        Player.AddUpgrade(upgradeData.uniqueId, levels);
        User.Note("성장", "몬스터 연구", null, monsterData.name, resource, left, -spent, Level, result: levels.ToString());
    }

    void Finish(Button button, int levels, bool isHeard)
    {
        const float time = 0.3f;
        Player.AddQuestCount(QuestCsvData.Mission.monster, levels, null);
        imageMonster.SceneObject.DOSparkle(time, 1.1f, SquashOption.None, Color.White, 0.9f, Ease.InBack, maxScale: 1.1f);
        foreach (var part in (ReadOnlySpan<SceneObject>)[imageFrame.SceneObject, textCurrentDesc.SceneObject, button.SceneObject])
            part.DOSparkle(time, 1, SquashOption.None, Color.White, 0.5f, Ease.InBack, maxScale: 1);
        // Upgrade-all passes false here and plays the sound once for the whole batch.
        if (isHeard)
            AudioClips.PlayForUI(AudioClips.Instance?.upgradeSound);
        eventUpgrade.Raise(this);
    }
}
