namespace Brightwin;

/// <summary>Says on a tile that a new machine is open for a while.</summary>
public sealed class MachineNewTemporaryUnlock : MachineDisplay
{
    public Label? newUnlockedForLabel;

    /// <summary>No offer opens single machines for a while.</summary>
    public static bool isNewTemporaryUnlocked(string machineName) => false;

    protected override void OnCreate()
    {
        if (newUnlockedForLabel != null)
            newUnlockedForLabel.text = $"[FFFFFF]{Localization.Localize("NEW!", "NEW!")}[-] {Localization.Localize("tempUnlock_unlockFor", "UNLOCKED FOR")}";
    }

    public override void onUpdate(MachineStateManager_03.MachineButtonState state) => Object.SetActive(isNewTemporaryUnlocked(machineName));
}
