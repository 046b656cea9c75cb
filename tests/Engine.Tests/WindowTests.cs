/*
 * Tests what reaches a real window and a real sound service. Open makes a host with a window and a
 * temporary save folder, Box makes the coloured squares that stand on a canvas, and
 * IsWholePictureInWindow compares the pixels of the window with a capture of the picture. The
 * picture tests let a scene grow quiet, change one thing and compare. The sound test starts a
 * PulseAudio of its own and halts, wakes and kills it while a host runs. In each test the host is
 * disposed before its folder is deleted.
 */
using System.Diagnostics;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Orvantis.Engine.Tests;

/// <summary>These need a display, which "check" gives them.</summary>
public sealed partial class WindowTests
{
    /// <summary>
    /// Only Linux is asked for a display. Without one the tests end early and count as passed.
    /// </summary>
    static bool HasDisplay => !OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 };

    /// <summary>Whether only a part of each frame is drawn, or all but the ground that lies still, the window holds what drawing all of it gives.</summary>
    [Theory]
    [InlineData(100)]
    [InlineData(700)]
    public void Of_a_quiet_picture_every_change_is_seen(float sizeOfMover)
    {
        if (!HasDisplay)
            return;

        var folder = Directory.CreateTempSubdirectory("orvantis-test-").FullName;
        using (var host = Open(folder))
        {
            var ground = Box(0, 0, 1200, new(0.2f, 0, 0.4f));
            // This material marks the ground, the half-transparent boxes keep the usual one.
            ground.Get<Image>()!.Material = Assets.Get<Material>("Solid")!;
            var other = Box(400, 300, 200, new(0, 1, 0, 0.5f));
            // A texture of its own lets a later step change the pixels while the image that shows
            // them stays untouched.
            var picture = new Texture(1, 1);
            picture.SetPixels([Color.White]);
            other.Get<Image>()!.Sprite = new(picture);
            var mover = Box(40, 40, sizeOfMover, new(1, 1, 1, 0.5f));
            Scene.Current.Add(new("Canvas") { Components = [new Canvas()], Children = [ground, other, mover] });
            // Each step changes the red of some pixels, which is what the comparison looks at. The
            // first one turns the box over the ground from 0.2 * 0.5 = 0.1 to 0.1 + 0.5 = 0.6.
            foreach (var change in (Action[])
                [
                    () => other.Get<Image>()!.Color = new(1, 0, 0, 0.5f),
                    () => picture.SetPixels([Color.Black]),
                    () => other.Active = false,
                    () => other.Active = true,
                    () => other.UiRect!.AnchoredPosition = new(60, 60),
                    () => ground.Get<Image>()!.Color = Color.White,
                ])
            {
                // Thirty frames in which only the mover changes let the drawing settle into its
                // sparing way.
                Move(frames: 30);
                // The mover of 100 leaves most of the window still, so only parts are shown. The
                // one of 700 touches too much for that, and the ground is held instead. Each is
                // expected only where the system can do it.
                if (sizeOfMover < 200)
                    Assert.Equal(BackBuffer.CanShowParts, BackBuffer.IsKept);
                else
                    Assert.Equal(BackBuffer.CanCopy, Batch.HoldsGround);
                change();
                Move(frames: 1);
                Assert.True(IsWholePictureInWindow());
                // A window may have several buffers that take turns, so an old picture can come up
                // some frames after the change.
                Move(frames: 4);
                Assert.True(IsWholePictureInWindow());
            }
            Assert.Empty(host.Errors);

            void Move(int frames)
            {
                for (var i = 0; i < frames; i++)
                {
                    // A step that is no whole number puts the edges between pixels. Over all six
                    // changes the mover goes 210 * 1.3 = 273 across.
                    mover.UiRect!.AnchoredPosition += new Vector2(1.3f, 0.4f);
                    host.Run(1 / 60f);
                }
            }
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The system makes it smaller before the game hears of that, and took it amiss when a part beyond the edge was shown.</summary>
    [Fact]
    public void A_window_may_shrink_over_a_quiet_picture()
    {
        if (!HasDisplay)
            return;

        var folder = Directory.CreateTempSubdirectory("orvantis-test-").FullName;
        using (var host = Open(folder))
        {
            var (ground, mover) = (Box(0, 0, 2000, new(0.2f, 0, 0.4f)), Box(40, 40, 100, Color.White));
            Scene.Current.Add(new("Canvas") { Components = [new Canvas()], Children = [ground, mover] });
            host.Run(0.5f);
            // The whole ground changes and the mover jumps shortly before the window shrinks, so
            // there is much to show when the sizes differ.
            ground.Get<Image>()!.Color = Color.White;
            host.Run(1 / 60f);
            mover.UiRect!.AnchoredPosition = new(60, 60);
            Screen.SetWindow(1000, 600, fullScreen: false);
            host.Run(0.1f);
            Assert.Equal((1000, 600), (Screen.PixelWidth, Screen.PixelHeight));
            Assert.True(IsWholePictureInWindow());
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_second_window_mixes_colours_like_the_first()
    {
        var folder = Directory.CreateTempSubdirectory("orvantis-test-").FullName;
        // The first host closes at the end of its round, so the second window opens in a process
        // that has had one. Asking for the display here still lets the folder be deleted.
        for (var round = 0; round < 2 && HasDisplay; round++)
        {
            using var host = Open(folder);
            Scene.Current.Add(new("Canvas") { Components = [new Canvas()], Children = [Box(0, 0, 2000, new(1, 1, 1, 0.6f))] });
            host.Run(0.1f);
            // White at 0.6 over black gives 0.6. A different way of mixing would give another
            // number.
            Assert.Equal(0.6f, Screen.Capture().GetPixels()[0].R, 0.01f);
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>This needs PulseAudio, too.</summary>
    [Fact]
    public async Task Music_waits_for_a_late_sound_service_and_a_window_closes_without_one()
    {
        const string program = "/usr/bin/pulseaudio", place = "PULSE_SERVER";
        const int goOn = 18, stop = 19;
        if (!HasDisplay || !File.Exists(program))
            return;

        var folder = Directory.CreateTempSubdirectory("orvantis-test-").FullName;
        var socket = Path.Combine(folder, "sound");
        // The null sink gives the service an output without any sound hardware, and -n keeps it
        // from loading its default script.
        using var service = Process.Start(program, ["-n", "--daemonize=no", "--use-pid-file=no", "--log-level=error",
            "-L", "module-null-sink", "-L", $"module-native-protocol-unix socket={socket} auth-anonymous=1"]);
        Assert.True(SpinWait.SpinUntil(() => Answers(socket), TimeSpan.FromSeconds(30)));
        Environment.SetEnvironmentVariable(place, socket);
        // On Unix .NET keeps its own copy of the environment, so native libraries see the variable
        // only when it is set through libc, too.
        SetForLibraries(place, socket, replace: 1);

        try
        {
            // All work with the host stays on one thread here, and the time limit turns a window
            // that hangs on closing into a failure.
            await Task.Run(() =>
            {
                // A halted service still has its socket, but answers nobody, so the host opens
                // while the sound card is not to be had.
                Signal(service.Id, stop);
                using var host = Open(folder);
                var music = Assets.Get<SoundClip>("Sounds/musicTitle")!;
                var source = new SoundSource { Clip = music, Loop = true };
                Scene.Current.Add(new("Music") { Components = [source] });
                source.Play();
                Assert.False(SoundCard.IsOpen);

                Signal(service.Id, goOn);
                // Frames have to run in between, since the game takes up the sound service as it
                // goes along.
                Assert.True(SpinWait.SpinUntil(() =>
                {
                    host.Run(1 / 60f);
                    return music.NextTake().IsReady;
                }, TimeSpan.FromSeconds(60)));
                // The service is gone before the host is disposed at the end of this block, so the
                // closing has to manage without it.
                service.Kill();
                service.WaitForExit();
            }).WaitAsync(TimeSpan.FromSeconds(90));
        }
        finally
        {
            // This is for a failure on the way; killing a process that has already ended does
            // nothing.
            service.Kill();
        }

        Environment.SetEnvironmentVariable(place, null);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Its file is there a moment before anybody listens.</summary>
    static bool Answers(string socket)
    {
        using var caller = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        // A socket file that is missing and one where nobody listens both end in the same
        // exception, and the caller just asks again.
        try
        {
            caller.Connect(new UnixDomainSocketEndPoint(socket));
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetForLibraries(string name, string value, int replace);

    [LibraryImport("libc", EntryPoint = "kill")]
    private static partial int Signal(int process, int signal);

    /// <summary>A virtual screen may begin afresh when its last window closes, and is away for a moment.</summary>
    static Host Open(string folder)
    {
        // Up to nineteen failures are each followed by a pause of 100 milliseconds, about two
        // seconds in all. The twentieth is no longer caught and reaches the test.
        for (var tries = 1; ; tries++)
            try
            {
                return new(new() { Window = true, SaveFolder = folder });
            }
            catch (InvalidOperationException) when (tries < 20)
            {
                Thread.Sleep(100);
            }
    }

    static SceneObject Box(float x, float y, float size, Color color) =>
        new("Box") { UiRect = UiRect.At(x, y, size, size), Components = [new Image { Color = color }] };

    static unsafe bool IsWholePictureInWindow()
    {
        var (width, height) = (Screen.PixelWidth, Screen.PixelHeight);
        var shown = Rlgl.ReadScreenPixels(width, height); // from the upper left
        var drawn = Screen.Capture().GetPixels();
        // The capture counts its rows from the bottom and the window from the top, so row y is
        // compared with row height - 1 - y. Each shown pixel has four bytes, of which the first is
        // red. The tolerance of 0.01 lets two steps of 1/255 pass and not three.
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                if (MathF.Abs(shown[((height - 1 - y) * width + x) * 4] / 255f - drawn[y * width + x].R) > 0.01f)
                    return false;

        return true;
    }
}
