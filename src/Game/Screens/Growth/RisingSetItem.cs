/*
 * Draws the row of a set whose level the player raises by a click once the members allow it.
 * SetSetBonus stores the data and calls RefreshInfo, which draws members, button, badge and texts
 * from the player's data, with the wording supplied by subclasses. OnClickUpgrade checks again,
 * adds a level, plays the effects, reports and saves.
 */
namespace Orvantis.Game;

/// <summary>A set that gives more each time all its members have risen above it.</summary>
public abstract class RisingSetItem : SetBonusItem
{
    const float RowHeight = 112, MemberSize = 72, EffectTime = 0.3f, OneByOne = 0.05f;

    public Label textTitle, textBaseDesc, textCurrentDesc, textUpgrade;
    public Button buttonUpgrade;
    public SceneObject iconNotice, fxComplete;

    /// <summary>
    /// Asked of Player at each use, so no copy can go stale. It needs csvData, which SetSetBonus
    /// provides.
    /// </summary>
    protected int Level => Player.GetSetBonusInfo(csvData.type, csvData);

    protected abstract SetMember[] Members { get; }
    protected abstract string TooLow { get; }
    protected abstract string GetTitle(int level);
    protected abstract string GetBonus(int level);

    /// <summary>To the quests and the log.</summary>
    protected abstract void ReportRise();

    public override SceneObject Build() => Row(GetType().Name, this, RowHeight, Row([.. Members.Select(static member => member.Build(MemberSize))]).Spaced(8),
        [Text(out textTitle, 17), Text(out textCurrentDesc, 15), Text(out textBaseDesc, 13, Palette.Second)],
        Button(out buttonUpgrade, out textUpgrade, "활성화", ButtonKind.Aim, width: 152, height: 60)
            .Under(Badge().As(out iconNotice).Hidden(), CharacterUpgradePanel.Sparks(24, 2, 0.26f).As(out fxComplete)));

    public override void OnCreate()
    {
        // Both events share one handler, which tells the cases apart by asking CanRaiseSet itself.
        buttonUpgrade.Clicked.Add(OnClickUpgrade);
        buttonUpgrade.Refused.Add(OnClickUpgrade); // tells what is missing
    }

    public override void RefreshInfo()
    {
        var (level, canRaise) = (Level, Player.CanRaiseSet(csvData));
        DrawMembers(level);
        buttonUpgrade.Interactable = iconNotice.Active = canRaise;
        // With a MaxLevel of 5 the button is still there at level 4 and gone at 5.
        buttonUpgrade.SceneObject.Active = level < csvData.MaxLevel;
        textUpgrade.Text = (level == 0 ? "활성화" : "강화").LC();
        Need<RowLook>().SetChosen(canRaise);
        textTitle.Text = GetTitle(level);
        textCurrentDesc.Text = LocalizeString.Format(level == 0 ? csvData.descRedColored : csvData.descGreenColored, GetBonus(level));
    }

    public override void SetSetBonus(SetBonusCsvData row)
    {
        // Has to come first, since RefreshInfo and Level read it.
        csvData = row;
        textBaseDesc.Text = LocalizeString.Format("레벨당 {0}".LC(), LocalizeString.Format(row.desc, row.stat1Value, row.stat2Value));
        RefreshInfo();
    }

    public void OnClickUpgrade()
    {
        if (!Player.CanRaiseSet(csvData))
        {
            // Fresh locks show which members hold the set back, next to the alert that says so.
            DrawMembers(Level);
            AlertUI.instance?.ShowAlert(TooLow);
            return;
        }

        // The level is added before ReportRise because the monsters' log entry reads Level, and
        // the save comes after both. The row is not redrawn here; SetBonusPanel does that on
        // EventChangeMySetBonuses.
        Player.AddSetBonusInfo(csvData.type, csvData, 1);
        ShowGetEffectAni();
        ReportRise();
        GameSaveDataManager.instance?.SaveToServerNow(false);
    }

    void DrawMembers(int level)
    {
        // Zip stops at the shorter side: a set with four ids fills the first four members and
        // leaves the others untouched.
        foreach (var (member, id) in Members.Zip(csvData.Members))
        {
            var own = Player.GetSetMemberLevel(csvData, id);
            // A member has to be above the set to count: at set level 2, one at level 2 is locked
            // and one at level 3 is not.
            member.Show(id, own, locked: level >= own);
        }
    }

    void ShowGetEffectAni()
    {
        // The sparkle runs along the row: the first member starts at 0, the second at 0.05 and a
        // sixth at 0.25.
        foreach (var (i, member) in Members.Index())
            member.ShowRise(EffectTime, i * OneByOne);
        buttonUpgrade.SceneObject.DOSparkleColorAdd(EffectTime, 1, ease: Ease.InBack, ignoreTimeScale: true);
        CharacterUpgradePanel.Restart(fxComplete);
        AudioClips.PlayForUI(AudioClips.Instance?.monsterSetBonusGetSound);
    }
}
