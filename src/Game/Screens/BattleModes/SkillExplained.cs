namespace Orvantis.Game;

/// <summary>Tells what the skill of a slot does when it is tapped.</summary>
public sealed class SkillExplained : Component, IExplained
{
    public SkillButton skill;

    public string? Explanation => skill.csvData?.GetTooltipString(1);

    public override void OnCreate() => skill.button.Clicked.Add(OnClickSkillButton);

    void OnClickSkillButton()
    {
        if (Explanation is { Length: > 0 } text)
            TooltipUI.instance?.Show(text, skill.icon.SceneObject);
    }
}
