/*
 * Gives four timed buffs, each for a watched advertisement or free at first. A click runs
 * ReqGetBuff, which locks the popup with currentType, the disabled buttons and the wait panel. The
 * advertisement's result, or the free way directly, goes to AdRewardResultCallback, which asks the
 * server for the buff, and End lifts the lock again. Meanwhile OnFrame shows the time left and the
 * price of each buff. Labels, buttons and shown seconds are matched to the keys by index, so their
 * orders must agree.
 */
namespace Orvantis.Game;

/// <summary>Four buffs, each for one advertisement.</summary>
public sealed class PopupBuffs : BaseFrame
{
    /// <summary>
    /// 85800 seconds are 23 hours and 50 minutes; with more than that left, ReqGetBuff refuses to
    /// add to a buff.
    /// </summary>
    const float adBlockTime = 85800, FreeButtonPause = 0.5f, SignWidth = 40;
    const string FirstBuffs = "main_getBuff4";

    /// <summary>
    /// The same strings go to the player's record, to the server request and to GetKoStrForLog, so
    /// a key cannot be renamed here alone.
    /// </summary>
    static readonly string[] keys = ["attack", "epRegen", "lifeArmor", "reward"];

    public Button buttonAttack, buttonEpRegen, buttonLifeArmor, buttonReward;

    /// <summary>What is left of each buff, in the order of the keys.</summary>
    readonly Label[] textTimes = new Label[keys.Length];
    readonly int[] shownSeconds = new int[keys.Length];

    /// <summary>The buff that is asked for.</summary>
    public string? currentType;
    public bool rewardHttpWait;

    static User Player => User.instance;

    /// <summary>In the order of the keys.</summary>
    Button[] BuffButtons => [buttonAttack, buttonEpRegen, buttonLifeArmor, buttonReward];

    public static SceneObject Build(out PopupBuffs popup)
    {
        popup = new();
        // The rows stand in another order than the keys: armour is second on screen but has index
        // 2. Each label must therefore go to the index of its key, not to its place in the column.
        return Popup("PopupBuffs", popup, "버프", 660, Column(612,
            Buff("UI/stat-attack", "주는 피해량 2배", out popup.buttonAttack, out popup.textTimes[0]),
            Buff("UI/stat-armor", "받는 피해량 절반", out popup.buttonLifeArmor, out popup.textTimes[2]),
            Buff("UI/stat-ep-regen", "EP 회복 2배", out popup.buttonEpRegen, out popup.textTimes[1]),
            Buff("Icons/coin-gold", "골드 보상 2배", out popup.buttonReward, out popup.textTimes[3])));
    }

    static SceneObject Buff(string icon, string text, out Button button, out Label time)
    {
        var left = Text(out time, 14, Palette.Good);
        left.UiRect!.Pivot = new(0, 0.5f); // grows where its text begins
        return Widgets.Row("Buff", new PointerEventDetector(), 72, Picture(icon, 48), [Text(text, 18), left],
            Button(out button, "광고 보기", ButtonKind.Ad, "UI/tool-ad", 164));
    }

    public static string? GetKoStrForLog(string? type) => type switch
    {
        "attack" => "주는 피해량x2",
        "lifeArmor" => "받는 피해량x0.5",
        "epRegen" => "EP회복x2",
        "reward" => "골드보상x2",
        _ => null,
    };

    public override void OnCreate()
    {
        // Each pass has its own i, so each handler keeps the key of its own button.
        foreach (var (i, button) in BuffButtons.Index())
            button.Clicked.Add(() => ReqGetBuff(keys[i]));
    }

    public override void OnFrame()
    {
        for (var i = 0; i < keys.Length; i++)
        {
            var left = (int)Player.GetRemainSeconds(keys[i], 0);
            if (left == shownSeconds[i])
                continue;

            // From 100 to 3700 it sparkles; from the -1 that OnEnable sets it does not, so opening
            // the popup is not taken for a purchase.
            if (left > shownSeconds[i] + 1 && shownSeconds[i] >= 0)
                textTimes[i].SceneObject.DOSparkle(0.4f, 1.2f, ignoreTimeScale: true); // it has just been bought
            shownSeconds[i] = left;
            textTimes[i].SceneObject.Active = left > 0;
            textTimes[i].Text = TimeHelper.GetTimeLocalStringSimple(left);
            // IsFree depends on the time left, so the price is set anew together with the seconds.
            ShowPrice(BuffButtons[i], IsFree(keys[i]));
        }
    }

    static void ShowPrice(Button button, bool isFree)
    {
        button.Need<ButtonLook>().Kind = isFree ? ButtonKind.Aim : ButtonKind.Ad;
        // Relies on the order of the button's children: first the caption, then the advertisement
        // sign.
        var (caption, sign) = (button.SceneObject.Children[0], button.SceneObject.Children[1]);
        caption.Need<Label>().Text = (isFree ? "무료" : "광고 보기").LC();
        sign.Active = !isFree;
        // Without the sign the left margin mirrors the right one: an OffsetMax.X of -10 gives 10
        // on the left, which keeps the caption centred. With it, the caption starts at 40 to leave
        // the sign its room.
        caption.UiRect!.OffsetMin = caption.UiRect.OffsetMin with { X = isFree ? -caption.UiRect.OffsetMax.X : SignWidth };
    }

