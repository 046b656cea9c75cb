namespace Orvantis.Game;

/// <summary>The button of one skill slot.</summary>
public partial class SkillButton : Component
{
    public Image icon;
    public Image imageFrame;
    public Sprite? spriteFrameNormal;
    public Button button;

    /// <summary>Falls while the skill cools down.</summary>
    public Image gaugeRemainCoolTime;
    public Label? textRemainCoolTime;
    public Label textEp;

    /// <summary>0 to 6; 6 is the satellite.</summary>
    public int skillEquippedIdx;

    /// <summary>Belongs to another player's profile, and never cools down.</summary>
    public bool forOtherUserInfo;
    public bool isButtonPressed;
}
