/*
 * Draws the contents of opened boxes, pays them to the player and gathers them for the popup.
 * GetBoxRewardStart empties the popup list, GetBoxReward can then run for several kinds of box,
 * and GetBoxRewardEnd shows the sum and starts a save. For one kind, Open picks slots of the box's
 * table row, GetOneBoxReward settles the reward of a slot, and Merge adds it to both lists.
 * Payment follows from the per-kind list once the last box of that kind is open.
 */
using Type = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

// What comes out of the boxes. A showing begins with GetBoxRewardStart and ends with GetBoxRewardEnd.
public sealed partial class PopupTreasureBox
{
    const int GemBox = 38, SupplyBox = 57;

    /// <summary>Chances of the ten purses of the gem box.</summary>
    public static readonly float[] DiaBoxRates = [5, 5, 10, 10, 20, 20, 10, 10, 5, 5];

    /// <summary>All that is won, for the popup; and what one kind of box gives.</summary>
    public readonly List<QELReward> rewardsForPopup = [], rewardsForGetReward = [];

    static User Player => User.instance;

    public void GetBoxRewardStart() => rewardsForPopup.Clear();

    /// <summary>Opens boxes of one kind: gives what they hold and takes them away.</summary>
    public void GetBoxReward(EquipmentCsvData box, int count)
    {
        // The popup list runs on across kinds, but this one is paid out below, so leftovers of the
        // kind before would be given twice.
        rewardsForGetReward.Clear();
        for (var i = 0; i < count; i++)
            Open(box);

        foreach (var reward in rewardsForGetReward)
        {
            // Rewards are merged before they are paid: ten boxes that all drew gold lead to one
            // call with the sum.
            Player.GetReward(reward, "상자", "상자", "상자 사용", box.name, level: box.idx);
            if (reward.type == Type.equipment && EquipmentCsvData.dict[reward.id!] is { rank: > Rank.legend } item)
                Announce(item);
        }
        Player.PickEquipment(box, -count);
        // Noted after PickEquipment, so the count is what remains; a box no longer found counts as
        // 0.
        if (box.rank >= Rank.epic)
            User.Note("상자", "상자", "상자 사용", box.name, box.name, Player.GetEquipmentInfo(box)?.count ?? 0, -count);
        if (box.idx == SupplyBox)
            Player.AddQuestCount(QuestCsvData.Mission.useTreasure, count, box.uniqueId);
    }

    void Open(EquipmentCsvData box)
    {
        var row = TreasureBoxCsvData.list[box.idx];
        // Slot 0 comes on top of whatever the draw below yields.
        if (box.idx == SupplyBox)
            GetOneBoxReward(box, 0);

        // With rates a box yields one slot at most, and the rate at an index belongs to the reward
        // at the same index. Without rates it yields row.count slots.
        if ((box.idx == GemBox ? DiaBoxRates : row.rates) is { } rates)
        {
            if (Pick(rates) is { } slot)
                GetOneBoxReward(box, slot);
            return;
        }
        // Shuffling and then reading from the front draws without repeating a slot. The list of
        // the table row itself is reordered, and row.count must not exceed its length.
        row.rewards.Shuffle();
        for (var slot = 0; slot < row.count; slot++)
            GetOneBoxReward(box, slot);
    }

    public void GetOneBoxReward(EquipmentCsvData box, int slot)
    {
        var source = TreasureBoxCsvData.list[box.idx].rewards[slot];
        // Settle writes to the reward, so it gets an object of its own instead of the table entry.
        var reward = new QELReward(source);
        if (reward is { amount: 0, doubleAmount: 0 })
            return;

        Settle(reward, box);
        // The id passed is the one in the table. A drawn item has none there while its list entry
        // carries the drawn id, so the two don't match and draws stay apart.
        Merge(rewardsForPopup, reward, source.id);
        Merge(rewardsForGetReward, reward, source.id);
    }

    public void GetBoxRewardEnd(int count)
    {
        PopupReward.instance?.SetRewards(rewardsForPopup, "", LocalizeString.Format("보상 획득 {0}회".LC(), count));
        GameSaveDataManager.instance.SaveToServerNow(false);
    }

    /// <summary>What stands for one of several becomes one; items without a name are of the grade of the box.</summary>
    static void Settle(QELReward reward, EquipmentCsvData box)
    {
        switch (reward.type)
        {
            case Type.gold:
                // A doubleAmount above 0 wins over amount. With a goldUp of 20, 1000 gold becomes
                // 1000 * (1 + 20 * 0.01) = 1200; without a first hero the bonus is 0.
                var gold = reward.doubleAmount > 0 ? reward.doubleAmount : reward.amount;
                reward.doubleAmount = gold * (1 + (Player.attrList is [{ } hero, ..] ? hero.GetStatValue(AttributeType.goldUp) : 0) * 0.01);
                break;
            case Type.equipment when string.IsNullOrEmpty(reward.id):
                Become((EquipmentCsvData.Type)Chance.Range((int)EquipmentCsvData.Type.equipmentSub1, (int)EquipmentCsvData.Type.equipmentSub7));
                break;
            case Type.drone when string.IsNullOrEmpty(reward.id):
                Become(EquipmentCsvData.Type.drone);
                break;
            case Type.amplifier when string.IsNullOrEmpty(reward.id):
                Become(EquipmentCsvData.Type.amplifier);
                break;
            case Type.ticket or Type.summonBox11 or Type.summonBox34:
                reward.type = User.DrawKind(reward.type);
                break;
        }

        // Drones and amplifiers turn into equipment too. The index of the box picks the entry, so
        // the list of that kind must reach that far.
        void Become(EquipmentCsvData.Type kind) => (reward.type, reward.id) = (Type.equipment, EquipmentCsvData.typeListDict[kind][box.idx].uniqueId);
    }

    /// <summary>Adds to what is there already; drawn items stand alone.</summary>
    static void Merge(List<QELReward> rewards, QELReward reward, string? id)
    {
        var same = rewards.Find(known => known.type == reward.type && (known.type is not (Type.equipment or Type.skill) || known.id == id));
        if (same is null)
            rewards.Add(new(reward));
        else if (same.type == Type.gold)
            same.doubleAmount += reward.doubleAmount;
        else
            same.amount += reward.amount;
    }

    /// <summary>None when the draw is beyond the last weight.</summary>
    static int? Pick(float[] rates)
    {
        // The draw is held against a running sum: for DiaBoxRates a draw of 12 passes 5 and 10 and
        // stops at 20, which is slot 2. Rates that add up to less than 100 leave the rest as a
        // blank.
        var drawn = Chance.Range(0f, 100f);
        var sum = 0f;
        for (var i = 0; i < rates.Length; i++)
            if (drawn < (sum += rates[i]))
                return i;
        return null;
    }

    /// <summary>
    /// Korean takes 을 after a final consonant and 를 after a vowel, so the particle depends on the
    /// item name.
    /// </summary>
    static void Announce(EquipmentCsvData item) => FirebaseManager.instance?.SendSystemMessage(
        LocalizeString.Format("<color=#3EA8FF>{0}</color>님이 <color={3}>{1}</color>{2} 상자에서 획득하였습니다.".LC(),
            Player.userInfo.userNickName, item.name, KoreanUtil.GetComleteWordByJongsung(item.name, "을", "를"), RankHelper.GetHexColor(item.rank)),
            Player.userInfo.userIdx);
}
