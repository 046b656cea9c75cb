/*
 * Fills one line-up slot: SetCharacter finds the portrait by id, writes the level as in "Lv.12"
 * and holds on to the attributes.
 */
namespace Orvantis.Game;

/// <summary>A fighter's place in a line-up.</summary>
public sealed class BattleCharacterItem : Component
{
    public Image imageCharacter;
    public Label textLevel;
    public AttributeContainer? attr;

    public void SetCharacter(string uniqueId, int level, AttributeContainer attr)
    {
        imageCharacter.Sprite = CharacterIconSystem.GetIllust(uniqueId);
        textLevel.Text = $"Lv.{level}";
        this.attr = attr;
    }
}
