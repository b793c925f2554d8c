/*
 * Checks what a Player keeps from one start of the game to the next, and the small money rules of
 * the record. Start opens a world on the test's folder, loads the player, runs the given steps and
 * closes the world, so a second Start in the same test is a restart that knows only what was
 * stored. Several tests write raw settings in one start and read them through Player in the next.
 * The values that go with the player, such as the bonus wheel, donations and play statistics, are
 * reached through the Current of their own records.
 */
namespace Brightwin.Tests;

public sealed class PlayerTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// The player is returned after its world is closed, so that a later start can be compared with
    /// it; it should only be read then.
    /// </summary>
    Player Start(Action<Player> play)
    {
        using var world = new World(folder);
        var player = App.Player;
        player.Load();
        play(player);
        return player;
    }

    [Fact]
    public void A_new_player_is_stored_at_once_and_comes_back_the_same()
    {
        var first = Start(player =>
        {
            // A blank id and the link code "000000" stand for a player whom no server has
            // registered yet.
            Assert.Equal((600m, 1, " ", "000000", 102, 3), (player.credits, player.level, player.id, player.linkCode, player.Properties.keys, player.vip_econ));
            Assert.True(BonusWheelRecord.Current.next_wheel_spin <= DateTimeCheat.UtcNow);
        });
        Start(player =>
        {
            // The first start never calls a save, so Load itself must have stored the new uuid and
            // bucket.
            Assert.Equal((first.uuid, first.playerBucket, 600m, " "), (player.uuid, player.playerBucket, player.credits, player.id));
            Assert.InRange(player.TimeSinceLastLogin, TimeSpan.Zero, TimeSpan.FromMinutes(1));
        });
    }

    [Fact]
    public void Full_soft_and_partial_saves_write_their_share()
    {
        Start(player =>
        {
            player.credits = 12.5m;
            player.PLAYER_STATS["x"] = 1.25m;
            player.Properties.powerups["pu2x"] = 3;
            player.Properties.favorite_machines.Add("Knight");
            DonationRecord.Current.totalDonationsSent = 7;
            player.SaveState(true);
            // The text under player_credits is rounded to 13, yet the next start finds 12.5, so
            // the exact balance is stored as well.
            Assert.Equal("13", Prefs.GetString("player_credits"));
            player.SoftSave();
            // These two change after the last save of the player. Prefs.Save writes only what has
            // already been put into Prefs, so the next start finds both at 0.
            PlayStatistics.Current.TotalSpins = 5;
            player.LifetimePlays = 5;
            Prefs.Save();
        });
        Start(player =>
        {
            Assert.Equal((12.5m, 1.25m, 3, 7m), (player.credits, player.PLAYER_STATS["x"], player.Properties.GetPowerupQuantity("pu2x"), DonationRecord.Current.totalDonationsSent));
            Assert.Equal(["Knight"], player.Properties.favorite_machines);
            Assert.Equal((0m, 0), (PlayStatistics.Current.TotalSpins, player.LifetimePlays));
            PlayStatistics.Current.TotalSpins = 5;
            player.LifetimePlays = 5;
            player.SaveState(false);
            // SaveState(false) stores the lifetime plays but leaves the play statistics out, whose
            // key is still empty.
            Assert.Equal(("", 5), (Prefs.GetString("pp_total_spins"), Prefs.GetInt("player_lifetime_plays")));
        });
    }

    [Fact]
    public void Old_and_broken_values_never_stop_the_start()
    {
        Start(_ =>
        {
            // Credits and experience are planted as whole numbers, where Player now stores text;
            // the rest is broken JSON, unreadable dates and a level below 1.
            Prefs.SetInt("player_credits", 500);
            Prefs.SetInt("player_experience", 40);
            Prefs.SetString("player_stats", "[1");
            Prefs.SetString("player_created_at", "yesterday");
            Prefs.SetString("player_next_wheel_spin", "soon");
            Prefs.SetString("player_link_code", "123456");
            Prefs.SetString("pp_received_donation", "true");
            Prefs.SetInt("player_level", -3);
            Prefs.Save();
        });
        Start(player =>
        {
            Assert.Equal((500m, 40m, 1, "123456", true), (player.credits, player.experience, player.level, player.linkCode, DonationRecord.Current.ReceivedNewbDonation));
            Assert.Empty(player.PLAYER_STATS);
            // An unreadable time for the next spin is replaced by four hours after the last one.
            Assert.Equal(TimeSpan.FromHours(4), BonusWheelRecord.Current.next_wheel_spin - BonusWheelRecord.Current.last_wheel_spin);
            // Loading takes the link code over into the player and removes it from the plain
            // settings.
            Assert.False(Prefs.HasKey("player_link_code"));
            // An unreadable date of creation becomes about one day ago; the range leaves an hour
            // on either side.
            Assert.InRange(DateTimeCheat.UtcNow - player.created_at, TimeSpan.FromHours(23), TimeSpan.FromHours(25));
            Prefs.SetString("player_credits", "1234,5");
            Prefs.Save();
        });
        // A balance with a decimal comma is cut at the comma: "1234,5" becomes 1234.
        Start(player => Assert.Equal(1234m, player.credits));
    }

    [Fact]
    public void A_player_of_an_earlier_version_keeps_what_was_stored()
    {
        const string stored = """
            {
            "player_client_created": 1, "player_id": "528974826", "player_credits": "7580632238", "player_level": 2, "player_total_purchased": 4.99,
            "player_created_at": "06/01/2026 12:00:00", "player_machine_totals": "{\"Knight\":6205132238}", "player_best_balance": "7705632238.000000",
            "pp_credits_purchas": "275000000",
            "player_wheel_spins": 5, "player_last_wheel_spin": "06/01/2026 08:00:00", "player_next_wheel_spin": "06/01/2026 12:00:00", "second_jackpot": 2,
            "wheel_free_spin": 1,
            "player_profile_name": "John S.", "player_profile_avatar_id": 30, "player_profile_location": "Leeds, UK", "player_offline_fb_id": "129974964522276",
            "player_apple_user_id": "apple-1", "profile_use_fb": "True",
            "pp_total_spins": "18", "pp_paid_spins": "11", "pp_total_spent": "1375000000", "pp_average_normalized_bet": "0.0283530954547031692111163258",
            "pp_total_won": "6205132238", "player_biggest_win": "3795132238", "pp_freespin_won": "1660000000", "pp_big_wins": "2", "pp_freespin_feature_hits": "1",
            "pp_jackpot_wins": "1", "pp_total_luck_taps": "3", "pp_total_nrng_times": 5,
            "pp_tournaments_wins": "6", "pp_total_videos_watched": 4, "pp_total_multWheel_Spins": 8, "pp_total_multWheel_Wins": "9",
            "pp_num_donations_collected": "7", "pp_received_donation": "True"
            }
            """;
        var file = Path.Combine(folder, "settings.json");
        File.WriteAllText(file, stored);
        Start(player =>
        {
            // Each record must be touched while the old settings still stand, since SaveState can
            // write only what is already in memory once DeleteAll has emptied them.
            _ = (BonusWheelRecord.Current, OwnProfileRecord.Current, PlayStatistics.Current);
            _ = (TournamentForm.Current, VideoCoins.Current, MultiplierWheelRecord.Current, DonationRecord.Current);
            // only what was read is written again
            Prefs.DeleteAll();
            player.SaveState(true);
            Prefs.Save();
        });
        var kept = Values(File.ReadAllText(file));
        // Values must match in type as well as content, so a number that comes back as text fails.
        // Keys that are new in the written settings are not looked at.
        Assert.All(Values(stored), value => Assert.Equal(value.Value, kept.GetValueOrDefault(value.Key)));

        static Dictionary<string, object?> Values(string json) => (Dictionary<string, object?>)Json.Deserialize(json)!;
    }

    [Fact]
    public void The_balance_never_falls_below_zero_and_gains_are_counted_by_source() => Start(player =>
    {
        player.Properties.CreditsPurchased = 100;
        player.AddCredits(-1000, "Reel");
        // Taking 1000 from 600 stops at 0, remembers 600 as the previous balance and also brings
        // the 100 purchased credits down to 0. A loss adds nothing to the free credits.
        Assert.Equal((0m, 600m, 0m, 0m), (player.credits, player.prevBalance, player.Properties.CreditsPurchased, player.TotalFreeCreditsCollected));

        var heard = new HeardEvents("Free Credits");
        player.AddCredits(50, "TournamentJackpotReward");
        player.AddCredits(30, "DailyGoals");
        // The balance starts from 0 here, so the gains of 50 and 30 make 80 both for the free
        // credits and for the best balance.
        Assert.Equal((50m, 0m, 80m, 80m), (player.total_tournaments, player.total_daily_goals, player.TotalFreeCreditsCollected, player.Properties.best_balance));
        // Two free gains raise only one "Free Credits" event.
        Assert.Single(heard.Stash);
        Assert.Equal(40m, player.AverageDailyFreeCredits);
    });

    [Fact]
    public void Small_rules_of_the_record() => Start(player =>
    {
        player.LastItemPrice = 2;
        // With no purchases listed yet, the price of the last item serves as the average.
        Assert.Equal((0m, 2f), (player.AvgBetNew, player.lastThreePurchaseAvg));
        // Only the last three prices count: 100 drops out, and 1, 2 and 3 average 2.
        foreach (var price in new[] { 100f, 1, 2, 3 }) player.AddToLastThreePurchases(price);
        Assert.Equal(2f, player.lastThreePurchaseAvg);

        var played = PlayStatistics.Current;
        (played.PaidSpins, played.TotalSpent) = (3, 100);
        // 100 over 3 paid spins is 33.33..., rounded to one decimal.
        Assert.Equal(33.3m, played.AverageBet);

        var properties = player.Properties;
        properties.favorite_machines.AddRange(["Knight", "fg_info_displayed"]);
        properties.RemoveFavoriteMachine("Knight");
        // Removing the last real machine also clears the "fg_info_displayed" mark, which is kept
        // in the same list.
        Assert.Empty(properties.favorite_machines);
        properties.AddPowerUps(5);
        Assert.Equal(5, properties.GetPowerupTotalQuantity());

        Prefs.SetFloat("totalwon_Knight", 70);
        properties.MachineTotals["Agora"] = 5;
        properties.MoveMachineTotals(["Knight", "Agora"]);
        // The second call must not add the old setting again: Knight stays at 70 instead of
        // reaching 140.
        properties.MoveMachineTotals(["Knight", "Agora"]);
        Assert.Equal((70m, 2), (properties.MachineTotals["Knight"], properties.MachineTotals.Count));
    });

    [Fact]
    public void A_game_that_has_grown_scales_an_old_balance_once() => Start(player =>
    {
        player.credits = 700;
        // The keys property holds the economy version the balance belongs to, 102 for a new
        // player. The first upgrade multiplies 700 by 10 and sets 103; the second finds the
        // versions equal and does nothing.
        GameVariant.Current = new() { economyVersion = 103, economyScale = 10 };
        player.Properties.UpgradePlayerEconVersion(player);
        player.Properties.UpgradePlayerEconVersion(player);
        Assert.Equal((7_000m, 103), (player.credits, player.Properties.keys));
    });

    [Fact]
    public void Chests_are_empty_while_the_first_one_is() => Start(player =>
    {
        Prefs.SetString("treasure_chest_values", "[0,5,5]");
        Prefs.SetString("treasure_chest_states", "[1,1]");
        // A first chest of 0 makes the whole stored set count as empty, states included, although
        // the other two hold 5.
        Assert.Equal((0, 0), (DailyTreasure.Current.chest_values.Sum(), DailyTreasure.Current.chest_states.Sum()));
        DailyTreasure.Current.SaveTreasures(default, 2, [3, 5], [1]);
        // Shorter lists are filled up with zeros to nine chests.
        Assert.Equal([3, 5, 0, 0, 0, 0, 0, 0, 0], DailyTreasure.Current.chest_values);
        Assert.Equal([1, 0, 0, 0, 0, 0, 0, 0, 0], DailyTreasure.Current.chest_states);
    });

    [Fact]
    public void On_the_makers_own_devices_the_latest_gains_are_traced()
    {
        Directory.CreateDirectory(Path.Combine(folder, "data"));
        File.WriteAllText(Path.Combine(folder, "data", "Company_Devices.xml"), """<CompanyDeviceList><deviceIds id="other"/><deviceIds id="mine"/><allowedAddresses id=""/></CompanyDeviceList>""");
        Start(player =>
        {
            // it tells no network address, and the list has a blank one
            Resources.Folder = ContentFolder.At(folder);
            Assert.Empty(Gains(player, 3));
        });
        Start(player =>
        {
            Prefs.SetString("device_id", "mine");
            Resources.Folder = ContentFolder.At(folder);
            var gains = Gains(player, 31);
            // Only the latest 30 gains are kept. Of 1,001 to 1,031 the first is pushed out, so the
            // list begins with 1,002.
            Assert.Equal(30, gains.Count);
            Assert.Equal("<color=#aaaaaa>+ 1,002 : Spin <color=#FFD700>[Reel]</color></color>", gains.First());
        });

        static IReadOnlyCollection<string> Gains(Player player, int count)
        {
            for (var i = 1; i <= count; i++) ReelPays(player, 1_000 + i);
            return player.DebugTracedCreditGains;
        }

        static void ReelPays(Player player, decimal amount) => player.AddCredits(amount, "Reel");
    }
}
