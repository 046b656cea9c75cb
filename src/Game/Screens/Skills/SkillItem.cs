/*
 * Shows one skill as a card with its level, copies, price and state. SetSkillData must run first:
 * it stores csvData, which the other methods read, writes the fixed texts and then calls
 * RefreshInfo and CheckEquipTurnOn for what changes. The handlers that take a skill id return at
 * once when it belongs to another card. Count, level and price are read from the user each time,
 * not kept here.
 */
namespace Orvantis.Game;

/// <summary>A skill of the list: copies of it pay for its levels.</summary>
public sealed partial class SkillItem : Component
{
    public Image icon;
    public Image? rankFrame;
    public Label textCount, textTitle, textPrice, textDesc, textEp, textCoolTime;
    public Label? textLockInfo;
    public Button buttonEquip, buttonUpgrade;

    /// <summary>Takes the place of the buttons while the skill is not owned.</summary>
    public SceneObject objectLock;

    /// <summary>Marks a skill of the page in use.</summary>
    public SceneObject equipOnImg;
    public Label buttonEquipLabel;
    public SceneObject iconNoticeEquip, iconNoticeUpgrade;
    public SceneObject buttons;
    public Item cell;
    public Image imageFrame;
    public SkillUsePanel skillUsePanel;
    public SkillCsvData csvData;

    static User Player => User.instance;
    SkillInfo? Owned => Player.GetSkillInfo(csvData);
    /// <summary>
    /// A skill not owned is priced as level 0.
    /// </summary>
    int Price => Player.GetSkillUpgradePrice((int)csvData.rank, Owned?.level ?? 0);

    public override void OnCreate()
    {
        imageFrame = Need<RowLook>().frame;
        buttonEquip.Clicked.Add(OnClickEquip);
        buttonUpgrade.Clicked.Add(OnClickUpgrade);
        imageFrame.Need<Button>().Clicked.Add(OnClickFrame);
    }

    public void SetSkillData(SkillCsvData csvData)
    {
        this.csvData = csvData;
        cell.SetSkillCsvData(csvData, 1, 0);
        textEp.SceneObject.Active = csvData.ep > 0;
        textEp.Text = LocalizeString.Format("EP소모 : <color=#40CCFF>{0}%</color>".LC(), csvData.ep);
        textCoolTime.SceneObject.Active = csvData.coolTime > 0;
        // The first chapter found that gives this skill names the hint, for example 2-5; without
        // one the text points to summons.
        if (textLockInfo != null)
            textLockInfo.Text = ChapterCsvData.dict.Values.FirstOrDefault(chapter => chapter.rewardSkillId == csvData.uniqueIdStr) is { } giver
                ? LocalizeString.Format("챕터 {0}-{1} 클리어".LC(), giver.chapter, giver.num)
                : "소환으로 획득 가능".LC();
        RefreshInfo();
        CheckEquipTurnOn();
    }

    public void RefreshInfo()
    {
        var (count, level) = (Owned?.count ?? 0, Owned?.level ?? 0);
        // Levels beyond the first: 0 and 1 both give 0, level 4 gives 3. A base value of 10 with 2
        // added per level then shows 10 + 2 * 3 = 16.
        var grown = Math.Max(0, level - 1);
        cell.tooltipStr = csvData.GetTooltipString(level);
        textCount.SceneObject.Active = true;
        textCount.Text = count.ToString();
        textTitle.Text =
            $"<color={RankHelper.GetHexColor(csvData.rank)}>{csvData.name}</color> <color={(level < 1 ? "#ff0000" : "#00ff00")}>Lv.{level}</color>";
        textDesc.Text = LocalizeString.Format(csvData.desc, csvData.value + csvData.addValue * grown, csvData.value2 + csvData.addValue2 * grown,
            csvData.durationTime + csvData.addDurationTime * grown);
        textCoolTime.Text = CoolTime(grown);
        // Level 0 shows the lock and hides the buttons; from level 1 on it is the reverse.
        objectLock.Active = cell.imageLock!.SceneObject.Active = level < 1;
        buttons.Active = level > 0;
        Need<RowLook>().SetClosed(level < 1);
        buttonUpgrade.Need<PriceLook>().Show(Price.ToStringLC("N0"), count >= Price);
        RefreshUpgradeNotice();
    }

    /// <summary>
    /// Unlike the look of the price, this also asks that the skill be owned, so a locked card has
    /// no badge.
    /// </summary>
    public void RefreshUpgradeNotice() => iconNoticeUpgrade.Active = Owned is { } owned && owned.count >= Price;

    public void CheckEquipTurnOn() => SetEquipOnImage(Player.equippedSkillSlotIdx >= 0 && Player.GetEquippedSkillIdx(csvData) >= 0);

    public void SetEquipOnImage(bool show)
    {
        equipOnImg.Active = show;
        buttonEquipLabel.Text = (show ? "해제" : "장착").LC();
        Need<RowLook>().SetChosen(show);
    }

    public void OnEquipSkill(int idx, string uniqueId)
    {
        if (uniqueId != csvData.uniqueIdStr)
            return;

        skillUsePanel.ShowEquipEffetAni(idx);
        SetEquipOnImage(true);
    }

    public void OnRemoveEquipSkill(int idx, string uniqueId)
    {
        if (uniqueId == csvData.uniqueIdStr)
            SetEquipOnImage(false);
    }

    public void OnChangeSkill(string uniqueId)
    {
        if (uniqueId != csvData.uniqueIdStr)
            return;

        // Texts and price are renewed before the effect plays over them.
        RefreshInfo();
        ShowUpgradeEffectAni();
    }

    /// <summary>Never below half of what it was.</summary>
    string CoolTime(int grown)
    {
        // Without a factor the cooldown is fixed, and the level plays no part.
        if (csvData.mulCoolTime <= 0)
            return LocalizeString.Format("쿨타임 : <color=#40CCFF>{0}초</color>".LC(), csvData.coolTime);

        // With 10 seconds and a factor of 0.9, three levels more give 0.729 and so 7.29 seconds.
        // Seven more give 0.478, which is held at 0.5, so 5.00.
        var seconds = csvData.coolTime * Math.Max(0.5, Math.Pow(csvData.mulCoolTime, grown));
        return LocalizeString.Format("쿨타임 : <color=#33ff33>{0}초</color>".LC(), seconds.ToStringLC(seconds < 0.1 ? "N3" : "N2"));
    }
}
