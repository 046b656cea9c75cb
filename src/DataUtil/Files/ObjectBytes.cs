using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Orvantis.DataUtil;

/// <summary>
/// An object with all that hangs on it as bytes: every field, also behind properties and in base classes, with all digits; what two
/// places share, they share again. Only collections are made by their constructor, with their usual comparer. Nothing comes back that
/// doesn't fit the place where it stands, and nothing goes in or out that could run or point into memory.
/// </summary>
static class ObjectBytes
{
    public static byte[] Write(object? value)
    {
        var bytes = new MemoryStream();
        new Writer(new(bytes)).Write(value);
        return bytes.ToArray();
    }

    public static object? Read(byte[] bytes, Type place) => new Reader(new(new MemoryStream(bytes))).Read(place);

    /// <summary>A class and its bases; a collection stands for all below it.</summary>
    static IEnumerable<(Type Type, Type? Element)> Levels(Type type)
    {
        for (var level = type; level is not null; level = level.BaseType)
        {
            var element = level.Namespace == "System.Collections.Generic" ? level.GetInterface("ICollection`1")?.GenericTypeArguments[0] : null;
            yield return (level, element);
            if (element is not null)
                yield break;
        }
    }

    static IEnumerable<FieldInfo> Fields(Type level) => level
        .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        .Where(field => !field.IsDefined(typeof(NonSerializedAttribute)));

    static Type OnlyData(Type type)
    {
        var finalizer = type.GetMethod("Finalize", BindingFlags.Instance | BindingFlags.NonPublic, []);
        return type == typeof(nint) || type == typeof(nuint) || type.IsAssignableTo(typeof(Delegate)) || type.IsAssignableTo(typeof(MemberInfo))
            || finalizer is not null && finalizer.DeclaringType != typeof(object)
            ? throw new NotSupportedException($"{type.Name} is more than data")
            : type;
    }

    sealed class Writer(BinaryWriter file)
    {
        readonly Dictionary<Type, int> types = [];
        readonly Dictionary<object, int> things = new(ReferenceEqualityComparer.Instance);

        public void Write(object? value)
        {
            RuntimeHelpers.EnsureSufficientExecutionStack();
            if (value is null)
            {
                file.Write7BitEncodedInt(0);
                return;
            }

            var type = value.GetType();
            if (IsNew(types, type))
                file.Write(OnlyData(type).AssemblyQualifiedName!);
            if (!type.IsValueType && !IsNew(things, value))
                return;

            if (value is string text)
                WriteItems(text.ToCharArray());
            else if (value is Array array)
                WriteItems(array);
            else if (type.IsPrimitive)
                WriteItems(AsArray(value));
            else
                WriteLevels(value);
        }

        /// <summary>Writes its number, from 1 on.</summary>
        bool IsNew<T>(Dictionary<T, int> known, T thing) where T : notnull
        {
            var isNew = known.TryAdd(thing, known.Count + 1);
            file.Write7BitEncodedInt(known[thing]);
            return isNew;
        }

        void WriteLevels(object value)
        {
            foreach (var (level, element) in Levels(value.GetType()))
                if (element is not null)
                    WriteItems(((IEnumerable)value).Cast<object?>().ToArray());
                else
                    foreach (var field in Fields(level))
                    {
                        file.Write(field.Name);
                        Write(field.GetValue(value));
                    }
        }

        void WriteItems(Array items)
        {
            for (var dimension = 0; dimension < items.Rank; dimension++)
                file.Write7BitEncodedInt(items.GetLength(dimension));
            if (items.GetType().GetElementType()!.IsPrimitive)
            {
                var bytes = new byte[Buffer.ByteLength(items)];
                Buffer.BlockCopy(items, 0, bytes, 0, bytes.Length);
                file.Write(bytes);
            }
            else
                foreach (var item in items)
                    Write(item);
        }

        static Array AsArray(object value)
        {
            var single = Array.CreateInstance(value.GetType(), 1);
            single.SetValue(value, 0);
            return single;
        }
    }

    sealed class Reader(BinaryReader file)
    {
        readonly List<Type> types = [];
        readonly List<object> things = [];

        public object? Read(Type place)
        {
            RuntimeHelpers.EnsureSufficientExecutionStack();
            var number = file.Read7BitEncodedInt();
            if (number == 0)
                return null;
            if (number > types.Count)
                types.Add(OnlyData(Named(file.ReadString())));
            var type = types[number - 1];
            if (!place.IsAssignableFrom(type))
                throw new InvalidCastException($"{type.Name} is no {place.Name}");
            if (!type.IsValueType && file.Read7BitEncodedInt() is var thing && thing <= things.Count)
                return things[thing - 1];

            if (type.IsArray)
                return ReadItems(type.GetElementType()!, type.GetArrayRank(), things.Add);
            if (type.IsPrimitive)
                return ReadItems(type).GetValue(0);
            if (type != typeof(string))
                return ReadLevels(type);
            var text = new string((char[])ReadItems(typeof(char)));
            things.Add(text);
            return text;
        }

        /// <summary>A file never has another library loaded.</summary>
        static Type Named(string name) => Type.GetType(
            name, wanted => AppDomain.CurrentDomain.GetAssemblies().FirstOrDefault(loaded => loaded.GetName().Name == wanted.Name), null, true)!;

        object ReadLevels(Type type)
        {
            var value = Levels(type).Last().Element is null ? RuntimeHelpers.GetUninitializedObject(type) : Activator.CreateInstance(type, true)!;
            if (!type.IsValueType)
                things.Add(value);
            foreach (var (level, element) in Levels(type))
                if (element is not null)
                {
                    var add = typeof(ICollection<>).MakeGenericType(element).GetMethod("Add")!;
                    foreach (var item in ReadItems(element))
                        add.Invoke(value, [item]);
                }
                else
                    foreach (var field in Fields(level))
                        if (file.ReadString() == field.Name)
                            field.SetValue(value, Read(field.FieldType));
                        else
                            throw new FormatException($"{type.Name} has changed since the file was written");
            return value;
        }

        Array ReadItems(Type element, int rank = 1, Action<Array>? made = null)
        {
            var lengths = new int[rank];
            for (var dimension = 0; dimension < rank; dimension++)
                lengths[dimension] = file.Read7BitEncodedInt();
            var count = lengths.Aggregate(1L, (product, length) => product * length);
            if (count > file.BaseStream.Length - file.BaseStream.Position)
                throw new EndOfStreamException();

            var items = Array.CreateInstance(element, lengths);
            made?.Invoke(items);
            if (element.IsPrimitive)
            {
                var bytes = file.ReadBytes(Buffer.ByteLength(items));
                Buffer.BlockCopy(bytes, 0, items, 0, Buffer.ByteLength(items));
                return items;
            }
            var place = new int[rank];
            for (var i = 0L; i < count; i++)
            {
                var rest = i;
                for (var dimension = rank - 1; dimension >= 0; dimension--)
                    (place[dimension], rest) = ((int)(rest % lengths[dimension]), rest / lengths[dimension]);
                items.SetValue(Read(element), place);
            }
            return items;
        }
    }
}
