namespace Orvantis.Game;

/// <summary>Switches the double speed off and on; only who bought it sees the switch.</summary>
public sealed class SpeedButton : Component
{
    const float Off = 0.45f;

    public Button button;

    /// <summary>Dim while time runs as for everybody.</summary>
    public CanvasGroup face;

    public override void OnCreate()
    {
        button.Clicked.Add(Switch);
        User.instance.eventStartGame += Show;
        User.instance.EventPurchaseProduct += OnPurchase;
        Show();
    }

    void Switch()
    {
        GameManager.Instance.OnClickSpeedUp();
        Show();
    }

    void OnPurchase(string? productId, int total) => Show();

    void Show()
    {
        button.SceneObject.Active = User.instance.HasDoubleSpeed();
        face.Alpha = GameManager.Instance.templateSpeed > 0 ? 1 : Off;
    }
}
