/*
 * Fixes the exact number sequence of the random generator and how many draws each range call
 * consumes. Expected numbers are literals or come from a twin generator with the same seed. The
 * static Range methods share one generator, so these tests set RandomMT.seed before drawing.
 */
namespace Orvantis.Runtime.Tests;

public class RandomMTTests
{
    [Fact]
    public void A_seed_gives_the_numbers_that_all_clients_draw()
    {
        var dice = new RandomMT(1);
        var draws = Enumerable.Range(0, 1253).Select(_ => dice.RandomInt()).ToArray();

        Assert.Equal([258078762, 2219655791, 690803328], draws[..3]);
        // The number at index 624 comes twice, and the same run returns at 1249, which is 625
        // draws later. A generator without this repetition would part from the expected sequence.
        Assert.Equal([4139110922, 489154492, 489154492, 3427266797, 2655113707], draws[623..628]);
        Assert.Equal([489154492, 489154492, 3427266797, 2655113707], draws[1249..1253]);
        Assert.Equal(2446895526u, new RandomMT(12345).RandomInt());
    }

    [Fact]
    public void The_parameterless_one_starts_each_later_block_like_seed_1()
    {
        var dice = new RandomMT();
        for (var i = 0; i < RandomMT.N; i++)
            dice.RandomInt();
        Assert.Equal(489154492u, dice.RandomInt());
    }

    [Fact]
    public void Ranges_draw_exactly_as_often_as_they_should()
    {
        RandomMT.seed = 1;
        Assert.Equal(5, RandomMT.Range(5, 5));
        Assert.Equal(7, RandomMT.Range(7, 3));
        // The first draw of seed 1 is 258078762, and its remainder by 100 is 62. The two empty
        // ranges above therefore drew nothing.
        Assert.Equal([62, 5, 28, 53, 40], Enumerable.Range(0, 5).Select(_ => RandomMT.Range(0, 100)));

        RandomMT.seed = -1;
        Assert.Equal(-1, RandomMT.seed);
        var twin = new RandomMT(uint.MaxValue);
        twin.RandomInt();
        // An inclusive range draws even when one value is possible, which the twin matches with
        // its extra RandomInt.
        RandomMT.Range(3, 3, true);
        Assert.Equal(twin.RandomRange(0, 1000), RandomMT.Range(0, 1000));
    }

    [Fact]
    public void Inclusive_ranges_stay_within_their_ends()
    {
        RandomMT.seed = 77;
        for (var i = 0; i < 2000; i++)
        {
            // With reversed ends the results lie from 5 upwards, not between 2 and 5.
            Assert.InRange(RandomMT.Range(5, 2, true), 5, 8);
            Assert.InRange(RandomMT.Range(-1.5f, 2.5f), -1.5f, 2.5f);
        }
        Assert.Equal(0.25f, RandomMT.Range(0.25f, 0.25f));
    }
}
