namespace Orvantis.VisualFx.Tests;

public sealed class EffectTests : IDisposable
{
    readonly Host host = new(new() { Seed = 9 });

    public void Dispose()
    {
        host.Dispose();
        Assert.Empty(host.Errors);
    }

    static SceneObject Place(string name, params Component[] parts) => Scene.Current.Add(new(name) { Components = [.. parts] });
    static Material Knowing(params string[] values) => new(new Shader("Test", values));

    [Theory]
    [InlineData("ColorAdd")]
    [InlineData("Sprite")]
    public void Repeated_sparkles_of_what_is_black_spring_back_to_the_first_rest(string material)
    {
        var icon = new Image { Color = new(0, 0, 0, 0.5f), Material = Assets.Get<Material>(material)! };
        var thing = Place("Icon", icon);

        thing.DOSparkleColorAdd(targetFlashAmount: 0.9f);
        Assert.Equal(new Color(0.9f, 0.9f, 0.9f, 0.5f), icon.Color);
        host.Run(0.1f);
        thing.DOSparkleColorAdd(squashOption: SquashOption.H, maxScale: 1.1f);
        Assert.Equal(1.1f, thing.LocalScale.X, 0.001f);
        host.Run(0.5f);

        Assert.Equal((Vector3.One, new Color(0, 0, 0, 0.5f)), (thing.LocalScale, icon.Color));
    }

    [Fact]
    public void A_flash_cut_short_by_another_kind_of_sparkle_leaves_no_colour_behind()
    {
        var sprite = new SpriteView { Material = Assets.Get<Material>("ColorAdd")! };
        var monster = Place("Monster", sprite);

        monster.DOSparkle(color: new(1, 0, 0));
        Assert.Equal((1f, new Color(1, 0, 0)), (sprite.GetFlashAmount(), sprite.GetFlashColor()));
        host.Run(0.1f);
        monster.DOSparkleColorAdd(color: new(0, 1, 0));
        host.Run(0.5f);

        Assert.Equal((0f, Color.White), (sprite.GetFlashAmount(), sprite.Color));
    }

    [Fact]
    public void A_sparkle_leaves_alone_what_is_painted_meanwhile()
    {
        var price = new Image();
        var button = Place("Price", price);

        button.DOSparkleColorAdd();
        Assert.Equal(1, price.GetFlashAmount());
        price.Color = new(1, 0, 0);
        host.Run(0.5f);

        Assert.Equal((0f, new Color(1, 0, 0)), (price.GetFlashAmount(), price.Color));
    }

    [Fact]
    public void Power_saving_skips_all_but_insisting_sparkles_and_excepted_ones_stay_still()
    {
        var child = new SceneObject("Child");
        var root = Place("Root");
        root.Children.Add(child);
        TweenZvExtension.isPowerSaving = true;

        Assert.Null(root.DOSparkle());
        Assert.Null(root.DOSparkleDescendantsAndSelf());
        Assert.NotNull(root.DOSparkle(noPowerSaving: true));
        Assert.Single(root.DOSparkleDescendantsAndSelf(excepts: [root], noPowerSaving: true)!);
        Assert.Null(TweenZvExtension.DOSparkle(null, noPowerSaving: true));
    }

    [Fact]
    public void Effects_keep_to_materials_that_know_them_and_copy_a_graphics_once()
    {
        var shared = Knowing("_GrayAmount", "_BlurX");
        var image = new Image { Material = shared };
        image.SetBlurX(1);
        Assert.Same(shared, image.Material);
        Assert.Null(image.DOBlurX(1, 1));

        image.SetGrayAmount(1);
        var own = image.Material;
        image.SetGrayAmount(0.5f);

        Assert.Same(own, image.Material);
        Assert.NotSame(shared, own);
        Assert.Equal((0f, 0.5f), (shared.Values.GetFloat("_GrayAmount"), image.GetGrayAmount()));
    }

    [Fact]
    public void A_wiggle_dies_away_tells_it_once_and_ends_where_it_began()
    {
        var thing = Place("Shaken");
        thing.LocalPosition = new(1, 2, 3);
        var (ends, resolved) = (0, false);

        thing.DOWiggleFalloff(callback: _ => ends++)!.Then(() => { resolved = true; });
        host.Run(0.05f);
        Assert.NotEqual(new Vector3(1, 2, 3), thing.LocalPosition);
        host.Run(1);

        Assert.Equal((new Vector3(1, 2, 3), Vector3.One, 1, true), (thing.LocalPosition, thing.LocalScale, ends, resolved));
    }

    [Fact]
    public void Delayed_calls_wait_with_their_object_and_never_run_once_killed()
    {
        var thing = Place("Chest");
        var calls = new List<int>();
        thing.DODelayCall(0.5f, calls.Add, 1);
        thing.DODelayCallIgnoreTimescale(0.5f, calls.Add, 2).SafeKill(complete: true);
        host.Run(0.3f);
        thing.Active = false;
        host.Run(1);
        Assert.Empty(calls);

        thing.Active = true;
        host.Run(0.3f);
        Assert.Equal([1], calls);

        thing.DODelayCall(0.1f, calls.Add, 3);
        thing.Destroy();
        host.Run(0.3f);
        Assert.Equal([1], calls);
    }

    [Fact]
    public void A_thrown_thing_flies_bounces_and_lands_at_its_height()
    {
        var loot = Place("Loot");
        loot.Position = new(3, 1, 0);
        var throwing = loot.DOPhysics2DTween(3, 60, 11, 0.035f, 23);
        host.Run(0.2f);
        Assert.True(loot.Position is { X: > 3.5f, Y: > 2 });

        var lowest = float.MaxValue;
        throwing.tween!.OnUpdate(() => lowest = MathF.Min(lowest, loot.Position.Y));
        host.Run(3);

        Assert.Equal(1, lowest);
        Assert.InRange(loot.Position.Y, 1, 1.2f);
        Assert.Null(Physics2DTween.FindTweenByTarget(loot));
    }

    [Fact]
    public void Waiting_for_a_tween_ends_with_it()
    {
        var done = false;
        async Task Wait()
        {
            await Tween.Run(0, 1, 0.2f, _ => { });
            done = true;
        }

        Wait().Detach();
        host.Run(0.1f);
        Assert.False(done);
        host.Run(0.2f);
        Assert.True(done);
    }
}
