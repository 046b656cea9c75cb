/*
 * Builds the widgets of the special abilities panel: a two-column list on the left and a pane for
 * the chosen ability on the right. Build creates the component first, so that the helpers can put
 * their labels, images and buttons straight into its fields. The list starts empty; OnStart calls
 * Row for each ability and adds the result.
 */
namespace Orvantis.Game;

public sealed partial class CharacterSpecialPanel
{
    /// <summary>
    /// The list is 1112 - 320 - 12 = 780 wide from 84 and so ends at 864; the pane starts at 1196 -
    /// 320 = 876, which leaves a gap of 12. A new PaneWidth moves both.
    /// </summary>
    const float RowHeight = 100, PaneWidth = 320;

    public static SceneObject Build(NoticeChild badge)
    {
        var panel = new CharacterSpecialPanel { noticeChild = badge };
        return Board("SpecialPanel", panel,
            ListOf(out panel.characterUpgradeParent, columns: 2, rowHeight: RowHeight).OnBoardDown(84, 161, 1112 - PaneWidth - 12, 518),
            Pane(panel).OnBoardDown(1196 - PaneWidth, 161, PaneWidth, 514));
    }

    /// <summary>The chosen ability, and what all of them give together.</summary>
    static SceneObject Pane(CharacterSpecialPanel panel)
    {
        // 288, which leaves 16 on either side of a centred text.
        const float width = PaneWidth - 32;
        // Made ahead of the tree because Wrap has to be set on the label, while Text returns the
        // object around it.
        var desc = Text(out panel.textCurrentItemDesc, 16, align: Align.Top).In(UiRect.At(0, 296, width, 70, Align.Top));
        panel.textCurrentItemDesc.Wrap = true;
        // The glow (42 down, 260 high) and the icon (112 down, 120 high) share a centre 172 below
        // the top; move them together.
        return new("Pane")
        {
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }],
            Children =
            [
                Text(out panel.textLevel, 24, align: Align.Center, ink: true).In(UiRect.At(0, 16, width, 34, Align.Top)),
                Text(out panel.textUpgradeStatCurrent, 17, align: Align.Center).In(UiRect.At(0, 52, width, 26, Align.Top)),
                Picture("Fx/glow:7DFFEE", 260).In(UiRect.At(0, 42, 260, 260, Align.Top)),
                Picture(out panel.iconCurrentItem, "", 120).In(UiRect.At(0, 112, 120, 120, Align.Top)),
                Text(out panel.textCurrentItem, 19, Palette.Value, Align.Center, ink: true).In(UiRect.At(0, 256, width, 30, Align.Top)),
                desc,
                PriceButton(out panel.buttonUpgrade, out panel.textPrice, "강화", "UI/orb-dark", 260, 80).With(new LongPressButton())
                    .WithBadge(out panel.iconNoticeButton).At(0, 70, Align.Bottom),
                Button(out panel.buttonReset, "초기화", width: 160).At(0, 16, Align.Bottom),
            ],
        };
    }

    static SceneObject Row(out CharacterSpecialItem item)
    {
        item = new();
        var desc = Text(out item.textDesc, 13, Palette.Main).Sized(100, 34);
        item.textDesc.Wrap = true;
        // Hidden at first; SetLocked shows it in place of the level.
        var closed = Widgets.Row(new UiRect { Size = new(100, 18) }, Picture("UI/lock", 18), Text(out item.textLockedInfo, 13, Palette.Value)).Spaced(5)
            .Named("LockedInfo").As(out item.locked).Hidden();
        var picture = Picture(out item.icon, "", 64).Under(CharacterUpgradePanel.Sparks(12, 1.5f, 0.2f).As(out item.fxUpgrade));
        // The CanvasGroup is what ShowResetEffectAni fades, and Need looks it up there. The frame
        // and the button belong to the finished row, so item gets them only after this call.
        var row = Widgets.Row("CharacterSpecialItem", item, RowHeight, picture,
            [Text(out item.textTitle, 16), desc, Text(out item.textLevel, 14, Palette.Value), closed])
            .With(new CanvasGroup());
        (item.imageFrame, item.button) = (row.Need<RowLook>().frame, row.Find("ImageFrame")!.Need<Button>());
        return row;
    }
}
