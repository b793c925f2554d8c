/*
 * Checks a bag of weighted integers, drawn with or without replacement, and the seeded range draw
 * beside it. The tests that judge frequencies or repetition fix the seed first, so their results
 * don't vary from run to run.
 */
namespace Brightwin.Tests;

public class RandomSetTests
{
    [Fact]
    public void A_drawn_item_is_gone_until_the_bag_is_reset()
    {
        using var world = new World();
        var set = new RandomSet();
        set.add(1, 3);
        set.add(2, 1);

        var first = set.roll();
        Assert.Equal((1, 0), (set.count, set.getWeight(first)));
        // The items are 1 and 2, so 3 − first is the other one; the empty bag then gives 0.
        Assert.Equal(3 - first, set.roll());
        Assert.Equal(0, set.roll());

        set.reset();
        Assert.Equal((2, 4, 0), (set.count, set.totalItemWeight, set.totalUsedWeight));
        Assert.Equal(2, set.stream(10).Distinct().Count());

        set.replacement = true;
        Assert.Equal(10, set.stream(10).Count);
    }

    [Fact]
    public void Weights_decide_how_often_an_item_comes()
    {
        using var world = new World();
        RandomSet.Seed(7);
        var set = new RandomSet { replacement = true };
        set.add(0, 0);
        set.add(5, 1);
        set.add(6, 3);

        var drawn = Enumerable.Range(0, 40_000).Select(_ => set.roll()).CountBy(item => item).ToDictionary();
        // Weight 0 isn't drawn, and 6 has 3 of 4 parts, 30,000 of 40,000. With roll(true) the
        // weights don't matter, so item 0 comes a third of the time, 10,000 of 30,000.
        Assert.Equal([5, 6], drawn.Keys.Order());
        Assert.InRange(drawn[6], 29_600, 30_400);

        var equal = Enumerable.Range(0, 30_000).Count(_ => set.roll(true) == 0);
        Assert.InRange(equal, 9_600, 10_400);
    }

    [Fact]
    public void Ranges_include_both_ends_and_a_seed_repeats_them()
    {
        using var world = new World();
        RandomSet.Seed(3);
        // ToArray draws at once; a lazy query would draw only after the second seeding.
        var first = Enumerable.Range(0, 1000).Select(_ => RandomSet.singleInRange(-2, 2)).ToArray();
        RandomSet.Seed(3);
        var second = Enumerable.Range(0, 1000).Select(_ => RandomSet.singleInRange(-2, 2)).ToArray();

        Assert.Equal([-2, -1, 0, 1, 2], first.Distinct().Order());
        Assert.Equal(first, second);
        Assert.Equal(5, RandomSet.singleInRange(5, 5));
    }
}
