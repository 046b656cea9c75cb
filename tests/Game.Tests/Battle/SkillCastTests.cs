/*
 * Casts each row of the skill table by hand in one shared arena and notes in a list those without
 * the expected effect, so a single run names all that failed. Hero, energy, health and crowd are
 * set back before each row, because the previous cast has changed them. Sheet takes the snapshot
 * of stats by which a buff is seen to begin and to end.
 */
namespace Orvantis.Game.Tests;

public sealed class SkillCastTests
{
    /// <summary>Each skill of the table, cast by hand at a crowd: blows hurt, buffs work and end, heals heal.</summary>
    [Fact]
    public void Every_skill_of_the_table_does_what_its_kind_promises()
    {
        using var arena = new Arena(auto: 0);
        for (var i = 0; i < 4; i++)
        {
            var monster = arena.AddMonster("Cube", default);
            monster.CharacterBrain!.Enabled = false;
            // So much life that no blow empties the crowd before the last row.
            monster._health!.SetMaxHealth(1e12);
        }
        var (hero, stats) = (arena.Hero, arena.Hero.attributeContainer!);
        var slots = hero._characterHandleWeapon!;
        List<string> idle = [];

        foreach (var row in SkillCsvData.dict.Values)
        {
            hero.Position = default;
            stats.SetCurrentEp(stats.maxEp);
            // At 30 % of his life, a heal must give back more than 15 % of the maximum to pass the
            // 0.45 below.
            hero._health!.SetCurrentHealth(hero._health.MaximumHealth * 0.3, false);
            for (var i = 0; i < arena.Monsters.Count; i++)
            {
                arena.Monsters[i].Position = new(1.2f + 0.7f * i, 0.3f * i, 0);
                arena.Monsters[i]._health!.ResetHealthToMaxHealth();
            }
            slots.InitSkill(row.uniqueId, 0);
            if (slots.Skills[0] is not { } skill)
            {
                idle.Add($"{row.uniqueId} has no template");
                continue;
            }

            // Taken after InitSkill, so that what the slot itself may change is not mistaken for
            // the buff.
            var before = Sheet(stats);
            arena.Level.SimulateSkillButtonDown(1);
            arena.Run(0.1f);
            arena.Level.SimulateSkillButtonUp(1);
            var worked = false;
            // At most 90 steps of 1/30 s, three seconds; looking after each step also catches an
            // effect that soon ends.
            for (var step = 0; step < 90 && !worked; step++)
            {
                arena.Run(1 / 30f);
                worked = row.type switch
                {
                    SkillCsvData.Type.survive => hero._health.GetHealthRatio() > 0.45f,
                    SkillCsvData.Type.buff => !Sheet(stats).SequenceEqual(before),
                    _ => arena.Monsters.Exists(monster => monster._health!.CurrentHealth < monster._health.MaximumHealth),
                };
            }
            if (!worked)
                idle.Add($"{row.uniqueId} ({row.type}, {skill.GetType().Name}) did nothing");
            arena.Run(row.type == SkillCsvData.Type.buff ? row.durationTime + 1 : 0.5f);
            if (row.type == SkillCsvData.Type.buff && !Sheet(stats).SequenceEqual(before))
                idle.Add($"{row.uniqueId} left something on the sheet");
        }

        Assert.Equal("", string.Join('\n', idle));
        Assert.Empty(arena.Errors);
    }

    /// <summary>
    /// Rounded, so that the tiny remainders of adding and removing a bonus do not count as a
    /// change.
    /// </summary>
    static List<double> Sheet(AttributeContainer stats) =>
        [.. Enum.GetValues<AttributeType>().Take(AttributeContainer.AttributeCount).Select(type => Math.Round(stats.GetStatValue(type), 6))];
}
