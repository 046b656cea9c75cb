/*
 * Sends the player to maps through LevelManager and to the battle modes through one frame with a
 * toggle button for each mode. Goto_Village and Goto_PreviousChapter do nothing while the level
 * bans teleporting, and close all frames before they travel. The ways to the modes share
 * OpenBattle, which opens the frame and switches off the toggles of other modes; OpenLobby then
 * waits a frame to pick the mission.
 */
namespace Orvantis.Game;

// Maps and the lobbies of the battle modes.
public sealed partial class GotoUtil
{
    /// <summary>
    /// 0 without a level or chapter data, which Goto_PreviousChapter takes for home.
    /// </summary>
    static int CurrentChapter => LevelManager.Instance?.currentChapterData?.chapter ?? 0;

    public void Goto_TeleportPanel()
    {
        var (chapter, num) = GetCurrentChapterAndNum();
        Goto_TeleportPanel(chapter, num);
    }

    public void Goto_TeleportPanel(int chapter, int num)
    {
        OpenOrSetAsLastSibling(teleportFrame);
        TeleportPanel.Instance?.GotoUI(chapter, num);
    }

    public void Goto_TeleportPanel(IReadOnlyList<(int Chapter, int Num)> chapterList)
    {
        OpenOrSetAsLastSibling(teleportFrame);
        TeleportPanel.Instance?.GotoUI(chapterList);
    }

    public void Goto_Village()
    {
        var level = LevelManager.Instance;
        if (level is null || level.banTeleport)
            return;

        var village = ChapterCsvData.dict["Village"];
        if (ReferenceEquals(village, level.currentChapterData))
        {
            AlertUI.instance?.ShowAlert("이미 해당 지역에 있습니다.".LC());
            return;
        }
        CloseAllframes();
        level.TeleportByUI(village);
    }

    /// <summary>Back to the last field; from there home, and from home to where the hero's power suffices.</summary>
    public void Goto_PreviousChapter()
    {
        var level = LevelManager.Instance;
        if (level is null || level.banTeleport)
            return;

        var target = level.prevChapterData;
        // A previous map that is missing, belongs to a battle mode or is the current one is no way
        // back. From chapter 3 the target is then Village; from chapter 0 the user's power picks
        // it.
        if (target is null || target.chapter >= Modes.First || ReferenceEquals(target, level.currentChapterData))
            target = CurrentChapter != 0 ? ChapterCsvData.dict["Village"] : User.instance.GetTargetChapterDataWithPower(true);
        CloseAllframes();
        level.TeleportByUI(target);
    }

    /// <summary>
    /// With turnOn false, mode 0 is merely spared: its toggle keeps its state while the others go
    /// off.
    /// </summary>
    public void Goto_BattleFrame() => OpenBattle(0, turnOn: false);
    public void Goto_BattleFrame_Arcade(int missionNum) => OpenLobby(0, missionNum);
    public void Goto_BattleFrame_VR(int missionNum) => OpenLobby(1, missionNum);
    public void Goto_BattleFrame_Dungeon(int missionNum) => OpenLobby(2, missionNum);
    public void Goto_BattleFrame_Defense(int missionNum) => OpenLobby(3, missionNum);
    public void Goto_BattleFrame_WorldBoss() => OpenBattle(4, turnOn: true);

    void OpenLobby(int mode, int missionNum)
    {
        // The toggle is clicked first and GotoNum follows a frame later, or not at all if
        // OpenBattle refused.
        if (OpenBattle(mode, turnOn: true))
            this.DONextFrame(() => battleFrame_ToggleFrameButtons[mode].frames.FirstOrDefault()?.Get<BattlePanel>()?.GotoNum(missionNum));
    }

    /// <summary>Closed while a battle mode runs.</summary>
    bool OpenBattle(int mode, bool turnOn)
    {
        // Battle modes have the chapters from Modes.First up; there a sound is the only answer.
        if (CurrentChapter >= Modes.First)
        {
            AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
            return false;
        }

        OpenOrSetAsLastSibling(battleFrame);
        // A click flips a toggle, so only those that are on get one.
        for (var i = 0; i < battleFrame_ToggleFrameButtons.Length; i++)
            if (i != mode && battleFrame_ToggleFrameButtons[i].IsToggleOn())
                battleFrame_ToggleFrameButtons[i].OnClickToggle();
        if (turnOn && battleFrame_ToggleFrameButtons.ElementAtOrDefault(mode) is { } toggle && !toggle.IsToggleOn())
            toggle.OnClickToggle();
        return true;
    }
}
