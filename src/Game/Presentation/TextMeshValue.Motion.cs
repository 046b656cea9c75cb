namespace Orvantis.Game;

// How each kind looks and flies: one builder and a table.
public sealed partial class TextMeshValue
{
    const float Fading = 0.22f, Veiled = 0.75f, Slam = 0.12f, Rising = 0.6f, Read = 0.4f, Leaving = 0.1f;
    const float CrowdLasts = 0.5f, Near = 6, FarthestAside = 70;
    const int MostStacked = 5, WordOverNumber = 34, HalfOfWord = 40, IconWidth = 24, IconToText = 2;

    /// <summary>From the hero's feet to his chin at one side, and to the top of his name at the other.</summary>
    static readonly Vector3 faceLow = new(-0.45f, 0.6f, 0), nameHigh = new(0.45f, 2.2f, 0);

    sealed record Look(float Size, string Colour, float Rise, float Seconds, string Text = "", bool HasIcon = false, float Height = 1.3f);

    static readonly Dictionary<Type, Look> looks = new()
    {
        [Type.Damage] = new(30, "FFFFFF", 36, 0.8f),
        [Type.Critical] = new(22, "FFE9A0", 36, 0.8f, "치명타!", Height: 1.98f),
        [Type.Heal] = new(24, "7FE8A0", 44, 1),
        [Type.Gold] = new(19, "DDA065", 40, 1, HasIcon: true, Height: 0),
        [Type.Shield] = new(19, "7DFFEE", 44, 1.1f, Height: 1.7f),
        [Type.Absorb] = new(19, "B9C4F5", 30, 0.8f, "흡수"),
        [Type.Miss] = new(19, "B9C4F5", 30, 0.8f, "Miss"),
        [Type.Normal] = new(20, "FFFFFF", 40, 1),
        [Type.NormalSlow] = new(20, "FFFFFF", 40, 2),
        [Type.UISlow] = new(20, "FFFFFF", 40, 2),
    };

    static (int Frame, Vector2 Low, Vector2 High) face;

    /// <summary>Whether the hero stands in one, looked at now and then.</summary>
    static (double Until, bool Is) crowd;

    /// <summary>How far it has faded before the hero's face.</summary>
    float veil;

    /// <summary>Units of the screen that it rises.</summary>
    public float rise = 36;

    /// <summary>A canvas of its own, below the battle's buttons.</summary>
    public static SceneObject BuildCamera() => new("TextMeshCamera") { Components = [new Canvas { Order = -10 }] };

    static TextMeshValue TemplateOf(Type type) => templates[(int)type] ??= Build(type, looks.GetValueOrDefault(type) ?? looks[Type.Normal]);

    static TextMeshValue Build(Type type, Look look)
    {
        var text = new TextMeshValue { lifeTime = look.Seconds, rise = look.Rise, offSet = new(0, look.Height, 0) };
        text.richText = new()
        {
            Text = look.Text.LC(),
            Size = look.Size,
            Color = Color.Hex(look.Colour),
            Lean = type is Type.Damage or Type.Critical ? 7 : 0,
            OutlineColor = Palette.Ink,
            Outline = look.Size >= 24 ? 3.5f : 2.5f,
            Wrap = false,
            TakesPointer = false,
        };
        var whole = new SceneObject("TextMesh" + type) { UiRect = new() { Size = new(160, 40) }, Components = [text] };
        if (look.HasIcon)
        {
            text.imageIcon = new() { KeepAspect = true, TakesPointer = false };
            whole.Children.Add(new("Icon") { UiRect = new() { Size = new(IconWidth) }, Components = [text.imageIcon] });
        }
        whole.Children.Add(new("Text") { UiRect = UiRect.Fill(), Components = [text.richText] });
        return text;
    }

    /// <summary>Its middle, at the side of however many letters there are.</summary>
    float IconPlace => -richText.PreferredSize.X / 2 - IconToText - IconWidth / 2;

    float Passed => lifeTime - remainLifeTime;

    /// <summary>Above its place in the world, in units of the screen.</summary>
    float Height
    {
        get
        {
            var left = 1 - Math.Clamp(Passed / Rising, 0, 1);
            return lift + rise * (1 - left * left);
        }
    }

    void TakePlace(bool isPiled)
    {
        StandBelowBoards();
        LeaveFaceFree();
        if (type == Type.Gold)
            TellInFull();
        else if (IsInCrowd())
            FindRoom();
        else if (isPiled)
            StandClear();
        if (!isLeftOut)
            Show();
    }

