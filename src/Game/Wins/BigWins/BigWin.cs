namespace Brightwin;

/// <summary>A win that is celebrated: the spin's own or that of its series of respins, and its size from 1 to 3.</summary>
public sealed record BigWin(SlotMachine Machine, decimal Amount, int Tier);
