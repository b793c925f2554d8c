namespace Brightwin.Machines;

/// <summary>Says what the scatters have paid.</summary>
public sealed class RiveruzReelsHandler : MachineReelsHandler
{
    public override void DoStandardLineWinEffects()
    {
        if (SlotMachine.Current is not { minigameHitCreditValue: > 0 and var prize } machine) return;
        Widget<CountWinSign>().Show(SlotMachine.SYMBOL_MINIGAME, machine.numMinigameSymbols, prize);
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
    }
}
