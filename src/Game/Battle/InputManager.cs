/*
 * Gathers movement and button presses from keys and the pad for the heroes to read. Each frame
 * settles the buttons, then reads the keys or lets them go, and last keeps the time of standing
 * still; the fixed step calls See on the same buttons. LevelManager presses the skill buttons
 * through SkillButtons too.
 */
namespace Orvantis.Game;

/// <summary>What the player wants of his hero: a way to go and seven skills.</summary>
public sealed partial class InputManager : Component
{
    public static InputManager? Instance;

    /// <summary>
    /// The index is that of SkillButtons, so both must keep the same order and length.
    /// </summary>
    static readonly Key[] skillKeys = [Key.D1, Key.D2, Key.D3, Key.D4, Key.D5, Key.D6, Key.D7];

    /// <summary>Heroes with the same id listen to it.</summary>
    public string PlayerID = "Player1";
    /// <summary>
    /// When false, neither keys nor pad set the movement.
    /// </summary>
    public bool InputDetectionActive = true;
    public bool IsMobile;

    /// <summary>Seconds of game time since the last wish to move.</summary>
    public float timeForZeroMovment;
    public Vector2 PrimaryMovement, SecondaryMovement, LastNonNullPrimaryMovement;

    /// <summary>
    /// True from the first reading of keys until LetGo, which therefore runs once and not in every
    /// blocked frame.
    /// </summary>
    bool keysSteer;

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

    [AtLoad]
    static void StaticInit() => Instance = null;

    public override void OnCreate() => Instance = this;

    public override void OnFrame()
    {
        // Settled before the keys are read, so a press of this frame is not settled until the next
        // one.
        DashButton.Settle();
        foreach (var button in SkillButtons)
            button.Settle();
        if (InputDetectionActive && InputSystem.canInputCheatKey())
            ReadKeys();
        else if (keysSteer)
            LetGo();

        // The last direction outlives a stop, since it is written only while there is movement.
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

    /// <summary>A window opened or the player writes: keys that are still down no longer count.</summary>
    void LetGo()
    {
        keysSteer = false;
        PrimaryMovement = default;
        // Only held buttons get an up, so no release comes without a press.
        foreach (var button in SkillButtons.Append(DashButton))
            if (button.IsHeld)
                button.TriggerButtonUp();
    }

    void ReadKeys()
    {
        keysSteer = true;
        // While a finger is on the pad its movement stands; otherwise the keys would overwrite it
        // each frame, with zero when none is down.
        if (PadComponent.instance is not { isPointerDown: true })
            SetKeyMovement();

        Read(DashButton, Key.Space);
        for (var i = 0; i < skillKeys.Length; i++)
            Read(SkillButtons[i], skillKeys[i]);
    }

    public void SetKeyMovement()
    {
        var way = new Vector2(Axis(Key.A, Key.Left, Key.D, Key.Right), Axis(Key.S, Key.Down, Key.W, Key.Up));
        // W and D together give (1, 1), cut to about (0.71, 0.71), so a slant is no faster than a
        // straight way. The pad is given the uncut way.
        PrimaryMovement = way.LengthSquared() > 1 ? Vector2.Normalize(way) : way;
        PadComponent.instance?.SetPadInPosition(PadComponent.Push * way.X, PadComponent.Push * way.Y);
    }

    /// <summary>
    /// Two keys for one side count once, and opposite sides cancel out to 0.
    /// </summary>
    static float Axis(Key less, Key lessToo, Key more, Key moreToo) =>
        (Input.Held(more) || Input.Held(moreToo) ? 1 : 0) - (Input.Held(less) || Input.Held(lessToo) ? 1 : 0);

    static void Read(InputButton button, Key key)
    {
        if (Input.Pressed(key))
            button.TriggerButtonDown();
        else if (Input.Released(key))
            button.TriggerButtonUp();
    }
}
