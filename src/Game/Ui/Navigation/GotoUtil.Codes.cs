using System.Globalization;
using System.Reflection;

namespace Orvantis.Game;

public sealed partial class GotoUtil
{
    /// <summary>The name of a way and its arguments, separated by commas; whole numbers count as such, all else as text.</summary>
    public void GotoByCode(string? code)
    {
        var entries = code?.Split(',', StringSplitOptions.RemoveEmptyEntries) ?? [];
        if (entries.Length == 0)
            return;

        var arguments = entries.Skip(1).Select(ReadArgument).ToArray();
        CloseAllframes();
        try
        {
            FindWay(entries[0].Trim(), arguments)?.Invoke(this, arguments);
        }
        catch (TargetInvocationException)
        {
            // Codes come from outside: one that leads nowhere changes nothing.
        }
    }

    public void Test_GotoByCode() => GotoByCode(Test_Code);

    static object ReadArgument(string entry) =>
        int.TryParse(entry.Trim(), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : entry.Trim();

    static MethodInfo? FindWay(string name, object[] arguments) => !name.StartsWith("Goto_", StringComparison.Ordinal) ? null
        : typeof(GotoUtil).GetMethod(name, BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly,
            Array.ConvertAll(arguments, argument => argument.GetType()));
}
