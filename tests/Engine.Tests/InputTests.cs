/*
 * Sends keys, clicks and text through a Host and checks what game code and a text field make of
 * them. The first test counts one key in frames and in fixed steps, which run at different rates.
 * The second builds a canvas with a field, edits it the way a player would and reads the field,
 * its label and the submitted text.
 */
namespace Orvantis.Engine.Tests;

public sealed class InputTests : IDisposable
{
    readonly Host host = new();

    public void Dispose() => host.Dispose();

    sealed class Watch : Component
    {
        public int frames, steps, releases;

        public override void OnFrame()
        {
            frames += Input.Pressed(Key.Tab) ? 1 : 0;
            releases += Input.Released(Key.Tab) ? 1 : 0;
        }
        public override void OnFixedStep() => steps += Input.Pressed(Key.Tab) ? 1 : 0;
    }

    [Fact]
    public void A_press_is_seen_by_one_frame_and_by_one_fixed_step()
    {
        var watch = new Watch();
        Scene.Current.Add(new("Watch") { Components = [watch] });

        // Each press lasts over many frames and fixed steps, yet must be counted once by either.
        for (var press = 0; press < 5; press++)
            host.Press(Key.Tab, seconds: 0.3f);
        Assert.Equal((5, 5, 5), (watch.frames, watch.steps, watch.releases));

        // With time standing still no fixed step runs, so only the frames see this press. Steps
        // stays at 5 after time resumes: a missed press is not delivered late.
        Clock.Scale = 0;
        host.Press(Key.Tab);
        Clock.Scale = 1;
        host.Run(seconds: 0.1f);
        Assert.Equal((6, 5, 6), (watch.frames, watch.steps, watch.releases));
    }

    [Fact]
    public void A_player_writes_corrects_and_copies_a_line()
    {
        var label = new Label();
        // Returning the null character refuses a letter, so the exclamation mark typed below never
        // arrives.
        var field = new TextField { Label = label, Limit = 8, Check = (_, _, letter) => letter == '!' ? '\0' : letter };
        var submitted = "";
        field.Submitted.Add(text => submitted = text);
        Scene.Current.Add(new("Canvas")
        {
            Components = [new Canvas()],
            Children = [new("Field")
            {
                UiRect = UiRect.At(0, 0, 200, 40),
                Components = [new Image(), field],
                Children = [new("Text") { UiRect = UiRect.Fill(), Components = [label] }],
            }],
        });

        host.Click("Field");
        host.Type("새벽!노바😀");
        // One Backspace removes the whole emoji, though it takes two chars. Left then puts the
        // caret before the last letter, where the next one goes in.
        host.Press(Key.Backspace);
        host.Press(Key.Left);
        host.Type("의");
        Assert.Equal("새벽노의바", field.Text);

        host.Press(Key.Home);
        host.Press(Key.A, with: Key.LeftControl);
        host.Press(Key.C, with: Key.LeftControl);
        host.Press(Key.End);
        // Five letters are pasted behind five, but the limit of 8 leaves room for three of them.
        host.Press(Key.V, with: Key.LeftControl);
        host.Press(Key.Enter);
        Assert.Equal("새벽노의바새벽노", submitted);
        Assert.Equal(submitted, label.Text);

        field.Text = "";
        App.CopyText("두\n줄\n");
        host.Press(Key.V, with: Key.LeftControl);
        // A pasted line break turns into a space, and the one at the end is dropped.
        Assert.Equal("두 줄", field.Text);
        Assert.Empty(host.Errors);
    }
}
