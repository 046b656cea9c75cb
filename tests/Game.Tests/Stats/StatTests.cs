/*
 * Checks how an AttributeContainer reckons the stats of monsters and heroes from a table row, a
 * level, buffs, upgrades and equipment, and how experience turns into levels. Row makes a plain
 * row, and Fighter puts a container with it into the current scene, which the host field has to
 * provide first. The tests then change single values and compare the sums. Some of them write into
 * static tables before the stats are reckoned anew.
 */
using Orvantis.Game;

namespace Orvantis.Game.Tests;

public sealed class StatTests : IDisposable
{
    readonly Host host = new(new() { Seed = 7 });

    public void Dispose() => host.Dispose();

    /// <summary>
    /// A hero gets a battle record before his row is set, and a test may fill it later; a monster
    /// goes without one.
    /// </summary>
    static AttributeContainer Fighter(CharacterCsvData row, int level, bool monster)
    {
        var stats = new AttributeContainer { characterInfo = new(row, level) };
        Scene.Current.Add(new("Fighter") { Components = [stats] });
        if (!monster)
            stats.curBattleUserInfo = new() { myEquippedSkills = [[]], battleEquippedSkills = [0, 0, 0, 0] };
        stats.SetCsvData(row, monster);
        return stats;
    }

    static CharacterCsvData Row(double life = 100, double attack = 10) => new() { uniqueId = "row", life = life, attack = attack, ep = 0 };

    /// <summary>
    /// From life 100 and attack 10, level 3 gives 100 × 1.25 × 1.25 = 156.25 and 15.625. At levels
    /// 1 and 2 life is cut to a fifth, so 125 becomes 25 at level 2, while attack keeps its full
    /// 12.5.
    /// </summary>
    [Theory]
    [InlineData(1, 20, 10)]
    [InlineData(2, 25, 12.5)]
    [InlineData(3, 156.25, 15.625)]
    public void Monsters_grow_by_a_quarter_a_level_and_the_first_two_are_soft(int level, double life, double attack)
    {
        var stats = Fighter(Row(), level, monster: true);

        Assert.Equal(life, stats.GetStatValue(AttributeType.life), 6);
        Assert.Equal(attack, stats.attack, 6);
    }

    [Fact]
    public void A_hero_counts_less_power_than_a_monster_with_the_same_row()
    {
        // A hero regenerates a fifth of his life, which is strength too.
        var hero = Fighter(Row(life: 1000, attack: 100), 1, monster: false);
        hero.SetStatValue(ValueType.Base, AttributeType.regenLife, 0);
        // At level 3 the cut in life of the first two levels is over. The base values are then put
        // back to those of the row, so both fighters hold 1000 life and 100 attack.
        var monster = Fighter(Row(life: 1000, attack: 100), 3, monster: true);
        monster.SetStatValue(ValueType.Base, AttributeType.life, 1000);
        monster.SetStatValue(ValueType.Base, AttributeType.attack, 100);

        Assert.Equal(200, hero.GetPower(), 6);
        Assert.Equal(450, monster.GetPower(), 6);
    }

    [Fact]
    public void A_buff_can_be_taken_back_alone_and_survives_a_rebuild()
    {
        var stats = Fighter(Row(), 3, monster: true);
        stats.AddStatValue(ValueType.AddBuff, AttributeType.attack, 5);
        stats.AddStatValue(ValueType.AddBuff, AttributeType.attack, 7);
        stats.SubtractStatValue(ValueType.AddBuff, AttributeType.attack, 5);
        // Nobody added 99, so taking it back must change nothing. Of 5 and 7 only the 7 remains,
        // and the rebuild gives 15.625 + 7 = 22.625.
        stats.SubtractStatValue(ValueType.AddBuff, AttributeType.attack, 99);

        stats.UpdateAttributes();

        Assert.Equal(15.625 + 7, stats.attack, 6);
        stats.AddStatValue(ValueType.AddBuff, AttributeType.haste, 64);
        // Haste stops at 50, however much the buffs add: 64 reads as 50.
        Assert.Equal(50, stats.GetStatValue(AttributeType.haste));
    }

    [Fact]
    public void What_a_stranger_owns_makes_his_hero_strong()
    {
        CharacterUpgradeCsvData.dict["gold_attack"] = new()
        {
            uniqueId = "gold_attack",
            uniqueIdStr = "gold_attack",
            stat = AttributeType.attack,
            valueType = ValueType.AddFix,
            value = 5,
        };
        EquipmentCsvData.typeListDict[EquipmentCsvData.Type.equipmentSub1] =
            [new() { uniqueId = "phone0", stat1 = AttributeType.attack, stat1ValueType = ValueType.MultiplyAFix, stat1Value = 50 }];
        var stats = Fighter(Row(), 1, monster: false);
        var record = stats.curBattleUserInfo!;
        // The id "unknown" gets no row in this test, and its level must not disturb the sum.
        record.myUpgrades = new() { ["gold_attack"] = new(2), ["unknown"] = new(9) };
        record.equipmentSubs1 = new() { ["0"] = new(1, 9) };
        record.satellites = [0, 0];

        stats.RecalcStatWithUpgradeEvent();

        var upgrade = CharacterUpgradeCsvData.dict["gold_attack"].GetUpgradeValue(2);
        // The fixed amount is added first and the 50 percent of the equipment counts on top. Were
        // the upgrade worth 10, attack would be (10 + 10) × 1.5 = 30.
        Assert.Equal((10 + upgrade) * 1.5, stats.attack, 6);
    }

    [Fact]
    public void Cooldowns_of_a_monster_without_skills_can_be_reset()
    {
        var stats = Fighter(Row(), 3, monster: true);
        // Nothing is compared here: the test passes if neither call throws.
        stats.ResetCool(3);
        stats.ReduceCoolRate(0.5f);
    }

    [Fact]
    public void Experience_has_walls_and_several_levels_come_at_once()
    {
        Assert.Equal([2, 4, 7, 11, 129.24, 30], Enumerable.Range(1, 6).Select(level => Math.Round(AttributeContainer.GetNeedExp(level), 6)));
        // The first three steps cost 2 + 4 + 7 = 13, so 14 points lead from level 1 to level 4 and
        // leave 1 over.
        Assert.Equal((4, 1), AttributeContainer.CalcExp(1, 0, 2 + 4 + 7 + 1));
    }
}
