/*
 * Trades a monster's material for journals: the click opens a confirm popup, which calls _Change
 * with the chosen count.
 */
namespace Orvantis.Game;

// Two of what the monster drops make one journal, which helps the research on any other.
public sealed partial class CharacterMonsterItem
{
    const int MaterialsPerJournal = 2;

    static readonly QELReward journalRewardForExchange = new(QELReward.Type.equipment, 1, "Journal");
    static readonly List<QELReward> rewards = [];

    public void OnClickExchangeMaterial()
    {
        if (Owned < MaterialsPerJournal)
            AlertUI.instance?.ShowAlert("재료가 부족합니다.".LC());
        else
            PopupShopConfirm.instance?.SetItemAndPrice(
                journalRewardForExchange, MaterialsPerJournal, Owned, QELReward.Type.equipment, materialData.uniqueId, false, _Change);
    }

    void _Change(int count)
    {
        // Three journals cost 6 materials. The stock is tested again because it may have changed
        // while the popup was open.
        var spent = MaterialsPerJournal * count;
        if (Owned < spent)
            return;

        // Paid before the reward is given, so the Owned in the reward's note is what remains.
        Player.PickEquipment(materialData, -spent);
        ChangeEventItem.Exchange(journalRewardForExchange, count, rewards, "아이템 교환", "아이템 교환 {0}회", reward => Player.GetReward(reward, "성장", "몬스터연구", "교환",
            EquipmentCsvData.dict[reward.id!].name, count: count, resourceType: "연구일지", resource: Owned, resourceDelta: -spent));
    }
}
