namespace Brightwin;

/// <summary>Leads into a machine when its turn among the windows has come. A spin that is running then comes first, and so does a way to another scene.</summary>
[ShowsNothing]
public sealed class ShowSceneTrigger : Component
{
    string machineName = "";

    public void Setup(string machine) => machineName = machine;

    protected override void OnUpdate()
    {
        Object.SetActive(false);
        if (machineName == "" || (GameLevelLoadLogic.InGame && LevelManager.currentLevelName == machineName)) return;
        if (Attention.IsPlayerBusy) ShowSceneManager.ShowWhenFree(machineName);
        else if (MachineStateManager_03.Instance is { } lobby) lobby.ClickAMachine(machineName);
        else MachineStateManager_03.LaunchMachineFromAnyScene(machineName);
    }
}
