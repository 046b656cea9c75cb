/*
 * Checks when links to outside pages are shown. The settings links depend on the addresses in the
 * remote config, the page of rates on the language too, and the question after stage 1-5 on the
 * kill that completes it.
 */
namespace Orvantis.Game.Tests.Start;

public sealed class PageTests : ScreenTests
{
    [Fact]
    public void What_leads_out_of_the_game_shows_once_the_server_names_its_page()
    {
        var settings = Open<SettingFrame>(static () => Ways.settingFrame.SetOn());
        Button[] links = [settings.buttonContactUs, settings.buttonReview, settings.buttonCafe];
        // An address of the file scheme must not bring up a link.
        Player.SetRemoteConfig(new() { ["contactUSUrlGlobal"] = "file:///etc/passwd" });
        Assert.DoesNotContain(links, static link => link.InPlay);

        // Gives each public field name of QELConst a web address, so new pages are covered without
        // a change here.
        Player.SetRemoteConfig(new(typeof(QELConst).GetFields()
            .Select(static page => KeyValuePair.Create<string, System.Text.Json.Nodes.JsonNode?>(page.Name, "https://example.org"))));
        Assert.All(links, static link => Assert.True(link.InPlay));
        Ways.CloseAllframes();

        // The last kill of 1-5.
        Player.ClearChapter(ChapterCsvData.chapterNumDict[10400]);
        LevelManager.Instance.currentChapterData = ChapterCsvData.chapterNumDict[10500];
        // The count is set to 999 so that the single death reported next completes the stage.
        Record.chapterKilledCount = 999;
        LevelManager.Instance.MonsterDead(LevelManager.Instance.curPlayer!);
        road.Host.RunUntil(static () => PopupSimpleConfirm.instance is { InPlay: true }, 10);

        Assert.False(Open<SummonPanel>(static () => Ways.Goto_SummonFrame_Skill()).pageOfRates.InPlay);
        LocalizeManager.instance!.ChangeLanguage(LocalizeCsvData.Type.KO);
        Assert.True(Open<SummonPanel>(static () => Ways.Goto_SummonFrame_Drone()).pageOfRates.InPlay);
    }
}
