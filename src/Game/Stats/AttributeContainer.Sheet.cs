/*
 * Holds the stat sheet and the one formula that folds its layers into CalcValue, which
 * GetStatValue reads. The Set, Add, Subtract, Multiply and Divide methods change a layer and then
 * call CalcStatValue, which folds it and passes the result to the room, the attack and armor
 * fields, or the life and ep maxima. The Simple variants stop after the fold. CreateSheet has to
 * run first, because a multiplying layer left at 0 would fold its stat to 0. A write through Layer
 * alone leaves CalcValue stale until the next fold.
 */
namespace Orvantis.Game;

// The sheet: nine layers of each stat, and the value that they fold to.
public partial class AttributeContainer
{
    /// <summary>
    /// Used both as array size and as loop bound for casts to AttributeType, so the enum's values
    /// must run from 0 without gaps.
    /// </summary>
    public static readonly int AttributeCount = Enum.GetValues<AttributeType>().Length;
    const int LayerCount = (int)ValueType.CalcValue + 1;
    const double MaxHaste = 50;

    public static readonly AttributeType[] MainStats =
    [
        AttributeType.life, AttributeType.attack, AttributeType.armor, AttributeType.ep, AttributeType.regenLife, AttributeType.regenEp,
    ];

    /// <summary>Stats that are factors: 1 changes nothing.</summary>
    static readonly HashSet<AttributeType> oneBaseAttributeSets =
    [
        AttributeType.haste, AttributeType.damage, AttributeType.fireDamage, AttributeType.waterDamage, AttributeType.natureDamage,
        AttributeType.meleeDamage, AttributeType.rangeDamage, AttributeType.receivedDamage, AttributeType.receivedFireDamage,
        AttributeType.receivedWaterDamage, AttributeType.receivedNatureDamage, AttributeType.receivedMeleeDamage,
        AttributeType.receivedRangeDamage, AttributeType.moveSpeedRate, AttributeType.coolBonusRate, AttributeType.aoeCoolBonusRate,
        AttributeType.healUp, AttributeType.elementBonusAttack, AttributeType.arcadeStatBonus, AttributeType.vrStatBonus,
        AttributeType.dungeonStatBonus, AttributeType.defenseStatBonus, AttributeType.bossStatBonus, AttributeType.basicMulBonus,
    ];

    /// <summary>
    /// Each of these is also in oneBaseAttributeSets, so both tests hold for it.
    /// </summary>
    static readonly HashSet<AttributeType> oneBaseReduceAttributeSets =
    [
        AttributeType.receivedDamage, AttributeType.receivedFireDamage, AttributeType.receivedWaterDamage,
        AttributeType.receivedNatureDamage, AttributeType.receivedMeleeDamage, AttributeType.receivedRangeDamage,
    ];

    /// <summary>By <see cref="ValueType"/> and <see cref="AttributeType"/>.</summary>
    public readonly double[,] stats = new double[LayerCount, AttributeCount];

    // Contributions to life, attack, armor and ep stay apart, so that each can be taken back.
    readonly Dictionary<AttributeType, List<double>> addFixStats = [], addBuffStats = [];

    public static bool IsOneBaseAttribute(AttributeType type) => oneBaseAttributeSets.Contains(type);
    public static bool IsOneBaseReduceAttribute(AttributeType type) => oneBaseReduceAttributeSets.Contains(type);
    /// <summary>
    /// Four stats only: regenLife and regenEp are in MainStats but have no addend lists.
    /// </summary>
    public static bool IsMainStat(AttributeType type) => type is AttributeType.life or AttributeType.attack or AttributeType.armor or AttributeType.ep;

    /// <summary>
    /// Returns a reference into the array, so callers can assign, add or multiply in place. Nothing
    /// is folded by that.
    /// </summary>
    ref double Layer(ValueType layer, AttributeType type) => ref stats[(int)layer, (int)type];

