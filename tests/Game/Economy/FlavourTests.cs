/*
 * Checks how the app and member ids in GameVariant change the economy: starting credits, bet
 * ladder, experience curve and the perks that come with levels. Play installs a variant and then
 * sets the level, after which the tests read the static Economy and Game values. One test
 * simulates spin after spin to pin down how fast the shipped variant levels up.
 */
namespace Brightwin.Tests;

public sealed class FlavourTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The variant goes in before setLevel, because the ladder and the need for a level depend on
    /// the ids.
    /// </summary>
    static void Play(int app, int member, int level)
    {
        GameVariant.Current = new() { appId = app, memberId = member };
        Economy.setLevel(level);
    }

    [Theory]
    [InlineData(4, 0, 600, 2, 2)]
    [InlineData(13, 4, 600, 2, 2)]
    [InlineData(0, 4, 600, 5, 100)]
    [InlineData(3, 0, 500, 31, 40_000_000)]
    [InlineData(10, 0, 1_000_000, 32, 10_000_000_000)]
    [InlineData(4, 1, 10_000_000, 31, 100_000_000_000)]
    [InlineData(4, 3, 10_000_000, 19, 100_000_000)]
    [InlineData(4, 4, 100_000_000, 15, 100_000_000)]
    [InlineData(4, 8, 100_000_000, 19, 1_000_000_000)]
    [InlineData(4, 14, 100_000_000, 31, 1_000_000_000_000)]
    public void The_ids_choose_the_start_and_the_ladder(int app, int member, long credits, int bets, long top)
    {
        Play(app, member, 1);
        // Index 99 lies beyond the longest ladder here, 32 bets, and so yields the top bet.
        Assert.Equal((credits, bets, top), (Economy.initialCredits, Economy.getBetCount(), Economy.getBet(99)));
    }

    [Theory]
    [InlineData(5, 1, 2, 2_000_000)]
    [InlineData(5, 1, 5, 24_000_000)]
    [InlineData(2, 1, 5, 26_000_000)]
    [InlineData(14, 1, 4, 160_000_000)]
    [InlineData(1, 1, 10, 10_640_000)]
    [InlineData(7, 1, 8, 2_600_000)]
    [InlineData(7, 1, 9, 3_600_000)]
    [InlineData(6, 1, 3, 60_000_000)]
    [InlineData(6, 2, 9, 22_500_000)]
    [InlineData(6, 2, 10, 23_750_000)]
    [InlineData(6, 2, 5_000, 125_000_000)]
    [InlineData(4, 2, 25, 2_325_000_000)]
    [InlineData(4, 1, 2_000, 1_941_625_000_000)]
    public void A_member_has_its_curve(int member, int version, int level, long need)
    {
        Economy.LevelCurveEcon = version;
        Play(4, member, level);
        Assert.Equal(need, Economy.xpNeeded);
    }

    [Theory]
    [InlineData(62_500, "32 480 4160 23520")]
    [InlineData(250_000, "9 121 1041 5881")]
    [InlineData(2_500_000, "9 36 129 613")]
    public void The_shipped_game_reaches_levels_2_5_10_and_20_after_so_many_spins(int price, string spins)
    {
        GameVariant.Choose(GameVariant.Shipped);
        Economy.setLevel(1);
        var (experience, reached) = (0m, new List<int>());
        for (var spin = 1; Economy.currentLevel < 20; spin++)
        {
            experience += Math.Min(price, Economy.xpNeeded * Economy.xpThrottle);
            if (experience < Economy.xpNeeded) continue;
            // The need is subtracted before setLevel, which replaces xpNeeded with that of the
            // next level. What is left over counts towards that level.
            experience -= Economy.xpNeeded;
            Economy.setLevel(Economy.currentLevel + 1);
            if (Economy.currentLevel is 2 or 5 or 10 or 20) reached.Add(spin);
        }
        Assert.Equal(spins, string.Join(' ', reached));
    }

    [Fact]
    public void A_perk_comes_with_its_level_and_not_again_when_the_player_is_loaded()
    {
        Play(2, 0, 6);
        Assert.Equal(0, Game.double_xp_spins);
        // A leap from 6 to 35, as when a saved player is loaded, grants nothing; only the single
        // step to 36 brings the 20 spins.
        Economy.setLevel(35);
        Assert.Equal(0, Game.double_xp_spins);
        Economy.setLevel(36);
        Assert.Equal(20, Game.double_xp_spins);
    }

    [Theory]
    [InlineData(4, 0, LevelPerk.PeriodicBonus)]
    [InlineData(9, 10_000, LevelPerk.DoubleCredits)]
    [InlineData(9, 10_001, LevelPerk.LevelCreditBonus)]
    [InlineData(12, 0, LevelPerk.DoubleXP20Spins)]
    [InlineData(27, 0, LevelPerk.LevelCreditBonus)]
    [InlineData(42, 0, LevelPerk.NextPurchase2X)]
    [InlineData(60, 0, LevelPerk.BonusGame)]
    public void A_perk_follows_from_the_level(int level, int credits, LevelPerk perk)
    {
        // Starting one level below makes the next setLevel a real climb, and the credits are set
        // before it because the perk may depend on them.
        Play(2, 0, level - 1);
        App.Player.credits = credits;
        Economy.setLevel(level);
        Assert.Equal(perk, Economy.levelPerks);
    }

    [Fact]
    public void The_timed_bonus_grows_with_the_levels_that_say_so()
    {
        Play(2, 0, 34);
        // The periodic bonus is 260 at level 34: a base of 200 and four steps of 15.
        Assert.Equal((200 + 4 * 15, 3_000), (Economy.periodicCreditBonus, Economy.independentMinigameValue));
    }
}
