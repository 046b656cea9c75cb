/*
 * Pays out sweeps of a battle mode without fighting, and borrows that mode's ticket counter from
 * the lobby header while the popup is open. SetType prepares the three rows and must run before a
 * row is pressed. A press goes through OnClickSweepItem, which checks tickets, collects rewards in
 * Sweep, books damage and quests in Book, tells listeners and saves. SetOff puts the counter back,
 * with a gap holding its place until then.
 */
using Type = Orvantis.Game.BattlePanel.Type;

namespace Orvantis.Game;

/// <summary>Takes the reward of the best run without a fight: once, ten times, or for every key.</summary>
public sealed partial class PopupBattleSweep : BaseFrame
{
    /// <summary>
    /// Asks a row for as many sweeps as there are tickets, and is also the most it will take at
    /// once.
    /// </summary>
    internal const int AllTickets = 999;
    const float Width = 810, NarrowWidth = 570;

    public PopupBattleSweepItem[] battleSweepItems = [];

    /// <summary>Keys on the header of the lobbies; that of the swept mode stands on this popup while it is open.</summary>
    public SceneObject? ticketParent;
    /// <summary>
    /// Not null exactly while a counter is borrowed; ReturnTicket relies on the gap being there
    /// then.
    /// </summary>
    public SceneObject? movedTicketUI;

    /// <summary>Keeps its place, else its neighbour would slide under it.</summary>
    SceneObject? gap;
    public Type type;
    public PopupBattleSweepItem? currentItem;
    public readonly EngineEvent<Type> eventComplteSweep = new();

    static User Player => User.instance;

    public static SceneObject Build(out PopupBattleSweep popup, SceneObject? ticketParent)
    {
        popup = new() { ticketParent = ticketParent, battleSweepItems = new PopupBattleSweepItem[3] };
        var choices = Row(new UiRect { Size = new(762, 258), FitHeight = true });
        for (var i = 0; i < popup.battleSweepItems.Length; i++)
            choices.Children.Add(PopupBattleSweepItem.Build(out popup.battleSweepItems[i], isAim: i == popup.battleSweepItems.Length - 1));
        return Popup("PopupBattleSweep", popup, "소탕", Width, choices.Spaced(21).Centered());
    }

    public override void OnCreate()
    {
        foreach (var item in battleSweepItems)
            item.eventClick.Add(OnClickSweepItem);
    }

    public void SetType(Type type)
    {
        this.type = type;
        // The rows stand for 1, 10 and all tickets; with 7 tickets the last row's count becomes 7.
        foreach (var (i, item) in battleSweepItems.Index())
            item.SetTypeAndCount(type, i switch { 0 => 1, 1 => 10, _ => AllTickets });

        // A guild's battles give two tickets: ten at once are never there.
        battleSweepItems[1].SceneObject.Active = type != Type.Guild;
        // Three rows of 240 with gaps of 21 need 762, two need only 501, so the frame shrinks when
        // the middle row is hidden.
        SceneObject.Find("Frame")!.UiRect!.Size = new(type == Type.Guild ? NarrowWidth : Width, 0);
        // Uses the type set above to find the counter.
        BorrowTicket();
        SetOn(false);
    }

    public override void SetOff(bool useCloseConfirm)
    {
        // Done before closing, or the header would be left with a gap instead of its counter.
        ReturnTicket();
        base.SetOff(useCloseConfirm);
    }

    public void OnClickSweepItem(PopupBattleSweepItem row)
    {
        if (Player.IsForceChangingMode())
            return;

        // Must be set before the check, which reads the count of the pressed row.
        currentItem = row;
        if (!CheckTickets())
            return;

        Sweep(row.count);
        AudioClips.PlayForUI(AudioClips.Instance?.battleSweepSound);
        // Counts the remaining tickets anew. With 2 left the popup stays open for another choice;
        // with 0 it closes.
        battleSweepItems[^1].SetTypeAndCount(type, AllTickets);
        eventComplteSweep.Raise(type);
        if (battleSweepItems[^1].count == 0)
            SetOff(false); // no key is left to choose for
        GameSaveDataManager.instance?.SaveToServerNow();
    }

    /// <summary>For as many sweeps as the pressed row makes; a guild's defense can't be swept.</summary>
    public bool CheckTickets() => BattleDoor.CheckTicket(type, type == Type.GuildDefense ? 0 : currentItem!.count);

    /// <summary>
    /// GetBattleRewards takes no mode, only a count, so the level's current chapter is switched to
    /// the swept one meanwhile. The finally block brings the old chapter back even if paying or
    /// booking throws.
    /// </summary>
    void Sweep(int count)
    {
        var level = LevelManager.Instance;
        var here = level.currentChapterData;
        level.currentChapterData = ChapterCsvData.dict[type.ToString()];
        try
        {
            level.GetBattleRewards(count);
            Book(count);
        }
        finally
        {
            level.currentChapterData = here;
        }
    }

    /// <summary>
    /// Each sweep counts as a repeat of the best run: a best damage of 500 swept 10 times adds
    /// 5000. Quests get the same count, once for the mode and once for clearing battles.
    /// </summary>
    void Book(int count)
    {
        var record = Player.userInfo;
        if (type == Type.Boss)
            Player.SetUserInfoDouble("bossTodayDamage", record.bossTodayDamage + record.bossBestDamage * count);
        if (type == Type.Guild)
            Player.SetUserInfoDouble("guildWeekDamage", record.guildWeekDamage + record.guildBestDamage * count);
        Player.AddQuestCount(BattleMode.Of(type).Mission, 0, count);
        Player.AddQuestCount(QuestCsvData.Mission.clearBattle, 0, count);
        // The player's own weekly total is already raised by now; if this request fails, the error
        // is traced and that total stays.
        if (type == Type.Guild && Player.guildInfo is not null)
            HttpNetworkManager.instance.ReqInfo("/addGuildDamage", new() { ["guildIdx"] = record.guildIdx, ["damage"] = record.guildBestDamage * count })?
                .Catch(error => zv.traceError($"{"길드 피해 정산 실패.".LC()}{"(연결이 원활하지 않습니다.)".LC()}: {error}"));
    }

    void BorrowTicket()
    {
        // Gives back a counter still held, so that one at most is out.
        ReturnTicket();
        // The header's children must stand in the order of the Type values, as the number of the
        // type is the index. Without a header or a child at that place, nothing is borrowed.
        if (ticketParent?.Children.ElementAtOrDefault((int)type) is not { } ticket)
            return;

        movedTicketUI = ticket;
        gap = new("Gap") { UiRect = new() { Size = ticket.UiRect!.Size } };
        ticket.AttachTo(SceneObject);
        ticketParent.Children.Add(gap);
        gap.SiblingIndex = (int)type;
    }

    void ReturnTicket()
    {
        if (movedTicketUI is not { } ticket)
            return;

        // Cleared first, so a second call does nothing.
        movedTicketUI = null;
        gap!.Destroy();
        ticket.AttachTo(ticketParent);
        // Attaching alone doesn't settle the order, so the counter is put back at its type's
        // index.
        ticket.SiblingIndex = (int)type;
    }
}
