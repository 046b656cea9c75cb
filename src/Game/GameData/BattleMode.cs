using Mission = Orvantis.Game.QuestCsvData.Mission;
using Reward = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

/// <summary>What a battle mode pays, asks for and counts.</summary>
/// <param name="Ticket">Field of its keys in the record.</param>
/// <param name="Faces">Monsters on its pictures.</param>
sealed record BattleMode(string Name, Reward Pays, string Ticket, Reward TicketType, Mission Mission, string Faces)
{
    /// <summary>In the order of <see cref="BattlePanel.Type"/>.</summary>
    static readonly BattleMode?[] all =
    [
        new("지하 상가", Reward.cpu, "arcadeTicket", Reward.arcadeTicket, Mission.clearArcade, "Poltergeist Poltergeist Poltergeist")
        {
            Num = "arcadeNum", NeedChapter = OpensAfter.Arcade, Seconds = GameConst.BattleArcadeTime, Minimum = GameConst.BattleMinClearKillCount,
            DropUp = AttributeType.arcadeDropUp, StatBonus = AttributeType.arcadeStatBonus, DayCounter = "arcadeDay", Log = ("컴퓨터 부품", "지하 상가 열쇠"),
        },
        new("가상 공간", Reward.powerCoin, "vrTicket", Reward.vrTicket, Mission.clearVr, "CubeGolem Cube CubeMachine")
        {
            Num = "vrNum", NeedChapter = OpensAfter.Vr, Seconds = GameConst.BattleVrTime, Minimum = GameConst.BattleMinClearKillCount,
            DropUp = AttributeType.vrDropUp, StatBonus = AttributeType.vrStatBonus, DayCounter = "vrDay", Log = ("해탈석", "가상 공간 열쇠"),
        },
        new("던전", Reward.quantum, "dungeonTicket", Reward.dungeonTicket, Mission.clearDungeon, "Outlaw")
        {
            Num = "dungeonNum", NeedChapter = OpensAfter.Dungeon, Seconds = GameConst.BattleDungeonTime, Minimum = GameConst.BattleMinClearKillCount,
            DropUp = AttributeType.dungeonDropUp, StatBonus = AttributeType.dungeonStatBonus, DayCounter = "dungeonDay", Log = ("양자 에너지", "던전 열쇠"),
        },
        new("방어전", Reward.abilityCoin, "defenseTicket", Reward.defenseTicket, Mission.clearDefense, "Slime")
        {
            Num = "defenseNum", NeedChapter = OpensAfter.Defense, Minimum = GameConst.BattleDefenseMinClearWave,
            DropUp = AttributeType.defenseDropUp, StatBonus = AttributeType.defenseStatBonus, DayCounter = "defenseDay", Log = ("어빌리티 티켓", "방어전 열쇠"),
        },
        new("월드 보스", Reward.darkMatter, "bossTicket", Reward.bossTicket, Mission.enterBoss, "WorldBoss")
        {
            NeedChapter = OpensAfter.Boss, Seconds = GameConst.BattleBossTime, StatBonus = AttributeType.bossStatBonus,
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
}
