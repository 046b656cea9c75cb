using System.Runtime.CompilerServices;
using System.Text;

namespace Orvantis.Server;

/// <summary>An interpolated text whose holes become parameters, so no value can change what a statement does.</summary>
[InterpolatedStringHandler]
public readonly struct Sql(int literalLength, int formattedCount)
{
    readonly StringBuilder text = new(literalLength + formattedCount * 3);
    readonly List<object?> values = new(formattedCount);

    public void AppendLiteral(string part) => text.Append(part);

    public void AppendFormatted<T>(T value)
    {
        text.Append('@').Append(values.Count);
        values.Add(value);
    }

    public string Text => text.ToString();
    public IReadOnlyList<object?> Values => values;
}
