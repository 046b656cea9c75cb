/*
 * Walks a rich player through the windows, tabs and popups, and checks that no frame is missed and
 * no label in play is cut; AllWindows leads the way and calls Look with a name at each stop.
 */
using Orvantis.Gallery;

namespace Orvantis.Game.Tests;

public sealed class AllWindowsTests() : ScreenTests(rests: false)
{
    [Fact]
    public void Every_window_and_tab_opens_for_a_rich_player()
    {
        var seen = new HashSet<string>();
        var cut = new HashSet<string>();
        var windows = new AllWindows(road.Host, Look, settled: 0.1f);
        windows.Enrich();
        windows.Show("rich");
        windows.ShowPopups();
        Assert.All(Ways.allFrames, frame => Assert.Contains(seen, name => name.Contains(frame.Name)));
        Assert.Empty(cut);

        void Look(string name)
        {
            // A name that comes twice fails at once, so a window cannot pass under another's name.
            Assert.True(seen.Add(name), name);
            var labels = Ways.SceneObject.GetAllBelow<Label>(activeOnly: true);
            cut.UnionWith(labels.Where(static label => label is { InPlay: true, IsCut: true }).Select(label => $"{name}: {label.Text}"));
        }
    }
}
