/*
 * Builds the boards of both quantum jumps and fills the panel's fields with their widgets. The
 * public Build makes a chooser that hands each kind its own badge, and the private one builds the
 * board for a type. Both boards share the hero and the next-level part; the first kind adds the
 * failure gauge, the second a cover for players below its unlock level.
 */
namespace Orvantis.Game;

public sealed partial class CharacterQuantumJumpPanel
{
    /// <summary>
    /// Shared by the hero, the next-level part and the cover, so that they start at the same
    /// height.
    /// </summary>
    const float Top = 217;

    /// <summary>Both kinds, and what chooses between them.</summary>
    public static SceneObject Build(NoticeChild badge) => GrowthBoard.Choosing(badge,
        ("퀀텀 점프", first => Build(JumpType.quantumJump, first)), ("퀀텀 점프2", second => Build(JumpType.quantumJump2, second)));

    static SceneObject Build(JumpType type, NoticeChild badge)
    {
        // The type is set on the panel first, as the choices below and the panel's own behaviour
        // hang on it.
        var panel = new CharacterQuantumJumpPanel { jumpType = type, noticeChild = badge };
        var hero = GrowthBoard.Hero(Top, out panel.textLevel, out panel.characterImgObj,
            CharacterUpgradePanel.Sparks(16, 2, 0.24f).In(new() { AnchoredPosition = new(0, -10) }).As(out panel.fxTry),
            CharacterUpgradePanel.Sparks(50, 3.2f, 0.36f).In(new() { AnchoredPosition = new(0, -10) }).As(out panel.fxSuccess));
        // Only the first kind gets the gauge. For the second, the gauge's image, text and lock
        // stay unset, so code that uses them must look at jumpType first.
        if (type == JumpType.quantumJump)
            hero.Children.Add(Points(panel).At(0, 18, 316, 30, Align.Bottom));

        // The two buttons and the gap take 240 + 20 + 280 = 540 of the row's 700. Only the jump
        // button carries panel.hold and the notice icon.
        var next = GrowthBoard.Next(Top, out panel.preview,
            Text(out panel.textQuantumJumpRate, 20, Palette.Psi, Align.Center, ink: true).In(UiRect.At(0, 118, 500, 32, Align.Bottom)),
            Row(UiRect.At(0, 20, 700, 80, Align.Bottom),
                PriceButton(out panel.buttonRateUp, out panel.textRateUpPrice, "확률 증가", "UI/stone-power", 240, 80),
                PriceButton(out panel.buttonQuantumJump, out panel.textPrice, "점프", "UI/coin-quantum", 280, 80).With(panel.hold)
                    .WithBadge(out panel.iconNoticeButton)).Spaced(20).Centered());
        panel.baseFrame = next;
        var board = Board("QuantumJumpPanel", panel, hero, next);
        // Added after the hero and the next-level part, which it covers. Only quantumJump2 has an
        // objectLock; for the first kind the field stays unset.
        if (type == JumpType.quantumJump2)
            board.Children.Add(Closed().OnBoardDown(84, Top, 1112, 458).As(out panel.objectLock));
        return board;
    }

    /// <summary>They fill with failures from a high level on.</summary>
    static SceneObject Points(CharacterQuantumJumpPanel panel)
    {
        var gauge = Gauge(out panel.imageGaugeQuantumPoint, out panel.textQuantumPoint, 316, 24, GaugeColor.Sun);
        // Fills the gauge's whole width as part of the lock, so it goes away together with it.
        var from = Text(out var level, 13, Palette.Value, Align.Center, ink: true).Filling();
        level.Text = LocalizeString.Format("실패 보상 Lv.{0}부터".LC(), GameConst.QuanumPointUnlockLevel);
        // The lock lies on the gauge and has a button, so that a press can bring up the Reason.
        // Label and Reason both read QuanumPointUnlockLevel, so they change together.
        return gauge.Under(new SceneObject("Lock")
        {
            Components =
            [
                new Image { Sprite = Assets.Get<Sprite>("UI/pill"), Color = Palette.Ink }, new Button { ShowsState = false },
                new Reason
                {
                    tell = static () => LocalizeString.Format(
                        "Lv.{0}부터는 실패할 때마다 점수가 쌓이고, 가득 차면 다음 점프가 무료로 반드시 성공합니다.".LC(), GameConst.QuanumPointUnlockLevel),
                },
            ],
            Children = [Picture("UI/lock", 26).At(8, 0, Align.Left), from],
        }.Filling().As(out panel.objectLockForQuantumPoint));
    }

    /// <summary>
    /// The level in the text comes from QuanumJump2UnlockLevel. The panel image is slightly
    /// see-through, at 0.92, so the board still shows faintly behind it.
    /// </summary>
    static SceneObject Closed()
    {
        var text = Text(out var label, 20, Palette.Main, Align.Center, ink: true).In(new() { Size = new(700, 32), AnchoredPosition = new(0, -28) });
        label.Text = LocalizeString.Format("퀀텀 점프 <color=#ff0000>Lv.{0}</color> 이상".LC(), GameConst.QuanumJump2UnlockLevel);
        return new("Lock")
        {
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel"), Color = new(1, 1, 1, 0.92f) }],
            Children = [Picture("UI/lock", 44).In(new() { Size = new(44), AnchoredPosition = new(0, 14) }), text],
        };
    }
}
