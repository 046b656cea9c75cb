/*
 * Steps in when a Life is about to be declared dead and heals it instead. Listen and Leave tie the
 * handler to eventBeforeApplyDead; the handler returns the present life if it is above 0, and
 * otherwise calls ApplySurviveEffect unless the inner cooldown runs.
 */
namespace Orvantis.Game;

/// <summary>Saves its bearer from a deadly blow.</summary>
public sealed class SkillEffectSurvive : SkillEffectOfLife
{
    public enum SubType { Value, Rate }

    public SubType subType;

    /// <summary>Life points that are left to him, or their share.</summary>
    public double surviveLife = 1;
    public bool ignoreHealBan;
    public UpgradeType surviveUpgrade;

    protected override void Listen(Life life) => life.eventBeforeApplyDead += OnAfterApplyDamage;
    protected override void Leave(Life life) => life.eventBeforeApplyDead -= OnAfterApplyDamage;

    /// <summary>The last answer decides: whom another effect has saved stays saved.</summary>
    double OnAfterApplyDamage(Life life) => life.life > 0 ? life.life : remainInnerCoolTime == 0 ? ApplySurviveEffect(life) : 0;

    double ApplySurviveEffect(Life life)
    {
        // For Rate, 0.3 of a greatest life of 2000 is 600 at a growth of 1; for Value, surviveLife
        // is taken as points.
        var amount = (subType == SubType.Rate ? life.maxLife : 1) * surviveLife * Grown(surviveUpgrade, skillUseInfo.level);
        // A changed copy, so the effect's own skillUseInfo keeps its name and flags.
        var use = skillUseInfo with { skillName = "survive", isCritical = false, isPassive = false, isDrain = false };
        life.ApplyHeal(life.SceneObject, amount, use, bySurvive: true, ignoreHealBan);
        // The heal may have left him at 0; one point keeps him from dying all the same.
        if (life.life == 0)
            life.SetLife(1);
        if (creator != null)
            CreateByEvent(creator, sender, life.SceneObject, (sender.Alive() ?? creator).Position, null, use);
        return amount;
    }

    public override List<string> GetFormatedDesc(int level) =>
        surviveUpgrade == UpgradeType.none ? [] : [Marked(surviveLife * 100 * Grown(surviveUpgrade, level))];
}
