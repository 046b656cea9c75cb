namespace Orvantis.Game;

/// <summary>Bonuses for skills that rise together.</summary>
public sealed class SkillSetBonusPanel() : SetBonusPanel<SkillSetBonusItem>(SetBonusCsvData.SkillSet)
{
    /// <summary>Above the skill bar.</summary>
    public static SceneObject Build(NoticeChild badge) => new SkillSetBonusPanel().Build(badge, 161, 538);

    public override void OnCreate()
    {
        base.OnCreate();
        Player.EventChangeMySkill += RefreshSetsOf;
    }
}
