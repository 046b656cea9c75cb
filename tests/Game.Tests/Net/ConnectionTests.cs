/*
 * Runs the game against a server in the same process and disturbs the line between them: lost
 * answers, a restart, silence, a second sign-in. Online holds both sides; SignIn comes first
 * wherever a player is needed, and Ask sends a request and returns its reply. To disturb the line,
 * a test points httpServerUrl to a LossyRoad, a DeadRoad or an address where nobody answers. The
 * chat tests add ChatDatabase, whose pushed lines come back through Listen.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Game.Tests.Net;

public class ConnectionTests
{
    [Fact]
    public void A_guest_signs_in_saves_and_finds_it_all_again()
    {
        using var online = new Online();
        online.SignIn();
        var name = online.User.userInfo.userNickName;
        online.User.InvokeEventUpdateUserInfoInt("dia", 777, true);
        // Ending and starting the game in between means the values below have to come back through
        // a new sign-in.
        online.Quit();
        online.StartGame();

        online.SignIn();
        Assert.Equal(777, online.User.userInfo.dia);
        Assert.Equal(name, online.User.userInfo.userNickName);
        Assert.Empty(online.Host.Errors);
    }

    [Fact]
    public void An_answer_that_got_lost_is_asked_for_again_and_acts_once()
    {
        using var online = new Online();
        online.SignIn();
        using var road = new LossyRoad(online.Server.Address);
        HttpNetworkManager.httpServerUrl = road.Address;
        // The first answer is swallowed, so the game must ask again by itself, which makes two
        // requests on the road.
        road.AnswersToLose = 1;

        var reply = online.Ask("/changeNick", new() { ["newNickName"] = "푸른고래" });
        Assert.Equal("푸른고래", reply.GetFieldString("newNickName"));
        Assert.Equal(2, road.Requests.Count(path => path == "/changeNick"));
        // Exactly one mail rules out a second one from the repeated request.
        Assert.Single(online.Ask("/getMails").GetFieldArray("allMails")!);
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void The_same_gems_do_not_pay_two_wishes_at_once()
    {
        using var online = new Online();
        online.SignIn();
        online.Ask("/changeNick", new() { ["newNickName"] = "하늘빛" });
        // Enough for one change of name at 200, but not for two at 400.
        online.User.SetUserInfoInt("dia", 250);
        var refusals = new List<string>();
        // Both requests are made before either is answered. The first leaves 50 gems, so the
        // second must be refused, though 250 were there when it was made.
        foreach (var name in new[] { "푸른고래", "새벽별" })
            online.Http.ReqInfo("/changeNick", new() { ["newNickName"] = name })!.Then(reply =>
            {
                refusals.Add(reply.GetFieldString("failReason"));
                if (reply.GetFieldBool("success"))
                    online.User.userInfo.SubtractDia(200, "설정", "이름 변경", null);
            }).Done();
        online.Host.RunUntil(() => refusals.Count == 2);
        Assert.Equal(["", "보석이 부족합니다."], refusals);
    }

    [Fact]
    public void A_game_outlives_a_restart_of_its_server()
    {
        using var online = new Online();
        online.SignIn();
        JSONObject? reply = null;
        // Asked while the server is down. Two seconds later there must be neither an answer nor a
        // failure passed off as one; the reply comes after the restart.
        online.RestartServer(meanwhile: () =>
        {
            online.Http.ReqInfo("/checkServerTime")!.Then(answer => reply = answer).Done();
            online.Host.Run(2);
            Assert.Null(reply);
        });
        online.Host.RunUntil(() => reply is not null);
        Assert.True(reply!.GetFieldBool("success"));
    }

    [Fact]
    public void Who_waits_for_a_server_without_a_valid_certificate_reads_so()
    {
        using var online = new Online();
        var reason = new Label();
        online.Http.textDelay = new("Reason") { Components = [reason] };
        // The server speaks plain HTTP, so an https address makes the secure handshake fail, and
        // the waiting text has to name the certificate.
        HttpNetworkManager.httpServerUrl = online.Server.Address.Replace("http:", "https:");
        online.Http.ReqInfo("/checkServerTime");
        online.Host.RunUntil(() => reason.Text.Length > 0);
        Assert.Contains("인증서", reason.Text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Presents_that_were_taken_one_by_one_while_the_server_was_silent_stay_taken(bool gameDies)
    {
        using var online = new Online();
        online.SignIn();
        foreach (var _ in new int[3])
            online.Database(data => Server.Mails.Send(data, online.User.userInfo.userIdx, QuietMorning.Start.ToUnixTimeSeconds(), "gift", "", []));
        // Fills User.mails, from which the loop below claims.
        online.Ask("/getMails");

        HttpNetworkManager.httpServerUrl = LossyRoad.Nowhere;
        for (var left = 3; left > 0; left--)
        {
            // Index 0 each time: a claimed mail must leave the list at once, although the server
            // hasn't confirmed it.
            MailFrame.Claim(online.User.mails![0]);
            online.Host.Run(0.5f);
        }
        // The game ends in two ways: by an orderly Quit, or with its network cut off and no Quit
        // at all. The claims must survive both.
        if (gameDies)
            online.Http.isFinishedNetwork = true;
        else
            online.Quit();
        online.StartGame();
        online.SignIn();
        // Gives claims still pending from before the restart time to reach the server, whose
        // mailbox must then be empty.
        online.Host.Run(10);
        Assert.Empty(online.Ask("/getMails").GetFieldArray("allMails")!);
    }

    [Fact]
    public void A_long_silence_of_the_server_leaves_no_heap_of_requests()
    {
        using var online = new Online();
        online.SignIn();
        using var road = new LossyRoad(online.Server.Address) { AnswersToLose = int.MaxValue };
        HttpNetworkManager.httpServerUrl = road.Address;
        // Ten minutes without a single answer, in which a game that queued its regular requests
        // would pile them up.
        online.Host.Run(600);
        road.AnswersToLose = 0;
        // Cleared after the silence, so the range below counts what is sent once answers come
        // through again.
        road.Requests.Clear();
        online.Ask("/checkServerTime");
        Assert.InRange(road.Requests.Count, 1, 6);
    }

    [Fact]
    public void However_much_happens_in_one_moment_its_report_is_taken()
    {
        using var online = new Online();
        online.SignIn();
        // 6000 rows with 100 filler characters each make more than 600,000 characters for one
        // report.
        for (var row = 0; row < 6000; row++)
            online.Http.ReqInfoUserLog("성장", "능력치", "강화", "공격력", "골드", row, -1, 1, 1, 0, 0, new string('x', 100));
        online.User.SetUserInfoInt("mileage", 5);
        GameSaveDataManager.instance.SaveToServerNow();
        online.Host.RunUntil(() => !online.Http.IsWaiting);
        // The flag would be set if the server had turned the report down for good.
        Assert.False(online.Http.isFinishedNetwork);
    }

    [Fact]
    public void A_second_sign_in_pushes_the_first_one_off()
    {
        using var online = new Online();
        online.SignIn();
        online.Until(() => SocketIOManager.instance.IsConnected);
        var gone = false;
        SocketIOManager.instance.eventDisconnected += () => gone = true;

        // Signs in with the stored id and login key of the first player, hence the same userIdx.
        using var second = new Neighbour(online, Preferences.GetText("__userId__"), Secrets.Get("__loginKey__")!);
        Assert.Equal(online.User.userInfo.userIdx, second.Idx);
        online.Until(() => gone && online.Http.isFinishedNetwork);
        // Once the network is finished, ReqInfo returns null instead of a promise.
        Assert.Null(online.Http.ReqInfo("/checkServerTime"));
    }

    [Fact]
    public void Chat_reaches_everybody_under_the_writers_own_name()
    {
        using var online = new Online();
        online.SignIn();
        var chat = ChatDatabase.instance!;
        JSONObject lines = [];
        chat.Open();
        chat.Listen("chat/dev/KO/normal", "time", 30, value => lines = value);

        // The server returns the message without its size tag, and this returned form is what gets
        // pushed.
        var passed = online.Ask("/chat", new() { ["chatType"] = 1, ["message"] = "안녕 <size=90>하세요" });
        chat.Push("chat/dev/KO/normal", new() { ["userNickName"] = "somebody", ["message"] = passed.GetFieldString("message") });
        // This text never went through /chat and must not show up; nor may the line for guild 5,
        // which isn't the player's.
        chat.Push("chat/dev/KO/normal", new() { ["userNickName"] = "somebody", ["message"] = "never looked at" });
        chat.Push("chat/dev/guild/5", new() { ["message"] = "not my guild" });
        online.Until(() => lines.Count > 0);
        chat.Push("chat/dev/KO/system", new() { ["message"] = "news" });
        // One more round trip gives unwanted lines time to arrive before the list is checked for a
        // single entry.
        online.Ask("/checkServerTime");

        var line = (JsonObject)Assert.Single(lines).Value!;
        Assert.Equal(("안녕 하세요", online.User.userInfo.userNickName), (line.GetFieldString("message"), line.GetFieldString("userNickName")));
    }

    [Fact]
    public void Chat_notices_a_line_that_died_without_a_word_and_loses_nothing_of_it()
    {
        using var online = new Online();
        online.SignIn();
        using var road = new DeadRoad(online.Server.Address);
        var chat = ChatDatabase.instance!;
        JSONObject lines = [];
        chat.longestSilence = 0.5f;
        // Just the chat is to run over this road. The address is set back right after Listen, so
        // /chat requests keep reaching the server when the road dies.
        HttpNetworkManager.httpServerUrl = road.Address;
        chat.Open();
        chat.Listen("chat/dev/KO/normal", "time", 30, value => lines = value);
        HttpNetworkManager.httpServerUrl = online.Server.Address;
        Write("들리나요?");
        online.Until(() => lines.Count == 1);

        road.Die();
        // Two equal texts in a row show that repeats are not mistaken for one line; the comparison
        // below also checks the order.
        string[] written = ["아직도?", "하나", "하나", "둘"];
        foreach (var text in written)
            Write(text);
        // One line from before the break and the four written after it.
        online.Until(() => lines.Count == 5);
        Assert.Equal(written, lines.Skip(1).Select(static line => ((JSONObject)line.Value!).GetFieldString("message")));

        void Write(string text)
        {
            online.Ask("/chat", new() { ["chatType"] = 1, ["message"] = text });
            chat.Push("chat/dev/KO/normal", new() { ["userNickName"] = "me", ["message"] = text });
        }
    }
}
