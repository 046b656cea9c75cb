namespace Orvantis.Gallery;

/// <summary>The hero and all creatures; a click on a name lets them do it.</summary>
public sealed class Figures : Exhibit
{
    static readonly string[] names = ["hero", "outlaw", "slime", "cube", "cube-golem", "poltergeist", "fire-spirit", "mimic", "dragon", "drone"];
    static readonly string[] motions = ["idle", "walk", "attack", "hit", "die", "spawn"];

    public override SceneObject Build()
    {
        var views = new List<SkeletonView>();
        var buttons = new SceneObject("Motions") { UiRect = UiRect.OnBoard(232, 640, 1040, 60), Components = [new Stack { Spacing = 8 }] };
        foreach (var motion in motions)
        {
            buttons.Children.Add(Widgets.Button(out var play, motion, width: 150, height: 48).Named(motion));
            play.Clicked.Add(() => views.ForEach(view => view.Play(motion, loop: motion is "idle" or "walk")));
        }

        var all = new SceneObject("Figures") { Children = [new("Canvas") { Components = [new Canvas()], Children = [buttons] }] };
        for (var i = 0; i < names.Length; i++)
        {
            var view = new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/" + names[i]) };
            view.Play("idle", loop: true);
            views.Add(view);
            all.Children.Add(new(names[i]) { LocalPosition = new(-4.6f + i % 5 * 2.9f, i < 5 ? 1 : -3, 0), Components = [view] });
        }
        return all;
    }

    public override void Try(Host host)
    {
        foreach (var motion in motions)
        {
            host.Click("Motions/" + motion);
            host.Run(seconds: 0.3f);
        }
    }
}
