namespace Orvantis.Game;

/// <summary>A card of one side of a versus battle; whoever shows it fills it.</summary>
public sealed class BattlePVPUI : Component
{
    public CharacterSimple baseCharacter;
    public Button button;
    public Label textRank, textName, textPoint, textPower;
    public SceneObject imageSelected;
    public int idx;
    public BattleUserInfo? currentInfo;

    public override void OnCreate() => imageSelected.Active = false;
    public override void OnDestroy() => currentInfo = null;

    public BattleUserInfo? GetBattleUserInfo() => currentInfo;

    /// <summary>Versus battles cost no ticket.</summary>
    public void SetBattleTicket(int count) { }
}
