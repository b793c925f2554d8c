namespace Brightwin.Machines;

/// <summary>Nothing of its own: the volcano follows the spin by itself.</summary>
public sealed class VolcanoReelsHandler : MachineReelsHandler;
