namespace Orvantis.Game;

/// <summary>The skills of one character; the first is his plain attack, and places may be empty.</summary>
public sealed record SkillContainer
{
    public Skill?[] skills = [];

    public Skill? At(int index) => index >= 0 && index < skills.Length ? skills[index].Alive() : null;
}
