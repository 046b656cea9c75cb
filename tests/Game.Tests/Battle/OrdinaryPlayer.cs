/*
 * Plays the part of a customer of the game's shops and menus for a simulated player. Tend does one
 * round: it spends gold, turns dia into summons, then wears, researches and trains with what these
 * brought, and last decides whether to push on or fall back. It works directly on the shared User
 * and its record, while the object itself remembers only its summons and the times that GoOn needs
 * between rounds. Tend therefore has to be called again and again as the clock advances.
 */
namespace Orvantis.Game.Tests.Battle;

/// <summary>Spends as most players do: the cheapest gold line first, gems on gear, the best of everything worn.</summary>
sealed class OrdinaryPlayer
{
    const int GearFor34 = 300, SkillsFor34 = 600, ExpOf34 = 30, SummonsOpen = 10400, PullsOf34 = 34;

    static User User => User.instance;
    static UserInfo Record => User.userInfo;

    const double Patience = 300;
    const int StagesBack = 8;

    double lastTry, lastProgress, goldUntil;
    int lastCleared;

    public int Summons { get; private set; }

    public void Tend()
    {
        BuyGoldLevels();
        // NextSummon is asked anew each turn, because Summon raises the count and with it kind and
        // price: at 2 a skill costs 600, at 3 gear costs 300.
        while (Record.clearedChapterNum >= SummonsOpen && Record.dia >= (NextSummon == SummonPanel.Type.skill ? SkillsFor34 : GearFor34))
            Summon(NextSummon);
        WearTheBest();
        Research();
        CompleteSets();
        TrainSkills();
        GoOn();
    }

    static void BuyGoldLevels()
    {
        var lines = CharacterUpgradeCsvData.typeListDict[CharacterUpgradeCsvData.Type.normal];
        // The open lines are filtered again after each purchase. With none left MinBy gives null,
        // which ends the loop just as a price above the gold does.
        while (lines.Where(IsOpen).MinBy(static line => line.GetPrice(0)) is { } cheapest && cheapest.GetPrice(0) <= Record.gold)
        {
            Record.gold -= cheapest.GetPrice(0);
            User.SetUpgradeForLiberationType(cheapest.uniqueId, Record.GetUpgrade(cheapest.uniqueId) + 1);
        }
        User.AddUpgrade("attack", 0);
    }

    /// <summary>
    /// A maxUpgrade below 1 means that the line has no upper limit.
    /// </summary>
    static bool IsOpen(CharacterUpgradeCsvData line) =>
        (line.maxUpgrade < 1 || Record.GetUpgrade(line.uniqueId) < line.maxUpgrade) && line.needChapter <= Record.clearedChapterNum;

    /// <summary>Mostly gear, a slot after the other; skills and drones now and then.</summary>
    SummonPanel.Type NextSummon => (Summons % 9) switch { 2 => SummonPanel.Type.skill, 4 => SummonPanel.Type.drone, _ => (SummonPanel.Type)(Summons % 6) };

    void Summon(SummonPanel.Type kind)
    {
        var level = Math.Min(10, User.GetSummonLevel(kind));
        Summons++;
        User.SetUserInfoInt("dia", Record.dia - (kind == SummonPanel.Type.skill ? SkillsFor34 : GearFor34));
        // Level 1 gives 34 pulls and each further level one more, up to 43 at level 10.
        for (var i = 0; i < PullsOf34 - 1 + level; i++)
            if (kind == SummonPanel.Type.skill)
                User.PickSkill(SkillCsvData.list[EquipmentRateCsvData.GetSummonRateIdx(EquipmentRateCsvData.Type.skill, level - 1)], 1, null);
            else
                User.PickEquipment(kind == SummonPanel.Type.drone ? EquipmentCsvData.Type.drone : (EquipmentCsvData.Type)(int)kind, EquipmentRateCsvData.GetSummonRateIdx(EquipmentRateCsvData.Type.equipmentSub, level - 1), 1);
        User.AddSummonExp(kind, ExpOf34);
    }

