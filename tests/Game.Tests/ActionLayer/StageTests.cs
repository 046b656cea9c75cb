/*
 * Tests the course of a stage: travelling, waves, moving the world back to its middle and the time
 * scale. The constructor makes the StageSystem the shared instance and puts user, camera and stage
 * into the scene. Hero and Meet enter a fighter both in the stage's battleCharacters and in the
 * SpreadSystem, which have to agree. The tests call steps such as MoveStageWithCamera,
 * _SetCurrentStageNumInternal and NextWave themselves and let the host run between them.
 */
using Orvantis.Runtime;
using Orvantis.VisualFx;

namespace Orvantis.Game.Tests;

public sealed class StageTests : IDisposable
{
    readonly SideView view = new();
    /// <summary>
    /// A template: it is not added to the scene, and Meet has monsters spawned from it.
    /// </summary>
    readonly SceneObject slime = SideView.Warrior("Slime", team: 1, life: 60);
    readonly StageSystem stage = new()
    {
        mainCamera = new() { IsMain = true },
        buttonRestOn = new(),
        buttonGiveUpDungeon = new(),
        iconGoldSpritePool = ZvObjectPool.CreateObjectPool(new("Coin"), "Coins", 1),
    };

    readonly SpreadSystem spreading = new();

    static UserInfo Record => User.instance.userInfo;

    public StageTests()
    {
        StageSystem.instance = stage;
        Scene.Current.Add(new("User") { Components = [new User { started = true }] });
        Scene.Current.Add(new("Camera") { LocalPosition = new(0, 2, -11), Components = [stage.mainCamera] });
        Scene.Current.Add(new("Stage") { Components = [stage, spreading] });
        Record.currentChapterNum = 1;
    }

    public void Dispose() => view.Dispose();

    Life Hero(string name, Vector3 place, double life = 1000)
    {
        var hero = view.Begin(Scene.Current.Add(SideView.Warrior(name, life: life, place: place)));
        hero.attr!.diffPosFromAverageTeamPos = place;
        hero.Get<SkillUser>()!.SetEquipState();
        stage.battleCharacters[0].Add(hero.attr);
        spreading.AddBattleCharacters(0, hero.attr);
        return hero;
    }

    /// <summary>As a wave comes: ahead of the heroes, from the pool if there is one.</summary>
    Life Meet(SceneObject template)
    {
        var place = new Vector3(stage.GetAveragePos(liveCheck: true).Place.X + GameConst.StageWaveTerm, 0, 0);
        var monster = view.Begin(StageSystem.SpawnMonster(template, place, Quaternion.Identity));
        // One from the pool has died before, so he is raised with full life before he is equipped.
        monster.Resurrect(monster.SceneObject, monster.maxLife);
        monster.Get<SkillUser>()!.SetEquipState();
        stage.battleCharacters[1].Add(monster.attr!);
        spreading.AddBattleCharacters(1, monster.attr!);
        stage.SetStageStage(StageSystem.StageState.Going);
        return monster;
    }

    [Fact]
    public void Heroes_travel_to_a_stage_and_fight_it_wave_by_wave()
    {
        var (knight, mage) = (Hero("Knight", new(1, 0, 0)), Hero("Mage", new(-1, 0, 1)));
        var waves = "";
        stage.eventChangeWave.Add(wave => waves += wave);

        stage.MoveStageWithCamera(1, dieEvent: false);
        // One stage is 66 units here: 1 becomes 67 and -1 becomes 65.
        Assert.Equal((67, 65, false), (knight.Position.X, mage.Position.X, stage.buttonRestOn.Interactable));
        // The world moves back by the x of this position, so 67 - 66 = 1, and the camera itself
        // ends at 0.
        stage.mainCameraOriginPos.X = 66;
        stage._SetCurrentStageNumInternal(null);
        Assert.Equal((1, -1, 0), (knight.Position.X, mage.Position.X, stage.mainCamera.Position.X));
        view.Host.Run(2);
        Assert.True(knight.Position.X > 4 && stage.buttonRestOn.Interactable);

        List<SceneObject> met = [];
        for (var wave = 0; wave < 3; wave++)
        {
            var monster = Meet(slime);
            Assert.Equal(60, monster.life);
            view.Host.RunUntil(() => monster.died);
            Assert.InRange(knight.life + mage.life, 1000, 1999);
            met.Add(monster.SceneObject);
            stage.NextWave();
            Assert.Equal((StageSystem.StageState.MoveNext, 0, 0), (stage.stageState, stage.battleCharacters[1].Count, spreading.battleLifes[1].Count));
            Assert.True(knight.Get<Mover>()!.Enabled);
        }
        Assert.Equal("123", waves);
        // A dead monster goes to the pool one wave late: the first is not yet free when the second
        // comes, but is used again for the third.
        Assert.NotSame(met[0], met[1]);
        Assert.Same(met[0], met[2]);

        stage.SetStageStage(StageSystem.StageState.End);
        // In state End there is no next wave, so the index stays at 3.
        stage.NextWave();
        Assert.Equal(3, Record.currentWaveIdx);
    }

