/*
 * Tells whether a chapter number is the village's, exactly 100.
 */
namespace Orvantis.Game;

public static class ObscureInt_ChapterNumExtension
{
    const int Village = 100;

    public static bool IsChapterVillage(this int chapterNum) => chapterNum == Village;
}
