/*
 * Loads the collections, links each to the rows of its members and groups them by kind. Load needs
 * the skill and equipment tables, which is why TableBatches starts it in the second batch. For
 * each set it translates the texts, makes the coloured descriptions from the translation, and lets
 * FindMembers look up the ids. dict, list and typeDictList then hold the same objects.
 */
namespace Orvantis.Game;

/// <summary>A collection of skills, monster materials or equipment, and what it gives when it is whole.</summary>
public sealed class SetBonusCsvData
{
    public const string SkillSet = "setSkill", MonsterSet = "setMonster", EquipmentSet = "setEquipment";

    public static Dictionary<string, SetBonusCsvData> dict = [];
    public static List<SetBonusCsvData> list = [];

    /// <summary>By kind.</summary>
    public static Dictionary<string, List<SetBonusCsvData>> typeDictList = [];

    public string uniqueId = "", type = "", name = "";

    /// <summary>Only a set of skills may have less than six members.</summary>
    public string setId1 = "", setId2 = "", setId3 = "", setId4 = "", setId5 = "", setId6 = "";
    public int idx;
    public Rank rank;
    public string subRank = "";
    public string desc = "", descGreenColored = "", descRedColored = "";
    public AttributeType stat1, stat2;
    public double stat1Value, stat2Value;
    public ValueType stat1ValueType;
    public QELReward.Type rewardType;
    public int rewardAmount;

    /// <summary>
    /// Filled for sets of skills, with null for an empty id; in other sets these stay null and the
    /// equipment fields are filled instead.
    /// </summary>
    public SkillCsvData? skillCsvData1, skillCsvData2, skillCsvData3, skillCsvData4, skillCsvData5, skillCsvData6;
    public EquipmentCsvData? equipmentCsvData1, equipmentCsvData2, equipmentCsvData3, equipmentCsvData4, equipmentCsvData5, equipmentCsvData6;
    public QELReward reward;

    /// <summary>
    /// The filled ids without gaps: if setId3 is empty, setId4 stands at index 2. An index here
    /// therefore need not match the number of a skillCsvData field.
    /// </summary>
    public string[] Members { get; private set; } = [];

    /// <summary>Equipment gives its bonus once.</summary>
    public int MaxLevel => type switch { SkillSet => GameConst.SkillUpgradeMaxLevel, MonsterSet => GameConst.MonsterUpgradeMaxLevel, _ => 1 };

    [AtLoad]
    public static void StaticInit() => (typeDictList, dict, list) = ([], [], []);

    public static async Task<bool> Load()
    {
        typeDictList.Clear();
        list.Clear();
        (var success, dict) = await CsvReader.ReadObjectAsync<SetBonusCsvData>("uniqueId", "Tables/Orvantis - SetBonus");
        if (!success)
            return false;

        foreach (var set in dict.Values)
        {
            // The translation replaces the text of the table, so another language needs a new
            // Load.
            set.name = set.name.LC();
            set.desc = set.desc.LC();
            set.descGreenColored = set.Colored(DescText.Green);
            set.descRedColored = set.Colored(DescText.Red);
            set.FindMembers();
            set.reward = new(set.rewardType, set.rewardAmount);
            list.Add(set);
            typeDictList.GetOrAddDefault(set.type, static () => []).Add(set);
        }
        return true;
    }

    /// <summary>
    /// For "{0}% and {1}" the first pass wraps "{0}%" and the second "{1}". Both places stay in the
    /// text for the values, and a text without them comes back unchanged.
    /// </summary>
    string Colored(string color) => DescText.Mark(DescText.Mark(desc, "{0}", color), "{1}", color);

    void FindMembers()
    {
        Members = [.. new[] { setId1, setId2, setId3, setId4, setId5, setId6 }.Where(static id => id != "")];
        if (type == SkillSet)
            (skillCsvData1, skillCsvData2, skillCsvData3, skillCsvData4, skillCsvData5, skillCsvData6) =
                (Skill(setId1), Skill(setId2), Skill(setId3), Skill(setId4), Skill(setId5), Skill(setId6));
        else
            (equipmentCsvData1, equipmentCsvData2, equipmentCsvData3, equipmentCsvData4, equipmentCsvData5, equipmentCsvData6) =
                (Item(setId1), Item(setId2), Item(setId3), Item(setId4), Item(setId5), Item(setId6));

        static SkillCsvData? Skill(string id) => string.IsNullOrEmpty(id) ? null : SkillCsvData.dict[id];
        // Monster sets come here as well, so their ids have to be in the equipment table. An empty
        // id is looked up like any other, so these sets need all six.
        static EquipmentCsvData Item(string id) => EquipmentCsvData.dict[id];
    }
}
