namespace Orvantis.Game;

// For whoever tries things out in a scene of his own; the game does without them.

/// <summary>Its button switches an object on and off; without one it stops the game and lets it go on.</summary>
public sealed class TestComponent : Component
{
    public enum Type { Type1, Type2 }

    public Type type;
    public Button? button1, button2, toggleButton;
    public SceneObject? toggleObject;

    public override void OnCreate() => toggleButton?.Clicked.Add(OnClickToggle);
    public override void OnDestroy() => toggleButton?.Clicked.Clear();

    public void OnClickToggle()
    {
        if (toggleObject is not null)
            toggleObject.Active = !toggleObject.Active;
        else if (Clock.Scale != 0)
            Clock.Scale = 0;
        else
            GameManager.Instance.RefreshGameTimeScale();
    }
}

/// <summary>A thing of the field that flashes when it is tapped.</summary>
public sealed class CompTest : Component
{
    public override void OnStart() => SceneObject.compOrAdd<Body>().Kind = BodyKind.Driven;

    public override void OnFrame()
    {
        if (Input.PointerPressed() && Camera.Main?.ToWorld(Input.Pointer.AtZ()) is { } place && Get<Collider>()?.Contains(place.XY()) == true)
            SceneObject.DOSparkle(0.5f, 1.15f, ease: Ease.OutCubic);
    }
}

/// <summary>Tells what a die has thrown.</summary>
public sealed class DiceTest : Component
{
    public Dice dice;
    public Label diceNum;

    public override void OnStart() => dice.eventDiceRollEnd.Add(OnDiceRolled);

    public void OnDiceRolled(int num) => diceNum.Text = num.ToString();
}

// Names that a scene may carry; there is nothing behind them yet.

public sealed class P2DRaycastRecvTest : Component;

public sealed class BallShadow : Component;

public sealed class ShakeCamera : Component
{
    public float amount, duration;
}

public sealed class MoveScenario : Component;

public sealed class StoryScene : Component
{
    public static StoryScene? Instance;
}

public sealed class LuaBehavior : Component;

public sealed class TransparentBackgroundScreenshotRecorder : Component;
