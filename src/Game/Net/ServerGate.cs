namespace Orvantis.Game;

/// <summary>Asks the server before a random outcome is drawn on the device: who may not play on draws nothing.</summary>
static class ServerGate
{
    /// <param name="enable">Switches the buttons of the screen: off until the answer.</param>
    /// <param name="failure">For the log, when the outcome itself fails.</param>
    /// <param name="refusal">Why it can't be had, if so. Asked again with the answer: another screen may have spent the money meanwhile.</param>
    public static void Pass(Action<bool> enable, string failure, Action draw, Func<string?>? refusal = null)
    {
        if (IsRefused())
            return;

        enable(false);
        HttpNetworkManager.instance.ReqInfo("/checkUpdate")?.Then(reply =>
        {
            enable(true);
            if (reply.GetFieldBool("success") && !IsRefused())
                draw();
        }).Catch(error =>
        {
            enable(true);
            Log.Error($"{failure.LC()}{"(연결이 원활하지 않습니다.)".LC()}: {error}");
        });

        bool IsRefused()
        {
            if (refusal?.Invoke() is not { } reason)
                return false;

            AlertUI.instance?.ShowAlert(reason.LC());
            return true;
        }
    }
}
