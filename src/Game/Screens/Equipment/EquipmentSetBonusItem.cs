/*
 * Shows six pieces of a set beside their reward and lets the player claim the bonus. SetSetBonus
 * stores the row and must run before the rest, as RefreshInfo and the click handler read csvData.
 * RefreshInfo derives the whole look from the player's data: which pieces are missing, whether the
 * set is claimed, and whether it can be claimed now. OnClickGet asks the same question again
 * before it grants anything.
 */
namespace Orvantis.Game;

/// <summary>Six things of one grade; whoever has had them all claims their bonus, once.</summary>
public sealed class EquipmentSetBonusItem : SetBonusItem
{
    const int Pieces = 6;
    const float RowHeight = 92, CellSize = 64, RewardSize = 54, RewardWidth = 80, EffectTime = 0.3f;

    public Label textTitle, textDesc;
    public readonly Item[] equipments = new Item[Pieces];
    public Item reward;
    public Button buttonGet;

    /// <summary>Stands where the button was once the set is claimed.</summary>
    public SceneObject objectComplete;
    public SceneObject iconNotice, fxComplete;

    public override SceneObject Build()
    {
        var pieces = Row().Spaced(8);
        for (var i = 0; i < Pieces; i++)
            pieces.Children.Add(Cell(out equipments[i], CellSize));
        // Button, check mark and sparks share one area. RefreshInfo shows the button or the mark
        // by the same flag, so the two do not overlap.
        var end = Area(new() { Size = new(152, 60) },
            Button(out buttonGet, "활성화", ButtonKind.Aim, width: 152, height: 60).WithBadge(out iconNotice),
            Picture("UI/check", 44).In(new() { Size = new(44) }).As(out objectComplete).Hidden(),
            CharacterUpgradePanel.Sparks(24, 2, 0.26f).As(out fxComplete));
        return Row("EquipmentSetBonusItem", this, RowHeight, pieces, [Text(out textTitle, 18), Text(out textDesc, 15)],
            Column(RewardWidth, Text("보상", 13, Palette.Second, Align.Center), Cell(out reward, RewardSize)).Spaced(4), end);
    }

    /// <summary>
    /// The order here is the order of the cells, as RefreshInfo pairs both by position. A set must
    /// have all six entries filled.
    /// </summary>
    public static EquipmentCsvData[] Members(SetBonusCsvData set) =>
        [set.equipmentCsvData1!, set.equipmentCsvData2!, set.equipmentCsvData3!, set.equipmentCsvData4!, set.equipmentCsvData5!, set.equipmentCsvData6!];

    /// <summary>
    /// Having a stack is enough; neither its count nor its level matters.
    /// </summary>
    public bool IsCollectAll() => Array.TrueForAll(Members(csvData), static piece => Player.GetEquipmentInfo(piece) != null);
    public bool IsComplete() => IsComplete(csvData);

    /// <summary>
    /// Claimed means a stored value above zero. It needs no row object, so EquipmentSetBonusPanel
    /// can ask it as well.
    /// </summary>
    public static bool IsComplete(SetBonusCsvData set) => Player.GetSetBonusInfo(set.type, set) > 0;

    public override void OnCreate()
    {
        buttonGet.Clicked.Add(OnClickGet);
        // A press on the switched-off button lands here, which is why OnClickGet has no message
        // for missing pieces.
        buttonGet.Refused.Add(static () => AlertUI.instance?.ShowAlert("세트의 장비를 모두 모아야 합니다.".LC()));
    }

    public override void SetSetBonus(SetBonusCsvData row)
    {
        csvData = row;
        reward.SetReward(row.reward, "");
        textTitle.Text = LocalizeString.Format("{0}등급 세트 :".LC(), row.subRank);
        textTitle.Color = Palette.Ranks[(int)row.rank];
        RefreshInfo();
    }

    public override void RefreshInfo()
    {
        foreach (var (cell, piece) in equipments.Zip(Members(csvData)))
        {
            // Missing pieces get the lock and the dull colour. Both branches set the colour, since
            // a cell is drawn again after its piece was won.
            var isMissing = Player.GetEquipmentInfo(piece) == null;
            cell.SetEquipmentCsvData(piece, 0);
            cell.imageLock!.SceneObject.Active = isMissing;
            if (isMissing)
                cell.SetDisabledColor();
            else
                cell.SetNormalColor();
        }

        // Two separate states: a set can be unclaimed and not claimable, and then the button is
        // visible but off.
        var (isComplete, canClaim) = (IsComplete(csvData), Player.CanRaiseSet(csvData));
        textDesc.Text = LocalizeString.Format(isComplete ? csvData.descGreenColored : csvData.descRedColored, csvData.stat1Value);
        iconNotice.Active = buttonGet.Interactable = canClaim;
        buttonGet.SceneObject.Active = !isComplete;
        objectComplete.Active = isComplete;
        Need<RowLook>().SetChosen(canClaim);
        // The shine has to be stopped by hand, or it would run on after the claim.
        if (canClaim)
            reward.imageFrame.DOShineStart(shineWidth: 0.166f);
        else
            reward.imageFrame.DOShineStop();
    }

    public void OnClickGet()
    {
        // Checked against the player's data and not the button's look, so a second press after the
        // claim grants nothing and gets a message instead.
        if (!Player.CanRaiseSet(csvData))
        {
            if (IsComplete(csvData))
                AlertUI.instance?.ShowAlert("이미 보상을 받았습니다.".LC());
            return;
        }

        // Stored before the save is asked for, so that the save can include the claim and the
        // quest count.
        Player.AddSetBonusInfo(csvData.type, csvData, 1);
        Player.AddQuestCount(QuestCsvData.Mission.setEquipment, csvData.idx, 1);
        GameSaveDataManager.instance?.SetRemainSaveTime(EquipmentItem.SaveWithin);
        AudioClips.PlayForUI(AudioClips.Instance?.upgradeSound);
        CharacterUpgradePanel.Restart(fxComplete);
        foreach (var piece in equipments)
            piece.imgGroup.DOSparkleColorAddDescendantsAndSelf(EffectTime, 1.1f, color: Color.White, ease: Ease.InBack, ignoreTimeScale: true, maxScale: 1.1f);
    }
}
