/*
 * Times a full trip of one player's belongings through FastJson, from object to text and back, and
 * prints the result as one row. Run builds a Belongings record whose field initialisers fill it
 * with sample data through Many. It takes the size from a first Serialize, then times Serialize
 * and Deserialize together.
 */
using Orvantis.DataUtil;
using Orvantis.Game;

namespace Orvantis.Bench;

/// <summary>A rich player's belongings written and read back.</summary>
public sealed class CodecMeasure : Measure
{
    sealed class Belongings
    {
        public string name = "용사";
        public double gold = 1.5e20;
        public Dictionary<string, EquipmentInfo> equipment = Many(400, i => new EquipmentInfo(i, i % 100));
        public Dictionary<string, EquipmentDroneInfo> drones = Many(60, i => new EquipmentDroneInfo(i, 3, 1, 0.25 * i, [0.5, 1.5, i], "skill" + i));
        public Dictionary<string, SkillInfo> skills = Many(100, i => new SkillInfo(i, 5));
        public List<int> counts = [.. Enumerable.Range(0, 500)];
        /// <summary>
        /// The index becomes the day of January, so 20 entries give the days 1 to 20; more than 31
        /// would make the constructor throw.
        /// </summary>
        public Dictionary<string, DateTimeOffset> times = Many(20, i => new DateTimeOffset(2026, 1, 1 + i, 0, 0, 0, TimeSpan.FromHours(9)));
    }

    public override string Name => "codec";

    public override void Run()
    {
        var record = new Belongings();
        var length = FastJson.Serialize(record).Length;

        // The compiler needs a second or two until it has found its best code.
        var time = Enumerable.Range(0, 8).Min(_ => Milliseconds(() => FastJson.Deserialize<Belongings>(FastJson.Serialize(record)), 301));
        Row($"codec: {length / 1024} KB of belongings written and read", $"{time:F2} ms", "under 1 ms", time < 1);
    }

    /// <summary>
    /// Keys run from item000 upwards, one for each index, since ToDictionary throws on a duplicate.
    /// </summary>
    static Dictionary<string, T> Many<T>(int count, Func<int, T> make) => Enumerable.Range(0, count).ToDictionary(i => $"item{i:000}", make);
}
