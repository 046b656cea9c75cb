namespace Orvantis.Game;

/// <summary>The title: from the first picture to the start of play.</summary>
public sealed class Initializer : Component
{
    public static Initializer? Instance;
    public static string clientVersion = "1.0";
    public static int clientBuildNum = 1;
    public static string subBuildStr = "";

    /// <summary>A start is under way.</summary>
    public bool isClickStart;

    public override void OnCreate() => Instance = this;

    public static string getClientVersionStr() =>
        subBuildStr.Length == 0 ? $"v{clientVersion}.{clientBuildNum}" : $"v{clientVersion}.{clientBuildNum}.{subBuildStr}";

    /// <summary>The line that says how far the sign-in is.</summary>
    public void ShowLoginText(string text) { }
}
