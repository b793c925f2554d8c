namespace Brightwin;

/// <summary>The spin controller: owns the current machine and the selected bet.</summary>
public sealed class SlotsEngine
{
    static readonly PerGame<SlotsEngine> instance = new(() => new SlotsEngine());
    static readonly PerGame<decimal> bet = new(1);
    static readonly PerGame<decimal> price = new(1);

    readonly List<string> overlays = [];

    [Flags]
    public enum State
    {
        IDLE = 0,
        WINDUP = 1,
        SPINNING = 2,
        OVERLAY = 4,
        MINIGAME = 8,
        REDEEMING = 16,
        RESPIN = 32,
        AUTOSPIN = 64,
        TURBOSPIN = 128,
    }

    public static SlotsEngine Instance => instance.Value;

    /// <summary>The selected bet per line.</summary>
    public static decimal betLevelSelection => bet.Value;

    /// <summary>Price of the machine that is being played; all bets are multiples of it.</summary>
    public static decimal machinePrice => price.Value;

    /// <summary>The machine that is being played.</summary>
    public SlotMachine? machine { get; private set; }

    public State state { get; private set; }

    public bool betSelectionLocked { get; private set; }

    /// <summary>The reels stop where debugReelStops says.</summary>
    public bool debugForceFixed;

    public int[] debugReelStops = [-1, -1, -1, -1, -1];

    /// <summary>Strip set of fixed stops, -1 for the one that the machine chooses.</summary>
    public int debugReelData = -1;

    public bool debugForceJackpot;
    public bool debugGuaranteeJackpotSymbols;

    /// <summary>"RNG", "STD", "MEGA" or "EPIC".</summary>
    public string debugForceJackpotLevel = "RNG";

    public void SetMachine(SlotMachine entered, decimal itsPrice)
    {
        machine = entered;
        price.Value = itsPrice;
    }

    public bool HasState(State bits) => (state & bits) != 0;

    public void SetState(State bits) => state |= bits;

    public void ClearState(State bits) => state &= ~bits;

    /// <summary>Holds back the next spin until the overlay of that name is removed.</summary>
    public void AddOverlay(string name)
    {
        overlays.Add(name);
        SetState(State.OVERLAY);
    }

    public void RemoveOverlay(string name)
    {
        if (overlays.Remove(name) && overlays.Count == 0) ClearState(State.OVERLAY);
    }

    public void LockBetSelection() => betSelectionLocked = true;

    public void UnlockBetSelection() => betSelectionLocked = false;

    /// <summary>Sets the bet as it is, whatever the engine does.</summary>
    public void AdjustBetLevel(decimal value) => bet.Value = value;
}
