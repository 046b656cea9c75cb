namespace Orvantis.Game;

/// <summary>One step: a control that shows through the dark, or only a line of text.</summary>
public sealed class GuideItem
{
    /// <summary>Real seconds before the step shows, and after its button was pressed.</summary>
    public float preDelay, postDelay;
    public SceneObject? maskTarget, maskTarget2;
    public Edges maskPading, maskPading2;

    /// <summary>The frame surrounds it and hands taps on to its button.</summary>
    public SceneObject? buttonTarget;
    public Edges buttonPading;

    /// <summary>The step is done while this object shows, the button has this picture, or that buff lasts.</summary>
    public SceneObject? checkOpenedObject;
    public Sprite? checkButtonImageSprite;
    public string checkBuff = "";

    /// <summary>The step is done for good once the player has made this choice, either way, and waits while a window covers its button.</summary>
    public string checkPreference = "";

    /// <summary>A press of the button calls for another look at the steps.</summary>
    public bool checkButtonPress;

    /// <summary>{0} of {1} is the quest's count; {2} of {3} what it takes.</summary>
    public string targetText = "";
    public Sprite? targetMonster, targetMaterial;
}

/// <summary>The way through one main quest.</summary>
public sealed class GuideComponent
{
    public string uniqueId = "";
    public GuideItem[] guideItems = [];

    /// <summary>The first shows while the steps do not apply yet; the lesson in steering needs two more.</summary>
    public GuideItem[] progressItem = [];

    /// <summary>Before each look at the steps: takes away what stands between them and the player.</summary>
    public Action? clearWay;

    /// <summary>At the goal, points at the reward.</summary>
    public bool showCompleteGuide;
}

/// <summary>A list that knows which of its rows a new player should use, and with which button.</summary>
public interface IGuidedList
{
    (Component Row, Button Button)? Guided { get; }
}
