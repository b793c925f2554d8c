namespace Brightwin;

/// <summary>Shows what there is to know about a machine before it is entered.</summary>
public sealed class MachineInfoButton : MachineDisplay
{
    void OnClick()
    {
        // a machine that is being entered stays the current one
        if (MachineStateManager_03.Instance is { levelIsLoading: true } || LevelManager.Instance is not { } catalogue) return;
        if (catalogue.SetCurrentLevel(machineName, false)) TransitionUI.Instance?.ShowTransitionInfo();
    }
}
