using System.Collections;

namespace Brightwin;

/// <summary>Leads into the machine that a link names.</summary>
public static class ShowSceneManager
{
    internal static readonly StepTable<string, LevelManager> machineNamed = new("a link leads into a machine");

    /// <summary>Settings key of the machines that a promotion has opened, each with the date.</summary>
    const string TEMPORARY_UNLOCKED_SCENES = "promo_unlocked_scenes";

    /// <summary>Minutes for which they stay open: sixty days.</summary>
    const int UNLOCK_VALID_TIME = 86_400;

    /// <summary>Whether a promotion has opened the machine and still holds. One that is over is forgotten.</summary>
    public static bool IsTemporaryUnlockScene(string machineName)
    {
        if (Json.Deserialize(Prefs.GetString(TEMPORARY_UNLOCKED_SCENES, "{}")) is not Dictionary<string, object?> unlocked) return false;
        if (!unlocked.TryGetValue(machineName, out var opened)) return false;
        if (StoredText.TryDate(Json.TextOf(opened), out var date) && (DateTimeCheat.UtcNow - date).TotalMinutes <= UNLOCK_VALID_TIME) return true;
        unlocked.Remove(machineName);
        Prefs.SetString(TEMPORARY_UNLOCKED_SCENES, Json.Serialize(unlocked));
        PrefsSerializationManager.SavePlayerPrefs();
        return false;
    }

    /// <summary>False asks for another try later. A machine that is locked counts as handled.</summary>
    public static bool ShowScene(string machineName)
    {
        if (!MainSceneLoaderWindow.hasLoadedMainMenuOnce || LevelManager.Instance?.ContainsLevel(machineName) != true) return false;
        if (!MachineLoader.MachineLoaded(machineName)) return PointOut(machineName);
        if (!LevelManager.IsMachineTrulyAvailable(machineName)) return true;
        machineNamed.Run(machineName, LevelManager.Instance!);
        ShowWhenFree(machineName);
        return true;
    }

    internal static void ShowWhenFree(string machineName)
    {
        if (GameLevelLoadLogic.InGame && LevelManager.currentLevelName != machineName) ConnectionlessPopupManager.Instance?.StartRoutine(EndAutoSpin());
        Attention.WhenFree(() => ConnectionlessPopupManager.EnableWindowInTurn<ShowSceneTrigger>(QConsts.ShowSceneTrigger, trigger => trigger.Setup(machineName)));
    }

    /// <summary>For who is led away from his machine. It would go on betting for as long as it wins, but also leads through a round that has been won.</summary>
    internal static IEnumerator EndAutoSpin()
    {
        while (FreeSpinUI.IsRoundOpen) yield return null;
        if (ButtonAutoSpin.Instance is { autoSpinActive: true } autoSpin) autoSpin.CancelAutoSpin();
    }

    /// <summary>Only the lobby can show a machine that has to be fetched first, and only once its buttons stand: the player isn't there yet.</summary>
    internal static bool NeedsLobby(string machineName) => !MachineLoader.MachineLoaded(machineName) && (MachineStateManager_03.Instance is null || Attention.IsOnTheWay());

    static bool PointOut(string machineName)
    {
        if (MachineStateManager_03.Instance is not { } lobby) return false;
        lobby.sliderController?.centerOnMachine(lobby.GetAMachineForLevel(machineName)?.Object);
        return true;
    }
}
