/*
 * Fills the hint line of a step with the quest's progress and the supplies it takes, and shows the
 * picture that goes with it. RefreshText needs a guided quest, since Progress and Supplies both
 * read currentCsvData without a check. It ends by moving the lesson on, which does nothing for
 * other quests.
 */
namespace Orvantis.Game;

// The line that tells what to do, with live counts.
public sealed partial class GuideManager
{
    static readonly string[] buffs = ["attack", "lifeArmor", "epRegen", "reward"];

    /// <summary>Its parent fits the text.</summary>
    public Label textGuide;
    public Label textGuideForCircle;
    public Image imageMonster, imageMaterial;

    SceneObject HintPanel => textGuide.SceneObject.Parent!;

    public void RefreshText(GuideItem guideItem)
    {
        HintPanel.Active = guideItem.targetText != "";
        if (!HintPanel.Active)
            return;

        // Missions that Supplies does not list give 0 of 0.
        var ((_, _, count, need), (have, want)) = (Progress, Supplies());
        // Counts stop at the goal: 13 kills of 10 read as 10 of 10.
        textGuide.Text = string.Format(guideItem.targetText.LC(), Math.Min(count, need), need, Math.Min(have, want), want);
        ShowIcon(guideItem.targetMonster, guideItem.targetMaterial);
        // Laid out last, when text and icons have their final size.
        HintPanel.UiRect!.LayOut();
        ProcessKillMonsterStep();
    }

    (int Have, int Want) Supplies() => currentCsvData!.mission switch
    {
        QuestCsvData.Mission.clearChapter => (User.instance.userInfo.chapterKilledCount, LevelManager.Instance.currentChapterData?.needClearCount ?? 0),
        QuestCsvData.Mission.createNano => (Owned("Nano1"), 10),
        QuestCsvData.Mission.monster => (Owned("Slime"), CharacterMonsterItem.GetPrice("Slime", 0)),
        QuestCsvData.Mission.getBuff4 => (buffs.Count(static buff => User.instance.GetRemainSeconds(buff, 0) > 0), buffs.Length),
        _ => default,
    };

    /// <summary>
    /// An unknown material or one not yet owned counts as 0.
    /// </summary>
    static int Owned(string material) =>
        EquipmentCsvData.dict.TryGetValue(material, out var row) ? User.instance.GetEquipmentInfo(row)?.count ?? 0 : 0;

    void ShowIcon(Sprite? monster, Sprite? material)
    {
        (imageMonster.Sprite, imageMaterial.Sprite) = (monster, material);
        // The monster wins if a step has both pictures; with neither, the holder two levels up is
        // hidden.
        imageMonster.SceneObject.Active = monster != null;
        imageMaterial.SceneObject.Active = monster == null && material != null;
        imageMonster.SceneObject.Parent!.Parent!.Active = (monster ?? material) != null;
    }
}
