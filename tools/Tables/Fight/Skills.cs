namespace Orvantis.Tables;

/// <summary>A skill of the hero. What it does stands behind the line break of its text.</summary>
public sealed record Drawable(string Id, string Name, string Type, int Rank, string SubRank, string Text);

public static class Skills
{
    public const int Mythic = 5;

    /// <summary>Grade point of each rank at level 1: what a skill adds to combat power.</summary>
    public static readonly double[] Grade = [1, 1.3, 2.32, 8.12, 21.84, 43.6];

    /// <summary>Copies that one level costs, by rank.</summary>
    public static readonly int[] CopiesOfLevel = [40, 35, 25, 3, 2, 1];

    const string One = "\n공격력의 {0}% 피해", Many = "\n범위 안의 적에게 공격력의 {0}% + EP의 {1}% 피해", Heal = "\n생명력 {0}% 회복";

    /// <summary>A line of them for each rank, in the order of their list: basic, survive, aoe, buff.</summary>
    static readonly (string Id, string Name, string Type, string Text)[][] hero =
    [
        [
            ("FireBall", "화염구", "basic", "손끝으로 튕기면 날아갑니다." + One),
            ("Fighting", "염동 주먹", "basic", "주먹은 하나인데 맞는 쪽은 여럿입니다." + One),
            ("Blink", "점멸", "survive", "눈 깜빡할 사이에 저만치 가 있습니다." + Heal),
            ("MultiHeal", "다중 치유", "survive", "곁에 있는 친구까지 낫습니다." + Heal),
            ("Lightning", "번개", "aoe", "적에서 적으로 옮겨 붙습니다." + Many),
            ("Blizzard", "눈보라", "aoe", "우산은 소용없습니다." + Many),
            ("Reinforce", "괴력", "buff", "기합이 절반입니다." + "\n{2:0.#}초 동안 공격력 +{0}%"),
            ("Critical", "급소 간파", "buff", "어디가 아픈지 보입니다." + "\n{2:0.#}초 동안 치명타 효과 +{0}%"),
        ],
        [
            ("Telekinesis", "염력", "basic", "손 안 대고 집어 던집니다." + One),
            ("Thunder", "벼락", "basic", "맑은 날에도 떨어집니다." + One),
            ("Pull", "끌어오기", "survive", "적을 한자리에 모아 잠시 멍하게 만듭니다." + Heal),
            ("Push", "밀쳐내기", "survive", "개인 공간을 되찾습니다." + Heal),
            ("FireGround", "불바다", "aoe", "바닥 난방이 지나쳤습니다." + Many),
            ("BlackHall", "블랙홀", "aoe", "들어오는 문만 있습니다." + Many),
            ("LifeRegen", "생명 순환", "buff", "숨만 쉬어도 낫습니다." + "\n{2:0.#}초 동안 생명력 회복 +{0}%"),
            ("EpRegen", "EP 순환", "buff", "머리가 맑아집니다." + "\n{2:0.#}초 동안 EP 회복 +{0}%"),
        ],
        [
            ("Bomb", "염동 폭탄", "basic", "택배가 도착했습니다." + One),
            ("Slow", "감속장", "survive", "월요일 아침처럼 느려집니다." + Heal),
            ("ThunderGround", "뇌전 지대", "aoe", "고압 주의." + Many),
            ("Reflection", "반사막", "buff", "받은 만큼 돌려드립니다." + "\n{2:0.#}초 동안 받은 피해의 {0}% 반사"),
        ],
        [
            ("Ice", "얼음창", "basic", "차갑고 뾰족합니다." + One),
            ("TimeStop", "시간 정지", "survive", "나만 움직이는 쉬는 시간입니다." + Heal),
            ("ChainBomb", "연쇄 폭탄", "aoe", "하나로 끝나는 법이 없습니다." + Many),
            ("Concentration", "집중", "buff", "알림을 모두 껐습니다." + "\n{2:0.#}초 동안 치명타 확률 +{0}%"),
        ],
        [
            ("Laser", "레이저", "basic", "눈에서 나옵니다." + One),
            ("Causation", "인과율", "survive", "맞은 일이 없던 일이 됩니다." + Heal),
            ("MultiLaser", "멀티 레이저", "aoe", "무대 조명을 잘못 켰습니다." + Many),
            ("Shield", "보호막", "buff", "비누방울보다 조금 단단합니다." + "\n{2:0.#}초 동안 최대 생명력의 {0}%까지 피해 흡수"),
        ],
        [
            ("Chain", "사슬", "basic", "한 명만 맞아도 모두 아픕니다." + One),
            ("TimeDistortion", "시간 왜곡", "survive", "다치기 전으로 돌아갑니다." + Heal),
            ("Meteor", "운석", "aoe", "소원은 빨리 비세요." + Many),
            ("Ultimate", "궁극", "buff", "이것저것 다 세집니다." + "\n{2:0.#}초 동안 공격력과 방어력 +{0}%"),
        ],
    ];

    static readonly string[] real = ["Chain", "TimeDistortion", "Meteor", "Ultimate"];
    static readonly string[] ofBosses =
    [
        "FireBall", "Blink", "Lightning", "Reinforce", "Thunder", "Push",
        "BlackHall", "Reflection", "Laser", "TimeStop", "ChainBomb", "Concentration",
    ];

    /// <summary>Those that the game opened with, which stages give; the mythic ones have a second grade.</summary>
    public static IReadOnlyList<Drawable> First { get; } =
    [
        .. hero.SelectMany(static (skills, rank) => skills.Select(skill =>
            new Drawable(skill.Id, skill.Name, skill.Type, rank, rank == Mythic ? "L" : "", skill.Text))),
        .. real.Select(id => Stronger(id, "Real", "진짜 ", "", "LL")),
    ];

    /// <summary>What joined later: summons, boxes and the shop give it, and no stage changes its reward.</summary>
    static readonly Drawable[] later =
    [
    ];

    /// <summary>What summons give, by grade: the game finds their rates by this order.</summary>
    public static IReadOnlyList<Drawable> Drawable { get; } =
        [.. First.Concat(later).OrderBy(static skill => skill.Rank).ThenBy(static skill => skill.SubRank.Length)];

    /// <summary>Only the bosses of chapters 7 to 18 have them.</summary>
    public static IReadOnlyList<Drawable> Trophies { get; } = [.. ofBosses.Select(id => Stronger(id, "Final", "", " 끝판왕", "LLL"))];

    /// <summary>The same deed in the highest rank: "Meteor" becomes "MeteorReal".</summary>
    static Drawable Stronger(string id, string ending, string before, string behind, string subRank)
    {
        var skill = hero.SelectMany(static skills => skills).First(skill => skill.Id == id);
        return new(id + ending, before + skill.Name + behind, skill.Type, Mythic, subRank, skill.Text);
    }

    /// <summary>One for each satellite.</summary>
    public static readonly (string Id, string Name)[] OfSatellites =
    [
        ("SatelliteRay", "궤도 광선"), ("SatelliteRain", "위성 비"), ("SatelliteFrost", "성층권 냉기"), ("SatelliteBolt", "궤도 벼락"),
        ("SatelliteFlame", "재돌입 화염"), ("SatelliteDrop", "우주 쓰레기 투하"), ("SatelliteGravity", "중력 렌즈"), ("SatelliteMirror", "태양 거울"),
        ("SatelliteComet", "혜성 배달"), ("SatelliteGrid", "격자 포격"), ("SatelliteMoon", "달 조각"), ("SatelliteNova", "초신성 알람"),
    ];
}
