/*
 * Shows received rewards in a fixed set of cells under a title. SetRewards does a whole showing:
 * it empties the cells, merges the list into rewardDict, fills the cells, opens the frame and then
 * starts each cell's entrance. SetReward and SetEquipmentCsvData fill one cell by index instead,
 * and SetOnWithTitle opens the frame for them. All of them work on rewardItems, whose length
 * limits how many kinds can be seen.
 */
namespace Orvantis.Game;

/// <summary>Shows what the player has just received, each kind once.</summary>
public partial class PopupReward : BaseFrame
{
    const float BetweenCells = 0.05f;

    [Manager]
    public static PopupReward? instance;

    public SceneObject rewardItemParent;
    public Label? textTitle, textRewardTitle;

    /// <summary>All cells below the parent, unless set.</summary>
    public Item[] rewardItems = [];

    /// <summary>The rewards of the last showing, added up by kind.</summary>
    public readonly OrderedDictionary<string, QELReward> rewardDict = [];

    public override void OnCreate() => FindCells();

    /// <summary>
    /// An array that was set beforehand is kept; only an empty one is filled from the tree.
    /// </summary>
    protected void FindCells()
    {
        if (rewardItems.Length == 0)
            rewardItems = [.. rewardItemParent.GetAllBelow<Item>()];
    }

    public override void OnDisable()
    {
        base.OnDisable();
        SetOffItems();
    }

    public void SetRewards(List<QELReward>? rewards, string prefix, string? title = null, string? rewardTitle = null)
    {
        // Cells beyond the new count would otherwise still show rewards of the last call.
        SetOffItems();
        Merge(rewards ?? []);
        var shown = Math.Min(rewardDict.Count, rewardItems.Length);
        // Sorting happens only when cells run short; otherwise kinds keep the order in which they
        // first came. With 12 kinds and 10 cells, the two lowest grades go unseen but stay in
        // rewardDict.
        var best = shown < rewardDict.Count ? rewardDict.Values.OrderByDescending(GradeOf) : rewardDict.Values.AsEnumerable();
        foreach (var (cell, reward) in rewardItems.Zip(best))
            cell.SetReward(reward, prefix);

        SetOnWithTitle(false, title);
        SceneObject.UiRect!.LayOut(); // cells shake around their final places
        for (var i = 0; i < shown; i++)
            rewardItems[i].ShowAppearAni(i * BetweenCells, false);

        if (textRewardTitle == null)
            return;

        textRewardTitle.SceneObject.Active = !string.IsNullOrEmpty(rewardTitle);
        textRewardTitle.Text = (rewardTitle ?? "").LC();
    }

    public void SetOffItems()
    {
        foreach (var item in rewardItems)
        {
            item.SetNormalColor();
            item.SceneObject.Active = false;
        }
    }

    /// <summary>One cell at a time; SetOnWithTitle shows them.</summary>
    public void SetReward(QELReward reward, string prefix, int idx)
    {
        rewardItems[idx].SetReward(reward, prefix);
        rewardItems[idx].ShowAppearAni(0, false);
    }

    public void SetEquipmentCsvData(string uniqueId, int count, int idx)
    {
        rewardItems[idx].SetEquipmentCsvData(uniqueId, count);
        rewardItems[idx].SceneObject.Active = true;
    }

    public void SetOnWithTitle(bool useCloseConfirm, string? title = null)
    {
        // Only the default is translated here, so a given title must come translated, unlike
        // rewardTitle in SetRewards.
        if (textTitle != null)
            textTitle.Text = title ?? "보상 획득".LC();
        Spread();
        SetOn(useCloseConfirm);
    }

    public override void OnClickClose()
    {
        base.OnClickClose();
        AudioClips.PlayForUI(AudioClips.Instance?.closeSound);
    }

    /// <summary>
    /// Sums go into a new object made from the first reward of a kind, so the caller's list is not
    /// changed by adding. Gold 100 and gold 50 become one entry of 150. Rewards keyed by id must
    /// have one, as a null key throws.
    /// </summary>
    void Merge(List<QELReward> rewards)
    {
        rewardDict.Clear();
        foreach (var reward in rewards)
            if (rewardDict.TryGetValue(KeyOf(reward), out var known))
                known.Add(reward);
            else
                rewardDict.Add(KeyOf(reward), new(reward));
    }

    /// <summary>Where not all have room, the best items are seen, and whatever is no item.</summary>
    static (Rank, int) GradeOf(QELReward reward) => reward.type switch
    {
        QELReward.Type.equipment when EquipmentCsvData.dict.GetValueOrDefault(reward.id!) is { } item => (item.rank, item.idx),
        QELReward.Type.skill when SkillCsvData.dict.GetValueOrDefault(reward.id!) is { } skill => (skill.rank, 0),
        _ => (Rank.mythic, int.MaxValue),
    };

    /// <summary>Items are told apart, all else goes by its kind.</summary>
    public static string KeyOf(QELReward reward) =>
        reward.type is QELReward.Type.equipment or QELReward.Type.costume or QELReward.Type.skill or QELReward.Type.etc ? reward.id! : reward.type.ToString();
}
