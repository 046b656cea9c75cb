namespace Orvantis.Game;

/// <summary>What sets one kind of summon apart from the others.</summary>
/// <param name="Word">As logs have it.</param>
/// <param name="Field">Ends the names of its fields in the record.</param>
/// <param name="Box">Ends the names of its cubes; the kinds of gear share theirs.</param>
public sealed record SummonKind(SummonPanel.Type Type, string Word, string Caption, string Field, string Box, int[] Prices, int[] Mileages)
{
    /// <summary>Levels beyond it change nothing but the level rewards.</summary>
    public const int TopLevel = 10;
    const int ExpOfLevel = 100;

    /// <summary>The buttons are yellow, and light green is lost on them.</summary>
    const string GreenOnYellow = "#12924c";

    static readonly SummonKind[] all =
    [
        Gear(SummonPanel.Type.equipmentSub1, "스마트폰", "스마트폰 소환"), Gear(SummonPanel.Type.equipmentSub2, "옷", "옷 소환"),
        Gear(SummonPanel.Type.equipmentSub3, "헤드셋", "헤드셋 소환"),
        Gear(SummonPanel.Type.equipmentSub4, "보호구", "보호구 소환"), Gear(SummonPanel.Type.equipmentSub5, "장갑", "장갑 소환"),
        Gear(SummonPanel.Type.equipmentSub6, "장신구", "장신구 소환"),
        Gear(SummonPanel.Type.equipmentSub7, "생체칩", "생체칩 소환"),
        new(SummonPanel.Type.skill, "초능력", "초능력 소환", "Skill", "Skill", GameConst.SummonSkillPrices, GameConst.SummonRewardMileages2),
        new(SummonPanel.Type.drone, "드론", "드론 소환", "Drone", "Drone", GameConst.SummonEquipmentPrices, GameConst.SummonRewardMileages1),
        new(SummonPanel.Type.amplifier, "증폭기", "증폭기 소환", "Amplifier", "Amplifier", GameConst.SummonAmplifierPrices, GameConst.SummonRewardMileages2),
    ];

    static SummonKind Gear(SummonPanel.Type type, string word, string caption) =>
        new(type, word, caption, $"Sub{(int)type + 1}", "Equipment", GameConst.SummonEquipmentPrices, GameConst.SummonRewardMileages1);

    public static SummonKind Of(SummonPanel.Type type) => all[(int)type];

    static UserInfo Record => User.instance.userInfo;

    public bool IsGear => Type <= SummonPanel.Type.equipmentSub7;

    public string Title => Caption.LC();

    public string LevelField => "summonLevel" + Field;
    public string ExpField => "summonExp" + Field;
    public string RewardedField => "summonRewarded" + Field;

    public ref int Level => ref RecordFields.Ints[LevelField](Record);
    public ref int Exp => ref RecordFields.Ints[ExpField](Record);
    public ref int Rewarded => ref RecordFields.Ints[RewardedField](Record);

    public int Step => Math.Min(TopLevel, Level);
    public int ExpNeeded => Step * ExpOfLevel;
    public bool HasReward => Rewarded + 1 < Level;

    /// <summary>Gear, drones or amplifiers; skills have a list of their own.</summary>
    public List<EquipmentCsvData> Items => EquipmentCsvData.typeListDict[Type switch
    {
        SummonPanel.Type.drone => EquipmentCsvData.Type.drone,
        SummonPanel.Type.amplifier => EquipmentCsvData.Type.amplifier,
        _ => (EquipmentCsvData.Type)Type,
    }];

    /// <summary>Cube that pays a pull of 11 (1) or 34 (2); a single pull has none.</summary>
    public QELReward.Type BoxOf(int summonIdx) =>
        summonIdx == 0 ? QELReward.Type.none : Enum.Parse<QELReward.Type>($"summonBox{(summonIdx == 1 ? 11 : 34)}{Box}");

    public ref int Boxes(int summonIdx) => ref RecordFields.Ints[BoxOf(summonIdx).ToString()](Record);

    /// <summary>"34회+{0}회": each level adds a pull.</summary>
    public string CaptionOf34 =>
        Step == 1 ? "34회 소환".LC() : LocalizeString.Format("34회+<color=#00ff00>{0}회</color> 소환".LC(), Step - 1).Replace("#00ff00", GreenOnYellow);
}
