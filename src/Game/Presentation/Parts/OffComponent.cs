namespace Orvantis.Game;

/// <summary>A box with a line of help; its animator changes the text and takes the box away.</summary>
public sealed class OffComponent : Component
{
    const float ChangeTime = 0.25f;

    public Animator animator;

    /// <summary>Sends the box away at the end of the frame.</summary>
    public bool reserveOffTrigger;
    public Label? guideText;

    public override void OnCreate() => guideText = SceneObject.GetBelow<Label>();
    public override void OnDisable() => guideText?.Text = "";

    public void SetGuideText(string str)
    {
        if (guideText is not { } label)
            return;

        if (label.Text.Length == 0)
            label.Text = str;
        else
        {
            animator.Fire("ChangeText");
            Run(Change(label, str));
        }
    }

    public override void OnLateFrame()
    {
        if (!reserveOffTrigger)
            return;

        reserveOffTrigger = false;
        animator.Fire("Off");
    }

    public void SetOff() => SceneObject.Active = false;

    static IEnumerator<Wait> Change(Label label, string text)
    {
        yield return Wait.RealSeconds(ChangeTime);
        label.Text = text;
    }
}
