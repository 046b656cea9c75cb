/*
 * Turns rewards into the texts a player reads, from two tables keyed by the kind of reward.
 * GetShopRewardName reads the short names and GetShopRewardTextFromType the longer descriptions.
 * GetShopRewardText starts from a reward itself: it settles the kinds that need its id or a fixed
 * phrase and passes the others on with their amount. Table texts go through LC() at each call, so
 * the tables hold only the Korean. A kind that no case and no table covers gives an empty string.
 */
using System.Globalization;

namespace Orvantis.Game;

// How rewards are named and described in shops and tooltips.
public partial class QELReward
{
    const string Gems = "보석\n소환에 쓰임\n(퀘스트나 상점에서 획득 가능)";
    const string MissionCoin = "미션 코인\n배틀 패스 보상 레벨 상승에 쓰임\n(배틀 패스 미션 달성시 획득 가능)";

    /// <summary>
    /// Each text is also the key that LC() is called on, so a changed word here needs the same
    /// change in the localisation table.
    /// </summary>
    static readonly Dictionary<Type, string> Names = new()
    {
        [Type.gold] = "골드",
        [Type.dia] = "보석",
        [Type.cashDia] = "보석",
        [Type.allDia] = "보석",
        [Type.cpu] = "컴퓨터 부품",
        [Type.abilityCoin] = "어빌리티 티켓",
        [Type.powerCoin] = "해탈석",
        [Type.darkMatter] = "암흑물질",
        [Type.quantum] = "양자 에너지",
        [Type.arcadeTicket] = "지하 상가 열쇠",
        [Type.vrTicket] = "가상 공간 열쇠",
        [Type.dungeonTicket] = "던전 열쇠",
        [Type.defenseTicket] = "방어전 열쇠",
        [Type.bossTicket] = "월드 보스 열쇠",
        [Type.mileage] = "마일리지",
        [Type.missionCoin] = "미션 코인",
        [Type.eventCoin] = "이벤트 코인",
        [Type.summonBox11Equipment] = "장비 11회 소환 큐브",
        [Type.summonBox11Skill] = "초능력 11회 소환 큐브",
        [Type.summonBox11Drone] = "드론 11회 소환 큐브",
        [Type.summonBox11Amplifier] = "증폭기 11회 소환 큐브",
        [Type.summonBox34Equipment] = "장비 34회 소환 큐브",
        [Type.summonBox34Skill] = "초능력 34회 소환 큐브",
        [Type.summonBox34Drone] = "드론 34회 소환 큐브",
        [Type.summonBox34Amplifier] = "증폭기 34회 소환 큐브",
        [Type.rouletteTicket] = "룰렛 티켓",
        [Type.costumeTicket] = "꾸미기 교환권",

        // The localisation table has it under this key.
        [Type.guildCoin] = "길드 코인 가능",
        [Type.dice] = "주사위",
        [Type.moonTicket] = "별 코인",
        [Type.guildBattleTicket] = "길드 전투 입장권",
        [Type.guildDefenseTicket] = "길드 방어전 입장권",
        [Type.patternCoin] = "문양석",
    };

