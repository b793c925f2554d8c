namespace Brightwin;

/// <summary>Shows the machine's painted card.</summary>
public sealed class MachineTexture : MachineDisplay
{
    public override void onUpdate(MachineStateManager_03.MachineButtonState state) => Get<ScreenPicture>()!.Show(machineName + "_tile");
}
