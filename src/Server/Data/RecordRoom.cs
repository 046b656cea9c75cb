using System.Collections.Concurrent;
using System.Text;

namespace Orvantis.Server;

/// <summary>A bound for the whole of a record: five times what anybody could have who owned all that there is.</summary>
public sealed class RecordRoom(Clock clock)
{
    const int MostBytes = 512 * 1024, OfNumber = 8;

    /// <summary>What each player may still write before his record is measured again, which is too much work for every save.</summary>
    readonly ConcurrentDictionary<int, (long Left, long MeasuredAt)> rooms = new();

    /// <summary>In a full record a value may still change, but not grow.</summary>
    public bool Takes(Record record, string field, string entry, object value)
    {
        var length = Record.BytesOfRow + BytesOf(entry) + (value is string written ? BytesOf(written) : OfNumber);
        var room = rooms.GetValueOrDefault(record.UserIdx);
        if (room.Left < length && room.MeasuredAt != clock.Now)
            room = (MostBytes - record.Bytes(), clock.Now);
        var fits = length <= room.Left;
        rooms[record.UserIdx] = fits ? room with { Left = room.Left - length } : room;
        return fits || record.Text(field, entry) is { } old && (value is not string text || BytesOf(text) <= BytesOf(old));
    }

    static int BytesOf(string text) => Encoding.UTF8.GetByteCount(text);
}