    /// <summary>Over a tall target at the upper edge it would rise behind the boards there.</summary>
    void StandBelowBoards()
    {
        if (point.Y < Screen.Height)
            lift -= MathF.Max(0, Bounds.High.Y + rise - BattleHud.FreeHeight);
    }

    /// <summary>The hero is seen first: what would rise over his face or his name goes up beside them.</summary>
    void LeaveFaceFree()
    {
        var ((low, high), (least, most)) = (Way, Face);
        if (Overlap((low, high), (least, most)))
            aside += low.X + high.X < least.X + most.X ? least.X - high.X : most.X - low.X;
    }

    /// <summary>Where the hero's face and name are in this frame.</summary>
    static (Vector2 Low, Vector2 High) Face
    {
        get
        {
            if (face.Frame != Clock.Frame)
                face = LevelManager.Instance?.curPlayer is { } hero && Camera.Main is { } camera
                    ? (Clock.Frame, camera.ToScreen(hero.Position + faceLow).XY(), camera.ToScreen(hero.Position + nameHigh).XY())
                    : (Clock.Frame, default, default);
            return (face.Low, face.High);
        }
    }

    /// <summary>
    /// Texts of one blow after another must not hide each other: the newest stands above those that it would cover, or below them
    /// where the boards leave no room, and what was long enough there goes.
    /// </summary>
    void StandClear()
    {
        var isFull = false;
        for (var tries = 0; tries < MostStacked; tries++)
        {
            var (low, high) = Bounds;
            var (top, foot) = (low.Y, high.Y);
            foreach (var other in spawnedObjects)
                if (Covers(other) && other.Bounds is var there)
                    if (other.Passed > Read && !other.IsBig)
                        other.GiveWay();
                    else
                        (top, foot) = (MathF.Max(top, there.High.Y), MathF.Min(foot, there.Low.Y - GainsOn(other)));
            if (top == low.Y)
                return;

            isFull |= top + high.Y - low.Y + rise > BattleHud.FreeHeight;
            lift += isFull ? foot - high.Y : top - low.Y;
        }
    }

    /// <summary>Two who fight each other are none; a third one makes it.</summary>
    bool IsInCrowd()
    {
        SceneObject? another = null;
        foreach (var other in spawnedObjects)
            if (other != null && !ReferenceEquals(other.target, target))
                if (another is null)
                    another = other.target;
                else if (!ReferenceEquals(another, other.target))
                    return true;

        if (Clock.Now >= crowd.Until || Clock.Now < crowd.Until - CrowdLasts)
            crowd = (Clock.Now + CrowdLasts, IsHeroSurrounded());
        return crowd.Is;
    }

    static bool IsHeroSurrounded()
    {
        if (LevelManager.Instance is not { curPlayer: { } hero, levelItemsParent: { } level })
            return false;

        var near = 0;
        foreach (var child in level.Children)
            if (child.Tag == "Enemies" && Vector3.DistanceSquared(child.Position, hero.Position) < Near * Near && ++near > 1)
                return true;
        return false;
    }

    /// <summary>What the hero earns is never left out: it is added to what he has just been told of the same kind, or stands on the pile.</summary>
    void TellInFull()
    {
        if (Covered() is null)
            return;

        if (TellerOfSame() is { } teller)
            JoinIn(teller);
        else
            StandClear();
    }

    /// <summary>
    /// A crowd has no room for a pile over each head. What would cross another number is added to one that tells the same, or takes the
    /// place of one that was read. Others stand beside it, and where that is taken too, the one that matters less is left out.
    /// </summary>
    void FindRoom()
    {
        if (Covered() is not { } first || !TellsSameAs(first) && StandBeside(first))
            return;

        if (TellerOfSame() is { } teller)
            JoinIn(teller);
        else if (MattersLess())
            LeaveOut();
        else
            foreach (var other in spawnedObjects)
                if (Covers(other))
                    other.GiveWay();
    }

    void JoinIn(TextMeshValue other)
    {
        other.Add(this);
        LeaveOut();
    }

    void LeaveOut()
    {
        isLeftOut = true;
        End();
    }

    /// <summary>A number that has just come up, so that nobody misses how it grows.</summary>
    TextMeshValue? TellerOfSame()
    {
        foreach (var other in spawnedObjects)
            if (IsInTheWay(other) && other.Passed <= Read && TellsSameAs(other))
                return other;
        return null;
    }

