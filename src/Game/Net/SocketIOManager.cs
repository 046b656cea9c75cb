namespace Orvantis.Game;

/// <summary>The open line on which the server tells what changed on its side.</summary>
public sealed partial class SocketIOManager : Component
{
    public static SocketIOManager instance;
    public bool use_socketio = true;

    public event Action? eventConnected { add { } remove { } }
    public event Action? eventDisconnected { add { } remove { } }

    /// <summary>Who waits for the guild battle.</summary>
    public event Action<JSONObject>? eventGuildBattleRoomInfo { add { } remove { } }

    /// <summary>Seconds until it starts.</summary>
    public event Action<int>? eventGuildBattleRoomCountDown { add { } remove { } }

    /// <summary>First member and the key of the room.</summary>
    public event Action<int, string>? eventGuildBattleRoomStart { add { } remove { } }

    public bool IsConnected => throw null!;

    /// <summary>Dropped while the line is closed.</summary>
    public void Emit(string eventName, JSONObject data) => throw null!;
    public void EmitWithAckCallback(string eventName, JSONObject data, Action<JSONObject> callback) => throw null!;

    /// <summary>For good: nothing opens it again in this scene.</summary>
    public void Disconnect() => throw null!;
}
