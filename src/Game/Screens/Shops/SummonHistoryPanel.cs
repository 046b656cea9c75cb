/*
 * Fetches one day's summons from the server and spreads them over a row for each kind. OnEnable
 * sends a request only when a flag on User calls the record old; the reply is stored in
 * summonHistoryInfos and SetResults shows it. Attendance makes the held record outdated, which
 * each of the two types handles in its own way.
 */
namespace Orvantis.Game;

/// <summary>The summons of one day, as the server has noted them.</summary>
public sealed class SummonHistoryPanel : Component
{
    public enum Type { today, yesterday }

    public Type type;

    /// <summary>In the order of the record's kinds.</summary>
    public SummonHistoryItem[] historyItems = [];
    public SummonHistoryInfos summonHistoryInfos = new();
    public Label textEmptyMessage;

    static User Player => User.instance;

    public static SceneObject Build(Type type)
    {
        var panel = new SummonHistoryPanel { type = type };
        var list = ListOf(out var rows, emptyText: "소환 내역이 없습니다.", emptyIcon: "Icons/menu-summon").Filling();
        // Kept because the empty list's label has two uses: it tells of loading during a request
        // and of an empty record afterwards.
        panel.textEmptyMessage = list.Need<ListLook>().empty.GetBelow<Label>()!;
        panel.historyItems = [.. SummonHistoryItem.Kinds.Select(static kind => new SummonHistoryItem { type = kind })];
        foreach (var item in panel.historyItems)
            rows.Children.Add(item.Build().Hidden());
        return Board("SummonHistoryPanel", panel, list);
    }

    public override void OnCreate() => Player.eventAttendance += OnAttendance;

    public override void OnEnable()
    {
        // A ref to the flag itself, so the write below clears it on User and not in a copy.
        ref var isOld = ref type == Type.today ? ref Player.needReqTodaySummonHistory : ref Player.needReqYesterdaySummonHistory;
        if (!isOld)
            return;

        // Cleared before the request, so that opening the panel again while waiting does not ask
        // twice.
        isOld = false;
        ReqHistories();
    }

    public void OnAttendance()
    {
        // Yesterday's panel only marks its record as old and fetches it when next enabled. Today's
        // starts over with an empty record and needs no request.
        if (type == Type.yesterday)
        {
            Player.needReqYesterdaySummonHistory = true;
            return;
        }
        summonHistoryInfos = new();
        SetResults();
    }

    public void ReqHistories()
    {
        foreach (var item in historyItems)
            item.SceneObject.Active = false;
        textEmptyMessage.Text = "소환 내역을 가져오는 중입니다.".LC();

        // The enum's names are sent as they are written, so renaming a member changes the request.
        HttpNetworkManager.instance.ReqInfo("/getSummonHistory", new JSONObject { ["type"] = type.ToString() })?.Then(reply =>
        {
            if (reply.GetFieldBool("success"))
            {
                summonHistoryInfos = reply.GetFieldRecord<SummonHistoryInfos>("summonHistoryInfos") ?? new();
                SetResults();
                return;
            }
            var reason = reply.GetFieldString("failReason");
            AlertUI.instance?.ShowAlert(reason);
            User.Note("게임오류", "소환내역", null, "소환내역 실패", result: reason);
        }).Catch(static error =>
        {
            Log.Error(error);
            User.Note("게임오류", "소환내역", null, "소환내역 예외", result: error.Message);
        });
    }

    public void SetResults()
    {
        textEmptyMessage.Text = "소환 내역이 없습니다.".LC();
        var infos = summonHistoryInfos;
        Dictionary<string, int>?[] results =
        [
            infos.equipmentSub1, infos.equipmentSub2, infos.equipmentSub3, infos.equipmentSub4, infos.equipmentSub5, infos.equipmentSub6, infos.equipmentSub7,
            infos.drone, infos.amplifier, infos.skill,
        ];
        // Pairs by position, so results must keep the order of SummonHistoryItem.Kinds. If skill
        // and drone changed places, skill ids would be read as table positions. A missing record
        // becomes an empty one, which hides its row.
        foreach (var (item, result) in historyItems.Zip(results))
            item.SetResults(result ?? []);
    }
}
