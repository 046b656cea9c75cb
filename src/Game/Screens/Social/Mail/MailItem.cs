/*
 * Shows one mail as a row with its rewards, the time left and a button to claim or confirm it.
 * SetMailInfo fills the row and can be called again with another mail, or with null for a spare
 * row; OnLateFrame then counts down and deletes the mail when its time is over. The button goes
 * through OnClickConfirm to Take, at once for a mail with rewards and after a question for one
 * without. Take leaves the giving and saving to MailFrame.Claim and then reports the result.
 */
using System.Globalization;

namespace Orvantis.Game;

/// <summary>One mail, with what it brings and the time that is left for it.</summary>
public sealed class MailItem : Component
{
    public const int Claimable = 1;

    const float Height = 88;
    /// <summary>
    /// Rewards past the fifth have no cell in the row, yet they are claimed and listed in the
    /// reward popup like the others.
    /// </summary>
    const int Cells = 5;

    public Label textTitle, textDesc, textDate;
    public Button buttonConfirm;
    public SceneObject objectTextGet, objectTextConfirm;
    public Item[] rewardItems = new Item[Cells];

    MailInfo? mailInfo;
    /// <summary>
    /// Null for a mail without an end.
    /// </summary>
    DateTimeOffset? until;
    /// <summary>
    /// The seconds last written to the label; OnLateFrame compares with it to renew the text only
    /// when it changes.
    /// </summary>
    int intRemainTime;

    public static SceneObject Build(out MailItem item)
    {
        item = new();
        var cells = Row().Named("Rewards");
        for (var i = 0; i < Cells; i++)
            cells.Children.Add(Cell(out item.rewardItems[i], 56));
        var button = Button(out item.buttonConfirm, "받기", ButtonKind.Aim, width: 120);
        // The button's own label is its first child. A second text is laid over it, and
        // SetMailInfo shows one of the two.
        item.objectTextGet = button.Children[0];
        button.Children.Add(Text("확인", 16, align: Align.Center, ink: true).Filling(new(12, 12, 3, 10)).As(out item.objectTextConfirm));
        return Widgets.Row("MailItem", item, Height, Picture("UI/menu-mail", 52),
            [Text(out item.textTitle, 17), Paragraph(out item.textDesc, 14, Palette.Second)],
            cells, Text(out item.textDate, 14, Palette.Second, Align.Center).Sized(96, 44), button);
    }

    public override void OnCreate()
    {
        textDate.Wrap = true;
        textDesc.SceneObject.UiRect!.MaxSize = new(0, 44); // two lines; more of them shrink
        buttonConfirm.Clicked.Add(OnClickConfirm);
    }

    /// <param name="forceCloneMat">Needless: each row has its own look anyway.</param>
    public void SetMailInfo(MailInfo? info, bool forceCloneMat = false)
    {
        // Null is stored too: it stops the countdown and the click. The old texts stay, as
        // MailFrame hides such a row.
        mailInfo = info;
        if (info is null)
            return;

        var rewards = info.rewards ?? [];
        textTitle.Text = (info.title ?? "").LC();
        textDesc.Text = (info.message ?? "").LC();
        textDesc.SceneObject.Active = textDesc.Text.Length > 0;
        for (var i = 0; i < rewardItems.Length; i++)
        {
            rewardItems[i].SceneObject.Active = i < rewards.Length;
            if (i < rewards.Length)
                rewardItems[i].SetReward(rewards[i], "");
        }
        objectTextGet.Active = rewards.Length > 0;
        objectTextConfirm.Active = rewards.Length == 0;
        buttonConfirm.Need<ButtonLook>().Kind = rewards.Length > 0 ? ButtonKind.Aim : ButtonKind.Other;
        buttonConfirm.Interactable = info.state == Claimable;

        // A missing or unreadable date also gives null, so that mail counts as unlimited and isn't
        // deleted here.
        until = DateTimeOffset.TryParse(info.untilDate, CultureInfo.InvariantCulture, out var end) ? end : null;
        if (until is null)
            textDate.Text = "무기한".LC();
        else
            SetRemainTime(SecondsLeft);
    }

    /// <summary>
    /// Needs until to be set. Fractions are cut, so 59.9 gives 59. The clamp comes before the cast
    /// because an end in the year 9999 is more seconds away than an int can hold.
    /// </summary>
    int SecondsLeft => (int)Math.Clamp((until!.Value - User.instance.modServerTime).TotalSeconds, int.MinValue, int.MaxValue);

    void SetRemainTime(int seconds)
    {
        intRemainTime = seconds;
        textDate.Text = string.Format("남은 시간\n{0}".LC(), TimeHelper.GetShortTimeLocalString(seconds));
    }

    public override void OnLateFrame()
    {
        // Runs each frame but acts once a second: 90.7 and 90.2 seconds left both give 90 and stop
        // here, 89.9 gives 89 and goes on.
        if (mailInfo is null || until is null || SecondsLeft is var left && left == intRemainTime)
            return;

        if (left <= 0)
            User.instance.DeleteMail(mailInfo.mailIdx);
        else
            SetRemainTime(left);
    }

    public void OnClickConfirm()
    {
        // The local copy goes into the question's callback, so Take gets the mail that was asked
        // about even if the row was refilled meanwhile.
        if (mailInfo is not { } mail)
            return;
        if (mail.rewards is { Length: > 0 })
        {
            Take(mail);
            return;
        }

        var text = string.IsNullOrEmpty(mail.message)
            ? string.Format("{0}\n확인한 우편은 삭제됩니다.".LC(), mail.title)
            : string.Format("{0}\n{1}\n확인한 우편물은 삭제됩니다.".LC(), mail.title, mail.message);
        PopupConfirm.instance?.SetTitleAndDesc("우편 확인".LC(), text, false, () => Take(mail));
    }

    /// <summary>It may have run out while the question stood.</summary>
    static void Take(MailInfo mail)
    {
        // A missing list counts as not containing the mail. The list is checked first because
        // IsClaiming shows an alert when it is true, which would be out of place for a mail that
        // is gone.
        if (User.instance.mails?.Contains(mail) != true || MailFrame.IsClaiming)
            return;

        // Claim comes before the popup, so rewards are not announced if giving them throws.
        MailFrame.Claim(mail);
        if (mail.rewards is { Length: > 0 } rewards)
            PopupReward.instance?.SetRewards([.. rewards], "", "우편물 수령".LC());
        else
            AlertUI.instance?.ShowAlert("우편이 삭제되었습니다.".LC(), 3, Palette.Good, AudioClips.Instance?.hotTimeBuffStartSound);
    }
}
