/*
 * Checks that the look of monsters depends on the land: the skeleton's name changes with the
 * chapter, and the icons change once the record has reached a later land.
 */
namespace Orvantis.Game.Tests.Battle;

public sealed class MonsterColorTests : IDisposable
{
    readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void A_later_land_has_monsters_in_colours_of_its_own_and_their_pictures_follow_once_he_was_there()
    {
        var (meadow, sunset) = (ColorsIn(1), ColorsIn(10));
        Assert.NotEqual(meadow, sunset);
        // Asking again in turn must give the same names, and the dungeon must look like the first
        // land.
        Assert.Equal([meadow, sunset, meadow], [ColorsIn(1), ColorsIn(10), ColorsIn(Modes.Dungeon)]);

        var record = User.instance.userInfo;
        record.currentChapterNum = record.clearedChapterNum = 94100;
        var before = Pictures();
        record.currentChapterNum = 100100;
        var there = Pictures();
        (record.clearedChapterNum, record.currentChapterNum) = (100100, 10100);
        // Going back to an early chapter keeps the later pictures, because the cleared chapter now
        // stands at the later land.
        Assert.Equal(there, Pictures());
        Assert.All(before.Zip(there), static pair => Assert.NotEqual(pair.First, pair.Second));
    }

    string ColorsIn(int chapter)
    {
        arena.Level.currentChapterData = new() { chapter = chapter, mobLevel = 3 };
        return arena.Monster().SceneObject.GetBelow<SkeletonView>()!.Data!.Name;
    }

    static Sprite?[] Pictures() => [CharacterIconSystem.GetMonster("Slime"), CharacterIconSystem.GetEquipmentIcon("Slime")];
}
