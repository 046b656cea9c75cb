using System.Text.Json.Nodes;

namespace Orvantis.Server.Tests;

public class ShopTests
{
    const string Head = "productId,randomPackage,setName,achievePower,needChapterNum,fromDate,untilDate,saleDay,category,type1,amount1,priceType,prices,limitCount,period,weeklyIdx,weeklyLimit,dayLimit,monthlyLimit";

    static readonly string[] Shop =
    [
        "key,,,,,,,,normal,arcadeTicket,1,dia,\"100,200\",0,,-1,,2,",
        "once,,set,,,,,,package,gold,1,dia,0,1,,-1,,,", "after,,set,,,,,,package,gold,1,dia,0,1,,-1,,,",
        "old,,,,,2026-01-01,2026-03-09,,package,gold,1,dia,0,,,-1,,,", "today,,,,,2026-01-01,2026-03-10,,package,gold,1,dia,0,,,-1,,,",
        "newcomer,,,,,,,3,package,gold,1,dia,0,,,-1,,,", "far,,,,20300,,,,package,gold,1,dia,0,,,-1,,,", "strong,,,50,,,,,package,gold,1,dia,0,1,,-1,,,",
        "sunday,,,,,,,,package,gold,1,dia,0,,,0,,,", "tuesday,,,,,,,,package,gold,1,dia,0,,,2,,,",
        "money,,,,,,,,dia,dia,1,cash,1000,,,-1,,,", "power,,,,,,,,normal,gold,1,powerCoin,30,,,-1,,,",
        "random0_3,,,,,,,,none,gold,1,dia,0,,,-1,,1,", "random0_4,,,,,,,,none,gold,1,dia,0,,,-1,,1,",
        "dia_ad,,,,,,,,dia,dia,50,ad,0,,,-1,,3,", "dice_ad,,,,,,,,none,dice,1,ad,0,,,-1,,3,",
    ];

    static async Task<(TestServer Server, Player Player)> OpenShop()
    {
        var server = await TestServer.Start(0, ("Shop", [Head, .. Shop]));
        return (server, await server.NewPlayer());
    }

    [Fact]
    public async Task The_server_decides_on_every_purchase()
    {
        var (server, player) = await OpenShop();
        await using var _ = server;
        await player.Send("/saveGameData", new()
        {
            ["dia"] = 250,
            ["powerCoin"] = 40,
            ["power1"] = 10,
            ["clearedChapterNum"] = 10200,
            ["randomShopIdxs"] = "[3,0,0,0,0,0]",
        });
        foreach (var (id, refusal) in new[]
        {
            ("key", ""), ("key", ""), ("key", Refusal.Sold), ("after", Refusal.Buy), ("once", ""), ("once", Refusal.Sold), ("after", ""),
            ("old", Refusal.Buy), ("today", ""), ("newcomer", ""), ("far", Refusal.Buy), ("strong", Refusal.Buy), ("sunday", Refusal.Buy),
            ("tuesday", ""), ("tuesday", Refusal.Sold),
            ("money", Refusal.Buy), ("random0_3", ""), ("random0_4", Refusal.Buy), ("dia_ad", Refusal.Buy), ("nothing", Refusal.Buy),
        })
            Assert.Equal((id, refusal), (id, (string?)(await player.Send("/buyProduct", new() { ["productId"] = id, ["count"] = 1 }))["failReason"] ?? ""));

        Assert.Equal(-30, (double)(await player.Send("/buyProduct", new() { ["productId"] = "power", ["count"] = 1 }))["addValues"]!["powerCoin"]!);
        await player.Send("/saveGameData", new() { ["dia"] = 50 });
        server.Clock.Time = server.Clock.Time.AddDays(4);
        await player.Send("/checkAttendance");
        Assert.Equal(Refusal.Gems, (string?)(await player.Send("/buyProduct", new() { ["productId"] = "key", ["count"] = 1 }))["failReason"]);
        Assert.Equal(Refusal.Buy, (string?)(await player.Send("/buyProduct", new() { ["productId"] = "newcomer", ["count"] = 1 }))["failReason"]);
    }

    [Theory]
    [InlineData("nothing", "")]
    [InlineData("of another one, by a device whose clock is ahead", "")]
    [InlineData("the answer, which lies on the disk", Refusal.Sold)]
    [InlineData("the answer, and has saved", Refusal.Sold)]
    public async Task A_purchase_counts_once_the_player_has_heard_of_it(string heard, string refusalOfTheNext)
    {
        var (server, player) = await OpenShop();
        await using var _ = server;
        await player.Send("/checkRewardAd", new() { ["productId"] = "dia_ad" });
        await player.Send("/buyProduct", new() { ["productId"] = "dia_ad" });
        var bought = await player.Send("/buyProduct", new() { ["productId"] = "once", ["count"] = 1 });
        var wish = await player.Send("/processVillageReward");
        var number = heard == "nothing" ? "" : heard.StartsWith("of another") ? "9" + wish["heard"] : wish["heard"]!.ToString();
        if (heard.EndsWith("saved"))
            await player.Send("/saveGameData", new() { ["heard"] = number });

        await player.Send("/newLogin", new() { ["userId"] = player.UserId, ["loginKey"] = player.LoginKey, ["heard"] = heard.EndsWith("saved") ? "" : number });
        await player.SignIn();
        Assert.Equal(refusalOfTheNext, (string?)(await player.Send("/buyProduct", new() { ["productId"] = "once", ["count"] = 1 }))["failReason"] ?? "");
        Assert.Equal(refusalOfTheNext.Length == 0, (bool)(await player.Send("/processVillageReward"))["success"]!);
        Assert.Equal(refusalOfTheNext.Length == 0, (bool)(await player.Send("/buyProduct", new() { ["productId"] = "dia_ad" }))["success"]!);
    }

