using System.Collections;

namespace Brightwin.Machines;

/// <summary>Marks the symbol that has moved the phase, and gives the change its time.</summary>
public sealed class GrowingScattersReelsHandler : MachineReelsHandler
{
    const float SecondsOfRise = 1.25f, SecondsOfReset = 1.8f;

    readonly GrowingScattersSlotMachine machine = (GrowingScattersSlotMachine)SlotMachine.Current;

    /// <summary>Before the first phase there is none that could stay.</summary>
    public override string StartText(int spins) => machine.phase > 0 ? base.StartText(spins) : CountOnly(spins);

    /// <summary>A wild one has won by its number like any other, also in the spin that ends the last phase.</summary>
    public override string ScatterKindOf(string symbol) => symbol == SlotMachine.SYMBOL_WILD ? SlotMachine.SYMBOL_SCATTER : symbol;

    /// <summary>As the power is called that lets them pay: a reset has put it out before the money comes.</summary>
    public override string WordsOfPay(int symbols, decimal pays) => Localization.Format("tower_scatters_pay", pays.InFull());

    public override void SpinStarted() => reelsManager.reelFX?.StopAll<ReelFXTypeSpecialSymbolHighlight>();

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        var hasMoved = machine.phasedUp || machine.phasedDown;
        if (hasMoved)
        {
            reelsManager.reelFX?.Play<ReelFXTypeSpecialSymbolHighlight>(0);
            yield return Wait.Seconds(machine.phasedUp ? SecondsOfRise : SecondsOfReset);
            reelsManager.reelFX?.StopAll<ReelFXTypeSpecialSymbolHighlight>();
            if (machine.phase == GrowingScattersSlotMachine.WildPhase) ShowScattersAsWilds();
            Mark(machine.phasedUp ? GrowingScattersSlotMachine.SYMBOL_SCATTER_PHASEUP : GrowingScattersSlotMachine.SYMBOL_SCATTER_PHASEDOWN);
        }
        NotificationCenter.Post("OnReadyToHighlightScatters");
    }

    /// <summary>They have landed as scatters. The reel has to show their new face too, or the old one peeks out as their boxes go.</summary>
    void ShowScattersAsWilds()
    {
        foreach (var reel in reelsManager.reels)
            foreach (var row in reel.RowsWith(SlotMachine.SYMBOL_WILD))
                reelsManager.ShowSymbol(reel.reelNumber, row, SlotMachine.SYMBOL_WILD);
    }

    void Mark(string symbol)
    {
        List<SymbolCoordinates> cells = [.. from reel in reelsManager.reels from row in reel.RowsWith(symbol) select new SymbolCoordinates(reel.reelNumber, row)];
        if (cells.Count > 0) ReelWinCycler.Instance?.AddWinProperty(cells, LevelManager.CurrentLevel.GetSpecialSymbolColor(symbol, Color.White), false, "", 0, true);
    }
}
