namespace Brightwin;

/// <summary>Small displays that slide out beside the bet, and tell something by the way.</summary>
static class SlideOuts
{
    const float Unfaded = 0.99f;

    /// <summary>Whether its place is in sight, and no window, round or win has the player's attention, or is about to take it.</summary>
    /// <param name="place">A tall board may have pushed it off the screen with its bar, until the next spin.</param>
    public static bool MayCome(SceneObject? place) => AbstractWindowsManager.Instance is null or { IsEmpty: true }
        && !Native.CoversGame
        && !FreeSpinUI.IsRoundOpen
        && !ReelsManager.IsTellingSpin
        && WinTelling.Instance is not { KeepsSeries: true }
        && !PlayerLevelUpFrictionless.IsAnyDue
        && place?.GetAbove<Panel>() is not { alpha: < Unfaded }
        && place?.IsInSight() != false
        && !FullScreenManager.isFullScreenView
        // it would go with the machine a moment later, half told
        && Find.One<ButtonBackToMenu>() is not { wantsToLeave: true };
}
