/*
 * Checks the scenery behind a side view stage: endless scrolling, tints, the bonfire mood, ground
 * boundaries and rays of light with birds. The constructor installs a stage as the static
 * instance, puts camera, backgrounds and palettes into the current scene and then raises the
 * stage's event, which makes "Town" the current background. Tests move the camera or call the
 * manager, let the host run where a change needs time, and read the result through Shown.
 */
using Orvantis.Runtime;
using Orvantis.VisualFx;

namespace Orvantis.Game.Tests;

public sealed class SceneryTests : IDisposable
{
    readonly Host host = new(new() { Seed = 7 });
    readonly BackgroundScrollManager manager = new();
    readonly Camera camera = new() { IsMain = true };
    /// <summary>
    /// Limits this wide keep the stage from cutting anything off until a test narrows them.
    /// </summary>
    readonly StageSystem stage = new() { minPosX = -1000, maxPosX = 1000 };

    public SceneryTests()
    {
        StageSystem.instance = stage;
        Scene.Current.Add(new("Camera") { LocalPosition = new(0, 7, -11), LocalAngles = new(20, 0, 0), Components = [camera] });
        manager.backgroundScrolls = [Background("Town"), Background("Darkmine")];
        Scene.Current.Add(new("Backgrounds")
        {
            Components = [manager],
            Children = [.. manager.backgroundScrolls.Select(background => background.SceneObject)],
        });
        // The order matters: Town takes its night colour from the first palette and Darkmine from
        // the second.
        Scene.Current.Add(new("Palettes") { Components = [new ZvPalletteManager { pallettes = [Night(Color.Hex("203040")), Night(Color.Hex("403020"))] }] });
        // Comes last because the manager must already be in the scene to hear it; until then Shown
        // has nothing to give.
        stage.eventChangeBackground.Raise("Town");

        static ZvPallette Night(Color color) => new() { Colors = [new() { Name = "background", Color = color }] };
    }

    BackgroundScroll Background(string id)
    {
        var (background, red, dark) = (new BackgroundScroll(), new SpriteView { Color = new(0.8f, 0.2f, 0.2f) }, new SpriteView());
        // The three tiles differ on purpose: one has its sprite on itself, one in a child named
        // "Dark", one has none. That makes two sprite renderers, with the red one at index 0. The
        // stage finds the background by the id used as key here.
        stage.backgroundDict[id] = new(id)
        {
            Components = [background],
            Children = [new("Tile") { Components = [red] }, new("Tile") { Children = [new("Dark") { Components = [dark] }] }, new("Tile")],
        };
        return background;
    }

    BackgroundScroll Shown => manager.currentBackground!;

    [Theory]
    [InlineData(11, 0, 0)]
    [InlineData(30, 1, 1)]
    [InlineData(40, 2, 2)]
    [InlineData(-30, 1, -1)]
    public void The_background_never_ends_under_a_travelling_camera(float x, int steps, int tiles)
    {
        var heard = new List<int>();
        manager.eventOnChangeChunk.Add(heard.Add);

        stage.mainCameraOriginPos = new(x, 2, 0);
        host.Run(0.1f);

        // A camera that jumps to 40 in one go still reports two single steps, [1, 1], and one at
        // -30 reports [-1]. With no steps the list must be empty.
        Assert.Equal(Enumerable.Repeat(Math.Sign(x), steps), heard);
        // Position divided by width gives the place of a tile in the row. Two steps to the right
        // give [1, 2, 3], which also demands that the array stays sorted from left to right after
        // tiles have moved.
        Assert.Equal([tiles - 1, tiles, tiles + 1], Shown.backgrounds.Select(tile => (int)MathF.Round(tile.Position.X / Shown.backgroundWidth)));
    }

    [Fact]
    public void The_same_background_starts_over_and_another_takes_its_place()
    {
        stage.mainCameraOriginPos = new(40, 2, 0);
        host.Run(0.1f);
        manager.chunkChangeCount = 3;

        // Raising the current name puts the tiles back to the start but leaves the count alone;
        // only a different background sets it to 0.
        stage.eventChangeBackground.Raise("Town");
        Assert.Equal((0, 3), (Shown.backgrounds[1].Position.X, manager.chunkChangeCount));

        stage.eventChangeBackground.Raise("Darkmine");
        Assert.Equal(("Darkmine", 0), (Shown.Name, manager.chunkChangeCount));
        Assert.Equal([false, true], manager.backgroundScrolls.Select(background => background.SceneObject.InPlay));
    }

