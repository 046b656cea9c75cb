/*
 * Runs a character's frame: timers for revival and conditions first, then his abilities, animators
 * and labels, then room chores, fading and the master's takeover of the dead. Abilities pass
 * through three rounds, each finished for all of them before the next starts.
 */
namespace Orvantis.Game;

public partial class Character
{
    public override void OnFrame()
    {
        CountDownRevive();
        CountDownConditions();
        EveryFrame();
        if (needEnteredRoomSync)
        {
            needEnteredRoomSync = false;
            Try(static _ => RoomService.SendAllOutgoingCommands());
        }
        // Picks a monster of ours in a room that has no numbers yet; the tag keeps drones out. It
        // is tried again each frame until characterInfo is set.
        if (User.IsMulti && CharacterType == CharacterTypes.AI && SceneObject.Tag != "Player" && IsMine && attributeContainer is { characterInfo: null })
            Try(static late => late.InitMonsterAttr(LevelManager.Instance.GetRemainMonsterSpawnIdx()));
        CountDownFade();
        RearmAsMaster();
    }

    void Try(Action<Character> step)
    {
        // A failed room step is logged, and the rest of the frame still runs.
        try
        {
            step(this);
        }
        catch (Exception error)
        {
            zv.traceError(error);
        }
    }

    protected virtual void EveryFrame()
    {
        EarlyProcessAbilities();
        ProcessAbilities();
        LateProcessAbilities();
        UpdateAnimators();
        FlipLabels();
    }

    protected virtual void EarlyProcessAbilities()
    {
        foreach (var ability in abilities)
            if (ability.Enabled && ability.AbilityInitialized)
                ability.EarlyProcessAbility();
    }

    protected virtual void ProcessAbilities()
    {
        foreach (var ability in abilities)
            if (ability.Enabled && ability.AbilityInitialized)
                ability.ProcessAbility();
    }

    protected virtual void LateProcessAbilities()
    {
        foreach (var ability in abilities)
            if (ability.Enabled && ability.AbilityInitialized)
                ability.LateProcessAbility();
    }
}
