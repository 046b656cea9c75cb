/*
 * Turns the rows of a table into records and puts them in the container a caller needs. The
 * synchronous methods add to a container that the caller hands over; the Async ones go through
 * Fill, which makes a new one and works off the frame. Keep, Group and Append do the storing,
 * GetData builds the records, and Each deals with the key column. A key column that isn't found or
 * a table without rows gives false, while a key that can't be converted throws.
 */
using System.Globalization;
using Row = System.Collections.Generic.Dictionary<string, string>;

namespace Orvantis.Game;

// Tables as lists, by a key, or in groups. A read succeeds when it came to the last of at least one row.
public static partial class CsvReader
{
    public delegate string GetKeyDelgate<T>(T record);

    /// <summary>The last row of a key stays.</summary>
    public static bool ReadObject<T>(Dictionary<string, T> dict, string keyHeader, string file, int headerLineIdx = 0) where T : new() =>
        Keep(dict, keyHeader, Read(file, headerLineIdx));

    /// <summary>
    /// The key comes from the finished record, so it may combine several fields. Empty keys are
    /// kept here, and a later record replaces an earlier one of the same key.
    /// </summary>
    public static bool ReadObject<T>(Dictionary<string, T> dict, GetKeyDelgate<T> getKeyDel, string file, int headerLineIdx = 0) where T : new()
    {
        var rows = Read(file, headerLineIdx);
        foreach (var record in rows.Select(GetData<T>))
            dict[getKeyDel(record)] = record;
        return rows.Count > 0;
    }

    public static bool ReadIntObject<T>(Dictionary<int, T> dict, string keyHeader, string file, int headerLineIdx = 0) where T : new() =>
        Each(Read(file, headerLineIdx), keyHeader, (key, row) => dict[Whole(key)] = GetData<T>(row));

    public static bool ReadEnumListObject<E, T>(Dictionary<E, List<T>> dict, string keyHeader, string file,
        int headerLineIdx = 0) where E : struct, Enum where T : new() =>
        Group(dict, keyHeader, Read(file, headerLineIdx));

    public static bool ReadListObject<T>(Dictionary<string, List<T>> dict, string keyHeader, string file, int headerLineIdx = 0) where T : new() =>
        Group(dict, keyHeader, Read(file, headerLineIdx));

    public static bool ReadIntListObject<T>(Dictionary<int, List<T>> dict, string keyHeader, string file, int headerLineIdx = 0) where T : new() =>
        Group(dict, keyHeader, Read(file, headerLineIdx));

    /// <summary>
    /// Adds behind what the list holds, which lets LevelCsvData put its empty entry first.
    /// </summary>
    public static bool ReadList<T>(List<T> list, string file, int headerLineIdx = 0) where T : new() => Append(list, Read(file, headerLineIdx));

    /// <summary>
    /// The empty file name is never looked up, as the bytes take its place.
    /// </summary>
    public static bool ReadListBytes<T>(List<T> list, byte[] bytes, int headerLineIdx = 0) where T : new() =>
        Append(list, Read("", headerLineIdx, useBytes: true, bytes));

    public static Task<(bool success, Dictionary<string, T> dict)> ReadObjectAsync<T>(string keyHeader, string file, int headerLineIdx = 0) where T : new() =>
        Fill<Dictionary<string, T>>(file, headerLineIdx, static (dict, key, rows) => Keep(dict, key, rows), keyHeader);

    public static Task<(bool success, Dictionary<E, List<T>> dict)> ReadEnumListObjectAsync<E, T>(string keyHeader, string file,
        int headerLineIdx = 0) where E : struct, Enum where T : new() =>
        Fill<Dictionary<E, List<T>>>(file, headerLineIdx, static (dict, key, rows) => Group(dict, key, rows), keyHeader);

    public static Task<(bool success, Dictionary<string, List<T>> dict)> ReadListObjectAsync<T>(string keyHeader, string file,
        int headerLineIdx = 0) where T : new() =>
        Fill<Dictionary<string, List<T>>>(file, headerLineIdx, static (dict, key, rows) => Group(dict, key, rows), keyHeader);

    public static Task<(bool success, Dictionary<int, List<T>> dict)> ReadIntListObjectAsync<T>(string keyHeader, string file,
        int headerLineIdx = 0) where T : new() =>
        Fill<Dictionary<int, List<T>>>(file, headerLineIdx, static (dict, key, rows) => Group(dict, key, rows), keyHeader);

    public static Task<(bool success, List<T> list)> ReadListAsync<T>(string file, int headerLineIdx = 0) where T : new() =>
        Fill<List<T>>(file, headerLineIdx, static (list, _, rows) => Append(list, rows));

    /// <summary>A new container in every outcome.</summary>
    static async Task<(bool, C)> Fill<C>(string file, int headerLineIdx, Func<C, string, List<Row>, bool> put, string keyHeader = "") where C : new()
    {
        var container = new C();
        var rows = await ReadAsync(file, headerLineIdx);
        // Records are built on a worker thread too, so the constructor and field initialisers of T
        // must not touch the scene.
        var success = await OffFrame(() => put(container, keyHeader, rows));
        await FramePace.Turn();
        // After a failed read the container is empty or holds the rows before the failure; callers
        // assign it before they look at success.
        return (success, container);
    }

    static bool Keep<T>(Dictionary<string, T> dict, string keyHeader, List<Row> rows) where T : new() =>
        Each(rows, keyHeader, (key, row) => dict[key] = GetData<T>(row));

    static bool Append<T>(List<T> list, List<Row> rows) where T : new()
    {
        list.AddRange(rows.Select(GetData<T>));
        return rows.Count > 0;
    }

    /// <summary>
    /// Rows of one key keep the table's order. An enum key may not be empty: such a row reaches
    /// Member, which throws, while for other keys it is dropped.
    /// </summary>
    static bool Group<K, T>(Dictionary<K, List<T>> dict, string keyHeader, List<Row> rows) where K : notnull where T : new() =>
        Each(rows, keyHeader, (key, row) => dict.GetOrAddDefault(Key<K>(key), static () => []).Add(GetData<T>(row)), skipsEmpty: !typeof(K).IsEnum);

    /// <summary>
    /// The detour over object lets one method serve enum, int and string keys; another K, such as
    /// long, fails at the cast.
    /// </summary>
    static K Key<K>(string key) => (K)(typeof(K).IsEnum ? Member(typeof(K), key) : typeof(K) == typeof(int) ? Whole(key) : (object)key);

    /// <summary>
    /// Throws where getInt would give 0, so a bad key can't land among the rows of key 0.
    /// </summary>
    static int Whole(string key) => int.Parse(key, CultureInfo.InvariantCulture);

    static bool Each(List<Row> rows, string keyHeader, Action<string, Row> keep, bool skipsEmpty = true)
    {
        foreach (var row in rows)
        {
            // A row has no entry for the key if the header lacks it or the row ends before that
            // column. Reading stops there, and what was kept stays.
            if (!row.TryGetValue(keyHeader, out var key))
            {
                Log.Warn("CSV Reader keyHeader not found : " + keyHeader);
                return false;
            }
            if (key.Length > 0 || !skipsEmpty)
                keep(key, row);
        }
        // Skipped rows count as well, so a table with only empty keys still succeeds.
        return rows.Count > 0;
    }
}
