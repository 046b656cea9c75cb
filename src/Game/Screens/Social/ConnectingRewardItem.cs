/*
 * Runs the countdown row for one quest, named by the Quest constant, and claims its reward as soon
 * as the count is full. OnCreate hides the row and subscribes; OnStartGame finds the quest and its
 * prerequisite and fills the row. After that OnChangeMyQuest drives everything: progress redraws
 * the time or claims, and a change of the prerequisite decides again whether the row shows.
 */
namespace Orvantis.Game;

/// <summary>Counts the minutes until staying in the game pays, and pays by itself.</summary>
public sealed class ConnectingRewardItem : Component
{
    const string Quest = "connectingReward";

    public Item rewardItem;
    public QuestCsvData? csvData, needQuestCsvData;

    static User Player => User.instance;

    public override void OnCreate()
    {
        SceneObject.Active = false;
        Player.EventChangeMyQuest += OnChangeMyQuest;
        Player.eventStartGame += OnStartGame;
        // The start may already have happened by now, so it is caught up by hand.
        if (Player.started)
            OnStartGame();
    }

    public void SetQuest(QuestCsvData csvData)
    {
        this.csvData = csvData;
        rewardItem.SetReward(csvData.reward, "");
        rewardItem.textRewardTime!.SceneObject.Active = true;
        RefreshText();
    }

    /// <summary>There from the quest before it until it is claimed.</summary>
    public void RefreshInfo() =>
        SceneObject.Active = Player.GetQuestLevel(Quest) == 0 && needQuestCsvData is { } before && Player.GetQuestLevel(before.uniqueIdStr) > 0;

    public void RefreshText() => RefreshText(0, Player.GetQuestCount(Quest));

    /// <summary>
    /// What is shown is the target of level 1 less the count so far: 30 wanted and 12 done leave
    /// 18.
    /// </summary>
    public void RefreshText(int level, int currentCount) =>
        rewardItem.textRewardTime!.Text = LocalizeString.Format("{0}분".LC(), csvData!.GetCount(1) - currentCount);

    public void OnChangeMyQuest(QuestCsvData.Type type, int typeIdx)
    {
        // Null until OnStartGame has found the quest, so earlier events end here.
        if (csvData is null)
            return;

        if (type == csvData.type && typeIdx == csvData.typeIdx)
        {
            var count = Player.GetQuestCount(Quest);
            if (count < csvData.GetCount(1))
                RefreshText(0, count);
            else
                GetReward();
        }
        if (needQuestCsvData is { } before && type == before.type && typeIdx == before.typeIdx)
            RefreshInfo();
    }

    public void GetReward()
    {
        if (Player.GetQuestInfo(Quest) is not { } progress)
            return;

        // A maxLevel below 1 means no cap. With maxLevel 1, level 0 leads to 1 and may claim; at
        // level 1 next stays 1, and nothing is claimed twice.
        var next = csvData!.maxLevel >= 1 ? Math.Min(progress.level + 1, csvData.maxLevel) : progress.level + 1;
        if (progress.level < next && progress.count >= csvData.GetCount(next))
            Player.GetQuestReward(Quest);
        rewardItem.imageFrame.DOShineStop();
        GameSaveDataManager.instance?.SaveToServerNow(false);
        RefreshInfo();
    }

    // The record comes with the sign-in.
    void OnStartGame()
    {
        if (!QuestCsvData.dict.TryGetValue(Quest, out var quest))
            return;

        // Without a prerequisite row this is null, and RefreshInfo keeps the item hidden.
        needQuestCsvData = QuestCsvData.dict.GetValueOrDefault(quest.needQuest);
        SetQuest(quest);
        RefreshInfo();
    }
}
