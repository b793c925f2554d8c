/*
 * Checks how credits and experience reach the player's record and how PlayerScore turns experience
 * into levels, shows the bar and marks a new bet. The tests work on a bare World without a lobby,
 * and Ear counts the messages that displays would receive. AddExp caps and multiplies a gain, and
 * CheckForLevelUp takes the level from what has gathered. Displays follow later, so Play lets time
 * pass before they are compared.
 */
namespace Brightwin.Tests;

public sealed class PlayerScoreTests : IDisposable
{
    /// <summary>
    /// Stands first because field initializers run in their order, and App.Player is read right
    /// after it.
    /// </summary>
    readonly World world = new();
    readonly Player player = App.Player;
    readonly PlayerScore score;
    readonly Ear ear;

    public PlayerScoreTests()
    {
        player.Load();
        score = new SceneObject("score").Add<PlayerScore>();
        ear = new SceneObject("ear").Add<Ear>();
        // The ear listens after this first step, so messages from starting up aren't counted.
        world.Step();
        NotificationCenter.Observe(ear, "UpdatePlayerStats", "OnLevelUp");
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// NotificationCenter finds these methods by the names of the messages, so they can't be
    /// renamed on their own.
    /// </summary>
    sealed class Ear : Component
    {
        public int Updates { get; set; }

        public List<int> Levels { get; } = [];

        void UpdatePlayerStats() => Updates++;

        void OnLevelUp() => Levels.Add(App.Player.level);
    }

    void Play(float seconds)
    {
        // Goes in steps of a tenth of a second, as a single long step would skip what happens in
        // between.
        for (; seconds > 0; seconds -= 0.1f) world.Step(0.1f);
    }

    [Fact]
    public void Credits_reach_the_record_at_once_and_the_displays_after_the_delay()
    {
        // The record changes at once. Displays keep 600 and hear nothing until the half second is
        // over.
        Wallet.Pay(50, "Reel", showIn: 0.5f);
        Assert.Equal((650m, 600m, 0), (player.credits, Wallet.displayCredits, ear.Updates));
        Play(0.7f);
        Assert.Equal(1, ear.Updates);

        // Taking more than there is leaves 0, not a debt, and is announced without delay.
        Wallet.Take(9_000, "DoubleUp");
        Assert.Equal((0m, 2), (player.credits, ear.Updates));
    }

    /// <summary>
    /// At level 9 a gain is cut to 380.25 first and doubled afterwards, to 760.5. The doubled spin
    /// is used up. The amounts are doubles because attributes can't hold decimals.
    /// </summary>
    [Theory]
    [InlineData(1_000, 0, 380.25)]
    [InlineData(1_000, 1, 760.5)]
    [InlineData(30, 1, 60)]
    public void Experience_is_capped_then_boosted(int gain, int doubled, double added)
    {
        Economy.setLevel(9);
        Game.double_xp_spins = doubled;
        score.AddExp(gain);
        Assert.Equal(((decimal)added, 0), (player.experience, Game.double_xp_spins));
    }

    [Fact]
    public void A_happy_hour_boosts_only_what_it_names()
    {
        Economy.setLevel(50);
        SpecialsManager.currentHappyHour = new() { ["id"] = "3x_xp" };
        score.AddExp(10);
        // The 5 in this name is no multiplier of experience: 3 * 10 + 10 = 40.
        SpecialsManager.currentHappyHour = new() { ["id"] = "5_extra_spins" };
        score.AddExp(10);
        Assert.Equal(40, App.Player.experience);
    }

    [Fact]
    public void A_collected_bonus_lets_as_much_experience_count_twice()
    {
        Economy.setLevel(50);
        var credits = App.Player.credits;
        NotificationCenter.Post("OnCollectMegaBonus", null, new() { ["amount"] = 50 });
        // The bonus of 50 lets 50 points count twice. These 30 give 60 and leave 20; the next 100
        // give 100 + 20, which makes 180.
        score.AddExp(30);
        Assert.Equal((credits + 50, 60m, 20m), (App.Player.credits, App.Player.experience, RestedExperience.restedExp));
        score.AddExp(100);
        Assert.Equal((180m, 0m), (App.Player.experience, RestedExperience.restedExp));
    }

    /// <summary>
    /// The balance is first brought between least and most, then the share is taken and cut down to
    /// two leading digits. 1 percent of 12,345,678 gives 120,000; 9,999 gives 99; a balance of 5 is
    /// raised to 10,000 and gives 100.
    /// </summary>
    [Theory]
    [InlineData(12_345_678, 0, 1e9, 120_000)]
    [InlineData(12_345_678, 0, 9_999, 99)]
    [InlineData(5, 10_000, 1e9, 100)]
    public void A_share_of_the_balance_is_a_bet_of_two_digits(int credits, int least, double most, int bet)
    {
        App.Player.credits = credits;
        SlotMachine.Current.lineLevelSelection = 1;
        Assert.Equal(bet, Economy.GetBetFromPercentage(0.01m, least, (decimal)most));
    }

    [Fact]
    public void One_check_gains_one_level_and_keeps_the_surplus()
    {
        var shine = score.newBetShine = new("shine");
        score.ClearNewBetAvailable();
        // Level 1 needs 100: 99 does nothing, and 130 leaves 30.
        player.experience = 99;
        score.CheckForLevelUp();
        Assert.Empty(ear.Levels);

        player.experience = 130;
        score.CheckForLevelUp();
        Assert.Equal((2, 30m, false, "2"), (player.level, player.experience, shine.Active, Prefs.GetInt("player_level").ToString()));

        // Even a million gains a single level, and the surplus is cut to 499.
        player.experience = 1_000_000;
        score.CheckForLevelUp();
        Assert.Equal((3, 499m, true), (player.level, player.experience, shine.Active));
        Assert.Equal([2, 3], ear.Levels);

        // spins that are given to the player have a bet of their own, which is no answer
        NotificationCenter.Post("OnBetSelectionChange");
        Assert.True(shine.Active);
        // A bet chosen by the player ends the shine, which the bare message above did not.
        SlotsEngine.Instance.SetBetLevel(SlotsEngine.SelectedBet + 1, true);
        Assert.False(shine.Active);
    }

    [Fact]
    public void The_bar_fills_within_about_a_second()
    {
        var screen = new SceneObject("screen").Add<GameControlUI>();
        screen.expLabel = new SceneObject("percent").Add<Label>();
        screen.levelLabel = new SceneObject("level").Add<Label>();
        screen.expSlider = new SceneObject("slider").Add<Slider>();
        // Starts the bar's delayed move. The experience set afterwards is the goal it runs to, 50
        // of 100.
        score.AddExp(1);
        player.experience = 50;
        Play(0.5f);
        // a reply of the server takes nothing ahead
        NotificationCenter.Post(News.OnDataReady);
        Assert.Equal(0, screen.expSlider.value);
        Play(0.8f);
        NotificationCenter.Post(News.OnDataReady);
        // Between start and goal: the server's message must not make the bar jump to its end.
        Assert.InRange(screen.expSlider.value, 0.1f, 0.45f);
        Play(0.8f);
        Assert.Equal((0.5f, "50%", "1"), (screen.expSlider.value, screen.expLabel.text, screen.levelLabel.text));
    }
}
