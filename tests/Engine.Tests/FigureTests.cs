/*
 * Plays skeleton figures in a running host and checks their poses, events, skins, copies and
 * animator states. Show puts a figure into the current scene and sends its events to the shared
 * list heard; a test then lets time pass with host.Run and reads bones, slots or states. The test
 * class is created anew for each test, so host and heard start fresh, and Dispose fails a test
 * whose run left errors.
 */
namespace Orvantis.Engine.Tests;

public sealed class FigureTests : IDisposable
{
    readonly Host host = new(new() { Seed = 5 });
    readonly List<string> heard = [];

    public void Dispose()
    {
        // The host closes first, so that errors raised while closing are counted as well.
        host.Dispose();
        Assert.Empty(host.Errors);
    }

    SkeletonView Show(string figure, params Component[] parts)
    {
        var view = new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/" + figure) };
        // Subscribed before the figure enters the scene, so no early event is missed. Figures
        // shown in one test write into the same list.
        view.Happened += heard.Add;
        Scene.Current.Add(new(figure) { Components = [view, .. parts] });
        return view;
    }

    [Fact]
    public void A_blow_tells_its_moments_once_and_leaves_the_pose_at_rest()
    {
        var hero = Show("hero");
        var hand = hero.Skeleton!.FindBone("hand-far")!;
        hero.Play("Attack");
        host.Run(0.16f);
        Assert.Equal(["swing", "hit", "step"], heard);
        Assert.Equal("Attack", hero.Playing());
        Assert.True(hand.WorldPosition.X > 0.6f);

        host.Run(1);

        // Still three after another second: the attack has ended and told nothing twice.
        Assert.Equal(3, heard.Count);
        // The rest place is drawn in units of 0.0075, so (66, 84) lies at (0.495, 0.63).
        Assert.True(Vector2.Distance(hand.WorldPosition, new Vector2(66, 84) * 0.0075f) < 0.001f);
    }

    [Fact]
    public void Legs_end_in_their_feet_whatever_the_hips_do()
    {
        var hero = Show("hero").Skeleton!;
        var (foot, leg) = (hero.FindBone("foot-near")!, hero.FindBone("leg-near")!);
        // Where the foot lies as seen from the leg. If the leg merely followed the hips instead of
        // reaching for the foot, this would change once the hips move and turn.
        var sole = leg.ToLocal(foot.WorldPosition);

        hero.FindBone("hips")!.Position += new Vector2(0.1f, -0.1f);
        hero.FindBone("hips")!.Rotation = 20;

        Assert.True(Vector2.Distance(sole, leg.ToLocal(foot.WorldPosition)) < 0.0001f);
    }

    [Fact]
    public void Two_views_share_a_body_with_arms_of_one_and_legs_of_the_other()
    {
        var (legs, arms) = (Show("hero"), Show("hero"));
        // From here arms takes its lower bones from legs. The bones compared below come from both
        // halves and must agree in both figures, so the sharing works in both directions.
        arms.LowerHalf = legs;
        legs.Play("run", loop: true);
        arms.Play("attack");
        host.Run(0.17f);

        foreach (var bone in (string[])["foot-near", "chest", "hand-far"])
            Assert.Equal(legs.Skeleton!.FindBone(bone)!.Rotation, arms.Skeleton!.FindBone(bone)!.Rotation);
        // Both views write to heard, so a blow played by each of them would appear twice. Steps
        // are filtered out and not judged here.
        Assert.Equal(["swing", "hit"], heard.Where(moment => moment != "step"));
    }

    [Fact]
    public void Skins_dress_and_code_hides()
    {
        var skeleton = Show("hero").Skeleton!;
        var skin = new SkeletonSkin("costume");
        skin.Add(skeleton.Data.FindSkin("Base_M")!);
        skeleton.Skin = skin;
        var hat = skeleton.FindSlot("Hat")!;
        // The base skin dresses the body but has nothing for the hat.
        Assert.True(hat.Attachment == null && skeleton.FindSlot("Body")!.Attachment != null);

        // The skin is already worn when this part is added, and the hat must show without setting
        // the skin again.
        skin.Add(skeleton.Data.FindSkin("Hat_Courier")!);
        Assert.True(hat.Attachment != null);

        hat.Attachment = null;
        Assert.True(hat.Attachment == null);
        // Going back to rest looks the attachment up in the skin again, which undoes the null set
        // by code.
        skeleton.SlotsToRest();
        Assert.True(hat.Attachment != null);
    }

