/*
 * Collects name, description, mark and way of joining for a new guild and sends them to found it
 * at a price in gems. A click goes through Refusal, then a confirmation, then SetUp, and the gems
 * are subtracted only when the answer arrives. The price is shown again whenever the panel opens
 * or the gem balance changes.
 */
namespace Orvantis.Game;

/// <summary>Founds a guild for gems.</summary>
public sealed class GuildSetUpPanel : Component
{
    /// <summary>How others come in: at once, after approval, not at all.</summary>
    public enum JoinType { JoinNow, JoinApprove, JoinHidden }

    const float Width = 720;

    public GuildTextField inputGuildName, inputDesc;
    public GuildMarkPicker guildMark;
    public RadioMenu joinTypeRadioMenu;
    public Label textPrice;
    public Button buttonSetUp;
    public JoinType joinType;

    public static SceneObject Build()
    {
        var panel = new GuildSetUpPanel();
        var button = PriceButton(out panel.buttonSetUp, out panel.textPrice, "길드 설립", "Icons/gem", 264, 88);
        return Board("GuildSetUpPanel", panel,
            Well(new UiRect()).OnBoardDown(84, 216, 1112, 460),
            Column(Width,
                Row(new UiRect { Size = new(Width, 112) }, GuildMarkPicker.Build(out panel.guildMark, 112)).Centered(),
                GuildTextField.Build(out panel.inputGuildName, "길드 이름", GameConst.GuildNameLength, Width),
                GuildTextField.Build(out panel.inputDesc, "길드 소개", GameConst.GuildDescLength, Width),
                JoinChoices(out panel.joinTypeRadioMenu, Width),
                Space(height: 4),
                Row(new UiRect { Size = new(Width, 88) }, button).Centered()).Spaced(12).OnBoard(280, 240, Width, 420));
    }

    /// <summary>
    /// The index of the choice becomes a JoinType by a cast, so the captions must stand in the
    /// order of that enum. PopupGuildManageGuild uses the same row, with the menu as a child of it,
    /// and hides the row through the menu's parent.
    /// </summary>
    internal static SceneObject JoinChoices(out RadioMenu menu, float width) => Row(new UiRect { Size = new(width, 44) },
        Text("가입 방식", 16, Palette.Second).Sized(112, 44), Choices(out menu, "즉시 가입", "승인 가입", "비공개").Growing());

    public override void OnCreate()
    {
        joinTypeRadioMenu.eventSelectItem.Add(OnSelectItem);
        buttonSetUp.Clicked.Add(OnClickSetUp);
        User.instance.EventUpdateUserInfoInt += OnChangeBalance;
    }

    public override void OnEnable() => ShowPrice();

    void OnChangeBalance(string field, int value)
    {
        // Either field can decide whether the price is affordable; changes to other fields leave
        // the button as it is.
        if (field is "dia" or "cashDia")
            ShowPrice();
    }

    /// <summary>
    /// Without userInfo the comparison with null gives false, so the price shows as not affordable
    /// until the user is loaded.
    /// </summary>
    void ShowPrice() => buttonSetUp.Need<PriceLook>()
        .Show(GameConst.GuildSetUpPrice.ToStringLC("N0"), User.instance.userInfo?.allDia >= GameConst.GuildSetUpPrice);

    void OnSelectItem(int idx)
    {
        joinType = (JoinType)idx;
        AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
    }

    public void OnClickSetUp()
    {
        if (Refusal() is { } refusal)
        {
            AlertUI.instance?.ShowAlert(refusal);
            return;
        }

        // Taken before the question is asked, so the name that the player confirms is the name
        // that is sent. Mark and join type are read later, in SetUp.
        var (name, desc) = (inputGuildName.Text, inputDesc.Text);
        PopupConfirm.instance?.SetTitleAndDescAndPrice("길드 설립".LC(), LocalizeString.Format("보석을 소모하여\n[{0}] 길드를 설립하시겠습니까?".LC(), GuildTexts.Plain(name)),
            GameConst.GuildSetUpPrice.ToStringLC("N0"), TextReward.IconOf(QELReward.Type.dia), false, () => SetUp(name, desc));
    }

    /// <summary>
    /// Gems are checked first, then the name, then the description. The first refusal ends the
    /// check, so the player sees one message at a time and a later field is not marked yet.
    /// </summary>
    string? Refusal() => User.instance.userInfo.allDia < GameConst.GuildSetUpPrice ? "보석이 부족합니다.".LC()
        : inputGuildName.Refusal("길드 이름을 입력해주세요.", "길드 이름은 {0}글자 이하여야 합니다.") ?? inputDesc.Refusal("설명을 입력해주세요.", "설명은 {0}글자 이하여야 합니다.");

    void SetUp(string name, string desc)
    {
        // The join type travels as its number: 0 for JoinNow, 1 for JoinApprove, 2 for JoinHidden.
        // Reordering the enum would change what is sent.
        var body = new JSONObject { ["guildName"] = name, ["guildMarkIdx"] = guildMark.curGuildMarkIdx, ["guildDesc"] = desc, ["joinType"] = (int)joinType };
        SocialRequest.Send("/setUpGuild", body, _ =>
        {
            User.instance.userInfo.SubtractDia(GameConst.GuildSetUpPrice, "길드".LC(), "가입".LC(), "길드 설립".LC(), name, result: name);
            GuildTexts.Cheer("길드를 설립하였습니다.".LC(), 5);
        });
    }
}
