/*
 * Shows one sweep choice with its ticket price, reward and, for boss and guild, damage.
 * PopupBattleSweep builds three of these and calls SetTypeAndCount, which works out the real
 * number of sweeps and writes every figure from it. A press raises eventClick with the item
 * itself, and the popup then sweeps as often as its count says.
 */
using Type = Orvantis.Game.BattlePanel.Type;

namespace Orvantis.Game;

/// <summary>One choice of how often to sweep: what it spends and what it pays.</summary>
public sealed class PopupBattleSweepItem : Component
{
    /// <summary>
    /// The button covers the lowest 76 units. At 258 it begins at 182, across the damage block that
    /// runs from 176 to 234; at 340 it begins at 264 and leaves that block free.
    /// </summary>
    const float LowHeight = 258, HighHeight = 340;

    /// <summary>
    /// The number of sweeps really made, never the bare request for all: SetTypeAndCount replaces
    /// that with the tickets held.
    /// </summary>
    public int count;
    public Button buttonSweep;
    public Label textTitle, textPrice, textReward, textBossDamage;
    public Image imageTicket, imageReward;
    public readonly EngineEvent<PopupBattleSweepItem> eventClick = new();

    public static SceneObject Build(out PopupBattleSweepItem item, bool isAim)
    {
        item = new();
        const float width = 240, inner = 208;
        return new("PopupBattleSweepItem")
        {
            UiRect = new() { Size = new(width, LowHeight) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/row") }, item],
            Children =
            [
                Text(out item.textTitle, 20, align: Align.Center, ink: true).At(0, 14, inner, 32, Align.Top),
                Amount(out item.imageTicket, out item.textPrice, 54),
                Amount(out item.imageReward, out item.textReward, 108),
                new SceneObject("Damage")
                {
                    UiRect = UiRect.At(0, 176, inner, 58, Align.Top),
                    Children = [Text("입힌 피해량", 14, Palette.Second, Align.Center).At(0, 0, inner, 22, Align.Top),
                        Text(out item.textBossDamage, 20, Palette.Value, Align.Center).At(0, 24, inner, 30, Align.Top)],
                },
                Button(out item.buttonSweep, "소탕", isAim ? ButtonKind.Aim : ButtonKind.Other, width: inner, height: 60).At(0, 16, Align.Bottom),
            ],
        };
    }

    public override void OnCreate() => buttonSweep.Clicked.Add(OnClickButtonSweep);

    /// <param name="count">999 for every key.</param>
    public void SetTypeAndCount(Type type, int count)
    {
        // Find may give no mode; tickets then count as 0 and the icons stay as they were.
        var (mode, record) = (BattleMode.Find(type), User.instance.userInfo);
        this.count = count;
        if (count == PopupBattleSweep.AllTickets)
        {
            // 7 tickets give 7, and more than 999 are cut to 999. The title turns red at 0, and
            // the popup closes when its last row gets there after a sweep.
            this.count = Math.Min(mode?.Tickets ?? 0, count);
            textTitle.Text = LocalizeString.Format((this.count > 0 ? "소탕 <color=#ffff00>{0}</color>회" : "소탕 <color=#ff0000>{0}</color>회").LC(), this.count);
        }
        else
            textTitle.Text = LocalizeString.Format("소탕 <color=#ffff00>{0}</color>회".LC(), count);

        if (mode is not null)
            (imageTicket.Sprite, imageReward.Sprite) = (TextReward.IconOf(mode.TicketType), TextReward.IconOf(mode.Pays));
        // One sweep costs one ticket, so the price is the count itself.
        textPrice.Text = this.count.ToStringLC("N0");
        // The best reward is paid per sweep: 1200 swept 10 times shows "+12000".
        textReward.Text = "+" + (User.instance.GetBattleBestReward(type.ToString()) * this.count).ToString(LocalizeString.Culture);

        // Null means that the mode has no damage to show, which differs from a best damage of 0:
        // that still shows the block.
        double? damage = type switch { Type.Boss => record.bossBestDamage, Type.Guild => record.guildBestDamage, _ => null };
        // The label's parent is the "Damage" block, so its caption disappears with the figure.
        textBossDamage.SceneObject.Parent!.Active = damage is not null;
        textBossDamage.Text = "+" + NumberHelper.GetNumString((damage ?? 0) * this.count);
        // Only the height follows the mode; the width stays as built.
        SceneObject.UiRect!.Size = new(SceneObject.UiRect.Size.X, damage is null ? LowHeight : HighHeight);
    }

    public void OnClickButtonSweep() => eventClick.Raise(this);

    /// <summary>
    /// The icon ends at 10 + 36 = 46, so the amount begins at 50 to keep clear of it.
    /// </summary>
    static SceneObject Amount(out Image icon, out Label amount, float y) => new("Amount")
    {
        UiRect = UiRect.At(0, y, 208, 46, Align.Top),
        Components = [new Image { Sprite = Assets.Get<Sprite>("UI/pill"), Color = Palette.BedOnBlue, TakesPointer = false }],
        Children = [Picture(out icon, "", 36).At(10, 0, Align.Left), Text(out amount, 20, align: Align.Right, ink: true).Filling(new(50, 18, 0, 0))],
    };
}
