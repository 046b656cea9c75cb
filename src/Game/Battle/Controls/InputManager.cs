namespace Orvantis.Game;

/// <summary>What the player wants of his hero: a way to go and seven skills.</summary>
public sealed partial class InputManager : Component
{
    [Manager]
    public static InputManager? Instance;

    static readonly Key[] skillKeys = [Key.D1, Key.D2, Key.D3, Key.D4, Key.D5, Key.D6, Key.D7];

    /// <summary>Screen units that the ring's knob shows of a held key.</summary>
    const float KnobByKey = 22;

    /// <summary>The dash, then the skills.</summary>
    readonly bool[] heldByKey = new bool[1 + 7];

    /// <summary>Heroes with the same id listen to it.</summary>
    public string PlayerID = "Player1";
    public bool InputDetectionActive = true;

    /// <summary>Seconds of game time since the last wish to move.</summary>
    public float timeForZeroMovment;
    public Vector2 PrimaryMovement, SecondaryMovement, LastNonNullPrimaryMovement;

    public InputButton DashButton { get; } = new();
    public InputButton Skill1Button => SkillButtons[0];
    public InputButton Skill2Button => SkillButtons[1];
    public InputButton Skill3Button => SkillButtons[2];
    public InputButton Skill4Button => SkillButtons[3];
    public InputButton Skill5Button => SkillButtons[4];
    public InputButton Skill6Button => SkillButtons[5];
    public InputButton Skill7Button => SkillButtons[6];

    /// <summary>In the order of the skill slots.</summary>
    public InputButton[] SkillButtons { get; } = [new(), new(), new(), new(), new(), new(), new()];

    public override void OnFrame()
    {
        DashButton.Settle();
        foreach (var button in SkillButtons)
            button.Settle();
        if (InputDetectionActive)
            ReadKeys(InputSystem.canInputCheatKey());

        if (PrimaryMovement == default)
            timeForZeroMovment += Clock.Delta;
        else
            (timeForZeroMovment, LastNonNullPrimaryMovement) = (0, PrimaryMovement);
    }

    public override void OnFixedStep()
    {
        DashButton.See();
        foreach (var button in SkillButtons)
            button.See();
    }

    /// <summary>From the ring under the thumb; 1 is full speed.</summary>
    public void SetPadMovement(Vector2 movement)
    {
        if (InputDetectionActive)
            PrimaryMovement = movement;
    }

    /// <summary>Who writes to others or looks at a screen does not move his hero; what he held he lets go.</summary>
    void ReadKeys(bool mayPlay)
    {
        if (PadComponent.instance is not { isPointerDown: true })
        {
            if (mayPlay)
                SetKeyMovement();
            else
                PrimaryMovement = default;
        }
        Read(DashButton, Key.Space, mayPlay, 0);
        for (var i = 0; i < skillKeys.Length; i++)
            Read(SkillButtons[i], skillKeys[i], mayPlay, i + 1);
    }

    public void SetKeyMovement()
    {
        var way = new Vector2(Axis(Key.A, Key.Left, Key.D, Key.Right), Axis(Key.S, Key.Down, Key.W, Key.Up));
        PrimaryMovement = way.LengthSquared() > 1 ? Vector2.Normalize(way) : way;
        if (way != default)
            GuideManager.instance?.OnPadTouched();
        PadComponent.instance?.SetPadInPosition(way.X * KnobByKey, way.Y * KnobByKey);
    }

    static float Axis(Key less, Key lessToo, Key more, Key moreToo) =>
        (Input.Held(more) || Input.Held(moreToo) ? 1 : 0) - (Input.Held(less) || Input.Held(lessToo) ? 1 : 0);

    void Read(InputButton button, Key key, bool mayPlay, int place)
    {
        if (mayPlay && Input.Pressed(key))
        {
            heldByKey[place] = button.IsWanted = true;
            button.TriggerButtonDown();
        }
        else if (heldByKey[place] && (!mayPlay || !Input.Held(key)))
        {
            heldByKey[place] = false;
            button.TriggerButtonUp();
        }
    }
}
