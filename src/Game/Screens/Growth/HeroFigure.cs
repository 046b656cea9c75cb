namespace Orvantis.Game;

/// <summary>The player's hero on a screen, in what he wears.</summary>
public sealed class HeroFigure : Component
{
    public SkeletonView view;

    public static SceneObject Build(float scale = 0.5f)
    {
        var hero = new HeroFigure { view = new() { Data = Assets.Get<SkeletonData>("Rig/hero") } };
        return new("HeroFigure")
        {
            UiRect = new() { Size = new(200, 160) },
            Children = [new("Figure") { UiRect = new() { Size = default, AnchorMin = new(0.5f, 0), AnchorMax = new(0.5f, 0) }, LocalScale = new(scale, scale, 1), Components = [hero.view] }],
            Components = [hero],
        };
    }

    public override void OnCreate()
    {
        Dress();
        if (User.instance == null)
            return;

        User.instance.eventChangeEquippedCostume += Dress;
        User.instance.eventStartGame += Dress;
    }

    public override void OnEnable() => view.Play("idle", loop: true);

    void Dress()
    {
        if (view.Skeleton is not { } figure || view.Data is not { } data)
            return;

        var worn = new SkeletonSkin("worn");
        foreach (var part in User.instance.Alive()?.userInfo.myEquippedCostumes ?? [])
            if (!string.IsNullOrEmpty(part) && data.FindSkin(part) is { } skin)
                worn.Add(skin);
        if (data.FindSkin("Base_M") is { } body)
            worn.Add(body);
        figure.Skin = worn;
    }
}
