/*
 * Turns a reward, a table row or an amount into the icon, frame, texts and tooltip data of the
 * cell. SetReward picks the setter by the type of the reward, and every currency overload ends in
 * the SetResource that takes a string. Setters call Forget before they store a row of their own,
 * since a cell is filled many times. Currencies keep the reward itself for the tooltip, while
 * equipment, skills and costumes drop it and are explained by their row.
 */
namespace Orvantis.Game;

// What it shows. A setter changes only what it names; SetNull clears all.
public partial class Item
{
    /// <summary>
    /// Currencies and materials get the small size; other equipment, skills, costumes and shop
    /// products the large one.
    /// </summary>
    const float SmallIcon = 68, LargeIcon = 82;

    /// <summary>Shows a reward; null hides the cell.</summary>
    public void SetReward(QELReward? reward, string? prefix = null)
    {
        // Null only switches the cell off; its old texts and data stay in it until the next
        // filling.
        SceneObject.Active = reward is not null;
        if (reward is null)
            return;

        if (textRewardTime != null)
        {
            textRewardTime.SceneObject.Active = reward.rewardTime >= 1;
            textRewardTime.Text = LocalizeString.Format("{0}분".LC(), reward.rewardTime / 60);
        }

        switch (reward.type)
        {
            case QELReward.Type.equipment:
                qelReward = null;
                SetEquipmentCsvData(reward.id!, reward.amount);
                return;
            case QELReward.Type.craft:
                return;
            case QELReward.Type.costume:
                qelReward = null;
                SetCostumeCsvData(CostumeCsvData.dict[reward.id!]);
                return;
            case QELReward.Type.skill:
                // SetSkillCsvData does not touch qelReward, so a reward left from earlier use has
                // to go here, or the tooltip would tell of that one.
                qelReward = null;
                SetSkillCsvData(reward.id!, reward.amount, 0);
                return;
            case QELReward.Type.etc when ShopCsvData.dict.TryGetValue(reward.id ?? "", out var product):
                // SetResource puts in the icon of the type, so the product's own icon must come
                // after it. The null amount hides the count.
                SetResource(reward.type, null, null);
                SetIcon(Assets.Get<Sprite>($"UI/ShopIcon/{product.productId}"), LargeIcon);
                break;
            // Gold may come in either amount field. The whole number counts only while
            // doubleAmount is 0: 500 and 0 show 500, but 500 and 9000 show 9000 through the next
            // case.
            case QELReward.Type.gold when reward.amount > 0 && reward.doubleAmount == 0:
                SetResource(reward.type, reward.amount, prefix, null);
                break;
            case QELReward.Type.gold:
                SetResource(reward.type, reward.doubleAmount, prefix);
                break;
            default:
                // The larger of the two fields is taken, so 3 and 0 show 3.
                SetResource(reward.type, Math.Max(reward.amount, reward.doubleAmount), prefix);
                break;
        }
        (tooltipStr, qelReward) = (null, reward);
    }

    /// <summary>
    /// Prefix and suffix go only with amounts above zero. With the prefix "+", 15 gives "+15", 0
    /// gives null and so hides the label, and -1 gives a bare "-1". The prefix is already in the
    /// text, so null is passed on to keep it from being added twice.
    /// </summary>
    public void SetResource(QELReward.Type rewardType, int amount, string? prefix = null, string? postFix = null) =>
        SetResource(rewardType, amount > 0 ? prefix + Number(rewardType, amount) + postFix : Rest(amount), null);

    public void SetResource(QELReward.Type rewardType, double doubleAmount, string? prefix = null) =>
        SetResource(rewardType, doubleAmount > 0 ? prefix + Number(rewardType, doubleAmount) : Rest(doubleAmount), null);

    /// <summary>
    /// Leaves tooltipStr and qelReward as they are; SetReward sets both after this call, and other
    /// callers must see to them on their own.
    /// </summary>
    public void SetResource(QELReward.Type rewardType, string? amountStr, string? prefix)
    {
        Forget();
        (type, this.rewardType) = (Type.Resource, rewardType);
        SetIcon(TextReward.IconOf(rewardType), SmallIcon);
        imageFrame.Sprite = rewardType == QELReward.Type.adRemove ? CharacterIconSystem.GetRankFrame((int)Rank.legend) : CharacterIconSystem.GetRankFrame(0);
        Write(textSubRank, null);
        // Without an amount the prefix is dropped too, so it never stands alone.
        Write(textCount, string.IsNullOrEmpty(amountStr) ? null : prefix + amountStr);
        Show(imageBack, true);
        // The cell may have shown a time, a notice or a tick before, so these are put away here.
        Show(textRewardTime, false);
        Show(imageNotice, false);
        Show(imageLock, false);
        Show(fxResult, true);
    }

    // By the number of the reward's type.
    public void SetResource(int rewardType, int amount, string? prefix = null, string? postFix = null) =>
        SetResource((QELReward.Type)rewardType, amount, prefix, postFix);
    public void SetResource(int rewardType, double doubleAmount, string? prefix = null) => SetResource((QELReward.Type)rewardType, doubleAmount, prefix);
    public void SetResource(int rewardType, string? amountStr, string? prefix) => SetResource((QELReward.Type)rewardType, amountStr, prefix);

    /// <summary>Marks what the player has had already.</summary>
    public void ShowTaken(bool taken)
    {
        // The lock's picture is lent for the tick. With taken false the part is only hidden and
        // keeps the tick as its sprite.
        if (imageLock != null)
            imageLock.Sprite = Assets.Get<Sprite>("UI/check");
        Show(imageLock, taken);
    }

