/*
 * Puts one sample of each world effect into a scene without a canvas: sprites, a light, two
 * skeleton figures with shader values, particles, a line and a trail, seen through a screen effect
 * on the root. Build describes the whole tree at once, and Figure makes the two skeletons. Flicker
 * and Orbit then change the light and the comet in each frame from the clock.
 */
namespace Orvantis.Gallery;

/// <summary>Pictures, light on a wall, a ghost, a hologram, particles, a line, a trail, a glow and a darkened rim in the world.</summary>
public sealed class WorldEffects : Exhibit
{
    /// <summary>
    /// The root has no UiRect, so Hall adds it to the current scene and not to its stage.
    /// </summary>
    public override SceneObject Build() => new("World")
    {
        Components = [new ScreenEffect { Vignette = 0.8f, Fringe = 1, Saturation = 0.2f, BloomThreshold = 0.8f, BloomIntensity = 2 }],
        Children =
        [
            new("Gem") { LocalPosition = new(-3, 1, 0), Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Icons/gem") }] },
            new("Wall")
            {
                LocalPosition = new(-0.5f, 2.5f, 0),
                LocalScale = new(0.9f),
                Components =
                [
                    new SpriteView
                    {
                        // The wall needs the lit material to show the light. The light at (-1, 2)
                        // is about 0.7 away from the middle of the wall at (-0.5, 2.5), well
                        // within its radius of 2.5.
                        Sprite = Assets.Get<Sprite>("Maps/ground-grass"),
                        Material = Assets.Get<Material>("Lit")!,
                        Color = Color.Hex("303868"),
                        Order = -1,
                    },
                ],
            },
            new("Light") { LocalPosition = new(-1, 2, 0),
                Components = [new Light { Color = Color.Hex("FFB050"), Intensity = 1.5f, Radius = 2.5f }, new Flicker()] },
            Figure("_UseGhost", 1, 0.5f),
            Figure("_HologramBlend", 0.7f, 2.5f),
            new("Spring") { LocalPosition = new(2, -1, 0), Components = [new Particles { Rate = 40, Duration = -1, Speed = new(3, 5), Spread = 40,
                Gravity = new(0, -6), Size = new(0.1f, 0.3f), StartColor = Palette.Psi, EndColor = new(1, 1, 1, 0) }] },
            new("Line") { Components = [new Line { Points = { new(-5, -3, 0), new(-3, -2, 0), new(-1, -3, 0) }, Color = Palette.Value }] },
            new("Comet") { Components = [new Trail { Width = 0.3f, Length = 0.8f }, new Orbit()] },
        ],
    };

    /// <summary>
    /// The effect is both the name of the value to set and the name of the object. The stripe color
    /// is set on both figures, though one of them asks for the ghost.
    /// </summary>
    static SceneObject Figure(string effect, float value, float x)
    {
        var view = new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/hero") };
        view.Values.Set(effect, value);
        view.Values.Set("_HologramStripeColor", Color.Hex("092253"));
        return new(effect) { LocalPosition = new(x, 1, 0), Components = [view] };
    }

    sealed class Flicker : Component
    {
        /// <summary>
        /// Replaces the intensity in each frame with 1.5 plus or minus 0.1, so a change to the 1.5
        /// in Build has to be made here too. Needs a Light on the same object.
        /// </summary>
        public override void OnFrame() => SceneObject.Get<Light>()!.Intensity = 1.5f + 0.1f * MathF.Sin((float)Clock.Now * 9);
    }

    sealed class Orbit : Component
    {
        /// <summary>
        /// A circle of radius 1 around (4, 2), one turn per 2π / 4, about 1.57, of the clock. It is
        /// worked out from the time and not added up, so the frame rate does not change the path.
        /// </summary>
        public override void OnFrame() => LocalPosition = new(4 + MathF.Cos((float)Clock.Now * 4), 2 + MathF.Sin((float)Clock.Now * 4), 0);
    }
}
