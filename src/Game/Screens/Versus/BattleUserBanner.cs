/*
 * Builds a card for one opponent and reports clicks on it. The event carries the banner itself, so
 * one listener can serve several cards and read battleUserInfo and idx from the one clicked. A
 * click does not change imageSelected; whoever listens has to show the choice.
 */
namespace Orvantis.Game;

/// <summary>An opponent to choose.</summary>
public sealed class BattleUserBanner : Component
{
    public readonly EngineEvent<BattleUserBanner> eventClickButton = new();

    public Label textRank, textPoint, textPower, textName;
    public Button? button;
    public Image imageProfile;
    public SceneObject imageSelected;
    public BattleUserInfo? battleUserInfo;
    public int idx;

    public static SceneObject Build(out BattleUserBanner banner)
    {
        // The button is made here because the component list and the banner must hold the same
        // one; OnCreate later subscribes to it through the banner.
        banner = new() { button = new() };
        return new("BattleUserBanner")
        {
            UiRect = new() { Size = new(260, 84) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/row") }, banner.button, banner],
            Children =
            [
                VersusLook.Face(out banner.imageProfile).At(12, 0, Align.Left),
                Text(out banner.textName, 18).At(72, 8, 176, 26),
                Text(out banner.textPower, 15, Palette.Value).At(72, 34, 176, 22),
                Text(out banner.textPoint, 14, Palette.Second).At(72, 56, 110, 20),
                Text(out banner.textRank, 14, Palette.Second, Align.Right).At(12, 56, 70, 20, Align.TopRight),
                Chosen().As(out banner.imageSelected).Hidden(),
            ],
        };
    }

    public override void OnCreate()
    {
        textName.Rich = false;
        imageSelected.Active = false;
        button?.Clicked.Add(OnClickButton);
    }

    /// <summary>The rest of the card belongs to whoever knows his place.</summary>
    public void SetBattleUserInfo(BattleUserInfo info)
    {
        battleUserInfo = info;
        textName.Text = info.userNickName ?? "";
        // The portrait comes from the fixed hero row, the same for each opponent, and not from
        // info.
        imageProfile.Show(CharacterIconSystem.GetSimpleIconSprite(AttributeContainer.HeroRow));
    }

    public void OnClickButton() => eventClickButton.Raise(this);
}
