/*
 * Two parts of a stat sheet: a line with a title and a value, laid out by Build, and a switch for
 * the first two labels below an object.
 */
namespace Orvantis.Game;

/// <summary>A line with a name at its left and a value at its right.</summary>
public sealed class StatComponent : Component
{
    public Label textTitle, textValue;

    public void SetTitle(string title) => textTitle.Text = title;
    public void SetValue(string value) => textValue.Text = value;
    public void SetTitleAndValue(string title, string value) => (textTitle.Text, textValue.Text) = (title, value);
    /// <summary>
    /// Turns the number into text through NumberHelper, then takes the path of the text overload.
    /// </summary>
    public void SetTitleAndValue(string title, double value) => SetTitleAndValue(title, NumberHelper.GetNumString(value));

    /// <summary>
    /// Each label gets half the width, so at 300 both have 150 and do not overlap.
    /// </summary>
    public static SceneObject Build(out StatComponent line, float width = 300)
    {
        line = new();
        return new("Stat")
        {
            UiRect = new() { Size = new(width, 28) },
            Components = [line],
            Children =
            [
                Text(out line.textTitle, 16, Palette.Second).At(0, 0, width / 2, 26, Align.Left),
                Text(out line.textValue, 17, Palette.Value, Align.Right).At(0, 0, width / 2, 26, Align.Right),
            ],
        };
    }
}

/// <summary>Shows or hides the two lines of a description.</summary>
public sealed class StatDescription : Component
{
    public List<Label> texts = [];

    public override void OnCreate() => texts = SceneObject.GetAllBelow<Label>();
    public override void OnDestroy() => texts = [];

    public void SetVisible(bool value)
    {
        // The list is empty before OnCreate and after OnDestroy, so the labels are looked up here
        // when needed.
        if (texts.Count == 0)
            texts = SceneObject.GetAllBelow<Label>();
        // Needs at least two labels below this object; further ones are not touched.
        texts[0].SceneObject.Active = texts[1].SceneObject.Active = value;
    }
}
