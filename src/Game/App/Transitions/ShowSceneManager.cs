namespace Brightwin;

/// <summary>Leads into the machine that a link names.</summary>
public static class ShowSceneManager
{
    /// <summary>False asks for another try later. A machine that is locked counts as handled.</summary>
    public static bool ShowScene(string machineName)
    {
        if (!MainSceneLoaderWindow.hasLoadedMainMenuOnce || LevelManager.Instance?.ContainsLevel(machineName) != true) return false;
        if (!MachineLoader.MachineLoaded(machineName)) return PointOut(machineName);
        SimTournamentManager.Instance?.init();
        if (LevelManager.IsMachineTrulyAvailable(machineName))
            ConnectionlessPopupManager.EnableWindowInTurn<ShowSceneTrigger>(QConsts.ShowSceneTrigger, trigger => trigger.Setup(machineName));
        return true;
    }

    /// <summary>Only the lobby can show a machine that has to be fetched first.</summary>
    static bool PointOut(string machineName)
    {
        if (MachineStateManager_03.Instance is not { } lobby) return false;
        lobby.sliderController?.centerOnMachine(lobby.GetAMachineForLevel(machineName)?.Object);
        return true;
    }
}
