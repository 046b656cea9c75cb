namespace Orvantis.Game.Tests.Battle;

/// <summary>Spends as most players do: the cheapest gold line first, gems on gear, the best of everything worn.</summary>
sealed class OrdinaryPlayer
{
    const int GearFor34 = 300, SummonsOpen = 10400, PullsOf34 = 34;
    const int MaterialJournal = 54;

    static User User => User.instance;
    static UserInfo Record => User.userInfo;

    double lastTry;

    public int Summons { get; private set; }

    public void Tend()
    {
        BuyGoldLevels();
        while (Record.clearedChapterNum >= SummonsOpen && Record.dia >= GearFor34)
            Summon();
        WearTheBest();
        Research();
        TrainSkills();
        GoOn();
    }

    static void BuyGoldLevels()
    {
        var lines = CharacterUpgradeCsvData.typeListDict[CharacterUpgradeCsvData.Type.normal];
        while (lines.Where(IsOpen).MinBy(static line => line.GetPrice(0)) is { } cheapest && cheapest.GetPrice(0) <= Record.gold)
        {
            Record.gold -= cheapest.GetPrice(0);
            User.SetUpgradeForLiberationType(cheapest.uniqueId, Record.GetUpgrade(cheapest.uniqueId) + 1);
        }
        User.AddUpgrade("attack", 0);
    }

    static bool IsOpen(CharacterUpgradeCsvData line) =>
        (line.maxUpgrade < 1 || Record.GetUpgrade(line.uniqueId) < line.maxUpgrade) && line.needChapter <= Record.clearedChapterNum;

    void Summon()
    {
        Summons++;
        User.SetUserInfoInt("dia", Record.dia - GearFor34);
        for (var i = 0; i < PullsOf34; i++)
        {
            var grade = EquipmentRateCsvData.GetSummonRateIdx(EquipmentRateCsvData.Type.equipmentSub, Math.Min(9, Summons / 4));
            User.PickEquipment((EquipmentCsvData.Type)Chance.Range(0, 6), grade, 1);
        }
    }

    static void WearTheBest()
    {
        for (var kind = EquipmentCsvData.Type.equipmentSub1; kind <= EquipmentCsvData.Type.equipmentSub6; kind++)
        {
            EquipmentCsvData? best = null;
            foreach (var row in EquipmentCsvData.typeListDict[kind])
            {
                while (User.GetEquipmentInfo(row) is { count: >= GameConst.EquipmentCombineCount + 1 } && User.CombineEquipment(row, 1)) { }
                if (User.GetEquipmentInfo(row) is { count: > 0 })
                    best = row;
            }
            if (best is not null && User.GetEquippedIdx(best) != best.idx)
                User.EquipEquipment(best);
        }
    }

    static void Research()
    {
        foreach (var line in CharacterUpgradeCsvData.typeListDict[CharacterUpgradeCsvData.Type.monster].Where(IsOpen))
        {
            var level = Record.GetUpgrade(line.uniqueId);
            var price = level < GameConst.MonsterUpgradePrices.Length ? GameConst.MonsterUpgradePrices[level] : int.MaxValue;
            if (EquipmentCsvData.dict.TryGetValue(line.uniqueId, out var material) && User.GetEquipmentInfo(material) is { } stack && stack.count >= price)
            {
                User.PickEquipment(material, -price);
                User.AddUpgrade(line.uniqueId, 1);
            }
        }
    }

    /// <summary>The best striking skill, then area skills, and one that keeps him alive.</summary>
    static void TrainSkills()
    {
        foreach (var id in Record.mySkills.Keys.ToArray())
            if (SkillCsvData.dict.TryGetValue(id, out var row) && User.GetSkillInfo(row) is { } skill && skill.count >= User.GetSkillUpgradePrice((int)row.rank, skill.level))
                User.UpgradeSkill(row, -1);

        SkillCsvData.Type?[] page = [SkillCsvData.Type.basic, SkillCsvData.Type.aoe, SkillCsvData.Type.survive, SkillCsvData.Type.buff, SkillCsvData.Type.aoe, SkillCsvData.Type.aoe];
        var worn = new HashSet<string>();
        for (var slot = 0; slot < page.Length; slot++)
        {
            var best = Record.mySkills.Keys.Select(static id => SkillCsvData.dict.GetValueOrDefault(id))
                .Where(row => row?.type == page[slot] && User.GetSkillInfo(row!) is not null && !worn.Contains(row!.uniqueIdStr))
                .MaxBy(static row => row!.GetSkillGradePoint(User.GetSkillLevel(row.uniqueIdStr)));
            if (best is null)
                continue;
            worn.Add(best.uniqueIdStr);
            if (User.GetEquippedSkillIdx(best) != slot)
                User.EquipSkill(best, slot);
        }
    }

    /// <summary>Who was thrown back tries again after a while.</summary>
    void GoOn()
    {
        if (Preferences.GetInt("_autoNext_", 0) > 0 || Clock.Now - lastTry < 60)
            return;

        lastTry = Clock.Now;
        if (LevelManager.Instance.buttonAutoNext.Alive() is { } button)
            button.ToggleAutoNext();
        else
            Preferences.Set("_autoNext_", 1);
    }
}