    /// <summary>Than one that it covers: a critical blow may be seen to its end, others until they were read.</summary>
    bool MattersLess()
    {
        foreach (var other in spawnedObjects)
            if (Covers(other) && other.Worth >= Worth && (other.Passed <= Read || other.IsBig && other.Worth > Worth))
                return true;
        return false;
    }

    bool StandBeside(TextMeshValue other)
    {
        var ((low, high), (left, right)) = (Way, other.Way);
        var way = low.X + high.X < left.X + right.X ? left.X - high.X : right.X - low.X;
        if (MathF.Abs(way) > FarthestAside)
            return false;

        aside += way;
        if (Covered() is null && !Overlap(Way, Face))
            return true;

        aside -= way;
        return false;
    }

    TextMeshValue? Covered()
    {
        foreach (var other in spawnedObjects)
            if (Covers(other))
                return other;
        return null;
    }

    /// <summary>Now or later, while both rise.</summary>
    bool Covers(TextMeshValue other) =>
        IsInTheWay(other) && Bounds is var (low, high) && Overlap((low, high + new Vector2(0, GainsOn(other))), other.Bounds);

    /// <summary>The newer one still rises farther.</summary>
    float GainsOn(TextMeshValue other) => MathF.Max(0, StillRises - other.StillRises);

    /// <summary>What the hero deals is worth more than what he takes.</summary>
    int Worth => type != Type.Damage || weight < 1 ? 0 : IsBig ? 2 : 1;

    static bool Overlap((Vector2 Low, Vector2 High) one, (Vector2 Low, Vector2 High) other) =>
        other.Low.X < one.High.X && other.High.X > one.Low.X && other.Low.Y < one.High.Y && other.High.Y > one.Low.Y;

    /// <summary>The word over a large number comes and goes with it.</summary>
    bool IsInTheWay(TextMeshValue? other) =>
        other != null && !ReferenceEquals(other, this) && other.type != Type.Critical && other.remainLifeTime > Leaving;

    void GiveWay()
    {
        remainLifeTime = MathF.Min(remainLifeTime, Leaving);
        word?.GiveWay();
    }

    bool IsBig => emphasis > 1;

    /// <summary>What its letters cover on the screen, with the word that stands over a critical number.</summary>
    (Vector2 Low, Vector2 High) Bounds
    {
        get
        {
            var place = point + new Vector2(aside, Height);
            var half = new Vector2(richText.PreferredSize.X * 0.42f, richText.Size * 0.42f) * emphasis * narrowing;
            if (type == Type.Damage && IsBig)
                return (place - half with { X = MathF.Max(half.X, HalfOfWord) }, place + new Vector2(MathF.Max(half.X, HalfOfWord), half.Y + WordOverNumber));

            var icon = imageIcon is null ? 0 : MathF.Max(0, IconWidth / 2 - IconPlace - half.X);
            return (place - half - new Vector2(icon, 0), place + half);
        }
    }

    float StillRises => lift + rise - Height;

    /// <summary>The same until it has risen.</summary>
    (Vector2 Low, Vector2 High) Way => Bounds is var (low, high) ? (low, high + new Vector2(0, StillRises)) : default;

    void Show()
    {
        if (Camera.Main is not { } camera)
            return;

        var passed = Passed;
        point = camera.ToScreen(spawnedWorldPos).XY();
        var shake = IsBig && passed < Slam ? 3 * MathF.Sin(passed * 180) : 0;
        SceneObject.Position = new(point.X + aside + shake, point.Y + Height, 0);

        // A blow slams in from large, the rest pops up from small.
        var slam = Math.Clamp(passed / Slam, 0, 1);
        var size = IsBig || type == Type.Critical ? 1.5f - 0.5f * slam : 0.7f + 0.3f * slam + 0.2f * MathF.Sin(slam * MathF.PI);
        SceneObject.LocalScale = new(size * emphasis * narrowing);

        // It stays where it came up; he may walk under it, and is still seen.
        if (type != Type.Critical)
            veil = Math.Clamp(veil + (Overlap(Bounds, Face) ? 1 : -1) * Clock.Delta / Fading, 0, Veiled);
        word?.veil = veil;
        var alpha = Math.Clamp(remainLifeTime / Fading, 0, 1) * (1 - veil);
        richText.Color = richText.Color with { A = alpha };
        if (imageIcon is null)
            return;
        imageIcon.Color = imageIcon.Color with { A = alpha };
        imageIcon.SceneObject.UiRect!.AnchoredPosition = new(IconPlace, 0); // more may have been added
    }
}
