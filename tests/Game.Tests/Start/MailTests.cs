/*
 * Follows one gift mail from the first change of name through its payment and into a later
 * session. The game is quit and started again twice, so the mail and the gems must come back from
 * the server and not from memory.
 */
namespace Orvantis.Game.Tests.Start;

public sealed class MailTests() : ScreenTests(rests: false)
{
    [Fact]
    public void The_present_for_a_first_name_comes_by_mail_and_is_paid_once()
    {
        var rename = SettingFrame.Instance!.changeNicknameFrame;
        SettingFrame.Instance.SetOn();
        rename.SetOn();
        road.Host.Run(0.3f);
        road.Host.Type("Nova");
        road.Host.Press(Key.Enter);
        road.Host.RunUntil(() => User.instance.mails is { Count: 1 });
        Assert.Equal("Nova", Record.userNickName);
        road.Quit();

        road.StartGame();
        road.Start();
        road.Host.Run(0.5f);
        Assert.True(Scene.First<MailNotice>()!.noticeObject.Active);
        road.Host.Run(0.5f);
        BackButtonManager.instance!.CloseAll();
        // In the village no fight adds gems, so the exact sum of gems + 300 can be checked below.
        road.Rest(); // monsters drop gems, too

        var gems = Record.allDia;
        GotoUtil.Instance!.Goto_MailFrame();
        road.Host.Run(0.3f);
        // Taken before the claim and handed in after it, this copy plays a late answer that still
        // lists the paid mail.
        var mailbox = RecordJson.Write(User.instance.mails!);
        road.Click(MailFrame.Instance!.buttonConfirmAll);
        User.instance.SetMails(mailbox); // was on its way when he took the present
        Assert.Empty(User.instance.mails!);
        road.Host.Run(0.5f);
        Assert.Equal(gems + 300, Record.allDia);
        Assert.True(PopupReward.instance!.InPlay);
        road.Quit();

        road.StartGame();
        road.Start();
        road.Host.Run(2);
        // The hero fights again after this start, so loot may have raised the sum.
        Assert.True(Record.allDia >= gems + 300);
        Assert.Empty(User.instance.mails!);
    }
}
