namespace Orvantis.Gallery;

/// <summary>The first moments of a movement side by side, one figure a row: jumps and stiff joints show at a glance.</summary>
public sealed class Motions : Exhibit
{
    const int Moments = 10;
    const float Step = 0.08f;

    static readonly string[] figures = ["hero", "outlaw", "slime", "cube", "cube-golem", "poltergeist", "fire-spirit", "mimic", "dragon", "drone"];

    public override IReadOnlyList<string> Sheets { get; } =
        [.. from motion in (string[])["idle", "walk", "attack", "hit", "die"] from half in (string[])["1", "2"] select $"{motion} {half}"];

    public override SceneObject Build()
    {
        var (motion, half) = Sheet.Split(' ') is [var name, var number] ? (name, int.Parse(number)) : ("walk", 1);
        var all = new SceneObject("Motions");
        for (var row = 0; row < 5; row++)
        {
            var data = Assets.Get<SkeletonData>("Rig/" + figures[(half - 1) * 5 + row])!;
            for (var i = 0; i < Moments; i++)
            {
                var view = new SkeletonView { Data = data };
                all.Children.Add(new($"{figures[(half - 1) * 5 + row]} {i}")
                {
                    LocalPosition = new(-7.9f + i * 1.75f, 3.2f - row * 2.1f, 0),
                    LocalScale = new(0.74f),
                    Components = [view, new SortGroup(), new Still { view = view, motion = motion, seconds = i * Step }],
                });
            }
        }
        return all;
    }

    /// <summary>Lets the movement run for so many seconds, then holds it.</summary>
    sealed class Still : Component
    {
        public SkeletonView view;
        public string motion;
        public float seconds;

        public override void OnStart() => view.Play(motion, loop: motion is "idle" or "walk", blend: 0);

        public override void OnFrame()
        {
            view.Speed = seconds > 0 ? 1 : 0;
            seconds -= Clock.Delta;
        }
    }
}
