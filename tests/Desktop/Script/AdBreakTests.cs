using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>The ads that come by themselves, in the variant that has them after spins and idle minutes.</summary>
public sealed class AdBreakTests : IDisposable
{
    const string Showing = "InterstitialAdsManager.ShowingVideoOrInterstitial";

    /// <summary>
    /// xUnit makes a new instance of the class for every test, so each begins with an empty data
    /// folder, which Dispose removes.
    /// </summary>
    readonly TemporaryFolder place = new();

    public void Dispose() => place.Dispose();

    void Play(params string[] script)
    {
        using var run = new DriveRun(Paintings.Setup with { DataFolder = place.Path, Variant = "other" }, Beginning.OfGame);
        // the way into the machine orders the first ad
        run.Play(["wait OnLobbyLoadingComplete 20", "set player.level 20", "ads normal", "enter Knight", "rest", .. script]);
        run.AssertPassed();
    }

    /// <summary>
    /// From 99 the next spin makes the ad due. While it is open the one spin is counted but not
    /// finished; after closing, the free spins follow, so TotalSpins passes 1 while PaidSpins stays
    /// at 1.
    /// </summary>
    [Fact]
    public void An_ad_before_free_spins_holds_the_paid_spin_until_it_is_closed() => Play(
        "set InterstitialAdsManager.spinsCount 99", "force free-spins", "click SpinButton", "sleep 20",
        $"expect {Showing}", "expect ReelsManager.spinState != Idle", "expect PlayStatistics.Current.TotalSpins == 1",
        "click StandInClose", "rest", "expect PlayStatistics.Current.PaidSpins == 1", "expect PlayStatistics.Current.TotalSpins > 1", "expect player.AdsCount == 1");

    /// <summary>
    /// With no ad to be had, auto spin goes on to a second paid spin although the count is past its
    /// mark. As soon as ads can be loaded one shows, auto spin is off and the count starts again at
    /// 0.
    /// </summary>
    [Fact]
    public void Auto_spin_ends_for_an_ad_that_comes_and_not_for_one_that_is_missing() => Play(
        "ads none", "set InterstitialAdsManager.spinsCount 99", "force loss", "hold SpinButton 2.2", "until PlayStatistics.Current.PaidSpins == 2",
        "ads normal", $"until {Showing}", "expect ButtonAutoSpin.autoSpinActive == false", "expect InterstitialAdsManager.spinsCount == 0");

    /// <summary>
    /// The ad becomes available while the spin is still running and the count is full, yet the
    /// offer of free spins must stay undisturbed. It comes with the next paid spin after they are
    /// played.
    /// </summary>
    [Fact]
    public void An_ad_that_was_late_for_a_spin_waits_for_the_free_spins_that_it_has_won() => Play(
        "enter WaysOne", "ads none", "force free-spins", "click SpinButton", "sleep 1", "ads normal", "set InterstitialAdsManager.spinsCount 100",
        "wait OnSpinEnded", "sleep 1", "expect FreeSpinUI.status == WaitingForUserToStartFreespins", $"expect {Showing} == false",
        "play-on", "force loss", "click SpinButton", $"until {Showing}");

