using Orvantis.Server;

namespace Orvantis.Game.Tests.Net;

public sealed class VillageTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("village").FullName;
    ServerHost server;

    public VillageTests() => StartServer("http://127.0.0.1:0");

    void StartServer(string address) => server = ServerHost.Start(new()
    {
        Address = address,
        Database = Path.Combine(folder, "game.db"),
        Content = "",
        SeededPlayers = 0,
        PayloadKey = server?.PayloadKey ?? "",
    }).Result;

    void StopServer() => server.DisposeAsync().AsTask().Wait();

    public void Dispose()
    {
        StopServer();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Two_players_in_the_village_see_each_other_come_walk_and_go()
    {
        var (here, there) = (new Villager(), SecondGame.Make<Villager>());
        here.Start(server.Address, server.PayloadKey, Path.Combine(folder, "here"));
        there.Start(server.Address, server.PayloadKey, Path.Combine(folder, "there"));
        (string Here, string There) names = (here.Name, there.Name);
        here.GoTo("Village");
        Until(() => here.IsInVillage);
        there.GoTo("Village");
        Until(() => there.IsInVillage && here.Sees(names.There) && there.Sees(names.Here));

        foreach (var (walker, watcher, name) in new[] { ((dynamic)here, there, names.Here), (there, here, names.There) })
        {
            Vector3 before = watcher.PlaceOf(name);
            walker.WalkLeft();
            Until(() => Vector3.Distance(watcher.PlaceOf(name), before) > 0.5f && Vector3.Distance(watcher.PlaceOf(name), walker.PlaceOf(name)) < 0.05f);
        }

        there.GoTo("Chapter1_1");
        Until(() => !here.Sees(names.There) && !there.Sees(names.Here) && !there.IsInVillage);
        Assert.Equal(("", ""), (here.Errors, (string)there.Errors));
        here.Dispose();
        there.Dispose();

        void Until(Func<bool> holds) => VillageTests.Until(holds, here, there);
    }

    [Fact]
    public void A_hero_whose_village_is_gone_fights_on_alone_and_finds_back_later()
    {
        using var villager = new Villager();
        villager.Start(server.Address, server.PayloadKey, Path.Combine(folder, "save"));
        villager.GoTo("Village");
        Until(() => villager.IsInVillage, villager);
        StopServer();
        Until(() => villager.IsAlone, villager);
        villager.GoTo("Village");
        Assert.False(villager.IsAlone);
        Until(() => villager.IsAlone, villager);

        StartServer(server.Address);
        villager.GoTo("Village");
        Until(() => villager.IsInVillage, villager);
        Assert.Equal("", villager.Errors);
    }

    [Fact]
    public void A_field_is_shared_as_often_as_the_player_wants()
    {
        using var villager = new Villager();
        villager.Start(server.Address, server.PayloadKey, Path.Combine(folder, "save"));
        for (var i = 0; i < 2; i++)
        {
            villager.ChangeMode();
            Until(() => villager.IsInRoom, villager);
            villager.ChangeMode();
            Until(() => villager.IsAlone, villager);
        }
        Assert.Equal("", villager.Errors);
    }

    static void Until(Func<bool> holds, params dynamic[] villagers)
    {
        for (var end = DateTime.UtcNow.AddSeconds(30); !holds(); Thread.Sleep(2))
        {
            Assert.True(DateTime.UtcNow < end, "Nothing came of it.\n" + string.Join('\n', villagers));
            foreach (var villager in villagers)
                villager.Turn();
        }
    }
}
