/*
 * Gives staff buttons, switches and readouts for free time, the bonus wheel, the other bonuses and
 * the comps. Methods marked with Option act when called, and marked properties read their value
 * from the managers, so a page shows the present state and not a copy. The one value kept here is
 * the jackpot type chosen on the comps page, which reaches CompsManager only while forcing is on.
 */
namespace Brightwin;

/// <summary>Puts free time into each of its states.</summary>
public sealed class SROptions_FreeTime : BrightwinSROptionsParent<SROptions_FreeTime>
{
    const string Free = "Free Time";

    public override string Title => Free;
    public override bool IsAvailable => FreeTimeBonusManager.FeatureCanBeShown;

    /// <summary>
    /// Looked up at each use. Without a manager the buttons do nothing, and Info ends after its
    /// label.
    /// </summary>
    static FreeTimeBonusManager? Manager => FreeTimeBonusManager.Instance;

    [Option(Free, "Set Free Time Ready")] public void SetReady() => Manager?.SetFreeTimeReady();
    [Option(Free, "Set Free Time Locked")] public void SetLocked() => Manager?.SetFreeTimeReadyLocked();
    [Option(Free, "Set Retrigger Almost Finish")] public void AlmostFinish() => Manager?.SetRetriggerAlmostFinish();
    [Option(Free, "Push Free Time Notification (1 min)")] public void Push() => Manager?.SetFreeTimeNotification();
    [Option(Free, "Free Time Notification Info", Columns = 4)] public string Info => $"Next Free Time Notification: {Manager?.NextAvailable}";
}

/// <summary>Counts how often each wedge of the bonus wheel is drawn.</summary>
public sealed class SROptions_BonusWheel_Sampling : BrightwinSROptionsParent<SROptions_BonusWheel_Sampling>
{
    public override string Title => "Bonus Wheel Sampling";

    [Option("Sample Bonus Wheel", "Sample Wheel Spins (10000)")] public void Sample() => BonusWheelSampler.SampleBonusWheel(10_000);
    [Option("Sample Bonus Wheel", "Clear Sample Data")] public void Clear() => BonusWheelSampler.ResetSampling();
    [Option("Current Sample", "Wedges", Columns = 4)] public string SampleData => BonusWheelSampler.CurrentSample;
}

/// <summary>Makes the free bonuses due again, and forgets a few records.</summary>
public sealed class SROptions_Resets : BrightwinSROptionsParent<SROptions_Resets>
{
    const string Resets = "Resets";

    public override string Title => Resets;

    [Option(Resets, "Bonus Collect: 30sec Reset")] public void ShortWait() => BonusWheelManager.HackResetTimeToShortTimeRemaining();

    [Option(Resets, "Reset Bonus Collect")] public void ResetBonusCollect() => BonusCollect.ResetState();

    /// <summary>
    /// The wait is shown only while the bonus can't be collected. CalculateTime is negated for it,
    /// so -5400 appears as 0.01:30:00.
    /// </summary>
    [Option(Resets, "Bonuses", Columns = 4)]
    public string Info => $"{BonusCollect.CalculateBonus():#,##0} credits: {BonusCollect.state}{(BonusCollect.CanCollect ? "" : $" {TimeSpan.FromSeconds(-BonusCollect.CalculateTime()):d\\.hh\\:mm\\:ss}")}"
        + $"\nMore games: {MoreGamesBonusManager.GamesInstalledRatio()}  {MoreGamesBonusManager.BonusRatioString}"
        + $"\nConsolation: {ConsolationRecord.Current.StoredLowCreditsAward:#,##0} after buying about {ConsolationAward.EstimatedCreditsPurchased:#,##0}";

