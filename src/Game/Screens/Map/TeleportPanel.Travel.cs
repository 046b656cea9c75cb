/*
 * Takes the hero to the chosen stage. OnClickStart lets AskToLeaveBattle ask first when a battle
 * mode is running. TeleportToChapter then turns down the stage where he already is and, unless
 * isFree is set, one that is neither cleared nor next or that needs more power.
 */
namespace Orvantis.Game;

public sealed partial class TeleportPanel
{
    public void OnClickStart() => ButtonVillage.AskToLeaveBattle(TeleportToChapter);

    void TeleportToChapter()
    {
        var stage = csvDataList[teleportDrag.currentIdx];
        var isFree = InputSystem.instance is { ignoreTabNeedChapterNum: true };
        // Checked again, since a confirmed popup may call this long after the first check.
        if (Level is null or { banTeleport: true })
            return;

        if (ReferenceEquals(stage, Level.currentChapterData))
            Toast("이미 해당 지역에 있습니다.".LC());
        else if (!isFree && !User.instance.IsClearedChapter(stage) && !ReferenceEquals(stage, User.instance.GetTargetChapterDataWithoutPower()))
            Toast("이전 챕터를 클리어 해야합니다.".LC());
        else if (!isFree && User.instance.Power < stage.needPower)
            Toast(LocalizeString.Format("전투력이 부족합니다.\n필요 전투력 : {0}".LC(), NumberHelper.GetNumString(stage.needPower)));
        else
        {
            GotoUtil.Instance?.CloseAllframes();
            Level.TeleportByUI(stage);
        }
    }

    static void Toast(string text) => AlertUI.instance?.ShowAlert(text);
}
