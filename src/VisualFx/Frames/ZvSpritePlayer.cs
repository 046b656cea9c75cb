/*
 * Plays sprite frames by adding up time in OnFrame and calling AdvanceFrame when the next step is
 * due. Hidden counters run on without bound, and AdvanceFrame folds them into a frame index by
 * loop type, range and direction. InitFrameTime must run before play, as OnCreate and Restart see
 * to.
 */
namespace Orvantis.VisualFx;

public enum ZvLoopType { Repeat, PingPong, OneShotToEnd }

/// <summary>Plays its frames on a sprite, a picture of the interface or both; at most one step each frame of the game.</summary>
public class ZvSpritePlayer : ZvSpriteFrames
{
    const int NOT_STARTED = -1;

    public SpriteView? sprRend;
    public Image? uiImage;
    public bool autoPlay = true;

    /// <summary>Frames a second.</summary>
    public float frameRate = 24;
    public ZvLoopType loopType;
    public bool useLoopRange;
    public ZvRangeInt loopRange;

    /// <summary>Mirrors every frame about the one at which play began.</summary>
    public bool reverse;
    public float selfTimeScale = 1;
    public bool ignoreTimeScale;
    public float time;

    float _frameTimeStep, _nextFrameTime;
    int _internalFrame = NOT_STARTED, _internalFrameCount, _startFrame = NOT_STARTED;

    public override int frame
    {
        get => _frame;
        set
        {
            _frame = frames == null ? value : Clamp(value);
            if (frames == null)
                return;

            // Play continues from a frame set by hand, but before the first OnFrame the marker
            // must stay, or the start would be skipped.
            if (_internalFrame != NOT_STARTED)
                _internalFrame = _frame;
            UpdateFrame();
        }
    }

    public override void OnCreate() => InitFrameTime();

    public override void OnFrame()
    {
        if (_internalFrame == NOT_STARTED)
        {
            _internalFrame = useLoopRange ? loopRange.start : _frame;
            if (useLoopRange)
                frame = loopRange.start;
        }
        if (_startFrame == NOT_STARTED)
            _startFrame = _frame;
        if (!autoPlay)
            return;

        time += (ignoreTimeScale ? Clock.RealDelta : Clock.Delta) * selfTimeScale;
        if (time < _nextFrameTime || frames is not { Length: > 0 })
            return;

        AdvanceFrame();
        // Adds a step to the due time instead of to the present time, so after a stall the lag is
        // made up one frame at a time.
        _nextFrameTime += _frameTimeStep;
        _internalFrame++;
        _internalFrameCount++;
    }

    public void UpdateFrame()
    {
        if (frames == null || _frame < 0 || _frame >= frames.Length)
            return;

        if (sprRend != null)
            sprRend.Sprite = frames[_frame];
        if (uiImage != null)
            uiImage.Sprite = frames[_frame];
    }

    /// <summary>
    /// The step is computed here alone, so a changed frameRate takes effect on the next call. A
    /// rate of 0 gives infinity, and play never advances.
    /// </summary>
    public void InitFrameTime()
    {
        time = 0;
        (_internalFrame, _internalFrameCount) = (NOT_STARTED, 0);
        _frameTimeStep = _nextFrameTime = 1 / frameRate;
    }

    public void Restart()
    {
        if (_startFrame != NOT_STARTED)
            _frame = _startFrame;
        InitFrameTime();
        UpdateFrame();
    }

    /// <summary>Takes the pictures on its own object, then begins anew.</summary>
    public void Reset()
    {
        sprRend ??= Get<SpriteView>();
        uiImage ??= Get<Image>();
        Restart();
    }

    public void AdvanceFrame()
    {
        var (from, count) = useLoopRange ? (loopRange.start, loopRange.Length) : (0, frames?.Length ?? 0);
        if (count <= 0)
            return;

        var next = (useLoopRange ? _internalFrameCount : _internalFrame) + 1;
        // Written to the field, since the property would reset the counter and PingPong would lose
        // its direction. With 4 frames PingPong gives 0 1 2 3 2 1 0; a single frame is handled
        // apart because its period would be 0.
        _frame = from + loopType switch
        {
            ZvLoopType.Repeat => Wrap(next, count),
            ZvLoopType.PingPong => count == 1 ? 0 : count - 1 - Math.Abs(count - 1 - Wrap(next, 2 * (count - 1))),
            _ => Math.Clamp(next, 0, count - 1),
        };
        // With start 0 and 4 frames, 1 becomes Wrap(-1, 4) = 3.
        if (reverse)
            _frame = from + Wrap(2 * _startFrame - _frame - from, count);
        UpdateFrame();
    }

    /// <summary>
    /// The remainder of a negative number is negative in C#, hence the added count.
    /// </summary>
    static int Wrap(int value, int count) => (value % count + count) % count;
}
