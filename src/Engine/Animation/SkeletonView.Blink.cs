namespace Orvantis.Engine;

public sealed partial class SkeletonView
{
    const string ClosedEyes = "Closeeye";
    const float Shut = 0.1f;

    float untilBlink = 3;
    bool isBlinking;

    /// <summary>Off for a figure whose face is moved by somebody else.</summary>
    public bool Blinks { get => untilBlink < float.PositiveInfinity; set => untilBlink = value ? 3 : float.PositiveInfinity; }

    /// <summary>Keeps its eyes closed.</summary>
    public bool Sleeps { get; set; }

    void Blink(float delta)
    {
        if (data is not { FaceSlot: >= 0 })
            return;

        untilBlink -= delta;
        isBlinking = (Sleeps || untilBlink < 0) && Skeleton!.FindAttachment(data.FaceSlot, ClosedEyes) != null;
        if (untilBlink < -Shut)
            untilBlink = Chance.Range(2.5f, 4f);
    }
}
