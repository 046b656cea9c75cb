namespace Orvantis.Game;

/// <summary>All sets of monsters. Its rows are made when it is first opened; its badge works before.</summary>
public sealed class MonsterSetBonusPanel : Component
{
    public SceneObject setBonusParent;
    public MonsterSetBonusItem[] setBonusItems = [];
    public NoticeChild noticeChild;

    static List<SetBonusCsvData> Sets => SetBonusCsvData.typeDictList[MonsterSetBonusItem.Set];

    public static SceneObject Build(NoticeChild badge)
    {
        var panel = new MonsterSetBonusPanel { noticeChild = badge };
        return Board("SetBonusPanel", panel, ListOf(out panel.setBonusParent).OnBoardDown(84, 161, 1112, 518));
    }

    public override void OnCreate()
    {
        User.instance.eventChangeUpgrade += OnChangeUpgrade;
        User.instance.EventChangeMySetBonuses += OnChangeMySetBonuses;
        User.instance.eventStartGame += RefreshNotice;
        RefreshNotice();
    }

    public override void OnStart()
    {
        setBonusItems = new MonsterSetBonusItem[Sets.Count];
        for (var i = 0; i < setBonusItems.Length; i++)
        {
            setBonusParent.Children.Add(MonsterSetBonusItem.Build(out setBonusItems[i]));
            setBonusItems[i].SetSetBonus(Sets[i]);
        }
    }

    public void RefreshNotice() => noticeChild.SetNotice(Sets.Exists(MonsterSetBonusItem.CanRaise));

    void OnChangeUpgrade(string uniqueId, int level)
    {
        if (CharacterUpgradeCsvData.dict.GetValueOrDefault(uniqueId)?.type == CharacterUpgradeCsvData.Type.monster)
            Refresh(set => Array.IndexOf(MonsterSetBonusItem.Members(set), uniqueId) >= 0);
    }

    void OnChangeMySetBonuses(string setId, string idx)
    {
        if (setId == MonsterSetBonusItem.Set)
            Refresh(set => set.idx.ToString() == idx);
    }

    void Refresh(Predicate<SetBonusCsvData> isMeant)
    {
        foreach (var item in setBonusItems)
            if (isMeant(item.csvData))
                item.RefreshInfo();
        RefreshNotice();
    }
}
