namespace Orvantis.Engine;

/// <summary>Plays the first state whose condition holds; the last state is the default.</summary>
public sealed partial class Animator : Component
{
    readonly Dictionary<string, float> values = [];
    readonly HashSet<string> fired = [];

    /// <summary>One list may serve many animators.</summary>
    public IReadOnlyList<AnimatorState> States { get; set; } = [];

    /// <summary>Names that its states ask for; writing others does no harm.</summary>
    public IReadOnlyCollection<string> Parameters { get; set; } = [];
    public float Speed { get; set; } = 1;

    /// <summary>Runs on while game time stands still.</summary>
    public bool Real { get; set; }

    /// <summary>Name of the state that plays.</summary>
    public string State => States.Count == 0 ? "" : States[current < 0 ? States.Count - 1 : current].Name;

    /// <summary>Seconds that it has played.</summary>
    public float Time { get; private set; }

    /// <summary>Length of the state in seconds.</summary>
    public float Length { get; private set; }

    public bool Is(string parameter) => values.GetValueOrDefault(parameter) != 0;
    public float Number(string parameter) => values.GetValueOrDefault(parameter);
    public void Set(string parameter, bool value) => values[parameter] = value ? 1 : 0;
    public void Set(string parameter, float value) => values[parameter] = value;

    /// <summary>Starts the state with this trigger as soon as none above it plays.</summary>
    public void Fire(string trigger) => fired.Add(trigger);

    /// <summary>Plays a state until its end or the next Play, unless one above it holds.</summary>
    public void Play(string state, float at = 0)
    {
        for (var i = 0; i < States.Count; i++)
            if (States[i].Name == state)
                (asked, askedAt, held) = (i, at, -1);
    }

    /// <summary>Default state, no parameters; also happens each time it comes into play.</summary>
    public void Restart()
    {
        Exit();
        values.Clear();
        fired.Clear();
        spent.Clear();
        (current, asked, held) = (-1, -1, -1);
        Time = Length = 0;
    }

    internal override void Join()
    {
        Restart();
        AnimationSystem.Animators.Add(this);
    }

    internal override void Leave()
    {
        AnimationSystem.Animators.Remove(this);
        Exit();
        current = -1;
    }
}
