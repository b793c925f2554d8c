namespace Brightwin.Machines;

/// <summary>Tells during the round how many wilds a free spin can bring.</summary>
public sealed class DynamiteWildsFreeSpinsStatus : FreeSpinMachineStatusBar
{
    public Label randomWildsLabel;

    // the bar comes anew for each round, and the number holds for all of it
    protected override void OnEnable() => randomWildsLabel.text = "1-" + ((DynamiteSlotMachine)SlotMachine.Current).wildsToAdd;
}
