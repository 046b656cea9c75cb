/*
 * Moves monsters between the field, a waiting list and the pools. DestroyEnemies lets the present
 * wave fade and puts it into reusableObjects; only the next clean-up switches those monsters off
 * and stores them by name. SpawnMonster takes one from there or, if none is left, copies the
 * template.
 */
namespace Orvantis.Game;

// Enemies of a past wave fade out and are used again.
public sealed partial class StageSystem
{
    /// <summary>Monsters at rest, by the name of their object.</summary>
    public static Dictionary<string, List<AttributeContainer>> monsterPools = [];

    /// <summary>They leave at the next clean-up.</summary>
    public readonly List<AttributeContainer> reusableObjects = [], destroyWaitObjects = [];

    /// <summary>One from the pool is as dead as he went into it: whoever brings him in resurrects him.</summary>
    public static SceneObject SpawnMonster(SceneObject template, Vector3 pos, Quaternion rot)
    {
        // A template named Wolf looks under Wolf(Clone), so a monster has to carry that name when
        // AddMonsterPools stores him.
        var pool = monsterPools.GetValueOrDefault(template.Name + "(Clone)");
        // Pop also throws out those whom Alive no longer returns, until a usable one is found.
        while (pool is { Count: > 0 })
            if (pool.Pop().Alive() is { } monster)
            {
                monster.SceneObject.Active = true;
                monster.SceneObject.Rotation = rot;
                monster.mover!.SetPosition(pos);
                monster.eyer!.Enabled = true;
                return monster.SceneObject;
            }

        var made = template.Copy();
        (made.LocalPosition, made.LocalRotation) = (pos, rot);
        return Scene.Current.Add(made);
    }

    public void AddMonsterPools(AttributeContainer monster) => monsterPools.GetOrAddDefault(monster.Name, static () => []).Add(monster);

    public void DestroyEnemies(float fadeOutTime)
    {
        // Has to come first: at the end it would switch off the present wave at once, before it
        // can fade.
        SetDestroyAndReuableObjects();
        SkillEffectSystem.instance?.RemoveCreatorTeam1DurationEffects();
        SpreadSystem.instance?.RemoveBattleCharacters1();
        foreach (var enemy in battleCharacters[1])
            Dismiss(enemy, fadeOutTime);
        reusableObjects.AddRange(battleCharacters[1]);
        battleCharacters[1].Clear();
        currentTeamMemberCount[1] = 0;
        ActionLayer.Projectile.DisableTeam1All();
    }

    void Dismiss(AttributeContainer enemy, float fadeOutTime)
    {
        var life = enemy.life!;
        // Unhooked before SetDead, so clearing the wave is not counted as a loss of team 1.
        life.eventDie -= OnDieTeam1;
        life.eventResurrect -= OnResurrectTeam1;
        if (!life.died)
        {
            life.isAdvantageDead = false;
            life.SetDead(checkDeadEvent: false);
        }
        enemy.SceneObject.GetBelow<SkeletonAniTrigger>()?.SetFadeOut(fadeOutTime);
    }

    public void SetDestroyAndReuableObjects()
    {
        foreach (var one in destroyWaitObjects)
        {
            statisticInfos.Remove(one.SceneObject);
            one.SceneObject.Destroy();
        }
        foreach (var monster in reusableObjects)
        {
            // A monster goes back without his statistics, so the damage of an earlier wave is not
            // added to his next one.
            statisticInfos.Remove(monster.SceneObject);
            monster.SceneObject.Active = false;
            AddMonsterPools(monster);
        }
        destroyWaitObjects.Clear();
        reusableObjects.Clear();
    }

    public void OnResurrectTeam1(Life life) => currentTeamMemberCount[1]++;
}
