namespace Orvantis.Game;

/// <summary>A line of the ticker.</summary>
public sealed class QELNotice
{
    public string? message;
    public string? message_en;

    /// <summary>Seconds until it may come again.</summary>
    public float frequency;
    public DateTimeOffset untilDate;
}

/// <summary>An announcement that pops up; newer ones have higher numbers.</summary>
public sealed class NoticeInfo
{
    public int idx;
    public string? title_kr, title_en;
    public string? message_kr, message_en;
    public string? url_kr, url_en;

    // With their zones.
    public string? fromDate, toDate;
}

/// <summary>A player whose chat lines stay hidden.</summary>
public sealed class ChatBlockInfo
{
    public string? userNickName;
    public int blockUserIdx;

    public ChatBlockInfo() { }
    public ChatBlockInfo(string? userNickName, int blockUserIdx) => (this.userNickName, this.blockUserIdx) = (userNickName, blockUserIdx);
}