    public void SetEquipmentCsvData(string uniqueId, int count) => SetEquipmentCsvData(EquipmentCsvData.dict[uniqueId], count);

    public void SetEquipmentCsvData(EquipmentCsvData equipmentCsvData, int count)
    {
        // Forget must come first, because it clears the same field that is set next.
        Forget();
        (this.equipmentCsvData, type, qelReward, tooltipStr) = (equipmentCsvData, Type.Equipment, null, equipmentCsvData._tooltip);
        var isMaterial = equipmentCsvData.type == EquipmentCsvData.Type.material;
        SetIcon(CharacterIconSystem.GetEquipmentIcon(equipmentCsvData.icon), isMaterial ? SmallIcon : LargeIcon);
        imageFrame.Sprite = CharacterIconSystem.GetRankFrame((int)equipmentCsvData.rank);
        // Counts below 1 hide the label, while a single piece shows "1".
        Write(textCount, count >= 1 ? count.ToString() : null);
        Write(textSubRank, HasGrade(equipmentCsvData) ? GameConst.SubRankStrs[equipmentCsvData.idx] : null);
        // The colour is looked up by the same index as the text, so it needs the same check.
        if (HasGrade(equipmentCsvData))
            textSubRank.Color = GradeColor(equipmentCsvData);
        Show(fxResult, true);
    }

    public void SetSkillCsvData(string uniqueId, int count, int level) => SetSkillCsvData(SkillCsvData.dict[uniqueId], count, level);

    public void SetSkillCsvData(SkillCsvData skillCsvData, int count, int level)
    {
        Forget();
        (this.skillCsvData, type, tooltipStr) = (skillCsvData, Type.Skill, skillCsvData.GetTooltipString(1));
        SetIcon(CharacterIconSystem.GetSkillIcon(skillCsvData.uniqueIdStr), LargeIcon);
        imageFrame.Sprite = CharacterIconSystem.GetRankFrame((int)skillCsvData.rank);
        Write(textCount, count >= 1 ? count.ToString() : null);
        // Level 0, which SetReward passes, means that no level is shown.
        Write(textSubRank, level >= 1 ? $"Lv.{level}" : null);
        Show(fxResult, true);
    }

    public void SetCostumeCsvData(CostumeCsvData csvData)
    {
        Forget();
        costumeCsvData = csvData;
        SetIcon(CharacterIconSystem.GetCostumeIcon(csvData.uniqueId), LargeIcon);
        imageFrame.Sprite = CharacterIconSystem.GetRankFrame(0);
        Write(textCount, null);
        Write(textSubRank, null);
        // With no effect the text would end in an empty line, which TrimEnd takes away.
        tooltipStr = LocalizeString.Format("[꾸미기] {0}\n{1}".LC(), csvData.name, Effect(csvData)).TrimEnd();
        Show(fxResult, true);
    }

    /// <summary>
    /// Leaves an empty cell with the plain frame in sight, unlike SetReward with null, which hides
    /// the whole cell.
    /// </summary>
    public void SetNull()
    {
        Write(textCount, null);
        Write(textSubRank, null);
        Show(imageBack, false);
        Show(imageIcon, false);
        imageFrame.Sprite = CharacterIconSystem.GetRankFrame(0);
        Forget();
        ResetTooltilStr();
        Show(fxResult, true);
    }

    /// <summary>
    /// The table rows stay, so a cell with equipment can still be explained by its card.
    /// </summary>
    public void ResetTooltilStr() => (qelReward, tooltipStr) = (null, null);

    /// <summary>What everybody starts with has none.</summary>
    static string Effect(CostumeCsvData costume) => costume.stat1Value == 0 ? "" : LocalizeString.Format("보유 효과 : {0}".LC(),
        LocalizeString.Format(costume.GetDesc(), costume.stat1Value, costume.stat2Value.ToStringLC("F2")));

    /// <summary>A cell is used again for other things: a click must not tell of what it held before.</summary>
    void Forget() => (skillCsvData, equipmentCsvData, costumeCsvData) = (null, null, null);

    /// <summary>
    /// Gold goes through NumberHelper; other amounts are written without decimals.
    /// </summary>
    static string Number(QELReward.Type type, double amount) => type == QELReward.Type.gold ? NumberHelper.GetNumString(amount) : amount.ToStringLC("N0");
    /// <summary>
    /// Zero gives null, which Write takes as a sign to hide the label.
    /// </summary>
    static string? Rest(double amount) => amount < 0 ? amount.ToStringLC("N0") : null;

    /// <summary>
    /// Keeps the index inside SubRankStrs. GradeColor reads SubRankRanks by the same index, so that
    /// table must be at least as long.
    /// </summary>
    static bool HasGrade(EquipmentCsvData row) =>
        row.type is not (EquipmentCsvData.Type.material or EquipmentCsvData.Type.none) && row.idx < GameConst.SubRankStrs.Length;
    static Color GradeColor(EquipmentCsvData row) => Palette.Ranks[(int)GameConst.SubRankRanks[row.idx]];

    void SetIcon(Sprite? sprite, float size)
    {
        imageIcon.Sprite = sprite;
        // Without a sprite the icon is switched off, not drawn as an empty image.
        imageIcon.SceneObject.Active = sprite != null;
        imageIcon.SceneObject.UiRect!.Size = new(size);
    }

    static void Write(Label label, string? text)
    {
        // Null hides the label, while an empty text leaves it active.
        label.SceneObject.Active = text is not null;
        label.Text = text ?? "";
    }
}
