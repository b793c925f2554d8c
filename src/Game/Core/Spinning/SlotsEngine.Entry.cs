using System.Collections;

namespace Brightwin;

/// <summary>Bonus spins on their way to the next machine where a spin costs credits. The player may close the game before he comes there.</summary>
public sealed class CarriedSpins : StoredRecord<CarriedSpins>
{
    [Stored("bonus_spins_carried")] public int count;
    [Stored("bonus_spins_carried_bet")] public decimal bet;
}

/// <summary>The change from machine to machine.</summary>
public sealed partial class SlotsEngine
{
    static readonly PerGame<decimal> price = new(1);

    Routine? entry;

    /// <summary>Price of the machine that is being played; all bets are multiples of it.</summary>
    public static decimal machinePrice => price.Value;

    /// <summary>The machine that is being played.</summary>
    public SlotMachine machine { get; private set; }

    /// <summary>The next machine that is entered grants the game's bonus spins; the first one of each run does.</summary>
    public bool activateBonusSpinsOnNextMachine { get; set; } = Game.numberOfBonusSpins > 0;

    /// <summary>The bonus spins that the next machine gets: the game's own, those that are left in this one, and those on their way.</summary>
    public int BonusSpinsToCome => (activateBonusSpinsOnNextMachine ? Game.numberOfBonusSpins : 0) + machine.GetTokenCount(SpinType.BONUS) + carried.count;

    static CarriedSpins carried => CarriedSpins.Current;

    /// <summary>Credits spent on the spins of this visit that won nothing.</summary>
    public decimal totalMachineSessionLosses { get; private set; }

    public decimal totalMachineSessionLossesBeforeRecoup { get; set; }

    /// <summary>The balance that the player came with, and what he has bought since.</summary>
    public decimal broughtCredits { get; set; }

    /// <summary>
    /// Whether a machine is still being entered, or the screen still goes over to it. No spin starts meanwhile, for a
    /// paid one may come back, and the reels of the machine before have nothing more to say.
    /// </summary>
    internal bool IsEntering => entry is { IsDone: false } || GameLevelLoadLogic.EntersMachine || World.Current.Scenes.IsChanging;

    /// <summary>
    /// Enters a machine. It is there at once; its bet and the spins that wait for the player follow within a few frames.
    /// What the player has still to get from the machine before is played out and paid.
    /// </summary>
    public void SetMachine(MachineType type, FactoryMode factoryMode, decimal itsPrice, string levelName = "")
    {
        PlayOutKilledRound();
        machine.forcing.Forced?.SwitchOff();
        PlayOutBeforeLeaving();
        // that of a measured player isn't stored with every spin, only for his next visit
        if (App.Player.IsOnlyMeasured) machine.StoreState();
        var kind = new MachineKind(type, factoryMode);
        var storedAs = SlotMachine.StoredAs(type, levelName);
        UnfinishedSpin.TakeOver(type.ToString(), storedAs);
        var waiting = UnfinishedSpin.Read(storedAs);
        // where a spin waits that may have been seen, the machine is made as it was for that
        var entered = kind.Create(levelName, waiting?.Origin?.Machine);
        if (waiting?.Origin is { } origin) entered.Recall(origin);
        // nobody sees the first board of a measured player
        if (!App.Player.IsOnlyMeasured) entered.OpenOnLoss(kind);
        entered.numbers.SettleNext();

        entry?.Stop();
        CancelPending();
        UnlockBetSelection();
        GiveOwnBetBack();
        CarryBonusSpins();

        Try(machine.Discard);
        (machine, waitingBet, resumedBet) = (entered, null, null);
        progress = SpinProgress.None;
        entry = StartRoutine(Enter(itsPrice, waiting));
    }

    /// <summary>Grants free spins that follow the player from machine to machine.</summary>
    public void ActivateBonusSpins(int count, decimal betLevel)
    {
        D.Log(DFilters.dev.NA, DFilters.s.BONUS_SPINS, D.vLog, null, count, " spins at ", betLevel);
        machine.InsertToken(SpinType.BONUS, betLevel, count);
        machine.StoreState();
    }

    /// <summary>Takes the bonus spins that still wait here along to the next machine, or to the next start.</summary>
    void CarryBonusSpins()
    {
        // the others have been played out
        Prefs.DeleteKey(RoundKey);
        if (machine.GetTokenCount(SpinType.BONUS) is not (var count and > 0)) return;
        (carried.count, carried.bet) = (carried.count + count, machine.BetOfWaiting(SpinType.BONUS));
        carried.Save();
    }

    IEnumerator Enter(decimal itsPrice, UnfinishedSpin? waiting)
    {
        yield return null;
        price.Value = itsPrice;

        yield return null;
        // whatever the way here still holds must not keep the last machine's bet: the jackpot mode has one of its own
        state = State.IDLE;
        SetDefaultBet();
        KeepPrice();

        // where no spin costs credits they would be worth more than they were given for, so they wait for the next machine
        if (activateBonusSpinsOnNextMachine && !machine.noCharge)
        {
            yield return null;
            activateBonusSpinsOnNextMachine = false;
            Game.InitBonusSpins();
        }

        if (carried.count > 0 && !machine.noCharge)
        {
            yield return null;
            ActivateBonusSpins(carried.count, carried.bet);
            carried.count = 0;
            carried.Save();
        }

        if (!SpinTournament.tournamentMode)
        {
            yield return null;
            InitTokenStorageSystem(waiting);
            FollowWaitingSpin();
            Try(machine.OnEntered);
        }

        ClearOverlays();

        yield return null;
        totalMachineSessionLosses = 0;
        totalMachineSessionLossesBeforeRecoup = 0;
        broughtCredits = App.Player.credits;
        debugReelStops = [.. Enumerable.Repeat(-1, machine.numberOfReels)];
    }
}
