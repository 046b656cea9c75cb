namespace Orvantis.Game;

/// <summary>Covers what opens only after a given stage, and names that stage.</summary>
public sealed class ChapterLockPanel : Component
{
    public Label textChapter;

    public void SetVisible(bool value, string text)
    {
        SceneObject.Active = value;
        if (value)
            textChapter.Text = text;
    }
}
