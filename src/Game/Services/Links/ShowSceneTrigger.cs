namespace Brightwin;

/// <summary>Leads into a machine when its turn among the windows has come and no spin is running.</summary>
[ShowsNothing]
public sealed class ShowSceneTrigger : Component
{
    string machineName = "";

    public void Setup(string machine) => machineName = machine;

    protected override void OnUpdate()
    {
        if (SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING | SlotsEngine.State.REDEEMING)) return;
        Object.SetActive(false);
        if (machineName == "" || (GameLevelLoadLogic.InGame && LevelManager.currentLevelName == machineName)) return;
        if (FreeSpinUI.IsRoundOpen) ShowSceneManager.QueueAfterRound(machineName);
        else if (MachineStateManager_03.Instance is { } lobby) lobby.ClickAMachine(machineName);
        else MachineStateManager_03.LaunchMachineFromAnyScene(machineName);
    }
}
