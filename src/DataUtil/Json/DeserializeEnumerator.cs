/*
 * Walks a JSON array straight from the parser, one element per MoveNext, so that a collection can
 * be filled without a list in between. The parser stands behind the closing bracket once the walk
 * is done, and must not be used for other reading before that.
 */
using System.Collections;

namespace Orvantis.DataUtil;

public static partial class FastJson
{
    /// <summary>The elements of a JSON array, read as they are walked, once.</summary>
    public sealed class DeserializeEnumerator<T> : IEnumerable<T?>, IEnumerator<T?>
    {
        JsonParser? parser;
        Type? type;
        Deserializer? deserializer;

        public DeserializeEnumerator(JsonParser parser, Type type)
        {
            parser.ReadSpecifyChar('[');
            // For an empty array the parser field stays null, which makes the first MoveNext
            // answer false.
            if (parser.PeekWithTrim() == ']')
                parser.Read();
            else
                (this.parser, this.type, deserializer) = (parser, type, _GetDeserializer(type));
        }

        public T? Current { get; private set; }
        object? IEnumerator.Current => Current;

        public bool MoveNext()
        {
            if (parser is null)
                return false;
            Current = (T?)deserializer!(type!, parser);
            // HasMore consumes the comma or bracket. The element just read is still delivered; the
            // next call ends the walk.
            if (!HasMore(parser, ']'))
                parser = null;
            return true;
        }

        public void Reset() { }
        public void Dispose() => (Current, parser, type, deserializer) = (default, null, null, null);
        public IEnumerator<T?> GetEnumerator() => this;
        IEnumerator IEnumerable.GetEnumerator() => this;
    }
}
