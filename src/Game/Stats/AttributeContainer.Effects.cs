/*
 * Puts effects on characters, ends them, and carries effects and cooldowns across a change of
 * maps. CreateSkillEffect renews a running effect or, through BindOwn and Bind, makes a new copy
 * of the template; the room messages do the same work from names and view ids. Running effects are
 * looked up by name, so a copy must keep its template's name. The saving and resetting methods
 * share their lists with LevelManager, and the last group shortens cooldowns of the character's
 * skills and, in part, of its drone's.
 */
namespace Orvantis.Game;

// Buffs and debuffs live as children of the character that they act on, named after their template.
public partial class AttributeContainer
{
    const string EffectFolder = "SkillEffect/";

    /// <summary>Places an effect of this character on a target; one that runs there already starts afresh instead.</summary>
    public void CreateSkillEffect(SceneObject target, SceneObject template, int rank)
    {
        // Only a template with a duration of its own can be renewed; others get a new copy each
        // time. When Refresh renews nothing, a new copy is made as well.
        if (template.Get<SkillEffectDuration>() is not null && Refresh(target.Find(template.Name)))
            return;

        BindOwn(template, target, rank, remainTime: -1);
    }

    bool Refresh(SceneObject? running)
    {
        if (running is null)
            return false;

        var refreshed = false;
        foreach (var effect in running.GetAllBelow<SkillEffectDuration>())
        {
            if (effect.isFinished)
                continue;

            // An effect begun at a lower skill level is ended, not renewed. If it ran at level 3
            // and the skill is now 4, it ends, and unless another part was renewed the caller
            // makes a copy at the current level.
            if (effect.applyedSkillLevel < GetSkillLevel(effect.skillId))
                effect.End();
            else
            {
                effect.ResetRemainTime();
                // Each renewal adds one to the count up to its limit: with a limit of 3 it goes 1,
                // 2, 3, 3. A limit of 0 is treated as 1.
                effect.SetDuplicateCount(Math.Clamp(effect.duplicateCount + 1, 1, Math.Max(1, effect.maxDuplicateCount)));
                refreshed = true;
            }
        }
        return refreshed;
    }

    void BindOwn(SceneObject template, SceneObject target, int rank, float remainTime)
    {
        if (Bind(template, effect => effect.CanApply(target), effect => effect.Init(SceneObject, target, SceneObject, rank, remainTime)) is { } bound)
            bound.Name = template.Name;
    }

    /// <summary>A copy of the template with all of it that can work; null when nothing can.</summary>
    public static SceneObject? Bind(SceneObject template, Func<SkillEffect, bool> canApply, Action<SkillEffect> init)
    {
        var copy = template.Copy();
        Scene.Current.Add(copy);
        // Counts the parts that stay. If one of three can work, the copy lives on with that one;
        // if none can, it is destroyed and null tells the caller not to name it.
        var bound = 0;
        foreach (var effect in copy.GetAllBelow<SkillEffect>())
        {
            if (canApply(effect))
            {
                init(effect);
                bound++;
            }
            else
                effect.Remove();
        }
        if (bound > 0)
            return copy;

        copy.Destroy();
        return null;
    }

    [RoomMessage]
    public void CreateNewEff(int photonViewID, string prefName, int rank)
    {
        // A view or template that is not found here makes the message do nothing.
        if (RoomView.Find(photonViewID) is { } view && Templates.Get(EffectFolder + prefName) is { } template)
            CreateSkillEffect(view.SceneObject, template, rank);
    }

    [RoomMessage]
    public void CreateEff(string prefName, int rank, float remainTime)
    {
        // Takes the same three values that are saved before a change of maps, so an effect can go
        // on with the time it had left. It skips the renewal, and this character is both source
        // and target.
        if (Templates.Get(EffectFolder + prefName) is { } template)
            BindOwn(template, SceneObject, rank, remainTime);
    }

    /// <summary>Used up before its time. Only the side that decides the bearer's hits knows, so it tells the others.</summary>
    internal void UseUp(SceneObject effect)
    {
        // Sent to the others only, because this side ends the effect itself just below.
        if (User.IsMulti)
            Send(nameof(EndEff), RoomTarget.Others, effect.Name);
        End(effect);
    }

    [RoomMessage]
    public void EndEff(string prefName)
    {
        if (SceneObject.Find(prefName) is { } effect)
            End(effect);
    }

    static void End(SceneObject effect)
    {
        foreach (var timed in effect.GetAllBelow<SkillEffectDuration>())
            timed.End();
    }

