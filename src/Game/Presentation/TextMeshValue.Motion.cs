namespace Orvantis.Game;

// How each kind looks and flies: one builder and a table.
public sealed partial class TextMeshValue
{
    const float Fading = 0.22f, Slam = 0.12f, Rising = 0.6f, Read = 0.4f, Leaving = 0.1f;
    const int MostStacked = 5, WordOverNumber = 34, IconWidth = 24, IconPlace = -38;

    /// <summary>Corners of the hero's face, from his feet.</summary>
    static readonly Vector3 faceLow = new(-0.45f, 0.6f, 0), faceHigh = new(0.45f, 1.75f, 0);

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
            whole.Children.Add(new("Icon") { UiRect = new() { Size = new(IconWidth), AnchoredPosition = new(IconPlace, 0) }, Components = [text.imageIcon] });
        }
        whole.Children.Add(new("Text") { UiRect = UiRect.Fill(), Components = [text.richText] });
        return text;
    }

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

    /// <summary>Over a tall target at the upper edge it would rise behind the boards there.</summary>
    void StandBelowBoards()
    {
        if (Camera.Main?.ToScreen(spawnedWorldPos).Y < Screen.Height)
            lift -= MathF.Max(0, Bounds.High.Y + rise - BattleHud.FreeHeight);
    }

    /// <summary>The hero is seen first: what would rise over his face goes up beside it.</summary>
    void LeaveFaceFree()
    {
        if (LevelManager.Instance?.curPlayer is not { } hero || Camera.Main is not { } camera)
            return;

        var (low, high) = Bounds;
        var (least, most) = (camera.ToScreen(hero.Position + faceLow).XY(), camera.ToScreen(hero.Position + faceHigh).XY());
        if (low.X < most.X && high.X > least.X && low.Y < most.Y && high.Y + rise > least.Y)
            aside += low.X + high.X < least.X + most.X ? least.X - high.X : most.X - low.X;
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
                if (other != null && !ReferenceEquals(other, this) && other.type != Type.Critical && !other.GivesWay && other.Bounds is var there
                    && there.Low.X < high.X && there.High.X > low.X && there.Low.Y < high.Y && there.High.Y > low.Y)
                    if (other.Passed > Read && other.emphasis <= 1)
                        other.remainLifeTime = MathF.Min(other.remainLifeTime, Leaving);
                    else
                        (top, foot) = (MathF.Max(top, there.High.Y), MathF.Min(foot, there.Low.Y));
            if (top == low.Y)
                return;

            isFull |= top + high.Y - low.Y + rise > BattleHud.FreeHeight;
            lift += isFull ? foot - high.Y : top - low.Y;
        }
    }

    bool GivesWay => remainLifeTime <= Leaving;

    /// <summary>What its letters cover on the screen, with the word that stands over a critical number.</summary>
    (Vector2 Low, Vector2 High) Bounds
    {
        get
        {
            var place = (Camera.Main?.ToScreen(spawnedWorldPos).XY() ?? default) + new Vector2(aside, Height);
            var half = new Vector2(richText.PreferredSize.X * 0.42f, richText.Size * 0.42f) * emphasis * narrowing;
            var icon = imageIcon is null ? 0 : MathF.Max(0, IconWidth / 2 - IconPlace - half.X);
            return (place - half - new Vector2(icon, 0), place + half + new Vector2(0, type == Type.Damage && emphasis > 1 ? WordOverNumber : 0));
        }
    }

    void Show()
    {
        if (Camera.Main is not { } camera)
            return;

        var passed = Passed;
        var place = camera.ToScreen(spawnedWorldPos);
        var isBig = emphasis > 1;
        var shake = isBig && passed < Slam ? 3 * MathF.Sin(passed * 180) : 0;
        SceneObject.Position = new(place.X + aside + shake, place.Y + Height, 0);

        // A blow slams in from large, the rest pops up from small.
        var slam = Math.Clamp(passed / Slam, 0, 1);
        var size = isBig || type == Type.Critical ? 1.5f - 0.5f * slam : 0.7f + 0.3f * slam + 0.2f * MathF.Sin(slam * MathF.PI);
        SceneObject.LocalScale = new(size * emphasis * narrowing);
        var alpha = Math.Clamp(remainLifeTime / Fading, 0, 1);
        richText.Color = richText.Color with { A = alpha };
        if (imageIcon is not null)
            imageIcon.Color = imageIcon.Color with { A = alpha };
    }
}
