/*
 * Puts the hero into awkward spots of a real map and checks that he fights on by himself from
 * each. AwkwardPlaces works out the spots from the map's colliders, with the key that presses him
 * against the edge or tree, and the test then counts his hits in three stretches of time.
 */
namespace Orvantis.Game.Tests.Battle;

public class FarmingTests
{
    const float Feet = 0.47f;

    /// <summary>At the edges of the map, in its corners, behind trees: a crowd has closed in on him when he is let go.</summary>
    [Theory]
    [InlineData("Chapter1_1", "FireBall")]
    [InlineData("Chapter2_1", "Fighting")]
    [InlineData("Chapter3_1", "FireBall")]
    public void Wherever_the_player_leaves_him_the_hero_goes_on_fighting(string place, string skill)
    {
        using var game = new Playthrough(frameRate: 30);
        Preferences.Set("_auto_", 1);
        Preferences.Set("_autoNext_", 0);
        // The button already exists, so it must be told to read the changed setting.
        Scene.First<ButtonAuto>()!.RefreshInfo();
        if (place != game.Level.currentChapterData!.uniqueId)
            game.Travel(() => game.Level.TeleportByUI(ChapterCsvData.dict[place]));
        game.Hero._characterHandleWeapon!.InitSkill(skill, 0);
        // So much life that the crowd cannot kill him during the long run.
        game.Hero._health!.SetMaxHealth(1e15);

        foreach (var (spot, key) in AwkwardPlaces(game.Level.currentBackground!))
        {
            game.Hero.Position = spot.AtZ();
            game.Host.Press(key, 7);
            // Each stretch of five seconds needs a hit of its own; one early strike does not
            // excuse standing idle later.
            for (var turn = 0; turn < 3; turn++)
            {
                var struck = 0;
                void Count(DamageTakenEvent hit) => struck += ReferenceEquals(hit.Instigator, game.Hero.SceneObject) ? 1 : 0;
                Bus<DamageTakenEvent>.Raised += Count;
                game.Host.Run(5);
                // The bus outlives the turn, so without this the old counters would go on
                // listening.
                Bus<DamageTakenEvent>.Raised -= Count;
                Assert.True(struck > 0, $"From {spot} he came to {game.Hero.Position} and strikes nobody.");
            }
        }
        Assert.Empty(game.Host.Errors);
    }

    /// <summary>And the key that holds him there.</summary>
    static IEnumerable<(Vector2, Key)> AwkwardPlaces(SceneObject map)
    {
        var ground = map.GetAllBelow<Collider>().First(static one => one.SceneObject.Layer == Layers.Of(BattleLayers.Floor)).Bounds;
        var (low, high) = (ground.Min + new Vector2(Feet), ground.Max - new Vector2(Feet));
        // Four spots along the upper edge, from corner to corner.
        foreach (var share in (float[])[0, 0.3f, 0.6f, 1])
            yield return (new(float.Lerp(low.X, high.X, share), high.Y), Key.Up);
        yield return (new(low.X, 0), Key.Left);
        yield return (low, Key.Down);

        var trees = map.GetAllBelow<Collider>()
            .Where(static one => one.SceneObject.Layer == Layers.Of(BattleLayers.Obstacles) && one.Bounds.Size.X < 3).ToList();
        // Spreads three picks over the list: of 10 trees it takes 0, 3 and 6. Two trees give 0, 0
        // and 1; none at all would throw.
        for (var i = 0; i < 3; i++)
        {
            var tree = trees[i * trees.Count / 3].Bounds;
            // Directly below the trunk, so holding Up pushes him into it.
            yield return (tree.Center - new Vector2(0, tree.Size.Y / 2 + Feet), Key.Up);
        }
    }
}
