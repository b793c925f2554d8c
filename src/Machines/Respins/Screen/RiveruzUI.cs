namespace Brightwin.Machines;

/// <summary>Takes the place of the top bar while scatters stick, and says how many more are needed in how many spins.</summary>
public sealed class RiveruzUI : Component
{
    const string ColorFormat = "[FF0500]{0} [fef699]";
    const float SecondsToSeeBalance = 1.5f;
    const ToggleStatusBarBase.ControlsType TopBar = ToggleStatusBarBase.ControlsType.TopStatusBar;

    public TweenPosition riveruzLockMessage;
    public Label labelMessage;

    /// <summary>The top bar was hidden from here, and is owed to the player.</summary>
    bool hidesBar;

    /// <summary>Whether the message has the bar's place; in full-screen mode neither is seen.</summary>
    public bool shown { get; private set; }

    static RiveruzSlotMachine riveruzMachine => (RiveruzSlotMachine)SlotMachine.Current;

    static bool CanSpinAgain => SlotsEngine.IsSpinFree || riveruzMachine.NextToken() != SpinType.NONE || App.Player.credits >= riveruzMachine.currentPlayPrice;

    protected override void OnStart() => NotificationCenter.Observe(this, News.OnSlotsEngine_SpinEnded, News.OnSpinEnded, News.UpdatePlayerStats, News.OnFullScreenToggle);

    // it goes when a lost gamble leaves too little for the next spin, and returns when the player can pay again and has seen his balance count
    void UpdatePlayerStats()
    {
        CancelCalls(nameof(AskAgain));
        CallLater(nameof(AskAgain), SecondsToSeeBalance);
    }

    // the next machine is current a moment before this screen goes
    void AskAgain()
    {
        if (SlotMachine.Current is RiveruzSlotMachine && ReelsManager.Instance is { spinState: ReelsManager.SpinState.Idle }) OnSpinEnded();
    }

    // the last spin's win finds the top bar in its place: its coins fly to the balance there
    void OnSlotsEngine_SpinEnded()
    {
        if (shown && riveruzMachine.spinsTilUnlock == 0) OnSpinEnded();
    }

    void OnSpinEnded()
    {
        var spins = riveruzMachine.spinsTilUnlock;
        if (spins > 0) Write(RiveruzSlotMachine.SymbolsForBonus - GetSymbolsLocked(), spins);

        // a player who can't pay for the next spin needs his balance and the way to the store
        var wanted = spins > 0 && CanSpinAgain;
        if (wanted == shown) return;
        shown = wanted;
        if (FullScreenManager.isFullScreenView) return;
        Apply();
        if (shown) WinBoxes.Instance?.AwaitArrival(riveruzLockMessage.duration);
    }

    void OnFullScreenToggle()
    {
        if (FullScreenManager.isFullScreenView) riveruzLockMessage.PlayBackward();
        else Apply();
    }

    void Apply()
    {
        riveruzLockMessage.Play(shown);
        if (shown) GameControlUI.Instance?.HideStatusBar(TopBar, setAsLocked: false);
        else if (hidesBar) GameControlUI.Instance?.ShowStatusBar(TopBar);
        hidesBar = shown;
    }

    void Write(int missing, int spins)
    {
        var standard = spins == 1 ? "STICKY SCATTERS! [fef699]GET {0} IN {1} SPIN" : "STICKY SCATTERS! [fef699]GET {0} IN {1} SPINS";
        labelMessage.text = Localization.Localize("riveruz_machine_message", standard, spins == 1)
            .Replace("{0}", string.Format(ColorFormat, missing))
            .Replace("{1}", string.Format(ColorFormat, spins));
    }

    static int GetSymbolsLocked() => ReelsManager.CellsOf(riveruzMachine.symbolsLocked).Count();
}
