/*
 * Checks what a player sees and can do when the server refuses, closes for maintenance or sends
 * something unreadable. Simple cases use Online with a notice built by AddNotice; those that need
 * menus and clicks use Road, which plays from the title screen. OneAnswer stands for a server that
 * gives the same reply to whatever it is asked. The tests watch isFinishedNetwork, which tells
 * whether the game has stopped talking to the server, and the texts of the popups.
 */
namespace Orvantis.Game.Tests.Net;

public class FailReasonTests
{
    /// <summary>
    /// Builds the popup by hand, with its labels placed in the scene as children, so a test can
    /// read what it says.
    /// </summary>
    static PopupSimpleConfirm AddNotice()
    {
        var notice = new PopupSimpleConfirm { textTitle = new Label(), textDesc = new Label(), isSingleton = true };
        Scene.Current.Add(new("PopupNotice")
        {
            Components = [notice],
            Children = [new("Title") { Components = [notice.textTitle] }, new("Text") { Components = [notice.textDesc] }],
        });
        return notice;
    }

    [Fact]
    public void A_closed_account_hears_why_and_until_when()
    {
        using var online = new Online();
        var notice = AddNotice();
        online.SignIn();
        // The block is set once the first session stands, so it is the next LoadGame that meets
        // it.
        online.Until(() => SocketIOManager.instance.IsConnected);
        var tomorrow = QuietMorning.Start.AddDays(1).ToUnixTimeSeconds();
        online.Database(data => data.Run($"update account set blocked_until = {tomorrow}, block_message = 'cheating'"));
        online.StartGame();
        // The restarted game needs a notice of its own, and the assertions read this one.
        notice = AddNotice();
        online.User.LoadGame(false);
        online.Host.RunUntil(() => online.Http.isFinishedNetwork);
        // The message comes first, then a blank line, then a tilde with the end date, whose year
        // begins with 20.
        Assert.StartsWith("cheating\n\n~20", notice.textDesc.Text);
        Assert.Contains(Preferences.GetText("__userId__"), notice.textDesc.Text);
    }

    [Fact]
    public void After_a_maintenance_play_may_begin()
    {
        using var road = new Road();
        // The raw string keeps both backslashes, JSON turns them into one, and the game makes a
        // line break of the remaining backslash and n.
        var maintenance = $$"""{"title_en":"We are\\nbusy","toDate":"{{QuietMorning.Start.AddMinutes(2):yyyy-MM-dd HH:mm:ss}}"}""";
        road.Operate(data => data.Run($"insert into setting values ('maintenance', {maintenance})"));
        road.StartGame();
        road.Host.RunUntil(() => Road.IsShown("TitleLoginMenu"), 30);
        road.Click(Scene.First<TitleLoginMenu>()!.guestIdLoginButton);
        road.Host.RunUntil(() => Road.CanStart, 30);
        road.Host.Click("ButtonStart");
        var network = HttpNetworkManager.instance;
        road.Host.RunUntil(() => network.popupServerInfo is { InPlay: true });
        Assert.Equal("We are\nbusy", network.textServerInfo.Text);
        // While the maintenance lasts no request is accepted, so ReqInfo returns null.
        Assert.Null(network.ReqInfo("/checkUpdate"));

        // toDate lies two minutes after the start, so 130 seconds are enough to see the network
        // open again without a restart.
        road.Host.RunUntil(() => !network.isFinishedNetwork, 130);
        Assert.True(Road.CanStart);
        road.Click(network.popupServerInfo.buttonClose!);
        road.Host.RunUntil(() => !network.popupServerInfo.InPlay);
        Assert.NotNull(network.ReqInfo("/checkUpdate"));
    }

    [Fact]
    public void Whom_a_maintenance_interrupts_finds_the_title_after_it()
    {
        using var road = new Road();
        road.StartGame();
        road.Play();
        var maintenance = $$"""{"title_en":"Busy","toDate":"{{QuietMorning.Start.AddMinutes(2):yyyy-MM-dd HH:mm:ss}}"}""";
        road.Operate(data => data.Run($"insert into setting values ('maintenance', {maintenance})"));
        road.Host.RunUntil(() => HttpNetworkManager.instance.popupServerInfo is { InPlay: true }, 40);
        // Passes the two minutes of the maintenance; a player who was already in play must then
        // find the title.
        road.Host.Run(125);
        road.WaitForTitle();
    }

    /// <summary>
    /// The loading display comes up after about 4 seconds of silence, so 1 second tests a notice
    /// without it and 6 seconds a notice that meets it.
    /// </summary>
    [Theory]
    [InlineData("duplicateConnect", 1)]
    [InlineData("duplicateConnect", 6)]
    [InlineData("kickForMaintenance", 6)]
    [InlineData("gameBlock", 6)]
    public void A_notice_that_comes_while_the_server_is_silent_can_be_answered(string push, float silence)
    {
        using var road = new Road();
        road.StartGame();
        road.Play();
        HttpNetworkManager.httpServerUrl = LossyRoad.Nowhere;
        PopupWaitPanel.instance!.SetOn();
        var network = HttpNetworkManager.instance;
        network.ReqInfo("/buyProduct");
        road.Host.Run(silence);
        Assert.Equal(silence > 4, network.networkLoadingUI.InPlay);

        // The server can't push anything while it is silent, so the handlers are called directly.
        if (push == "duplicateConnect")
            network.OnDuplicateConnect();
        else if (push == "gameBlock")
            network.OnGameBlock([], false);
        else
            network.OnKickForMaintenance();
        // The request is still unanswered. Twenty more seconds of waiting must not put anything
        // over the notice that keeps its button from being clicked.
        road.Host.Run(20);
        var ends = false;
        App.QuitRequested += _ => ends = true;
        road.Click(PopupSimpleConfirm.instance!.buttonConfirm!);
        Assert.True(ends);
    }

    [Fact]
    public void A_server_that_sends_players_to_itself_is_asked_at_intervals()
    {
        using var host = new Host(new());
        using var server = new OneAnswer { Answer = new() { ["failReason"] = "redirectGlobal" } };
        // Both addresses are the same, so the redirect leads the game back to where it already is.
        HttpNetworkManager.glHttpServerUrl = HttpNetworkManager.httpServerUrl!;
        var answered = 0;
        foreach (var path in new[] { "/getMails", "/getGuildInfo" })
            HttpNetworkManager.instance.ReqInfo(path)!.Then(() => answered++).Done();
        host.Run(3);
        // Two requests and three seconds, yet one arrival: the game neither asks again at once nor
        // sends the second past the first.
        Assert.Single(server.Requests);

        server.Answer = new() { ["success"] = true };
        // Both promises must still be kept once the server answers properly.
        host.RunUntil(() => answered == 2);
    }

    [Fact]
    public void Answers_in_a_foreign_cipher_stop_the_game()
    {
        using var online = new Online();
        var notice = AddNotice();
        // Changed after Online is up, so that the game can't read the server's answers.
        ZvCrypto.UseKey(Convert.ToBase64String(new byte[16]));
        var answered = false;
        online.Http.ReqInfo("/checkUpdate")!.Then(() => answered = true).Done();
        online.Host.RunUntil(() => online.Http.isFinishedNetwork);
        // An unreadable answer must not reach the caller as a reply; it ends in the log and in the
        // notice.
        Assert.False(answered);
        Assert.Contains("복호화 실패", online.Host.Errors[0]);
        Assert.Contains("KEY", notice.textDesc.Text);
    }
}
