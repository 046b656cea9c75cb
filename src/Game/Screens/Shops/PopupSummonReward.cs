/*
 * Shows the rewards for the levels of one kind of summon and hands out the next one that is due.
 * SetType picks the kind, fills the cells and opens the window; RefreshInfo then shows level,
 * progress and what has been taken. How far the player has come is not kept here but read through
 * SummonKind, whose Rewarded counts the claims. A claim gives the reward at that count and then
 * raises it by one.
 */
namespace Orvantis.Game;

/// <summary>What the levels of a kind of summon give: one reward each, taken in their order.</summary>
public sealed partial class PopupSummonReward : BaseFrame
{
    const float SaveSoon = 1;

    public Button buttonGetReward;
    public Label textGetReward, textTitle, textLevel, textExp;
    public Image imageGauge;
    public SceneObject iconNotice, itemParent;

    /// <summary>The last one is for all levels beyond the others.</summary>
    public Item[] rewardItems = [];
    public SummonPanel.Type type;
    /// <summary>
    /// Null for skills, whose rewards are gems; otherwise the rows that SummonRewardIdxs points
    /// into.
    /// </summary>
    public List<EquipmentCsvData>? csvDataList;

    SummonKind Kind => SummonKind.Of(type);
    bool IsSkill => type == SummonPanel.Type.skill;

    public override void OnCreate()
    {
        FindItems();
        buttonGetReward.Clicked.Add(OnClickGetReward);
        User.instance.EventUpdateUserInfoInt += OnUpdateUserInfoInt;
    }

    void FindItems()
    {
        // Called by both OnCreate and SetType, so the order of the two does not matter; the second
        // call finds the cells already there.
        if (rewardItems.Length == 0)
            rewardItems = [.. itemParent.GetAllBelow<Item>()];
    }

    public override void OnEnable()
    {
        base.OnEnable();
        RefreshInfo();
    }

    public void SetType(SummonPanel.Type type)
    {
        this.type = type;
        textTitle.Text = Kind.Title;
        csvDataList = IsSkill ? null : Kind.Items;
        FindItems();
        // Both reward tables are read by cell index and need an entry for every cell, the repeated
        // one included.
        for (var i = 0; i < rewardItems.Length; i++)
            if (csvDataList is null)
                rewardItems[i].SetReward(new(QELReward.Type.dia, GameConst.SummonSkillDiaRewards[i]));
            else
                rewardItems[i].SetEquipmentCsvData(csvDataList[GameConst.SummonRewardIdxs[i]], 0);
        // A cell without an equipment row takes the colour of common.
        foreach (var item in rewardItems)
            item.SceneObject.Parent!.Find("TextSummonRewardLevel")!.Need<Label>().Color = Palette.Ranks[(int)(item.equipmentCsvData?.rank ?? Rank.common)];
        SetOn();
        RefreshInfo();
    }

    public void RefreshInfo()
    {
        if (User.instance?.userInfo is null)
            return;

        var kind = Kind;
        // Above TopLevel the surplus is shown in small type: a Level of 12 with a Step of 10 reads
        // Lv.10 and (+2).
        textLevel.Text = kind.Level > SummonKind.TopLevel
            ? $"{kind.Title} Lv.{kind.Step}<size=80%>(+{kind.Level - kind.Step})</size>" : $"{kind.Title} Lv.{kind.Step}";
        textExp.Text = $"{kind.Exp}/{kind.ExpNeeded}";
        imageGauge.Fill = (float)kind.Exp / kind.ExpNeeded;
        // The first claim is for level 2, hence the + 2: none taken names level 2, eight taken
        // names level 10. From nine on the text speaks of the repeated reward.
        textGetReward.Text = kind.Rewarded > 8 ? "반복 보상 획득".LC() : LocalizeString.Format("{0}레벨 보상 획득".LC(), Math.Min(SummonKind.TopLevel, kind.Rewarded + 2));
        // The last cell is left out, as its reward can be claimed again and again.
        for (var i = 0; i < rewardItems.Length - 1; i++)
            rewardItems[i].ShowTaken(i < kind.Rewarded);
        iconNotice.Active = kind.HasReward;
        buttonGetReward.Need<ButtonLook>().Kind = kind.HasReward ? ButtonKind.Aim : ButtonKind.Other;
    }

    public void OnClickGetReward()
    {
        var kind = Kind;
        if (!kind.HasReward)
        {
            AlertUI.instance?.ShowAlert("보상을 획득하기 위해서는 소환을 더 해야합니다.".LC(), 3);
            return;
        }

        PopupReward.instance?.SetOffItems();
        // Stays on the last entry once the others are claimed: with a table of 10, counts of 9, 10
        // and 25 all give step 9.
        var step = Math.Min(GameConst.SummonRewardIdxs.Length - 1, kind.Rewarded);
        if (csvDataList is null)
            GiveGems(kind, step);
        else
            GiveItem(csvDataList[GameConst.SummonRewardIdxs[step]]);

        // Raised only after the reward is given, since the step above and the level noted in
        // GiveGems come from the old count.
        User.instance.Gain(kind.RewardedField, 1);
        RefreshInfo();
        AudioClips.PlayForUI(AudioClips.Instance?.summonSound);
        GameSaveDataManager.instance.SetRemainSaveTime(SaveSoon);
    }

    static void GiveGems(SummonKind kind, int step)
    {
        var gems = GameConst.SummonSkillDiaRewards[step];
        PopupReward.instance?.SetReward(new(QELReward.Type.dia, gems), "", 0);
        PopupReward.instance?.SetOnWithTitle(false);
        // The gems are credited by the Gain call inside these arguments, so taking out the note
        // would take out the reward as well.
        User.Note("소환보상", "초능력", "소환보상", step.ToString(), "무료보석", User.instance.Gain(nameof(UserInfo.dia), gems), gems, level: kind.Rewarded);
    }

    static void GiveItem(EquipmentCsvData row)
    {
        PopupReward.instance?.SetEquipmentCsvData(row.uniqueId, 0, 0);
        PopupReward.instance?.SetOnWithTitle(false);
        User.instance.PickEquipment(row, 1, "소환보상");
        // Only mythic itself is announced, not a range of ranks. The particle 을 or 를 is chosen to
        // suit the end of the item's name.
        if (row.rank == Rank.mythic)
            FirebaseManager.instance?.SendSystemMessage(
                LocalizeString.Format("<color=#3EA8FF>{0}</color>님이 <color={3}>{1}</color>{2} 소환 보상으로 획득하였습니다.".LC(),
                    User.instance.userInfo.userNickName, row.name, KoreanUtil.GetComleteWordByJongsung(row.name, "을", "를"), RankHelper.GetHexColor(row.rank)),
                User.instance.userInfo.userIdx);
    }

    public override void OnClickClose()
    {
        base.OnClickClose();
        AudioClips.PlayForUI(AudioClips.Instance?.closeSound);
    }

    void OnUpdateUserInfoInt(string key, int value)
    {
        // Changes are ignored while the window is not in play; OnEnable refreshes it when it opens
        // again.
        if (SceneObject.InPlay && (key == Kind.ExpField || key == Kind.LevelField || key == Kind.RewardedField))
            RefreshInfo();
    }
}
