/*
 * Lays out the guild management popup with the controls for every rank at once: mark and picture,
 * texts, fields, join choices and the three buttons. Nothing is hidden here; SetGuildInfo later
 * switches each part on or off by the player's rank.
 */
namespace Orvantis.Game;

public sealed partial class PopupGuildManageGuild
{
    /// <summary>
    /// Inner leaves 48 of Outer, which is 24 on each side when the column is centred.
    /// </summary>
    const float Outer = 680, Inner = 632, Lowest = 360;

    public static SceneObject Build()
    {
        var popup = new PopupGuildManageGuild();
        var made = Popup("PopupGuildManageGuild", popup, "길드 관리", Outer,
            Column(Inner,
                Row(new UiRect { Size = new(Inner, 108) },
                    GuildMarkPicker.Build(out popup.guildMark), Picture(out popup.imageGuild, "UI/menu-guild", 96),
                    Column(new UiRect { Size = new(100, 108), Grow = 1 },
                        Text(out popup.textGuildName, 22, ink: true),
                        Text(out popup.textLevel, 17, Palette.Value),
                        Text(out popup.textMasterName, 16),
                        Text(out popup.textHumanNum, 16)).Spaced(2)).Spaced(20),
                GuildTextField.Build(out popup.inputGuildName, "길드 이름", GameConst.GuildNameLength, Inner),
                GuildTextField.Build(out popup.inputDesc, "길드 소개", GameConst.GuildDescLength, Inner),
                GuildTextField.Build(out popup.inputNotice, "공지 사항", GameConst.GuildNoticeLength, Inner),
                GuildSetUpPanel.JoinChoices(out popup.joinTypeRadioMenu, Inner)).Spaced(10).Growing(),
            Button(out popup.buttonOut, "길드 탈퇴", height: 60),
            Button(out popup.buttonDestroy, "길드 해체", height: 60),
            Button(out popup.buttonSave, "저장", ButtonKind.Aim, height: 60));
        // An ordinary member sees neither the fields nor the join choices, so the frame gets a
        // least height to keep it from shrinking around the few texts. It is looked up by name:
        // Popup has to make a child called "Frame".
        made.Find("Frame")!.UiRect!.MinSize = new(Outer, Lowest);
        return made;
    }
}
