namespace Brightwin;

/// <summary>What a spin sets off as it starts.</summary>
public sealed partial class SlotsEngine
{
    /// <summary>Before the result is drawn. SpinSteps has the lists.</summary>
    internal static readonly StepTable<SlotsEngine, SlotMachine> spinStart = new("a spin starts");

    /// <summary>The same, but once only for a spin that is drawn again: one that waited for the player's return, or that the machine has failed at.</summary>
    internal static readonly StepTable<SlotsEngine, SlotMachine> spinCounted = new("a spin is counted");

    /// <summary>After the result is drawn and before the reels move.</summary>
    internal static readonly StepTable<SlotsEngine, SlotMachine> resultDrawn = new("a result is drawn");

    bool firstSpinEver = true;

    internal static void NotePrice(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.NextToken() == SpinType.NORMAL && !IsSpinFree) engine.creditsSpentThisSpin = machine.currentPlayPrice;
        engine.cachedCredits = App.Player.credits + (machine.noCharge ? 0 : engine.creditsSpentThisSpin);
    }

    internal static void CountPaidBet(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.NextToken() == SpinType.NORMAL && !IsSpinFree) CurrencyMode.makeCreditBet(betLevelSelection);
    }

    internal static void CountPlay(SlotsEngine engine, SlotMachine machine) => App.Player.LifetimePlays++;

    internal static void TrackKindOfSpin(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.NextToken() == SpinType.FREESPIN) Track("Location Free Spin " + machine.levelName, 1);
        if (machine.NextToken() == SpinType.BONUS) Track("Location Bonus Spin " + machine.levelName, 1);
    }

    internal static void TrackFirstSpin(SlotsEngine engine, SlotMachine machine)
    {
        var first = engine.firstSpinEver;
        engine.firstSpinEver = false;
        if (first && App.Player.isNew) TrackerManager.Instance.track("Game Initiated", new() { ["First Time User"] = "true" });
    }

    internal static void CountSpin(SlotsEngine engine, SlotMachine machine)
    {
        var player = App.Player;
        var counts = PlayStatistics.Current;
        counts.TotalSpins++;
        if (machine.NextToken() != SpinType.NORMAL) return;

        var price = machine.currentPlayPrice;
        var share = price == 0 ? 0 : price / (player.credits + price);
        counts.AverageNormalizedBet = (counts.AverageNormalizedBet * counts.PaidSpins + share) / (counts.PaidSpins + 1);
        counts.PaidSpins++;
        counts.TotalSpent += price;
        player.PaidSpinsNew++;
        player.AmountPaidNew += price;
    }

    internal static void NoteAutoSpin(SlotsEngine engine, SlotMachine machine) =>
        engine.isAutoSpinning = engine.HasState(State.AUTOSPIN | State.TURBOSPIN);

    internal static void FollowLongSession(SlotsEngine engine, SlotMachine machine) => LongSessions.longSessionSpinStart();

    internal static void StartOutcomeControl(SlotsEngine engine, SlotMachine machine) => SlotsRNGGod.SpinStart(machine.NextToken());

    /// <summary>Where the economy has them, paid spins with all lines may bring an experience symbol; the more lines, the oftener.</summary>
    internal static void RunRubySystem(SlotsEngine engine, SlotMachine machine)
    {
        const decimal percentPerLine = 1.2m;
        if (Economy.rubySymbolsPerSpinPercent == 0 || machine.spinType != SpinType.NORMAL || machine.lineLevelSelection < machine.numberOfLines) return;
        if (engine.debugForceRubies || RandomSet.singleInRange(0, 99) < machine.betBaseMult * percentPerLine) machine.AddGameFeatureSymbol(SlotMachine.SYMBOL_XP);
    }

    /// <summary>The progressive jackpots' own draw, on paid spins.</summary>
    internal static void RunJackpotSystem(SlotsEngine engine, SlotMachine machine)
    {
        machine.jackpotHit = false;
        if (!ProgressiveJackpot.IsInitialized() || !machine.supportsJackpot || machine.spinType != SpinType.NORMAL) return;
        if (!FeatureLocker.IsGameFeatureUnlocked(GameFeatureLocker.GameFeature.PROGRESSIVE_JACKPOT)) return;

        machine.RunJackpotSystem();
        if (machine.jackpotHit) Log.Info($"(Not an error) Got a JACKPOT WIN!!!! ({machine.selectedJackpot})");
    }
}
