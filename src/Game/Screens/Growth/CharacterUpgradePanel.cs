/*
 * Deals the rows of type normal out to the upgrade items found under one parent, then keeps their
 * step size and badges current. OnCreate binds items to rows and subscribes to the tab menu, to
 * changes of gold and to the start of the game. Those three handlers end in or begin with
 * RefreshNotice, which works out the panel's badge from the items' own. Restart replays a burst
 * and also serves the rows of RisingSetItem.
 */
namespace Orvantis.Game;

/// <summary>All stats that are raised with gold, in steps of 1, 10 or 100 levels.</summary>
public sealed partial class CharacterUpgradePanel : Component
{
    const float UnbrokenFor = 0.35f;

    static readonly int[] steps = [1, 10, 100];

    public CharacterUpgradeItem[] characterUpgradeItems = [];
    public NoticeChild? noticeChild;
    public SceneObject characterUpgradeParent;
    public RadioMenu upgradeLevelTabMenu;

    /// <summary>Plays around the hero whatever was raised.</summary>
    public SceneObject? fxUpgrade;

    public override void OnCreate()
    {
        characterUpgradeItems = [.. characterUpgradeParent.GetAllBelow<CharacterUpgradeItem>()];
        var rows = CharacterUpgradeCsvData.typeListDict.GetValueOrDefault(CharacterUpgradeCsvData.Type.normal) ?? [];
        // Items and rows are matched by position, and items beyond the last row are switched off.
        // Active thus marks an item that has a row; RefreshNotice and OnActiveUpgradeTab rely on
        // it to pass over the others.
        for (var i = 0; i < characterUpgradeItems.Length; i++)
        {
            characterUpgradeItems[i].SceneObject.Active = i < rows.Count;
            if (i >= rows.Count)
                continue;

            characterUpgradeItems[i].SetCharacterUpgrade(rows[i]);
            characterUpgradeItems[i].eventUpgrade.Add(OnUpgrade);
        }
        upgradeLevelTabMenu.eventSelectItem.Add(OnActiveUpgradeTab);
        User.instance.EventUpdateUserInfoDouble += OnChangeGold;
        User.instance.eventStartGame += OnStartGame;
        RefreshNotice();
    }

    public void RefreshNotice()
    {
        var lit = false;
        foreach (var item in characterUpgradeItems)
            if (item.SceneObject.Active)
            {
                // The item settles its own badge first, because the next line reads it.
                item.RefreshNotice();
                lit |= item.iconNotice is { Active: true };
            }
        noticeChild?.SetNotice(lit);
    }

    public void OnActiveUpgradeTab(TabItem tabItem) => OnActiveUpgradeTab(tabItem.SceneObject.SiblingIndex);

    public void OnActiveUpgradeTab(int idx)
    {
        // An index past the last step is held at the last one: idx 5 becomes Min(5, 2) = 2, which
        // is 100 levels.
        foreach (var item in characterUpgradeItems)
            if (item.SceneObject.Active)
                item.SetUpgradeLevel(steps[Math.Min(idx, steps.Length - 1)]);
        RefreshNotice();
    }

    public void OnChangeGold(string key, double value)
    {
        if (key == "gold")
            RefreshNotice();
    }

    public void OnUpgrade(CharacterUpgradeItem item) => Restart(fxUpgrade);

    /// <summary>
    /// With raises 0.1 apart, a burst begun at 0 is left alone at 0.1, 0.2 and 0.3 and begins again
    /// at 0.4. An effect without Particles is restarted on every call.
    /// </summary>
    internal static void Restart(SceneObject? effect)
    {
        // A held button raises ten times a second: bursts that only ever begin would pile up into a blot.
        if (effect == null || effect.Get<Particles>() is { InPlay: true, Played: < UnbrokenFor })
            return;

        effect.Active = false;
        effect.Active = true;
    }

    void OnStartGame()
    {
        RefreshNotice();
        foreach (var item in characterUpgradeItems)
            item.RefreshInfo();
    }
}
