/*
 * Steers the reels, bets, jackpots and side games of the running machine for testing. Most options
 * are thin: a switch reads and writes a flag of the engine or of another owner, and a button calls
 * one method there. The page has no fields of its own, so a switch shows the value that the game
 * itself uses, even if something else changed it. Setting one flag doesn't clear another here, so
 * forced outcomes can be on together. Options that need more than a flag add a warning, a refresh
 * or a closing of the panel.
 */
namespace Brightwin;

/// <summary>Forces the outcome of the next spins and of the games around them. A switch stays on until it is switched off.</summary>
public sealed class SROptions_ReelCheats : BrightwinSROptionsParent<SROptions_ReelCheats>
{
    public const string Results = "Reel Results";

    const string Misc = "Misc", Bets = "Bets", Jackpot = "Reel Jackpot Cheats", House = "House Prize", Race = "Roro Vazezor Challenge", Side = "Side Games";

    public override string Title => "Reel Cheats";
    /// <summary>
    /// The options below use the engine and the current machine without null checks, so the page is
    /// offered only while a game is open.
    /// </summary>
    public override bool IsAvailable => GameLevelLoadLogic.InGame;

    /// <summary>
    /// Fetched at each use and not stored, so the page follows the engine when another instance
    /// takes its place.
    /// </summary>
    static SlotsEngine Engine => SlotsEngine.Instance;
    /// <summary>
    /// Unlike the engine, this may be missing. The race options use null-conditional calls: the
    /// buttons then do nothing and the readings are empty.
    /// </summary>
    static RoroVazezorChallengeController? Challenge => RoroVazezorChallengeController.Instance;

    [Option(Results, "Trigger Feature 1")] public bool TriggerFreespins { get => Engine.debugForceFreespin; set => Engine.debugForceFreespin = value; }
    /// <summary>
    /// Describes what the switch above would force on the current machine; a machine that has no
    /// such text shows None. The other features follow the same pairing of a switch and a
    /// description.
    /// </summary>
    [Option(Results, "Feature 1", Columns = 3)] public string Feature1Desc => OrNone(SlotMachine.Current.freespinSymbolInfo);
    [Option(Results, "Trigger Feature 2")] public bool TriggerMiniGame { get => Engine.debugForceMinigame; set => Engine.debugForceMinigame = value; }
    [Option(Results, "Feature 2", Columns = 3)] public string Feature2Desc => OrNone(SlotMachine.Current.minigameSymbolInfo);
    [Option(Results, "Trigger Feature 3")] public bool TriggerFeature3 { get => Engine.debugForceFeature3; set => Engine.debugForceFeature3 = value; }
    [Option(Results, "Feature 3", Columns = 3)] public string Feature3Desc => OrNone(SlotMachine.Current.feature3Info);
    [Option(Results, "Trigger Feature 4")] public bool TriggerFeature4 { get => Engine.debugForceFeature4; set => Engine.debugForceFeature4 = value; }
    [Option(Results, "Feature 4", Columns = 3)] public string Feature4Desc => OrNone(SlotMachine.Current.feature4Info);
    [Option(Results, "Trigger Feature 5")] public bool TriggerFeature5 { get => Engine.debugForceFeature5; set => Engine.debugForceFeature5 = value; }
    [Option(Results, "Feature 5", Columns = 3)] public string Feature5Desc => OrNone(SlotMachine.Current.feature5Info);

    [Option(Results, "Big Wins")]
    public bool BigWins
    {
        get => Engine.debugGetBigWins;
        set
        {
            Engine.debugGetBigWins = value;
            // The message comes only when switching on, since the flag makes big wins more of an
            // aim than a promise.
            if (value) Tell("Disclaimer: Big Wins are not guaranteed!");
        }
    }

    [Option(Results, "Set Fixed Reel Results...", InMachine = true)]
    public void SetFixedResults()
    {
        // The panel goes first so that it doesn't cover the overlay in which the results are set.
        // Without a manager or its effects, only the panel closes.
        Panel.Hide();
        ReelsManager.Instance?.reelFX?.Play<ReelFXTypeDebugFixedLine>(0);
    }

    [Option(Results, "Show All Symbols")] public bool ShowAllSymbols { get => Engine.debugShowAllSymbols; set => Engine.debugShowAllSymbols = value; }
    [Option(Results, "Scatters")] public bool Scatters { get => Engine.debugForceScatter; set => Engine.debugForceScatter = value; }
    [Option(Results, "Experience Symbols")] public bool ExperienceSymbols { get => Engine.debugForceRubies; set => Engine.debugForceRubies = value; }
    /// <summary>
    /// Has no visible result on this page: the machine prints its last win itself.
    /// </summary>
    [Option(Results, "Log Last Result")] public void LogLastResult() => SlotMachine.Current.PrintWin();
    [Option(Results, "Force Loss")] public bool ForceLoss { get => Engine.debugForceLoss; set => Engine.debugForceLoss = value; }

