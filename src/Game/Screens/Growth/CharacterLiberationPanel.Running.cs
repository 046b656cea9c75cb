/*
 * Starts a liberation run or finishes it at once, each for a price. Both clicks check the balance
 * and go through Ask, which takes the price, sends the request and calls Started or Completed only
 * when the reply reports success. Those two update the user's state, save, and set or cancel the
 * local notification. The remaining time comes from the user object, so the run must be recorded
 * before a notification is scheduled.
 */
namespace Orvantis.Game;

// The server decides when a run begins and ends.
public sealed partial class CharacterLiberationPanel
{
    const int Notification = 1;

    public void OnClickLiberation() => OnClickLiberation(0);
    public void OnClickLiberation12() => OnClickLiberation(1);
    public void OnClickLiberation24() => OnClickLiberation(2);

    public void OnClickLiberation(int liberationType)
    {
        // A balance equal to the price is enough, since only a higher price is turned away.
        var price = PriceOf(liberationType);
        if (price > Record.powerCoin)
            AlertUI.instance?.ShowAlert("해탈석이 부족합니다.".LC());
        else
            Ask("/startLiberation", [], "시작", nameof(UserInfo.powerCoin), price, left => Started(liberationType, price, left));
    }

    public void OnClickCompleteNow()
    {
        var (unit, price) = (User.instance.GetLiberationCompleteNowPriceUnit(), CompleteNowPrice);
        if (price > Record.cpu)
            AlertUI.instance?.ShowAlert("컴퓨터 부품이 부족합니다.".LC());
        else
            Ask("/completeLiberation", new() { ["unit"] = unit }, "즉시완료", nameof(UserInfo.cpu), price, left => Completed(price, left));
    }

    /// <summary>Again after all notifications were taken back.</summary>
    public bool CheckAndRescheduleLocalNoti()
    {
        // True means that a notification is set for the running liberation. With no run, or no
        // time left, the pending one is cancelled and the result is false.
        if (IsRunning && User.instance.GetLiberationRemainTime() > 0)
        {
            ScheduleLocalNoti();
            return true;
        }
        LocalNoti.CancelNoti(Notification);
        return false;
    }

    /// <summary>
    /// Paid at once, or another screen could spend the same before the answer. The server stores what is left together with the run,
    /// and the next save comes after it: so the end of the program costs neither alone. A refusal gives the price back.
    /// </summary>
    void Ask(string action, JSONObject body, string word, string currency, double price, Action<double> granted)
    {
        SetButtonsInteractable(false);
        // A reference into the record, so the subtraction changes the player's balance directly. A
        // lambda cannot capture such a reference, hence the plain copy in left: from 50 with a
        // price of 20, 30 is sent, announced and later noted.
        ref var balance = ref RecordFields.Doubles[currency](Record);
        balance -= price;
        var left = balance;
        body[currency] = left;
        User.instance.InvokeEventUpdateUserInfoDouble(currency, left, save: false);
        HttpNetworkManager.instance.ReqInfo(action, body)?.Then(reply =>
        {
            SetButtonsInteractable(true);
            if (reply.GetFieldBool("success"))
            {
                granted(left);
                return;
            }

            // Adds the price to the present balance instead of putting the old one back, so
            // whatever was earned during the wait is kept.
            User.instance.Gain(currency, price);
            var reason = reply.GetFieldString("failReason");
            AlertUI.instance?.ShowAlert(reason ?? "");
            User.Note("게임오류", "해탈", null, word + " 실패", result: reason);
        }).Catch(error =>
        {
            // Gives nothing back: a broken request does not tell whether the server has stored the
            // payment, and an exception thrown by granted also ends here, after the server has
            // agreed.
            SetButtonsInteractable(true);
            Log.Error(error);
            User.Note("게임오류", "해탈", null, word + " 예외", result: error.ToString());
        });
    }

    void Started(int liberationType, double price, double left)
    {
        // Comes first, because both the refresh and the notification at the end depend on the run
        // being recorded.
        User.instance.SetUpgradeForLiberationType("liberationType", liberationType);
        RefreshInfo();
        ShowStartAni();
        User.Note("성장", "해탈", null, "시작", "해탈석", left, -price, Level);
        User.instance.AddQuestCount(QuestCsvData.Mission.startLiberation, 1, null);
        GameSaveDataManager.instance.SaveToServerNow(false);
        ScheduleLocalNoti();
    }

    void Completed(double price, double left)
    {
        Record.myDateTimes.Remove("liberation");
        User.instance.UpgradeLiberation();
        User.instance.AddQuestCount(QuestCsvData.Mission.liberation, 1, null);
        User.instance.AddQuestCount(QuestCsvData.Mission.useCpu, 1, null);
        User.Note("성장", "해탈", null, "즉시완료", "컴퓨터 부품", left, -price, Level);
        GameSaveDataManager.instance.SaveToServerNow(false);
        // Otherwise the notification set at the start would still appear at the time when the run
        // was due to end.
        LocalNoti.CancelNoti(Notification);
    }

    void ScheduleLocalNoti()
    {
        var body = "해탈 Lv.{0} 이 되었습니다.".LC();
        // Without a manager the language counts as Korean. The added words go around the text and
        // leave its {0} alone, which is filled in only below.
        if (LocalizeManager.instance?.IsKorean() ?? true)
            body = $"(광고) {body} 수신거부: 게임 내 설정에서 변경 가능";
        // The cast drops the fraction, so 90.7 seconds become 90. The level named is Level + 1, as
        // the run is still going: at level 4 the text speaks of 5.
        var end = Clock.Device.AddSeconds((int)User.instance.GetLiberationRemainTime());
        LocalNoti.ScheduleNoti(Notification, "해탈 완료".LC(), LocalizeString.Format(body, Level + 1), end);
    }

    void ShowStartAni()
    {
        // Only the effects that need a position on screen depend on InPlay; the light and the
        // sound start either way. The first start button serves as the spot for whichever kind was
        // begun.
        if (SceneObject.InPlay)
            FxUiEnchant2.Instance?.UIEnchantEffect(0.5f, 0.5f, 100, buttonLiberations[0].SceneObject.Position, 0);
        CharacterUpgradePanel.Restart(fxStartAndIng);
        AudioClips.PlayForUI(AudioClips.Instance?.liberationStartSound);
    }

    void ShowCompleteAni()
    {
        if (SceneObject.InPlay)
        {
            FxUiEnchant.Instance?.UIEnchantEffect(1, 0.3f, 1, null, characterImgObj.Position, 0, FxUiEnchantType.Original);
            FxUiEnchant2.Instance?.UIEnchantEffect(0.5f, 0.5f, 100, buttonCompleteNow.SceneObject.Position, 0);
        }
        GrowthBoard.Celebrate(characterImgObj, LocalizeString.Format("해탈 Lv.{0}".LC(), Level), csvData);
        CharacterUpgradePanel.Restart(fxComplete);
        // The light that goes with a run is put out here, since its run has ended.
        fxStartAndIng.Active = false;
        AudioClips.PlayForUI(AudioClips.Instance?.liberationCompletetSound);
    }
}
