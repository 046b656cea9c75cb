/*
 * Fills a list with one row for each skill of a type and keeps the rows in step with the player's
 * skills. OnCreate builds the rows and subscribes to the player's events; each event handler first
 * lets the rows update themselves, then calls RefreshNotices. That method derives the equip
 * badges, the look of the upgrade button and the tab's badge from the rows, so it has to come
 * last. The badges also serve as state: Guided and OnClickUpgradeAll choose their rows by them.
 */
namespace Orvantis.Game;

/// <summary>The list of one kind of skills.</summary>
public sealed partial class SkillPanel : Component, IGuidedList
{
    /// <summary>
    /// Only these first slots of a page count as room for another skill.
    /// </summary>
    const int SlotsOfPage = 6;

    public SceneObject iconUpgradeAllNotice;
    public Button buttonUpgradeAll;
    public NoticeChild noticeChild;
    public SkillCsvData.Type type;
    public SceneObject skillParent;
    /// <summary>
    /// Empty until OnCreate, so that Guided can be asked earlier and gives null.
    /// </summary>
    public SkillItem[] skillItems = [];
    public SkillUsePanel skillUsePanel;

    static User Player => User.instance;

    /// <summary>
    /// The first row whose equip badge is lit, as RefreshNotices last left it; null when none is.
    /// </summary>
    public (Component Row, Button Button)? Guided =>
        Array.Find(skillItems, static item => item.iconNoticeEquip.Active) is { } item ? (item, item.buttonEquip) : null;

    public override void OnCreate()
    {
        // A type without skills gives an empty list rather than an error.
        var skills = SkillCsvData.typeListDict.GetValueOrDefault(type) ?? [];
        skillItems = new SkillItem[skills.Count];
        for (var i = 0; i < skillItems.Length; i++)
        {
            skillParent.Children.Add(Row(out skillItems[i], skillUsePanel));
            skillItems[i].SetSkillData(skills[i]);
        }
        buttonUpgradeAll.Clicked.Add(OnClickUpgradeAll);
        Player.eventStartGame += OnStartGame;
        Player.EventChangeSkillSlot += OnChangeSkillSlot;
        Player.EventChangeMySkill += OnChangeSkill;
        Player.EventEquipSkill += OnEquipkill;
        Player.EventRemoveEquipSkill += OnRemoveEquipkill;
        // A panel made after the game has started would have missed eventStartGame, so it catches
        // up here.
        if (Player.started)
            OnStartGame();
    }

    /// <summary>Whoever learns to equip sees the row that the lesson speaks of.</summary>
    public override void OnEnable()
    {
        if (GuideManager.instance?.currentCsvData?.uniqueIdStr == "main_equipSkill")
            zv.delayCall(0, () =>
            {
                if (SceneObject is { InPlay: true } && (Guided?.Row ?? skillItems.FirstOrDefault()) is { } row)
                    SceneObject.GetBelow<ScrollView>()?.ScrollToRow(row.SceneObject, dur: 0.15f);
            });
    }

    public void OnClickUpgradeAll()
    {
        // Chosen before any upgrade, because upgrades can change the badges; the same rows are
        // then measured before and after. Levels 3 and 5 that become 4 and 7 are reported as 2
        // skills and +3.
        var ready = Array.FindAll(skillItems, static item => item.iconNoticeUpgrade.Active);
        var before = ready.Sum(LevelOf);
        // Raises the row's own click, so an upgrade runs through the same handlers as a press by
        // hand.
        foreach (var item in ready)
            item.buttonUpgrade.Clicked.Raise();
        if (ready.Length == 0)
        {
            AlertUI.instance?.ShowAlert("더 이상 강화할 수 있는 초능력이 없습니다.".LC());
            return;
        }

        AlertUI.instance?.ShowAlert(string.Format("초능력 {0}개 강화, 총 +{1}레벨".LC(), ready.Length, ready.Sum(LevelOf) - before), 3, Palette.Good);
        buttonUpgradeAll.SceneObject.DOSparkleColorAddDescendantsAndSelf(0.3f, 1, ease: Ease.InBack, ignoreTimeScale: true);
        GameSaveDataManager.instance?.SaveToServerNow(false);
    }

    static int LevelOf(SkillItem item) => Player.GetSkillLevel(item.csvData.uniqueIdStr);

    /// <summary>Of the bar under all tabs: leads to the skill's row.</summary>
    static void OnClickSkillButton(SkillButton skillButton)
    {
        if (skillButton.csvData is null)
        {
            TooltipUI.instance?.Show("목록에서 장착할 초능력을 고르세요.".LC(), skillButton.SceneObject);
            return;
        }

        skillButton.ShowButtonUpEffect();
        GotoUtil.Instance?.Goto_SkillPanelItem(skillButton.csvData);
    }

    void OnStartGame()
    {
        foreach (var item in skillItems)
        {
            item.RefreshInfo();
            item.CheckEquipTurnOn();
        }
        // After the loop, since it reads the check marks and upgrade badges that the rows have
        // just set.
        RefreshNotices();
    }

    void OnChangeSkillSlot(int page)
    {
        foreach (var item in skillItems)
            item.CheckEquipTurnOn();
        RefreshNotices();
    }

    void OnEquipkill(int slot, string id)
    {
        foreach (var item in skillItems)
            item.OnEquipSkill(slot, id);
        RefreshNotices();
    }

    void OnRemoveEquipkill(int slot, string id)
    {
        foreach (var item in skillItems)
            item.OnRemoveEquipSkill(slot, id);
        RefreshNotices();
    }

    void OnChangeSkill(string id)
    {
        foreach (var item in skillItems)
            item.OnChangeSkill(id);
        RefreshNotices();
    }

    /// <summary>An empty slot calls for any skill that is not worn.</summary>
    void RefreshNotices()
    {
        var page = Player.equippedSkillSlotIdx;
        // A negative page means no room, and the test must stand first to keep it from being used
        // as an index.
        var hasRoom = page >= 0 && Player.userInfo.myEquippedSkills[page].Take(SlotsOfPage).Any(string.IsNullOrEmpty);
        var (lit, upgrade) = (false, false);
        foreach (var item in skillItems)
        {
            // Lit only while the page has room, the skill is not worn and the player has an entry
            // for it.
            item.iconNoticeEquip.Active = hasRoom && !item.equipOnImg.Active && Player.GetSkillInfo(item.csvData) != null;
            upgrade |= item.iconNoticeUpgrade.Active;
            lit |= item.iconNoticeEquip.Active;
        }
        iconUpgradeAllNotice.Active = upgrade;
        buttonUpgradeAll.Need<ButtonLook>().Kind = upgrade ? ButtonKind.Aim : ButtonKind.Other;
        // Either kind of badge on any row is enough to light the tab's.
        noticeChild.SetNotice(lit || upgrade);
    }
}
