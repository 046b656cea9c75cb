namespace Orvantis.Engine;

/// <summary>Components that share one step of the frame, in the order in which they came into play.</summary>
internal sealed class StepList(Hook step, Action<Component> call)
{
    Component[] items = new Component[64];
    int count;

    public void Add(Component component)
    {
        if (!component.Has(step) || (component.Listed & step) != 0)
            return;

        component.Listed |= step;
        if (count == items.Length)
            Array.Resize(ref items, count * 2);
        items[count++] = component;
    }

    /// <summary>Calls those that were here at its start, and drops those that have left play.</summary>
    public void Run()
    {
        var (due, kept, next) = (count, 0, 0);
        while (next < due)
            try
            {
                while (next < due)
                {
                    var component = items[next++];
                    if (!component.InPlay)
                    {
                        component.Listed &= ~step;
                        continue;
                    }

                    items[kept++] = component;
                    if (!component.IsStarted)
                        Lifecycle.Start(component);
                    if (component.InPlay)
                        call(component);
                }
            }
            catch (Exception error)
            {
                Log.Error(error, items[kept - 1]);
            }

        if (kept == due)
            return;

        var added = count - due;
        Array.Copy(items, due, items, kept, added);
        Array.Clear(items, kept + added, due - kept);
        count = kept + added;
    }
}
