using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Game;

// Only the first of the queue is on its way; the next one leaves once its answer has been worked in.
public sealed partial class HttpNetworkManager
{
    /// <summary>A late answer to these does not stop the game at once.</summary>
    static readonly string[] Quiet = [Save, "/userLogArray", "/completeLiberation", "/checkEventAndNotice"];
    const string Save = "/saveGameData";

    /// <summary>Some answer of the server has made sense. Otherwise another try would end the same way.</summary>
    bool isUnderstood;

    IEnumerator<Wait> _webRequest(NetworkReqData request)
    {
        request.Number();
        remainReqCheckTime = User.instance is { started: true } ? remainReqCheckTimeNormal : remainReqCheckTimeFirst;
        var transfer = Transfer.Post(request.path, ZvCrypto.Encrypt(request.data.ToJsonString()));
        yield return Wait.For(transfer);
        TellDelay(transfer.Result.IsUntrusted ? Untrusted : Late);

        // The game may have been stopped meanwhile, and its requests dropped.
        if (reqQueue.FirstOrDefault() == request)
        {
            if (transfer.Result is { Failed: true } failed)
                TryAgain(request, failed);
            else
                Receive(request, transfer.Result);
        }
        if (reqQueue.Count == 0)
            eventReqQueueEmpty?.Invoke();
    }

    void TryAgain(NetworkReqData request, Transfer failed)
    {
        var action = ActionOf(request);
        zv.traceInfo("|-NetError-|", action, (int)failed.Status, failed.Error ?? "");
        if (!Quiet.Contains(action))
            ShowOverlay(serverUpdate: false);
        Run(ReWebRequest(BetweenTries));
    }

    static string ActionOf(NetworkReqData request) =>
        new Uri(request.path, UriKind.RelativeOrAbsolute) is { IsAbsoluteUri: true } address ? address.AbsolutePath : request.path;

    public IEnumerator<Wait> ReWebRequest(float time)
    {
        yield return Wait.RealSeconds(time);
        if (reqQueue.Count > 0)
            reqRoutine = Run(_webRequest(reqQueue[0]));
    }

    /// <summary>On to the next.</summary>
    public void WebRequestQueue()
    {
        reqRoutine = null;
        if (reqQueue.Count > 0)
            reqRoutine = Run(_webRequest(reqQueue[0]));
    }

    void Receive(NetworkReqData request, Transfer transfer)
    {
        var changes = Saves?.changeCount;
        try
        {
            remainReqCheckTime = 0;
            var text = ZvCrypto.Decrypt(transfer.Text!);
            if (string.IsNullOrEmpty(text))
                throw new BadDecodeException("decode error");
            var answer = JsonNode.Parse(text)!.AsObject();
            isUnderstood = true;
            ApplySharedFields(answer);
            HideOverlay();
            if (HandleFailReason(request, answer))
                return;

            reqQueue.Remove(request);
            request.promise.Resolve(answer);
            if (IsWaiting && Saves?.changeCount != changes && User.instance is { started: true })
                SaveBeforeWhatWaits();
            WebRequestQueue();
        }
        // A foreign key mostly gives nothing, now and then nonsense.
        catch (Exception error) when (error is BadDecodeException || (error is JsonException && !isUnderstood))
        {
            DropQueue();
            SetNeedRestart("HttpNetworkManager", "badRequest", "HTTP 클라 복호화 실패");
            if (!isUnderstood)
                Notify("알림".LC(), "서버의 응답을 읽을 수 없습니다.\n서버 주소와 KEY가 맞는지 확인해주세요.".LC(), App.Quit, staysOpen: true);
        }
        catch (Exception error)
        {
            DropQueue();
            SetNeedRestart("HttpNetworkManager", ((int)transfer.Status).ToString(), error.ToString());
        }
    }

    static GameSaveDataManager? Saves => GameSaveDataManager.instance;

    /// <summary>What was asked for meanwhile is judged by what this answer has cost: the same money does not pay twice.</summary>
    void SaveBeforeWhatWaits()
    {
        Saves?.SaveToServerNow();
        var first = reqQueue.FindAll(IsSave);
        reqQueue.RemoveAll(IsSave);
        reqQueue.InsertRange(0, first);

        static bool IsSave(NetworkReqData request) => ActionOf(request) == Save;
    }

    void DropQueue()
    {
        reqQueue.Clear();
        reqRoutine = null;
    }

    /// <summary>These open a login.</summary>
    public static bool CheckFirstReq(NetworkReqData req) =>
        req.path.Contains("/newLogin") || req.path.Contains("/checkFirebaseId") || req.path.Contains("/getFirebaseUser");
}
