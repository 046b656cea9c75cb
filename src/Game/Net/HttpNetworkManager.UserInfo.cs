/*
 * Writes the fields of an answer over the player's record, finding the target by name.
 * SetPlainField looks in the tables of RecordFields and returns whether the name was dealt with;
 * the rest goes to SetCollection, which chooses the record type and the player's setter. A name
 * that neither knows is ignored. User.instance must exist, which ApplySharedFields checks before
 * it calls.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Orvantis.Game;

public sealed partial class HttpNetworkManager
{
    /// <summary>Overwrites fields of the player's record by name; the server has them already, so nothing is saved.</summary>
    public void OnUpdateUserInfo(JSONObject updateUserInfo)
    {
        // A collection sent as null keeps its content, but a text field sent as null becomes
        // empty.
        foreach (var (name, value) in updateUserInfo)
            if (!SetPlainField(updateUserInfo, name) && value is not null)
                SetCollection(name, value);
    }

    static bool SetPlainField(JSONObject fields, string name)
    {
        var user = User.instance;
        // Without this check GetFieldNumber would turn null or unreadable text into 0 and wipe the
        // player's value. A refused field still counts as dealt with, so it is not tried as a
        // collection.
        if ((RecordFields.Ints.ContainsKey(name) || RecordFields.Doubles.ContainsKey(name)) && !IsNumber(fields[name]))
            Log.Warn($"A damaged {name} is refused");
        else if (RecordFields.Ints.TryGetValue(name, out var whole))
        {
            // The table's function returns a reference, so this assignment writes into userInfo
            // itself. It comes before the event, so that listeners find the new value there.
            whole(user.userInfo) = fields.GetFieldInt(name);
            user.InvokeEventUpdateUserInfoInt(name, fields.GetFieldInt(name), false);
            if (name == "clearedChapterNum")
                user.EventClearedChapter();
        }
        else if (RecordFields.Doubles.TryGetValue(name, out var real))
        {
            real(user.userInfo) = fields.GetFieldDouble(name);
            user.InvokeEventUpdateUserInfoDouble(name, fields.GetFieldDouble(name), false);
        }
        else if (RecordFields.Texts.TryGetValue(name, out var text))
            text(user.userInfo) = fields.GetFieldString(name);
        else if (RecordFields.Dates.TryGetValue(name, out var date))
            date(user.userInfo) = fields.GetFieldDate(name) ?? date(user.userInfo);
        else
            return false;
        return true;
    }

    /// <summary>
    /// Both 12 and the text "12" pass; true, an object, "NaN" and null do not.
    /// </summary>
    static bool IsNumber(JsonNode? value) =>
        value is JsonValue && double.TryParse(value.ToString(), CultureInfo.InvariantCulture, out var number) && double.IsFinite(number);

    static void SetCollection(string name, JsonNode value)
    {
        var user = User.instance;
        switch (name)
        {
            case "myAbilities": user.SetAbilityFromCS(Read<List<Dictionary<string, double>>>()); break;
            case "myCostumes": user.SetCostumesFromCS(Read<Dictionary<string, int>>()); break;
            // These four share one record type, so the name goes along to tell them apart.
            case "myArcades" or "myVrs" or "myDungeons" or "myDefenses": user.SetBattlesFromCS(name, Read<List<BattleInfo>>()); break;
            case "myDateTimes": user.SetMyDateTimes(Read<Dictionary<string, DateTimeOffset>>()); break;
            case "mySkills": user.SetSkillsFromCS(Read<Dictionary<string, EquipmentInfo>>()); break;
            case "mySetBonuses": user.SetSetBonusInfosFromCS(Read<Dictionary<string, Dictionary<string, int>>>()); break;
            case "drones": user.SetEquipmentsFromCS(EquipmentCsvData.Type.drone, Read<Dictionary<string, EquipmentDroneInfo>>()); break;
            default:
                // "equipmentSubs3" is looked up as equipmentSub3, and an empty name matches no
                // kind. Drones have their own case above because their record type differs.
                if (Enum.TryParse<EquipmentCsvData.Type>(GetPluralToSingular(name), out var kind))
                    user.SetEquipmentsFromCS(kind, Read<Dictionary<string, EquipmentInfo>>());
                break;
        }

        T Read<T>() => FJson.Deserialize<T>(value.ToJsonString())!;
    }

    /// <summary>"equipmentSubs3" to "equipmentSub3"; empty for names that are no inventory.</summary>
    public static string GetPluralToSingular(string? plural) => plural switch
    {
        "materials" or "nanoMachines" or "amplifiers" or "computers" or "drones" => plural[..^1],
        "treasureBoxes" => "treasureBox",
        ['e', 'q', 'u', 'i', 'p', 'm', 'e', 'n', 't', 'S', 'u', 'b', 's', >= '1' and <= '7' and var slot] => "equipmentSub" + slot,
        _ => "",
    };
}
