/*
 * Shows the effects that work on the hero in a pool of cells found at creation. Level events fill
 * a free cell and clear it again, while a sweep in each frame updates the seconds and clears cells
 * whose effect or target is gone. A cell's active flag is the mark of its use, so RefreshCount,
 * which sets the columns, the badge and the empty sign, has to follow each change of that flag.
 * CombatBuffItem draws one effect and explains it on a click.
 */
namespace Orvantis.Game;

/// <summary>Effects that work on the hero now, with their seconds.</summary>
public sealed class CombatBuffPanel : Component
{
    const int MostColumns = 4;

    public Grid gridLayoutGroup;
    public SceneObject buffItemParent;

    /// <summary>How many there are; its parent is the whole badge.</summary>
    public Label? textCount;

    /// <summary>Stands there while nothing works on him.</summary>
    public SceneObject? objectEmpty;
    public CombatBuffItem[] buffItems = [];

    /// <summary>Below the main quest, or right of it while the finds stand there.</summary>
    public static UiRect Place(bool isTaken) => isTaken ? UiRect.OnBoard(320, 104, 172, 84) : UiRect.OnBoard(12, 232, 172, 84);

    /// <summary>
    /// Only the position is taken from Place, so the size stays as it is.
    /// </summary>
    public void MakeRoom(bool isTaken) => SceneObject.UiRect!.AnchoredPosition = Place(isTaken).AnchoredPosition;

    public override void OnCreate()
    {
        buffItems = [.. buffItemParent.GetAllBelow<CombatBuffItem>()];
        RefreshCount();
        if (LevelManager.Instance is not { } level)
            return;

        level.eventStartPlayerBuffIcon += OnStartPlayerBuffIcon;
        level.eventEndPlayerBuffIcon += OnEndPlayerBuffIcon;
        level.eventStartChapterOrBattle += OnStartChapterOrBattle;
    }

    public override void OnDestroy()
    {
        if (LevelManager.Instance is not { } level)
            return;

        level.eventStartPlayerBuffIcon -= OnStartPlayerBuffIcon;
        level.eventEndPlayerBuffIcon -= OnEndPlayerBuffIcon;
    }

    /// <summary>With all cells in use it stays unseen.</summary>
    public void OnStartPlayerBuffIcon(SkillEffectDuration effect, Sprite? icon)
    {
        // Takes the first inactive cell. When Find returns null the effect is not queued, so a
        // cell freed later does not bring it up.
        Array.Find(buffItems, static item => !item.SceneObject.Active)?.StartBuff(effect, icon);
        RefreshCount();
    }

    public void OnEndPlayerBuffIcon(SkillEffectDuration effect)
    {
        // Compared by reference, so of two effects of one skill only the one that ended loses its
        // cell. Active is tested as well because a cleared cell still holds its old effect.
        Array.Find(buffItems, item => item.SceneObject.Active && ReferenceEquals(item.skillEffectDuration, effect))?.EndBuff();
        RefreshCount();
    }

    public void OnStartChapterOrBattle() => Refresh();
    public override void OnFrame() => Refresh();

    void Refresh()
    {
        // Cells are given up here even when no end event came for them; the count is then redrawn
        // once after the loop, not for each cell.
        var hasEnded = false;
        foreach (var item in buffItems)
            if (!item.SceneObject.Active)
                continue;
            else if (item.skillEffectDuration is not { } effect || effect == null || effect.target == null)
            {
                item.EndBuff();
                hasEnded = true;
            }
            else
                item.UpdateByCombatBuffPanel();
        if (hasEnded)
            RefreshCount();
    }

    public void RefreshCount()
    {
        var count = buffItems.Count(static item => item.SceneObject.Active);
        // Three cells in use give 3 columns, and six give 4.
        gridLayoutGroup.Columns = Math.Min(MostColumns, count);
        objectEmpty?.Active = count == 0;
        textCount?.SceneObject.Parent!.Active = count > 0;
        textCount?.Text = count.ToStringLC("N0");
    }
}

/// <summary>One effect.</summary>
public sealed class CombatBuffItem : Component, IExplained
{
    public Image imageIcon;
    public Button button;
    public Label textRemainTime;
    public SkillEffectDuration? skillEffectDuration;
    /// <summary>
    /// The seconds last written to the label; -1 stands for nothing written yet.
    /// </summary>
    public int intRemainTime = -1;

    public override void OnCreate() => button.Clicked.Add(OnClickBuff);
    /// <summary>
    /// Resetting intRemainTime makes the label be written even if the cell's last effect stopped at
    /// the same second. The cell is activated last, when icon and text already fit the new effect.
    /// </summary>
    public void StartBuff(SkillEffectDuration durationEffect, Sprite? icon)
    {
        (skillEffectDuration, intRemainTime) = (durationEffect, -1);
        imageIcon.Sprite = icon;
        UpdateByCombatBuffPanel();
        SceneObject.Active = true;
    }

    public void EndBuff() => SceneObject.Active = false;

    /// <summary>
    /// Needs skillEffectDuration to be set: StartBuff has just done so, and Refresh tests it before
    /// the call.
    /// </summary>
    public void UpdateByCombatBuffPanel()
    {
        var seconds = (int)skillEffectDuration!.remainTime;
        if (seconds == intRemainTime)
            return;

        intRemainTime = seconds;
        // The cast above cuts the fraction off, so during the last second, at 0.9 say, the label
        // is empty rather than 0.
        textRemainTime.Text = seconds > 0 ? seconds.ToStringLC("N0") : "";
    }

    /// <summary>
    /// Null if the cell never held an effect or its skill id has no row, and OnClickBuff then shows
    /// nothing.
    /// </summary>
    public string? Explanation =>
        skillEffectDuration is { } effect && SkillCsvData.dict.TryGetValue(effect.skillId, out var skill)
            ? skill.GetTooltipString(effect.applyedSkillLevel)
            : null;

    public void OnClickBuff()
    {
        if (Explanation is { Length: > 0 } text)
            TooltipUI.instance?.Show(text, SceneObject);
    }
}
