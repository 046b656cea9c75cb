/*
 * Builds the skill screen's scene objects in code. Bar makes the strip of pages and slots and
 * hands out its SkillUsePanel, which Build takes for the panel of one skill type and Row passes on
 * to a list entry. Out parameters write the new widgets straight into the fields of the component
 * that drives them, so that component has to exist before its widgets are made.
 */
namespace Orvantis.Game;

public sealed partial class SkillPanel
{
    /// <summary>
    /// Given both to the list and to the rows in it, which have to agree on it.
    /// </summary>
    const float RowHeight = 117;

    public static SceneObject Build(SkillCsvData.Type type, NoticeChild badge, SkillUsePanel bar)
    {
        var panel = new SkillPanel { type = type, noticeChild = badge, skillUsePanel = bar };
        return Board("SkillPanel", panel,
            Button(out panel.buttonUpgradeAll, "일괄 강화", ButtonKind.Aim).OnBoard(1022, 98).WithBadge(out panel.iconUpgradeAllNotice),
            ListOf(out panel.skillParent, columns: 2, rowHeight: RowHeight).OnBoardDown(84, 162, 1112, 376));
    }

    /// <summary>Pages, slots, and what the best skill on them gives.</summary>
    public static SceneObject Bar(out SkillUsePanel bar)
    {
        // Separate from SlotsOfPage, which makes the room check look at six slots while the bar
        // draws seven.
        const int pages = 3, slots = 7;
        const float step = 98;
        bar = new() { slotButtons = new CharacterAbilityButton[pages], skillButtons = new SkillButton[slots] };
        var made = new SceneObject("SkillBar")
        {
            UiRect = UiRect.OnBoard(84, 548, 1112, 126, Align.Bottom),
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }, bar],
        };
        // Tops fall at 10, 47 and 84; the index starts at 0 but the page's number at 1.
        for (var i = 0; i < pages; i++)
            made.Children.Add(Page(out bar.slotButtons[i], i + 1).At(14, 10 + 37 * i));
        for (var i = 0; i < slots; i++)
        {
            // Slots 0 to 5 start at 94, 192 and so on up to 584; the last is pushed 16 further, to
            // 94 + 588 + 16 = 698, which sets it apart.
            made.Children.Add(SkillSlot(out var slot, size: 78).At(94 + step * i + (i == slots - 1 ? 16 : 0), 12));
            // The variable is declared inside the loop, so each handler keeps its own slot.
            slot.button.Clicked.Add(() => OnClickSkillButton(slot));
            bar.skillButtons[i] = slot;
        }
        made.Children.Add(Cell(out bar.equippedBestSkill, 64).At(848, 31));
        made.Children.Add(Text("최고 초능력의 보호", 13, Palette.Second).At(924, 27, 172, 20));
        made.Children.Add(Text(out bar.textEquippedBonus!, 19, Palette.Good).At(924, 47, 172, 32));
        made.Children.Add(new SceneObject("Empty") { UiRect = new() { Size = new(1) } }.As(out bar.emptyEquipped));
        return made;
    }

    internal static SceneObject Page(out CharacterAbilityButton page, int number) =>
        CharacterAbilityButton.Build(out page, number, 50, 33, size: 17);

    static SceneObject Row(out SkillItem item, SkillUsePanel bar)
    {
        item = new() { skillUsePanel = bar };
        // The check mark starts hidden; RefreshNotices later reads its Active state to learn
        // whether the skill is worn.
        var cell = Cell(out item.cell, 82).Under(Picture("UI/check", 26).At(-6, -6).As(out item.equipOnImg).Hidden());
        (item.icon, item.rankFrame, item.textCount) = (item.cell.imageIcon, item.cell.imageFrame, item.cell.textCount);
        var equip = Button(out item.buttonEquip, out item.buttonEquipLabel, "장착", width: 200).Under(LowBadge().As(out item.iconNoticeEquip).Hidden());
        var upgrade = PriceLine(out item.buttonUpgrade, out item.textPrice, "강화", 200).Under(LowBadge().As(out item.iconNoticeUpgrade).Hidden());
        var desc = Text(out item.textDesc, 13, Palette.Main).Sized(100, 36);
        item.textDesc.Wrap = true;
        var title = Text(out item.textTitle, 16).Growing();
        (item.textTitle.MinSize, item.textTitle.Squeeze) = (10.5f, 0.12f); // powers of the last bosses have long names
        return Widgets.Row("SkillItem", item, RowHeight, cell,
        [
            Widgets.Row(new UiRect { Size = new(100, 22) }, title, Text(out item.textEp, 13, Palette.Second),
                Text(out item.textCoolTime, 13, Palette.Second)),
            desc,
            Widgets.Row(new UiRect { Size = new(100, 44) }, equip, upgrade).Spaced(10).Named("Buttons").As(out item.buttons),
            Widgets.Row(new UiRect { Size = new(100, 44) },
                Picture("UI/lock", 26),
                Text(out item.textLockInfo!, 14, Palette.Value)).Named("LockInfo").As(out item.objectLock).Hidden(),
        ]);
    }
}
