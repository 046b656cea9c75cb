/*
 * Runs each exhibit of the gallery as a case of its own: Names feeds the theory, Hall.Open sets
 * the exhibit up, and its own Try puts it to the test.
 */
using Orvantis.Gallery;

namespace Orvantis.Game.Tests;

public sealed class GalleryTests
{
    public static TheoryData<string> Names => [.. Exhibit.All.Select(exhibit => exhibit.Name)];

    [Theory, MemberData(nameof(Names))]
    public void Every_exhibit_works_without_a_window(string name)
    {
        using var host = new Host();
        Hall.Open(name);
        host.Run(seconds: 0.2f);

        Exhibit.All.First(exhibit => exhibit.Name == name).Try(host);

        Assert.Empty(host.Errors);
    }
}
