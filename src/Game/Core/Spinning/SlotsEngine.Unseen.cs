namespace Brightwin;

/// <summary>Spins that the player has won and won't stay to watch: they are played and paid at once, without the reels.</summary>
public sealed partial class SlotsEngine
{
    /// <summary>Far beyond any round; a machine that never stops winning spins must not keep the game from closing.</summary>
    const int MostUnseenSpins = 5000;

    /// <summary>The player may find the machine closed when he comes back.</summary>
    internal static readonly QuestionTable openForNow = new("a machine is open only for a time");

    internal static readonly RuleTable<SlotsEngine, decimal> balanceInSight = new("the balance that the player reads");

    internal bool playsUnseen { get; private set; }

    /// <summary>A paid spin of which the player has seen nothing is stored, and is drawn anew on the next visit, whatever it would have won.</summary>
    bool WaitsForNextVisit => progress == SpinProgress.Drawn && machine.spinType == SpinType.NORMAL && UnfinishedSpin.Waits(machine.storedAs) && !openForNow.IsTrue();

    /// <summary>What the player has still to get from the machine that he leaves belongs to his visit.</summary>
    internal void PlayOutBeforeLeaving() => PlayOut(SpinType.FREESPIN, SpinType.RESPIN);

    /// <summary>
    /// Bonus spins that stand behind a paid one, which waits for the next visit, are kept for it too; and so are those of a
    /// player who has left his machine, for the lobby asks him to choose one for them.
    /// </summary>
    void PlayOutBeforeClosing()
    {
        // closed on the way to the first lobby: it waits on the disk for the next one
        if (KilledRound is not null) return;
        // a round's winnings are told at its end, and no balance shows them before; nor a big win that is still to be celebrated
        var untold = Math.Max(RoundTotal.Open ?? 0, PlayerStatsUIDeductibles.credits - UnseenPurchases.Current.credits);
        var before = App.Player.credits;
        // nor what a bonus game or a series of respins is still telling
        var missing = before - (balanceInSight.Ask(this) ?? before);
        untold = Math.Max(untold, Math.Min(missing, Math.Max(machine.finalCreditPayout, machine.totalRespinPayout)));
        PlayOutAndTell(untold, !GameLevelLoadLogic.InGame);
    }

    /// <summary>The next start tells what has been won.</summary>
    /// <param name="untold">What is paid already.</param>
    void PlayOutAndTell(decimal untold, bool isLeft)
    {
        using var write = Prefs.InOneWrite();
        var before = App.Player.credits;
        if (isLeft) PlayOutBeforeLeaving();
        else PlayOut(SpinType.FREESPIN, SpinType.RESPIN, SpinType.BONUS);
        CarryBonusSpins();

        var won = Math.Max(0, untold) + App.Player.credits - before;
        if (won <= 0) return;
        UnseenWins.Current.credits += won;
        UnseenWins.Current.Save();
    }

    void PlayOut(params SpinType[] kinds)
    {
        PlayOutUnseen(kinds);
        RoundTotal.TakeLeft(machine);
    }

    /// <summary>Ends the spin in progress and plays the waiting ones for as long as they are of these kinds.</summary>
    void PlayOutUnseen(SpinType[] kinds)
    {
        if (machine.sampling || HasState(State.REDEEMING)) return;
        if (WaitsForNextVisit)
        {
            UnfinishedSpin.KeepOrigin(machine.storedAs, null);
            return;
        }

        using var write = Prefs.InOneWrite();
        playsUnseen = true;

        var (played, goesOn) = progress == SpinProgress.None ? (0, ChooseUnseen()) : (1, EndUnseen());

        // a feature that comes with every spin would keep a round from ending
        var wasForced = forced;
        forced = DebugSwitch.None;
        for (; goesOn && played < MostUnseenSpins && kinds.Contains(machine.NextToken()); played++)
        {
            TurnToNextSpin();
            goesOn = Draw(machine) && EndUnseen();
        }
        forced = wasForced;

        playsUnseen = false;
        CancelSpinInvoke();
        if (played > 0) App.Player.SaveState(true);
    }

    bool EndUnseen()
    {
        if (progress != SpinProgress.Stopped) StopReels();
        return TryPart(SpinPart.Choice, machine.ChooseForPlayer) && Settle(machine) && ChooseUnseen();
    }

    bool ChooseUnseen() => TryPart(SpinPart.ChoiceBeforeNext, () => ChooseAfterSpin(machine.ChooseForPlayer));
}
