/*
 * Carries out a paid summon, from the request to the saved result. ReqSummon passes through
 * ServerGate, then Summoned draws the pulls, and only after that do Reward, Pay and Reveal run.
 * DrawItem and DrawSkill give the player what was drawn and fill one cell of the result popup,
 * returning rank and name for the reveal and the log. An index of 0, 1 or 2 selects the size of
 * the summon and is shared with prices, mileage and exp.
 */
namespace Orvantis.Game;

// A summon: the server opens the gate, then all pulls are drawn here.
public sealed partial class SummonPanel
{
    const int LastRateOfGear = 5, LastRateOfSkills = 9, CeilingFromLevel = 6, DaysUntilNews = 3;
    const string TotalSummons = "__totalSummonCount__";

    static readonly int[] pulls = [1, 11, 34];

    public void ReqSummon(int idx)
    {
        // The tab can change before the callback runs, so the slot asked for is kept here.
        // Activating its tab again leads through OnChangeEquipmentSub, which sets type back before
        // anything is drawn.
        var asked = type;
        ServerGate.Pass(SetButtonInteractables, "소환 실패.", () =>
        {
            if (type != asked) // another slot was opened meanwhile
                equipmentSubTabMenu!.tabItems[(int)asked].Activate();
            Summoned(idx);
        }, () => GetSummonBox(idx) > 0 || Record.allDia >= prices[idx] ? null : NoGems);
    }

    void Summoned(int idx)
    {
        var kind = Kind;
        // Read before the cube is spent: with the last one gone GetSummonBox gives 0, and Pay
        // would charge gems as well.
        var paysWithBox = GetSummonBox(idx) > 0;
        if (paysWithBox)
            User.instance.Spend(kind.BoxOf(idx).ToString(), 1);

        popupSummonResult.SetOn();
        // The largest summon grows with the kind's Step: a Step of 3 gives 34 + 2 = 36 pulls.
        var count = pulls[idx] + (idx == 2 ? kind.Step - 1 : 0);
        popupSummonResult.SetSummonPanelAndSummonIdx(this, idx);

        var ranks = new Rank[count];
        var names = new string[count];
        for (var i = 0; i < count; i++)
            (ranks[i], names[i]) = type == Type.skill ? DrawSkill(i) : DrawItem(kind, i);

        // The pulls were drawn at this level, as exp is added only in Reward. Rates stop at index
        // 5 for items: going from level 5 to 6 moves the index from 4 to 5 and counts as better,
        // going from 6 to 7 leaves it at 5 and does not.
        var level = kind.Level;
        Reward(kind, idx);
        if (kind.Level > level)
            popupSummonResult.TellNewLevel(kind.Level, getsBetter: level <= (type == Type.skill ? LastRateOfSkills : LastRateOfGear));
        popupSummonResult.RefreshExpAndLevel(GaugeTime);
        Pay(kind, idx, paysWithBox, string.Join(", ", names));
        Reveal(ranks);

        GameSaveDataManager.instance.SaveToServerNow(false);
        Preferences.Set(TotalSummons, Preferences.GetInt(TotalSummons) + 1);
        Preferences.Save();
    }

    (Rank, string) DrawItem(SummonKind kind, int cell)
    {
        var place = EquipmentRateCsvData.GetSummonRateIdx(EquipmentRateCsvData.Type.equipmentSub, Math.Min(LastRateOfGear, kind.Level - 1));
        var row = kind.Items[place];
        User.instance.AddQuestCount(QuestCsvData.Mission.summon, 1, null);
        // Has to be asked before PickEquipment, after which the player has the item.
        var isFirst = User.instance.GetEquipmentInfo(row) is null;
        User.instance.PickEquipment(row, 1, "소환");
        User.instance.AddSummonHistory(type, place, 1);
        popupSummonResult.SetResultEquipment(row.uniqueId, 0, cell, isFirst);

        // The sum relies on missions and slots standing in the same order: equipmentSub3 has the
        // value 2 and so counts for the mission two after summonEquipmentSub1.
        if (kind.IsGear)
            User.instance.AddQuestCount(QuestCsvData.Mission.summonEquipmentSub1 + (int)type, 1, null);
        User.instance.AddQuestCount(type switch
        {
            _ when kind.IsGear => QuestCsvData.Mission.summonEquipment,
            Type.drone => QuestCsvData.Mission.summonDrone,
            _ => QuestCsvData.Mission.summonAmplifier,
        }, 1, null);
        if (row.rank == Rank.mythic)
            Announce(row.name, row.rank);
        return (row.rank, row.name);
    }

