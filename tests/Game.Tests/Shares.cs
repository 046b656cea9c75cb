using Xunit.Abstractions;
using Xunit.Sdk;

[assembly: TestCollectionOrderer("Orvantis.Game.Tests.Shares", "Orvantis.Game.Tests")]
[assembly: TestCaseOrderer("Orvantis.Game.Tests.Shares", "Orvantis.Game.Tests")]

namespace Orvantis.Game.Tests;

/// <summary>
/// Lets several processes run these tests together: with a folder for all of them in <c>TEST_SHARES</c>, each class of tests
/// is run by whoever comes to it first.
/// </summary>
public sealed class Shares : ITestCollectionOrderer, ITestCaseOrderer
{
    static readonly string? folder = Environment.GetEnvironmentVariable("TEST_SHARES");

    /// <summary>By name, which has the long battles early: who begins one last keeps all waiting.</summary>
    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> classes) => classes.OrderBy(static tests => tests.DisplayName);

    /// <summary>Asked when the turn of a class has come.</summary>
    public IEnumerable<T> OrderTestCases<T>(IEnumerable<T> tests) where T : ITestCase =>
        folder is null || IsFirst(tests.First().TestMethod.TestClass.Class.Name) ? tests : [];

    /// <summary>Nobody is, once the folder has gone: whoever waited for the tests has ended.</summary>
    static bool IsFirst(string name)
    {
        var mark = Path.Combine(folder!, name);
        try
        {
            new FileStream(mark, FileMode.CreateNew).Dispose();
            return true;
        }
        catch (IOException) when (File.Exists(mark) || !Directory.Exists(folder))
        {
            return false;
        }
    }
}
