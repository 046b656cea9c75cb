namespace Orvantis.Game;

// Who steers him.
public partial class Character
{
    /// <summary>0 by hand, 1 by itself, 2 casting alone.</summary>
    public int autoType;
    public Vector3 CameraDirection { get; private set; }

    public virtual void SetInputManager()
    {
        if (CharacterType == CharacterTypes.AI)
            LinkedInputManager = null;
        else if (PlayerID != "")
            LinkedInputManager = Scene.All<InputManager>().LastOrDefault(input => input.PlayerID == PlayerID);
        UpdateInputManagersInAbilities();
    }

    public virtual void SetInputManager(InputManager? inputManager)
    {
        LinkedInputManager = inputManager;
        UpdateInputManagersInAbilities();
    }

    protected virtual void UpdateInputManagersInAbilities()
    {
        foreach (var ability in abilities)
            ability.SetInputManager(LinkedInputManager);
    }

    public virtual void ResetInput()
    {
        foreach (var ability in abilities)
            ability.ResetInput();
    }

    public virtual void SetPlayerID(string id)
    {
        PlayerID = id;
        SetInputManager();
    }

    public virtual void SetCameraDirection(Vector3 direction) => CameraDirection = direction;

    public virtual void FlipAllAbilities()
    {
        foreach (var ability in abilities)
            if (ability.Enabled)
                ability.Flip();
    }

    /// <summary>Which parts of the hero's mind are awake; each tells by itself.</summary>
    public void SetAuto(int value)
    {
        autoType = value;
        if (value >= 1)
            LevelManager.Instance?.SetPauseState(false);

        _characterMovement?.SetInputManager(value == 0 ? LinkedInputManager : null);
        foreach (var component in SceneObject.Components)
            if (component is IAutoPart part)
                component.Enabled = value == 1 || value != 0 && part.WorksInSemiAuto;
        if (Get<Walker>() is { } walker)
            walker.Enabled = value != 0;
        if (CharacterBrain is { } brain)
            brain.Enabled = value != 0;
    }
}

/// <summary>A part of a hero's mind that rests while the player steers.</summary>
public interface IAutoPart
{
    /// <summary>Also while the player walks and only the skills go by themselves.</summary>
    bool WorksInSemiAuto { get; }
}
