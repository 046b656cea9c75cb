/*
 * Checks the bar that shows a fighter's life, level, effects and special skill. Creating a fighter
 * puts its bar below the shared canvas, where the tests pick it up as a child; they then change
 * the fighter and read the bar. The constructor has to set the static GaugeBar.parentObject before
 * any fighter is made.
 */
namespace Orvantis.Game.Tests;

public sealed class GaugeBarTests : IDisposable
{
    readonly SideView view = new();
    readonly SceneObject canvas;

    public GaugeBarTests()
    {
        Scene.Current.Add(new("Camera") { LocalPosition = new(0, 0, -10), Components = [new Camera { IsMain = true }] });
        GaugeBar.parentObject = canvas = Scene.Current.Add(new("Canvas") { Components = [new Canvas()] });
    }

    public void Dispose() => view.Dispose();

    [Fact]
    public void It_follows_its_fighter_over_the_screen_and_goes_with_him()
    {
        var fighter = view.Fighter("Hero", place: new(1, 0, 0));
        var gauge = Assert.Single(canvas.Children);
        var start = gauge.Position;
        fighter.Need<Mover>().SetPosition(new(2, 1, 0));
        // 1000 - 250 leaves 750, a fill of 0.75; the later return with 100 life gives 0.1.
        fighter.AddLife(-250, false);
        view.Host.Run(0.05f);
        Assert.True(gauge.Position.X > start.X && gauge.Position.Y > start.Y);
        Assert.Equal(0.75f, gauge.Need<GaugeBar>().imageFill.Fill);

        // Death only hides the bar, so the same object shows again after Resurrect. Destroying the
        // fighter removes it from the canvas.
        fighter.SetLife(0);
        Assert.False(gauge.Active);
        fighter.Resurrect(fighter.SceneObject, 100);
        Assert.Equal((true, 0.1f), (gauge.Active, gauge.Need<GaugeBar>().imageFill.Fill));
        fighter.SceneObject.Destroy();
        Assert.Empty(canvas.Children);
    }

    [Fact]
    public void It_shows_as_many_effects_as_it_has_room_for_and_the_special_skill_that_begins()
    {
        Skill[] skills = [new(), new() { type = SkillType.Special, skillIcon = CharacterIconSystem.GetSkillIcon("FireBall") }];
        var fighter = view.Fighter("Hero", skills: skills, more: new Forcer());
        var gauge = canvas.Children[0].Need<GaugeBar>();
        // Six effects exceed the four icons there is room for, and the extra text comes on.
        // Removal passes the same effect and "x2" that were added, after which icons and text are
        // gone.
        var effects = Enumerable.Range(0, 6).Select(static _ => new SkillEffectDuration()).ToList();
        foreach (var effect in effects)
            fighter.AddBuffIcon(effect, CharacterIconSystem.GetSkillIcon("Slow")!, "x2");
        Assert.Equal((4, true), Shown());
        effects.ForEach(effect => fighter.RemoveBuffIcon(effect, "x2"));
        Assert.Equal((0, false), Shown());

        Use(0);
        Assert.False(gauge.skillHolder.Active);
        Use(1);
        Assert.Equal((true, skills[1].skillIcon), (gauge.skillHolder.Active, gauge.imageSkillIcon.Sprite));
        // A stun cuts the skill short, and its icon must go with it.
        fighter.Need<Forcer>().AddForce(Forcer.Type.Stun, fighter.SceneObject, default);
        Assert.False(gauge.skillHolder.Active);

        (int, bool) Shown() => (gauge.buffIcons.Count(static icon => icon.InPlay), gauge.textFixedBuff.InPlay);

        // Input only asks for the skill; the fixed step is called by hand so that the skill begins
        // without running the host.
        void Use(int skill)
        {
            fighter.Need<SkillUser>().UseSkillByInput(skill);
            skills[skill].OnFixedStep();
        }
    }

    /// <summary>
    /// The level is 1140 throughout. With raid number -1 it is shown as it is; with raid 1 a
    /// monster shows 1,008, which is 132 less, and a fighter who is no monster a coloured 0.
    /// </summary>
    [Theory]
    [InlineData(false, -1, "1,140")]
    [InlineData(false, 1, "<color=#ffff00>0</color>")]
    [InlineData(true, -1, "1,140")]
    [InlineData(true, 1, "1,008")]
    public void Bosses_of_raids_count_from_where_raids_begin(bool isMonster, int raid, string level)
    {
        StageSystem.instance = new() { currentRaidNum = raid };
        // The bar already exists when rank and level are changed. The tuple assigns from left to
        // right, so the fighter is disabled and then enabled again, after which the bar shows the
        // new values.
        var fighter = view.Fighter("Fighter");
        (fighter.attr!.isMonster, fighter.attr.csvData!.rank, fighter.attr.characterInfo.level) = (isMonster, Rank.legend, 1140);
        (fighter.Enabled, fighter.Enabled) = (false, true);
        Assert.Equal(level, canvas.Children[0].Need<GaugeBar>().textLevel.Text);
    }
}