    /// <summary>
    /// The huge trigger amount makes the challenge appear after one spin. Its clock runs from the
    /// click on the start button, and a full count must then bring nothing.
    /// </summary>
    [Fact]
    public void No_ad_comes_while_the_clock_of_a_timed_challenge_runs() => Play(
        "set RoroVazezorChallengeController.Rule.accumulatedTrigger 1000000000000000", "force loss", "click SpinButton", "until RoroVazezorChallenge.Running", "sleep 1",
        "click lockBetAndStartButton", "set InterstitialAdsManager.spinsCount 100", "force loss", "click SpinButton", "wait OnSpinEnded", "sleep 1",
        "expect RoroVazezorChallengeController.IsRunning", $"expect {Showing} == false");

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(1680, 720)]
    public void Under_the_banner_every_control_can_be_tapped_and_afterwards_all_is_back_in_its_place(int width, int height)
    {
        // NoAdsButton is left out because it is expected along with the banner and would make the
        // lists before and during it unequal.
        static List<Tap> Controls() => Taps.All().FindAll(tap => tap.Target.GetAbove<GameControlUI>() is not null && tap.Target.Name != "NoAdsButton");
        using var run = new DriveRun(Paintings.Setup with { DataFolder = place.Path }, Beginning.OfGame, width, height);
        run.Play(["wait OnLobbyLoadingComplete 20", "set player.level 20", "enter Knight", "rest", "sleep 3", "ads normal"]);
        var before = Controls();

        AdsUIController.Instance!.ResumeBanner();
        run.Play(["sleep 3", "expect-shown StandInBanner", "expect-shown NoAdsButton"]);
        // The same targets in the same order, but not the same taps: the controls have moved and
        // none was lost under the banner.
        Assert.Equal(before.Select(tap => tap.Target), Controls().Select(tap => tap.Target));
        Assert.NotEqual(before, Controls());

        AdsUIController.Instance.HideBanner();
        run.Play(["sleep 1"]);
        // Zip pairs the taps by their order, which the comparison of targets has shown to be
        // stable. A rest of up to one unit is allowed.
        Assert.All(before.Zip(Controls()), pair => Assert.InRange((pair.First.At - pair.Second.At).Length(), 0, 1));
        run.AssertPassed();
    }

    [Fact]
    public void An_offer_of_a_video_comes_back_when_there_was_no_connection()
    {
        using var run = new DriveRun(Paintings.Setup with { DataFolder = place.Path }, Beginning.OfGame);
        run.Play(["wait OnLobbyLoadingComplete 20", "set player.level 20", "rest", "set player.credits 1000"]);
        BonusVideoController.Instance!.OpenWatchVideoPopup(VideoAdEntryPoint.Rewarded_Ad_Bonus_Menu_Button);
        run.Play(["sleep 1"]);

        Network.IsReachable = false;
        run.Play(["click WatchVideoButton", "sleep 1", "expect NoConnectionPopup.DescriptionLabel.text == \"No Internet Connection\"", "click TryAgainButton", "sleep 1"]);
        Network.IsReachable = true;
        // The reward is 5,000,000 on top of the 1,000 that were set, so it is paid once in spite
        // of the failed first try.
        run.Play(["click WatchVideoButton", "wait OnVideoResponse 7", "sleep 1", "click collectButton", "expect player.credits == 5001000"]);
        run.AssertPassed();
    }

    /// <summary>
    /// Six minutes pass with the store open and bring no ad, then six more at the machine do. Key
    /// 27 closes the store and later the ad, without leaving the machine.
    /// </summary>
    [Fact]
    public void Minutes_in_the_store_do_not_count_as_idle() => Play(
        "click BuyButton", "sleep 6", "skip 6m", "sleep 6", "key 27", "sleep 2", "rest", "sleep 6", "expect player.AdsCount == 0",
        "skip 6m", "sleep 6", $"expect {Showing}", "key 27", "sleep 1", $"expect {Showing} == false", "expect GameLevelLoadLogic.InGame");

    [Fact]
    public void Who_goes_into_a_machine_after_idle_minutes_meets_one_ad_and_not_two()
    {
        using var run = new DriveRun(Paintings.Setup with { DataFolder = place.Path, Variant = "other" }, Beginning.OfGame);
        run.Play(["wait OnLobbyLoadingComplete 20", "set player.level 20", "ads normal", "rest"]);
        // The next multiple of 300 frames: from frame 1234 it is (4 + 1) * 300 = 1500. The click
        // then comes after frame 1480, so that entering the machine and the look at the idle time
        // fall close together, where two ads could meet.
        var nextLook = (Time.Frame / 300 + 1) * 300;
        run.Play(["skip 6m", $"until Time.Frame > {nextLook - 20}", "click MachineDisplayRoot_Knight", $"until {Showing}", "click StandInClose", "sleep 2", "expect GameLevelLoadLogic.InGame", "expect player.AdsCount == 1"]);
        run.AssertPassed();
    }
}
