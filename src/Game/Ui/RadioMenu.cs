/*
 * Numbers the radio items below a menu and remembers the current one. A click raises the item's
 * eventSelect, and SelectItem answers by changing the pictures and then raising eventSelectItem
 * with the index. Init gathers the active items a single time, so items that become active later
 * are not known to the menu.
 */
namespace Orvantis.Game;

/// <summary>One choice of a radio menu.</summary>
public sealed class RadioItem : Component
{
    public Button button;
    public int idx;
    public readonly EngineEvent<RadioItem> eventSelect = new();

    public void Init(int idx)
    {
        this.idx = idx;
        button = Need<Button>();
        button.Clicked.Add(() => eventSelect.Raise(this));
    }
}

/// <summary>Choices of which exactly one is on.</summary>
public sealed class RadioMenu : Component
{
    public List<RadioItem> radioItems = [];
    public SceneObject? itemParent;
    public Sprite? spriteRadioOn, spriteRadioOff;
    public RadioItem? currentItem;
    public readonly EngineEvent<int> eventSelectItem = new();

    bool init;

    public override void OnCreate() => Init();

    public void Init()
    {
        if (init)
            return;

        init = true;
        radioItems = SceneObject.GetAllBelow<RadioItem>(activeOnly: true);
        currentItem = radioItems.FirstOrDefault();
        for (var i = 0; i < radioItems.Count; i++)
        {
            radioItems[i].Init(i);
            radioItems[i].eventSelect.Add(SelectItem);
        }
    }

    public void SelectItem(RadioItem item)
    {
        Show(item);
        eventSelectItem.Raise(item.idx);
    }

    /// <summary>Chooses without telling anybody.</summary>
    public void SetSelectItemByIdx(int idx)
    {
        // The list must be filled before it is indexed, even if OnCreate has not run yet. An idx
        // outside it throws.
        Init();
        Show(radioItems[idx]);
    }

    public int GetCurrentIdx() => currentItem?.idx ?? -1;

    void Show(RadioItem item)
    {
        // Off comes first, so choosing the current item again still leaves it with the on picture.
        SetPicture(currentItem, spriteRadioOff);
        currentItem = item;
        SetPicture(item, spriteRadioOn);
    }

    static void SetPicture(RadioItem? item, Sprite? sprite)
    {
        if (item?.Get<Image>() is { } image)
            image.Sprite = sprite;
    }
}
