namespace Orvantis.Game;

/// <summary>Keeps up what it creates for as long as the life of its bearer is high or low enough.</summary>
public sealed class SkillEffectCharacterLifeCondition : SkillEffectOfLife
{
    /// <summary>0 to 1.</summary>
    public float lifeRate;
    public ValueChecker.CheckType checkType;

    bool isCreated;

    protected override void Listen(Life life)
    {
        life.eventChangeLife += OnChangeLife;
        if (Holds(life))
            Create();
    }

    protected override void Leave(Life life)
    {
        life.eventChangeLife -= OnChangeLife;
        EndCreated();
    }

    bool Holds(Life life) => ValueChecker.Check(checkType, life.lifeRate, lifeRate);

    void OnChangeLife(Life life)
    {
        if (Holds(life))
            Create();
        else
            EndCreated();
    }

    /// <summary>Once, even if it may not answer now.</summary>
    void Create()
    {
        if (isCreated || creator == null)
            return;

        isCreated = true;
        CreateByEvent(creator, creator, creator, creator.Position, null, skillUseInfo);
    }

    void EndCreated()
    {
        if (isCreated)
            sceneObjectCreators.EndStuffs();
        isCreated = false;
    }
}
