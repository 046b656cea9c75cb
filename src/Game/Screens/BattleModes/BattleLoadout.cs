/*
 * Remembers, for each battle mode, one page number of abilities and one of patterns, in two lists
 * of the user record that are indexed by the number of the mode. A click on a page button ends in
 * Choose, which fills up the list, stores the page, redraws and saves. The switch isPatternType
 * decides which view, list and lines the other methods work on, so it has to be set before they
 * run. The type, both views and the radio menu must be in place before OnCreate wires them.
 */
using System.Globalization;

namespace Orvantis.Game;

/// <summary>Which page of abilities and which of patterns the hero takes into a battle mode.</summary>
public sealed partial class BattleLoadout : Component
{
    public BattlePanel.Type type;

    /// <summary>The patterns are shown, not the abilities.</summary>
    public bool isPatternType;
    public LoadoutView abilities, patterns;
    public RadioMenu buttonChangeAP;

    /// <summary>
    /// The numeric value of the mode is its index in the saved lists (Boss is 4), so reordering the
    /// enum would hand stored pages to other modes.
    /// </summary>
    int Slot => (int)type;
    LoadoutView View => isPatternType ? patterns : abilities;

    public override void OnCreate()
    {
        Bind(abilities, OnClickAbility);
        Bind(patterns, OnClickPattern);
        // Item 1 stands for patterns. OnClickChangeAP only toggles, so a selection that matches
        // the current side must be ignored or it would flip to the wrong one.
        buttonChangeAP.eventSelectItem.Add(chosen =>
        {
            if (isPatternType != (chosen == 1))
                OnClickChangeAP();
        });
    }

    /// <summary>
    /// The list is created on the record itself at the first choice, since Choose changes in place
    /// the list it is given.
    /// </summary>
    public void OnClickAbility(int page) => Choose("battleEquippedAbilities", Record.battleEquippedAbilities ??= [], page);
    public void OnClickPattern(int page) => Choose("battleEquippedPatterns", Record.battleEquippedPatterns ??= [], page);

    public void OnClickChangeAP()
    {
        isPatternType = !isPatternType;
        RefreshScrollAbilityOrPattern();
        RefreshInfo();
    }

    /// <summary>Takes the page of this mode, and brings its button into view.</summary>
    public void RefreshScrollAbilityOrPattern()
    {
        const float time = 0.15f;
        // Both are taken now, because isPatternType may have been switched by the time the delayed
        // scroll runs.
        var (view, page) = (View, ChosenPage);
        if (LinesOf(page) is not null)
            this.DONextFrame(() =>
            {
                if (view.InPlay)
                    view.scrollRect.ScrollToRow(view.characterButtons[page].SceneObject, true, time);
            });
    }

    /// <summary>The lines of the chosen page with what they can reach, and its rank.</summary>
    public void RefreshInfo()
    {
        var lines = LinesOf(ChosenPage);
        View.Show(lines);
        SetSelectedAbilityOrPattern();
    }

    public void SetSelectedAbilityOrPattern()
    {
        (abilities.SceneObject.Active, patterns.SceneObject.Active) = (!isPatternType, isPatternType);
        // Page 0 is never locked; a later one opens when the page before it has four lines. With
        // pages of 6, 4 and 3 lines, pages 0 to 2 are open and page 3 is locked, as is page 4,
        // since a missing page counts as 0 lines.
        View.ShowPages(ChosenPage, page => page > 0 && (LinesOf(page - 1)?.Count ?? 0) < LinesToOpenNext);
    }

    const int LinesToOpenNext = 4;

    static UserInfo Record => User.instance.userInfo;

    /// <summary>
    /// A missing list, or one too short for this mode, means page 0.
    /// </summary>
    int ChosenPage => (isPatternType ? Record.battleEquippedPatterns : Record.battleEquippedAbilities)?.ElementAtOrDefault(Slot) ?? 0;

    /// <summary>Row and value of each line, null for a page that was never rolled.</summary>
    List<(string Id, double Value)>? LinesOf(int page) => isPatternType
        ? Record.myPatterns.ElementAtOrDefault(page)?.Select(static line => (line[0], double.Parse(line[1], CultureInfo.InvariantCulture))).ToList()
        : Record.myAbilities.ElementAtOrDefault(page)?.Select(static line => (line.Key, line.Value)).ToList();

    void Choose(string field, List<int> pages, int page)
    {
        // An empty list becomes 0, 0, 0, 0 before Defense (3) writes its place. Zero is also what
        // ChosenPage assumes for a missing entry, so the filling changes no other mode.
        while (pages.Count <= Slot)
            pages.Add(0);
        if (pages[Slot] != page)
        {
            // Stored before the redraw, which reads the page back through ChosenPage.
            pages[Slot] = page;
            RefreshInfo();
            GameSaveDataManager.instance?.SetString(field, FJson.Serialize(pages));
        }
        AudioClips.PlayForUI(AudioClips.Instance?.abilityChangeSound);
    }

    static void Bind(LoadoutView view, Action<int> choose)
    {
        foreach (var (page, button) in view.characterButtons.Index())
            button.button.Clicked.Add(() => choose(page));
    }
}
