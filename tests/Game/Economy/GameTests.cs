/*
 * Checks the credit pack catalogue, the jackpot levels, the periodic sending of the player's
 * record and the notice that follows a scene load. The last two run a Game component in a World
 * and count notifications through an Ear, which the NotificationCenter calls by method name. Time
 * moves only when a test steps the world.
 */
namespace Brightwin.Tests;

public sealed class GameTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Its methods carry the names of the notifications they receive, so renaming one would silence
    /// the counter.
    /// </summary>
    sealed class Ear : Component
    {
        public int Failed { get; private set; }

        public int Scenes { get; private set; }

        void OnServerFailed() => Failed++;

        void OnCurrentSceneDetected() => Scenes++;
    }

    static Ear Listen(string name)
    {
        var ear = new SceneObject("ear").Add<Ear>();
        // The listener has to outlive the scene changes, or the second load would go uncounted.
        ear.Object.Keep();
        NotificationCenter.Observe(ear, name);
        return ear;
    }

    [Fact]
    public void Pack_sizes_follow_the_catalogue()
    {
        // Sizes are compared in millions, so 20 means 20,000,000 credits.
        Assert.Equal([20, 55, 120, 250, 650, 1400], new[]
        {
            CreditPacks.First, CreditPacks.UpTo(4.99f), CreditPacks.UpTo(9.99f),
            CreditPacks.UpTo(19.99f), CreditPacks.UpTo(49.99f), CreditPacks.UpTo(99.99f),
        }.Select(size => size / 1_000_000));
        Assert.Equal(3_000_000_000, PackagesManager.GetCreditsAmountByIndex(PackagesManager.CREDITS, 6));
        Assert.Equal(9.99f, PackagesManager.GetPackageById("id_credits3")?.Price);
        Assert.Null(PackagesManager.GetPackageById("id_credits10"));
    }

    [Theory]
    [InlineData(600, 0, 0, 1)]
    [InlineData(30_000_000, 0, 3, 1.3)]
    [InlineData(600_000_000, 0, 6, 1.6)]
    [InlineData(600_000_000, 2019, 8, 1.8)]
    public void The_jackpot_level_stops_at_the_first_unmet_demand(int credits, int vipPoints, int level, double multiplier)
    {
        App.Player.credits = credits;
        App.Player.VipPonts = vipPoints;
        Assert.Equal(((decimal)multiplier, level), (JackpotLevels.getJackpotLevelMultiplier, JackpotLevels.HighestJackpotLevelIndex));
        // Losing the credits drops the current level to 0, while the highest one reached stays
        // stored.
        App.Player.credits = 0;
        Assert.Equal((0, level), (JackpotLevels.CurrentJackpotLevelIndex, Prefs.GetInt("highest_jackpot_level")));
    }

    [Fact]
    public void Whoever_has_what_a_jackpot_level_names_has_the_level()
    {
        for (var level = 1; level < JackpotLevels.jackpotLevels.Count; level++)
        {
            // VIP level n starts at entry n - 1 of the list; level 0 has no entry and is given 0
            // points.
            var (vip, credits) = JackpotLevels.NeedsOf(level);
            (App.Player.credits, App.Player.VipPonts) = (credits, vip == 0 ? 0 : VipEconomy.LevelStarts(VipEconomy.currentVersion)[vip - 1]);
            Assert.True(JackpotLevels.CurrentJackpotLevelIndex >= level, $"VIP {vip} and {credits} credits should bring jackpot level {level}.");
        }
    }

    [Fact]
    public void The_record_is_sent_from_time_to_time_when_the_server_wishes_it()
    {
        var ear = Listen("OnServerFailed");
        new SceneObject("game").Add<Game>();
        // There is no server to answer, so each attempt to send ends in OnServerFailed and the
        // failures count the attempts.
        App.ApiRequester = new(TestBench.NoServer);
        App.Player.Load();

        void Play(int seconds)
        {
            // Four quarter-second steps make a second, and waiting after each lets a request
            // finish before the clock moves on.
            for (var i = 0; i < seconds * 4; i++)
            {
                world.Step(0.25f);
                OpenRequests.Wait();
            }
        }

        Play(70);
        Assert.Equal(0, ear.Failed);
        Prefs.SetString("gameplay", """{"server_flush_seconds":30}""");
        NotificationCenter.Post("OnDataReady");
        Play(40);
        // Two attempts in 40 seconds at an interval of 30 mean that the first one does not wait a
        // full interval.
        Assert.Equal(2, ear.Failed);
        Prefs.SetString("gameplay", "{}");
        NotificationCenter.Post("OnDataReady");
        Play(40);
        Assert.Equal(2, ear.Failed);

        // An interval that is not a number must count as no wish at all and send nothing.
        Prefs.SetString("gameplay", """{"server_flush_seconds":"NaN"}""");
        NotificationCenter.Post("OnDataReady");
        Play(40);
        Assert.Equal(2, ear.Failed);
    }

    [Fact]
    public void Every_loaded_scene_is_announced()
    {
        var ear = Listen(Game.SCENE_LOADED);
        var game = new SceneObject("game").Add<Game>();
        world.Scenes.Source = SceneObject.Store;
        world.Scenes.Load("a");
        world.Step();
        world.Scenes.Load("b");
        world.Step();
        Assert.Equal((2, true), (ear.Scenes, game.NewSceneNotifFlag));
    }
}
