/*
 * Starts a game in one language, opens the HUD, the frames and their tabs, and gathers the texts
 * that have no room or still hold Korean. The test leads the way, and its local function Look lets
 * the game run for a moment and then judges the labels that are active. Faults are collected and
 * asserted only at the end, so one run names them together.
 */
namespace Orvantis.Game.Tests.Start;

/// <summary>Opens every frame and tab in the languages that take the most room. The lounge speaks Korean only.</summary>
public sealed class TextRoomTests
{
    const int LastStage = 184100;

    [Theory]
    [InlineData("DE")]
    [InlineData("FR")]
    [InlineData("ES")]
    [InlineData("JA")]
    public void Texts_fit_their_places_and_none_is_left_in_Korean(string language)
    {
        using var road = new Road();
        road.StartGame(language: language);
        road.Play();

        // The text itself is the key: a label that recurs in several frames is reported once, with
        // the place where it was first seen.
        var faults = new Dictionary<string, string>();
        Look("HUD");
        Road.Record.clearedChapterNum = LastStage;
        // Without amplifiers: so the upgrades name what they lack.
        foreach (var item in EquipmentCsvData.dict.Values.Where(static item => item.type != EquipmentCsvData.Type.amplifier))
            User.instance.PickEquipment(item, 10);
        foreach (var frame in Scene.All<BaseFrame>().Where(static frame => frame is not PopupLounge))
        {
            frame.SetOn();
            Look(frame.SceneObject.Name);
            // ToArray fixes the list before the first tab is activated, since Look runs the game
            // and the tree could change during the walk.
            foreach (var tab in Parts(frame.SceneObject).SelectMany(static part => part.Components).OfType<TabMenu>()
                .SelectMany(static menu => menu.tabItems).ToArray())
            {
                tab.Activate(true);
                Look(frame.SceneObject.Name);
            }
            frame.SetOff(false);
        }
        Assert.True(faults.Count == 0, $"Too long for their places, or still in Korean:\n{string.Join('\n', faults.Values)}");

        void Look(string where)
        {
            road.Host.Run(0.3f);
            foreach (var label in Scene.All<Label>(activeOnly: true))
                if (label.SceneObject.UiRect is not null && label.Text.Length > 0 && (!label.HasRoom || Orvantis.Tables.TextTable.IsKorean(label.Text)))
                    faults.TryAdd(label.Text, $"{where}, {label.SceneObject.Parent?.Name}: {label.Text}");
        }
    }

    /// <summary>
    /// Depth first, the part itself before its children. Inactive parts are not left out, so tabs
    /// inside closed panels are found too.
    /// </summary>
    static IEnumerable<SceneObject> Parts(SceneObject part) => part.Children.SelectMany(Parts).Prepend(part);
}
