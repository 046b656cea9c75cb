/*
 * Keeps a byte of flags for each number: whether it is down, and separate edges for the frame and
 * the fixed step. Set raises both kinds, while EndFrame and EndStep each lower their own, so a
 * press between two steps waits for the next.
 */
namespace Orvantis.Engine;

/// <summary>Keys or buttons: each edge is seen by one frame and by one fixed step.</summary>
internal sealed class Switches(int count)
{
    [Flags]
    enum State : byte { None, Down = 1, Pressed = 2, Released = 4, StepPressed = 8, StepReleased = 16 }

    const State FrameEdges = State.Pressed | State.Released;
    const State StepEdges = State.StepPressed | State.StepReleased;

    readonly State[] states = new State[count];
    bool hasEdges;

    public bool IsDown(int number) => Has(number, State.Down);
    public bool Pressed(int number, bool inStep) => Has(number, inStep ? State.StepPressed : State.Pressed);
    public bool Released(int number, bool inStep) => Has(number, inStep ? State.StepReleased : State.Released);

    public void Set(int number, bool down)
    {
        // The cast makes a negative number huge, so one test covers both ends. A repeated down
        // changes nothing and raises no edge.
        if ((uint)number >= states.Length || IsDown(number) == down)
            return;

        hasEdges = true;
        states[number] = down
            ? states[number] | State.Down | State.Pressed | State.StepPressed
            : (states[number] & ~State.Down) | State.Released | State.StepReleased;
    }

    public void EndFrame() => Forget(FrameEdges);
    public void EndStep() => Forget(StepEdges);

    public void Clear() => Array.Clear(states);

    bool Has(int number, State state) => (uint)number < states.Length && (states[number] & state) != 0;

    void Forget(State edges)
    {
        if (!hasEdges)
            return;

        hasEdges = false;
        for (var i = 0; i < states.Length; i++)
        {
            states[i] &= ~edges;
            // Stays true while the other kind is left: a press gives 1 + 2 + 8 = 11, EndFrame
            // leaves 9, EndStep leaves 1.
            hasEdges |= (states[i] & (FrameEdges | StepEdges)) != 0;
        }
    }
}
