/*
 * Follows the user's mails through eventChangeMails and lights noticeObject while one of them is
 * in the claimable state.
 */
namespace Orvantis.Game;

/// <summary>Lit while a mail has something to claim.</summary>
public sealed class MailNotice : Component
{
    const int Claimable = 1;

    public SceneObject noticeObject;

    public override void OnCreate()
    {
        if (User.instance != null)
            User.instance.eventChangeMails += OnChangeMails;
    }

    public override void OnEnable()
    {
        // Until the mails are there, enabling leaves the badge as it is.
        if (User.instance is { mails: not null })
            OnChangeMails();
    }

    /// <summary>
    /// A missing list gives null, which the comparison turns into an unlit badge.
    /// </summary>
    public void OnChangeMails() => noticeObject.Active = User.instance.mails?.Any(mail => mail.state == Claimable) == true;
}
