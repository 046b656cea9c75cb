/*
 * Builds the card of one battle mode from its type: picture, name, state, reward, ticket, lock and
 * enter button. The labels and buttons go into the card's fields, which its other methods update
 * later, while the lock text goes to the toggle passed in. Entering is the toggle's work as well:
 * its button sits on the card itself, and the enter button is wired to the same toggle.
 */
using Type = Orvantis.Game.BattlePanel.Type;

namespace Orvantis.Game;

public sealed partial class BattleInfoItem
{
    public static SceneObject Build(Type type, ToggleFrameButton toggle)
    {
        // The inner width leaves a margin of 8 on both sides: 212 - 2 * 8 = 196.
        const float width = 212, inner = 196;
        // Of is used here and Find in the card's logic, where a mode may be null; the card cannot
        // be laid out without one, since its ticket picture comes from the mode.
        var mode = BattleMode.Of(type);
        var card = new BattleInfoItem { type = type };
        var ticket = new Image { Sprite = Assets.Get<Sprite>($"UI/Icon/ui_icon_{mode.Ticket}"), KeepAspect = true };
        return new("ModeCard")
        {
            UiRect = new() { Size = new(width, 480) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/row") }, toggle.button, toggle, card],
            Children =
            [
                StagePicture.Build(out card.picture, 8, 8, inner, 180),
                Badge(out card.textEvent!, BadgeKind.Hot, "x2").At(2, 2, 56, 24),
                ToolButton(out card.buttonDetail, "UI/menu-notice").At(12, 12, Align.TopRight),
                Text(BattleMode.NameOf(type), 23, align: Align.Center, ink: true).At(0, 198, inner, 36, Align.Top),
                Text(out card.textEnable, 16, align: Align.Center, ink: true).At(0, 236, inner, 26, Align.Top),
                Cell(out card.itemReward, 64).At(30, 278),
                new("ButtonTicket") { UiRect = UiRect.At(30, 282, 56, 56, Align.TopRight), Components = [ticket, card.buttonTicket = new()] },
                new("Lock")
                {
                    UiRect = UiRect.At(0, 352, inner, 30, Align.Top),
                    Active = false,
                    Children = [Picture("UI/lock", 24).At(24, 2), Text(out toggle.textNeedChapterNum!, 16, Palette.Value, ink: true).At(54, 2, 136, 26)],
                },
                Button(out card.buttonEnter, "입장", ButtonKind.Aim, width: 172, height: 60).At(0, 20, Align.Bottom)
                    .With(new Wire { from = card.buttonEnter, to = toggle.OnClickToggle }),
            ],
        };
    }
}
