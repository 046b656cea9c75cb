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
        online.Quit();
        online.StartGame();

        online.SignIn();
        Assert.Equal(777, online.User.userInfo.dia);
        Assert.Equal(name, online.User.userInfo.userNickName);
        Assert.Empty(online.Host.Errors);
    }
}
