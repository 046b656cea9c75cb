using Orvantis.Tables;

// Writes every table of the game from its recipe. "texts" lists what no language knows yet,
// "play" lives an ordinary player to the last boss by the numbers of the recipes.
if (args is ["play"])
{
    Orvantis.Tables.Simulation.Diary.Write(Console.Out);
    return;
}

if (args is ["texts"])
{
    foreach (var text in TextCheck.Missing().DistinctBy(text => text.Key))
        Console.WriteLine($"{text.Place}\t{text.Key}");
    return;
}

foreach (var recipe in Recipe.All)
    recipe.Make().Save(recipe.Name);
TextTable.Make().Save("Localize");
foreach (var pictures in PictureList.All)
    pictures.Save();
DiceSheet.Save();
