/*
 * Reports each monster that touches the goal to the LevelManager and shows the remaining lives it
 * is given through SetRemainLife. The goal itself counts nothing; it only writes the number to its
 * labels and gauge. Each frame OnFrame shifts the label copies around the first one.
 */
namespace Orvantis.Game;

/// <summary>What monsters must not reach; over it stands how many still may.</summary>
public sealed class DefenseGoal : Component
{
    const float ShiverWay = 0.4f, ShiverSize = 0.03f, SecondsApart = 5;

    [Manager]
    public static DefenseGoal? Instance;

    /// <summary>The later copies shiver around the first.</summary>
    public Label[] remainLifeTexts = [];
    public HealthBar? gauge;

    ZoneModel? _model;

    public override void OnCreate() => _model = ZoneModel.Of(SceneObject);

    public void SetRemainLife(int remainLife)
    {
        SetRemainLifeText(remainLife.ToString());
        // The bar bumps only below full life, so showing the full DefenseLife at the beginning
        // causes none.
        gauge?.UpdateBar(remainLife, GameConst.DefenseLife, show: true, showBump: remainLife < GameConst.DefenseLife);
    }

    public void SetRemainLifeText(string text)
    {
        foreach (var label in remainLifeTexts)
            label.Text = text;
    }

    public override void OnContactStart(Collider other)
    {
        if (other.SceneObject.Get<Character>() is { IsMonster: true } monster)
            LevelManager.Instance.OnEnterDefenseGoal(monster);
    }

    public override void OnFrame()
    {
        // Starts at 1 because label 0 is the fixed point. Each place is reckoned from it anew, so
        // shifts do not add up: a noise of 0.75 moves a copy by 0.25 * 0.4 = 0.1. Reading the
        // noise 5 seconds apart keeps the copies from moving in step.
        for (var i = 1; i < remainLifeTexts.Length; i++)
        {
            var (time, first, copy) = ((float)Clock.Now + SecondsApart * (i - 1), remainLifeTexts[0].SceneObject, remainLifeTexts[i].SceneObject);
            copy.LocalPosition = first.LocalPosition + new Vector3(zv.noise(time, 0, 0) - 0.5f, zv.noise(0, time, 0) - 0.5f, 0) * ShiverWay;
            copy.LocalScale = first.LocalScale + new Vector3(new Vector2(zv.noise(0, 0, time) - 0.5f) * ShiverSize, 0);
        }
    }

    public void ShowTeleportEffectAni() => _model?.ShowTeleportEffectAni();
}
