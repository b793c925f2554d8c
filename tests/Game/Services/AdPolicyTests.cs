/*
 * Checks when ads may be shown and how the ad_display settings are read. Receive stores a section
 * and lets the knobs read it again, after which the tests ask AdsManager. The clock stands at a
 * fixed noon and moves only when a test sets it, so that intervals come out exactly; the game runs
 * for a French player, as consent matters there.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class AdPolicyTests : IDisposable
{
    /// <summary>
    /// The smallest section that counts as sound: the reward is taken only if banner and
    /// interstitial settings come with it.
    /// </summary>
    const string Usual = """
        "video_ad_reward": "1500", "banner_ads": {"enabled": "true", "level": "1e0"}, "interstitial_ads": {"on_level": {"level": 1}}
        """;

    /// <summary>The reward that comes with the game.</summary>
    const int BuiltIn = 5_000_000;

    static readonly DateTime noon = new(2026, 4, 1, 12, 0, 0, DateTimeKind.Utc);

    readonly TestGame game = new(country: "FR");

    public AdPolicyTests() => game.World.Epoch = noon;

    static AdsManager Ads => AdsManager.Instance;

    public void Dispose() => game.Dispose();

    static void Receive(string members)
    {
        // The tripled braces put one real pair around the members, so callers pass only what goes
        // inside.
        Prefs.SetString("ad_display", $"{{{members}}}");
        Ads.Knobs.Read();
    }

    /// <summary>
    /// The reward must be text: the bare number 1500 and the text -5 both end at 0 with a
    /// complaint. If banner settings are missing, the built-in reward stays silently; if they lack
    /// a key, it stays with a complaint.
    /// </summary>
    [Theory]
    [InlineData("\"video_ad_reward\": \"1500\"", BuiltIn, "")]
    [InlineData(Usual, 1500, "")]
    [InlineData("\"video_ad_reward\": 1500, \"ac_gsb\": true", 0, "unable to parse video ad reward of 1500")]
    [InlineData("\"video_ad_reward\": \"-5\", \"ac_gsb\": true", 0, "unable to parse video ad reward of -5")]
    [InlineData("\"video_ad_reward\": \"1500\", \"banner_ads\": {\"enabled\": true}", BuiltIn, "Expected the key \"level\"")]
    public void The_reward_is_read_only_from_a_sound_section(string members, int reward, string complaint)
    {
        Receive(members);

        Assert.Equal(reward, AdsManager.GetVideoAdRewardValue);
        Assert.Contains(complaint, string.Concat(game.Troubles));
        // Every text contains the empty one, so the line above proves nothing for sound rows; this
        // one demands that they stay silent.
        Assert.Equal(complaint == "", !game.Troubles.Any());
    }

    [Fact]
    public void The_buttons_for_videos_show_although_other_keys_are_missing()
    {
        Receive("\"banner_ads\": {}, \"video_ads\": {\"fb_l\": \"true\", \"gsb_ver\": \"1\"}");
        Assert.Equal((true, GameVideoButton.BesideReels), (Ads.Knobs.lobbyVideoButton, Ads.Knobs.gameVideoButton));
        // This section names no videos, so the buttons must go back to off and not keep what was
        // read before.
        Receive(Usual);
        Assert.Equal((false, GameVideoButton.Nowhere), (Ads.Knobs.lobbyVideoButton, Ads.Knobs.gameVideoButton));
    }

    [Theory]
    [InlineData("null", true)]
    [InlineData("false", false)]
    public void The_video_after_the_store_is_switched_off_only_by_a_value(string value, bool isOffered)
    {
        Receive($$"""
            "video_ad_reward": "1500", "video_ads": {"enabled": true, "level": 1, "pay_enabled": true, "laps_days": 0, "popup": {"en": {{value}} } }
            """);
        Assert.Equal(isOffered, Ads.PostStoreVideoAdEnabled);
    }

    [Fact]
    public void Ads_at_scene_changes_keep_their_distance_and_spare_whom_an_award_has_freed()
    {
        Receive(Usual);
        Ads.Knobs.interstitialConfig.LastInterstitial = noon.AddDays(-1);
        bool AllowedAfter(int seconds)
        {
            game.World.Epoch = noon.AddSeconds(seconds);
            return Ads.InterstitialEnabled(InterstitialContext.OnLevelComplete);
        }

        // the last one after the clock was put back by a day
        Assert.Equal([true, false, true, false, true], new[] { 0, 59, 61, 100, -86_400 }.Select(AllowedAfter));
        Assert.False(Ads.InterstitialEnabled(InterstitialContext.OnSpinComplete));

        // The award stops ads at scene changes even long after the last one, but banners stay.
        game.Player.no_ads = 2;
        Assert.Equal((false, true), (AllowedAfter(1000), Ads.BannerEnabled()));
    }

    [Fact]
    public void Earned_hours_add_up_and_a_purchase_gives_a_calendar_month()
    {
        AdsManager.AdsWatched = 5;
        game.World.Epoch += TimeSpan.FromHours(14);
        AdsManager.AdsWatched = 5;
        // Five ads earn 24 hours and set the counter back to 0. The second day is added to the end
        // of the first, giving 48 hours; counted from the moment of watching it would be 38.
        Assert.Equal((0, noon.AddHours(48)), (AdsManager.AdsWatched, AdsManager.AdsCooldownEnd));

        // The purchase falls on May 1, so the month ends on June 1. Thirty days would end on May
        // 31, and the check one minute before the end would fail.
        game.Player.last_purchase = noon.AddMonths(1);
        game.World.Epoch = noon.AddMonths(2).AddMinutes(-1);
        Assert.False(AdsManager.AdsAllowed);
        game.World.Epoch = noon.AddMonths(2);
        Assert.True(AdsManager.AdsAllowed);
    }

    [Fact]
    public void The_ad_service_hears_of_consent_only_once_it_is_given()
    {
        game.Run(6);
        Assert.False(StandIn.Of<AdsStandIn>().HasConsent);

        game.Player.Properties.gdprConsent = true;
        // The property alone is not enough to rely on: it is set first, and the notice then passes
        // it on to the service.
        NotificationCenter.Post(GdprPopup.GDPRConsent);
        Assert.True(StandIn.Of<AdsStandIn>().HasConsent);
    }

    [Fact]
    public void Months_without_ads_add_to_those_that_run()
    {
        AdsManager.AddAdsWatchedFromVersionUpdate();
        AdsManager.AddAdsWatchedFromVersionUpdate();

        // The second month starts where the first ends; counted from now, both would end after
        // one.
        Assert.Equal((noon.AddMonths(2), false), (AdsManager.AdsCooldownEnd, AdsManager.AdsAllowed));
    }

    [Fact]
    public void The_score_of_a_non_buyer_is_written_only_by_the_staff()
    {
        var score = AdsNonBuyerScore.Instance;
        // Without HackEnabled the write is ignored and the score stays at its starting 100.
        score.Score = 500;
        Assert.Equal((100, false), (score.Score, score.ShowAnAd));

        score.Call(AdsNonBuyerScore.Actions.Tap_4_Credits_Locked);
        score.HackEnabled = true;
        score.Score += 51;
        // The action has brought the score to 150, and 51 more make 201, which is enough for an ad
        // where 100 was not.
        Assert.Equal((201, true), (score.Score, score.ShowAnAd));
    }
}
