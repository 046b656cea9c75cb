namespace Orvantis.Game;

public enum ConsentStatus { Unknown, NotRequired, Required, Obtained }

/// <summary>What the player's consent to advertisements stands at. The game's own cards collect nothing, so none is required.</summary>
public static class ConsentInformation
{
    public static ConsentStatus Status { get; set; }
    public static bool IsConsentFormAvailable { get; set; }

    [AtLoad]
    static void StaticInit() => Reset();

    public static void Reset() => (Status, IsConsentFormAvailable) = (ConsentStatus.NotRequired, false);
}

/// <summary>The consent to advertisements; a callback gets an error text, or null.</summary>
public sealed class AdmobConsentController : Component
{
    public static bool IsEEA => ConsentInformation.Status is ConsentStatus.Obtained or ConsentStatus.Required;
    public static bool CanRequestAds => ConsentInformation.Status is ConsentStatus.Obtained or ConsentStatus.NotRequired;
    public static bool GdprButtonCanShow => ConsentInformation.Status == ConsentStatus.Obtained && ConsentInformation.IsConsentFormAvailable;

    public static void ResetConsentInformation() => ConsentInformation.Reset();

    public void GatherConsent(Action<string?> onComplete) => onComplete(null);
    public void ShowPrivacyOptionsForm(Action<string?> onComplete) => onComplete(null);
}
