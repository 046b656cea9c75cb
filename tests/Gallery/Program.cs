using Orvantis.Gallery;

// gallery [NAME [PICTURE [WIDTH HEIGHT]]]: all exhibits to click through, or one alone; with a file name it saves a picture and ends.
var size = args.Length > 3 ? (int.Parse(args[2]), int.Parse(args[3])) : (1280, 720);
using var host = new Host(new() { Window = true, Width = size.Item1, Height = size.Item2 });
Hall.Open(args.FirstOrDefault());
if (args.Length < 2)
    host.Run();
else
{
    host.Run(seconds: 1);
    Screen.Capture().Save(args[1]);
}
