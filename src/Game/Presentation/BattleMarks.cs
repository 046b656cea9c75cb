/*
 * Registers the templates for signs and puffs in battle under their "Fx/" names when the game
 * loads. Each entry is a function that builds a new scene object, so no two uses share parts. The
 * stun sign is the only one with its own motion here: DizzyStars sits on the parent and places the
 * three stars below it on every frame.
 */
namespace Orvantis.Game;

/// <summary>Signs over a head: dizzy, tough, fast.</summary>
static class BattleMarks
{
    [AtLoad]
    static void Register()
    {
        // The number of stars can change freely, because DizzyStars spaces them by the count of
        // children.
        Templates.Add("Fx/Stun", static () => new("FxStun") { Components = [new DizzyStars()], Children = [Star(), Star(), Star()] });
        Templates.Add("Fx/DefenseMonsterDead", Puff);
        Templates.Add("Fx/LifeBuff", static () => Mark("LifeBuff", "Icons/skill-motif-heart"));
        Templates.Add("Fx/SpeedBuff", static () => Mark("SpeedBuff", "Icons/skill-motif-dash"));
    }

    static SceneObject Star() => new("Star")
    {
        LocalScale = new(0.5f),
        Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Fx/star"), SortLayer = BattleLayers.Effects }],
    };

    /// <summary>Where the crystal has swallowed a monster, or a wave has ended for it.</summary>
    static SceneObject Puff()
    {
        // Kept in a variable because the Light object and its Pop must hold the same SpriteView:
        // the one draws it, the other animates it.
        var light = new SpriteView { Sprite = Assets.Get<Sprite>("Fx/glow"), Color = Palette.Psi, SortLayer = BattleLayers.Effects };
        return new("FxDefenseMonsterDead")
        {
            Children =
            [
                new("Light") { LocalPosition = new(0, 0.5f, 0), Components = [light, new Pop { picture = light, Seconds = 0.35f, From = 0.6f, To = 2 }] },
                new("Sparks")
                {
                    LocalPosition = new(0, 0.5f, 0),
                    Components =
                    [
                        new Particles
                        {
                            // The sparks start in the colour of the glow and run to white with no
                            // opacity, so they fade out instead of vanishing.
                            Sprite = Assets.Get<Sprite>("Fx/spark"), SortLayer = BattleLayers.Effects, Order = 1, Burst = 9, Life = new(0.25f, 0.5f),
                            Speed = new(1.5f, 3.5f), Size = new(0.12f, 0.34f), Gravity = new(0, -3),
                            StartColor = Palette.Psi, EndColor = Color.White with { A = 0 },
                        },
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// Buff signs are drawn on the label layer, unlike the stars and puffs, which use the effects
    /// layer.
    /// </summary>
    static SceneObject Mark(string name, string picture) => new(name)
    {
        LocalScale = new(0.28f),
        Components = [new SpriteView { Sprite = Assets.Get<Sprite>(picture), SortLayer = BattleLayers.Labels }],
    };
}

/// <summary>Leads its children around a head.</summary>
sealed class DizzyStars : Component
{
    /// <summary>
    /// Turns is the number of rounds for each unit of Clock.Now. Width and Height are half axes, so
    /// the path is a flat ellipse 0.84 wide and 0.26 high, with its centre 0.3 above the parent's
    /// origin.
    /// </summary>
    const float Turns = 0.9f, Width = 0.42f, Height = 0.13f, OverEyes = 0.3f;

    public override void OnFrame()
    {
        var stars = SceneObject.Children;
        for (var i = 0; i < stars.Count; i++)
        {
            // Each star is shifted by its share of a full turn: three stars stand at 0, 1/3 and
            // 2/3, which is 120 degrees apart. The cast to float matters, as whole-number division
            // would give 0 for all and stack them. The angle comes from the clock and not from a
            // running sum, so the frame rate does not change the speed.
            var (sin, cos) = MathF.SinCos(((float)Clock.Now * Turns + (float)i / stars.Count) * 2 * MathF.PI);
            stars[i].LocalPosition = new(cos * Width, OverEyes + sin * Height, 0);
        }
    }
}
