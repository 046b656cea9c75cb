namespace Orvantis.Game;

/// <summary>Whether the game is tied to a cloud account.</summary>
public enum LoginState { NotInitialzied, NotYet, SignedIn, SignedOut }

public enum LoginAccountType { None, GuestId, GoogleId, AppleId }

public static class LoginAccountTypes
{
    /// <summary>The same in every language, but for guests.</summary>
    public static string DisplayName(this LoginAccountType type) => type switch
    {
        LoginAccountType.GoogleId => "Google ID",
        LoginAccountType.AppleId => "Apple ID",
        _ => "게스트".LC(),
    };

    /// <summary>None for a guest.</summary>
    public static Sprite? Logo(this LoginAccountType type) => type switch
    {
        LoginAccountType.GoogleId => Assets.Get<Sprite>("UI/account-google"),
        LoginAccountType.AppleId => Assets.Get<Sprite>("UI/account-apple"),
        _ => null,
    };
}

/// <summary>A linked account, as this device remembers it.</summary>
public sealed class FBUserEditor(string displayName, string email, string providerId, string userId)
{
    public string DisplayName => displayName;
    public string Email => email;
    public string ProviderId => providerId;
    public string UserId => userId;
}

public static class FirebaseeExtension
{
    /// <summary>For the log.</summary>
    public static string ToFullString(this FBUserEditor? user) =>
        user is null ? "{null}" : $"{{{user.DisplayName},{user.Email},{user.ProviderId},{user.UserId}}}";
}
