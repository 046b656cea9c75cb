/*
 * Shows six stats, each with its present value and that value times a factor, and can count up to
 * new values instead of switching to them. Show fetches the goals and writes them at once unless a
 * count is under way. CountUp starts a tween from the displayed values, and Write draws both
 * columns for any point of it. CountUp belongs before the Show that brings new values, or Show
 * writes them at once and nothing is left to count.
 */
namespace Orvantis.Game;

/// <summary>The hero's six main stats, now and after the next level.</summary>
public sealed class MainStatsPreview : Component
{
    static readonly (AttributeType Stat, string Name, string Picture)[] lines =
    [
        (AttributeType.life, "생명력", "life"), (AttributeType.attack, "공격력", "attack"), (AttributeType.armor, "방어력", "armor"),
        (AttributeType.ep, "EP", "ep"), (AttributeType.regenLife, "생명력 회복", "life-regen"), (AttributeType.regenEp, "EP 회복", "ep-regen"),
    ];

    // With the flash over the hero.
    const float CountAfter = 0.2f, CountTime = 0.6f;

    /// <summary>
    /// All three run parallel to lines by index: where the count began, what is displayed and where
    /// it ends.
    /// </summary>
    readonly double[] from = new double[lines.Length], shown = new double[lines.Length], goals = new double[lines.Length];
    double? factor;
    Tween? counting;

    public readonly Label[] textCurrents = new Label[lines.Length], textNexts = new Label[lines.Length];

    public static SceneObject Build(out MainStatsPreview preview, float width, float height)
    {
        preview = new();
        var list = Column(new UiRect { Size = new(width, height) }).Spaced(2).With(preview);
        for (var i = 0; i < lines.Length; i++)
            list.Children.Add(Line(i, out preview.textCurrents[i], out preview.textNexts[i]).Growing());
        return list;
    }

    /// <summary>No factor: there is no next level.</summary>
    public void Show(double? factor)
    {
        // Without a first entry in attrList there is nothing to read, so factor, goals and texts
        // stay as they were.
        if (User.instance.attrList is not [{ } hero, ..])
            return;

        this.factor = factor;
        for (var i = 0; i < lines.Length; i++)
            goals[i] = hero.GetStatBaseValue(lines[i].Stat);
        // During a count the new goals are only stored; the tween's next Write reads them and
        // heads there.
        if (counting is not { IsActive: true })
            Write(1);
    }

    /// <summary>What changes from now on is counted up to.</summary>
    public void CountUp()
    {
        counting?.Kill();
        // Starting from what is displayed avoids a jump when a count is cut short: stopped at 120
        // on the way from 100 to 150, the next one sets out from 120.
        shown.CopyTo(from, 0);
        counting = Tween.Run(0, 1, CountTime, Write).Ease(Ease.OutCubic).After(CountAfter).Real().Link(SceneObject);
    }

    void Write(float part)
    {
        for (var i = 0; i < lines.Length; i++)
        {
            // From 1 on the goal is taken as it is, which lets Show write without a count. With
            // from 100 and goal 200, a part of 0.5 gives 150.
            shown[i] = part >= 1 ? goals[i] : double.Lerp(from[i], goals[i], part);
            textCurrents[i].Text = Number(shown[i]);
            // Multiplying the counted value makes both columns run together: 150 with a factor of
            // 1.2 shows 180.
            textNexts[i].Text = factor is { } more ? Number(shown[i] * more) : "-";
        }
    }

    /// <summary>A newcomer's jump from 5 to 5.5 is one, too.</summary>
    static string Number(double value) => value < 10 ? value.ToStringLC("0.#") : NumberHelper.GetNumString(value);

    static SceneObject Line(int i, out Label now, out Label next) => new(lines[i].Stat.ToString())
    {
        UiRect = new() { Size = new(100, 30) },
        Components = [new Image { Sprite = Assets.Get<Sprite>("UI/plate"), Color = i % 2 == 0 ? new(1, 1, 1, 0.06f) : Color.Clear, TakesPointer = false }],
        Children =
        [
            Picture("UI/stat-" + lines[i].Picture, 32).At(12, 0, Align.Left),
            Text(lines[i].Name, 17, Palette.Second).At(56, 0, 180, 28, Align.Left),
            Text(out now, 19, align: Align.Right).At(220, 0, 170, 30, Align.Right),
            Picture("UI/tool-advance", 22).At(180, 0, Align.Right),
            Text(out next, 19, Palette.Good, Align.Right).At(14, 0, 156, 30, Align.Right),
        ],
    };
}
