namespace Orvantis.Game;

/// <summary>Gives a monster the colours that it has in the land where it comes up.</summary>
public sealed class ColorsOfLand : Component
{
    public string monster;

    public override void OnCreate()
    {
        if (LevelManager.Instance?.currentChapterData is { } chapter && MonsterLook.Of(MonsterLook.NameIn(chapter.chapter, monster)) is { } look)
            Need<SkeletonView>().Data = Assets.Get<SkeletonData>("Rig/" + look.Figure);
    }
}
