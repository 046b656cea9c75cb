/*
 * Gathers small widgets on one board, some fixed and some changing without input. Parts that need
 * to be live before they are filled get their data through a Later, while Flash, Help and Twins
 * use EverySecond, which repeats an action for as long as its object runs. Build only arranges the
 * pieces; each helper returns a finished object with its place already set.
 */
namespace Orvantis.Gallery;

/// <summary>Stars, lines of stats, faces of heroes, a help button and parts that change by themselves.</summary>
public sealed class SmallParts : Exhibit
{
    public override SceneObject Build()
    {
        var popup = new PopupSimpleConfirm { isSingleton = true };
        var notice = Popup("PopupSimpleConfirm", popup, out popup.textTitle, "", 560,
            Paragraph(out popup.textDesc, 18), Widgets.Button(out popup.buttonConfirm!, "확인", ButtonKind.Aim, height: 60));
        return new("SmallParts")
        {
            UiRect = UiRect.Fill(),
            Components = [new CharacterIconSystem()],
            Children =
            [
                StarGrade.Build(out var stars).OnBoard(60, 40).With(new Later { call = () => stars.SetGrade(3) }),
                Stat("공격력", 1_284_500, 80), Stat("생명력", 96_000, 110),
                Widgets.Button(out _, "?", width: 44).OnBoard(400, 40).With(new ButtonDetail { title = "몬스터 연구 정보", message = "각 몬스터 연구의 최대 레벨은 200입니다." }),
                .. Heroes(),
                BattleUserBanner.Build(out var banner).OnBoard(60, 260)
                    .With(new Later { call = () => banner.SetBattleUserInfo(new() { userNickName = "푸른곰" }) }),
                Flash(), Help(), Twins(), notice,
            ],
        };
    }

    static SceneObject Stat(string title, double value, float y)
    {
        var made = StatComponent.Build(out var line).OnBoard(60, y);
        line.SetTitleAndValue(title, value);
        return made;
    }

    /// <summary>There, out of reach, and missing.</summary>
    static IEnumerable<SceneObject> Heroes()
    {
        // The position in this array is also the column: the cells stand at x = 60, 144 and 228.
        Action<CharacterSimple>[] looks = [static hero => { }, static hero => hero.SetColorGray(), static hero => hero.iconUI.SetNullData()];
        return looks.Select((look, i) =>
        {
            var cell = CharacterSimple.Build(72).OnBoard(60 + 84 * i, 160);
            var hero = cell.Need<CharacterSimple>();
            return cell.With(new Later
            {
                call = () =>
                {
                    // All three cells write this row; the indexer replaces an existing key, where
                    // Add would throw on the second. The row must be there before SetData looks
                    // for "Nova", and the look comes last, so that it changes a cell that is
                    // already filled.
                    CharacterCsvData.dict["Nova"] = new() { uniqueId = "Nova", template = "Human" };
                    hero.SetData("Nova", 1, 0, 0, 0, 0, 0);
                    look(hero);
                },
            });
        });
    }

    /// <summary>Comes, fades, and comes again.</summary>
    static SceneObject Flash()
    {
        // The component fades the picture and makes it inactive, so the timer sits on the parent,
        // which stays active and can wake it again.
        var picture = Picture("Icons/gem", 96).In(new() { Size = new(96) }).With(new AutoFadeOutAndInactive());
        return new SceneObject("Flash")
        {
            UiRect = UiRect.OnBoard(640, 60, 96, 96),
            Components = [new EverySecond { call = () => picture.Active = true }],
            Children = [picture],
        };
    }

    static SceneObject Help()
    {
        // The animator is created inside the box but also added as a component below, so both
        // refer to one instance. The trigger starts a motion that grows the box from 0.9 to full
        // size in half a second.
        var box = new OffComponent
        {
            animator = new()
            {
                States =
                [
                    new("Change")
                    {
                        Trigger = "ChangeText",
                        Motion = static box => Tween.Run(0.9f, 1, 0.5f, size => box.LocalScale = new(size, size, 1)).Ease(Ease.OutBack),
                    },
                    new("Rest"),
                ],
            },
        };
        // Captured by the action below, so it lives on between calls and the text reads "1 / 25",
        // then "2 / 25".
        var count = 0;
        return new("Help")
        {
            UiRect = UiRect.OnBoard(820, 60, 320, 44),
            Components =
            [
                new Image { Sprite = Assets.Get<Sprite>("UI/toast") }, box.animator, box,
                new EverySecond { call = () => box.SetGuideText($"{++count} / 25") },
            ],
            Children = [Text(out _, 18, align: Align.Center).Filling()],
        };
    }

    /// <summary>The frame follows the size of the text.</summary>
    static SceneObject Twins()
    {
        // The frame starts 10 left of the text and 4 above it, half of the size offset of 20 by 8,
        // so the text stays centred as both grow.
        var (text, frame) = (Text(out var label, 18).OnBoard(660, 240), Chosen().OnBoard(650, 236, 100, 30));
        (text.UiRect!.FitWidth, label.Text) = (true, "노바");
        // Each second adds three characters: the length goes 2, 5, 8 and so on to 23, the first
        // above 20, and then falls back to 2.
        return new SceneObject("Twins")
        {
            UiRect = UiRect.Fill(),
            Components =
            [
                new SizeFollower { leader = text.UiRect, follwer = frame.UiRect!, sizeOffset = new(20, 8) },
                new EverySecond { call = () => label.Text = label.Text.Length > 20 ? "노바" : label.Text + " 노바" },
            ],
            Children = [text, frame],
        };
    }
}

sealed class EverySecond : Component
{
    /// <summary>
    /// Must be set by whoever creates the component, as OnStart leads straight to a call.
    /// </summary>
    public Action call = null!;

    public override void OnStart() => Run(Steps());

    IEnumerator<Wait> Steps()
    {
        // Calls first and waits afterwards, so the first change comes at once. The wait is in real
        // seconds, and the loop has no end of its own.
        while (true)
        {
            call();
            yield return Wait.RealSeconds(1);
        }
    }
}
