namespace Orvantis.Game;

// Bubbles over characters, from a pool each.
public sealed partial class VfxUtil
{
    const float OverHead = 0.75f;

    public ZvObjectPool? speechBubbleUIPool, speechBubbleWarningPool;

    public SpeechBubbleUI? ShowSpeechBubble(Character character, string str, float speed, float showDuration, Action? completeCallback) =>
        Say(speechBubbleUIPool ??= PoolOf(hasButton: false), character, str, null, null, speed, showDuration, completeCallback);

    /// <summary>With a button that leads to that stage, or runs the action.</summary>
    public SpeechBubbleUI? ShowSpeechMoveButtonBubble(
        Character character, string str, ChapterCsvData? csvData, Action? buttonAction, float speed, float showDuration, Action? completeCallback)
    {
        AudioClips.PlayForUI(AudioClips.Instance?.negativeInfoSound);
        return Say(speechBubbleWarningPool ??= PoolOf(hasButton: true), character, str, csvData, buttonAction, speed, showDuration, completeCallback);
    }

    ZvObjectPool PoolOf(bool hasButton)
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
