/*
 * Holds the state of a summon screen and answers its buttons. OnCreate links the buttons, the tab
 * menu and the user's events, and so needs the fields filled beforehand. The pull buttons check
 * for a cube or enough gems and end in Summon, which closes the reward window and calls ReqSummon.
 * The type field decides what is drawn, shown and paid, and a tab of gear changes it.
 */
namespace Orvantis.Game;

/// <summary>Summons one kind of thing; gear has a tab for each of its slots.</summary>
public sealed partial class SummonPanel : Component
{
    /// <summary>
    /// The numbers matter: the gear slots come first, so that their values serve as index of the
    /// tab, the title table and the summon missions.
    /// </summary>
    public enum Type
    {
        equipmentSub1, equipmentSub2, equipmentSub3, equipmentSub4, equipmentSub5, equipmentSub6, equipmentSub7,
        skill, drone, amplifier,
    }

    /// <summary>Slots whose tabs have badges.</summary>
    const int MarkedSlots = 6;
    const string NoGems = "보석이 부족합니다.";

    public Type type;
    public Button buttonSummonRate, buttonSummon1, buttonSummon11, buttonSummon34, buttonRewardInfo;
    public Label textPrice1, textPrice11, textPrice34;
    public Image imagePriceIcon11, imagePriceIcon34;
    public Label textMileage11, textMileage34, textMyBox11, textMyBox34, textSummon34;
    public Label textTitle, textLevel, textExp;
    public Image imageIconCenter, imageIconSimple, imageEcho, imageGauge;

    /// <summary>How near a mythic skill is; other kinds promise none.</summary>
    public Image? imageGaugeCeiling;
    public Label? textCeiling;
    public ButtonRateUrl pageOfRates;
    public SceneObject iconNoticeForRewardButton;
    public NoticeChild noticeChild;
    public TabMenu? equipmentSubTabMenu;
    /// <summary>
    /// Empty for kinds without tabs, which is how RefreshNotice tells them apart.
    /// </summary>
    public NoticeChild[] equipmentSubTabNoticeChildren = [];
    public PopupSummonResult popupSummonResult;
    public PopupSummonReward popupSummonReward;
    public PopupSummonRateInfo popupSummonRateInfo;
    public PopupSummonSkillRateInfo popupSummonSkillRateInfo;
    /// <summary>
    /// Taken once in OnCreate and not read again on a change of tab.
    /// </summary>
    public int[] prices;
    public bool needRefresh;

    /// <summary>
    /// Looked up anew each time, so it follows type when the tab changes.
    /// </summary>
    public SummonKind Kind => SummonKind.Of(type);
    static UserInfo Record => User.instance.userInfo;

    Button[] Buttons => [buttonSummonRate, buttonSummon1, buttonSummon11, buttonSummon34, buttonRewardInfo];

    public override void OnCreate()
    {
        prices = Kind.Prices;
        buttonSummonRate.Clicked.Add(OnClickSummonRate);
        buttonSummon1.Clicked.Add(OnClickSummon1);
        buttonSummon11.Clicked.Add(OnClickSummon11);
        buttonSummon34.Clicked.Add(OnClickSummon34);
        buttonRewardInfo.Clicked.Add(OnClickRewardInfo);
        equipmentSubTabMenu?.eventActivate.Add(OnChangeEquipmentSub);
        User.instance.EventUpdateUserInfoInt += OnUpdateUserInfoInt;
        User.instance.eventStartGame += RefreshInfo;
        RefreshInfo();
    }

    public void OnClickSummon1()
    {
        if (CheckPrice(0))
            Summon(0);
    }

    public void OnClickSummon11() => SummonWithBoxOrGems(1);
    public void OnClickSummon34() => SummonWithBoxOrGems(2);

    /// <summary>A cube pays before gems do.</summary>
    void SummonWithBoxOrGems(int summonIdx)
    {
        // The cube is tested first because CheckPrice shows an alert as it fails, which an owner
        // of a cube must not see.
        if (GetSummonBox(summonIdx) > 0 || CheckPrice(summonIdx))
            Summon(summonIdx);
    }

    void Summon(int summonIdx)
    {
        popupSummonReward.SetOff(false);
        ReqSummon(summonIdx);
    }

    /// <summary>
    /// No cube pays for the single summon, so index 0 never reaches Boxes.
    /// </summary>
    public int GetSummonBox(int summonIdx) => summonIdx == 0 ? 0 : Kind.Boxes(summonIdx);

    public bool CheckPrice(int summonIdx)
    {
        if (Record.allDia >= prices[summonIdx])
            return true;

        AlertUI.instance?.ShowAlert(NoGems.LC());
        return false;
    }

    public void SetButtonInteractables(bool on)
    {
        foreach (var button in Buttons)
            button.Interactable = on;
    }

    public void OnClickSummonRate()
    {
        if (type == Type.skill)
            popupSummonSkillRateInfo.SetOn();
        else
            popupSummonRateInfo.SetOn();
    }

    public void OnClickRewardInfo() => popupSummonReward.SetType(type);

    public void OnChangeEquipmentSub(TabItem tab)
    {
        type = (Type)Array.IndexOf(equipmentSubTabMenu!.tabItems, tab);
        RefreshInfo();
    }

    /// <summary>
    /// A number outside the enum gives null and does not reach SummonKind.Of.
    /// </summary>
    public static string? GetTypeKoStr(Type type) => Enum.IsDefined(type) ? SummonKind.Of(type).Word : null;
}
