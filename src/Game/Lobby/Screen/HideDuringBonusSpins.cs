namespace Brightwin;

/// <summary>Marks an object that has no use while bonus spins run.</summary>
public sealed class HideDuringBonusSpins : Component;
