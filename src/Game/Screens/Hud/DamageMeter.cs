/*
 * Measures the damage dealt by the hero's side and draws it as ranked rows. DamageMeter adds up
 * hits from the event bus under one key for drones and another for all other fighters that are not
 * monsters, and once a second turns the sums into rates and gauge lengths for its DPSItem rows.
 * Enabling it, or the start of a chapter or battle, begins a new count. DamageMeterButton lets the
 * toggle through only when the product is bought, and dims its icon until then.
 */
namespace Orvantis.Game;

/// <summary>Shows and hides the damage meter, once it is bought.</summary>
public sealed class DamageMeterButton : ToggleFrameButton
{
    const string Product = "gold_damageMeter";
    const float NotBought = 0.4f;

    public override void OnCreate()
    {
        base.OnCreate();
        User.instance.eventStartGame += Dress;
        User.instance.EventPurchaseProduct += OnPurchase;
    }

    void OnPurchase(string? id, int count) => Dress();

    void Dress()
    {
        var isBought = User.instance.GetPurchasedProductCount(Product) > 0;
        SceneObject.Find("ImageIcon")!.Need<Image>().Color = Color.White with { A = isBought ? 1 : NotBought };
    }

    public override void OnClickToggle()
    {
        // The count is asked anew on each click, so the answer does not depend on when Dress last
        // ran.
        if (User.instance.GetPurchasedProductCount(Product) > 0)
            base.OnClickToggle();
        else
            AlertUI.instance?.ShowAlert("상점의 잡화탭에서 데미지 미터기를 구입해야 사용할 수 있습니다.".LC());
    }
}

/// <summary>Damage under one key.</summary>
public sealed class DamageStatisticInfo
{
    public double damage;
    public int count;
}

/// <summary>A row of the meter: a fighter, his share and his damage.</summary>
public sealed class DPSItem : Component
{
    public Image imageCharacter, imageGauge;
    public Label textDPS;
    public string? uniqueId;

    public void SetNull()
    {
        uniqueId = null;
        imageCharacter.Sprite = CharacterIconSystem.instance?.tierEmptyBack;
        SetGauge(0, "");
    }

    public void SetCharacter(string uniqueId)
    {
        this.uniqueId = uniqueId;
        imageCharacter.Sprite = CharacterIconSystem.GetSimpleIconSprite(uniqueId);
    }

    public void SetGauge(float fillAmount, string str) => (imageGauge.Fill, textDPS.Text) = (fillAmount, str);
}

/// <summary>Damage a second of the hero and his drone on this map, the strongest first.</summary>
public sealed class DamageMeter : Component
{
    const float Period = 1;
    /// <summary>
    /// Serves both as a key in sums and as the id by which SetCharacter finds the icon.
    /// </summary>
    const string Drone = "Drone";

    public DPSItem[] items = [];

    readonly Dictionary<string, double> sums = [];
    readonly List<KeyValuePair<string, double>> order = [];
    float remainTime, seconds;

    public override void OnCreate()
    {
        Bus<DamageTakenEvent>.Raised += OnDamage;
        if (LevelManager.Instance is { } level)
            level.eventStartChapterOrBattle += Restart;
    }

    /// <summary>
    /// The bus is static, so a handler left on it would keep this meter reachable and counting.
    /// </summary>
    public override void OnDestroy() => Bus<DamageTakenEvent>.Raised -= OnDamage;

    public override void OnEnable() => Restart();

    public override void OnFrame()
    {
        // The divisor of the rate grows by Clock.Delta, while redraws are timed by
        // Clock.RealDelta; where the two differ, a redraw does not stand for one counted second.
        seconds += Clock.Delta;
        if ((remainTime -= Clock.RealDelta) > 0)
            return;

        remainTime = Period;
        Draw();
    }

    void OnDamage(DamageTakenEvent hit)
    {
        // A hit without an instigator, or from one with no Character above it, is not counted.
        if (!InPlay || hit.Instigator?.GetAbove<Character>() is not { } fighter || fighter.IsMonster)
            return;

        var key = fighter.IsDrone ? Drone : AttributeContainer.HeroRow;
        sums[key] = sums.GetValueOrDefault(key) + hit.DamageCaused;
    }

    /// <summary>
    /// The time and the sums must be cleared together, or old damage would be divided by new time.
    /// A remainTime of 0 brings a redraw on the next frame.
    /// </summary>
    void Restart()
    {
        (seconds, remainTime) = (0, 0);
        sums.Clear();
        Draw();
    }

    void Draw()
    {
        order.Clear();
        order.AddRange(sums);
        order.Sort(static (a, b) => b.Value.CompareTo(a.Value));
        for (var i = 0; i < items.Length; i++)
            if (i >= order.Count)
                items[i].SetNull();
            else
            {
                items[i].SetCharacter(order[i].Key);
                // Bars are relative to the first row: sums of 300 and 150 after 10 seconds fill 1
                // and 0.5 and read as 30 and 15 a second. The divisor is at least 1, so an early
                // hit is not blown up by a tiny time or divided by zero.
                items[i].SetGauge((float)(order[i].Value / order[0].Value), NumberHelper.GetNumString(order[i].Value / Math.Max(1, seconds)));
            }
    }
}
