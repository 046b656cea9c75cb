/*
 * Shows a hologram figure in the world with a speech bubble on a canvas above it, and a color
 * fringe that jumps up on demand. Build makes the pulse together with its screen effect and
 * button, then places those two in the tree. The bubble gets its sentence in OnStart, and the
 * pulse listens to the button from OnCreate and to the key in each frame. Try plays the exhibit
 * with one click and twelve seconds of running.
 */
namespace Orvantis.Gallery;

/// <summary>A long sentence that types itself over a hologram; a click or the key 0 parts the colours for a moment.</summary>
public sealed class ZvTest : Exhibit
{
    const string Sentence = "Une vague d'énergie psychique repousse tous les monstres proches, leur inflige 240 % de dégâts et réduit leur vitesse de 50 % pendant 4 secondes. Son temps de recharge est de 12 s.";

    public override SceneObject Build()
    {
        var figure = new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/hero") };
        figure.Values.Set("_HologramBlend", 0.5f);
        figure.Values.Set("_HologramStripeColor", Color.Hex("092253"));
        var bubble = SpeechBubbleUI.Build(hasButton: false).In(new() { AnchoredPosition = new(0, 130) });
        var pulse = new FringePulse { screen = new(), button = new() };
        // The clear image fills the canvas, so a click nearly anywhere reaches the button while
        // the figure stays visible behind it.
        return new("ZvTest")
        {
            Components = [pulse.screen, pulse, new Later { call = () => bubble.Need<SpeechBubbleUI>()
                .ShowText(Sentence, 5, SpeechBubbleUITextAniMode.GrowBubble, 10, null, ignoreTimeScale: true) }],
            Children =
            [
                new("Figure") { LocalPosition = new(0, -1.5f, 0), Components = [figure] },
                new("Canvas")
                {
                    Components = [new Canvas()],
                    Children = [new("Click") { UiRect = UiRect.Fill(), Components = [new Image { Color = Color.Clear }, pulse.button] }, bubble],
                },
            ],
        };
    }

    public override void Try(Host host)
    {
        // Goes by the object name given in Build, so the two must match.
        host.Click("Click");
        host.Run(seconds: 12);
    }

    sealed class FringePulse : Component
    {
        const float Rest = 0.2f;

        public ScreenEffect screen = null!;
        public Button button = null!;

        /// <summary>
        /// The button must be assigned before this runs, which Build does in the initializer.
        /// </summary>
        public override void OnCreate() => button.Clicked.Add(Pulse);

        public override void OnFrame()
        {
            if (Input.Pressed(Key.D0))
                Pulse();
        }

        void Pulse()
        {
            // The jump comes first because the tween starts from the value it reads. A unit of 0.5
            // gives 7.5, which then falls back to Rest.
            screen.Fringe = 5 + 5 * Chance.Unit;
            Tween.To(() => screen.Fringe, fringe => screen.Fringe = fringe, Rest, 0.3f).Target(screen).Link(SceneObject);
        }
    }
}
