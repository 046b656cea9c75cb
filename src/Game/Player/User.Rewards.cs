/*
 * Turns a QELReward into things the player owns. GetReward first replaces a random kind by a drawn
 * one, then branches by type: coins and tickets go through Gain, items through PickEquipment or
 * PickSkill, and a few types have a path of their own. RandomRewards feeds the draw,
 * CountedRewards the default branch. The reward object itself is changed on the way, so a caller
 * who needs it untouched must pass a copy. HasRoomFor answers beforehand whether a stack can take
 * the grant.
 */
namespace Orvantis.Game;

// The one way in which a reward becomes the player's.
public sealed partial class User
{
    /// <summary>Rewards counted in pieces: each has a field of its own name, and a name in the server's log unless it is too common for it.</summary>
    static readonly Dictionary<QELReward.Type, string?> CountedRewards = new()
    {
        [QELReward.Type.dia] = "무료보석",
        [QELReward.Type.cashDia] = "유료보석",
        [QELReward.Type.arcadeTicket] = "지하 상가 열쇠",
        [QELReward.Type.vrTicket] = "가상 공간 열쇠",
        [QELReward.Type.dungeonTicket] = "던전 열쇠",
        [QELReward.Type.defenseTicket] = "방어전 열쇠",
        [QELReward.Type.bossTicket] = "월드 보스 열쇠",
        [QELReward.Type.guildBattleTicket] = "길드 전투 입장권",
        [QELReward.Type.mileage] = "마일리지",
        [QELReward.Type.eventCoin] = null,
        [QELReward.Type.rouletteTicket] = "룰렛 티켓",
        [QELReward.Type.costumeTicket] = "꾸미기 교환권",
        [QELReward.Type.guildCoin] = "길드 코인",
        [QELReward.Type.dice] = "주사위",
        [QELReward.Type.moonTicket] = "할로윈 사탕",
        [QELReward.Type.summonBox11Equipment] = "장비 11회 소환 큐브",
        [QELReward.Type.summonBox11Skill] = "초능력 11회 소환 큐브",
        [QELReward.Type.summonBox11Drone] = "드론 11회 소환 큐브",
        [QELReward.Type.summonBox11Amplifier] = "증폭기 11회 소환 큐브",
        [QELReward.Type.summonBox34Equipment] = "장비 34회 소환 큐브",
        [QELReward.Type.summonBox34Skill] = "초능력 34회 소환 큐브",
        [QELReward.Type.summonBox34Drone] = "드론 34회 소환 큐브",
        [QELReward.Type.summonBox34Amplifier] = "증폭기 34회 소환 큐브",
    };

    /// <summary>Rewards that stand for one of several, drawn when they are given.</summary>
    static readonly Dictionary<QELReward.Type, QELReward.Type[]> RandomRewards = new()
    {
        [QELReward.Type.ticket] =
            [QELReward.Type.arcadeTicket, QELReward.Type.vrTicket, QELReward.Type.dungeonTicket, QELReward.Type.defenseTicket, QELReward.Type.bossTicket],
        [QELReward.Type.summonBox11] =
            [QELReward.Type.summonBox11Equipment, QELReward.Type.summonBox11Drone, QELReward.Type.summonBox11Amplifier, QELReward.Type.summonBox11Skill],
        [QELReward.Type.summonBox34] =
            [QELReward.Type.summonBox34Equipment, QELReward.Type.summonBox34Drone, QELReward.Type.summonBox34Amplifier, QELReward.Type.summonBox34Skill],
    };

