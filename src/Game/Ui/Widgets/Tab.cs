namespace Orvantis.Game;

/// <summary>A tab of a bar; a bare name is enough.</summary>
public sealed record Tab(string Name, SceneObject? Panel = null, int NeedChapter = 0, bool PreventBattle = false)
{
    public static implicit operator Tab(string name) => new(name);
}
