using Orvantis.Gallery;

// gallery [NAME]: all exhibits to click through, or one alone.
using var host = new Host(new() { Window = true });
Hall.Open(args.FirstOrDefault());
host.Run();
