namespace Orvantis.Tables;

/// <summary>Writes a row of the equipment table.</summary>
public delegate void AddItem(string type, int idx, string id, string name, string desc, string stat, string layer, double value, object? more = null);

/// <summary>Materials, and the nano machines that are made of them.</summary>
public static class Particles
{
    /// <summary>The very first machine, a lesson of the main line, takes its own parts alone.</summary>
    const int OwnParts = 10, GeneralParts = 3;

    /// <summary>Two a theme; the last two come from bosses only.</summary>
    static readonly string[] names =
    [
        "새싹", "이슬", "간판", "톱니", "불씨", "숯", "포자", "이끼", "물방울", "조가비", "눈송이", "고드름", "그림자", "벽돌", "픽셀", "비트", "틈새", "유리", "황금", "행운",
    ];

    public static void AddMachines(AddItem add)
    {
        foreach (var (idx, name) in names.Index())
        {
            var theme = idx / 2 + 1;
            var (stat, value) = idx switch
            {
                18 => ("equipmentDropUp", 5),
                19 => ("materialDropUp", 5),
                _ when idx % 2 == 0 => ("attack", Value("attack", theme)),
                _ => (Grades.MainStats[1 + idx / 2 % 5], Value(Grades.MainStats[1 + idx / 2 % 5], theme)),
            };
            add("nanoMachine", idx, $"NanoMachine_{idx}", $"{name} 나노머신", $"{Grades.NameOf(stat)} +{{0}}{(idx > 17 ? "%" : "")}", stat, "Base", value, new
            {
                rank = Grades.Ranks[Math.Min(5, theme / 2)],
                stat1IncreaseNano = 0.1,
                materialId1 = $"Nano{idx + 1}",
                materialCount1 = OwnParts,
                materialId2 = idx == 0 ? "" : "NanoA",
                materialCount2 = idx == 0 ? 0 : GeneralParts,
            });
        }

        static double Value(string stat, int theme) => 2 * Grades.UnitOf(stat) * Math.Pow(theme, 4);
    }

    /// <summary>Their numbers are fixed, and new ones go to the end: 54 is the journal, 55 the satellite key, 76 the general nano part.</summary>
    public static void AddMaterials(AddItem add)
    {
        var idx = 0;
        foreach (var monster in Bestiary.All)
            Material(monster.Id, $"{monster.Name} 표본", "{0}에서 얻는 표본\n성장 - 몬스터 연구에 쓰임", monster.Rank, monster.Theme);
        Material("Journal", "몬스터 연구 일지", "읽다 보면 몬스터와 친해집니다.\n성장 - 몬스터 연구에 표본 대신 쓰임", "rare");
        Material("SatelliteKey", "위성 보안카드", "뒷면의 숫자는 아무도 읽지 않습니다.\n장비 - 공격위성 도전에 쓰임", "epic");
        foreach (var (i, name) in names.Index())
            Material($"Nano{i + 1}", $"{name} 나노 입자", i > 17 ? "보스가 가끔 흘리는 나노 입자\n장비 - 나노머신 제작에 쓰임" : "{0}에서 얻는 나노 입자\n장비 - 나노머신 제작에 쓰임",
                Grades.Ranks[Math.Min(5, (i / 2 + 1) / 2)], i > 17 ? 0 : i / 2 + 1);
        Material("NanoA", "만능 나노 입자", "어디에 넣어도 잘 섞입니다.\n장비 - 나노머신 제작에 쓰임", "uncommon");
        Material("DroneKit", "드론 강화 키트", "설명서는 들어 있지 않습니다.\n장비 - 드론 개조에 쓰임", "epic");

        void Material(string id, string name, string text, string rank, int theme = 0) => add("material", idx++, id, name, text, "none", "Base", 0,
            theme == 0 ? new { rank } : new { rank, descParam1 = theme, descParam2 = theme + Bestiary.Themes });
    }
}
