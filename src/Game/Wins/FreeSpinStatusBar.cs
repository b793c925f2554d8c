namespace Brightwin;

/// <summary>Counts the free spins that are left.</summary>
public class FreeSpinStatusBar : Component
{
    public Label spinsRemainingLabel;
}