    [Fact]
    public void A_new_wave_heals_the_living_and_sends_the_old_enemies_away()
    {
        var (knight, fallen) = (Hero("Knight", new(1, 0, 0)), Hero("Fallen", new(-1, 0, 0)));
        var monster = Meet(slime);
        knight.SetLife(100);
        fallen.SetLife(0);

        stage.NextWave();
        // The living gain 100, a tenth of the maximum, so 100 becomes 200; the dead stay at 0, and
        // the leftover monster dies with its wave.
        Assert.Equal((200, 0, true), (Math.Round(knight.life), fallen.life, monster.died));
        Assert.Equal(knight.Position.X + 18, knight.Get<Mover>()!.targetPosition.X);
        Assert.False(fallen.Get<Mover>()!.Enabled);

        // From -1 the next index is 0, and that wave heals fully; the old monster, dead since the
        // wave before, is now switched off.
        Record.currentWaveIdx = -1;
        stage.NextWave();
        Assert.Equal((1000, false), (knight.life, monster.SceneObject.Active));

        stage.isWave5 = true;
        stage.NextWave();
        stage.isReing = true;
        stage.NextWave();
        // Counted by ones, the two calls would end at 2; with the flags set the index jumps to 4.
        Assert.Equal(4, Record.currentWaveIdx);
    }

    [Fact]
    public void A_team_travels_one_stage_at_a_time_and_its_dead_stay_dead()
    {
        var (knight, fallen) = (Hero("Knight", default), Hero("Fallen", default));
        fallen.SetLife(0);
        stage.MoveStageWithCamera(-1, dieEvent: true);
        // Ignored while the first trip is under way: he is at -66, not at -132.
        stage.MoveStageWithCamera(-1, dieEvent: true);
        Assert.Equal((-66, 90), (knight.Position.X, MathF.Round(knight.SceneObject.Angles.Y)));
        view.Host.Run(0.6f);
        stage.MoveStageWithCamera(1, dieEvent: false);
        view.Host.Run(0.6f);
        Assert.Equal((66, true), (knight.Position.X, stage.moveFastCameraNext));

        view.Host.Run(0.6f);
        Assert.False(stage.moveFastCameraNext);
        // Arriving switches the living back on and passes over the dead.
        Assert.Equal([true, false, false], [knight.Get<Mover>()!.Enabled, fallen.Get<Mover>()!.Enabled, fallen.Get<SkillUser>()!.Enabled]);
    }

    [Fact]
    public void The_world_goes_back_to_its_middle_with_all_that_flies()
    {
        var (town, tower) = (new SceneObject("Town"), new SceneObject("Tower") { Active = false });
        (stage.backgroundDict["Town"], stage.backgroundDict["Tower"]) = (town, tower);
        var shown = "";
        stage.eventChangeBackground.Add(id => shown += id);
        Assert.True(stage.iconGoldSpritePool.TryGetNextObject(new(42, 3, 0), Quaternion.Identity, out var coin));
        coin.DOPhysics2DTween(1, 90, 5);

        stage.mainCameraOriginPos = new(40, 2, 0);
        (stage.backgroundId, stage.currentRaidNum) = ("Tower", 1);
        // The argument is the background being left and backgroundId the one to show; when both
        // are the same, as in the second call, no event is raised.
        stage._SetCurrentStageNumInternal("Town");
        view.Host.Run(0.1f);

        // The coin is shifted with the world although it belongs to no team: 42 - 40 = 2.
        Assert.Equal((2, 7.04f), (MathF.Round(coin.Position.X, 3), stage.mainCamera.Position.Y));
        Assert.Equal(("Tower", false, true), (shown, town.Active, tower.Active));
        stage._SetCurrentStageNumInternal("Tower");
        Assert.Equal("Tower", shown);
    }

    [Fact]
    public void Time_runs_by_all_factors_but_not_too_fast()
    {
        (stage.gameTimeScale, stage.cheatTimeScale, stage.slowmoTimeScale) = (3, 2, 0.5f);
        // 3 * 2 * 0.5 = 3. A story leaves out the 3 of gameTimeScale, which gives 2 * 0.5 = 1.
        Assert.Equal(3, stage.GetTimeScale());
        stage.isStory = true;
        Assert.Equal(1, stage.GetTimeScale());
        stage.cheatTimeScale = 1000;
        // 1000 * 0.5 = 500 is cut to 100; resting then gives 1 in spite of these factors.
        Assert.Equal(100, stage.GetTimeScale());
        stage.isRest = true;
        Assert.Equal(1, stage.GetTimeScale());
    }
}
