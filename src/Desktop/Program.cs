/*
 * Runs the game from its start to its exit code: 0 for a good end, 1 for a saved picture of a
 * single colour, 2 for trouble that the player is told about. Options and files are checked before
 * the data folder is taken; Play then starts the server, opens the window and runs the scenes.
 * What these steps throw reaches the catches here after the using declarations have released
 * server, window and folder.
 */
using Orvantis.Desktop;
using Orvantis.Engine;

const int Ended = 0, Failed = 1;

// The loading picture needs no server for two seconds at least.
const int LoadingFrames = 60;

Telling.FindConsole();
try
{
    var options = Options.Read(args);
    if (options.WantsHelp)
    {
        Console.WriteLine(Options.Help);
        return Ended;
    }
    Pieces.Check();
    using var data = DataFolder.Take(options.DataFolder ?? App.UserFolder);
    return Play(options, data.Path);
}
catch (Complaint complaint)
{
    Telling.Tell(complaint);
    return Complaint.ExitCode;
}
catch (Exception error) when (error.GetBaseException() is DllNotFoundException missing)
{
    Telling.Tell(Libraries.Missing(missing));
    return Complaint.ExitCode;
}

static int Play(Options options, string data)
{
    // The server starts beside the window, which shows its first picture meanwhile.
    using var link = ServerLink.Start(options.Server, data);
    // Declared after link and so disposed before it: the server outlives the window that plays on
    // it.
    using var host = Display.Open(new() { Window = true, SaveFolder = ServerLink.SaveFolderFor(data, options.Server) });
    if (!Font.Exists)
        throw new Complaint("This system has no fonts, so the game could show no text. Please install one, such as Noto Sans CJK.");
    if (options.Frames == 0)
        Screen.FillMonitor();
    Screen.SetIcon(Assets.Get<Sprite>("UI/wheel-hub"));
    Scene.Load("LoadingScene");
    // Shows at least 2 frames even if the server is ready at once, and at most 60 while it is not.
    for (var frames = 0; frames < LoadingFrames && !link.IsReady || frames < 2; frames++)
        TurnFrames(host, 1);
    // Blocks if the server needs longer than the loop above, and throws if its start has failed.
    link.WaitUntilReady();

    if (options.Frames == 0)
        host.Run();
    else
        TurnFrames(host, options.Frames);
    if (App.LostPiece is { } piece)
        throw Pieces.Missing(piece);
    return options.Screenshot is null || Save(options.Screenshot) ? Ended : Failed;
}

static void TurnFrames(Host host, int frames)
{
    // Ends early at a lost piece, which Play then reports.
    while (frames-- > 0 && App.LostPiece is null)
        host.Run(1 / 60f);
}

static bool Save(string file)
{
    var picture = Screen.Capture();
    try
    {
        picture.Save(file);
    }
    catch (Exception error) when (error is IOException or UnauthorizedAccessException)
    {
        throw new Complaint($"The picture cannot be saved: {error.Message}");
    }

    var pixels = picture.GetPixels();
    // The file is already written and stays; only the exit code tells of the empty picture.
    if (pixels.Any(pixel => pixel != pixels[0]))
        return true;

    Console.Error.WriteLine("The picture has a single colour: nothing was drawn.");
    return false;
}
