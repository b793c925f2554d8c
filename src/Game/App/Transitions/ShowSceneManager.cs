namespace Brightwin;

/// <summary>Leads into the machine that a link names, and knows those that an offer has opened for some time.</summary>
public static class ShowSceneManager
{
    const string TEMPORARY_UNLOCKED_SCENES = "promo_unlocked_scenes";
    const int UNLOCK_VALID_TIME = 86_400;

    static readonly PerGame<Dictionary<string, string>?> temporaryUnlockScenes = new((Dictionary<string, string>?)null);

    static Dictionary<string, string> Unlocked => temporaryUnlockScenes.Value ??= Read();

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

    /// <summary>Whether such an offer still holds; one that has run out is forgotten.</summary>
    public static bool IsTemporaryUnlockScene(string machineName)
    {
        if (!Unlocked.TryGetValue(machineName, out var text)) return false;
        if (StoredText.TryDate(text, out var since) && (DateTimeCheat.UtcNow - since).TotalMinutes <= UNLOCK_VALID_TIME) return true;
        Unlocked.Remove(machineName);
        Prefs.SetString(TEMPORARY_UNLOCKED_SCENES, Json.Serialize(Unlocked));
        return false;
    }

    /// <summary>Only the lobby can show a machine that has to be fetched first.</summary>
    static bool PointOut(string machineName)
    {
        if (MachineStateManager_03.Instance is not { } lobby) return false;
        lobby.sliderController?.centerOnMachine(lobby.GetAMachineForLevel(machineName)?.Object);
        return true;
    }

    static Dictionary<string, string> Read() =>
        (Json.Deserialize(Prefs.GetString(TEMPORARY_UNLOCKED_SCENES, "{}")) as Dictionary<string, object?> ?? [])
        .ToDictionary(entry => entry.Key, entry => Json.TextOf(entry.Value));
}
