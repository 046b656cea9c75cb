namespace Orvantis.Game;

/// <summary>What all rankings share: medals, places, and how they ask the server.</summary>
static class RankingLook
{
    static readonly Color[] medals = [Color.Hex("FFD65A"), Color.Hex("D8E2F4"), Color.Hex("E39A55")];

    public static string Place(int rank) => rank == -1 ? "-" : rank.ToStringLC("N0");

    /// <summary>The first three stand on a medal.</summary>
    public static void ShowMedal(this Image medal, int rank)
    {
        medal.Enabled = rank is >= 1 and <= 3;
        if (medal.Enabled)
            medal.Color = medals[rank - 1];
    }

    /// <summary>A list around the player opens at his own row.</summary>
    public static void ScrollToOwn<T>(this SceneObject list, IEnumerable<T> rows, Func<T, bool> isOwn) where T : Component
    {
        if (rows.FirstOrDefault(row => row.SceneObject.Active && isOwn(row)) is { } own)
            list.GetAbove<ScrollView>()?.ScrollToRow(own.SceneObject, ani: false);
    }

    public static SceneObject Medal(out Image medal, out Label rank)
    {
        medal = new() { Sprite = Assets.Get<Sprite>("UI/disc"), TakesPointer = false };
        return new("Rank")
        {
            UiRect = new() { Size = new(64, 48) },
            Children = [new("Medal") { UiRect = new() { Size = new(44) }, Components = [medal] }, Text(out rank, 20, align: Align.Center, ink: true).Filling()],
        };
    }

    /// <summary>Old rows stay until the answer; a list without any tells that it waits.</summary>
    /// <param name="answered">After every answer, before anything is shown.</param>
    public static void Ask(
        string path, JSONObject question, Action<JSONObject> show, SceneObject? list = null, string failure = "등수 가져오기 실패.", Action? answered = null)
    {
        if (HttpNetworkManager.instance.ReqInfo(path, question) is not { } request)
            return;

        var look = list?.GetAbove<ListLook>();
        look?.SetLoading(true);
        request.Then(reply =>
        {
            Finish();
            if (reply.GetFieldBool("success"))
                show(reply);
            else
                AlertUI.instance?.ShowAlert(reply.GetFieldString("failReason"));
        }).Catch(error =>
        {
            Finish();
            zv.traceError($"{failure}(연결이 원활하지 않습니다.): {error}");
            AlertUI.instance?.ShowAlert($"{failure.LC()}{"(연결이 원활하지 않습니다.)".LC()}: {error.Message}");
        });

        void Finish()
        {
            look?.SetLoading(false);
            answered?.Invoke();
        }
    }
}
