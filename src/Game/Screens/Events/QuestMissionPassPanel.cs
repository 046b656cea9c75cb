/*
 * Runs the steps of a season pass: it creates them from the table, keeps them in line with the
 * player's record and handles claiming and buying. Init subscribes to the player's events once,
 * and OnStartGame then fills in coins and season. OnChangePassSeason builds and binds the steps
 * while this pass is active, and later events lead to RefreshInfo on the steps. Claims go through
 * the steps themselves, singly or in the batch of OnClickGetAll, and a step is bought with gems in
 * OnConfirmOpen.
 */
using System.Globalization;

namespace Orvantis.Game;

/// <summary>The pass of a season: a hundred mission coins open a step, and each step pays everybody, and the owner of the pass once more.</summary>
public sealed partial class QuestMissionPassPanel : Component
{
    /// <summary>From then on a step pays gems where it had a costume.</summary>
    const int SeasonWithoutCostumes = 20, FreeGems = 150, PassGems = 365, PassPieces = 6;
    const float ScrollTime = 0.15f;

    /// <summary>One of the two passes that take turns.</summary>
    public ServerEvent.Type type;
    public SceneObject missionPassParent;
    public QuestMissionPassItem[] missionPassItems = [];
    public ScrollView missionScrollRect;
    public List<MissionPassCsvData> missionList = [];
    public NoticeObject noticeObjectChild;
    public Button buttonGetAll, buttonDetail;
    public SceneObject noticeGetAll;
    public Label textMissionLevel, textMissionCoin, textSeason, textDate;
    public Image imageGauge;
    public string missionCoinName = "", missionPassFreeName = "", missionPassCashName = "";
    public bool bInited;

    static User Player => User.instance;

    public override void OnCreate() => Init();

    public override void OnEnable()
    {
        // The names of the lanes are set in Init and needed for the lookup below.
        Init();
        if (Player is { started: true } && Player.GetQuestInfo(missionPassFreeName) is { } free)
            zv.delayCall(0, () => ScrollTo(Player.IsPurchasedCurrentSeasonPass()
                ? Math.Min(free.level, Player.GetQuestLevel(missionPassCashName)) : free.level));
    }

    public void Init()
    {
        // Both OnCreate and OnEnable call this; a second run would subscribe the handlers twice
        // and double the clicks.
        if (bInited)
            return;

        bInited = true;
        // The same index picks the coin and both lanes, so the three name tables must keep the
        // same order of passes.
        var place = type == ServerEvent.Type.battlePass ? 0 : 1;
        (missionCoinName, missionPassFreeName, missionPassCashName) = (GameConst.MissionCoins[place], GameConst.MissionPassFrees[place],
            GameConst.MissionPassCashs[place]);

        buttonDetail.Clicked.Add(OnClickDetail);
        buttonGetAll.Clicked.Add(OnClickGetAll);
        Player.EventChangeMyQuest += OnChangeMyQuest;
        Player.EventPurchaseProduct += OnPurchaseProduct;
        Player.EventUpdateUserInfoInt += OnUpdateUserInfoInt;
        Player.eventChangePassSeason += OnChangePassSeason;
        Player.eventStartGame += OnStartGame;
        // When the game has already started, the start event is past and its work is done here.
        if (Player.started)
            OnStartGame();
    }

    // The record comes with the sign-in, and the table shortly before.
    void OnStartGame()
    {
        OnUpdateUserInfoInt(missionCoinName, Player.userInfo.GetIntValue(missionCoinName));
        OnChangePassSeason();
    }

    void SetSteps()
    {
        // The objects are made once; later calls just bind the rows again.
        if (missionPassItems.Length == 0)
            MakeSteps();
        foreach (var (item, step) in missionPassItems.Zip(missionList))
            item.SetMissionPass(this, step);
    }

    void MakeSteps()
    {
        // Both passes read the steps stored under battlePass. Without such an entry the list is
        // empty and no steps are made.
        missionList = MissionPassCsvData.dictList.GetValueOrDefault(ServerEvent.Type.battlePass) ?? [];
        foreach (var _ in missionList)
            missionPassParent.Children.Add(QuestMissionPassItem.Build());

        // SetSteps pairs items and rows by position, so the items must come in the order in which
        // they were added.
        missionPassItems = [.. missionPassParent.GetAllBelow<QuestMissionPassItem>()];
        var badges = missionPassParent.GetAllBelow<NoticeChild>();
        noticeObjectChild.noticeChildren = badges;
        // Needs the badges in place, so it follows the assignment.
        noticeObjectChild.Init();
        foreach (var badge in badges)
            badge.eventChangeNotice.Add(EventChangeNotice);
        foreach (var item in missionPassItems)
            item.buttonOpen.Clicked.Add(OnClickOpen);
    }

    /// <summary>The two passes take turns; the one that rests has no steps.</summary>
    public void OnChangePassSeason()
    {
        // A pass at rest creates no steps, but refreshes those it has from an earlier turn.
        if (!Player.IsServerEvent(type))
        {
            foreach (var item in missionPassItems)
                item.RefreshInfo();
            return;
        }

        var season = Player.userInfo.passSeason;
        // The first call fills missionList, which the replacement below walks through; the second
        // then shows the changed rewards.
        SetSteps();
        if (season.season >= SeasonWithoutCostumes)
        {
            foreach (var step in missionList)
                TakeCostumes(step);
            SetSteps();
        }
        if (season.fromUntilDate is [var from, var until, ..])
            textDate.Text = EventDates.Text(from, until);
        textSeason.Text = LocalizeString.Format("시즌 {0}".LC(), season.season);
        RefrshItemsInfo();
    }

