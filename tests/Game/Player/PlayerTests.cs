namespace Brightwin.Tests;

public sealed class PlayerTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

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
            Assert.Equal((600m, 1, " ", "000000", 102, 3), (player.credits, player.level, player.id, player.linkCode, player.Properties.keys, player.vip_econ));
            Assert.True(player.Properties.next_wheel_spin <= DateTimeCheat.UtcNow);
        });
        Start(player =>
        {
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
            Assert.Equal("13", Prefs.GetString("player_credits"));
            player.SoftSave();
            player.Properties.TotalSpins = 5;
            player.LifetimePlays = 5;
            Prefs.Save();
        });
        Start(player =>
        {
            Assert.Equal((12.5m, 1.25m, 3, 7m), (player.credits, player.PLAYER_STATS["x"], player.Properties.GetPowerupQuantity("pu2x"), DonationRecord.Current.totalDonationsSent));
            Assert.Equal(["Knight"], player.Properties.favorite_machines);
            Assert.Equal((0m, 0), (player.Properties.TotalSpins, player.LifetimePlays));
            player.Properties.TotalSpins = 5;
            player.LifetimePlays = 5;
            player.SaveState(false);
            Assert.Equal(("0", 5), (Prefs.GetString("pp_total_spins"), Prefs.GetInt("player_lifetime_plays")));
        });
    }

    [Fact]
    public void Old_and_broken_values_never_stop_the_start()
    {
        Start(_ =>
        {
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
            Assert.Equal((500m, 40m, 1, "123456", true), (player.credits, player.experience, player.level, player.linkCode, player.Properties.ReceivedNewbDonation));
            Assert.Empty(player.PLAYER_STATS);
            Assert.Equal(TimeSpan.FromHours(4), player.Properties.next_wheel_spin - player.Properties.last_wheel_spin);
            Assert.False(Prefs.HasKey("player_link_code"));
            Assert.InRange(DateTimeCheat.UtcNow - player.created_at, TimeSpan.FromHours(23), TimeSpan.FromHours(25));
            Prefs.SetString("player_credits", "1234,5");
            Prefs.Save();
        });
        Start(player => Assert.Equal(1234m, player.credits));
    }

    [Fact]
    public void The_balance_never_falls_below_zero_and_gains_are_counted_by_source() => Start(player =>
    {
        player.Properties.CreditsPurchased = 100;
        player.AddCredits(-1000, "Reel");
        Assert.Equal((0m, 600m, 0m, 0m), (player.credits, player.prevBalance, player.Properties.CreditsPurchased, player.TotalFreeCreditsCollected));

        var heard = new HeardEvents("Free Credits");
        player.AddCredits(50, "TournamentJackpotReward");
        player.AddCredits(30, "DailyGoals");
        Assert.Equal((50m, 0m, 80m, 80m), (player.total_tournaments, player.total_daily_goals, player.TotalFreeCreditsCollected, player.Properties.best_balance));
        Assert.Single(heard.Stash);
        Assert.Equal(40m, player.AverageDailyFreeCredits);
    });

    [Fact]
    public void Small_rules_of_the_record() => Start(player =>
    {
        player.LastItemPrice = 2;
        Assert.Equal((0m, 2f), (player.AvgBetNew, player.lastThreePurchaseAvg));
        foreach (var price in new[] { 100f, 1, 2, 3 }) player.AddToLastThreePurchases(price);
        Assert.Equal(2f, player.lastThreePurchaseAvg);

        var properties = player.Properties;
        (properties.PaidSpins, properties.TotalSpent) = (3, 100);
        Assert.Equal(33.3m, properties.AverageBet);
        properties.favorite_machines.AddRange(["Knight", "fg_info_displayed"]);
        properties.RemoveFavoriteMachine("Knight");
        Assert.Empty(properties.favorite_machines);
        properties.AddPowerUps(5);
        Assert.Equal(5, properties.GetPowerupTotalQuantity());

        Prefs.SetFloat("totalwon_Knight", 70);
        properties.MachineTotals["Agora"] = 5;
        properties.MoveMachineTotals(["Knight", "Agora"]);
        properties.MoveMachineTotals(["Knight", "Agora"]);
        Assert.Equal((70m, 2), (properties.MachineTotals["Knight"], properties.MachineTotals.Count));
    });

    [Fact]
    public void A_game_that_has_grown_scales_an_old_balance_once() => Start(player =>
    {
        player.credits = 700;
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
        Assert.Equal((0, 0), (DailyTreasure.Current.chest_values.Sum(), DailyTreasure.Current.chest_states.Sum()));
        DailyTreasure.Current.SaveTreasures(default, 2, [3, 5], [1]);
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
