/*
 * Shows the hero's running effects in a fixed set of cells gathered once in OnCreate. Events of
 * the level start and end a cell, and OnFrame keeps the seconds current. A cell's Active flag
 * doubles as its "in use" mark: the panel looks for an inactive cell to fill, StartBuff sets the
 * flag and EndBuff clears it.
 */
namespace Orvantis.Game;

/// <summary>Effects that work on the hero now, with their seconds.</summary>
public sealed class CombatBuffPanel : Component
{
    public SceneObject buffItemParent;
    public CombatBuffItem[] buffItems = [];

    public override void OnCreate()
    {
        buffItems = [.. buffItemParent.GetAllBelow<CombatBuffItem>()];
        if (LevelManager.Instance.Alive() is not { } level)
            return;

        level.eventStartPlayerBuffIcon += OnStartPlayerBuffIcon;
        level.eventEndPlayerBuffIcon += OnEndPlayerBuffIcon;
    }

    public override void OnDestroy()
    {
        if (LevelManager.Instance.Alive() is not { } level)
            return;

        level.eventStartPlayerBuffIcon -= OnStartPlayerBuffIcon;
        level.eventEndPlayerBuffIcon -= OnEndPlayerBuffIcon;
    }

    /// <summary>With all cells in use it stays unseen.</summary>
    public void OnStartPlayerBuffIcon(SkillEffectDuration effect, Sprite? icon)
    {
        foreach (var item in buffItems)
            if (!item.SceneObject.Active)
            {
                item.StartBuff(effect, icon);
                return;
            }
    }

    public void OnEndPlayerBuffIcon(SkillEffectDuration effect)
    {
        // Matched by reference, so two running effects of the same skill each close their own
        // cell.
        foreach (var item in buffItems)
            if (item.SceneObject.Active && ReferenceEquals(item.skillEffectDuration, effect))
            {
                item.EndBuff();
                return;
            }
    }

    public override void OnFrame()
    {
        // A cell also closes here when its effect or the effect's target is gone, without waiting
        // for the end event.
        foreach (var item in buffItems)
            if (!item.SceneObject.Active)
                continue;
            else if (item.skillEffectDuration is not { } effect || effect == null || effect.target == null)
                item.EndBuff();
            else
                item.UpdateByCombatBuffPanel();
    }
}

/// <summary>One effect.</summary>
public sealed class CombatBuffItem : Component, IExplained
{
    public Image imageIcon;
    public Button button;
    public Label textRemainTime;
    public SkillEffectDuration? skillEffectDuration;
    public int intRemainTime = -1;

    string skillId = "";

    public override void OnCreate() => button.Clicked.Add(OnClickBuff);
    public override void OnDestroy() => button.Clicked.Clear();

    public void StartBuff(SkillEffectDuration durationEffect, Sprite? icon)
    {
        (skillEffectDuration, intRemainTime) = (durationEffect, -1);
        imageIcon.Sprite = icon;
        // The id is what follows the last slash of the sprite's name: "a/b" gives "b". Without a
        // slash LastIndexOf returns -1, and the whole name is kept.
        skillId = icon?.Name[(icon.Name.LastIndexOf('/') + 1)..] ?? "";
        UpdateByCombatBuffPanel();
        SceneObject.Active = true;
    }

    public void EndBuff() => SceneObject.Active = false;

    public void UpdateByCombatBuffPanel()
    {
        // The cast drops the fraction, so 2.9 shows as 2, and the label is written only when the
        // whole second changes.
        var seconds = (int)skillEffectDuration!.remainTime;
        if (seconds == intRemainTime)
            return;

        intRemainTime = seconds;
        textRemainTime.Text = seconds.ToStringLC("N0");
    }

    public string? Explanation => SkillCsvData.dict.TryGetValue(skillId, out var skill) ? skill.GetTooltipString(skillEffectDuration?.applyedSkillLevel ?? 1) : null;

    public void OnClickBuff()
    {
        if (Explanation is { Length: > 0 } text)
            TooltipUI.instance?.Show(text, SceneObject);
    }
}