    /// <summary>
    /// eventCoin, dice and moonTicket are left out because GetShopRewardTextFromType builds theirs
    /// before it looks here.
    /// </summary>
    static readonly Dictionary<Type, string> Descriptions = new()
    {
        [Type.gold] = "골드\n성장에 쓰임\n(몬스터를 처치하면 획득 가능)",
        [Type.dia] = Gems,
        [Type.cashDia] = Gems,
        [Type.allDia] = Gems,
        [Type.cpu] = "컴퓨터 부품\n장비 - 컴퓨터 제작에 쓰임\n(지하 상가에서 획득 가능)",
        [Type.abilityCoin] = "어빌리티 티켓\n성장 - 어빌리티에 쓰임\n(방어전에서 획득 가능)",
        [Type.powerCoin] = "해탈석\n성장 - 해탈에 쓰임\n(가상 공간에서 획득 가능)",
        [Type.darkMatter] = "암흑물질\n성장 - 특수능력에 쓰임\n(보스전에서 획득 가능)",
        [Type.quantum] = "양자 에너지\n성장 - 퀀텀 점프에 쓰임\n(던전에서 획득 가능)",
        [Type.arcadeTicket] = "지하 상가 열쇠\n전투 - 지하 상가 입장에 쓰임\n(퀘스트나 상점에서 획득 가능)",
        [Type.vrTicket] = "가상 공간 열쇠\n전투 - 가상 공간 입장에 쓰임\n(퀘스트나 상점에서 획득 가능)",
        [Type.dungeonTicket] = "던전 열쇠\n전투 - 던전 입장에 쓰임\n(퀘스트나 상점에서 획득 가능)",
        [Type.defenseTicket] = "방어전 열쇠\n전투 - 방어전 입장에 쓰임\n(퀘스트나 상점에서 획득 가능)",
        [Type.bossTicket] = "월드 보스 열쇠\n전투 - 월드 보스 입장에 쓰임\n(퀘스트나 상점에서 획득 가능)",
        [Type.mileage] = "마일리지\n상점의 [마일리지] 탭에서 열쇠 구입 가능",
        [Type.missionCoin] = MissionCoin,
        [Type.missionCoin2] = MissionCoin,
        [Type.summonBox11Equipment] = "장비 11회 소환 큐브\n소환의 [장비] 탭에서 보석대신 소환 가능",
        [Type.summonBox11Skill] = "초능력 11회 소환 큐브\n소환의 [초능력] 탭에서 보석대신 소환 가능",
        [Type.summonBox11Drone] = "드론 11회 소환 큐브\n소환의 [드론] 탭에서 보석대신 소환 가능",
        [Type.summonBox11Amplifier] = "증폭기 11회 소환 큐브\n소환의 [증폭기] 탭에서 보석대신 소환 가능",
        [Type.summonBox34Equipment] = "장비 34회 소환 큐브\n소환의 [장비] 탭에서 보석대신 소환 가능",
        [Type.summonBox34Skill] = "초능력 34회 소환 큐브\n소환의 [초능력] 탭에서 보석대신 소환 가능",
        [Type.summonBox34Drone] = "드론 34회 소환 큐브\n소환의 [드론] 탭에서 보석대신 소환 가능",
        [Type.summonBox34Amplifier] = "증폭기 34회 소환 큐브\n소환의 [증폭기] 탭에서 보석대신 소환 가능",
        [Type.rouletteTicket] = "룰렛 티켓\n이벤트의 [룰렛] 탭에서 상품 획득 가능",
        [Type.costumeTicket] = "꾸미기 교환권\n꾸미기에서 꾸미기 상품 교환 가능",
        [Type.guildCoin] = "길드 코인\n길드의 [길드 상점] 탭에서 상품 구입 가능",
        [Type.patternCoin] = "문양석\n성장 - 문양에 쓰임\n(전투에서 획득 가능)",
    };

    /// <summary>
    /// The arms are tried in order. Kind etc matches only if the id is a known product; otherwise
    /// it reaches the last arm, which has no text for etc and gives an empty string. A craft id is
    /// looked up without a test, so it must be in the craft table. The craft amount is grouped by
    /// culture: 1500 reads +1,500 in the invariant one.
    /// </summary>
    public string GetShopRewardText() => type switch
    {
        Type.adRemove => "광고 제거\n구입시 광고 제거".LC(),
        Type.etc when ShopCsvData.dict.TryGetValue(id ?? "", out var product) => $"{product.name}\n{product.desc}",
        Type.craft => $"{CraftCsvData.dict[id!].name} +{amount.ToString("N0", LocalizeManager.instance?.localCultureInfo ?? CultureInfo.InvariantCulture)}",
        _ => GetShopRewardTextFromType(type, amount),
    };

    /// <summary>
    /// For gold the amount is a multiplier: at a shop gold of 500, amount 3 adds the formatted 1500
    /// to the description. If the product is not above 0, the arm does not match and the last one
    /// gives the description without a sum.
    /// </summary>
    public static string GetShopRewardTextFromType(Type type, int amount) => type switch
    {
        Type.gold when StageSystem.GetShopGold() * amount is > 0 and var gold => $"{Descriptions[type].LC()} +{NumberHelper.GetNumString(gold)}",
        Type.eventCoin => $"{GetShopRewardName(type)}\n{"이벤트의 [교환] 탭에서 상품 교환 가능".LC()}",
        Type.dice => $"{"주사위".LC()}\n{OnEventTab("주사위")}",
        Type.moonTicket => $"{"별 코인".LC()}\n{OnEventTab("교환")}",
        _ => Descriptions.TryGetValue(type, out var text) ? text.LC() : "",
    };

    /// <summary>
    /// Translates the sentence and the tab name apart and then joins them, so one sentence serves
    /// several tabs. A translation must keep {0}, or the tab name is lost.
    /// </summary>
    static string OnEventTab(string tab) => string.Format("이벤트의 [{0}] 탭에서 상품 교환 가능".LC(), tab.LC());

    public static string GetShopRewardName(Type type) => Names.TryGetValue(type, out var name) ? name.LC() : "";
}
