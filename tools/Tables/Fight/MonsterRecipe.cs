/*
 * Turns the bestiary into the Monster sheet: first the monsters of All, then the lords. Both loops
 * hand the local Add a Monster for the numbers and, separately, the id, name and rank to print, so
 * that a lord can borrow the numbers of a boss.
 */
namespace Orvantis.Tables;

public sealed class MonsterRecipe : Recipe
{
    public override string Name => "Monster";

    public override Sheet Make()
    {
        var sheet = new Sheet();
        foreach (var monster in Bestiary.All)
            Add(monster, monster.Id, monster.Name, monster.Rank);
        // WorldBoss, of theme 3, gets All[17], the Dragon: life 2400 and attack 9 stay, while the
        // rank becomes legend.
        foreach (var (id, name, theme, rank) in Bestiary.Lords)
            Add(Bestiary.Boss(theme), id, name, rank);
        return sheet;

        void Add(Monster monster, string id, string name, string rank) => sheet.Add(new
        {
            uniqueId = id,
            name,
            template = id,
            openLevel = 0,
            point = monster.Point,
            element = "none",
            rank,
            openGrade = 0,
            attackType = monster.Place == 1 ? "magical" : "physical",
            attack = monster.Attack,
            life = monster.Life,
            ep = 1,
            criticalRatePoint = Bestiary.CriticalRate,
            criticalValue = 0,
            haste = 0,
            hitRatePoint = 0,
            armor = monster.Armor,
            dodgeRatePoint = 0,
            criticalResist = 0,
            isMonster = true,
            rewardNano1 = monster.Nanos.First,
            rewardNano2 = monster.Nanos.Second,
            rewardNano3 = "",
        });
    }
}
