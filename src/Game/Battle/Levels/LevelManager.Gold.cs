namespace Orvantis.Game;

// Gold of the fallen, doubled in hot hours.
public partial class LevelManager
{
    /// <summary>Field gold of this map.</summary>
    public double rewardedGold;

    public void GetMonsterRewardGold(Character monster)
    {
        if (monster.attributeContainer is not { csvData: { } row, characterInfo: { } info })
            return;

        var gold = User.instance.GetMonsterRewardGold(PaidLevel(info.level), row.life) * GetHotTimeRewardMultiply("Gold");
        if (IsBattleMode)
        {
            EarnInBattle(gold, monster);
            return;
        }

        User.instance.Gain(nameof(UserInfo.gold), gold);
        rewardedGold += gold;
        patience.OnPaid(gold);
        CombatRewardPanel.instance?.SetGold(rewardedGold);
        if (BattleFx.IsTextShown)
            TextMeshValue.Spawn(TextMeshValue.Type.Gold, monster.SceneObject).SetAddValueForGold(gold);
    }

    /// <summary>The master of a room says how strong its monsters are; they pay no more than the map does, and never nothing.</summary>
    int PaidLevel(int level) => User.IsMulti && currentChapterData is { } chapter
        ? Math.Max(1, Math.Min(level, GetBattleMonsterLevel(chapter, currentBattleNum)))
        : level;

    /// <summary>Nothing is shown until the battle is cleared; then all that was earned, at once.</summary>
    void EarnInBattle(double gold, Character monster)
    {
        if (IsClearBattleNext())
            battleBonusGoldReward += gold;
        else
            battleBasicGoldReward += gold;
        battleGoldRewardList.Add(gold);
        if (!IsClearBattle())
            return;

        if (BattleFx.IsTextShown)
        {
            TextMeshValue.Spawn(TextMeshValue.Type.Gold, monster.SceneObject).SetAddValueForGold(battleGoldRewardList.Sum());
            double amount = IsDefense ? 0 : GetBattleOneReward(currentBattleNum); // a defense pays by waves, or once
            if (battleGoldRewardList.Count >= 2)
                amount *= killedBattleMonsterCount;
            if (amount >= 1)
                TextMeshValue.Spawn(TextMeshValue.Type.Gold, monster.SceneObject).SetAddValueForResource(amount, Color.White, GetBattleSprite());
        }
        battleGoldRewardList.Clear();
    }

    /// <summary>2 while a hot time covers that reward.</summary>
    public static int GetHotTimeRewardMultiply(string uniqueId) =>
        User.instance is { lastHotTimeBuff: true, hotTimeBuffs: { } buffs } && buffs.Contains(uniqueId) ? 2 : 1;

    public void OnChangeHotTimeBuff(bool value, HashSet<string>? buffs)
    {
        AudioClips.PlayForUI(value ? AudioClips.Instance?.hotTimeBuffStartSound : AudioClips.Instance?.hotTimeBuffEndSound);
        _OnChangeHotTimeBuff(value, buffs);
    }

    public void _OnChangeHotTimeBuff(bool value, HashSet<string>? buffs)
    {
        if (hud.textBattleHotTimeEvent is not { SceneObject.Parent: { } badge } label)
            return;

        badge.Active = value && buffs is not null;
        if (badge.Active)
            label.Text = HotTimeItem.GetBuffStr(buffs!);
    }
}
