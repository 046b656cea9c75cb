namespace Orvantis.Runtime;

/// <summary>The heartbeat of the services: followers, ticks, counters and the time of effects that run through a pause.</summary>
public sealed partial class ZvUtilDriver : Component
{
    readonly List<CObject> ticking = [];

    /// <summary>Finer than what is told: after days of play a float would no longer grow by one step.</summary>
    double countedTime;

    /// <summary>Components to tick each frame; only those with 1 are.</summary>
    public readonly Dictionary<CObject, int> cobjectManager = [];

    public int frameCount;
    public int fixedStepCount;
    public int updateStepCount;
    public float updateStepTime => (float)countedTime;
    public bool updateStepCheck;
    public float updateStepTerm = 1 / 60f;

    /// <summary>Tab may start from the first control when none is selected.</summary>
    public bool findFirstSelectable;
    public bool useTabNavigation;

    public override void OnFixedStep() => fixedStepCount++;

    public override void OnFrame()
    {
        EaseFollowers();
        frameCount++;
        CountStep();
        Tick();
        PublishRealTime();
        if (useTabNavigation && Input.Pressed(Key.Tab))
            MoveSelection();
    }

    /// <summary>At most one step a frame: after a pause the count catches up slowly.</summary>
    void CountStep()
    {
        updateStepCheck = Clock.Now > countedTime + updateStepTerm;
        if (!updateStepCheck)
            return;
        updateStepCount++;
        countedTime += updateStepTerm;
    }

    /// <summary>Over a copy: ticks may register and remove components.</summary>
    void Tick()
    {
        if (cobjectManager.Count == 0)
            return;
        ticking.Clear();
        ticking.AddRange(cobjectManager.Keys);
        foreach (var component in ticking)
            if (cobjectManager.GetValueOrDefault(component) == 1)
                component.UpdateTick();
    }

    static void PublishRealTime()
    {
        var now = Clock.RealNow;
        Shader.Globals.Set("_UNSCALED_TIME", (float)(now % 100));
        Shader.Globals.Set("_UNSCALED_TIME_X", (float)(now / 20 % 100));
        Shader.Globals.Set("_UNSCALED_TIME_Y", (float)(now % 100));
        Shader.Globals.Set("_UNSCALED_TIME_Z", (float)(now * 2 % 100));
        Shader.Globals.Set("_UNSCALED_TIME_W", (float)(now * 3 % 100));
    }

    void MoveSelection()
    {
        var from = Control.Selected;
        if (from == null && findFirstSelectable && Control.All.Count > 0)
            from = Control.All[0];
        if (from == null)
            return;

        var back = Input.Held(Key.LeftShift) || Input.Held(Key.RightShift);
        ReadOnlySpan<Side> order = back ? [Side.Left, Side.Up, Side.Right, Side.Down] : [Side.Down, Side.Right, Side.Up, Side.Left];
        foreach (var side in order)
            if (from.Neighbour(side) is { } next)
            {
                Control.Selected = next;
                return;
            }
    }
}
