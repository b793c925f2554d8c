using System.Globalization;

namespace Brightwin;

/// <summary>Pays for spins, and remembers a paid one until it has been paid out.</summary>
public sealed partial class SlotsEngine
{
    const int SpinsBetweenSaves = 20;

    /// <summary>What a paid spin sets off; SpinSteps has the list.</summary>
    internal static readonly StepTable<SlotsEngine, SlotMachine> spinPaid = new("a spin is paid");

    const string BetLevelKey = "_betLevel";

    string prefnameBetLevel => machine.type + BetLevelKey;

    string prefnameLineLevel => machine.type + "_lineLevel";

    /// <summary>Buys the next spin, at a lower bet if need be. False when the player can't afford any.</summary>
    public bool PayForToken()
    {
        if (SpinTournament.tournamentMode)
        {
            var missing = SpinTournament.tournamentSpins - machine.GetTokenCount(SpinType.TOURNAMENT);
            machine.InsertToken(SpinType.TOURNAMENT, machine.currentPlayPrice, missing);
            return true;
        }

        if (!machine.CanSpin()) return false;
        using var write = Prefs.InOneWrite();

        if (!machine.noCharge)
        {
            if (machine.currentPlayPrice > App.Player.credits && !GoDownToAffordableBet())
            {
                TellOutOfCredits();
                return false;
            }

            Wallet.ChargeSpin(machine.currentPlayPrice);
        }

        machine.InsertToken(SpinType.NORMAL, betLevelSelection, 1);
        StoreToken();
        spinPaid.Run(this, machine);
        return true;
    }

    void TellOutOfCredits()
    {
        if (IsIdle)
        {
            NotificationCenter.Post("ShowOutOfCredits", this);
        }
        else
        {
            if (HasState(State.AUTOSPIN | State.TURBOSPIN)) ClearState(State.AUTOSPIN | State.TURBOSPIN);
            NotificationCenter.Post("OnSlotsEngine_CancelAutospin", this);
        }

        CancelAutoAndPending();
    }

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
        if (App.Player.IsOnlyMeasured) return;
        Prefs.SetString(prefnameBetLevel, bet);
        Prefs.SetString(prefnameLineLevel, machine.lineLevelSelection.ToString(CultureInfo.InvariantCulture));
        SoftSaved.Write(App.Player);
    }

    void RemoveStoredToken()
    {
        if (App.Player.IsOnlyMeasured) return;
        Prefs.SetString(prefnameBetLevel, "");
        Prefs.SetString(prefnameLineLevel, "");
    }

    /// <summary>Whoever has paid for the spins that wait on any machine no longer plays here.</summary>
    internal static void ForgetStoredTokens()
    {
        foreach (var type in Enum.GetNames<MachineType>()) Prefs.DeleteKey(type + BetLevelKey);
        Prefs.DeleteKey(SlotMachine.soldSpinsKey);
        Instance.machine.ForgetPlayer();
    }

    /// <summary>Brings back the spin that was paid on this machine and never paid out.</summary>
    void InitTokenStorageSystem()
    {
        var (bet, lines) = (Prefs.GetString(prefnameBetLevel), Prefs.GetString(prefnameLineLevel));
        if (bet == "" || lines == "") return;

        if (!StoredText.TryDecimal(bet, out var betLevel) || !int.TryParse(lines, CultureInfo.InvariantCulture, out var lineLevel))
        {
            Log.Error($"The paid spin of {machine.type} can't be read: bet \"{bet}\", lines \"{lines}\".");
            return;
        }

        // where one bet pays for all lines, all are played: machines that share a type may have more of them than the one that was paid
        if (machine.betBaseMult > 1) machine.SetLineLevel(lineLevel);
        machine.InsertToken(SpinType.NORMAL, betLevel, 1, isCounted: true);
        resumedBet = betLevel;
    }

    internal static void GrowVault(SlotsEngine engine, SlotMachine machine) =>
        NotificationCenter.Post(News.IncreaseVaultPrize, engine, new() { ["amount"] = machine.currentPlayPrice, ["isSpin"] = true });

    internal static void SaveNowAndThen(SlotsEngine engine, SlotMachine machine)
    {
        if (engine.currentSpin % SpinsBetweenSaves != 0) return;
        App.Player.SaveState(false);
        ServerHandler.Instance.RequestDataFlush();
    }

    internal static void TrackSpending(SlotsEngine engine, SlotMachine machine)
    {
        if (!TrackerManager.Instance.IsReporting) return;
        Track("Spin Spend " + machine.levelName, StoredText.Told(machine.currentPlayPrice));
        Track("Location Spin " + machine.levelName, 1);
    }

    static void Track(string name, object amount) => TrackerManager.Instance.track(name, new() { ["Amount"] = amount });
}
