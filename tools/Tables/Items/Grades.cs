namespace Orvantis.Tables;

/// <summary>The 32 grades that gear, drones, amplifiers, computers and boxes share.</summary>
public static class Grades
{
    public const int Count = 32;

    public static readonly string[] Names =
    [
        "D", "DD", "DDD", "DDD+", "C", "CC", "CCC", "CCC+", "B", "BB", "BBB", "BBB+", "A", "AA", "AAA", "AAA+",
        "S", "SS", "SSS", "SSS+", "R", "RR", "RRR", "RRR+", "U", "UU", "UUU", "UUU+", "L", "LL", "LLL", "LLL+",
    ];

    /// <summary>Things of the town first, then of the fantasy land, then of the sky.</summary>
    public static readonly string[] Models =
    [
        "골판지", "고무줄", "도시락", "분필", "우산", "양철", "자판기", "자전거",
        "네온", "스프링", "도토리", "반딧불", "산호", "서리", "회오리", "나침반",
        "번개", "프리즘", "자석", "메아리", "혜성", "오로라", "신기루", "월식",
        "용비늘", "태양", "은하", "초신성", "균열", "기적", "영원", "창세",
    ];

    public static readonly string[] Ranks = ["common", "uncommon", "rare", "epic", "legend", "mythic"];

    public static int RankOf(int idx) => idx < 16 ? idx / 8 : idx / 4 - 2;

    public static readonly string[] MainStats = ["attack", "life", "armor", "ep", "regenLife", "regenEp"];

    /// <summary>What one gold level gives of each main stat; other sources count in it.</summary>
    public static double UnitOf(string stat) => stat switch { "attack" => 5, "life" => 50, "armor" => 2, "ep" => 5, "regenLife" => 2, _ => 1 };

    public static string NameOf(string stat) => stat switch
    {
        "attack" => "공격력",
        "life" => "생명력",
        "armor" => "방어력",
        "ep" => "EP",
        "regenLife" => "생명력 회복",
        "regenEp" => "EP 회복",
        "criticalValue" => "치명타 효과",
        "equipmentDropUp" => "장비 획득량",
        "materialDropUp" => "재료 획득량",
        _ => throw new ArgumentException(stat),
    };
}
