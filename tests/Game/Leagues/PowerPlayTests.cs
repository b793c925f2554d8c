/*
 * Plays through the timed doubling of league points: the day's free one, its extension by
 * GrantSale, and what becomes of both over restarts, clock changes and a missing club. The
 * inherited helpers put the player into a club (Join), let time go by (Skip) and start the game
 * afresh (Restart), and the outcome is read mostly through Minutes. A power play runs at once when
 * Join has come before it; the last two tests leave Join until later on purpose, to see what is
 * kept.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class PowerPlayTests : LeagueDesk
{
    const SaleType Perk = SaleType.TimedSale19_LeaguePowerPlay;

    /// <summary>
    /// Rounding hides the seconds that the game itself runs between a step and its check, so 7
    /// minutes less a few seconds still read 7.
    /// </summary>
    static int Minutes => (int)Math.Round(TimedSalesHandler.Instance.GetRemainingTimeForLTO(Perk).TotalMinutes);

    [Fact]
    public void The_free_one_doubles_points_once_a_day_and_an_extension_outlasts_new_data_and_a_restart()
    {
        Join();
        PowerPlay.FreePowerPlayActive();
        // The free one lasts 7 minutes, so 3 are left after 4. The same win brings 10 points here
        // but 5 further down, when no power play runs.
        LeaguePoints.ContributePointsFromWinnings(Pack * 0.0055m, "Nowhere");
        Skip(4);
        Assert.Equal((10, 3), (DAO.MyProfile.leaguePoints, Minutes));

        // The 120 minutes are added to the 3 that are left: 123.
        TimedSalesHandler.Instance.GrantSale(Perk);
        LeaguesManager.RequestInitialData();
        Settle();
        Assert.Equal(123, Minutes);
        Restart();
        // Asked for again on the same day, the free one adds nothing. The count of 2 comes from
        // the first free one and the extension.
        PowerPlay.FreePowerPlayActive();
        Assert.Equal((123, true, 2), (Minutes, PowerPlay.IsInPaidPowerPlay, TimedSalesHandler.Instance.GetTimeSalesPurchasedCount(Perk)));

        Skip(124);
        game.Run(1.5f);
        Assert.NotNull(Find.One<LimitedTimeOfferWindow>());
        LeaguePoints.ContributePointsFromWinnings(Pack * 0.0055m, "Nowhere");
        PowerPlay.FreePowerPlayActive();
        Settle();
        Assert.Equal((15, 0), (DAO.MyProfile.leaguePoints, Minutes));

        Skip(24 * 60);
        NotificationCenter.Post("OnFreePowerPlayWatched");
        Assert.Equal(7, Minutes);
        // Adds 60 minutes to the 7 that run.
        TimedSalesHandler.Instance.UnlockAllPerks(4.99f);
        Assert.Equal(67, Minutes);
        // the clock is put back
        Skip(-180);
        // Time left doesn't grow with the clock's step back; otherwise this would read 67 + 180 =
        // 247.
        Assert.Equal(67, Minutes);

        // staff's reset leaves nothing that runs unseen
        TimedSalesHandler.Instance.QAHACK_resetAllLTO();
        Assert.Equal((false, 0), (PowerPlay.IsInPowerPlay, Minutes));
    }

    [Fact]
    public void An_extension_takes_nobody_the_free_one_of_its_day_or_of_the_next()
    {
        Join();
        Extend();
        Assert.False(PowerPlay.IsFreeFinished);
        PowerPlay.FreePowerPlayActive();
        Pass(8);
        Assert.True(PowerPlay.IsFreeFinished);

        // until one in the morning, when the server would tell of the new day
        Pass(9 * 60);
        // Without the server, the new day has to be recognised from the clock.
        server.Mood = ServerMood.Gone;
        Extend();
        Assert.False(PowerPlay.IsFreeFinished);
        PowerPlay.FreePowerPlayActive();
        Assert.Equal(7, Minutes);

        void Extend()
        {
            TimedSalesHandler.Instance.GrantSale(Perk);
            Pass(121);
        }

        void Pass(int minutes)
        {
            // The clock jumps first, then the game runs a moment to notice what has ended.
            game.World.Epoch += TimeSpan.FromMinutes(minutes);
            game.Run(1.5f);
        }
    }

    [Fact]
    public void A_purchase_is_reported_with_whether_a_power_play_ran_before_it()
    {
        Join();
        Assert.False(RanBefore(SaleType.KSG_default_saletype));
        TimedSalesHandler.Instance.GrantSale(Perk);
        // The purchase that starts a power play doesn't count as made during one, but another sale
        // at that moment does.
        Assert.Equal((false, true), (RanBefore(Perk), RanBefore(SaleType.KSG_default_saletype)));
        TimedSalesHandler.Instance.GrantSale(Perk);
        Assert.True(RanBefore(Perk));
        // Two extensions make 240 minutes, so 300 outlast both.
        Skip(300);
        Assert.False(RanBefore(SaleType.KSG_default_saletype));

        // staff's reset leaves the day's free one
        TimedSalesHandler.Instance.GrantSale(Perk);
        TimedSalesHandler.Instance.QAHACK_resetAllLTO();
        Assert.Equal((false, false), (PowerPlay.IsInPowerPlay, PowerPlay.IsFreeFinished));

        static bool RanBefore(SaleType sale)
        {
            var facts = new Dictionary<string, object?>();
            LeaguesTracker.AddPowerPlay(new() { SaleType = sale }, facts);
            return (bool)facts["TS_LPP"]!;
        }
    }

    [Fact]
    public void Its_clock_saves_nothing_while_idle_and_still_runs_after_the_daily_goal_has_led_to_the_clubs()
    {
        Join();
        DAO.CollectFirstGuildReward();
        LeaguesFlow.ChallengeJoinClubButtonPressed();
        game.RunUntil(() => LeaguesUIMainManager.Instance is not null, "the clubs");
        game.Run(3);
        // Counted after three seconds, so that saves made on arrival aren't taken for saves of the
        // idle clock.
        var saves = Prefs.Store.SaveCount;
        game.Run(4);
        Assert.Equal(saves, Prefs.Store.SaveCount);

        PowerPlay.FreePowerPlayActive();
        game.World.Epoch += TimeSpan.FromMinutes(8);
        game.RunUntil(() => Find.One<LimitedTimeOfferWindow>() is not null, "the offer", seconds: 3);
    }

    [Fact]
    public void Minutes_that_come_without_a_club_wait_for_one_and_leave_the_free_play()
    {
        // Nothing counts down before Join: Minutes reads 0, yet after 300 minutes the granted ones
        // are whole, and the free 7 come on top: 120 + 30 + 7 = 157.
        TimedSalesHandler.Instance.GrantSale(Perk);
        PowerPlay.AdminPowerPlayActive(30);
        Skip(300);
        Restart();
        Assert.Equal(0, Minutes);
        Join();
        Restart();
        PowerPlay.FreePowerPlayActive();
        Assert.Equal(157, Minutes);
    }

    [Fact]
    public void The_free_play_of_a_video_waits_when_the_club_has_gone_meanwhile()
    {
        NotificationCenter.Post("OnFreePowerPlayWatched");
        Restart();
        Join();
        Restart();
        PowerPlay.FreePowerPlayActive();
        // 7 and not 14: the play owed for the video and the one asked for here make a single free
        // play.
        Assert.Equal((7, true), (Minutes, PowerPlay.IsInFreePowerPlay));
    }
}
