/*
 * Covers the ways data gets in and out of files: encryption, typed JSON lists, the binary object
 * format, CSV tables, folder handling and access to members by name. Small nested classes serve as
 * samples, and most tests write something and read it back. Several also fix the exact error type
 * or message that a caller meets. Tests that touch the disk use temporary paths and delete them at
 * the end.
 */
using System.Security.Cryptography;
using System.Text;
using Zv;

namespace Orvantis.DataUtil.Tests;

public class DataFileTests
{
    class Animal
    {
        public string name = "";
    }

    /// <summary>
    /// A subclass with a field of its own, so that a reader which loses the actual type is noticed.
    /// </summary>
    sealed class Cat : Animal
    {
        public int lives = 9;
    }

    [Fact]
    public void Only_enciphered_files_are_deciphered()
    {
        var cipher = new ZvSecurity();
        Assert.Equal("ZvSecurity not initialized.", Assert.Throws<InvalidOperationException>(() => cipher.Encrypt("x")).Message);
        cipher.InitWithKey([1, 2, 3, 4, 5, 6, 7, 8], "0123456789abcdef0123456789abcdef", "fedcba9876543210fedcba9876543210");

        var plain = "{\"a\":1}"u8.ToArray();
        // Plain JSON comes back as the same array, not as a copy.
        Assert.Same(plain, cipher.DecryptJsonFile(plain));
        Assert.Equal(plain, cipher.DecryptJsonFile(cipher.Encrypt(plain)));
        // The result is longer than its input even at 16 bytes, so a buffer of the plain length
        // would not hold it.
        Assert.Equal(32, cipher.Encrypt(new byte[16]).Length);
        Assert.Equal("한글", cipher.Decrypt(cipher.Encrypt("한글")));
        // These two bytes are not recognised as plain JSON, unlike the longer text above, so an
        // opening brace alone is not enough.
        Assert.ThrowsAny<CryptographicException>(() => cipher.DecryptJsonFile("{}"u8.ToArray()));
    }

    [Fact]
    public void A_typed_list_makes_only_its_own_kind()
    {
        var text = ZvJsonUtil.SerializeTypedList<Animal>([new() { name = "Bo" }, new Cat { name = "Mi", lives = 7 }]);
        var animals = ZvJsonUtil.DeserializeTypedList<Animal>(text)!;
        Assert.Equal(7, Assert.IsType<Cat>(animals[1]).lives);
        // The text names the type of each element, and the first is a plain Animal, which cannot
        // become a Cat.
        Assert.Throws<InvalidCastException>(() => ZvJsonUtil.DeserializeTypedList<Cat>(text));
        Assert.Null(ZvJsonUtil.DeserializeTypedList<Animal>("{}"));
    }

    /// <summary>
    /// Holds two values that strict JSON cannot carry as they are: a raw control character and an
    /// infinity.
    /// </summary>
    sealed class Odd
    {
        public string name = "a\u0001b";
        public double ratio = double.NegativeInfinity;
    }

    [Fact]
    public void A_dynamic_value_takes_what_our_own_writer_writes_beyond_JSON()
    {
        var odd = ZvJsonUtil.DeserializeTypedList<Odd>(ZvJsonUtil.SerializeTypedList<Odd>([new()]))![0]!;
        Assert.Equal(("a\u0001b", double.NegativeInfinity), (odd.name, odd.ratio));
        // The integer key 7 becomes the property name "7" once the text is parsed into a node.
        Assert.Equal("""{"7":[1,2]}""", FastJson.ParseNode(FastJson.Serialize(new Dictionary<int, int[]> { [7] = [1, 2] }))!.ToJsonString());
        Assert.Equal("x", ZvJsonUtil.DeserializeTypedList<Drawer>(ZvJsonUtil.SerializeTypedList<Drawer>([new() { notes = { [7] = "x" } }]))![0]!.notes[7]);
    }

    class Drawer
    {
        public Dictionary<int, string> notes = [];
    }

    /// <summary>
    /// Gathers the hard cases for the binary format: a readonly field, a property, an inherited
    /// field, a tuple, a list of mixed types, an array with two dimensions and nulls, and no
    /// constructor without parameters.
    /// </summary>
    sealed class Cupboard(int seed) : Drawer
    {
        readonly int secret = seed;

        public int Level { get; set; } = 1;
        public (double, BigDouble, DateTime, DayOfWeek) values;
        public List<Animal> animals = [];
        public object? first, action;
        public int?[,] grid = new int?[1, 2];
        public int Secret => secret;
    }

