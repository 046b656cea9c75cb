using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Runtime.CompilerServices;

/// <summary>
/// Compiled into every project: numbers and dates are written in one way on every machine, since files and other programs read them again.
/// What a player reads names its language.
/// </summary>
static class OneCulture
{
    [ModuleInitializer, SuppressMessage("Usage", "CA2255", Justification = "Whichever part of the game loads first, it holds.")]
    internal static void Begin() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
}
