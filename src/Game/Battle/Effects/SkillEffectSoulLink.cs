namespace Orvantis.Game;

/// <summary>Every hit on its bearer is shared by all of its creator's side who live, by the size of their lives.</summary>
public sealed class SkillEffectSoulLink : SkillEffectOfLife
{
    protected override void Listen(Life life) => life.eventBeforeApplyDamageNext += OnBeforeApplyDamage;
    protected override void Leave(Life life) => life.eventBeforeApplyDamageNext -= OnBeforeApplyDamage;

    double OnBeforeApplyDamage(SceneObject sender, Life life, ref double damage, SkillUseInfo skillUseInfo)
    {
        if (damage != 0 && remainInnerCoolTime == 0)
            ApplySoulLinkEffect(sender, ref damage, skillUseInfo);
        return damage;
    }

    void ApplySoulLinkEffect(SceneObject sender, ref double damage, SkillUseInfo use)
    {
        if (creatorAttr == null || StageSystem.instance?.GetTeam(creatorAttr) is not [_, ..] team)
        {
            End();
            return;
        }

        // Whoever dies of his share may change the list.
        var linked = team.Select(static member => member.Alive()?.life).OfType<Life>().Where(static life => !life.died).ToList();
        var total = linked.Sum(static life => life.maxLife);
        foreach (var life in linked)
        {
            var share = life.maxLife / total * damage;
            life.AddLife(-share, isAdvantage: false);
            life.CalcAfterDamage(sender, share, use);
        }
        damage = 0;
    }
}
