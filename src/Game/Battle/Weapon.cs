namespace Orvantis.Game;

/// <summary>A skill in its slot: what it does, and when it is ready again.</summary>
public partial class Weapon : Component
{
    public SkillCsvData? skillCsvData;
    public Character? Owner;
    public bool ResetCoolEnable = true;
    public Cooldown Cooldown = new();

    public virtual void ResetCool(float needOrUnderCooltime)
    {
        if (ResetCoolEnable && Cooldown.TimeLeft <= needOrUnderCooltime)
            Cooldown.TimeLeft = 0;
    }

    public virtual void ReduceCoolRate(float rate)
    {
        if (Cooldown.TimeLeft > 0)
            Cooldown.TimeLeft *= 1 - rate;
    }
}

/// <summary>Seconds until something can be used again.</summary>
public sealed class Cooldown
{
    public float TimeLeft;
    public bool IsConsuming => TimeLeft > 0;
}
