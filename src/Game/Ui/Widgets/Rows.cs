namespace Orvantis.Game;

/// <summary>Rows of a list that changes: they are made once and filled again.</summary>
static class Rows
{
    /// <summary>A row for each record; what is left over hides. Without a way to build more, those at hand must do.</summary>
    public static void Fill<TRow, TRecord>(
        this IList<TRow> rows, List<TRecord>? records, Action<TRow, TRecord> fill, Func<TRow>? build = null) where TRow : Component
    {
        var count = records?.Count ?? 0;
        while (build is not null && rows.Count < count)
            rows.Add(build());
        foreach (var (i, row) in rows.Index())
        {
            row.SceneObject.Active = i < count;
            if (i < count)
                fill(row, records![i]);
        }
    }
}
