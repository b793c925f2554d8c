namespace Brightwin.Machines;

/// <summary>Says what the scatters have paid.</summary>
public sealed class RiveruzReelsHandler : MachineReelsHandler
{
    /// <summary>Roses that only stick would seem to be part of the win; before won spins they explain these.</summary>
    public override bool ShowsHeldSymbolsWithWin => SlotMachine.Current is { HasWonSpins: true } or { finalCreditPayout: 0 };

    public override void DoStandardLineWinEffects()
    {
        if (SlotMachine.Current is not { minigameHitCreditValue: > 0 and var prize } machine) return;
        Widget<CountWinSign>().Show(SlotMachine.SYMBOL_MINIGAME, machine.numMinigameSymbols, prize);
    }
}
