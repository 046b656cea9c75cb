/*
 * Shows the player's damage, rank and best reward for the world boss or the guild boss, and leads
 * to battle, sweep and ranking. The type decides which figures are read and how start works: the
 * world boss opens a popup, while the guild boss goes through the waiting room that OnEnable
 * enters and OnDisable leaves. Opening and changes to the user's figures redraw the labels; the
 * rank arrives later from the server through ShowRank.
 */
namespace Orvantis.Game;

/// <summary>The lobby of a race for damage: the world boss, or the boss of a guild battle.</summary>
public sealed partial class BattleBossPanel : BattleLobbyPanel
{
    public enum Type { Boss, Guild }

    /// <summary>First member and key of the guild's room, once its battle starts.</summary>
    public static string guildBattleRoomKey = "";

    /// <summary>The others wait no longer.</summary>
    public static bool roomStarted;

    public Type type;
    public Button buttonRanking;
    public PopupBattleStart popupBattleStart;
    public PopupBattleRanking popupRanking;
    public Label textMyRank, textLimitTime, textTodayDamage, textBestDamage, textBestReward;

    protected override BattlePanel.Type ModeType => GetBattlePanelType();
    protected override int MaxTickets => GameConst.GuildBattleMaxTicket;
    (double Today, double Best) Damage => type == Type.Boss
        ? (Player.userInfo.bossTodayDamage, Player.userInfo.bossBestDamage)
        : (Player.userInfo.guildWeekDamage, Player.userInfo.guildBestDamage);

    public BattlePanel.Type GetBattlePanelType() => type == Type.Boss ? BattlePanel.Type.Boss : BattlePanel.Type.Guild;

    public override void OnCreate()
    {
        base.OnCreate();
        buttonRanking.Clicked.Add(OnClickRanking);
        Player.EventUpdateUserInfoDouble += OnUpdateUserInfoDouble;
        FindWaysOut();
    }

    public override void OnEnable()
    {
        base.OnEnable();
        if (type == Type.Guild)
            EnterWaitingRoom();
    }

    public override void OnDisable()
    {
        base.OnDisable();
        if (type == Type.Guild)
            LeaveWaitingRoom();
    }

    /// <summary>
    /// The flag is static and outlives the panel, so it is cleared here; left true, it would make
    /// the next room's start message be ignored.
    /// </summary>
    protected override void Prepare() => roomStarted = false;

    public override void RefreshInfo()
    {
        var (today, best) = Damage;
        // Without damage there is no rank to ask for, so the request is spared and the label set
        // directly. For the guild boss this figure is the week's damage, not the day's.
        if (today > 0)
            RankingLook.Ask("/bossMyRank", new JSONObject { ["type"] = type.ToString() }, ShowRank);
        else
            textMyRank.Text = "순위 미등록".LC();
        textLimitTime.Text = BattlePanel.Seconds(type == Type.Boss ? GameConst.BattleBossTime : GameConst.BattleGuildTime);
        (textTodayDamage.Text, textBestDamage.Text) = (NumberHelper.GetNumString(today), NumberHelper.GetNumString(best));
        textBestReward.Text = Player.GetBattleBestReward(type.ToString()).ToString(LocalizeString.Culture);
        // The enum name is the key of the chapter table and also the type sent to the server, so
        // renaming a member breaks both.
        picture.Show(ChapterCsvData.dict[type.ToString()].chapter, Mode.Faces);
        loadout.RefreshInfo();
    }

    void ShowRank(JSONObject reply)
    {
        // The damage is read again because the reply comes later. A rank below 1 counts as
        // unranked, and a reply without the field leaves the label as it was.
        if (reply.ContainsKey("myRank"))
            textMyRank.Text = reply.GetFieldInt("myRank") is >= 1 and var rank && Damage.Today > 0 ? LocalizeString.Format("{0}위".LC(), rank) : "순위 미등록".LC();
    }

    public override void OnClickStart()
    {
        // IsOpen shows its own message when the hero is already in a battle mode, so nothing is
        // added here.
        if (!BattleDoor.IsOpen())
            return;

        if (type == Type.Guild)
            AskForSeat();
        else
            popupBattleStart.SetOn(false);
    }

    /// <summary>
    /// A sweep needs at least one earlier hit on the boss, so a best damage of 0 gets an
    /// explanation instead of the popup.
    /// </summary>
    public override void OnClickComplete()
    {
        if (Damage.Best > 0)
            popupBattleSweep?.SetType(GetBattlePanelType());
        else
            AlertUI.instance?.ShowAlert("최소 한 번이상 보스에게 피해를 입혀야 소탕할 수 있습니다.".LC());
    }

    public void OnClickRanking() => popupRanking.SetOn(false);

    protected override void OnUpdateUserInfoInt(string key, int value)
    {
        // These values belong to this lobby but not to the base class, which still gets every key
        // afterwards.
        if (key is "bossBestReward" or "bossDayCount")
            OnShow();
        base.OnUpdateUserInfoInt(key, value);
    }

    void OnUpdateUserInfoDouble(string key, double value)
    {
        if (key is "bossTodayDamage" or "bossBestDamage")
            OnShow();
    }
}
