namespace Orvantis.Tables;

/// <summary>Something that may lie in a box.</summary>
/// <param name="Weight">Percent; 0 in boxes that give a fixed number of their slots.</param>
/// <param name="Amounts">To draw the amount from, each with its percent; only the first three slots can have them.</param>
public sealed record Slot(string Type, int Amount, double Weight = 0, string Id = "", string Amounts = "", string Chances = "");

/// <param name="Count">How many slots a box without weights gives.</param>
public sealed record Box(string Name, string Text, int Rank, int Count, params Slot[] Slots)
{
    /// <summary>Tells what may be in it; left empty, the names of the rewards do.</summary>
    public string Contents { get; init; } = "";
}

/// <summary>Box i is number i in the tables of items and of contents. Records know it by this number: new ones go to the end.</summary>
public static class Boxes
{
    const int KillsOfGold = 300;

    static readonly string[] lands = ["초원", "상점가", "지옥", "야광 숲", "해변", "냉동고", "탑", "도시", "균열"];

    public static IReadOnlyList<Box> All { get; } = [.. Enumerable.Range(0, Grades.Count).Select(OfGrade), .. Special()];

    /// <summary>Fallen from monsters: gold, or something of its grade.</summary>
    static Box OfGrade(int idx) => new($"{Grades.Names[idx]} 보물상자", "열어 보기 전에는 아무도 모릅니다.", Grades.RankOf(idx), 1,
        new("dia", 0, 25, Amounts: "10,20,50", Chances: "50,35,15"),
        new("gold", (int)GoldOf(4 * idx + 1) * KillsOfGold, 30),
        new("equipment", 1, 20),
        new("drone", 1, 10),
        new("amplifier", 1, 5),
        new("ticket", 1, 8),
        new("summonBox11", 1, 2))
    { Contents = "골드, 보석, 장비, 드론, 증폭기, 열쇠, 소환 큐브 중 하나" };

    /// <summary>What a monster of middling life pays.</summary>
    static double GoldOf(int level) => 5 * Math.Round(Math.Pow(1.1, level - 1) * Math.Min(2, Math.Pow(1.01, level - 1)));

    static Box[] Special() =>
    [
        new("열쇠 꾸러미", "어느 문의 열쇠인지는 꽂아 봐야 압니다.", 1, 1, new("arcadeTicket", 3), new("vrTicket", 3), new("dungeonTicket", 3),
            new("defenseTicket", 3), new("bossTicket", 3)),
        new("부품 상자", "흔들면 비싼 소리가 납니다.", 2, 1, new Slot("cpu", 500)),
        new("해탈석 상자", "비우는 연습을 하기 좋은 상자입니다.", 2, 1, new Slot("powerCoin", 500)),
        new("양자 상자", "열기 전에는 차 있기도 하고 비어 있기도 합니다.", 2, 1, new Slot("quantum", 500)),
        new("행운 상자", "네 잎 클로버 향이 납니다.", 3, 1,
            new("dia", 0, 50, Amounts: "300,500,1000,3000", Chances: "50,30,15,5"), new("summonBox34", 1, 20), new("costumeTicket", 10, 15), new("mileage", 300, 15))
        { Contents = "보석, 소환 큐브, 꾸미기 교환권, 마일리지 중 하나" },
        new("어빌리티 상자", "재능은 여기 들어 있었습니다.", 2, 1, new Slot("abilityCoin", 500)),
        new("보석 상자", "뚜껑만 열어도 눈이 부십니다.", 3, 1, [.. new[] { 50, 100, 150, 200, 250, 300, 400, 600, 1000, 2000 }.Select(gems => new Slot("dia", gems))])
        { Contents = "보석 50개부터 2,000개까지" },
        new("암흑물질 상자", "안이 어두운 게 아니라 어두운 게 안에 있습니다.", 2, 1, new Slot("darkMatter", 500)),
        new("소환 큐브 상자", "큐브 속의 큐브 속의 큐브입니다.", 3, 1, new Slot("summonBox11", 3)) { Contents = "11회 소환 큐브 3개" },
        new("대박 상자", "포장지에 폭죽이 붙어 있습니다.", 4, 1,
            new("dia", 0, 40, Amounts: "1000,2000,5000", Chances: "60,30,10"), new("summonBox34", 3, 40), new("costumeTicket", 30, 20))
        { Contents = "많은 보석, 34회 소환 큐브 3개, 꾸미기 교환권 30개 중 하나" },
        new("영웅 초능력 상자", "읽기만 해도 머리카락이 섭니다.", 3, 1, OfRank(3, 3)) { Contents = "영웅 초능력 하나" },
        new("전설 초능력 상자", "열 때는 선글라스를 쓰세요.", 4, 1, OfRank(4, 2)) { Contents = "전설 초능력 하나" },
        new("문양석 상자", "돌이라서 무겁습니다.", 2, 1, new Slot("patternCoin", 500)),
        new("길드 상자", "모두의 것이지만 혼자 열어도 됩니다.", 2, 1, new Slot("guildCoin", 100)) { Contents = "길드 코인" },
        .. Enumerable.Range(1, 3).Select(Souvenir),
        new("쉿! 비밀 상자", "못 본 걸로 해 주세요.", 4, 1, new Slot("dia", 500), new Slot("mileage", 500),
            new Slot("summonBox34", 2)) { Contents = "보석, 마일리지, 소환 큐브 중 하나" },
        .. Enumerable.Range(4, 6).Select(Souvenir),
        new("백일 떡 상자", "백 일 동안 고생하셨습니다. 떡은 나눠 먹어야 맛있습니다.", 4, 3, new Slot("dia", 1000), new Slot("summonBox34", 3),
            new Slot("costumeTicket", 20)) { Contents = "보석, 소환 큐브, 꾸미기 교환권 모두" },
        new("오늘의 보급 상자", "보석 한 줌에 하나를 더 얹어 드립니다.", 2, 1,
            new("dia", 30), new("ticket", 1, 40), new("summonBox11", 1, 25), new("patternCoin", 100, 20), new("mileage", 30, 15))
        { Contents = "보석, 그리고 열쇠, 소환 큐브, 문양석, 마일리지 중 하나" },
    ];

    static Box Souvenir(int theme) => new($"{lands[theme - 1]} 기념품 상자", "돌아가서 자랑하기 좋은 것들입니다.", 2, 2,
        new("equipment", 100, Id: $"Nano{2 * theme - 1}"), new("equipment", 100, Id: $"Nano{2 * theme}"),
        new("equipment", 100, Id: Bestiary.Boss(theme).Id), new("equipment", 100, Id: "Journal"))
    { Contents = "나노 입자, 보스 표본, 연구 일지 중 두 가지" };

    static Slot[] OfRank(int rank, int copies) =>
        [.. Skills.Drawable.Where(skill => skill.Rank == rank).Select(skill => new Slot("skill", copies, Id: skill.Id))];
}
