/*
 * Builds the satellite table from a short list of names and demands. The place in the list gives
 * the number, the skill, the critical bonus and the needed chapter, so moving an entry changes all
 * four.
 */
namespace Orvantis.Tables;

/// <summary>
/// Satellites: each asks for the boss two chapters on, and for something else that has grown. Records know them by their place: new ones go to the end.
/// </summary>
public sealed class SatelliteRecipe : Recipe
{
    /// <summary>
    /// The property name of a demand must be the name of one of the zero columns in Make, or the
    /// demand lands in a column of its own. The first satellite has no such demand.
    /// </summary>
    static readonly (string Name, object Demand)[] satellites =
    [
        ("중고 인공위성", new { }),
        ("우산 쓴 위성", new { mainUpgrades = 5000 }),
        ("냉장고 위성", new { allEquipments = 12 }),
        ("피뢰침 위성", new { liberation = 50 }),
        ("고구마 굽는 위성", new { drone = 16 }),
        ("분리수거 위성", new { quantumJump = 60 }),
        ("돋보기 위성", new { amplifier = 20 }),
        ("거울 보는 위성", new { mainUpgrades = 25000 }),
        ("총알 배송 위성", new { allEquipments = 24 }),
        ("바둑판 위성", new { liberation = 250 }),
        ("토끼 사는 위성", new { drone = 26 }),
        ("알람 시계 위성", new { quantumJump = 130 }),
    ];

    public override string Name => "Satellite";

    public override Sheet Make()
    {
        var sheet = new Sheet();
        // Place 0 gives num 1, a critical value of 10 and chapter 34100; place 11 gives 12, 120
        // and 144100. Skills.OfSatellites is read by the same place, so it needs an entry for
        // every satellite. The demand is passed last to take the place of its zero.
        foreach (var (i, (name, demand)) in satellites.Index())
            sheet.Add(new
            {
                num = i + 1,
                name,
                skillId = Skills.OfSatellites[i].Id,
                desc1 = "주능력치 x{0}",
                desc2 = "치명타 효과 +{0}%",
                stat1 = "mainStats",
                stat1Value = 1.5,
                stat1UpgradeValue = 1.2,
                stat1ValueType = "Multiply1Fix",
                stat2 = "criticalValue",
                stat2Value = 10 * (i + 1),
                stat2ValueType = "Base",
                needChapter = (i + 3) * 10000 + 4100,
                allEquipments = 0,
                drone = 0,
                amplifier = 0,
                mainUpgrades = 0,
                liberation = 0,
                quantumJump = 0,
                cpu = 0,
                powerCoin = 0,
                quantum = 0,
                abilityCoin = 0,
                darkMatter = 0,
            }, demand);
        return sheet;
    }
}
