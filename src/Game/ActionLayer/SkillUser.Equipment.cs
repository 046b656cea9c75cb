/*
 * Fills equippedSkills from the skill container and keeps the lasting effects of passive and
 * unique skills. SetEquipState has to run before ApplyPassives, which looks for the passives in
 * equippedSkills. Unique effects of a hero are remembered in applyedUniqueSkills, so that
 * DeapplyUniqueSkills can end them before others are applied. Monsters take another way:
 * ApplyUniqueSkills leads them to ProtectStrongMonster, which depends on the stage.
 */
namespace Orvantis.Game;

// Which skills he has, and what they do for him all the time.
public sealed partial class SkillUser
{
    const int DungeonOffset = 200, UniqueEvery = 10;
    const float StandardHeight = 1.6f;

    /// <summary>First stage on which ordinary monsters know the skills from the fourth on.</summary>
    static readonly int[] stageOfSkill = [0, 0, 0, 61, 141, 221, 301, 381];

    /// <summary>By grade of the hero.</summary>
    public SkillEffectDuration?[] uniqueSkills = [];

    readonly List<CreatedStuff> applyedUniqueSkills = [];

    static int Chapter => User.instance?.userInfo.currentChapterNum ?? 0;

    public int GetTotalCost() => skillContainer.At(1)?.cost ?? 0;

    /// <summary>As many skills as he has grades; a clone has one.</summary>
    public int GetTotalSkillLevel() =>
        skillContainer.skills.Take(isClone ? 1 : attr?.characterInfo?.grade ?? 0).Sum(static skill => skill.Alive()?.level ?? 0);

    /// <summary>Only takes the place of another; animations of the new one are not passed on.</summary>
    public void SetSkill(Skill skill, int index)
    {
        if (skillContainer.At(index) is not { } old)
            return;

        // Unhooks the old skill before its place is overwritten, since OnDestroy reaches only
        // skills still in the container. equippedSkills is refilled by SetEquipState, not here.
        Leave(old);
        skillContainer.skills[index] = skill;
        Follow(skill);
    }

    public void SetEquipState()
    {
        Array.Clear(equippedSkills);
        var isMonster = attr is { isMonster: true };
        var knowsAll = !isMonster || attr!.csvData is { rank: Rank.legend };
        // A dungeon counts as a stage beyond 200: dungeon 5 gives 205, enough for the fifth skill
        // (141) but not for the sixth (221).
        var stage = StageSystem.instance is { currentDungeonNum: > 0 and var dungeon } ? dungeon + DungeonOffset : Chapter;
        for (var i = 0; i < skillContainer.skills.Length; i++)
        {
            if (skillContainer.At(i) is not { } skill)
                continue;

            (skill.skillNum, skill.isEquipped, skill.level) = (i + 1, true, 1);
            // Passive skills and those past the end of the table are not held back. One that is
            // held back has its number and level all the same.
            if (!knowsAll && skill.type != SkillType.Passive && i < stageOfSkill.Length && stage < stageOfSkill[i])
                continue;

            // Fills from place 11 downwards while SearchSkill walks up from 0, so later skills are
            // asked first and the first skill last. Three skills lie at 11, 10 and 9. A skill that
            // finds no free place is left out.
            var place = Array.FindLastIndex(equippedSkills, static held => held is null);
            if (place >= 0)
                equippedSkills[place] = skill;
        }
    }

    public void ApplyPassives()
    {
        foreach (var skill in equippedSkills)
            if (skill.Alive() is { type: SkillType.Passive } passive)
            {
                // Taken off first, so that calling again does not apply a passive twice in a row.
                passive.DeapplyPassive();
                passive.ApplyPassive();
            }
        DeapplyUniqueSkills();
        ApplyUniqueSkills();
    }

    public void DeapplyPassives()
    {
        foreach (var skill in equippedSkills)
            if (skill.Alive() is { type: SkillType.Passive } passive)
                passive.DeapplyPassive();
        DeapplyUniqueSkills();
    }

    public void ApplyUniqueSkills()
    {
        // A hero of grade 3 takes uniqueSkills[2] and rank 2; grade 0 asks for index -1, which
        // ElementAtOrDefault answers with null.
        if (attr is { isMonster: true })
            ProtectStrongMonster();
        else if (attr?.characterInfo is { grade: var grade } && uniqueSkills.ElementAtOrDefault(grade - 1).Alive()?.Get<CreatedStuff>() is { } template)
        {
            var use = new SkillUseInfo
            {
                skillName = Name,
                skillTypeNotUse = SkillType.Unique,
                rank = grade - 1,
                rangeType = RangeType.Melee,
                isPassive = true,
            };
            if (CreateUniqueSkillEffect(SceneObject, template, use) is { } created)
                applyedUniqueSkills.Add(created);
        }
    }

    /// <summary>Every tenth stage, in turn against blows and against magic.</summary>
    void ProtectStrongMonster()
    {
        if (attr!.csvData is not { rank: Rank.epic } || StageSystem.instance is not { currentDungeonNum: <= 0 } stage
            || stage.IsInfinityMode() || Chapter % UniqueEvery != 0)
            return;

        // Stage 20 is magical and stage 30 physical, because 30 leaves 10 when divided by 20.
        var isMagical = Chapter % (2 * UniqueEvery) == 0;
        var use = new SkillUseInfo
        {
            skillName = isMagical ? "magicalProtect" : "physicalProtect",
            skillTypeNotUse = SkillType.Special,
            rangeType = RangeType.Any,
        };
        var template = isMagical ? stage.magicalProtectSkillEffectTemplate : stage.physicalProtectSkillEffectTemplate;
        if (template is null || CreateUniqueSkillEffect(SceneObject, template, use)?.SceneObject.Children is not [var sight, ..])
            return;

        // Follows the height by half: 3.2 gives 1.5 and 0.8 gives 0.75, while 1.6 or no Solid
        // gives 1.
        var size = 1 - 0.5f * (1 - (Get<Solid>()?.Height ?? StandardHeight) / StandardHeight);
        sight.LocalScale = new(size);
        sight.LocalPosition *= new Vector3(1, size, 1);
    }

    public void DeapplyUniqueSkills()
    {
        foreach (var created in applyedUniqueSkills)
            foreach (var component in created.Alive()?.SceneObject.Components ?? [])
                if (component is SkillEffectDuration effect)
                    effect.End();
        applyedUniqueSkills.Clear();
    }

    /// <summary>Null when nothing of it can work on him.</summary>
    static CreatedStuff? CreateUniqueSkillEffect(SceneObject creator, CreatedStuff template, SkillUseInfo use) =>
        AttributeContainer.Bind(template.SceneObject, effect => effect.CanApply(creator), effect => effect.Init(creator, creator, creator, use))
            ?.Get<CreatedStuff>();
}
