/*
 * Keeps one skill current and looks for the next in a fixed step that finds none running.
 * SearchSkill asks equippedSkills in order; a trigger or the player's input goes past the search
 * and cancels the running skill first. The skills report back through the events hooked in Follow:
 * an end or a cancel reaches Forget, which empties currentActiveSkill and so lets the search begin
 * again. Listeners hear of this through the events of the SkillUser itself. Dying switches the
 * component off and resurrection switches it on again.
 */
namespace Orvantis.Game;

/// <summary>Owns the skills of a character of the side view and decides which comes next.</summary>
public sealed partial class SkillUser : ActionBehaviour
{
    public const string Basic = "Basic";
    const float DefaultResearchSkillTime = 1;

    /// <summary>
    /// Shared by users without an Eyer, so it must stay empty.
    /// </summary>
    static readonly List<SceneObject> nobody = [];

    public SkillContainer skillContainer = new();

    /// <summary>Prefers what reaches its target now, and looks again while a skill runs.</summary>
    public bool researchSkillForMixedRange;

    /// <summary>What the search looks at; the last place is the first to be filled.</summary>
    public readonly Skill?[] equippedSkills = new Skill?[12];

    /// <summary>Who draws his anger, the latest last.</summary>
    public readonly List<SceneObject> provocateurs = [];
    public Skill? currentActiveSkill { get; private set; }
    public AttributeContainer? attr;
    public Mover? mover;
    public Eyer? eyer;
    public Life? life;
    public bool isSilenced { get; internal set; }
    public bool isClone;

    float remainResearchSkillTime;

    public event Action<Skill>? eventStartSkill, eventEndRecoverSkill, eventCompleteSkill;

    /// <summary>With the animation, and whether it loops.</summary>
    public event Action<Skill, string, bool>? eventChangeSkillAni;
    public event Action<SkillUser>? eventCancelSkillByForcer;

    List<SceneObject> Seen => eyer?.seeingEntities ?? nobody;

    public override void OnCreate()
    {
        (attr, mover, eyer, life) = (Get<AttributeContainer>(), Get<Mover>(), Get<Eyer>(), Get<Life>());
        if (life is not null)
        {
            life.eventDie += OnDie;
            life.eventResurrect += OnResurrect;
        }
        foreach (var skill in skillContainer.skills)
            if (skill != null)
            {
                Follow(skill);
                skill.eventChangeSkillAni += OnChangeSkillAni;
            }
    }

    public override void OnFixedStep()
    {
        if (currentActiveSkill == null)
            SearchSkill();
        else if (researchSkillForMixedRange && (remainResearchSkillTime -= Clock.Step) <= 0)
        {
            // Added and not set, so the overshoot counts: a remainder of -0.01 becomes 0.99.
            remainResearchSkillTime += DefaultResearchSkillTime;
            SearchSkill();
        }
    }

    void SearchSkill()
    {
        // CanSelectSkill answering 2 wins at once, and so does 1 unless researchSkillForMixedRange
        // is set. With it set a 1 is only kept in hand, and the last one counts: answers 1, 0, 1,
        // 0 choose the third skill, 1, 0, 1, 2 the fourth.
        Skill? fallback = null;
        foreach (var skill in equippedSkills)
        {
            var answer = skill == null ? 0 : skill.CanSelectSkill(Seen, researchSkillForMixedRange);
            if (answer == 2 || answer == 1 && !researchSkillForMixedRange)
            {
                // On a repeated look the running skill is not cancelled here; should it end later,
                // Forget leaves the new one alone.
                Select(skill!, byInput: false);
                return;
            }
            if (answer == 1)
                fallback = skill;
        }
        if (fallback is null)
            return;

        // Unlike Select this does not restart the countdown, so the next look may come sooner than
        // a second from now.
        currentActiveSkill = fallback;
        fallback.SelectSkill(false);
    }

    void Select(Skill skill, bool byInput)
    {
        currentActiveSkill = skill;
        skill.SelectSkill(byInput);
        remainResearchSkillTime = DefaultResearchSkillTime;
    }

    public void StartSkillByTrigger(Skill? skill)
    {
        // Asked before anything is cancelled, so a refused trigger leaves the running skill as it
        // is.
        if (skill == null || skill == currentActiveSkill || skill.CanSelectSkill(Seen, false) == 0)
            return;

        // Has to come before Select, which would otherwise make the new skill current and get it
        // cancelled.
        currentActiveSkill.Alive()?.CancelSkill(false);
        Select(skill, byInput: false);
    }

