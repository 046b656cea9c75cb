namespace Orvantis.Game;

/// <summary>Pages outside the game, as the server names them; an empty one is never opened.</summary>
public static partial class QELConst
{
    [AtLoad]
    static void StaticInit() => Read([]);

    internal static void Read(JSONObject remoteConfig)
    {
        foreach (var page in typeof(QELConst).GetFields())
            page.SetValue(null, remoteConfig.GetFieldString(page.Name));
    }
}
