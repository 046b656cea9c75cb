namespace Orvantis.Game;

partial class QELReward
{
    /// <summary>Kinds of reward; records carry the names, tables and old records the numbers.</summary>
    public enum Type
    {
        none, gold, dia, exp, material, cash, etc, summonTicket,
        equipment, drone, amplifier, craft, adRemove,
        cpu, abilityCoin, powerCoin, darkMatter, quantum,
        arcadeTicket, vrTicket, dungeonTicket, defenseTicket, bossTicket,
        mileage, costume, missionCoin, eventCoin,
        summonBox11Equipment, summonBox11Skill, summonBox11Drone, summonBox11Amplifier,
        summonBox34Equipment, summonBox34Skill, summonBox34Drone, summonBox34Amplifier,

        /// <summary>These three become one of their kind when they are granted.</summary>
        ticket, summonBox11, summonBox34,
        rouletteTicket, costumeTicket, guildCoin, cashDia, allDia, skill,
        mileageSkillR, mileageSkillU, mileageSkillL,
        dice, moonTicket, missionCoin2, guildBattleTicket, guildDefenseTicket, patternCoin,
    }
}
