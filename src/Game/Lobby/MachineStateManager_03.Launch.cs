using System.Collections;

namespace Brightwin;

/// <summary>The way from the lobby, or from any other screen, into a machine.</summary>
public sealed partial class MachineStateManager_03
{
    const string Blocking = nameof(MachineStateManager_03) + "(blocking)";

    /// <summary>Set once a machine has been chosen; no other one counts after that.</summary>
    public bool levelIsLoading { get; private set; }

    /// <summary>Whether taps on machines count; from when all buttons stand.</summary>
    public bool allowMachineLaunching { get; private set; }

    public void AllowMachineLaunching(bool allow) => allowMachineLaunching = allow;

    /// <summary>Enters a machine of the lobby, unless the player is on the way into one already.</summary>
    public void ClickAMachine(string machineName)
    {
        if (GetAMachineForLevel(machineName) is { } button) RunLaunchLevelCoroutine(machineName, button.Object);
    }

    /// <summary>Enters a machine, also one that the lobby doesn't list, from whatever button; its logo flies from there.</summary>
    public void RunLaunchLevelCoroutine(string machineName, SceneObject button)
    {
        if (!levelIsLoading && allowMachineLaunching && !MachineLoader.WaitsForPack(machineName)) StartRoutine(LaunchLevel(machineName, button));
    }

    IEnumerator LaunchLevel(string machineName, SceneObject button)
    {
        levelIsLoading = true;
        yield return null;
        if (LevelManager.Instance is not { } catalogue || !catalogue.SetCurrentLevel(LevelManager.getLevelDefinition(machineName, true), true))
        {
            levelIsLoading = false;
            yield break;
        }

        yield return null;
        catalogue.StartTransitionToLevel();
        if (TransitionUI.Instance is { machineStatsCluster: { } cluster }) cluster.FlyLogoFrom(button.Position);
        FeatureLocker.GameFeature?.UnlockFeature(GameFeatureLocker.GameFeature.PROGRESSIVE_JACKPOT);
    }

    /// <summary>Enters a machine from a screen that isn't the lobby. When it can't be, or has to be fetched first, all stays as it was and the answer is false.</summary>
    public static bool LaunchMachineFromAnyScene(string machineName)
    {
        if (LevelManager.Instance is not { } catalogue) return false;
        var blocking = SlotsEngine.Instance.HoldSpin(Blocking);
        var enters = false;
        try
        {
            return enters = catalogue.Enter(machineName);
        }
        finally
        {
            if (!enters) blocking.Dispose();
        }
    }
}
