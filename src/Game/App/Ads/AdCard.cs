/*
 * Plays the game's own advertisement full screen: a random figure with its text, a countdown and a
 * skip button. Show stores the two callbacks and activates the card; OnFrame counts remain down in
 * real time, calls earned once when it reaches zero, and closes the card a second later or on
 * Escape. Close runs closed, whether or not the reward was earned, and raises an invisible shield
 * for a moment. The same card object serves one showing after another, so Show resets what the
 * last one changed.
 */
namespace Orvantis.Game;

/// <summary>The card that an advertisement is shown on, with the seconds that are left.</summary>
public sealed class AdCard : Component
{
    /// <summary>Seconds until the reward, and from then on until it goes by itself.</summary>
    const float Length = 5, Thanks = 1;

    /// <summary>A click on its button that comes too late must not hit what lay below, nor a back key close it.</summary>
    const double Shielded = 0.4;

    static readonly (string Figure, string Text)[] cards =
    [
        ("slime:FFE6F2 FF8FBE C23A92 FFF08A", "말랑말랑 슬라임 젤리\n오늘도 한 입!"),
        ("cube-golem", "튼튼 골렘 이사\n무엇이든 옮겨 드립니다."),
        ("mimic", "미믹 금고\n손만 조심하세요."),
        ("poltergeist", "유령 전등\n밤새 꺼지지 않습니다."),
    ];

    [Manager]
    public static AdCard? instance;

    public SceneObject card, shield;
    public SkeletonView figure;
    public Label textMessage, textRemain;
    public Button buttonSkip;
    public Label textSkip;

    Action? earned, closed;
    /// <summary>
    /// Seconds to the reward; below zero it measures the time since then, down to -Thanks.
    /// </summary>
    float remain;
    double closedAt;

    public static SceneObject Build()
    {
        var ad = new AdCard { figure = new() };
        return new SceneObject("AdCanvas")
        {
            Components = [new Canvas { Order = GameCanvas.OverlayOrder + 10 }, ad],
            Children =
            [
                new SceneObject("AdCard")
                {
                    UiRect = UiRect.Fill(),
                    Active = false,
                    Components = [new Image { Color = Palette.Ink }],
                    Children =
                    [
                        TitlePicture.Backdrop(),
                        new("Figure") { UiRect = UiRect.OnBoard(640, 470, 0, 0), LocalScale = new(2, 2, 1), Components = [ad.figure] },
                        Text(out ad.textMessage, 32, align: Align.Center, ink: true).OnBoard(240, 510, 800, 110),
                        Text("광고", 15, Palette.Second, ink: true).OnBoard(24, 20, 200, 30, Align.TopLeft),
                        Text(out ad.textRemain, 24, Palette.Value, Align.Right, ink: true).OnBoard(900, 20, 180, 44, Align.TopRight),
                        Button(out ad.buttonSkip, out ad.textSkip, "건너뛰기", width: 150).OnBoard(1106, 20, Align.TopRight),
                    ],
                }.As(out ad.card),
                new SceneObject("Shield") { UiRect = UiRect.Fill(), Active = false, Components = [new Image { Color = Color.Clear }] }.As(out ad.shield),
            ],
        };
    }

    public override void OnCreate() => buttonSkip.Clicked.Add(Close);

    public void Show(Action earned, Action closed)
    {
        (this.earned, this.closed, remain) = (earned, closed, Length);
        var (name, message) = cards[Chance.Range(0, cards.Length)];
        figure.Data = Assets.Get<SkeletonData>("Rig/" + name);
        figure.Play("idle", loop: true);
        textMessage.Text = message.LC();
        // The last showing may have left the closing text here.
        textSkip.Text = "건너뛰기".LC();
        card.Active = true;
    }

    public override void OnFrame()
    {
        // Stands before the card check, since the shield goes up just as the card is hidden.
        if (shield.Active && Clock.RealNow - closedAt > Shielded)
            shield.Active = false;
        if (!card.Active)
            return;

        // Read before the subtraction, so the frame that crosses zero still falls through to
        // earned: 0.01 less a frame of 0.016 gives -0.006 and pays, and the next frame takes the
        // branch below. Even a very long frame pays before it can close.
        var isEarned = remain <= 0;
        remain -= Clock.RealDelta;
        if (isEarned)
        {
            // The back key of the game rests meanwhile.
            if (remain <= -Thanks || Input.Pressed(Key.Escape))
                Close();
            return;
        }
        if (remain > 0)
        {
            // Rounded up, so 4.2 shows 5 and 0.1 still shows 1.
            textRemain.Text = string.Format("{0}초".LC(), (int)MathF.Ceiling(remain));
            return;
        }
        textRemain.Text = "보상 획득".LC();
        textSkip.Text = "닫기".LC();
        earned?.Invoke();
    }

    /// <summary>
    /// The skip button can call this before earned has run; the caller then gets closed alone.
    /// </summary>
    void Close()
    {
        (card.Active, shield.Active, closedAt) = (false, true, Clock.RealNow);
        closed?.Invoke();
    }
}
