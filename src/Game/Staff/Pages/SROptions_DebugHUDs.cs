/*
 * Puts debug texts over the game and switches two overlays of the reels. Each HUD button hands
 * ShowHUD a title and a function that returns the text, not the text itself, so that the text can
 * be read after the press. Sources that return one string are passed as they are, while lists of
 * lines go through Lines first. The two switches work on ReelsManager instead and keep no state
 * here, so they show what the reels really do.
 */
using static Brightwin.Listing;

namespace Brightwin;

/// <summary>Opens the texts that float over the game, and the overlays of the reels.</summary>
public sealed class SROptions_DebugHUDs : BrightwinSROptionsParent<SROptions_DebugHUDs>
{
    const string Huds = "Debug HUDs", UI = "UI";

    public override string Title => Huds;

    /// <summary>
    /// Looked up at each use, because there may be no manager. The result is then null: the switch
    /// below reads as off, and setting it does nothing.
    /// </summary>
    static ReelFXRoot? Effects => ReelsManager.Instance?.reelFX;

    [Option(Huds, "SlotMachine Arrays")]
    public bool SlotMachineArrays
    {
        // The pattern fails for a missing effect as well as for one that isn't playing, so both
        // read as off.
        get => Effects?.GetReelFX<ReelFXTypeDebugReelArrays>(0) is { isPlaying: true };
        set
        {
            if (value) Effects?.Play<ReelFXTypeDebugReelArrays>(0);
            else Effects?.Stop<ReelFXTypeDebugReelArrays>(0);
        }
    }

    [Option(Huds, "Diziv Engine")] public void SpinController() => ShowHUD("Diziv Engine", MachineTraces.getDebugSlotsEngineString);
    [Option(Huds, "Last Spin Breakdown")] public void LastSpin() => ShowHUD("Last Spin Breakdown", MachineTraces.getLastSpinString);
    [Option(Huds, "Full Screen Stack")] public void FullScreen() => ShowHUD("Full Screen Toggles", FullScreenManager.GetDebugFullScreenStack);
    [Option(Huds, "Player Info HUD")] public void PlayerInfo() => ShowHUD("Player Info HUD", PlayerTraces.getPlayerInfoString);
    [Option(Huds, "Player XP HUD")] public void Experience() => ShowHUD("Player XP HUD", PlayerTraces.getPlayeXPInfoString);
    [Option(Huds, "Player All Data HUD")] public void AllData() => ShowHUD("Player All Data HUD", PlayerTraces.getPlayerAllInfoString);
    /// <summary>
    /// Alone among the HUDs here in passing alwaysUpdate: false; the others leave it at its
    /// default.
    /// </summary>
    [Option(Huds, "Player Level Econ HUD")] public void Levels() => ShowHUD("Player Level Econ", PlayerTraces.getPlayerLevelEconString, alwaysUpdate: false);
    /// <summary>
    /// The lambda reads App.Player again at each call, so a player who is replaced while the HUD is
    /// open isn't held on to.
    /// </summary>
    [Option(Huds, "Trace Added Credits")] public void AddedCredits() => ShowHUD("Trace Added Credits", () => Lines(App.Player.DebugTracedCreditGains));
    [Option(Huds, "Donations Logic HUD")] public void Donations() => ShowHUD("Donations Logic HUD", () => Lines(Donations25Manager.Handler.Trace.Lines));
    [Option(Huds, "Trace Club Points")] public void ClubPoints() => ShowHUD("Trace Club Points", () => Lines(ClubManager.Instance.DebugTraceClubPoints.Lines));

    /// <summary>
    /// Without a controller the whole chain is skipped and Lines receives null.
    /// </summary>
    [Option(Huds, "Trace Roro Vazezor")]
    public void Race() => ShowHUD("Trace Roro Vazezor", () => Lines(RoroVazezorChallengeController.Instance?.DebugTraceRV.Lines));

    [Option(Huds, "Leagues Trace HUD")] public void Leagues() => ShowHUD("Leagues Trace HUD", () => Lines(LeaguesTracker.DebugLogicLogs.Lines));
    [Option(Huds, "Debug Events")] public void Events() => ShowHUD("Debug Events", AppTraces.getDataInDBEvents);
    [Option(Huds, "Secret Gift HUD")] public void SecretGift() => ShowHUD("Secret Gift HUD", AppTraces.getSecretGiftLogicTraceString);
    [Option(Huds, "Knobs Info HUD")] public void Knobs() => ShowHUD("Knobs Info HUD", AppTraces.getKnobsData);
    [Option(Huds, "Vault Logic HUD")] public void Vault() => ShowHUD("Vault Logic HUD", () => Lines(VaultEconomy.DebugLogicLogs));
    [Option(Huds, "LPNs")] public void Reminders() => ShowHUD("Local Push Notifications", AppTraces.getLocalNotifcationsString);
    [Option(Huds, "New Sale Logic")] public void Sales() => ShowHUD("New Sale Logic Log", () => SalesHandler.Instance.GetSaleLogicLog);

    [Option(UI, "ReelWinCycler")] public void WinCycler() => ShowHUD("ReelWinCycler", MachineTraces.getReelWinCyclerString);
    /// <summary>
    /// Without a configuration the text is empty, not null.
    /// </summary>
    [Option(Huds, "Feature Table")] public void FeatureTable() => ShowHUD("Feature Table", () => App.Configuration?.featureLockerConfig.GetFeaturesAsTsv() ?? "");
    /// <summary>
    /// This binds the LoadTimer that exists at the press, whereas the lambdas look up their source
    /// at each call.
    /// </summary>
    [Option(UI, "Load Times")] public void LoadTimes() => ShowHUD("Load Times", LoadTimer.Instance.GetLoadTimeInfo);
    [Option(UI, "Queued Windows")] public void Windows() => ShowHUD("Queued Windows", AppTraces.getQueuedWindowsString);
    [Option(UI, "Last Hit Collider")] public void LastHit() => ShowHUD("Last Hit Window", AppTraces.getLastHitWindowString);

    /// <summary>
    /// Without a manager this reads as off, and the assignment is skipped.
    /// </summary>
    [Option(UI, "Reels Manager HUD")]
    public bool ReelsManagerHUD { get => ReelsManager.Instance is { debugReelDisplay: true }; set => ReelsManager.Instance?.debugReelDisplay = value; }
}
