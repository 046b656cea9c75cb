namespace Orvantis.Game;

/// <summary>Hangs on the life points of a fighter of the side view; on others it does not start.</summary>
public abstract class SkillEffectOfLife : SkillEffectEvent
{
    Life? life;

    protected abstract void Listen(Life life);
    protected abstract void Leave(Life life);

    public override bool StartDuration()
    {
        if (!base.StartDuration())
            return false;

        life = target!.Get<Life>();
        if (life is null)
        {
            isFinished = true;
            return false;
        }
        Listen(life);
        return true;
    }

    public override void EndDuration()
    {
        if (isStarted && !isFinished && life is not null)
            Leave(life);
        base.EndDuration();
    }
}
