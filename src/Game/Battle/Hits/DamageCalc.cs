namespace Orvantis.Game;

/// <summary>Who hits, with which numbers, and what his hits leave on others.</summary>
public abstract class DamageCalc : Component
{
    /// <summary>The attacker; its own object when unset.</summary>
    public SceneObject? Owner;

    /// <summary>Numbers of the skill's last use, the same record for every target.</summary>
    public SkillUseInfo skillUseInfo { get; private set; } = new() { rangeType = RangeType.Range, skillTypeNotUse = SkillType.Special, isHarmful = true };

    protected SceneObject Attacker => Owner.Alive() ?? SceneObject;

    public void CreateSkillEffect(SceneObject target, CreatedStuff template, int rank) => CreateSkillEffect(target, template.SceneObject, rank);

    /// <summary>In a room the master makes it on all sides; on bosses each side makes its own.</summary>
    public void CreateSkillEffect(SceneObject target, SceneObject template, int rank)
    {
        if (Attacker.Get<AttributeContainer>() is not { } attacker)
            return;

        if (!User.IsMulti || target.Get<AttributeContainer>()?.csvData?.rank == Rank.legend)
            attacker.CreateSkillEffect(target, template, rank);
        else if (RoomService.IsMasterClient && attacker.Get<RoomView>() is { } view && target.Get<RoomView>() is { } targetView)
            PhotonNetworkManager.instance.RPCForRoom(view, nameof(AttributeContainer.CreateNewEff), RoomTarget.All, targetView.ViewID, template.Name, rank);
    }
}
