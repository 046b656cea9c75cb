/*
 * Decides which names and guilds of heroes may be seen, and draws the player's own hero in front
 * of those who would hide him. The decision is made every 0.2 seconds of real time: Meet brings
 * the plates up to date, then StepForward and MakeRoom work from the own hero's position. Between
 * decisions each frame only fades the labels towards what was decided.
 */
namespace Orvantis.Game;

/// <summary>Where many heroes stand together the player finds his own at once, and no name covers another.</summary>
public sealed class Company : Component
{
    const float Pause = 0.2f, Fading = 0.2f;

    /// <summary>Half the width of a hero, and his height up to his names.</summary>
    const float Shoulder = 0.45f, Tall = 1.7f;

    /// <summary>Surely counts as nearer.</summary>
    const float Step = 0.1f;

    sealed class Plate
    {
        public Character Hero;
        public Label? Name, Guild;
        public bool IsNameShown = true, IsGuildShown = true;

        /// <summary>The least gets its room first.</summary>
        public float Turn;
    }

    readonly List<Plate> plates = [];
    /// <summary>
    /// Rectangles in world space claimed during one pass of MakeRoom; whoever asks first gets the
    /// room.
    /// </summary>
    readonly List<(Vector2 Low, Vector2 High)> taken = [];
    float remaining;

    public override void OnLateFrame()
    {
        if ((remaining -= Clock.RealDelta) <= 0)
        {
            remaining = Pause;
            Meet();
            if (LevelManager.Instance?.curPlayer is { InPlay: true } own)
            {
                StepForward(own);
                MakeRoom(own);
            }
        }
        foreach (var plate in plates)
        {
            Fade(plate.Name, plate.IsNameShown);
            Fade(plate.Guild, plate.IsGuildShown);
        }
    }

    void Meet()
    {
        // Goes before the adding, so a hero who left play and came back gets a new plate with
        // freshly found labels.
        plates.RemoveAll(static plate => plate.Hero == null || !plate.Hero.InPlay);
        foreach (var hero in Character.allHumans)
            if (hero != null && hero.InPlay && !Knows(hero))
                plates.Add(new() { Hero = hero, Name = LabelOf(hero, "NickName"), Guild = LabelOf(hero, "GuildName") });
    }

    bool Knows(Character hero)
    {
        foreach (var plate in plates)
            if (ReferenceEquals(plate.Hero, hero))
                return true;
        return false;
    }

    /// <summary>
    /// Null when the model or the label is missing; FindsRoom and Fade both accept that.
    /// </summary>
    static Label? LabelOf(Character hero, string name) => hero.CharacterModel?.Find(name)?.Get<Label>();

    /// <summary>He is drawn before all who would hide him.</summary>
    void StepForward(Character own)
    {
        var nearer = 0f;
        foreach (var plate in plates)
        {
            // A hero lower on the screen stands in front. With the own hero at height 2 and
            // another at 1.5, less than 0.9 aside, nearer becomes 0.6; the largest such value
            // wins.
            var away = own.Position - plate.Hero.Position;
            if (MathF.Abs(away.X) < 2 * Shoulder && away.Y > 0 && away.Y < Tall)
                nearer = MathF.Max(nearer, away.Y + Step);
        }
        // Called with 0 too, which takes back an earlier step once nobody is in front.
        CharacterTemplates.DrawNearer(own.SceneObject, nearer);
    }

    /// <summary>After the player's own come names that can be read already, then those in front; guilds take what room is left.</summary>
    void MakeRoom(Character own)
    {
        const float later = 1000;
        // A shown name at height 3 gets 3, a hidden one at height 1 gets 1001, so the shown one
        // keeps its room and names do not flicker in turn.
        foreach (var plate in plates)
            plate.Turn = ReferenceEquals(plate.Hero, own) ? float.MinValue : plate.Hero.Position.Y + (plate.IsNameShown ? 0 : later);
        plates.Sort(static (one, other) => one.Turn.CompareTo(other.Turn));

        taken.Clear();
        // The own hero's body is claimed before any name, so others' names stay off him.
        taken.Add((own.Position.XY() - new Vector2(Shoulder, 0), own.Position.XY() + new Vector2(Shoulder, Tall)));
        // FindsRoom is asked first even for the own hero, because it also claims the room; his
        // name shows whatever the answer.
        foreach (var plate in plates)
            plate.IsNameShown = FindsRoom(plate.Name) || ReferenceEquals(plate.Hero, own);
        // A second pass, so that no guild takes room from a name. A hidden name ends the test
        // early and its guild claims nothing.
        foreach (var plate in plates)
            plate.IsGuildShown = plate.IsNameShown && FindsRoom(plate.Guild);
    }

    bool FindsRoom(Label? label)
    {
        if (label is not { InPlay: true, Text.Length: > 0 })
            return true;

        const float letters = 0.8f; // of a line's height
        var (middle, half) = (label.SceneObject.Position.XY(), new Vector2(label.PreferredSize.X, label.Size * letters) * label.SceneObject.WorldScale.Y / 2);
        var (low, high) = (middle - half, middle + half);
        // Edges that only touch do not count as covering.
        foreach (var other in taken)
            if (other.Low.X < high.X && other.High.X > low.X && other.Low.Y < high.Y && other.High.Y > low.Y)
                return false;

        taken.Add((low, high));
        return true;
    }

    static void Fade(Label? label, bool isShown)
    {
        // The clamp below lands exactly on 0 or 1, so this comparison ends the fade.
        if (label is null || label.Color.A == (isShown ? 1 : 0))
            return;

        var step = Clock.RealDelta / Fading * (isShown ? 1 : -1);
        label.Color = label.Color with { A = Math.Clamp(label.Color.A + step, 0, 1) };
    }
}
