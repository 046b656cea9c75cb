/*
 * Runs a scrolling list of the sets of one kind and the badge that tells whether one of them can
 * be raised. OnCreate subscribes to changes, OnStart makes an item for each set, and both OnStart
 * and OnEnable scroll to the next claimable row. Changes arrive by set or by member and end in
 * Refresh, which redraws the matching items and then the badge. The badge is worked out from the
 * data rows and not from the items, so it does not depend on the list having been made.
 */
namespace Orvantis.Game;

/// <summary>All sets of a kind. Its rows are made when it is first opened; its badge works before.</summary>
public abstract class SetBonusPanel<T>(string kind) : Component where T : SetBonusItem, new()
{
    const float ScrollTime = 0.15f;

    public SceneObject setBonusParent;
    public ScrollView scrollView;
    public T[] setBonusItems = [];
    public NoticeChild noticeChild;

    protected static User Player => User.instance;
    List<SetBonusCsvData> Sets => SetBonusCsvData.typeDictList[kind];

    public override void OnCreate()
    {
        Player.EventChangeMySetBonuses += OnChangeSetBonus;
        Player.eventStartGame += RefreshNotice;
        // A panel created after the start would otherwise have no badge until the next event.
        if (Player.started)
            RefreshNotice();
    }

    public override void OnStart()
    {
        setBonusItems = new T[Sets.Count];
        for (var i = 0; i < setBonusItems.Length; i++)
        {
            setBonusItems[i] = new();
            // Build comes before SetSetBonus, because it creates the labels and the button that
            // the latter writes to.
            setBonusParent.Children.Add(setBonusItems[i].Build());
            setBonusItems[i].SetSetBonus(Sets[i]);
        }
        ScrollToNext();
    }

    /// <summary>
    /// If this runs before the rows exist, FindNext gives null and nothing scrolls; OnStart
    /// therefore scrolls as well.
    /// </summary>
    public override void OnEnable() => ScrollToNext();

    public void RefreshNotice() => noticeChild.SetNotice(Sets.Exists(Player.CanRaiseSet));

    protected SceneObject Build(NoticeChild badge, float top, float bottom)
    {
        noticeChild = badge;
        var list = ListOf(out setBonusParent).OnBoardDown(84, top, 1112, bottom - top);
        scrollView = list.Need<ScrollView>();
        return Board("SetBonusPanel", this, list);
    }

    /// <summary>The row that matters when the list opens: the first that can be claimed.</summary>
    protected virtual T? FindNext() => setBonusItems.FirstOrDefault(static item => Player.CanRaiseSet(item.csvData));

    /// <summary>
    /// The work is handed to a delayed call, so whether the panel is in play is asked when that
    /// call runs and not when it is ordered.
    /// </summary>
    void ScrollToNext() => zv.delayCall(0, () =>
    {
        if (SceneObject is { InPlay: true } && FindNext() is { } next)
            scrollView.ScrollToRow(next.SceneObject, dur: ScrollTime);
    });

    /// <summary>A member has changed.</summary>
    protected void RefreshSetsOf(string member) => Refresh(set => set.Members.Contains(member));

    void OnChangeSetBonus(string setId, string idx)
    {
        // The index arrives as text, so the set's number is turned into text for the comparison.
        if (setId == kind)
            Refresh(set => set.idx.ToString() == idx);
    }

    void Refresh(Predicate<SetBonusCsvData> isMeant)
    {
        // While the array is still empty only the badge is renewed; rows made later draw
        // themselves from the data of that moment.
        foreach (var item in setBonusItems)
            if (isMeant(item.csvData))
                item.RefreshInfo();
        RefreshNotice();
    }
}

/// <summary>A set: its members, what it gives and the button that claims it.</summary>
public abstract class SetBonusItem : Component
{
    /// <summary>
    /// SetSetBonus has to store its row here, since FindNext and Refresh read it from the items.
    /// </summary>
    public SetBonusCsvData csvData;

    protected static User Player => User.instance;

    public abstract SceneObject Build();
    public abstract void RefreshInfo();
    public abstract void SetSetBonus(SetBonusCsvData row);
}