    [Fact]
    public void Tints_keep_the_kind_of_colour_and_mines_have_a_night_of_their_own()
    {
        var view = Shown.backgroundSpriteRenderers[0];

        manager.SetDarkColor(0, 0);
        // Red to green was 0.8 / 0.2 = 4 and must stay 4 when red drops to 0.35, so the channels
        // are scaled together.
        Assert.Equal(0.35f, view.Color.R, 3);
        Assert.Equal(4, view.Color.R / view.Color.G, 3);

        // The last argument is the time the change takes: with 0.5 the colour is not yet black at
        // once but is after 0.6 s, while 0 works immediately.
        manager.SetBlackColor(0, 0.5f);
        Assert.NotEqual(Color.Black, view.Color);
        host.Run(0.6f);
        Assert.Equal(Color.Black, view.Color);

        // Starts from pure black, so the night colour replaces the tint and is not scaled from it.
        manager.SetNightColor(0, 0);
        Assert.Equal(Color.Hex("203040"), view.Color);
        stage.eventChangeBackground.Raise("Darkmine");
        manager.SetNightColor(0, 0);
        Assert.Equal(Color.Hex("403020"), Shown.backgroundSpriteRenderers[0].Color);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_bonfire_changes_the_mood_and_gives_it_back(bool immediate)
    {
        // These values differ from those of the fire, so the end of the test can tell whether they
        // were given back.
        var volume = manager.postProcessVolume = new() { BloomThreshold = 1, Vignette = 0.1f, Enabled = false };
        Scene.Current.Add(new("Volume") { Components = [volume] });
        manager.litSpriteMaterial = Assets.Get<Material>("Lit");
        var fire = new SceneObject("Fire") { Children = [new("bonfire") { Components = [new Particles(), new Light()] }] };
        manager.bonfirePool = ZvObjectPool.CreateObjectPool(fire, "Fires", 1);
        var before = Shown.backgroundSpriteRenderers[0].Material;

        Shown.ShowBonFire([], true, immediate);
        if (!immediate)
        {
            // Put out and lit again while it still changes.
            host.Run(0.1f);
            // Turning round after 0.1 s catches the change half way. The values found then must
            // not be taken for the original ones, which the last checks would reveal.
            Shown.ShowBonFire([], false, immediate);
            host.Run(0.1f);
            Shown.ShowBonFire([], true, immediate);
            host.Run(0.5f);
        }
        Assert.Equal((true, 0.85f, 7, 0.5f), (volume.Enabled, volume.BloomThreshold, volume.BloomIntensity, volume.Vignette));
        // The sprite under "Dark" keeps its material; only the one placed on the tile itself is
        // lit.
        Assert.Equal([manager.litSpriteMaterial, before], Shown.backgroundSpriteRenderers.Select(view => view.Material));
        // Still one after lighting twice, so putting the fire out returned the first to its pool.
        Assert.Equal(1, manager.bonfirePool.ActiveObjectCount());

        Shown.ShowBonFire([], false, immediate);
        if (!immediate)
            host.Run(0.5f);
        Assert.Equal((false, 1, 0, 0.1f), (volume.Enabled, volume.BloomThreshold, volume.BloomIntensity, volume.Vignette));
        Assert.Equal(before, Shown.backgroundSpriteRenderers[0].Material);
        Assert.Equal(0, manager.bonfirePool.ActiveObjectCount());
    }

    [Fact]
    public void Points_of_the_screen_become_points_of_the_ground_within_the_stage()
    {
        var (near, far) = (BackgroundScroll.GetWorldBoundary(0), BackgroundScroll.GetWorldBoundary(1));
        Assert.Equal((0, 1), (near.center.Y, MathF.Round(near.center.Z, 3)));
        // The far line lies 40 pixels higher on the screen than the near one.
        Assert.Equal(40, camera.ToScreen(far.center).Y - camera.ToScreen(near.center).Y, 2);
        Assert.Equal(Screen.Width / 4, camera.ToScreen(near.oneFourth).X, 2);

        (stage.minPosX, stage.maxPosX) = (-2, 3);
        // The method is static and sees the new limits at once, so the boundary is worked out anew
        // with each call.
        Assert.Equal((-2, 3), (BackgroundScroll.GetWorldBoundary(0).left.X, BackgroundScroll.GetWorldBoundary(0).rightFar.X));
    }

    [Fact]
    public void Birds_cross_the_rays_of_light_until_the_camera_is_a_screen_further()
    {
        var birds = ZvObjectPool.CreateObjectPool(new("Bird") { Components = [new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/bird") }] }, "Birds", 10);
        var light = new Particles();
        var rays = new Godray { godrayParticle = light, birdPool = birds };
        var pool = ZvObjectPool.CreateObjectPool(new("Rays") { Components = [rays, light] }, "Rays", 1);
        Assert.True(pool.TryGetNextObject(out var shown));
        // From here on rays is the component of the pooled object, not the one of the template
        // above.
        rays = shown.Need<Godray>();

        rays.Show(true, true);
        Assert.Same(Shown.SceneObject, shown.Parent);
        Assert.Equal(10, birds.ActiveObjectCount());
        Assert.All(birds.ObjectList, bird => Assert.Equal(new Vector3(-2, 2, 2), bird.LocalScale));
        host.Run(4.2f);
        Assert.Equal(0, birds.ActiveObjectCount());

        // Shown a second time so that birds are in flight when the camera leaves; they have to go
        // back together with the rays.
        rays.Show(true, true);
        // Exactly one screen width is still near enough. Only the further 0.1 sends the rays back
        // under their pool.
        camera.Position += new Vector3(rays.screenFullWidth, 0, 0);
        host.Run(0.1f);
        Assert.True(shown.InPlay);
        camera.Position += new Vector3(0.1f, 0, 0);
        host.Run(0.1f);
        Assert.Equal((false, pool.SceneObject, 0), (shown.InPlay, shown.Parent, birds.ActiveObjectCount()));
    }

    public void Dispose() => host.EndClean();
}
