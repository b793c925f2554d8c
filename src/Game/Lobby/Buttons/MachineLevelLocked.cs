using System.Globalization;

namespace Brightwin;

/// <summary>Shows the level at which the machine opens.</summary>
public sealed class MachineLevelLocked : MachineDisplay
{
    public Label levelLabel;

    public override void onUpdate(MachineStateManager_03.MachineButtonState state)
    {
        if (LevelManager.getLevelDefinition(machineName, false) is { } level) levelLabel.text = level.unlockLevel.ToString(CultureInfo.InvariantCulture);
    }
}
