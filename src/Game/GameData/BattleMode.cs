using Mission = Orvantis.Game.QuestCsvData.Mission;
using Reward = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

/// <summary>What a battle mode pays, asks for and counts.</summary>
/// <param name="Ticket">Field of its keys in the record.</param>
/// <param name="Faces">Monsters on its pictures.</param>
sealed record BattleMode(string Name, Reward Pays, string Ticket, Reward TicketType, Mission Mission, string Faces)
{
    const float AskAgain = 0.1f;

    /// <summary>In the order of <see cref="BattlePanel.Type"/>.</summary>
    static readonly BattleMode?[] all =
    [
        new("지하 상가", Reward.cpu, "arcadeTicket", Reward.arcadeTicket, Mission.clearArcade, "Poltergeist Poltergeist Poltergeist")
        {
            Num = "arcadeNum", NeedChapter = 10900, Seconds = GameConst.BattleArcadeTime, Minimum = GameConst.BattleMinClearKillCount,
            DropUp = AttributeType.arcadeDropUp, StatBonus = AttributeType.arcadeStatBonus, DayCounter = "arcadeDay", Log = ("컴퓨터 부품", "지하 상가 열쇠"),
        },
        new("가상 공간", Reward.powerCoin, "vrTicket", Reward.vrTicket, Mission.clearVr, "CubeGolem Cube CubeMachine")
        {
            Num = "vrNum", NeedChapter = 20500, Seconds = GameConst.BattleVrTime, Minimum = GameConst.BattleMinClearKillCount,
            DropUp = AttributeType.vrDropUp, StatBonus = AttributeType.vrStatBonus, DayCounter = "vrDay", Log = ("해탈석", "가상 공간 열쇠"),
        },
        new("던전", Reward.quantum, "dungeonTicket", Reward.dungeonTicket, Mission.clearDungeon, "Outlaw")
        {
            Num = "dungeonNum", NeedChapter = 21500, Seconds = GameConst.BattleDungeonTime, Minimum = GameConst.BattleMinClearKillCount,
            DropUp = AttributeType.dungeonDropUp, StatBonus = AttributeType.dungeonStatBonus, DayCounter = "dungeonDay", Log = ("양자 에너지", "던전 열쇠"),
        },
        new("방어전", Reward.abilityCoin, "defenseTicket", Reward.defenseTicket, Mission.clearDefense, "Slime")
        {
            Num = "defenseNum", NeedChapter = 30500, Minimum = GameConst.BattleDefenseMinClearWave,
            DropUp = AttributeType.defenseDropUp, StatBonus = AttributeType.defenseStatBonus, DayCounter = "defenseDay", Log = ("어빌리티 티켓", "방어전 열쇠"),
        },
        new("월드 보스", Reward.darkMatter, "bossTicket", Reward.bossTicket, Mission.enterBoss, "WorldBoss")
        {
            NeedChapter = 24100, Seconds = GameConst.BattleBossTime, StatBonus = AttributeType.bossStatBonus,
            DayCounter = "bossDay", Log = ("암흑물질", "월드 보스 열쇠"),
        },
        new("길드 전투", Reward.guildCoin, "guildBattleTicket", Reward.guildBattleTicket, Mission.clearGuildBattle, "GuildBoss")
        {
            Seconds = GameConst.BattleGuildTime, Log = ("길드코인", "길드 전투 입장권"),
        },
        null,
        new("길드 방어전", Reward.guildCoin, "guildDefenseTicket", Reward.guildBattleTicket, Mission.clearGuildDefense, "Slime")
        {
            Num = "guildDefenseNum", Log = ("길드 코인", "길드 방어전 입장권"),
        },
    ];

    static readonly Dictionary<string, BattleMode> named = Enum.GetValues<BattlePanel.Type>()
        .Where(static type => all[(int)type] is not null).ToDictionary(static type => type.ToString(), static type => all[(int)type]!);

    /// <summary>None for the satellites, who have a screen of their own.</summary>
    public static BattleMode? Find(BattlePanel.Type type) => all[(int)type];

    /// <summary>The mode whose chapter has that id; none for the field and for satellites.</summary>
    public static BattleMode? Find(string? uniqueId) => uniqueId is null ? null : named.GetValueOrDefault(uniqueId);

    public static BattleMode Of(BattlePanel.Type type) => all[(int)type]!;

    /// <summary>Field of the best level that was cleared.</summary>
    public string Num { get; init; } = "";

    /// <summary>Opens after that stage.</summary>
    public int NeedChapter { get; init; }

    /// <summary>0 where waves end it.</summary>
    public float Seconds { get; init; }

    /// <summary>Kills or waves that clear it; what comes after them pays a bonus.</summary>
    public int Minimum { get; init; }

    public AttributeType DropUp { get; init; }

    /// <summary>Makes the hero stronger there.</summary>
    public AttributeType? StatBonus { get; init; }

    /// <summary>Counts today's first box.</summary>
    public string? DayCounter { get; init; }

    /// <summary>How the server's log calls them.</summary>
    public (string Currency, string Ticket) Log { get; init; }

    public int Tickets => RecordFields.Ints[Ticket](User.instance.userInfo);
    public int BestNum => RecordFields.Ints[Num](User.instance.userInfo);

    public static string NameOf(BattlePanel.Type type) => LevelManager.GetKoStr(type.ToString())!;

    /// <summary>Says so when there is no key.</summary>
    public static bool CheckTicket(BattlePanel.Type type, int count = 1)
    {
        if (count > 0 && Find(type) is { } mode && mode.Tickets >= count)
            return true;

        AlertUI.instance?.ShowAlert("입장권이 부족합니다.".LC());
        return false;
    }

    public static bool IsDoorOpen() => LevelManager.Instance is { banTeleport: false } && !IsInBattle();

    /// <summary>Nobody enters a battle out of another one.</summary>
    static bool IsInBattle()
    {
        if (LevelManager.Instance.currentChapterData is not { chapter: >= Modes.First })
            return false;

        AlertUI.instance?.ShowAlert("지금은 입장할 수 없습니다.".LC());
        return true;
    }

    /// <summary>The server's answer took its time: the hero may be fighting elsewhere by now, or on his way, which he ends first.</summary>
    public static void Enter(BattlePanel.Type type, int battleNum, PopupBattleStart.Type startType)
    {
        if (IsInBattle())
            return;
        if (LevelManager.Instance.banTeleport)
        {
            zv.delayCallIgnoreTimeScale(AskAgain, () => Enter(type, battleNum, startType));
            return;
        }

        GotoUtil.Instance?.CloseAllframes();
        GotoUtil.Instance?.menu.SetOnImmediate(false); // it would lie over the fight
        LevelManager.Instance.TeleportByUI(ChapterCsvData.dict[type.ToString()], battleNum, battleStartType: startType);
    }
}
