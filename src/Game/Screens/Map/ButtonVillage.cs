namespace Orvantis.Game;

/// <summary>A button that takes the hero home.</summary>
public sealed class ButtonVillage : Component
{
    public Button button;

    /// <summary>Stage that has to be cleared; 0 for none.</summary>
    public int needChapterNum;

    public override void OnCreate() => button.Clicked.Add(OnClickTown);

    public void OnClickTown()
    {
        if (LevelManager.Instance is not { banTeleport: false })
            return;

        if (ChapterLock.IsClosed(needChapterNum))
            AlertUI.instance?.ShowAlert(LocalizeString.Format("먼저 {0}을 클리어해야 합니다.".LC(), ChapterLock.NameOf(needChapterNum)));
        else
            AskToLeaveBattle(TeleportToTown);
    }

    static void TeleportToTown() => GotoUtil.Instance?.Goto_Village();

    /// <summary>A battle mode is given up only on purpose.</summary>
    internal static void AskToLeaveBattle(Action travel)
    {
        if (LevelManager.Instance is not { banTeleport: false } level)
            return;

        if (level.currentChapterData is not { chapter: >= Modes.First })
            travel();
        else
            PopupConfirm.instance?.SetTitleAndDesc("안내".LC(), "진행중인 전투를 포기하고 나가시겠습니까?\n열쇠도 소모되지 않지만 보상도 받을 수 없습니다.".LC(),
                false, travel, null, reserveCloseByTeleport: true);
    }
}
