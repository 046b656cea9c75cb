/*
 * Shows one member of a guild battle, or an empty seat. Build creates the item with its
 * background, free-seat icon and name label, and SetGuildMember fills it whenever the member
 * changes; the stored user index is what a click uses to open that player's details.
 */
namespace Orvantis.Game;

/// <summary>A seat in the waiting room of a guild battle.</summary>
public sealed class GuildBattleMemberItem : Component
{
    public Label? textName, textPower;
    public Image imageMe, imageFree;
    /// <summary>
    /// Negative while nobody sits here, which makes a click do nothing.
    /// </summary>
    public int userIdx = -1;

    public static SceneObject Build(out GuildBattleMemberItem item)
    {
        // The same image is the bed of the seat and the mark of the own player: SetGuildMember
        // only swaps its sprite.
        item = new() { imageMe = new() { Sprite = Assets.Get<Sprite>("UI/row"), TakesPointer = false } };
        var free = Picture(out item.imageFree, "UI/tool-players", 28);
        item.imageFree.Color = new(1, 1, 1, 0.35f);
        return new("GuildBattleMemberItem")
        {
            UiRect = new() { Size = new(86, 52) },
            Components = [item.imageMe, item],
            Children = [free, Text(out item.textName, 14, align: Align.Center).Filling(new(6, 6, 0, 4))],
        };
    }

    public void OnClickRankingItem()
    {
        if (userIdx >= 0)
            PopupOtherUserInfo.Ask(userIdx);
    }

    public void SetGuildMember(string? userNickName, int userIdx, double power)
    {
        this.userIdx = userIdx;
        // Rich text is turned off before the name is set, so markup in a nickname appears as plain
        // characters.
        if (textName != null)
            (textName.Rich, textName.Text) = (false, userNickName ?? "");
        // Build makes no power label, hence the test. A power of -1 stands for unknown and leaves
        // the text blank.
        if (textPower != null)
            textPower.Text = power == -1 ? "" : NumberHelper.GetNumString(power);
        // An empty or missing name is what marks the seat as free.
        imageFree.Enabled = string.IsNullOrEmpty(userNickName);
        imageMe.Sprite = Assets.Get<Sprite>(userNickName == User.instance.userInfo.userNickName ? "UI/row-selected" : "UI/row");
    }
}