    /// <summary>
    /// Held in PlayerScore and not in the engine, like the switch below. Neither of the two turns
    /// the other off.
    /// </summary>
    [Option(Misc, "Ludicrous EXP")] public bool FastExp { get => PlayerScore.forceFastExp; set => PlayerScore.forceFastExp = value; }
    [Option(Misc, "No EXP")] public bool NoExp { get => PlayerScore.forceNoExp; set => PlayerScore.forceNoExp = value; }
    [Option(Misc, "Force Double Up")] public bool ForceDoubleUp { get => Engine.debugForceDoubleUp; set => Engine.debugForceDoubleUp = value; }
    /// <summary>
    /// Separate from the switch above: that one is a flag of the engine, this one belongs to
    /// DoubleUpState.
    /// </summary>
    [Option(Misc, "Force Win Double Up")] public bool WinDoubleUp { get => DoubleUpState.cheat; set => DoubleUpState.cheat = value; }
    /// <summary>The spin button ends it like auto-spin.</summary>
    [Option(Misc, "Turbo Spin", InMachine = true)]
    public bool TurboSpin { get => Engine.HasState(SlotsEngine.State.TURBOSPIN); set => Engine.PlayerToggleTurbospinButton(value); }

    [Option(Misc, "One Line More")] public void OneLineMore() => SlotMachine.Current.IncrementLines();
    /// <summary>
    /// Stored in the manager's Tweaks, which are reached through the type, so no instance of
    /// ReelsManager is needed.
    /// </summary>
    [Option(Misc, "Spare Me Big Win UX")] public bool SpareMe { get => ReelsManager.Tweaks.sparesBigWinPopups; set => ReelsManager.Tweaks.sparesBigWinPopups = value; }

    [Option(Bets, "Highest Bet")] public void HighestBet() => Engine.SetMaxBetLevel();
    [Option(Bets, "Double Bet")] public void DoubleBet() => Engine.DoubleBetLevel();
    [Option(Bets, "Above Usual Bet")] public void AboveUsualBet() => Engine.SetBetLevelFromMode();
    [Option(Bets, "Bets Go Round")] public bool BetsGoRound { get => Engine.betWrapping; set => Engine.betWrapping = value; }

    [Option(Bets, "Bets Follow Balance")] public bool BetsFollowBalance { get => Economy.usingPercentageBets; set => Economy.usingPercentageBets = value; }

    [Option(Bets, "Bet Tier")]
    public int BetTier
    {
        get => Economy.currentBetTier;
        set
        {
            // The tier must be stored before the economy is told, so that the recalculation starts
            // from the new one.
            Economy.currentBetTier = value;
            Economy.onMachineLeveling();
        }
    }

    [Option(Jackpot, "Get The Jackpot")]
    public bool GetTheJackpot
    {
        get => Engine.debugForceJackpot;
        set
        {
            // The flag is stored whatever the bet is. The check below only informs, with the price
            // of a play at this moment; a bet that is changed later isn't checked again here.
            Engine.debugForceJackpot = value;
            if (!ProgressiveJackpot.IsAvailableForTotalBet(SlotMachine.Current.currentPlayPrice)) Tell("You need to raise your bet level to qualify for the jackpot!");
        }
    }

    [Option(Jackpot, "Get Jackpot Symbols")]
    public bool JackpotSymbols { get => Engine.debugGuaranteeJackpotSymbols; set => Engine.debugGuaranteeJackpotSymbols = value; }

    /// <summary>
    /// Shows the engine's own string, which the button below changes.
    /// </summary>
    [Option(Jackpot, "Jackpot Level:")] public string JackpotLevel => Engine.debugForceJackpotLevel;

    /// <summary>
    /// Goes round in the order RNG, STD, EPIC, MEGA and back to RNG. The last arm also catches any
    /// other string, so an unknown level returns to RNG instead of throwing.
    /// </summary>
    [Option(Jackpot, "Toggle JP Level")]
    public void ToggleJackpotLevel() => Engine.debugForceJackpotLevel = JackpotLevel switch { "RNG" => "STD", "STD" => "EPIC", "EPIC" => "MEGA", _ => "RNG" };

