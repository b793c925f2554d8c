/*
 * Checks which reward a level brings, how large it is, and that a pending one is paid once. The
 * first tests ask PlayerLevelUpEconomy, whose methods work from the level alone, while the later
 * ones go through PlayerLevelUpController. There HandleLevelUpRewards notes a level as pending in
 * Prefs, and HandleCollectClicked pays it and strikes it off. App.Player.Load has to come before
 * credits are compared.
 */
using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin.Tests;

public sealed class LevelRewardTests : IDisposable
{
    const decimal Pack = 20_000_000;

    readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The last number counts earlier rewards of the same kind. The first hundred levels hold five
    /// secret gifts, so level 105 has 5 before it and 112 has 6.
    /// </summary>
    [Theory]
    [InlineData(5, LevelUpRewardType.SECRET_GIFT, 0)]
    [InlineData(100, LevelUpRewardType.STATUS_BOOST, 9)]
    [InlineData(105, LevelUpRewardType.SECRET_GIFT, 5)]
    [InlineData(112, LevelUpRewardType.SECRET_GIFT, 6)]
    [InlineData(201, LevelUpRewardType.FREE_COINS, 139)]
    public void Rewards_come_round_every_hundred_levels(int level, LevelUpRewardType type, int before) =>
        Assert.Equal((type, before), (GetRewardTypeForLevel(level), GetNumberOfTimesIncrement(level, type)));

    /// <summary>
    /// Level 1 isn't counted as an earlier one: 2 still brings 50,000, and 3 is the first to bring
    /// 5 percent more.
    /// </summary>
    [Theory]
    [InlineData(1, LevelUpRewardType.FREE_COINS, 50_000)]
    [InlineData(2, LevelUpRewardType.FREE_COINS, 50_000)]
    [InlineData(3, LevelUpRewardType.FREE_COINS, 52_500)]
    [InlineData(901, LevelUpRewardType.FREE_COINS, 500_000)]
    [InlineData(32, LevelUpRewardType.FREE_VIP_POINTS, 11)]
    [InlineData(993, LevelUpRewardType.FREE_VIP_POINTS, 30)]
    public void A_reward_grows_with_each_earlier_one_of_its_kind(int level, LevelUpRewardType type, int amount) =>
        Assert.Equal(new LevelUpReward(level, type, amount), GetRewardForLevel(level));

    [Fact]
    public void A_secret_gift_stays_below_its_maximum_and_its_next_level_is_known()
    {
        // Each earlier gift adds 0.05 of Pack: 0.25 + 5 * 0.05 = 0.5 at level 105. Level 1,005
        // would come to 2.75 and is held at 2.5.
        Assert.Equal((Pack * 0.25m, Pack * 0.5m, Pack * 2.5m), (GetSecretGiftAmountForLevel(5), GetSecretGiftAmountForLevel(105), GetSecretGiftAmountForLevel(1_005)));
        Assert.Equal((5, 105), (GetNextLevelOccurrence(1, LevelUpRewardType.SECRET_GIFT), GetNextLevelOccurrence(89, LevelUpRewardType.SECRET_GIFT)));
        // Under this setting no secret gift follows, which is answered with int.MaxValue and not
        // with an exception.
        Economy.LevelCurveEcon = 2;
        Assert.Equal(int.MaxValue, GetNextLevelOccurrence(1, LevelUpRewardType.SECRET_GIFT));
    }

    [Fact]
    public void A_reward_is_paid_once_and_leaves_the_others_pending()
    {
        App.Player.Load();
        var controller = PlayerLevelUpController.Instance;
        var first = controller.HandleLevelUpRewards(2);
        controller.HandleLevelUpRewards(3);
        var points = controller.HandleLevelUpRewards(18);
        // The second call with the same reward finds its level no longer pending, so the credits
        // are 600 + 50,000.
        controller.HandleCollectClicked(first);
        controller.HandleCollectClicked(first);
        Assert.Equal((50_600m, "[3,18]"), (App.Player.credits, Prefs.GetString("lup_rewards_pending")));

        controller.HandleCollectClicked(points);
        controller.HandleCollectClicked(points);
        Assert.Equal((10, "[3]"), (Prefs.GetInt("player_vip_points"), Prefs.GetString("lup_rewards_pending")));
    }

    [Fact]
    public void A_level_reached_under_the_boost_keeps_it()
    {
        App.Player.Load();
        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale18_2xLevelBoost, 1);
        var reward = PlayerLevelUpController.Instance.HandleLevelUpRewards(2);
        // The boost is ended before the comparison. BoostedLevels still knows the doubled reward
        // of level 2, while GetRewardForLevel gives the plain half.
        TimedSalesHandler.Instance.QAHACK_resetAllLTO();

        Assert.Equal((reward, reward.amount / 2), (BoostedLevels.RewardOf(2), GetRewardForLevel(2).amount));
    }

    /// <summary>
    /// Broken off, holding something other than a number, and no list at all: each is given up as a
    /// whole, and the stored text goes into a warning.
    /// </summary>
    [Theory]
    [InlineData("[2,3")]
    [InlineData("[2,\"x\"]")]
    [InlineData("{}")]
    public void A_spoilt_list_of_pending_levels_starts_anew(string stored)
    {
        Prefs.SetString("lup_rewards_pending", stored);
        PlayerLevelUpController.Instance.HandleLevelUpRewards(7);
        Assert.Equal("[7]", Prefs.GetString("lup_rewards_pending"));
        Assert.Contains(Log.Lines, line => line.Kind == LogKind.Warning && line.Text.Contains(stored));
    }
}
