/*
 * Shows one step of the pass in both lanes and claims its rewards. The panel calls SetMissionPass
 * to bind a table row, and RefreshInfo derives the look from two numbers the player keeps per
 * lane: the quest level, up to which steps are claimed, and the quest count, up to which they are
 * reached. Clicks and the panel's batch claim both end in Claim, which tests these numbers again
 * before it asks the player for the reward. The panel wires the gem button, not the step.
 */
namespace Orvantis.Game;

/// <summary>One step of the pass.</summary>
public sealed partial class QuestMissionPassItem : Component
{
    public enum State { Locked, CanComplte, Complte }

    public MissionPassCsvData csvData;
    public QuestMissionPassPanel passPanel;
    public Item freeRewardItem, cashRewardItem;
    public Label textNum;

    /// <summary>The last one buys this step for gems.</summary>
    public Button buttonGetFree, buttonGetCash, buttonOpen;
    public SceneObject objectDarkNum, objectDarkFree, objectDarkCash, objectConfirmFree, objectConfirmCash, objectCanConfirmFree,
        objectCanConfirmCash, objectLockedCash;
    public NoticeChild noticeChildFree, noticeChildCash;

    static User Player => User.instance;

    public override void OnCreate()
    {
        buttonGetFree.Clicked.Add(OnClickGetFree);
        buttonGetCash.Clicked.Add(OnClickGetCash);
    }

    /// <summary>The player may have spent or earned gems meanwhile.</summary>
    public override void OnEnable()
    {
        ShowPrice();
        RefreshShine();
    }

    public override void OnDisable()
    {
        freeRewardItem.SetShine(false);
        cashRewardItem.SetShine(false);
    }

    public void SetMissionPass(QuestMissionPassPanel passPanel, MissionPassCsvData csvData)
    {
        (this.passPanel, this.csvData) = (passPanel, csvData);
        freeRewardItem.SetReward(csvData.freeReward, "");
        cashRewardItem.SetReward(csvData.cashReward, "");
        textNum.Text = csvData.num.ToStringLC("N0");
        RefreshInfo();
    }

    public void RefreshInfo()
    {
        // A refresh may come before a row is bound, and then there is nothing to show.
        if (csvData is null)
            return;

        var free = StateOf(passPanel.missionPassFreeName);
        var cash = StateOf(passPanel.missionPassCashName);
        var isOwner = Player.IsPurchasedCurrentSeasonPass();
        var (claimed, reached) = (Player.GetQuestLevel(passPanel.missionPassFreeName), Player.GetQuestCount(passPanel.missionPassFreeName));

        objectDarkNum.Active = free == State.Locked && cash == State.Locked;
        objectDarkFree.Active = free == State.Locked;
        // Gems can buy the step right after the last claimed one, and just while no reached step
        // waits. With 4 claimed and 4 reached, step 5 offers it; with 5 reached, step 5 shows the
        // claim button instead.
        buttonOpen.SceneObject.Active = free == State.Locked && csvData.num == claimed + 1 && reached <= claimed;
        ShowPrice();
        objectConfirmFree.Active = free == State.Complte;
        objectConfirmCash.Active = cash == State.Complte;
        objectCanConfirmFree.Active = buttonGetFree.SceneObject.Active = free == State.CanComplte;
        // A reached pass step stays shaded and without a button until the pass is owned.
        objectCanConfirmCash.Active = buttonGetCash.SceneObject.Active = cash == State.CanComplte && isOwner;
        objectDarkCash.Active = cash == State.Locked || !isOwner;
        objectLockedCash.Active = !isOwner;

        // Without a running season the claim buttons may show, but no badge does.
        var hasSeason = Player.userInfo.passSeason is { season: >= 1 };
        noticeChildFree.SetNotice(objectCanConfirmFree.Active && hasSeason);
        noticeChildCash.SetNotice(objectCanConfirmCash.Active && hasSeason);
        RefreshShine();
    }

    public void OnClickGetFree() => ClaimFree(isBatch: false);
    public void OnClickGetCash() => ClaimCash(isBatch: false);

    public void ClaimFree(bool isBatch) => Claim(passPanel.missionPassFreeName, csvData.freeReward, isBatch);

    public void ClaimCash(bool isBatch)
    {
        // The batch claim comes in here directly and not through the button, so ownership is
        // tested here as well.
        if (Player.IsPurchasedCurrentSeasonPass())
            Claim(passPanel.missionPassCashName, csvData.cashReward, isBatch);
    }

    /// <summary>Only the next step of a lane can be claimed.</summary>
    void Claim(string key, QELReward reward, bool isBatch)
    {
        // The same condition as CanComplte, read afresh, so a press on an outdated button claims
        // nothing.
        if (Player.GetQuestInfo(key) is { } progress && progress.level < progress.count && csvData.num == progress.level + 1)
            Player.GetMissionAndAttendanceReward(key, reward, isBatch);
    }

    State StateOf(string key)
    {
        var (claimed, reached) = (Player.GetQuestLevel(key), Player.GetQuestCount(key));
        // With 3 claimed and 5 reached, steps 1 to 3 are complete, 4 can be claimed, and 5 stays
        // locked until 4 is taken.
        return csvData.num <= claimed ? State.Complte : csvData.num == claimed + 1 && reached > claimed ? State.CanComplte : State.Locked;
    }

    void ShowPrice() =>
        buttonOpen.Need<PriceLook>().Show(GameConst.BattlePassItemOpenPrice.ToStringLC("N0"), Player.userInfo.allDia >= GameConst.BattlePassItemOpenPrice);

    void RefreshShine()
    {
        // Out of play no shine is started; OnEnable calls this again when the step appears.
        if (!SceneObject.InPlay)
            return;

        // Reads the glow objects as the record of what can be claimed, so RefreshInfo has to set
        // them first.
        freeRewardItem.SetShine(objectCanConfirmFree.Active);
        cashRewardItem.SetShine(objectCanConfirmCash.Active);
    }
}
