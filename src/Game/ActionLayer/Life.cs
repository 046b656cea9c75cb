namespace Orvantis.Game;

/// <summary>Life points of a character of the side view, and all that changes them.</summary>
public sealed partial class Life : ActionBehaviour
{
    /// <summary>Layers of the living, of the dead, and of dead summons, who leave no body.</summary>
    public const int AliveLayer = 8, DeadLayer = 9, GoneLayer = 10;

    const float BodyStays = 10;

    public double maxLife;
    public bool died;

    /// <summary>Seconds that a summoned one lives; 0 has no end.</summary>
    public float lifeTime;
    public float remainLifeTime;

    /// <summary>0 to 1.</summary>
    public float lifeRate;
    public AttributeContainer? attr;
    public Solid? capsuleCollider;
    public GaugeBar? lifeBar;

    /// <summary>Whether an advantage of elements killed him.</summary>
    public bool isAdvantageDead;
    public float remainDestroyTime;

    Mover? mover;
    SkillUser? skillUser;

    public event Action<Life>? eventChangeLife, eventDie, eventResurrect;

    /// <summary>Above 0 saves him once more.</summary>
    public event Func<Life, double>? eventBeforeApplyDead;

    /// <summary>For the killer, with his victim.</summary>
    public event Action<Life>? eventKill;
    public event Action<Life, SceneObject>? eventKilled;
    public readonly EngineEvent<Life> eventLifeDestroy = new();

    public double life { get; private set; }
    public bool IsDead() => died;
    public SceneObject? GetLifeBarObject() => lifeBar.Alive()?.SceneObject;

    public override void OnCreate() =>
        (attr, capsuleCollider, mover, skillUser) = (Get<AttributeContainer>(), Get<Solid>(), Get<Mover>(), Get<SkillUser>());

    public override void OnStart()
    {
        var team = attr?.teamIdx ?? 0;
        (life, lifeRate, died) = (maxLife, 1, false);
        if (GaugeBar.parentObject is null)
            return;

        var gauge = (team == 0 ? CharacterIconSystem.lifeBar : CharacterIconSystem.lifeBarEnemy).SceneObject.Copy();
        lifeBar = gauge.Need<GaugeBar>();
        SceneObject.Children.Add(gauge);
        SetTeamColor(team);
    }

    public override void OnEnable() => ShowGauge(true);
    public override void OnDisable() => ShowGauge(false);

    void ShowGauge(bool shown)
    {
        if (GetLifeBarObject() is { } gauge)
            gauge.Active = shown;
    }

    /// <summary>The player's side has a frame of its own.</summary>
    public void SetTeamColor(int idx)
    {
        if (idx == 0 && GetLifeBarObject()?.Children is [var frame, ..] && frame.Get<Image>() is { } image)
            image.Sprite = Assets.Get<Sprite>("Images/UiNew/ui_frame_gauge_green");
    }

    public void SetLifeTime(float t) => lifeTime = remainLifeTime = t;

    /// <summary>True when it brought death near, even if he was saved.</summary>
    public bool AddLife(double value, bool isAdvantage)
    {
        if (value == 0)
            return false;

        Change(life + value);
        if (life > 0 || died)
            return false;

        isAdvantageDead = isAdvantage;
        SetDead(checkDeadEvent: true);
        return true;
    }

    /// <summary>Nothing saves him from a 0.</summary>
    public void SetLife(double value)
    {
        Change(value);
        if (life > 0 || died)
            return;

        isAdvantageDead = false;
        SetDead(checkDeadEvent: false);
    }

    void Change(double value)
    {
        life = Math.Clamp(value, 0, Math.Max(0, maxLife));
        lifeRate = maxLife > 0 ? (float)(life / maxLife) : 0;
        eventChangeLife?.Invoke(this);
    }

    public void SetDead(bool checkDeadEvent)
    {
        spreadObject = null;
        if (checkDeadEvent && eventBeforeApplyDead?.Invoke(this) > 0)
            return;

        died = true;
        if (attr is { teamIdx: not 0 })
            remainDestroyTime = BodyStays;
        foreach (var effect in SceneObject.GetAllBelow<SkillEffectDuration>(activeOnly: true))
            if (!effect.isPassive)
                effect.End();
        eventDie?.Invoke(this);
        SceneObject.Layer = BodyLayer;
        if (lifeTime > 0)
            SceneObject.Active = false;
    }

    int BodyLayer => lifeTime > 0 ? GoneLayer : DeadLayer;

    /// <summary>Called back by another, he stands in front of him.</summary>
    public void Resurrect(SceneObject sender, double value)
    {
        Change(life + value);
        (remainDestroyTime, died, SceneObject.Layer) = (0, false, AliveLayer);
        if (sender != SceneObject)
            mover?.SetPosition(sender.Position + sender.Forward with { Y = 0 });
        eventResurrect?.Invoke(this);
    }

    public override void OnFixedStep()
    {
        if (lifeTime > 0 && remainLifeTime > 0 && (remainLifeTime -= Clock.Step) <= 0)
        {
            isAdvantageDead = false;
            SetDead(checkDeadEvent: false);
        }
        Spread();
    }

    public override void OnDestroy()
    {
        GetLifeBarObject()?.Destroy();
        (attr, spreadObject, capsuleCollider, lifeBar, mover, skillUser) = (null, null, null, null, null, null);
    }
}
