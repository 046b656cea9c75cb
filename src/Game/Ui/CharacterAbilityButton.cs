namespace Orvantis.Game;

/// <summary>Chooses one of the pages of abilities, patterns or skills.</summary>
public sealed class CharacterAbilityButton : Component
{
    public Image imageButton;
    public Sprite? spriteSelected, spriteUnselected;
    public Label textNum;
    public SceneObject? iconNotice, objectLock;
    public Button button;

    public void SetLock(bool value)
    {
        if (objectLock != null)
            objectLock.Active = value;
        textNum.SceneObject.Active = !value;
        button.Interactable = !value;
    }
}
