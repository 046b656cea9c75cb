namespace Orvantis.Game;

public sealed partial class User
{
    /// <summary>Newest first; null until the first mail has come.</summary>
    public List<MailInfo>? mails;

    /// <summary>Received, though a mailbox that the server read before it heard of it still holds them.</summary>
    readonly HashSet<long> takenMails = [];

    public IReadOnlyCollection<long> TakenMails => takenMails;

    /// <summary>The whole mailbox as JSON; a damaged one leaves the old.</summary>
    public void SetMails(string mails)
    {
        if (!RecordJson.TryRead<List<MailInfo>>(mails, out var mailbox))
            return;
        mailbox.RemoveAll(mail => takenMails.Contains(mail.mailIdx));
        this.mails = mailbox;
        Raise(ref eventChangeMails);
    }

    /// <summary>The last of them ends up first.</summary>
    public void AddMails(List<MailInfo> addMails)
    {
        mails = [.. Enumerable.Reverse(addMails), .. mails ?? []];
        Raise(ref eventChangeMails);
    }

    public void AddMail(MailInfo mail) => AddMails([mail]);

    public void DeleteMail(long mailIdx)
    {
        if (mails?.Find(mail => mail.mailIdx == mailIdx) is not { } found)
            return;
        mails.Remove(found);
        Raise(ref eventChangeMails);
    }

    /// <summary>Received in a former run, whose last save the server does not know yet.</summary>
    public void ForgetMails(List<long> taken) => takenMails.UnionWith(taken);

    /// <summary>Removes what has been received.</summary>
    public void DeleteAllConfirmMails()
    {
        takenMails.UnionWith((mails ?? []).Where(mail => mail.state == 0).Select(mail => mail.mailIdx));
        if (mails?.RemoveAll(mail => mail.state == 0) > 0)
            Raise(ref eventChangeMails);
    }
}
