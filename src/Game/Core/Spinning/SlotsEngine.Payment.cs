/*
 * Turns credits into a waiting spin. Spin reaches PayForToken through SupplyToken, when no spin
 * waits and no supplier answers, and then looks again for a waiting one. The charge comes first,
 * then the token is inserted and stored, and last the spinPaid steps run, which get the engine and
 * the machine.
 */
namespace Brightwin;

/// <summary>Pays for spins.</summary>
public sealed partial class SlotsEngine
{
    const int SpinsBetweenSaves = 20;

    /// <summary>What a paid spin sets off; SpinSteps has the list.</summary>
    internal static readonly StepTable<SlotsEngine, SlotMachine> spinPaid = new("a spin is paid");

    /// <summary>Buys the next spin, at a lower bet if need be. False when the player can't afford any.</summary>
    public bool PayForToken()
    {
        if (SpinTournament.tournamentMode)
        {
            // Tops up to the full number: with 50 tournament spins and 20 still waiting, 30 are
            // added, and no credits are charged.
            var missing = SpinTournament.tournamentSpins - machine.GetTokenCount(SpinType.TOURNAMENT);
            machine.InsertToken(SpinType.TOURNAMENT, machine.currentPlayPrice, missing);
            return true;
        }

        if (!machine.CanSpin()) return false;
        using var write = Prefs.InOneWrite();

        if (!machine.noCharge)
        {
            // The bet is lowered only when the credits fall short, so the charge below reads the
            // price anew.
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
            NotificationCenter.Post(News.ShowOutOfCredits, this);
        }
        else
        {
            // Cleared before the news goes out, so that its listeners no longer find auto-spin in
            // the state.
            if (HasState(State.AUTOSPIN | State.TURBOSPIN)) ClearState(State.AUTOSPIN | State.TURBOSPIN);
            NotificationCenter.Post(News.OnSlotsEngine_CancelAutospin, this);
        }

        CancelAutoAndPending();
    }

    internal static void GrowVault(SlotsEngine engine, SlotMachine machine) =>
        NotificationCenter.Post(News.IncreaseVaultPrize, engine, new() { ["amount"] = machine.currentPlayPrice, ["isSpin"] = true });

    internal static void SaveNowAndThen(SlotsEngine engine, SlotMachine machine)
    {
        // currentSpin counts refused and free requests too: if request 20 isn't paid, the next
        // chance to save is request 40.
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
