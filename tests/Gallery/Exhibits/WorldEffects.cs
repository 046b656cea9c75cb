namespace Orvantis.Gallery;

/// <summary>Pictures, particles, a line, a trail and a darkened rim in the world.</summary>
public sealed class WorldEffects : Exhibit
{
    public override SceneObject Build() => new("World")
    {
        Components = [new ScreenEffect { Vignette = 0.8f, Fringe = 1, Saturation = 0.2f }],
        Children =
        [
            new("Gem") { LocalPosition = new(-3, 1, 0), Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Icons/gem") }] },
            new("Light") { LocalPosition = new(-1, 1, 0), Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Icons/treasure-box"), Material = Assets.Get<Material>("Lit")! }, new Light { Color = Color.Hex("FFE070"), Intensity = 2 }] },
            new("Spring") { LocalPosition = new(2, -1, 0), Components = [new Particles { Rate = 40, Duration = -1, Speed = new(3, 5), Spread = 40, Gravity = new(0, -6), Size = new(0.1f, 0.3f), StartColor = Palette.Psi, EndColor = new(1, 1, 1, 0) }] },
            new("Line") { Components = [new Line { Points = { new(-5, -3, 0), new(-3, -2, 0), new(-1, -3, 0) }, Color = Palette.Value }] },
            new("Comet") { Components = [new Trail { Width = 0.3f, Length = 0.8f }, new Orbit()] },
        ],
    };

    sealed class Orbit : Component
    {
        public override void OnFrame() => LocalPosition = new(4 + MathF.Cos((float)Clock.Now * 4), 2 + MathF.Sin((float)Clock.Now * 4), 0);
    }
}
