/*
 * Lists the computers and builds the next missing one for the player's cpu count. RefreshInfo
 * shows that target on the create button and sets the badge when it can be paid. OnClickCreate
 * pays, adds the computer, counts it for quests and then brings its row into view. Changes of the
 * cpu value come in through OnUpdateUserInfoDouble, which refreshes the button and the rows
 * already built.
 */
using Mission = Orvantis.Game.QuestCsvData.Mission;

namespace Orvantis.Game;

/// <summary>Computers are built one after the other, each of them once.</summary>
public sealed class EquipmentComputerPanel : EquipmentSubPanel
{
    public Button buttonCreate;
    public Label textPrice;

    /// <summary>What the button builds.</summary>
    public Image imageNext;
    public SceneObject iconNoticeUpgrade;

    static double Parts => Player.userInfo.cpu;

    public static SceneObject Build(NoticeChild badge, float top)
    {
        var panel = new EquipmentComputerPanel { type = EquipmentCsvData.Type.computer, noticeChild = badge };
        var create = PriceLine(out panel.buttonCreate, out panel.textPrice, "제작", 230);
        // The line inside the button gets two more pictures. Their sibling indexes put the next
        // computer first and the currency third.
        var line = create.Find("Line")!;
        line.Children.Add(Picture(out panel.imageNext, "", 34));
        line.Children.Add(Picture("UI/part-cpu", 26).As(out var currency));
        (panel.imageNext.SceneObject.SiblingIndex, currency.SiblingIndex) = (0, 2);
        return Board("EquipmentComputerPanel", panel,
            create.OnBoard(922, 98).WithBadge(out panel.iconNoticeUpgrade),
            panel.List(top));
    }

    /// <summary>The first one that the player has not got.</summary>
    public EquipmentCsvData? GetTargetCreateData() => csvDataList.Find(static row => Player.GetEquipmentInfo(row) == null);

    public override void OnCreate()
    {
        buttonCreate.Clicked.Add(OnClickCreate);
        base.OnCreate();
        Player.EventUpdateUserInfoDouble += OnUpdateUserInfoDouble;
    }

    /// <summary>The badge of this list is that of the next computer.</summary>
    public override void RefreshNoticeEquip() => RefreshInfo();

    public void RefreshInfo()
    {
        var target = GetTargetCreateData();
        // False without a target, so the badge is off once all are built. The price then reads "-"
        // without the look of one that can't be paid, and the button is disabled.
        var canPay = target != null && Parts >= target.price;
        buttonCreate.Need<PriceLook>().Show(target?.price.ToStringLC("N0") ?? "-", canPay || target == null);
        buttonCreate.Interactable = target != null;
        imageNext.SceneObject.Active = target != null;
        imageNext.Sprite = target != null ? CharacterIconSystem.GetEquipmentIcon(target.icon) : null;
        iconNoticeUpgrade.Active = canPay;
        noticeChild!.SetNotice(canPay);
    }

    public void OnClickCreate()
    {
        // The target is fetched once and kept, since after PickEquipment the same question would
        // give the next computer.
        if (GetTargetCreateData() is not { } target)
        {
            AlertUI.instance?.ShowAlert("더 이상 제작할 수 있는 컴퓨터가 없습니다.".LC());
            return;
        }

        EquipmentItem.ShowPress(buttonCreate, AudioClips.Instance?.upgradeSound);
        if (Parts < target.price)
        {
            AlertUI.instance?.ShowAlert("컴퓨터 부품이 부족합니다.".LC());
            return;
        }

        // Paid before the pick, so that Parts below is what remains. With 500 parts and a price of
        // 300, PickEquipment gets 200 and -300.
        Player.Spend(nameof(UserInfo.cpu), target.price);
        Player.PickEquipment(target, 1, "제작", "컴퓨터 부품", Parts, -target.price);
        Player.AddQuestCount(Mission.useCpu, 1, null);
        EquipmentComputerItem.CountForQuests(Mission.createComputer, target);
        GameSaveDataManager.instance?.SetRemainSaveTime(EquipmentItem.SaveWithin);
        Show(target);
        // Uses the row's idx as its position in the list; a position outside the list is passed
        // over.
        equipmentItems.ElementAtOrDefault(target.idx)?.Celebrate(equipmentScrollRect.SceneObject);
    }

    void OnUpdateUserInfoDouble(string key, double value)
    {
        if (key != "cpu")
            return;

        RefreshInfo();
        // Stops at the first computer not owned. This relies on their being built in order, which
        // keeps the owned ones together at the front.
        foreach (var item in equipmentItems.TakeWhile(static item => Player.GetEquipmentInfo(item.csvData) != null))
        {
            item.RefreshInfo();
            item.RefreshNoticeCombineAndUpgrade();
        }
    }

    /// <summary>
    /// Both tutorial steps scroll to the first row; otherwise -1 names none.
    /// </summary>
    protected override int FindScrollIdx() => IsLearning("main_createComputer", "main_upgradeComputer") ? 0 : -1;
}
