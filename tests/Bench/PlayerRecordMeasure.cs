/*
 * Times writing and reading a large UserInfo through RecordJson, each on its own. Run fills five
 * dictionaries with 1750 entries in all, writes them once for the size and for the text to be
 * read, and prints two rows.
 */
using Orvantis.Game;

namespace Orvantis.Bench;

/// <summary>The player's whole record, as large as years of play make it.</summary>
public sealed class PlayerRecordMeasure : Measure
{
    public override string Name => "record";

    public override void Run()
    {
        var record = new UserInfo
        {
            myQuests = Fill(800, i => new QuestInfo(i, i)),
            myUpgrades = Fill(400, i => new UpgradeInfo(i)),
            mySkills = Fill(200, i => new SkillInfo(i, i)),
            materials = Fill(300, i => new EquipmentInfo(i, i)),
            drones = Fill(50, i => new EquipmentDroneInfo(i, i, 0, i / 3d, [1.5, 2.5], "FireBall")),
        };
        // Made once outside the timing, so that the reading below is measured without the writing.
        var text = RecordJson.Write(record);

        var write = Milliseconds(() => RecordJson.Write(record), 50);
        var read = Milliseconds(() => RecordJson.Read<UserInfo>(text), 50);
        Row($"write a player's record ({text.Length / 1024} KB)", $"{write:0.00} ms", "< 5 ms", write < 5);
        Row("read it", $"{read:0.00} ms", "< 5 ms", read < 5);
    }

    static Dictionary<string, T> Fill<T>(int count, Func<int, T> make) => Enumerable.Range(0, count).ToDictionary(i => $"entry_{i}", make);
}