    /// <summary>
    /// The amount is a fraction, so 0.4 stands for the 40% on the button.
    /// </summary>
    [Option(House, "+40% Wins", InMachine = true)] public void GainProgress() => HousePrizeCheats.GainPercentProgress(0.4m);

    /// <summary>
    /// Every button passes a number of levels to add. The one for the maximum passes MAX_LEVEL as
    /// that number, whatever the present level is, and nothing is clamped here.
    /// </summary>
    [Option(House, "+1 Level", With = [1], InMachine = true), Option(House, "+10 Level", With = [10], InMachine = true)]
    [Option(House, "Set To Max Level", With = [HousePrizeRecord.MAX_LEVEL], InMachine = true)]
    public void IncreaseLevel(int levels) => HousePrizeCheats.IncreaseLevel(levels);

    [Option(House, "Almost Master", InMachine = true)]
    public void AlmostMaster()
    {
        HousePrizeCheats.SetToAlmostMaster();
        // A fixed text, not read back from the record: it has to be changed by hand if
        // SetToAlmostMaster ever sets something else.
        Tell("Set house prize to near level 100, 99% full");
    }

    [Option(House, "-75% Spins", InMachine = true)] public void ReduceSpins() => HousePrizeCheats.ReduceSpinsPercent(0.75m);
    [Option(House, "Reset House Prize")] public void ResetHousePrize() => HousePrizeManager.ResetTheHousePrize();
    [Option(House, "Reset Master Crown")] public void ResetCrown() => HousePrizeCheats.ResetMasterCrown();

    [Option(Race, "Start Now", InMachine = true)] public void StartRace() => Challenge?.DebugRoroVazezorChallenge();
    [Option(Race, "Complete Current Tier", InMachine = true)] public void CompleteTier() => Challenge?.DebugCompleteCurrentTier();
    [Option(Race, "Current version")] public string? CurrentVersion => Challenge?.Rule.CurrentVersion;
    /// <summary>
    /// Without a challenge the formatted value is null, which gives an empty string.
    /// </summary>
    [Option(Race, "Trigger Amount")] public string TriggerAmount => $"{Challenge?.Rule.triggerAmount:#,##0}";
    /// <summary>
    /// Converted for display only; the record keeps its time as it is.
    /// </summary>
    [Option(Race, "Last Triggered (V28)")] public DateTime LastTriggered => RoroVazezorRecord.Current.lastTriggered.ToLocalTime();
    /// <summary>
    /// Has three states: null means that there is no challenge to ask, which is not the same as
    /// false.
    /// </summary>
    [Option(Race, "Has Lapsed Enough Days (V28)")] public bool? HasLapsedEnoughDays => Challenge?.Rule.HasLapsedEnoughDays;

    [Option("Multiplier Wheel", "Toggle Guarantee Multiplier Hit")]
    public bool MultiplierHits { get => MultiplierWheelManager.Instance.guaranteeMultiplierHitHack; set => MultiplierWheelManager.Instance.guaranteeMultiplierHitHack = value; }

    [Option("Star Jackpot Wheel", "Best Reward Available")]
    public bool BestStarReward { get => LevelStars.Current.guaranteeBestRewardAvailable; set => LevelStars.Current.guaranteeBestRewardAvailable = value; }

    [Option(Side, "Start Raceway")] public void StartRaceway() => Engine.Raceway.racewayActivate();
    [Option(Side, "Log Raceway")] public void LogRaceway() => Engine.Raceway.racewayPrint();
    /// <summary>
    /// Drawn again from the engine's track each time it is read.
    /// </summary>
    [Option(Side, "Raceway", Columns = 4)] public string Raceway => Engine.Raceway.DrawTrack();

    [Option(Side, "Start Scatter Collect")]
    public void StartScatterCollect()
    {
        // The goals are generated before the collect starts to follow the spins, so that no spin
        // is counted against an old set. Nothing on this page turns FollowsSpins off again.
        Engine.ScatterCollect.scGenerate();
        Engine.ScatterCollect.FollowsSpins = true;
    }

    [Option(Side, "Log Scatter Collect")] public void LogScatterCollect() => Engine.ScatterCollect.scPrint();
    [Option(Side, "Scatter Collect", Columns = 4)] public string ScatterCollect => Engine.ScatterCollect.ListGoals();

    /// <summary>
    /// Null and empty are treated alike, so a description never shows as a blank field.
    /// </summary>
    static string OrNone(string? info) => string.IsNullOrEmpty(info) ? "None" : info;
}