    [Fact]
    public void An_object_in_a_file_loses_nothing()
    {
        var file = Path.GetTempFileName();
        // The date has milliseconds, and the name ends in half a surrogate pair, which UTF-8
        // cannot express. Either would come back changed from a format that stores less than the
        // full value.
        var cupboard = new Cupboard(5)
        {
            Level = 7,
            values = (Math.PI, 12345678, new(2024, 3, 5, 7, 8, 9, 750), DayOfWeek.Friday),
            animals = [new Cat { lives = 3, name = "가\ud800" }, new()],
            notes = { [2] = "two" },
            grid = new int?[,] { { 1, null }, { 3, 4 } },
        };
        // One cat is now reachable by two paths; the Same check below demands a single object
        // again after reading, not two equal ones.
        cupboard.first = cupboard.animals[0];
        ZvFileUtil.WriteBinaryObject(file, cupboard);
        var copy = ZvFileUtil.ReadBinaryObject<Cupboard>(file)!;
        Assert.Equal((5, 7, "two", cupboard.values), (copy.Secret, copy.Level, copy.notes[2], copy.values));
        Assert.Equal((3, "가\ud800"), (Assert.IsType<Cat>(copy.first).lives, copy.animals[0].name));
        Assert.Same(copy.animals[0], copy.first);
        Assert.Equal(cupboard.grid, copy.grid);

        Assert.Throws<InvalidCastException>(() => ZvFileUtil.ReadBinaryObject<Animal>(file));
        // A delegate cannot be stored. The refused write must leave the earlier file whole, which
        // the read after it proves by finding Level 7.
        cupboard.action = () => { };
        Assert.Throws<NotSupportedException>(() => ZvFileUtil.WriteBinaryObject(file, cupboard));
        Assert.Equal(7, ZvFileUtil.ReadBinaryObject<Cupboard>(file)!.Level);
        File.Delete(file);
    }

    [Fact]
    public void Rows_of_a_table_become_objects()
    {
        // The second "id " is trimmed and replaces the first, so row one ends with id 2. The blank
        // line and the row with an empty first cell are dropped. The last row is short and simply
        // lacks the missing columns; its 007 is read as the number 7 and its quoted text as an
        // object.
        var rows = ZvCSVReader.Read("id,name,tags,id \r\n1,\"a, b\",[1],2\n\n,skipped\n007,\"{\\\"a\\\":1}\"");
        Assert.Equal("""{"name":"a, b","tags":[1],"id":2}|{"id":7,"name":{"a":1}}""", string.Join('|', rows.Select(row => row.ToJsonString())));
        Assert.Empty(ZvCSVReader.Read(""));
    }

    [Fact]
    public void Folders_go_with_all_that_is_in_them()
    {
        var folder = Directory.CreateTempSubdirectory("orvantis").FullName;
        var file = Path.Combine(folder, "a", "b", "text.txt");
        // The folders a and b do not exist yet, so writing has to create them. The bytes compared
        // next also rule out a byte order mark.
        ZvFileUtil.WriteText(file, "가");
        Assert.Equal(Encoding.UTF8.GetBytes("가"), ZvFileUtil.ReadBytes(file));
        ZvFileUtil.DirectoryCopy(Path.Combine(folder, "a"), Path.Combine(folder, "c"), true);
        var found = new List<string>();
        ZvFileUtil.DirSearch(folder, ".txt", found.Add);
        // The original and its copy under c, both one level further down, so copy and search must
        // both descend.
        Assert.Equal(2, found.Count);
        Assert.True(ZvFileUtil.Delete(folder));
        // Deleting what is already gone reports false instead of throwing.
        Assert.False(ZvFileUtil.Delete(folder));
    }

    [Fact]
    public void Members_are_found_by_name()
    {
        var cat = new Cat();
        // The field is declared in Animal, so the search must reach base classes.
        ReflectionUtil.__SetInstanceMemberValue(cat, "name", "Mi");
        Assert.Equal("Mi", ReflectionUtil.__GetInstanceFieldValue<string>(cat, "name"));
        Assert.Equal("Not Found Instance Field: Cat.hp", Assert.Throws<ArgumentException>(() => ReflectionUtil.__GetInstanceFieldValue(cat, "hp")).Message);
        Assert.Equal(
            "Not Found Static Method: Cat.Go(Int32, String)",
            Assert.Throws<ArgumentException>(() => ReflectionUtil.__InvokeStaticMethod(typeof(Cat), "Go", 1, "x")).Message);
        // An unbound delegate takes the instance as its first argument, here " x ".
        Assert.Equal("x", ReflectionUtil.__FindUnboundInstanceMethodDelegate(typeof(string), "Trim").DynamicInvoke(" x "));
        // Each group of the pattern fills one tuple element and is converted to its type, so "12"
        // arrives as a number.
        Assert.Equal(("x", 12), "x:12".Extract<(string, int)>(@"(\w):(\d+)"));
        Assert.Equal(cat.name, zv.shallowCopy(cat).name);
    }
}
