namespace Orvantis.Game;

public sealed class MailInfo
{
    public long mailIdx;
    public QELReward[]? rewards;
    public string? title;
    public string? message;

    /// <summary>1 while the rewards wait, 0 once they are received.</summary>
    public int state;
    public DateTime createDate;

    /// <summary>With its zone; empty for a mail that stays.</summary>
    public string? untilDate;
}
