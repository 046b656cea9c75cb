/*
 * Numbers the stats by position alone, since no member has an explicit value. Equipment casts a
 * member to int to index the player's factor arrays, so a member inserted, removed or moved shifts
 * the index of each one after it. A new member therefore belongs at the end, and such arrays must
 * be long enough for it.
 */
namespace Orvantis.Game;

/// <summary>What can be counted about a character; tables and room messages rely on names and order.</summary>
public enum AttributeType
{
    none, life, attack, armor, criticalRatePoint, criticalValue, haste, hitRatePoint, penetration, reflection, regenLife, dodgeRatePoint,
    criticalResist, criticalValueReduce, drainLife, healUp, coolBonus, applyPeriodicHaste, debuffHitRate, debuffResist, damage,
    receivedDamage, dotBonus, healBonus, buffTimeBonusRate, moveSpeedRate, healBan, basicLevelUp, surviveLevelUp, aoeLevelUp, buffLevelUp,
    hasteCoolBonus, fireDamage, waterDamage, natureDamage, receivedFireDamage, receivedWaterDamage, receivedNatureDamage, meleeDamage,
    rangeDamage, receivedMeleeDamage, receivedRangeDamage, coolBonusRate, elementBonusAttack, debuffTimeBonusRate, changeAllDamagePhysical,
    /// <summary>
    /// life_, attack_ and armor_ are members apart from life, attack and armor, with numbers of
    /// their own. Equipment multiplies the entry of all onto the stat's own factor.
    /// </summary>
    changeAllDamageMagical, invincible, life_, attack_, armor_, dummy, stealth, weaponMasterDep, uniqueSkill, all, mainStats,
    criticalRatePointLife50, ep, regenEp, epConsumeBonus, arcadeStatBonus, vrStatBonus, dungeonStatBonus, defenseStatBonus, bossStatBonus,
    goldUp, equipmentDropUp, materialDropUp, arcadeDropUp, vrDropUp, dungeonDropUp, defenseDropUp, bossDropUp, hittedEpBonus, killLifeBonus,
    epLucky, coolLucky, surviveEp, basicHitEpRegen, revive50, life25Critical, suriveNextBonus, skillBalanceBonus, life30ReceivedDamage,
    criticalEp, regenEpLifeBonus, hittedCoolBonus, regenLifeArmor, basicEpDamage, surviveEpDamage, aoeAttackDamage, buffEpBonus,
    life50RegenLife, min1LifeEp, nonEquipApply, guildNum, basicMulBonus, aoeCoolBonusRate,
}
