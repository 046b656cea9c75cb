namespace Orvantis.Game;

/// <summary>The map of all chapters and stages, and the way there.</summary>
public partial class TeleportPanel : Component
{
    static TeleportPanel? found;

    public static TeleportPanel? Instance => found = found.Alive() ?? Scene.First<TeleportPanel>();

    [AtLoad]
    static void StaticInit() => found = null;

    public void GotoUI(int chapter, int num) { }
    public void GotoUI((int Chapter, int Num)[] chapterList) => GotoUI(chapterList[0].Chapter, chapterList[0].Num);
}
