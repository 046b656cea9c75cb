/*
 * Each click goes to SetCurrent, which keeps one view active at most and holds its index in
 * currentIdx, or -1. The parent of the first view is active only while a view is open.
 */
namespace Orvantis.Game;

/// <summary>Six buttons for six views; the open one closes on a second click.</summary>
public sealed class TabView : Component
{
    public const int numItems = 6;

    public Button[] buttons = new Button[numItems];
    public SceneObject[] views = new SceneObject[numItems];
    public int currentIdx = -1;

    SceneObject Group => views[0].Parent!;

    public override void OnCreate()
    {
        for (var i = 0; i < numItems; i++)
        {
            // The lambda needs its own copy; sharing i, each button would pass 6.
            var idx = i;
            views[i].Active = true;
            views[i].Active = false;
            buttons[i].Clicked.Add(() => SetCurrent(idx));
        }
        Group.Active = false;
    }

    public void SetCurrent(int idx)
    {
        if (currentIdx >= 0)
            views[currentIdx].Active = false;
        // With 2 open, a click on 2 gives -1 and a click on 4 gives 4.
        currentIdx = idx == currentIdx ? -1 : idx;
        Group.Active = currentIdx >= 0;
        if (currentIdx >= 0)
            views[currentIdx].Active = true;
    }
}
