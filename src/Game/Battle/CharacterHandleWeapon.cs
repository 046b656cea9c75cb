namespace Orvantis.Game;

/// <summary>The seven skill slots of a hero: six of the current page, and the satellite's.</summary>
public partial class CharacterHandleWeapon : CharacterAbility
{
    /// <summary>Slot n stands at n - 1; the last place stays empty.</summary>
    public Weapon?[] Skills = new Weapon?[8];
    public SceneObject? WeaponAttachment, ProjectileSpawn;

    /// <summary>The skill that runs.</summary>
    public Weapon? CurrentSkill { get; set; }

    public void InitSkill(string? skillId, int idx) => throw null!;
    public void SetupForAI(BattleUserInfo battleUserInfo) => throw null!;
    public void SkillStart(int skillNum, int seedForRandomShot) => throw null!;
    public void SkillStop(int skillNum) => throw null!;
    public void SkillInputStop(int skillNum) => throw null!;
    public void SkillStartForAI(int shootNum) => throw null!;
    public void SkillStopForAI(int shootNum) => throw null!;
    public bool IsInput() => throw null!;
}
