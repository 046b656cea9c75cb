/*
 * Builds the mailbox window: the claim-all button in its head, and the list whose itemParent takes
 * the rows.
 */
namespace Orvantis.Game;

public sealed partial class MailFrame
{
    public static SceneObject Build(out MailFrame frame)
    {
        frame = new();
        return Window("MailFrame", frame, "UI/menu-mail", "우편",
            HeadButtons(Button(out frame.buttonConfirmAll, "모두 받기")),
            ListOf(out frame.itemParent, emptyText: "도착한 우편이 없습니다.").OnBoardDown(84, 160, 1112, 516).FillingWithFew());
    }
}