    [Fact]
    public void A_copied_figure_is_dressed_and_sized_like_its_model()
    {
        // The model itself never enters the scene; only its copy does, and that must build a
        // skeleton of its own.
        var model = new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/hero"), Tempo = 1.15f };
        var copy = new SceneObject("Model") { LocalScale = new(2), Components = [model] }.Copy();
        Scene.Current.Add(copy);
        var view = copy.Need<SkeletonView>();

        Assert.True(view.Skeleton != null && !ReferenceEquals(view.Skeleton, model.Skeleton));
        Assert.Equal(1.15f, view.Tempo);
        // 286 units of 0.0075 are about 2.15, and the scale of 2 makes that about 4.29, inside the
        // range of 4 to 4.8.
        Assert.InRange(view.Bounds.Max.Y, 2 * 2, 2 * 2.4f); // the drawing is 286 units high
        Assert.InRange(view.Bounds.Min.Y, -0.2f, 0);
    }

    [Fact]
    public void The_first_state_that_holds_plays_and_the_others_wait()
    {
        var ended = 0;
        var animator = new Animator
        {
            States =
            [
                new("Die") { When = a => a.Is("Dead"), Animation = "die", Stays = true, Ended = _ => ended++ },
                new("Hit") { When = a => a.Is("Damage"), Animation = "hit" },
                new("Bite") { Trigger = "Bite", Animation = "attack" },
                new("Walk") { When = a => a.Is("Walking"), Animation = "walk", Loop = true },
                new("Idle") { Animation = "idle", Loop = true },
            ],
        };
        var slime = Show("slime", animator);
        var states = new List<string>();
        void Step(float seconds)
        {
            host.Run(seconds);
            states.Add(animator.State);
        }

        Step(0.1f);
        animator.Set("Walking", true);
        Step(0.1f);
        // Bite stands above Walk, so it plays although Walking still holds. Damage then cuts it
        // short, and the bite is not resumed afterwards.
        animator.Fire("Bite");
        Step(0.1f);
        animator.Set("Damage", true);
        Step(0.1f);
        Step(0.5f); // the hit is over though its condition still holds
        animator.Set("Dead", true);
        Step(2);

        Assert.Equal(["Idle", "Walk", "Bite", "Hit", "Walk", "Die"], states);
        // Die stays on its animation after the end, and two seconds are enough to show that Ended
        // is called once, not every frame.
        Assert.Equal(("die", 1), (slime.Playing(), ended));
        // Switching the object off and on clears the flags, so the dead slime starts again in
        // Idle.
        slime.SceneObject.Active = false;
        slime.SceneObject.Active = true;
        Assert.Equal("Idle", animator.State);
        Assert.False(animator.Is("Dead"));
    }

    [Fact]
    public void Every_creature_of_the_book_can_do_everything()
    {
        foreach (var name in (string[])["slime", "cube", "cube-golem", "poltergeist", "outlaw", "fire-spirit", "mimic", "dragon", "drone",
            "slime:FFE6F2 FF8FBE C23A92 FFF08A"])
        {
            var data = Assets.Get<SkeletonData>("Rig/" + name)!;
            Assert.All((string[])["idle", "walk", "attack", "hit", "die", "spawn"],
                motion => Assert.True(data.LengthOf(motion) > 0, $"{name} cannot {motion}"));
        }
    }

    [Fact]
    public void Moving_figures_allocate_nothing()
    {
        for (var i = 0; i < 20; i++)
            Show(i % 2 == 0 ? "slime" : "hero").Play("walk", loop: true);
        host.Run(0.5f);
        // Room for the events in advance, so that a growing list is not counted as an allocation
        // of the animation.
        heard.Capacity = 10_000;

        var system = new AnimationSystem();
        // One round outside the measurement lets first-time work allocate. Animate is called
        // directly so that the rest of the host's frame stays out of the count.
        system.Animate();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            system.Animate();

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