    public override void OnEnable()
    {
        base.OnEnable();
        // No time of 0 or more equals -1, so the next frame draws each row again.
        Array.Fill(shownSeconds, -1);
    }

    public override void SetButtonsInteractable(bool value)
    {
        base.SetButtonsInteractable(value);
        foreach (var button in BuffButtons)
            button.Interactable = value;
    }

    public void ReqGetBuff(string type)
    {
        // One request at a time: currentType stays set until End clears it.
        if (currentType is not null)
            return;

        if (Player.GetRemainSeconds(type, 0) > adBlockTime)
        {
            AlertUI.instance?.ShowAlert("버프 시간은 최대 24시간 까지만 채울 수 있습니다.".LC());
            return;
        }

        currentType = type;
        SetButtonsInteractable(false);
        // The panel has to be up before either way on, because AdRewardResultCallback gives up
        // unless it is active, and the free way calls that at once.
        PopupWaitPanel.instance?.SetOn();
        if (IsFree(type))
        {
            // The hint that the first time is free appears only while the main quest stands before
            // the one for these buffs.
            if (QuestCsvData.dict.TryGetValue(FirstBuffs, out var quest) && Player.GetMainQuestCurrentIdx() < quest.typeIdx)
                AlertUI.instance?.ShowAlert("각 버프별 최초 1회는 광고가 재생되지 않습니다.".LC(), 3, Color.Hex("00FF00"), AudioClips.Instance?.hotTimeBuffStartSound);
            AdRewardResultCallback(true);
        }
        else if (Player.mails?.Any(mail => mail.rewards?.Any(reward => reward.type == QELReward.Type.adRemove) == true) == true)
            PopupSimpleConfirm.instance?.SetTitleAndDesc("알림".LC(), "우편함에 수령하지 않은 상품이 있습니다.".LC(), true, LeadToMails);
        else
            AdRewardManager.instance?.ShowRewardAd(AdRewardResultCallback);
    }

    public void AdRewardResultCallback(bool result)
    {
        // No request goes out if the advertisement gave nothing, if the wait panel is no longer
        // up, or while another request is under way.
        if (!result || PopupWaitPanel.instance is not { SceneObject.Active: true } || rewardHttpWait)
        {
            End(0);
            return;
        }

        // Both are read before the request, since the quest may be counted and currentType cleared
        // by the time they are used.
        var wasFirst = IsFirstTime;
        var name = GetKoStrForLog(currentType);
        rewardHttpWait = true;
        HttpNetworkManager.instance.ReqInfo("/getBuff", new JSONObject { ["type"] = currentType })?.Then(reply =>
        {
            if (reply.GetFieldBool("success"))
                Count(name);
            else
            {
                var reason = reply.GetFieldString("failReason");
                AlertUI.instance?.ShowAlert(reason);
                User.Note("게임오류", "버프", reason, name);
            }
            End(wasFirst ? FreeButtonPause : 0);
        }).Catch(error =>
        {
            Log.Error(error);
            User.Note("게임오류", name, "예외", error.Message);
            End(wasFirst ? FreeButtonPause : 0);
        });
    }

    /// <summary>
    /// Free only while the quest is uncounted and nothing of this buff is left, so a running buff
    /// cannot be extended for free.
    /// </summary>
    static bool IsFree(string type) => IsFirstTime && Player.GetRemainSeconds(type, 0) <= 0;
    /// <summary>
    /// A missing quest record counts as a first time, just like a count of 0.
    /// </summary>
    static bool IsFirstTime => Player.GetQuestInfo(FirstBuffs) is not { count: > 0 };

    void Count(string? name)
    {
        // The mission advances only if all four run at once: a success that leaves three running
        // adds nothing.
        if (keys.All(key => Player.GetRemainSeconds(key, 0) > 0))
            Player.AddQuestCount(QuestCsvData.Mission.getBuff4, 1, null);
        // Reads currentType, so Count has to run before End, which clears it.
        User.Note("광고", "버프", null, name, time: Player.GetRemainSeconds(currentType, 0));
        HttpNetworkManager.instance.SendReservedLogs();
    }

    /// <summary>
    /// End comes first, or the popup would close with its lock set and the wait panel still up.
    /// </summary>
    void LeadToMails()
    {
        End(0);
        SetOff();
        GotoUtil.Instance?.Goto_MailFrame();
    }

    /// <summary>
    /// Lifts the lock and hides the wait panel at once, but can hold the buttons back: after a
    /// first-time buff they stay off for another 0.5 seconds.
    /// </summary>
    void End(float buttonPause)
    {
        rewardHttpWait = false;
        currentType = null;
        PopupWaitPanel.instance?.SetOff();
        if (buttonPause > 0)
            zv.delayCallIgnoreTimeScale(buttonPause, () => SetButtonsInteractable(true));
        else
            SetButtonsInteractable(true);
    }
}
