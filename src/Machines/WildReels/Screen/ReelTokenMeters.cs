namespace Brightwin.Machines;

/// <summary>A meter above each reel, and the tokens on their way to it.</summary>
public sealed class ReelTokenMeters : Component
{
    public ReelTokenMeter[] meters = [];
    public CellFlights flights;

    /// <summary>Shows these counters at once, but for one that tokens are just bringing: they go on.</summary>
    public void Show(int[] counters)
    {
        for (var reel = 0; reel < meters.Length; reel++)
        {
            var tokens = flights.StickersOf(reel);
            if (meters[reel].awaited == counters[reel] && tokens.Any(token => token.IsFlying)) continue;
            foreach (var token in tokens) token.CallOff();
            meters[reel].Show(counters[reel]);
        }
    }

    /// <summary>Shows that no reel has a wild spin left.</summary>
    public void EmptyWild()
    {
        foreach (var meter in meters)
            if (meter.counter < 0)
                meter.Show(0);
    }

    /// <summary>Lets the symbol of a cell fly to the meter of its reel, which then shows that counter.</summary>
    public void Collect(SymbolCoordinates cell, int counter)
    {
        var meter = meters[cell.column];
        meter.awaited = counter;
        flights.StickerOf(cell).ShowSymbol(SlotMachine.Current.GetSymbol(cell.column, cell.row));
        flights.FlyOut(cell, meter.Object.Position, () => meter.Show(counter));
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnBetSelectionChange), nameof(OnSpinEnded));

    // a spin that has come back after the program was killed finds the tokens of those before
    protected override void OnStart() => OnBetSelectionChange();

    void OnBetSelectionChange()
    {
        // the next machine sets its bet while this one's screen still stands
        if (SlotMachine.Current is not ZaroVareSlotMachine machine) return;
        machine.TakeCountersOf(SlotsEngine.betLevelSelection);
        if (!FreeSpinUI.IsRoundPlaying) Show(machine.tokensInSight);
    }

    // a spin that was given to the player may have had another bet
    void OnSpinEnded() => OnBetSelectionChange();
}

/// <summary>The tokens of one reel as lit marks; once it is full, the spins for which it is wild.</summary>
public sealed class ReelTokenMeter : Component
{
    public SceneObject[] marks = [];
    public SceneObject collecting, wild;
    public Label spinsLabel;
    public TweenScale pop;
    public Waveform? fullSound;

    /// <summary>Tokens; below 0, the wild spins that are left.</summary>
    public int counter { get; private set; }

    /// <summary>What the tokens on their way to it bring it to.</summary>
    public int awaited { get; set; }

    public void Show(int value)
    {
        if (value == counter) return;
        counter = value;
        var isFull = counter == marks.Length;

        for (var mark = 0; mark < marks.Length; mark++) marks[mark].SetActive(mark < counter);
        collecting.SetActive(counter >= 0 && !isFull);
        wild.SetActive(!collecting.ActiveSelf);
        var spins = isFull ? ZaroVareSlotMachine.WildSpins : -counter;
        spinsLabel.text = Localization.Localize(spins == 1 ? "meter_one_spin" : "meter_x_spins").Replace("{0}", spins.ToString());
        pop.Replay();
        WinBoxes.Instance?.AwaitArrival(0);
        if (isFull) SlotsSoundManager.PlaySound(fullSound, SoundCaps.Feature, false);
    }
}
