/*
 * Builds the settings window in code and places its parts at fixed board coordinates. Build
 * creates the frame first, and the helpers then hand each control back through an out argument
 * into a field of that frame, so the binding and refreshing code relies on Build having run. The
 * child popups are built along with the window and hang under it. SpreadFoot is the part that runs
 * later: it fits the row of links to the number that show.
 */
namespace Orvantis.Game;

public sealed partial class SettingFrame
{
    /// <summary>
    /// LineValue is where the value of an account line begins; RefreshButtons counts from it too
    /// when it makes room for the logo. FootWidth spans both wells, from 84 to 646 + 550 = 1196.
    /// </summary>
    const float LineValue = 126, FootWidth = 1112;

    /// <summary>
    /// Set at the end of the layout in Build and read by SpreadFoot, which therefore can't run
    /// earlier.
    /// </summary>
    SceneObject foot;

    public static SceneObject Build()
    {
        // The frame has to exist before the window, since the out arguments below write straight
        // into its fields.
        var frame = new SettingFrame();
        var window = Window("SettingFrame", frame, "Icons/menu-settings", "설정",
            HeadButtons(Text(out frame.serverTimeText, 16, Palette.Second, ink: true), Button(out frame.buttonPowerSaving, "절전 모드")),
            Well(new()).OnBoardDown(84, 160, 549, 452),
            Well(new()).OnBoardDown(646, 160, 550, 452),

            Text("음악", 17).OnBoard(104, 182, 108, 36),
            Slider(out frame.musicSlider).OnBoard(216, 178, 396, 44),
            Text("효과음", 17).OnBoard(104, 238, 108, 36),
            Slider(out frame.soundSlider).OnBoard(216, 234, 396, 44),
            Text("프레임", 17).OnBoard(104, 294, 108, 36),
            Choices(out frame.fpsTypeRadioMenu, "낮음", "보통", "높음").OnBoard(216, 290, 396, 44),
            Switch(out frame.toggleDamageText, out _, "전투 텍스트", 0, 0),
            Switch(out frame.toggleFx, out _, "전투 이펙트", 1, 0),
            Switch(out frame.toggleHittedAuto, out _, "피격 시 자동전투", 0, 1),
            Switch(out frame.toggleAutoPowerSaving, out frame.textAutoPowerSaving, "", 1, 1),
            Switch(out frame.toggleAdPushAgree, out _, "광고성 푸시 알림", 0, 2),
            Switch(out frame.toggleNightPushAgree, out _, "야간 푸시 알림", 1, 2),

            Line("계정 번호", out frame.textUserId, 174, Button(out frame.buttonCopyUserId, "복사", width: 128)),
            Line("닉네임", out frame.textNickname, 250, Button(out frame.buttonChangeNickname, "변경", width: 128)),
            Line("이메일", out frame.textEmail, 326, Button(out frame.buttonEmail, "등록", width: 128)),
            Line("로그인", out frame.loginAccountTypeText, 402, Button(out frame.buttonLogout, out frame.buttonLogoutText, "계정 연동", ButtonKind.Aim, width: 128))
                .Under(Picture(out frame.loginAccountTypeImage, "", 30).At(LineValue, 0, Align.Left)),
            Text("언어", 15, Palette.Second).OnBoard(676, 496, 106, 36),
            Dropdown(out frame.buttonLanguage, out frame.textLanguage).OnBoard(788, 492, 382, 44),
            Text("버전", 15, Palette.Second).OnBoard(676, 554, 106, 36),
            Text(out frame.textVersion, 17).OnBoard(786, 554, 250, 36),
            Button(out frame.buttonAccount, "계정 이전", width: 128).OnBoard(1042, 550),

            Row(UiRect.OnBoard(84, 624, FootWidth, 48, Align.BottomLeft),
                Foot(out frame.buttonGame, "이용약관"),
                Foot(out frame.buttonPrivacy, "개인정보 처리방침"),
                Foot(out frame.buttonGdpr, "광고 개인정보 설정"),
                Foot(out frame.buttonContactUs, "문의하기"),
                Foot(out frame.buttonReview, "리뷰 남기기"),
                Foot(out frame.buttonCafe, "Facebook"),
                Foot(out frame.buttonHelp, "도움말"),
                Foot(out frame.buttonAccountRemoval, "계정 삭제"),
                Foot(out frame.buttonAccountRemovalForGDPR, "계정 삭제")).Centered().As(out frame.foot));

        // Each popup hands back its frame as well, which the handlers in BindButtons switch on.
        return window.Under(
            ChangeNicknameFrame.Build(out frame.changeNicknameFrame),
            EmailFrame.Build(out frame.emailFrame),
            AccountFrame.Build(out frame.accountFrame),
            PopupLanguage.Build(out frame.popupLanguage),
            Help(out frame.popupHelp),
            PopupIngameLoginMenu.Build(out frame.popupIngameLoginMenu),
            PopupAccountRemoval.Build(out frame.popupAccountRemoval),
            PopupGDPRAccountRemoval.Build(out frame.popupGDPRAccountRemoval));
    }

