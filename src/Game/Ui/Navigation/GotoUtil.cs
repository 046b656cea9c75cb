namespace Orvantis.Game;

/// <summary>The way to any screen and tab: the frame shows at once, its tab one frame later.</summary>
public sealed partial class GotoUtil : Component
{
    [Manager]
    public static GotoUtil Instance = null!;

    public BurgerButton menu;
    public BaseFrame teleportFrame;
    public TeleportPanel teleportPanel;
    public BaseFrame upgradeFrame;
    public TabMenu upggradeFrame_TabMenu;
    public BaseFrame battleFrame;

    /// <summary>Arcade, virtual space, dungeon, defense, world boss.</summary>
    public ToggleFrameButton[] battleFrame_ToggleFrameButtons = [];
    public BaseFrame skillFrame;
    public TabMenu skillFrame_TabMenu;
    public BaseFrame equipmentFrame;
    public TabMenu equipmentFrame_TabMenu, equipmentFrame_EquipmentTabMenu;
    public BaseFrame summonFrame;
    public TabMenu summonFrame_TabMenu, summonFrame_EquipmentTabMenu;
    public BaseFrame shopFrame;
    public TabMenu shopFrame_TabMenu;
    public MailFrame mailFrame;
    public NoticeFrame noticeFrame;
    public BaseFrame rankingFrame;
    public TabMenu rankingFrame_TabMenu;
    public BaseFrame questFrame;
    public TabMenu questFrame_TabMenu;
    public BaseFrame eventFrame;
    public TabMenu eventFrame_TabMenu;
    public BaseFrame costumeFrame;
    public TabMenu costumeFrame_TabMenu;
    public SettingFrame settingFrame;
    public BaseFrame packageFrame;
    public TabMenu packageFrame_TabMenu;
    public BaseFrame guildFrame;
    public TabMenu guildFrame_TabMenu;
    public BaseFrame inventoryFrame;
    public TabMenu inventoryFrame_TabMenu;

    /// <summary>What a battle or a journey closes: the frames above where the scene names no others.</summary>
    public List<BaseFrame> allFrames = [];
    public string Test_Code = "";

    public override void OnCreate()
    {
        if (allFrames.Count > 0)
            return;

        BaseFrame?[] frames =
        [
            teleportFrame, upgradeFrame, battleFrame, skillFrame, equipmentFrame, summonFrame, shopFrame, mailFrame, rankingFrame,
            questFrame, eventFrame, costumeFrame, settingFrame, packageFrame, guildFrame, inventoryFrame, noticeFrame,
        ];
        allFrames = [.. frames.OfType<BaseFrame>()];
    }

    public void CloseAllframes()
    {
        foreach (var frame in allFrames)
            if (frame != null && frame.SceneObject.Active)
                frame.SetOff();
    }

    /// <summary>Shows a frame above the others, which stay open.</summary>
    public void OpenOrSetAsLastSibling(BaseFrame frame)
    {
        if (frame.SceneObject.Active)
            AudioClips.PlayForUI(AudioClips.Instance?.popupUI);
        else
            frame.SceneObject.Active = true;
        frame.SceneObject.SiblingIndex = int.MaxValue;
        BackButtonManager.instance?.MoveBackButtonStackToTopForFrameGroup(frame.SceneObject);
    }

    /// <summary>Opens the frame alone, on one of its shown tabs, counted from 1.</summary>
    public void _GotoTabIndex(BaseFrame? frame, TabMenu tab, int tabNum)
    {
        var shown = tab.tabItems.Where(item => item != null && item.SceneObject.Active).ToArray();
        if (frame != null)
        {
            CloseAllframes();
            OpenOrSetAsLastSibling(frame);
        }
        if (shown.Length > 0)
            this.DONextFrame(() => shown[Math.Clamp(tabNum, 1, shown.Length) - 1].Activate());
    }

    public (int Chapter, int Num) GetCurrentChapterAndNum() =>
        ChapterCsvData.chapterNumDict.GetValueOrDefault(User.instance.userInfo.currentChapterNum) is { } row ? (row.chapter, row.num) : default;

    /// <summary>Its tab by its fixed place, hidden ones counted.</summary>
    void Open(BaseFrame frame, TabMenu menu, int place)
    {
        OpenOrSetAsLastSibling(frame);
        Choose(menu, place);
    }

    void Choose(TabMenu menu, int place) => this.DONextFrame(() => menu.tabItems[place].Activate());
}
