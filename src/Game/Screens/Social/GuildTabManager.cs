/*
 * Holds one shared flag, true from the start.
 */
namespace Orvantis.Game;

public sealed class GuildTabManager : Component
{
    public static bool showGuildBattle = true;
}