    void CreateSheet()
    {
        for (var i = 0; i < AttributeCount; i++)
        {
            var type = (AttributeType)i;
            // The Multiply1 layers are plain factors and start at 1. The MultiplyA layers stay at
            // 0, because the fold adds the 1 itself.
            Layer(ValueType.Multiply1Fix, type) = Layer(ValueType.Multiply1Buff, type) = Layer(ValueType.Multiply1Level, type) = 1;
            if (IsMainStat(type))
                (addFixStats[type], addBuffStats[type]) = ([], []);
        }
    }

    public virtual double GetStatValue(AttributeType attributeType) => Layer(ValueType.CalcValue, attributeType);

    /// <summary>Without buffs and timed bonuses.</summary>
    public double GetStatBaseValue(AttributeType attributeType) =>
        (Layer(ValueType.Base, attributeType) + Layer(ValueType.AddFix, attributeType))
        * (1 + Layer(ValueType.MultiplyAFix, attributeType)) * (1 + Layer(ValueType.MultiplyA2Fix, attributeType))
        * Layer(ValueType.Multiply1Fix, attributeType);

    public void SetStatValue(ValueType valueType, AttributeType attributeType, double value)
    {
        Layer(valueType, attributeType) = value;
        CalcStatValue(attributeType);
    }

    /// <summary>
    /// Leaves the attack and armor fields, the maxima and the room as they were; use SetStatValue
    /// where those must follow.
    /// </summary>
    public void SimpleSetStatValue(ValueType valueType, AttributeType attributeType, double value)
    {
        Layer(valueType, attributeType) = value;
        SimpleCalcStatValue(attributeType);
    }

    public void AddStatValue(ValueType valueType, AttributeType attributeType, double value)
    {
        // For a stat with a list, the list decides: the layer is overwritten with its sum, so a
        // figure written only into the layer doesn't last.
        if (Addends(valueType, attributeType) is { } addends)
        {
            addends.Add(value);
            Layer(valueType, attributeType) = Sum(addends);
        }
        else
            Layer(valueType, attributeType) += value;

        CalcStatValue(attributeType);
        // Health and movement keep their own state and are told of the change here. The controller
        // gets the added amount, not the new total.
        if (attributeType == AttributeType.invincible)
            health.Alive()?.DamageDisabled();
        else if (attributeType == AttributeType.moveSpeedRate)
            topDownController.Alive()?.AddSpeed((float)value);
    }

    public void SubtractStatValue(ValueType valueType, AttributeType attributeType, double value)
    {
        if (Addends(valueType, attributeType) is { } addends)
        {
            // Removes the first equal addend, so the value must be exactly the one that was added;
            // if none matches, the sum stays. Summing anew leaves no rounding residue, whereas 0.1
            // + 0.2 - 0.2 in doubles is not quite 0.1.
            addends.Remove(value);
            Layer(valueType, attributeType) = Sum(addends);
        }
        else
            Layer(valueType, attributeType) -= value;

        CalcStatValue(attributeType);
        // Damage comes back only once the folded value is below 0.5: with two sources of 1 each,
        // ending one leaves 1 and he stays invincible.
        if (attributeType == AttributeType.invincible && GetStatValue(attributeType) < 0.5)
            health.Alive()?.DamageEnabled();
        else if (attributeType == AttributeType.moveSpeedRate)
            topDownController.Alive()?.AddSpeed(-(float)value);
    }

    public void MultiplyStatValue(ValueType valueType, AttributeType attributeType, double value)
    {
        Layer(valueType, attributeType) *= value;
        if (attributeType == AttributeType.moveSpeedRate)
            topDownController.Alive()?.MultiplySpeed((float)value);
        CalcStatValue(attributeType);
    }

    /// <summary>
    /// Takes back a factor given to MultiplyStatValue, apart from rounding. A factor of 0 can't be
    /// taken back, as 0 / 0 is NaN.
    /// </summary>
    public void DivideStatValue(ValueType valueType, AttributeType attributeType, double value)
    {
        Layer(valueType, attributeType) /= value;
        if (attributeType == AttributeType.moveSpeedRate)
            topDownController.Alive()?.DivideSpeed((float)value);
        CalcStatValue(attributeType);
    }

