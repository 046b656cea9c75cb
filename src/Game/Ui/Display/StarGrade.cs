/*
 * Shows the first images below it up to the grade and hides the rest: grade 3 of 5 lights indexes
 * 0 to 2, and 0 or less hides them all.
 */
namespace Orvantis.Game;

/// <summary>As many stars as the grade.</summary>
public sealed class StarGrade : Component
{
    public List<Image>? childImages;

    public void SetGrade(int grade)
    {
        // Searched for on the first call, then reused.
        childImages ??= SceneObject.GetAllBelow<Image>();
        for (var i = 0; i < childImages.Count; i++)
            childImages[i].SceneObject.Active = i < grade;
    }

    public static SceneObject Build(out StarGrade stars, int most = 5, float size = 22)
    {
        stars = new();
        return Row(new UiRect { Size = new(most * size, size) }, [.. Enumerable.Range(0, most).Select(_ => Picture("UI/star", size))]).Spaced(0).With(stars);
    }
}
