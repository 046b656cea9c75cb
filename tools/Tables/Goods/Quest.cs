/*
 * Describes a quest and turns it into a row of the quest table. Recipes create a Quest, set what
 * differs from the defaults, and call AddTo, which takes the text from Missions unless the quest
 * brings its own. Missions picks among a text about a number, a text for doing it once, and the
 * general one. Its texts go into the row as templates, with {0} still to be filled.
 */
namespace Orvantis.Tables;

/// <summary>A quest: do something so many times, get something.</summary>
/// <param name="Count">For the first level; an endless quest asks for as many again each time.</param>
public sealed record Quest(string Id, string Type, string Mission, int Count, Prize Prize)
{
    /// <summary>The mission's own text, unless the quest has another.</summary>
    public string? Text { get; init; }
    /// <summary>
    /// The first week puts its day here, as in "day3".
    /// </summary>
    public string SubType { get; init; } = "none";

    /// <summary>Stage, step or grade that the mission is about.</summary>
    public int Num { get; init; }
    /// <summary>
    /// Above 1 the text for a single time is not used, even with a Count of 1, since later levels
    /// ask for more.
    /// </summary>
    public int Levels { get; init; } = 1;
    public int NeedChapter { get; init; }
    public string NeedQuest { get; init; } = "";
    /// <summary>
    /// Names the season a quest belongs to, such as "battlePass2"; "none" ties it to no event.
    /// </summary>
    public string Event { get; init; } = "none";
    public bool IsDaily { get; init; }

    /// <summary>Read from the player's progress when he signs in.</summary>
    public bool IsDerived { get; init; }
    /// <summary>
    /// 1 to 7 in the first week, 0 elsewhere.
    /// </summary>
    public int Day { get; init; }
    public int HundredDay { get; init; }
    public int Minutes { get; init; }
    public string Title { get; init; } = "";
    public string TitleText { get; init; } = "";
    public string TitleStat { get; init; } = "none";
    /// <summary>
    /// Read together with TitleLayer: 1.05 in "Multiply1Fix" is a factor, while 5 in "Base" is
    /// shown as +5%. The default of 0 goes with the stat "none".
    /// </summary>
    public double TitleValue { get; init; }
    public string TitleLayer { get; init; } = "Base";

    /// <summary>
    /// The property names become the columns, and MainQuestRecipe looks rows up by "uniqueId", so
    /// renaming one here changes the table. A Num above 0 asks for the text about a number; a Count
    /// and Levels of 1 ask for the one about a single time. A mission without a fitting text stops
    /// the recipe with an exception, unless the quest has its own Text.
    /// </summary>
    public void AddTo(Sheet sheet) => sheet.Add(new
    {
        uniqueId = Id,
        desc = Text ?? Missions.TextOf(Mission, Num > 0, Count == 1 && Levels == 1),
        type = Type,
        subType = SubType,
        mission = Mission,
        targetValue = 0,
        count = Count,
        rewardType = Prize.Type,
        amount = Prize.Amount,
        rewardId = Prize.Id,
        title = Title,
        statDesc1 = TitleText,
        stat1 = TitleStat,
        stat1Value = TitleValue,
        stat1ValueType = TitleLayer,
        maxLevel = Levels,
        missionNum = Num,
        missionSubNum = 0,
        missionId = "",
        needChapterNum = NeedChapter,
        rewardTime = Minutes,
        needQuest = NeedQuest,
        modStartCount = 0,
        needEvent = Event,
        dayReset = IsDaily,
        needSevenDayNum = Day,
        checkLogin = IsDerived,
        needRewardDay = HundredDay,
    });
}

