using Orvantis.Gallery;

// gallery [NAME [PICTURE [WIDTH HEIGHT]]]: all exhibits to click through, or one alone; with a file name it saves a picture and ends.
// gallery sheets FOLDER [NAME [WIDTH HEIGHT]]: contact sheets of all maps, figures and pictures, or of one exhibit.
// gallery windows FOLDER [LANGUAGE [WIDTH HEIGHT [NAME]]]: every window and tab of the real game, for a new player and a rich one;
// only those with NAME in theirs.
// gallery lands FOLDER [FIRST LAST [WIDTH HEIGHT]]: every place of every land, or of those from the first to the last, in a fight; and a sheet of all.
if (args is ["windows", var pictures, ..])
{
    Directory.CreateDirectory(pictures);
    var (width, height) = args.Length > 4 ? (int.Parse(args[3]), int.Parse(args[4])) : (1280, 720);
    AllWindows.Save(pictures, args.ElementAtOrDefault(5) ?? "", width, height, args.ElementAtOrDefault(2) ?? "KO");
    return;
}

if (args is ["lands", var places, ..])
{
    Directory.CreateDirectory(places);
    int Number(int at, int otherwise) => args.Length > at ? int.Parse(args[at]) : otherwise;
    AllLands.Save(places, Number(2, 1), Number(3, Number(2, int.MaxValue)), Number(4, 1280), Number(5, 720));
    return;
}

var size = args.Length > 3 ? (int.Parse(args[^2]), int.Parse(args[^1])) : (1280, 720);
using var host = new Host(new() { Window = true, Width = size.Item1, Height = size.Item2 });
if (args is ["sheets", var folder, ..])
{
    Directory.CreateDirectory(folder);
    foreach (var exhibit in Exhibit.All.Where(exhibit => args.Length < 3 || exhibit.Name == args[2]))
    {
        foreach (var sheet in exhibit.Sheets)
        {
            exhibit.Sheet = sheet;
            Save(exhibit.Name, Path.Combine(folder, $"{exhibit.Name} {sheet.Replace('/', ' ')}.png"));
        }
    }
}
else if (args.Length > 1)
    Save(args[0], args[1]);
else
{
    Hall.Open(args.FirstOrDefault());
    host.Run();
}

void Save(string name, string file)
{
    Hall.Open(name);
    host.Run(seconds: 1);
    Screen.Capture().Save(file);
}
