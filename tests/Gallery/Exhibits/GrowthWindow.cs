namespace Orvantis.Gallery;

/// <summary>A main frame with tabs, balances, choices and a list in two columns.</summary>
public sealed class GrowthWindow : Exhibit
{
    public override SceneObject Build()
    {
        var stats = Area(UiRect.Fill(),
            Well(new()).OnBoardDown(84, 161, 288, 514),
            Choices(out RadioMenu steps, "+1", "+10", "+100").OnBoard(385, 161, 398, 41),
            ListOf(out var rows, columns: 2, rowHeight: 83).OnBoardDown(384, 215, 828, 460));
        string[] names = ["공격력 +12", "생명력 +120", "방어력 +8", "EP +2", "생명력 회복 +4", "EP 회복 +0.1", "치명타 확률 +0.1%", "치명타 효과 +1%", "치명타 저항 +0.1%", "가속 +0.1%"];
        string[] icons = ["attack", "life", "armor", "ep", "life-regen", "ep-regen", "crit", "crit", "armor", "attack"];
        for (var i = 0; i < names.Length; i++)
            rows.Children.Add(Stat(names[i], icons[i], canPay: i % 3 != 1));

        var frame = Window("UpgradeFrame", new BaseFrame(), "UI/menu-growth", "성장",
            TabBar(out _, new Tab("능력치", stats), "해탈", "퀀텀 점프", "몬스터", "세트효과", "어빌리티", new Tab("특수", NeedChapter: 20100)),
            Balances(Money("Icons/coin-gold", "3억8420만"), Money("Icons/gem", "12,650"), Money("UI/coin-quantum", "8450")),
            HeadButtons(Widgets.Button(out _, "일괄 합성"), Widgets.Button(out _, "일괄 강화", ButtonKind.Aim).Under(Badge())),
            stats);
        frame.Active = true;
        return frame.With(new Later { call = () => steps.SetSelectItemByIdx(1) });
    }

    static SceneObject Money(string icon, string amount)
    {
        var balance = Balance(out var text, icon);
        text.Text = amount;
        return balance;
    }

    static SceneObject Stat(string name, string icon, bool canPay)
    {
        var cell = Cell(out var item, 58);
        item.imageIcon.Sprite = Assets.Get<Sprite>($"UI/stat-{icon}");
        item.imageIcon.SceneObject.Active = true;
        return Widgets.Row("Stat", new Later(), 83, cell,
            [Text(name, 16), Text("현재 +1만8240", 13, Palette.Good), Text("Lv.1520", 14, Palette.Value)],
            PriceButton(out _, out _, "강화+Lv.10").Priced(look => look.Show("142만", canPay)));
    }
}
