namespace Orvantis.Game;

// Bubbles over characters, from a pool each.
public sealed partial class VfxUtil
{
    const float OverHead = 0.75f;

    public ZvObjectPool? speechBubbleUIPool, speechBubbleWarningPool, tooltipBubblePool;

    /// <summary>What the hero has to say to his player just now.</summary>
    internal SpeechBubbleUI? Advice => speechBubbleWarningPool?.ObjectList.Find(static bubble => bubble.InPlay)?.Get<SpeechBubbleUI>();

    /// <summary>At a place of the screen, until it is told what to follow.</summary>
    public SpeechBubbleUI? ShowTooltipBubble(string text, Vector3 position, float dur)
    {
        tooltipBubblePool ??= PoolOf(hasButton: false, TooltipUI.instance?.SceneObject.Parent);
        if (!tooltipBubblePool.TryGetNextObject(out var shown) || shown.Get<SpeechBubbleUI>() is not { } bubble)
            return null;

        (shown.Position, shown.SiblingIndex) = (position, int.MaxValue);
        shown.DOSparkle(0.3f, 1.2f, targetFlashAmount: 0.7f, ignoreTimeScale: true, maxScale: 1.5f);
        bubble.ShowText(text, 5, SpeechBubbleUITextAniMode.GrowBubble, dur, null, ignoreTimeScale: true);
        AudioClips.PlayForUI(AudioClips.Instance?.tooltipSound);
        return bubble;
    }

    public SpeechBubbleUI? ShowSpeechBubble(Character character, string str, float speed, float showDuration, Action? completeCallback) =>
        Say(speechBubbleUIPool ??= PoolOf(hasButton: false), character, str, null, null, speed, showDuration, completeCallback);

    /// <summary>With a button that leads to that stage, or runs the action.</summary>
    public SpeechBubbleUI? ShowSpeechMoveButtonBubble(
        Character character, string str, ChapterCsvData? csvData, Action? buttonAction, float speed, float showDuration, Action? completeCallback)
    {
        AudioClips.PlayForUI(AudioClips.Instance?.negativeInfoSound);
        return Say(speechBubbleWarningPool ??= PoolOf(hasButton: true), character, str, csvData, buttonAction, speed, showDuration, completeCallback);
    }

    /// <param name="screen">To stand over all that it holds.</param>
    ZvObjectPool PoolOf(bool hasButton, SceneObject? screen = null)
    {
        var pool = new ZvObjectPool();
        pool.SetProperties(SpeechBubbleUI.Build(hasButton), 3, "SpeechBubbles", autoResize: true, worldPositionStays: false);
        if (hasButton && PadComponent.instance?.SceneObject is { Parent: { } battleScreen } pad)
        {
            // Over the steering pad, which would take the press, and under the plates. Advice ends with the map that it was given for.
            var advice = new SceneObject("Advice") { UiRect = UiRect.Fill(), Components = [pool] };
            battleScreen.Children.Add(advice);
            advice.SiblingIndex = pad.SiblingIndex + 1;
            LevelManager.Instance.eventTeleportStart_FadeStart += pool.ReturnObjectAll;
        }
        else if (screen is not null)
            screen.Children.Add(new("Tooltips") { UiRect = UiRect.Fill(), Components = [pool] });
        else
            Scene.Current.Add(new("SpeechBubbles") { Components = [new Canvas { Order = -5 }, pool] });
        pool.InstantiatePool();
        return pool;
    }

    static SpeechBubbleUI? Say(
        ZvObjectPool pool, Character character, string str, ChapterCsvData? csvData, Action? buttonAction,
        float speed, float showDuration, Action? completeCallback)
    {
        if (!pool.TryGetNextObject(out var spoken) || spoken.Get<SpeechBubbleUI>() is not { } bubble)
            return null;

        spoken.SiblingIndex = int.MaxValue;
        bubble.tailDirection = SpeechBubbleUITailDirection.Left;
        bubble.SetMoveButton(csvData, buttonAction);
        bubble.SetSyncPosTarget(character.SceneObject, new(0, (character.Get<Collider>()?.Bounds.Height ?? 1) + OverHead));
        bubble.ShowText(str, speed, SpeechBubbleUITextAniMode.GrowBubble, showDuration, completeCallback, ignoreTimeScale: true);
        return bubble;
    }
}
