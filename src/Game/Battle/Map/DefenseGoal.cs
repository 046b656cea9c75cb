namespace Orvantis.Game;

/// <summary>What monsters must not reach; over it stands how many still may.</summary>
public sealed class DefenseGoal : Component
{
    const float PulseTime = 0.2f;

    public Label[] remainLifeTexts = [];

    SceneObject? _model;
    Vector3 _modelOriScale, textPlace;

    public override void OnCreate()
    {
        _model = SceneObject.Children.FirstOrDefault();
        _modelOriScale = _model?.LocalScale ?? Vector3.One;
        textPlace = remainLifeTexts is [var first, ..] ? first.SceneObject.LocalPosition : default;
    }

    public void SetRemainLife(int remainLife) => SetRemainLifeText(remainLife.ToString());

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

    /// <summary>The later copies shiver around the first.</summary>
    public override void OnFrame()
    {
        for (var i = 1; i < remainLifeTexts.Length; i++)
        {
            var time = (float)Clock.Now + 5 * (i - 1);
            remainLifeTexts[i].SceneObject.LocalPosition = textPlace + new Vector3(zv.noise(time, 0, 0) - 0.5f, zv.noise(0, time, 0) - 0.5f, 0) * 0.4f;
        }
    }

    public void ShowTeleportEffectAni()
    {
        if (_model is not { } model)
            return;

        Tween.KillOf(model, complete: true);
        Tween.To(() => model.LocalScale, scale => model.LocalScale = scale, _modelOriScale * 1.1f, PulseTime).Ease(Ease.InCubic).Loop(2, back: true)
            .Target(model).OnComplete(() => model.LocalScale = _modelOriScale).Link(model);
    }
}
