namespace Orvantis.Game;

/// <summary>A bar of seven skills: one page of six, and the satellite's.</summary>
public sealed partial class SkillUsePanel : Component
{
    /// <summary>Main shows the page in use, the others what the hero takes into that mode.</summary>
    public enum Type { Main, Arcade, Vr, Dungeon, Defense, Boss, Guild, Satellite, GuildDefense }

    public Type type;
    public CharacterAbilityButton[] slotButtons = [];
    public SkillButton[] skillButtons = [];

    /// <summary>The bonus line; a bar without the placeholder has none.</summary>
    public Item? equippedBestSkill;
    public SceneObject? emptyEquipped;
    public Label? textEquippedBonus;
    public bool init;
    public int selectedSlotIdx;
}
