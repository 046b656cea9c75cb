/*
 * Checks that figures of the side view show what their fighters do: facing, walking, falling,
 * being thrown, flashing, fading, blinking and sitting. Fighter hangs a driver and, below it, a
 * skeleton view under a living fighter; the tests then change the fighter, call the driver or
 * raise an event and read the view. Some reactions are due at once and are read without running
 * the host, others need simulated time. Two tests build their figure by hand, for a soul and for
 * an Animator with named states.
 */
namespace Orvantis.Game.Tests;

public sealed class SideFigureTests : IDisposable
{
    readonly SideView side = new();

    (Life Life, SkeletonAniTrigger Driver, SkeletonView View) Fighter(string name = "Hero", int team = 0)
    {
        var life = side.Fighter(name, team, more: new Forcer());
        var (driver, view) = (new SkeletonAniTrigger(), new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/hero") });
        life.SceneObject.Angles = new(0, 90, 0);
        // The driver sits on the parent of the view, and a hard hit shakes that parent, which is
        // why the flash test reads the parent's position.
        life.SceneObject.Children.Add(new("SkeletonParent") { Components = [driver], Children = [new("Spine") { Components = [view] }] });
        return (life, driver, view);
    }

    [Fact]
    public void He_appears_in_his_second_frame_and_always_turns_the_same_side_to_the_camera()
    {
        var (life, driver, view) = Fighter();
        // The figure is already transparent when added, before the host has run at all.
        Assert.Equal(0, view.Skeleton!.Color.A);
        side.Host.Run(0.05f);
        // Looking right (90) mirrors the skeleton with scale -1 and looking left (270) gives 1,
        // while the driver keeps its world angle of 180. The direction is shown by mirroring and
        // not by turning.
        Assert.Equal((1, -1), (view.Skeleton.Color.A, view.Skeleton.Scale.X));
        Assert.Equal(180, driver.SceneObject.Angles.Y, 2);

        life.SceneObject.Angles = new(0, 270, 0);
        side.Host.Run(0.05f);
        Assert.Equal(1, view.Skeleton.Scale.X);
        Assert.Equal(180, driver.SceneObject.Angles.Y, 2);

        // At 180 he looks neither right nor left, and the scale stays at the 1 of the turn before.
        life.SceneObject.Angles = new(0, 180, 0);
        side.Host.Run(0.05f);
        Assert.Equal(1, view.Skeleton.Scale.X);
    }

    [Fact]
    public void Walking_falling_and_coming_back_have_their_animations()
    {
        var (life, _, view) = Fighter();
        var mover = life.Need<Mover>();
        (mover.oriSpeed, mover.currentSpeed, mover.isCharacter, mover.targetPosition) = (2, 3, true, new(50, 0, 0));

        // Animation speed is current speed over original speed: 3 / 2 = 1.5, and 6 / 2 = 3 once
        // doubled. The host does not run here, so switching the mover must change the animation
        // immediately.
        mover.Enabled = true;
        Assert.Equal(("Move", 1.5f), (view.Playing(), view.Speed));
        mover.MultiplySpeed(2);
        Assert.Equal(3, view.Speed);
        mover.Enabled = false;
        Assert.Equal(("Idle", 1), (view.Playing(), view.Speed));

        life.SetLife(0);
        Assert.Equal("Die", view.Playing());
        life.Resurrect(life.SceneObject, 1);
        Assert.Equal("Idle", view.Playing());
    }

    [Theory]
    [InlineData(0, "Idle")]
    [InlineData(1, "KnockBack")]
    public void Only_enemies_are_seen_to_be_thrown_back_and_a_stun_ends_in_standing(int team, string thrown)
    {
        var (life, driver, view) = Fighter(team: team);
        // Gives the figure a known animation first, since the host has not run and team 0 is
        // expected to keep it when thrown.
        driver.PlayAnimation("Idle", true);
        var (forcer, effector) = (life.Need<Forcer>(), new SceneObject("Wind"));

        forcer.AddForce(Forcer.Type.KnockBack, effector, new(1, 0, 0));
        Assert.Equal(thrown, view.Playing());
        // A force is taken away by its type together with the effector that brought it, so both
        // must match the call that added it.
        forcer.RemoveForce(Forcer.Type.KnockBack, effector);
        Assert.Equal("Idle", view.Playing());

        forcer.AddForce(Forcer.Type.Stun, effector, default);
        Assert.Equal("Stun", view.Playing());
        forcer.RemoveForce(Forcer.Type.Stun, effector);
        Assert.Equal("Idle", view.Playing());
    }

    /// <summary>
    /// The limit lies above 50: a hit of 50 does nothing, 51 flashes and shakes. A DragonKing is
    /// shaken as well but does not flash.
    /// </summary>
    [Theory]
    [InlineData("Hero", 50, false)]
    [InlineData("Hero", 51, true)]
    [InlineData("DragonKing", 51, false)]
    public void Hard_hits_flash_but_not_on_dragons(string name, double damage, bool flashes)
    {
        var (life, _, view) = Fighter(name);
        side.Host.Run(0.1f);
        var attacker = side.Fighter("Slime", 1);

        // Raises the event directly without taking any life, so only the figure's answer to it is
        // tested.
        life.Need<SkillUser>().eventDamagedSkill.Raise(life.SceneObject, attacker.SceneObject, new() { damagedValue = damage, isCritical = true });
        side.Host.Run(0.03f);
        Assert.Equal(flashes, view.Values.GetFloat("_FlashAmount") > 0);
        Assert.Equal(damage > 50, view.SceneObject.Parent!.LocalPosition != default);
        side.Host.Run(0.4f);
        Assert.Equal((0, default), (view.Values.GetFloat("_FlashAmount"), view.SceneObject.Parent.LocalPosition));
    }

    [Fact]
    public void A_fade_of_two_seconds_is_even_and_a_ghost_can_come_at_once()
    {
        var (_, driver, view) = Fighter();
        side.Host.Run(0.1f);
        driver.SetFadeOut(2);
        side.Host.Run(1);
        // Half of the time gives half of the alpha, compared to one decimal because the steps do
        // not end exactly on the second.
        Assert.Equal(0.5f, view.Skeleton!.Color.A, 1);
        side.Host.Run(1.1f);
        Assert.Equal(0, view.Skeleton.Color.A);

        // With a duration of 0 the change is complete without the host running.
        driver.ChangeToGhost(true, 0);
        Assert.True(driver.IsGhost());
    }

    [Fact]
    public void Whoever_stands_blinks_but_nobody_does_in_a_blow()
    {
        var (_, driver, view) = Fighter();
        driver.PlayAnimation("Idle", true);
        Assert.True(BlinksWithin(4));
        driver.PlayAnimation("Attack_1", false);
        // Lets the blow take over from standing before the eyes are watched.
        side.Host.Run(0.2f);
        Assert.False(BlinksWithin(4));

        bool BlinksWithin(float seconds)
        {
            var (closed, face) = (view.Skeleton!.FindAttachment("Head_1", "Closeeye"), view.Skeleton.FindSlot("Head_1")!);
            // Looks every 0.05 s, about 80 times for 4 seconds, and stops at the first closed eye,
            // so time only moves on as far as needed.
            return Enumerable.Range(0, (int)(seconds / 0.05f)).Any(_ =>
            {
                side.Host.Run(0.05f);
                return face.Attachment == closed;
            });
        }
    }

    /// <summary>
    /// The wait depends on who sits: after 2 s the hero still sits quietly while BardOfTown is
    /// already busy; the hero is by 9.5 s.
    /// </summary>
    [Theory]
    [InlineData("Hero", 2, "Sit_normal")]
    [InlineData("BardOfTown", 2, "Sit_Action1_Play")]
    [InlineData("Hero", 9.5f, "Sit_Action1_Play")]
    public void Who_sits_does_something_after_a_while_until_he_stands_up(string name, float seconds, string doing)
    {
        var (_, driver, view) = Fighter(name);
        driver.SitDown(false);
        Assert.Equal("Sitdown_normal", view.Playing());
        side.Host.Run(seconds);
        Assert.Equal(doing, view.Playing());

        driver.SitUp(false);
        Assert.Equal("Situp_normal", view.Playing());
        // Longer than the hero's whole wait while sitting, so an action left over from the chair
        // would show up here.
        side.Host.Run(12);
        Assert.Equal("Idle", view.Playing());
    }

    [Fact]
    public void A_soul_only_walks_and_is_seen_when_it_is_let_appear()
    {
        var (driver, view) = (new SkeletonAniTriggerForSoul(), new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/hero") });
        var mover = new Mover { currentSpeed = 2, targetPosition = new(50, 0, 0), Enabled = false };
        var figure = new SceneObject("Figure") { Components = [driver], Children = [new("Spine") { Components = [view] }] };
        var soul = Scene.Current.Add(new("Soul") { Components = [mover], Children = [figure] });
        side.Host.Run(0.1f);
        // Unlike a fighter, a soul is still transparent after the host has run; only the fade in
        // shows it.
        Assert.Equal((0, -1), (view.Skeleton!.Color.A, view.Skeleton.Scale.X));

        driver.DOFadeIn(0);
        mover.Enabled = true;
        Assert.Equal((1, "Move"), (view.Skeleton.Color.A, view.Playing()));
        mover.Enabled = false;
        Assert.Equal("Idle", view.Playing());
        // Takes away the whole soul, not just the figure that holds the driver, and only after the
        // half second is over.
        driver.DOFadeOutAndDestroy(0.5f);
        side.Host.Run(0.4f);
        Assert.True(soul != null);
        side.Host.Run(0.2f);
        // The variable still holds its reference; the object's own == reports a destroyed object
        // as null, which a plain reference check would miss.
        Assert.True(soul == null);
    }

    [Fact]
    public void An_animator_shows_what_a_fighter_does_until_he_falls()
    {
        var life = side.Fighter("Hero", more: new Forcer());
        var animator = new Animator
        {
            States =
            [
                new("Dead") { Trigger = "DeathTrigger", Stays = true },
                new AnimationRotation("Attack") { Trigger = "Attack", Stays = true, rot = new(0, 0, 30) },
                new("KnockBack") { Trigger = "never", Stays = true }, new("Run") { When = static moves => moves.Is("Running") }, new("Idle"),
            ],
        };
        life.SceneObject.Children.Add(new("Figure") { Components = [animator, new AnimatorTrigger { animator = animator, idle = "Idle" }] });
        var (mover, forcer, wind) = (life.Need<Mover>(), life.Need<Forcer>(), new SceneObject("Wind"));

        (mover.currentSpeed, mover.targetPosition, mover.Enabled) = (1, new(9, 0, 0), true);
        Assert.Equal("Run", State());
        mover.Enabled = false;
        Assert.Equal("Idle", State());
        forcer.AddForce(Forcer.Type.KnockBack, wind, new(1, 0, 0));
        Assert.Equal("KnockBack", State());
        forcer.RemoveForce(Forcer.Type.KnockBack, wind);
        Assert.Equal("Idle", State());
        animator.Fire("Attack");
        // The state turns the figure by its rot of 30 degrees, and the next state must set the
        // angle back to 0.
        Assert.Equal(("Attack", 30), (State(), animator.SceneObject.LocalAngles.Z));
        life.SetLife(0);
        Assert.Equal(("Dead", 0), (State(), animator.SceneObject.LocalAngles.Z));
        life.Resurrect(life.SceneObject, 5);
        Assert.Equal("Idle", State());

        string State()
        {
            // A change is taken up in a step of the host, so one short run comes before each
            // reading.
            side.Host.Run(0.05f);
            return animator.State;
        }
    }

    public void Dispose() => side.Dispose();
}
