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

    const SlotsEngine.State Unpaid = SlotsEngine.State.SPINNING | SlotsEngine.State.REDEEMING | SlotsEngine.State.RESPIN;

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
        WhenFree(() => ConnectionlessPopupManager.EnableWindowInTurn<ShowSceneTrigger>(QConsts.ShowSceneTrigger, trigger => trigger.Setup(machineName)));
    }

    /// <summary>It would go on betting for as long as it wins, but also leads through a round that has been won.</summary>
    static IEnumerator EndAutoSpin()
    {
        while (FreeSpinUI.IsRoundOpen) yield return null;
        if (ButtonAutoSpin.Instance is { autoSpinActive: true } autoSpin) autoSpin.CancelAutoSpin();
    }

    /// <summary>
    /// A player who has won something sees it to its end first, and one who is on the way to another scene arrives there. What
    /// then shows a window waits for that outside of the queue: in it, the window would keep the taps from a wheel that has to be
    /// spun, and other windows from their turn, and a change of the scene would drop it.
    /// </summary>
    /// <param name="isHeld">What else to wait for.</param>
    internal static void WhenFree(Action then, Func<bool>? isHeld = null) => ConnectionlessPopupManager.Instance?.StartRoutine(WaitUntilFree(then, isHeld));

    /// <summary>What the device shows over the whole game waits for all windows and is one itself, so that no win is told beneath it.</summary>
    internal static void ShowOverGame(Action open) => WhenFree(isHeld: static () => AbstractWindowsManager.Instance is { IsEmpty: false }, then: () =>
        QueuedWindowProxy.GenerateAndQueueProxy(nameof(ShowOverGame), new()
        {
            BackgroundType = WindowDarkenType.None,
            ActivatedAction = open,
            CheckActiveCondition = static () => Native.CoversGame,
        }));

    /// <summary>Whether a window shows or waits, or the store is open.</summary>
    internal static bool IsScreenTaken => StoreViewUI.IsOpen || AbstractWindowsManager.Instance is { IsEmpty: false };

    /// <summary>Also with a video: what it earns may belong to this machine.</summary>
    internal static bool IsPlayerBusy => IsWinOpen || (GameLevelLoadLogic.InGame && WinTelling.IsOn);

    /// <summary>The same without the count of the balance, during which the player may spin again.</summary>
    internal static bool IsWinOpen => IsSpinOpen || IsOnTheWay() || BonusVideoController.Instance is { currentlyWatchingAd: true };

    static bool IsSpinOpen => GameLevelLoadLogic.InGame
        && (SlotsEngine.Instance.HasState(Unpaid) || FreeSpinUI.IsRoundOpen || ReelsManager.Instance is { spinState: not ReelsManager.SpinState.Idle });

    internal static bool IsOnTheWay() => TransitionUI.SceneChanges || MachineStateManager_03.Instance is { IsComplete: false } or { levelIsLoading: true };

    static IEnumerator WaitUntilFree(Action then, Func<bool>? isHeld)
    {
        while (IsPlayerBusy || isHeld?.Invoke() == true) yield return null;
        then();
    }

    /// <summary>Only the lobby can show a machine that has to be fetched first, and only once its buttons stand: the player isn't there yet.</summary>
    internal static bool NeedsLobby(string machineName) => !MachineLoader.MachineLoaded(machineName) && (MachineStateManager_03.Instance is null || IsOnTheWay());

    static bool PointOut(string machineName)
    {
        if (MachineStateManager_03.Instance is not { } lobby) return false;
        lobby.sliderController?.centerOnMachine(lobby.GetAMachineForLevel(machineName)?.Object);
        return true;
    }
}
