namespace Brightwin;

/// <summary>The end of a spin: it becomes money and history.</summary>
public sealed partial class SlotsEngine
{
    /// <summary>What a spin sets off that is paid out; SpinSteps has the list.</summary>
    internal static readonly StepTable<SlotsEngine, SlotMachine> spinEnd = new("a spin ends");

    /// <summary>Free spins gained over the running round.</summary>
    public int freespinsGained { get; private set; }

    internal static void PayOut(SlotsEngine engine, SlotMachine machine)
    {
        const float secondsUntilShown = 0.5f;
        var payout = machine.finalCreditPayout;

        if (machine.spinType == SpinType.TOURNAMENT)
        {
            SpinTournament.tournamentPlayer.score += payout;
            SpinTournament.playedTournamentSpin(machine);
            return;
        }

        if (payout == 0 && !machine.noCharge) return;

        Wallet.PaySpin(payout, machine.payoutSource, SpinScreen.coinsFly.IsTrue() ? Wallet.ShownByCaller : secondsUntilShown);
    }

    /// <summary>The pot starts anew with the payment, and not before: a spin that is drawn anew may win none.</summary>
    internal static void ClaimJackpot(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.jackpotHit) ProgressiveJackpot.Jackpots[(int)machine.selectedJackpot].ClaimJackpot(machine.jackpotCreditValue);
    }

    /// <summary>The paid spin waits no more, and what it has won is settled.</summary>
    internal static void RemoveStoredToken(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.spinType != SpinType.NORMAL || App.Player.IsOnlyMeasured) return;
        UnfinishedSpin.Forget(machine.storedAs);
        machine.numbers.SettleNext();
    }

    internal static void SaveSpin(SlotsEngine engine, SlotMachine machine)
    {
        App.Player.SoftSave();
        if (!App.Player.IsOnlyMeasured) machine.StoreState();
    }

    internal static void TellSpinEnded(SlotsEngine engine, SlotMachine machine) =>
        NotificationCenter.Post(engine.playsUnseen ? News.OnSlotsEngine_SpinEndedUnseen : News.OnSlotsEngine_SpinEnded, engine);

    internal static void TrackWin(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.spinType == SpinType.TOURNAMENT || !TrackerManager.Instance.IsReporting) return;
        var name = machine.spinType == SpinType.FREESPIN ? "Free Spin Win " : "Spin Win ";
        Track(name + machine.levelName, StoredText.Told(Math.Min(machine.finalCreditPayout, int.MaxValue)));
    }

    internal static void CountEngagement(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.spinType == SpinType.NORMAL) PlayerEngagement.incrementEngagement(2);
    }

    internal static void CountLosses(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.spinType != SpinType.TOURNAMENT && machine.finalCreditPayout == 0) engine.totalMachineSessionLosses += engine.creditsSpentThisSpin;
    }

    internal static void CountMachineWinnings(SlotsEngine engine, SlotMachine machine) =>
        App.Player.Properties.AddWinningToMachine(machine.levelName, machine.finalCreditPayout);

    internal static void CountFreeSpinsGained(SlotsEngine engine, SlotMachine machine) => engine.freespinsGained += machine.freespinsGained;

    /// <summary>For a bonus that is chosen when its spin has been paid: the free spins that it brings count like those of a spin.</summary>
    public void ChooseAfterSpin(Action choice)
    {
        var before = machine.freespinsGained;
        choice();
        freespinsGained += machine.freespinsGained - before;
        if (!App.Player.IsOnlyMeasured) machine.StoreState();
    }

    internal static void CountResult(SlotsEngine engine, SlotMachine machine)
    {
        var counts = PlayStatistics.Current;
        var payout = machine.finalCreditPayout;
        if (machine.bonusHit) counts.FreespinFeatureHits++;
        if (machine.bigWin) counts.BigWins++;
        if (machine.jackpotHit) counts.JackpotWins++;
        if (CountsAsFreeSpin(machine)) counts.FreespinWon += payout;
        counts.TotalWon += payout;
        counts.biggest_win = Math.Max(counts.biggest_win, payout);
    }

    /// <summary>On some machines the respins are the free game.</summary>
    static bool CountsAsFreeSpin(SlotMachine machine) => machine.spinType == SpinType.FREESPIN
        || (machine.spinType == SpinType.RESPIN && machine.respinsCountAsFree == RespinCounting.Everywhere);

    internal static void ForgetFreeSpinsGained(SlotsEngine engine, SlotMachine machine)
    {
        if (!machine.HasWonSpins) engine.freespinsGained = 0;
    }

    internal static void EndOutcomeControl(SlotsEngine engine, SlotMachine machine) => SlotsRNGGod.SpinEnd();

    internal static void NoteLastSpin(SlotsEngine engine, SlotMachine machine) => engine.lastSpin =
        (engine.cachedCredits, engine.creditsSpentThisSpin, machine.spinType, machine.spinBetLevel * machine.betBaseMult, engine.GetLastWinPoints(), machine.debugBreakdown, App.Player.credits);
}
