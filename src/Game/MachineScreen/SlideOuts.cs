namespace Brightwin;

/// <summary>Small displays that slide out beside the bet, and tell something by the way.</summary>
static class SlideOuts
{
    const float Unfaded = 0.99f;

    /// <summary>Whether the controls are in sight, and no window, round or win has the player's attention, or is about to take it.</summary>
    public static bool MayCome(Panel? controls) => AbstractWindowsManager.Instance is null or { IsEmpty: true }
        && !Native.CoversGame
        && !FreeSpinUI.IsRoundOpen
        && !ReelsManager.IsTellingSpin
        && !PlayerLevelUpFrictionless.IsAnyDue
        && controls is not { alpha: < Unfaded }
        && !FullScreenManager.isFullScreenView
        // it would go with the machine a moment later, half told
        && Find.One<ButtonBackToMenu>() is not { wantsToLeave: true };
}
