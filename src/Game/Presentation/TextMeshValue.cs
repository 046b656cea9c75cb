namespace Orvantis.Game;

/// <summary>A number or a word that flies up over a fight: fixed to its place in the world, drawn on the screen.</summary>
public sealed partial class TextMeshValue : PoolObject<TextMeshValue>
{
    public enum Type { None, Damage, Heal, LevelUp, Gold, Critical, Shield, Absorb, Miss, Normal, NormalSlow, UI, UISlow }

    const float Stacked = 0.33f, GaugeToText = 1.5f, OverNumber = 0.62f, OfHeroes = 0.72f;

    static TextMeshValue? lastDamage;

    public static SceneObject? parentObject;
    public static int useText = 1;

    /// <summary>How much larger the screen's texts are than drawn.</summary>
    public static float overallScaleRatio { get => Initializer.overallScaleRatio; set => Initializer.overallScaleRatio = value; }

    /// <summary>Who shows at which spot: the next one there stands above.</summary>
    static readonly Dictionary<int, TextMeshValue> textMeshValues = [];
    static readonly TextMeshValue?[] templates = new TextMeshValue?[13];

    /// <summary>Seconds that it stays.</summary>
    public float lifeTime = 0.9f;
    public bool useUnscaledTime;
    public Vector3 offSet;
    public Label richText;
    public Image? imageIcon;

    public Type type;
    Vector3 spawnedWorldPos;
    float remainLifeTime, emphasis = 1, narrowing = 1, lift, aside;

    /// <summary>Whom it tells of, and where that was on the screen.</summary>
    SceneObject? target;
    Vector2 point;

    /// <summary>Stands over a critical number, and goes with it.</summary>
    TextMeshValue? word;

    /// <summary>What the number says, as long as others can be added to it.</summary>
    double amount;

    /// <summary>Already back in its pool: there was no room for it.</summary>
    bool isLeftOut;

    /// <summary>What a hero takes is smaller than what he deals.</summary>
    float weight = 1;
    int posKey;

    [AtLoad]
    static void StaticInit()
    {
        (useText, parentObject, lastDamage, face, crowd) = (1, null, null, (-1, default, default), default);
        textMeshValues.Clear();
        Array.Clear(templates);
    }

    /// <summary>Once a scene, before the first text.</summary>
    public static new void StaticInit(string poolName, SceneObject? poolParent)
    {
        useText = Preferences.GetInt("__useText__", 1);
        PoolObject<TextMeshValue>.StaticInit(poolName, poolParent);
        (parentObject, lastDamage) = (PoolObject<TextMeshValue>.poolParent, null);
        textMeshValues.Clear();
        Array.Clear(templates); // the player may have chosen another language since
        ForgetTexts();
        foreach (var (kind, count) in (ReadOnlySpan<(Type, int)>)
            [(Type.Damage, 50), (Type.Heal, 10), (Type.Gold, 30), (Type.Shield, 10), (Type.Critical, 40), (Type.Absorb, 20)])
            Preload(TemplateOf(kind), count, 0);
    }

    public static void ToggleUse() => Preferences.Set("__useText__", useText = useText == 0 ? 1 : 0);

    public static TextMeshValue Spawn(Type type, SceneObject target)
    {
        if (parentObject == null)
            StaticInit("TextMeshValues", Scene.Find("TextMeshCamera") ?? Scene.Current.Add(BuildCamera()));

        var place = target.Position;
        if (target.Find("GaugeOffSet") is { } gauge)
            place += gauge.LocalPosition - new Vector3(0, GaugeToText, 0);
        var text = Spawn(TemplateOf(type));
        text.weight = type == Type.Damage && target.Get<Character>() is { IsHuman: true } ? OfHeroes : 1;
        text.target = target;
        text.Begin(type, place);
        if (type is Type.Absorb or Type.Miss)
            text.TakePlace(isPiled: false); // nobody writes anything on it
        return text;
    }

    public static TextMeshValue Spawn(Type type, SceneObject target, string str, Color color)
    {
        var text = Spawn(type, target);
        text.SetRichText(str, color);
        return text;
    }

    void Begin(Type type, Vector3 place)
    {
        this.type = type;
        spawnedWorldPos = place + offSet;

        (remainLifeTime, emphasis, narrowing, lift, aside, veil, amount, isLeftOut, word) = (lifeTime, 1, 1, 0, 0, 0, 0, false, null);
        point = Camera.Main?.ToScreen(spawnedWorldPos).XY() ?? default;
        StandBelowBoards();

        // The word stands over the number that it tells of.
        if (type == Type.Critical && lastDamage.Alive() is { } number && number.remainLifeTime == number.lifeTime)
        {
            (spawnedWorldPos, lift, aside) = (number.spawnedWorldPos + new Vector3(0, OverNumber, 0), number.lift, number.aside);
            SceneObject.SiblingIndex = int.MaxValue;
            if (number.isLeftOut)
            {
                End();
                return;
            }
            number.word = this;
        }
        if (type == Type.Damage)
            lastDamage = this;
        while (!textMeshValues.TryAdd(posKey = KeyOf(spawnedWorldPos), this))
            spawnedWorldPos.Y += Stacked;
        Show();
    }

    static int KeyOf(Vector3 place) => unchecked((int)(place.X * 100) * 10000 + (int)(place.Y * 100));

    public override void OnFrame()
    {
        if ((remainLifeTime -= useUnscaledTime ? Clock.RealDelta : Clock.Delta) <= 0)
            End();
        else
            Show();
    }

    public override void End()
    {
        if (dontDespawn)
        {
            SceneObject.Active = false;
            remainLifeTime = lifeTime;
            return;
        }
        if (textMeshValues.TryGetValue(posKey, out var holder) && ReferenceEquals(holder, this))
            textMeshValues.Remove(posKey);
        (target, word) = (null, null); // the pool keeps nobody who has fallen
        base.End();
    }
}
