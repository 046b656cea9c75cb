namespace Orvantis.Game;

/// <summary>Asks the server before a random outcome is drawn on the device: who may not play on draws nothing.</summary>
static class ServerGate
{
    /// <param name="enable">Switches the buttons of the screen: off until the answer.</param>
    /// <param name="failure">For the log, when the outcome itself fails.</param>
    public static void Pass(Action<bool> enable, string failure, Action draw)
    {
        enable(false);
        HttpNetworkManager.instance.ReqInfo("/checkUpdate")?.Then(reply =>
        {
            enable(true);
            if (reply.GetFieldBool("success"))
                draw();
        }).Catch(error =>
        {
            enable(true);
            Log.Error($"{failure.LC()}{"(연결이 원활하지 않습니다.)".LC()}: {error}");
        });
    }
}
