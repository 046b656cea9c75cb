/*
 * Lays out the exchange page of one event, with an offer for each table row that needs this event,
 * the balance and the dates. Build creates the empty offers, OnCreate collects them and
 * subscribes, and OnStartGame binds them to their rows. Later changes of currency update the
 * balance here, while the offers listen for them on their own.
 */
namespace Orvantis.Game;

/// <summary>What the coins of an event buy.</summary>
public sealed class ChangeEventPanel : Component
{
    const int Columns = 4;

    public ChangeEventItem[] changeEventItems = [];
    public SceneObject changeEventParent;
    public NoticeObject noticeObjectChild;
    public Label textResource, textDate;

    /// <summary>changeEvent or changeEvent2.</summary>
    public ServerEvent.Type eventType;

    static User Player => User.instance;

    public static SceneObject Build(ServerEvent.Type type, NoticeChild badge)
    {
        var panel = new ChangeEventPanel { eventType = type, noticeObjectChild = new() { noticeChildThis = badge } };
        var list = ListOf(out panel.changeEventParent, Columns, ChangeEventItem.Height).Filling(new(84, 84, 160, 44));
        // Here the rows give the number of offers; their data follows in OnStartGame.
        foreach (var _ in RowsOf(type))
            panel.changeEventParent.Children.Add(ChangeEventItem.Build());

        var currency = ChangeEventItem.CurrencyOf(type);
        var balance = Balance(out panel.textResource, "Icons/gem").With(new ResourceTooltip { type = currency });
        balance.Find("ImageIcon")!.Need<Image>().Sprite = TextReward.IconOf(currency);
        return new("ChangeEventPanel")
        {
            UiRect = UiRect.Fill(),
            Components = [panel, panel.noticeObjectChild],
            Children = [list, HeadButtons(Text(out panel.textDate, 16, Palette.Second, ink: true), balance)],
        };
    }

    static List<ChangeEventCsvData> RowsOf(ServerEvent.Type type) => [.. ChangeEventCsvData.list.Where(row => row.needEvent == type)];

    public override void OnCreate()
    {
        changeEventItems = [.. changeEventParent.GetAllBelow<ChangeEventItem>()];
        // The badges exist once Build has added the offers, and they are handed over before Init
        // runs.
        noticeObjectChild.noticeChildren = changeEventParent.GetAllBelow<NoticeChild>();
        noticeObjectChild.Init();
        Player.EventUpdateUserInfoInt += OnUpdateUserInfoInt;
        Player.eventChangeServerEvent += OnServerEvents;
        Player.eventStartGame += OnStartGame;
        // A panel created after the start would have missed the event, so it catches up here.
        if (Player.started)
            OnStartGame();
    }

    // The record comes with the sign-in.
    void OnStartGame()
    {
        // Pairs by position and stops at the shorter side. Both sides come from RowsOf with the
        // same type, so its filter and order must stay the same for both calls.
        foreach (var (item, row) in changeEventItems.Zip(RowsOf(eventType)))
            item.SetCsvData(row, eventType);
        var currency = ChangeEventItem.CurrencyOf(eventType).ToString();
        // The event reports changes, so the first balance is passed in by hand.
        OnUpdateUserInfoInt(currency, Player.userInfo.GetIntValue(currency));
        OnServerEvents();
    }

    public void OnUpdateUserInfoInt(string key, int value)
    {
        if (key == ChangeEventItem.CurrencyOf(eventType).ToString())
            textResource.Text = value.ToStringLC("N0");
    }

    public void OnServerEvents()
    {
        // Without dates the label keeps its present text.
        if (EventDates.Of(eventType) is { } dates)
            textDate.Text = dates;
        foreach (var item in changeEventItems)
            item.RefreshNotice();
    }
}
