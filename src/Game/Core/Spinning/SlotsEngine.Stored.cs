using System.Globalization;

namespace Brightwin;

/// <summary>Remembers a spin that was paid for or given until it has been paid out, and from its draw on what its result came from.</summary>
public sealed partial class SlotsEngine
{
    const string BetLevelKey = "_betLevel", LineLevelKey = "_lineLevel", GivenKey = "_isGiven", OriginKey = "_drawnFrom";

    static readonly TimeSpan longestWaitForDisk = TimeSpan.FromSeconds(0.5);

    /// <summary>The save that takes the result of the spin in progress to the disk; 0 once it is known to be there.</summary>
    int saveOfResult;

    /// <summary>What the spin comes from that waits on the machine that is being entered, if it has been drawn.</summary>
    SpinOrigin? waitingResult;

    /// <summary>The spin that has come back was given to the player, who hasn't paid for it. It stays so until the next one is paid or given.</summary>
    public bool HasResumedGiven { get; private set; }

    /// <summary>The numbers of the spin in progress, if it is stored.</summary>
    ulong? storedNumbers;

    /// <summary>Whether a spin that was paid for or given on the machine with this name waits for its player's return.</summary>
    public static bool HasStoredSpin(string machine) => Prefs.GetString(machine + BetLevelKey) != "";

    /// <summary>
    /// Writes the paid spin and the lowered balance in one go: the next save of whatever feature brings both to the disk.
    /// </summary>
    void StoreToken()
    {
        var bet = StoredText.Of(betLevelSelection);
        if (!machine.noCharge)
        {
            Prefs.SetString(lastBetKey, bet);
            RememberPrice();
        }
        HasResumedGiven = false;
        if (App.Player.IsOnlyMeasured) return;
        WriteToken(bet, machine.lineLevelSelection.ToString(CultureInfo.InvariantCulture));
        SoftSaved.Write(App.Player);
    }

    /// <summary>Lets a spin wait that costs the player nothing and has a bet of its own. It is stored like a paid one.</summary>
    public void GiveSpin(decimal betLevel)
    {
        machine.InsertToken(SpinType.NORMAL, betLevel, 1);
        HasResumedGiven = false;
        if (!App.Player.IsOnlyMeasured) WriteToken(StoredText.Of(betLevel), machine.lineLevelSelection.ToString(CultureInfo.InvariantCulture), isGiven: true);
    }

    void RemoveStoredToken()
    {
        if (!App.Player.IsOnlyMeasured) WriteToken("", "");
    }

    void WriteToken(string bet, string lines, bool isGiven = false)
    {
        Prefs.SetString(machine.storedAs + BetLevelKey, bet);
        Prefs.SetString(machine.storedAs + LineLevelKey, lines);
        Prefs.SetInt(machine.storedAs + GivenKey, isGiven ? 1 : 0);
        ForgetResult();
    }

    /// <summary>The stored spin will be drawn anew.</summary>
    void ForgetResult() => Prefs.SetString(machine.storedAs + OriginKey, "");

    /// <summary>Notes what the result came from that has just been drawn, so that nobody gets another one by killing the program.</summary>
    internal static void StoreResult(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.spinType != SpinType.NORMAL || App.Player.IsOnlyMeasured || !HasStoredSpin(machine.storedAs)) return;
        var origin = machine.origin;
        Prefs.SetString(machine.storedAs + OriginKey, RecordJson.Write(origin));
        engine.storedNumbers = origin.Numbers;
        engine.saveOfResult = Prefs.Store.SaveCount + 1;
        PrefsSerializationManager.SavePlayerPrefs();
    }

    /// <summary>What a stored spin draws as its reels stop and as it is paid follows from its first numbers, too, whatever others have drawn meanwhile.</summary>
    bool TryPart(ulong part, Action work)
    {
        if (storedNumbers is not { } first) return Try(work);
        var hasWorked = false;
        RandomSet.Generator.From(~first - part, () => hasWorked = Try(work));
        return hasWorked;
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
        foreach (var key in Prefs.Store.Keys.Where(key => key.EndsWith(BetLevelKey, StringComparison.Ordinal) || key.EndsWith(OriginKey, StringComparison.Ordinal)).ToList()) Prefs.DeleteKey(key);
        Prefs.DeleteKey(SlotMachine.soldSpinsKey);
        Prefs.DeleteKey(RoundKey);
        Instance.KilledRound = null;
        Instance.machine.ForgetPlayer();
    }

    /// <summary>A new machine. Where a spin waits that may have been seen, it is made as it was for that.</summary>
    SlotMachine Make(MachineType type, FactoryMode mode, string levelName)
    {
        SlotMachine made = null!;
        waitingResult = SpinOrigin.Read(Prefs.GetString(SlotMachine.StoredAs(type, levelName) + OriginKey));
        if (waitingResult is { } known) RandomSet.Generator.From(known.Machine, Create);
        else Create();
        if (waitingResult is not null) made.Recall(waitingResult);
        return made;

        void Create()
        {
            var start = RandomSet.Generator.State;
            made = new MachineKind(type, mode).Create(levelName);
            made.madeFrom = start;
        }
    }

    /// <summary>Brings back the spin that was paid for or given on this machine and never paid out.</summary>
    void InitTokenStorageSystem()
    {
        TakeSpinOfType();
        HasResumedGiven = Prefs.GetInt(machine.storedAs + GivenKey) != 0;
        var (bet, lines) = (Prefs.GetString(machine.storedAs + BetLevelKey), Prefs.GetString(machine.storedAs + LineLevelKey));
        if (bet == "" || lines == "") return;

        if (!StoredText.TryDecimal(bet, out var betLevel) || !int.TryParse(lines, CultureInfo.InvariantCulture, out var lineLevel))
        {
            Log.Error($"The paid spin of {machine.type} can't be read: bet \"{bet}\", lines \"{lines}\".");
            return;
        }

        // where one bet pays for all lines, all are played
        if (machine.betBaseMult > 1) machine.SetLineLevel(lineLevel);
        // what was collected up to a kill is worth nothing at another bet; who has paid elsewhere since has a new one
        if (waitingResult is not null && !HasResumedGiven && bet == Prefs.GetString(lastBetKey)) SelectForPlayer(betLevel);
        machine.InsertResumed(betLevel, waitingResult);
        resumedBet = betLevel;
        // not before the lines are set, which a held bet keeps as they are
        machine.HoldBetAgain();
    }

    /// <summary>
    /// Machines of one type once shared a place for their paid spin, and a result could be changed by playing it on another one. What still
    /// waits there has no result, and goes to the first that is entered.
    /// </summary>
    void TakeSpinOfType()
    {
        var type = machine.type.ToString();
        if (type == machine.storedAs || HasStoredSpin(machine.storedAs) || Prefs.HasKey(type + OriginKey) || !Prefs.HasKey(type + BetLevelKey)) return;
        WriteToken(Prefs.GetString(type + BetLevelKey), Prefs.GetString(type + LineLevelKey));
        Prefs.DeleteKey(type + BetLevelKey);
    }
}
