/*
 * Turns the server's answer into the userInfo that the rest of the class works on.
 * DeserializeUserInfo has ReadRecord parse it, replaces the old record only on success, then
 * repairs skills and equipped slots and recounts quests.
 */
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

        // The result of WithUndelivered is tried first; if it cannot be read, the server's record
        // is taken by itself.
        var record = ReadRecord(GameSaveDataManager.instance.WithUndelivered(sent)) ?? ReadRecord(sent);
        if (record is null)
            return false;

        userInfo = record;
        foreach (var (id, skill) in record.mySkills)
        {
            // At level 0 the first skill is raised to 1, while any other loses its count.
            if (skill.level == 0 && id == FirstSkill)
                skill.level = 1;
            else if (skill.level == 0)
                skill.count = 0;
        }
        foreach (var page in record.myEquippedSkills)
        {
            for (var slot = 0; slot < page.Count; slot++)
            {
                // A slot naming a skill that the record lacks is emptied.
                if (page[slot] is { Length: > 0 } id && !record.mySkills.ContainsKey(id))
                    page[slot] = null;
            }
        }

        record.chatBlockUsers = [];
        foreach (var blocked in record.chatBlocks)
            record.chatBlockUsers[blocked.blockUserIdx] = blocked.userNickName ?? "";

        // Must follow the assignment and the repairs, because the recount reads userInfo.
        RecountQuests();
        return true;
    }

    static UserInfo? ReadRecord(JSONObject sent)
    {
        // Works on a clone, since removing the pages below would otherwise change the caller's
        // object.
        var json = sent.DeepClone().AsObject();
        var pages = json["myEquippedSkills"] as JsonArray;
        // Anything but three pages, or none at all, is treated as the older form: a single list of
        // skills. It becomes the first page, followed by two empty ones; if it cannot be read, all
        // three are empty.
        var isOlder = pages?.Count != SkillPages;
        if (isOlder)
            json.Remove("myEquippedSkills");
        if (!RecordJson.TryRead<UserInfo>(json.ToJsonString(), out var record))
            return null;

        record.FillGaps();
        if (isOlder)
            record.myEquippedSkills = [pages is not null && RecordJson.TryRead<List<string?>>(pages.ToJsonString(), out var only) ? only : FreeSlots(),
                FreeSlots(), FreeSlots()];
        return record;
    }

    static List<string?> FreeSlots() => [.. new string?[SkillSlots]];
}
