using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Game;

// The record as the server sends it, made fit for play.
public sealed partial class User
{
    const int SkillPages = 3;
    const int SkillSlots = 6;

    /// <summary>The skill that everyone has.</summary>
    const string FirstSkill = "FireBall";

    /// <summary>Takes the record over; a damaged one is refused whole, and the old one stays.</summary>
    public bool DeserializeUserInfo(JSONObject response)
    {
        if (response.GetFieldObject("userInfo") is not { } sent)
            return false;

        var record = ReadRecord(GameSaveDataManager.instance.WithUndelivered(sent)) ?? ReadRecord(sent);
        if (record is null)
            return false;

        userInfo = record;
        foreach (var (id, skill) in record.mySkills)
        {
            if (skill.level == 0 && id == FirstSkill)
                skill.level = 1;
            else if (skill.level == 0)
                skill.count = 0;
        }
        foreach (var page in record.myEquippedSkills)
        {
            for (var slot = 0; slot < page.Count; slot++)
            {
                if (page[slot] is { Length: > 0 } id && !record.mySkills.ContainsKey(id))
                    page[slot] = null;
            }
        }

        record.chatBlockUsers = [];
        foreach (var blocked in record.chatBlocks)
            record.chatBlockUsers[blocked.blockUserIdx] = blocked.userNickName ?? "";

        RecountQuests();
        return true;
    }

    static UserInfo? ReadRecord(JSONObject sent)
    {
        try
        {
            var json = sent.DeepClone().AsObject();
            var pages = json["myEquippedSkills"] as JsonArray;
            var fits = pages?.Count == SkillPages;
            if (!fits)
                json.Remove("myEquippedSkills");

            var record = RecordJson.Read<UserInfo>(json.ToJsonString())!;
            record.FillGaps();
            if (!fits)
                record.myEquippedSkills = [pages is null ? FreeSlots() : RecordJson.Read<List<string?>>(pages.ToJsonString())!, FreeSlots(), FreeSlots()];
            return record;
        }
        catch (Exception error) when (error is JsonException or FormatException or InvalidOperationException or ArgumentException)
        {
            Log.Error("The player's record is damaged: " + error.Message);
            return null;
        }
    }

    static List<string?> FreeSlots() => [.. new string?[SkillSlots]];
}
