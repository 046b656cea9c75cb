/*
 * Chooses the template of a spawned monster from the current chapter, works out monster levels and
 * counts what stands in the level. Special modes name a template directly or go through
 * BorrowedMonster, which turns the level from GetBattleMonsterLevel into a field chapter and takes
 * a stage of it. The counts are not stored but come from walking the children of levelItemsParent,
 * so they are 0 while that parent is gone.
 */
namespace Orvantis.Game;

// Who comes, how strong, and how many are here.
public partial class LevelManager
{
    const int LevelsOfStep = 4, LastBorrowedChapter = 9;

    static string TemplateOf(string monster) => CharacterCsvData.dict[monster].template;

    public string GetMonsterTemplateName(int battleNum, int waveIdx, int spawnIdx)
    {
        var chapter = currentChapterData!;
        switch (chapter.uniqueId)
        {
            case "Guild":
                return "Outlaw";
            case "Boss":
                return "Slime";
            case "Satellite":
                return "CubeMachine";
            case "Vr":
                return ((battleNum - 1) % 3) switch { 0 => "Cube", 1 => "CubeGolem", _ => "CubeMachine" };
            case "Arcade":
                return RandomMT.Range(0, 2) == 1 ? "Poltergeist" : TemplateOf(chapter.mobId1);
            case "Defense" or "GuildDefense":
                return BorrowedMonster(battleNum, 2 * waveIdx);
            case "Dungeon":
                // Numbers 1 to 20, 21 to 48 and 49 upward each restart at step 1. Battle 23 is
                // step 3, (3 - 1) % 4 = 2, so a roll of 0 asks for stage 4 and a roll of 1 for
                // stage 6.
                var step = battleNum switch { <= 20 => battleNum, <= 48 => battleNum - 20, _ => battleNum - 48 };
                return BorrowedMonster(battleNum, 2 * ((step - 1) % 4 + RandomMT.Range(0, 2)));
            default:
                return TemplateOf(spawnIdx % 2 == 1 && !string.IsNullOrEmpty(chapter.mobId2) ? chapter.mobId2 : chapter.mobId1);
        }
    }

    /// <summary>Battle modes borrow from the field chapters, from later ones as their level grows.</summary>
    string BorrowedMonster(int battleNum, int stage)
    {
        // Levels up to 51 open one chapter, and every 41 more open another until the cap: level 52
        // gives 41 / 41 + 1 = 2, level 339 gives 9. The battle number then cycles through the
        // opened chapters.
        var chapters = Math.Max(1, Math.Min(LastBorrowedChapter, (GetBattleMonsterLevel(currentChapterData!, battleNum) - 11) / 41 + 1));
        var stages = ChapterCsvData.dictList[(battleNum - 1) % chapters + 1];
        return stages[Math.Min(stage, stages.Count - 1)].mobId1;
    }

    public virtual int GetBattleMonsterLevel(ChapterCsvData chapterCsvData, int battleNum)
    {
        if (chapterCsvData.chapter < Modes.First)
            return chapterCsvData.mobLevel;
        if (chapterCsvData.chapter != Modes.Satellite)
            return chapterCsvData.mobLevel + LevelsOfStep * (battleNum - 1);

        // The stored value of this satellite takes the place of the battle number: a value of 3
        // adds 4 * 2 = 8 levels to those of the needed chapter.
        var satellite = SatelliteCsvData.list[battleNum - 1];
        return ChapterCsvData.chapterNumDict[satellite.needChapter].mobLevel + LevelsOfStep * (User.instance.userInfo.satellites[battleNum - 1] - 1);
    }

    public int GetCurrentMonsterCount()
    {
        var count = 0;
        if (levelItemsParent.Alive() is { } level)
            foreach (var child in level.Children)
                if (IsMonster(child))
                    count++;
        return count;
    }

    /// <summary>Without those who lie dead until their wave is over.</summary>
    internal int CountLivingMonsters()
    {
        // A child without Health is left out, since null == false does not hold.
        var count = 0;
        if (levelItemsParent.Alive() is { } level)
            foreach (var child in level.Children)
                if (IsMonster(child) && child.Get<Health>()?.IsDead() == false)
                    count++;
        return count;
    }

    public int GetCurrentSpawnedMonsterPoint(int idx)
    {
        // A monster counts with the points of mobId1, even if it was made from mobId2.
        var worth = currentChapterData is { } chapter ? CharacterCsvData.dict[chapter.mobId1].point : 0;
        var sum = 0;
        if (levelItemsParent.Alive() is { } level)
            foreach (var child in level.Children)
                if (child.Tag != "Player" && child.Get<Character>()?.monsterSpawn.Alive()?.MonsterSpawnIdx == idx)
                    sum += worth;
        return sum;
    }

    /// <summary>For a monster whose maker has left the room: the first point that stands empty and is large enough.</summary>
    public virtual int GetRemainMonsterSpawnIdx()
    {
        var worth = currentChapterData is { } chapter ? CharacterCsvData.dict[chapter.mobId1].point : 0;
        for (var i = 0; i < MonsterSpawns.Length; i++)
        {
            // Room is twice the spawn count: a count of 3 takes a monster worth up to 6. A point
            // already holding BossPoint or more is chosen too.
            var (there, room) = (GetCurrentSpawnedMonsterPoint(i), 2 * MonsterSpawns[i].spawnCount);
            if (there >= BossPoint || there == 0 && room >= worth)
                return i;
        }
        return 0;
    }
}
