/*
 * Checks the sources of luck outside a single machine: sessions, lucky days, boosted spins, app
 * updates, and the bad luck of players who don't buy. Their state sits in static classes and in
 * the preferences, and the world made for each test supplies a clock, so days pass by assigning to
 * now. A typical test sets state or clock, calls the load or spin method that looks at the time,
 * and reads a counter such as SlotsRNGGod.boostedSpins.
 */
namespace Brightwin.Tests;

public sealed class PlayerLuckTests : IDisposable
{
    readonly World world = new();

    public PlayerLuckTests() => now = new(2030, 5, 1, 12, 0, 0, DateTimeKind.Utc);

    DateTime now
    {
        get => world.UtcNow;
        set => world.Epoch = value;
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_new_session_begins_four_hours_after_the_last()
    {
        PlayerEngagement.setPlayerSession();
        Assert.Equal(0, PlayerEngagement.earlySessionSpins);
        now = now.AddMinutes(239);
        PlayerEngagement.setPlayerSession();
        Assert.Equal(0, PlayerEngagement.earlySessionSpins);
        now = now.AddMinutes(1);
        PlayerEngagement.setPlayerSession();
        // The 240 minutes are counted from the first call: the one at 239 didn't restart them, or
        // a minute later would be too soon.
        Assert.Equal((20, 1), (PlayerEngagement.earlySessionSpins, PlayerEngagement.engagementRating));
    }

    [Theory]
    [InlineData(5, 120)]
    [InlineData(4, 5)]
    [InlineData(120, 121)]
    public void A_session_that_evens_the_rating_fills_it(int rating, int after)
    {
        PlayerEngagement.loadPlayerEngagement();
        Prefs.SetInt("player_engagement_rating", rating);
        PlayerEngagement.incrementEngagement(1);
        // 5 + 1 makes 6, which jumps to 120, while 4 + 1 = 5 and 120 + 1 = 121 stay plain sums.
        // The result is stored at once.
        Assert.Equal((after, after), (PlayerEngagement.engagementRating, Prefs.GetInt("player_engagement_rating")));

        now = now.AddDays(2.5);
        PlayerEngagement.loadPlayerEngagement();
        Assert.Equal((0, 2), (PlayerEngagement.engagementRating, PlayerEngagement.incentiveDay));
    }

    [Fact]
    public void Desire_spins_earn_boosted_ones()
    {
        PlayerEngagement.earlySessionDesireSpins = 80;
        var chances = new List<int>();

        for (var spin = 0; spin < 81; spin++)
        {
            chances.Add(PlayerEngagement.earlySessionDesireChance());
            SlotsRNGGod.SpinStart(SpinType.FREESPIN);
            SlotsRNGGod.SpinStart(SpinType.NORMAL);
        }

        // The steps last 15 + 20 + 20 + 25 = 80 normal spins, and free spins use up none. Read as
        // percentages they make 3 + 12 + 7 + 3.75, about 26 boosted spins, which lies well inside
        // the range below.
        Assert.Equal([(20, 15), (60, 20), (35, 20), (15, 25), (0, 1)], chances.CountBy(chance => chance).Select(pair => (pair.Key, pair.Value)));
        Assert.InRange(SlotsRNGGod.boostedSpins, 10, 45);
    }

    [Theory]
    [InlineData(16, false, 32)]
    [InlineData(16, true, 8)]
    [InlineData(5, true, 4)]
    public void A_purchase_on_a_lucky_day_brings_the_next_one_nearer(int chance, bool purchase, int next)
    {
        LuckyDay.debugMakeLuckyDay();
        Assert.Equal(100, LuckyDay.luckySpins);
        if (purchase) LuckyDay.luckyDayPurchaseMade();
        // Written after the purchase, so the halving at the end of the day shows that the purchase
        // is remembered until then. Without one, 16 doubles to 32; with one, 5 would halve to less
        // than 4 and comes out as 4.
        Prefs.SetInt("lucky_day_chance", chance);

        now = now.AddHours(24);
        LuckyDay.loadLuckyDay();
        Assert.True(LuckyDay.isLuckyDay);
        now = now.AddSeconds(1);
        LuckyDay.loadLuckyDay();
        Assert.Equal(next, Prefs.GetInt("lucky_day_chance"));
    }

    [Fact]
    public void Lucky_spins_come_after_boosted_ones_and_are_told_once()
    {
        LuckyDay.debugMakeLuckyDay();
        (SlotsRNGGod.boostedSpins, SlotsRNGGod.firstVisitSpins) = (5, 2);
        var heard = new HeardEvents("Lucky Day");

        for (var spin = 0; spin < 110; spin++)
        {
            SlotsRNGGod.SpinStart(SpinType.NORMAL);
            // 5 boosted and 100 lucky spins make 105, and the last of them, at index 104, isn't
            // ended and so is taken once more, which makes 106. The two first-visit spins run out
            // alongside and add nothing.
            Assert.Equal(spin < 106, SlotsRNGGod.TakeBoost(1));
            // one is left before its reels have stopped, and drawn anew
            if (spin != 104) SlotsRNGGod.SpinEnd();
        }

        Assert.Equal("3000", Assert.Single(heard.Stash).properties["Spent"]);
    }

    [Fact]
    public void A_first_visit_passes_with_dear_spins_too_but_helps_only_cheap_ones()
    {
        using var shipped = new World();
        GameVariant.Choose(GameVariant.Shipped);
        SlotsRNGGod.firstVisitSpins = 3;
        var dearest = Economy.initialCredits / 8;
        // The second spin is too dear to be helped but still uses up one of the three, so the
        // fourth gets nothing.
        Assert.Equal([true, false, true, false], new[] { dearest, dearest + 1, 1, 1 }.Select(SlotsRNGGod.TakeBoost));
    }

    [Fact]
    public void A_player_who_buys_nothing_meets_bad_luck_with_a_high_balance()
    {
        // The knobs must be in the preferences before the storage is initialised, and loaded
        // before the policy reads them. The lb of 2 goes with a limit of 40,000,000 credits below,
        // and the vlb of 0.1 has the same ratio to 2,000,000.
        Prefs.SetString("gameplay", """{"rng_deg":{"en":"True","lb":"2","vlb":0.1,"dtn":3,"c":"2"}}""");
        App.Storage = new("");
        App.Storage.initialize(new ModelTable(), new ModelTable { ["knobs"] = data => new KnobsModel(data) });
        SlotsRNGGod.loadKnobs();
        NonPayerPolicy.loadNPNRNG();
        Play(40_000_000);
        Assert.Equal((false, "in 0 / 3 days"), (NonPayerPolicy.npnrngInEffect(), NonPayerPolicy.Debug_GetNPNRNGStatus()));

        now = now.AddDays(3);
        Assert.Equal((true, 1), (Play(40_000_000), PlayStatistics.Current.TotalNRNGTimes));
        // One credit under the limit ends the bad luck, and a return to the limit doesn't revive
        // it until the 48 hours are over.
        Assert.False(Play(39_999_999));
        Assert.False(Play(40_000_000));
        Assert.Equal("in cycle, 48 hours", NonPayerPolicy.Debug_GetNPNRNGStatus());
        now = now.AddDays(2);
        Assert.True(Play(40_000_000));

        NonPayerPolicy.npnrngPurchaseMade();
        Assert.False(Play(40_000_000));

        Assert.Equal(0, SlotsRNGGod.boostedSpins);
        Play(1_999_999);
        // A second spin on the same day adds no further 30; one on the next day does.
        Play(1_999_999);
        Assert.Equal(30, SlotsRNGGod.boostedSpins);
        now = now.AddDays(1);
        Play(1_999_999);
        Assert.Equal(60, SlotsRNGGod.boostedSpins);

        static bool Play(decimal credits)
        {
            App.Player.credits = credits;
            SlotsRNGGod.SpinEnd();
            return NonPayerPolicy.npnrngRecentInEffect;
        }
    }

    [Fact]
    public void A_long_session_earns_boosted_spins()
    {
        LongSessions.debugLongSessEnable();
        LongSessions.longSessionSpinStart();
        now = now.AddMinutes(5.9);
        LongSessions.longSessionSpinStart();
        Assert.Equal(0, SlotsRNGGod.boostedSpins);

        // The debug timer shortens the wait, so 11 seconds are enough where 5.9 minutes were not.
        LongSessions.debugLongSessShortTimer();
        now = now.AddSeconds(11);
        LongSessions.longSessionSpinStart();
        Assert.InRange(SlotsRNGGod.boostedSpins, 12, 22);
        Assert.Equal(("cooldown 1:59", true), (LongSessions.longSessionTimerStr(), LongSessions.longSessionGained));
    }

    [Theory]
    [InlineData(6, 0)]
    [InlineData(7, 20)]
    public void A_returning_player_begins_a_session_once_per_start(int level, int spins)
    {
        Prefs.SetInt("player_client_created", 1);
        Prefs.SetInt("player_level", level);
        Prefs.SetString("player_last_session", StoredText.Of(now.AddDays(-1)));
        App.Player.Load();
        foreach (var callback in App.DataReady) callback();
        Assert.Equal(spins, PlayerEngagement.earlySessionSpins);

        // Cleared so that a second grant would show when the callbacks run again within the same
        // start.
        PlayerEngagement.earlySessionSpins = 0;
        now = now.AddDays(1);
        foreach (var callback in App.DataReady) callback();
        Assert.Equal(0, PlayerEngagement.earlySessionSpins);
    }

    [Fact]
    public void An_update_of_the_app_grants_spins_but_a_new_player_gets_none()
    {
        SlotsRNGGod.checkNewAppVersion();
        Assert.Equal(0, SlotsRNGGod.boostedSpins);
        SlotsRNGGod.debugSetNewAppVersion();
        SlotsRNGGod.checkNewAppVersion();
        Assert.Equal(30, SlotsRNGGod.boostedSpins);
    }

    [Fact]
    public void Whoever_starts_two_versions_in_turn_gets_the_spins_of_an_update_once()
    {
        for (var turn = 0; turn < 3; turn++)
        {
            // Putting the older version back makes each turn look like an update, so the grant
            // must be remembered apart from this key.
            Prefs.SetString("last_app_version", "0.9.0");
            SlotsRNGGod.checkNewAppVersion();
        }
        Assert.Equal(30, SlotsRNGGod.boostedSpins);
    }
}
