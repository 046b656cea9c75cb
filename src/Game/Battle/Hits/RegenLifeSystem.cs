/*
 * Gives the player's hero a regeneration beat on the fixed step, which runs only while the user
 * has started and is quicker for a wounded hero with the right stat.
 */
namespace Orvantis.Game;

/// <summary>A beat of its own for the hero's regeneration; a scene that carries it doubles what his stats already do.</summary>
public sealed class RegenLifeSystem : Component
{
    [Manager]
    public static RegenLifeSystem? instance;

    public float regenTime = 2, remainRegenTime;

    readonly List<AttributeContainer> attributes = [];
    AttributeContainer? myAttr;

    public void AddItem(AttributeContainer item) => attributes.Add(item);
    public void RemoveItem(AttributeContainer item) => attributes.Remove(item);

    public override void OnCreate() => remainRegenTime = regenTime;

    public override void OnDestroy() => attributes.Clear();

    public override void OnFixedStep()
    {
        if (User.instance is not { started: true } || remainRegenTime <= 0 || (remainRegenTime -= Clock.Step) > 0)
            return;

        // The known container is kept while it lives; after that the current hero's is taken.
        myAttr = myAttr.Alive() ?? LevelManager.Instance?.curPlayer?.attributeContainer;
        if (myAttr?.health is { } life && !life.IsDead())
            myAttr.RegenLifeAndEp();
        var faster = myAttr?.GetStatValue(AttributeType.life50RegenLife) ?? 0;
        // Added to the remainder, so overshoot carries over. A stat of 100 at half life or less
        // gives 2 / (1 + 1) = 1 second.
        remainRegenTime += faster > 0 && myAttr?.health?.GetHealthRatio() <= 0.5f ? regenTime / (float)(1 + faster * 0.01) : regenTime;
    }
}