    (Rank, string) DrawSkill(int cell)
    {
        // The pull that would bring the count to the ceiling is the promised one: with a ceiling
        // of 50, a count of 49 fails 49 + 1 < 50. A mythic skill sets the count back to 0, so a
        // new round can start in the middle of a summon.
        var skill = Record.ceilingCount + 1 < GameConst.MaxCeilingCount
            ? SkillCsvData.list[EquipmentRateCsvData.GetSummonRateIdx(EquipmentRateCsvData.Type.skill, Math.Min(LastRateOfSkills, Kind.Level - 1))]
            : PromisedSkill();
        User.instance.AddQuestCount(QuestCsvData.Mission.summon, 1, null);
        if (skill.rank == Rank.mythic)
            Record.ceilingCount = 0;
        else if (Kind.Level >= CeilingFromLevel)
            Record.ceilingCount++;

        var isFirst = User.instance.GetSkillInfo(skill) is null;
        User.instance.PickSkill(skill, 1, "소환");
        User.instance.AddSummonHistory(type, skill.uniqueId, 1);
        popupSummonResult.SetResultSkill(skill, 0, cell, isFirst);
        User.instance.AddQuestCount(QuestCsvData.Mission.summonSkill, 1, null);
        if (skill.rank == Rank.mythic && (Record.totalPurchasedCash != 0 || Record.attendanceDay >= DaysUntilNews))
            Announce(skill.name, skill.rank);
        return (skill.rank, skill.name);
    }

    /// <summary>A mythic one; one in five is of the rarer grade.</summary>
    static SkillCsvData PromisedSkill()
    {
        var grade = Chance.Range(0, 5) != 0 ? "L" : "LL";
        var skills = SkillCsvData.list.FindAll(skill => skill.rank == Rank.mythic && skill.subRank == grade);
        return skills[Chance.Range(0, skills.Count)];
    }

    static void Announce(string name, Rank rank) => FirebaseManager.instance?.SendSystemMessage(
        LocalizeString.Format("<color=#3EA8FF>{0}</color>님이 <color={3}>{1}</color>{2} 소환으로 획득하였습니다.".LC(),
            Record.userNickName, name, KoreanUtil.GetComleteWordByJongsung(name, "을", "를"), RankHelper.GetHexColor(rank)), Record.userIdx);

    void Reward(SummonKind kind, int idx)
    {
        User.instance.Gain(nameof(UserInfo.mileage), kind.Mileages[idx]);
        if (type == Type.skill)
            User.instance.SetUserInfoInt(nameof(UserInfo.ceilingCount), Record.ceilingCount);
        User.instance.AddSummonExp(type, GameConst.SummonExps[idx]);
        RefreshInfo();
    }

    /// <summary>
    /// A cube was already spent in Summoned, so here it is only logged, with a change of -1; gems
    /// are taken here.
    /// </summary>
    void Pay(SummonKind kind, int idx, bool paysWithBox, string names)
    {
        var cause = $"{pulls[idx]}회 소환";
        if (paysWithBox)
            User.Note("소환", kind.Word, cause, null, GetBoxKoStr(kind.BoxOf(idx).ToString()), kind.Boxes(idx), -1, kind.Level, kind.Exp, result: names);
        else
            Record.SubtractDia(prices[idx], "소환", kind.Word, cause, level: kind.Level, count: kind.Exp, result: names);
        if (idx > 0)
            User.Note("소환", kind.Word, cause, null, "마일리지", Record.mileage, kind.Mileages[idx], kind.Level, kind.Exp);
    }

    void Reveal(Rank[] ranks)
    {
        var popup = popupSummonResult;
        popup.Frame.LocalScale = Vector3.One;
        popup.SetReadyAni();
        popup.SceneObject.UiRect!.LayOut();
        popup.RefreshSaveOriPos();
        popup.SetOn();
        popup.StopSounds();

        // The first of the best gets the fanfare; common things get none.
        var best = Array.IndexOf(ranks, ranks.Max());
        (popup.maxRank, popup.maxRankIdx) = ranks[best] >= Rank.rare ? ((int)ranks[best], best) : (-1, -1);
        popup.OpenGate(best);
        for (var i = 0; i < ranks.Length; i++)
            popup.ShowSummonAni(i, i, ranks.Length);
    }

    /// <summary>A cube as logs have it: "장비 11회 소환 큐브".</summary>
    public static string? GetBoxKoStr(string key) => boxNames.GetValueOrDefault(key);

    /// <summary>
    /// Joins four kinds with two counts into eight entries, such as summonBox11Equipment. The keys
    /// must equal the text of BoxOf, or GetBoxKoStr returns null.
    /// </summary>
    static readonly Dictionary<string, string> boxNames = (
        from kind in new[] { ("Equipment", "장비"), ("Skill", "초능력"), ("Drone", "드론"), ("Amplifier", "증폭기") }
        from count in new[] { 11, 34 }
        select ($"summonBox{count}{kind.Item1}", $"{kind.Item2} {count}회 소환 큐브")).ToDictionary();
}
