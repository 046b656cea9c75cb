/*
 * Sends a player through the lands in turn, with one deed in each, while a WindowWatch compares
 * what is drawn with what the display shows. Run opens its windows one after the other on the same
 * data folder, and the land number carries over, so the second goes on where the first stopped.
 * The first fault ends both loops and is printed with the latest deed.
 */
using Orvantis.Engine;
using Orvantis.Game;
using Screen = Orvantis.Engine.Screen;

namespace Orvantis.Bench.Shown;

/// <summary>Whatever a player does on his way through all lands, the window shows each frame as it is.</summary>
public sealed class ShownMeasure : Measure
{
    /// <summary>Seconds of play between two deeds.</summary>
    const float Rest = 2;

    /// <summary>One after the other: the graphics card begins anew with each.</summary>
    const int Windows = 2;

    public override string Name => "shown";
    public override bool OnlyWhenNamed => true;

    static LevelManager Level => LevelManager.Instance;
    static GotoUtil Ways => GotoUtil.Instance!;

    /// <summary>One in each land, by turns.</summary>
    static (string, Action<GameInWindow>)[] Deeds =>
    [
        ("a larger window", static _ => Screen.SetWindow(1600, 900, fullScreen: false)),
        ("windows of the game", static game =>
        {
            foreach (var frame in Ways.allFrames)
            {
                Ways.OpenOrSetAsLastSibling(frame);
                game.Host.Run(0.3f);
                // Closing only by chance leaves some windows open beneath the next.
                if (Chance.Range(0, 2) == 0)
                    Ways.CloseAllframes();
            }
            Ways.CloseAllframes();
        }),
        ("full screen", static _ => Screen.SetWindow(0, 0, fullScreen: true)),
        ("a small window", static _ => Screen.SetWindow(1000, 600, fullScreen: false)),
        ("power saving", static game =>
        {
            PowerSaving.Instance!.StartPowerSaving();
            game.Host.Run(Rest);
            PowerSaving.Instance.EndPowerSaving();
        }),
        ("the village", static _ => Ways.Goto_Village()),
        ("another language", static game =>
        {
            Preferences.Set("__language__", LocalizeManager.instance.type == LocalizeCsvData.Type.EN ? "JA" : "EN");
            User.instance.ForceGotoTitle();
            // The field can be entered again only from the title, so its button has to be ready
            // first.
            game.Host.RunUntil(static () => Initializer.Instance is { buttonStart.Interactable: true }, 60);
            game.EnterField();
        }),
    ];

    public override void Run()
    {
        var data = Directory.CreateTempSubdirectory("bench").FullName;
        var (frames, still, land, deed, fault) = (0, 0, 1, "", default(string));
        for (var window = 1; window <= Windows && fault is null; window++)
        {
            using var game = new GameInWindow(data);
            var watch = new WindowWatch();
            Scene.Persistent.Add(new("Watch") { Components = [watch] });
            game.EnterField();
            // Multiplied before it is divided, so the last window reaches the last land: 15 lands
            // would be split into 1 to 7 and 8 to 15.
            for (; land <= ChapterCsvData.FieldChapters * window / Windows && watch.Fault is null; land++)
            {
                // The level changes with the land: land 3 takes entry 3, land 12 entry 2. The deed
                // goes by the remainder of seven, so land 1 begins with the second and land 7
                // takes the first.
                Level.TeleportByUI(ChapterCsvData.dictList[land][land % 10]);
                Play(game.Host);
                (deed, var act) = Deeds[land % Deeds.Length];
                act(game);
                Play(game.Host);
            }
            (frames, still, fault) = (frames + watch.Frames, still + watch.StillFrames, watch.Fault);
        }
        Directory.Delete(data, recursive: true);
        // A run in which no frame could be compared fails too, rather than passing for want of
        // faults.
        Row($"frames in a window, {100.0 * still / frames:0} % with still ground", $"{frames}", "each is shown as it is", fault is null && frames > 0);
        if (fault is not null)
            Console.WriteLine($"{fault}, after: {deed}");
    }

    static void Play(Host host)
    {
        host.RunUntil(static () => Level is { teleporting: false, banTeleport: false }, 60);
        // Done before each rest, since a deed may have entered the field anew; with so much health
        // fights don't cut the walk short.
        Level.curPlayer!._health!.SetMaxHealth(1e15);
        host.Run(Rest);
    }
}
