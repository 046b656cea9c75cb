namespace Orvantis.Engine;

/// <summary>One thing that an animator can play; derive for steps of your own.</summary>
public class AnimatorState(string name)
{
    public string Name { get; } = name;

    /// <summary>Null without a trigger means always.</summary>
    public Func<Animator, bool>? When { get; set; }

    /// <summary>Name of the trigger that starts it.</summary>
    public string? Trigger { get; set; }

    /// <summary>Played by every skeleton view at or below the animator.</summary>
    public string? Animation { get; set; }

    /// <summary>Any other motion; the animator drives and ends it.</summary>
    public Func<SceneObject, Tween>? Motion { get; set; }
    public bool Loop { get; set; }

    /// <summary>Does not give way at its end but keeps its last picture.</summary>
    public bool Stays { get; set; }
    public Action<SceneObject>? Ended { get; set; }

    /// <summary>Every frame in which it plays.</summary>
    public virtual void OnFrame(Animator animator) { }
    public virtual void OnExit(Animator animator) { }
}