    [Option(Resets, "Reset All Bonuses")]
    public void ResetAllBonuses()
    {
        BonusWheelManager.HardReset();
        App.Player.Properties.ResetLastMoreGames();
        // Counted from the game's clock, which may be shifted. With that clock set two days back,
        // yesterday by the device's clock would still lie ahead.
        StoreGiftManager.Current.NextCollectTime = DateTimeCheat.UtcNow.AddDays(-1);
        // Reset before the call through FD below, so that the button is tried against the cleared
        // state. Without a carousel there is nothing to add it to, and that step is left out.
        ReviewPromptManager.Current.HardReset();
        if (MachineButtonSliderController.Instance is { } carousel)
            FD.Execute<ReviewPromptManager>(nameof(ReviewPromptManager.TryReviewPromptButtonAddition), carousel.gridObject.Object);
        // Stands after the resets that touch the player, so that the save takes them in. A further
        // reset of player properties belongs above it.
        App.Player.SaveState(true);
        LoginManager.TryShowLogin();
    }

    [Option(Resets, "Reset More Games Bonus")]
    public void ResetMoreGames()
    {
        Log.Warn("The bonus for the other games is reset.");
        App.Player.Properties.ResetLastMoreGames();
    }

    [Option(Resets, "Reset VIP Gift (Noted Only)")] public void ResetVipGift() => App.Player.Properties.ResetLastVipGift();

    [Option(Resets, "Clear 3-Star")]
    public void ClearBigWinCollections()
    {
        // The order matters: the stored record is overwritten and saved first, and only then does
        // the manager reload, so that it doesn't take up the earlier record again.
        Prefs.SetString("PREFS_BigWinCollectionsData_KEY", "");
        PrefsSerializationManager.SavePlayerPrefs();
        BigWinCollectionsManager.reloadData();
    }

    [Option(Resets, "Reset Pro Membership Award")] public void ResetProReward() => SROptions_Leagues.ResetMembership("pro_reward");

    /// <summary>With its clock, so that no free spin comes either.</summary>
    [Option("ENG HACKS", "Disable Bonus Wheel (STFU)")]
    public bool IsWheelOff { get => BonusWheelManager.Instance is { Object.ActiveSelf: false }; set => BonusWheelManager.Instance?.Object.SetActive(!value); }
}

/// <summary>Shortens the way through the comps, and chooses their jackpot.</summary>
public sealed class SROptions_Comps : BrightwinSROptionsParent<SROptions_Comps>
{
    const string Comps = "COMPS";

    /// <summary>
    /// The manager is given the number and not the name, from 0 for Mini to 3 for Grand, so a new
    /// order here would change which number a choice sends.
    /// </summary>
    public enum Jackpot { Mini, Minor, Major, Grand }

    public override string Title => Comps;

    /// <summary>
    /// The switches on this page need an existing CompsManager, as they go straight to its fields
    /// without a check for null.
    /// </summary>
    static CompsManager Manager => CompsManager.Instance!;

    [Option(Comps)] public bool ForceGetDrink { get => Manager.forceGetDrink; set => Manager.forceGetDrink = value; }
    [Option(Comps)] public bool StartDrinkNow { get => Manager.showNeedADrinkNow; set => Manager.showNeedADrinkNow = value; }
    [Option(Comps, "Jackpot After 2 Drinks")] public bool JackpotTesting { get => Manager.testingJackpot; set => Manager.testingJackpot = value; }
    [Option(Comps, "Fast Spin CD")] public bool FastDrinks { get => Manager.shortDrinkCD; set => Manager.shortDrinkCD = value; }

    /// <summary>
    /// Null in the manager means that no type is forced, so the switch needs no field of its own.
    /// Switched on with Major chosen, it writes 2; switched off, it writes null, while
    /// currentJackpotType keeps Major for the next time.
    /// </summary>
    [Option(Comps, "Force Jackpot Type")]
    public bool ForceJackpotType { get => Manager.forceJackpotType is not null; set => Manager.forceJackpotType = value ? (int)currentJackpotType : null; }

    [Option(Comps, "JackpotType")]
    public Jackpot currentJackpotType
    {
        get;
        set
        {
            field = value;
            // A choice made while forcing is on replaces the manager's number at once. While it is
            // off the choice is only remembered, since writing it here would switch forcing on.
            if (ForceJackpotType) Manager.forceJackpotType = (int)value;
        }
    }

    [Option(Comps)] public bool InfiniteRespin { get => Manager.infiniteRespinEnabled; set => Manager.infiniteRespinEnabled = value; }
}
