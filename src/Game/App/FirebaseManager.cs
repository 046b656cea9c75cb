namespace Orvantis.Game;

public enum LoginAccountType { GuestId, GoogleId, AppleId }

/// <summary>The account's identity, and the chat.</summary>
public sealed class FirebaseManager : Component
{
    public static FirebaseManager? instance;

    /// <summary>Proves the cloud sign-in to the game's server.</summary>
    public string? IdToken => null;

    public override void OnCreate() => instance = this;

    public LoginAccountType GetLoginAccountType() => LoginAccountType.GuestId;
    public void _FBSignInCallback(string displayName, string email, string providerId, string userId) { }
    public void FBSignOut() { }
    public static void RestoreGlobalPrefs() { }
    public void InitChat() { }
    public void DisposeChat() { }
    public void SendSystemMessage(string text, int userIdx) { }
}
