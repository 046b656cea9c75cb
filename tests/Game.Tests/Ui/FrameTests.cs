/*
 * Tests how frames, questions, rewards, toasts and tabs open, close and answer to keys and clicks.
 * The constructor puts a canvas with a BackButtonManager and an empty group into the scene, and
 * the tests hang their windows in that group. They act through the host's keys and clicks, or
 * raise a button's event directly where the pointer does not matter. Between the steps the host
 * runs for a moment, so that openings and closings can take effect before the next look.
 */
namespace Orvantis.Game.Tests;

public sealed class FrameTests : IDisposable
{
    readonly Host host = new();
    readonly SceneObject group = new("FrameGroup") { UiRect = UiRect.Fill() };
    readonly BackButtonManager back = new();

    /// <summary>
    /// Field initializers run before this body, so the host, the group and the manager exist when
    /// the canvas joins the scene.
    /// </summary>
    public FrameTests() => Scene.Current.Add(new("Canvas") { Components = [new Canvas(), back], Children = [group] });

    public void Dispose() => host.Dispose();

    BaseFrame Add(string name)
    {
        var frame = new BaseFrame();
        group.Children.Add(Window(name, frame, "UI/menu-growth", "성장"));
        return frame;
    }

    [Fact]
    public void The_frames_that_ways_lead_to_close_together()
    {
        var ways = new GotoUtil { upgradeFrame = Add("Growth"), inventoryFrame = Add("Bag") };
        Scene.Current.Add(new("Ways") { Components = [ways] });
        ways.upgradeFrame.SetOn();
        ways.inventoryFrame.SetOn();
        host.Run(0.1f);
        ways.CloseAllframes();
        // Closing may take time, so both frames are looked at a second later.
        host.Run(1);
        Assert.Equal((false, false), (ways.upgradeFrame.InPlay, ways.inventoryFrame.InPlay));
    }

    [Fact]
    public void The_back_key_closes_the_top_frame_then_asks_to_quit()
    {
        var quit = new PopupConfirm { isSingleton = true };
        group.Children.Add(Popup("PopupTerminate", quit, out quit.textTitle, "종료", 480, Text(out quit.textDesc), Button(out quit.buttonCancel!, "취소"),
            Button(out quit.buttonConfirm!, "확인")));
        // The manager asks through this popup, so it has to be set before Escape is pressed with
        // no frame left.
        back.popupTerminate = quit;
        var (below, top) = (Add("Below"), Add("Top"));
        below.SetOn();
        host.Run(seconds: 0.1f);
        // Opened after Below and with time between, Top is the upper one, which the key has to
        // close first.
        top.SetOn();
        host.Run(seconds: 0.1f);

        // A frame whose close button is disabled does not give way to the key either.
        top.buttonClose!.Interactable = false;
        host.Press(Key.Escape);
        Assert.True(top.InPlay);

        top.buttonClose.Interactable = true;
        host.Press(Key.Escape);
        Assert.Equal((false, true, 1), (top.InPlay, below.InPlay, back.GetStackCount()));

        // A click on the window itself must not close it; only the ground around it does, and that
        // too obeys the close button.
        host.Click(below.SceneObject.Find("Frame/Image")!);
        Assert.True(below.InPlay);
        below.buttonClose!.Interactable = false;
        host.Click(below.SceneObject); // the ground beside the window
        Assert.True(below.InPlay);
        below.buttonClose.Interactable = true;

        host.Press(Key.Escape);
        // With both frames closed the stack is empty, so from here on Escape is free to lead to
        // the question.
        Assert.True(back.IsClear());
        group.Children.Add(TextField(out var line, "")); // who stops writing goes on playing
        host.Run(seconds: 0.1f);
        line.IsFocused = true;
        // The first Escape only takes the focus from the text field; the question comes with the
        // second, and a third closes it.
        host.Press(Key.Escape);
        Assert.Equal((false, false), (line.IsFocused, quit.InPlay));
        host.Press(Key.Escape);
        Assert.True(quit.InPlay);
        host.Press(Key.Escape);
        host.Run(seconds: 0.2f);
        Assert.False(quit.InPlay);
        Assert.Empty(host.Errors);
    }

    [Fact]
    public void The_ground_closes_a_frame_but_not_under_the_second_click_of_the_one_that_opened_it()
    {
        var frame = Add("Frame");
        var ground = frame.SceneObject.Get<Button>()!;
        // Both ways of opening must start the time in which the ground is deaf. A click after 0.1
        // seconds is ignored, one at 0.5 seconds closes. The second round uses the same frame, so
        // that time must begin anew with each opening.
        foreach (var open in (Action[])[() => frame.SetOn(), () => frame.SceneObject.Active = true])
        {
            open();
            host.Run(seconds: 0.1f);
            ground.Clicked.Raise();
            Assert.True(frame.InPlay);

            host.Run(seconds: 0.4f);
            ground.Clicked.Raise();
            Assert.False(frame.InPlay);
        }
    }

