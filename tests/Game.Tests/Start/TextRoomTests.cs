namespace Orvantis.Game.Tests.Start;

/// <summary>Opens every frame and tab in the languages that take the most room.</summary>
public sealed class TextRoomTests
{
    [Theory]
    [InlineData("DE")]
    [InlineData("FR")]
    [InlineData("ES")]
    [InlineData("JA")]
    public void Texts_fit_their_places(string language)
    {
        using var road = new Road();
        road.StartGame(language: language);
        road.Play();

        var faults = new Dictionary<string, string>();
        Look("HUD");
        foreach (var frame in Scene.All<BaseFrame>())
        {
            frame.SetOn();
            Look(frame.SceneObject.Name);
            foreach (var tab in Parts(frame.SceneObject).SelectMany(static part => part.Components).OfType<TabMenu>().SelectMany(static menu => menu.tabItems).ToArray())
            {
                tab.Activate(true);
                Look(frame.SceneObject.Name);
            }
            frame.SetOff(false);
        }
        Assert.True(faults.Count == 0, $"Too long for their places:\n{string.Join('\n', faults.Values)}");

        void Look(string where)
        {
            road.Host.Run(0.3f);
            foreach (var label in Scene.All<Label>(activeOnly: true))
                if (label.SceneObject.UiRect is not null && label.Text.Length > 0 && !label.HasRoom)
                    faults.TryAdd(label.Text, $"{where}, {label.SceneObject.Parent?.Name}: {label.Text}");
        }
    }

    static IEnumerable<SceneObject> Parts(SceneObject part) => part.Children.SelectMany(Parts).Prepend(part);
}
