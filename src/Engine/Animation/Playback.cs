namespace Orvantis.Engine;

/// <summary>An animation on its way.</summary>
sealed class Playback(string name, FigureMotion motion, bool loop)
{
    /// <summary>The name under which it was asked for.</summary>
    public string Name { get; } = name;
    public FigureMotion Motion { get; } = motion;
    public float Time { get; set; }
    public bool IsNew { get; private set; } = true;
    public bool IsOver => !loop && Time >= Motion.Length;
    float Place => loop && Motion.Length > 0 ? Time % Motion.Length : MathF.Min(Time, Motion.Length);

    /// <summary>Its time starts in the frame after the one that began it; a moment at 0 is told in that one.</summary>
    public void Advance(float delta, Action<string>? tell)
    {
        var before = IsNew ? -1 : Time;
        if (!IsNew)
            Time += delta;
        IsNew = false;
        if (tell == null || Motion.Events.Count == 0)
            return;

        var isEndless = loop && Motion.Length > 0;
        if (isEndless)
            before = MathF.Max(before, Time - Motion.Length); // of many rounds in one frame only the last is told
        var last = isEndless ? (int)(Time / Motion.Length) : 0;
        for (var run = isEndless ? (int)(MathF.Max(before, 0) / Motion.Length) : 0; run <= last; run++)
            foreach (var (time, moment) in Motion.Events)
                if (time + run * Motion.Length is var at && at > before && at <= Time)
                    tell(moment);
    }

    /// <summary>Only standing and walking swing wider or less.</summary>
    public void Write(Span<BonePose> pose, float swing) =>
        Motion.Write(Place, Motion.Walks || Motion.Name == "idle" ? swing : 1, pose);

    public void Dress(Skeleton skeleton)
    {
        foreach (var (slot, keys) in Motion.Attachments)
            skeleton.SlotAt(slot).Shown = FigureMotion.NameAt(keys, Place);
        foreach (var (slot, keys) in Motion.Colors)
            skeleton.SlotAt(slot).Tint = FigureMotion.ColorAt(keys, Place);
    }
}