    /// <summary>
    /// Null means that the layer is a plain running total, either because it isn't an Add layer or
    /// because the stat has no list.
    /// </summary>
    List<double>? Addends(ValueType layer, AttributeType type) => layer switch
    {
        ValueType.AddFix => addFixStats.GetValueOrDefault(type),
        ValueType.AddBuff => addBuffStats.GetValueOrDefault(type),
        _ => null,
    };

    /// <summary>
    /// Only for stats with a list, as the indexer throws for others. The stat still has to be
    /// folded afterwards.
    /// </summary>
    public void CalcAddFixValue(AttributeType type) => Layer(ValueType.AddFix, type) = Sum(addFixStats[type]);
    public void CalcAddBuffValue(AttributeType type) => Layer(ValueType.AddBuff, type) = Sum(addBuffStats[type]);

    static double Sum(List<double> addends)
    {
        double sum = 0;
        foreach (var addend in addends)
            sum += addend;
        return sum;
    }

    /// <summary>Folds one stat, and tells nobody.</summary>
    public double SimpleCalcStatValue(AttributeType type)
    {
        // Bonuses within one MultiplyA layer add up, while separate layers multiply. Base 100,
        // AddFix 20, MultiplyAFix 0.5 and Multiply1Buff 2, the rest neutral, give 120 * 1.5 * 2 =
        // 360.
        var value = (Layer(ValueType.Base, type) + Layer(ValueType.AddFix, type) + Layer(ValueType.AddBuff, type))
            * (1 + Layer(ValueType.MultiplyAFix, type)) * (1 + Layer(ValueType.MultiplyA2Fix, type)) * Layer(ValueType.Multiply1Fix, type)
            * (1 + Layer(ValueType.MultiplyABuff, type)) * Layer(ValueType.Multiply1Buff, type) * Layer(ValueType.Multiply1Level, type);
        // Capped before it is stored, so readers of CalcValue see at most 50, though the layers
        // may hold more.
        if (type == AttributeType.haste)
            value = Math.Min(value, MaxHaste);

        return Layer(ValueType.CalcValue, type) = value;
    }

    /// <summary>Folds one stat, and hands it to whoever keeps a copy.</summary>
    public void CalcStatValue(AttributeType type)
    {
        if (this == null)
            return;

        // Must be read before the fold, which overwrites CalcValue.
        var old = GetStatValue(type);
        var value = SimpleCalcStatValue(type);
        // Only the player's own hero reports, and only a real change, which keeps repeated folds
        // off the network.
        if (User.IsMulti && value != old && IsSyncAttributeType(type) && IsOwnHero)
            SyncStatValue(type);

        if (type == AttributeType.life)
            ChangeMaxLife(value);
        else if (type == AttributeType.attack)
            attack = value;
        else if (type == AttributeType.armor)
            armor = value;
        else if (type == AttributeType.ep)
            ChangeMaxEp(value);
    }

    bool IsOwnHero => LevelManager.Instance?.curPlayer is { } hero && hero == character;

    /// <summary>
    /// In a multiplayer game only the owner speaks, and each side, his own included, sets the
    /// maximum when SetMaxHp_ arrives.
    /// </summary>
    void ChangeMaxLife(double value)
    {
        if (!User.IsMulti)
            health.Alive()?.SetMaxHealth(value);
        else if (IsMine)
            Send(nameof(SetMaxHp_), value);
    }

    void ChangeMaxEp(double value)
    {
        // Taken before the maximum changes, so the filled share is kept: 30 of 60 becomes 50 of
        // 100. With no maximum yet, it starts full.
        var ratio = maxEp > 0 ? currentEp / maxEp : 1;
        if (!User.IsMulti)
        {
            maxEp = value;
            SetCurEp_(ratio * maxEp);
        }
        else if (IsMine && IsPlayerType)
        {
            Send(nameof(SetMaxEp_), value);
            Send(nameof(SetCurEp_), ratio * maxEp);
        }
    }
}
