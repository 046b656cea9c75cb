/*
 * Shows one skill of a set by its id, with its icon and a frame for its rank, and leads to that
 * skill's row in the list.
 */
namespace Orvantis.Game;

/// <summary>A skill of a set and its level.</summary>
public sealed class SkillSetItem : SetMember
{
    public void SetSkill(string uniqueId, int level, bool locked) => Show(uniqueId, level, locked);

    protected override void ShowPicture()
    {
        imageIcon.Sprite = CharacterIconSystem.GetSkillIcon(_uniqueId);
        imageFrame.Sprite = CharacterIconSystem.GetRankFrame((int)SkillCsvData.dict[_uniqueId].rank);
    }

    protected override void GoToIt() => GotoUtil.Instance?.Goto_SkillPanelItemByUniqueId(_uniqueId);
}
