/*
 * Fits the shared set panel to the monster sets. When a monster's upgrade level changes, the sets
 * that contain it are redrawn and the badge is renewed.
 */
namespace Orvantis.Game;

/// <summary>Bonuses for monsters that are researched together.</summary>
public sealed class MonsterSetBonusPanel() : SetBonusPanel<MonsterSetBonusItem>(SetBonusCsvData.MonsterSet)
{
    public static SceneObject Build(NoticeChild badge) => new MonsterSetBonusPanel().Build(badge, 161, 679);

    public override void OnCreate()
    {
        base.OnCreate();
        Player.eventChangeUpgrade += OnChangeUpgrade;
    }

    void OnChangeUpgrade(string uniqueId, int level)
    {
        // An id without a row gives null here and is passed over.
        if (CharacterUpgradeCsvData.dict.GetValueOrDefault(uniqueId)?.type == CharacterUpgradeCsvData.Type.monster)
            RefreshSetsOf(uniqueId);
    }
}
