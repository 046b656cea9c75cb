/*
 * Builds a numbered page button and switches it between locked and open. Build wires up the image,
 * button and number, but leaves objectLock and iconNotice null, so whoever wants them has to set
 * them afterwards.
 */
namespace Orvantis.Game;

/// <summary>Chooses one of the pages of abilities, patterns or skills.</summary>
public sealed class CharacterAbilityButton : Component
{
    public Image imageButton;
    public Sprite? spriteSelected, spriteUnselected;
    public Label textNum;
    public SceneObject? iconNotice, objectLock;
    public Button button;

    /// <summary>
    /// Gives back the scene object to put into a tree and, through page, the component to keep for
    /// later calls. The bed is the unselected sprite, which the page shows at first.
    /// </summary>
    public static SceneObject Build(out CharacterAbilityButton page, int number, float width, float height, float size = 18, string bed = "UI/segment")
    {
        page = new()
        {
            button = new(),
            imageButton = new(),
            spriteSelected = Assets.Get<Sprite>("UI/segment-on"),
            spriteUnselected = Assets.Get<Sprite>(bed),
        };
        page.imageButton.Sprite = page.spriteUnselected;
        var made = new SceneObject("Page")
        {
            UiRect = new() { Size = new(width, height) },
            Components = [page.imageButton, page.button, page],
            Children = [Text(out page.textNum, size, Palette.Second, Align.Center).Filling(new(0, 0, 0, 3))],
        };
        page.textNum.Text = number.ToString();
        return made;
    }

    public void SetLock(bool value)
    {
        // A page without a lock picture can still be locked: its number goes and its button stops
        // working.
        if (objectLock != null)
            objectLock.Active = value;
        textNum.SceneObject.Active = !value;
        button.Interactable = !value;
    }
}
