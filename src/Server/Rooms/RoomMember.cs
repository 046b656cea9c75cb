using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>A player's connection to the rooms, and his place in one.</summary>
public sealed class RoomMember(Line line, int userIdx)
{
    public int UserIdx => userIdx;
    public Room? Room { get; set; }
    public bool IsInLobby { get; set; }

    /// <summary>His number in the room, never used twice there.</summary>
    public int Number { get; set; }
    public string Name { get; set; } = "";
    public JsonObject Properties { get; set; } = [];

    public bool IsPaused => Properties.Flag("Paused");

    public void Send(byte[] command) => line.Send(command);
    public void Send(params JsonNode?[] command) => line.Send(Json.Write(new JsonArray(command)));
    public void Close() => line.Close();

    public JsonArray Describe() => new(Number, Name, Properties.DeepClone(), userIdx);
}
