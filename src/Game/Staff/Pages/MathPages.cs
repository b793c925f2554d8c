/*
 * Starts measurements of the current machine, and sets the timers and flags of outcome control.
 * The sampling page hands its work to Staff.Runs: a sample or a calculation is started and then
 * the HUD is opened on its results, while the volatility rows only start their run. The RNG God
 * page changes the state of the game's own classes directly and keeps none itself. Its rows for
 * past times share StoreAgo, which writes the time to Prefs as text.
 */
namespace Brightwin;

/// <summary>Measures the current machine, in a game of its own, or opens the window that measures all.</summary>
public sealed class SROptions_Sampling : BrightwinSROptionsParent<SROptions_Sampling>
{
    const string Current = "Sample Current Machine";

    public override string Title => "Sampling";

    [Option("Sample", "Machine Sampler Window...")]
    public void OpenSampler()
    {
        Panel.Hide();
        Staff.Tool<DebugMachineSamplerWindow>().Show();
    }

    [Option(Current, "Clear Sample Data")] public void Clear() => Staff.Runs.ClearSampleData();

    /// <summary>
    /// Each attribute makes a button of its own for the one method, and With holds the argument it
    /// passes, so 10k Plays calls Sample(10000).
    /// </summary>
    [Option(Current, "1k Plays", With = [1000]), Option(Current, "10k Plays", With = [10_000])]
    [Option(Current, "100k Plays", With = [100_000]), Option(Current, "1000k Plays", With = [1_000_000])]
    public void Sample(int spins)
    {
        Staff.Runs.StartRunSamples(spins);
        ShowResults();
    }

    /// <summary>
    /// Both buttons start the same calculation; only Regenerate Reels asks for a shuffle first.
    /// </summary>
    [Option(Current, "Calculate RTP", With = [false]), Option(Current, "Regenerate Reels", With = [true])]
    public void CalculateReturn(bool shuffleFirst)
    {
        Staff.Runs.StartCalculation(shuffleFirst);
        ShowResults();
    }

    /// <summary>
    /// The HUD gets a function and not a text, so samplingResults is read when the HUD asks for it
    /// and a run still going can be followed.
    /// </summary>
    [Option("Sample Results", "Show Results")] public void ShowResults() => ShowHUD("Sample Results", () => Staff.Runs.samplingResults);

    /// <summary>
    /// With gives the spins per set first and the number of sets second: the 500sp row with x 10k
    /// asks for 10,000 sets of 500 spins, 5,000,000 in all.
    /// </summary>
    [Option("Volatil 100sp", "x 1k", With = [100, 1000]), Option("Volatil 100sp", "x 10k", With = [100, 10_000])]
    [Option("Volatil 500sp", "x 1k", With = [500, 1000]), Option("Volatil 500sp", "x 10k", With = [500, 10_000])]
    [Option("Volatil 1ksp", "x 1k", With = [1000, 1000])]
    [Option("Volatil 3ksp", "x 1k", With = [3000, 1000])]
    [Option("Volatil 10ksp", "x 1k", With = [10_000, 1000])]
    public void SampleVolatility(int spinsPerSet, int sets) => Staff.Runs.StartRunVolitility(spinsPerSet, sets);
}

/// <summary>Moves the timers by which outcome control helps a player.</summary>
public sealed class SROptions_RNGGod : BrightwinSROptionsParent<SROptions_RNGGod>
{
    const string God = "RNG God", Owed = "Owed To The Player";

    public override string Title => God;

    /// <summary>Outcome control sees it at the next start.</summary>
    [Option(God, "Set Last Load -8 days")] public void SetLastLoad() => App.Player.lastLoad = StoreAgo("player_last_login", TimeSpan.FromDays(8));

    [Option(God, "Set Early Session")]
    public void SetEarlySession()
    {
        // The returned time isn't needed here. It is stored first, so that setPlayerSession runs
        // with the last session already five hours back.
        StoreAgo("player_last_session", TimeSpan.FromHours(5));
        PlayerEngagement.setPlayerSession();
    }

    [Option(God, "Set Mini Boosted Spins")] public void SetMiniBoostedSpins() => SlotsRNGGod.fifthBoostedSpins = 50;
    [Option(God, "Add Engagement Day")] public void AddEngagementDay() => PlayerEngagement.debugAddDayForEngagement();
    [Option(God, "Try Next Lucky Day")] public void TryNextLuckyDay() => LuckyDay.debugTryNextLuckyDay();

    [Option(God, "Make Lucky Day")]
    public void MakeLuckyDay()
    {
        // A day that is lucky already is left as it is.
        if (!LuckyDay.isLuckyDay) LuckyDay.debugMakeLuckyDay();
    }

    [Option(God, "Set New App Version")] public void SetNewAppVersion() => SlotsRNGGod.debugSetNewAppVersion();
    [Option(God, "Long Sess Short Timer")] public void ShortenLongSession() => LongSessions.debugLongSessShortTimer();
    [Option(God, "Toggle Long Sess Enable")] public void ToggleLongSession() => LongSessions.debugLongSessEnable();

    [Option(God, "Master Switch")] public bool MasterSwitch { get => SlotsRNGGod.isMasterEnabled(); set => SlotsRNGGod.enableRNG(value); }

    [Option(Owed, "Big Win In 5 Spins")]
    public bool OwesBigWin
    {
        get => OwedWins.engagementBigWin;
        // Both fields are set together, so switching in either direction puts the count back to 5,
        // even when some of the spins were used.
        set => (OwedWins.engagementBigWin, OwedWins.engagementBigWinSpins) = (value, 5);
    }

    [Option(Owed, "10x Free Spins")] public bool OwesFreeSpins { get => OwedWins.engagement10XFreespin; set => OwedWins.engagement10XFreespin = value; }
    [Option(Owed, "Wheel Jackpot (Noted Only)")] public bool OwesWheelJackpot { get => OwedWins.engagementWheelJackpot; set => OwedWins.engagementWheelJackpot = value; }
    [Option(Owed, "Wheel Boost (Noted Only)")] public bool OwesWheelBoost { get => OwedWins.returningUserBonusWheelBoost; set => OwedWins.returningUserBonusWheelBoost = value; }

    /// <summary>
    /// Counts back from the game's adjustable clock, not the device's, so a shifted date shifts the
    /// result: at a simulated 12:00, five hours ago is 07:00. The same value is stored and
    /// returned, which lets SetLastLoad keep the player in memory in step with Prefs.
    /// </summary>
    static DateTime StoreAgo(string key, TimeSpan ago)
    {
        var then = DateTimeCheat.UtcNow - ago;
        Prefs.SetString(key, StoredText.Of(then));
        return then;
    }
}
