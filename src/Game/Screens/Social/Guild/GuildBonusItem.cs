/*
 * Shows one guild bonus and, for a vote buff, sells votes for it. SetCsvData must come after the
 * build, as it writes into the labels made there. RefreshVoteBonus draws the shared votes,
 * RefreshBuffTime the player's own running time, and both end up in RefreshMarks for lock, check
 * and button look. For vote buffs, player events and OnFrame call these again; level bonuses are
 * redrawn only through RefreshMarks from outside.
 */
namespace Orvantis.Game;

/// <summary>One bonus of the guild. A vote buff works for all once it has its votes, and for each voter a minute a vote.</summary>
public sealed partial class GuildBonusItem : Component
{
    /// <summary>
    /// Guild coins for one vote.
    /// </summary>
    const int Price = 1;

    public Label textLevel, textBonus;
    public Label? textVoteBonus, textVoteBonusTime, textVoteCount;
    public Image? imageVoteGauge;
    public SceneObject objectLock, objectApplyed;

    /// <summary>Only on vote buffs.</summary>
    public Button? buttonVote;
    public GuildBonusCsvData csvData;
    public string dateKey = "";

    static User Player => User.instance;

    string Bonus => LocalizeString.Format(csvData.desc, csvData.stat1Value);
    /// <summary>
    /// The guild's votes lie in a list by the idx of the bonus; no guild, no list or an idx beyond
    /// its end counts as 0.
    /// </summary>
    int Votes => Player.guildInfo?.buffs?.ElementAtOrDefault(csvData.idx) ?? 0;
    int MostVotes => Player.GetGuildBuffMaxCount(csvData.idx);
    /// <summary>
    /// The stored date is the end of the buff, compared with the server's time; a missing record or
    /// key means not running.
    /// </summary>
    bool IsVoteRunning => Player.userInfo?.myDateTimes?.TryGetValue(dateKey, out var until) == true && Player.modServerTime < until;

    public override void OnCreate()
    {
        if (buttonVote is null)
            return;

        buttonVote.Clicked.Add(OnClickVote);
        Player.eventChangeGuildInfo += OnChangeGuildInfo;
        Player.eventChangeGuildBuff += OnChangeGuildBuff;
        Player.eventChangeMyDateTimes += OnChangeMyDateTimes;
    }

    public void SetCsvData(GuildBonusCsvData row)
    {
        csvData = row;
        textLevel.Text = GuildTexts.Level(row.level);
        if (buttonVote is null)
        {
            textBonus.Text = Bonus;
            return;
        }
        // The key of this buff in myDateTimes: idx 3 gives "gbuff_3".
        dateKey = $"gbuff_{row.idx}";
        RefreshVoteBonus();
        RefreshBuffTime();
    }

    /// <summary>Level bonuses work at once, vote buffs while they have their votes.</summary>
    public void RefreshMarks(GuildInfo? guild)
    {
        // A bonus of level 5 is locked in a guild of level 4 and open from level 5 on. Without a
        // guild neither mark shows.
        objectLock.Active = guild is not null && csvData.level > guild.level;
        objectApplyed.Active = guild is not null && csvData.level <= guild.level && (buttonVote is null || Player.IsActiveGuildBuff(csvData));
        // Locked or full comes first, then whether the coins suffice. This sets the look alone;
        // OnClickVote checks for itself.
        if (buttonVote?.Get<ButtonLook>() is { } look)
            look.Kind = objectLock.Active || Votes >= MostVotes ? ButtonKind.Done : Player.userInfo?.guildCoin >= Price ? ButtonKind.Aim : ButtonKind.Other;
    }

