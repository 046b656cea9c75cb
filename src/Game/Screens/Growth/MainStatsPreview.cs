namespace Orvantis.Game;

/// <summary>The hero's six main stats, now and after the next level.</summary>
public sealed class MainStatsPreview : Component
{
    static readonly (AttributeType Stat, string Name, string Picture)[] lines =
    [
        (AttributeType.life, "생명력", "life"), (AttributeType.attack, "공격력", "attack"), (AttributeType.armor, "방어력", "armor"),
        (AttributeType.ep, "EP", "ep"), (AttributeType.regenLife, "생명력 회복", "life-regen"), (AttributeType.regenEp, "EP 회복", "ep-regen"),
    ];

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
        if (User.instance.attrList is not [{ } hero, ..])
            return;

        for (var i = 0; i < lines.Length; i++)
        {
            var value = hero.GetStatBaseValue(lines[i].Stat);
            textCurrents[i].Text = NumberHelper.GetNumString(value);
            textNexts[i].Text = factor is { } more ? NumberHelper.GetNumString(value * more) : "-";
        }
    }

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
