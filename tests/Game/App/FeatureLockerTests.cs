/*
 * Checks when a feature opens by level and purchase, and how screen parts and tips follow. The
 * constructor makes one shared rule, for CLUBS from level 10, the whole list of the locker, and
 * tests change that rule in place. Reach sets the player's level and purchases and posts the
 * notifications on which the locker and its followers act. The tests then query FeatureLocker, the
 * visibility of objects or the random messages.
 */
using static Brightwin.FeatureLockerConfig;

namespace Brightwin.Tests;

public sealed class FeatureLockerTests : IDisposable
{
    const FeatureNames Feature = FeatureNames.CLUBS;

    readonly TestGame game = new();
    readonly FeatureLocker.LockedFeature rule = new() { featureNameEnum = Feature, unlockLevel = 10 };

    public FeatureLockerTests() => App.Configuration!.featureLockerConfig.featureList = [rule];

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The values are set before the notifications go out, so that listeners see the new state.
    /// Leaving out bought puts the purchases back to 0.
    /// </summary>
    void Reach(int level, float bought = 0)
    {
        (game.Player.level, game.Player.TotalPurchase) = (level, bought);
        NotificationCenter.Post("OnLevelUp");
        NotificationCenter.Post("OnPurchaseCompleted");
    }

    /// <summary>
    /// AND wants both the level of 10 and a purchase; OR is content with either. A locked feature
    /// may still be shown.
    /// </summary>
    [Theory]
    [InlineData(PurchaseRequiredLogic.AND, 12, 0, false)]
    [InlineData(PurchaseRequiredLogic.AND, 12, 5, true)]
    [InlineData(PurchaseRequiredLogic.AND, 3, 5, false)]
    [InlineData(PurchaseRequiredLogic.OR, 3, 5, true)]
    [InlineData(PurchaseRequiredLogic.OR, 3, 0, false)]
    public void Level_and_purchase_go_together(PurchaseRequiredLogic logic, int level, float bought, bool open)
    {
        (rule.purchaseLogic, rule.purchaseRequired) = (logic, true);

        Reach(level, bought);

        Assert.Equal(open, FeatureLocker.IsFeatureUnlocked(Feature));
        Assert.True(FeatureLocker.FeatureCanBeShown(Feature));
    }

    [Fact]
    public void An_open_feature_may_stay_open_but_not_where_it_is_not_offered()
    {
        rule.persistPreviouslyUnlocked = true;
        Reach(10);
        Assert.True(FeatureLocker.IsFeatureUnlocked(Feature));
        // Raised after the feature was open at 10; the player is now far below the level, yet it
        // stays open.
        rule.unlockLevel = 50;
        Assert.True(FeatureLocker.IsFeatureUnlocked(Feature));

        // The platform list outweighs what was opened before, and it hides the feature as well as
        // locking it.
        rule.lockedPlatformList = ["android"];
        Assert.False(FeatureLocker.IsFeatureUnlocked(Feature));
        Assert.False(FeatureLocker.FeatureCanBeShown(Feature));
    }

    [Fact]
    public void Asking_in_every_frame_makes_no_garbage()
    {
        // The first call stays outside the measurement, since it may allocate what later ones
        // reuse.
        FeatureLocker.IsFeatureUnlocked(Feature);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) _ = FeatureLocker.IsFeatureUnlocked(Feature) || FeatureLocker.FeatureCanBeShown(Feature);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void A_forced_level_stays()
    {
        Reach(4);
        Assert.False(FeatureLocker.IsFeatureUnlocked(Feature, 4));
        // The forced level of 4 takes the place of the rule's 10 and remains: the next call names
        // no level and is open for a player at 4. The unforced query has to come first for that
        // reason.
        Assert.True(FeatureLocker.IsFeatureUnlocked(Feature, 4, forceLevel: true));
        Assert.True(FeatureLocker.IsFeatureUnlocked("CLUBS"));
        // A known feature without a rule is closed, while a text that names no feature counts as
        // open.
        Assert.False(FeatureLocker.IsFeatureUnlocked(FeatureNames.ADS));
        Assert.True(FeatureLocker.IsFeatureUnlocked("no such feature"));
    }

