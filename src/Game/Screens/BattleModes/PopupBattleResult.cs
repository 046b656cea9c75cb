/*
 * Shows the outcome of a battle or sweep together with its rewards. SetResult drives it all: it
 * hides old cells, merges each reward list by kind, fills the cells, sets the texts, then opens
 * the window and starts the confetti and gleam for a win. Confirming closes the window and fades
 * the confetti, and OnDisable stops the effects and hides the cells. Cells are kept between
 * results and reused, so hiding them has to come before filling.
 */
namespace Orvantis.Game;

/// <summary>How a battle or a sweep ended, and what it paid.</summary>
public sealed partial class PopupBattleResult : BaseFrame
{
    const float FadeTime = 0.5f;

    [Manager]
    public static PopupBattleResult? instance;

    public Label textResult, textTime, textKill, textKillTitle, textBasicRewardTitle, textBonusRewardTitle, textSatellite;
    public CanvasGroup confetti;
    public SceneObject rewards, rewardSatellite, basicItemParent, bonusItemParent;
    public Image imageSatellite;

    /// <summary>Added up by kind.</summary>
    public readonly OrderedDictionary<string, QELReward> basicRewardDict = [], bonusRewardDict = [];

    /// <param name="result">1 for a battle that was won.</param>
    /// <param name="time">Whole seconds, 0 for a sweep.</param>
    /// <param name="kill">Monsters, waves, or how often it was swept.</param>
    public void SetResult(string uniqueId, int result, int time, int kill, double basicGold, double bonusGold,
        List<QELReward>? basicRewards, List<QELReward>? bonusRewards, string prefix, double damage)
    {
        // Fill touches only as many cells as there are rewards, so those left from a longer list
        // must be hidden first.
        SetOffItems();
        Merge(basicRewardDict, basicRewards, basicGold);
        Merge(bonusRewardDict, bonusRewards, bonusGold);
        // Kill counts stand in the reward headings only for a won, fought battle outside these
        // modes. With a minimum of 30 and 42 kills, the bonus heading would say 12; with 25 kills
        // it would say 0.
        var isCounted = result >= 1 && time >= 1 && uniqueId is not ("Defense" or "Boss" or "Guild" or "GuildDefense");
        textBasicRewardTitle.Text = isCounted ? LocalizeString.Format("클리어 보상({0}마리)".LC(), GameConst.BattleMinClearKillCount) : "클리어 보상".LC();
        textBonusRewardTitle.Text = isCounted
            ? LocalizeString.Format("보너스 보상({0}마리)".LC(), Math.Max(0, kill - GameConst.BattleMinClearKillCount))
            : "보너스 보상".LC();
        Fill(basicItemParent, basicRewardDict, prefix);
        Fill(bonusItemParent, bonusRewardDict, prefix);
        // Hides the whole bonus block, heading included, whereas Fill only switches the grid and
        // the "-" inside it.
        bonusItemParent.Parent!.Active = uniqueId is not ("Boss" or "Guild");

        textTime.Text = time < 1 ? "-" : LocalizeString.Format("{0}초".LC(), time);
        // A guild is paid for the attempt; that is no reason to celebrate.
        var isWon = result == 1 && !(uniqueId == "GuildDefense" && time >= 1 && kill < 1);
        (textResult.Text, textKillTitle.Text, textKill.Text) = TextsOf(uniqueId, isWon ? 1 : 0, time, kill, damage);
        var isSatellite = uniqueId == "Satellite";
        (rewards.Active, rewardSatellite.Active) = (!isSatellite, isSatellite && result == 1);
        // For a satellite, kill is its number counted from 1, so row and level stand at kill - 1.
        // A win must therefore come with kill of at least 1. A level missing from the player's
        // record falls back to its default.
        if (rewardSatellite.Active)
        {
            imageSatellite.Sprite = CharacterIconSystem.GetEquipmentIcon($"Satellite_{kill}");
            var (won, level) = (SatelliteCsvData.list[kill - 1], User.instance.userInfo.satellites.ElementAtOrDefault(kill - 1));
            textSatellite.Text = $"{won.name} Lv.{level}   "
                + LocalizeString.Format("주능력치 x<color=#00ff00>{0}</color>".LC(), SatelliteItem.FactorOf(won, level).ToStringLC("F3"));
        }

        SetOn(false);
        // Comes after the texts, cells and visibility are set, since the reward blocks take their
        // height from what they hold.
        SceneObject.UiRect!.LayOut();
        // A fade left over from the last confirm would otherwise pull against the new one, as both
        // change the same alpha.
        Tween.KillOf(confetti);
        confetti.SceneObject.Active = isWon;
        if (isWon)
        {
            confetti.Alpha = 0;
            confetti.DOFade(1, FadeTime).Real().Target(confetti);
            StartShinePanel();
        }
        Report(uniqueId, result == 1);
    }

    public override void OnClickConfirm()
    {
        base.OnClickConfirm();
        SetOff(false);
        // The fade-in may still be running if the player confirms within half a second.
        Tween.KillOf(confetti);
        confetti.DOFade(0, FadeTime).Real().Target(confetti);
    }

    public override void OnDisable()
    {
        confetti.SceneObject.Active = false;
        SceneObject.Find("Frame")?.Get<Image>()?.DOShineStop();
        SetOffItems();
        base.OnDisable();
    }

    /// <summary>A gleam runs over the window again and again.</summary>
    public void StartShinePanel() => SceneObject.Find("Frame")?.Get<Image>()?.DOShineStart(shineWidth: 0.1f, shineGlow: 0.25f);

    /// <summary>
    /// Cells are switched off, not removed, so that Fill can use them again.
    /// </summary>
    public void SetOffItems()
    {
        foreach (var parent in new[] { basicItemParent, bonusItemParent })
            foreach (var cell in parent.Children)
                cell.Active = false;
    }

    /// <summary>
    /// Rebuilds the sums from nothing; a null list counts as empty. The first reward of a kind goes
    /// in as a new object, so later additions don't change the caller's entry. Gold comes last: it
    /// joins an entry with the same key or else takes the last place, and 0 or less adds nothing.
    /// </summary>
    static void Merge(OrderedDictionary<string, QELReward> sums, List<QELReward>? rewards, double gold)
    {
        sums.Clear();
        foreach (var reward in rewards ?? [])
            Add(reward);
        if (gold > 0)
            Add(new(QELReward.Type.gold, gold));

        void Add(QELReward reward)
        {
            if (sums.TryGetValue(PopupReward.KeyOf(reward), out var known))
                known.Add(reward);
            else
                sums.Add(PopupReward.KeyOf(reward), new(reward));
        }
    }

    /// <summary>
    /// The grid only grows: after 3 rewards, a result with 5 adds two cells, and a later one with 2
    /// leaves three unused. Cells follow the order in which the kinds were first added.
    /// </summary>
    static void Fill(SceneObject parent, OrderedDictionary<string, QELReward> rewards, string prefix)
    {
        while (parent.Children.Count < rewards.Count)
            parent.Children.Add(Cell(out _, CellSize));
        foreach (var (i, reward) in rewards.Values.Index())
            parent.Children[i].Need<Item>().SetReward(reward, prefix);
        parent.Active = rewards.Count > 0;
        parent.Parent!.Find("Empty")!.Active = rewards.Count == 0;
    }
}
