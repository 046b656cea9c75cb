namespace Orvantis.Tables;

public sealed class MonsterRecipe : Recipe
{
    public override string Name => "Monster";

    public override Sheet Make()
    {
        var sheet = new Sheet();
        foreach (var monster in Bestiary.All)
            Add(monster, monster.Id, monster.Name, monster.Rank);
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

/// <summary>The hero: a courier with a knack for moving things without touching them.</summary>
public sealed class CharacterRecipe : Recipe
{
    public override string Name => "Character";

    public override Sheet Make()
    {
        var sheet = new Sheet();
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
