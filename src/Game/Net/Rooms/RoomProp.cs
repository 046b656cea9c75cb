namespace Orvantis.Game;

/// <summary>Properties of a room; the lobby shows them too.</summary>
public enum RoomProp { WaveIdx }

/// <summary>Properties of a member.</summary>
public enum PlayerProp { Paused, PausedPosition, EquippedCostumes, pNr, GuildName, GuildMarkIdx, CalledTitleKey }
