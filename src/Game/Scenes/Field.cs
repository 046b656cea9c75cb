namespace Orvantis.Game;

/// <summary>The world of the battle: its cameras and the map in play.</summary>
static class Field
{
    public static SceneObject Build() => new("Field")
    {
        Children =
        [
            new("MainCamera")
            {
                LocalPosition = new(0, 2, -11.15f),
                Components = [new Camera { IsMain = true, HalfHeight = 5.4f, Background = Color.Hex("1E2350") }],
            },
        ],
    };
}