/// <summary>What missions say. {0} is the number that the mission is about, or else the count.</summary>
public static class Missions
{
    /// <summary>
    /// A "+" at the end of a key marks the text for quests with a Num. Some missions have both
    /// forms, as clearArcade does; others, such as clearChapter and setEquipment, have only this
    /// one, so their quests must set Num above 0.
    /// </summary>
    static readonly Dictionary<string, string> texts = new()
    {
        ["killMonster"] = "몬스터 {0}마리 처치",
        ["summon"] = "무엇이든 {0}회 소환",
        ["summonEquipment"] = "장비 {0}회 소환",
        ["summonSkill"] = "초능력 {0}회 소환",
        ["summonDrone"] = "드론 {0}회 소환",
        ["summonAmplifier"] = "증폭기 {0}회 소환",
        ["upgradeAny"] = "능력치 {0}회 성장",
        ["attack"] = "공격력 {0}회 성장",
        ["life"] = "생명력 {0}회 성장",
        ["armor"] = "방어력 {0}회 성장",
        ["ep"] = "EP {0}회 성장",
        ["mainStat"] = "주능력치 6종 모두 Lv.{0} 달성",
        ["monster"] = "몬스터 연구 {0}회",
        ["setMonster+"] = "챕터 {0} 몬스터 심화 연구 Lv.{1}",
        ["upgradeSkill"] = "초능력 {0}회 강화",
        ["equipSkill"] = "초능력 {0}회 장착",
        ["equipEquipment"] = "장비 {0}회 장착",
        ["equipDrone"] = "드론 {0}회 장착",
        ["equipNano"] = "나노머신 {0}회 장착",
        ["createNano"] = "나노머신 {0}회 제작",
        ["createComputer"] = "컴퓨터 {0}대 제작",
        ["useCpu"] = "컴퓨터 부품 {0}회 사용",
        ["combineEquipment"] = "장비 {0}회 합성",
        ["upgradeEquipment"] = "장비 {0}회 강화",
        ["upgradeDrone"] = "드론 {0}회 강화",
        ["setBonus"] = "장비 세트 {0}개 완성",
        ["startLiberation"] = "해탈 {0}회 시작",
        ["liberation"] = "해탈 Lv.{0} 달성",
        ["tryQuantumJump"] = "퀀텀 점프 {0}회 도전",
        ["quantumJump"] = "퀀텀 점프 Lv.{0} 달성",
        ["ability"] = "어빌리티 {0}개 획득",
        ["special"] = "특수능력 Lv.{0} 달성",
        ["getBuff4"] = "버프 4종 동시에 켜기",
        ["clearChapter+"] = "{0} 클리어",
        ["moveChapter+"] = "{0} 도착",
        ["clearArcade+"] = "지하 상가 {0}단계 클리어",
        ["clearVr+"] = "가상 공간 {0}단계 클리어",
        ["clearDungeon+"] = "던전 {0}단계 클리어",
        ["clearDefense+"] = "방어전 {0}단계 클리어",
        ["clearArcade"] = "지하 상가 {0}회 클리어",
        ["clearVr"] = "가상 공간 {0}회 클리어",
        ["clearDungeon"] = "던전 {0}회 클리어",
        ["clearDefense"] = "방어전 {0}회 클리어",
        ["clearBattle"] = "전투 모드 {0}회 클리어",
        ["enterBoss"] = "월드 보스 {0}회 도전",
        ["attackSatellite+"] = "공격위성 {0}호 획득",
        ["playTime"] = "{0}분 동안 접속",
        ["attendance"] = "{0}일 출석",
        ["attendanceDay"] = "{0}일 출석",
        ["rewardAttendance"] = "출석 보상 {0}회 받기",
        ["rewardEAttendance"] = "이벤트 출석 보상 {0}회 받기",
        ["completeDaily"] = "일일 퀘스트 {0}개 완료",
        ["completeMissionEvent"] = "이벤트 미션 {0}개 완료",
        ["completeBattlePass"] = "패스 보상 {0}단계 달성",
        ["useTreasure"] = "오늘의 보급 상자 {0}개 열기",
        ["buyRandom"] = "랜덤 상점에서 {0}회 구입",
        ["diceRotate"] = "주사위판 {0}바퀴 돌기",
        ["roulette"] = "룰렛 {0}회 돌리기",
        ["getTitle"] = "칭호 {0}개 획득",
        ["getCostume"] = "꾸미기 {0}벌 수집",
        ["allEquipments+"] = "모든 부위에 {0} 등급 장비 보유",
        ["setEquipment+"] = "{0} 등급 장비 세트 완성",
        ["voteGuildBenefit2"] = "길드 혜택에 {0}표 투표",
        ["clearGuildBattle"] = "길드 전투 {0}회 참가",
        ["clearGuildDefense"] = "길드 방어전 {0}회 참가",
        ["getSecret"] = "비밀 상자 {0}개 찾기",
        ["adRemove"] = "광고 제거",
        ["none"] = "",
    };

    /// <summary>Nobody beats "1 monsters".</summary>
    static readonly Dictionary<string, string> onceTexts = new()
    {
        ["killMonster"] = "몬스터 한 마리 처치",
        ["monster"] = "몬스터 연구하기",
        ["upgradeSkill"] = "초능력 강화하기",
        ["equipSkill"] = "초능력 장착하기",
        ["equipEquipment"] = "장비 장착하기",
        ["equipDrone"] = "드론 장착하기",
        ["equipNano"] = "나노머신 장착하기",
        ["createNano"] = "나노머신 제작하기",
        ["createComputer"] = "컴퓨터 제작하기",
        ["setBonus"] = "장비 세트 완성하기",
        ["startLiberation"] = "해탈 시작하기",
        ["tryQuantumJump"] = "퀀텀 점프 도전하기",
        ["ability"] = "어빌리티 획득하기",
        ["clearDefense"] = "방어전 클리어하기",
        ["enterBoss"] = "월드 보스에 도전하기",
        ["rewardAttendance"] = "출석 보상 받기",
        ["buyRandom"] = "랜덤 상점에서 구입하기",
        ["getSecret"] = "비밀 상자 찾기",
    };

    /// <summary>
    /// The number wins over the single time: clearDefense with a Num of 1 and a Count of 1 gets the
    /// text about step 1, not "방어전 클리어하기". Without a Num the same quest gets the latter. A mission
    /// missing from onceTexts falls back to the general text, as summon does, and one missing there
    /// too throws KeyNotFoundException.
    /// </summary>
    public static string TextOf(string mission, bool hasNumber, bool isOnce) =>
        hasNumber && texts.TryGetValue(mission + "+", out var numbered) ? numbered
        : isOnce && onceTexts.TryGetValue(mission, out var once) ? once : texts[mission];
}
