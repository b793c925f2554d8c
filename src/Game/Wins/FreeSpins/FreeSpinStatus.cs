namespace Brightwin;

/// <summary>How far a round of free spins has come.</summary>
public enum FreeSpinStatus
{
    Disabled = 0,
    WaitingToShowChestPicker = 1,
    WaitingForUserChoice = 2,
    WaitingToShowFreeSpinStart = 3,
    WaitingForUserToStartFreespins = 4,
    InProgress = 5,
    Ended = 6,
}
