namespace Brightwin;

/// <summary>A streak's banner in the place of the top bar, with what the streak has won so far. It goes when the player has closed the results.</summary>
[StartsInactive]
public sealed class HotStreakMessage : Component
{
    const ToggleStatusBarBase.ControlsType TopBar = ToggleStatusBarBase.ControlsType.TopStatusBar;
    const float SecondsAfterWin = 0.35f;

    public CountUpLabel winningsLabel;

    public void Show()
    {
        GameControlUI.Instance?.HideStatusBar(TopBar, setAsLocked: true);
        Object.SetActive(true);
        winningsLabel.SetText(0, 0);
    }

    public void Hide()
    {
        GameControlUI.Instance?.LockStatusBar(TopBar, false);
        GameControlUI.Instance?.ShowStatusBar(TopBar);
        Object.SetActive(false);
    }

    public void PlayIntialLockedParticle() => BurstOnLastReel();

    internal static void BurstOnLastReel() =>
        ReelsManager.Instance?.reelFX?.Play<ReelFXTypeStreakParticleBurst>(SlotMachine.Current.numberOfReels - 1);

    public void SetTotalWin()
    {
        if (Object.Active) winningsLabel.SetText(SlotMachine.Current.totalFreespinPayout);
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnPlayerWin), nameof(FreeSpinContinueClick));

    void FreeSpinContinueClick()
    {
        if (Object.Active) Hide();
    }

    void OnPlayerWin()
    {
        CancelCalls();
        CallLater(nameof(SetTotalWin), SecondsAfterWin);
    }
}
