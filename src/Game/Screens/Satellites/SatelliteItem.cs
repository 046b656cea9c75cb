/*
 * Shows one satellite as a list row and lets the player equip it. SetCsvData binds the data and
 * writes what does not depend on the level; Draw writes the rest from the user's current level,
 * where 0 means not yet won. Changes to the user's satellites come in through events, and each row
 * picks out those that concern it. A click on the row itself is only passed on through
 * eventTouchButton.
 */
namespace Orvantis.Game;

/// <summary>A satellite in the list: what it gives once it is won, and its skill.</summary>
public sealed partial class SatelliteItem : DrawnLate
{
    const int SkillSlot = 6;
    /// <summary>
    /// A share of the base cooldown, not a time: levels can cut the wait to half at most.
    /// </summary>
    const double LeastCoolTime = 0.5;

    public Image icon, iconSkill;
    public Label textName, textStat1, textStat2, textSkillName, textSkillDesc, textEp, textCoolTime, textEquip;
    public SceneObject objectLock, equipOn;
    public Button buttonPanel, buttonEquip;
    public readonly EngineEvent<SatelliteItem> eventTouchButton = new();
    public SatelliteCsvData csvData;

    static User Player => User.instance;
    /// <summary>
    /// Satellites are numbered from 1 but stored from 0, so number 3 reads entry 2. A missing entry
    /// gives 0, the same as not won.
    /// </summary>
    public int Level => Player.userInfo.satellites.ElementAtOrDefault(csvData.num - 1);
    SkillCsvData Skill => csvData.skillCsvData;

    public override void OnCreate()
    {
        buttonPanel.Clicked.Add(OnClickButton);
        buttonEquip.Clicked.Add(OnClickEquip);
        // The button is disabled both for a satellite not won and for the one in use, so the level
        // is checked to give the hint only in the first case.
        buttonEquip.Refused.Add(() =>
        {
            if (Level == 0)
                AlertUI.instance?.ShowAlert("도전에서 이기면 얻을 수 있습니다.".LC());
        });
        Player.eventChangeSatellite += OnChangeSatellite;
        Player.eventEquipSatellite += OnChangeEquipSatellite;
    }

    /// <summary>
    /// Has to run before any event or click reaches the row, because Level, Skill and the handlers
    /// read csvData.
    /// </summary>
    public void SetCsvData(SatelliteCsvData row)
    {
        csvData = row;
        icon.Sprite = CharacterIconSystem.GetEquipmentIcon($"Satellite_{row.num}");
        iconSkill.Sprite = CharacterIconSystem.GetSkillIcon(Skill.uniqueIdStr);
        textEp.SceneObject.Active = Skill.ep > 0;
        textEp.Text = LocalizeString.Format("EP소모 : <color=#40CCFF>{0}%</color>".LC(), Skill.ep);
        textCoolTime.SceneObject.Active = Skill.coolTime > 0;
        RefreshInfo();
    }

    /// <summary>Of the main stats; before it is won, what it will give.</summary>
    internal static double FactorOf(SatelliteCsvData row, int level) => row.stat1Value * Math.Pow(row.stat1UpgradeValue, Math.Max(1, level) - 1);

    public bool CanChallenge() => SatellitePanel.CanChallenge(csvData);

    public void SetSelected(bool value) => Need<RowLook>().SetChosen(value);

    public void OnClickButton() => eventTouchButton.Raise(this);

    void OnChangeSatellite(int idx)
    {
        if (idx + 1 == csvData.num)
            RefreshInfo();
    }

    /// <summary>
    /// Each row hears of each change, so the one equipped before resets itself when another index
    /// arrives. Draw calls this too, with the stored index.
    /// </summary>
    void OnChangeEquipSatellite(int idx)
    {
        var equipped = idx + 1 == csvData.num;
        textEquip.Text = (equipped ? "장착중" : "장착").LC();
        RefreshEquipOn(equipped);
        // The check mark starts at 14 and is 22 wide, so the text begins at 40 to clear it, and at
        // 12 without it.
        textEquip.SceneObject.UiRect!.OffsetMin = textEquip.SceneObject.UiRect.OffsetMin with { X = equipped ? 40 : 12 };
    }