    public void RefreshVoteBonus()
    {
        var (count, most) = (Votes, MostVotes);
        var line = LocalizeString.Format("활성화 효과 : {0}".LC(), Bonus);
        (textBonus.Text, textBonus.Color) = (line, count < most ? Palette.Faded : Palette.Good);
        // The voter's own lines show only while votes are missing, since at the full count the
        // buff works for all. RefreshBuffTime reads this state to know whether it has anything to
        // draw.
        textVoteBonus!.SceneObject.Active = textVoteBonusTime!.SceneObject.Active = count < most;
        textVoteCount!.Text = $"{count}/{most}";
        // The cast keeps the fraction: 3 of 10 fills 0.3, where whole numbers would give 0.
        imageVoteGauge!.Fill = (float)count / most;
        RefreshMarks(Player.guildInfo);
    }

    public void RefreshBuffTime()
    {
        RefreshMarks(Player.guildInfo);
        if (!textVoteBonus!.SceneObject.Active)
            return;

        var isRunning = IsVoteRunning;
        textVoteBonus.Text = LocalizeString.Format("투표 효과(개당 1분) : {0}".LC(), Bonus);
        textVoteBonus.Color = isRunning ? Palette.Good : Palette.Faded;
        textVoteBonusTime!.SceneObject.Active = isRunning;
        if (!isRunning)
            return;

        // The key is there, because IsVoteRunning has just found it. Above one minute no decimals
        // are shown, below it one, so that 30 seconds read as 0.5.
        var minutes = (Player.userInfo.myDateTimes[dateKey] - Player.modServerTime).TotalSeconds / 60;
        textVoteBonusTime.Text = LocalizeString.Format("(남은 시간 : {0}분)".LC(), minutes.ToStringLC(minutes > 1 ? "N0" : "N1"));
    }

    public override void OnFrame()
    {
        // Redrawn each frame as long as the key exists, also past its end, which is how the time
        // line goes away when the time runs out.
        if (buttonVote is not null && Player.userInfo?.myDateTimes?.ContainsKey(dateKey) == true)
            RefreshBuffTime();
    }

    void OnChangeGuildInfo(GuildInfo? guild)
    {
        RefreshVoteBonus();
        RefreshBuffTime();
    }

    void OnChangeGuildBuff(int idx, int count)
    {
        if (idx == csvData.idx)
            RefreshVoteBonus();
    }

    void OnChangeMyDateTimes(string key)
    {
        if (key == dateKey)
            RefreshBuffTime();
    }

    public void SetButtonsInteractable(bool value) => buttonVote?.Interactable = value;

    public void OnClickVote()
    {
        if (Player.guildInfo is not { } guild)
            return;

        // The first reason that fits is the one told: too low a guild level hides a lack of coins,
        // and that hides a full count.
        var refusal = guild.level < csvData.level ? "길드 레벨이 부족합니다."
            : Player.userInfo.guildCoin < Price ? "길드 코인이 부족합니다."
            : Votes >= MostVotes ? "더 이상 투표할 수 없습니다." : null;
        if (refusal is not null)
            AlertUI.instance?.ShowAlert(refusal.LC());
        else
            PopupShopConfirm.instance?.SetItemAndPrice(csvData, Bonus, Price, TextReward.IconOf(QELReward.Type.guildCoin), false, Vote);
    }

    void Vote(int count)
    {
        // Locked until the answer, so that a second vote can't be sent meanwhile.
        SetButtonsInteractable(false);
        SocialRequest.Send("/voteGuildBuff", new() { ["count"] = count, ["buffIdx"] = csvData.idx }, _ =>
        {
            // Coins are taken off only in the reply: 3 votes cost 3 × Price. What is left goes
            // into the note below.
            var left = Player.Spend(nameof(UserInfo.guildCoin), count * Price);
            User.Note("길드", "길드 정보", "길드 혜택2", csvData.level.ToString(), "길드 코인", left, -count, count: count);
            Player.AddQuestCount(QuestCsvData.Mission.voteGuildBenefit2, count, null);
        }, answered: () => SetButtonsInteractable(true), failure: "길드 혜택 투표 인터넷 연결 실패.");
    }
}
