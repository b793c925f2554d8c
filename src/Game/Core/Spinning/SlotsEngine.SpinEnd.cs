namespace Brightwin;

/// <summary>The end of a spin: it becomes money and history.</summary>
public sealed partial class SlotsEngine
{
    /// <summary>In this order, for many steps read what earlier ones wrote. Each feature that has a part in it has its line here.</summary>
    static readonly StepTable<SlotsEngine, SlotMachine> spinEnd = new("a spin ends",
    [
        PayOut,
        FreeTimeBonusManager.AddCurrentFreeWin,
        LeaguePoints.CountLeagueWinnings,
        TournamentRounds.CountTournamentSpin,
        ForgetStoredToken,
        SaveSpin,
        TellSpinEnded,
        CheckRubySystem,
        CheckJackpotSystem,
        DoubleUpState.RunDoubleUpSystem,
        CheckForLevelUp,
        AdsNonBuyerScore.CompareBet,
        AchievementsManager.UnlockForSpin,
        TrackWin,
        HousePrizeManager.CountHousePrizeSpin,
        CountEngagement,
        Donations25Manager.DonateFromSpin,
        CountLosses,
        CountMachineWinnings,
        CountFreeSpinsGained,
        Raceway.racewaySlotSpinComplete,
        ScatterCollect.FollowSpin,
        ReleaseEventManager.CountReleaseEventWin,
        Precognition.FollowSpin,
        CountResult,
        TrackSpinComplete,
        SpinChallenges.CheckChallengeTrackers,
        ForgetFreeSpinsGained,
        EndOutcomeControl,
        NoteEndBalance,
        SlotsGameSessionEventTracker.CreditsGainedFromSpin,
        AdventureModeManager.CountChallengeSpin,
        JudgeForcing,
    ]);

    /// <summary>Free spins gained over the running round.</summary>
    public int freespinsGained { get; private set; }

    static void PayOut(SlotsEngine engine, SlotMachine machine)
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

        var coinsFly = GameControlUI.Instance is { WaitForCoinsToUpdateStats: true };
        Wallet.PaySpin(payout, machine.payoutSource, coinsFly ? Wallet.ShownByCaller : secondsUntilShown);
    }

    static void ForgetStoredToken(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.spinType == SpinType.NORMAL) engine.RemoveStoredToken();
    }

    static void SaveSpin(SlotsEngine engine, SlotMachine machine)
    {
        App.Player.SoftSave();
        machine.StoreState();
    }

    static void TellSpinEnded(SlotsEngine engine, SlotMachine machine) =>
        NotificationCenter.Post(engine.playsUnseen ? "OnSlotsEngine_SpinEndedUnseen" : "OnSlotsEngine_SpinEnded", engine);

    static void CheckJackpotSystem(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.jackpotHit && !engine.playsUnseen) JackpotWrapper.Show(machine.selectedJackpot);
    }

    /// <summary>Experience symbols are worth at least one point together.</summary>
    static void CheckRubySystem(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.numRubySymbols > 0) PlayerScore.Instance?.AddExp(Math.Max(machine.numRubySymbols * Economy.rubyPerSymbol, 1));
    }

    static void CheckForLevelUp(SlotsEngine engine, SlotMachine machine) => PlayerScore.Instance?.CheckForLevelUp();

    static void TrackWin(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.spinType == SpinType.TOURNAMENT) return;
        var name = machine.spinType == SpinType.FREESPIN ? "Free Spin Win " : "Spin Win ";
        Track(name + Game.levelName, StoredText.Of(Math.Min(machine.finalCreditPayout, int.MaxValue)));
    }

    static void CountEngagement(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.spinType == SpinType.NORMAL) PlayerEngagement.incrementEngagement(2);
    }

    static void CountLosses(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.finalCreditPayout == 0) engine.totalMachineSessionLosses += engine.creditsSpentThisSpin;
    }

    static void CountMachineWinnings(SlotsEngine engine, SlotMachine machine)
    {
        var isNew = App.Player.Properties.AddWinningToMachine(Game.levelName, machine.finalCreditPayout);
        if (isNew) ChallengeTracker.Instance.PlayedNewMachine();
    }

    static void CountFreeSpinsGained(SlotsEngine engine, SlotMachine machine) => engine.freespinsGained += machine.freespinsGained;

    static void CountResult(SlotsEngine engine, SlotMachine machine)
    {
        var counts = App.Player.Properties;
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

    static void TrackSpinComplete(SlotsEngine engine, SlotMachine machine)
    {
        if (!TrackerManager.Instance.IsReporting) return;
        var payout = machine.finalCreditPayout;
        var bet = machine.currentPlayPrice;

        if (machine.jackpotHit)
        {
            TrackerManager.Instance.track("Jackpot Win", new()
            {
                ["Amount Won"] = payout,
                ["Jackpot Tier"] = (int)machine.selectedJackpot,
                ["Machine Name"] = Game.levelName,
            });
        }

        var facts = new Dictionary<string, object?>
        {
            ["machine"] = Game.levelName,
            ["machine_type"] = machine.type.ToString(),
            ["balance_before_spin"] = engine.cachedCredits,
            ["bet"] = bet,
            ["amount_won"] = payout,
            ["overall_rtp"] = bet == 0 ? 0 : payout / bet,
            ["normalized_bet"] = engine.cachedCredits == 0 ? 0 : bet / engine.cachedCredits,
            ["auto_spin"] = engine.isAutoSpinning,
            ["big_win"] = machine.bigWin,
            ["Feature Hit"] = machine.bonusHit,
            ["Jackpot Win"] = machine.jackpotHit,
            ["freespin_indicator"] = machine.spinType != SpinType.NORMAL,
            ["Time Stamp"] = StoredText.Of(DateTimeCheat.UtcNow),
            ["Free Preview Mode"] = StoredText.Of(MachineNewTemporaryUnlock.isNewTemporaryUnlocked(Game.levelName)),
        };

        if (machine.spinBetLevel >= TopBet) facts["isMaxBet"] = true;
        TrackerManager.Instance.track("Spin Complete", facts);
    }

    static void ForgetFreeSpinsGained(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.NextToken() == SpinType.NONE) engine.freespinsGained = 0;
    }

    static void EndOutcomeControl(SlotsEngine engine, SlotMachine machine) => SlotsRNGGod.SpinEnd();

    static void NoteEndBalance(SlotsEngine engine, SlotMachine machine) => engine.endBalance = App.Player.credits;
}
