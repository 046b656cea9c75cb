/*
 * Handles the row's click: a wait for a later day is announced, a ready reward is claimed, and
 * otherwise the player is led to the quest's work. Claim takes a normal reward at once, but an
 * extra daily one only through the advertisement's callback.
 */
namespace Orvantis.Game;

public partial class QuestItem
{
    /// <summary>Takes what waits, else leads to the quest's work.</summary>
    public void OnClickGet()
    {
        if (csvData is { needRewardDay: > 0 } && DaysOfHundred < csvData.needRewardDay)
            AlertUI.instance?.ShowAlert("시간이 더 지나야 합니다.".LC());
        else if (_buttonGet_Interactable)
            Claim();
        else if (csvData is not null && currentLevel < NextLevel)
            QuestWay.Go(csvData);
    }

    public void OnClickGoto() => OnClickGet();

    public void RewardAdResultCallback(bool result)
    {
        // Claim puts the wait panel up before the advertisement, so a result that comes when the
        // panel is no longer active is dropped.
        if (PopupWaitPanel.instance is not { SceneObject.Active: true } wait)
            return;

        if (result && _isAdNotice) // a new day may have begun meanwhile
        {
            Player.GetQuestReward(csvData!.uniqueIdStr);
            Shine(false);
        }
        wait.SetOff();
    }

    void Claim()
    {
        if (Player.GetQuestInfo(csvData!.uniqueIdStr) is not { } progress)
            return;

        currentCount = progress.count;
        var next = NextLevel;
        if (currentCount >= GetTargetCount(next))
        {
            if (progress.level < next)
                Player.GetQuestReward(csvData.uniqueIdStr);
            else if (progress.level == next)
            {
                // NextLevel stops at maxLevel, so the two levels are equal only once the last one
                // has been taken.
                PopupWaitPanel.instance?.SetOn();
                AdRewardManager.instance?.ShowRewardAd(RewardAdResultCallback);
            }
        }
        Shine(false);
        GameSaveDataManager.instance?.SaveToServerNow(false);
        eventGetReward.Raise();
    }
}
