/*
 * Builds the Character sheet, whose single row is the hero, written out as constants in the same
 * columns, in the same order, that MonsterRecipe fills for each monster.
 */
namespace Orvantis.Tables;

/// <summary>The hero: a courier with a knack for moving things without touching them.</summary>
public sealed class CharacterRecipe : Recipe
{
    public override string Name => "Character";

    public override Sheet Make()
    {
        var sheet = new Sheet();
        // The empty nano cells and isMonster = false set the hero apart from the monster rows,
        // which name two nanos each.
        sheet.Add(new
        {
            uniqueId = "WarriorR",
            name = "초능력 배달부",
            template = "Human",
            openLevel = 0,
            point = 0,
            element = "none",
            rank = "common",
            openGrade = 0,
            attackType = "physical",
            attack = 10,
            life = 100,
            ep = 10,
            criticalRatePoint = 5,
            criticalValue = 0,
            haste = 0,
            hitRatePoint = 0,
            armor = 5,
            dodgeRatePoint = 0,
            criticalResist = 0,
            isMonster = false,
            rewardNano1 = "",
            rewardNano2 = "",
            rewardNano3 = "",
        });
        return sheet;
    }
}
