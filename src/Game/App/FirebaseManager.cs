namespace Orvantis.Game;

/// <summary>The cloud account that the game is tied to, and the chat. Without one the player is a guest.</summary>
public sealed partial class FirebaseManager : Component
{
    [Manager]
    public static FirebaseManager instance = null!;

    public override void OnCreate() => StartChat();

    public override void OnStart() => StartSignIn();

    public override void OnDestroy() => EndChat();

    /// <summary>The store's page for reviews.</summary>
    public void RequestReview() => HttpNetworkManager.OpenURL(QELConst.marketAppUrlForReview);
    public void RequestReviewOnce() => RequestReview();
}
