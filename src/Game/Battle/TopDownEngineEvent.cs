/*
 * Defines the battle-wide event and its kinds. Trigger packs a kind and an optional character into
 * one value and raises it on the bus, so listeners tell kinds apart by EventType.
 */
namespace Orvantis.Game;

public enum TopDownEngineEventTypes
{
    LevelStart, LevelComplete, LevelEnd, Pause, UnPause, PlayerDeath, SpawnComplete, RespawnStarted, RespawnComplete, StarPicked, GameOver,
    CharacterSwap, CharacterSwitch, Repaint, TogglePause, MonsterDeath,
}

/// <summary>Something that the whole battle hears of.</summary>
public record struct TopDownEngineEvent(TopDownEngineEventTypes EventType, Character? OriginCharacter)
{
    public static void Trigger(TopDownEngineEventTypes eventType, Character? originCharacter) => Bus<TopDownEngineEvent>.Raise(new(eventType, originCharacter));
}
