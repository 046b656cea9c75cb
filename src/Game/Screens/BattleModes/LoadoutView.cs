/*
 * Displays eight page buttons and the six lines of one page, for abilities or, with icons, for
 * patterns. Build creates all rows once; Show then fills, dims or hides them for the page it is
 * given, and ShowPages marks the chosen button and the locked ones. The view holds no choice of
 * its own: BattleLoadout passes in the page and listens to the buttons.
 */
namespace Orvantis.Game;

/// <summary>The pages of one kind, and the lines of the chosen one.</summary>
public sealed class LoadoutView : Component
{
    const int Pages = 8, Lines = 6;
    /// <summary>
    /// The first line of a page may reach one and a half times the usual range.
    /// </summary>
    const double FirstLineRange = 1.5;

    public CharacterAbilityButton[] characterButtons = new CharacterAbilityButton[Pages];
    public ScrollView scrollRect;
    public Label[] textStats = new Label[Lines], textMaxStats = new Label[Lines];

    /// <summary>Patterns only.</summary>
    public Image[] iconPatterns = [];
    public Label textRank;
    public SceneObject openInfo;

    public static SceneObject Build(out LoadoutView view, bool hasIcons, string openInfo)
    {
        const float pageStep = 71, lineStep = 39;
        // Without icons the array is empty, and Show relies on its length to skip them.
        view = new() { iconPatterns = hasIcons ? new Image[Lines] : [] };
        // Stretches over the height of the clip and grows to the right with its buttons, which
        // gives the scroll view its content width.
        var pages = new SceneObject("Pages")
        {
            UiRect = new()
            {
                AnchorMin = Vector2.Zero,
                AnchorMax = new(0, 1),
                Pivot = new(0, 0.5f),
                SizeDelta = default,
                FitWidth = true
            },
            Components = [new Stack { Spacing = pageStep - 62 }]
        };
        view.scrollRect = new() { Content = pages, Horizontal = true, Vertical = false };
        var made = new SceneObject("LoadoutView")
        {
            UiRect = UiRect.Fill(),
            Components = [view],
            Children =
            [
                new SceneObject("Items") { UiRect = new() { Size = new(570, 44) }, Components = [view.scrollRect],
                    Children = [new("View") { UiRect = UiRect.Fill(), Components = [new Clip()], Children = [pages] }] }.At(14, 68),
                Text(out view.textRank, 17, align: Align.Right, ink: true).At(18, 18, 200, 32, Align.TopRight),
            ],
        };
        for (var i = 0; i < Pages; i++)
            pages.Children.Add(Page(out view.characterButtons[i], i + 1));
        for (var i = 0; i < Lines; i++)
        {
            // Six rows at steps of 39 end at 124 + 195 + 34 = 353.
            var bed = new SceneObject("Line")
            {
                UiRect = UiRect.At(13, 124 + lineStep * i, 571, 34),
                Components = [new Image { Sprite = Assets.Get<Sprite>("UI/row"), TakesPointer = false }]
            };
            if (hasIcons)
                bed.Children.Add(Picture(out view.iconPatterns[i], "", 28).At(8, 2));
            bed.Children.Add(Text(out view.textStats[i], 16).At(hasIcons ? 42 : 14, 4, 370, 26));
            bed.Children.Add(Text(out view.textMaxStats[i], 13, Palette.Second, Align.Right).At(14, 5, 140, 24, Align.TopRight));
            made.Children.Add(bed);
        }
        // Hidden until Show meets a page that was never rolled.
        made.Children.Add(Text(openInfo, 16, Palette.Second, Align.Center).At(20, 220, 557, 30).As(out view.openInfo).Hidden());
        return made;
    }

    /// <summary>
    /// The lock is built hidden and stored on the button, whose SetLock is called for each page by
    /// ShowPages.
    /// </summary>
    static SceneObject Page(out CharacterAbilityButton page, int number) =>
        CharacterAbilityButton.Build(out page, number, 62, 42)
            .Under(Picture("UI/lock", 24).In(new() { Size = new(24) }).As(out page.objectLock!).Hidden());