    public void UseSkillByInput(int index)
    {
        // The player's choice is not put to CanSelectSkill, unlike a trigger.
        if (skillContainer.At(index) is not { } skill || skill == currentActiveSkill)
            return;

        currentActiveSkill.Alive()?.CancelSkill(false);
        Select(skill, byInput: true);
    }

    /// <summary>By the name of its object; the first one is always "Basic".</summary>
    public Skill? GetSkill(string skillName) =>
        skillName == Basic ? skillContainer.At(0) : Array.Find(skillContainer.skills, skill => skill != null && skill.Name == skillName);

    /// <summary>The latest who still lives.</summary>
    public SceneObject? GetProvocateur()
    {
        // One without a Life counts as living; the dead are passed over but stay in the list.
        for (var i = provocateurs.Count - 1; i >= 0; i--)
            if (provocateurs[i].Alive() is { } one && one.Get<Life>() is not { died: true })
                return one;
        return null;
    }

    public void CancelCurrentSpecialSkill()
    {
        if (currentActiveSkill.Alive() is { type: SkillType.Special } special)
            special.CancelSkill(false);
    }

    public void CancelSkillByForcer() => eventCancelSkillByForcer?.Invoke(this);

    public void Reset(bool resetCool)
    {
        foreach (var skill in equippedSkills)
            skill.Alive()?.CancelSkill(resetCool);
    }

    public void ResetCool(float needOrUnderCooltime)
    {
        foreach (var skill in equippedSkills)
            skill.Alive()?.ResetCool(needOrUnderCooltime);
    }

    public void AddCool(float time)
    {
        foreach (var skill in equippedSkills)
            skill.Alive()?.AddCool(time);
    }

    public int GetCoolSkillCount() => equippedSkills.Count(static skill => skill.Alive() is { remainCoolTime: > 0 });

    void Follow(Skill skill)
    {
        skill.eventCancelSkill += OnCancelSkill;
        skill.eventEndSkill += OnEndSkill;
        skill.eventStartSkill += OnStartSkill;
        skill.eventEndRecover += OnEndRecoverSkill;
    }

    /// <summary>
    /// Also takes off the animation handler, which Follow does not add; removing one that was not
    /// hooked does nothing.
    /// </summary>
    void Leave(Skill skill)
    {
        skill.eventCancelSkill -= OnCancelSkill;
        skill.eventEndSkill -= OnEndSkill;
        skill.eventStartSkill -= OnStartSkill;
        skill.eventEndRecover -= OnEndRecoverSkill;
        skill.eventChangeSkillAni -= OnChangeSkillAni;
    }

    void OnStartSkill(Skill skill) => eventStartSkill?.Invoke(skill);
    void OnChangeSkillAni(Skill skill, string aniName, bool loop) => eventChangeSkillAni?.Invoke(skill, aniName, loop);
    void OnEndRecoverSkill(Skill skill) => eventEndRecoverSkill?.Invoke(skill);

    void OnEndSkill(Skill skill)
    {
        // Forgotten before the event goes out, so a listener no longer finds the ended skill as
        // the current one.
        Forget(skill);
        eventCompleteSkill?.Invoke(skill);
    }

    void OnCancelSkill(Skill skill, bool resetCool)
    {
        Forget(skill);
        // A dead user's cancelled skill is not reported as complete; one without a Life still
        // reports.
        if (life is not { died: true })
            eventCompleteSkill?.Invoke(skill);
    }

    /// <summary>One that was broken off earlier may end while the next already runs.</summary>
    void Forget(Skill skill)
    {
        if (currentActiveSkill == skill)
            currentActiveSkill = null;
    }

    void OnDie(Life life)
    {
        Reset(false);
        Enabled = false;
    }

    void OnResurrect(Life life) => Enabled = true;

    /// <summary>
    /// Switching the component off therefore also breaks off the running skill, as when
    /// BattleSystem halts the survivors.
    /// </summary>
    public override void OnDisable() => currentActiveSkill.Alive()?.CancelSkill(false);

    public override void OnDestroy()
    {
        foreach (var skill in skillContainer.skills)
            if (skill is not null)
                Leave(skill);
        if (life is not null)
        {
            life.eventDie -= OnDie;
            life.eventResurrect -= OnResurrect;
        }
        (attr, mover, eyer, life) = (null, null, null, null);
    }
}
