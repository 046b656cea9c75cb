/*
 * Checks how shots fired by a hero at a monster five units along X fly, strike, end and go back to
 * their pool. The constructor sets up the static pool before the fighters, and Fire builds the
 * shot template when there is none, shoots through the bow and returns the last spawned shot. The
 * tests then let simulated time pass through the host and read the shot, the pool's static list
 * and the record in Blows. A Blow does no damage but notes its strength there.
 */
namespace Orvantis.Game.Tests;

using Orvantis.Game.ActionLayer;
using Projectile = ActionLayer.Projectile;

public sealed class ProjectileTests : IDisposable
{
    readonly SideView view = new();
    readonly Life hero, monster;
    readonly ProjectileCreator bow = new() { shootOffSet = new(0, 1, 0) };
    readonly Blows struck = new();

    public ProjectileTests()
    {
        PoolObject<Projectile>.StaticInit("Projectiles", null);
        hero = view.Fighter("Hero", more: bow);
        monster = view.Fighter("Monster", team: 1, place: new(5, 0, 0));
    }

    public void Dispose() => view.Dispose();

    /// <summary>One for all copies of a shot.</summary>
    sealed class Blows
    {
        public readonly List<double> values = [];
    }

    /// <summary>Strikes all enemies around the shot and tells the value of each blow.</summary>
    sealed class Blow : TargetTypeCreator
    {
        public Blows struck;

        public override CreatedStuff? Create(SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition, CreateInfo? createInfo)
        {
            // The cast needs a SkillUseInfo, which Fire hands over with every shot.
            struck.values.Add(((SkillUseInfo)createInfo!).valueRate);
            return null;
        }
    }

    Blow Striker() => new() { targetType = TargetType.SenderSplash, targetSearcher = new() { radius = 2 }, struck = struck };

    /// <summary>Ten units a second.</summary>
    Projectile Fire(params Component[] parts)
    {
        // Parts count only while the bow has no template. Later calls shoot the one already built,
        // so a test that wants other parts must first set projectileTemplate to null.
        if (bow.projectileTemplate is null)
        {
            bow.projectileTemplate = new();
            _ = new SceneObject("Shot")
            {
                Components = [new CreatedStuff(), new Mover { currentSpeed = 10, Enabled = false }, bow.projectileTemplate, .. parts],
            };
        }
        new SceneObjectCreators { creators = [bow] }.Create(hero.SceneObject, monster.Alive()?.SceneObject, null, default, null, new SkillUseInfo());
        // Null in spite of the "!" when nothing is left in the pool's list, as after a shot
        // without a target, so such a caller must not use the result.
        return PoolObject<Projectile>.spawnedObjects.LastOrDefault()!;
    }

    [Fact]
    public void A_shot_flies_its_stages_strikes_at_the_end_and_is_used_again()
    {
        var blow = Striker();
        var shot = Fire(
            new ProjectileMove { type = ProjectileMove.Type.ToPositionFromCreatorRate, toPositionRate = 0.4f, speedRate = 0.5f },
            new ProjectileMove { arriveCreators = new() { creators = [blow] } }, blow);
        // The first stage covers 0.4 of 5 units at half of speed 10, so it ends at X 2 after 0.4
        // s; at 0.36 s the shot is near 1.8. The other 3 units take 0.3 s at full speed, well
        // within the 0.9 s of a flight. The second round proves that a reused shot starts again at
        // stage 0.
        for (var flight = 1; flight <= 2; flight++)
        {
            view.Host.Run(0.36f);
            Assert.Equal(0, shot.currentMoveIdx);
            Assert.InRange(shot.Position.X, 1.6f, 2);
            view.Host.Run(0.14f);
            Assert.Equal(1, shot.currentMoveIdx);
            view.Host.Run(0.4f);
            Assert.Equal((false, flight), (shot.SceneObject.Active, struck.values.Count));
            if (flight == 1)
                Assert.Same(shot, Fire());
        }
    }

