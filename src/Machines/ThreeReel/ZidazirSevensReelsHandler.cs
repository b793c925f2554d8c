namespace Brightwin.Machines;

/// <summary>Only the middle row counts.</summary>
public sealed class ZidazirSevensReelsHandler : MachineReelsHandler
{
    public override bool IsRowInPlay(int row) => row == 1;
}