    /// <summary>Gives a reward and notes it in the server's log. A random one becomes what was drawn, so that it can be shown.</summary>
    /// <param name="level">Also the row of an item that has no id.</param>
    public void GetReward(QELReward reward, string eventName, string? type, string? cause, string? detail = null, int level = 0, int count = 0,
        double rate = 0, double time = 0, string? result = null, string? resourceType = null, double resource = 0, double resourceDelta = 0)
    {
        // The draw is written into the caller's object, so giving the same object twice doesn't
        // draw again. Rate, time and result are cleared for the log, while level and count stay.
        // The kinds that can be drawn are all listed in CountedRewards, and so end in the default
        // branch.
        if (RandomRewards.ContainsKey(reward.type))
        {
            reward.type = DrawKind(reward.type);
            (rate, time, result) = (0, 0, null);
        }

        switch (reward.type)
        {
            case QELReward.Type.gold:
                // doubleAmount counts unless it is 0 and amount is positive: 500 with a
                // doubleAmount of 0 gives 500, but 500 with 200 gives 200. The coins of the next
                // case take the larger of the two, which would be 500 both times.
                Gain(nameof(UserInfo.gold), reward.amount > 0 && reward.doubleAmount == 0 ? reward.amount : reward.doubleAmount);
                break;
            // The enum member's name is handed to Gain as the field's name, so the two must be
            // renamed together. Neither these coins nor gold call Note here.
            case QELReward.Type.cpu or QELReward.Type.abilityCoin or QELReward.Type.powerCoin
                or QELReward.Type.darkMatter or QELReward.Type.quantum or QELReward.Type.patternCoin:
                Gain(reward.type.ToString(), Math.Max(reward.doubleAmount, reward.amount));
                break;
            case QELReward.Type.equipment:
                GiveEquipment(reward, level, cause, resourceType, resource, resourceDelta);
                break;
            case QELReward.Type.drone or QELReward.Type.amplifier when string.IsNullOrEmpty(reward.id):
                GiveNewItem(reward, EquipmentCsvData.Type.drone, level, cause, resourceType, resource, resourceDelta);
                break;
            // A skill with no id, or with a rewardTime above 0, fails this guard and reaches the
            // default branch, where skills aren't listed, so nothing is granted.
            case QELReward.Type.skill when !string.IsNullOrEmpty(reward.id) && reward.rewardTime <= 0:
                PickSkill(SkillCsvData.dict[reward.id], reward.amount, cause, resourceType, resource, resourceDelta);
                break;
            case QELReward.Type.costume:
                // The id must be in the costume table: an unknown one throws here, before anything
                // is granted or logged.
                var costume = CostumeCsvData.dict[reward.id!];
                AddMyCostume(costume);
                // The row gets an event name, type and detail of its own instead of the caller's;
                // the three resource values are passed on as they came.
                Note("꾸미기", GetCostumeTypeKoStr(costume.type), cause, costume.name, resourceType, resource, resourceDelta);
                break;
            case QELReward.Type.adRemove:
                // The grant is one count on the adRemove mission; the reward's amount isn't read.
                AddQuestCount(QuestCsvData.Mission.adRemove, 1, null);
                break;
            case QELReward.Type.missionCoin or QELReward.Type.missionCoin2:
                GiveMissionCoins(reward, eventName, type, cause, detail, level, count, rate, time, result);
                break;
            default:
                // A type that has neither a case nor an entry in the table is dropped without a
                // grant or a log row.
                if (!CountedRewards.TryGetValue(reward.type, out var name))
                    break;
                // The log row is filled from the grant itself: Gain's result is the resource and
                // the amount its change. The caller's resourceType, resource and resourceDelta
                // play no part in this branch.
                var owned = Gain(reward.type.ToString(), reward.amount);
                if (name is not null)
                    Note(eventName, type, cause, detail, name, owned, reward.amount, level, count, rate, time, result);
                break;
        }
    }

    /// <summary>One of those that a random reward stands for.</summary>
    public static QELReward.Type DrawKind(QELReward.Type type) => RandomRewards[type][Chance.Range(0, RandomRewards[type].Length)];

    /// <summary>
    /// With an id that very piece is handed over, unless rewardTime is above 0, when nothing
    /// happens. Without one a place is drawn and row picks the item from its list.
    /// </summary>
    void GiveEquipment(QELReward reward, int row, string? cause, string? resourceType, double resource, double resourceDelta)
    {
        if (string.IsNullOrEmpty(reward.id))
        {
            var place = Chance.Range((int)EquipmentCsvData.Type.equipmentSub1, (int)EquipmentCsvData.Type.equipmentSub7);
            GiveNewItem(reward, (EquipmentCsvData.Type)place, row, cause, resourceType, resource, resourceDelta);
        }
        else if (reward.rewardTime <= 0)
            PickEquipment(EquipmentCsvData.dict[reward.id], reward.amount, cause, resourceType, resource, resourceDelta);
    }

    void GiveNewItem(QELReward reward, EquipmentCsvData.Type kind, int row, string? cause, string? resourceType, double resource, double resourceDelta)
    {
        // GetReward passes its level on as row, so for an item without an id the level must be a
        // valid index into this list; another one throws before anything is given.
        var item = EquipmentCsvData.typeListDict[kind][row];
        PickEquipment(item, reward.amount, cause, resourceType, resource, resourceDelta);
        // From here on the reward names a definite item: a second grant would go by the id and no
        // longer by row.
        reward.type = QELReward.Type.equipment;
        reward.id = item.uniqueId;
    }

    /// <summary>False when a stack is so full that the grant would be refused.</summary>
    bool HasRoomFor(QELReward? reward)
    {
        // Only a named, lasting item is checked against a stack; no reward, no id or a rewardTime
        // above 0 counts as room.
        if (reward is null || string.IsNullOrEmpty(reward.id) || reward.rewardTime > 0)
            return true;

        // An id missing from the tables doesn't throw as it would in GetReward, but falls to the
        // last arm with 0 held. An item without an info record counts as 0 too.
        var (held, name) = reward.type switch
        {
            QELReward.Type.equipment when EquipmentCsvData.dict.TryGetValue(reward.id, out var item) => (GetEquipmentInfo(item)?.count ?? 0, item.name),
            QELReward.Type.skill when SkillCsvData.dict.TryGetValue(reward.id, out var skill) => (GetSkillInfo(skill)?.count ?? 0, skill.name),
            _ => (0, ""),
        };
        return MayHold(held, reward.amount, name);
    }
}
