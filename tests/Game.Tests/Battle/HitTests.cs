/*
 * Checks what a blow does: damage after armour, reflection, death and return, stuns and dashes,
 * and the numbers that float over a fight. Each test places fighters in an Arena, acts on them
 * through Strike or their own components, and reads health, condition, position or text
 * afterwards. Where an effect needs time, arena.Host.Run lets it pass, and the seconds given are
 * often chosen just before or after a limit, so they cannot be changed freely.
 */
namespace Orvantis.Game.Tests;

public sealed class HitTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new HitTests for each case, so each starts with its own arena, which Dispose
    /// then ends.
    /// </summary>
    readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    static void Set(Character character, AttributeType stat, double value) => character.attributeContainer!.SetStatValue(ValueType.Base, stat, value);

    /// <summary>
    /// The hero is the attacker unless another is named, and an empty SkillUseInfo stands in where
    /// the skill does not matter.
    /// </summary>
    void Strike(Character target, double damage, Character? by = null, SkillUseInfo? use = null) =>
        target.health!.Damage(damage, (by ?? arena.Hero).SceneObject, 0, 0, Vector3.UnitX, use ?? new());

    /// <summary>
    /// At armour 100 a blow of 200 loses exactly 100. The weaker ones fit 0.0024 times the damage
    /// squared: 150 gives 54 and 160 gives 61.44, a little more than the 50 and 60 that plain
    /// subtraction would leave. The last row holds the lower limit: a blow of 0.5 still lands as 1.
    /// </summary>
    [Theory]
    [InlineData(100, 200, 100)]
    [InlineData(100, 150, 54)]
    [InlineData(100, 160, 61.44)]
    [InlineData(0, 30, 30)]
    [InlineData(100, 0.5, 1)]
    public void Armour_takes_its_own_worth_off_strong_blows_and_most_of_weak_ones(double armor, double damage, double landed)
    {
        var monster = arena.Monster();
        Set(monster, AttributeType.armor, armor);

        Strike(monster, damage);

        // The 1000 is the life of a monster made without a life argument.
        Assert.Equal(1000 - landed, monster.health!.CurrentHealth, 6);
    }

    /// <summary>
    /// The monster ends at 2000 - 1000 = 1000, so the hero's own reflection sent nothing back for
    /// what he was dealt in return. The 700 holds the limit on what reaches the hero. Armour is set
    /// to 0 so that the blow lands in full.
    /// </summary>
    [Fact]
    public void Two_who_reflect_hurt_each_other_once_and_never_by_more_than_a_part_of_their_life()
    {
        var monster = arena.Monster(life: 2000);
        Set(arena.Hero, AttributeType.reflection, 50);
        Set(monster, AttributeType.reflection, 50);
        Set(monster, AttributeType.armor, 0);

        Strike(monster, 1000);

        Assert.Equal((1000, 700), (monster.health!.CurrentHealth, arena.Hero.health!.CurrentHealth));
    }

    [Fact]
    public void A_shield_may_swallow_a_blow_and_a_second_chance_comes_once_a_minute()
    {
        var monster = arena.Monster(life: 100);
        Set(monster, AttributeType.armor, 0);
        // The handler returns 0 and leaves the ref value alone, so it is the return value that
        // takes the blow away.
        ApplyDamageDelegate shield = (SceneObject? _, Health _, ref double _, bool _) => 0;
        monster.health!.eventBeforeApplyDamageAfterArmor += shield;
        Strike(monster, 500);
        Assert.Equal(100, monster.health.CurrentHealth);

        // The shield has to go first, or the next blow would not be deadly and nothing would be
        // revived.
        monster.health.eventBeforeApplyDamageAfterArmor -= shield;
        Set(monster, AttributeType.revive50, 30);
        Strike(monster, 500);
        Assert.Equal((30, ConditionStates.Normal), (monster.health.CurrentHealth, monster.ConditionState.CurrentState));

        // No time passes between the two deadly blows, so the second chance is still used up and
        // this one kills.
        Strike(monster, 500);
        Assert.Equal(ConditionStates.Dead, monster.ConditionState.CurrentState);
    }

    /// <summary>
    /// The pairs of rows close in on the waiting time: in chapter 1 the monster is still down at
    /// 5.8 seconds and up at 6.1; in chapter 101 it is down at 8 and up at 11.1. In chapter 103 it
    /// stays down for at least 30.
    /// </summary>
    [Theory]
    [InlineData(1, 6.1f, true)]
    [InlineData(1, 5.8f, false)]
    [InlineData(101, 8, false)]
    [InlineData(101, 11.1f, true)]
    [InlineData(103, 30, false)]
    public void A_fallen_monster_comes_back_whole_after_the_time_of_its_place(int chapter, float seconds, bool isBack)
    {
        var monster = arena.Monster(life: 10);
        arena.Level.currentChapterData = new() { chapter = chapter };
        var deaths = 0;
        Bus<TopDownEngineEvent>.Raised += happened => deaths += happened.EventType == TopDownEngineEventTypes.MonsterDeath ? 1 : 0;

        Strike(monster, 500);
        // Neither a second kill nor a stun may touch one who is already dead. The stun runs out
        // long before the check below, and its end must not set the condition back to Normal.
        monster.health!.Kill_();
        monster.Stun(0.1f);
        Assert.Equal(1, deaths);

        arena.Host.Run(seconds);
        Assert.Equal(isBack, !monster.health.IsDead());
        Assert.Equal(isBack ? ConditionStates.Normal : ConditionStates.Dead, monster.ConditionState.CurrentState);
    }

    [Fact]
    public void A_monster_that_another_member_has_brought_back_is_not_healed_once_more()
    {
        var monster = arena.Monster();
        Strike(monster, 5000);
        monster.health!.Revive_();
        Strike(monster, 500);
        // This is the upper bound below: a return still pending from the first death would fill
        // the life up again and exceed it. The lower bound of 1 shows that he also did not die
        // meanwhile.
        var life = monster.health.CurrentHealth;

        arena.Host.Run(7);
        Assert.InRange(monster.health.CurrentHealth, 1, life);
    }

    [Fact]
    public void The_shadow_of_a_fallen_monster_goes_with_him_and_comes_back_with_him()
    {
        var monster = arena.Monster(life: 10);
        var shadow = monster.SceneObject.Find("AdventurerShadow")!.Get<SpriteView>()!;
        arena.Host.Run(1.1f);
        Strike(monster, 500);
        arena.Host.RunUntil(() => shadow.Color.A == 0, atMost: 1.5f);
        arena.Host.RunUntil(() => shadow.Color.A > 0, atMost: 7);
        Assert.False(monster.health!.IsDead());

        // Who came into a room while he lay there counts from then on; the master, who saw him fall, calls him back sooner.
        monster.health.LieDead_();
        // He is called back while the shadow may still be fading. Its alpha has to be exactly 1 at
        // the end, so a fade left running would show here.
        arena.Host.Run(0.1f);
        monster.health.Revive_();
        arena.Host.Run(5.5f);
        Assert.Equal((false, 1), (monster.health.IsDead(), shadow.Color.A));
    }

    /// <summary>In a room they may also come late, from a member who does not know yet.</summary>
    [Fact]
    public void Neither_growth_nor_heals_nor_late_news_raise_the_fallen()
    {
        var deaths = 0;
        Bus<TopDownEngineEvent>.Raised += happened => deaths += happened.EventType == TopDownEngineEventTypes.PlayerDeath ? 1 : 0;
        var (hero, health) = (arena.Hero, arena.Hero.health!);
        health.Kill_();
        Assert.True(health.IsDead());

        // Each call up to the second Kill_ could raise him or count a new death by mistake. One
        // check after all of them covers both: still Dead, and one death.
        health.SetMaxHealth(2000);
        health.ApplyHeal(null, 100, isCritical: false, bySurvive: false, ignoreHealBan: false);
        health.SetCurHp_(100, bump: false);
        hero.Freeze();
        hero.UnFreeze();
        health.Kill_();
        Assert.Equal((true, ConditionStates.Dead, 1), (health.IsDead(), hero.ConditionState.CurrentState, deaths));

        // The new maximum set while he was dead has been kept, so he comes back with 2000.
        health.Revive();
        Assert.Equal((2000, ConditionStates.Normal), (health.CurrentHealth, hero.ConditionState.CurrentState));

        // With the game started, zero life alone has to bring the death within 2.1 seconds, which
        // makes it the second one counted.
        User.instance.started = true;
        health.SetCurHp_(0, bump: false); // and nobody tells of the death
        arena.Host.Run(2.1f);
        Assert.Equal((ConditionStates.Dead, 2), (hero.ConditionState.CurrentState, deaths));
    }

    /// <summary>A dash may end against a wall, with its goal behind it.</summary>
    [Fact]
    public void Who_falls_in_the_middle_of_a_leap_lies_where_he_fell()
    {
        // The goal is set but no time has run yet, so he falls at the origin and must not slide on
        // to x = 3.
        arena.Hero._controller!.MovePosition(new(3, 0, 0));
        Strike(arena.Hero, 1e9, by: arena.Monster());
        arena.Host.Run(0.2f);
        Assert.Equal(default, arena.Hero.Position);
    }

    /// <summary>
    /// The journey cuts in 0.05 seconds after the dash starts. Half a second later he must stand
    /// exactly at the new place, so no rest of the dash may push him, and the invulnerability must
    /// not stay on.
    /// </summary>
    [Fact]
    public void A_dash_ends_where_a_journey_begins()
    {
        arena.Hero.FindAbility<CharacterDash2D>()!.DashStart();
        arena.Host.Run(0.05f);
        arena.Hero._characterMovement!.FreezeForTelport();
        arena.Hero._characterMovement.UnFreezeForTeleport(new(20, 0, 0));
        arena.Host.Run(0.5f);
        Assert.Equal((new Vector3(20, 0, 0), false), (arena.Hero.Position, arena.Hero.health!.Invulnerable));
    }

    /// <summary>
    /// The second stun begins at 2 seconds and lasts 1, so it ends at 3. The checks at 2.8 and 3.2
    /// stand on both sides of that; lengths added together would hold him until 4.
    /// </summary>
    [Fact]
    public void A_new_stun_counts_from_its_own_start()
    {
        var monster = arena.Monster();
        monster.Stun(3);
        arena.Host.Run(2);
        monster.Stun(1);
        arena.Host.Run(0.8f);
        Assert.Equal(ConditionStates.Frozen, monster.ConditionState.CurrentState);

        arena.Host.Run(0.4f);
        Assert.Equal(ConditionStates.Normal, monster.ConditionState.CurrentState);
    }

    [Fact]
    public void Numbers_at_one_spot_stand_over_each_other()
    {
        var heights = Enumerable.Range(0, 3).Select(_ => TextMeshValue.Spawn(TextMeshValue.Type.Damage, arena.Hero.SceneObject)).ToList();
        arena.Host.Run(0.05f);
        // The pairs follow the order of spawning and the difference keeps its sign, so each later
        // number has to stand above the one before.
        var gaps = heights.Zip(heights.Skip(1), (lower, upper) => upper.Position.Y - lower.Position.Y).ToList();

        Assert.All(gaps, gap => Assert.InRange(gap, 15, 30));
    }

    [Fact]
    public void Who_comes_later_hides_his_bar_as_well()
    {
        var signs = new UIToggleButton { button = new(), canvasGroup = new() };
        Scene.Current.Add(new("Signs") { UiRect = new(), Components = [signs.button, signs.canvasGroup, signs] });
        var monster = arena.Monster();
        // One monster is there before the click and one comes after it, so the choice has to reach
        // existing bars and be remembered for new ones.
        signs.OnClickButton();
        var later = arena.Monster(x: 2);
        Assert.Equal((false, false), (IsSeen(monster), IsSeen(later)));
        signs.OnClickButton();
        Assert.Equal((true, true), (IsSeen(monster), IsSeen(later)));

        static bool IsSeen(Character fighter) => fighter.health!.GetHealthBar()!.InPlay;
    }

    [Fact]
    public void Words_over_a_fight_follow_the_language()
    {
        var language = new LocalizeManager();
        Scene.Current.Add(new("Language") { Components = [language] });
        // The second language shows that a word from the first StaticInit is not kept.
        foreach (var (type, word) in new[] { (LocalizeCsvData.Type.KO, "치명타!"), (LocalizeCsvData.Type.EN, "Critical!") })
        {
            language.ChangeLanguage(type);
            TextMeshValue.StaticInit("Texts", null); // as each new battle scene does
            Assert.Equal(word, TextMeshValue.Spawn(TextMeshValue.Type.Critical, arena.Hero.SceneObject).richText.Text);
        }
    }

    [Fact]
    public void Large_numbers_of_one_moment_leave_room_for_each_other()
    {
        var monster = arena.Monster();
        // ToList runs this at once, so the four numbers appear 0.03 seconds apart and have all
        // been placed before any height is read.
        var texts = new[] { true, false, true, false }.Select(isCritical =>
        {
            var text = TextMeshValue.Spawn(TextMeshValue.Type.Damage, monster.SceneObject);
            text.SetDamageForPro(48200, isCritical);
            arena.Host.Run(0.03f);
            return text;
        }).ToList();

        // Sorted by height, because only the distance counts here and not which number stands on
        // top.
        var heights = texts.Select(static text => text.Position.Y).Order().ToList();
        Assert.All(heights.Zip(heights.Skip(1)), static pair => Assert.True(pair.Second - pair.First > 25));
    }

    [Fact]
    public void A_coin_stands_beside_its_sum_also_when_more_is_added()
    {
        var first = TextMeshValue.Spawn(TextMeshValue.Type.Gold, arena.Monster().SceneObject);
        first.SetAddValueForGold(7);
        var before = Gap();
        // The second coin falls close by and is added to the first text, whose length then grows
        // past 5 characters. The wider text must push the icon along.
        TextMeshValue.Spawn(TextMeshValue.Type.Gold, arena.Monster(x: 1.1f).SceneObject).SetAddValueForGold(12_345_678);
        arena.Host.Run(0.05f);
        Assert.True(first.richText.Text.Length > 5);
        Assert.Equal(before, Gap(), 0.1f);
        Assert.InRange(before, 0, 5);

        float Gap()
        {
            var icon = first.imageIcon!.SceneObject.UiRect!;
            // Left edge of the centred text minus right edge of the icon: a text 40 wide with an
            // icon 16 wide at x = -30 gives -20 + 30 - 8 = 2.
            return -first.richText.PreferredSize.X / 2 - icon.AnchoredPosition.X - icon.Size.X / 2;
        }
    }

    [Fact]
    public void In_a_crowd_blows_on_one_monster_make_one_number_and_none_crosses_another()
    {
        // Two rows of three, 0.6 apart in x and 0.5 in y, close enough for their numbers to
        // collide.
        var crowd = Enumerable.Range(0, 6).Select(i => arena.Monster(x: 1 + i % 3 * 0.6f, y: i / 3 * 0.5f)).ToList();
        foreach (var monster in (Character[])[.. crowd, .. crowd, arena.Hero])
            TextMeshValue.Spawn(TextMeshValue.Type.Damage, monster.SceneObject).SetDamageForPro(100, isCritical: false);
        var shown = TextMeshValue.spawnedObjects.ToList();
        // Thirteen blows may leave at most seven numbers, one for each of the six monsters and one
        // for the hero. A text of 200 proves that two blows of 100 were added up.
        Assert.InRange(shown.Count, 2, crowd.Count + 1);
        Assert.Contains(shown, static text => text.richText.Text == "200");

        for (var i = 0; i < 6; i++)
        {
            arena.Host.Run(0.1f);
            // Two numbers cross only when they are close in both directions, so standing side by
            // side or one above the other is fine. It is checked at six moments because they move.
            Assert.All(shown, one => Assert.DoesNotContain(shown, other => other != one
                && MathF.Abs(other.Position.X - one.Position.X) < 35 && MathF.Abs(other.Position.Y - one.Position.Y) < 20));
        }

        // The critical one makes its own room.
        TextMeshValue.Spawn(TextMeshValue.Type.Damage, crowd[1].SceneObject).SetDamageForPro(777, isCritical: true);
        Assert.Contains(TextMeshValue.spawnedObjects, static text => text.richText.Text == "777");

        // Nothing that he earns is left out.
        foreach (var monster in crowd)
            TextMeshValue.Spawn(TextMeshValue.Type.Gold, monster.SceneObject).SetAddValueForGold(10);
        // Coins may be merged, so the sum of 6 * 10 is checked and not the number of texts.
        Assert.Equal(60, TextMeshValue.spawnedObjects.Where(static text => text.type == TextMeshValue.Type.Gold).Sum(static text => int.Parse(text.richText.Text)));
    }
}
