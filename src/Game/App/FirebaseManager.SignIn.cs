namespace Orvantis.Game;

// Which cloud account this device remembers, and who hears of it.
public sealed partial class FirebaseManager
{
    const string FirebaseId = "__firebaseId__", TempSignedIn = "__tempSignedIn__", AppLaunched = "__appLaunched__", CloudSecret = "__cloudSecret__";
    const string DisplayName = "_FBUser_DisplayName", Email = "_FBUser_Email", ProviderId = "_FBUser_ProviderId", UserId = "_FBUser_UserId";

    /// <summary>Last reported as signed in.</summary>
    public FBUserEditor? user;
    public LoginState curLoginState;
    public event Action<LoginState, FBUserEditor?>? eventLoginStateChanged;

    FBUserEditor? _authCurrentUser;
    bool _firstOnAuthStateChanged = true;

    /// <summary>Proves the cloud sign-in to the game's server; null for a guest, and for an account that another device has signed in.</summary>
    public string? IdToken => user is { } account && Secrets.Get(CloudSecret) is { Length: > 0 } secret
        ? new JSONObject
        {
            ["secret"] = secret,
            ["displayName"] = account.DisplayName,
            ["email"] = account.Email,
            ["providerId"] = account.ProviderId
        }.ToJsonString()
        : null;

    public static bool IsUserIdExist() => Preferences.GetText("__userId__").Length > 0;

    /// <summary>A cloud id goes to the server together with its proof.</summary>
    public JSONObject AddIdentity(JSONObject body)
    {
        body["firebaseId"] = user?.UserId ?? "";
        if (IdToken is { } token)
            body["idToken"] = token;
        return body;
    }

    public LoginAccountType GetLoginAccountType() => user?.Get3rdPartyProviderIdString().ToLowerInvariant() switch
    {
        null => LoginAccountType.GuestId,
        var provider when provider.Contains("apple") => LoginAccountType.AppleId,
        var provider when provider.Contains("google") => LoginAccountType.GoogleId,
        _ => throw new InvalidOperationException("알수없는 계정입니다."),
    };

    void StartSignIn()
    {
        if (Initializer.Instance is { } title)
            eventLoginStateChanged += title.OnTitleLoginStateChanged;
        OnAuthStateChanged();
    }

    public void OnAuthStateChanged(object? sender, EventArgs? eventArgs) => OnAuthStateChanged();

    /// <summary>Compares what is remembered with what was last told, and tells the difference.</summary>
    public void OnAuthStateChanged()
    {
        if (_firstOnAuthStateChanged && IsLeftOver())
        {
            FBSignOut();
            return;
        }
        if (_authCurrentUser is null && user is null && _firstOnAuthStateChanged)
        {
            _firstOnAuthStateChanged = false;
            if (Preferences.GetText(UserId).Length == 0)
            {
                Report(LoginState.NotYet, null);
                return;
            }
            _authCurrentUser = new()
            {
                DisplayName = Preferences.GetText(DisplayName),
                Email = Preferences.GetText(Email),
                ProviderId = Preferences.GetText(ProviderId),
                UserId = Preferences.GetText(UserId),
            };
        }
        if (!ReferenceEquals(user, _authCurrentUser))
            TellDifference();
    }

    /// <summary>A cloud account that no player of this device stands for any more.</summary>
    static bool IsLeftOver()
    {
        // The game ended before it was settled whose game goes with that account.
        if (Preferences.Has(TempSignedIn))
            return true;
        if (Preferences.Has(AppLaunched))
            return false;

        Preferences.Set(AppLaunched, 2);
        Preferences.Save();
        return !IsUserIdExist() && Preferences.GetText(UserId).Length > 0;
    }

    void TellDifference()
    {
        if (_authCurrentUser is { } current)
        {
            user = current;
            Preferences.Set(FirebaseId, current.UserId);
            Preferences.Save();
            Report(LoginState.SignedIn, user);
        }
        else
        {
            Preferences.Remove(FirebaseId);
            Preferences.Save();
            Report(LoginState.SignedOut, user);
            user = null;
        }
    }

    void Report(LoginState state, FBUserEditor? account)
    {
        curLoginState = state;
        eventLoginStateChanged?.Invoke(state, account);
    }

    public void FBSignInGoogle(Action<bool> loginCallback) => SignIn(CloudAccount.Google, loginCallback);
    public void FBSignInApple(Action<bool> loginCallback) => SignIn(CloudAccount.Apple, loginCallback);

    void SignIn(string providerId, Action<bool> loginCallback)
    {
        if (PopupCloudSignIn.instance is { } popup)
            popup.Ask(providerId, account => Remember(account, loginCallback));
        else
            loginCallback(false);
    }

    /// <summary>The account that has signed in is a new one: its password has to come once more.</summary>
    public void ConfirmNewAccount(Action<bool> confirmed) =>
        PopupCloudSignIn.instance?.AskAgain(new(user!.ProviderId, user.Email, Secrets.Get(CloudSecret) ?? ""), account => Remember(account, confirmed));

    void Remember(CloudAccount? account, Action<bool> told)
    {
        if (account is not null)
        {
            Secrets.Set(CloudSecret, account.Secret);
            Preferences.Set(TempSignedIn, 1);
            _FBSignInCallback(account.DisplayName, account.Email, account.ProviderId, account.UserId);
            zv.traceInfo($"Signed in: {user.ToFullString()}");
        }
        told(account is not null);
    }

    /// <summary>It is clear now whose game goes with the account; until then the next start forgets it.</summary>
    public static void SettleSignIn()
    {
        Preferences.Remove(TempSignedIn);
        Preferences.Save();
    }

    /// <summary>An account that signed in here, or that the game server knows to be linked.</summary>
    public void _FBSignInCallback(string displayName, string email, string providerId, string userId)
    {
        SaveFirebaseUser(displayName, email, providerId, userId);
        OnAuthStateChanged();
    }

    /// <summary>The next look at the accounts will find it.</summary>
    public void SaveFirebaseUser(string displayName, string email, string providerId, string userId)
    {
        _authCurrentUser = new() { DisplayName = displayName, Email = email, ProviderId = providerId, UserId = userId };
        Preferences.Set(DisplayName, displayName);
        Preferences.Set(Email, email);
        Preferences.Set(ProviderId, providerId);
        Preferences.Set(UserId, userId);
        Preferences.Save();
    }

    /// <summary>Forgets the linked account on this device.</summary>
    public void FBSignOut()
    {
        _authCurrentUser = null;
        foreach (var key in new[] { TempSignedIn, FirebaseId, DisplayName, Email, ProviderId, UserId })
            Preferences.Remove(key);
        Preferences.Save();
        Secrets.Remove(CloudSecret);
        OnAuthStateChanged();
    }
}
