/*
 * Checks the table of translations, the choice of a language for a device, and texts that arrive
 * while the game runs. In looks up a key and takes the text at the place given by the number of
 * the language. LocalizeCsvData.dict is static, so the tests that reload a text keep the old entry
 * and put it back at the end.
 */
using System.Text;

namespace Orvantis.Game.Tests;

public class LanguageTests : IDisposable
{
    readonly Host host = new(new HostOptions { Seed = 1 });

    public void Dispose() => host.Dispose();

    static string? In(LocalizeCsvData.Type language, string key) => LocalizeCsvData.dict.GetValueOrDefault(key)?.allLanguages[(int)language];

    [Fact]
    public void A_text_is_there_in_every_language()
    {
        // The order matters as much as the words, since the enum's number is the index into this
        // array.
        Assert.Equal(["보석", "Gems", "ジェム", "宝石", "寶石", "Juwelen", "Gemmes", "Gemas"], LocalizeCsvData.dict["보석"].allLanguages);
        Assert.Contains("\n", In(LocalizeCsvData.Type.DE, "서버가 업데이트 중입니다.\n잠시후 다시 시도해주세요."));
        Assert.Equal("길드 코인", In(LocalizeCsvData.Type.KO, "길드 코인 가능"));
    }

    /// <summary>
    /// Chinese is told apart by script or region: zh-TW gives Zh_Hant, zh-Hans-CN gives Zh_Hans. An
    /// unknown or empty name falls back to EN.
    /// </summary>
    [Theory]
    [InlineData("ko-KR", LocalizeCsvData.Type.KO)]
    [InlineData("ko", LocalizeCsvData.Type.KO)]
    [InlineData("zh-TW", LocalizeCsvData.Type.Zh_Hant)]
    [InlineData("zh-Hans-CN", LocalizeCsvData.Type.Zh_Hans)]
    [InlineData("pl-PL", LocalizeCsvData.Type.EN)]
    [InlineData("", LocalizeCsvData.Type.EN)]
    public void A_new_player_reads_his_devices_language(string device, LocalizeCsvData.Type language) =>
        Assert.Equal(language, LocalizeManager.LanguageOf(device));

    [Fact]
    public void Texts_sent_later_reach_the_labels_that_stand()
    {
        var own = LocalizeCsvData.dict["교환"];
        var manager = new LocalizeManager();
        Scene.Current.Add(new("Language") { Components = [manager] });
        manager.ChangeLanguage(LocalizeCsvData.Type.EN);
        var (caption, counter) = (Text("교환"), Text("교환"));
        Scene.Current.Add(new("Labels") { Children = [caption, counter] });
        // Overwritten after translation, so the label no longer shows its key's text and a change
        // of language must leave the 3 alone.
        counter.Need<Label>().Text = "3";

        LocalizeCsvData.ReloadSync(Encoding.UTF8.GetBytes("Key,KO,EN\n교환,교환,Swap\n"));
        manager.RaiseChangeLanguage();
        Assert.Equal(("Swap", "3"), (caption.Need<Label>().Text, counter.Need<Label>().Text));
        LocalizeCsvData.dict["교환"] = own;
    }

    [Fact]
    public void Texts_sent_later_replace_those_of_the_game()
    {
        var own = LocalizeCsvData.dict["교환"];
        // A header without rows counts as no reload.
        Assert.False(LocalizeCsvData.ReloadSync(Encoding.UTF8.GetBytes("Key,KO,EN\n")));
        // The row without a key is skipped, the later of two equal keys wins, and a written
        // backslash with n becomes a line break. FR has no column here and reads as empty.
        Assert.True(LocalizeCsvData.ReloadSync(Encoding.UTF8.GetBytes("Key,KO,EN\n교환,교환,Swap\n,,nothing\n교환,교환,\"Trade\\nnow\"\n")));
        Assert.Equal("Trade\nnow", In(LocalizeCsvData.Type.EN, "교환"));
        Assert.Equal("", In(LocalizeCsvData.Type.FR, "교환"));
        Assert.False(LocalizeCsvData.dict.ContainsKey(""));
        LocalizeCsvData.dict["교환"] = own;
    }
}
