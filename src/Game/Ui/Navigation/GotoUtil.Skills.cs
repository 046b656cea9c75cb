/*
 * Opens the skill lists and leads to the row of a single skill. Goto_SkillPanelItem picks the list
 * by the skill's type and gets its panel from OpenSkills; after two delayed calls ShowRow finds
 * the row, makes it sparkle and scrolls to it.
 */
namespace Orvantis.Game;

public sealed partial class GotoUtil
{
    const float SparkleAfter = 0.15f;

    public void Goto_SkillFrame() => OpenOrSetAsLastSibling(skillFrame);
    public void Goto_SkillFrame_Tab(int tabNum) => _GotoTabIndex(skillFrame, skillFrame_TabMenu, tabNum);
    public SkillPanel? Goto_SkillFrame_Skill_Basic() => OpenSkills<SkillPanel>(0);
    public SkillPanel? Goto_SkillFrame_Skill_Survive() => OpenSkills<SkillPanel>(1);
    public SkillPanel? Goto_SkillFrame_Skill_Aoe() => OpenSkills<SkillPanel>(2);
    public SkillPanel? Goto_SkillFrame_Skill_Buff() => OpenSkills<SkillPanel>(3);
    public SkillSetBonusPanel? Goto_SkillFrame_Skill_SetBonus() => OpenSkills<SkillSetBonusPanel>(4);

    T? OpenSkills<T>(int place) where T : Component
    {
        Open(skillFrame, skillFrame_TabMenu, place);
        // Handed back before the tab is activated, which takes a frame; null if the tab has no
        // linked object.
        return skillFrame_TabMenu.tabItems[place].linkedObject?.Get<T>();
    }

    /// <summary>
    /// An id that isn't in the table becomes null, which ends the way without opening anything.
    /// </summary>
    public void Goto_SkillPanelItemByUniqueId(string skillUniqueId) => Goto_SkillPanelItem(SkillCsvData.dict.GetValueOrDefault(skillUniqueId));

    /// <summary>Opens the skill's list and scrolls to its row.</summary>
    public void Goto_SkillPanelItem(SkillCsvData? skillCsvData)
    {
        if (skillCsvData is null)
            return;

        // Satellites have their tab among the equipment; it opens without scrolling to a row.
        if (skillCsvData.type == SkillCsvData.Type.satellite)
        {
            Goto_EquipmentFrame_Satellite();
            return;
        }

        // Types not named here fall to the basic list.
        var panel = skillCsvData.type switch
        {
            SkillCsvData.Type.survive => Goto_SkillFrame_Skill_Survive(),
            SkillCsvData.Type.aoe => Goto_SkillFrame_Skill_Aoe(),
            SkillCsvData.Type.buff => Goto_SkillFrame_Skill_Buff(),
            _ => Goto_SkillFrame_Skill_Basic(),
        };
        // The list has its places only after the frame in which its tab opened.
        zv.delayCall(0, () => zv.delayCall(0, () => ShowRow(panel, skillCsvData), true), true);
    }

    static void ShowRow(SkillPanel? panel, SkillCsvData skill)
    {
        // Rows match by the very object from the table, not by id. Without a panel or a match the
        // list just stays open.
        if (panel == null || panel.skillItems.FirstOrDefault(row => ReferenceEquals(row.csvData, skill)) is not { } item)
            return;

        item.ShowImageFrameSprakleEffect(SparkleAfter);
        panel.SceneObject.GetBelow<ScrollView>()?.ScrollToRow(item.SceneObject);
    }
}
