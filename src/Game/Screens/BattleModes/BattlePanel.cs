/*
 * Runs the lobby of the modes that are played level by level. The level is currentNum, counted
 * from 1 and held to at most one above the best cleared level. Prepare reads it from the
 * preferences whenever the lobby shows itself, the arrows write it there through Choose, and
 * RefreshInfo redraws everything from it. News about the record or the list of battles of this
 * mode goes through OnShow, which runs Prepare before RefreshInfo.
 */
namespace Orvantis.Game;

/// <summary>The lobby of a battle mode with levels: what a level asks and pays, and what the hero takes along.</summary>
public sealed partial class BattlePanel : BattleLobbyPanel
{
    /// <summary>The battle modes; each has its place in the lists of the record, and its chapter is named like it.</summary>
    public enum Type { Arcade, Vr, Dungeon, Defense, Boss, Guild, Satellite, GuildDefense }

    /// <summary>
    /// A wave of Defense pays as much as ten monsters of its level.
    /// </summary>
    const int WavePay = 10;

    public Type type;
    public Button buttonPrev, buttonNext;
    public Button? buttonRanking;
    public PopupBattleStart? popupBattleStart;
    public PopupBattleRanking? popupRanking;
    public Label textNeedPower, textBattleNum, textLimitTime, textKillReward;

    /// <summary>A guild's defense keeps no record.</summary>
    public Label? textKillNum, textBestReward;
    public Label? textMyRank, textRankRecord;
    public int currentNum = 1;

    protected override Type ModeType => type;
    protected override int MaxTickets => GameConst.GuildDefenseMaxTicket;
    /// <summary>
    /// Each mode remembers its own level, for example under currentArcadeNum.
    /// </summary>
    string ChosenLevel => $"current{type}Num";

    public override void OnCreate()
    {
        base.OnCreate();
        buttonPrev.Clicked.Add(OnClickPrev);
        buttonNext.Clicked.Add(OnClickNext);
        buttonRanking?.Clicked.Add(OnClickRanking);
        Player.eventChangeBattleInfosFromCS += OnChangeBattleInfos;
    }

    /// <summary>Chooses a level, as far as the player has come; 0 leaves it.</summary>
    public void GotoNum(int battleNum)
    {
        // With a best level of 7, asking for 12 gives 8. A number of 0 or less keeps the level but
        // still redraws. The result is not written to the preferences, unlike a step with the
        // arrows.
        if (battleNum > 0)
            currentNum = type == Type.GuildDefense ? 1 : Math.Min(Mode.BestNum + 1, battleNum);
        RefreshInfo();
    }

    /// <summary>Turns to the level that was chosen last, or to the next one after a victory.</summary>
    protected override void Prepare()
    {
        var farthest = Mode.BestNum + 1;
        // Level 1 is the default when nothing is stored. Guild defense ignores the preferences and
        // stands at the level after its best.
        currentNum = type == Type.GuildDefense ? farthest : Preferences.GetInt(ChosenLevel, 1);
        // A stored 9 with a best level of 4 becomes 5, and is written back so that the next visit
        // starts from it.
        if (currentNum > farthest)
            Preferences.Set(ChosenLevel, currentNum = farthest);
    }

    public override void RefreshInfo()
    {
        if (type == Type.Defense)
            AskRank();
        textBattleNum.Text = LocalizeString.Format("{0}단계".LC(), currentNum.ToStringLC("N0"));
        (buttonPrev.Interactable, buttonNext.Interactable) = (currentNum > 1, Mode.BestNum >= currentNum);

        // Uses the same comparison as OnClickStart, so the red figure appears exactly when the
        // power falls short.
        var need = NeedPower(currentNum);
        textNeedPower.Text = LocalizeString.Format((need > Player.Power
            ? "<color=#3fc6f7>입장 가능 전투력 :</color><color=#ff2a2a> {0}</color>"
            : "<color=#3fc6f7>입장 가능 전투력 :</color><color=#acff2a> {0}</color>").LC(), NumberHelper.GetNumString(need));
        // Both kinds of defense are measured in waves, the other modes here in seconds.
        textLimitTime.Text = type switch
        {
            Type.Arcade => Seconds(GameConst.BattleArcadeTime),
            Type.Vr => Seconds(GameConst.BattleVrTime),
            Type.Dungeon => Seconds(GameConst.BattleDungeonTime),
            _ => LocalizeString.Format("{0}웨이브".LC(), GameConst.BattleDefenseMaxWave),
        };
        // Level 1 is entry 0 of the list; a level without an entry shows 0.
        if (textKillNum != null)
            textKillNum.Text = LocalizeString.Format((type == Type.Defense ? "{0}웨이브" : "{0}마리").LC(),
                (Player.BattleInfosOf(type.ToString())?.ElementAtOrDefault(currentNum - 1)?.killNum ?? 0).ToStringLC("N0"));
        textKillReward.Text = RewardOf(currentNum).ToStringLC("N0");
        if (textBestReward != null)
            textBestReward.Text = Player.GetBattleBestReward(type.ToString()).ToString(LocalizeString.Culture);
        // A dungeon level has a single monster, so the faces come from this level and the three
        // after it; level 5 looks at 5 to 8. In the other modes the step is 0 and the four waves
        // of this level are used.
        var step = type == Type.Dungeon ? 1 : 0;
        // Duplicates go before the limit, so that up to three different monsters are shown.
        var faces = Enumerable.Range(0, 4).Select(wave => GetMonsterTemplateName(currentNum + wave * step, wave)).Distinct().Take(3);
        picture.Show(ChapterCsvData.dict[type.ToString()].chapter, type is Type.Arcade or Type.Vr ? Mode.Faces : string.Join(' ', faces));
        loadout.RefreshInfo();
    }

    public void OnClickPrev() => Choose(Math.Max(1, currentNum - 1));
    /// <summary>
    /// The upper end is kept by RefreshInfo, which disables the button once the level is above the
    /// best one.
    /// </summary>
    public void OnClickNext() => Choose(currentNum + 1);

    void Choose(int level)
    {
        // Stored before anything redraws, because a later OnShow takes the level from the
        // preferences and would otherwise jump back.
        Preferences.Set(ChosenLevel, currentNum = level);
        RefreshInfo();
    }

    void OnChangeBattleInfos(string list)
    {
        // The name of the list carries the mode, such as myArcades, so changes to other modes are
        // passed over.
        if (list == $"my{type}s")
            OnShow();
    }

    protected override void OnUpdateUserInfoInt(string key, int value)
    {
        // A new best level can open the next one, so the level is prepared again and not merely
        // redrawn.
        if (key == Mode.Num)
            OnShow();
        // The base still has to see the key, because it updates the ticket label.
        base.OnUpdateUserInfoInt(key, value);
    }

    /// <summary>For one kill, or one wave.</summary>
    int RewardOf(int level) => type switch
    {
        Type.GuildDefense => LevelManager.Instance.GetGuildDefenseReward(level),
        Type.Defense => WavePay * Player.GetBattleMonsterReward(level, Mode.DropUp),
        _ => Player.GetBattleMonsterReward(level, Mode.DropUp),
    };

    /// <summary>
    /// Shows at most two decimals and drops trailing zeros: 30 stays 30, 12.5 stays 12.5.
    /// </summary>
    internal static string Seconds(float time) => LocalizeString.Format("{0}초".LC(), time.ToStringLC("0.##"));
}
