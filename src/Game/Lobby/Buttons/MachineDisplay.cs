namespace Brightwin;

/// <summary>A part of a machine's button that looks different for each machine or state.</summary>
public abstract class MachineDisplay : Component
{
    public string machineName { get; set; } = "";

    public MachineDisplayRoot_03 machineRoot { get; set; }

    /// <summary>Called whenever the machine's state has been decided anew.</summary>
    public virtual void onUpdate(MachineStateManager_03.MachineButtonState state) { }

    /// <summary>Called when only the download has come further.</summary>
    public virtual void softUpdate(MachineStateManager_03.MachineButtonState state) { }
}
