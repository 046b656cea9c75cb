/*
 * Checks a ring buffer of fixed capacity at its limits. Tests fill it, then compare its contents
 * from oldest to newest. AllowOverflow decides whether a full buffer drops its oldest items or
 * throws.
 */
namespace Orvantis.Runtime.Tests;

public class SyncRingBufferTests
{
    [Fact]
    public void Full_it_overwrites_the_oldest_or_refuses()
    {
        var buffer = new SyncRingBuffer<int>(3);
        buffer.Put(9);
        buffer.Put([1, 2, 3, 4, 5]);
        Assert.Equal([3, 4, 5], buffer.ToArray());

        buffer.AllowOverflow = false;
        Assert.Equal("buffer overflow", Assert.Throws<InvalidOperationException>(() => buffer.Put(6)).Message);
        // A larger capacity keeps the contents and makes room for one more.
        buffer.Capacity = 4;
        buffer.Put(6);
        Assert.Equal([3, 4, 5, 6], buffer.ToArray());
    }

    [Fact]
    public void Both_ends_can_be_looked_at()
    {
        var buffer = new SyncRingBuffer<int>(3);
        buffer.Put([6, 7, 8]);
        buffer.Skip(1);
        var last = new int[4];
        Assert.Equal(2, buffer.PeekTail(last));
        // Two items are copied to the end of the longer array, and its front stays untouched.
        Assert.Equal([0, 0, 7, 8], last);
        Assert.True(buffer.EndsWith([7, 8]) && buffer.StartWith([]) && !buffer.EndsWith([6, 7, 8]));
        // Asking for three of two items pads with 0, whereas a single Get on the emptied buffer
        // throws.
        Assert.Equal([7, 8, 0], buffer.Get(3));
        Assert.Throws<InvalidOperationException>(() => buffer.Get());
    }
}
