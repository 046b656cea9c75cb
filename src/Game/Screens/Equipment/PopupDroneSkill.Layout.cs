/*
 * Builds the popup for a drone's kits, skill and stats: the drone and three stat slots on the
 * left, the skill grid on the right. Some controls share a place, and RefreshDroneInfo decides
 * which of them is visible.
 */
namespace Orvantis.Game;

/// <summary>What a stat of a drone can be rolled to, and what that costs.</summary>
public sealed class PopupDroneSkillModify
{
    public Label textModifyInfo, textUnlockPrice, textModifyPrice;
    public Button buttonUnlock, buttonModify;
}

public sealed partial class PopupDroneSkill
{
    const float Height = 404, Left = 396, SlotHeight = 88, Gap = 10, SkillSize = 76;

    public static SceneObject Build()
    {
        var popup = new PopupDroneSkill();
        var body = new SceneObject("Body") { UiRect = new() { Size = new(812, Height) } };
        body.Children.Add(Cell(out popup.droneIconItem, 88).At(6, 10));
        body.Children.Add(PriceButton(out popup.buttonFirstUnlock, out popup.textFirstUnlockPrice, "키트 적용", "Equipment/DroneKit", 250, 60).At(120, 24));
        // Overlaps the first unlock button on purpose: that one shows before the first kit, the
        // hint after it.
        body.Children.Add(popup.objectHint = Text("드론 등급 이하의 초능력을 장착할 수 있습니다.", 14, Palette.Second).At(120, 32, 264, 44));
        popup.objectHint.Need<Label>().Wrap = true;
        // The slots start at 116, 214 and 312; the last ends at 400, just inside the height of
        // 404. A fourth would not fit.
        for (var i = 0; i < Slots; i++)
            body.Children.Add(popup.Slot(i).At(0, 116 + i * (SlotHeight + Gap), Left, SlotHeight));
        body.Children.Add(GridOf(out popup.skillParent, SkillSize).At(Left + 12, 0, 812 - Left - 12, Height));
        return Popup("PopupDroneSkill", popup, out popup.textTitle, "드론", 860, body);
    }

    /// <summary>
    /// Also fills modifyItems[i] and textStats[i], so it must run for each slot before the popup is
    /// used. Unlock and modify stand in the same place: the first shows for the slot next in turn,
    /// the second for slots already open.
    /// </summary>
    SceneObject Slot(int i)
    {
        var slot = modifyItems[i] = new();
        return new("Slot")
        {
            UiRect = new(),
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/row") }],
            Children =
            [
                Text(out textStats[i], 18).At(16, 18, 226, 26),
                Text(out slot.textModifyInfo, 13, Palette.Second).At(16, 48, 226, 20),
                PriceLine(out slot.buttonUnlock, out slot.textUnlockPrice, "키트 적용").At(12, 0, Align.Right),
                PriceButton(out slot.buttonModify, out slot.textModifyPrice, "재설정", "Icons/gem", 132).At(12, 0, Align.Right),
            ],
        };
    }
}
