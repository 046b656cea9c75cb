/*
 * Runs one or two whole games against a real server and checks that each sees what the other does.
 * The first game is a plain Villager, the second comes from SecondGame with statics of its own, so
 * the two share nothing but the server. Start registers a villager and connects it, and Until
 * turns all registered villagers until a condition holds. Most tests are a chain of such waits,
 * and they end by checking that no game has logged an error.
 */
using Orvantis.Server;

namespace Orvantis.Game.Tests.Net;

/// <summary>Whole games that play together over a real server.</summary>
public sealed class VillageTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("village").FullName;
    /// <summary>
    /// Dynamic, because the second game's Villager is a different type to the runtime and cannot be
    /// cast to the one known here.
    /// </summary>
    readonly List<dynamic> villagers = [];
    ServerHost server;

    public VillageTests() => StartServer("http://127.0.0.1:0");

    /// <summary>
    /// The first call passes port 0 and lets the system choose. A later call passes the address in
    /// use and takes over the old key and database, so games already running can find the server
    /// again.
    /// </summary>
    void StartServer(string address) => server = ServerHost.Start(new()
    {
        Address = address,
        Database = Path.Combine(folder, "game.db"),
        Content = "",
        SeededPlayers = 0,
        PayloadKey = server?.PayloadKey ?? "",
    }, new QuietMorning(hurry: 5)).Result;

    void StopServer() => server.DisposeAsync().AsTask().Wait();

    T Start<T>(T villager)
    {
        // Added before it starts, so the count gives the folders their numbers: player1, then
        // player2. Dispose also reaches a villager whose start fails.
        villagers.Add(villager!);
        villagers[^1].Start(server.Address, server.PayloadKey, Path.Combine(folder, "player" + villagers.Count));
        return villager;
    }

    void Until(Func<bool> holds)
    {
        // The condition is tested before anyone is turned, so one that already holds costs no
        // frame. If it stays false for thirty seconds, the test fails with the state of every
        // villager.
        for (var end = DateTime.UtcNow.AddSeconds(30); !holds(); Thread.Sleep(2))
        {
            Assert.True(DateTime.UtcNow < end, "Nothing came of it.\n" + string.Join('\n', villagers));
            foreach (var villager in villagers)
                villager.Turn();
        }
    }

    public void Dispose()
    {
        // The games go first, then the server, and the folder last, since saves and database lie
        // in it.
        foreach (var villager in villagers)
            villager.Dispose();
        StopServer();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Two_players_in_the_village_see_each_other_come_walk_and_go()
    {
        // T is inferred from the argument: here keeps the type Villager, while there stays
        // dynamic. That is why values from there are cast before they are compared.
        var (here, there) = (Start(new Villager()), Start(SecondGame.Make<Villager>()));
        (string Here, string There) names = (here.Name, there.Name);
        here.GoTo("Village");
        Until(() => here.IsInVillage);
        there.GoTo("Village");
        Until(() => there.IsInVillage && here.Sees(names.There) && there.Sees(names.Here));

        foreach (var (walker, watcher, name) in new[] { ((dynamic)here, there, names.Here), (there, here, names.There) })
        {
            Vector3 before = watcher.PlaceOf(name);
            walker.WalkLeft();
            // Both halves are needed. The first proves that the watcher saw a walk of more than
            // 0.5, the second that its picture has caught up with the walker; before the walk the
            // second would hold by itself.
            Until(() => Vector3.Distance(watcher.PlaceOf(name), before) > 0.5f && Vector3.Distance(watcher.PlaceOf(name), walker.PlaceOf(name)) < 0.05f);
        }

        there.GoTo("Chapter1_1");
        Until(() => !here.Sees(names.There) && !there.Sees(names.Here) && !there.IsInVillage);
        Assert.Equal(("", ""), (here.Errors, (string)there.Errors));
    }

    [Fact]
    public void Two_players_fight_side_by_side_in_one_field()
    {
        var (here, there) = (Start(new Villager()), Start(SecondGame.Make<Villager>()));
        (string Here, string There) names = (here.Name, there.Name);
        here.ChangeMode();
        Until(() => here.IsInRoom);
        there.ChangeMode();
        Until(() => there.IsInRoom && here.Sees(names.There) && there.Sees(names.Here));

        Until(() => there.SeesCasting(names.Here));
        // Both games count the strikes of the same hero, the one played in there.
        here.CountStrikes(names.There);
        there.CountStrikes(names.There);
        Until(() => there.Strikes == 15);
        // The wait ends on the fifteenth strike in there, which may not have reached here yet, so
        // 14 is allowed as well.
        Assert.InRange(here.Strikes, 14, 15);
        there.LearnSkill("Thunder");
        Until(() => here.SkillOf(names.There, "Thunder") == 1);
        // Both are empty at first and would be equal, so the wait also asks for someone to have
        // fallen.
        Until(() => here.Fallen != "" && here.Fallen == there.Fallen);
        Assert.False(there.ReloadsForTheDead());
        Assert.Equal(("", ""), (here.Errors, (string)there.Errors));
    }

    [Fact]
    public void A_heal_counts_once_however_many_play_along()
    {
        var (here, there) = (Start(new Villager()), Start(SecondGame.Make<Villager>()));
        (string Here, string There) names = (here.Name, there.Name);
        foreach (var one in new dynamic[] { here, there })
        {
            one.LayDownArms();
            one.ChangeMode();
            Until(() => one.IsInRoom);
            one.Equip("Causation");
        }
        Until(() => here.Sees(names.There) && there.Sees(names.Here));
        foreach (var one in new dynamic[] { here, there })
        {
            // Each game nurses both heroes, so the heal could be counted in two places.
            one.Nurse(names.Here);
            one.Nurse(names.There);
        }

        foreach (var (patient, other, name) in new[] { ((dynamic)here, there, names.Here), (there, here, names.There) })
        {
            patient.SetEnergy(10);
            patient.SetLife(20);
            // The other game must have seen the 20 first, or an older, higher value could pass for
            // the heal.
            Until(() => other.LifeOf(name) == 20);
            patient.Cast();
            Until(() => patient.LifeOf(name) > 20 && other.LifeOf(name) == patient.LifeOf(name));
            double healed = patient.LifeOf(name);
            // From 20 to 56 is a heal of about 36, give or take 1.
            Assert.Equal(56, healed, 1.0);

            // Cast is not called again: refilling the energy is enough for a second rise.
            patient.SetEnergy(0);
            patient.SetEnergy(10);
            Until(() => patient.LifeOf(name) > healed);
            // The second rise is 5. If both games counted it, the life would stand at healed + 10.
            Until(() => other.LifeOf(name) == healed + 5);
            Assert.Equal(healed + 5, (double)patient.LifeOf(name));
        }
        Assert.Equal(("", ""), (here.Errors, (string)there.Errors));
    }

    [Fact]
    public void A_shield_that_is_used_up_is_gone_for_everybody()
    {
        var (here, there) = (Start(new Villager()), Start(SecondGame.Make<Villager>()));
        foreach (var one in new dynamic[] { here, there })
        {
            one.LayDownArms();
            one.ChangeMode();
            Until(() => one.IsInRoom);
        }
        string name = there.Name;
        Until(() => here.Sees(name));
        there.Equip("Shield");
        there.Cast();
        Until(() => here.IsShielded(name) && there.IsShielded(name));

        // No game is turned in this loop, so the shield is used up in here alone, and there has to
        // learn of it over the server.
        while (here.IsShielded(name))
            here.Strike(name); // the room's master decides
        var frames = 0;
        // After 201 turns the wait gives up without failing; the assert below then decides.
        Until(() => frames++ > 200 || !there.IsShielded(name)); // its time would be up only after 600
        Assert.False(there.IsShielded(name));
        Assert.Equal(("", ""), (here.Errors, (string)there.Errors));
    }

    [Fact]
    public void Who_comes_late_is_not_paid_for_those_who_fell_before()
    {
        var (here, there) = (Start(new Villager()), Start(SecondGame.Make<Villager>()));
        there.LayDownArms();
        here.ChangeMode();
        Until(() => here.IsInRoom && here.Fallen.Length > 0);
        // Neither hero is armed from here on, so a kill credited to there could only stem from
        // those who fell before it came.
        here.LayDownArms();
        there.ChangeMode();
        Until(() => there.IsInRoom && there.Fallen.Length > 0);
        // The newcomer does learn who has fallen, as the wait above shows, but gets no kill for
        // it.
        Assert.Equal(0, there.Kills);
        Assert.Equal(("", ""), (here.Errors, (string)there.Errors));
    }

    [Fact]
    public void Who_comes_while_the_master_is_away_takes_over_the_monsters_that_stand_there()
    {
        var (here, there) = (Start(new Villager()), Start(SecondGame.Make<Villager>()));
        here.ChangeMode();
        Until(() => here.IsInRoom && here.Monsters > 0);
        // Counted before the game is minimised, so that the newcomer's monsters can be compared
        // with those that stood there.
        var count = here.Monsters;
        here.Minimise();
        there.ChangeMode();
        Until(() => there.IsInRoom && there.IsMaster && there.Monsters > 0);
        // The same number on both sides means that the new master took the monsters over and did
        // not set up a second group beside them.
        Assert.Equal((count, count), (here.Monsters, (int)there.Monsters));
        Until(() => there.Fallen != "" && here.Fallen == there.Fallen);
        Assert.Equal(("", ""), (here.Errors, (string)there.Errors));
    }

    [Fact]
    public void A_wave_goes_on_when_the_master_leaves_in_its_middle()
    {
        var (here, there) = (Start(new Villager()), Start(SecondGame.Make<Villager>()));
        here.JoinDefense();
        Until(() => here.IsInRoom);
        there.JoinDefense();
        Until(() => there.IsInRoom && here.Sees((string)there.Name));
        // The progress is read from there although here does the beating, so the count must be
        // shared before the master leaves.
        BeatUntil(here, () => there.Beaten > 20);

        here.GoTo("Chapter1_1");
        Until(() => there.IsMaster);
        // The new master carries the same wave to its end; nobody starts it again.
        BeatUntil(there, () => there.Wave == 1);
        Assert.Equal(("", ""), (here.Errors, (string)there.Errors));

        void BeatUntil(dynamic master, Func<bool> holds) => Until(() =>
        {
            // Strikes before each check, so monsters that came with the last turn are beaten too.
            master.BeatAll();
            return holds();
        });
    }

    [Fact]
    public void Members_of_a_guild_wait_for_each_other_and_meet_in_its_battle()
    {
        var (here, there) = (Start(new Villager()), Start(SecondGame.Make<Villager>()));
        here.FoundGuild("새벽별");
        Until(() => here.Guild > 0);
        there.JoinGuild(here.Guild);
        // Both sides have to know: the newcomer his guild, and the founder that there are two
        // members now.
        Until(() => there.Guild == here.Guild && here.GuildMembers == 2);

        here.JoinGuildBattle();
        there.JoinGuildBattle();
        Until(() => here.IsInGuildBattle && there.IsInGuildBattle && here.Sees((string)there.Name) && there.Sees(here.Name));
        Assert.Equal(("", ""), (here.Errors, (string)there.Errors));
    }

    [Fact]
    public void A_hero_whose_village_is_gone_fights_on_alone_and_finds_back_later()
    {
        var villager = Start(new Villager());
        villager.GoTo("Village");
        Until(() => villager.IsInVillage);
        StopServer();
        Until(() => villager.IsAlone);
        villager.GoTo("Village");
        // Going to the village counts as a new attempt at once, so the hero is not alone until it
        // has failed, which the next wait expects.
        Assert.False(villager.IsAlone);
        Until(() => villager.IsAlone);

        StartServer(server.Address);
        villager.GoTo("Village");
        Until(() => villager.IsInVillage);
        // Losing the server and failing to reach it are expected events and must not be logged as
        // errors.
        Assert.Equal("", villager.Errors);
    }

    [Fact]
    public void What_works_on_a_hero_goes_on_in_the_room_of_the_next_field()
    {
        var villager = Start(new Villager());
        villager.ChangeMode();
        Until(() => villager.IsInRoom);
        villager.Equip("Reinforce");
        // Waits until some of the time has run off, so that a restarted effect could be told from
        // one that goes on.
        Until(() => villager.Running.Effect is > 0 and < 9);

        var before = villager.Running;
        villager.GoTo("Chapter1_2");
        Until(() => villager.IsInRoom);
        // A lost effect would read 0 and a restarted one more than before; what is left must lie
        // between.
        Assert.InRange(villager.Running.Effect, 1, before.Effect);
        Assert.InRange(villager.Running.Cooldown, 1, before.Cooldown);
        Assert.Equal("", villager.Errors);
    }

    [Fact]
    public void A_field_is_shared_as_often_as_the_player_wants()
    {
        var villager = Start(new Villager());
        // The second round shows that leaving a shared field leaves nothing behind that would keep
        // the player from sharing again.
        for (var i = 0; i < 2; i++)
        {
            villager.ChangeMode();
            Until(() => villager.IsInRoom);
            villager.ChangeMode();
            Until(() => villager.IsAlone);
        }
        Assert.Equal("", villager.Errors);
    }
}
