/*
 * Builds the scene object of a gauge and hands its parts to the GaugeBar component. The out
 * arguments fill the component's fields while the tree is put together, and OnCreate relies on
 * them. Level, effect icons and skill icon are placed relative to the bar.
 */
namespace Orvantis.Game;

public sealed partial class GaugeBar
{
    /// <summary>
    /// The offsets build on each other: the icons' row lies at -22 and the skill at -66, so a
    /// larger IconSize moves both.
    /// </summary>
    const float Width = 78, Height = 12, IconSize = 18, SignSize = 22, SkillSize = 40;
    /// <summary>
    /// Also limits how many effects are shown, since GaugeBar goes by the length of buffIcons.
    /// </summary>
    const int MostIcons = 4;

    /// <summary>Its first part is the frame, which tells the team.</summary>
    internal static SceneObject Build(bool isEnemy)
    {
        var gauge = new GaugeBar();
        var frame = Gauge(out gauge.imageFill, out _, Width, Height, isEnemy ? GaugeColor.Life : GaugeColor.Psi).Filling();
        if (!isEnemy)
            gauge.imageFill.Sprite = Assets.Get<Sprite>("UI/gauge-fill-hero");

        // ToList runs the query once, so the images kept in buffIcons are the ones placed in the
        // row below.
        var icons = Enumerable.Range(0, MostIcons).Select(static _ => Picture("", IconSize)).ToList();
        gauge.buffIcons = [.. icons.Select(static icon => icon.Need<Image>())];
        return new("LifeBar")
        {
            UiRect = new() { Size = new(Width, Height) },
            Components = [gauge],
            Children =
            [
                frame,
                new("Level")
                {
                    UiRect = UiRect.At(Width - 6, 0, 70, SignSize, Align.Right),
                    Components = [new Stack { Align = Align.Right }],
                    Children = [Text(out gauge.textLevel, 14, ink: true), Picture(out gauge.iconElement, "", SignSize)],
                },
                new("BuffIcons")
                {
                    UiRect = UiRect.At(0, -IconSize - 4, MostIcons * IconSize, IconSize, Align.Top),
                    Components = [new Stack { Spacing = 1, Align = Align.Center }],
                    Children = [.. icons, Text(out gauge.textFixedBuff, 13, Palette.Value, ink: true)],
                },
                new SceneObject("Skill")
                {
                    UiRect = UiRect.At(0, -SkillSize - IconSize - 8, SkillSize, SkillSize, Align.Top),
                    Children = [Picture(out gauge.imageSkillIcon, "", SkillSize)],
                }.As(out gauge.skillHolder),
            ],
        };
    }
}
