namespace Orvantis.Game;

// The fixed layers, built anew from the table row and, for a hero, from all that his player owns. Buffs are left alone.
public partial class AttributeContainer
{
    static readonly AttributeType[] tableStats =
    [
        AttributeType.life, AttributeType.attack, AttributeType.armor, AttributeType.ep, AttributeType.criticalRatePoint,
        AttributeType.criticalValue, AttributeType.criticalResist, AttributeType.regenLife, AttributeType.regenEp,
    ];

    /// <summary>Life of this kind of monster against its row.</summary>
    public double monsterMultiplyLife = 1;

    /// <summary>Place of a battle mode in the player's lists of pages, or -1.</summary>
    public static int BattleModeSlot(ChapterCsvData? chapter) =>
        chapter is { chapter: >= Modes.First and not Modes.Satellite } mode ? mode.chapter - Modes.First : -1;

    static ChapterCsvData? CurrentChapter => LevelManager.Instance?.currentChapterData;

    public void UpdateAttributes()
    {
        if (csvData is null)
            return;

        ResetBaseStatValue();
        if (isMonster)
        {
            GrowMonster();
            return;
        }

        // Of another player's hero in the room only the table is known; his owner tells the rest.
        var isTold = curBattleUserInfo is null && !IsMine;
        if (isTold)
            SetTableStats();
        else if (curBattleUserInfo is { } stranger)
            CalcAIUserBaseStat(stranger);
        else
            CalcBaseStat();

        for (var i = 0; i < AttributeCount; i++)
            CalcStatValue((AttributeType)i);
        if (isTold)
            return;

        var own = User.instance;
        CalcPostBaseStat(curBattleUserInfo?.SkillPage ?? own.userInfo.myEquippedSkills.ElementAtOrDefault(own.equippedSkillSlotIdx) ?? []);
    }

    public void ResetBaseStatValue()
    {
        for (var i = 0; i < AttributeCount; i++)
        {
            var type = (AttributeType)i;
            Layer(ValueType.Base, type) = Layer(ValueType.AddFix, type) = Layer(ValueType.MultiplyAFix, type) = Layer(ValueType.MultiplyA2Fix, type) = 0;
            Layer(ValueType.Multiply1Fix, type) = Layer(ValueType.Multiply1Level, type) = 1;
        }
        foreach (var type in oneBaseAttributeSets)
            SetStatValue(ValueType.Base, type, 1);
    }

    /// <summary>What the table row alone gives.</summary>
    public double GetBaseStat(AttributeType attributeType, int level)
    {
        var row = csvData!;
        var hundreds = isMonster ? level / 100 : 0;
        return attributeType switch
        {
            AttributeType.life when row.rank == Rank.legend => double.PositiveInfinity,
            AttributeType.life when isMonster && level < 3 => 20,
            AttributeType.life => row.life,
            AttributeType.attack => row.attack,
            AttributeType.armor => row.armor,
            AttributeType.ep => row.ep,
            AttributeType.criticalRatePoint => row.criticalRatePoint + hundreds,
            AttributeType.criticalValue => row.criticalValue + hundreds,
            AttributeType.criticalResist => row.criticalResist + hundreds,
            AttributeType.regenLife => isMonster ? 0 : Math.Truncate(row.life * 0.2),
            AttributeType.regenEp => isMonster ? 0 : Math.Truncate(row.ep * 0.2),
            _ => 0,
        };
    }

    void SetTableStats()
    {
        foreach (var type in tableStats)
            Layer(ValueType.Base, type) = GetBaseStat(type, 1);
    }

    void GrowMonster()
    {
        var level = characterInfo.level;
        var growth = Math.Pow(GameConst.LevelIncreaseRate, level - 1);
        foreach (var type in tableStats)
        {
            var grows = IsMainStat(type);
            var value = GetBaseStat(type, level) * (grows ? growth : 1) * (type == AttributeType.life ? monsterMultiplyLife : 1);
            SetStatValue(ValueType.Base, type, Layer(ValueType.Base, type) + value);
        }

        // Another member may have told of it what no monster has.
        for (var i = 0; i < AttributeCount; i++)
            SimpleCalcStatValue((AttributeType)i);
    }

    /// <summary>What only whole heroes have: armor from regeneration, and a bonus for one skill of each kind.</summary>
    public void CalcPostBaseStat(List<string?> myEquippedSkills)
    {
        var regenArmor = GetStatValue(AttributeType.regenLifeArmor);
        if (regenArmor > 0)
        {
            Layer(ValueType.Base, AttributeType.armor) += regenArmor * 0.01 * Layer(ValueType.Base, AttributeType.regenLife);
            CalcStatValue(AttributeType.armor);
        }

        var balance = GetStatValue(AttributeType.skillBalanceBonus);
        if (balance <= 0 || !HasEachKind(myEquippedSkills))
            return;

        foreach (var type in MainStats)
            Layer(ValueType.Multiply1Fix, type) *= 1 + balance * 0.01;
        foreach (var type in MainStats)
            CalcStatValue(type);
    }

    static bool HasEachKind(List<string?> skills)
    {
        var kinds = 0;
        foreach (var id in skills)
        {
            if (!string.IsNullOrEmpty(id) && SkillCsvData.dict.TryGetValue(id, out var row) && row.type != SkillCsvData.Type.satellite)
                kinds |= 1 << (int)row.type;
        }
        return kinds == 0b1111;
    }
}
