namespace Orvantis.Game;

public partial class AttributeContainer
{
    /// <summary>A beat of regeneration, with the character's object.</summary>
    public event Action<SceneObject>? eventRegenLife;
    public event Action? eventChangeLevel;
    public event Action? eventChangeExp;
    public event Action? eventChangeEquipment;

    // Never raised; kept for their subscribers.
    public event Action<AttributeContainer>? eventAddedStage { add { } remove { } }
    public event Action<AttributeContainer>? eventRemovedStage { add { } remove { } }
    public event Action? eventChangeGrade { add { } remove { } }

    /// <summary>The fixed stats were built anew.</summary>
    public event Action? eventChangeUpgrade;
    public event Action? eventChangeCharacterInfo;

    /// <summary>Current and greatest energy.</summary>
    public event Action<double, double>? eventChangeEp;
}
