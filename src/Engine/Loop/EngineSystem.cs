namespace Orvantis.Engine;

/// <summary>
/// A part of the engine that joins every frame, with a window or without: derive, override the stages it needs,
/// and list it in <see cref="Systems"/>. An error in one stage is logged and the others go on.
/// <code>
/// One frame, the numbers are the points of RunTiming at which waits end:
///   clocks 14 15 0 1
///   ReadInput                                        2 3
///   what other threads posted
///   BeforeSteps
///   as often as a fixed step is due:
///       OnFixedStep of components, StepWorld         4 5
///   AfterSteps                                       6 7
///   OnFrame of components                            8 9
///   Animate                                         10 11
///   OnLateFrame of components                       12 13
///   LayOut, Draw, EndFrame, waits for the end of the frame
/// </code>
/// Components that a system works with register themselves in <see cref="Component.Join"/> and <see cref="Component.Leave"/>.
/// Which hooks a component overrides tells <see cref="Component.Has"/>.
/// </summary>
internal abstract class EngineSystem
{
    /// <summary>At every start of a host, before [AtLoad] methods: forget the last run. In the order of the list.</summary>
    public virtual void Start(HostOptions options) { }

    /// <summary>Events of the window, then hooks of the pointer.</summary>
    public virtual void ReadInput() { }

    /// <summary>Once a frame, also when no step is due.</summary>
    public virtual void BeforeSteps() { }

    /// <summary>Bodies and contacts, tweens in fixed steps; Clock.Delta is the length of the step.</summary>
    public virtual void StepWorld() { }

    /// <summary>Once a frame; part is how much of the next step has passed, 0 to 1.</summary>
    public virtual void AfterSteps(float part) { }

    /// <summary>Animators, skeletons, tweens, particles.</summary>
    public virtual void Animate() { }

    /// <summary>Rectangles of the interface get their places.</summary>
    public virtual void LayOut() { }

    /// <summary>Cameras and canvases; without a window nothing may happen here that a rule could feel.</summary>
    public virtual void Draw() { }

    public virtual void EndFrame() { }

    /// <summary>After everything was destroyed, the last in the list first.</summary>
    public virtual void Stop() { }
}
