namespace Orvantis.Game;

/// <summary>Pictures by name.</summary>
public sealed class CharacterIconSystem : Component
{
    public static CharacterIconSystem? instance;
    public Sprite[] guildMarkSprites = [];

    public override void OnCreate() => instance = this;
}