    public void RefreshEquipOn(bool equipped)
    {
        buttonEquip.Interactable = !equipped && Level > 0;
        equipOn.Active = equipped;
    }

    protected override void Draw()
    {
        var level = Level;
        var isWon = level > 0;
        var color = isWon ? "#00ff00" : "#ff0000";
        // Levels 0 and 1 give the same factor. With a base of 1.5 and an upgrade value of 1.1,
        // level 3 gives 1.5 x 1.1 x 1.1 = 1.815.
        var factor = FactorOf(csvData, level);
        textName.Text = $"{csvData.name} Lv.{level}";
        textSkillName.Text = $"{Skill.name} <color={color}>Lv.{level}</color>";
        textStat1.Text = LocalizeString.Format((isWon ? "주능력치 x<color=#00ff00>{0}</color>" : "주능력치 x<color=#ff0000>{0}</color>").LC(), factor.ToStringLC("F3"));
        if (isWon)
            textStat1.Text += $" ({LocalizeString.Format("2레벨부터 레벨당 x{0}".LC(), csvData.stat1UpgradeValue.ToStringLC("F2"))})";
        var critical = isWon ? "치명타 효과 +<color=#00ff00>{0}%</color>" : "치명타 효과 +<color=#ff0000>{0}%</color>";
        textStat2.Text = LocalizeString.Format(critical.LC(), csvData.stat2Value);
        // Counts the levels above the first, so a satellite not won shows its skill as it is at
        // level 1.
        WriteSkill(Math.Max(0, level - 1));
        objectLock.Active = !isWon;
        icon.Color = isWon ? Color.White : new(0.55f, 0.55f, 0.7f, 1);
        OnChangeEquipSatellite(Player.userInfo.equippedSatellite);
    }

    void WriteSkill(int raised)
    {
        textSkillDesc.Text = LocalizeString.Format(Skill.desc, Skill.value + Skill.addValue * raised, Skill.value2 + Skill.addValue2 * raised,
            Skill.durationTime + Skill.addDurationTime * raised, Skill.for3Param);
        // SetCsvData has already hidden the cooldown label in this case.
        if (Skill.coolTime <= 0)
            return;

        // With a cooldown of 10 and a multiplier of 0.9, three raises give 7.29. Seven would give
        // 4.78, but the floor holds it at 5. A multiplier of 0 or less means that levels do not
        // change the cooldown, and the base value is written.
        var wait = Skill.coolTime * Math.Max(LeastCoolTime, Math.Pow(Skill.mulCoolTime, raised));
        textCoolTime.Text = Skill.mulCoolTime > 0
            ? LocalizeString.Format("쿨타임 : <color=#33ff33>{0}초</color>".LC(), wait.ToStringLC(wait < 0.1 ? "N3" : "N2"))
            : LocalizeString.Format("쿨타임 : <color=#40CCFF>{0}초</color>".LC(), Skill.coolTime);
    }

    public void OnClickEquip()
    {
        if (Level < 1)
            return;
        // Refuses the change while the skill in the hero's satellite slot is cooling down. With no
        // hero or no living skill there, the pattern does not match and equipping goes on.
        if (Player.attrList is [{ } hero, ..] && hero.Get<CharacterHandleWeapon>()?.Skills[SkillSlot].Alive() is { Cooldown.IsReady: false })
        {
            AlertUI.instance?.ShowAlert(SkillUsePanel.CoolingDown.LC());
            return;
        }

        Player.EquipSatellite(csvData.num - 1);
        EquipmentItem.ShowPress(buttonEquip, AudioClips.Instance?.equipSound);
        GameSaveDataManager.instance?.SetRemainSaveTime(EquipmentItem.SaveWithin);
    }
}
