/*
 * Checks how chat lines travel and how they read. Two tests play on a real server: one sends guild
 * news, the other writes lines in the normal channel until the game refuses them. Both wait for
 * the line to arrive in the chat lists of FirebaseManager, since sending only starts the trip. The
 * theory passes single lines to ChatFrame.ChatToString, which needs no running game.
 */
namespace Orvantis.Game.Tests.Start;

public sealed class ChatTests : IDisposable
{
    readonly Road road = new();

    public void Dispose() => road.Dispose();

    [Fact]
    public void News_of_the_guild_is_read_in_the_language_of_the_reader()
    {
        road.StartGame();
        road.Play();
        User.instance.SetUserInfoInt("dia", 5000);
        HttpNetworkManager.instance.ReqInfo("/setUpGuild", new() { ["guildName"] = "Dawn", ["joinType"] = 0 });
        // The message below carries the guild's index, so the guild must exist first.
        road.Host.RunUntil(() => FirebaseManager.instance!.applyedGuildIdx > 0);

        // The format is Korean, yet the game was started in English, so the line must arrive as
        // "has joined". The name's opening bracket comes back as ‹, which keeps "Nova<b>" from
        // opening a tag.
        FirebaseManager.instance!.SendGuildSystemMessage("Dawn", 0,
            ChatFrame.ForEveryLanguage("<color=#3EA8FF>{0}</color>님이 길드 전투에 참가하였습니다.", "Nova<b>"), Road.Record.userIdx, Road.Record.guildIdx);
        road.Host.RunUntil(() => FirebaseManager.instance.chats[(int)ChatType.guild]
            .Exists(static line => ChatFrame.ChatToString(line).Contains("Nova‹b></color> has joined")));
    }

    [Fact]
    public void A_line_comes_back_to_its_writer_until_he_writes_too_much_or_blocks()
    {
        road.StartGame();
        road.Play();
        road.Host.Click("ButtonChat");
        road.Host.Run(0.3f);
        var chat = Scene.First<ChatFrame>()!;
        Write("too early");
        Assert.Empty(Lines);

        // Until this much is cleared, a written line does not reach the list.
        Road.Record.clearedChapterNum = 11100;
        for (var i = 1; i <= 4; i++)
        {
            Write($"line {i}");
            // Waits for both the echo and the button, or the next click would fall on a disabled
            // button.
            road.Host.RunUntil(() => Lines.Count == i && chat.buttonSend.Interactable);
        }
        Assert.EndsWith($"[{Road.Record.userNickName}] : line 4", chat.textArea.Text);
        // The fifth line in quick succession is refused and stays in the input field, so the
        // writer does not lose it.
        Write("one too many");
        Assert.Equal("one too many", chat.inputField.Text);

        // The player blocks himself, the only writer here, so the shown text must become empty at
        // once.
        User.instance.AddChatBlockUser(Road.Record.userIdx, "");
        Assert.Equal("", chat.textArea.Text);
        Assert.Empty(road.Host.Errors);

        void Write(string text)
        {
            chat.inputField.Text = text;
            road.Click(chat.buttonSend);
            road.Host.Run(0.2f);
        }
    }

    static List<Chat> Lines => FirebaseManager.instance!.chats[(int)ChatType.normal];

    /// <summary>
    /// News without a name keeps its tags, while a player's &lt;b&gt; is dropped and his colour
    /// stays. Korean particles follow the last sound: 노바 takes 가, 서울 ends in ㄹ and takes 로, 새벽
    /// takes 으로. A format that asks for argument 3 of none, or for a width of 999999, gives an
    /// empty line.
    /// </summary>
    [Theory]
    [InlineData("", "", "plain <b>news</b>", "plain <b>news</b>\n")]
    [InlineData("", "", """<localize>-{"type":"guild","format":"{0}님이 마스터이 되었습니다.","args":["노바"]}""", "<color=#ACFFA0>노바님이 마스터가 되었습니다.</color>\n")]
    [InlineData("", "", "<localize>-{\"format\":\"{3}\",\"args\":[]}", "\n")]
    [InlineData("", "", "<localize>-{\"format\":\"{0,999999}\",\"args\":[\"a\"]}", "\n")]
    [InlineData("", "", """<localize>-{"type":"guild","format":"{0}로 변경하였습니다.","args":["서울"]}""", "<color=#ACFFA0>서울로 변경하였습니다.</color>\n")]
    [InlineData("", "", """<localize>-{"type":"guild","format":"{0}로 변경하였습니다.","args":["새벽"]}""", "<color=#ACFFA0>새벽으로 변경하였습니다.</color>\n")]
    [InlineData("노바", "", "<b>hi</b>", "<color=#FB5959>[4th]</color>  [노바] : hi\n")]
    [InlineData("노바", "새벽", "<color=#ACFFA0>hi</color>", "<color=#FB5959>[4th]</color> <color=#ACFFA0>새벽</color> [노바] : <color=#ACFFA0>hi</color>\n")]
    public void A_line_reads(string name, string guild, string message, string shown) =>
        Assert.Equal(shown, ChatFrame.ChatToString(new() { myRank = 4, userNickName = name, guildName = guild, message = message }));
}
