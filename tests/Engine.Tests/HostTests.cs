/*
 * Checks the host as a whole: repeatable runs, the clocks, saving and loading, quitting and memory
 * use. Each test opens its own Host, puts small components into Scene.Current and moves time on
 * with host.Run. Disposing the host ends the run, saves preferences and destroys components.
 * Static fields outlive a host, so tests reset them or compare against an earlier reading.
 */
namespace Orvantis.Engine.Tests;

public sealed class HostTests
{
    static int loads;

    /// <summary>
    /// Called once for each new host, not once per process, which the count of loads proves.
    /// </summary>
    [AtLoad]
    static void StaticInit() => loads++;

    /// <summary>
    /// Draws chance in fixed steps but moves in frames, so equal tracks need both the same random
    /// numbers and the same interleaving of steps and frames.
    /// </summary>
    sealed class Drunkard : Component
    {
        public readonly List<float> track = [];
        float speed;

        public override void OnFixedStep() => speed += Chance.Range(-1f, 1f) * Clock.Delta;

        public override void OnFrame()
        {
            Position += Vector3.UnitX * speed * Clock.Delta;
            track.Add(Position.X);
        }
    }

    static List<float> Play(int seed)
    {
        using var host = new Host(new() { Seed = seed });
        var walker = new Drunkard();
        Scene.Current.Add(new("walker") { Components = [walker] });
        host.Run(5);
        return walker.track;
    }

    [Fact]
    public void The_same_seed_gives_the_same_play()
    {
        // Other tests in this process open hosts too, so only the difference counts: four calls of
        // Play make four loads.
        var before = loads;
        Assert.Equal(Play(3), Play(3));
        Assert.NotEqual(Play(3), Play(4));
        Assert.Equal(before + 4, loads);
    }

    sealed class Counter : Component
    {
        public int Steps;
        public override void OnFixedStep() => Steps++;
    }

    [Fact]
    public void Fixed_steps_keep_up_with_scaled_time_and_the_device_clock_with_real_time()
    {
        var noon = new DateTimeOffset(2031, 5, 4, 12, 0, 0, TimeSpan.FromHours(9));
        using var host = new Host(new() { Device = noon });
        var counter = Scene.Current.Add(new() { Components = [new Counter()] }).Need<Counter>();

        host.Run(seconds: 600);
        // 600 seconds at 50 steps a second, one every 0.02 seconds. The long run would also show
        // steps lost by rounding.
        Assert.Equal(30000, counter.Steps);

        Clock.Scale = 3;
        host.Run(seconds: 1);
        // One real second at triple speed adds 3 * 50 = 150 steps.
        Assert.Equal(30150, counter.Steps);

        Clock.Scale = 0;
        host.Run(seconds: 1);
        Assert.Equal(30150, counter.Steps);
        // 600 + 1 + 1 real seconds: neither the triple speed nor the standstill touches the device
        // clock.
        Assert.Equal(602, (Clock.Device - noon).TotalSeconds, 0.001);
    }

    [Fact]
    public void A_disk_that_takes_nothing_is_told_and_tried_again()
    {
        using var host = new Host();
        var told = 0;
        Preferences.SaveFailed += () => told++;
        // A folder with the name of the file that saving writes first makes the write fail. The
        // process id is part of that name.
        var inTheWay = Directory.CreateDirectory(Path.Combine(App.SaveFolder, $"preferences.json.{Environment.ProcessId}.new"));
        Preferences.Set("volume", 1);
        Preferences.Save();
        inTheWay.Delete();
        // Nothing was set since the failure, so this succeeds only if the failed save left the
        // value marked as unsaved.
        Preferences.Save();

        Assert.Equal((1, true), (told, File.Exists(Path.Combine(App.SaveFolder, "preferences.json"))));
        Assert.Empty(host.Errors);
    }

    [Fact]
    public void Saves_survive_the_run_and_a_broken_file()
    {
        var folder = Directory.CreateTempSubdirectory("orvantis-test-").FullName;
        // No Save is called here: closing the host has to write both files.
        using (new Host(new() { SaveFolder = folder }))
        {
            Preferences.Set("volume", 0.3f);
            Preferences.Set("name", "하늘");
            Secrets.Set("key", "hidden");
        }
        using (new Host(new() { SaveFolder = folder }))
        {
            Assert.Equal((0.3f, "하늘", "hidden"), (Preferences.GetFloat("volume"), Preferences.GetText("name"), Secrets.Get("key")));
            // The secrets file may be read and written by its owner alone; Windows has no such
            // file modes.
            if (!OperatingSystem.IsWindows())
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path.Combine(folder, "secrets.json")));
        }

        File.WriteAllText(Path.Combine(folder, "preferences.json"), "{ broken");
        using (var host = new Host(new() { SaveFolder = folder }))
        {
            // A file that can't be read gives the caller's fallback and one recorded error instead
            // of an exception.
            Assert.Equal(5, Preferences.GetInt("volume", 5));
            Assert.Single(host.Errors);
        }
        Directory.Delete(folder, recursive: true);
    }

    sealed class Saver : Component
    {
        public static string Heard = "";
        public override void OnQuit() => Heard += "quit ";
        public override void OnDestroy() => Heard += "destroy ";
    }

    [Fact]
    public void A_quit_can_be_refused_and_lets_everybody_save_once()
    {
        Saver.Heard = "";
        var isRefused = true;
        using (var host = new Host())
        {
            Scene.Current.Add(new() { Components = [new Saver()] });
            // The handler reads the variable when asked, so changing it later changes the answer.
            App.QuitRequested += question => question.Cancel = isRefused;
            App.Quitting += () => Saver.Heard += "quitting ";

            App.Quit();
            host.Run(1);
            // The refused request must leave no trace, not even a call to Quitting.
            Assert.Equal("", Saver.Heard);

            isRefused = false;
            App.Quit();
            host.Run();
            // Quitting comes before the components' OnQuit, and OnDestroy follows only when the
            // host is disposed. Each is heard once.
            Assert.Equal("quitting quit ", Saver.Heard);
        }
        Assert.Equal("quitting quit destroy ", Saver.Heard);
    }

    sealed class Busy : Component
    {
        int count;
        public override void OnFixedStep() => count++;
        /// <summary>
        /// Assigns a position in every frame, on parents and children alike, so the measured frames
        /// include the work of moving nested objects.
        /// </summary>
        public override void OnFrame() => LocalPosition = new(count, 0, 0);
        public override void OnLateFrame() => count--;
    }

    [Fact]
    public void An_idle_frame_with_two_thousand_objects_allocates_nothing()
    {
        using var host = new Host();
        for (var i = 0; i < 1000; i++)
            Scene.Current.Add(new("parent") { Components = [new Busy()], Children = [new("child") { Components = [new Busy()] }] });
        // A first run outside the measurement lets buffers grow and code compile.
        host.Run(seconds: 2);

        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Run(seconds: 2);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Empty(host.Errors);
    }
}
