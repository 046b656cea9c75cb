namespace Orvantis.Game;

/// <summary>The lobby of the boss battles.</summary>
public partial class BattleBossPanel : Component
{
    /// <summary>First member and key of the guild's room, once its battle starts.</summary>
    public static string guildBattleRoomKey = "";

    /// <summary>The others wait no longer.</summary>
    public static bool roomStarted;
}
