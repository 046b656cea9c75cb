/*
 * Plain data about rooms and their members, which RoomService fills from the server's commands.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Game;

/// <summary>A room, joined or listed in the lobby.</summary>
public sealed class Room
{
    public string Name { get; internal set; } = "";
    public int PlayerCount { get; internal set; }
    public int MaxPlayers { get; internal set; }
    public JsonObject CustomProperties { get; internal set; } = [];
}

/// <summary>A member of the room.</summary>
public sealed class RoomPlayer
{
    public int ActorNumber { get; internal set; }
    public int UserIdx { get; internal set; }
    public string NickName { get; internal set; } = "";
    public bool IsLocal { get; internal set; }
    /// <summary>
    /// Compared anew at each read, so it follows a change of master at once. Outside a room it is
    /// false, unlike RoomService.IsMasterClient, which is true there.
    /// </summary>
    public bool IsMasterClient => RoomService.MasterClient == this;
    public JsonObject CustomProperties { get; internal set; } = [];
}