    [Fact]
    public void A_question_runs_one_answer_once()
    {
        var question = new PopupConfirm { isSingleton = true };
        group.Children.Add(Popup("PopupConfirm", question, out question.textTitle, "", 480, Text(out question.textDesc),
            Button(out question.buttonCancel!, "취소", height: 80), PriceButton(out question.buttonConfirm!, out question.textPrice!, "확인", height: 80)));
        var heard = "";
        // Setting the texts also opens the question; no SetOn is needed.
        question.SetTitleAndDesc("가", "나", confirmFunc: () => heard += "yes ", cancelFunc: () => heard += "no ");
        host.Run(seconds: 0.1f);
        Assert.Equal(80, question.buttonConfirm!.SceneObject.UiRect!.Size.Y);

        host.Click(question.buttonCancel!.SceneObject);
        host.Run(seconds: 0.2f);
        // New answers replace the old ones, so the "yes " of the first question can no longer be
        // heard.
        question.SetTitleAndDescAndPrice("가", "나", "200", null, confirmFunc: () => heard += "paid ");
        host.Run(seconds: 0.1f);
        // The button was built 80 high and grows to 100 to make room for the price.
        Assert.Equal(100, question.buttonConfirm.SceneObject.UiRect.Size.Y);
        host.Click(question.buttonConfirm.SceneObject);
        // A second press before the popup is gone must not pay twice. What is heard is "no " from
        // the first question and a single "paid " from the second.
        question.buttonConfirm.Clicked.Raise();
        host.Run(seconds: 0.2f);

        Assert.Equal("no paid ", heard);
        Assert.False(question.InPlay);
    }

    [Fact]
    public void Rewards_of_one_kind_show_as_their_sum()
    {
        var popup = PopupReward.Build().Need<PopupReward>();
        group.Children.Add(popup.SceneObject);
        popup.SetOn();
        // Gold comes once as a whole number and once as a double, and both count: 100 + 50 = 150,
        // and 7 + 5 = 12 for the other. The cells keep the order in which the kinds first appear.
        popup.SetRewards([new(QELReward.Type.gold, 100), new(QELReward.Type.dia, 7), new(QELReward.Type.gold, 50.0), new(QELReward.Type.dia, 5)], "");
        host.Run(seconds: 0.1f);
        Assert.Equal(["150", "12"], popup.rewardItems.Where(cell => cell.InPlay).Select(cell => cell.textCount.Text));
    }

    [Fact]
    public void A_toast_is_replaced_and_starts_its_time_anew()
    {
        var alert = new AlertUI();
        group.Children.Add(Toast(out alert.imageAlert, out alert.textAlert).With(alert).Hidden());
        alert.SceneObject.Active = true;

        alert.ShowAlert("첫째");
        host.Run(seconds: 2);
        // One character over the limit: 1024 remain, and the colour tags around them do not count.
        alert.ShowAlert(new string('가', 1025), color: new(1, 0, 0));
        host.Run(seconds: 2);
        Assert.Equal($"<color=#FF0000>{new string('가', 1024)}</color>", alert.textAlert!.Text);
        // Now 3.1 seconds have passed since the second text, and the toast has to be gone.
        host.Run(seconds: 1.1f);
        Assert.False(alert.InPlay);
    }

    [Fact]
    public void Tabs_show_one_panel_and_a_closed_one_its_lock()
    {
        var (first, second) = (new SceneObject("First") { UiRect = UiRect.Fill() }, new SceneObject("Second") { UiRect = UiRect.Fill() });
        var frame = new BaseFrame();
        // The second tab asks for a chapter that nothing in this test has cleared, so it stays
        // locked.
        group.Children.Add(Window("Frame", frame, "UI/menu-growth", "성장",
            TabBar(out var menu, new Tab("가", first), new Tab("나", second, NeedChapter: 20100)), first, second));
        frame.SetOn();
        host.Run(seconds: 0.1f);
        Assert.Equal((true, false), (first.InPlay, second.InPlay));

        host.Click(menu.tabItems[1].SceneObject);

        // A click on a locked tab still changes the panel, and the lock comes with it; going back
        // to an open tab takes the lock away.
        Assert.Equal((false, true, true), (first.InPlay, second.InPlay, menu.chapterLockPanel!.InPlay));
        host.Click(menu.tabItems[0].SceneObject);
        Assert.False(menu.chapterLockPanel.InPlay);
    }
}
