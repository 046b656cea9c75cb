/*
 * Shows five characters in a row and puts them through the same animations. The table of acts
 * feeds the sheets, the buttons and the act played at the start, and each act works on a
 * SkeletonAniTrigger, the driver in each fighter. Build makes the fighters, adds a Begin to each
 * driver if the sheet names an act, and adds a Gauges component that sets lives and icons once.
 */
using Orvantis.Runtime;

namespace Orvantis.Gallery;

/// <summary>Characters of the side view, moved by their driver: what a click makes all of them do, each on his own animations.</summary>
public sealed class SideFigures : Exhibit
{
    /// <summary>
    /// A new entry here gives a sheet and a button without any other change; names must be unique,
    /// since the sheet is looked up by name and the first match wins.
    /// </summary>
    static readonly (string Name, Action<SkeletonAniTrigger> Do)[] acts =
    [
        ("Idle", static figure => figure.PlayAnimation("Idle", true)),
        ("Move", static figure => figure.PlayAnimation("Move", true)),
        ("Attack", static figure => figure.PlayAnimation("Attack_1", false)),
        ("Stun", static figure => figure.PlayAnimation("Stun", true)),
        ("Sit", static figure => figure.SitDown(false)),
        ("Talk", static figure =>
        {
            // Talking needs the sitting pose first, so the figure is seated before the action; the
            // flag is true here and false in the plain Sit.
            figure.SitDown(true);
            figure.SpecialAction1();
        }),
        ("Stand", static figure => figure.SitUp(false)),
        ("Ghost", static figure => figure.ChangeToGhost(!figure.IsGhost(), 0.5f)),
        ("Turn", static figure => figure.rotationTestDeg = figure.rotationTestDeg == 0 ? 90 : 0),
        ("Die", static figure => figure.PlayDead()),
        ("Reset", static figure => figure.OnReset()),
    ];

    public override IReadOnlyList<string> Sheets => [.. acts.Select(static act => act.Name)];

    public override SceneObject Build()
    {
        // With no match Array.Find returns a default tuple whose Do is null, which is why first is
        // tested before use.
        var first = Array.Find(acts, act => act.Name == Sheet).Do;
        var view = new Camera { Order = 1, HalfHeight = 3.4f, Background = Color.Hex("2B3A78") };
        var all = new SceneObject("SideFigures")
        {
            Children = [new("View") { LocalPosition = new(0, 7.5f, -11), LocalAngles = new(30, 0, 0), Components = [view] }],
        };
        string[] rigs = ["hero", "hero", "hero", "slime", "dragon"];
        for (var i = 0; i < rigs.Length; i++)
        {
            var driver = new SkeletonAniTrigger();
            // Fighter puts the driver on an object, and only then can driver.SceneObject take the
            // Begin.
            all.Children.Add(Fighter(rigs[i], i, driver));
            if (first is not null)
                driver.SceneObject.Add(new Begin { act = first, figure = driver });
        }

        var row = new SceneObject("Acts") { UiRect = UiRect.OnBoard(240, 660, 1030, 50), Components = [new Stack { Spacing = 4 }] };
        foreach (var (name, act) in acts)
        {
            row.Children.Add(Widgets.Button(out var button, name, width: 90, height: 44).Named(name));
            // The drivers are searched for at each click, so the act reaches those below the root
            // at that time.
            button.Clicked.Add(() => all.GetAllBelow<SkeletonAniTrigger>().ForEach(act));
        }
        var canvas = new SceneObject("Canvas") { Components = [new Canvas()], Children = [row] };
        all.Children.Add(canvas);
        all.Add(new Gauges { view = view, canvas = canvas });
        return all;
    }

    /// <summary>The first three look right, the others left.</summary>
    static SceneObject Fighter(string rig, int place, SkeletonAniTrigger driver)
    {
        var view = new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/" + rig) };
        view.Play("Idle", loop: true);
        // Places run from x = -4.6 to 4.6 in steps of 2.3, with the third figure at 0.
        return new(rig)
        {
            LocalPosition = new(-4.6f + 2.3f * place, 0, 0),
            LocalAngles = new(0, place < 3 ? 90 : 270, 0),
            Components =
            [
                new AttributeContainer
                {
                    // Figures 0 to 2 form team 0. The formulas below give elements 1 to 5 and
                    // levels 1, 8, 57, 190 and 449, so the level label is seen with one, two and
                    // three digits.
                    teamIdx = place < 3 ? 0 : 1,
                    currentElement = (Element)((place + 1) % 6),
                    characterInfo = new() { level = 7 * place * place * place + 1 },
                },
                new Life { maxLife = 100 }, new SkillUser(), new Mover { Enabled = false, isCharacter = true }, new Forcer(),
            ],
            Children =
            [
                new("GaugeOffSet") { LocalPosition = new(0, 2.1f, 0) },
                new("SkeletonParent")
                {
                    Components = [driver],
                    Children =
                    [
                        new("Shadow") { LocalScale = new(0.8f), Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Fx/shadow"), Order = -1 }] },
                        new("Spine") { Components = [view] },
                    ],
                },
            ],
        };
    }

    /// <summary>Each has lost a little more life, and shows another sign more.</summary>
    sealed class Gauges : Component
    {
        public Camera view;
        public SceneObject canvas;

        /// <summary>
        /// The gauges' parent is set at creation, before OnLateFrame asks for lives and icons.
        /// </summary>
        public override void OnCreate() => (zv.mainCamera, GaugeBar.parentObject) = (view, canvas);

        /// <summary>
        /// Does its work once and then switches itself off; left on, it would add the icons again
        /// on every frame. It waits for the late step so that the fighters have had their start.
        /// </summary>
        public override void OnLateFrame()
        {
            string[] signs = ["Slow", "LifeRegen", "Critical", "Reinforce"];
            var fighters = SceneObject.GetAllBelow<Life>();
            for (var i = 0; i < fighters.Count; i++)
            {
                // The lives come out as 100, 82, 64, 46 and 28. Figure i gets i icons, so the last
                // one uses all four signs; a sixth fighter would run past the end of the array.
                fighters[i].SetLife(100 - 18 * i);
                for (var sign = 0; sign < i; sign++)
                    fighters[i].AddBuffIcon(new(), CharacterIconSystem.GetSkillIcon(signs[sign])!, i == 2 ? "x3" : null);
            }
            Enabled = false;
        }
    }

    /// <summary>
    /// Holds the act back until OnStart, since Build runs while the figures are still being put
    /// together.
    /// </summary>
    sealed class Begin : Component
    {
        public Action<SkeletonAniTrigger> act;
        public SkeletonAniTrigger figure;

        public override void OnStart() => act(figure);
    }
}
