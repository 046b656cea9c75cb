namespace Orvantis.Game;

// A step of growth that takes its time; the record holds its start.
public sealed partial class User
{
    const string Liberation = "liberation";

    /// <summary>Seconds that one takes: twice as long with each level, up to a limit.</summary>
    public float GetLiberationTime() => userInfo.GetUpgrade("liberationType") switch
    {
        1 => 12 * 3600,
        2 => 24 * 3600,
        _ => (float)Math.Min(GameConst.LiberationMaxTime,
            Math.Pow(GameConst.LiberationMultiplyTime, userInfo.GetUpgrade(Liberation)) * GameConst.LiberationBaseTime),
    };

    double? LiberationElapsed => userInfo.myDateTimes.TryGetValue(Liberation, out var start) ? (modServerTime - start).TotalSeconds : null;

    public float GetLiberationRemainTime() => (float)Math.Max(0, GetLiberationTime() - (LiberationElapsed ?? 0));

    /// <summary>The share that is done.</summary>
    public float GetLiberationRemainRate() => (float)Math.Min(1, (LiberationElapsed ?? 0) / GetLiberationTime());

    double CompleteNowUnits => Math.Round(GetLiberationRemainTime() / 3600d * 2 + 0.5, MidpointRounding.AwayFromZero);

    /// <summary>Half hours left, as the server checks them.</summary>
    public int GetLiberationCompleteNowPriceUnit() => (int)CompleteNowUnits;

    public int GetLiberationCompleteNowPrice() => (int)Math.Round(CompleteNowUnits / 48 * 100, MidpointRounding.AwayFromZero) * 10;

    public void UpgradeLiberation()
    {
        AddUpgrade(CharacterUpgradeCsvData.dict[Liberation].uniqueId, 1);
        HttpNetworkManager.instance.ReqInfo("/rewardedLiberation", []);
        Raise(ref eventCompleteLiberation);
    }

    public void CalcLiberation()
    {
        if (!userInfo.myDateTimes.ContainsKey(Liberation) || GetLiberationRemainTime() > 0)
            return;

        // Gone before the answer, or the next frame would ask again.
        userInfo.myDateTimes.Remove(Liberation);
        Raise(ref eventPreCompleteLiberation);
        HttpNetworkManager.instance.ReqInfo("/completeLiberation", new JSONObject { ["unit"] = 0 })?.Then(LiberationAnswered).Catch(error =>
        {
            Log.Error(error);
            Note("게임오류", "해탈", null, "시간완료 예외", result: error.ToString());
            Raise(ref eventFailCompleteLiberation);
        });
    }

    void LiberationAnswered(JSONObject reply)
    {
        if (reply.GetFieldBool("success"))
        {
            UpgradeLiberation();
            AddQuestCount(QuestCsvData.Mission.liberation, 1, null);
            var level = userInfo.GetUpgrade(CharacterUpgradeCsvData.dict[Liberation].uniqueIdStr);
            Note("성장", "해탈", null, "시간완료", level: level);
            SaveNow();
            AlertUI.instance?.ShowAlert($"{"해탈 완료".LC()}\n{string.Format("해탈 Lv.{0} 이 되었습니다.".LC(), level)}", 3, ZvColor.PastelYellowBright, null, true);
        }
        else
        {
            if (reply.HasField("serverTime"))
                SetServerTime(reply);
            else
                Note("게임오류", "해탈", null, "시간완료 실패", result: reply.GetFieldString("failReason"));
            Raise(ref eventFailCompleteLiberation); // or its screen would wait for ever
        }
    }
}
