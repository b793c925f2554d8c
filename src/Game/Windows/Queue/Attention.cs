using System.Collections;

namespace Brightwin;

/// <summary>Whether the player is busy with a spin, its win or the way to another scene, and what waits until he is free.</summary>
static class Attention
{
    const SlotsEngine.State Unpaid = SlotsEngine.State.SPINNING | SlotsEngine.State.REDEEMING | SlotsEngine.State.RESPIN;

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
    internal static bool IsWinOpen => IsSpinOrRoundOn || IsOnTheWay() || BonusVideoController.Instance is { currentlyWatchingAd: true };

    static bool IsSpinOrRoundOn => GameLevelLoadLogic.InGame
        && (SlotsEngine.Instance.HasState(Unpaid) || FreeSpinUI.IsRoundOpen || ReelsManager.Instance is { spinState: not ReelsManager.SpinState.Idle });

    internal static bool IsOnTheWay() => TransitionUI.SceneChanges || MachineStateManager_03.Instance is { IsComplete: false } or { levelIsLoading: true };

    static IEnumerator WaitUntilFree(Action then, Func<bool>? isHeld)
    {
        while (IsPlayerBusy || isHeld?.Invoke() == true) yield return null;
        then();
    }
}
