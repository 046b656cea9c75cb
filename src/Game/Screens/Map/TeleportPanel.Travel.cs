namespace Orvantis.Game;

public sealed partial class TeleportPanel
{
    public void OnClickStart() => Ask(TeleportToChapter);

    public void OnClickTown()
    {
        if (Level is { banTeleport: true })
            return;

        if (ChapterLock.IsClosed(VillageStage))
            Toast(LocalizeString.Format("먼저 {0}을 클리어해야 합니다.".LC(), ChapterLock.NameOf(VillageStage)));
        else
            Ask(TeleportToTown);
    }

    /// <summary>A battle mode is given up only on purpose.</summary>
    static void Ask(Action travel)
    {
        if (Level is null or { banTeleport: true })
            return;

        if (Level.currentChapterData is not { chapter: > LastFieldChapter })
            travel();
        else
            PopupConfirm.instance?.SetTitleAndDesc("안내".LC(), "진행중인 전투를 포기하고 나가시겠습니까?\n열쇠도 소모되지 않지만 보상도 받을 수 없습니다.".LC(),
                false, travel, null, reserveCloseByTeleport: true);
    }

    void TeleportToChapter()
    {
        var stage = csvDataList[teleportDrag.currentIdx];
        var isFree = InputSystem.instance is { ignoreTabNeedChapterNum: true };
        if (Level is null or { banTeleport: true })
            return;

        if (ReferenceEquals(stage, Level.currentChapterData))
            Toast("이미 해당 지역에 있습니다.".LC());
        else if (!isFree && !User.instance.IsClearedChapter(stage) && !ReferenceEquals(stage, User.instance.GetTargetChapterDataWithoutPower()))
            Toast("이전 챕터를 클리어 해야합니다.".LC());
        else if (!isFree && Power < stage.needPower)
            Toast(LocalizeString.Format("전투력이 부족합니다.\n필요 전투력 : {0}".LC(), NumberHelper.GetNumString(stage.needPower)));
        else
            Travel(stage);
    }

    static void TeleportToTown()
    {
        var village = ChapterCsvData.dict["Village"];
        if (Level is null or { banTeleport: true })
            return;

        if (ReferenceEquals(village, Level.currentChapterData))
            Toast("이미 해당 지역에 있습니다.".LC());
        else
            Travel(village);
    }

    static void Travel(ChapterCsvData stage)
    {
        GotoUtil.Instance?.CloseAllframes();
        Level!.TeleportByUI(stage);
    }

    static void Toast(string text) => AlertUI.instance?.ShowAlert(text);
}
