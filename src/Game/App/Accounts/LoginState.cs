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
public sealed class FBUserEditor
{
    public string DisplayName { get; set; } = "";
    public string Email { get; set; } = "";
    public string ProviderId { get; set; } = "";
    public string UserId { get; set; } = "";

    /// <summary>Nobody keeps pictures of players.</summary>
    public Uri PhotoUrl => throw new NotImplementedException();
}

public static class FirebaseeExtension
{
    /// <summary>Who vouches for the account.</summary>
    public static string Get3rdPartyProviderIdString(this FBUserEditor user) => user.ProviderId;

    /// <summary>For the log.</summary>
    public static string ToFullString(this FBUserEditor? user) =>
        user is null ? "{null}" : $"{{{user.DisplayName},{user.Email},{user.ProviderId},{user.UserId}}}";
}