    static void WearTheBest()
    {
        for (var kind = EquipmentCsvData.Type.equipmentSub1; kind <= EquipmentCsvData.Type.equipmentSub6; kind++)
        {
            EquipmentCsvData? best = null;
            foreach (var row in EquipmentCsvData.typeListDict[kind])
            {
                // Combining asks for one more than it uses up, so a piece to wear is left over. It
                // also stops when CombineEquipment refuses.
                while (User.GetEquipmentInfo(row) is { count: >= GameConst.EquipmentCombineCount + 1 } && User.CombineEquipment(row, 1)) { }
                // The last owned row wins, so the choice rests on the table being sorted from
                // worst to best.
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
            // Past the end of the price table the price is one that no real stack meets, which
            // ends the research of that line.
            var price = level < GameConst.MonsterUpgradePrices.Length ? GameConst.MonsterUpgradePrices[level] : int.MaxValue;
            if (EquipmentCsvData.dict.TryGetValue(line.uniqueId, out var material) && User.GetEquipmentInfo(material) is { } stack && stack.count >= price)
            {
                User.PickEquipment(material, -price);
                User.AddUpgrade(line.uniqueId, 1);
            }
        }
    }

    static void CompleteSets()
    {
        foreach (var set in SetBonusCsvData.list.Where(User.CanRaiseSet))
            User.AddSetBonusInfo(set.type, set, 1);
    }

    /// <summary>The best striking skill, then area skills, and one that keeps him alive.</summary>
    public static void TrainSkills()
    {
        // The keys are copied first, so an upgrade may change the dictionary during the loop. Each
        // skill rises by one level at most in a round.
        foreach (var id in Record.mySkills.Keys.ToArray())
            if (SkillCsvData.dict.TryGetValue(id, out var row) && User.GetSkillInfo(row) is { } skill && skill.count >= User.GetSkillUpgradePrice((int)row.rank, skill.level))
                User.UpgradeSkill(row, -1);

        SkillCsvData.Type?[] page = [SkillCsvData.Type.basic, SkillCsvData.Type.aoe, SkillCsvData.Type.survive, SkillCsvData.Type.buff, SkillCsvData.Type.aoe, SkillCsvData.Type.aoe];
        var worn = new HashSet<string>();
        for (var slot = 0; slot < page.Length; slot++)
        {
            // Skills already placed are left out, so the three aoe slots get the best, second and
            // third of that type.
            var best = Record.mySkills.Keys.Select(static id => SkillCsvData.dict.GetValueOrDefault(id))
                .Where(row => row?.type == page[slot] && User.GetSkillInfo(row!) is not null && !worn.Contains(row!.uniqueIdStr))
                .MaxBy(static row => row!.GetSkillGradePoint(User.GetSkillLevel(row.uniqueIdStr)));
            // A slot without a fitting skill keeps what it had.
            if (best is null)
                continue;
            worn.Add(best.uniqueIdStr);
            if (User.GetEquippedSkillIdx(best) != slot)
                User.EquipSkill(best, slot);
        }
    }

    /// <summary>A stage that takes too long waits while he fetches gold some stages back; who was thrown back tries again after a while.</summary>
    void GoOn()
    {
        // Any change of the cleared chapter counts as progress and starts the patience anew.
        if (Record.clearedChapterNum != lastCleared)
            (lastCleared, lastProgress) = (Record.clearedChapterNum, Clock.Now);
        if (Clock.Now < goldUntil)
            return;

        var level = LevelManager.Instance;
        if (Clock.Now - lastProgress > Patience && level.currentChapterData is { } stage && !level.banTeleport)
        {
            // Goes back up to eight stages, fewer if the chain of earlier stages ends before that.
            for (var i = 0; i < StagesBack && stage.prevData is { chapter: > 0 } before; i++)
                stage = before;
            Preferences.Set("_autoNext_", 0);
            level.hud.buttonAutoNext.Alive()?.RefreshInfo();
            level.TeleportByUI(stage);
            // Both times are set into the future. After a retreat at 1000 he gathers gold until
            // 1300, and without progress the next retreat comes only after 1600.
            goldUntil = lastProgress = Clock.Now + Patience;
            return;
        }
        // Nothing is to be done while auto-next is on, and a new try waits until 60 seconds after
        // the last.
        if (Preferences.GetInt("_autoNext_", 0) > 0 || Clock.Now - lastTry < 60)
            return;

        lastTry = Clock.Now;
        // The preference is known to be off here, so toggling the button turns it on; without a
        // button the preference is written directly.
        if (level.hud.buttonAutoNext.Alive() is { } button)
            button.ToggleAutoNext();
        else
            Preferences.Set("_autoNext_", 1);
    }
}
