namespace Orvantis.Game;

// Which skills the hero takes along: three pages of six slots, and one on the drone.
public sealed partial class User
{
    /// <summary>The page in use; -1 before the sign-in.</summary>
    public int equippedSkillSlotIdx = -1;
    public string? equippedDroneSkillId;

    List<string?> SkillPage => userInfo.myEquippedSkills[equippedSkillSlotIdx];

    public void EquipSkill(SkillCsvData row, int idx)
    {
        if (GetSkillInfo(row) is null)
            return;

        var page = SkillPage;
        var id = row.uniqueIdStr;
        if (page[idx] is { } replaced)
            Raise(ref EventRemoveEquipSkill, idx, replaced);

        var moved = page.FindIndex(skill => skill == id);
        page[idx] = id;
        if (moved >= 0 && moved != idx)
        {
            page[moved] = null;
            Raise(ref EventUnEquipSkill, moved);
        }
        Raise(ref EventEquipSkill, idx, id);
        SavePages();
        AddQuestCount(QuestCsvData.Mission.equipSkill, 1, id);
    }

    public void UnequipSkill(int idx)
    {
        SkillPage[idx] = null;
        Raise(ref EventUnEquipSkill, idx);
        SavePages();
    }

    void SavePages()
    {
        RecalcHero();
        Save("myEquippedSkills", userInfo.myEquippedSkills);
    }

    /// <summary>Turns to another page; whoever wants it kept saves it.</summary>
    public void ChangeSkillSlotIdx(int slotIdx)
    {
        if (slotIdx == equippedSkillSlotIdx)
            return;

        var old = equippedSkillSlotIdx >= 0 ? SkillPage : [];
        equippedSkillSlotIdx = slotIdx;
        for (var slot = 0; slot < old.Count; slot++)
        {
            if (!string.IsNullOrEmpty(old[slot]))
                Raise(ref EventUnEquipSkill, slot);
        }
        for (var slot = 0; slot < SkillPage.Count; slot++)
        {
            if (SkillPage[slot] is { Length: > 0 } id)
                Raise(ref EventEquipSkill, slot, id);
        }
        Raise(ref EventChangeSkillSlot, slotIdx);
        RecalcHero();
    }

    public void EquipDroneSkill(SkillCsvData row)
    {
        if (GetSkillInfo(row) is null)
            return;

        if (!string.IsNullOrEmpty(equippedDroneSkillId))
            Raise(ref eventRemoveDroneSkill, equippedDroneSkillId);
        equippedDroneSkillId = row.uniqueIdStr;
        Raise(ref eventEquipDroneSkill, row.uniqueIdStr);
        RecalcHero();
    }

    /// <summary>Slot of the page in use, -1 for none.</summary>
    public int GetEquippedSkillIdx(SkillCsvData row) => SkillPage.IndexOf(row.uniqueIdStr);

    /// <summary>The strongest skill of the page, the first of equals; none on an empty page.</summary>
    public (double GradePoint, SkillCsvData? Skill) GetEquippedBestSkillInfo() => SkillCsvData.Best(SkillPage, GetSkillLevel);
}
