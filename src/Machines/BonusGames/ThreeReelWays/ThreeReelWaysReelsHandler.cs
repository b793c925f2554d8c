namespace Brightwin.Machines;

/// <summary>The wheel and the bonus effects follow the spin on their own, and bring the sound of a big win.</summary>
public sealed class ThreeReelWaysReelsHandler : MachineReelsHandler
{
    public override bool HasOwnBigWinSound => true;
}
