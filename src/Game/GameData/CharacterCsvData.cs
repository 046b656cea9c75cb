using System.Text.Json.Serialization;

namespace Orvantis.Game;

/// <summary>A hero or a monster.</summary>
public sealed partial class CharacterCsvData
{
    /// <summary>Heroes and monsters by their id.</summary>
    public static Dictionary<string, CharacterCsvData> dict = [];

    public string uniqueId;
    public string name;

    /// <summary>Template of his figure; records know it by an older name.</summary>
    [JsonPropertyName("prefab")]
    public string template;
    public int openLevel;
    public int point;

    /// <summary>A monster keeps it only as a legend.</summary>
    public Element element;
    public Rank rank;
    public int openGrade;
    public AttackType attackType;
    public double attack;
    public double life;
    public double ep;
    public double criticalRatePoint;
    public double criticalValue;
    public double haste;
    public double hitRatePoint;
    public double armor;
    public double dodgeRatePoint;
    public double criticalResist;
    public bool isMonster;

    /// <summary>Nano parts that the monster may leave behind.</summary>
    public string rewardNano1, rewardNano2, rewardNano3;

    /// <summary>What the monster itself leaves behind.</summary>
    public EquipmentCsvData? mobMaterialData;
    public List<EquipmentCsvData>? rewardNanos;
}
