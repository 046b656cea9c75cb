namespace Orvantis.Game;

/// <summary>What all minds ask about the battle around them.</summary>
static class AiGround
{
    static LevelManager? Level => LevelManager.Instance;

    public static int Chapter => Level?.currentChapterData?.chapter ?? 1;
    public static bool IsVillage => Chapter == 0;
    public static bool IsTeleporting => Level is { teleporting: true };
    public static SceneObject? Map => Level?.currentBackground.Alive();

    /// <summary>How the player wants to play: 0 by hand, 1 auto, 2 the hero only casts.</summary>
    static int Auto => Preferences.GetInt("_auto_", 0);

    /// <summary>Where everything depends on the player's own steps, auto means casting alone.</summary>
    static bool IsForHands => Level?.currentChapterData?.IsChapterSemiAuto() == true;

    /// <summary>The hero looks for nobody.</summary>
    public static bool RestsByHand => IsForHands && Auto == 0;

    /// <summary>The hero may walk by himself.</summary>
    public static bool MayWalk => !RestsByHand && Auto != 2 && !(Auto == 1 && IsForHands) && !IsVillage && !IsTeleporting;

    /// <summary>No wall stands between their feet. What one of them stands in hides nobody: a crowd may push him there.</summary>
    public static bool Sees(SceneObject one, SceneObject other, int walls = 0)
    {
        var way = other.Position.XY() - one.Position.XY();
        return !Physics.Ray(one.Position.XY(), way, way.Length(), walls == 0 ? BattleLayers.ObstaclesMask : walls, out var hit) || hit.Distance == 0;
    }
}
