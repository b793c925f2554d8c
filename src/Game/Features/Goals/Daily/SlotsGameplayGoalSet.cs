/*
 * Turns shares of credit packs into a new list of goal definitions each time LoadDefinition is
 * called, using two small helpers that round to whole credits. Goals that depend on the player's
 * state stay in the list and carry a condition method. Two separate ranges give amounts in VIP
 * points, worked out from prices. Nothing is cached here, so amounts follow the packs and the
 * player as they are when read.
 */
namespace Brightwin;

/// <summary>The catalogue of daily goals. Rewards are shares of the first credit pack, amounts of the first or the largest.</summary>
public static class SlotsGameplayGoalSet
{
    /// <summary>
    /// A last purchase price below the first of these, zero included, counts as 1.99.
    /// </summary>
    const float SmallestPrice = 1.99f, LargestOfBigPrices = 49.99f;

    /// <summary>For a goal in VIP points: as many as another purchase like the last would bring.</summary>
    public static decimal[] VIPHighestPurchaseRange => [VipHandler.PointsOfPurchase(Math.Max(App.Player.LastPurchasePrice, SmallestPrice))];

    /// <summary>For a goal in VIP points: as many as a big pack would bring, or the next one up.</summary>
    public static decimal[] VIPBigPurchaseRange
    {
        get
        {
            var prices = PackagesManager.GetPackages(PackagesManager.CREDITS).ConvertAll(pack => pack.Price);
            // The pair below needs a pack and its successor, so a shorter list gets one fixed
            // amount.
            if (prices.Count < 2) return [4610];
            // Searches backwards from the last pack but one, so that big + 1 exists. Prices of
            // 1.99, 9.99, 49.99 and 99.99 give index 2, hence the points of 49.99 and 99.99. If no
            // price fits, -1 becomes 0 and the first two packs are taken.
            var big = Math.Max(prices.FindLastIndex(prices.Count - 2, price => price <= LargestOfBigPrices), 0);
            return [VipHandler.PointsOfPurchase(prices[big]), VipHandler.PointsOfPurchase(prices[big + 1])];
        }
    }

    /// <summary>
    /// Takes the last pack for the largest, so it relies on the packs being in ascending order.
    /// </summary>
    static decimal maxCreditPackSize => PackagesManager.GetCreditsAmountByIndex(PackagesManager.CREDITS, PackagesManager.GetCreditsForGame().Count - 1);

    public static List<GoalInfo> LoadDefinition()
    {
        // For a first pack of 1,000,000, low is 15,000, 17,500 and 20,000. Several goals are given
        // the same array, so treat these as read-only.
        var (low, middle, high) = (OfFirstPack(0.015m, 0.0175m, 0.02m), OfFirstPack(0.02m, 0.0225m, 0.025m), OfFirstPack(0.025m, 0.035m, 0.05m));
        var single = OfFirstPack(0.025m);

        // A key may recur with a higher second argument and harder targets: goal_spin_num_times
        // asks for 20 to 40 at 1 and 50 to 70 at 7. Goals measured against the largest pack have
        // one target and one reward.
        return
        [
            new("goal_spin_num_times", 1, [20, 30, 40], OfFirstPack(0.01m, 0.0125m, 0.015m)) { firstGoal = true, weight = 20 },
            new("daily_goals_join_a_club", 1, [1], single) { uiType = GoalUIType.LeaguesButton, condition = CanJoinClub },

            new("goal_spin_num_times_on_machine", 2, [20, 25, 30], low) { firstGoal = true, uiType = GoalUIType.MachineButton },
            new("goal_get_num_big_wins", 2, [2, 3], low),
            new("goal_bet_above_num", 2, OfFirstPack(0.05m, 0.075m), low),
            new("goal_win_above_num", 2, OfFirstPack(0.05m, 0.075m), low),

            new("goal_big_win_above_num", 3, OfFirstPack(0.125m, 0.125m), middle) { firstGoal = true },
            new("goal_win_num_free_spins", 3, [15, 20, 25], middle),
            new("goal_win_above_num_in_free_spins", 3, OfFirstPack(0.075m, 0.1m), middle),

            new("goal_spin_num_times", 4, [30, 40, 50], middle),

            new("goal_spin_num_times_on_machine", 5, [50, 55, 60], middle) { uiType = GoalUIType.MachineButton },
            new("goal_get_num_big_wins", 5, [3, 4, 5], middle),
            new("goal_win_above_num_in_free_spins", 5, MaxPackRange(0.4m), single),
            new("goal_level_up_num_times", 5, [1], single),
            new("goal_subscribe_by_email", 5, [1], single) { uiType = GoalUIType.DefaultButton, condition = HasNoEmail },
            new("goal_sub_video_channel_youtube", 5, [1], single) { uiType = GoalUIType.DefaultButton, condition = FollowsNoChannel },

            new("goal_bet_above_num", 6, MaxPackRange(0.1m), single),
            new("goal_win_above_num", 6, MaxPackRange(0.1m), single),
            new("goal_big_win_above_num", 6, MaxPackRange(0.1m), single),
            new("goal_win_num_free_spins", 6, [20, 30, 45], middle),

            new("goal_spin_num_times", 7, [50, 60, 70], high),

            new("goal_win_above_num", 8, MaxPackRange(0.25m), single),
            new("goal_big_win_above_num", 8, MaxPackRange(0.2m), single),
            new("goal_win_above_num_in_free_spins", 8, MaxPackRange(0.2m), single),
            new("goal_level_up_num_times", 8, [2, 3, 4], high),

            new("goal_win_above_num", 9, MaxPackRange(0.4m), single),
            new("goal_big_win_above_num", 9, MaxPackRange(0.4m), single),
            new("goal_win_above_num_in_free_spins", 9, MaxPackRange(0.4m), single),
        ];
    }

    /// <summary>
    /// Halves round to the even number: 0.0125 of 1,000 is 12.5 and becomes 12.
    /// </summary>
    static decimal[] OfFirstPack(params decimal[] shares) => Array.ConvertAll(shares, share => Math.Round(share * CreditPacks.First));

    static decimal[] MaxPackRange(decimal share) => [Math.Round(share * maxCreditPackSize)];

    static bool CanJoinClub() => LeaguesManager.IsAvailable && !LeaguesRecord.Current.IsInClub;

    static bool HasNoEmail() => string.IsNullOrEmpty(App.Player.email);

    static bool FollowsNoChannel() => !ChallengeTracker.FollowsVideoChannel;
}
