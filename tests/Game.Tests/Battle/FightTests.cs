namespace Orvantis.Game.Tests;

public sealed class FightTests
{
    [Fact]
    public void The_hero_on_auto_seeks_his_enemies_and_beats_them()
    {
        using var arena = new Battleground(1, "Fighting");
        for (var i = 0; i < 3; i++)
            arena.AddMonster("Slime", new(4 + i, i, 0));

        arena.RunUntil(() => arena.Monsters.TrueForAll(monster => monster._health!.IsDead()), atMost: 30);

        Assert.Empty(arena.Errors);
        Assert.False(arena.Hero._health!.IsDead());
    }
}