    [Fact]
    public void A_cloud_strikes_everybody_again_after_a_while_and_weakens()
    {
        var blow = Striker();
        monster.SceneObject.LocalPosition = new(1, 0, 0);
        // Strikes fall at about 0, 0.4 and 0.8 s, and the next would come after the cloud's single
        // second. Decrease takes 0.25 of the first value off each time, giving 1, 0.75, 0.5;
        // multiplying would give 0.5625 at the third.
        Fire(new ProjectileMove
        {
            type = ProjectileMove.Type.Wait,
            moveTime = 1,
            targetResetPeriod = 0.4f,
            valueApplyType = ProjectileMove.ValueApplyType.Decrease,
            valueApplyTypeRate = 0.25f,
            moveCreators = new() { creators = [blow] },
        }, blow);
        view.Host.Run(2);
        Assert.Equal([1, 0.75, 0.5], struck.values);
        Assert.Empty(PoolObject<Projectile>.spawnedObjects);
    }

    [Theory]
    [InlineData(ProjectileMove.Type.ToDirection, 3, 0.7f)]
    [InlineData(ProjectileMove.Type.ToDirectionFromCreator, 3, 0.7f)]
    [InlineData(ProjectileMove.Type.ToLookDirectionFromCreator, 3, 1)]
    [InlineData(ProjectileMove.Type.ToTarget, 3, 0.7f)]
    public void Where_it_leads_depends_on_its_kind(ProjectileMove.Type type, float x, float y)
    {
        var beside = new Vector3(0, 0.5f, 0);
        // Shots start at height 1 and the offset puts the aim at 0.5. After 0.3 s they have
        // covered 3 of 5 units, so the height is 1 - 0.5 * 0.6 = 0.7. The look direction ignores
        // the aim and stays at 1.
        var shot = Fire(new ProjectileMove { type = type, targetPositionOffsetMin = beside, targetPositionOffsetMax = beside, useSignY = false });
        view.Host.Run(0.3f);
        Assert.Equal(x, shot.Position.X, 0.25f);
        Assert.Equal(y, shot.Position.Y, 0.1f);
    }

    [Fact]
    public void It_flies_the_way_its_shooter_looks_and_ends_on_the_ground()
    {
        hero.SceneObject.Children.Add(new("SkeletonParent")
        {
            Components = [new SkeletonAniTrigger()],
            Children = [new("Spine") { Components = [new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/hero") }] }],
        });
        hero.SceneObject.Angles = new(0, 270, 0);
        view.Host.Run(0.1f);
        bow.shotAngles = [-0.5f];
        // Unstopped, the shot would be 5 units away after 0.5 s. The ground ends its first stage
        // between 2 and 3, and the Wait stage keeps it there to be measured.
        var shot = Fire(
            new ProjectileMove { type = ProjectileMove.Type.ToLookDirectionFromCreator, isArriveGround = true },
            new ProjectileMove { type = ProjectileMove.Type.Wait });
        view.Host.Run(0.5f);
        Assert.Equal(1, shot.currentMoveIdx);
        Assert.InRange(shot.Position.X, -3, -2);
    }

    [Fact]
    public void Without_a_target_it_ends_and_those_of_enemies_can_be_taken_away()
    {
        var shot = Fire(new ProjectileMove());
        monster.SceneObject.Destroy();
        view.Host.Run(0.1f);
        Assert.False(shot.SceneObject.Active);
        Fire();
        Assert.Empty(PoolObject<Projectile>.spawnedObjects);

        // The monster is gone by now, so the new template uses Wait, a stage that lasts without a
        // target.
        bow.projectileTemplate = null;
        Fire(new ProjectileMove { type = ProjectileMove.Type.Wait });
        Projectile.DisableTeam1All();
        Assert.Single(PoolObject<Projectile>.spawnedObjects);
        // The team changes after the shot was fired and still decides, so it is looked up when the
        // shots are taken away and not kept from the firing.
        hero.attr!.teamIdx = 1;
        Projectile.DisableTeam1All();
        Assert.Empty(PoolObject<Projectile>.spawnedObjects);
    }
}