    public void ShowPages(int chosen, Func<int, bool> isLocked)
    {
        foreach (var (i, page) in characterButtons.Index())
        {
            page.imageButton.Sprite = i == chosen ? page.spriteSelected : page.spriteUnselected;
            page.textNum.Color = i == chosen ? Palette.OnYellow : Palette.Second;
            page.SetLock(isLocked(i));
        }
    }

    public void Show(List<(string Id, double Value)>? page)
    {
        // Null and empty differ: null hides the rows and shows the notice, while an empty page
        // keeps six dim rows.
        openInfo.Active = page is null;
        // Lines whose id is not in the table are left out, and those after them move up.
        var known = (page ?? []).Where(static line => CharacterUpgradeCsvData.dict.ContainsKey(line.Id)).ToArray();
        for (var i = 0; i < Lines; i++)
        {
            var (bed, isFilled) = (textStats[i].SceneObject.Parent!, i < known.Length);
            bed.Active = page is not null;
            bed.Need<Image>().Color = new(1, 1, 1, isFilled ? 0.8f : 0.25f);
            // Only the contents are switched off, so the dim bed of an unused row stays visible.
            foreach (var part in bed.Children)
                part.Active = isFilled;
            if (!isFilled)
                continue;

            var (row, value) = (CharacterUpgradeCsvData.dict[known[i].Id], known[i].Value);
            textStats[i].Text = LocalizeString.Format(row.desc, value.ToStringLC(FormatOf(row)));
            textMaxStats[i].Text = Reach(row, value, isFirst: i == 0);
            if (i < iconPatterns.Length)
                iconPatterns[i].Sprite = CharacterIconSystem.GetUIIcon($"ui_icon_pattern_{row.patternNum}");
        }

        // The rank follows from the number of all lines, including those left out above: four
        // lines give rank 3, and a missing page gives -1.
        var rank = (page?.Count ?? 0) - 1;
        textRank.Text = page is null ? "-" : RankHelper.GetLocalString(rank);
        // Ranks 1 to 5 have their own colour; any other falls back to the first, which also keeps
        // -1 from being used as an index.
        textRank.Color = Palette.Ranks[rank is > 0 and < Lines ? rank : 0];
    }

    /// <summary>
    /// Multipliers need two decimals, as steps such as 1.05 would vanish in whole numbers.
    /// </summary>
    static string FormatOf(CharacterUpgradeCsvData row) => row.valueType == ValueType.Multiply1Fix ? "N2" : "N0";

    /// <summary>How far the line can go; the first one of a page goes half as far again.</summary>
    static string Reach(CharacterUpgradeCsvData row, double value, bool isFirst)
    {
        // A maximum of 20 becomes 30 on the first line.
        var most = row.maxValue * (isFirst ? FirstLineRange : 1);
        if (row.valueType != ValueType.Multiply1Fix)
            return Write(row.desc.Contains('%') ? "최대 {0}%" : "최대 {0}", most);
        // A multiplier of 1 or more grows towards its maximum; one below 1 is a reduction, so its
        // far end is the minimum.
        if (value >= 1)
            return Write("최대 x{0}", most);

        // For an added multiplier the distance from 1 grows by half: 0.8 gives 0.8 * 1.5 - 0.5 =
        // 0.7, a cut of 0.3 instead of 0.2. The other kinds divide, so 0.9 gives 0.6.
        return Write("최소 x{0}", !isFirst ? row.minValue : row.calcType == CalcType.add ? row.minValue * FirstLineRange - 0.5 : row.minValue / FirstLineRange);

        string Write(string text, double number) => LocalizeString.Format(text.LC(), number.ToStringLC(FormatOf(row)));
    }
}
