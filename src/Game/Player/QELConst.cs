/*
 * Fills the public page fields by reflection: Read looks up each field's name in the remote config
 * and stores the text, and StaticInit does the same with an empty config.
 */
namespace Orvantis.Game;

/// <summary>Pages outside the game, as the server names them; an empty one is never opened.</summary>
public static class QELConst
{
    public static string marketAppUrl = "";
    public static string marketAppUrlForReview = "";
    public static string facebookUrl = "";
    public static string privacyUrl = "";
    public static string gameUrl = "";
    public static string refundkrUrl = "";
    public static string contactUSUrl = "";
    public static string contactUSUrlGlobal = "";
    public static string contactUSUrlGlobalJA = "";
    public static string gdprUrlAndroid = "";
    public static string gdprUrliOS = "";
    public static string rateInfoUrl = "";

    [AtLoad]
    static void StaticInit() => Read([]);

    internal static void Read(JSONObject remoteConfig)
    {
        // The field name is the config key, so a rename changes which entry is read. A public
        // field that can't hold a string would make SetValue throw.
        foreach (var page in typeof(QELConst).GetFields())
            page.SetValue(null, remoteConfig.GetFieldString(page.Name));
    }
}
