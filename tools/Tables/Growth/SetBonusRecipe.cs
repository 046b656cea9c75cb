/*
 * Builds the table of collections from three sources: the fixed skill sets, the monsters grouped
 * by theme, and the gear of every grade. Make walks through them in turn, and its local Add writes
 * each set as one row with six member columns. Places start again at 0 in each group, and the type
 * in front keeps the ids apart, as in setSkill_0 and setMonster_0.
 */
namespace Orvantis.Tables;

/// <summary>
/// Collections: skills of a rank, monsters of a theme, gear of a grade. Records know a set by its place among its like: new ones go to the end.
/// </summary>
public sealed class SetBonusRecipe : Recipe
{
    /// <summary>Four skills each, one of every type.</summary>
    static readonly (string Name, string[] Skills)[] skillSets =
    [
        ("첫 출근 세트", ["FireBall", "Blink", "Lightning", "Reinforce"]),
        ("동네 히어로 세트", ["Fighting", "MultiHeal", "Blizzard", "Critical"]),
        ("택배 파손 세트", ["Telekinesis", "Pull", "FireGround", "LifeRegen"]),
        ("천둥벌거숭이 세트", ["Thunder", "Push", "BlackHall", "EpRegen"]),
        ("고압 주의 세트", ["Bomb", "Slow", "ThunderGround", "Reflection"]),
        ("시험 기간 세트", ["Ice", "TimeStop", "ChainBomb", "Concentration"]),
        ("무대 체질 세트", ["Laser", "Causation", "MultiLaser", "Shield"]),
        ("세상 끝 세트", ["Chain", "TimeDistortion", "Meteor", "Ultimate"]),
        ("진짜의 진짜 세트", ["ChainReal", "TimeDistortionReal", "MeteorReal", "UltimateReal"]),
    ];

    /// <summary>
    /// The place is the theme less one: the first name belongs to the monsters of theme 1.
    /// </summary>
    static readonly string[] monsterSets =
        ["초원 도감", "상점가 도감", "지옥 도감", "숲 도감", "해변 도감", "냉동고 도감", "탑 도감", "도시 도감", "균열 도감"];

    public override string Name => "SetBonus";

    public override Sheet Make()
    {
        var sheet = new Sheet();
        foreach (var (idx, (name, skills)) in skillSets.Index())
        {
            // The first skill speaks for the rank and sub rank of the whole set, so the members
            // should share them. First throws if that id is not among Skills.Drawable.
            var last = Skills.Drawable.First(skill => skill.Id == skills[0]);
            Add("setSkill", idx, name, skills, last.Rank, last.SubRank, "치명타 효과 +{0}%", "criticalValue", 3, "Base", 0);
        }
        // Whole division gives two themes to a rank: places 0 and 1 get rank 0, 2 and 3 get rank
        // 1, and place 8 gets rank 4. Members are looked up by theme, so a monster added to the
        // Bestiary joins its set without a change here.
        foreach (var (idx, name) in monsterSets.Index())
            Add("setMonster", idx, name, [.. Bestiary.All.Where(monster => monster.Theme == idx + 1).Select(monster => monster.Id)],
                Math.Min(Skills.Mythic, idx / 2), "", "주능력치 x{0}", "mainStats", 1.025, "Multiply1Fix", 0);
        // Ids come from EquipmentRecipe.GearId, so they match the gear table: grade 3 asks for
        // Phone_3 to Acc_3 and pays 100 + 20 * 3 = 160 gems. The chip of the seventh slot is not
        // part of a set.
        for (var idx = 0; idx < Grades.Count; idx++)
            Add("setEquipment", idx, $"{Grades.Models[idx]} 세트", [.. Enumerable.Range(0, 6).Select(slot => EquipmentRecipe.GearId(slot, idx))],
                Grades.RankOf(idx), Grades.Names[idx], "주능력치 x{0}", "mainStats", 1.08, "Multiply1Fix", 100 + 20 * idx);
        return sheet;

        void Add(string type, int idx, string name, string[] members, int rank, string subRank, string desc, string stat, double value, string layer, int gems)
        {
            var cells = new Dictionary<string, object?>();
            // Sets of four skills leave setId5 and setId6 empty; members after the sixth would not
            // be written.
            for (var i = 0; i < 6; i++)
                cells[$"setId{i + 1}"] = i < members.Length ? members[i] : "";
            sheet.Add(new { uniqueId = $"{type}_{idx}", type, name }, cells, new
            {
                idx,
                rank = Grades.Ranks[rank],
                subRank,
                desc,
                stat1 = stat,
                stat1Value = value,
                stat1ValueType = layer,
                stat2 = "none",
                stat2Value = 0,
                rewardType = gems > 0 ? "dia" : "none",
                rewardAmount = gems,
            });
        }
    }
}
