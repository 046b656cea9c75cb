namespace Orvantis.Gallery;

/// <summary>A die to throw; the number is what the rules hear.</summary>
public sealed class DiceTest : Exhibit
{
    public override SceneObject Build()
    {
        var dice = new Dice
        {
            img = new() { KeepAspect = true },
            diceShadow = new() { Sprite = Assets.Get<Sprite>("UI/plate"), Color = Palette.Dark, TakesPointer = false },
        };
        var number = Text(out var diceNum, 64, Palette.Value, Align.Center, ink: true).OnBoard(540, 120, 200, 90);
        return new("DiceTest")
        {
            UiRect = UiRect.Fill(),
            Components = [new Game.DiceTest { dice = dice, diceNum = diceNum }],
            Children =
            [
                number,
                new("DiceParent")
                {
                    UiRect = new() { Size = new(130) },
                    Children =
                    [
                        new("Shadow") { UiRect = new() { Size = new(150) }, Components = [dice.diceShadow] },
                        new("Dice") { UiRect = new() { Size = new(250) }, Components = [dice.img, new Button { ShowsState = false }, dice] },
                    ],
                },
                Widgets.Button(out var roll, "주사위", ButtonKind.Aim).OnBoard(574, 560).With(new Later { call = () => roll.Clicked.Add(dice.Roll) }),
            ],
        };
    }

    public override void Try(Host host)
    {
        host.Click("Button");
        host.Run(seconds: 6);
    }
}