    IEnumerable<(string Name, SkillEffectDuration Effect)> RunningEffects()
    {
        foreach (var child in SceneObject.Children)
        {
            // Looks only at direct children that carry the duration themselves. The list is
            // produced while it is being read, so a caller that ends effects has to copy it first.
            if (child.Get<SkillEffectDuration>() is { isFinished: false, remainTime: > 0 } effect)
                yield return (child.Name, effect);
        }
    }

    /// <summary>Before a change of maps: what runs is kept by the battle world.</summary>
    public void SaveApplyedDurationEffectInfosAndSkillCoolsHPEP()
    {
        var world = LevelManager.Instance;
        foreach (var (name, effect) in RunningEffects())
            world.applyedDurationEffectInfos.Add(new(name, effect.skillUseInfo.rank, effect.remainTime));

        var skills = characterHandleWeapon!.Skills;
        // Stops at the shorter of the two arrays. An empty slot, or a skill that is not cooling
        // down, is saved as 0.
        for (var i = 0; i < skills.Length && i < world.skillCoolTimes.Length; i++)
            world.skillCoolTimes[i] = skills[i] is { Cooldown.IsConsuming: true } skill ? skill.Cooldown.TimeLeft : 0;
    }

    /// <summary>After a change of maps: whole again, and with the skill page of that map.</summary>
    public void ResetApplyedDurationEffectInfosAndSkillCoolsHPEP()
    {
        if (this == null)
            return;

        var single = !User.IsMulti;
        var world = LevelManager.Instance;
        if (single)
        {
            // Copied to a list because ending an effect may change the children that
            // RunningEffects is still walking.
            foreach (var (_, running) in RunningEffects().ToList())
                End(running.SceneObject);
        }

        var skills = characterHandleWeapon!.Skills;
        for (var i = 0; i < skills.Length && i < world.skillCoolTimes.Length; i++)
        {
            if (skills[i] is not { } skill)
                continue;

            // The saved time is dropped in either mode, but the running cooldown is cleared only
            // when playing alone.
            world.skillCoolTimes[i] = 0;
            if (single)
                skill.Cooldown.TimeLeft = 0;
        }

        // The previous map counts too: on leaving a battle mode the page has to go back to the
        // player's usual one.
        if (world.currentChapterData is { chapter: >= Modes.First } || world.prevChapterData is { chapter: >= Modes.First })
            User.instance.ChangeSkillSlotIdx(SkillPageOf(world.currentChapterData));

        if (!single || health == null)
            return;

        if (health!.IsDead())
            health.Revive();
        else
        {
            health.SetCurrentHealth(health.MaximumHealth, bump: false);
            SetCurrentEp(maxEp);
        }
    }

    static int SkillPageOf(ChapterCsvData? chapter)
    {
        var record = User.instance.userInfo;
        // A chapter equal to Modes.First gives slot 0 and so the first battle page. Outside the
        // battle modes the slot is -1, and then, or when the list is too short, the usual page is
        // used.
        var slot = BattleModeSlot(chapter);
        return slot >= 0 && slot < record.battleEquippedSkills.Count ? record.battleEquippedSkills[slot] : record.currentSkillSlotIdx;
    }

    /// <summary>A monster has no slots.</summary>
    Weapon?[] OwnSkills => characterHandleWeapon.Alive()?.Skills ?? [];

    public void ResetCool(float needOrUnderCooltime) => ResetCool(needOrUnderCooltime, _ => true);
    public void ResetAoeCool(float needOrUnderCooltime) => ResetCool(needOrUnderCooltime, skill => skill.skillCsvData?.type == SkillCsvData.Type.aoe);

    void ResetCool(float atMost, Func<Weapon, bool> picks)
    {
        foreach (var skill in OwnSkills)
        {
            if (skill != null && picks(skill!))
                skill!.ResetCool(atMost);
        }
        // The drone's skill is not among the character's own slots, so it is handled apart, under
        // the same filter.
        if (DroneSkill() is { } droneSkill && picks(droneSkill))
            droneSkill.ResetCool(atMost);
    }

    Weapon? DroneSkill()
    {
        if (!User.IsMulti)
            return IsOwnHero ? LevelManager.Instance.curDrone.Alive()?.handleDroneSkill.Alive()?.Skills[0] : null;

        // In a room each player may have a drone, so the right one is found by whose container
        // owns its skill.
        foreach (var drone in Character.allDrones)
        {
            if (drone.handleDroneSkill.Alive()?.Skills[0] is { Owner: { } owner } skill && owner.attributeContainer == this)
                return skill;
        }
        return null;
    }

    public void ReduceCoolRate(float rate)
    {
        foreach (var skill in OwnSkills)
            skill.Alive()?.ReduceCoolRate(rate);
    }

    public void SetBasicBonus(double value) => basicBonus = value;
}
