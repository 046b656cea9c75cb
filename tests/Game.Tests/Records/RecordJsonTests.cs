/*
 * Checks RecordJson, which turns the player's records into text and back: key order, defaults,
 * dates and the refusal of damaged text. No game is started here; the tests pass literals or fresh
 * records straight to Write, Read and TryRead. Where a whole record is compared, its text is
 * written twice, before and after a reading, because equal texts stand for equal records.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;

namespace Orvantis.Game.Tests;

public class RecordJsonTests
{
    [Fact]
    public void A_records_keys_come_in_the_order_of_its_fields()
    {
        // The drone's own fields come first; count and level, which it shares with other
        // equipment, follow them. Nulls and zeros are written too, not left out.
        Assert.Equal("""{"kit":0,"stat1Value":1.5,"statValues":null,"skillId":null,"count":2,"level":3}""",
            RecordJson.Write(new EquipmentDroneInfo(2, 3) { stat1Value = 1.5 }));
        Assert.Equal("""{"scale":0,"type":"gold","amount":0,"doubleAmount":0,"id":null,"subType":0,"rewardTime":0,"amountArray":null,"rateArray":null}""",
            RecordJson.Write(new HotTimeReward { type = QELReward.Type.gold }));

        var hero = JsonNode.Parse(RecordJson.Write(new CharacterInfo { csvData = new() { mobMaterialData = new() } }))!["csvData"]!.AsObject();
        Assert.Equal(["uniqueId", "name", "prefab"], hero.Select(key => key.Key).Take(3));
        Assert.Equal("uniqueId", hero["mobMaterialData"]!.AsObject().First().Key);

        var player = JsonNode.Parse(RecordJson.Write(new UserInfo()))!.AsObject();
        Assert.Equal(["allDia", "intKeys", "doubleKeys", "userIdx"], player.Select(key => key.Key).Take(4));
    }

    [Fact]
    public void A_whole_player_comes_back_as_he_was_and_in_time()
    {
        var record = new UserInfo
        {
            dia = 4,
            cashDia = 20,
            gold = 1e30,
            userNickName = "한글 \"이름\"",
            savedDateTime = new(2026, 3, 1, 23, 59, 58, ServerTime.Offset),
            myQuests = Enumerable.Range(0, 600).ToDictionary(i => $"quest{i}", i => new QuestInfo(i, i * 7)),
            myEquippedSkills = [["FireBall", null], [], [null]],
            serverEventDict = new() { [ServerEvent.Type.dice] = new() { title = "주사위" } },
            chatBlockUsers = new() { [12] = "name" },
        };
        // Holds what is easily lost on the way: quotes inside a name, a null and an empty list
        // within lists, and dictionaries keyed by an enum or a number.
        var text = RecordJson.Write(record);
        Assert.Equal(text, RecordJson.Write(RecordJson.Read<UserInfo>(text)));

        // The fastest of twenty runs counts, so the first run's compilation or a pause of the
        // machine does not fail the limit of 10 ms for one reading and one writing together.
        var best = Enumerable.Range(0, 20).Min(_ =>
        {
            var watch = Stopwatch.StartNew();
            RecordJson.Read<UserInfo>(text);
            RecordJson.Write(record);
            return watch.Elapsed.TotalMilliseconds;
        });
        Assert.InRange(best, 0, 10);
    }

    [Fact]
    public void What_the_text_does_not_say_keeps_its_default()
    {
        // Unknown keys are skipped with all they contain, and of two equal keys the last wins. The
        // 99 has no effect: allDia comes out as 2, from dia 2 and cashDia 0. A null that is
        // written replaces the default, while an absent key leaves it.
        var record = RecordJson.Read<UserInfo>("""{"allDia":99,"later":{"a":[1]},"dia":1,"dia":2,"buyCounts":null}""")!;
        Assert.Equal((2, 0, 2), (record.dia, record.cashDia, record.allDia));
        Assert.Null(record.buyCounts);
        Assert.Empty(record.myAbilities);
        Assert.Equal(1, record.characterStat[26][(int)CalcType.multiply][98]);
    }

    /// <summary>
    /// The earliest date stays at offset zero, since nine hours east of Greenwich it would lie
    /// before the first moment a DateTimeOffset can hold.
    /// </summary>
    [Theory]
    [InlineData("2026-03-01 10:00:00", "2026-03-01T10:00:00+09:00")]
    [InlineData("2026-03-01T10:00:00Z", "2026-03-01T10:00:00+00:00")]
    [InlineData("2026-03-01T10:00:00.5+08:00", "2026-03-01T10:00:00.5+08:00")]
    [InlineData("0001-01-01 00:00:00", "0001-01-01T00:00:00+00:00")]
    public void A_date_without_a_zone_is_Korean(string text, string expected)
    {
        var read = RecordJson.Read<QELNotice>($$"""{"untilDate":"{{text}}"}""")!.untilDate;
        Assert.Equal(DateTimeOffset.Parse(expected), read);
        // Equality of DateTimeOffset compares only the moment, so the offset needs a check of its
        // own.
        Assert.Equal(DateTimeOffset.Parse(expected).Offset, read.Offset);
    }

    /// <summary>
    /// A key repeated inside a dictionary is damage, unlike a repeated field, where the last one
    /// wins. The comma case matters because Enum.Parse accepts lists of names.
    /// </summary>
    [Theory]
    [InlineData("""{"dia":"many"}""")]
    [InlineData("""{"dia":null}""")]
    [InlineData("""{"gold":1e""")]
    [InlineData("""{"savedDateTime":"yesterday"}""")]
    [InlineData("""{"myUpgrades":{"attack":{"level":1},"attack":{"level":9}}}""")]
    [InlineData("""{"hotTimes":[{"type":"party"}]}""")]
    [InlineData("""{"hotTimes":[{"type":"reward, buff"}]}""")]
    [InlineData("[]")]
    public void A_damaged_record_gives_no_record(string text) => Assert.False(RecordJson.TryRead<UserInfo>(text, out _));

    [Fact]
    public void What_only_a_newer_server_knows_does_no_harm()
    {
        var text = RecordJson.Write(RecordJson.Read<ServerEvent>("""{"type":99,"quests":[{"a":1}],"title":"x"}"""));
        Assert.StartsWith("""{"idx":0,"type":"99",""", text);
        Assert.EndsWith(""","quests":null,"title":"x"}""", text);
        // The unknown type was written as the text "99", so reading must take that form as well as
        // the bare number.
        Assert.Equal(text, RecordJson.Write(RecordJson.Read<ServerEvent>(text)));
    }
}
