namespace Orvantis.Game;

/// <summary>An update has given the main line more quests from the third land on. The server has moved every saved place; here are the unsaved.</summary>
static class LongerMainLine
{
    /// <summary>So many quests at most are claimed while no save comes through.</summary>
    const int MostUnsaved = 5;
    const int FirstMoved = 44;

    /// <summary>Where the server has put who stood at the first moved place, at the one after it, and so on.</summary>
    static readonly int[] places =
    [
        44, 45, 46, 47, 48, 50, 51, 53, 54, 56, 57, 59, 60, 63, 64, 68, 69, 73, 74, 78, 79, 84, 85, 91, 92, 100, 100, 107, 107, 113, 113, 119, 120, 128,
        128, 135, 135, 141, 141, 147, 148, 156, 156, 163, 163, 169, 169, 175, 176, 184, 184, 191, 191, 197, 197, 203, 204, 212, 212, 219, 219, 225, 225,
        231, 232, 240, 240, 247, 247, 253, 253, 259, 260, 267, 274, 274, 280, 280, 286, 287, 294, 301, 301, 307, 307, 313, 314, 321, 328, 328, 334, 334,
        340, 341, 348, 355, 355, 361, 367, 368, 375, 382, 382, 388, 394, 395, 402, 409, 409, 415, 421, 422, 429, 436, 436, 442
    ];

    static int Now(int before) => before < FirstMoved ? before : places.ElementAtOrDefault(before - FirstMoved);

    /// <summary>The unsaved place as the line counts now: one of before the update lies behind the saved one, which was moved from shortly before it.</summary>
    public static int Find(int unsaved, int saved) =>
        unsaved < saved && Enumerable.Range(1, MostUnsaved).Any(claimed => Now(unsaved - claimed) == saved) ? Now(unsaved) : unsaved;
}
