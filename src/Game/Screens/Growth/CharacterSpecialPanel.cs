/*
 * Lists the special abilities and shows the chosen one with its price, its effect and the bonus
 * from the total level. OnCreate chooses the first ability and subscribes to dark matter, upgrades
 * and the start of the game; OnStart makes the rows later. A click on a row changes currentItem,
 * and RefreshInfo then brings the drawing and the badge up to date. Draw and RefreshNotice work
 * from the current total and currentItem, so neither needs the rows to exist.
 */
namespace Orvantis.Game;

/// <summary>
/// Special abilities: all levels together set the price, open more of them and raise the main stats.
/// The rows are made when the panel is first opened; its badge works before.
/// </summary>
public sealed partial class CharacterSpecialPanel : DrawnLate
{
    public Label textLevel, textCurrentItem, textCurrentItemDesc, textPrice, textUpgradeStatCurrent;
    public Image iconCurrentItem;
    public Button buttonUpgrade, buttonReset;
    /// <summary>
    /// Empty until OnStart, so the loop in Draw simply has nothing to do before then. Keeps the
    /// order of Rows.
    /// </summary>
    public CharacterSpecialItem[] characterSpecialItems = [];
    public SceneObject characterUpgradeParent, iconNoticeButton;
    public NoticeChild noticeChild;
    public CharacterUpgradeCsvData currentItem;
    public int allMaxTotalLevel;

    static UserInfo Record => User.instance.userInfo;
    static int Total => User.instance.GetTotalSpecialLevel();
    static List<CharacterUpgradeCsvData> Rows => CharacterUpgradeCsvData.typeListDict[CharacterUpgradeCsvData.Type.special];

    public override void OnCreate()
    {
        // The sum of the single limits; at this total there is nothing left to buy.
        allMaxTotalLevel = Rows.Sum(static row => row.maxUpgrade);
        // Must be set before RefreshInfo, since the badge reads its unlock level. The list needs
        // at least one row.
        currentItem = Rows[0];
        buttonUpgrade.Clicked.Add(OnClickUpgrade);
        buttonReset.Clicked.Add(OnClickReset);
        User.instance.EventUpdateUserInfoDouble += OnChangeDarkMatter;
        User.instance.eventChangeUpgrade += OnChangeUpgrade;
        User.instance.eventStartGame += RefreshInfo;
        RefreshInfo();
    }

    public override void OnStart()
    {
        characterSpecialItems = new CharacterSpecialItem[Rows.Count];
        for (var i = 0; i < characterSpecialItems.Length; i++)
        {
            characterUpgradeParent.Children.Add(Row(out characterSpecialItems[i]));
            characterSpecialItems[i].SetCharacterUpgrade(Rows[i]);
            // A copy for the handler: i is one variable for the whole loop, so handlers holding it
            // would all see its final value, one past the last row.
            var idx = i;
            characterSpecialItems[i].button.Clicked.Add(() => OnClickItem(idx));
        }
    }

    public override void OnEnable() => RefreshInfo();

    /// <summary>Of the next level of any ability.</summary>
    public static double GetPrice(int level) => Math.Floor(Math.Pow(1.154, level / 10) * 50 * level) + 100;

    public void OnClickItem(int idx)
    {
        currentItem = Rows[idx];
        // Choosing a row changes no player data, so no event would refresh the panel.
        RefreshInfo();
        AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
    }

    public override void RefreshInfo()
    {
        base.RefreshInfo();
        RefreshNotice();
    }

    public void RefreshNotice()
    {
        // The player's data is not read before the game has started; eventStartGame calls
        // RefreshInfo once it has.
        if (User.instance is not { started: true })
            return;

        var (total, row) = (Total, currentItem);
        noticeChild.SetNotice(total >= row.unlockLevel && GetPrice(total) <= Record.darkMatter && total < GameConst.CharacterSpecialTotalMaxLevel);
        // Stricter than the badge: when the chosen ability is at its own limit, the badge can stay
        // lit while the mark on the button goes out.
        iconNoticeButton.Active = noticeChild.IsNotice() && CharacterSpecialItem.LevelOf(row) < row.maxUpgrade;
    }

    protected override void Draw()
    {
        var total = Total;
        textLevel.Text = LocalizeString.Format("특수능력 Lv.{0}".LC(), total);
        // The bonus compounds: the factor per level is raised to the total, whichever abilities
        // the levels went into.
        textUpgradeStatCurrent.Text = total < 1 ? "주능력치 x<color=#ff0000>1.00</color>".LC()
            : LocalizeString.Format("주능력치 x<color=#00ff00>{0}</color>".LC(), Math.Pow(GameConst.SpecialLevelIncrease, total).ToStringLC("F2"));
        foreach (var item in characterSpecialItems)
        {
            item.SetSelected(item.csvData == currentItem);
            // Unlocking looks at the total of all abilities, not at the level of this one.
            item.SetLocked(total < item.csvData.unlockLevel);
            item.RefreshInfo();
        }
        iconCurrentItem.Sprite = CharacterIconSystem.GetUIIcon(currentItem.uniqueId);
        textCurrentItem.Text = $"{currentItem.name} Lv.{CharacterSpecialItem.LevelOf(currentItem)}";
        textCurrentItemDesc.Text = CharacterSpecialItem.GetDesc(currentItem);

        // The total is divided by 10 as a whole number, so the factor jumps every ten levels. A
        // total of 25 gives 1.154 squared * 50 * 25, rounded down to 1664, plus 100: 1764.
        var (price, look) = (GetPrice(total), buttonUpgrade.Need<PriceLook>());
        var isDone = total >= allMaxTotalLevel || CharacterSpecialItem.IsMaxUpgrade(currentItem, CharacterSpecialItem.LevelOf(currentItem));
        // Disabled only when everything is bought. If just the chosen ability is finished, the
        // button still takes a click and OnClickUpgrade answers with the reason.
        buttonUpgrade.Interactable = total < allMaxTotalLevel;
        look.caption!.Need<Label>().Text = (isDone ? "강화 완료" : "강화").LC();
        // The price looks payable only if the ability is unlocked as well.
        if (!isDone)
            look.Show(NumberHelper.GetNumString(price), price <= Record.darkMatter && total >= currentItem.unlockLevel);
        else
            look.ShowDone("-");
    }

    void OnChangeDarkMatter(string key, double value)
    {
        if (key == "darkMatter")
            RefreshInfo();
    }

    void OnChangeUpgrade(string uniqueId, int level)
    {
        // An unknown id gives null, which is not special and is passed over. Any special ability
        // counts, because each one moves the total.
        if (CharacterUpgradeCsvData.dict.GetValueOrDefault(uniqueId)?.type == CharacterUpgradeCsvData.Type.special)
            RefreshInfo();
    }
}
