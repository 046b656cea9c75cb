using System.Diagnostics;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Game;

public sealed partial class HttpNetworkManager
{
    /// <summary>The last requests hold up the end of the program; longer than this nobody waits for all of them together.</summary>
    static readonly TimeSpan LongestEnd = TimeSpan.FromSeconds(3);
    TimeSpan spentOnEnd;

    /// <summary>A state that the game can't recover from: logs it, saves, and leads back to the start screen.</summary>
    public void SetNeedRestart(string type, string detail, string error)
    {
        Log.Error($"{type}, {detail}, {error}");
        ReqInfoUserLog("게임오류", type, detail, error, null);
        Notify("안내".LC(), "오류 발생으로 게임을 진행할 수 없습니다.\n시작화면으로 돌아갑니다.".LC(), BackToTitle, staysOpen: true);
        StopGame(true, true);
    }

    /// <summary>Ends the connection; nothing is sent afterwards.</summary>
    public void StopGame(bool save = true, bool logout = true)
    {
        HideOverlay(); // whoever stops it says why, and must be heard
        if (!isFinishedNetwork && User.instance is { started: true } user)
        {
            SetTimeScale(0);
            user.ForceDisconnect(); // a lost room would lead the hero elsewhere, and the save with him
            if (save && GameSaveDataManager.instance is { } saves)
                saves.SaveToServerNow(logout);
            else
            {
                SendReservedLogs(logout);
                SendSummonHistories(logout);
            }
            if (logout)
                ReqInfoSync("/logout", new JSONObject { ["version"] = Initializer.getClientVersionStr() });
        }
        isFinishedNetwork = true;
    }

    /// <summary>Sends at once, past the queue, and waits for it: only while the game ends. Without an answer the reply is empty.</summary>
    public Promise<JSONObject>? ReqInfoSync(string actionPath, JSONObject? data = null)
    {
        if (isFinishedNetwork)
            return null;

        data ??= [];
        Stamp(data, User.instance?.userInfo.userIdx ?? 0);
        var request = new NetworkReqData(AddressOf(actionPath), data, new());
        request.Number();
        var transfer = Transfer.Post(request.path, ZvCrypto.Encrypt(data.ToJsonString()));
        var start = Stopwatch.GetTimestamp();
        var isAnswered = transfer.Wait(LongestEnd > spentOnEnd ? LongestEnd - spentOnEnd : TimeSpan.Zero);
        spentOnEnd += Stopwatch.GetElapsedTime(start);
        request.promise.Resolve(isAnswered && !transfer.Result.Failed ? Read(transfer.Result.Text!) : []);
        if (actionPath.TrimStart('/') == "logout")
            FirebaseManager.instance?.DisposeChat();
        return request.promise;
    }

    static JSONObject Read(string answer)
    {
        try
        {
            return ZvCrypto.Decrypt(answer) is { Length: > 0 } text && JsonNode.Parse(text) is JsonObject json ? json : [];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    public static bool HasPage(string url) => Uri.TryCreate(url, UriKind.Absolute, out var page) && page.Scheme is "http" or "https";

    /// <summary>In the player's browser; he is told when this deployment has no such page.</summary>
    public static void OpenURL(string url)
    {
        if (HasPage(url))
            App.OpenPage(url);
        else
            AlertUI.instance?.ShowAlert("아직 준비된 페이지가 없습니다.".LC());
    }
}
