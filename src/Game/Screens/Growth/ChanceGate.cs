namespace Orvantis.Game;

/// <summary>Luck is drawn on the device, once the server has let the player go on.</summary>
static class ChanceGate
{
    /// <param name="failure">What the log says when the draw breaks off.</param>
    /// <param name="allow">Keeps the buttons off until the answer.</param>
    public static void Ask(string failure, Action<bool> allow, Action draw)
    {
        allow(false);
        HttpNetworkManager.instance.ReqInfo("/checkUpdate")?.Then(reply =>
        {
            allow(true);
            if (reply.GetFieldBool("success"))
                draw();
        }).Catch(error =>
        {
            allow(true);
            Log.Error($"{failure}{"(연결이 원활하지 않습니다.)".LC()}: {error}");
        });
    }
}
