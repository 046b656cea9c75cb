namespace Orvantis.Game;

/// <summary>The mailbox: presents from the server, claimed one by one or all at once.</summary>
public sealed partial class MailFrame : BaseFrame
{
    internal const string SaveField = "mails";

    [Manager]
    public static MailFrame? Instance;

    public Button buttonConfirmAll;
    public SceneObject itemParent;

    /// <summary>The rows, made as the mailbox grows and used again.</summary>
    readonly List<MailItem> rows = [];

    /// <summary>The last claim is still on its way to the server.</summary>
    internal static bool IsClaiming
    {
        get
        {
            if (!GameSaveDataManager.instance.HasString(SaveField))
                return false;

            AlertUI.instance?.ShowAlert("지금은 받을 수 없습니다.\n잠시후 다시 시도해주세요.".LC());
            return true;
        }
    }

    public override void OnCreate()
    {
        buttonConfirmAll.Clicked.Add(OnClickConfirmAll);
        User.instance.eventChangeMails += OnChangeMails;
    }

    public override void OnEnable()
    {
        base.OnEnable();
        OnChangeMails();
    }

    public override void SetButtonsInteractable(bool value)
    {
        base.SetButtonsInteractable(value);
        buttonConfirmAll.Interactable = value;
    }

    void OnChangeMails() => SetMailInfos(User.instance.mails ?? []);

    public void SetMailInfos(List<MailInfo> mails)
    {
        while (rows.Count < mails.Count)
        {
            itemParent.Children.Add(MailItem.Build(out var row));
            rows.Add(row);
        }
        foreach (var (i, row) in rows.Index())
        {
            row.SceneObject.Active = i < mails.Count;
            row.SetMailInfo(i < mails.Count ? mails[i] : null);
        }
        buttonConfirmAll.Need<ButtonLook>().Kind = Presents.Any() ? ButtonKind.Aim : ButtonKind.Other;
    }

    static IEnumerable<MailInfo> Presents => (User.instance.mails ?? []).Where(static mail => mail is { state: MailItem.Claimable, rewards.Length: > 0 });

    /// <summary>Mails that only bring a message stay until they are read.</summary>
    public void OnClickConfirmAll()
    {
        if (IsClaiming)
            return;

        var claimed = Presents.ToArray();
        if (claimed.Length == 0)
        {
            AlertUI.instance?.ShowAlert("더 이상 받을 수 있는 우편이 없습니다.".LC());
            return;
        }

        Claim(claimed);
        PopupReward.instance?.SetRewards([.. claimed.SelectMany(static mail => mail.rewards!)], "", "우편물 수령".LC());
    }

    /// <summary>The rewards and the news that the mails are taken go to the server together.</summary>
    public static void Claim(params MailInfo[] mails)
    {
        try
        {
            foreach (var mail in mails)
            {
                mail.state = 0;
                foreach (var reward in mail.rewards ?? [])
                    User.instance.GetReward(reward, "우편함", "받기", mail.mailIdx.ToString(), mail.title);
            }
        }
        finally
        {
            // Even if one can't be given: those before it would be given again.
            User.instance.DeleteAllConfirmMails();

            // All of them, not only these: the news of the last ones may not have arrived.
            GameSaveDataManager.instance.SetString(SaveField, $"[{string.Join(',', User.instance.TakenMails)}]");
            GameSaveDataManager.instance.SaveToServerNow(false);
        }
    }
}
