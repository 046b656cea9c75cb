namespace Orvantis.Game;

/// <summary>In place of the field while a main frame covers it: its last picture, out of focus.</summary>
sealed class BattleStill : Component
{
    public SimpleGraphic picture;

    public static SceneObject Build()
    {
        var still = new BattleStill { picture = new() { TakesPointer = false } };
        return new("CanvasStill")
        {
            Active = false,
            Components = [new Canvas { Order = GameCanvas.UiOrder - 1 }, still],
            Children =
            [
                new("Black") { UiRect = UiRect.Fill(), Components = [new Image { Color = Color.Black, TakesPointer = false }] },
                new("Still") { UiRect = UiRect.Fill(), Components = [still.picture] },
            ],
        };
    }

    public override void OnEnable()
    {
        // The camera rests by now.
        if (Camera.Main is not { } camera)
            return;

        var rests = camera.IsResting;
        camera.IsResting = false;
        picture.Texture = Screen.CaptureBlurred();
        camera.IsResting = rests;
    }
}
