/*
 * Runs a creation: SetTargetList fills targetList, the abstract Create makes one thing per entry,
 * and OnCreateStuff starts tracking it. Tracking works through events: a created thing reports its
 * disabling and destruction, and creators found on it report what they create, so the outermost
 * one hears of nested things too. OnDisable cuts the ties to nested creators but leaves
 * createdStuffs and linkedEffects filled, so EndStuffs can still end them afterwards.
 */
namespace Orvantis.Game;

/// <summary>Makes one object for each target of a use, with its sights and sounds, and can end them all.</summary>
public abstract partial class SceneObjectCreator : Component
{
    public EffectCreator[] effectCreators = [];
    public SoundSource[] audioCreators = [];

    readonly List<SceneObjectCreator> createdStuffCreators = [];
    readonly List<CreatedStuff> createdStuffs = [];
    readonly List<Effect> linkedEffects = [];
    protected readonly List<SceneObject?> targetList = new(15);

    /// <summary>Those of the last creation.</summary>
    internal List<SceneObject?> Targets => targetList;

    public event Action<CreatedStuff>? eventCreateStuff, eventOnDisableCreatedStuff;
    public event Action<SceneObjectCreator>? eventOnDisableCreator;

    /// <summary>A shot flies off even when nobody stands there.</summary>
    protected virtual bool CreatesWithoutTarget => false;

    /// <summary>
    /// The base list holds exactly one entry, which may be null; Create then runs once with a null
    /// target.
    /// </summary>
    public virtual void SetTargetList(SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition)
    {
        targetList.Clear();
        targetList.Add(target);
    }

    /// <summary>One creation for one target.</summary>
    public abstract CreatedStuff? Create(SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition, CreateInfo? createInfo);

    /// <summary>One run; the list of exceptions grows by everybody that it meets.</summary>
    /// <param name="createCount">Above 0 for the repeats of one use.</param>
    public void Create(SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition, List<SceneObject>? exceptTargets,
        CreateInfo? createInfo, int createCount)
    {
        SetTargetList(creator, target, sender, targetPosition);
        if (createCount == 0)
        {
            ShowAtCreator(creator, target, sender);
            PlayAudio();
            PlayHitSound(creator);
        }

        // A list holding a null entry isn't empty and goes through the loop below instead.
        if (targetList.Count == 0 && CreatesWithoutTarget)
            CreateFor(0, null);
        for (var i = 0; i < targetList.Count; i++)
        {
            var current = targetList[i];
            if (exceptTargets is not null && current is not null)
            {
                // With a list given, a target met twice in one run, or in an earlier run that
                // shared the list, gets only one creation; null entries are neither checked nor
                // added.
                if (exceptTargets.Contains(current))
                    continue;
                exceptTargets.Add(current);
            }
            CreateFor(i, current);
        }

        void CreateFor(int i, SceneObject? current)
        {
            var created = Create(creator, current, sender, targetPosition, createInfo);
            if (created != null)
                OnCreateStuff(created);
            CreateAfterEffects(i, created, creator, target, current, targetPosition);
        }
    }

    /// <summary>What created things create in turn is tracked here as well, at every depth.</summary>
    void OnCreateStuff(CreatedStuff created)
    {
        // Subscribed at each creation because OnDisableStuff takes it off again. The destroy
        // handler outlasts a disabling, so it is added only with the first entry in createdStuffs.
        created.eventOnDisableCreatedStuff += OnDisableStuff;

        // Shots come from a pool, the same one again and again.
        if (!createdStuffs.Contains(created))
        {
            createdStuffs.Add(created);
            created.eventOnDestroyCreatedStuff += OnDestroyStuff;
        }
        eventCreateStuff?.Invoke(created);
        foreach (var component in created.SceneObject.Components)
            if (component is SceneObjectCreator next)
            {
                // These ties last until next is disabled, when Release undoes them, or until this
                // creator is.
                next.eventCreateStuff += OnCreateStuff;
                next.eventOnDisableCreatedStuff += OnDisableStuff;
                next.eventOnDisableCreator += Release;
                createdStuffCreators.Add(next);
            }
    }

    void OnDisableStuff(CreatedStuff created)
    {
        created.eventOnDisableCreatedStuff -= OnDisableStuff;
        eventOnDisableCreatedStuff?.Invoke(created);
    }

    void OnDestroyStuff(CreatedStuff created)
    {
        created.eventOnDestroyCreatedStuff -= OnDestroyStuff;
        for (var i = createdStuffs.Count - 1; i >= 0; i--)
            if (ReferenceEquals(createdStuffs[i], created))
                createdStuffs.RemoveAt(i);
    }

    void Release(SceneObjectCreator next)
    {
        Forget(next);
        createdStuffCreators.Remove(next);
    }

    void Forget(SceneObjectCreator next)
    {
        next.eventCreateStuff -= OnCreateStuff;
        next.eventOnDisableCreatedStuff -= OnDisableStuff;
        next.eventOnDisableCreator -= Release;
    }

    public override void OnDisable()
    {
        // Forget leaves the list alone: removing entries inside ForEach, as Release does, would
        // throw.
        createdStuffCreators.ForEach(Forget);
        createdStuffCreators.Clear();
        eventOnDisableCreator?.Invoke(this);
    }

    /// <summary>Ends all that it created and that still runs.</summary>
    public void EndStuffs()
    {
        // Ending one thing can remove others from the list. With five entries and i at 4, losing
        // two leaves three, so 3 is skipped and 2 comes next.
        for (var i = createdStuffs.Count - 1; i >= 0; i--)
        {
            // The pattern catches a real null; the == after it can only matter through an
            // overloaded operator.
            if (i >= createdStuffs.Count || createdStuffs[i] is not { } created || created == null)
                continue;

            created.eventOnDisableCreatedStuff -= OnDisableStuff;
            created.eventOnDestroyCreatedStuff -= OnDestroyStuff;
            // Things without a SkillEffectDuration aren't ended here, only dropped from tracking.
            foreach (var component in created.SceneObject.Components)
                if (component is SkillEffectDuration timed)
                    timed.End();
        }
        createdStuffs.Clear();
        foreach (var linked in linkedEffects)
            linked.Alive()?.End();
        linkedEffects.Clear();
    }
}
