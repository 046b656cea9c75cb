using Orvantis.Server;

namespace Orvantis.Game.Tests.Net;

public sealed class VillageTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("village").FullName;
    readonly ServerHost server;

    public VillageTests() => server = ServerHost.Start(new() { Address = "http://127.0.0.1:0", Database = Path.Combine(folder, "game.db"), Content = "", SeededPlayers = 0 }).Result;

    public void Dispose()
    {
        server.DisposeAsync().AsTask().Wait();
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

        void Until(Func<bool> holds)
        {
            for (var end = DateTime.UtcNow.AddSeconds(30); !holds(); Thread.Sleep(2))
            {
                Assert.True(DateTime.UtcNow < end, $"Nothing came of it.\n{here}\n{there}");
                here.Turn();
                there.Turn();
            }
        }
    }
}
