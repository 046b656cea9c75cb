namespace Orvantis.Game;

/// <summary>A level of a raid to choose.</summary>
public sealed class RaidItem : Component
{
    public readonly EngineEvent<RaidItem> eventClick = new();

    public Label textDamageLevel, textState;
    public SceneObject objectBonus, imageSelected;
    public Button button;
    public int raidNum;

    public override void OnCreate() => button.Clicked.Add(OnClickButton);

    public void OnClickButton() => eventClick.Raise(this);
}

/// <summary>Whose damage it is, and how much, in a list of results.</summary>
public sealed class CharacterBattleResult : Component
{
    public Image progressBarDamage;
    public Label textDamage;
    public CharacterSimple characterSimple;
}
