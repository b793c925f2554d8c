namespace Brightwin;

/// <summary>Marks what the control bar hides while the player has bonus spins.</summary>
public sealed class HideDuringBonusSpins : Component;
