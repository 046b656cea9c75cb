namespace Orvantis.Game;

/// <summary>What this map has yielded so far: gold first, then each kind of reward once.</summary>
public sealed class CombatRewardPanel : Component
{
    const int MostColumns = 8, MostOverChat = 2 * MostColumns;

    [Manager]
    public static CombatRewardPanel? instance;

    public SceneObject rewardItemParent;

    /// <summary>How many kinds; its parent is the badge.</summary>
    public Label textCount;
    public SceneObject? objectEmpty;

    /// <summary>Shows and hides it.</summary>
    public SceneObject? button;
    public UiRect rectTransform;

    /// <summary>The gold's cell, and the model of all others.</summary>
    public Item baseItem;
    public QELReward goldReward;
    public double gold;

    /// <summary>Between the open chat window and the main quest, where the newest two rows have room.</summary>
    bool isOverChat;
    public readonly Dictionary<string, Item> rewardItemDict = [];
    public readonly Dictionary<string, QELReward> rewardDict = [];

    public override void OnCreate()
    {
        rectTransform = SceneObject.UiRect!;
        baseItem = rewardItemParent.GetBelow<Item>()!;
        goldReward = new(QELReward.Type.gold, 0);
        baseItem.SetReward(goldReward);
        ResetRewards();
    }

    public void ResetRewards()
    {
        gold = 0;
        rewardItemDict.Clear();
        rewardDict.Clear();
        foreach (var cell in rewardItemParent.Children)
            cell.Active = false;
        RefreshCount();
    }

    public void RefreshCount()
    {
        var kinds = rewardDict.Count + (gold > 0 ? 1 : 0);
        textCount.SceneObject.Parent!.Active = kinds > 0;
        textCount.Text = kinds.ToStringLC("N0");
        Need<Image>().Enabled = kinds > 0;

        var shown = isOverChat ? Math.Min(kinds, MostOverChat) : kinds;
        foreach (var (i, cell) in rewardItemDict.Values.Index())
            cell.SceneObject.Active = i >= kinds - shown;

        // Rows of one length: a last cell alone would stand on a wide empty plate.
        if (rewardItemParent.Get<Grid>() is { } grid)
        {
            var rows = Math.Max(1, (shown + MostColumns - 1) / MostColumns);
            grid.Columns = Math.Max(1, (shown + rows - 1) / rows);
        }
        if (objectEmpty != null)
            objectEmpty.Active = kinds == 0;
    }

    public void SetOverChat(bool value)
    {
        isOverChat = value;
        RefreshCount();
    }

    public void AddRewards(QELReward reward)
    {
        var key = PopupReward.KeyOf(reward);
        if (rewardDict.TryGetValue(key, out var known))
        {
            known.amount += reward.amount;
            rewardItemDict[key].textCount.Text = known.amount.ToString();
            return;
        }

        rewardDict.Add(key, new(reward));
        GetRewardItem(key).SetReward(reward);
        RefreshCount();
    }

    /// <summary>The cell of a kind: its own, a free one, or a new one.</summary>
    public Item GetRewardItem(string rewardId)
    {
        if (rewardItemDict.TryGetValue(rewardId, out var item))
            return item;

        foreach (var cell in rewardItemParent.Children)
            if (cell.SiblingIndex > 0 && cell.Get<Item>() is { } free && !rewardItemDict.ContainsValue(free))
                return rewardItemDict[rewardId] = free;

        var made = baseItem.SceneObject.Copy();
        made.Active = false;
        rewardItemParent.Children.Add(made);
        return rewardItemDict[rewardId] = made.Need<Item>();
    }

    /// <summary>All gold of this map; 0 hides the cell.</summary>
    public void SetGold(double value)
    {
        gold = value;
        if (value == 0)
        {
            baseItem.SceneObject.Active = false;
            return;
        }

        if (!baseItem.SceneObject.Active)
        {
            baseItem.SceneObject.Active = true;
            RefreshCount();
        }
        baseItem.textCount.SceneObject.Active = true;
        baseItem.textCount.Text = NumberHelper.GetNumString(value);
    }
}