    /// <summary>
    /// No width is given here, because SpreadFoot sets it once it is known which links show.
    /// </summary>
    static SceneObject Foot(out Button button, string text) => Button(out button, text, height: 46);

    /// <summary>Few links don't grow into bars.</summary>
    void SpreadFoot()
    {
        const float widest = 272, gap = 12;
        var count = foot.Children.Count(static link => link.Active);
        // Six links get (1112 - 60) / 6, about 175 each. Three would get about 363 and are held at
        // 272. With none the float division gives infinity, and the cap still yields 272. Hidden
        // links are sized too, which does no harm, as each refresh computes the widths again.
        foreach (var link in foot.Children)
            link.UiRect!.Size = link.UiRect.Size with { X = MathF.Min(widest, (FootWidth - gap * (count - 1)) / count) };
    }

    static SceneObject Switch(out Toggle toggle, out Label text, string caption, int column, int row)
    {
        var made = Toggle(out toggle).At(10, 0, Align.Right);
        // A switch without a caption gets a label that the caller has to fill through text. Build
        // keeps that label only for automatic power saving and discards the others.
        var label = caption.Length > 0 ? Text(caption, 17) : Text(out _, 17);
        text = label.Need<Label>();
        text.Wrap = true;
        // The label is a child of the toggle and is placed from its left edge: it starts at -158,
        // is 150 wide and so ends 8 before the toggle.
        made.Children.Add(label.Named("Label").In(UiRect.At(-158, 0, 150, 44, Align.Left)));
        // Columns start at 98 and 362, which leaves 8 between plates of 256. Rows start at 360,
        // 440 and 520, so the third ends at 588, inside the well that ends at 612. A fourth would
        // not fit.
        return Plate("UI/row").OnBoard(98 + 264 * column, 360 + 80 * row, 256, 68).Under(made);
    }

    static SceneObject Line(string caption, out Label value, float y, SceneObject button) =>
        Plate("UI/row").OnBoard(660, y, 522, 64).Under(
            Text(caption, 15, Palette.Second).At(16, 0, 106, 36, Align.Left),
            Text(out value, 17).At(LineValue, 0, 246, 36, Align.Left),
            button.At(12, 0, Align.Right));

    static SceneObject Help(out BaseFrame popup)
    {
        // A plain BaseFrame is enough, as the help has no logic of its own; its button goes into
        // the frame's own buttonConfirm.
        popup = new();
        var text = Paragraph(out _, 17).With(new ZvLocaleTMPQel
        {
            idStr = "영웅은 혼자서 싸웁니다. 처치할 때마다 골드를 얻습니다.\n골드로 능력치를 올리고, 장비와 초능력을 강화하세요.\n목표 수만큼 처치하면 다음 스테이지로 이동합니다.\n게임을 꺼 두어도 오프라인 보상이 쌓입니다.\n\n이동: WASD 또는 방향키\n대시: 스페이스\n초능력: 1 ~ 7\n닫기: Esc\n전체 화면: F11",
        });
        return Popup("PopupHelp", popup, "도움말", 660, text, Button(out popup.buttonConfirm!, "확인", ButtonKind.Aim, height: 60));
    }
}