    [Fact]
    public async Task A_rich_player_can_buy_all_that_the_game_sells()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        await player.Send("/saveGameData", new()
        {
            ["dia"] = 1_000_000,
            ["mileage"] = 1_000_000,
            ["guildCoin"] = 1_000_000,
            ["powerCoin"] = 1e9,
            ["quantum"] = 1e9,
            ["power1"] = 1e60,
            ["clearedChapterNum"] = 184100,
            ["randomShopIdxs"] = "[0,0,0,0,0,0]",
        });

        var refused = new List<string>();
        var sold = new Dictionary<string, int>();
        var products = Csv.Read(Path.Combine(TestServer.Content, "Tables", "Orvantis - Shop.csv"));
        foreach (var row in products.Where(row => row.Text("priceType") is not ("cash" or "ad") && row.Int("weeklyIdx") < 0))
        {
            var (id, group) = (row.Text("productId"), row.Text("randomPackage"));
            if (group.Length == 0 && id.StartsWith("random"))
                group = id[..7];
            if ((bool)(await player.Send("/buyProduct", new() { ["productId"] = id, ["count"] = 1 }))["success"]!)
                sold[group] = sold.GetValueOrDefault(group) + 1;
            else if (group.Length == 0 && id is not ("starter" or "starter2"))
                refused.Add(id);
        }
        Assert.Empty(refused);
        Assert.Equal(11, sold.Count);
        Assert.All(sold.Where(group => group.Key.Length > 0), group => Assert.Equal(1, group.Value));
    }

    [Fact]
    public async Task An_advertisement_pays_only_after_its_check_and_once_in_its_time()
    {
        var (server, player) = await OpenShop();
        await using var _ = server;
        Assert.True(await Succeeds("/checkRewardAd", "productId", "dia_ad"));
        Assert.True(await Succeeds("/buyProduct", "productId", "dia_ad"));
        Assert.False(await Succeeds("/buyProduct", "productId", "dia_ad"));
        Assert.False(await Succeeds("/checkRewardAd", "productId", "dia_ad"));
        Assert.True(await Succeeds("/checkDateTime", "dateTimeId", "dice_ad"));
        server.Clock.Time = server.Clock.Time.AddMinutes(11);
        Assert.False(await Succeeds("/buyProduct", "productId", "dice_ad"));
        server.Clock.Time = server.Clock.Time.AddHours(3);
        Assert.True(await Succeeds("/checkRewardAd", "productId", "dia_ad"));

        async Task<bool> Succeeds(string path, string field, string id) => (bool)(await player.Send(path, new() { [field] = id }))["success"]!;
    }

    [Fact]
    public async Task A_buff_is_filled_up_to_a_day_and_no_advertisement_is_watched_for_nothing()
    {
        var (server, player) = await OpenShop();
        await using var _ = server;
        for (var i = 0; i < 24; i++)
            await Watch();
        Assert.Equal(Refusal.BuffFull, (string?)(await Watch())["failReason"]);
        server.Clock.Time = server.Clock.Time.AddMinutes(11);
        Assert.Equal("2026-03-11 15:11:00", (string?)(await Watch())["myDateTime"]!["attack"]);

        Task<JsonObject> Watch() => player.Send("/getBuff", new() { ["type"] = "attack" });
    }

    [Fact]
    public async Task Liberations_take_their_time_or_their_price()
    {
        var (server, player) = await OpenShop();
        await using var _ = server;
        await player.Send("/saveGameData", new() { ["upgrade_liberation"] = 3 });
        Assert.NotNull((await player.Send("/startLiberation"))["myDateTime"]!["liberation"]);
        Assert.False((bool)(await player.Send("/startLiberation"))["success"]!);
        server.Clock.Time = server.Clock.Time.AddSeconds(719);
        var early = await player.Send("/completeLiberation", new() { ["unit"] = 0 });
        Assert.Equal("2026-03-10 15:00:00", (string?)early["myDateTime"]!["liberation"]);
        server.Clock.Time = server.Clock.Time.AddSeconds(1);
        Assert.True((bool)(await player.Send("/completeLiberation", new() { ["unit"] = 0 }))["success"]!);
        await player.SignIn();
        Assert.Equal(4, (int)player.Info["myUpgrades"]!["liberation"]!["level"]!);

        await player.Send("/saveGameData", new() { ["upgrade_liberationType"] = 2 });
        await player.Send("/startLiberation");
        Assert.False((bool)(await player.Send("/completeLiberation", new() { ["unit"] = 5 }))["success"]!);
        Assert.True((bool)(await player.Send("/completeLiberation", new() { ["unit"] = 49 }))["success"]!);
    }
}
