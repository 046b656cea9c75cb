/*
 * Buys the chosen step of levels of one stat with gold. A click is refused at the limit or when
 * gold is short; otherwise the levels are added, the gold is spent, and the log, quests, effects
 * and listeners follow. The count and price come from GetUpgradePrice before the level changes,
 * and the same pair is used to the end.
 */
using Mission = Orvantis.Game.QuestCsvData.Mission;

namespace Orvantis.Game;

public sealed partial class CharacterUpgradeItem
{
    const float SaveWithin = 1;

    /// <summary>All of the step or nothing.</summary>
    public void OnClickUpgrade()
    {
        // Has to come before the price: at the limit GetUpgradePrice returns 0 levels for 0 gold,
        // which would pass the gold test.
        if (IsMaxUpgrade(Level))
        {
            AlertUI.instance?.ShowAlert("더 이상 강화할 수 없습니다.".LC());
            return;
        }

        // count can be smaller than the step: with 3 levels left, a step of 10 buys 3 and charges
        // for 3.
        var (count, price) = GetUpgradePrice();
        if (price > Record.gold)
        {
            AlertUI.instance?.ShowAlert("골드가 부족합니다.".LC());
            return;
        }

        User.instance.AddUpgrade(csvData.uniqueId, count);
        var left = User.instance.Spend(nameof(UserInfo.gold), price);
        // Level is read after the raise, so the log holds the new level and the gold that is left.
        User.Note("성장", "성장", null, LocalizeString.Format(csvData.name, csvData.value), "골드", left, -price, Level, count, result: count.ToString());
        if (csvData.type == CharacterUpgradeCsvData.Type.normal)
            CountForQuests(count);

        ShowUpgradeEffectAni();
        // Raised after the payment, so listeners see the new level and gold.
        eventUpgrade.Raise(this);
        GameSaveDataManager.instance?.SetRemainSaveTime(SaveWithin);
    }

    void CountForQuests(int count)
    {
        Mission? mission = csvData.stat switch
        {
            AttributeType.life => Mission.life,
            AttributeType.attack => Mission.attack,
            AttributeType.armor => Mission.armor,
            AttributeType.criticalRatePoint => Mission.criticalRatePoint,
            AttributeType.criticalValue => Mission.criticalValue,
            AttributeType.regenLife => Mission.regenLife,
            AttributeType.criticalResist => Mission.criticalResist,
            AttributeType.ep => Mission.ep,
            AttributeType.regenEp => Mission.regenEp,
            _ => null,
        };
        // A stat without a mission of its own leaves here and does not count towards upgradeAny
        // either.
        if (mission is not { } counted)
            return;

        // Counts levels, not taps: a purchase of 10 adds 10 to both missions.
        User.instance.AddQuestCount(counted, count, null);
        User.instance.AddQuestCount(Mission.upgradeAny, count, null);
        // The critical stats have missions of their own but do not touch mainStat.
        if (csvData.stat is AttributeType.attack or AttributeType.life or AttributeType.armor
            or AttributeType.ep or AttributeType.regenEp or AttributeType.regenLife)
            User.instance.CalcQuestCount(Mission.mainStat, false);
    }

    void ShowUpgradeEffectAni()
    {
        const float time = 0.3f;
        icon.SceneObject.DOSparkle(time, 1.1f, SquashOption.None, Color.White, 0.9f, Ease.InBack, ignoreTimeScale: true, maxScale: 1.1f);
        foreach (var part in new[] { itemFrame.SceneObject, textDesc.SceneObject, buttonUpgrade.SceneObject })
            part.DOSparkle(time, 1, SquashOption.None, Color.White, 0.5f, Ease.InBack, ignoreTimeScale: true, maxScale: 1);
        // The sparks are built switched off, so Restart is what makes them play.
        CharacterUpgradePanel.Restart(fxUpgrade);
        AudioClips.PlayForUI(AudioClips.Instance?.upgradeSound);
    }
}