    static void TakeCostumes(MissionPassCsvData step)
    {
        // The free reward goes first, because the pass reward follows its new type. Two costumes
        // become 150 and 365 gems; a pass costume beside a free reward of another type becomes 6
        // of that type. The table rows themselves change, so a second run finds no costumes left.
        if (step.freeReward.type == QELReward.Type.costume)
            step.freeReward = new(QELReward.Type.dia, FreeGems);
        if (step.cashReward.type == QELReward.Type.costume)
            step.cashReward = new(step.freeReward.type, step.freeReward.type == QELReward.Type.dia ? PassGems : PassPieces);
    }

    public void RefrshItemsInfo()
    {
        foreach (var item in missionPassItems)
            item.RefreshInfo();
        // The level shown is the count of steps reached, not of those claimed.
        RefreshLevelInfo(Player.GetQuestCount(missionPassFreeName));
    }

    public void RefreshLevelInfo(int level) => textMissionLevel.Text = level.ToStringLC("N0");

    public void OnUpdateUserInfoInt(string key, int value)
    {
        if (key != missionCoinName)
            return;

        textMissionCoin.Text = $"{value}/{GameConst.MissionLevelUpExp}";
        // The cast keeps the fraction: 40 of 100 coins fill 0.4, where whole numbers would give 0.
        imageGauge.Fill = (float)value / GameConst.MissionLevelUpExp;
    }

    public void OnChangeMyQuest(QuestCsvData.Type type, int typeIdx)
    {
        if (type == QuestCsvData.Type.missionPass)
            RefrshItemsInfo();
    }

    /// <summary>The lane of the pass opens.</summary>
    public void OnPurchaseProduct(string? productId, int count)
    {
        if (productId != GameConst.BattlePassShopItemId)
            return;

        foreach (var item in missionPassItems)
            item.RefreshInfo();
    }

    public void EventChangeNotice(bool value)
    {
        // One changed badge says nothing about the others, so all are asked again.
        noticeGetAll.Active = noticeObjectChild.noticeChildren.Any(static badge => badge.IsNotice());
        buttonGetAll.Need<ButtonLook>().Kind = noticeGetAll.Active ? ButtonKind.Aim : ButtonKind.Other;
    }

    public void OnClickGetAll()
    {
        if (!noticeObjectChild.IsNotice())
        {
            AlertUI.instance?.ShowAlert("받을 수 있는 보상이 없습니다.".LC());
            return;
        }

        // Each claim lights the next step at once, so one walk takes them all.
        Player.GetQuestRewardStart();
        var isOwner = Player.IsPurchasedCurrentSeasonPass();
        foreach (var item in missionPassItems)
        {
            // The badges are read during the walk, not beforehand, so a step that becomes
            // claimable through the one before it is still taken.
            if (item.noticeChildFree.IsNotice())
                item.ClaimFree(isBatch: true);
            if (isOwner && item.noticeChildCash.IsNotice())
                item.ClaimCash(isBatch: true);
        }
        // Closes the batch opened by GetQuestRewardStart; the claims between them are marked as
        // part of it.
        Player.GetMissionAndAttendanceRewardEnd();
    }

    public void OnClickDetail() => PopupSimpleConfirm.instance?.SetTitleAndDesc("배틀 패스 정보".LC(),
        "패스 미션을 완료하여\n미션 코인을 획득할 수 있습니다.\n미션 코인을 100모을때마다\n보상을 획득할 수 있습니다.".LC());

    public void OnClickOpen() => PopupConfirm.instance?.SetTitleAndDescAndPrice("배틀 패스".LC(), "보석을 소모하여\n다음 단계를 여시겠습니까?".LC(),
        GameConst.BattlePassItemOpenPrice.ToStringLC("N0"), Assets.Get<Sprite>("Icons/gem"), false, OnConfirmOpen);

    public void OnConfirmOpen()
    {
        const int price = GameConst.BattlePassItemOpenPrice;
        // The popup can outlast the panel, and a late confirm then spends nothing.
        if (!SceneObject.InPlay)
            return;

        // Tested at the confirm, since gems and steps may have changed while the popup was open.
        // With all steps claimed, that refusal comes before the one about gems.
        var refusal = Player.GetQuestLevel(missionPassFreeName) >= missionList.Count ? "더 이상 열 수 없습니다."
            : Player.userInfo.allDia < price ? "보석이 부족합니다."
            : null;
        if (refusal is not null)
        {
            AlertUI.instance?.ShowAlert(refusal.LC());
            return;
        }
        Player.AddQuestCount(QuestCsvData.Mission.completeBattlePass, 1, null);
        // Read after the count was raised, so the gem record carries the state the purchase led
        // to.
        var (level, count) = (Player.GetQuestLevel(missionPassFreeName), Player.GetQuestCount(missionPassFreeName));
        Player.userInfo.SubtractDia(price, "이벤트", "배틀 패스", "열기", count.ToString(CultureInfo.InvariantCulture), level: level, count: count);
    }

    void ScrollTo(int claimed)
    {
        // With 7 claimed, index 6 is the seventh step, the last one taken; with 0 claimed the
        // first step is used. Without steps there is no item and nothing scrolls.
        if (SceneObject is { InPlay: true } && missionPassItems.ElementAtOrDefault(Math.Max(0, claimed - 1)) is { } item)
            missionScrollRect.ScrollToRow(item.SceneObject, dur: ScrollTime);
    }
}
