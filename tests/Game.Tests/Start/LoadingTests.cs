/*
 * Starts the loading scene on a copy of the tables that lacks those ending in "Shop.csv", and
 * expects App.LostPiece to name the table folder. The host is disposed before the temporary folder
 * is deleted.
 */
namespace Orvantis.Game.Tests.Start;

public sealed class LoadingTests
{
    [Fact]
    public void A_game_that_lacks_a_table_ends_and_tells_what_is_missing()
    {
        var folder = Directory.CreateTempSubdirectory("loading");
        var tables = folder.CreateSubdirectory("Tables").FullName;
        foreach (var file in Directory.GetFiles(Path.Combine(App.FindContent(), "Tables")).Where(static file => !file.EndsWith("Shop.csv")))
            File.Copy(file, Path.Combine(tables, Path.GetFileName(file)));

        using (var host = new Host(new() { ContentFolder = folder.FullName }))
        {
            Scene.Load("LoadingScene");
            host.RunUntil(() => App.LostPiece is not null);
            Assert.Equal("content/Tables", App.LostPiece);
        }
        folder.Delete(recursive: true);
    }
}