    [Fact]
    public void Parts_of_screens_follow_their_feature()
    {
        FeatureCreeper Place(bool hidesInstead)
        {
            var thing = new SceneObject("thing");
            // Switched off while the component is added, so that it wakes with its fields already
            // set.
            thing.SetActive(false);
            var creeper = thing.Add<FeatureCreeper>();
            (creeper.featureName, creeper.hidesInstead) = (FeatureNames.CLUBS, hidesInstead);
            thing.SetActive(true);
            return creeper;
        }
        var (shown, hidden) = (Place(false), Place(true));
        game.Step();
        Assert.Equal((false, true), (shown.Object.Active, hidden.Object.Active));

        Reach(10);
        Assert.Equal((true, false), (shown.Object.Active, hidden.Object.Active));

        // Falling back below the level doesn't undo the change; parts that have followed an
        // opening stay as they are.
        Reach(1);
        Assert.Equal((true, false), (shown.Object.Active, hidden.Object.Active));
    }

    [Fact]
    public void Tips_call_only_to_what_is_open_and_still_to_be_done()
    {
        // Messages are drawn at random, so one draw proves nothing. Up to 500 are made, stopping
        // at the first match; a tip that is allowed is then all but sure to appear.
        static bool Comes(string tip, string figure = "", MessagesSet set = MessagesSet.Standard) =>
            Enumerable.Range(0, 500).Any(_ => RandomMessageSetting.GetRandomLocalizedMessage(false, set) == Localization.Localize(tip).Replace("{0}", figure));

        // The shared rule now guards the removal of ads, still from level 10, so the tip is absent
        // at 9 and present at 10.
        rule.featureNameEnum = FeatureNames.REMOVE_ADS;
        Reach(9);
        Assert.False(Comes("tired_of_ads2"));
        Assert.True(Comes("hint_multiplier_wheel2"));
        Reach(4);
        Assert.False(Comes("hint_multiplier_wheel2"));
        Reach(10);
        Assert.True(Comes("tired_of_ads2"));
        // Set without a notification: the tip must look at the purchases when it is drawn, and a
        // player who has paid no longer needs it.
        App.Player.TotalPurchase = 2;
        Assert.False(Comes("tired_of_ads2"));

        Assert.True(Comes("hint_three_hour_power"));
        (App.Player.NumPurchase, App.Player.last_purchase) = (1, DateTimeCheat.UtcNow);
        Assert.False(Comes("hint_three_hour_power"));

        // "your Club" and "Join a Club", to a player without one
        Assert.Equal((false, true), (Comes("hint_leagues_2", set: MessagesSet.Leagues), Comes("hint_leagues_5", set: MessagesSet.Leagues)));

        // the server names another price during the game
        StoreConfig.Current.ScratchCardPriceThreshold = 49.99f;
        // LowestPrice is read after the threshold changed, so the tip has to carry the new price.
        Assert.True(Comes("hint_free_scratch_card2", ScratchCardHandler.LowestPrice));
    }

    [Fact]
    public void What_has_opened_is_remembered_until_the_lobby()
    {
        // Starts below the level, so that reaching 10 is a change the locker can notice.
        Reach(4);
        GameLevelLoadLogic.LoadedLevel = "Generic_Game";
        Reach(10);
        Assert.Equal([Feature], FeatureLocker.Instance!.RecentlyUnlockedFeatures);

        GameLevelLoadLogic.LoadedLevel = "Generic_MainMenu";
        // In the lobby, the next notification empties the list; the feature itself is open at 11
        // too.
        Reach(11);
        Assert.Empty(FeatureLocker.Instance!.RecentlyUnlockedFeatures);
    }
}
