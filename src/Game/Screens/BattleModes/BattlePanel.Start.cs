/*
 * Decides whether the player may enter the chosen level or sweep the mode. OnClickStart tests the
 * door, the power and the ticket in that order and stops at the first that fails, then opens the
 * popup for Defense or enters the battle. The needed power comes from the monster that
 * GetMonsterTemplateName names for a level, and RefreshInfo displays the same figure. AskRank
 * fills the rank labels of Defense once the server has replied.
 */
namespace Orvantis.Game;

// The way into a battle, or past it.
public sealed partial class BattlePanel
{
    const double NeededShare = 0.05;
    const int HardestWave = 3, BorrowedChapters = 9, StagesOfChapter = 4;

    /// <summary>A twentieth of what a monster of that level is worth.</summary>
    double NeedPower(int battleNum)
    {
        // Measured on the monster of the last wave index, 3. Dungeon ignores the wave and goes by
        // the level alone.
        var monster = CharacterCsvData.dict[GetMonsterTemplateName(battleNum, HardestWave)];
        var level = LevelManager.Instance.GetBattleMonsterLevel(ChapterCsvData.dict[type.ToString()], battleNum);
        return NeededShare * ChapterCsvData.PowerOf(monster, level, monster.life);
    }

    /// <summary>Who stands for a level.</summary>
    public string GetMonsterTemplateName(int battleNum, int waveIdx)
    {
        if (type is Type.Arcade or Type.Vr)
            return type == Type.Arcade ? "Poltergeist" : "CubeGolem";

        // Levels borrow the monsters of chapters 1 to 9, four levels to a chapter, starting over
        // at 21 and 49. Level 25 gives step 4, so chapter 2; level 85 gives step 36, which wraps
        // round to chapter 1.
        var step = battleNum switch { <= 20 => battleNum, <= 48 => battleNum - 20, _ => battleNum - 48 } - 1;
        var stages = ChapterCsvData.dictList[step / StagesOfChapter % BorrowedChapters + 1];
        // Every second stage is used, index 0, 2, 4 or 6. Dungeon picks it by level, so level 60
        // (step 11) takes index 6 of chapter 3; the other modes pick it by wave.
        return stages[2 * (type == Type.Dungeon ? step % StagesOfChapter : waveIdx)].mobId1;
    }

    public override void OnClickStart()
    {
        if (!BattleDoor.IsOpen())
            return;

        // Guild defense asks for no power.
        var need = type == Type.GuildDefense ? 0 : NeedPower(currentNum);
        // Power equal to the need is enough. The test is skipped only while an input system exists
        // and has its flag set.
        if (need > Player.Power && InputSystem.instance is not { ignoreTabNeedChapterNum: true })
        {
            AlertUI.instance?.ShowAlert(LocalizeString.Format("전투력이 부족합니다.\n필요 전투력 : {0}".LC(), NumberHelper.GetNumString(need)));
            return;
        }
        if (!CheckTicket())
            return;

        if (type == Type.Defense)
            popupBattleStart?.SetNum(currentNum);
        else
            BattleDoor.Enter(type, currentNum, PopupBattleStart.Type.Challenge);
    }

    public bool CheckTicket() => BattleDoor.CheckTicket(type);

    /// <summary>Only what was won once can be swept.</summary>
    public override void OnClickComplete()
    {
        // Asks for a cleared level and also a best reward above 0. Guild defense is turned away
        // whatever its record.
        if (type != Type.GuildDefense && Mode.BestNum > 0 && Player.GetBattleBestInfo(type.ToString()) is { bestReward: > 0 })
            popupBattleSweep?.SetType(type);
        else
            AlertUI.instance?.ShowAlert("먼저 클리어해야 소탕할 수 있습니다.".LC());
    }

    public void OnClickRanking() => popupRanking?.Show(currentNum);

    /// <summary>
    /// Sets the labels to unranked first, so they stay that way when the reply brings no rank of 1
    /// or more.
    /// </summary>
    void AskRank()
    {
        (textRankRecord!.Text, textMyRank!.Text) = ("", "순위 미등록".LC());
        RankingLook.Ask("/defenseMyRank", new JSONObject { ["defenseNum"] = currentNum }, reply =>
        {
            if (reply.GetFieldInt("myRank") is not (>= 1 and var rank))
                return;

            textRankRecord.Text = Seconds(reply.GetFieldFloat("recordTime"));
            textMyRank.Text = LocalizeString.Format("{0}위".LC(), rank);
        });
    }
}
