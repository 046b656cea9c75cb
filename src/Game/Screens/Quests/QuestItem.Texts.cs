/*
 * Writes the row's texts, gauge and gleam from currentLevel, currentCount and the notice flags.
 * RefreshNotice has to set those flags first, since _RefreshText runs later in the frame and only
 * reads them. Derived rows extend _RefreshText and call the base first.
 */
namespace Orvantis.Game;

public partial class QuestItem
{
    const string Done = "<color=#FFFEC3>완료됨</color>";

    bool isShining;

    protected virtual void _RefreshText()
    {
        var target = GetTargetCount(NextLevel);
        if (textTitle != null)
            textTitle.Text = csvData is null ? "메인 퀘스트 완료".LC() : LocalizeString.Format("메인 퀘스트 {0}".LC(), csvData.typeIdx + 1);
        // A finished main line has no quest and so no target; it and a completed pass hide the
        // gauge and leave before WriteProgress, which needs csvData.
        if (csvData is null || IsPassComplete)
        {
            WriteState(Done, 1);
            progressBar.SceneObject.Parent!.Active = false;
            textProgress.Text = "-";
            textDesc.Text = csvData is null ? "" : Description(csvData.count);
            Shine();
            return;
        }

        if (textGet != null)
            WriteState(target);
        WriteProgress(target);
        textDesc.Text = Description(target);
        Shine();
    }

    void WriteState(int target)
    {
        var isReached = currentCount >= target;
        // Asked before the level, because a daily waiting for its advertisement also has
        // currentLevel equal to NextLevel and would otherwise read as done.
        if (_isAdNotice)
            WriteState("광고보고\n추가보상", 1);
        else if (currentLevel >= NextLevel)
            WriteState(Done, 1);
        else if (isReached)
            WriteState("완료하기", 1);
        else
            WriteState("진행중", 0.5f);
    }

    void WriteState(string text, float alpha)
    {
        if (textGet == null)
            return;

        // What can be claimed says so on its button.
        var isOnButton = _buttonGet_Interactable && buttonGetTextTitle != null;
        textGet.Text = isOnButton ? "" : text.LC();
        textGet.Color = textGet.Color with { A = alpha };
        if (isOnButton)
            buttonGetTextTitle!.Text = text.LC();
    }

    void WriteProgress(int target)
    {
        var isOpen = currentLevel < NextLevel;
        progressBar.SceneObject.Parent!.Active = true;
        progressBar.Sprite = FillOf(currentCount >= target ? GaugeColor.Sun : GaugeColor.Psi);
        // A target can fall to 0 through the offset, and Math.Max keeps the division valid. With 3
        // of 4 the bar fills to 0.75.
        FillBar(isOpen ? Math.Min(1, (float)currentCount / Math.Max(1, target)) : 1);
        // Only the last level caps the count: 12 of 10 reads "10/10" there, but "12/10" on an
        // earlier level.
        var count = NextLevel == csvData!.maxLevel ? Math.Min(target, currentCount) : currentCount;
        textProgress.Text = isOpen ? $"{count}/{target}" : $"{count}/{target}(Max)";
    }

    void FillBar(float part)
    {
        // A tween still running would go on writing Fill over the new value, so it is stopped
        // first. Until the row has been shown for StillTime the bar jumps instead of gliding.
        Tween.KillOf(progressBar);
        if (showed && InPlay)
            Tween.To(() => progressBar.Fill, fill => progressBar.Fill = fill, part, BarTime).Ease(Ease.InOutCubic).Real().Target(progressBar).Link(SceneObject);
        else
            progressBar.Fill = part;
    }

    /// <summary>
    /// The order matters: a sub number adds a third argument, so it is tested before the plain
    /// mission number, and the place of the target in desc moves with it.
    /// </summary>
    string Description(int target) => csvData switch
    {
        null => "",
        { missionSubNum: >= 1 } => LocalizeString.Format(csvData.desc, csvData.missionNum, csvData.missionSubNum, target),
        { missionNum: >= 1 } => LocalizeString.Format(csvData.desc, csvData.missionNum, target),
        _ => LocalizeString.Format(csvData.desc, target),
    };

    /// <summary>The reward gleams while it waits; a gleam on its way is not begun again by every count.</summary>
    void Shine(bool allowed = true)
    {
        var shines = allowed && _buttonGet_Interactable && InPlay;
        if (shines == isShining)
            return;

        isShining = shines;
        rewardItem.SetShine(shines);
    }
}
