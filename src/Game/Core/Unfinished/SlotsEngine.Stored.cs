namespace Brightwin;

/// <summary>Keeps a spin that was paid for or given until it has been paid out, and from its draw on what its result came from.</summary>
public sealed partial class SlotsEngine
{
    static readonly TimeSpan longestWaitForDisk = TimeSpan.FromSeconds(0.5);

    /// <summary>The save that takes the result of the spin in progress to the disk; 0 once it is known to be there.</summary>
    int saveOfResult;

    /// <summary>The spin that has come back was given to the player, who hasn't paid for it. It stays so until the next one is paid or given.</summary>
    public bool HasResumedGiven { get; private set; }

    /// <summary>
    /// Writes the paid spin and the lowered balance in one go: the next save of whatever feature brings both to the disk.
    /// </summary>
    void StoreToken()
    {
        if (!machine.noCharge)
        {
            Prefs.SetString(lastBetKey, StoredText.Of(betLevelSelection));
            RememberPrice();
        }
        HasResumedGiven = false;
        if (App.Player.IsOnlyMeasured) return;
        new UnfinishedSpin(betLevelSelection, machine.lineLevelSelection, IsGiven: false).Keep(machine.storedAs);
        SoftSaved.Write(App.Player);
    }

    /// <summary>Lets a spin wait that costs the player nothing and has a bet of its own. It is stored like a paid one.</summary>
    public void GiveSpin(decimal betLevel)
    {
        machine.InsertToken(SpinType.NORMAL, betLevel, 1);
        HasResumedGiven = false;
        if (!App.Player.IsOnlyMeasured) new UnfinishedSpin(betLevel, machine.lineLevelSelection, IsGiven: true).Keep(machine.storedAs);
    }

    /// <summary>Notes what the result came from that has just been drawn, so that nobody gets another one by killing the program.</summary>
    internal static void StoreResult(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.spinType != SpinType.NORMAL || App.Player.IsOnlyMeasured || !UnfinishedSpin.Waits(machine.storedAs)) return;
        UnfinishedSpin.KeepOrigin(machine.storedAs, machine.numbers.Origin);
        engine.saveOfResult = Prefs.Store.SaveCount + 1;
        PrefsSerializationManager.SavePlayerPrefs();
    }

    /// <summary>The reels turn long enough for the disk, so this hardly ever waits. One that doesn't answer, as in a lost network folder, mustn't stop the game.</summary>
    void AwaitResultOnDisk()
    {
        if (saveOfResult > 0) Prefs.Store.AwaitSave(saveOfResult, longestWaitForDisk);
        saveOfResult = 0;
    }

    /// <summary>Whoever has paid for the spins that wait on any machine no longer plays here.</summary>
    internal static void ForgetStoredTokens()
    {
        UnfinishedSpin.ForgetAll();
        Prefs.DeleteKey(SlotMachine.soldSpinsKey);
        Prefs.DeleteKey(RoundKey);
        Instance.KilledRound = null;
        Instance.machine.ForgetPlayer();
    }

    /// <summary>Brings back the spin that was paid for or given on this machine and never paid out, unless its player is gone meanwhile.</summary>
    void InitTokenStorageSystem(UnfinishedSpin? waiting)
    {
        HasResumedGiven = waiting is { IsGiven: true };
        if (waiting is null || !UnfinishedSpin.Waits(machine.storedAs)) return;

        // where one bet pays for all lines, all are played
        if (machine.betBaseMult > 1) machine.SetLineLevel(waiting.Lines);
        // what was collected up to a kill is worth nothing at another bet; who has paid elsewhere since has a new one
        if (waiting is { Origin: not null, IsGiven: false } && StoredText.Of(waiting.Bet) == Prefs.GetString(lastBetKey)) SelectForPlayer(waiting.Bet);
        machine.InsertResumed(waiting);
        resumedBet = waiting.Bet;
        // not before the lines are set, which a held bet keeps as they are
        machine.HoldBetAgain();
    }
}
