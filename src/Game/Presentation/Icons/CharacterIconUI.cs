/*
 * Fills the picture, numbers and bar of a hero's icon. Only the icon itself is required: the other
 * parts may be null and are then skipped, so small and large layouts share this code. SetData and
 * SetNullData switch parts on and off, while the colour methods only tint what is there.
 */
namespace Orvantis.Game;

/// <summary>A hero as a small picture with his numbers; what a list has no room for stays out.</summary>
public sealed record CharacterIconUI
{
    const float Dim = 0.7f, DimGrade = 0.5f;

    public Image icon;
    public Image? imageElement;
    public Label? textPastMemory, textLevel;

    /// <summary>Its pictures are the marks of his grade.</summary>
    public SceneObject? grades;
    public SlicedProgressBar? expProgressBar;
    public Label? textPower, textName;
    public Image[] gradeImages = [];

    public void SetData(string name, int level, int grade, int upgrade, int basePastMemory, int randomBuffPastMemory, float expRate)
    {
        var hero = CharacterCsvData.dict.GetValueOrDefault(name);
        ShowPicture(CharacterIconSystem.GetSimpleIconSprite(hero?.template));
        Show(textLevel, level >= 1);
        // Level 12 with upgrade 3 reads "Lv 12+3", the bonus small and green; an upgrade below 1
        // adds nothing. The label is hidden for levels below 1.
        textLevel?.Text = $"<size=70%>Lv </size><b>{level}</b>" + (upgrade < 1 ? "" : $"<size=80%><color=#33ff33>+{upgrade}</color></size>");
        Show(textPastMemory, true);
        textPastMemory?.Text = $"<b>{basePastMemory}</b>" + (randomBuffPastMemory < 1
            ? "" : $"<size=80%><color=#33ff33><voffset=0.15em>+{randomBuffPastMemory}</voffset></color></size>");
        grades?.Active = false;
        Show(expProgressBar, true);
        expProgressBar?.fillAmount = expRate;
        Show(imageElement, false); // elements have no pictures
    }

    public void SetName(string n)
    {
        Show(textName, true);
        textName?.Text = n;
    }

    /// <summary>The place of a hero who is not there.</summary>
    public void SetNullData()
    {
        ShowPicture(CharacterIconSystem.instance?.tierEmptyBack);
        foreach (var part in (ReadOnlySpan<Component?>)[textPower, textLevel, textPastMemory, textName, imageElement, expProgressBar])
            Show(part, false);
        grades?.Active = false;
    }

    public void SetGradesColor(bool white)
    {
        // The marks must be found before the loop, or the first call would tint nothing.
        FindGrades();
        foreach (var mark in gradeImages)
            mark.Color = white ? Color.White : new(DimGrade, DimGrade, DimGrade);
    }

    /// <param name="colorActive">False for one who can't be chosen now.</param>
    public void SetColorActive(bool colorActive, bool applyValue)
    {
        FindGrades();
        icon.Color = colorActive ? Color.White : new(Dim, Dim, Dim);
        // The icon is both darkened and greyed; the element and the grade marks are only greyed,
        // so a tint from SetGradesColor survives.
        foreach (var picture in (ReadOnlySpan<Image?>)[icon, imageElement, .. gradeImages])
            picture?.SetGrayAmount(colorActive ? 0 : 1);
    }

    void ShowPicture(Sprite? picture)
    {
        // Image.Show only enables the image, so its object has to be active as well.
        icon.SceneObject.Active = true;
        icon.Show(picture);
    }

    void FindGrades()
    {
        // Searched once and then kept. An image on the grades object itself is its background and
        // not a mark, so it is left out.
        if (gradeImages.Length == 0 && grades is not null)
            gradeImages = [.. grades.GetAllBelow<Image>().Where(mark => !ReferenceEquals(mark.SceneObject, grades))];
    }

    static void Show(Component? part, bool shown) => part?.SceneObject.Active = shown;
}
