/*
 * Shows one announcement in the player's language, with its start date and a button for its link.
 * SetNoticeInfo fills the row and can be called again with another notice; OnLateFrame deletes the
 * notice once the server's time reaches its end.
 */
using System.Globalization;

namespace Orvantis.Game;

/// <summary>One announcement, until its end.</summary>
public sealed class NoticeItem : Component
{
    const float Width = 1080;

    public Label textTitle, textMessage, textDate;
    public Button buttonToURL;

    NoticeInfo? noticeInfo;
    DateTimeOffset? toDate;

    /// <summary>
    /// Without a LocalizeManager the Korean texts are used.
    /// </summary>
    static bool IsKorean => LocalizeManager.instance?.IsKorean() ?? true;
    /// <summary>
    /// Follows the language like the texts. Empty when there is no notice or no link for that
    /// language, which hides the button.
    /// </summary>
    string Url => (IsKorean ? noticeInfo?.url_kr : noticeInfo?.url_en) ?? "";

    /// <summary>As high as its text.</summary>
    public static SceneObject Build(out NoticeItem item)
    {
        item = new();
        return new("NoticeItem")
        {
            UiRect = new() { Size = new(Width, 80), FitHeight = true, MinSize = new(0, 80) },
            Components =
            [
                new Image { Sprite = Assets.Get<Sprite>("UI/row"), TakesPointer = false },
                new Stack { Spacing = 16, Align = Align.Left, Padding = new(18, 14, 12, 14) }, item,
            ],
            Children =
            [
                Picture("UI/menu-notice", 56),
                Column(700, Text(out item.textTitle, 18), Paragraph(out item.textMessage, 15, Palette.Second)).Growing(),
                Text(out item.textDate, 14, Palette.Second, Align.Center).Sized(110, 44),
                Button(out item.buttonToURL, "보기", width: 120),
            ],
        };
    }

    public override void OnCreate()
    {
        textDate.Wrap = true;
        // Url is read at the click, so this one handler serves whichever notice the row holds
        // then.
        buttonToURL.Clicked.Add(() => HttpNetworkManager.OpenURL(Url));
    }

    /// <param name="forceCloneMat">Needless: each row has its own look anyway.</param>
    public void SetNoticeInfo(NoticeInfo info, bool forceCloneMat = false)
    {
        // Must come before the button is set below, since Url reads this field and would otherwise
        // judge by the previous notice.
        noticeInfo = info;
        textTitle.Text = (IsKorean ? info.title_kr : info.title_en) ?? "";
        textMessage.Text = (IsKorean ? info.message_kr : info.message_en) ?? "";
        textMessage.SceneObject.Active = textMessage.Text.Length > 0;
        textDate.Text = Read(info.fromDate)?.ToString("yyyy-MM-dd\nHH:mm", CultureInfo.InvariantCulture) ?? "";
        toDate = Read(info.toDate);
        buttonToURL.SceneObject.Active = Url.Length > 0;
    }

    /// <summary>
    /// Missing or unreadable dates give null: as a start they leave the label blank, as an end they
    /// mean none.
    /// </summary>
    static DateTimeOffset? Read(string? date) =>
        DateTimeOffset.TryParse(date, CultureInfo.InvariantCulture, out var moment) ? moment.InServerTime() : null;

    public override void OnLateFrame()
    {
        // A comparison with a null toDate is false, so a notice without an end stays. One that
        // ends exactly now is already deleted.
        if (noticeInfo is { } notice && toDate <= User.instance.modServerTime)
            User.instance.DeleteNotice(notice.idx);
    }
}
