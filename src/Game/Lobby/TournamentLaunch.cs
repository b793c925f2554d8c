namespace Brightwin;

/// <summary>The way into a <see cref="SpinTournament"/>.</summary>
public static class TournamentLaunch
{
    /// <summary>Takes the price and enters a machine of the lobby for a tournament.</summary>
    public static void LaunchTournamentSlot(string machineName, decimal price)
    {
        if (MachineStateManager_03.Instance is not { } lobby || !LevelManager.IsMachineTrulyAvailable(machineName) || lobby.levelIsLoading) return;
        if (!Wallet.Spend(price, CreditSource.Untracked("TournamentMode"))) return;
        App.Tracker.track("Tournament Spend " + StoredText.Whole(decimal.Truncate(price)), new() { ["Amount"] = price });
        (SpinTournament.tournamentMode, SpinTournament.wasPlayingTournamentMode, SpinTournament.tournamentBuyin) = (true, true, price);
        SpinTournament.initTournamentSystem(LevelManager.getLevelDefinition(machineName, true)!.displayName);
        lobby.RunLaunchLevelCoroutine(machineName, lobby.Object);
    }
}
