/*
 * Makes the open machine win a chosen jackpot and checks what the player gets. Win first brings
 * the game to rest, raises the bet until it qualifies for jackpots, and tells the engine which one
 * to give; then a Tour plays while a Witness looks on. The Witness gathers its notes from two
 * events, the host's frames and the posted notifications, so it has to be made before the Tour
 * plays. Its objection is asked for only if the Tour itself has not failed.
 */
namespace Brightwin.Desktop;

/// <summary>The step that wins one of the three jackpots on the open machine.</summary>
static class JackpotSteps
{
    [Step("win-jackpot POT", "raises the bet and plays a spin that wins Standard, Mega or Epic; it must be seen, celebrated and paid once")]
    static string? Win(DriveRun run, string name)
    {
        var pot = Arguments.ParseName<ProgressiveJackpot.Names>(name);
        if (!GameLevelLoadLogic.InGame) return "no machine is open: enter one first";
        // Anything still open is dealt with first; if that doesn't succeed, its message becomes
        // the result of this step.
        if (PlayOn.Rest(run) is { } restless) return restless;

        var engine = SlotsEngine.Instance;

        // a streak that holds the bet too low has to end first
        for (var spins = 0; spins < 100 && engine.betSelectionLocked && !ProgressiveJackpot.IsAvailableForTotalBet(engine.machine.currentPlayPrice); spins++)
            if (PlayOn.Prove(run) is { } stuck)
                return stuck;

        // The bet goes up only as far as needed. The loop also ends when the bet is locked or
        // can't rise further.
        while (!ProgressiveJackpot.IsAvailableForTotalBet(engine.machine.currentPlayPrice) && engine is { betSelectionLocked: false } && engine.CanIncrementBet())
            engine.IncrementBet(true);
        // Standard goes by the short form STD; the others use the script's own word in capitals,
        // so "Mega" becomes "MEGA".
        engine.debugForceJackpotLevel = pot == ProgressiveJackpot.Names.Standard ? "STD" : name.ToUpperInvariant();

        using var witness = new Witness(run.Host);
        var failure = new Tour(run, "jackpot", Tour.Manner.Watching).Play();
        // Put back before the result is judged, so a tour that reports a failure doesn't leave the
        // next spins forced.
        engine.debugForceJackpotLevel = "RNG";
        return failure ?? witness.Objection(pot);
    }

    /// <summary>Notes what is paid as a jackpot, what the reels show then, and which celebrations open.</summary>
    sealed class Witness : IDisposable
    {
        readonly GameHost host;
        readonly List<decimal> paid = [];
        readonly List<string> celebrations = [];
        SceneObject? window;
        int symbolsSeen;

        public Witness(GameHost host)
        {
            this.host = host;
            host.Stepped += Look;
            NotificationCenter.DefaultCenter!.Posted += Hear;
        }

        /// <summary>
        /// Returns the first thing that went wrong, or null: the symbols are compared first, then
        /// the payment, then the celebration.
        /// </summary>
        public string? Objection(ProgressiveJackpot.Names pot)
        {
            // Standard expects JackPotWinEffect itself, while Mega expects JackPotWinEffectMega,
            // so the class names must keep to the names of the enum.
            var celebration = nameof(JackPotWinEffect) + (pot == ProgressiveJackpot.Names.Standard ? "" : pot);
            var machine = SlotMachine.Current;
            if (symbolsSeen != machine.jackpotRowLength) return $"the reels showed {symbolsSeen} jackpot symbols, not {machine.jackpotRowLength}";
            // The lists must match as a whole, so no payment, a second one or another sum all
            // count as wrong.
            if (!paid.SequenceEqual([ProgressiveJackpot.ClaimedTotalValue])) return $"{ProgressiveJackpot.ClaimedTotalValue} was claimed, but paid were: {string.Join(", ", paid)}";
            return celebrations.SequenceEqual([celebration]) ? null : $"{celebration} should have opened once, but there came: {string.Join(", ", celebrations)}";
        }

        /// <summary>
        /// Both events would otherwise keep calling this witness after its step has ended.
        /// </summary>
        public void Dispose()
        {
            host.Stepped -= Look;
            NotificationCenter.DefaultCenter!.Posted -= Hear;
        }

        void Look()
        {
            // A window stays open for many frames; only a change is looked at, so that one
            // celebration is noted once.
            if (Situation.Window == window) return;
            window = Situation.Window;
            if (window?.Get<JackPotWinEffect>() is { } celebration) celebrations.Add(celebration.GetType().Name);
        }

        void Hear(Notification note)
        {
            var machine = SlotMachine.Current;
            // Spins that end without a jackpot leave the notes untouched.
            if (note.name != News.OnSlotsEngine_SpinEnded || machine.jackpotCreditValue == 0) return;
            // The smaller sum is noted, so a payout below the jackpot shows up: with a jackpot of
            // 500 and a payout of 300, 300 is noted and fails the comparison with the claimed
            // value.
            paid.Add(Math.Min(machine.jackpotCreditValue, machine.finalCreditPayout));
            // Counts reels rather than symbols: a reel with two jackpot symbols in its rows adds
            // one.
            symbolsSeen = Enumerable.Range(0, machine.numberOfReels).Count(reel =>
                Enumerable.Range(0, machine.ReelHeight(reel)).Any(row => SlotMachine.IsJackpotSymbol(ReelsManager.Instance!.GetSymbolObject(reel, row).sprite.sprite)));
        }
    }
}
