/*
 * Keeps a mode's card in line with the player's tickets, chapter progress and hot-time buffs.
 * OnCreate wires the buttons, subscribes to the user's events and applies the present state once;
 * later events lead to RefreshInfo or OnChangeHotTimeBuff. RefreshInfo also looks at the sibling
 * cards, because the enter button is highlighted on the first open card alone.
 */
using Type = Orvantis.Game.BattlePanel.Type;

namespace Orvantis.Game;

/// <summary>The card of a battle mode: whether it can be entered, what it pays, and its rules.</summary>
public sealed partial class BattleInfoItem : Component
{
    static readonly Color open = Palette.Good, closed = Palette.Bad;

    public Type type;
    public Button buttonDetail, buttonTicket, buttonEnter;
    public Label textEvent, textEnable;
    public Item itemReward;
    public StagePicture picture;
    public ToggleFrameButton toggleFrameButton;

    static User Player => User.instance;
    BattleMode? Mode => BattleMode.Find(type);
    /// <summary>
    /// Needs a ticket and an unlocked chapter. The toggle is fetched on demand because a sibling's
    /// RefreshInfo may ask this card before its own OnCreate has run.
    /// </summary>
    bool IsOpen => Mode is { Tickets: >= 1 } && !ChapterLock.IsClosed((toggleFrameButton ??= Need<ToggleFrameButton>()).needChapterNum);

    public override void OnCreate()
    {
        toggleFrameButton = Need<ToggleFrameButton>();
        buttonDetail.Clicked.Add(OnClickDetail);
        if (Mode is { } mode)
        {
            itemReward.SetReward(new(mode.Pays, 0), "");
            buttonTicket.Clicked.Add(() => OnClickTicket(mode.TicketType, buttonTicket.SceneObject));
        }
        Player.EventUpdateUserInfoInt += OnUpdateUserInfoInt;
        Player.eventChangeHotTimeBuff += OnChangeHotTimeBuff;
        Player.eventClearedChapter += RefreshInfo;
        Player.eventStartGame += RefreshInfo;
        // The buff event reports changes, so the state already in force is applied by hand.
        OnChangeHotTimeBuff(Player.lastHotTimeBuff, Player.hotTimeBuffs);
        RefreshInfo();
    }

    public override void OnEnable()
    {
        picture.Show(ChapterCsvData.dict[type.ToString()].chapter, BattleMode.Of(type).Faces.Split(' ')[0]);
    }

    public void RefreshInfo()
    {
        (textEnable.Text, textEnable.Color) = IsOpen ? ("입장 가능".LC(), open) : ("입장 불가".LC(), closed);

        // The first that can be entered leads.
        var leads = SceneObject.Parent?.GetAllBelow<BattleInfoItem>().FirstOrDefault(static card => card.IsOpen) == this;
        buttonEnter.Need<ButtonLook>().Kind = leads ? ButtonKind.Aim : ButtonKind.Other;
    }

    public void OnUpdateUserInfoInt(string key, int value)
    {
        // Ticket counts are recognised by the end of their key, so a new ticket value must keep
        // that ending to refresh the card.
        if (key.EndsWith("Ticket"))
            RefreshInfo();
    }

    /// <summary>
    /// The badge is the parent of its text, so the parent is switched; null buffs hide it.
    /// </summary>
    public void OnChangeHotTimeBuff(bool active, HashSet<string>? buffs) =>
        textEvent.SceneObject.Parent!.Active = active && buffs?.Contains(type.ToString()) == true;

    public void OnClickTicket(int type, Image icon) => OnClickTicket((QELReward.Type)type, icon.SceneObject);
    public void OnClickTicket(QELReward.Type ticket, SceneObject icon) => TooltipUI.instance?.Show(QELReward.GetShopRewardTextFromType(ticket, -1) ?? "", icon);

    public void OnClickDetail()
    {
        // The pattern does not match null, so a mode without rules opens no popup.
        if (RulesOf(type) is var (title, size, text))
            PopupSimpleConfirm.instance?.SetTitleAndDesc(title.LC(), text.LC(), false, null, size, Align.Left);
    }
}
