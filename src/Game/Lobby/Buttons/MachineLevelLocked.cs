using System.Globalization;

namespace Brightwin;

/// <summary>Shows the level at which the machine opens.</summary>
public sealed class MachineLevelLocked : MachineDisplay
{
    /// <summary>The VIP level at which the machines for all VIPs open.</summary>
    const string LevelOfVips = "3";

    public Label levelLabel;

    public void Disable() => Object.SetActive(false);

    public override void onUpdate(MachineStateManager_03.MachineButtonState state)
    {
        if (state == MachineStateManager_03.MachineButtonState.vipLocked) levelLabel.text = LevelOfVips;
        else if (LevelManager.getLevelDefinition(machineName, false) is { } level) levelLabel.text = level.unlockLevel.ToString(CultureInfo.InvariantCulture);
    }
}
