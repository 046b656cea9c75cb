/*
 * Tests helpers that need a running engine: loading shipped files and looking up translations.
 * Each test creates a Host first and disposes of it at the end. Promises are settled while the
 * host runs, so the loading test has to keep driving it.
 */
namespace Orvantis.DataUtil.Tests;

public class EngineTests
{
    [Fact]
    public void Shipped_files_arrive_through_a_promise()
    {
        var folder = Directory.CreateTempSubdirectory("orvantis").FullName;
        File.WriteAllText(Path.Combine(folder, "levels.json"), "{\"a\":[1,2]}");
        using var host = new Host(new() { ContentFolder = folder });
        var (levels, text, failure) = (0, "", "");
        ZvLoadUtil.LoadStreamingAsset<Dictionary<string, List<int>>>("levels.json").Then(found => { levels = found["a"].Count; }).Done();
        ZvLoadUtil.LoadStreamingAsset<string>("levels.json").Then(found => { text = found; }).Done();
        ZvLoadUtil.LoadStreamingAsset<string>("none.json").Catch(error => failure = error.Message).Done();
        // Runs the host until both results and the error have arrived. The limit of 1000 rounds
        // lets a promise that never settles fail the checks below instead of hanging the test.
        for (var i = 0; i < 1000 && (levels == 0 || text == "" || failure == ""); i++)
        {
            Thread.Sleep(1);
            host.Run(0.02f);
        }
        Assert.Equal((2, "{\"a\":[1,2]}"), (levels, text));
        Assert.Contains("none.json", failure);
        Directory.Delete(folder, true);
    }

    [Fact]
    public void A_missing_translation_shows_the_id()
    {
        using var host = new Host();
        // The key in the JSON decodes to a backslash and an n, yet it is found by a real line
        // break, so the manager converts it.
        ZvLocaleManager.StaticInitWithJson("""{"Hello\\n":{"Ko":"안녕"}}""", LocaleLang.Ko);
        Assert.Equal("안녕", zv.GetLocaleString("Hello\n"));
        // A second start with an empty table does not replace the first, as the next line shows.
        ZvLocaleManager.StaticInitWithJson("{}");
        Assert.Equal("안녕", zv.GetLocaleString("Hello\n"));
        ZvLocaleManager.Instance!.curLocaleLang = LocaleLang.En;
        Assert.Equal("Hello\n", zv.GetLocaleString("Hello\n"));

        // The global and the label's own scale, both 1.1, act together on the label's default
        // size, and the result is a whole number.
        ZvLocaleManager.Instance.fontEnGlobalScale = 1.1f;
        var label = new Label { Text = "Hello\n" };
        Scene.Current.Add(new("Label") { Components = [label, new ZvLocaleUIText { fontEnLocalScale = 1.1f }] });
        Assert.Equal(17, label.Size);
        Assert.Empty(host.Errors);
    }
}
