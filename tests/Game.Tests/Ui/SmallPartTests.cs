/*
 * Runs small interface and scene components in a live engine and checks the state they leave after
 * a set time. Each test builds its objects, adds them to Scene.Current, moves time on with
 * host.Run and reads values such as Active, Color or Viewport. xUnit makes a new instance of the
 * class for each test, so the host field is ready before the test body touches the scene, and
 * Dispose ends it afterwards.
 */
namespace Orvantis.Game.Tests;

public sealed class SmallPartTests : IDisposable
{
    readonly Host host = new();

    public void Dispose() => host.EndClean();

    [Fact]
    public void A_flashing_picture_fades_switches_itself_off_and_can_come_again()
    {
        var image = new Image();
        var picture = new SceneObject("Picture") { UiRect = new(), Components = [image, new AutoFadeOutAndInactive()] };
        Scene.Current.Add(new("Canvas") { Components = [new Canvas()], Children = [picture] });
        // The second round fails if the component keeps its old elapsed time: switching the
        // picture on again has to start a whole new fade.
        for (var round = 0; round < 2; round++)
        {
            // At 2.5 seconds the fade is under way. By 3.5 it is over, and the alpha is back at 1
            // although the picture is off, so the next showing starts opaque.
            host.Run(2.5f);
            Assert.InRange(image.Color.A, 0.01f, 0.6f);
            host.Run(1);
            Assert.Equal((false, 1), (picture.Active, image.Color.A));
            picture.Active = true;
        }
    }

    [Fact]
    public void Few_rows_stand_large_in_the_middle_and_stay_there_while_others_go()
    {
        var list = ListOf(out var rows).Sized(800, 500).FillingWithFew();
        Scene.Current.Add(new("Canvas") { Components = [new Canvas()], Children = [list] });
        AddRows(2);
        var (first, last) = (rows.Children[0], rows.Children[1]);
        Assert.True(last.WorldScale.X > 1);
        // The mean of both heights is the middle of the group, which may exceed the list's own
        // position by up to 50.
        Assert.InRange((first.Position.Y + last.Position.Y) / 2 - list.Position.Y, 0, 50);

        // Centring the one remaining row anew would move it, so an equal position shows that the
        // layout was kept.
        var place = first.Position;
        last.Active = false;
        host.Run(0.1f);
        Assert.Equal(place, first.Position);

        // Twelve rows now exist, eleven of them active. At 60 each they need at least 660 of the
        // 500 available, so the enlargement has to go back to 1.
        AddRows(10);
        Assert.Equal(1, first.WorldScale.X);

        void AddRows(int count)
        {
            for (var i = 0; i < count; i++)
                rows.Children.Add(Space(100, 60));
            host.Run(0.1f);
        }
    }

    [Fact]
    public void A_test_button_stops_the_game_and_gives_it_its_own_speed_back()
    {
        // A speed of 2 tells restoring apart from a plain reset: a button that set the scale to 1
        // would fail below.
        GameManager.Instance.cheatTimeScale = 2;
        GameManager.Instance.RefreshGameTimeScale();
        var test = new TestComponent { toggleButton = new() };
        Scene.Current.Add(new("Test") { UiRect = new(), Components = [test.toggleButton, test] });
        test.toggleButton.Clicked.Raise();
        Assert.Equal(0, Clock.Scale);
        test.toggleButton.Clicked.Raise();
        Assert.Equal(2, Clock.Scale);
    }

    [Fact]
    public void A_line_of_help_changes_after_a_moment()
    {
        var box = new OffComponent { animator = new() };
        var text = new Label();
        Scene.Current.Add(new("Box") { Components = [box.animator, box], Children = [new("Text") { Components = [text] }] });
        box.SetGuideText("one");
        Assert.Equal("one", text.Text);
        // The first text appeared at once, but a replacement waits: the old one still stands after
        // 0.2 seconds and is gone by 0.3.
        box.SetGuideText("two");
        host.Run(0.2f);
        Assert.Equal("one", text.Text);
        host.Run(0.1f);
        Assert.Equal("two", text.Text);
    }

    [Fact]
    public void Timers_switch_off_what_they_name_and_begin_anew()
    {
        var (part, own) = (new SceneObject("Part"), new SceneObject("Timer"));
        own.Add(new TimeDisabler { time = 0.5f, components = [part] });
        Scene.Current.Add(part);
        Scene.Current.Add(own);
        host.Run(0.6f);
        Assert.Equal((false, false), (part.Active, own.Active));
        part.Active = own.Active = true;
        // 0.4 is less than the timer's 0.5. Had the 0.6 seconds of the first run been carried
        // over, the part would be off by now.
        host.Run(0.4f);
        Assert.True(part.Active);
    }

    /// <summary>
    /// The form chosen is the first whose minRadius is not below the radius: 0.8 passes over 0.5
    /// and takes 1, 0.5 fits exactly, and 3 exceeds them all, so none is shown.
    /// </summary>
    [Theory]
    [InlineData(0.8f, 1)]
    [InlineData(0.5f, 0)]
    [InlineData(3, -1)]
    public void An_effect_takes_the_form_that_fits_its_bearer(float radius, int shown)
    {
        List<RadiusElement> forms = [.. new[] { 0.5f, 1, 2 }.Select(size => new RadiusElement { minRadius = size, sceneObject = new("Form") })];
        var effect = new SceneObject("Effect")
        {
            Components = [new EffectRadiusSelector { radiusElements = forms }],
            Children = [.. forms.Select(form => form.sceneObject)],
        };
        Scene.Current.Add(new("Body")
        {
            Components = [new Collider { Shape = Shape.Capsule(2 * radius, 8) }],
            Children = [new("Model") { Children = [new("Effects") { Children = [effect] }] }],
        });
        // FindIndex returns the first active form, so the ones before it must be off, and -1 means
        // that none is on.
        Assert.Equal(shown, forms.FindIndex(form => form.sceneObject.Active));
    }

    [Fact]
    public void Cameras_keep_the_shape_of_the_safe_area_at_its_side()
    {
        var camera = new Camera();
        Scene.Current.Add(new("Camera") { Components = [camera] });
        var fitter = new SafeAreaCamera();
        Scene.Current.Add(new("Fitter") { Components = [fitter] });
        Assert.Equal(new Rect(0, 0, 1, 1), camera.Viewport);

        // The ratio is nine tenths of the screen's width at full height, so the viewport becomes
        // 0.9 wide. The anchor's X of 1 pushes it to the far side, which leaves X at 0.1.
        fitter.ratio = new(Screen.Width * 0.9f, Screen.Height);
        fitter.SetCameraAnchor(camera, new(1, 0.5f));
        fitter.CalculateAndSetAllCameraRatios();
        Assert.Equal(0.1f, camera.Viewport.X, 3);
        Assert.Equal(0.9f, camera.Viewport.Width, 3);
        Assert.Equal(1, camera.Viewport.Height, 3);
        Assert.Equal(-100, fitter.letterBoxCamera!.Order);
    }
}
