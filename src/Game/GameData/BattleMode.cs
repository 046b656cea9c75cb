using Mission = Orvantis.Game.QuestCsvData.Mission;
using Reward = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

/// <summary>What a battle mode pays, asks for and counts.</summary>
/// <param name="Ticket">Field of its keys in the record.</param>
/// <param name="Num">Field of the best level that was cleared.</param>
/// <param name="Faces">Monsters on its pictures.</param>
/// <param name="NeedChapter">Opens after that stage.</param>
sealed record BattleMode(Reward Pays, string Ticket, Reward TicketType, Mission Mission, string Faces, string Num = "", AttributeType DropUp = default, int NeedChapter = 0)
{
    /// <summary>In the order of <see cref="BattlePanel.Type"/>.</summary>
    static readonly BattleMode?[] all =
    [
        new(Reward.cpu, "arcadeTicket", Reward.arcadeTicket, Mission.clearArcade, "Poltergeist Poltergeist Poltergeist", "arcadeNum", AttributeType.arcadeDropUp, 10900),
        new(Reward.powerCoin, "vrTicket", Reward.vrTicket, Mission.clearVr, "CubeGolem Cube CubeMachine", "vrNum", AttributeType.vrDropUp, 20500),
        new(Reward.quantum, "dungeonTicket", Reward.dungeonTicket, Mission.clearDungeon, "Outlaw", "dungeonNum", AttributeType.dungeonDropUp, 21500),
        new(Reward.abilityCoin, "defenseTicket", Reward.defenseTicket, Mission.clearDefense, "Slime", "defenseNum", AttributeType.defenseDropUp, 30500),
        new(Reward.darkMatter, "bossTicket", Reward.bossTicket, Mission.enterBoss, "WorldBoss", NeedChapter: 24100),
        new(Reward.guildCoin, "guildBattleTicket", Reward.guildBattleTicket, Mission.clearGuildBattle, "GuildBoss"),
        null,
        new(Reward.guildCoin, "guildDefenseTicket", Reward.guildBattleTicket, Mission.clearGuildDefense, "Slime", "guildDefenseNum"),
    ];

    static readonly Dictionary<string, BattleMode> named = Enum.GetValues<BattlePanel.Type>()
        .Where(static type => all[(int)type] is not null).ToDictionary(static type => type.ToString(), static type => all[(int)type]!);

    /// <summary>None for the satellites, who have a screen of their own.</summary>
    public static BattleMode? Find(BattlePanel.Type type) => all[(int)type];

    /// <summary>The mode whose chapter has that id; none for the field and for satellites.</summary>
    public static BattleMode? Find(string? uniqueId) => uniqueId is null ? null : named.GetValueOrDefault(uniqueId);

    public static BattleMode Of(BattlePanel.Type type) => all[(int)type]!;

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

    /// <summary>Nobody enters a battle out of another one.</summary>
    public static bool IsDoorOpen()
    {
        if (LevelManager.Instance is not { banTeleport: false } level)
            return false;
        if (level.currentChapterData is not { chapter: >= Modes.First })
            return true;

        AlertUI.instance?.ShowAlert("지금은 입장할 수 없습니다.".LC());
        return false;
    }

    public static void Enter(BattlePanel.Type type, int battleNum, PopupBattleStart.Type startType)
    {
        GotoUtil.Instance?.CloseAllframes();
        GotoUtil.Instance?.menu.SetOnImmediate(false); // it would lie over the fight
        LevelManager.Instance.TeleportByUI(ChapterCsvData.dict[type.ToString()], battleNum, battleStartType: startType);
    }
}
