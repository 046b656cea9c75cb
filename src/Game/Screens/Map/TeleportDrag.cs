/*
 * Keeps the row of stage buttons and the index of the chosen one. Init has to run first, as it
 * finds the buttons and their TextNum labels; then Select moves the highlight and Show fills one
 * button. Show colours by currentIdx, so Select comes before it.
 */
namespace Orvantis.Game;

/// <summary>The strip of a chapter's stages.</summary>
public sealed class TeleportDrag : Component
{
    public Button[] buttonChapters = [];
    public Label[] textChapters = [];
    public Sprite? spriteUnselected, spriteSelected, spriteSelectedHell;
    public int currentIdx;

    public void Init()
    {
        buttonChapters = [.. SceneObject.GetAllBelow<Button>()];
        textChapters = [.. buttonChapters.Select(button => button.SceneObject.Find("TextNum")!.Need<Label>())];
    }

    public void Select(int idx, bool isHell)
    {
        // The old button is cleared first, so that choosing the same index again leaves it
        // highlighted.
        Dress(currentIdx, spriteUnselected);
        currentIdx = idx;
        Dress(idx, isHell ? spriteSelectedHell : spriteSelected);
    }

    /// <summary>No stage hides the button.</summary>
    public void Show(int idx, ChapterCsvData? stage, bool isOpen, bool isCleared)
    {
        var button = buttonChapters[idx].SceneObject;
        button.Active = stage is not null;
        if (stage is null)
            return;

        textChapters[idx].Text = $"{stage.chapter}-{idx + 1}";
        // Being chosen wins over being shut.
        textChapters[idx].Color = idx == currentIdx ? Palette.OnYellow : isOpen ? Palette.Main : Palette.Faded;
        Ink(textChapters[idx], idx != currentIdx && isOpen);
        button.Find("ImageClear")!.Active = isCleared;
    }

    void Dress(int idx, Sprite? sprite) => buttonChapters[idx].Need<Image>().Sprite = sprite;
}
