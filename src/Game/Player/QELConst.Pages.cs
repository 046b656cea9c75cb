/*
 * Holds page addresses as writable text that starts out empty. The fields are public and static,
 * so reflection can find them by name, and renaming one changes that name.
 */
namespace Orvantis.Game;

static partial class QELConst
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
}
